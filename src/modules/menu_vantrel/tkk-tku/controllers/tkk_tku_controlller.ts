/*
 * Holds two separately loaded badge lists for one member; both loaders read the number when they
 * run, not when they are made.
 */
import { Remote } from '@/state/remote'
import { TkkTkuRepository } from '../services/tkk_tku_repository'

/** The badges that a young member has earned. */
export class TkkTkuControlller {
  readonly tkkTkuRepository = new TkkTkuRepository()
  readonly listTkk = new Remote(() => this.tkkTkuRepository.getTkk(this.anggotaId))
  readonly listTku = new Remote(() => this.tkkTkuRepository.getTku(this.anggotaId))

  constructor(private readonly anggotaId: number) {}
}
