/*
 * Turns the calls for a member's tasks into requests to the server, translating the app's names
 * into the server's on the way. The functions are arrow fields, so they keep `this` when the form
 * controller takes them out of the instance; as ordinary methods they would lose it there.
 */
import { Repository } from '@/services/repository/repository'
import type { RegionIds } from '@/services/repository/tingkatan_list_repository'
import type { PageQuery } from '@/state/list_pages'
import { DateHelper } from '@/utils/date_helper'
import { RiwayatTugasModel } from '../models/riwayat_tugas_model'

export type Tugas = { tugas: string; tanggal_terima?: Date }

export class RiwayatTugasRepository extends Repository {
  getListRiwayatTugas = (anggota_id: number, { page, limit, keyword: search }: PageQuery) =>
    this.list('kevantrelan/tugas/get-tugas', RiwayatTugasModel, { anggota_id, page, limit, search })
  /**
   * The levels go by other names on the server: `pangkalan` becomes `sekolah_id` and `kwarran`
   * becomes `kecamatan_id`.
   */
  postRiwayatTugas = (anggota_id: number, task: Tugas, regions: RegionIds, file: unknown) =>
    this.write('post', 'kevantrelan/tugas/create-tugas', {
      anggota_id,
      sekolah_id: regions.pangkalan,
      kabupaten_id: regions.kwarcab,
      propinsi_id: regions.kwarda,
      ...task,
      kecamatan_id: regions.kwarran,
      file,
    })
  /**
   * Sends only the name and the day, so body and picture cannot change this way.
   */
  editRiwayatTugas = (id: number, { tugas, tanggal_terima }: Tugas) =>
    this.write(
      'put',
      `kevantrelan/tugas/update-tugas/${id}`,
      { tugas, tanggal_terima: DateHelper.serverMoment(tanggal_terima) },
      'Json',
    )
  deleteRiwayatTugas = (id: number) => this.write('delete', `kevantrelan/tugas/delete-tugas/${id}`)
}
