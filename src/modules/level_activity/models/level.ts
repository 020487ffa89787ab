/*
 * Ties level names and ranking positions to their metals, and turns lists of colours into
 * gradients.
 */
import { gradient } from '@/platform/gradient'
import { metals } from '@/utils/tones'

export const levels = ['Scout Warrior', 'Scout Hero', 'Scout Legend'] as const
export type LevelName = (typeof levels)[number]

const looks = {
  'Scout Warrior': { badge: 'assets/images/scout_warrior.png', ...metals.bronze },
  'Scout Hero': { badge: 'assets/images/scout_hero.png', ...metals.silver },
  'Scout Legend': { badge: 'assets/images/scout_legend.png', ...metals.gold },
}

/**
 * Looks only at the table's own keys, so a name like "toString" is not taken for a level.
 */
export const isLevel = (name: string): name is LevelName => Object.hasOwn(looks, name)
/** A level that the app does not know looks like the first one. */
export const lookOf = (name: string) => looks[isLevel(name) ? name : 'Scout Warrior']

/** The medals of a ranking. */
const medals: Partial<Record<number, (typeof metals)[keyof typeof metals]>> = {
  1: metals.gold,
  2: metals.silver,
  3: metals.bronze,
}
/**
 * Position 4 still gets a bronze ring, while lineOf gives undefined for it and so leaves the
 * border to the row.
 */
export const ringOf = (posisi: number) => (medals[posisi] ?? metals.bronze).header
export const lineOf = (posisi: number) => medals[posisi]?.line

export const blended = (colours: readonly string[], angle = 180) =>
  gradient(`linear-gradient(${angle}deg, ${colours.join(', ')})`)
