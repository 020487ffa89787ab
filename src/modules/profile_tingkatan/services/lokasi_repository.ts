import { Repository } from '@/services/repository/repository'
import { LokasiModel } from '../models/lokasi_model'

export class LokasiRepository extends Repository {
  getLokasi = (id: string) => this.one(`tingkatan/lokasi/id/${id}`, LokasiModel)
  simpanLokasi = (id: string, lokasi: LokasiModel & { iframe: string }) =>
    this.write('post', `tingkatan/lokasi/id/${id}`, lokasi)
}
