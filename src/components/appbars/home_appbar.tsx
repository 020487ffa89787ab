/*
 * Draws a bar with the search field and one action beside it. A guest gets the button that signs
 * out; everybody else gets a bell that leads to the notifications. The parent supplies the title,
 * the search field and the count, while `session()` tells who is a guest. As an observer, the bar
 * is drawn again when observable session state that it reads changes.
 */
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { IconButton } from '@/components/buttons/icon_button'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { CustomOnPress } from '@/components/widgets/custom_onpress'
import { session } from '@/controllers/user_controller'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type Props = {
  /** The tab's name, which only screen readers meet here. */
  title: string
  /** The search bar, which takes the free width. */
  search: ReactNode
  /** How many notifications are unread. */
  badgeCount: number
}

/** The bar of the feed and explore tabs. */
export const HomeAppbar = observer(function HomeAppbar({ title, search, badgeCount }: Props) {
  const styles = useStyles()
  // The bar's background reaches up behind the phone's status bar; the inset in the padding keeps
  // the contents below it.
  const { top } = useSafeAreaInsets()
  // The spoken label has the exact count and the badge a short one: 120 is read as "Notifikasi,
  // 120 belum dibaca" but shown as "99+", while 99 is shown in full. At 0 the label has no number
  // and there is no badge. The comparison `badgeCount > 0` matters, because a bare 0 before `&&`
  // would itself be rendered, and React Native allows text only within a text component.
  return (
    <View style={[styles.bar, { paddingTop: top + Sizes.size8 }]}>
      <AppText role="heading" style={styles.title}>
        {title}
      </AppText>
      <View style={styles.search}>{search}</View>
      {session().isGuest ? (
        <IconButton
          icon="logout_bold"
          size={Sizes.size25}
          color="primary"
          label="Keluar"
          onTap={session().logoutCallback}
        />
      ) : (
        <CustomOnPress
          aria-label={badgeCount ? `Notifikasi, ${badgeCount} belum dibaca` : 'Notifikasi'}
          accessName="get-general-notification-index"
          onTap={() => Nav.to('/notification-page')}
          style={[styles.action, styles.bell]}
        >
          <Icon name="bell" size={Sizes.size24} color="primary" />
          {badgeCount > 0 && (
            <AppText variant="labelSmall" style={styles.badge}>
              {badgeCount > 99 ? '99+' : badgeCount}
            </AppText>
          )}
        </CustomOnPress>
      )}
    </View>
  )
})

/**
 * The title is clipped to one pixel instead of hidden, since `display: 'none'` would also take it
 * from screen readers; being absolute, it uses no room in the row. The search field starts at
 * `leastField` and grows, and the row wraps if the action no longer fits beside it. The `40` after
 * the bell's colour is its opacity in hex, 64 of 255 or about a quarter, so that colour has to be
 * a six-digit hex value.
 */
const useStyles = themed((colors) => ({
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: Sizes.size12,
    minHeight: 56 + Sizes.size20,
    paddingBottom: Sizes.size8,
    paddingHorizontal: Sizes.paddingHorizontalPage,
    backgroundColor: colors.background,
  },
  title: { position: 'absolute', width: 1, height: 1, overflow: 'hidden' },
  search: { flexGrow: 1, flexShrink: 1, flexBasis: Sizes.leastField },
  action: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  bell: { borderRadius: 24, backgroundColor: `${colors.onPrimary}40` },
  badge: {
    position: 'absolute',
    top: -2,
    right: -4,
    minWidth: Sizes.size20,
    paddingHorizontal: Sizes.size4,
    overflow: 'hidden',
    borderWidth: Sizes.size2,
    borderRadius: Sizes.size10,
    borderColor: colors.background,
    backgroundColor: colors.unread,
    color: colors.white,
    fontWeight: '700',
    textAlign: 'center',
  },
}))
