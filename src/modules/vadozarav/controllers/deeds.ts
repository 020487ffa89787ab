import { DirectoryAsset } from '@/constants/directory_asset'

/** Told in passing, unlike a failure of the back end. */
export class Missing extends Error {}

export const done = (message: string) => ({ message, image: DirectoryAsset.success })
export const failed = (error: Error) =>
  error instanceof Missing ? error.message : { message: error.message, image: DirectoryAsset.close }
/** In words of its own, unless something was missing. */
export const failedAs = (text: string) => (error: Error) => (error instanceof Missing ? error.message : text)

/** Who holds two offices in a row finds the same button again, which then counts for the next one. */
export const asOffice = (letter?: { posisi?: string }, warning?: string | false) =>
  [warning, letter?.posisi && `Sebagai ${letter.posisi}`].filter(Boolean).join('\n')
