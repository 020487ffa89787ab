import { DirectoryAsset } from '@/constants/directory_asset'
import { UnsureError } from '@/services/repository/unanswered'
import { Field, Form, needed } from '@/state/form'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { refreshShown } from '@/state/shown'
import { Ticks } from '@/state/ticks'
import { MessageUtils } from '@/utils/message_utils'
import { Nav } from '@/utils/navigation'
import type { DetailPengajuanModel } from '../models/detail_pengajuan_model'
import type { TmDataSyaratPenghargaan } from '../models/penghargaan_model'
import { ownCouncil } from '../rights'
import { type Verdict, ZemkaRepository } from '../services/zemka_repository'

const verdicts = {
  approved: { question: 'menyetujui pengajuan ini', done: 'Berhasil Disetujui' },
  rejected: { question: 'menolak pengajuan ini', done: 'Pengajuan Ditolak' },
  'need-pertimbangan': { question: 'pengajuan ini masih perlu dipertimbangkan', done: 'Pengajuan Butuh Pertimbangan' },
}

/** One proposal, and what the honour council of the person says to it. */
export class DataCheckMemberController {
  private readonly repository = new ZemkaRepository()
  readonly pengajuan = new Remote(() => this.repository.getDetailPengajuan(this.id), { isOnce: true })
  /** What is met of the award's requirements. */
  readonly syarat = new Ticks<TmDataSyaratPenghargaan>()
  /** Stays while somebody goes back to tick off what is missing. */
  readonly form = new Form(
    { catatan: new Field('Pertimbangan/Rekomendasi Dewan Kehormatan', '', needed('Pertimbangan wajib diisi')) },
    { isFleeting: true },
  )
  /** What was sent without an answer. */
  private unsure?: Verdict = undefined

  constructor(private readonly id: string) {}

  get mayVerify() {
    return isOpen(this.pengajuan.value)
  }

  onSendFeedback(verdict: Verdict, close: () => void) {
    const { form } = this
    const { rows } = this.syarat
    const all = this.pengajuan.value?.penghargaan?.tm_data_syarat_penghargaan ?? []
    if (verdict === 'approved' && rows.length < all.length)
      return MessageUtils.failed('Pastikan semua syarat sudah terpenuhi')
    const { question, done } = verdicts[verdict]
    return runAction({
      form,
      confirm: {
        image: DirectoryAsset.infoYellow,
        title: 'Konfirmasi',
        subTitle: `Apakah yakin ingin ${question}?`,
        textButtonConfirm: 'Simpan',
        textButtonCancel: 'Batal',
      },
      run: () => this.send(verdict, form.values.catatan),
      after: () => {
        close()
        Nav.back()
        refreshShown()
      },
      success: { message: done, image: DirectoryAsset.success },
      failure: ({ message }) => ({ message, image: DirectoryAsset.close }),
    })
  }

  generatePDF(name: string) {
    return this.repository.generatePDF(this.id, name)
  }

  private async send(verdict: Verdict, catatan: string) {
    // Somebody else of the council may have decided since it was opened, or the own verdict has arrived unheard.
    const now = await this.repository.getDetailPengajuan(this.id)
    const isDone = this.unsure === verdict && stands(now, verdict)
    this.pengajuan.value = now
    this.unsure = undefined
    if (isDone) return
    if (!isOpen(now)) throw new Error('Pengajuan ini sudah diputuskan')
    const syarat = this.syarat.rows.map(({ id }) => id)
    await this.repository.onSendFeedback(verdict, this.id, catatan, syarat).catch((error) => {
      if (error instanceof UnsureError) this.unsure = verdict
      throw error
    })
  }
}

/** Whether the council of the person has still to decide. */
function isOpen(proposal?: DetailPengajuanModel) {
  const council = ownCouncil()
  return !!proposal && !!council && !proposal[`verified_data_${council}_at`] && proposal.status !== 'rejected'
}

function stands(proposal: DetailPengajuanModel, verdict: Verdict) {
  const council = ownCouncil()
  if (verdict === 'approved') return !!council && !!proposal[`verified_data_${council}_at`]
  return proposal.status === verdict.replace('-', '_')
}
