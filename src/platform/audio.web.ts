import { useEffect, useRef, useState } from 'react'
import { MessageUtils } from '@/utils/message_utils'

const atStart = { isPlaying: false, position: 0, duration: 0 }

export function useAudio(address: string) {
  const [state, setState] = useState(atStart)
  const player = useRef<HTMLAudioElement>(undefined)
  useEffect(() => {
    const audio = new Audio(address)
    const look = () =>
      setState({
        isPlaying: !audio.paused && !audio.ended,
        position: audio.currentTime,
        duration: Number.isFinite(audio.duration) ? audio.duration : 0,
      })
    const events = ['play', 'pause', 'ended', 'timeupdate', 'durationchange']
    for (const event of events) audio.addEventListener(event, look)
    player.current = audio
    return () => {
      for (const event of events) audio.removeEventListener(event, look)
      audio.pause()
      setState(atStart)
    }
  }, [address])
  async function toggle() {
    const audio = player.current
    if (!audio?.paused) return audio?.pause()
    await audio.play().catch(({ name }: Error) => {
      // A pause before the sound has come also ends the attempt.
      if (name !== 'AbortError') MessageUtils.failed('Audio tidak dapat diputar')
    })
  }
  return { ...state, toggle }
}
