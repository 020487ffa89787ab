/*
 * Draws a label, a colon and a value in one line; a missing or empty value shows '-'.
 */
import { View } from 'react-native'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { AppText } from './app_text'

/** A value with its name before it, in a list of such rows. */
export function TextRow({ label, value }: { label: string; value?: string }) {
  const styles = useStyles()
  return (
    <View style={styles.row}>
      <AppText color="surface" style={styles.label}>
        {label}
      </AppText>
      <AppText> : </AppText>
      <AppText style={styles.value}>{value || '-'}</AppText>
    </View>
  )
}

/**
 * In a row 200 wide the label takes 70 to 100, so the colons behind short labels line up.
 */
const useStyles = themed(() => ({
  row: { flexDirection: 'row', paddingVertical: Sizes.size3 },
  label: { minWidth: '35%', maxWidth: '50%' },
  value: { flex: 1, fontWeight: '600' },
}))
