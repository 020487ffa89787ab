/*
 * Opens a bottom sheet with one field for a file name and hands the finished name to the caller's
 * `download`. The sheet closes through `onSaved`, which runs as the `after` step of the action.
 */
import { useState } from 'react'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { showCustomBottomSheet } from '@/components/widgets/custom_bottom_sheet'
import { Field } from '@/state/form'
import { runAction } from '@/state/run_action'

type Props = { ending: string; download: (name: string) => Promise<unknown>; onSaved: () => void }

/** Asks how a document is to be called, and saves it among the downloads. The name stays until that has worked. */
export const saveAs = (ending: string, download: Props['download']) =>
  showCustomBottomSheet((close) => <SaveAs ending={ending} download={download} onSaved={close} />)

function SaveAs({ ending, download, onSaved }: Props) {
  // Made once by the initializer, so the typed name outlives each new render.
  const [name] = useState(() => new Field('Nama File', ''))
  const save = () =>
    name.validate() &&
    runAction({
      isReading: true,
      // The ending comes without its dot: 'laporan' and 'pdf' give 'laporan.pdf'. A name that
      // fails `validate` never gets here.
      run: () => download(`${name.value}.${ending}`),
      after: () => onSaved(),
      success: 'Berhasil Download',
      failure: 'Gagal Download',
    })
  return (
    <>
      <CustomTextField field={name} hint="Masukkan nama file" onSubmitEditing={save} />
      <CustomButtonPrimary label="Simpan" onPressed={save} />
    </>
  )
}
