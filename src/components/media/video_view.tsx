import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { Wheel } from '@/components/loading/wheel'
import { VideoFrame } from '@/platform/video_frame'
import { Remote } from '@/state/remote'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { videoIdOf } from '@/utils/video_address'

const SERVER = 'https://www.youtube.com'

/** Without an answer the player would stay black, and nobody would know why. */
async function reach() {
  const answer = await fetch(`${SERVER}/generate_204`, { mode: 'no-cors' }).catch(() => undefined)
  if (!answer) throw new Error('Video tidak dapat dimuat. Periksa koneksi internet Anda.')
  return answer
}

type Props = {
  /** Of YouTube, in any of its forms. */
  address: string
  /** Starts as soon as it is there. */
  isStarted?: boolean
}

/** A video in the width of its place. The player's own button fills the screen with it. */
export const VideoView = observer(function VideoView({ address, isStarted }: Props) {
  const styles = useStyles()
  const [server] = useState(() => new Remote(reach))
  const id = videoIdOf(address)
  const settings = `playsinline=1&rel=0&cc_load_policy=1&cc_lang_pref=en&autoplay=${isStarted ? 1 : 0}`
  return (
    <View style={[styles.frame, !server.value && server.error !== '' && styles.failed]}>
      {id ? (
        <RemoteView isPart data={server} skeleton={<Wheel aria-label="Memuat" />}>
          {() => <VideoFrame address={`${SERVER}/embed/${id}?${settings}`} />}
        </RemoteView>
      ) : (
        <AppText style={styles.notice}>Video tidak tersedia</AppText>
      )}
    </View>
  )
})

const useStyles = themed((colors) => ({
  frame: { aspectRatio: 16 / 9, justifyContent: 'center', backgroundColor: colors.surfaceTint },
  failed: { paddingHorizontal: Sizes.paddingHorizontalPage },
  notice: { textAlign: 'center' },
}))
