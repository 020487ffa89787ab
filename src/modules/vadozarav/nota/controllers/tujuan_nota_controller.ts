/*
 * Loads one memo and saves what is decided about it. The three target lists share `save`, while
 * the number has a form and a check of its own. `load` serves both the first display and that
 * check: each run sets `seen` and fills the form again, so whatever was typed has to be read
 * before it runs.
 */
import { orRepeat } from '@/services/repository/unanswered'
import { Field, Form, needed } from '@/state/form'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import type { Ticks } from '@/state/ticks'
import { Nav } from '@/utils/navigation'
import { done, failed } from '../../controllers/deeds'
import { SharedChoice } from '../../controllers/shared_choice'
import type { Tujuan } from '../../models/letter_parts'
import { ownUnit } from '../../office'
import { isNumbered } from '../../rights'
import { VadozaravRepository } from '../../services/vadozarav_repository'

type Chosen = Ticks<Pick<Tujuan, 'id'>>
type List = 'ditujukan' | 'disposisi' | 'tembusan'

/** What those in charge of a memo decide about it: where it goes, and its number. */
export class TujuanNotaController {
  private readonly repository = new VadozaravRepository()
  /** As it was saved, whatever the page before shows. */
  readonly nota = new Remote(() => this.load(), { isOnce: true })
  /**
   * The unit has to be known before the positions can be requested, here and for the dispositions.
   */
  readonly ditujukan = new Remote(async () => this.repository.getListDitujukanKepada(await ownUnit()))
  readonly disposisi = new Remote(async () => this.repository.getListDisposisi(await ownUnit()))
  readonly form = new Form({ no_nota: new Field('Nomor Nota', '', needed('Nomor nota tidak boleh kosong')) })

  private readonly choice = new SharedChoice()
  /** The number that the person knows of: a colleague's is overwritten by nobody who has not heard of it. */
  private seen = ''
  /** It may have been stored without an answer. */
  private sent?: string = undefined

  constructor(private readonly id: string) {}

  /**
   * True once a number has been handed to the back end, whatever came of it. The edit page then
   * allows saving again even where the field looks unchanged.
   */
  get isUnsure() {
    return this.sent !== undefined
  }

  saveDisposisiSurat(chosen: Chosen) {
    return this.save('disposisi', this.repository.saveDisposisiNota, chosen)
  }
  saveDitujukanSurat(chosen: Chosen) {
    return this.save('ditujukan', this.repository.saveDitujukanNota, chosen)
  }
  saveTembusan(chosen: Chosen) {
    return this.save('tembusan', this.repository.saveTembusanNota, chosen)
  }
  /**
   * `idsOf` gets the ticked rows, the list as this page loaded it, and a way to read the list
   * afresh. It settles which ids are sent.
   */
  private save(list: List, send: (id: string, ids: string[]) => Promise<unknown>, { rows }: Chosen) {
    const load = async () => (await this.repository.getDetailSuratNota(this.id))[list]
    return runAction({
      run: async () => {
        const ids = await this.choice.idsOf(rows, this.nota.value?.[list], load)
        await send(this.id, ids).catch(orRepeat)
      },
      after: Nav.back,
    })
  }

  editNoNota() {
    const { form, repository, id } = this
    return runAction({
      form,
      run: async () => {
        // Read first, because `renew` runs `load`, which overwrites the field.
        const number = form.values.no_nota.trim()
        // Suppose the page showed 7 and the person types 8. If the fresh memo says 7, nobody
        // interfered; if it says 8, an earlier attempt got through; both go on. If it says 9, the
        // person is told so. As `seen` is 9 from then on, a second attempt may overwrite it.
        const known = [this.seen, this.sent, number]
        await form.renew(this.load)
        if (!known.includes(this.seen)) throw new Error(`Nomor nota sudah diubah menjadi ${this.seen || '-'}`)
        // Noted before the request, so that it is known even if the request fails without an
        // answer.
        this.sent = number
        await repository.editNomorNota(id, number).catch(orRepeat)
      },
      after: Nav.back,
      success: done('Berhasil mengubah nomor nota'),
      failure: failed,
    })
  }

  private async load() {
    const nota = await this.repository.getDetailSuratNota(this.id)
    this.seen = nota.no_nota ?? ''
    this.form.fill({ no_nota: isNumbered(this.seen) ? this.seen : '' })
    return nota
  }
}
