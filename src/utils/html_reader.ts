import type { TextStyle } from 'react-native'
import { ConfigApps } from '@/config/config_apps'
import { chosenColor } from './readable_color'
import { decodeHtml } from './utility'

/** A stretch of text in the look that its author chose, with sizes as in the editor. With an address it is a link. */
export type Piece = { text: string; look?: TextStyle; address?: string }
export type Paragraph = {
  pieces: Piece[]
  /** From 1, the largest, to 6. */
  heading?: number
  align?: 'left' | 'center' | 'right' | 'justify'
  isQuote: boolean
  /** How many steps it is moved in. */
  depth: number
  /** What the item of a list begins with. */
  marker?: string
}
export type Block = Paragraph | { picture: string } | { isLine: true }

type Tag = Pick<Piece, 'look' | 'address'> & Pick<Paragraph, 'align' | 'depth'> & { name: string; items: number }

const leftOut = 'script|style|iframe|object|svg|math|template|title|noscript|textarea|select|button|audio|video|canvas'
/** A comment, something that runs or takes input with all that is in it, a tag, or text. None is read twice over. */
const tokens = new RegExp(
  [
    '<!--[\\s\\S]*?(?:-->|$)|<[!?][^<>]*>',
    `<(${leftOut})\\b[\\s\\S]*?(?:</\\1\\s*>|$)`,
    `<(/?)([a-z][a-z0-9]*)(?![a-z0-9])((?:"[^"]*"|'[^']*'|[^"'<>])*)>`,
    '[^<]+|<',
  ].join('|'),
  'gi',
)
const blocks = /^(p|div|h[1-6]|[ou]l|li|d[dlt]|blockquote|pre|table|tr|hr|img|fig\w+|section|article|codeblock)$/
const lists = /^[ou]l$/
/** Old pages leave out where these end. */
const endless = /^(p|li|t[rdh]|d[dt])$/
/** More than any text needs, and few enough to look through at each word. */
const MOST_OPEN = 100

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
  const pattern = new RegExp(`\\s${name}\\s*=\\s*(?:"([^"]*)|'([^']*)|([^\\s"']+))`, 'i')
  const [, double, single, bare] = pattern.exec(attributes) ?? []
  return decodeHtml(double ?? single ?? bare ?? '').trim()
}

const STEP = 40
const MOST_STEPS = 6
const sizes = { least: 10, most: 32 }

/** What the editor writes into `style`. Anything else, such as a place on the page, would not fit a phone. */
function styleIn(attributes: string) {
  const style = /style/i.test(attributes) ? attributeIn(attributes, 'style') : ''
  const valueIn = (name: string) => new RegExp(`(?:^|;)\\s*${name}\\s*:([^;]*)`, 'i').exec(style)?.[1]?.trim() ?? ''
  const [, size, unit] = /^([\d.]+)(px|pt)/i.exec(valueIn('font-size')) ?? []
  const pixels = Number(size) * (unit?.toLowerCase() === 'pt' ? 4 / 3 : 1)
  const color = chosenColor(valueIn('color'))
  const backgroundColor = chosenColor(valueIn('background-color'))
  return {
    depth: Math.max(0, Math.round(Number.parseFloat(valueIn('margin-left')) / STEP) || 0),
    look: {
      ...(color && { color }),
      ...(backgroundColor && { backgroundColor }),
      ...(pixels && { fontSize: Math.min(sizes.most, Math.max(sizes.least, pixels)) }),
    },
  }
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
 * pages and safe pictures gets through, in the looks that the editor has.
 */
export function readHtml(html: string) {
  const reader = new HtmlReader()
  let text = ''
  for (const [token, unwanted, slash, name, attributes = ''] of html.matchAll(tokens)) {
    if (unwanted || /^<[!?]/.test(token)) continue
    if (!name) {
      text += token
      continue
    }
    reader.text(text)
    text = ''
    if (slash) reader.end(name.toLowerCase())
    else reader.begin(name.toLowerCase(), attributes)
  }
  reader.text(text)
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
      depth: Math.min(
        MOST_STEPS,
        open.reduce((sum, { depth }) => sum + depth, 0),
      ),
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
    if (endless.test(name) && this.open.at(-1)?.name === name) this.open.pop()
    if (this.open.length === MOST_OPEN) this.open.shift()
    const address = name === 'a' ? attributeIn(attributes, 'href') : ''
    const { depth, look } = styleIn(attributes)
    const [, align] = /align\s*[:=]\s*["']?(left|center|right|justify)/i.exec(attributes) ?? []
    this.open.push({
      name,
      items: 0,
      look: { ...looks.get(name), ...look },
      depth: depth + (lists.test(name) ? 1 : 0),
      address: /^https?:/i.test(address) ? address : undefined,
      align: align?.toLowerCase() as Paragraph['align'],
    })
  }

  /** A space or line break at the beginning, or after another space, would be seen. */
  private add(written: string) {
    const isAfterSpace = /^$|\s$/.test(this.pieces.at(-1)?.text ?? '')
    const text = isAfterSpace ? written.replace(/^ +/, '') : written
    if (!text || (text === '\n' && !this.pieces.length)) return
    const look = Object.assign({}, ...this.open.map(({ look }) => look))
    this.pieces.push({
      text,
      look,
      address: this.open.findLast(({ address }) => address)?.address,
    })
  }
}
