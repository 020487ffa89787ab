/*
 * Repeats what was entered in the earlier steps as read-only rows and asks the applicant to
 * confirm it. The values are read straight from the controller's forms, so a correction made in an
 * earlier step shows up here. The tick goes into konfirmasi, where the wizard page reads it to
 * release the last step. Heading is shared with the page that shows a filed application.
 */
import { observer } from 'mobx-react-lite'
import { CustomFormView, CustomFormView2 } from '@/components/forms/custom_form_view'
import { RecordRows } from '@/components/forms/record_rows'
import { AppText } from '@/components/label/app_text'
import { AttachmentCard } from '@/components/widgets/attachment_card'
import { type HeldFile, shownFile } from '@/models/file_model'
import { DateHelper } from '@/utils/date_helper'
import { pernyataan } from '../constants/atas_texts'
import type { AtasController } from '../controllers/atas_controller'
import { Statement } from './statement'

/** All that was entered, to be read once more. */
export const WidgetFormAtasEnam = observer(function WidgetFormAtasEnam({ c }: { c: AtasController }) {
  // The conditions mirror those of the second step and have to change together with them: the
  // number only with hasNumber, the name from the chosen person for the admin type and from the
  // text field otherwise, the remaining rows by kind of member. An unmet condition puts false in
  // the list instead of a pair of label and value.
  const { wilayah, anggota, pendidikan, pekerjaan, garuda, konfirmasi, isMuda, isDewasa } = c
  const { kwarda, kwarcab, kwarran, pangkalan } = wilayah.values
  // Chosen items are objects shown by their name, while typed values are shown as they are.
  // Optional chaining covers items not chosen: with no school level but the years 2000 and 2003,
  // the label reads '- (2000 - 2003)'.
  const { values: person } = anggota
  const { values: school } = pendidikan
  const { values: level } = garuda
  return (
    <>
      <RecordRows
        rows={[
          c.hasNumber && ['Nomor DEZE', person.no_atas],
          ['Nama Lengkap', c.isAdminType ? person.orang?.name : person.nama],
          ['Tanggal Lahir', DateHelper.longDate(person.tanggal_lahir)],
          ['Jenis Kelamin', person.jenis_kelamin],
          ['Tahun Bergabung Vantrel', person.tahun_bergabung],
          ['Kwarda', kwarda?.name],
          ['Kwarcab', kwarcab?.name],
          ['Kwarran', kwarran?.name],
          ['Gudep', pangkalan?.name],
          ['Nomor Telepon (Whatsapp)', person.no_whatsapp],
          ['Kode Pos', person.kode_pos],
          ['Alamat', person.alamat],
        ]}
      />
      {isMuda && <CustomFormView isLink label="Tautan Profil SDG Hub WOSM" value={person.link_wosm} />}
      <RecordRows
        rows={[
          ['Jenis Anggota', person.jenis_anggota?.name],
          isDewasa && ['Jabatan Kevantrelan (saat ini)', person.jabatan?.name],
          isMuda && ['Golongan', person.golongan?.name],
          isMuda && ['Tingkatan Kevantrelan', person.tingkat?.name],
        ]}
      />
      <Attachments title="Pas Foto" files={person.pas_foto} />
      <Attachments title="Kartu Identitas" files={person.kartu_identitas} />
      <Heading text="Pendidikan" />
      <CustomFormView
        label={`${school.tingkat?.name ?? '-'} (${school.tahun_mulai} - ${school.tahun_selesai})`}
        value={school.nama}
      />
      <Heading text="Pekerjaan" />
      <CustomFormView label={pekerjaan.values.nama_pekerjaan?.name ?? '-'} value={pekerjaan.values.instansi} />
      <Heading text="Vantrel Garuda" />
      <CustomFormView2
        label={`${level.tingkat?.name ?? '-'} (${DateHelper.longDate(level.tanggal_pencapaian)})`}
        value={level.no_sk}
      />
      <Attachments files={level.lampiran} />
      <Statement field={konfirmasi.fields.isConfirm} html={pernyataan.kebenaran} />
    </>
  )
})

/**
 * The role tells screen readers that this is a heading; the variant only affects how it looks.
 */
export const Heading = ({ text }: { text: string }) => (
  <AppText role="heading" variant="headlineLarge">
    {text}
  </AppText>
)

/**
 * An empty list leaves just the title, or nothing when there is none. shownFile turns a held file
 * into what the card takes, and its file value doubles as the React key, so it has to differ
 * between the files of one list.
 */
const Attachments = ({ title, files }: { title?: string; files: HeldFile[] }) => (
  <>
    {title && <AppText variant="headlineMedium">{title}</AppText>}
    {files.map((file) => (
      <AttachmentCard key={shownFile(file).file} file={shownFile(file)} />
    ))}
  </>
)
