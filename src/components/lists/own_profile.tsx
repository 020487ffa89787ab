/*
 * Shows the photo and name of the user of the current session, with one more text below the name.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { VerifiedMark } from '@/components/label/verified_mark'
import { CustomPhotoProfileUrl } from '@/components/widgets/custom_photo_profile_url'
import { session } from '@/controllers/user_controller'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/** Who is signed in, above what there is to do for them. Under the name stands the unit, unless there is another text. */
export const OwnProfile = observer(function OwnProfile({ text }: { text?: string }) {
  const styles = useStyles()
  // `user` may be missing, hence the optional access throughout: the row then stands without a
  // name.
  const { user } = session()
  // The mark needs `is_pengurus` to be exactly the number 1; `true` or '1' would not show it. The
  // unit stands in only for a missing `text`, so an empty one leaves that line empty.
  return (
    <View style={styles.row}>
      <CustomPhotoProfileUrl photoUrl={user?.profilePic} size={Sizes.size56} />
      <View style={styles.text}>
        <AppText variant="headlineLarge">
          {user?.displayName}
          {user?.is_pengurus === 1 && <VerifiedMark color="primary" />}
        </AppText>
        <AppText color="inverseSurface" numberOfLines={2}>
          {text ?? user?.pangkalan}
        </AppText>
      </View>
    </View>
  )
})

const useStyles = themed(() => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
  text: { flex: 1 },
}))
