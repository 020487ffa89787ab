import { Repository } from '@/services/repository/repository'
import { MusdaData } from '../models/musda_data'

export type Isian = { place: string; date: string }

/** The meetings of the headquarters of one province or regency, whose path they share. */
export class MusyawarahRepository extends Repository {
  getMusyawarah = (path: string) => this.list(path, MusdaData)
  addMusyawarah = (path: string, musyawarah: Isian) => this.write('post', path, musyawarah)
  editMusyawarah = (path: string, id: number, musyawarah: Isian) => this.write('post', `${path}/${id}`, musyawarah)
  deleteMusyawarah = (path: string, id: number) => this.write('delete', `${path}/${id}`)
}
