/*
 * Draws a module of a course as a row with its name, progress bar and percentage, and ends it with
 * an icon on a tinted disc. The row holds no state and leaves the tap to the caller. RoundIcon is
 * exported for use outside the row, where it can also take another icon or colour.
 */
import { View } from 'react-native'
import { CardRow } from '@/components/frame/card'
import { AppText } from '@/components/label/app_text'
import { ProgressBar } from '@/components/label/progress_bar'
import { Icon } from '@/components/media/icon'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { Modul } from '../models/kursus_model'

/** One module of a course, with how far the member has come in it. */
export function SectionDetailKursus({ modul, onTap }: { modul: Modul; onTap: () => void }) {
  const styles = useStyles()
  const { nama, persentasse_modul } = modul
  // The bar and the number show the same value. As the number turns to the second colour above 99,
  // a value of 99.5 already has it, while 99 does not.
  return (
    <CardRow aria-label={`${nama || 'Modul'}, ${persentasse_modul}%`} onTap={onTap}>
      <View style={styles.text}>
        <AppText variant="headlineMedium">{nama || '-'}</AppText>
        <View style={styles.progress}>
          <View style={styles.bar}>
            <ProgressBar value={persentasse_modul} />
          </View>
          <AppText color={persentasse_modul > 99 ? 'secondary' : 'inverseSurface'}>{persentasse_modul}%</AppText>
        </View>
      </View>
      <RoundIcon name="next" />
    </CardRow>
  )
}

/** An icon on a disc of its own tint. */
export function RoundIcon({ name, color = 'primary' }: { name: 'next' | 'done'; color?: 'primary' | 'secondary' }) {
  const styles = useStyles()
  return (
    <View style={[styles.disc, styles[color]]}>
      <Icon name={name} size={Sizes.size20} color={color} />
    </View>
  )
}

/**
 * The keys primary and secondary must match the colour names that RoundIcon takes, as it looks its
 * tint up by them. The two digits added to the colour are hexadecimal alpha: 26 is 38 of 255,
 * about 15 percent. This works only with colours written as six hexadecimal digits.
 */
const useStyles = themed((colors) => ({
  text: { flex: 1, gap: Sizes.size8 },
  progress: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size8 },
  bar: { flex: 1 },
  disc: {
    width: Sizes.size40,
    height: Sizes.size40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Sizes.size20,
  },
  primary: { backgroundColor: `${colors.primary}26` },
  secondary: { backgroundColor: `${colors.secondary}26` },
}))
