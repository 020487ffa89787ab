/*
 * Draws a question with its optional picture, the options to pick from, and a grid of numbered
 * tiles. What is chosen, marked or coloured comes in through props and taps go back through
 * callbacks. The one state held here is the shape of the loaded picture.
 */
import { type ReactNode, useState } from 'react'
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { LoadedPicture } from '@/components/widgets/loaded_picture'
import { Sizes } from '@/utils/sizes'
import { type Tint, themed, tintOf, useTheme } from '@/utils/theme'

type Asked = { image?: string; soal: string }

/** What is asked, with the picture that belongs to it. */
export function Question({ question: { image, soal }, children }: { question: Asked; children: ReactNode }) {
  const styles = useStyles()
  // An empty `image` counts as none. The key ties the picture to its address, so another address
  // mounts a new component that starts at 16:9 again, not with the shape of the picture before it.
  return (
    <View style={styles.question}>
      {!!image && <QuestionPicture key={image} address={image} />}
      <AppText variant="bodyLarge" style={styles.text}>
        {soal || '-'}
      </AppText>
      {children}
    </View>
  )
}

/** As high as it needs to be: a cut map answers nothing. */
function QuestionPicture({ address }: { address: string }) {
  const styles = useStyles()
  // Holds the place at 16:9 until the size is known, then follows the picture: 800 by 600 gives
  // 1.33. A width of 0 gives 0 or NaN, both falsy, so 16:9 stays.
  const [aspectRatio, setAspectRatio] = useState(16 / 9)
  return (
    <View style={[styles.picture, { aspectRatio }]}>
      <LoadedPicture
        address={address}
        fit="contain"
        onLoad={({ width, height }) => setAspectRatio(width / height || 16 / 9)}
        fallback={<CustomImageNetwork imageUrl="" />}
      />
    </View>
  )
}

/**
 * A given `color` wins over the chosen and unchosen colours of the icon and also tints the text,
 * so the icon's shape alone then tells which one is chosen.
 */
type OptionProps = { text: string; isChosen: boolean; color?: Tint; onTap?: () => void }

/** One of the answers to choose from. Without a tap it shows which one was chosen. */
export function Option({ text, isChosen, color, onTap }: OptionProps) {
  const styles = useStyles()
  return (
    <CustomOnTap role="radio" aria-checked={isChosen} onTap={onTap} style={styles.option}>
      <Icon
        name={isChosen ? 'chosen' : 'unchosen'}
        size={Sizes.size22}
        color={color ?? (isChosen ? 'primary' : 'surface')}
      />
      <AppText variant="bodyLarge" color={color} style={styles.answer}>
        {text || '-'}
      </AppText>
    </CustomOnTap>
  )
}

/** `isMarked` fills the tile. The colour is that of its edge and number. */
export type Tile = { id: number; color?: Tint; isMarked: boolean; about?: string }

/**
 * `onTap` gets the position in `tiles`, counted from 0, not the `id` of the tile: the tile that
 * reads 3 passes 2.
 */
type GridProps = { name?: 'Soal' | 'Esai'; tiles: Tile[]; onTap: (index: number) => void }

/** The questions of one kind by their numbers, five in a row. */
export function QuestionGrid({ name = 'Soal', tiles, onTap }: GridProps) {
  const styles = useStyles()
  const { colors } = useTheme()
  return (
    <View style={styles.grid}>
      {tiles.map(({ id, color = 'primary', isMarked, about }, index) => {
        // Appending 40 to a six-digit hex colour makes it a quarter opaque (64 of 255). An
        // unmarked tile has that faint edge and no fill; a marked one has the full edge and the
        // faint fill.
        const tint = tintOf(colors, color)
        return (
          <View key={id} style={styles.cell}>
            <CustomOnTap
              aria-label={[`${name} ${index + 1}`, about].filter(Boolean).join(', ')}
              onTap={() => onTap(index)}
              style={[
                styles.tile,
                { borderColor: isMarked ? tint : `${tint}40`, backgroundColor: isMarked ? `${tint}40` : undefined },
              ]}
            >
              <AppText variant="headlineMedium" color={isMarked ? color : 'onSurface'}>
                {index + 1}
              </AppText>
            </CustomOnTap>
          </View>
        )
      })}
    </View>
  )
}

/**
 * Five cells of 20% fill a row exactly, so the space between them has to be padding inside the
 * cells; a gap would push the fifth to the next line. The negative margin takes that padding back
 * at the outer edge.
 */
const useStyles = themed(() => ({
  question: { gap: Sizes.size16 },
  text: { lineHeight: Sizes.size22 },
  picture: { width: '100%', overflow: 'hidden', borderRadius: Sizes.radiusLarge },
  option: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12, minHeight: 48 },
  answer: { flex: 1, paddingVertical: Sizes.size8 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -Sizes.size4 },
  cell: { width: '20%', padding: Sizes.size4 },
  tile: {
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: Sizes.radiusMedium,
  },
}))
