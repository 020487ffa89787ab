/*
 * Shows one article to the people who write and approve it, with the controls that their rights
 * and the list they came from allow. The id in the route argument picks the controller, whose
 * remote article feeds the action bar, the body and, in the approval category, the bar of
 * decisions. The category travels with the id: it goes into the checks of rights and also shapes
 * the heading. The text size is held by the page, above both the control that changes it and the
 * body that uses it.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { View } from 'react-native'
import { DeedBar } from '@/components/appbars/deed_bar'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { CenteredEmptyList } from '@/components/empty_state/empty_list'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { CustomLabel } from '@/components/label/custom_label'
import { RemoteView } from '@/components/loading/remote_view'
import { HtmlView } from '@/components/media/html_view'
import { EditDeleteOption } from '@/components/submenu/edit_delete_option'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import { OpenablePicture } from '@/components/widgets/openable_picture'
import { ResizeOption } from '@/components/widgets/resize_option'
import { BeritaCategory } from '@/constants/type/berita_type'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { FontSize, Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { PublishSwitches } from '../../components/publish_switches'
import { StatusBerita } from '../../components/status_berita'
import { WartaLink } from '../../components/warta_link'
import { terbitOf } from '../../controllers/berita_form'
import { DetailManageBeritaController } from '../../controllers/detail_manage_berita_controller'
import type { ManageBeritaArg, ManageBeritaModel } from '../../models/manage_berita_model'

/** An article on the news desk, with what the person may do about it. */
export default observer(function DetailManageBeritaPage({ arg: { id, category } }: { arg: ManageBeritaArg }) {
  const styles = useStyles()
  const c = useController(DetailManageBeritaController, id)
  const [fontSize, setFontSize] = useState(FontSize.size14)
  // Read outside RemoteView because the action bar stands outside it. It can be empty here, hence
  // the check before mayEdit is asked.
  const { value: berita } = c.berita
  // Editing and deleting appear once the article is there and mayEdit agrees for this category.
  // The size control and the way to the history need no article, so they don't wait for it.
  const actions = (
    <View style={styles.actions}>
      <ResizeOption currentSize={fontSize} onChanged={setFontSize} />
      {berita && c.mayEdit(berita, category) && (
        <EditDeleteOption onEdit={() => Nav.to('/add-berita-page', id)} onDelete={c.onDeleteBerita} />
      )}
      <CustomButtonAction label="Status" onPressed={() => Nav.to('/history-berita-page', id)} />
    </View>
  )
  // RemoteView hands over a value that may itself be empty, and then the message stands in for the
  // body. The switches ask mayPublish, apart from mayEdit, so neither right brings the other.
  // DeedBar gets the remote itself and not its value, and stands outside PageBody.
  return (
    <Page title="Detail Berita" action={actions}>
      <PageBody>
        <RemoteView data={c.berita}>
          {(berita) =>
            berita ? (
              <>
                <BodyManageBerita berita={berita} category={category} fontSize={fontSize} />
                {c.mayPublish(berita, category) && (
                  <PublishSwitches terbit={terbitOf(berita)} onChanged={c.onPublishBerita} />
                )}
              </>
            ) : (
              <CenteredEmptyList message="Berita tidak ditemukan" />
            )
          }
        </RemoteView>
      </PageBody>
      {category === BeritaCategory.ApprovalBerita && <DeedBar data={c.berita} deeds={c.decisions} />}
    </Page>
  )
})

type BodyProps = { berita: ManageBeritaModel; category: BeritaCategory; fontSize: number }

/**
 * In the person's own list the heading names the kwartir in a label. In the other categories it
 * shows a logo and a name, where kwartir steps in if the school has no name: a user without
 * sekolah gives no image address and the kwartir as text.
 */
function BodyManageBerita({ berita, category, fontSize }: BodyProps) {
  const styles = useStyles()
  // The default for the thumbnail covers undefined; a null would pass through unchanged.
  const { thumbnail: image = '', title, details, status, created_at, kwartir, user, warta_url } = berita
  return (
    <>
      <OpenablePicture imageUrl={image} style={styles.picture} />
      <View style={styles.heading}>
        {category === BeritaCategory.MyBerita ? (
          kwartir && <CustomLabel text={kwartir} />
        ) : (
          <>
            <View style={styles.logo}>
              <CustomImageNetwork imageUrl={user?.sekolah?.photo} imageType="Kwartir" />
            </View>
            <AppText variant="headlineMedium" style={styles.name}>
              {user?.sekolah?.name || kwartir}
            </AppText>
          </>
        )}
        <View>
          <StatusBerita status={status} />
        </View>
      </View>
      <AppText role="heading" style={styles.title}>
        {title}
      </AppText>
      <AppText color="inverseSurface">{created_at}</AppText>
      <HtmlView html={details} fontSize={fontSize} />
      <WartaLink address={warta_url} />
    </>
  )
}

/**
 * The heading may wrap and the name may shrink, so a long name leaves room for the status. The
 * hidden overflow makes the rounded corners cut the pictures inside.
 */
const useStyles = themed((colors) => ({
  actions: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
  picture: {
    height: Sizes.size200,
    borderRadius: Sizes.radiusLarge,
    overflow: 'hidden',
    backgroundColor: colors.surfaceTint,
  },
  heading: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: Sizes.size8 },
  logo: { width: Sizes.size30, height: Sizes.size30, borderRadius: 6, overflow: 'hidden' },
  name: { flexShrink: 1 },
  title: { fontSize: FontSize.size20, fontWeight: '700' },
}))
