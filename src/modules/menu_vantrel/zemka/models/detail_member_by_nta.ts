import { day, type RecordOf, record, text, whole } from '@/state/record'

const Agama = record({ id: whole(), name: text() })

/** What the register tells of the holder of a membership number. The form keeps no more of it than it shows. */
export const DetailMemberByNta = record({
  id: whole(),
  jenis_anggota: text(''),
  nama_lengkap: text(),
  alamat: text(),
  jenis_kelamin: text(),
  golongan: Agama.optional(),
  agama: Agama.optional(),
  golongan_darah: Agama.optional(),
  kwartir: Agama.optional(),
  no_telp: text(),
  tempat_lahir: text(),
  tanggal_lahir: day(),
})
export type DetailMemberByNta = RecordOf<typeof DetailMemberByNta>
