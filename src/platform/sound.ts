import { type AudioPlayer, createAudioPlayer, setAudioModeAsync } from 'expo-audio'
import { heard } from './audio'
import { files } from './sound_files'

/** Kept, for a sound that has to be loaded first comes too late. */
const players = new Map<string, AudioPlayer>()

export async function playSound(file: string, volume: number) {
  // Whatever the person is listening to goes on. A lesson is heard on a phone that rings for nobody, which this ends.
  if (!heard.size) await setAudioModeAsync({ interruptionMode: 'mixWithOthers' })
  const known = players.get(file)
  const player = known ?? createAudioPlayer(files(`./${file}`) as number)
  players.set(file, player)
  player.volume = volume
  await known?.seekTo(0)
  player.play()
}
