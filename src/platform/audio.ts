import { type AudioPlayer, setAudioModeAsync, useAudioPlayer, useAudioPlayerStatus } from 'expo-audio'
import { useEffect } from 'react'
import { MessageUtils } from '@/utils/message_utils'
import { useAwakeScreen } from './awake'

/** What somebody listens to: short sounds leave the mode of the phone alone until it ends. */
export const heard = new Set<AudioPlayer>()

/** A sound from an address, in seconds. It stops when its page closes or the address changes. */
export function useAudio(address: string) {
  const player = useAudioPlayer(address)
  const { playing, currentTime, duration, didJustFinish, error } = useAudioPlayerStatus(player)
  useAwakeScreen(playing)
  useEffect(() => {
    if (!playing) return
    heard.add(player)
    return () => void heard.delete(player)
  }, [playing, player])
  useEffect(() => {
    if (error) MessageUtils.failed('Audio tidak dapat diputar')
  }, [error])
  async function toggle() {
    if (playing) return player.pause()
    // What has ended stays at its end.
    if (didJustFinish || (duration && currentTime >= duration)) await player.seekTo(0)
    // Whoever taps it wants to hear it, also on an iPhone that rings for nobody.
    await setAudioModeAsync({ playsInSilentMode: true, interruptionMode: 'doNotMix' })
    player.play()
  }
  return { isPlaying: playing, position: currentTime, duration, toggle }
}
