import { Repository } from '@/services/repository/repository'
import { PenghargaanModel } from '../models/penghargaan_model'

export class PenghargaanRepository extends Repository {
  getListPenghargaan = (anggota_id: number, limit: number) =>
    this.list('kevantrelan/penghargaan/get-penghargaan', PenghargaanModel, { anggota_id, page: 1, limit })
  deletePenghargaan = (id: number) => this.write('delete', `kevantrelan/penghargaan/delete-penghargaan/${id}`)
}
