import { DateTimePickerAndroid } from '@react-native-community/datetimepicker'
import type { Picking } from './date_picker'

/** Opens the phone's own picker. Answers nothing when it was left. */
export const pickMoment = (picking: Picking) =>
  new Promise<Date | undefined>((resolve) =>
    DateTimePickerAndroid.open({
      ...picking,
      is24Hour: true,
      positiveButton: { label: 'OK' },
      negativeButton: { label: 'Batal' },
      onValueChange: (_, date) => resolve(date),
      onDismiss: () => resolve(undefined),
    }),
  )
