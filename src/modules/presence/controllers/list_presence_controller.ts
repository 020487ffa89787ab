import { CountedList } from '@/state/counted_list'
import type { PageQuery } from '@/state/paged_list'
import { runAction } from '@/state/run_action'
import { refreshShown } from '@/state/shown'
import { HADIR, type MemberPresenceModel } from '../models/member_presence_model'
import { PresenceRepository } from '../services/presence_repository'
import { gagal } from './gagal'

const told = { success: 'Berhasil Simpan Presensi', failure: gagal('Gagal Simpan Presensi') }

/** Who came to a meeting, member by member. */
export class ListPresenceController {
  private readonly repository = new PresenceRepository()
  readonly members = new CountedList<MemberPresenceModel, { total: number }>((query) => this.load(query))
  /** What has been chosen for members, by their numbers, until it is saved: also for those whom a search hides. */
  readonly chosen = new Map<number, string>()

  constructor(private readonly meet: number) {}

  statusOf({ id, status_hadir }: MemberPresenceModel) {
    return this.chosen.get(id) ?? status_hadir
  }
  choose({ id, status_hadir }: MemberPresenceModel, status: string) {
    if (status === status_hadir) this.chosen.delete(id)
    else this.chosen.set(id, status)
  }

  /** Names only those who were changed: what others record at the same time stays. */
  onPostPresence() {
    const { repository, meet } = this
    const sent = new Map(this.chosen)
    return runAction({
      run: () =>
        repository.postListPresence(
          meet,
          [...sent].map(([anggota_id, status]) => ({ anggota_id, status })),
        ),
      after: () => this.mark(({ id }) => sent.get(id)),
      ...told,
    })
  }

  onPostAllPresence() {
    return runAction({
      confirm: {
        title: 'Presensi Hadir Semua',
        subTitle: 'Yakin untuk presensi hadir semua?',
        textButtonConfirm: 'Yakin',
        textButtonCancel: 'Batal',
      },
      run: () => this.repository.postBulkAllPresence(this.meet),
      after: () => this.mark(() => HADIR),
      ...told,
    })
  }

  /**
   * Others may have recorded the same, and a save without an answer may have arrived. Either settles it: what somebody
   * records after that is newer than the choice.
   */
  private async load(query: PageQuery) {
    const page = await this.repository.getListMemberPresence(this.meet, query)
    for (const { id, status_hadir } of page.rows) if (this.chosen.get(id) === status_hadir) this.chosen.delete(id)
    return page
  }

  private mark(statusOf: (member: MemberPresenceModel) => string | undefined) {
    const { list } = this.members
    list.rows = list.rows.map((row) => ({ ...row, status_hadir: statusOf(row) ?? row.status_hadir }))
    this.chosen.clear()
    refreshShown()
  }
}
