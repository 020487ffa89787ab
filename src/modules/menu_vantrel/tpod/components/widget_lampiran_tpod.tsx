import { View } from 'react-native'
import { CustomFormView } from '@/components/forms/custom_form_view'
import { openAttachment } from '@/components/widgets/attachment_card'
import { FileRow } from '@/components/widgets/file_row'
import { type HeldFile, shownFile } from '@/models/file_model'
import { extensionOf } from '@/utils/file_names'
import { Sizes } from '@/utils/sizes'

type Props = { title: string; file?: HeldFile }

/** A document under the name of what it shows. */
export function WidgetDetailLampiranTpod({ title, file }: Props) {
  if (!file) return null
  const { name = '', file: path = '' } = shownFile(file)
  const shown = `${title.replace(/\.$/, '')}.${extensionOf(path) || extensionOf(name) || 'jpg'}`
  return <FileRow title="Lampiran" hint={shown} onTap={() => openAttachment({ name: shown, file: path })} />
}

export type Baris = { label: string; value: string; lampiran?: Props }

/** Entries to be read, each with its document. */
export const DaftarRiwayat = ({ rows }: { rows: Baris[] }) =>
  rows.map(({ label, value, lampiran }, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the same may have been entered twice
    <View key={index} style={{ gap: Sizes.size12 }}>
      <CustomFormView label={label} value={value} />
      {lampiran && <WidgetDetailLampiranTpod {...lampiran} />}
    </View>
  ))
