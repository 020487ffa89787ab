import { tapLightly } from '@/platform/haptics'
import { RequestError } from '@/services/repository/request'
import { explained, isRefusal, isUnanswered, isUndecided } from '@/services/repository/unanswered'
import { Lifetime } from '@/state/lifetime'
import { observed } from '@/state/observed'
import { type Action, runAction } from '@/state/run_action'
import { refreshShown } from '@/state/shown'
import { getTimeNow } from '@/utils/clock'
import { DateHelper } from '@/utils/date_helper'
import { DialogUtils } from '@/utils/dialog_utils'
import { KeptPlace } from '@/utils/kept_place'
import { memberIdOf } from '@/utils/member_id'
import { MessageUtils } from '@/utils/message_utils'
import { Nav } from '@/utils/navigation'
import { Preferences } from '@/utils/preferences'
import { SoundUtils, sayFailed } from '@/utils/sound_utils'

export type ScannedCard<M> = {
  /** The number of the member. */
  id: string
  /** What the camera has read. */
  code: string
  at: Date
  member?: M
  /** Whether the back end has said that the card counts here. */
  isChecked: boolean
  /** It was sent and may have arrived: that the back end knows it already is no reason to refuse it. */
  isSent: boolean
}

type Options<M> = {
  /** Names the list, with the activity it is for: under this name the phone keeps what has not been saved. */
  name: string
  /** Whose card it is. Throws what the person reads when the card does not count here. */
  find: (card: ScannedCard<M>) => Promise<M>
  nameOf: (member: M) => string
  /** Said before the name of a member whose card counts. */
  accepted?: string
  /** Where people walk past, cards that count are heard, too. */
  isHeard?: boolean
  /** Said of a card that is in the list already. */
  repeated?: string
  permission?: PermissionKey
  save: (cards: ScannedCard<M>[]) => Promise<unknown>
  success?: Action<unknown>['success']
}

/** What the camera makes of a card. It is `noted` while the back end has yet to say whose it is. */
type Answer = { kind: 'success' | 'noted' | 'failed'; text: string }

/** So soon the person hears that a card was read. */
const SOON = 300
/** The camera sees a card many times before it is taken away, and tells of it every three seconds. */
const AWAY = 4000
/** So many look-ups run together. More would wait for each other until they are given up. */
const AT_ONCE = 6

/** So many cards are refused one by one before all of them count as refused. */
const FEW = 3

const isSame = (one: string, other: string) => one === other || Number(one) === Number(other)

type List<M> = { cards: ScannedCard<M>[]; sending: Promise<void> }

/** What a page has sent may only be answered when the next one shows the same cards, and has read more. */
function listOf<M>(name: string) {
  const { held } = Lifetime.current
  const key = `scanned/${Preferences.getActor()}/${name}`
  const list = (held.get(key) as List<M> | undefined) ?? observed<List<M>>({ cards: [], sending: Promise.resolve() })
  held.set(key, list)
  return list
}

const cardOf = (code: string, at: Date, isSent = false) => ({
  id: memberIdOf(code),
  code,
  at,
  isChecked: false,
  isSent,
})

/** Who may ask about no card at all has learnt nothing about this one. */
const mayCount = (error: unknown) => isUndecided(error) || (error instanceof RequestError && error.status === 403)

type Refusal = { id: string; message: string }
const refusalText = (...refused: Refusal[]) => {
  const whose = refused.length > 1 ? `${refused.length} kartu` : `Kartu ${refused[0]?.id}`
  const reasons = new Set(refused.map(({ message }) => message))
  return `${whose} tidak dihitung: ${[...reasons].join(', ')}`
}

/** Cards that are scanned one after another and saved together. Each stays on the phone until the back end has it. */
export class ScannedCards<M> {
  private readonly list: List<M>
  answer?: Answer = undefined
  private readonly place: KeptPlace
  private isRecalled = false
  private readonly seen = new Map<string, number>()
  /** The number on the card that was read last. */
  private last = ''
  private readonly asked = new Map<string, Promise<M>>()
  private isOpen = false
  private isBehind = false

  constructor(private readonly options: Options<M>) {
    this.place = new KeptPlace((whose) => `MervosaBox.scanned/${whose}/${options.name}`)
    this.list = listOf(options.name)
    this.findKept()
    observed(this)
  }

  /** The newest first. */
  get cards() {
    return this.list.cards
  }
  set cards(cards) {
    this.list.cards = cards
  }

  /** Whose they are may only become known while cards are being read. */
  private findKept() {
    if (this.isRecalled || !this.place.isKnown) return
    this.isRecalled = true
    const kept: [string, string, boolean?][] = JSON.parse(this.place.read() ?? '[]')
    const before = kept.map(([code, at, isSent]) => cardOf(code, new Date(at), isSent))
    this.cards = [...this.cards, ...before.filter(({ id }) => !this.cards.some((card) => isSame(card.id, id)))]
  }

  /** For as long as a page shows them. What is answered later is asked again: another page may hold them by then. */
  open() {
    const session = Lifetime.current
    this.isOpen = true
    this.answer = undefined
    this.findKept()
    this.catchUp()
    return () => {
      this.isOpen = false
      if (!this.cards.length || session.isOver) return
      MessageUtils.general(`${this.cards.length} kartu belum terkirim. Buka lagi halaman ini untuk mengirimnya`)
    }
  }

  /** Asks again whose the cards are of which nobody has told. */
  private async catchUp() {
    const { refused, unsure } = await this.lookUpAll()
    this.isBehind = !!unsure
    // The bar under the camera speaks of the card before it.
    if (refused && this.isOpen) MessageUtils.failed(refused)
  }

  scan(code: string) {
    const id = memberIdOf(code)
    const isHeld = Date.now() - (this.seen.get(id) ?? 0) < AWAY
    this.seen.set(id, Date.now())
    if (isHeld) return
    this.last = id
    this.findKept()
    tapLightly()
    if (!Number(id)) return this.tell(id, 'failed', 'Kode ini bukan KTA')
    const known = this.cards.find((card) => isSame(card.id, id))
    if (known) return this.tell(id, 'failed', this.repeatedText(known))
    const card = cardOf(code, getTimeNow())
    this.keep([card, ...this.cards])
    this.answerTo(card)
  }

  /** What is left from another day has to be sent before the card counts today. */
  private repeatedText({ at }: ScannedCard<M>) {
    const { repeated = 'Pengguna sudah di scan' } = this.options
    const [day, today] = [at, getTimeNow()].map(DateHelper.simpleDate)
    return day === today ? repeated : `${repeated} pada ${day} dan belum terkirim`
  }

  /** The name of whose card it is, or its number until the back end has told. */
  ownerOf({ id, member }: ScannedCard<M>) {
    return member ? this.options.nameOf(member) : id
  }

  /** Whose card it was has walked on by now. */
  async remove(card: ScannedCard<M>) {
    const title = `Hapus ${this.ownerOf(card)}?`
    if (await DialogUtils.showConfirmDialog({ title, isRed: true })) this.drop(card.id)
  }

  save() {
    const { permission, success } = this.options
    return runAction({
      permission,
      run: this.sendInTurn,
      after() {
        SoundUtils.alertSuccess()
        tapLightly()
        Nav.back()
      },
      success,
      failure: sayFailed,
    })
  }

  /** The page before this one may still be sending some of them. */
  private sendInTurn() {
    const sent = this.list.sending.catch(() => {}).then(this.send)
    this.list.sending = sent
    return sent
  }

  /** What holds up single cards holds up no others. */
  private async send() {
    const { refused, unsure } = await this.lookUpAll()
    const sent = this.cards.filter(({ isChecked }) => isChecked).reverse()
    if (sent.length && !isUnanswered(unsure)) await this.sendChecked(sent)
    const unsent = unsure && this.cards.length > 0 && `${this.cards.length} kartu belum terkirim: ${unsure.message}`
    if (refused || unsent) throw new Error([refused, unsent].filter(Boolean).join('. '))
    if (!this.cards.length) return
    // The camera has gone on meanwhile. Only of a page that was left does nobody ask whose its cards are.
    if (!sent.length) throw new Error(`${this.cards.length} kartu belum terkirim`)
    await this.send()
  }

  private async sendChecked(sent: ScannedCard<M>[], tally = { taken: 0, refused: 0 }): Promise<void> {
    // They are other objects once somebody has told whose they are.
    const ids = sent.map(({ id }) => id)
    try {
      await this.options.save(sent)
      tally.taken++
    } catch (error) {
      // A back end that stumbles once more may do so over a single card.
      const isStuck = (error as RequestError).status === 500 && sent.every(({ isSent }) => isSent)
      const isNo = isStuck || (isRefusal(error) && !mayCount(error))
      // One card that is refused holds up all that are sent with it. Where none is taken, it is not the cards.
      if (isNo && sent.length > 1 && (tally.taken || tally.refused < FEW)) return this.sendHalves(sent, tally)
      if (isNo) tally.refused++
      // Before they are sent again, the back end says which still count.
      const isLost = isUnanswered(error)
      const isChecked = !isLost && mayCount(error)
      const again = (card: ScannedCard<M>) => ({ ...card, isChecked, isSent: card.isSent || !isRefusal(error) })
      this.keep(this.cards.map((card) => (ids.includes(card.id) ? again(card) : card)))
      if (!isLost) throw error
      refreshShown()
      throw new Error('Koneksi terputus. Kartu masih tersimpan di ponsel ini, silahkan coba lagi')
    }
    this.keep(this.cards.filter(({ id }) => !ids.includes(id)))
  }

  private async sendHalves(sent: ScannedCard<M>[], tally: { taken: number; refused: number }) {
    const middle = Math.ceil(sent.length / 2)
    const errors: Error[] = []
    for (const half of [sent.slice(0, middle), sent.slice(middle)])
      await this.sendChecked(half, tally).catch((error) => errors.push(error))
    if (errors[0]) throw errors[0]
  }

  private async answerTo(card: ScannedCard<M>) {
    const { id } = card
    let isNoted = false
    const note = () => {
      isNoted = true
      this.tell(id, 'noted', `Kartu ${id} dicatat`)
    }
    const timer = setTimeout(note, SOON)
    try {
      const member = await this.check(card)
      const { accepted, nameOf } = this.options
      this.tell(id, 'success', [accepted, nameOf(member)].filter(Boolean).join(': '), isNoted)
      // Somebody answers again: that is the time to ask for those who came before.
      if (this.isBehind) this.catchUp()
    } catch (error) {
      this.isBehind ||= mayCount(error)
      if (!isUndecided(error)) this.tell(id, 'failed', explained(error).message)
      else if (!isNoted) note()
    } finally {
      clearTimeout(timer)
    }
  }

  /** Whoever wants to know it while somebody asks waits for the same answer. */
  private check(card: ScannedCard<M>) {
    const asked = this.asked.get(card.id) ?? this.ask(card).finally(() => this.asked.delete(card.id))
    this.asked.set(card.id, asked)
    return asked
  }

  /** A card that does not count here leaves the list; one for which nobody has answered stays. */
  private async ask(card: ScannedCard<M>) {
    try {
      const member = await this.options.find(card)
      this.cards = this.cards.map((one) => (one.id === card.id ? { ...one, member, isChecked: true } : one))
      return member
    } catch (error) {
      if (!mayCount(error) && this.isOpen) this.drop(card.id)
      throw error
    }
  }

  /** Why cards have left the list, and why others wait. */
  private async lookUpAll() {
    const seen = new Set<string>()
    const refused: Refusal[] = []
    const unsure: Error[] = []
    const lookUpNext = async (): Promise<void> => {
      const card = this.cards.find(({ id, isChecked }) => !isChecked && !seen.has(id))
      if (!card || !this.isOpen || unsure.some(isUnanswered)) return
      seen.add(card.id)
      await this.check(card).catch((error) => {
        if (mayCount(error)) unsure.push(error)
        else refused.push({ id: card.id, message: error.message })
      })
      return lookUpNext()
    }
    await Promise.all(Array.from({ length: AT_ONCE }, lookUpNext))
    const text = refused.length ? refusalText(...refused) : undefined
    return { refused: text, unsure: unsure.find(isUnanswered) ?? unsure[0] }
  }

  private drop(id: string) {
    this.keep(this.cards.filter((card) => card.id !== id))
  }

  private keep(cards: ScannedCard<M>[]) {
    this.cards = cards
    if (cards.length) this.place.write(JSON.stringify(cards.map(({ code, at, isSent }) => [code, at, isSent])))
    else this.place.clear()
  }

  /** The bar speaks of the card that was read last, also when one before it is answered later. */
  private tell(id: string, kind: Answer['kind'], text: string, wasHeard = false) {
    if (!this.isOpen) return
    if (id === this.last) this.answer = { kind, text }
    else if (kind === 'failed') MessageUtils.failed(refusalText({ id, message: text }))
    if (kind === 'failed') SoundUtils.alertFailed()
    else if (this.options.isHeard && !wasHeard) SoundUtils.alertSuccess()
  }
}
