import { View } from 'react-native'
import { AppText } from '@/components/app_text'
import { Sizes } from '@/utils/sizes'
import { launchURL } from '@/utils/utility'

type Props = { label: string; value?: string }

/** A record's value under its label. */
export function CustomFormView({ label, value, isLink = false }: Props & { isLink?: boolean }) {
  const open = () => launchURL(value?.startsWith('http') ? value : `https://${value}`)
  return (
    <View style={{ gap: Sizes.size8 }}>
      <AppText color="inverseSurface">{label}</AppText>
      {isLink && value ? (
        <AppText role="link" variant="headlineMedium" color="primary" onPress={open}>
          {value}
        </AppText>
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
