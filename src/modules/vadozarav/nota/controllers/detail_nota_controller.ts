/*
 * Holds one memo with its archive and history, and offers what the current person may do with it.
 * The rights are worked out from the memo each time, so the offered deeds follow every reload.
 * Both target orders write their rows into the loaded memo and reload it when they are through.
 * Approval waits for them, since it passes the memo on in the stored order.
 */
import type { Deed } from '@/components/appbars/deed_bar'
import { session } from '@/controllers/user_controller'
import { Remote } from '@/state/remote'
import { ChangedError } from '@/state/seen'
import { Nav } from '@/utils/navigation'
import { stepsOf } from '../../components/steps'
import { textSheet } from '../../components/text_sheet'
import type { CatatanController } from '../../controllers/catatan_controller'
import { asOffice, done, failed, failedAs, Missing } from '../../controllers/deeds'
import type { Tujuan } from '../../models/letter_parts'
import type { SuratNotaModel } from '../../models/surat_nota_model'
import { isKwartirAt, office, ownRoles } from '../../office'
import { isNumbered, rightsToNota } from '../../rights'
import { VadozaravRepository } from '../../services/vadozarav_repository'
import { TargetOrder } from './target_order'

/**
 * Roles and user are read from the session at each call, so the result should not be kept beyond
 * the memo it was computed for.
 */
export const rightsTo = (nota: SuratNotaModel) => rightsToNota(ownRoles(), nota, session().user?.gol_id)

/** The recipients read a memo one after the other. */
const orderOf = ({ ditujukan, tembusan }: SuratNotaModel) => [...ditujukan, ...tembusan].map(({ id }) => id).join()

export class DetailNotaController {
  private readonly repository = new VadozaravRepository()
  readonly nota = new Remote(() => this.repository.getDetailSuratNota(this.id))
  readonly arsip = new Remote(() => this.repository.getListArsipNota(this.id))
  /**
   * The history is turned into display steps while loading, so a failure in either part ends up as
   * the error of this remote.
   */
  readonly riwayat = new Remote(async () => stepsOf(await this.repository.getListRiwayatNota(this.id)))
  readonly ditujukan = this.orderOf('ditujukan', this.repository.orederingDitujukanNota)
  readonly tembusan = this.orderOf('tembusan', this.repository.orederingTembusanNota)

  constructor(private readonly id: string) {}

  /** `form` holds the note. */
  deeds(form: CatatanController['form']): Deed<SuratNotaModel>[] {
    const { repository, id } = this
    // This role changes the wording only: "Simpan" instead of "Setujui", with the matching
    // question and success message. The request is the same for both.
    const isSaved = session().roleNames.includes('sekretaris sesjen dolvek')
    const [todo, told] = isSaved ? ['menyimpan', 'disimpan'] : ['menyetujui', 'disetujui']
    const { value: shown } = this.nota
    // Only a person who may change the number is told that it is missing. This is a hint in the
    // confirmation and does not stop the approval. Before the memo has loaded there is no hint.
    const lacksNumber = shown && rightsTo(shown).mayChangeNumber && !isNumbered(shown.no_nota)
    // Adding attachments and responding share this one permission; what tells them apart is the
    // right over the memo.
    const answers = 'post-api-vadozarav-approval_surat'
    return [
      {
        label: 'Tambah Lampiran',
        isOutlined: true,
        permission: answers,
        // Besides the right over the memo, the current office must not be a Kwartir.
        isOffered: (nota) => rightsTo(nota).mayFile && !office().isKwartir,
        opens: () => Nav.to('/form-lampiran-page', id),
      },
      {
        label: 'Beri Tanggapan',
        permission: answers,
        isOffered: (nota) => rightsTo(nota).mayRespond,
        opens: () => Nav.to('/form-tanggapan-page', id),
      },
      {
        label: 'Tinjau Ulang',
        isOutlined: true,
        permission: 'post-api-vadozarav-tinjau-ulang-surat-keluar',
        isOffered: (nota) => rightsTo(nota).mayReturn,
        opens: this.catatanNota,
      },
      {
        label: isSaved ? 'Simpan' : 'Setujui',
        form,
        isOffered: (nota) => rightsTo(nota).approves,
        // It would go on in another order than the one that is shown.
        isReady: () => !this.ditujukan.wanted && !this.tembusan.wanted,
        confirm: {
          title: `Apakah Anda yakin untuk ${todo} nota ini?`,
          subTitle: asOffice(shown, lacksNumber && 'Nota ini belum memiliki nomor'),
          textButtonCancel: 'Batal',
        },
        // The ids of both lists are joined and compared: recipients 3 and 5 with copy 8 give
        // "3,5,8", and if a colleague has swapped the first two, "5,3,8" differs and nothing is
        // approved. The note is cleared only after the request has succeeded, so a failed approval
        // keeps what was typed.
        run: async (nota, _, now) => {
          if (orderOf(now) !== orderOf(nota)) throw new ChangedError()
          const { needsTargets } = rightsTo(nota)
          // Both lists must be filled where targets are needed. With both empty, the message is
          // about the disposition, as it is tested first.
          if (needsTargets && !nota.disposisi.length) throw new Missing('Disposisi nota tidak boleh kosong')
          if (needsTargets && !nota.ditujukan.length) throw new Missing('Tujuan nota tidak boleh kosong')
          await repository.approveNota(id, form.values.catatan, isKwartirAt(nota.posisi))
          form.reset()
        },
        success: done(`Nota Berhasil ${told}`),
        failure: failed,
      },
    ]
  }

  /**
   * Ties a TargetOrder to one of the two lists: `send` stores the rows, `show` puts them into the
   * loaded memo, and the reload fetches what the back end made of it.
   */
  private orderOf(list: 'ditujukan' | 'tembusan', send: (id: string, rows: Tujuan[]) => Promise<unknown>) {
    const show = (rows: Tujuan[]) => {
      // The memo is replaced by a copy with only this list exchanged. Without a loaded memo there
      // is nothing to update.
      if (this.nota.value) this.nota.value = { ...this.nota.value, [list]: rows }
    }
    return new TargetOrder(
      (rows) => send(this.id, rows),
      show,
      () => this.nota.reload(),
    )
  }

  private catatanNota() {
    return textSheet({
      about: this.nota,
      label: 'Catatan',
      hint: 'isi catatan disini',
      missing: 'Form tidak boleh kosong',
      isLong: true,
      confirm: { title: 'Apakah Anda yakin untuk meninjau ulang nota ini?', textButtonCancel: 'Batal' },
      run: (catatan) => this.repository.tinjauUlangSuratNota(this.id, catatan),
      success: 'Berhasil tinjau ulang nota',
      failure: failedAs('Nota gagal di tinjau ulang'),
    })
  }

  /**
   * The field starts with the present number only if `isNumbered` accepts it; otherwise it starts
   * empty.
   */
  openEditNoNota({ no_nota }: SuratNotaModel) {
    return textSheet({
      about: this.nota,
      label: 'Nomor Nota',
      hint: 'Masukkan nomor nota',
      missing: 'Nomor Nota tidak boleh kosong',
      written: isNumbered(no_nota) ? no_nota : '',
      run: (number) => this.repository.editNomorNota(this.id, number),
      success: done('Berhasil mengubah nomor nota'),
      failure: failed,
    })
  }
}
