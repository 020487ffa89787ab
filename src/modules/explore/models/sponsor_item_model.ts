import { type RecordOf, record, text, whole } from '@/state/record'

export const SponsorItemModel = record({
  id: whole(),
  gambar: text(),
  nama: text(''),
  /** An address, or "transmedia" for the vouchers of this app. */
  link: text(''),
})
export type SponsorItemModel = RecordOf<typeof SponsorItemModel>
