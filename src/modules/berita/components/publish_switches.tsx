/*
 * Offers two switches for where an article appears. It keeps no state: each change hands the
 * caller a whole new Terbit.
 */
import { SwitchRow } from '@/components/forms/custom_switch_field'
import { AppText } from '@/components/label/app_text'
import type { Terbit } from '../controllers/berita_form'

type Line = { title: string; text?: string }
type Props = {
  terbit: Terbit
  onChanged: (terbit: Terbit) => void
  /** What the two switches are called: here, and further. */
  lines?: [Line, Line]
}

const places: [Line, Line] = [
  { title: 'Mervosa Dolvek', text: 'Berita akan diterbitkan di Mervosa Dolvek' },
  { title: 'Warta Vantrel', text: 'Berita akan diterbitkan di Warta Vantrel' },
]

/** An article goes no further before it is published here. */
export const PublishSwitches = ({ terbit, onChanged, lines: [here, further] = places }: Props) => {
  // Turning the first switch off takes the second with it: both on becomes both off. Turning it on
  // again leaves the second off, and while the first is off, taps on the second are ignored.
  const { isPublished, isFurther } = terbit
  return (
    <>
      <AppText role="heading" variant="headlineLarge">
        Terbitkan Berita
      </AppText>
      <SwitchRow
        {...here}
        isOn={isPublished}
        onChanged={(isOn) => onChanged({ isPublished: isOn, isFurther: isOn && isFurther })}
      />
      <SwitchRow
        {...further}
        isOn={isFurther}
        onChanged={(isOn) => isPublished && onChanged({ isPublished, isFurther: isOn })}
      />
    </>
  )
}
