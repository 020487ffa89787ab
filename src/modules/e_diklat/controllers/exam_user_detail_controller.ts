import { Remote } from '@/state/remote'
import { EdiklatRepository } from '../services/e_diklat_repository'

/** What one participant has answered in an exam. */
export class ExamUserDetailController {
  readonly repository = new EdiklatRepository()
  readonly detailResult = new Remote(() => this.repository.getDetailExamResult(this.sesi, this.peserta))

  constructor(
    private readonly sesi: number,
    private readonly peserta: number,
  ) {}
}
