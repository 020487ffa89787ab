import { SafeFromHarmModel } from '@/models/safe_from_harm_model'
import { Repository } from '@/services/repository/repository'
import { RiwayatAktivitasModel } from '../models/riwayat_aktivitas_model'

export class BiodataRepository extends Repository {
  /** Pages are counted from 0. */
  getRiwayatAnggota = (id: number, page: number) => this.list('user/riwayat', RiwayatAktivitasModel, { id, page })

  /** Those of whoever is signed in. */
  getSafeFromHarmList = () => this.list('sfh/riwayat-rekap-sfh', SafeFromHarmModel, { isClaim: 1 })
  getPreviewSertifikat = (sertifikatId: string) =>
    this.one('sfh/preview-sertifikat', SafeFromHarmModel, { sertifikatId })
  claimSertifikat = (sertifikatId: string) => this.write('post', 'sfh/claim-sertifikat', { sertifikatId }, 'Json')
}
