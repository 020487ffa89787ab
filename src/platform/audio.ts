import { setAudioModeAsync, useAudioPlayer, useAudioPlayerStatus } from 'expo-audio'
import { useEffect } from 'react'
import { MessageUtils } from '@/utils/message_utils'
import { useAwakeScreen } from './awake'

/** A sound from an address, in seconds. It stops when its page closes or the address changes. */
export function useAudio(address: string) {
  const player = useAudioPlayer(address)
  const { playing, currentTime, duration, didJustFinish, error } = useAudioPlayerStatus(player)
  useAwakeScreen(playing)
  useEffect(() => {
    if (error) MessageUtils.failed('Audio tidak dapat diputar')
  }, [error])
  async function toggle() {
    if (playing) return player.pause()
    // What has ended stays at its end.
    if (didJustFinish || (duration && currentTime >= duration)) await player.seekTo(0)
    // Whoever taps it wants to hear it, also on an iPhone that rings for nobody. The next short sound takes this back.
    await setAudioModeAsync({ playsInSilentMode: true, interruptionMode: 'doNotMix' })
    player.play()
  }
  return { isPlaying: playing, position: currentTime, duration, toggle }
}
