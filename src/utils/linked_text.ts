/** A piece of a text. A link names somebody, a subject or a web address. */
export type TextPart = { text: string; kind?: 'mention' | 'tag' | 'address' }

/**
 * A name or tag begins a word: the "@" of an e-mail address and the "#" of a web address are no links. A name may hold
 * dots, but the one behind it ends the sentence.
 */
const links = /(^|[^\w@#/&.])(@\w+(?:\.\w+)*|#\w+)|https?:\/\/[-\w+&@#/%?=~|!:,.;]*[-\w+&@#/%=~|]/g

/** People write the addresses of pages, and of each other, without their beginning. */
export function linkTo(written: string) {
  const address = written.trim().replace(/^(https?:\/\/|mailto:)/i, '')
  return address && (/^[^\s/:@]+@[^\s/:@]+$/.test(address) ? 'mailto:' : 'https://') + address
}

export function partsOf(text: string) {
  const parts: TextPart[] = []
  let end = 0
  for (const match of text.matchAll(links)) {
    const [whole, before = '', name] = match
    const start = match.index + before.length
    if (start > end) parts.push({ text: text.slice(end, start) })
    end = match.index + whole.length
    parts.push({ text: text.slice(start, end), kind: !name ? 'address' : name[0] === '@' ? 'mention' : 'tag' })
  }
  if (end < text.length) parts.push({ text: text.slice(end) })
  return parts
}
