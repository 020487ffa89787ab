/** A piece of a text. A link names somebody, a subject or a web address. */
export type TextPart = { text: string; kind?: 'mention' | 'tag' | 'address' }

/** A name may hold dots, but the one behind it ends the sentence. Keyboards begin a line with "Https". */
const links = /(^|[^@#/&])(@\.?\w+(?:\.\w+)*|#\w+)|https?:\/\/[-\w+&@#/%?=~|!:,.;]*[-\w+&@#/%=~|]/gi

/** People write the addresses of pages, and of each other, without their beginning. */
export function linkTo(written: string) {
  const address = written.trim().replace(/^(https?:\/\/|mailto:)/i, '')
  return address && (/^[^\s/:@]+@[^\s/:@]+$/.test(address) ? 'mailto:' : 'https://') + address
}

/** The "@" of an e-mail address and the "#" of "C#4" are no links. In haste, people leave out the blank before a name. */
const isInWord = (before: string, rest: string) => /\w/.test(before) && /^(#|@[\w-]+\.\w)/.test(rest)

export function partsOf(text: string) {
  const parts: TextPart[] = []
  let end = 0
  for (const match of text.matchAll(links)) {
    const [whole, before = '', name] = match
    const start = match.index + before.length
    if (isInWord(before, text.slice(start))) continue
    if (start > end) parts.push({ text: text.slice(end, start) })
    end = match.index + whole.length
    parts.push({ text: text.slice(start, end), kind: !name ? 'address' : name[0] === '@' ? 'mention' : 'tag' })
  }
  if (end < text.length) parts.push({ text: text.slice(end) })
  return parts
}
