import { DirectoryAsset } from '@/constants/directory_asset'
import { session } from '@/controllers/user_controller'
import { known } from '@/models/profile_vantrel_model'
import type { UserModel } from '@/models/user_model'
import { askToSignInAgain } from '@/modules/auth/controllers/resign_in_controller'
import { type CloudError, cloud } from '@/platform/cloud/cloud'
import { isUnanswered } from '@/services/repository/unanswered'
import { Field, Form, optional } from '@/state/form'
import { runAction } from '@/state/run_action'
import { LoadingUtils } from '@/utils/loader'
import { MessageUtils } from '@/utils/message_utils'
import { Nav } from '@/utils/navigation'
import { Preferences } from '@/utils/preferences'
import { isSameEmail, Validator } from '@/utils/validator'
import { ownAccount } from './own_account'

const IN_USE = 'Email sudah terdaftar'

/** Why the cloud does not change an address. */
const reasons: Record<string, string> = {
  'email-already-in-use': IN_USE,
  'invalid-email': 'Email tidak valid',
  'network-request-failed': 'Mohon maaf, terjadi kesalahan jaringan, silahkan coba lagi',
}
const explain = ({ code }: CloudError) => reasons[code] ?? 'Edit akun gagal, silahkan coba lagi'

export class ChangeAccountController {
  readonly form: Form<{ userName: string; noHp: string; email: string }>
  /** The address to which the mail has gone. */
  private asked = ''

  constructor() {
    const { userName, noHp, email } = ownAccount(session().user as UserModel)
    // A change that was cut short has reached the sign-in, but not the profile.
    const current = cloud.user?.email || email
    // What was stored under other rules does not stand in the way of the rest.
    const checkName = (name: string) => {
      if (!name) return 'Nama Akun tidak boleh kosong'
      if (!name.includes('@')) return 'tambahkan @ pada username'
      if (name.length > 27 && name !== userName) return 'username tidak boleh melebihi 27 karakter'
    }
    const checkEmail = (text: string) => (text && text === current ? undefined : Validator.emailValidation(text))
    this.form = new Form({
      userName: new Field('Nama Akun', userName, checkName),
      noHp: new Field('Nomor Telepon', known(noHp), optional),
      email: new Field('Alamat Email', current, checkEmail),
    })
  }

  async submitButton() {
    if (!this.form.isValid()) return
    const { email: typed } = this.form.values
    const { parentModel } = session().user as UserModel
    // Until the new address is confirmed, the old one counts, also for the back end.
    const email = cloud.user?.email || typed
    const isKnown = isSameEmail(typed, email) || isSameEmail(typed, this.asked)
    const refusal = isKnown ? undefined : await this.changeEmail(typed).catch(explain)
    if (refusal) return MessageUtils.general(refusal)
    await runAction({
      form: this.form,
      run: async () => {
        await this.form.renew(this.load)
        const { userName, noHp } = this.form.values
        return parentModel
          ? session().editAkunParent(parentModel, userName, noHp, email)
          : session().editAkun(userName, noHp, email)
      },
      after: () => {
        Nav.backTo('/keamanan-page')
        Nav.back()
      },
      success: this.asked
        ? {
            message: 'Periksa email Anda',
            image: DirectoryAsset.mailImage,
            subTitle: `Buka tautan yang kami kirim ke ${this.asked}, lalu masuk dengannya`,
          }
        : 'Berhasil merubah data profil',
    })
  }

  /** Name and number may have been changed on another phone. */
  private async load() {
    const { userName, noHp } = ownAccount(await session().authRepository.getUser())
    this.form.fill({ userName, noHp: known(noHp) })
  }

  /** Answers why the person keeps the old address, if so. */
  private async changeEmail(email: string) {
    if (await LoadingUtils.during(() => cloud.isEmailInUse(email))) return IN_USE
    if (!(await askToSignInAgain())) return 'gagal autentifikasi akun'
    const uid = `${cloud.user?.uid}`
    const before = Preferences.getNewEmail(uid)
    // The mail may go out though no answer comes.
    Preferences.addNewEmail(uid, email)
    await LoadingUtils.during(async () => cloud.user?.changeEmail(email), { isSending: true }).catch((error) => {
      if (!isUnanswered(error)) Preferences.addNewEmail(uid, before)
      throw error
    })
    this.asked = email
  }
}
