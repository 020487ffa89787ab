import { store } from '@/platform/store'
import { RequestError } from '@/services/repository/request'
import { isUnanswered } from '@/services/repository/unanswered'
import { getTimeNow } from '@/utils/clock'
import { memberIdOf } from '@/utils/member_id'
import { observed } from '@/utils/observed'
import { Preferences } from '@/utils/preferences'
import { runAction } from '@/utils/run_action'
import { SoundUtils } from '@/utils/sound_utils'

export type ScannedCard<M> = {
  /** The number of the member. */
  id: string
  at: Date
  member?: M
  /** Whether the back end has said that the card counts here. */
  isChecked: boolean
}

type Options<M> = {
  /** Names the list, with the activity it is for: under this name the phone keeps what has not been saved. */
  name: string
  /** The member of this number. Throws what the person reads when the card does not count here. */
  find: (memberId: string) => Promise<M>
  nameOf: (member: M) => string
  /** Said of a card that is in the list already. */
  repeated?: string
  permission?: string
  save: (cards: ScannedCard<M>[]) => Promise<unknown>
  /** What follows a success: show the change, leave the page. */
  after?: () => void
  success?: string
}

/** What the camera makes of a card. It is `noted` while the back end has yet to say whose it is. */
type Answer = { kind: 'success' | 'noted' | 'failed'; text: string }

/** So soon the person hears that a card was read. */
const SOON = 300
/** The camera sees a card many times before it is taken away. */
const AWAY = 2500

const isSame = (one: string, other: string) => one === other || Number(one) === Number(other)

/** A back end in trouble, or one that asks who is there, has said nothing about the card either. */
const isUndecided = (error: unknown) =>
  isUnanswered(error) || (error instanceof RequestError && [401, 403, 408, 429, 500].includes(error.status ?? 0))

/** Cards that are scanned one after another and saved together. Each stays on the phone until the back end has it. */
export class ScannedCards<M> {
  /** The newest first. */
  cards: ScannedCard<M>[] = []
  answer?: Answer = undefined
  /** The next person on this phone has another place. */
  private readonly place: string
  private readonly seen = new Map<string, number>()

  constructor(private readonly options: Options<M>) {
    this.place = `MervosaBox.scanned/${Preferences.getUserId()}/${options.name}`
    this.cards = JSON.parse(store.getItem(this.place) ?? '[]').map(([id, at]: [string, string]) => ({
      id,
      at: new Date(at),
      isChecked: false,
    }))
    observed(this)
  }

  /** Asks again whose the cards are that were left unsaved. */
  async start() {
    try {
      await this.checkAll()
    } catch (error) {
      if (!isUndecided(error)) this.tell('failed', (error as Error).message)
    }
  }

  scan(code: string) {
    const id = memberIdOf(code)
    const isHeld = Date.now() - (this.seen.get(id) ?? 0) < AWAY
    this.seen.set(id, Date.now())
    if (isHeld) return
    if (this.cards.some((card) => isSame(card.id, id))) {
      return this.tell('failed', this.options.repeated ?? 'Anggota sudah di scan')
    }
    const card = { id, at: getTimeNow(), isChecked: false }
    this.keep([card, ...this.cards])
    this.answerTo(card)
  }

  remove({ id }: ScannedCard<M>) {
    this.keep(this.cards.filter((card) => card.id !== id))
  }

  save() {
    const { permission, after, success } = this.options
    return runAction({ permission, run: this.send, after, success })
  }

  private async send() {
    await this.checkAll()
    const sent = this.cards
    try {
      await this.options.save(sent)
    } catch (error) {
      // They may have arrived all the same: before they are sent again, the back end says which still count.
      if (isUnanswered(error)) this.cards = this.cards.map((card) => ({ ...card, isChecked: false }))
      throw error
    }
    this.keep(this.cards.filter((card) => !sent.includes(card)))
  }

  private async answerTo(card: ScannedCard<M>) {
    let isNoted = false
    const note = () => {
      isNoted = true
      this.tell('noted', `Kartu ${card.id} dicatat`)
    }
    const timer = setTimeout(note, SOON)
    try {
      const member = await this.check(card)
      this.tell('success', this.options.nameOf(member), isNoted)
    } catch (error) {
      if (!isUndecided(error)) this.tell('failed', (error as Error).message)
      else if (!isNoted) note()
    } finally {
      clearTimeout(timer)
    }
  }

  /** A card that does not count here leaves the list; one for which nobody has answered stays. */
  private async check(card: ScannedCard<M>) {
    try {
      const member = await this.options.find(card.id)
      this.cards = this.cards.map((one) => (one.id === card.id ? { ...one, member, isChecked: true } : one))
      return member
    } catch (error) {
      if (!isUndecided(error)) this.remove(card)
      throw error
    }
  }

  private async checkAll() {
    const unchecked = this.cards.filter(({ isChecked }) => !isChecked)
    const failures: Error[] = []
    await Promise.all(unchecked.map((card) => this.check(card).catch((error) => failures.push(error))))
    const [failure] = failures
    if (!failure) return
    const unanswered = failures.find(isUndecided)
    throw unanswered ?? new Error(`${failures.length} kartu tidak dihitung: ${failure.message}`)
  }

  private keep(cards: ScannedCard<M>[]) {
    this.cards = cards
    if (cards.length) store.setItem(this.place, JSON.stringify(cards.map(({ id, at }) => [id, at])))
    else store.removeItem(this.place)
  }

  private tell(kind: Answer['kind'], text: string, isQuiet = false) {
    this.answer = { kind, text }
    if (isQuiet) return
    if (kind === 'failed') SoundUtils.alertFailed()
    else SoundUtils.alertSuccess()
  }
}
