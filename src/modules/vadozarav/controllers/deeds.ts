import { DirectoryAsset } from '@/constants/directory_asset'
import { UnsureError } from '@/services/repository/unanswered'

/** Told in passing, unlike a failure of the back end. */
export class Missing extends Error {}

export const done = (message: string) => ({ message, image: DirectoryAsset.success })
export const failed = (error: Error) =>
  error instanceof Missing ? error.message : { message: error.message, image: DirectoryAsset.close }
/** In words of its own, unless something was missing. */
export const failedAs = (text: string) => (error: Error) => (error instanceof Missing ? error.message : text)

/** Passes a letter on from where it stands. Whoever stands in for several offices would do so for the next one, too. */
export class Passage<T extends { posisi?: string }> {
  /** The letter as it was when nobody answered: it may have left. */
  private unsure?: T = undefined

  constructor(
    private readonly load: () => Promise<T>,
    private readonly kind = 'Surat',
  ) {}

  async pass(shown: T, send: (letter: T) => Promise<unknown>) {
    const from = this.unsure ?? shown
    const letter = await this.load()
    this.unsure = undefined
    if (letter.posisi !== from.posisi) throw new Missing(`${this.kind} sudah diteruskan`)
    await send(letter).catch((error) => {
      if (error instanceof UnsureError) this.unsure = letter
      throw error
    })
  }
}
