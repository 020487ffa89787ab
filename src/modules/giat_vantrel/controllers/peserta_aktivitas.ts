import { when } from 'mobx'
import { isUndecided } from '@/services/repository/unanswered'
import type { PageQuery } from '@/state/list_pages'
import { placeIn } from '@/state/list_place'
import { observed } from '@/state/observed'
import { PagedList } from '@/state/paged_list'
import { Remote } from '@/state/remote'
import type { Subject } from '@/state/seen'
import { asSearched } from '@/utils/input_formatters'
import { MessageUtils } from '@/utils/message_utils'
import { cprint } from '@/utils/utility'
import type { PresensiPesertaGiatModel } from '../models/presensi_giat_model'
import type { GiatPresensiRepository } from '../services/giat_presensi_repository'

const SHOWN = 30
const MANY = 2000
/** More requests than this for one list would keep the phone and the back end busy for minutes. */
const REQUESTS = 10

/**
 * Those who follow an activity, up to ten thousand. The first of them show at once; all of them come to the phone
 * behind that, which then finds a name without the network. Where the back end gives only a few at a time, they stay
 * there.
 */
export class PesertaAktivitas {
  total = 0
  readonly list = new PagedList((query) => this.page(query), SHOWN)
  private readonly semua = new Remote(() => this.bacaSemua(), { isSteady: true })
  private turn = 0
  private isAtBackEnd = false
  private isReading = false
  /** How often something was saved here: what was asked for before does not know it. */
  private saved = 0

  constructor(
    private readonly repository: GiatPresensiRepository,
    /** Hears of each row that the back end answers, and when it was asked. */
    private readonly hear = (_: PresensiPesertaGiatModel, _askedAt: number) => {},
  ) {
    observed(this)
  }

  /** What the page begins with when it opens again. */
  remember() {
    return this.list.remember()
  }
  recall(rows: PresensiPesertaGiatModel[]) {
    this.list.recall(rows)
  }

  /** Asks again, also for what others have changed. */
  async segarkan() {
    const { semua, list } = this
    if (!semua.value) return list.refresh()
    this.bacaTerlihat()
    await semua.reload()
    if (semua.error) MessageUtils.failed(semua.error)
  }

  /** For decisions on all of them. Where they are too many for the phone, those in the list stand for them. */
  get seluruhnya(): Subject<PresensiPesertaGiatModel[]> {
    return this.semua.value ? this.semua : this.list
  }

  get isKosong() {
    return this.semua.value?.length === 0
  }

  /** What the latest answer says; nothing before it is here. */
  statusOf(id: number) {
    return this.hadir?.has(id)
  }
  get jumlahHadir() {
    return this.hadir?.size ?? 0
  }
  private get hadir() {
    const { value } = this.semua
    return value && new Set(value.filter(({ status }) => status).map(({ id }) => id))
  }

  /** The participant of this number, as the back end knows them now. Without an answer those on the phone count. */
  async cari(id: number, nama: string) {
    const isIt = (one: PresensiPesertaGiatModel) => one.id === id
    const known = this.semua.value?.find(isIt)
    try {
      // The card may write it otherwise, and without a name everybody is asked for.
      return (await this.baca(known?.nama || nama))?.find(isIt)
    } catch (error) {
      if (!known || !isUndecided(error)) throw error
      return known
    }
  }

  /** What has been saved shows at once; what others have saved comes behind it, for those in view. */
  tandai(statusOf = (_: number): boolean | undefined => undefined) {
    this.saved++
    this.catat(statusOf)
    if (this.isAtBackEnd) this.list.refresh()
    // An answer that was asked for before does not know it.
    else if (!this.semua.value || this.isReading) this.semua.reload()
    else this.bacaTerlihat()
  }

  private catat(statusOf: (id: number) => boolean | undefined) {
    const mark = (one: PresensiPesertaGiatModel) => ({ ...one, status: statusOf(one.id) ?? one.status })
    if (this.semua.value) this.semua.value = this.semua.value.map(mark)
    else this.list.rows = this.list.rows.map(mark)
  }

  private async bacaTerlihat() {
    const { saved } = this
    const page = Math.floor(placeIn(this.list).count / SHOWN) + 1
    try {
      const { rows } = await this.ask({ page, limit: SHOWN, keyword: this.list.keyword })
      if (saved !== this.saved) return
      const status = new Map(rows.map((one) => [one.id, one.status]))
      this.catat((id) => status.get(id))
    } catch (error) {
      cprint(error, { errorIn: 'bacaTerlihat' })
    }
  }

  private async page(query: PageQuery) {
    const { semua } = this
    const { page, limit, keyword } = query
    if (!semua.value) {
      const { rows } = await this.ask(query)
      semua.start()
      if (rows.length || !keyword) return rows
      // The back end may have looked at less than the phone does.
      await when(() => !!semua.value || !!semua.error || this.isAtBackEnd)
      if (this.isAtBackEnd) return rows
    }
    return this.matching(keyword).slice((page - 1) * limit, page * limit)
  }

  private matching(keyword: string) {
    const { value = [] } = this.semua
    const wanted = asSearched(keyword)
    const isWanted = ({ nama, nta }: PresensiPesertaGiatModel) =>
      asSearched(nama).includes(wanted) || nta.includes(wanted)
    return wanted ? value.filter(isWanted) : value
  }

  private async bacaSemua() {
    const turn = ++this.turn
    const isWanted = () => turn === this.turn
    this.isReading = true
    const all = await this.baca('', isWanted).finally(() => {
      if (isWanted()) this.isReading = false
    })
    // Some have joined or left since the list took its rows: it takes them anew once these are here.
    if ((all ?? this.semua.value) && isWanted()) setTimeout(this.list.refresh)
    return all
  }

  /** All of those with this name. A page may hold fewer than it was asked for, and not be the last. */
  private async baca(keyword: string, isWanted = () => true) {
    const all = new Map<number, PresensiPesertaGiatModel>()
    for (let page = 1, seen = 0; ; page++) {
      const { rows, counts } = await this.ask({ page, limit: MANY, keyword })
      for (const one of rows) all.set(one.id, one)
      seen += rows.length
      if (!rows.length || seen >= counts.total || !isWanted()) return [...all.values()]
      if (!keyword && counts.total > rows.length * REQUESTS) {
        this.isAtBackEnd = true
        return undefined
      }
    }
  }

  private async ask(query: PageQuery) {
    const askedAt = Date.now()
    const answer = await this.repository.getListPeserta(query)
    for (const one of answer.rows) this.hear(one, askedAt)
    if (!query.keyword) this.total = answer.counts.total
    return answer
  }
}
