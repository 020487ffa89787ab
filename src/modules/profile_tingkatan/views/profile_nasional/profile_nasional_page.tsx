/*
 * Draws the home of an organisation: a banner with the identity, two tabs below it and a floating
 * menu. The id and the kind come in with the route and are passed down to the header, the tabs and
 * the menu, which fetch what they need by themselves. The coach mark is started by the page, and
 * its targets are the two tabs and the menu, each found by a `targetKey`.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { RoundedAppbarLeading } from '@/components/appbars/rounded_appbar_leading'
import { SowcaseWidgetFunc } from '@/components/coachmark/sowcase_widget_func'
import { Page } from '@/components/frame/page'
import { TabPages } from '@/components/frame/tab_pages'
import { RemoteView } from '@/components/loading/remote_view'
import { Block, Circle, Skeleton } from '@/components/loading/skeleton'
import { Icon } from '@/components/media/icon'
import { CustomSpeedDial } from '@/components/submenu/custom_speed_dial'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { ConfigApps } from '@/config/config_apps'
import { GugusType, gugus } from '@/constants/type/gugus_type'
import { TutorialController } from '@/controllers/tutorial/tutorial_controller'
import { session } from '@/controllers/user_controller'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { ContentBeritaKwartirPage } from '../../components/content_berita_kwartir_page'
import { Identity } from '../../components/identity'
import { KwartirTweetPage } from '../../components/kwartir_tweet_page'
import { HeaderController } from '../../controllers/header_controller'

type Props = { id: string; type: GugusType }

/** The home of an organisation of any kind: what it posts and what is written about it. */
export default function ProfileNasionalPage({
  arg: id = ConfigApps.dolvekId,
  type,
}: {
  /**
   * The default steps in when the route gives no id, so the page can be opened for the national
   * organisation without one.
   */
  arg?: string
  type: GugusType
}) {
  // The usual bar is replaced by an empty view as tall as the status area. The back button lives
  // in the header instead.
  const { top } = useSafeAreaInsets()
  // `void` keeps the effect from returning the result of the call, since React accepts nothing but
  // a cleanup function there.
  useEffect(() => void TutorialController.startCoachMark('Kwartir', type), [type])
  return (
    <Page appBar={<View style={{ height: top }} />} floating={<Menu id={id} type={type} />}>
      <TabPages
        above={<ProfileNasionalHeader id={id} type={type} />}
        tabs={[
          {
            label: 'Sosial',
            icon: 'bullets',
            // Given as a function and not as an element, so `TabPages` decides when the page is
            // made.
            page: () => <KwartirTweetPage id={id} />,
            targetKey: 'kwartir/sosial',
          },
          {
            label: 'Berita',
            icon: 'post',
            page: () => <ContentBeritaKwartirPage id={id} />,
            targetKey: 'kwartir/berita',
          },
        ]}
      />
    </Page>
  )
}

function ProfileNasionalHeader({ id, type }: Props) {
  const styles = useStyles()
  const { header } = useController(HeaderController, id)
  // These two kinds share the national banner. The same `image` goes to the banner and to the full
  // view behind it, so a tap opens just what was shown.
  const isNational = type === GugusType.Dolvek || type === GugusType.Organisasi
  const image = isNational ? ConfigApps.nationalBannerUrl : ''
  return (
    <View style={styles.header}>
      {/* Goes with the picture: the tabs take its place. */}
      <RoundedAppbarLeading isBelowStatus />
      <CustomOnTap
        aria-label="Lihat gambar sampul"
        onTap={() => Nav.to('/profile-image-view', { image, type: 'HeaderKwartir' })}
        style={styles.banner}
      >
        <CustomImageNetwork imageUrl={image} imageType="HeaderKwartir" />
      </CustomOnTap>
      <View style={styles.identity}>
        <RemoteView isPart data={header} skeleton={<Wait />}>
          {(header) => <Identity header={header} type={type} size={Sizes.size92} />}
        </RemoteView>
      </View>
    </View>
  )
}

/**
 * Stands in for `Identity` and uses the same size for its circle, so the picture does not change
 * its size when the header arrives.
 */
function Wait() {
  const styles = useStyles()
  return (
    <Skeleton count={1}>
      <View style={styles.wait}>
        <Circle size={Sizes.size92} />
        <Block style={styles.line} />
      </View>
    </Skeleton>
  )
}

/** Leads to the profile, and its editors to their news. */
const Menu = observer(function Menu({ id, type }: Props) {
  // Read inside an observer, so the menu gains or loses its second item when the session changes.
  const { user, isAdminNasional } = session()
  // The list of rights holds numbers while the id of the route is a text, and `includes` does not
  // convert: '12' has to become 12 to be found. A national admin needs no entry in the list for
  // the national organisation. Without a user the first half is undefined and the second decides.
  const isEditor = user?.hak_edit_ids_sekolah.includes(Number(id)) || (id === ConfigApps.dolvekId && isAdminNasional)
  // Used by the menu item and by the coach mark, so the tour goes on to the same page as a tap
  // would. `gugus` knows the profile route of each kind.
  const openProfile = () => Nav.to(gugus[type].profile, id)
  const items = [{ label: 'Profil Kwartir', icon: <Icon name="building" color="white" />, onTap: openProfile }]
  if (isEditor)
    items.push({
      label: 'Kelola Berita',
      icon: <Icon name="edit" color="white" />,
      // Takes no id along, unlike the way to the profile.
      onTap: () => Nav.to('/manage-berita-page'),
    })
  return (
    <SowcaseWidgetFunc targetKey="kwartir/profil" onNext={openProfile}>
      <CustomSpeedDial items={items} />
    </SowcaseWidgetFunc>
  )
})

/**
 * The negative margin of `identity` pulls it up over the lower edge of the banner. Its `minHeight`
 * holds the room, so the tabs below do not jump when a short skeleton gives way to the header.
 */
const useStyles = themed(() => ({
  header: { paddingBottom: Sizes.size12 },
  banner: { height: Sizes.size180 },
  wait: { alignItems: 'center', gap: Sizes.size16 },
  line: { width: Sizes.size220, height: Sizes.size16 },
  identity: { marginTop: -Sizes.size48, paddingHorizontal: Sizes.paddingHorizontalPage, minHeight: Sizes.size160 },
}))
