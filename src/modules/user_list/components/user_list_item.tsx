/*
 * Draws one person as a row: photo and names in a part that can be tapped, and beside it whatever
 * the caller passes as `action`.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { AppText } from '@/components/app_text'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { CustomPhotoProfileUrl } from '@/components/widgets/custom_photo_profile_url'
import type { UserModel } from '@/models/user_model'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type Props = {
  user: UserModel
  onTap: () => void
  /** Stands at the end of the row. */
  action?: ReactNode
}

/**
 * `action` is a sibling of the tappable part and not its child, so a button there gets its own
 * taps without also calling `onTap`.
 */
export function UserListItem({ user, onTap, action }: Props) {
  const styles = useStyles()
  const { displayName, userName, profilePic } = user
  return (
    <View style={styles.row}>
      <CustomOnTap aria-label={`Profil ${displayName}`} onTap={onTap} style={styles.person}>
        <CustomPhotoProfileUrl photoUrl={profilePic} size={Sizes.size44} />
        <View style={styles.names}>
          <AppText variant="headlineMedium" numberOfLines={1}>
            {displayName}
          </AppText>
          <AppText color="inverseSurface" numberOfLines={1}>
            {userName}
          </AppText>
        </View>
      </CustomOnTap>
      {action}
    </View>
  )
}

/**
 * `flex: 1` gives `person` and `names` the width that `action` leaves, so a long name is cut to
 * its one line.
 */
const useStyles = themed(() => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
  person: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: Sizes.size12, minHeight: Sizes.size48 },
  names: { flex: 1, gap: Sizes.size2 },
}))
