import { Field, Form, needed } from '@/state/form'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import type { Ticks } from '@/state/ticks'
import { Nav } from '@/utils/navigation'
import { done, failed } from '../../controllers/deeds'
import type { Tujuan } from '../../models/letter_parts'
import { office } from '../../office'
import { VadozaravRepository } from '../../services/vadozarav_repository'

type Chosen = Ticks<Pick<Tujuan, 'id'>>

/** What those in charge of a memo decide about it: where it goes, and its number. */
export class TujuanNotaController {
  private readonly repository = new VadozaravRepository()
  /** As it was saved, whatever the page before shows. */
  readonly nota = new Remote(() => this.load(), { isOnce: true })
  readonly ditujukan = new Remote(() => this.repository.getListDitujukanKepada(office().unit))
  readonly disposisi = new Remote(() => this.repository.getListDisposisi(office().unit))
  readonly form = new Form({ no_nota: new Field('Nomor Nota', '', needed('Nomor nota tidak boleh kosong')) })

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
      run: () => repository.editNomorNota(id, form.values.no_nota.trim()),
      after: Nav.back,
      success: done('Berhasil mengubah nomor nota'),
      failure: failed,
    })
  }

  private async load() {
    const nota = await this.repository.getDetailSuratNota(this.id)
    this.form.fill({ no_nota: nota.no_nota ?? '' })
    return nota
  }
}
