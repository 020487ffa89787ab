import { Field, Form, needed, optional } from '@/state/form'

/** What somebody writes to a letter or memo before it goes on. It stays while that is loaded again. */
export class CatatanController {
  readonly form: Form<{ catatan: string }>
  /** At which office it is written. */
  private posisi?: string = undefined

  constructor(
    readonly id: string,
    of: 'surat' | 'nota',
  ) {
    this.form = new Form({
      catatan: new Field('Catatan', '', of === 'surat' ? needed('Catatan harus diisi') : optional),
    })
  }

  /** What was written at one office is no note of the next. */
  follow({ posisi = '' }: { posisi?: string }) {
    if (this.posisi !== undefined && this.posisi !== posisi) this.form.reset()
    this.posisi = posisi
  }
}
