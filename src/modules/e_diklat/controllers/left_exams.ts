import { MessageUtils } from '@/utils/message_utils'
import { cprint } from '@/utils/utility'
import { begunExams, noteExam } from '../services/begun_exams'
import { EdiklatRepository } from '../services/e_diklat_repository'
import { ExamUserController } from './exam_user_controller'
import { isFinal, REPLACED } from './kept_exam'

/** Sends the answers that could not be sent before, also when nobody opens their session again. */
export async function sendLeftExams() {
  const repository = new EdiklatRepository()
  for (const sesi of begunExams()) {
    try {
      const { ujian, ...session } = await repository.getDesailSession(sesi)
      const c = ujian && new ExamUserController({ ...session, ujian })
      if (c?.exam.isBegun) await c.sendLeft()
      else if (session.is_peserta_ujian) noteExam(sesi, false)
      else giveUp(sesi)
    } catch (error) {
      if (isFinal(error)) giveUp(sesi)
      cprint(error, { errorIn: 'sendLeftExams' })
    }
  }
}

/** The exam has been deleted, be it for a new one, which asks something else. */
function giveUp(sesi: number) {
  if (!begunExams().includes(sesi)) return
  noteExam(sesi, false)
  MessageUtils.failed(REPLACED)
}
