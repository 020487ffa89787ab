/*
 * Loads one proposal, gathers the ticked requirements and a written consideration, and sends them
 * with one of three verdicts. Approval is refused before the confirmation as long as fewer
 * requirements are ticked than the award has; the other two verdicts go out with whatever is
 * ticked. The proposal also decides whether the person may give a verdict at all, through the date
 * that their council has left on it.
 */
import { DirectoryAsset } from '@/constants/directory_asset'
import { Field, Form, needed } from '@/state/form'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { Ticks } from '@/state/ticks'
import { MessageUtils } from '@/utils/message_utils'
import { Nav } from '@/utils/navigation'
import type { DetailPengajuanModel } from '../models/detail_pengajuan_model'
import type { TmDataSyaratPenghargaan } from '../models/penghargaan_model'
import { ownCouncil } from '../rights'
import { type Verdict, ZemkaRepository } from '../services/zemka_repository'

/**
 * The keys are the verdicts as the repository takes them. `question` is put into the middle of the
 * confirmation sentence, so it starts in lower case and has no question mark of its own.
 */
const verdicts = {
  approved: { question: 'menyetujui pengajuan ini', done: 'Berhasil Disetujui' },
  rejected: { question: 'menolak pengajuan ini', done: 'Pengajuan Ditolak' },
  'need-pertimbangan': { question: 'pengajuan ini masih perlu dipertimbangkan', done: 'Pengajuan Butuh Pertimbangan' },
}

/** One proposal, and what the honour council of the person says to it. */
export class DataCheckMemberController {
  private readonly repository = new ZemkaRepository()
  /**
   * The id is read when the loader runs, by which time the constructor has set it.
   */
  readonly pengajuan = new Remote(() => this.repository.getDetailPengajuan(this.id), { isOnce: true })
  /** What is met of the award's requirements. */
  readonly syarat = new Ticks<TmDataSyaratPenghargaan>()
  /** Stays while somebody goes back to tick off what is missing. */
  readonly form = new Form(
    { catatan: new Field('Pertimbangan/Rekomendasi Dewan Kehormatan', '', needed('Pertimbangan wajib diisi')) },
    { isFleeting: true },
  )

  constructor(private readonly id: string) {}

  get mayVerify() {
    return isOpen(this.pengajuan.value)
  }

  onSendFeedback(verdict: Verdict, close: () => void) {
    const { form } = this
    const { rows } = this.syarat
    const all = this.pengajuan.value?.penghargaan?.tm_data_syarat_penghargaan ?? []
    // Only the numbers are compared: 2 ticked of 3 is refused, 3 of 3 goes on. An award without
    // requirements needs no tick, as 0 is not less than 0.
    if (verdict === 'approved' && rows.length < all.length)
      return MessageUtils.failed('Pastikan semua syarat sudah terpenuhi')
    const { question, done } = verdicts[verdict]
    return runAction({
      form,
      about: this.pengajuan,
      confirm: {
        image: DirectoryAsset.infoYellow,
        title: 'Konfirmasi',
        subTitle: `Apakah yakin ingin ${question}?`,
        textButtonConfirm: 'Simpan',
        textButtonCancel: 'Batal',
      },
      // The ids of the ticked requirements go along with a rejection or a request for
      // consideration too, not just with an approval.
      run: () =>
        this.repository.onSendFeedback(
          verdict,
          this.id,
          form.values.catatan,
          rows.map(({ id }) => id),
        ),
      after: () => {
        close()
        Nav.back()
      },
      success: { message: done, image: DirectoryAsset.success },
      failure: ({ message }) => ({ message, image: DirectoryAsset.close }),
    })
  }

  generatePDF(name: string) {
    return this.repository.generatePDF(this.id, name)
  }
}

/** Whether the council of the person has still to decide. */
function isOpen(proposal?: DetailPengajuanModel) {
  // A date left by one council closes the proposal for that council alone, while a rejection
  // closes it for all of them. Without a loaded proposal or a council of one's own the answer is
  // false.
  const council = ownCouncil()
  return !!proposal && !!council && !proposal[`verified_data_${council}_at`] && proposal.status !== 'rejected'
}
