import { observed } from '@/utils/observed'
import { PagedList, type PageQuery } from '@/utils/paged_list'
import { cprint } from '@/utils/utility'
import type { PresensiPesertaGiatModel } from '../models/presensi_giat_model'
import type { GiatPresensiRepository } from '../services/giat_presensi_repository'

const SHOWN = 30
const MANY = 2000

/**
 * Those who follow an activity, up to ten thousand. The first of them show at once; all of them come to the phone
 * behind that, which then finds a name without the network.
 */
export class PesertaAktivitas {
  total = 0
  readonly list = new PagedList((query) => this.page(query), SHOWN)
  private semua?: PresensiPesertaGiatModel[] = undefined
  private turn = 0

  constructor(private readonly repository: GiatPresensiRepository) {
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
  segarkan() {
    this.lupakan()
    return this.list.reload()
  }
  lupakan() {
    this.turn++
    this.semua = undefined
  }

  /** The participant of this number, who may have come after the others were loaded. */
  async cari(id: number, nama: string) {
    const find = (rows: PresensiPesertaGiatModel[] = []) => rows.find((one) => one.id === id)
    let found = find(this.semua)
    if (!found)
      await this.readPages(nama, (rows) => {
        found = find(rows)
        return !found
      })
    return found
  }

  /** What has been saved shows at once, in every row that is here. */
  tandai(statusOf: (id: number) => boolean | undefined) {
    const mark = (one: PresensiPesertaGiatModel) => {
      const status = statusOf(one.id) ?? one.status
      return status === one.status ? one : { ...one, status }
    }
    this.list.rows = this.list.rows.map(mark)
    if (this.semua) this.semua = this.semua.map(mark)
    else this.loadAll()
  }

  private async page(query: PageQuery) {
    const { page, limit, keyword } = query
    if (this.semua) return this.matching(keyword).slice((page - 1) * limit, page * limit)
    const { rows, counts } = await this.repository.getListPeserta(query)
    if (page === 1 && !keyword) {
      this.total = counts.total
      this.loadAll()
    }
    return rows
  }

  private matching(keyword: string) {
    const wanted = keyword.trim().toLowerCase()
    const isWanted = ({ nama, nta }: PresensiPesertaGiatModel) =>
      nama.toLowerCase().includes(wanted) || nta.includes(wanted)
    return (wanted ? this.semua?.filter(isWanted) : this.semua) ?? []
  }

  /** Without an answer the back end goes on to look for the names. */
  private async loadAll() {
    const turn = ++this.turn
    const all = new Map<number, PresensiPesertaGiatModel>()
    const hold = (rows: PresensiPesertaGiatModel[]) => {
      for (const one of rows) all.set(one.id, one)
      return turn === this.turn
    }
    try {
      await this.readPages('', hold)
    } catch (error) {
      return cprint(error, { warningIn: 'loadAll' })
    }
    if (turn !== this.turn) return
    this.semua = [...all.values()]
    // The back end may have looked at less than the phone does.
    if (this.list.keyword) this.list.reload()
  }

  /** Goes on for as long as `see` wants more. A page may hold fewer than it was asked for, and not be the last. */
  private async readPages(keyword: string, see: (rows: PresensiPesertaGiatModel[]) => boolean) {
    let seen = 0
    for (let page = 1; ; page++) {
      const { rows, counts } = await this.repository.getListPeserta({ page, limit: MANY, keyword })
      seen += rows.length
      if (!see(rows) || !rows.length || seen >= counts.total) return
    }
  }
}
