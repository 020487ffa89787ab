/*
 * Draws a row of five numbered discs that acts as a radio group for a score from 1 to 5. The
 * component holds no score itself: a tap reports the number to the caller, and the row changes
 * when the caller passes the new score back.
 */
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/**
 * The position gives the score, so the order must run from worst to best. The words are also React
 * keys and must differ.
 */
const labels = ['Sangat Kurang', 'Kurang', 'Cukup', 'Baik', 'Sangat Baik']

type Props = {
  /** What is judged. */
  label: string
  /** From 1 to 5, or nothing yet. */
  score?: number
  /** Without it the score can only be read. */
  onChosen?: (score: number) => void
  /** Says what each score means, not the chosen one alone. */
  isExplained?: boolean
}

/** How good something was. */
export function ScoreRow({ label: name, score, onChosen, isExplained }: Props) {
  const styles = useStyles()
  return (
    <View role="radiogroup" aria-label={name} style={styles.row}>
      {labels.map((label, index) => {
        // Index 3, for example, gives the value 4, read out as "4, Baik".
        const value = index + 1
        // A missing score equals none of the values, so no disc is marked.
        const isChosen = value === score
        return (
          <CustomOnTap
            key={label}
            role="radio"
            aria-checked={isChosen}
            aria-label={`${value}, ${label}`}
            onTap={onChosen && (() => onChosen(value))}
            style={styles.choice}
          >
            <View style={[styles.disc, isChosen && styles.chosen]}>
              <AppText variant="headlineLarge" color={isChosen ? 'white' : 'onSurface'}>
                {value}
              </AppText>
            </View>
            {(isChosen || isExplained) && <AppText style={styles.label}>{label}</AppText>}
          </CustomOnTap>
        )
      })}
    </View>
  )
}

/**
 * Each choice takes an equal share of the width; a disc of 48 with a radius of 24 is a full
 * circle.
 */
const useStyles = themed((colors) => ({
  row: { flexDirection: 'row' },
  choice: { flex: 1, alignItems: 'center', gap: Sizes.size4 },
  disc: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: colors.surfaceTint,
  },
  chosen: { backgroundColor: colors.primary },
  label: { textAlign: 'center' },
}))
