import type { TextStyle } from 'react-native'
import { ConfigApps } from '@/config/config_apps'
import { decodeHtml } from './utility'

/** A stretch of text in one look. With an address it is a link. */
export type Piece = { text: string; look?: TextStyle; address?: string }
export type Paragraph = {
  pieces: Piece[]
  /** From 1, the largest, to 6. */
  heading?: number
  align?: 'left' | 'center' | 'right' | 'justify'
  isQuote: boolean
  /** How many lists it stands in. */
  depth: number
  /** What the item of a list begins with. */
  marker?: string
}
export type Block = Paragraph | { picture: string } | { isLine: true }

type Tag = Pick<Piece, 'look' | 'address'> & Pick<Paragraph, 'align'> & { name: string; items: number }

const leftOut = 'script|style|iframe|object|svg|math|template|title|noscript|textarea|select|button|audio|video|canvas'
/** A comment, something that runs or takes input with all that is in it, a tag, or text. */
const tokens = new RegExp(
  [
    '<!--[\\s\\S]*?(?:-->|$)|<[!?][^<>]*>',
    `<(${leftOut})\\b[\\s\\S]*?(?:</\\1\\s*>|$)`,
    `<(/?)([a-z][a-z0-9]*)((?:"[^"]*"|'[^']*'|[^"'<>])*)>`,
    '[^<]+|<',
  ].join('|'),
  'gi',
)
const blocks = /^(p|div|h[1-6]|[ou]l|li|d[dlt]|blockquote|pre|table|tr|hr|img|fig\w+|section|article|codeblock)$/
const lists = /^[ou]l$/

const bold: TextStyle = { fontWeight: '700' }
const italic: TextStyle = { fontStyle: 'italic' }
const underlined: TextStyle = { textDecorationLine: 'underline' }
const struck: TextStyle = { textDecorationLine: 'line-through' }
const looks = new Map(
  Object.entries({
    b: bold,
    strong: bold,
    th: bold,
    i: italic,
    em: italic,
    u: underlined,
    ins: underlined,
    s: struck,
    strike: struck,
    del: struck,
  }),
)

/** Phones cannot raise or lower a text, but 10² is not 102. */
const digits = new Map([
  ['sup', '⁰¹²³⁴⁵⁶⁷⁸⁹'],
  ['sub', '₀₁₂₃₄₅₆₇₈₉'],
])

function attributeIn(attributes: string, name: string) {
  const [, quoted, bare] = new RegExp(`\\s${name}\\s*=\\s*(?:["']([^"']*)|([^\\s"']+))`, 'i').exec(attributes) ?? []
  return decodeHtml(quoted ?? bare ?? '').trim()
}

/** Whoever stands between could see, or change, what comes without encryption. */
const safePicture = /^(https:\/\/|data:image\/(png|jpe?g|gif|webp);)/i
/** The sandbox has none. In the browser it is a part of the same server. */
function isOwn(address: string) {
  const { apiUrl } = ConfigApps
  return address.startsWith(apiUrl.startsWith('/') ? `${globalThis.location?.origin}${apiUrl}` : apiUrl)
}

/**
 * Takes out of a piece of HTML what there is to read. Anybody may have written it: nothing but texts, links to web
 * pages and safe pictures gets through. Colours, sizes and places stay behind, for they fit neither theme nor phone.
 */
export function readHtml(html: string) {
  const reader = new HtmlReader()
  for (const [token, unwanted, slash, name, attributes = ''] of html.matchAll(tokens)) {
    if (unwanted || /^<[!?]/.test(token)) continue
    if (!name) reader.text(token)
    else if (slash) reader.end(name.toLowerCase())
    else reader.begin(name.toLowerCase(), attributes)
  }
  reader.endParagraph()
  return reader.read
}

class HtmlReader {
  readonly read: Block[] = []
  private open: Tag[] = []
  private pieces: Piece[] = []
  private marker?: string

  begin(name: string, attributes: string) {
    if (blocks.test(name)) this.endParagraph()
    if (name === 'hr') this.read.push({ isLine: true })
    else if (name === 'img') this.picture(attributeIn(attributes, 'src'))
    else if (name === 'br') this.add('\n')
    else this.tag(name, attributes)
  }

  end(name: string) {
    if (blocks.test(name)) this.endParagraph()
    if (/^t[dh]$/.test(name)) this.add(' ')
    const index = this.open.findLastIndex((tag) => tag.name === name)
    if (index >= 0) this.open.splice(index)
  }

  text(written: string) {
    const isAsWritten = this.open.some(({ name }) => /^(pre|codeblock)$/.test(name))
    const small = digits.get(this.open.at(-1)?.name ?? '')
    const text = decodeHtml(isAsWritten ? written : written.replace(/[ \t\r\n]+/g, ' '))
    this.add(small ? text.replace(/\d/g, (digit) => small[Number(digit)] ?? '') : text)
  }

  endParagraph() {
    const { pieces, marker, open } = this
    while (pieces.length && !pieces.at(-1)?.text.trim()) pieces.pop()
    if (!pieces.length) return
    const heading = open.findLast(({ name }) => /^h\d$/.test(name))?.name[1]
    this.read.push({
      pieces,
      marker,
      heading: heading ? Number(heading) : undefined,
      align: open.findLast(({ align }) => align)?.align,
      isQuote: open.some(({ name }) => name === 'blockquote'),
      depth: open.filter(({ name }) => lists.test(name)).length,
    })
    this.pieces = []
    this.marker = undefined
  }

  private picture(address: string) {
    if (safePicture.test(address) || isOwn(address)) this.read.push({ picture: address })
  }

  private tag(name: string, attributes: string) {
    if (name === 'li') {
      const list = this.open.findLast(({ name }) => lists.test(name))
      this.marker = list?.name === 'ol' ? `${++list.items}.` : '•'
    }
    const address = name === 'a' ? attributeIn(attributes, 'href') : ''
    const [, align] = /align\s*[:=]\s*["']?(left|center|right|justify)/i.exec(attributes) ?? []
    this.open.push({
      name,
      items: 0,
      look: looks.get(name),
      address: /^https?:/i.test(address) ? address : undefined,
      align: align?.toLowerCase() as Paragraph['align'],
    })
  }

  /** A space or line break at the beginning, or after another space, would be seen. */
  private add(written: string) {
    const isAfterSpace = /^$|\s$/.test(this.pieces.at(-1)?.text ?? '')
    const text = isAfterSpace ? written.replace(/^ +/, '') : written
    if (!text || (text === '\n' && !this.pieces.length)) return
    const marks = this.open.map(({ look }) => look).filter((look) => !!look)
    this.pieces.push({
      text,
      look: marks.length ? Object.assign({}, ...marks) : undefined,
      address: this.open.findLast(({ address }) => address)?.address,
    })
  }
}
