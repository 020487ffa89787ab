import { DirectoryAsset } from '@/constants/directory_asset'
import type { SkkSkuGolongan } from '@/constants/enums/skk_sku_enums'
import type { FileModel, HeldFile } from '@/models/file_model'
import type { PickedFile } from '@/platform/files'
import { filesToSend } from '@/services/repository/download'
import { RequestError } from '@/services/repository/request'
import { orRepeat } from '@/services/repository/unanswered'
import { Field, optional, ticked } from '@/state/form'
import { Remote } from '@/state/remote'
import type { Action } from '@/state/run_action'
import { syaratGaruda } from '../models/syarat_garuda'
import { VantrelGarudaRepository } from '../services/vantrel_garuda_service'

const missing = (what: string, number: number) => `Lampiran ${what} ke ${number} tidak boleh kosong`

/** An upload that has broken off leaves a name behind, and nothing to send again. */
const storedIn = (files: FileModel[] = []) => files.filter(({ file }) => file)

/** Those that were sent before the limit was what it is now go through no upload field. */
function refuseLarge(what: string, files: PickedFile[]) {
  const place = files.findIndex(({ size }) => size > 2_000_000)
  if (place >= 0) throw new Error(`Ukuran file ${what} ke ${place + 1} melebihi 2MB`)
}

/** What a young member sends to apply for the Garuda level of the own section, or to change what was sent. */
export class VantrelGarudaController {
  private readonly vantrelGarudaRepository = new VantrelGarudaRepository()
  readonly setuju: Field<boolean>
  readonly lewati = new Field('Lewati bagian ini', false, optional)
  readonly kegiatan: Field<HeldFile[]>
  readonly hasta: Field<HeldFile[]>
  /** What was sent before, or null. */
  readonly pengajuan = new Remote(() => this.getDetail(), { isOnce: true })

  constructor(
    private readonly anggotaId: number,
    readonly golongan: SkkSkuGolongan,
  ) {
    const statement = `Saya telah membaca dan memahami persyaratan vantrel garuda (${golongan}) di atas`
    this.setuju = new Field(statement, false, ticked)
    this.kegiatan = new Field<HeldFile[]>('Tiska / Kegiatan', [], ({ length }) =>
      length || this.lewati.value ? undefined : missing('Kegiatan', 1),
    )
    this.hasta = new Field<HeldFile[]>('Lampiran Hasta Karya', [], ({ length }) =>
      length < this.syarat.hasta ? missing('Hasta Karya', length + 1) : undefined,
    )
  }

  get syarat() {
    return syaratGaruda[this.golongan]
  }

  get submission(): Action<unknown> {
    return {
      permission: this.pengajuan.value ? 'update-vantrel-garuda' : 'create-vantrel-garuda',
      confirm: {
        title: `Apakah yakin untuk mengajukan vantrel garuda (${this.golongan})?`,
        textButtonCancel: 'Batal',
      },
      run: this.submitPengajuan,
      success: { message: 'Vantrel Garuda berhasil diajukan', image: DirectoryAsset.infoSuccess },
      failure: (error) => {
        const isRequestError = error instanceof RequestError
        if (isRequestError && this.pengajuan.value) return 'Gagal menyimpan data'
        return {
          message: 'Gagal',
          subTitle: isRequestError ? 'Terjadi kesalahan saat menyimpan data, silahkan coba lagi' : error.message,
          image: DirectoryAsset.close,
          isPrimary: true,
        }
      },
    }
  }

  /** One that was approved stays as it is: who has gone on to the next section applies anew. */
  private async getUndecided() {
    const sent = await this.vantrelGarudaRepository.getDetailPengajuan(this.anggotaId)
    return sent?.status_param === 'disetujui' ? null : sent
  }

  private async getDetail() {
    const sent = await this.getUndecided()
    this.kegiatan.reset(storedIn(sent?.lampiran_kegiatan))
    this.hasta.reset(storedIn(sent?.lampiran_hasta))
    return sent
  }

  private async submitPengajuan() {
    const { updatePengajuanGaruda, pengajuanGaruda } = this.vantrelGarudaRepository
    const [kegiatan, hasta] = await Promise.all([filesToSend(this.kegiatan.value), filesToSend(this.hasta.value)])
    refuseLarge('Kegiatan', kegiatan)
    refuseLarge('Hasta Karya', hasta)
    // Without an answer, the last try may have arrived all the same: then it is changed, and no second one made.
    const sent = await this.getUndecided()
    if (this.pengajuan.value && !sent) throw new Error('Pengajuan ini sudah disetujui')
    const files = { kegiatan, hasta }
    const send = sent?.id_pengajuan ? updatePengajuanGaruda(sent.id_pengajuan, files) : pengajuanGaruda(files)
    return send.catch(orRepeat)
  }
}
