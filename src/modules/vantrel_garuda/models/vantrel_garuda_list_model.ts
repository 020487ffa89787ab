import { alsoAs, list, type RecordOf, ratherAs, record, required, text, whole } from '@/state/record'

const Bernama = record({ name: text('') })
const Tkk = record({ name: text(''), tingkatan: text('') })
const LampiranGaruda = record({ id: whole(), name: text(), file: text() })

/** An application for the Garuda level with the member who sent it. */
export const VantrelGarudaListModel = record({
  /** That of the application: a member may have sent one in each section. */
  id: ratherAs(required(whole()), 'id_pengajuan'),
  id_pengajuan: whole(),
  anggota_id: alsoAs(required(whole()), 'id'),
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

/** Whose application a page is about, and which of them. Without its number it is the one that the back end gives. */
export const Pelamar = record({ anggota_id: required(whole()), id: whole() })
