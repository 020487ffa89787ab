import { NameIdModel } from '@/models/name_id_model'
import { Repository } from './repository'
import type { RegionIds } from './tingkatan_list_repository'

/** What forms about a member let people choose from. */
export class ReferenceRepository extends Repository {
  getAgamaRef = () => this.reference('kevantrelan/tkk/get-agama', NameIdModel)
  getGoldarRef = () => this.reference('kevantrelan/reference/get-golongan-darah', NameIdModel)
  getPendidikanRef = () => this.reference('tpod/list-pendidikan', NameIdModel)
  /** The sections of young members, the positions of adults, or both. */
  getGolVantrel = (isMuda?: boolean) =>
    this.reference('kevantrelan/get-tingkatan-golongan', NameIdModel, {
      is_muda: isMuda === undefined ? undefined : Number(isMuda),
      is_dewasa: isMuda === undefined ? undefined : Number(!isMuda),
    })
  /** The members of a unit. */
  getNamaRef = ({ kwarda = '', kwarcab = '', kwarran = '', pangkalan = '' }: RegionIds) =>
    this.list('tpod/search-anggota', NameIdModel, {
      provinsi_id: kwarda,
      kabupaten_id: kwarcab,
      kecamatan_id: kwarran,
      pangkalan_id: pangkalan,
    })
}
