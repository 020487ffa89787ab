import { list, type RecordOf, record, required, text, whole } from '@/state/record'

const Bernama = record({ name: text('') })
const Tkk = record({ name: text(''), tingkatan: text('') })
const LampiranGaruda = record({ id: whole(), name: text(), file: text() })

/** An application for the Garuda level with the member who sent it. */
export const VantrelGarudaListModel = record({
  /** That of the member. */
  id: required(whole()),
  id_pengajuan: whole(),
  nama: text(''),
  nta_primer: text(''),
  profilePic: text(),
  sekolah: Bernama.optional(),
  gol_vantrel: Bernama.optional(),
  tku: Bernama.optional(),
  tkk: list(Tkk),
  lampiran_kegiatan: list(LampiranGaruda),
  lampiran_hasta: list(LampiranGaruda),
  link_download: text(''),
  /** The body that decides now. */
  posisi: text(),
  /** "diterima" until it is decided, then "disetujui" or "ditolak". */
  status_param: text(''),
})
export type VantrelGarudaListModel = RecordOf<typeof VantrelGarudaListModel>
