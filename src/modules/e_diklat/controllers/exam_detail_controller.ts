/*
 * Holds the participants of a session's exam and turns the display of its result on or off for
 * them. The switch asks for confirmation, then changes the session held by the shared
 * `DetailSessionController`, so that pages reading it follow along.
 */
import { DirectoryAsset } from '@/constants/directory_asset'
import { CountedList } from '@/state/counted_list'
import { flip } from '@/state/flip'
import { Controllers } from '@/state/registry'
import { refreshShown } from '@/state/shown'
import { DialogUtils } from '@/utils/dialog_utils'
import type { Counts, ParticipantModel } from '../models/participant_model'
import { EdiklatRepository } from '../services/e_diklat_repository'
import { DetailSessionController } from './detail_session_controller'

/** The exam of a session, for those who run it. */
export class ExamDetailController {
  private readonly repository = new EdiklatRepository()
  readonly people = new CountedList<ParticipantModel, Counts>((query) =>
    this.repository.getExamListUser(this.sesi, query),
  )

  constructor(private readonly sesi: number) {}

  /** The endpoint only turns it round: after a lost answer a second try must not undo the first. */
  async updateShowScore(isShown: boolean) {
    // `isShown` is the present state, not the wish: true means that the result is to be hidden.
    const wanted = !isShown
    const answer = await DialogUtils.showConfirmDialog({
      title: wanted ? 'Tampilkan Hasil' : 'Sembunyikan Hasil',
      subTitle: `Apakah yakin ingin ${wanted ? 'menampilkan' : 'menyembunyikan'} hasil ujian kepada peserta?`,
      textButtonConfirm: wanted ? 'Tampilkan' : 'Sembunyikan',
      textButtonCancel: 'Batal',
    })
    if (!answer) return
    const { detailSession } = Controllers.find(DetailSessionController, this.sesi)
    // Reads the back end afresh, since the held session may be older. A session without `ujian`
    // counts as not shown.
    const ask = async () => !!(await this.repository.getDesailSession(this.sesi)).ujian?.is_view_hasil
    const held = await flip(
      {
        key: `hasil-ujian/${this.sesi}`,
        isOn: () => !!detailSession.value?.ujian?.is_view_hasil,
        // Puts a copy in place of the held session; without a loaded exam it does nothing.
        show(is_view_hasil) {
          const { value } = detailSession
          if (value?.ujian) detailSession.value = { ...value, ujian: { ...value.ujian, is_view_hasil } }
        },
        send: async (value) => {
          if ((await ask()) !== value) await this.repository.updateShowScore(this.sesi)
        },
        ask,
      },
      wanted,
    )
    refreshShown()
    // Success is announced only if the state that `flip` returns is the one asked for.
    if (held === wanted)
      return DialogUtils.showInfoDialog({
        message: wanted ? 'Hasil di Tampilkan' : 'Hasil di Sembunyikan',
        image: DirectoryAsset.infoSuccess,
      })
  }
}
