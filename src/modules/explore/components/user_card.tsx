/*
 * Draws one recommended person as a card: photo, name and section above a follow button. A tap on
 * the upper part opens the profile through the explore controller, while the button works by the
 * user id alone.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { FollowButton } from '@/components/buttons/follow_button'
import { About } from '@/components/label/about'
import { AppText } from '@/components/label/app_text'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { explore } from '../controllers/explore_controller'
import type { UserRecomModel } from '../models/user_recom_model'

/**
 * The follow button stands beside the pressable area and not inside it, so following somebody does
 * not also open the profile. It is wrapped with the person's name, since the same button repeats
 * on each card.
 */
export const UserCard = observer(function UserCard({ user }: { user: UserRecomModel }) {
  const styles = useStyles()
  return (
    <View style={styles.card}>
      <CustomOnTap onTap={() => explore().openUser(user)} style={styles.person}>
        <View style={styles.photo}>
          <CustomImageNetwork imageUrl={user.profilePic} imageType="User" />
        </View>
        <AppText variant="headlineMedium" numberOfLines={1}>
          {user.displayName}
        </AppText>
        <AppText color="inverseSurface" numberOfLines={2} style={styles.section}>
          {user.golVantrel}
        </AppText>
      </CustomOnTap>
      <About value={user.displayName}>
        <FollowButton userId={user.userId} />
      </About>
    </View>
  )
})

/**
 * Growing, the person part fills the spare height and keeps the follow buttons at the bottom edge
 * when one section text takes two lines and another takes one. The width matches the skeleton of
 * the explore page.
 */
const useStyles = themed((colors) => ({
  card: {
    width: Sizes.size150,
    gap: Sizes.size8,
    padding: Sizes.size12,
    borderWidth: 1,
    borderRadius: Sizes.radiusLarge,
    borderColor: colors.surfaceTint,
    backgroundColor: colors.onBackground,
  },
  person: { flexGrow: 1, alignItems: 'center', gap: Sizes.size4 },
  photo: {
    width: Sizes.size72,
    height: Sizes.size72,
    marginBottom: Sizes.size4,
    borderRadius: Sizes.radiusLarge,
    overflow: 'hidden',
  },
  section: { textAlign: 'center' },
}))
