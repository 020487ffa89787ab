import { Controllers } from '@/state/registry'

/** Until a picture is here, it is taken for one of a phone. */
const USUAL = 4 / 3
/** Anything wider is cut: a thin strip could not be seen. */
const WIDEST = 3

/** The proportions of pictures that were shown: one that comes back into sight has its place at once. */
export class PictureSizes {
  private readonly known = new Map<string, number>()

  /** How wide a picture is for its height. */
  proportionsOf(address: string) {
    return this.known.get(address) ?? USUAL
  }
  learn(address: string, { width, height }: { width: number; height: number }) {
    this.known.set(address, Math.min(WIDEST, width / height) || USUAL)
  }
}

export const pictureSizes = () => Controllers.put(PictureSizes)
