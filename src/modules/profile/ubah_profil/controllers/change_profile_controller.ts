/*
 * Keeps the form for changing the viewer's own name and photo, and saves it. The constructor fills
 * it once from the session; submitting gives the form a loader that fetches the user again, and
 * then hands the values to `editProfil`.
 */
import { session } from '@/controllers/user_controller'
import type { PickedFile } from '@/platform/files'
import { Field, Form, optional } from '@/state/form'
import { runAction } from '@/state/run_action'
import { Nav } from '@/utils/navigation'

export class ChangeProfileController {
  readonly form: Form<{ nama: string; foto?: PickedFile }>

  constructor() {
    const nama = session().user?.displayName ?? ''
    // A name that came from the register may be longer, and stay so.
    const check = (text: string) => {
      if (!text.trim()) return 'Nama tidak boleh kosong'
      // If the name began with 30 characters, those same 30 pass, while a changed name passes at
      // 27 and fails at 28.
      if (text.length > 27 && text !== nama) return 'Panjang nama tidak boleh melebihi 27 karakter'
    }
    this.form = new Form({
      nama: new Field('Nama', nama, check),
      foto: new Field<PickedFile | undefined>('Foto', undefined, optional),
    })
  }

  submitButton() {
    return runAction({
      form: this.form,
      permission: 'update-profile',
      run: async () => {
        await this.form.renew(this.load)
        // Read after the wait, so that what the renewal filled in is also what is sent.
        const { nama, foto } = this.form.values
        return session().editProfil(nama, foto)
      },
      after: Nav.back,
      success: 'Berhasil merubah data profil',
    })
  }

  /** The name may have been changed on another phone. */
  private async load() {
    const { displayName } = await session().authRepository.getUser()
    this.form.fill({ nama: displayName })
  }
}
