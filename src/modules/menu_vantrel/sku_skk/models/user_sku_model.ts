import { custom, list, type RecordOf, record, required, text, whole } from '@/state/record'

/** A reference of which only the name is shown, such as a religion. */
const Agama = record({ name: text('-') })
const Kabupaten = record({ name: text('-'), propinsi: Agama.optional() })
const Kecamatan = record({ name: text('-'), kabupaten: Kabupaten.optional() })
const TkuDetail = record({ id: required(whole()), name: text('') })

const Sekunder = record({ tanggal_lantik: text('-'), warga_negara: text('-') })

/** The badges of one tier, such as 4 of the tier Purwa. */
const Tkk = record({ name: text(''), count: whole(0) })
const AjukanTingakan = record({ tku: text(), tkk: list(Tkk) })

/** A text that the register writes as "null" where it has none. */
const known = () => custom((value) => (typeof value === 'string' && value !== 'null' ? value : undefined))

/** A member as the register of achievements knows them. */
export const UserSkuModel = record({
  id: required(whole()),
  nama: text('-'),
  nta_primer: text('-'),
  profilePic: text(''),
  alamat_primer: known(),
  phone: known(),
  jenis_kelamin: text(),
  tempat_lahir: text('-'),
  tanggal_lahir: text('-'),
  kecamatan: Kecamatan.optional(),
  agama: Agama.optional(),
  gol_darah: Agama.optional(),
  gol_vantrel: Agama.optional(),
  sekolah: Agama.optional(),
  sekunder: Sekunder.optional(),
  /** The level and the tier that the member works on. */
  last_tku: TkuDetail.optional(),
  last_tkk: TkuDetail.optional(),
  /** "ready" to apply for the Garuda level, "pending" or "done". */
  is_garuda: text('-'),
  ajukan_tingkatan: AjukanTingakan.optional(),
})
export type UserSkuModel = RecordOf<typeof UserSkuModel>
