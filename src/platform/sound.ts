import { createAudioPlayer } from 'expo-audio'
import { files } from './sound_files'

export async function playSound(file: string, volume: number) {
  const player = createAudioPlayer(files(`./${file}`) as number)
  player.volume = volume
  player.addListener('playbackStatusUpdate', ({ didJustFinish }) => didJustFinish && player.remove())
  player.play()
}
