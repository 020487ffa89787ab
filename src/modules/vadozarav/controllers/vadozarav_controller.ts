import { Remote } from '@/state/remote'
import { VadozaravRepository } from '../services/vadozarav_repository'

/** The home of letters and memos. */
export class DedurazidoController {
  private readonly repository = new VadozaravRepository()
  readonly beranda = new Remote(this.repository.getCountBeranda)
}
