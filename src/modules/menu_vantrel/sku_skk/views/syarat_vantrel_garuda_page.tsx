/*
 * Renders a fixed table of requirements as one card per section, with nothing loaded from outside.
 * The texts in columns and the badges of a section belong together by position alone: the index of
 * a column picks the badge below it. The styles come from the theme through useStyles.
 */
import { View } from 'react-native'
import { Card } from '@/components/frame/card'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { CustomLabel } from '@/components/label/custom_label'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/**
 * Keep this as long as each badges array and in the same order. For 'Penggalang Garuda', index 0
 * puts '5' under 'Min. TKK' and index 2 puts '3' under 'Madya'.
 */
const columns = ['Min. TKK', 'Purwa', 'Madya', 'Utama']
/**
 * The title serves as the key of the card, so it has to be unique. A section without tku, like the
 * last one, gets no 'Dicapai' row.
 */
const sections = [
  { title: 'Siaga Garuda', tku: 'TKU Tata', badges: ['4', '4', '-', '-'] },
  { title: 'Penggalang Garuda', tku: 'TKU Terap', badges: ['5', '-', '3', '2'] },
  { title: 'Penegak Garuda', tku: 'TKU Laksana', badges: ['9', '4', '3', '2'] },
  { title: 'Pandega Garuda', badges: ['-', '-', '-', '-'] },
]

/** What each age section has to have achieved for the Garuda level. */
export default function SyaratVantrelGarudaPage() {
  const styles = useStyles()
  return (
    <Page title="Syarat Vantrel Garuda">
      <PageBody>
        {sections.map(({ title, tku, badges }) => (
          <Card key={title}>
            <AppText role="heading" variant="headlineLarge">
              {title}
            </AppText>
            {tku && (
              <View style={styles.reached}>
                <AppText>Dicapai</AppText>
                <CustomLabel text={tku} />
              </View>
            )}
            <View style={styles.table}>
              {columns.map((column, index) => (
                <View key={column} accessible style={styles.column}>
                  <AppText
                    color={index ? undefined : 'white'}
                    style={[styles.cell, styles.head, !index && styles.first]}
                  >
                    {column}
                  </AppText>
                  <AppText variant="headlineMedium" style={styles.cell}>
                    {badges[index]}
                  </AppText>
                </View>
              ))}
            </View>
          </Card>
        ))}
      </PageBody>
    </Page>
  )
}

/**
 * In the header cell, first stands after head in the style array, so its background wins for
 * column 0.
 */
const useStyles = themed((colors) => ({
  reached: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  table: {
    flexDirection: 'row',
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: Sizes.radiusMedium,
    borderColor: colors.surfaceTint,
  },
  column: { flex: 1 },
  cell: { paddingVertical: Sizes.size8, textAlign: 'center' },
  head: { fontWeight: '600', backgroundColor: colors.surfaceTint },
  first: { backgroundColor: colors.primary },
}))
