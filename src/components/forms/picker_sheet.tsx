import { type ComponentType, useState } from 'react'
import { View } from 'react-native'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { showCustomBottomSheet } from '@/components/widgets/custom_bottom_sheet'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type InputProps = { value: Date; onChange: (date?: Date) => void }
type Props = { initial: Date; Input: ComponentType<InputProps>; onDone: (date?: Date) => void }

/** Holds a picker that has no dialog of its own, and answers what was picked once that is confirmed. */
export const openPickerSheet = (initial: Date, Input: ComponentType<InputProps>) =>
  showCustomBottomSheet<Date>((close) => <PickerSheet initial={initial} Input={Input} onDone={close} />)

function PickerSheet({ initial, Input, onDone }: Props) {
  const styles = useStyles()
  const [date, setDate] = useState<Date | undefined>(initial)
  return (
    <View style={styles.sheet}>
      <Input value={date ?? initial} onChange={setDate} />
      <CustomButtonPrimary label="OK" enabled={!!date} onPressed={() => onDone(date)} />
    </View>
  )
}

const useStyles = themed(() => ({ sheet: { gap: Sizes.size20 } }))
