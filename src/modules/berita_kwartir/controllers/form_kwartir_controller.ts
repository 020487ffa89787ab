import { session } from '@/controllers/user_controller'
import { beritaForm, fillWith, savedOnce, writtenIn } from '@/modules/berita/controllers/berita_form'
import { Field, optional } from '@/state/form'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { Nav } from '@/utils/navigation'
import { BeritaKwartirRepository } from '../services/berita_kwartir_repository'

/** A new article of a headquarters or unit, or with an id the one that is changed. */
export class FormKwartirController {
  readonly form = beritaForm({ title: 'Judul', details: 'Deskripsi', isEmpty: 'Isi deskripsi terlebih dahulu' })
  readonly isi = new Remote(() =>
    // Those who were notified once are not notified again unseen.
    fillWith(this.form, this.id, ({ is_published }) => ({ isPublished: is_published, isFurther: false })),
  )
  /** The level of the writer, which nobody chooses. The profile writes "null" for none. */
  readonly kategori = new Field(
    'Kategori',
    (session().user?.hak_edit_tingkatan.replace('null', '') || 'pangkalan').toUpperCase(),
    optional,
  )
  private readonly saved

  constructor(private readonly id?: number) {
    const { createBerita: create, editBerita: edit } = new BeritaKwartirRepository()
    this.saved = savedOnce(id, { create, edit })
  }

  saveBerita() {
    return runAction({
      form: this.form,
      permission: this.id === undefined ? 'create-berita' : 'update-berita',
      run: async () =>
        this.saved.save({
          ...(await writtenIn(this.form)),
          is_send_notif: Number(this.form.values.terbit.isFurther),
        }),
      after: Nav.back,
      failure: ({ message }) => (message.includes('isian tidak valid') ? 'Judul berita sudah ada' : message),
    })
  }
}
