const wordsOf = (name: string): string[] => name.toLowerCase().match(/\p{L}+/gu) ?? []

/** Whether one becomes the other when a letter is put in, taken out or changed. */
function isALetterOff(one: string, other: string) {
  const [long, short] = one.length < other.length ? [other, one] : [one, other]
  let from = 0
  while (from < short.length && short[from] === long[from]) from++
  const rest = long.slice(from + 1)
  return rest === short.slice(from) || rest === short.slice(from + 1)
}

/** Whether a name still stands for the same person: with more to it, or with one letter corrected. */
export function isSameName(written: string, name: string) {
  const words = wordsOf(written)
  const [changed, ...others] = wordsOf(name).filter((word) => !words.includes(word))
  return !changed || (!others.length && words.some((word) => isALetterOff(word, changed)))
}
