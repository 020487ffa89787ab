import { confirmActor } from '@/controllers/user_controller'
import { listenToOtherWindows } from '@/platform/other_windows'
import { RequestError } from '@/services/repository/request'
import { isRefusal, isUndecided } from '@/services/repository/unanswered'
import { Lifetime } from '@/state/lifetime'
import { observed } from '@/state/observed'
import { refreshShown } from '@/state/shown'
import { getTimeNow } from '@/utils/clock'
import { KeptPlace } from '@/utils/kept_place'
import { Nav } from '@/utils/navigation'
import { isTurning } from '@/utils/place'
import { Preferences } from '@/utils/preferences'
import { cprint } from '@/utils/utility'
import type { ExamListModel } from '../models/exam_model'
import { spanIn, type Ujian } from '../models/session_model'
import { noteExam } from '../services/begun_exams'
import { EdiklatRepository } from '../services/e_diklat_repository'

type Kept = {
  endsAt?: number
  page: number
  pg: [id: number, option: number | null][]
  isian: [id: number, text: string][]
  isLeft: boolean
  wasUntaken: boolean
  isSent: boolean
}

const MINUTE = 60_000
export const REPLACED = 'Jawaban ujian tidak dapat dikirim karena ujiannya sudah dihapus'
/** What is typed is written down this soon: with each letter a long answer would stutter on a slow phone. */
const SOON = 300

const fresh = () => ({
  endsAt: undefined,
  page: 1,
  selectedOptions: new Map(),
  essayAnswers: new Map(),
  isLeft: false,
  wasUntaken: false,
  isSent: false,
  isDone: false,
})

/** Of an exam whose questions are here from now on. */
function endOf(ujian: Ujian) {
  if (ujian.durasi !== undefined) return +getTimeNow() + ujian.durasi * MINUTE
  const end = spanIn(ujian)?.end
  return end && +end
}

/** A phone without any room left must not keep the answers from being sent. */
function attempt(write: () => void) {
  try {
    write()
  } catch (error) {
    cprint(error, { errorIn: 'KeptExam' })
  }
}

/** The back end has decided against it, and would again. */
export const isFinal = (error: unknown) => isRefusal(error) && !isUndecided(error)

/**
 * An exam that somebody has begun. This phone keeps the answers and the time until the back end has taken them, also
 * when the app ends.
 */
export class KeptExam {
  private readonly repository = new EdiklatRepository()
  /** From the moment at which the start is asked for until the answers have arrived. */
  isBegun = false
  /** Its page closes once the answers have arrived, whoever has sent them. */
  isOpen = false
  /** When the time is up. It is known once the questions have been here. */
  endsAt?: number = undefined
  page = 1
  /** The chosen option of each question; null where none is. */
  selectedOptions = new Map<number, number | null>()
  /** Essays may have the same numbers as the questions with options. */
  essayAnswers = new Map<number, string>()
  /** Handed in, or left: it does not go on. */
  isLeft = false
  /** The back end has said after the start that the exam was not taken: once it says the contrary, the answers are there. */
  wasUntaken = false
  /** The answers may have arrived, though nobody said so. */
  private isSent = false
  /** The back end has them. */
  private isDone = false
  private sending?: Promise<void> = undefined
  private timer?: ReturnType<typeof setTimeout> = undefined

  /** One for all pages: two would send the answers twice. */
  static of(sesi: number, { id }: Ujian) {
    const addressOf = (whose: string) => `MervosaBox.ujian/${whose}/${id}`
    const key = addressOf(Preferences.getActor())
    const { held } = Lifetime.current
    const known = held.get(key) as KeptExam | undefined
    if (known) return known
    const exam = new KeptExam(new KeptPlace(addressOf), sesi, id)
    held.set(key, exam)
    listenToOtherWindows((changed) => changed === key && exam.takeOver())
    return exam
  }

  private constructor(
    private readonly place: KeptPlace,
    private readonly sesi: number,
    private readonly ujian: number,
  ) {
    this.read()
    observed(this, true)
  }
  private read() {
    const kept = this.place.read()
    if (!kept) return false
    const { pg, isian, ...rest }: Kept = JSON.parse(kept)
    const answers = { selectedOptions: new Map(pg), essayAnswers: new Map(isian) }
    Object.assign(this, rest, answers, { isBegun: true, isDone: false })
    return true
  }
  /** Another window of this browser has changed an answer, or is done with the exam. */
  private takeOver() {
    const { page } = this
    if (this.read()) {
      this.page = page
      return
    }
    if (!this.isBegun || this.isSending) return
    this.isBegun = false
    if (this.isOpen) Nav.back()
    refreshShown()
  }

  get isSending() {
    return !!this.sending
  }
  /** In milliseconds. Without an end there is no clock. */
  timeLeft() {
    return this.endsAt === undefined ? undefined : Math.max(0, this.endsAt - +getTimeNow())
  }
  /** Somebody may have changed the clock of this phone: any answer of the back end says what time it is. */
  compareClocks() {
    return this.isTaken().then(
      () => true,
      () => false,
    )
  }
  /** Has answers that only need to be sent. */
  isToBeSent() {
    return this.isBegun && this.hasQuestions && (this.isLeft || this.timeLeft() === 0)
  }
  /** There was something to answer. */
  get hasQuestions() {
    return this.selectedOptions.size + this.essayAnswers.size > 0
  }

  /** Kept first: a start without an answer may have been made. */
  async begin() {
    const isFirst = !this.isBegun
    if (isFirst) Object.assign(this, fresh())
    this.isBegun = true
    this.keep()
    attempt(() => noteExam(this.sesi, true))
    try {
      await this.repository.startExam(this.ujian)
    } catch (error) {
      // A second one is refused where the first has arrived.
      if (isFinal(error) && isFirst) this.forget()
      throw error
    }
  }

  /** Goes on where the answers are. The time runs from the first moment at which there was something to answer. */
  fill({ pg, isian }: ExamListModel, ujian: Ujian) {
    const { selectedOptions, essayAnswers } = this
    this.selectedOptions = new Map(pg.map(({ id }) => [id, selectedOptions.get(id) ?? null]))
    this.essayAnswers = new Map(isian.map(({ id }) => [id, essayAnswers.get(id) ?? '']))
    this.endsAt ??= endOf(ujian)
    this.page = Math.min(this.page, pg.length + isian.length)
    this.keep()
  }

  choose(id: number, option: number) {
    if (!this.mayChange()) return
    this.selectedOptions.set(id, option)
    this.keep()
  }
  write(id: number, text: string) {
    if (!this.mayChange()) return
    this.essayAnswers.set(id, text)
    this.timer ??= setTimeout(this.keep, SOON)
  }
  goTo(page: number) {
    this.page = page
    this.keep()
  }
  leave() {
    this.isLeft = true
    this.keep()
  }
  /** To be asked before anything is handed in. */
  async learnWhetherTaken() {
    const isTaken = await this.isTaken().catch(() => true)
    if (this.isSent || this.isSending) return
    this.wasUntaken = !isTaken
    this.keep()
  }
  /** Who goes on after answers that could not be sent has not handed in. */
  private mayChange() {
    const may = this.isBegun && !this.isSending && this.timeLeft() !== 0
    if (may) this.isLeft = false
    return may
  }

  keep() {
    clearTimeout(this.timer)
    this.timer = undefined
    if (!this.isBegun) return
    const { endsAt, page, selectedOptions, essayAnswers, isLeft, wasUntaken, isSent } = this
    const kept: Kept = { endsAt, page, pg: [...selectedOptions], isian: [...essayAnswers], isLeft, wasUntaken, isSent }
    attempt(() => this.place.write(JSON.stringify(kept)))
  }
  forget() {
    clearTimeout(this.timer)
    this.timer = undefined
    this.isBegun = false
    attempt(() => {
      this.place.clear()
      noteExam(this.sesi, false)
    })
  }

  /** Ends once the back end has the answers. Whoever asks while they are on their way waits for that. */
  send(isEndSure = false) {
    this.sending ??= this.deliver(isEndSure).finally(() => {
      this.sending = undefined
    })
    return this.sending
  }

  private async deliver(isEndSure: boolean) {
    if (this.isDone || !this.hasQuestions) return
    await confirmActor()
    if (!this.place.isOfActor || isTurning()) throw new Error('Jawaban ini milik anak lain. Beralih dulu ke anak itu')
    if (!this.isOpen) await this.confirmExam()
    if (!isEndSure && !this.isLeft) await this.confirmEnd()
    if (this.isSent && (await this.hasArrived())) return this.finish()
    // The look at the start may have failed.
    if (!this.isSent && !this.wasUntaken)
      this.wasUntaken = !(await Lifetime.current.keep(this.isTaken().catch(() => true)))
    const { selectedOptions, essayAnswers } = this
    const pg = [...selectedOptions].flatMap(([soal_id, option]) =>
      option === null ? [] : { soal_id, jawaban_peserta: option },
    )
    const isian = [...essayAnswers].flatMap(([soal_id, text]) => (text ? { soal_id, jawaban_peserta: text } : []))
    // Noted before: the app may end while they are on their way.
    this.isSent = true
    this.keep()
    try {
      await this.repository.submitExam(this.sesi, { pg, isian })
    } catch (error) {
      // They are refused, too, where another window has handed them in.
      if (!(await this.hasArrived().catch(() => false))) throw error
    }
    this.finish()
  }
  /** While the answers waited, another exam may have taken the place of theirs. */
  private async confirmExam() {
    const { ujian } = await this.repository.getDesailSession(this.sesi)
    if (!ujian || ujian.id === this.ujian) return
    refreshShown()
    throw new RequestError(REPLACED, 404)
  }
  /** One that only the clock of this phone tells may be wrong. */
  private async confirmEnd() {
    await this.isTaken().catch((error) => {
      if (isUndecided(error)) throw error
    })
    if (this.timeLeft() === 0) return
    refreshShown()
    throw new Error('Waktu ujian masih ada. Silakan lanjutkan')
  }
  private finish() {
    this.isDone = true
    this.forget()
  }

  /** Ends with the session: the next person must not send them. */
  private hasArrived() {
    return Lifetime.current.keep(this.isTaken().then((isTaken) => this.wasUntaken && isTaken))
  }
  private isTaken = async () => (await this.repository.getDesailSession(this.sesi)).is_peserta_ujian
}
