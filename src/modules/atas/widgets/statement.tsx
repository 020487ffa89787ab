/*
 * Draws a formatted text with a tick beside it as one checkbox bound to a boolean field. The field
 * is the only state: a tap anywhere on the row stores the opposite value, and the observer redraws
 * the icon and the announced state from it. FormField wraps the row as it would another input.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { FormField } from '@/components/forms/form_field'
import { HtmlView } from '@/components/media/html_view'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import type { Field } from '@/state/form'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/** What an applicant agrees to, in words that are more than plain text. */
export const Statement = observer(function Statement({ field, html }: { field: Field<boolean>; html: string }) {
  const styles = useStyles()
  return (
    <FormField isInline field={field}>
      <CustomOnTap
        role="checkbox"
        aria-checked={field.value}
        aria-label={field.label}
        onTap={() => field.set(!field.value)}
        style={styles.row}
      >
        <View style={styles.text}>
          <HtmlView html={html} />
        </View>
        <Icon name={field.value ? 'ticked' : 'unticked'} color={field.value ? 'primary' : 'surface'} />
      </CustomOnTap>
    </FormField>
  )
})

/**
 * flex lets the text take the width the icon leaves over, so long statements wrap instead of
 * pushing the icon out of the row.
 */
const useStyles = themed(() => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
  text: { flex: 1 },
}))
