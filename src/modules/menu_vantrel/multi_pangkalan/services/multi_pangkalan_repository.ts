import { nameIdModel } from '@/models/name_id_model'
import { Repository } from '@/services/repository/repository'
import { MultiPangkalanModel } from '../models/multi_pangkalan_model'

/** A unit and a position by their ids, or in words where the lists do not have them. */
export type MultiPangkalan =
  | { id_pangkalan?: string }
  | {
      nama: string
      provinsi_id: string
      kabupaten_id: string
      kecamatan_id: string
      kode_putra: string
      kode_putri: string
    }
export type Jabatan = { id_jabatan?: string } | { nama_jabatan: string }

export class MultiPangkalanRepository extends Repository {
  getListKeanggotaan = (anggotaId: number) => this.list(`multi/list-keanggotaan/${anggotaId}`, MultiPangkalanModel)
  getJabatanList = () => this.list('multi/list-jabatan', nameIdModel('nama_jabatan'))
  getPangkalanList = (anggota_id: number, search: string) =>
    this.list('multi/list-pangkalan-area', nameIdModel('nama_pangkalan'), { anggota_id, limit: 20, page: 1, search })

  /** Any success will do here, and for a deletion. */
  requestMultiPangkalan = (anggotaId: number, values: MultiPangkalan & Jabatan) =>
    this.submit('post', `multi/ajukan-multi-pangkalan/${anggotaId}`, values)
  updateMultiPangkalan = (id: number, values: MultiPangkalan & Jabatan) =>
    this.write('post', `multi/update-multi-pangkalan/${id}`, values)
  deleteMultiPangkalan = (id: number) => this.submit('delete', `multi/delete-multi-pangkalan/${id}`)
}
