import { View } from 'react-native'
import { AppText } from '@/components/app_text'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type Props = { title: string; subtitle: string; isOn: boolean; onChanged: (isOn: boolean) => void }

/** A setting that is on or off. */
export function PostPrivacyItem({ title, subtitle, isOn, onChanged }: Props) {
  const styles = useStyles()
  return (
    <CustomOnTap role="switch" aria-checked={isOn} aria-label={title} onTap={() => onChanged(!isOn)} style={styles.row}>
      <View style={styles.text}>
        <AppText variant="bodyLarge">{title}</AppText>
        <AppText color="inverseSurface">{subtitle}</AppText>
      </View>
      <View style={[styles.track, isOn && styles.on]}>
        <View style={styles.thumb} />
      </View>
    </CustomOnTap>
  )
}

const useStyles = themed((colors) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizes.size16,
    minHeight: 56,
    paddingVertical: Sizes.size12,
    borderBottomWidth: 1,
    borderColor: colors.surfaceTint,
  },
  text: { flex: 1, gap: Sizes.size4 },
  track: { width: 48, padding: 3, borderRadius: 14, alignItems: 'flex-start', backgroundColor: colors.outline },
  on: { alignItems: 'flex-end', backgroundColor: colors.primary },
  thumb: { width: 22, height: 22, borderRadius: 11, backgroundColor: '#FFFFFF' },
}))
