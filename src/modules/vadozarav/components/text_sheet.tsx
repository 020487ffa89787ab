/*
 * Opens a bottom sheet with a single text field and a save button, and runs the caller's action
 * with the trimmed text. Long texts are kept as a note while they are typed, under the label and
 * the subject, and that note is dropped after saving.
 */
import { useState } from 'react'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { showCustomBottomSheet } from '@/components/widgets/custom_bottom_sheet'
import { Field, Form, needed } from '@/state/form'
import { useNotes } from '@/state/notes'
import { type Action, runAction } from '@/state/run_action'
import { Seen, type Subject } from '@/state/seen'

type Props = Pick<Action<unknown>, 'confirm' | 'success' | 'failure'> & {
  about: Subject
  label: string
  hint: string
  /** Shown where nothing was typed. */
  missing: string
  written?: string
  isLong?: boolean
  run: (text: string) => Promise<unknown>
}

/** Asks for a number or a note, and closes once that has been saved. */
export function textSheet(props: Props) {
  // Made outside the component, so that one Seen serves from opening to saving, however often the
  // sheet is drawn again.
  const seen = new Seen(props.about)
  return showCustomBottomSheet((close) => <TextSheet {...props} seen={seen} onClose={() => close()} />)
}

function TextSheet(props: Props & { seen: Seen; onClose: () => void }) {
  const { about, seen, label, hint, missing, isLong, run, onClose, ...action } = props
  const note = useNotes().on(label, about.value)
  // Built on the first render only, or typing would be lost on the next. A given written text
  // comes before a kept note, even when it is empty, as ?? passes over only null and undefined.
  const [form] = useState(
    () =>
      new Form({ text: new Field(label, props.written ?? note.text ?? '', needed(missing)) }, { isFleeting: isLong }),
  )
  const after = () => {
    note.drop()
    onClose()
  }
  const save = () => runAction({ ...action, about: seen, form, run: () => run(form.values.text.trim()), after })
  return (
    <>
      <CustomTextField
        field={form.fields.text}
        hint={hint}
        multiline={isLong}
        // A number of before would overwrite the new one.
        onChanged={isLong ? note.keep : undefined}
        onSubmitEditing={isLong ? undefined : save}
      />
      <CustomButtonPrimary label="Simpan" onPressed={save} />
    </>
  )
}
