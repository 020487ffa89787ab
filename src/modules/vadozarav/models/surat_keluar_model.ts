import { alsoAs, custom, date, day, flag, list, type RecordOf, record, required, text, whole } from '@/state/record'
import { Catatan, Lampiran, named, statusOfCourse } from './letter_parts'

/** A letter that goes out. */
export const SuratKeluarModel = record({
  id: required(whole()),
  jenis_surat: named(undefined),
  sifat_surat: alsoAs(named('-'), 'surat_sifat'),
  klasifikasi_surat: alsoAs(named('-'), 'surat_klasifikasi'),
  no_surat: text(''),
  perihal_surat: text(),
  ringkasan_surat: text(),
  /** The department that wrote it. */
  bidang_konseptor: named(undefined, 'bidang'),
  status: statusOfCourse(),
  /** The role at which it stands; none once it has finished its course. */
  posisi: text(),
  tujuan: text(),
  tembusan: text(),
  /** Who signs it, as a code. */
  final_approve: text(),
  is_read: flag(),
  revisi: whole(),
  lampiran: Lampiran.optional(),
  lampirans: list(Lampiran),
  lampirans_lainnya: list(Lampiran),
  catatan: list(Catatan),
  tanggal_surat_keluar: day(),
  tanggal_surat: day(),
  jumlah_kwarcab_dituju: whole(0),
  jumlah_kwarda_dituju: whole(0),
  is_dolvek_dituju: flag(false),
  created_by: text(),
  created_by_role: text(),
  updated_by: text(),
  created_at: date(),
  updated_at: date(),
})
export type SuratKeluarModel = RecordOf<typeof SuratKeluarModel>

/** To whom it has been sent: the record tells how many, but not which ones. */
export const receiversOf = ({ is_dolvek_dituju, jumlah_kwarda_dituju, jumlah_kwarcab_dituju }: SuratKeluarModel) =>
  [
    is_dolvek_dituju ? 'Dolvek' : '',
    jumlah_kwarda_dituju ? `${jumlah_kwarda_dituju} Kwarda` : '',
    jumlah_kwarcab_dituju ? `${jumlah_kwarcab_dituju} Kwarcab` : '',
  ].filter(Boolean)

const userIds = () => custom((value) => (Array.isArray(value) ? value.map(Number).filter(Number.isInteger) : []))

/** A region or branch that can receive a letter, with the accounts of its clerks. */
export const KwardaModel = record({
  id: required(whole()),
  kwarda: text(''),
  kwarcab: text(''),
  user_kwarda: userIds(),
  user_kwarcab: userIds(),
})
export type KwardaModel = RecordOf<typeof KwardaModel>
