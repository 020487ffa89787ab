/*
 * Draws a title, a progress bar and a line of figures below it. The label serves twice, as the
 * label of the bar and as text beside the percentage. The percentage is printed as it comes,
 * without rounding, so 33.3 reads 33.3%. An empty title is shown as a dash.
 */
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { ProgressBar } from '@/components/label/progress_bar'
import { FontSize, Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type Props = { title: string; percentage: number; label: string }

/** Stands above a course or a module. */
export function ProgressBarDetail({ title, percentage, label }: Props) {
  const styles = useStyles()
  return (
    <View style={styles.heading}>
      <AppText role="heading" numberOfLines={2} style={styles.title}>
        {title || '-'}
      </AppText>
      <ProgressBar value={percentage} label={label} />
      <View style={styles.figures}>
        <AppText>{label}</AppText>
        <AppText>{percentage}%</AppText>
      </View>
    </View>
  )
}

const useStyles = themed(() => ({
  heading: { gap: Sizes.size8 },
  title: { fontSize: FontSize.size20, fontWeight: '600' },
  figures: { flexDirection: 'row', justifyContent: 'space-between' },
}))
