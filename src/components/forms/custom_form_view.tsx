/*
 * Shows a label with its value for reading, in two weights, and puts a dash where the value is
 * empty. The first form can also make the value a link that opens on a tap.
 */
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { Sizes } from '@/utils/sizes'
import { launchURL } from '@/utils/utility'

type Props = { label: string; value?: string }

/** A record's value under its label. */
export function CustomFormView({ label, value = '', isLink = false }: Props & { isLink?: boolean }) {
  const open = () => launchURL(/^http/i.test(value) ? value : `https://${value}`)
  return (
    <View style={{ gap: Sizes.size8 }}>
      <AppText color="inverseSurface">{label}</AppText>
      {isLink && value ? (
        <CustomOnTap role="link" onTap={open} hitSlop={14} style={{ alignSelf: 'flex-start' }}>
          <AppText variant="headlineMedium" color="primary">
            {value}
          </AppText>
        </CustomOnTap>
      ) : (
        <AppText variant="headlineMedium">{value || '-'}</AppText>
      )}
    </View>
  )
}

/** The same for longer values, with the weight on the label. */
export function CustomFormView2({ label, value }: Props) {
  return (
    <View style={{ gap: Sizes.size8 }}>
      <AppText variant="headlineMedium">{label}</AppText>
      <AppText color="inverseSurface">{value || '-'}</AppText>
    </View>
  )
}
