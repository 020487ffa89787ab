/*
 * Lists the evaluations of an event, shows one of them with its replies, and lets replies be
 * written and evaluations or replies be deleted. The detail is a Remote, which is also handed to
 * deleteEvaluasi as what the person has been shown. A reply goes from balasan, trimmed, through
 * SavedOnce to the repository, and balasan is emptied after that.
 */
import { PagedList } from '@/state/paged_list'
import { Remote } from '@/state/remote'
import { type Action, runAction } from '@/state/run_action'
import { isAsSent, SavedOnce } from '@/state/saved_once'
import { Nav } from '@/utils/navigation'
import { SoundUtils } from '@/utils/sound_utils'
import type { Reply } from '../models/evaluasi_giat_model'
import { EvaluasiGiatRepository } from '../services/evaluasi_giat_repository'

/** What participants think of an event: each sees their own, its organisers see all. */
export class GiatEvaluasiController {
  private readonly repository = new EvaluasiGiatRepository()
  /**
   * The arrow function reads isGiat, acara and peserta when it is called, not while this field is
   * being set up.
   */
  readonly listEvaluasi = new PagedList((query) =>
    this.repository.getListEvaluasi(this.isGiat, this.acara, this.peserta, query),
  )

  constructor(
    private readonly acara: number,
    private readonly isGiat: boolean,
    private readonly peserta?: number,
  ) {}
}

/** One evaluation and what organisers have answered. */
export class DetailEvaluasiController {
  private readonly repository = new EvaluasiGiatRepository()
  readonly detailEvaluasi = new Remote(() => this.repository.getDetailEvaluasi(this.id))
  /** What an organiser is writing. */
  balasan = ''
  private readonly terkirim = new SavedOnce<string, number>(undefined, {
    create: (text) => this.repository.saveReply(this.id, text),
    // None can be changed: other words are another one.
    wish: (text) => text,
    // Looks for the reply among the stored ones by its text and its time. The time rules out an
    // older reply with the same words, and one without created_at is never taken for it.
    findNew: async (text, since) => {
      const { replies } = await this.repository.getDetailEvaluasi(this.id)
      const isIt = (one: Reply) => isAsSent(one, { deskripsi: text }) && !!one.created_at && one.created_at >= since
      return replies.filter(isIt).map(({ id }) => id)
    },
  })

  constructor(private readonly id: number) {}

  get isWritten() {
    return !!this.balasan.trim()
  }
  /**
   * Blanks alone count as nothing written and give undefined; " ok " comes back as typed, blanks
   * included.
   */
  get written() {
    return this.isWritten ? this.balasan : undefined
  }
  resume(balasan: string) {
    this.balasan = balasan
  }
  tulis(balasan: string) {
    this.balasan = balasan
  }
  replyEvaluasi() {
    // Taken once, before runAction, so that what is typed later does not change the text being
    // sent.
    const text = this.balasan.trim()
    return runAction({
      run: () => this.terkirim.save(text),
      after: () => {
        this.balasan = ''
      },
      success: () => this.terkirim.close(),
    })
  }
  deleteReply({ id }: Reply) {
    return runAction({
      confirm: { title: 'Apakah yakin ingin menghapus balasan ini?', isRed: true },
      run: () => this.repository.deleteReply(id),
    })
  }

  hapus() {
    return deleteEvaluasi(this.id, this.detailEvaluasi, Nav.back)
  }
}

/** `about`: as it is shown, since its participant may change it. */
export const deleteEvaluasi = (id: number, about: Action<unknown>['about'], after: () => void) =>
  runAction({
    about,
    confirm: {
      title: 'Apakah yakin ingin menghapus evaluasi ini?',
      textButtonConfirm: 'Konfirmasi',
      textButtonCancel: 'Batal',
      isRed: true,
    },
    run: () => new EvaluasiGiatRepository().deleteEvaluasi(id),
    // Runs the caller's own step after the sound; for the detail page that step is Nav.back.
    after() {
      SoundUtils.alertSuccess()
      after()
    },
    success: { message: 'Evaluasi dihapus' },
  })
