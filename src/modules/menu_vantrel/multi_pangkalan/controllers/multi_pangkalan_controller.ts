import { Remote } from '@/utils/remote'
import { MultiPangkalanRepository } from '../services/multi_pangkalan_repository'

/** The further units that a member belongs to. */
export class MultiPangkalanController {
  readonly multiPangkalanRepository = new MultiPangkalanRepository()
  readonly listKeanggotaan = new Remote(() => this.multiPangkalanRepository.getListKeanggotaan(this.anggotaId))

  constructor(private readonly anggotaId: number) {}
}
