/*
 * Loads the own proposal as a remote value; the repository method is handed over detached, so it
 * must work without its object.
 */
import { Remote } from '@/state/remote'
import { ZemkaRepository } from '../services/zemka_repository'

/** The person's own proposal, or null. */
export class PengajuanMandiriController {
  private readonly repository = new ZemkaRepository()
  readonly pengajuan = new Remote(this.repository.getDetailPengajuanMandiri, { isOnce: true })
}
