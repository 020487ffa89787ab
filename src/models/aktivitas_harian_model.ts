import { type RecordOf, record, text, whole } from '@/state/record'

/** What earns points once a day. `is_klaim` is 1 when today's have been collected. */
export const AktivitasHarianModel = record({
  id: whole(),
  nama: text(''),
  gambar: text(),
  icon: text(),
  poin: whole(0),
  deskripsi: text(),
  is_active: whole(),
  prefix: text(''),
  redirect_web: text(),
  redirect_mobile: text(),
  is_front: whole(),
  is_klaim: whole(0),
})
export type AktivitasHarianModel = RecordOf<typeof AktivitasHarianModel>
