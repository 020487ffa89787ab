import { useMemo, useState } from 'react'
import { Text, type TextStyle, View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { Picture } from '@/platform/picture'
import { type Block, type Paragraph, type Piece, readHtml } from '@/utils/html_reader'
import { readableOn } from '@/utils/readable_color'
import { FontSize, Sizes } from '@/utils/sizes'
import { type Colors, themed, useTheme } from '@/utils/theme'
import { launchURL } from '@/utils/utility'

/** An article, as it is read on this phone and in this theme. Whatever its author put into it, nothing in it runs. */
export function HtmlView({ html, fontSize = FontSize.size14 }: { html: string; fontSize?: number }) {
  const styles = useStyles()
  const blocks = useMemo(() => readHtml(html), [html])
  const draw = (block: Block, index: number) => {
    if ('picture' in block) return <ArticlePicture key={index} address={block.picture} />
    if ('isLine' in block) return <View key={index} style={styles.line} />
    return <ParagraphView key={index} paragraph={block} fontSize={fontSize} />
  }
  return <View style={styles.article}>{blocks.map(draw)}</View>
}

/** How much larger than the text the headings are. */
const scales = [1, 1.5, 1.3, 1.15]

/** The size of the editor's own letters, beside which authors choose others. */
const WRITTEN = 14
const LINE = 1.6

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

/** A sliver of a picture would be higher than all of the article. */
const HIGHEST = 1 / 4

/** As wide as the text. A broken one leaves no gap. */
function ArticlePicture({ address }: { address: string }) {
  const [aspectRatio, setAspectRatio] = useState(16 / 9)
  const [isBroken, setIsBroken] = useState(false)
  if (isBroken) return null
  return (
    <View style={{ aspectRatio }}>
      <Picture
        source={address}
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
}))
