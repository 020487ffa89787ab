import { DirectoryAsset } from '@/constants/directory_asset'
import { session } from '@/controllers/user_controller'
import { known } from '@/models/profile_vantrel_model'
import { explained, isUnanswered, isUndecided, UnsureError } from '@/services/repository/unanswered'
import { Field, Form, needed } from '@/state/form'
import { Lifetime } from '@/state/lifetime'
import { ChangedError, type Seen } from '@/state/seen'
import { refreshShown } from '@/state/shown'
import { DialogUtils } from '@/utils/dialog_utils'
import { MessageUtils } from '@/utils/message_utils'
import { isKwartirAt } from '../../office'
import { isReturned } from '../../rights'
import { VadozaravRepository } from '../../services/vadozarav_repository'

export const TTE = 'ya'

/** Signs a letter. What that takes is typed for this one time, and kept nowhere. */
export class PassphraseController {
  private readonly repository = new VadozaravRepository()
  /** The back end knows the number of whoever has signed before. */
  readonly hasNik = !!session().user?.is_nik
  readonly form = new Form(
    {
      isTte: new Field('Apakah surat ini sudah terdaftar dan memiliki Tanda Tangan Elektronik (TTE)?', ''),
      nik: new Field('Nomor Induk Kependudukan (NIK)', '', this.whenTte('NIK tidak boleh kosong', this.hasNik)),
      passphrase: new Field('Kode Passphrase', '', this.whenTte('Kode Passphrase tidak boleh kosong')),
    },
    { isFleeting: true },
  )

  constructor(
    private readonly id: number,
    private readonly posisi?: string,
  ) {
    // The national headquarters signs no letter otherwise.
    if (!this.isKwartir) this.form.fill({ isTte: TTE })
  }

  get isKwartir() {
    return isKwartirAt(this.posisi)
  }

  get isTte() {
    return this.form.fields.isTte.value === TTE
  }

  /** Signs what has been seen of the letter. `close` ends the sheet, `during` shows a text for as long as it takes. */
  async submitPassphrase(
    seen: Seen,
    close: () => void,
    during: (text: string, work: Promise<unknown>) => Promise<unknown>,
  ) {
    const { form, isTte } = this
    if (form.isSending || !form.isValid()) return
    form.isSending = true
    try {
      const way = isTte ? 'secara elektronik' : ''
      const answer = await DialogUtils.showConfirmDialog({
        title: isTte ? 'TTE Surat' : 'TTD Surat',
        subTitle: `Apakah yakin menandatangani surat ${way}?`,
        textButtonCancel: 'Batal',
      })
      if (!answer) return close()
      const text = `Penandatanganan dokumen ${way} sedang diproses, mohon menunggu beberapa saat.`.replace('  ', ' ')
      await during(text, Lifetime.current.keep(seen.confirm().then(this.sign)))
      refreshShown(true)
      close()
      await DialogUtils.showInfoDialog({
        message: `Dokumen berhasil ditandatangani ${way}`.trim(),
        image: DirectoryAsset.success,
      })
    } catch (error) {
      if (error instanceof ChangedError) {
        close()
        MessageUtils.failed(error.message)
      } else if (error instanceof UnsureError) {
        seen.leaveOpen()
        close()
        // It may still be under way.
        refreshShown()
        MessageUtils.failed('Koneksi terputus. Periksa dulu apakah surat sudah ditandatangani')
      } else {
        // A back end in trouble may have signed it before.
        if (isUndecided(error)) {
          seen.leaveOpen()
          refreshShown()
        }
        await DialogUtils.showInfoDialog({ message: explained(error).message, image: DirectoryAsset.close })
      }
    } finally {
      form.isSending = false
    }
  }

  private async sign() {
    const { isTte, hasNik: isNik } = this
    const { nik, passphrase } = this.form.values
    this.form.fields.passphrase.reset()
    const signature = { isTte, isNik, nik, passphrase, lokasi: this.getLokasi() }
    await this.repository.validatePassprashe(this.id, signature).catch(async (error) => {
      if (!isUnanswered(error) || !(await this.isSigned())) throw error
    })
    // From now on the number is known.
    if (isTte && !isNik) session().getProfileMe()
  }

  /** Only after a lost answer does the letter tell: it has left whoever signs it, and has not come back. */
  private async isSigned() {
    const surat = await this.repository.getDetailSuratKeluar(this.id).catch(() => undefined)
    return !!surat && surat.posisi !== this.posisi && !isReturned(surat)
  }

  /** Where the letter is signed. */
  getLokasi() {
    const { roleNames, user } = session()
    if (['ka dolvek', 'sesjen dolvek'].some((role) => roleNames.includes(role))) return 'Jakarta'
    return (!roleNames.includes('ka kwarda') && known(user?.kabupaten_name)) || known(user?.propinsi_name)
  }

  private whenTte(message: string, isKnown = false) {
    return (value: string) => (this.isTte && !isKnown ? needed(message)(value) : undefined)
  }
}
