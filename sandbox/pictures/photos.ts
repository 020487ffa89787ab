import { readFileSync } from 'node:fs'

/** Of each motif. */
export const VARIANTS = 12

/** Photographs are bitmaps, as from a real back end: a browser lays out a drawing like a page of its own. */
export const photo = (motif: string, seed: number) =>
  readFileSync(new URL(`../photos/${motif}-${Math.abs(seed) % VARIANTS}.webp`, import.meta.url))
