import { AppState } from 'react-native'
import { CustomInfoDialog } from '@/components/dialogs/custom_info_dialog'
import { DirectoryAsset } from '@/constants/directory_asset'
import { confirmActor } from '@/controllers/user_controller'
import { explained, isRefusal, isUndecided, orRepeat } from '@/services/repository/unanswered'
import { Lifetime } from '@/state/lifetime'
import { UnreadableError } from '@/state/record'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { refreshShown } from '@/state/shown'
import { type ConfirmOptions, DialogUtils } from '@/utils/dialog_utils'
import { MessageUtils } from '@/utils/message_utils'
import { Nav } from '@/utils/navigation'
import type { DetailSessionModel, Ujian } from '../models/session_model'
import { EdiklatRepository } from '../services/e_diklat_repository'
import { isFinal, KeptExam } from './kept_exam'

const SECOND = 1000
/** The phone has slept, or its clock was changed. */
const JUMP = 5 * SECOND

/** The exam of a session as a participant takes it. The page of the session begins it, and sends what was left over. */
export class ExamUserController {
  private readonly repository = new EdiklatRepository()
  private readonly sesi: number
  private ujian: Ujian
  exam: KeptExam
  readonly examList = new Remote(() => this.getExamList(), { isOnce: true })
  /** In milliseconds, drawn each second. */
  remainingTime?: number = undefined
  private isTimeUp = false
  /** The person has heard that the time is up, and has tried to hand in. */
  private isEnded = false

  constructor({ id, ujian }: DetailSessionModel & { ujian: Ujian }) {
    this.sesi = id
    this.ujian = ujian
    this.exam = KeptExam.of(id, ujian)
  }

  /** The page may have opened with what it knew of an exam that has been changed since. */
  follow(ujian: Ujian) {
    if (this.exam.isBegun) return
    this.ujian = ujian
    this.exam = KeptExam.of(this.sesi, ujian)
  }

  /** Goes on with an exam that was begun before, without a second start. */
  onStartExam() {
    if (this.exam.isBegun) return this.openExam()
    return runAction({
      isStep: true,
      confirm: {
        title:
          'Pastikan sudah siap mengikuti ujian, jika sudah memulai ujian maka tidak dapat keluar dari halaman ujian.',
        textButtonConfirm: 'Mulai',
        textButtonCancel: 'Batal',
      },
      run: async () => {
        await confirmActor()
        this.follow(this.ujian)
        if (!this.exam.isBegun) await this.exam.begin().catch(orRepeat)
      },
      after: () => {
        this.examList.reload()
        this.openExam()
      },
    })
  }
  private openExam() {
    return Nav.to('/exam-user-page', this.sesi)
  }

  /** For as long as the page of the exam is open. */
  open() {
    this.exam.isOpen = true
    const timer = setInterval(this.tick, SECOND)
    const listener = AppState.addEventListener('change', (state) =>
      state === 'active' ? this.exam.compareClocks().then(this.tick) : this.exam.keep(),
    )
    return () => {
      this.exam.isOpen = false
      clearInterval(timer)
      listener.remove()
      this.exam.keep()
    }
  }

  get isOver() {
    return this.remainingTime === 0
  }
  /** Whether leaving the page would end the exam. */
  isRunning() {
    return this.exam.isBegun && this.examList.value !== undefined
  }

  private tick() {
    if (!this.isRunning() || this.exam.isSending) return
    const before = this.remainingTime ?? 0
    this.remainingTime = this.exam.timeLeft()
    if (!this.isOver) this.isTimeUp = this.isEnded = false
    else if (!this.isTimeUp) this.endTime(before > JUMP)
  }

  private async endTime(hasJumped: boolean) {
    this.isTimeUp = true
    const isSure = !hasJumped || (await this.exam.compareClocks())
    if (!this.exam.isOpen || this.exam.timeLeft() !== 0) return
    // Whether it has arrived shows once the dialog is closed.
    if (isSure) this.exam.send(true).catch(() => {})
    await CustomInfoDialog.show('Mohon maaf, batas waktu ujian telah berakhir', { isDismissable: false })
    if (this.exam.timeLeft() === 0) await this.submitAndClose()
  }

  finish() {
    if (this.isOver) return this.submitAndClose()
    return this.submitAndClose({
      title: 'Pastikan soal sudah di isi dengan benar dan tidak ada yang terlewat.',
      textButtonConfirm: 'Selesai',
      textButtonCancel: 'Batal',
    })
  }
  private async submitAndClose(confirm?: ConfirmOptions) {
    // The time may have run out below a question that is answered only now: the page closes once.
    if ((await this.submitExam(confirm)) && this.exam.isOpen) Nav.back()
  }

  /** Hands in what has been answered so far. Who cannot send it may leave: it goes out later. */
  async askToLeave() {
    const isSure = await DialogUtils.showConfirmDialog({
      title: 'Jika keluar dari ujian maka akan di anggap menyelesaikan ujian, apakah yakin?',
      textButtonConfirm: 'Keluar',
      textButtonCancel: 'Batal',
    })
    if (!isSure) return false
    if (this.exam.isBegun) await this.submitExam()
    return true
  }

  /** Answers whether the back end has the answers. */
  async submitExam(confirm?: ConfirmOptions) {
    let isDone = false
    await runAction({
      confirm,
      run: () => this.send(),
      after: () => (isDone = true),
      success: { message: 'Ujian selesai', image: DirectoryAsset.infoSuccess },
    })
    return isDone
  }
  private async send() {
    const { exam } = this
    if (exam.timeLeft() !== 0) exam.leave()
    this.isEnded = true
    try {
      await exam.send()
    } catch (error) {
      if (!isUndecided(error)) throw error
      throw new Error('Jawaban belum terkirim, tetapi tersimpan di ponsel ini. Coba lagi saat ada koneksi.')
    }
  }

  /** On an open page the person may still go on until the time is up. */
  private isWaiting() {
    const { exam } = this
    const isEnded = (exam.isLeft || this.isEnded) && exam.timeLeft() === 0
    return !exam.isSending && exam.isToBeSent() && (!exam.isOpen || isEnded)
  }
  /** What was handed in without a connection, or ran out of time while the app was closed. */
  async sendLeft() {
    const { exam } = this
    if (!this.isWaiting()) return
    try {
      await Lifetime.current.keep(exam.send())
    } catch (error) {
      if (!isFinal(error)) return
      exam.forget()
      if (exam.isOpen) Nav.back()
      return MessageUtils.failed(explained(error).message)
    }
    if (exam.isOpen) Nav.back()
    MessageUtils.success('Jawaban ujian terkirim')
    refreshShown(true)
  }

  private async getExamList() {
    const examList = await this.askQuestions().catch(async (error) => {
      if (!isRefusal(error)) throw error
      // The start may never have arrived. Where it has, a second one is refused.
      await this.exam.begin().catch(() => {})
      return this.askQuestions()
    })
    this.exam.fill(examList, this.ujian)
    this.exam.learnWhetherTaken()
    this.remainingTime = this.exam.timeLeft()
    return examList
  }
  private async askQuestions() {
    const examList = await this.repository.getExamList(this.sesi)
    if (!examList.pg.length && !examList.isian.length) throw new UnreadableError('tidak ada soal')
    return examList
  }
}
