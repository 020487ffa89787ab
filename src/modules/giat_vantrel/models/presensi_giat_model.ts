import { flag, type RecordOf, ratherAs, record, required, text, whole } from '@/state/record'
import { Acara } from './acara_model'

/** Whose attendance it is: that of one activity, in one session, of one group. */
const presensi = {
  aktivitas: required(whole()),
  sesi: required(whole()),
  noUrut: required(whole()),
  /** What the activity belongs to. */
  giat: required(whole()),
  acara: Acara,
}
export const PresensiGiat = record(presensi)
export type PresensiGiat = RecordOf<typeof PresensiGiat>

/** The same for the participant of this number. */
export const PresensiMandiri = record({ ...presensi, peserta: required(whole()) })

export const PresensiPesertaGiatModel = record({
  id: ratherAs(required(whole()), 'anggota_id'),
  nama: text(''),
  nta: text(''),
  /** Whether they are present. */
  status: flag(false),
})
export type PresensiPesertaGiatModel = RecordOf<typeof PresensiPesertaGiatModel>

/** The picture of a code with which participants say that they are there. */
export const QrCodeGiatModel = record({ qr_code: text() })

/** Whose card was read. */
export const ScanResModel = record({ nama: text(''), anggota_id: whole() })
