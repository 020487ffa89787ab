/*
 * Asks for both kinds of badge by member number and reads the answers through one shared model.
 */
import { Repository } from '@/services/repository/repository'
import { TkkModel } from '../models/tkk_model'

export class TkkTkuRepository extends Repository {
  getTkk = (anggota_id: number) => this.list('kevantrelan/tkk/get-tkk', TkkModel, { anggota_id })
  getTku = (anggota_id: number) => this.list('kevantrelan/tku/get-tku', TkkModel, { anggota_id })
}
