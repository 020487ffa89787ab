import { observer } from 'mobx-react-lite'
import { useRef, useState } from 'react'
import { View } from 'react-native'
import { CustomButtonOutline, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { Icon } from '@/components/media/icon'
import { showCustomBottomSheet } from '@/components/widgets/custom_bottom_sheet'
import { DirectoryAsset } from '@/constants/directory_asset'
import { orRepeat } from '@/services/repository/unanswered'
import { Field, Form } from '@/state/form'
import { runAction } from '@/state/run_action'
import type { Seen } from '@/state/seen'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type Options = {
  title?: string
  label?: string
  hint?: string
  isPercentage?: boolean
  value?: number
  /** What is marked, as it was seen: others may mark it, or hand in anew. */
  about?: Seen
  save: (value: number) => Promise<unknown>
  /** Said after a success. */
  message: string
}

const MOST = 100

/** Asks for a whole number from 0 to 100, such as a mark. */
export const showMarkSheet = ({ title, ...options }: Options) =>
  showCustomBottomSheet((close) => <MarkFields {...options} onCancel={() => close()} />, { title })

type Props = Omit<Options, 'title'> & { onCancel: () => void; onSaved?: () => void }

/** The same within a sheet that shows what is marked. */
export const MarkFields = observer(function MarkFields(props: Props) {
  const { label = 'Nilai Tugas', hint = 'Nilai', isPercentage, value, about, save, message } = props
  const { onCancel, onSaved = onCancel } = props
  const styles = useStyles()
  const [form] = useState(() => {
    const check = (text: string) => {
      const typed = text.trim()
      if (typed && !/^-?\d+$/.test(typed)) return `${hint} harus bilangan bulat`
      const isMark = typed && Number(typed) >= 0 && Number(typed) <= MOST
      return isMark ? undefined : `${hint} harus antara 0 - ${MOST}`
    }
    return new Form({ nilai: new Field(label, `${value ?? ''}`, check) })
  })
  const isSent = useRef(false)
  const { nilai } = form.fields
  const send = () =>
    runAction({
      form,
      // What has changed after a lost answer may be the own mark.
      about: isSent.current ? undefined : about,
      run: () => {
        isSent.current = true
        return save(Number(nilai.value)).catch(orRepeat)
      },
      after: () => onSaved(),
      success: { message, image: DirectoryAsset.infoSuccess },
    })
  const cancel = () => {
    // A sheet that stays open would ask about it later.
    form.reset()
    onCancel()
  }
  return (
    <>
      <CustomTextField
        field={nilai}
        hint={hint}
        // What is typed before the old number would make another one with it.
        selectTextOnFocus
        inputMode="numeric"
        enterKeyHint="done"
        onSubmitEditing={send}
        suffixIcon={isPercentage && <Icon name="percent" size={Sizes.size20} color="primary" />}
      />
      <View style={styles.buttons}>
        <CustomButtonOutline label="Batal" onPressed={cancel} />
        <CustomButtonPrimary label="Simpan" onPressed={send} />
      </View>
    </>
  )
})

const useStyles = themed(() => ({ buttons: { flexDirection: 'row', gap: Sizes.size16 } }))
