import { DirectoryAsset } from '@/constants/directory_asset'

/** Told in passing, unlike a failure of the back end. */
export class Missing extends Error {}

export const done = (message: string) => ({ message, image: DirectoryAsset.success })
export const failed = (error: Error) =>
  error instanceof Missing ? error.message : { message: error.message, image: DirectoryAsset.close }

/** The letter as it is now. Whoever stands in for several offices would pass it on for the next one, too. */
export async function stillAt<T extends { posisi?: string }>({ posisi }: T, load: Promise<T>, kind = 'Surat') {
  const letter = await load
  if (letter.posisi !== posisi) throw new Missing(`${kind} sudah diteruskan`)
  return letter
}
