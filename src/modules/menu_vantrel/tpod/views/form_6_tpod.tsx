/*
 * Sums up what the earlier steps hold and ends in two text fields that can still be edited.
 * DataDiri shows the personal data, and the other sections map the entries of a step to rows,
 * which Bagian draws as a list followed by the attachments. The values come straight from the
 * forms of the shared controller, so there is no separate copy to keep in step. A section is left
 * out by the same flags that shape the steps.
 */
import { observer } from 'mobx-react-lite'
import { Fragment } from 'react'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { RecordRows } from '@/components/forms/record_rows'
import { AppText } from '@/components/label/app_text'
import { DateHelper } from '@/utils/date_helper'
import { type Baris, DaftarRiwayat, WidgetDetailLampiranTpod } from '../components/widget_lampiran_tpod'
import type { FormTpodController } from '../controllers/form_tpod_controller'

type Props = { c: FormTpodController }

/** All that is about to be sent, and the two texts that end it. */
export const WidgetFormEnamTpod = observer(function WidgetFormEnamTpod({ c }: Props) {
  // The sections are chosen by flags and not by whether there are rows, so entries still held by a
  // skipped step are not listed. `isTeladan` drops both Kevantrelan and Jabatan, while
  // `c.isLewati` drops only the first.
  const { isTeladan } = c.dataDiri
  // The ijazah belongs to the step as a whole and not to one school, so its file is shown once
  // below the rows. The other sections carry a file with each entry.
  const { pendidikan, lampiran_ijazah } = c.pendidikan.values
  const { deskripsi_syarat, uraian } = c.konfirmasi.fields
  // Called below without `DateHelper` in front of it, so `simpleDate` must not rely on `this`.
  const { simpleDate } = DateHelper
  // Each row joins several fields into one line: an activity named Kursus in 2015, at Malang, as
  // Peserta gives the label "Kursus (2015)" and the value "Malang sebagai Peserta". Just the first
  // file of an entry is shown, and it is undefined when the entry has none.
  return (
    <>
      <DataDiri c={c} />
      <Bagian
        judul="Pendidikan Umum"
        rows={pendidikan.map((entry) => ({
          label: `${entry.pendidikan?.name} (${entry.tahun_mulai} - ${entry.tahun_selesai})`,
          value: entry.nama_sekolah,
        }))}
      />
      <WidgetDetailLampiranTpod title="ijazah" file={lampiran_ijazah[0]} />
      {!isTeladan && !c.isLewati && (
        <Bagian
          judul="Pendidikan Kevantrelan"
          rows={c.kevantrelan.values.kevantrelan.map(({ kegiatan, tahun, tempat, sebagai, lampiran }) => ({
            label: `${kegiatan?.name} (${tahun})`,
            value: `${tempat} sebagai ${sebagai}`,
            lampiran: { title: kegiatan?.name ?? '', file: lampiran[0] },
          }))}
        />
      )}
      {!isTeladan && (
        <Bagian
          judul="Riwayat Jabatan"
          rows={c.jabatan.values.jabatan.map(({ jabatan, tanggal_mulai, tanggal_selesai, tempat, lampiran }) => ({
            label: `${jabatan} (${simpleDate(tanggal_mulai)} - ${simpleDate(tanggal_selesai)})`,
            value: tempat,
            lampiran: { title: jabatan, file: lampiran[0] },
          }))}
        />
      )}
      <Bagian
        judul="Riwayat Penghargaan"
        rows={c.penghargaan.values.penghargaan.map(({ penghargaan, tanggal_terima, given_by, lampiran }) => ({
          label: `${penghargaan} (${simpleDate(tanggal_terima)})`,
          value: `Dari ${given_by}`,
          lampiran: { title: penghargaan, file: lampiran[0] },
        }))}
      />
      <CustomTextField field={deskripsi_syarat} hint="Syarat" multiline />
      <CustomTextField field={uraian} hint="Uraian" multiline />
    </>
  )
})

/** What one step lists, and then its documents. */
const Bagian = ({ judul, rows }: { judul: string; rows: Baris[] }) => (
  <>
    <AppText role="heading" variant="headlineLarge">
      {judul}
    </AppText>
    <DaftarRiwayat rows={rows.map(({ label, value }) => ({ label, value }))} />
    {rows.map(({ lampiran }, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the same may have been entered twice
      <Fragment key={index}>{lampiran && <WidgetDetailLampiranTpod {...lampiran} />}</Fragment>
    ))}
  </>
)

/**
 * The name of the chosen member comes before the typed one: `??` falls back to `nama` only when
 * `anggota_id` gives no name. An empty string counts as a name here and would not fall back.
 */
const DataDiri = observer(function DataDiri({ c }: Props) {
  // A row that does not apply becomes `false` in the list, so RecordRows has to accept such
  // entries. Of the 19 entries, 15 are unconditional and two more belong to each case, which
  // leaves 17 rows either way. `syarat` decides whether the attachment is shown and is also its
  // title.
  const { values, isTeladan, syarat } = c.dataDiri
  const { tanggal_lahir, tanggal_lantik, tempat_lahir } = values
  return (
    <>
      <RecordRows rows={[['Tanda Penghargaan', values.penghargaan_id?.name]]} />
      {syarat && <WidgetDetailLampiranTpod title={syarat} file={values.lampiran[0]} />}
      <RecordRows
        rows={[
          ['Nama Anggota', values.anggota_id?.name ?? values.nama],
          ['Jenis Kelamin', values.jenis_kelamin],
          ['Tempat Tanggal Lahir', `${tempat_lahir}, ${DateHelper.simpleDate(tanggal_lahir)}`],
          !isTeladan && ['Jabatan Dalam Vantrel', values.jabatan_vantrel],
          !isTeladan && ['Jabatan Luar Vantrel', values.jabatan],
          ['Tanggal Diangkat/Dikukuhkan', DateHelper.simpleDate(tanggal_lantik)],
          ['Kwarda', values.provinsi_id?.name],
          ['Kwarcab', values.kabupaten_id?.name],
          ['Kwarran', values.kecamatan_id?.name],
          ['Gudep / Pangkalan', values.pangkalan_id?.name],
          ['Bangsa', values.negara],
          ['Agama', values.agama_id?.name],
          ['Golongan Darah', values.gol_darah_id?.name],
          ['Nama Istri/Suami', values.nama_pasangan],
          ['Alamat', values.alamat],
          ['Nomor Whatsapp Aktif', values.no_whatsapp],
          ['Email', values.email],
          isTeladan && ['Tingkat Vantrel', values.gol_vantrel_id?.name],
          isTeladan && ['Tahun Garuda', values.tahun_garuda],
        ]}
      />
    </>
  )
})
