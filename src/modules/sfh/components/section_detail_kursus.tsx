import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { ProgressBar } from '@/components/label/progress_bar'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { Modul } from '../models/kursus_model'

/** One module of a course, with how far the member has come in it. */
export function SectionDetailKursus({ modul, onTap }: { modul: Modul; onTap: () => void }) {
  const styles = useStyles()
  const { nama, persentasse_modul } = modul
  return (
    <CustomOnTap aria-label={`${nama || 'Modul'}, ${persentasse_modul}%`} onTap={onTap} style={styles.card}>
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
    </CustomOnTap>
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

const useStyles = themed((colors) => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizes.size12,
    padding: Sizes.size16,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: colors.surfaceTint,
    backgroundColor: colors.onBackground,
  },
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
