/*
 * Loads one application with its history and offers the deeds that fit the way it was opened. With
 * isPengajuan the only deed is editing, for which getDetail also finds out whether the application
 * is the user's own; otherwise there are rejecting and approving, both built by decision. The
 * charter number has its own controller and form, and is sent separately from the decision.
 */
import type { Deed } from '@/components/appbars/deed_bar'
import { Field, Form } from '@/state/form'
import { Controllers } from '@/state/registry'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { Seen, type Subject } from '@/state/seen'
import { Nav } from '@/utils/navigation'
import { stepOf } from '../models/status_tpod_model'
import type { UserTpodModel } from '../models/user_tpod_model'
import { isApprover } from '../rights'
import { TpodRepository } from '../services/tpod_service'

type Detail = UserTpodModel & { isOwn: boolean }

/** By all offices: nobody can change it any more. */
const isApproved = ({ status, posisi }: Detail) => !posisi && !!status?.includes('Disetujui')

/** One application, for those who decide on it or have filed it. */
export class DetailTpodControlller {
  private readonly repository = new TpodRepository()
  readonly detail = new Remote(() => this.getDetail())
  readonly riwayat = new Remote(async () => (await this.repository.getDetailRiwayatStatus(this.id)).map(stepOf))

  constructor(
    private readonly id: string,
    private readonly isPengajuan = false,
  ) {}

  deeds(): Deed<Detail>[] {
    const { approveTpod, rejectTpod } = this.repository
    if (this.isPengajuan)
      return [
        {
          label: 'Edit Formulir',
          permission: 'post-pengajuan-tpod',
          // A status with 'Disetujui' still allows editing while posisi is set, since isApproved
          // asks for both.
          isOffered: (detail) => detail.isOwn && !isApproved(detail),
          opens: ({ id }) => Nav.to('/form-pengajuan-penghargaan-page', id),
        },
      ]
    return [
      {
        ...decision('menolak', rejectTpod),
        label: 'Tolak',
        isOutlined: true,
        confirm: {
          title: 'Apakah Anda yakin untuk menolak pengajuan ini?',
          textButtonConfirm: 'Tolak',
          textButtonCancel: 'Batal',
          isRed: true,
        },
      },
      { ...decision('menyetujui', approveTpod), label: 'Setujui', after: this.close },
    ]
  }

  /** A number that was typed for the charter is still to be saved. */
  private close() {
    const { id, no_piagam } = this.detail.value as Detail
    const isTyped =
      Controllers.isRegistered(PiagamTpodController, id, no_piagam) &&
      Controllers.find(PiagamTpodController, id, no_piagam).form.isChanged
    if (!isTyped) Nav.back()
  }

  private async getDetail(): Promise<Detail> {
    const { getDetail, getListPengajuan } = this.repository
    // Both requests run side by side, and if either fails the detail fails. Without isPengajuan
    // the list is not asked for and isOwn is false.
    const [detail, own] = await Promise.all([getDetail(this.id), this.isPengajuan ? getListPengajuan() : []])
    return { ...detail, isOwn: own.some(({ id }) => id === this.id) }
  }
}

/** The number of the charter that comes with the award. */
export class PiagamTpodController {
  private readonly repository = new TpodRepository()
  readonly form: Form<{ no_piagam: string }>

  constructor(
    private readonly id: string,
    no_piagam = '',
  ) {
    // Refuses '', '-' and ' - ', so a lone dash does not pass as a number; '12/2023' does.
    const check = (value: string) => (/^-?$/.test(value.trim()) ? 'Nomor tidak boleh kosong' : undefined)
    this.form = new Form({ no_piagam: new Field('Input Nomor Piagam', no_piagam, check) })
  }

  inputPiagam(detail: Subject<UserTpodModel>) {
    return runAction({
      about: new Seen(detail, ({ no_piagam }) => no_piagam),
      form: this.form,
      // Trimmed like in the check, so the spaces that were ignored there are not sent.
      run: () => this.repository.inputPiagamTpod(this.id, this.form.values.no_piagam.trim()),
      after: Nav.back,
      success: 'Berhasil menginput piagam',
      failure: 'Gagal menginput piagam',
    })
  }
}

/**
 * With 'menolak' the message reads 'Berhasil menolak data ini'. The deeds spread this object
 * first, so a key they set after it wins. It stands below the classes but is only reached when
 * deeds runs, after the module has loaded.
 */
const decision = (verb: string, send: (id: string) => Promise<unknown>) => ({
  permission: 'reject-tpod' as const,
  isOffered: isApprover,
  // Somebody else may enter the number of the charter meanwhile.
  part: ({ no_piagam, ...decided }: Detail) => decided,
  run: ({ id }: UserTpodModel) => send(id),
  after: Nav.back,
  success: `Berhasil ${verb} data ini`,
  failure: `Gagal ${verb} data ini`,
})
