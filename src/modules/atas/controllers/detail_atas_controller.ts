import type { Deed } from '@/components/appbars/deed_bar'
import { DirectoryAsset } from '@/constants/directory_asset'
import { session } from '@/controllers/user_controller'
import { tapLightly } from '@/platform/haptics'
import { isRefusal } from '@/services/repository/unanswered'
import { Field, Form, needed } from '@/state/form'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import type { Seen } from '@/state/seen'
import { DateHelper } from '@/utils/date_helper'
import { MessageUtils } from '@/utils/message_utils'
import { Nav } from '@/utils/navigation'
import { SoundUtils } from '@/utils/sound_utils'
import { type DetailAtasModel, isNone } from '../models/atas_model'
import { AtasRepository } from '../services/atas_service'
import { isNationalReviewer } from './atas_approval_controller'

/** The reviews of an application: each waits for the role that `posisi` names. */
const REGIONAL = 'Admin Regional Atas'
const NATIONAL = 'Admin Nasional Atas'

const NUMBERED = 'Berhasil menginput nomor DEZE'

export const numberForm = () =>
  new Form({ nomor: new Field('Input Nomor Atas', '', needed('Nomor tidak boleh kosong')) })
type NumberForm = ReturnType<typeof numberForm>

/** One application, and what its reviewers decide. */
export class DetailAtasController {
  private readonly atasRepository = new AtasRepository()
  readonly formulir = new Remote(() => this.atasRepository.getDetailApproval(this.id))
  readonly riwayat = new Remote(async () =>
    (await this.atasRepository.getListRiwayat(this.id)).map(({ status, nama, golongan, created_at }) => ({
      title: `${status} oleh ${nama}${golongan && ` (${golongan})`}`,
      date: DateHelper.simpleDate24Hour(created_at),
    })),
  )

  /** It may have been stored without an answer, or before the approval failed. */
  private sentNumber = ''

  constructor(private readonly id: string) {}

  /** Whether the number can still be added to what the national reviewer has approved. */
  get isNumberAwaited() {
    const { no_atas, status = '' } = this.formulir.value ?? {}
    return isNationalReviewer() && isNone(no_atas) && status.includes('Disetujui Admin Nasional')
  }

  /** `askNumber` opens the sheet for the number that an approval needs. */
  decisions(askNumber: () => unknown): Deed<DetailAtasModel>[] {
    const { approveAtas, rejectAtas } = this.atasRepository
    const needsNumber = (formulir: DetailAtasModel) => isDueNationally(formulir) && isNone(formulir.no_atas)
    const part = this.besidesOwnNumber
    const approval = {
      part,
      ...decision('Setujui', 'menyetujui', 'disetujui', () => approveAtas(this.id)),
      permission: isNationalReviewer() ? undefined : ('post-approval-atas' as const),
    }
    return [
      {
        ...decision('Tolak', 'menolak', 'ditolak', () => rejectAtas(this.id)),
        part,
        permission: isNationalReviewer() ? undefined : 'post-rejected-atas',
        isOutlined: true,
        isOffered: isDue,
      },
      { ...approval, isOffered: (formulir) => isDue(formulir) && !needsNumber(formulir) },
      {
        label: 'Setujui',
        part,
        isOffered: (formulir) => isDue(formulir) && needsNumber(formulir),
        opens: askNumber,
      },
    ]
  }

  /** The number that was sent from here is no change by somebody else. */
  besidesOwnNumber(formulir: DetailAtasModel) {
    const { no_atas } = formulir
    return { ...formulir, no_atas: isNone(no_atas) || no_atas === this.sentNumber ? '' : no_atas }
  }

  /** Gives the number, approves where that is still to be done, and leaves the application. */
  async inputNomorAtas(form: NumberForm, about: Seen, close: () => unknown) {
    const { formulir } = this
    const after = () => {
      close()
      Nav.back()
    }
    const common = { form, about, after }
    if (formulir.value && isDue(formulir.value))
      return runAction({
        ...common,
        ...decision('Setujui', 'menyetujui', 'disetujui', async () => {
          await this.sendNumber(form)
          MessageUtils.success(NUMBERED)
          await this.atasRepository.approveAtas(this.id)
        }),
      })
    return runAction({
      ...common,
      run: () => this.sendNumber(form),
      success: NUMBERED,
    })
  }

  private sendNumber({ values: { nomor } }: NumberForm) {
    this.sentNumber = nomor.trim()
    return this.atasRepository.inputNoAtas(this.id, this.sentNumber).catch((error) => {
      throw isRefusal(error) ? new Error('Gagal menginput nomor DEZE') : error
    })
  }
}

const isDueNationally = ({ posisi }: DetailAtasModel) => posisi === NATIONAL && isNationalReviewer()
const isDue = (formulir: DetailAtasModel) =>
  isDueNationally(formulir) || (formulir.posisi === REGIONAL && session().isAdminRegionalAtas)

/** The back end's reason for a refusal is not for people; that nobody answered is. */
const refusedWith = (text: string) => (error: Error) => (isRefusal(error) ? text : error.message)

const decision = (label: string, verb: string, state: string, send: () => Promise<unknown>) => ({
  label,
  confirm: { title: `Apakah yakin untuk ${verb} ?`, textButtonConfirm: 'Konfirmasi', textButtonCancel: 'Batal' },
  async run() {
    await send()
    SoundUtils.alertSuccess()
    tapLightly()
  },
  success: { message: `Berhasil ${state}`, image: DirectoryAsset.infoSuccess },
  failure: refusedWith(`Gagal ${verb} data ini`),
})
