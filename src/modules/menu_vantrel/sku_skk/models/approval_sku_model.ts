import { day, list, type RecordOf, record, required, text, whole } from '@/state/record'

const Pengajuan = record({ id: required(whole()), tanggal_persetujuan: day() })
const TkuDetail = record({ description: text('') })

/** A requirement of a level, and what the member has sent for it. */
const ItemSku = record({
  id: required(whole()),
  deskripsi_item: text(''),
  pengajuan: Pengajuan.optional(),
  tku_detail: TkuDetail.optional(),
})

/** What a member has sent for a level. */
export const ApprovalSkuModel = record({ items: list(ItemSku) })
export type ApprovalSkuModel = RecordOf<typeof ApprovalSkuModel>
