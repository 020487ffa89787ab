/*
 * Draws an amount of points as an icon followed by the figure and the word Poin, so that lists and
 * totals show them alike; the figure appears exactly as given.
 */
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

export function Points({ poin }: { poin: number }) {
  const styles = useStyles()
  return (
    <View style={styles.row}>
      <Icon name="poin" size={Sizes.size16} color="tertiary" />
      <AppText style={styles.bold}>{poin} Poin</AppText>
    </View>
  )
}

const useStyles = themed(() => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size4 },
  bold: { fontWeight: '600' },
}))
