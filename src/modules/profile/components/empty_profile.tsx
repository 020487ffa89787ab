/*
 * Fills the place of a profile that can't be shown with a notice under an app bar. The optional
 * blockedId decides the rest: with it come the explanation and a button to lift the block, without
 * it only the title. Nothing is kept here, so the notice stays until the parent renders something
 * else.
 */
import { View } from 'react-native'
import { BottomlessAppBar } from '@/components/appbars/bottomless_app_bar'
import { CustomButtonOutline } from '@/components/buttons/custom_buttons'
import { NotifyText } from '@/components/label/notify_text'
import { session } from '@/controllers/user_controller'
import { runAction } from '@/state/run_action'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/** Stands in place of somebody who is gone, or out of reach. Whoever has blocked that person can undo it here. */
export function EmptyProfile({ blockedId }: { blockedId?: string }) {
  const styles = useStyles()
  return (
    <View style={styles.page}>
      <BottomlessAppBar />
      <View style={styles.notice}>
        <NotifyText
          title="Pengguna Tidak Tersedia"
          subtitle={blockedId && 'Anda telah memblokir pengguna ini'}
          showImage
        />
        {blockedId && <CustomButtonOutline label="Buka blokir" onPressed={() => unblock(blockedId)} />}
      </View>
    </View>
  )
}

/**
 * The false asks for the block to be lifted rather than set. The call is given as run, so it waits
 * for the question.
 */
const unblock = (userId: string) =>
  runAction({ confirm: 'Buka blokir?', run: () => session().blockUser(userId, false) })

const useStyles = themed((colors) => ({
  page: { flex: 1, backgroundColor: colors.background },
  notice: { flex: 1, justifyContent: 'center', padding: Sizes.size24 },
}))
