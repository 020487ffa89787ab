import { Nav } from '@/utils/navigation'
import { PagedList } from '@/utils/paged_list'
import { Remote } from '@/utils/remote'
import { runAction } from '@/utils/run_action'
import { SavedOnce } from '@/utils/saved_once'
import { SoundUtils } from '@/utils/sound_utils'
import type { Reply } from '../models/evaluasi_giat_model'
import { EvaluasiGiatRepository } from '../services/evaluasi_giat_repository'

/** What participants think of an event: each sees their own, its organisers see all. */
export class GiatEvaluasiController {
  private readonly repository = new EvaluasiGiatRepository()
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
  private saved = this.satuBalasan()

  constructor(private readonly id: number) {}

  get isWritten() {
    return !!this.balasan.trim()
  }
  tulis(balasan: string) {
    this.balasan = balasan
  }
  replyEvaluasi() {
    return runAction({
      run: () => this.saved.save(this.balasan.trim()),
      after: () => {
        this.balasan = ''
        this.saved = this.satuBalasan()
        this.detailEvaluasi.reload()
      },
    })
  }
  /** Found again by its text: it cannot be changed, so that other words are another answer. */
  private satuBalasan() {
    const create = (text: string) => this.repository.saveReply(this.id, text)
    return new SavedOnce<string, string>(undefined, {
      create,
      edit: async (sent, text) => text === sent || create(text),
      find: async (text, since) => {
        const { replies } = await this.repository.getDetailEvaluasi(this.id)
        return replies.find((one) => one.deskripsi === text && !!one.created_at && one.created_at >= since)?.deskripsi
      },
    })
  }
  deleteReply({ id }: Reply) {
    return runAction({
      confirm: { title: 'Apakah yakin ingin menghapus balasan ini?', isRed: true },
      run: () => this.repository.deleteReply(id),
      after: this.detailEvaluasi.reload,
    })
  }

  hapus() {
    return deleteEvaluasi(this.id, Nav.back)
  }
}

export const deleteEvaluasi = (id: number, after: () => void) =>
  runAction({
    confirm: {
      title: 'Apakah yakin ingin menghapus evaluasi ini?',
      textButtonConfirm: 'Konfirmasi',
      textButtonCancel: 'Batal',
      isRed: true,
    },
    run: () => new EvaluasiGiatRepository().deleteEvaluasi(id),
    after() {
      SoundUtils.alertSuccess()
      after()
    },
    success: { message: 'Evaluasi dihapus' },
  })
