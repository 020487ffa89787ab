/*
 * Draws one bordered switch row and keeps no state: the position comes from the caller, and a
 * change is only reported back.
 */
import { View } from 'react-native'
import { SwitchRow } from '@/components/forms/custom_switch_field'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/**
 * SwitchRow receives `subtitle` under the name `text`; the other props pass through unchanged.
 */
type Props = { title: string; subtitle: string; isOn: boolean; onChanged: (isOn: boolean) => void }

/** A setting that is on or off. */
export const PostPrivacyItem = ({ subtitle, ...rest }: Props) => (
  <View style={useStyles().item}>
    <SwitchRow {...rest} text={subtitle} />
  </View>
)

const useStyles = themed((colors) => ({
  item: { paddingVertical: Sizes.size12, borderBottomWidth: 1, borderColor: colors.surfaceTint },
}))
