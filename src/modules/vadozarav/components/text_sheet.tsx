import { useState } from 'react'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { showCustomBottomSheet } from '@/components/widgets/custom_bottom_sheet'
import { Field, Form, needed } from '@/state/form'
import { type Action, runAction } from '@/state/run_action'
import { MessageUtils } from '@/utils/message_utils'

type Props = Pick<Action<unknown>, 'confirm' | 'success' | 'failure'> & {
  label: string
  hint: string
  /** Shown where nothing was typed. */
  missing: string
  written?: string
  isLong?: boolean
  /** Whether it can still be done: an answer that was lost may have told of a success. */
  isOpen?: () => boolean
  run: (text: string) => Promise<unknown>
}

/** Asks for a number or a note, and closes once that has been saved. */
export const textSheet = (props: Props) =>
  showCustomBottomSheet((close) => <TextSheet {...props} onClose={() => close()} />)

function TextSheet(props: Props & { onClose: () => void }) {
  const { label, hint, missing, written = '', isLong, isOpen = () => true, run, onClose, ...action } = props
  const [form] = useState(() => new Form({ text: new Field(label, written, needed(missing)) }))
  const save = () => {
    if (isOpen()) return runAction({ ...action, form, run: () => run(form.values.text.trim()), after: onClose })
    onClose()
    MessageUtils.general('Sudah diproses')
  }
  return (
    <>
      <CustomTextField
        field={form.fields.text}
        hint={hint}
        multiline={isLong}
        onSubmitEditing={isLong ? undefined : save}
      />
      <CustomButtonPrimary label="Simpan" onPressed={save} />
    </>
  )
}
