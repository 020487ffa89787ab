/*
 * Gathers the requests about a member's profile, history and certificates, naming for each read
 * the model that its answer is read with. Reads and writes go through the helpers of Repository.
 */
import { ProfileVantrelModel } from '@/models/profile_vantrel_model'
import { SafeFromHarmModel } from '@/models/safe_from_harm_model'
import { Repository } from '@/services/repository/repository'
import { orRepeat } from '@/services/repository/unanswered'
import { RiwayatAktivitasModel } from '../models/riwayat_aktivitas_model'

type EditProfilModel = {
  jalan: string
  gol_darah_id?: string
  agama_id?: string
  warga_negara: string
  facebook: string
  instagram: string
  twitter: string
  linkedin: string
  /** Only a day that is known is sent. */
  tanggal_lantik?: string
  no_hp: string
  pendidikans: {
    /** Left out where nobody knows the level. */
    pendidikan_id?: string
    /**
     * The type admits only 0, so a school is told apart by `nama_sekolah`.
     */
    sekolah_id: 0
    nama_sekolah: string
    tahun_mulai: string
    tahun_selesai: string
  }[]
}

export class BiodataRepository extends Repository {
  getDataProfilVantrel = (idanggota: number) =>
    this.certain('vantrel/data/anggota-v2', ProfileVantrelModel, { idanggota })
  /**
   * The day is taken out of the values and put back only if it is filled. Spreading undefined or
   * an empty string adds nothing, so the key is then absent from the request. A rejected write
   * goes on to `orRepeat`, which the claim of a certificate below does not use.
   */
  editProfil = (userId: string, { tanggal_lantik, ...values }: EditProfilModel) =>
    this.write('post', `user/update-user-sekunder/${userId}`, {
      ...values,
      ...(tanggal_lantik && { tanggal_lantik }),
    }).catch(orRepeat)

  /** Pages are counted from 0. */
  getRiwayatAnggota = (id: number, page: number) => this.list('user/riwayat', RiwayatAktivitasModel, { id, page })

  /** Those of whoever is signed in. */
  getSafeFromHarmList = () => this.list('sfh/riwayat-rekap-sfh', SafeFromHarmModel, { isClaim: 1 })
  getPreviewSertifikat = (sertifikatId: string) =>
    this.one('sfh/preview-sertifikat', SafeFromHarmModel, { sertifikatId })
  claimSertifikat = (sertifikatId: string) => this.write('post', 'sfh/claim-sertifikat', { sertifikatId }, 'Json')
}
