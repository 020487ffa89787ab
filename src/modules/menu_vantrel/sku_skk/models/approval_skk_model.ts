import { custom, day, list, type RecordOf, record, required, text, whole } from '@/state/record'
import { UserSkuModel } from './user_sku_model'

/** With a status of 0 it waits again, also after an approval. */
const Pengajuan = record({ id: required(whole()), status: whole(), tanggal_persetujuan: day() })
const TkkDetail = record({ name: text('') })

/** A requirement of a badge, and what the member has sent for it. */
const SkkItem = record({
  id: required(whole()),
  deskripsi_item: text(''),
  pengajuan: Pengajuan.optional(),
  tkk_id: whole(),
  tkk_detail: TkkDetail.optional(),
})

/** The requirements of one tier, which may belong to several badges. */
const Tingkat = record({ id: required(whole()), name: text(''), skk_item: list(SkkItem) })

const Propinsi = record({ kode: text('-') })
const Kabupaten = record({ kode: text('-'), propinsi: Propinsi.optional() })
const Kecamatan = record({ kode: text('-'), kabupaten: Kabupaten.optional() })
const Sekolah = record({ kode_pria: text('-'), kode_wanita: text('-') })
const Kode = record({ kecamatan: Kecamatan.optional(), sekolah: Sekolah.optional() })

/** The number of a unit is made of the codes of where it is, and its own two. */
function gudepNo(anggota: unknown) {
  const { kecamatan, sekolah } = Kode.read(anggota)
  const { kabupaten } = kecamatan ?? {}
  const place = [kabupaten?.propinsi, kabupaten, kecamatan].map((region) => region?.kode ?? '-')
  return `${place.join('.')}.${sekolah?.kode_pria ?? '-'}/${sekolah?.kode_wanita ?? '-'}`
}

/** What a member has sent for badges. */
export const ApprovalSkkModel = record({
  anggota: custom((value) => ({ ...UserSkuModel.read(value), gudep_no: gudepNo(value) })),
  items: list(Tingkat),
})
export type ApprovalSkkModel = RecordOf<typeof ApprovalSkkModel>
