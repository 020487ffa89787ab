import { type RecordOf, record, text, whole } from '@/state/record'

/** A member's place in the ranking of a week. `akumulasi_poin` came in last. */
export const PeringkatMingguanModel = record({
  posisi: whole(),
  anggota_id: whole(),
  nama: text(''),
  profile_picture: text(),
  kwartir: text(''),
  poin: whole(0),
  akumulasi_poin: whole(0),
})
/** Two members may share a place. */
export type PeringkatMingguanModel = RecordOf<typeof PeringkatMingguanModel> & { id: string; posisi: number }
