import { Remote } from '@/state/remote'
import { isAllowed, runAction } from '@/state/run_action'
import { asSearched } from '@/utils/input_formatters'
import { LoadingUtils } from '@/utils/loader'
import { MessageUtils } from '@/utils/message_utils'
import { Nav } from '@/utils/navigation'
import type { GamePlayModel } from '../models/game_model'
import { GameRepository } from '../services/game_repository'

const TRIES = 3

/** Begins a level from its first question, or where it was left. */
export async function playLevel(levelId: string, levelNumber: string) {
  // The play before ends with this. Where it is over already, nobody has to hear of a failure.
  await LoadingUtils.during(() => new GameRepository().finishGame(levelId).catch(() => undefined))
  return Nav.to('/game-play-page', { levelId, levelNumber, isReplay: false })
}

/** One level, question by question. */
export class GamePlayController {
  private readonly repository = new GameRepository()
  /** All questions of the level. Which of them are played, and in which order, stays as it was at the start. */
  readonly listQuiz = new Remote(() => this.getListQuiz(), { isOnce: true })
  private open: GamePlayModel[] = []
  private place = 0
  benar = 0
  remainingTries = TRIES
  typedAnswer = ''
  /** The answer was right, but has not reached the back end. */
  isUnsent = false

  constructor(
    private readonly levelId: string,
    private readonly isReplay: boolean,
  ) {}

  /** The question on screen, until all are decided. */
  get currentQuiz() {
    return this.open[this.place]
  }
  get countQuizAll() {
    return this.listQuiz.value?.length ?? 0
  }
  get currentNumber() {
    return this.countQuizAll - this.open.length + this.place + 1
  }
  get salah() {
    return this.currentNumber - 1 - this.benar
  }

  async sumitJawaban(answer: string) {
    const { currentQuiz } = this
    // Fast fingers type on after the last try.
    if (!currentQuiz || !this.remainingTries) return
    if (!isAllowed('create-update-jawaban-game')) return
    const typed = answer.toLowerCase()
    // The keyboard's own key sends the word once more that the last letter has sent.
    if (typed === this.typedAnswer) return
    this.typedAnswer = typed
    const isRight = asSearched(typed) === asSearched(currentQuiz.jawaban)
    MessageUtils.judge(isRight)
    if (isRight) return this.submitSoal(true)
    this.remainingTries--
  }

  /** The same answer sent twice counts once. */
  async submitSoal(isRight: boolean) {
    const { currentQuiz } = this
    if (!currentQuiz) return
    await runAction({
      isStep: true,
      permission: 'create-update-jawaban-game',
      run: () => this.repository.postJawaban(currentQuiz, this.typedAnswer, isRight),
      after: () => this.next(isRight),
    })
    this.isUnsent = isRight && this.currentQuiz === currentQuiz
  }

  private next(isRight: boolean) {
    if (isRight) this.benar++
    this.place++
    this.remainingTries = TRIES
    this.typedAnswer = ''
  }

  private async getListQuiz() {
    const all = await this.repository.getGamePlay(this.levelId)
    // Phones leave blanks behind the words of the answers that members propose. Nobody can type one that is empty.
    const tidy = (text: string) => text.trim().replace(/\s+/g, ' ')
    const quiz = all.map((one) => ({ ...one, jawaban: tidy(one.jawaban) })).filter(({ jawaban }) => jawaban)
    this.open = this.isReplay ? quiz : quiz.filter(({ status_final }) => !['0', '1'].includes(status_final))
    this.benar = this.isReplay ? 0 : quiz.filter(({ status_final }) => status_final === '1').length
    return quiz
  }
}
