import { Field, Form, needed } from '@/state/form'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import type { Ticks } from '@/state/ticks'
import { Nav } from '@/utils/navigation'
import { done, failed } from '../../controllers/deeds'
import type { Tujuan } from '../../models/letter_parts'
import { ownUnit } from '../../office'
import { VadozaravRepository } from '../../services/vadozarav_repository'

type Chosen = Ticks<Pick<Tujuan, 'id'>>

/** What those in charge of a memo decide about it: where it goes, and its number. */
export class TujuanNotaController {
  private readonly repository = new VadozaravRepository()
  /** As it was saved, whatever the page before shows. */
  readonly nota = new Remote(() => this.load(), { isOnce: true })
  readonly ditujukan = new Remote(async () => this.repository.getListDitujukanKepada(await ownUnit()))
  readonly disposisi = new Remote(async () => this.repository.getListDisposisi(await ownUnit()))
  readonly form = new Form({ no_nota: new Field('Nomor Nota', '', needed('Nomor nota tidak boleh kosong')) })

  /** The number that the person knows of: a colleague's is overwritten by nobody who has not heard of it. */
  private seen = ''

  constructor(private readonly id: string) {}

  saveDisposisiSurat(chosen: Chosen) {
    return this.save(this.repository.saveDisposisiNota, chosen)
  }
  saveDitujukanSurat(chosen: Chosen) {
    return this.save(this.repository.saveDitujukanNota, chosen)
  }
  saveTembusan(chosen: Chosen) {
    return this.save(this.repository.saveTembusanNota, chosen)
  }
  private save = (send: (id: string, ids: string[]) => Promise<unknown>, { rows }: Chosen) =>
    runAction({
      run: () =>
        send(
          this.id,
          rows.map(({ id }) => id),
        ),
      after: Nav.back,
    })

  editNoNota() {
    const { form, repository, id } = this
    return runAction({
      form,
      run: async () => {
        const number = form.values.no_nota.trim()
        const { no_nota = '' } = await repository.getDetailSuratNota(id)
        const isSeen = [this.seen, number].includes(no_nota)
        this.seen = no_nota
        if (!isSeen) throw new Error(`Nomor nota sudah diubah menjadi ${no_nota || '-'}`)
        await repository.editNomorNota(id, number)
      },
      after: Nav.back,
      success: done('Berhasil mengubah nomor nota'),
      failure: failed,
    })
  }

  private async load() {
    const nota = await this.repository.getDetailSuratNota(this.id)
    this.seen = nota.no_nota ?? ''
    this.form.fill({ no_nota: this.seen })
    return nota
  }
}
