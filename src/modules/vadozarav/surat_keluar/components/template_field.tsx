/*
 * Lets a user show, replace, remove and download the document of a letter, and offers a blank
 * template beside it. The form field holds a list, but only its first file is used, and a new pick
 * replaces the whole list. The upload area is visible while there is no file or while the user is
 * revising.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { View } from 'react-native'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { saveAs } from '@/components/dialogs/save_as'
import { FormField } from '@/components/forms/form_field'
import { AppText } from '@/components/label/app_text'
import { CustomUploadFile } from '@/components/upload/custom_upload_file'
import { AttachmentCard } from '@/components/widgets/attachment_card'
import { type HeldFile, isPicked, shownFile } from '@/models/file_model'
import { Repository } from '@/services/repository/repository'
import type { Field } from '@/state/form'
import { extensionOf } from '@/utils/file_names'
import { getFileSize } from '@/utils/file_utils'
import { Sizes } from '@/utils/sizes'
import { launchURL } from '@/utils/utility'

/** The letter itself, as a document that can be edited. */
export const TemplateField = observer(function TemplateField({ field }: { field: Field<HeldFile[]> }) {
  // Whether the upload area is open although there is a file. "Selesai" closes it again and leaves
  // the file as it was.
  const [isRevised, setRevised] = useState(false)
  // An empty list gives undefined, which hides the card and the buttons and opens the upload area.
  const [file] = field.value
  // Only a stored file has an address to download from. One just picked from the device has none,
  // so the download button goes away after a pick.
  const kept = file && !isPicked(file) ? file.file : undefined
  // Sets a list of one instead of adding to it, so the old file is replaced, and ends the revision
  // so that the upload area closes.
  const pick = (picked: HeldFile) => {
    field.set([picked])
    setRevised(false)
  }
  // The old card stays visible during a revision, as the field changes only with a pick or a
  // deletion. The size is shown as a hint for picked files only.
  return (
    <FormField field={field}>
      <View style={{ gap: Sizes.size8 }}>
        {file && (
          <AttachmentCard
            file={shownFile(file)}
            hint={isPicked(file) ? getFileSize(file) : undefined}
            onDelete={() => field.set([])}
          />
        )}
        {(!file || isRevised) && (
          <CustomUploadFile onPicked={pick} extensions={['docx', 'doc']} sizeHint="Ukuran file maksimum: 2 MB" />
        )}
        {file && (
          <View style={{ flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: Sizes.size16 }}>
            <CustomButtonAction
              label={isRevised ? 'Selesai' : 'Ubah/Revisi'}
              icon="edit"
              onPressed={() => setRevised(!isRevised)}
            />
            {kept && <CustomButtonAction label="Unduh Dokumen" icon="download" onPressed={() => launchURL(kept)} />}
          </View>
        )}
      </View>
    </FormField>
  )
})

/** An empty letter of this kind, for those who have not written theirs yet. */
export const TemplateLink = ({ address }: { address: string }) => (
  <View style={{ flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: Sizes.size8 }}>
    <CustomButtonAction
      label="Unduh Template"
      icon="download"
      onPressed={() => saveAs(extensionOf(address), (name) => new Repository().download(address, name))}
    />
    <AppText>Jika belum memiliki surat</AppText>
  </View>
)
