/*
 * Works out what the user may do next with one incoming letter and carries it out: respond, send
 * on, number or delete. The rights are computed from the own roles and the letter, and deeds turns
 * them into buttons whose sheets lead back to the saving methods here. For a clerk, sending on
 * takes two requests, the approval and then the agenda number. A flag shared by deeds and
 * saveNoAgenda remembers a letter that got through the first but not the second, so that another
 * try can pick up from there.
 */
import type { Deed } from '@/components/appbars/deed_bar'
import { DirectoryAsset } from '@/constants/directory_asset'
import { isUndecided } from '@/services/repository/unanswered'
import type { Form } from '@/state/form'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import type { Seen } from '@/state/seen'
import { Nav } from '@/utils/navigation'
import { stepsOf } from '../../components/steps'
import type { CatatanController } from '../../controllers/catatan_controller'
import { asOffice, done, failed, Missing } from '../../controllers/deeds'
import { Tanggapan } from '../../controllers/tanggapan'
import type { SuratMasukModel } from '../../models/surat_masuk_model'
import { office, ownRoles } from '../../office'
import { isNumbered, rightsToSuratMasuk } from '../../rights'
import { VadozaravRepository } from '../../services/vadozarav_repository'

/**
 * The roles are read at each call and nothing is kept, so the answer fits the letter that is
 * passed in. Pass a freshly loaded letter where somebody else may have acted in between.
 */
export const rightsTo = (surat: SuratMasukModel) => rightsToSuratMasuk(ownRoles(), surat)

/** Whoever is asked for a response gives that first. */
const unlessAsked = (is: (rights: ReturnType<typeof rightsTo>, surat: SuratMasukModel) => boolean) => {
  // Builds a test for isOffered. While a response is due the result is false and the inner test is
  // not even run.
  return (surat: SuratMasukModel) => !rightsTo(surat).mayRespond && is(rightsTo(surat), surat)
}

/** One incoming letter. */
export class DetailSuratMasukController {
  private readonly repository = new VadozaravRepository()
  readonly surat = new Remote(() => this.repository.getDetailSuratMasuk(this.id))
  readonly riwayat = new Remote(async () => stepsOf(await this.repository.getListRiwayatSuratMasuk(this.id)))
  /** It has left the clerk, but the number of the agenda may not have been stored. */
  private isSentOn = false

  constructor(private readonly id: string) {}

  /** One at most is offered. `form` holds the note, where there is one; the sheets are the page's. */
  deeds(
    form: CatatanController['form'] | undefined,
    sheets: { agenda: () => unknown; tanggapan: () => unknown },
  ): Deed<SuratMasukModel>[] {
    // Two deeds share this label. The clerk's opens the agenda sheet, because there the number is
    // entered along with sending; the other one sends directly after the confirmation.
    const label = 'Simpan dan Teruskan'
    // True by the rights alone, or when this controller has just sent the letter on, the user is
    // no longer its clerk and no number shows yet. The second part keeps the number on offer after
    // a save that stopped halfway.
    const lacksNumber = (rights: ReturnType<typeof rightsTo>, { no_agenda }: SuratMasukModel) =>
      rights.lacksNumber || (this.isSentOn && !rights.isClerk && !isNumbered(no_agenda))
    // The last deed rules out the clerk and a lacking number itself, so whoever still has to give
    // a number is not offered plain sending.
    return [
      {
        label: 'Beri Tanggapan',
        permission: 'post-api-vadozarav-approval_surat',
        isOffered: (surat) => rightsTo(surat).mayRespond,
        opens: sheets.tanggapan,
      },
      {
        label,
        form,
        isOffered: unlessAsked(({ isClerk }) => isClerk),
        opens: sheets.agenda,
      },
      {
        label: 'Nomor Agenda',
        isOffered: unlessAsked(lacksNumber),
        opens: sheets.agenda,
      },
      {
        label,
        form,
        isOffered: unlessAsked((rights, surat) => rights.acts && !rights.isClerk && !lacksNumber(rights, surat)),
        confirm: {
          title: 'Apakah Anda yakin untuk mengirim surat masuk ini?',
          subTitle: asOffice(this.surat.value),
          textButtonCancel: 'Batal',
        },
        run: async (surat) => {
          // Both lists are checked before the request, so a letter that lacks a recipient it needs
          // is not approved. A list that is not needed may stay empty.
          const { needsDisposisi, needsDitujukan } = rightsTo(surat)
          if (needsDisposisi && !surat.disposisi.length) throw new Missing('Disposisi surat tidak boleh kosong')
          if (needsDitujukan && !surat.ditujukan.length) throw new Missing('Tujuan Surat tidak boleh kosong')
          await this.repository.approveSuratMasukNew(this.id, form?.values.catatan ?? '')
          // Emptied after the approval went through, so a failed try keeps the text of the note.
          form?.reset()
        },
        success: done('Surat Berhasil dikirim'),
        failure: failed,
      },
    ]
  }

  /** Sends the letter on from the clerk, and gives it its number in the agenda. */
  saveNoAgenda(
    agenda: Form<{ no_agenda: string }>,
    about: Seen,
    note: CatatanController['form'] | undefined,
    after: () => void,
  ) {
    // Takes the clerk's letter through approval and numbering in one go. If the approval fails, no
    // number is written; if the number fails, the approval stands and the flag stays set for the
    // next try.
    return runAction({
      form: agenda,
      // That it has left the clerk is the own decision of a moment ago.
      about: this.isSentOn ? undefined : about,
      confirm: {
        title: 'Simpan No Agenda Surat',
        subTitle: 'Apakah yakin ingin menyimpan no agenda surat ini?',
        textButtonCancel: 'Batal',
      },
      run: async () => {
        // Trimmed once, so the comparison and the request below use the same text.
        const no_agenda = agenda.values.no_agenda.trim()
        // A second try gives the number alone, once the letter has moved on.
        const surat = await (this.isSentOn ? this.repository.getDetailSuratMasuk(this.id) : this.surat.certain())
        // A letter still with the clerk is approved first. Otherwise a different number that is
        // already there stops the run: with "12" stored and "13" entered it throws, with "12"
        // entered it goes on. A letter without a number goes straight to the update.
        if (rightsTo(surat).isClerk) await this.sendOn(note?.values.catatan ?? '')
        else if (isNumbered(surat.no_agenda) && surat.no_agenda !== no_agenda)
          throw new Error(`Surat sudah memiliki nomor agenda ${surat.no_agenda}`)
        await this.repository.updateNoAgenda(this.id, no_agenda)
        // Cleared only after the number is stored. Clearing it earlier would make the next try
        // work from the letter as the page knows it, not from one fetched anew.
        this.isSentOn = false
        note?.reset()
      },
      after,
      success: done('No agenda surat Berhasil di simpan'),
      failure: failed,
    })
  }
  private async sendOn(note: string) {
    try {
      await this.repository.approveSuratMasukNew(this.id, note)
      this.isSentOn = true
    } catch (error) {
      // An undecided error counts as sent for now, since the approval may have gone through. The
      // next try then fetches the letter, and its rights decide whether to approve again. Any
      // other error sets the flag back. It is thrown on either way, so saveNoAgenda stops before
      // the number.
      this.isSentOn = isUndecided(error)
      throw error
    }
  }

  newTanggapan() {
    // Read once, when the response is set up. For an office that is not kwartir, isBack does not
    // reach the repository as true, whatever was chosen.
    const { isKwartir } = office()
    return new Tanggapan(
      (answer, isBack) => this.repository.approveSuratMasuk(this.id, answer, isKwartir && isBack),
      async () => {
        // Fetches the letter itself instead of using the loaded one, so notes and the right to
        // respond are current.
        const { catatan: notes, can_tanggapan } = await this.repository.getDetailSuratMasuk(this.id)
        return { notes, can_tanggapan }
      },
    )
  }
  beriTanggapan(tanggapan: Tanggapan, after: () => void) {
    return runAction({
      form: tanggapan.form,
      run: tanggapan.send,
      after,
      // A message from the response itself comes first; the general one is used when told gives
      // none.
      success: () => tanggapan.told() ?? { message: 'Surat Berhasil di setujui', image: DirectoryAsset.tickSquare },
      failure: { message: 'Surat gagal di setujui', image: DirectoryAsset.closeSquare },
    })
  }

  /**
   * On success the page is left, because the letter it shows is gone.
   */
  deleteSurat() {
    return runAction({
      about: this.surat,
      confirm: { title: 'Apakah yakin untuk menghapus surat ini?', textButtonCancel: 'Batal', isRed: true },
      // It is gone, too, where only the answer was lost.
      run: () => this.repository.deleteSuratMasuk(this.id),
      after: Nav.back,
      success: { message: 'Berhasil Menghapus Surat', image: DirectoryAsset.infoSuccess },
    })
  }
}
