/*
 * Sends the requests for listing, reading and deciding applications, and reads the answers through
 * the models. The methods are arrow functions, so callers may detach them from the object.
 */
import type { ChosenRegions } from '@/controllers/region_choice'
import { Repository } from '@/services/repository/repository'
import type { PageQuery } from '@/state/list_pages'
import { record, whole } from '@/state/record'
import { VantrelGarudaListModel } from '../models/vantrel_garuda_list_model'

/**
 * "diterima" covers applications still waiting for a decision.
 */
export type StatusPengajuan = 'diterima' | 'ditolak' | 'disetujui'
export type Saringan = ChosenRegions & { golongan?: { id: string; name: string } }

const Total = record({ total: whole(0) })

/** The applications for the Garuda level as those read them who decide. */
export class VantrelGarudaRepository extends Repository {
  /**
   * The back end knows the waiting state as "diajukan", so "diterima" is translated on the way
   * out. Filters that are not set go out as empty strings, and the total comes back beside the
   * rows.
   */
  getListPengajuan = (status: StatusPengajuan, { page, limit, keyword }: PageQuery, filter: Partial<Saringan> = {}) =>
    this.counted('garuda/list-pengajuan', VantrelGarudaListModel, Total, {
      golongan: filter.golongan?.id ?? '',
      page,
      limit,
      search: keyword,
      status: status === 'diterima' ? 'diajukan' : status,
      id_provinsi: filter.kwarda?.id ?? '',
      id_kabupaten: filter.kwarcab?.id ?? '',
      id_kecamatan: filter.kwarran?.id ?? '',
      id_sekolah: filter.pangkalan?.id ?? '',
    })
  getDetailPengajuanByIdAnggota = (anggotaId: number) =>
    this.one(`garuda/detail-pengajuan-by-id-anggota/${anggotaId}`, VantrelGarudaListModel)
  approvePengajuan = (id: number) => this.write('get', `garuda/approve-pengajuan/${id}`)
  rejectPengajuan = (id: number) => this.write('get', `garuda/tolak-pengajuan/${id}`)
}
