/*
 * Keeps the place in a tree of reasons and carries out what is offered at its end. `choose` moves
 * `selected` one level down until a reason has no closer ones. `block` and `mute` then act on the
 * session, both through `ask`, which confirms first and goes back afterwards.
 */
import { session } from '@/controllers/user_controller'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { Nav } from '@/utils/navigation'
import type { ReportArg } from '../models/report_arg'
import type { ReportModel } from '../models/report_model'
import { ReportRepository } from '../services/report_repository'

/** Finds out, reason by reason, what is wrong with somebody, and offers to see less of that person. */
export class ReportController {
  readonly reportRepository = new ReportRepository()
  /**
   * Reads `reportRepository` while the object is built, so it must stay below that field.
   */
  readonly categories = new Remote(this.reportRepository.getReportCategory)
  selected?: ReportModel = undefined

  /**
   * Before the first choice this compares undefined with 0 and gives false, so the start never
   * counts as the end.
   */
  get isAtEnd() {
    return this.selected?.subCategory.length === 0
  }

  choose(category: ReportModel) {
    this.selected = category
  }

  block({ userId, userName }: ReportArg) {
    return ask(
      `Apakah Anda yakin ingin memblokir ${userName}`,
      () => session().blockUser(userId, true),
      `${userName} diblokir`,
    )
  }
  mute({ userId, userName }: ReportArg) {
    // Muting toggles: somebody on the list gets "bunyikan" and `false` is sent. Without a user
    // this is undefined, which counts as not muted.
    const isMuted = session().user?.silentPersonList.includes(userId)
    const verb = isMuted ? 'bunyikan' : 'bisukan'
    return ask(
      `Apakah Anda akan mem${verb} semua post dari ${userName}?`,
      () => session().muteUser(userId, !isMuted),
      `${userName} di${verb}`,
    )
  }
}

const ask = (subTitle: string, run: () => Promise<unknown>, success: string) =>
  runAction({ confirm: { title: 'Konfirmasi', subTitle, textButtonCancel: 'Batal' }, run, after: Nav.back, success })
