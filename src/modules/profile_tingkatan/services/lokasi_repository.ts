/*
 * Reads and saves the address of an organisation. When the read yields nothing, callers get a
 * LokasiModel built from an empty object, so they need no null check.
 */
import { Repository } from '@/services/repository/repository'
import { orNothing } from '@/services/repository/unanswered'
import { LokasiModel } from '../models/lokasi_model'

export class LokasiRepository extends Repository {
  getLokasi = async (id: string) =>
    (await this.one(`tingkatan/lokasi/id/${id}`, LokasiModel).catch(orNothing)) ?? LokasiModel.fromJson({})
  simpanLokasi = (id: string, lokasi: LokasiModel & { iframe: string }) =>
    this.write('post', `tingkatan/lokasi/id/${id}`, lokasi)
}
