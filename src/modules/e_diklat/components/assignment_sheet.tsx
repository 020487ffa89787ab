/*
 * Opens a bottom sheet in which a participant adds to or changes the files handed in for a
 * session. The form begins with the files that are there already, and the button stays disabled
 * until it differs from them and holds at least one. Sending passes the form to the session's
 * controller, together with the callback that closes the sheet.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { AppText } from '@/components/label/app_text'
import { FileSlotsField } from '@/components/upload/file_slots_field'
import { showCustomBottomSheetTitle } from '@/components/widgets/custom_bottom_sheet'
import type { FileModel, HeldFile } from '@/models/file_model'
import { Field, Form } from '@/state/form'
import { useController } from '@/state/registry'
import { DetailSessionController } from '../controllers/detail_session_controller'

export const MAX_FILES = 3

type Props = { sesi: number; lampiran: FileModel[]; onSent: () => void }

/** What a participant hands in for the task of a session: what is there already, and more. */
export const onCollectAssignments = (sesi: number, lampiran: FileModel[] = []) =>
  showCustomBottomSheetTitle(
    (close) => <AssignmentSheet sesi={sesi} lampiran={lampiran} onSent={() => close()} />,
    'Unggah Tugas',
  )

const AssignmentSheet = observer(function AssignmentSheet({ sesi, lampiran, onSent }: Props) {
  const c = useController(DetailSessionController, sesi)
  // Made once for each opened sheet: a redraw keeps what was picked, and later attachments from
  // outside do not replace it.
  const [form] = useState(() => {
    const form = new Form({ files: new Field<HeldFile[]>('Dokumen', []) })
    // Old and new files share one field and thus its maximum: with two there already, one more
    // fits.
    form.fill({ files: lampiran })
    return form
  })
  const { files } = form.fields
  return (
    <>
      <AppText color="inverseSurface">Unggah berupa pdf, jpeg, jpg dan png </AppText>
      <FileSlotsField
        field={files}
        max={MAX_FILES}
        fullMessage="File maksimal"
        maxSizeKb={2000}
        oversizeTitle="Gagal Pilih File"
        extensions={['pdf', 'jpeg', 'jpg', 'png']}
      />
      <CustomButtonPrimary
        label="Kirim"
        // Sent unchanged, they would count as handed in only now.
        enabled={files.value.length > 0 && form.isChanged}
        onPressed={() => c.onSendAssignment(form, onSent)}
      />
    </>
  )
})
