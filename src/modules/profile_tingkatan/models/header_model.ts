/*
 * Reads the header of an organisation from JSON into one shape for all levels. The code may come
 * under a different key at each level, and alsoAs brings these together. HeaderModel wraps the
 * plain record to fill in a missing number of active members.
 */
import { alsoAs, custom, type RecordOf, record, text, whole } from '@/state/record'

/** What the school of a unit has told about itself. */
const SekolahStatus = record({
  status_kepemilikan: text(''),
  jumlah_guru: whole(0),
  jumlah_siswa: whole(0),
  jumlah_siswi: whole(0),
})

const fields = record({
  sekolah_url_pp: text(),
  sekolah_id: whole(),
  sekolah_name: text(),
  kode_tingkatan: alsoAs(text(''), 'kode_kwarda', 'kode_kwarcab', 'kode_kwarran', 'sekolah_kode_gudep'),
  kode: text(''),
  basis: custom((value) => `${value ?? ''}`.toLowerCase()),
  tingkatan: text(''),
  kwartir: text(''),
  kwarda: text(''),
  kwarcab: text(''),
  kwarran: text(''),
  kwarda_id: whole(),
  kwarcab_id: whole(),
  kwarran_id: whole(),
  propinsi_id: whole(),
  kabupaten_id: whole(),
  kecamatan_id: whole(),
  jumlah_kwarcab: whole(0),
  jumlah_kwarran: whole(0),
  jumlah_pangkalan: whole(0),
  jumlah_anggota_aktif: text(),
  sekolah_status: SekolahStatus.optional(),
})

/** Any organisation of the movement: its name and figures, and the headquarters to which it belongs. */
export const HeaderModel = {
  fromJson(json: unknown) {
    const header = fields.fromJson(json)
    const { jumlah_guru = 0, jumlah_siswa = 0, jumlah_siswi = 0 } = header.sekolah_status ?? {}
    return {
      ...header,
      jumlah_anggota_aktif: header.jumlah_anggota_aktif ?? `${jumlah_guru + jumlah_siswa + jumlah_siswi}`,
    }
  },
}
export type HeaderModel = RecordOf<typeof fields>
