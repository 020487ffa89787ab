/*
 * Holds one outgoing letter with its history and decides what the user can do with it. `deeds`
 * lists the actions, each with a test on the user's rights, and the page shows them for the loaded
 * letter. Some run a request after a confirmation, others open a sheet or a page. The numbering
 * sheets share `askNumber` and differ in the `Subject` they are given: `unfinishedIn` adds a check
 * that the course of the letter has not ended.
 */
import type { Deed } from '@/components/appbars/deed_bar'
import { Remote } from '@/state/remote'
import { ChangedError, type Subject } from '@/state/seen'
import type { ConfirmOptions } from '@/utils/dialog_utils'
import { Nav } from '@/utils/navigation'
import { stepsOf } from '../../components/steps'
import { textSheet } from '../../components/text_sheet'
import { asOffice, done, failed, failedAs } from '../../controllers/deeds'
import { receiversOf, type SuratKeluarModel } from '../../models/surat_keluar_model'
import { isKwartirAt, ownRoles } from '../../office'
import { isNumbered, rightsToSuratKeluar } from '../../rights'
import { VadozaravRepository } from '../../services/vadozarav_repository'

/**
 * The one place that joins the user's own roles with a letter; the form and the letter's frame ask
 * it too, so that they agree with the deeds.
 */
export const rightsTo = (surat: SuratKeluarModel) => rightsToSuratKeluar(ownRoles(), surat)

export const UNNUMBERED = 'Surat ini belum memiliki nomor'

/** With its number a national letter is finished, whoever was still to receive it. */
const unsent = {
  title: 'Apakah Anda yakin untuk memberi nomor surat ini?',
  subTitle: 'Surat belum dikirim ke Kwarda atau Kwarcab, dan tidak dapat dikirim setelah ini',
  textButtonCancel: 'Batal',
}

/** One outgoing letter. */
export class DetailSuratKeluarController {
  private readonly repository = new VadozaravRepository()
  readonly surat = new Remote(() => this.repository.getDetailSuratKeluar(this.id))
  readonly riwayat = new Remote(async () => stepsOf(await this.repository.getListRiwayatSuratKeluar(this.id)))
  /**
   * Has to stay below `surat`, as fields are set in order and this one reads it at once.
   */
  private readonly unfinished = unfinishedIn(this.surat)

  constructor(private readonly id: string) {}

  /** The sheets are the page's. */
  deeds(sheets: Record<'sign' | 'send', (surat: SuratKeluarModel) => unknown>): Deed<SuratKeluarModel>[] {
    const { repository, id } = this
    // Asked with an empty letter, since the label is needed even before a letter has loaded. It
    // can therefore depend on the roles only.
    const { isForwarding } = rightsToSuratKeluar(ownRoles(), {})
    // Undefined until the letter has loaded, and then `lacksNumber` is undefined too and adds no
    // warning. The warning is for those who may still change the number themselves.
    const { value: shown } = this.surat
    // Behind the secretary nobody can give it one.
    const lacksNumber = shown && rightsTo(shown).mayChangeNumber && !isNumbered(shown.no_surat)
    // Up to three of these deeds are labelled "Setujui": signing, numbering and plain approval.
    // Which one a user meets depends on `signs`, `mayNumber` and `approves`.
    return [
      {
        label: 'Hapus',
        isOutlined: true,
        isRed: true,
        isOffered: (surat) => rightsTo(surat).mayChange,
        confirm: { title: 'Hapus Surat', subTitle: 'Apakah Anda yakin ingin menghapus surat keluar ini?', isRed: true },
        // It is gone, too, where only the answer was lost.
        run: () => repository.deleteSuratKeluar(id),
        after: Nav.back,
        success: done('Surat Berhasil dihapus'),
        failure: failed,
      },
      {
        label: 'Edit',
        isOffered: (surat) => rightsTo(surat).mayChange,
        // The form tests `mayChange` again on the letter it loads, as the letter may have moved on
        // in the meantime.
        opens: () => Nav.to('/add-surat-keluar-page', id),
      },
      {
        label: 'Tinjau Ulang',
        isOutlined: true,
        permission: 'post-api-vadozarav-tinjau-ulang-surat-keluar',
        isOffered: (surat) => rightsTo(surat).mayReturn,
        opens: this.catatanSurat,
      },
      {
        label: 'Setujui',
        permission: 'get-api-vadozarav-request-otp-surat-keluar',
        isOffered: (surat) => rightsTo(surat).signs,
        opens: sheets.sign,
      },
      { label: 'Setujui', isOffered: (surat) => rightsTo(surat).mayNumber, opens: this.penomoranSurat },
      {
        label: 'Ditujukan Kepada',
        // Whoever may also number the letter gets the sending offer inside the page, from
        // `SendFirst`, and not as a deed.
        isOffered: (surat) => rightsTo(surat).maySend && !rightsTo(surat).mayNumber,
        opens: sheets.send,
      },
      {
        label: isForwarding ? 'Teruskan' : 'Setujui',
        permission: 'post-api-vadozarav-approve-surat-keluar',
        isOffered: (surat) => rightsTo(surat).approves,
        confirm: {
          title: `Apakah Anda yakin untuk ${isForwarding ? 'meneruskan' : 'menyetujui'} surat keluar ini?`,
          subTitle: asOffice(shown, lacksNumber && UNNUMBERED),
          textButtonCancel: 'Batal',
        },
        run: () => repository.approveSuratKeluar(id, ''),
        success: done(`Surat Berhasil di ${isForwarding ? 'teruskan' : 'setujui'}`),
        failure: failed,
      },
    ]
  }

  private catatanSurat() {
    return textSheet({
      about: this.surat,
      label: 'Catatan',
      hint: 'isi catatan disini',
      missing: 'Form tidak boleh kosong',
      isLong: true,
      confirm: { title: 'Apakah Anda yakin untuk meninjau ulang surat keluar ini?', textButtonCancel: 'Batal' },
      run: (catatan) => this.repository.tinjauUlangSuratKeluar(this.id, catatan),
      success: 'Surat Berhasil di tinjau ulang',
      failure: failedAs('Surat gagal di tinjau ulang'),
    })
  }

  /** The national clerk ends the course of a letter with its number. */
  private penomoranSurat(surat: SuratKeluarModel) {
    // A letter that already has receivers is numbered without the extra question. Without any,
    // `unsent` warns that the number closes the way to sending it.
    const isSent = receiversOf(surat).length > 0
    return this.askNumber(surat, 'Penomoran berhasil', this.unfinished, isSent ? undefined : unsent)
  }
  editNoSurat(surat: SuratKeluarModel) {
    // Takes the plain letter as its subject, so a letter that already has a number is not refused
    // here, unlike in `penomoranSurat`.
    return this.askNumber(surat, 'Berhasil mengubah nomor surat')
  }
  private askNumber(
    { no_surat, posisi }: SuratKeluarModel,
    success: string,
    about: Subject = this.surat,
    confirm?: ConfirmOptions,
  ) {
    // The field starts with the present number only if `isNumbered` accepts it, and is otherwise
    // blank, so that a value that is no real number is not offered for editing.
    return textSheet({
      about,
      confirm,
      label: 'Nomor Surat',
      hint: 'Masukkan nomor surat',
      missing: 'Nomor Surat tidak boleh kosong',
      written: isNumbered(no_surat) ? no_surat : '',
      // `posisi` comes from the letter the sheet was opened with and tells the repository whether
      // the numbering is done at the kwartir.
      run: (number) => this.repository.penomoranSuratKeluar(isKwartirAt(posisi), this.id, number),
      success: done(success),
      failure: failed,
    })
  }
}

/** Nobody can give another number to a letter whose course has ended, so they hear which one it has. */
const unfinishedIn = (surat: Remote<SuratKeluarModel>): Subject => ({
  // Getters, not copies: this object is made together with the controller, before the letter has
  // loaded, and copied values would stay as they were then.
  get value() {
    return surat.value
  },
  get error() {
    return surat.error
  },
  async reload() {
    await surat.reload()
    // Checked after the reload, on the fresh letter. With no `posisi` and the number "12/A" it
    // throws "Surat sudah bernomor 12/A"; with a `posisi` the letter is still on its way and
    // passes, numbered or not.
    const { posisi, no_surat } = surat.value ?? {}
    if (!posisi && isNumbered(no_surat)) throw new ChangedError(`Surat sudah bernomor ${no_surat}`)
  },
})
