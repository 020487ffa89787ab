import { isRefusal } from '@/services/repository/unanswered'
import { Choices } from '@/state/choices'
import { CountedList } from '@/state/counted_list'
import { allPages, type PageQuery } from '@/state/list_pages'
import { Controllers } from '@/state/registry'
import { runAction } from '@/state/run_action'
import { Seen } from '@/state/seen'
import type { DetailMeetModel } from '../models/meet_model'
import { HADIR, type MemberPresenceModel } from '../models/member_presence_model'
import { PresenceRepository } from '../services/presence_repository'
import { DetailMeetController } from './detail_meet_controller'
import { gagal } from './gagal'

const told = { success: 'Berhasil Simpan Presensi', failure: gagal('Gagal Simpan Presensi') }

const reasons = ['Sakit', 'Izin', 'Alpa'] as const

/** How many more are missing than at that time. Colleagues record members far down the list, too: the numbers tell of all. */
const moreMissing =
  ({ summarise: before }: DetailMeetModel) =>
  ({ summarise }: DetailMeetModel) =>
    reasons.filter((reason) => (summarise?.[reason] ?? 0) > (before?.[reason] ?? 0))

/** Who came to a meeting, member by member. */
export class ListPresenceController {
  private readonly repository = new PresenceRepository()
  readonly members = new CountedList<MemberPresenceModel, { total: number }>((query) => this.load(query))
  /** Also for those whom a search hides. */
  readonly chosen = new Choices<string>()

  constructor(private readonly meet: number) {}

  statusOf({ id, status_hadir }: MemberPresenceModel) {
    return this.chosen.get(id) ?? status_hadir
  }
  /** Also what the row shows: a colleague may have recorded something else since. */
  choose({ id }: MemberPresenceModel, status: string) {
    this.chosen.choose(id, status)
  }

  /** Names only those who were changed: what others record at the same time stays. */
  onPostPresence() {
    return runAction({
      run: () => this.chosen.send(this.send),
      after: (sent) => this.mark(({ id }) => sent.get(id)),
      ...told,
    })
  }

  private async send(statuses: Map<number, string>): Promise<Map<number, string>> {
    const written = [...statuses].map(([anggota_id, status]) => ({ anggota_id, status }))
    try {
      await this.repository.postListPresence(this.meet, written)
      return statuses
    } catch (error) {
      if (!isRefusal(error)) throw error
      // Somebody who has left the class meanwhile would keep all others from being recorded.
      const load = async (query: PageQuery) => (await this.repository.getListMemberPresence(this.meet, query)).rows
      const members = new Set((await allPages(load)).map(({ id }) => id))
      const left = new Map([...statuses].filter(([id]) => members.has(id)))
      if (left.size === statuses.size) throw error
      this.chosen.forget([...statuses.keys()].filter((id) => !members.has(id)))
      if (!left.size) throw error
      return this.send(left)
    }
  }

  onPostAllPresence() {
    const { detailMeet } = Controllers.find(DetailMeetController, this.meet)
    const missing = reasons.reduce((sum, reason) => sum + (detailMeet.value?.summarise?.[reason] ?? 0), 0)
    const others = missing ? `\n${missing} anggota yang tercatat tidak hadir ikut menjadi hadir.` : ''
    return runAction({
      about: new Seen(detailMeet, detailMeet.value && moreMissing(detailMeet.value)),
      confirm: {
        title: 'Presensi Hadir Semua',
        subTitle: `Yakin untuk presensi hadir semua?${others}`,
        textButtonConfirm: 'Yakin',
        textButtonCancel: 'Batal',
      },
      run: () => this.repository.postBulkAllPresence(this.meet),
      after: () => {
        this.chosen.settleAll(HADIR)
        this.mark(() => HADIR)
      },
      ...told,
    })
  }

  /** Others may have recorded the same, and a save without an answer may have arrived. Either settles it. */
  private async load(query: PageQuery) {
    const askedAt = Date.now()
    const page = await this.repository.getListMemberPresence(this.meet, query)
    for (const { id, status_hadir } of page.rows) this.chosen.settle(id, status_hadir, askedAt)
    return page
  }

  /** What was recorded shows at once, also far down the list. */
  mark(statusOf: (member: MemberPresenceModel) => string | undefined) {
    const { list } = this.members
    list.rows = list.rows.map((row) => ({ ...row, status_hadir: statusOf(row) ?? row.status_hadir }))
  }
}
