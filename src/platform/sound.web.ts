import { files } from './sound_files'

export async function playSound(file: string, volume: number) {
  const player = new Audio(`${files(`./${file}`)}`)
  player.volume = volume
  await player.play()
}
