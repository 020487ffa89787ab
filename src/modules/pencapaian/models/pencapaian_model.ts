import { alsoAs, list, type RecordOf, record, required, text, whole } from '@/state/record'

const TkuDetail = record({ description: text('') })

/** A request that waits: for one requirement, or for a whole level. */
const Pengajuan = record({
  id: required(whole()),
  tanggal_pengajuan: alsoAs(text(''), 'created_at'),
  tku_detail: TkuDetail.optional(),
})

/** A member with the requests that wait, which are all of the kind that was asked for. */
export const PencapaianData = record({
  id: required(whole()),
  nama: text('-'),
  profilePic: text(''),
  sku: list(Pengajuan),
  skk: list(Pengajuan),
  tku: list(Pengajuan),
})
export type PencapaianData = RecordOf<typeof PencapaianData>
