import { Remote } from '@/state/remote'
import { EdiklatRepository } from '../services/e_diklat_repository'

/** What one participant has answered in an exam. */
export class ExamUserDetailController {
  private readonly repository = new EdiklatRepository()
  readonly detailResult = new Remote(() => this.repository.getDetailExamResult(this.sesi, this.peserta))

  constructor(
    private readonly sesi: number,
    private readonly peserta: number,
  ) {}

  /** The new mark shows at once, so that a slip can be corrected; the back end works out the sum behind it. */
  async mark(jawaban_id: number, nilai: number) {
    await this.repository.updateScoreExam(jawaban_id, nilai)
    const { value } = this.detailResult
    const marked = <T extends { jawaban_id?: number }>(answers: T[]) =>
      answers.map((answer) => (answer.jawaban_id === jawaban_id ? { ...answer, nilai } : answer))
    if (value) this.detailResult.value = { ...value, pg: marked(value.pg), isian: marked(value.isian) }
  }
}
