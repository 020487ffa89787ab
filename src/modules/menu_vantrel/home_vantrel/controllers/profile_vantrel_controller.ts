import { Remote } from '@/state/remote'
import { BiodataRepository } from '../services/biodata_repository'

/** What the register of members knows about one of them. */
export class ProfileVantrelController {
  readonly biodataRepository = new BiodataRepository()
  readonly profile = new Remote(() => this.biodataRepository.getDataProfilVantrel(this.anggotaId))

  constructor(private readonly anggotaId: number) {}
}
