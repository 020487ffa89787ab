import { alsoAs, day, type RecordOf, record, required, text, whole } from '@/state/record'

/** Somebody who has registered for a training. */
export const RecapMemberListModel = record({
  id: required(whole()),
  nama: text('-'),
  foto: text(),
  kontingen: text('-'),
  golongan_vantrel: record({ name: text() }).optional(),
  nta: text('-'),
  tanggal_lahir: day(),
  tempat_lahir: text(),
  jenis_kelamin: text(''),
  /** Only there once it is paid. */
  pembayaran: record({
    /** The address of the receipt. */
    no_pembayaran: text(),
  }).optional(),
})
export type RecapMemberListModel = RecordOf<typeof RecapMemberListModel>

export const KontingenModel = record({ id: required(whole()), name: alsoAs(text('-'), 'kontingen') })
export type KontingenModel = RecordOf<typeof KontingenModel>
