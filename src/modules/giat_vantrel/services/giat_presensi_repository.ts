/*
 * Reads and records attendance for one activity, session and group, which are fixed when the
 * repository is made. Another session or group therefore needs another instance. Writes go through
 * simpan, which adds these numbers to the body.
 */
import { Repository } from '@/services/repository/repository'
import { orUnknown } from '@/services/repository/unanswered'
import type { PageQuery } from '@/state/list_pages'
import { record, whole } from '@/state/record'
import {
  type PresensiGiat,
  PresensiPesertaGiatModel,
  QrCodeGiatModel,
  ScanResModel,
} from '../models/presensi_giat_model'

/**
 * Lets one() read an answer that is a bare number and not a record; a missing one counts as 0.
 */
const Jumlah = { fromJson: whole(0).read }
/** Nothing where none has been made. */
const KodeQr = { fromJson: QrCodeGiatModel.optional().read }
const Halaman = record({ total: whole(0) })

/** Who was there, in one session of an activity. */
export class GiatPresensiRepository extends Repository {
  private readonly sesi: { sesi_id: number; no_urut_id: number }

  constructor(private readonly presensi: Pick<PresensiGiat, 'aktivitas' | 'sesi' | 'noUrut'>) {
    super()
    this.sesi = { sesi_id: presensi.sesi, no_urut_id: presensi.noUrut }
  }

  getListPeserta = ({ page, limit, keyword }: PageQuery) =>
    this.counted(`giat/list-anggota-giat/${this.presensi.aktivitas}`, PresensiPesertaGiatModel, Halaman, {
      search: keyword,
      limit,
      page,
      ...this.sesi,
    })
  getTotalPesertaPresensi = () => this.one(`giat/total-absensi-peserta/${this.presensi.aktivitas}`, Jumlah, this.sesi)
  /** Whose card this is, or nobody. */
  async scanQr(code: string) {
    const query = { giat_id: this.presensi.aktivitas, anggota_id: code }
    const { data } = await this.get('giat/scan-kta-peserta', query).catch(orUnknown('Peserta tidak ditemukan'))
    // An answer of null becomes undefined first, which is what the optional reader takes for
    // nobody.
    return ScanResModel.optional().read(data ?? undefined)
  }

  presensiAll = () => this.simpan('giat/presensi-semua', { status: 1 })
  presensiBulk = (presensi: { anggota_id: number; status: number }[]) => this.simpan('giat/presensi-bulk', { presensi })
  createQr = () => this.simpan('giat/generate-qr')
  qrCode = () => this.one(`giat/detail-qr-code/${this.presensi.aktivitas}`, KodeQr, this.sesi)
  /** With the code that the organisers show. */
  presensiPeserta = (kode: string, peserta: number) =>
    this.simpan('giat/presensi-peserta', { giat_rotasi_id: kode, anggota_id: peserta })

  private simpan(path: string, values: object = {}) {
    // The order matters: values may replace the activity, but not session or group. For activity
    // 5, session 2 and group 3, presensiPeserta('abc', 9) sends giat_rotasi_id 'abc', anggota_id
    // 9, sesi_id 2 and no_urut_id 3.
    return this.write('post', path, { giat_rotasi_id: this.presensi.aktivitas, ...values, ...this.sesi }, 'Json')
  }
}
