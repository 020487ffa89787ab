import { cprint } from '@/utils/utility'
import { begunExams, noteExam } from '../services/begun_exams'
import { EdiklatRepository } from '../services/e_diklat_repository'
import { ExamUserController } from './exam_user_controller'
import { isFinal } from './kept_exam'

/** Sends the answers that could not be sent before, also when nobody opens their session again. */
export async function sendLeftExams() {
  const repository = new EdiklatRepository()
  for (const sesi of begunExams()) {
    try {
      const { ujian, ...session } = await repository.getDesailSession(sesi)
      const c = ujian && new ExamUserController({ ...session, ujian })
      if (c?.exam.isBegun) await c.sendLeft()
      else noteExam(sesi, false)
    } catch (error) {
      if (isFinal(error)) noteExam(sesi, false)
      cprint(error, { errorIn: 'sendLeftExams' })
    }
  }
}
