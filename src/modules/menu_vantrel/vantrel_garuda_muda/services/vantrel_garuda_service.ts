import { VantrelGarudaListModel } from '@/modules/vantrel_garuda/models/vantrel_garuda_list_model'
import type { PickedFile } from '@/platform/files'
import { Repository } from '@/services/repository/repository'
import { numbered } from '@/services/repository/request'
import { orNothing } from '@/services/repository/unanswered'
import { StatusPengajuanGarudaModel } from '../models/status_pengajuan_garuda_model'

export type Lampiran = { kegiatan: PickedFile[]; hasta: PickedFile[] }

/** A young member's own application for the Garuda level. */
export class VantrelGarudaRepository extends Repository {
  /** Null when there is none. */
  getDetailPengajuan = (anggotaId: number) =>
    this.one(`garuda/detail-pengajuan-by-id-anggota/${anggotaId}`, VantrelGarudaListModel).catch(orNothing)
  getRiwayatPengajuan = (anggotaId: number) =>
    this.list(`garuda/status-tracking/${anggotaId}`, StatusPengajuanGarudaModel)
  pengajuanGaruda = (files: Lampiran) => this.write('post', 'garuda/create-pengajuan', attached(files))
  updatePengajuanGaruda = (id: number, files: Lampiran) =>
    this.write('post', `garuda/update-pengajuan/${id}`, attached(files))
}

const attached = ({ kegiatan, hasta }: Lampiran) => ({
  ...numbered('lampiran_kegiatan', kegiatan),
  ...numbered('lampiran_hasta', hasta),
})
