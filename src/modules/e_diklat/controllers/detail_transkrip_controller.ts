import { Remote } from '@/state/remote'
import type { DetailTranskripMemberModel, DetailTranskripModel } from '../models/transkrip_model'
import { EdiklatRepository } from '../services/e_diklat_repository'

/** The own transcript of a training, or that of the participant with this row in the list of all. */
export class DetailTranskripController {
  private readonly repository = new EdiklatRepository()
  readonly detailTranskrip = new Remote<DetailTranskripModel & Partial<DetailTranskripMemberModel>>(() =>
    this.transkrip === undefined
      ? this.repository.getDetailTranskripMember(this.diklat)
      : this.repository.getDetailTranskrip(this.transkrip),
  )

  constructor(
    private readonly diklat: number,
    private readonly transkrip?: number,
  ) {}
}
