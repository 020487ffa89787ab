import { DirectoryAsset } from '@/constants/directory_asset'
import { cprint } from './utility'

/** The player comes with the first sound. One that cannot be heard is no reason to stop. */
const play = (asset: string, volume: number) => async () => {
  try {
    const { playSound } = await import('@/platform/sound')
    await playSound(asset.split('/').at(-1) as string, volume)
  } catch (error) {
    cprint(error, { warningIn: 'sound' })
  }
}

export const SoundUtils = {
  alertSuccess: play(DirectoryAsset.successSound, 0.5),
  alertFailed: play(DirectoryAsset.failedSound, 1),
}

/** Says why something failed, and lets it be heard. */
export function sayFailed({ message }: Error) {
  SoundUtils.alertFailed()
  return message
}
