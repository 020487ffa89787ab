import { useMemo, useState } from 'react'
import { ScrollView, Text, type TextStyle, View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { Picture } from '@/platform/picture'
import { type Block, type Drawn, type Paragraph, type Piece, readHtml } from '@/utils/html_reader'
import type { Cell } from '@/utils/html_table'
import { readableOn } from '@/utils/readable_color'
import { FontSize, Sizes } from '@/utils/sizes'
import { type Colors, themed, useTheme } from '@/utils/theme'
import { launchURL } from '@/utils/utility'

/** An article, as it is read on this phone and in this theme. Whatever its author put into it, nothing in it runs. */
export function HtmlView({ html, fontSize = FontSize.size14 }: { html: string; fontSize?: number }) {
  const blocks = useMemo(() => readHtml(html), [html])
  return <Blocks blocks={blocks} fontSize={fontSize} />
}

function Blocks({ blocks, fontSize }: { blocks: Block[]; fontSize: number }) {
  const styles = useStyles()
  const draw = (block: Block, index: number) => {
    if ('picture' in block) return <ArticlePicture key={index} {...block} />
    if ('isLine' in block) return <View key={index} style={styles.line} />
    if ('rows' in block) return <TableView key={index} rows={block.rows} fontSize={fontSize} />
    return <ParagraphView key={index} paragraph={block} fontSize={fontSize} />
  }
  return <View style={styles.article}>{blocks.map(draw)}</View>
}

/** How much larger than the text the headings are. */
const scales = [1, 1.5, 1.3, 1.15]

/** The size of the editor's own letters, beside which authors choose others. */
const WRITTEN = 14
const LINE = 1.6
/** How wide a letter is, beside its height. */
const LETTER = 0.6

/** What an author chose, as it can be read in this theme and beside the reader's own size. */
function drawn({ color, backgroundColor, fontSize, ...look }: TextStyle, size: number, colors: Colors): TextStyle {
  const ground = String(backgroundColor ?? colors.background)
  const own = ((fontSize ?? 0) * size) / WRITTEN
  return {
    ...look,
    ...(backgroundColor && { backgroundColor }),
    ...((color || backgroundColor) && { color: readableOn(ground, String(color ?? colors.ink)) }),
    ...(own && { fontSize: own, lineHeight: own * LINE }),
  }
}

function ParagraphView({ paragraph, fontSize }: { paragraph: Paragraph; fontSize: number }) {
  const styles = useStyles()
  const { colors } = useTheme()
  const { pieces, heading = 0, align: textAlign, marker, depth, isQuote } = paragraph
  const size = fontSize * (scales[heading] ?? 1)
  const letters = { fontSize: size, lineHeight: size * LINE }
  const draw = ({ text, look, address }: Piece, index: number) => (
    <Text
      key={index}
      {...(address && { role: 'link', onPress: () => launchURL(address) })}
      style={[
        look && drawn(look, fontSize, colors),
        !!address && { color: colors.link, textDecorationLine: 'underline' },
      ]}
    >
      {text}
    </Text>
  )
  return (
    <View style={[styles.paragraph, { paddingLeft: depth * Sizes.size24 }, isQuote && styles.quote]}>
      {marker && <AppText style={[letters, styles.marker]}>{marker}</AppText>}
      <AppText
        role={heading ? 'heading' : undefined}
        style={[styles.text, letters, heading > 0 && styles.heading, textAlign && { textAlign }]}
      >
        {pieces.map(draw)}
      </AppText>
    </View>
  )
}

const lengthOf = ({ blocks }: Cell) =>
  Math.max(
    0,
    ...blocks.map((block) => ('pieces' in block ? block.pieces.map(({ text }) => text).join('').length : LONG)),
  )

/** How many letters a column holds at least, and at most before its texts take another line. */
const [SHORT, LONG] = [3, 16]

/** How wide each column is, in letters. */
function columnsOf(rows: Cell[][]) {
  const columns: number[] = []
  for (const row of rows) {
    let column = 0
    for (const cell of row) {
      const length = Math.min(LONG, Math.max(SHORT, lengthOf(cell) / cell.columns))
      for (let count = 0; count < cell.columns; count++, column++)
        columns[column] = Math.max(columns[column] ?? 0, length)
    }
  }
  return columns
}

/** A wide one is moved sideways. */
function TableView({ rows, fontSize }: { rows: Cell[][]; fontSize: number }) {
  const styles = useStyles()
  const columns = columnsOf(rows)
  const drawRow = (row: Cell[], index: number) => {
    let column = 0
    const draw = ({ blocks, columns: span }: Cell, index: number) => {
      const letters = columns.slice(column, column + span).reduce((sum, length) => sum + length, 0)
      column += span
      const width = letters * fontSize * LETTER + span * Sizes.size12
      return (
        <View key={index} role="cell" style={[styles.cell, { flexGrow: letters, flexBasis: width }]}>
          <Blocks blocks={blocks} fontSize={fontSize} />
        </View>
      )
    }
    const missing = columns.length - row.reduce((sum, cell) => sum + cell.columns, 0)
    const cells = missing > 0 ? [...row, { blocks: [], columns: missing }] : row
    return (
      <View key={index} role="row" style={styles.row}>
        {cells.map(draw)}
      </View>
    )
  }
  return (
    <ScrollView horizontal style={styles.frame} contentContainerStyle={styles.table}>
      <View role="table" style={styles.rows}>
        {rows.map(drawRow)}
      </View>
    </ScrollView>
  )
}

/** A sliver of a picture would be higher than all of the article. */
const HIGHEST = 1 / 4

const sides = { left: 'flex-start', center: 'center', right: 'flex-end', justify: 'flex-start' } as const

/** As wide as the text, or less where its author wanted that. A broken one leaves no gap. */
function ArticlePicture({ picture, width, align = 'left' }: Drawn) {
  const [aspectRatio, setAspectRatio] = useState(16 / 9)
  const [isBroken, setIsBroken] = useState(false)
  if (isBroken) return null
  return (
    <View style={[{ aspectRatio }, !!width && { width, maxWidth: '100%', alignSelf: sides[align] }]}>
      <Picture
        source={picture}
        fit="contain"
        onLoad={({ width, height }) => setAspectRatio(Math.max(HIGHEST, width / height || 16 / 9))}
        onError={() => setIsBroken(true)}
      />
    </View>
  )
}

const useStyles = themed((colors) => ({
  article: { gap: Sizes.size12 },
  paragraph: { flexDirection: 'row' },
  text: { flex: 1, textAlign: 'justify' },
  heading: { fontWeight: '700', textAlign: 'left' },
  marker: { width: Sizes.size24, marginLeft: -Sizes.size24 },
  quote: { paddingLeft: Sizes.size12, borderLeftWidth: 3, borderColor: colors.primary },
  line: { height: 1, backgroundColor: colors.surfaceTint },
  frame: { flexGrow: 0, flexShrink: 0 },
  table: { flexGrow: 1 },
  rows: { flexGrow: 1, borderTopWidth: 1, borderColor: colors.surfaceTint },
  row: { flexDirection: 'row', borderBottomWidth: 1, borderColor: colors.surfaceTint },
  cell: { flexShrink: 0, paddingVertical: Sizes.size8, paddingRight: Sizes.size12 },
}))
