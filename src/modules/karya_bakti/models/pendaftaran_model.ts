import { type RecordOf, record, required, text, textForm, whole } from '@/state/record'

const event = { id: required(text()), name: text('') }
/** The community service that runs now. */
export const KBEventModel = record(event)
/** The same with the course that it asks for. */
export const KBEventNowModel = record({ ...event, sfh_id: required(whole()), sfh: text('') })
export type KBEventNowModel = RecordOf<typeof KBEventNowModel>

/** The member's account for the community service. With neither there is none. */
export const KBUserTerdaftarModel = record({ kb_id: textForm(''), password: text('') })
export type KBUserTerdaftarModel = RecordOf<typeof KBUserTerdaftarModel>

const named = record({ id: whole(0) })

/** A certificate with all that is known of whoever holds it. */
export const KBDetailSertifikatSfh = record({
  anggota_id: whole(0),
  agama: named.optional(),
  kwarda: named.optional(),
  kwarcab: named.optional(),
  kwarran: named.optional(),
  gudep: named.optional(),
  golongan_vantrel: named.optional(),
  nama: text(''),
  foto: text(''),
  tempat_lahir: text(''),
  tanggal_lahir: text(''),
  nomor_wa: text(''),
  tingkatan: text(''),
  jenis_kelamin: text(''),
  nta: text('-'),
})
export type KBDetailSertifikatSfh = RecordOf<typeof KBDetailSertifikatSfh>
