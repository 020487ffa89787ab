/*
 * Heads the game pages with the photo, name and membership of the signed-in user, and the points
 * from the Remote it is given. Person and points come from separate sources, so the person can be
 * shown while the points are still loading.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { useLoaded } from '@/components/loading/use_loaded'
import { CustomPhotoProfileUrl } from '@/components/widgets/custom_photo_profile_url'
import { session } from '@/controllers/user_controller'
import type { Remote } from '@/state/remote'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { GameHeading } from './game_heading'
import { GameLabel } from './game_label'

/** Who plays, and with how many points. */
export const HeaderProfileGame = observer(function HeaderProfileGame({ points }: { points: Remote<string> }) {
  const styles = useStyles()
  const { user } = session()
  useLoaded(points)
  // A value wins over an error, so points once loaded stay visible. Without a value, a dash stands
  // for failure and an ellipsis for waiting.
  return (
    <GameHeading>
      <CustomPhotoProfileUrl photoUrl={user?.profilePic} size={Sizes.size76} />
      <View style={styles.points}>
        <GameLabel type="Point" text={points.value ?? (points.error ? '-' : '…')} />
      </View>
      <AppText variant="headlineLarge" style={styles.centred}>
        {user?.displayName}
      </AppText>
      <AppText color="surface">{user?.jenisAnggota}</AppText>
    </GameHeading>
  )
})

/**
 * The negative margin pulls the points up over the lower edge of the photo.
 */
const useStyles = themed(() => ({
  points: { marginTop: -Sizes.size20 },
  centred: { textAlign: 'center' },
}))
