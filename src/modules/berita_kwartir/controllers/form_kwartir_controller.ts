import { session } from '@/controllers/user_controller'
import { beritaForm, fillWith, levelName, savedOnce, writtenIn } from '@/modules/berita/controllers/berita_form'
import { Field, optional } from '@/state/form'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { Nav } from '@/utils/navigation'
import { BeritaKwartirRepository } from '../services/berita_kwartir_repository'

/** A new article of a headquarters or unit, or with an id the one that is changed. */
export class FormKwartirController {
  readonly form = beritaForm({ title: 'Judul', details: 'Deskripsi', isEmpty: 'Isi deskripsi terlebih dahulu' })
  readonly isi = new Remote(() => this.load())
  /** Nobody chooses it: a new article has the level of its writer. The profile writes "null" for none. */
  readonly kategori = new Field(
    'Kategori',
    (session().user?.hak_edit_tingkatan.replace('null', '') || 'pangkalan').toUpperCase(),
    optional,
  )
  private readonly saved

  constructor(private readonly id?: number) {
    const { createBerita, editBerita } = new BeritaKwartirRepository()
    let isTold = 0
    this.saved = savedOnce<Parameters<typeof createBerita>[0]>(id, {
      create: (berita) => {
        isTold = berita.is_send_notif
        return createBerita(berita)
      },
      // One that has arrived without an answer has notified everybody.
      edit: (id, berita) => editBerita(id, isTold ? { ...berita, is_send_notif: 0 } : berita),
    })
  }

  saveBerita() {
    return runAction({
      form: this.form,
      permission: this.id === undefined ? 'create-berita' : 'update-berita',
      run: async () => {
        await this.form.renew(this.load)
        const is_send_notif = Number(this.form.values.terbit.isFurther)
        return this.saved.save({ ...(await writtenIn(this.form)), is_send_notif })
      },
      after: Nav.back,
      failure: ({ message }) => (message.includes('isian tidak valid') ? 'Judul berita sudah ada' : message),
    })
  }

  /** Those who were notified once are not notified again unseen. */
  private async load() {
    await fillWith(this.form, this.id, ({ is_published }) => ({ isPublished: is_published, isFurther: false }))
    const { tingkatan } = this.form.values
    if (tingkatan.length) this.kategori.reset(tingkatan.map(levelName).join(', ').toUpperCase())
    return true
  }
}
