/*
 * Shows one published article, found by its key, with related articles and the section of its post
 * below. The controller loads the article and the related ones separately, so each part has its
 * own `RemoteView`, and the related part sits inside that of the article. The chosen text size
 * lives in the page and reaches only the body of the article. Tapping a related article opens this
 * same route with another key.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { View } from 'react-native'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { StatusLabel } from '@/components/label/custom_progress_label'
import { RemoteView } from '@/components/loading/remote_view'
import { HtmlView } from '@/components/media/html_view'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import { CustomPermissionWidget } from '@/components/widgets/custom_permission_widget'
import { ResizeOption } from '@/components/widgets/resize_option'
import { BeritaType } from '@/constants/type/berita_type'
import { cloud } from '@/platform/cloud/cloud'
import { PostSection } from '@/posts/components/post_section'
import { isPost } from '@/posts/models/carried_model'
import { useController } from '@/state/registry'
import type { Remote } from '@/state/remote'
import { DateTimeUtils } from '@/utils/date_time_utils'
import { Nav } from '@/utils/navigation'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { FontSize, Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { BeritaCard } from '../components/berita_card'
import { WartaLink } from '../components/warta_link'
import { SubmenuDetailController } from '../controllers/submenu_detail_controller'
import type { BeritaModel } from '../models/berita_model'

export default observer(function DetailBeritaPage({ arg: key }: { arg: string }) {
  const c = useController(SubmenuDetailController, key)
  // Kept in component state, so it starts at the default again whenever the page is mounted anew.
  const [fontSize, setFontSize] = useState(FontSize.size14)
  // The post section stands outside the `RemoteView`, so it does not depend on the article having
  // loaded. It needs a signed-in user and a key that belongs to a post.
  return (
    <Page title="Detail Berita" action={<ResizeOption currentSize={fontSize} onChanged={setFontSize} />}>
      <PageBody>
        <RemoteView data={c.berita}>
          {(berita) => (
            <>
              <Article berita={berita} fontSize={fontSize} />
              <CustomPermissionWidget accessName="get-berita-rekomendasi">
                <BeritaTerkait terkait={c.terkait} />
              </CustomPermissionWidget>
            </>
          )}
        </RemoteView>
        {cloud.user && isPost(key) && <PostSection postKey={key} />}
      </PageBody>
    </Page>
  )
})

function Article({ berita, fontSize }: { berita: BeritaModel; fontSize: number }) {
  const styles = useStyles()
  const { thumbnail, title, details, tanggal_utc, warta_url, user, sekolah, categories, tingkatanWilayah } = berita
  // The levels take precedence, and the categories count only when there are none; the two are not
  // merged.
  const names = (tingkatanWilayah.length ? tingkatanWilayah : categories).map(({ name }) => name)
  // Empty names and names without a label drop out. The set then merges equal labels, so two names
  // with the same label show one chip, and each label can serve as a unique React key.
  const labels = new Set(names.map((name) => name && BeritaType.getTypeString(name)).filter(Boolean))
  // `||` also passes over an empty name, not just a missing one, before the article's own
  // `sekolah` is used.
  return (
    <>
      <View style={styles.picture}>
        <CustomImageNetwork imageUrl={thumbnail} fit="contain" />
      </View>
      <View style={styles.labels}>
        {[...labels].map((label) => (
          <StatusLabel key={label} text={label} color="primary" fill="primaryFill" />
        ))}
      </View>
      <View style={styles.head}>
        <AppText role="heading" style={styles.title}>
          {title}
        </AppText>
        <AppText variant="headlineMedium">{user?.sekolah?.name || sekolah}</AppText>
        <AppText color="inverseSurface">{DateTimeUtils.getChatTimeText(tanggal_utc)}</AppText>
      </View>
      <HtmlView html={details} fontSize={fontSize} />
      <WartaLink address={warta_url} />
    </>
  )
}

/**
 * Not an observer: it only hands the `Remote` on. Reading its value directly here would not redraw
 * this part when the articles arrive.
 */
const BeritaTerkait = ({ terkait }: { terkait: Remote<BeritaModel[]> }) => {
  const styles = useStyles()
  // An empty list gets a line of text under the heading. Cards are keyed by article id but open by
  // `id_document_tweet`, since the detail page takes the key of the post.
  return (
    <>
      <AppText role="heading" variant="headlineLarge">
        Berita Terkait
      </AppText>
      <RemoteView isPart data={terkait} skeleton={ShimmerLoaderUtils.loadingBeritaShimmer()}>
        {(others) =>
          others.length ? (
            others.map((berita) => (
              <BeritaCard
                key={berita.id}
                berita={berita}
                onTap={() => Nav.to('/detail-berita-page', berita.id_document_tweet)}
              />
            ))
          ) : (
            <AppText style={styles.none}>Belum ada berita terkait</AppText>
          )
        }
      </RemoteView>
    </>
  )
}

/**
 * `overflow` clips the picture to the rounded corners, and `flexWrap` lets many labels run on to
 * further rows.
 */
const useStyles = themed((colors) => ({
  picture: {
    height: Sizes.size200,
    borderRadius: Sizes.radiusLarge,
    overflow: 'hidden',
    backgroundColor: colors.surfaceTint,
  },
  labels: { flexDirection: 'row', flexWrap: 'wrap', gap: Sizes.size10 },
  head: { gap: Sizes.size4 },
  title: { fontSize: FontSize.size20, fontWeight: '700' },
  none: { paddingVertical: Sizes.size16, textAlign: 'center' },
}))
