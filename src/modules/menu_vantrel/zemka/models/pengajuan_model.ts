import { date, flag, type RecordOf, record, required, text, whole } from '@/state/record'

const Kwartir = record({ id: whole(), name: text() })
const Penghargaan = record({ id: whole(), nama: text('-') })

/** When each level of the movement has approved a proposal: nothing stands there after another verdict. */
const verified = {
  verified_data_kwarcab_at: date(),
  verified_data_kwarda_at: date(),
  verified_data_dolvek_at: date(),
}
const proposed = {
  id: required(text()),
  nama: text('-'),
  status: text(''),
  nta: text('-'),
  kwartir: Kwartir.optional(),
  penghargaan: Penghargaan.optional(),
  created_at: date(),
  is_muda: flag(false),
}

/** A proposal that the person's own body has made. */
export const PengajuanModel = record(proposed)
export type PengajuanModel = RecordOf<typeof PengajuanModel>

/** A proposal on which a headquarters decides. */
export const PersetujuanModel = record({
  ...proposed,
  ...verified,
  is_finished: flag(false),
  /** The signed minutes of each level. */
  berita_acara_kwarcab: text(),
  berita_acara_kwarda: text(),
  berita_acara_dolvek: text(),
})
export type PersetujuanModel = RecordOf<typeof PersetujuanModel>

/** A lower headquarters, with the number of its proposals. */
export const PersetujuanKwartirModel = record({
  id: required(text()),
  kwartir: record({ id: whole(), nama: text('-') }).optional(),
  total_pengajuan: whole(0),
  total_setujui: whole(0),
  total_ditolak: whole(0),
  total_belum_dicek: whole(0),
})
export type PersetujuanKwartirModel = RecordOf<typeof PersetujuanKwartirModel>

export const SummaryPersetujuanModel = record({
  total: whole(0),
  total_approved: whole(0),
  total_rejected: whole(0),
  total_pertimbangan: whole(),
  total_belum_diapprove: whole(),
})
export type SummaryPersetujuanModel = RecordOf<typeof SummaryPersetujuanModel>

/** The person's own proposal. */
export const PengajuanMandiriModel = record({
  ...verified,
  id: text(),
  nama: text(''),
  status: text(''),
  created_at: date(),
})
export type PengajuanMandiriModel = RecordOf<typeof PengajuanMandiriModel>

/** A proposal in the minutes of a headquarters. */
export const BeritaAcaraModel = record({
  id: required(text()),
  nama: text('-'),
  nta: text('-'),
  penghargaan: text('-'),
})
export type BeritaAcaraModel = RecordOf<typeof BeritaAcaraModel>

/** A form that was sent to somebody as a link. */
export const LinkPengajuanModel = record({
  id: required(whole()),
  nama: text('-'),
  no_whatsapp: text('-'),
  created_at: date(),
  sekolah: record({ id: whole(), name: text('-') }).optional(),
})
export type LinkPengajuanModel = RecordOf<typeof LinkPengajuanModel>
