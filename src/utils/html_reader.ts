import type { DimensionValue, TextStyle } from 'react-native'
import { ConfigApps } from '@/config/config_apps'
import { type Cell, HtmlTable } from './html_table'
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
/** A picture is as wide as the text, unless its author made it smaller. */
export type Drawn = Pick<Paragraph, 'align'> & { picture: string; width?: DimensionValue }
export type Block = Paragraph | Drawn | { isLine: true } | { rows: Cell[][] }

type Tag = Pick<Piece, 'look' | 'address'> &
  Pick<Paragraph, 'align' | 'depth'> & {
    name: string
    /** As it was written. */
    width: string
    /** The number of the next item. */
    next: number
    table?: HtmlTable
    /** What a cell holds. */
    blocks?: Block[]
  }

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
const blocks = new RegExp(
  '^(p|div|h[1-6]|[ou]l|li|d[dlt]|blockquote|pre|table|t[dhr]|caption|hr|img|fig\\w+|section|article|codeblock|' +
    'center|header|footer|main|aside|nav|address)$',
)
const lists = /^[ou]l$/
/** Old pages leave out where these end. */
const endless = /^(p|li|t[rdh]|d[dt])$/
/** More than any text needs, and few enough to look through at each word. */
const MOST_OPEN = 100
/** Tables in tables. */
const DEEPEST = 3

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
const digits = '0123456789+-−'
const smallDigits = new Map([
  ['sup', '⁰¹²³⁴⁵⁶⁷⁸⁹⁺⁻⁻'],
  ['sub', '₀₁₂₃₄₅₆₇₈₉₊₋₋'],
])

function attributeIn(attributes: string, name: string) {
  const pattern = new RegExp(`\\s${name}\\s*=\\s*(?:"([^"]*)|'([^']*)|([^\\s"']+))`, 'i')
  const [, double, single, bare] = pattern.exec(attributes) ?? []
  return decodeHtml(double ?? single ?? bare ?? '').trim()
}

const numberIn = (attributes: string, name: string) => Number.parseInt(attributeIn(attributes, name), 10)

const STEP = 40
const MOST_STEPS = 6
const sizes = { least: 10, most: 32 }

/** What the editor writes into `style`. Anything else, such as a place on the page, would not fit a phone. */
function styleIn(attributes: string) {
  const style = /style/i.test(attributes) ? attributeIn(attributes, 'style') : ''
  const valueIn = (name: string) => new RegExp(`(?:^|;)\\s*${name}\\s*:([^;]*)`, 'i').exec(style)?.[1]?.trim() ?? ''
  const [, size, unit] = /^([\d.]+)(px|pt)/i.exec(valueIn('font-size')) ?? []
  const pixels = Number(size) * (unit?.toLowerCase() === 'pt' ? 4 / 3 : 1)
  // Older editors write it into a tag of its own.
  const color = chosenColor(valueIn('color') || attributeIn(attributes, 'color'))
  const backgroundColor = chosenColor(valueIn('background-color'))
  // What is copied from other programs may stand in a bold tag that says it is not bold.
  const [weight, isBold] = /^(bold|[6-9]00)|^(?:normal|[1-5]00)/i.exec(valueIn('font-weight')) ?? []
  return {
    width: valueIn('width'),
    depth: Math.max(0, Math.round(Number.parseFloat(valueIn('margin-left')) / STEP) || 0),
    look: {
      ...(color && { color }),
      ...(backgroundColor && { backgroundColor }),
      ...(weight && { fontWeight: isBold ? ('700' as const) : ('400' as const) }),
      ...(pixels && { fontSize: Math.min(sizes.most, Math.max(sizes.least, pixels)) }),
    },
  }
}

/** Any other kind could run something, or open an app unasked. */
const safeLink = /^(https?|mailto|tel):/i
/** Whoever stands between could see, or change, what comes without encryption: browsers ask for the same with it. */
const encrypted = (address: string) => address.replace(/^(http:)?\/\//i, 'https://')
const safePicture = /^(https:\/\/|data:image\/(png|jpe?g|gif|webp);)/i
/** The sandbox has none. In the browser it is a part of the same server. */
function isOwn(address: string) {
  const { apiUrl } = ConfigApps
  return address.startsWith(apiUrl.startsWith('/') ? `${globalThis.location?.origin}${apiUrl}` : apiUrl)
}

/**
 * Takes out of a piece of HTML what there is to read. Anybody may have written it: nothing but texts, links and safe
 * pictures gets through, in the looks that the editor has.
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
  return reader.read.filter(isSeen)
}

const isSeen = (block: Block): boolean =>
  !('rows' in block) || block.rows.some((row) => row.some(({ blocks }) => blocks.some(isSeen)))

class HtmlReader {
  readonly read: Block[] = []
  private open: Tag[] = []
  private pieces: Piece[] = []
  private marker?: string

  begin(name: string, attributes: string) {
    if (blocks.test(name)) this.endParagraph()
    if (name === 'hr') this.put({ isLine: true })
    else if (name === 'img') this.picture(attributes)
    else if (name === 'br') this.add('\n')
    else this.tag(name, attributes)
  }

  end(name: string) {
    if (blocks.test(name)) this.endParagraph()
    // An empty item, or one with a picture alone, leaves it to nobody.
    if (name === 'li' || lists.test(name)) this.marker = undefined
    const index = this.open.findLastIndex((tag) => tag.name === name)
    if (index >= 0) this.open.splice(index)
  }

  text(written: string) {
    const isAsWritten = this.open.some(({ name }) => /^(pre|codeblock)$/.test(name))
    const small = smallDigits.get(this.open.findLast(({ name }) => smallDigits.has(name))?.name ?? '')
    const text = decodeHtml(isAsWritten ? written : written.replace(/[ \t\r\n]+/g, ' '))
    this.add(small ? text.replace(/[+−-](?=\d)|\d/g, (sign) => small[digits.indexOf(sign)] ?? '') : text)
  }

  endParagraph() {
    const { pieces, marker } = this
    while (pieces.length && !pieces.at(-1)?.text.trim()) pieces.pop()
    if (!pieces.length) return
    // A cell stands where its table does.
    const { cell } = this
    const open = cell < 0 ? this.open : this.open.slice(cell)
    const heading = open.findLast(({ name }) => /^h\d$/.test(name))?.name[1]
    this.put({
      pieces,
      marker,
      heading: heading ? Number(heading) : undefined,
      // A column is too narrow for lines of one width.
      align: open.findLast(({ align }) => align)?.align ?? (cell < 0 ? undefined : 'left'),
      isQuote: open.some(({ name }) => name === 'blockquote'),
      depth: Math.min(
        MOST_STEPS,
        open.reduce((sum, { depth }) => sum + depth, 0),
      ),
    })
    this.pieces = []
    this.marker = undefined
  }

  private get cell() {
    return this.open.findLastIndex(({ blocks }) => blocks)
  }
  private put(block: Block) {
    const blocks = this.open[this.cell]?.blocks ?? this.read
    blocks.push(block)
  }

  private picture(attributes: string) {
    const source = attributeIn(attributes, 'src')
    const picture = isOwn(source) ? source : encrypted(source)
    const align = this.open.findLast(({ align }) => align)?.align
    const figure = this.open.findLast(({ name }) => name === 'figure')
    const written = styleIn(attributes).width || attributeIn(attributes, 'width') || figure?.width || ''
    const [, width, share] = /^(\d+)[\d.]*(%|px|$)/i.exec(written) ?? []
    const size = share === '%' ? (`${Number(width)}%` as const) : Number(width)
    if (safePicture.test(picture) || isOwn(picture)) this.put({ picture, width: size || undefined, align })
  }

  /** The cells of a table that stands too deep are paragraphs. */
  private tablePart(name: string, attributes: string): Pick<Tag, 'table' | 'blocks'> {
    if (!/^(table|t[dhr])$/.test(name)) return {}
    const tables = this.open.filter((tag) => tag.name === 'table')
    if (name === 'table') return { table: tables.length < DEEPEST ? new HtmlTable() : undefined }
    const table = tables.at(-1)?.table
    if (!table) return {}
    if (!table.rows.length) this.put(table)
    if (name === 'tr') table.beginRow()
    else return table.addCell(numberIn(attributes, 'colspan'), numberIn(attributes, 'rowspan'))
    return {}
  }

  private tag(name: string, attributes: string) {
    if (name === 'li') {
      const list = this.open.findLast(({ name }) => lists.test(name))
      this.marker = list?.name === 'ol' ? `${list.next++}.` : '•'
    }
    if (endless.test(name) && this.open.at(-1)?.name === name) this.open.pop()
    if (this.open.length === MOST_OPEN) this.open.shift()
    const address = name === 'a' ? attributeIn(attributes, 'href') : ''
    const { depth, look, width } = styleIn(attributes)
    const [, align] = /align\s*[:=]\s*["']?(left|center|right|justify)/i.exec(attributes) ?? []
    const first = name === 'ol' ? numberIn(attributes, 'start') : 1
    this.open.push({
      ...this.tablePart(name, attributes),
      name,
      width,
      next: Number.isNaN(first) ? 1 : first,
      look: { ...looks.get(name), ...look },
      depth: depth + (lists.test(name) ? 1 : 0),
      address: safeLink.test(address) ? address : undefined,
      align: name === 'center' ? name : (align?.toLowerCase() as Paragraph['align']),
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
