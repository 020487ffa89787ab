import { session } from '@/controllers/user_controller'
import { posts } from '@/modules/feed/controllers/posts_controller'
import type { PickedFile } from '@/platform/files'
import { Field, Form } from '@/utils/form'
import { Nav } from '@/utils/navigation'
import { runAction } from '@/utils/run_action'

export class ChangeProfileController {
  readonly form: Form<{ nama: string }>
  /** The new one, until it is saved. */
  photo?: PickedFile = undefined

  constructor() {
    const nama = session().user?.displayName ?? ''
    // A name that came from the register may be longer, and stay so.
    const check = (text: string) =>
      text.length > 27 && text !== nama ? 'Panjang nama tidak boleh melebihi 27 karakter' : undefined
    this.form = new Form({ nama: new Field('Nama', nama, check) })
  }

  choose(photo: PickedFile) {
    this.photo = photo
  }

  submitButton() {
    if (!this.form.isValid()) return
    return runAction({
      permission: 'update-profile',
      run: () => session().editProfil(this.form.values.nama, this.photo),
      after: () => {
        posts().reload()
        Nav.back()
      },
      success: 'Berhasil merubah data profil',
    })
  }
}
