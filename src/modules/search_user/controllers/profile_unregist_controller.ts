import { Remote } from '@/state/remote'
import { SearchUserRepository } from '../services/search_user_repository'

/** What the register knows of a member who has no account. */
export class ProfileUnregistController {
  readonly anggota = new Remote(() => new SearchUserRepository().getAnggotaById(this.id))

  constructor(private readonly id: string) {}
}
