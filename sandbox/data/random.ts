export type Random = ReturnType<typeof randomFrom>

/** Chance that falls the same way each time, so that everybody meets the same world. */
export function randomFrom(seed: number) {
  let state = seed
  const next = () => {
    state = (state + 0x6d2b79f5) | 0
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state)
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32
  }
  const whole = (from: number, to: number) => from + Math.floor(next() * (to - from + 1))
  const pick = <T>(items: readonly T[]) => items[Math.floor(next() * items.length)] as T
  const shuffled = <T>(items: readonly T[]) => {
    const rest = [...items]
    for (let at = rest.length - 1; at > 0; at--) {
      const other = whole(0, at)
      ;[rest[at], rest[other]] = [rest[other] as T, rest[at] as T]
    }
    return rest
  }
  /** Draws all items before one comes again. */
  const deck = <T>(items: readonly T[]) => {
    let rest: T[] = []
    return () => {
      if (!rest.length) rest = shuffled(items)
      return rest.pop() as T
    }
  }
  return { whole, pick, shuffled, deck, chance: (share: number) => next() < share }
}
