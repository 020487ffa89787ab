import { session } from '@/controllers/user_controller'
import { passwordReasons } from '@/modules/auth/controllers/password_reasons'
import { type CloudError, cloud } from '@/platform/cloud/cloud'
import { isUnanswered } from '@/services/repository/unanswered'
import { Field, Form } from '@/utils/form'
import { MessageUtils } from '@/utils/message_utils'
import { runAction } from '@/utils/run_action'
import { Validator } from '@/utils/validator'

const SHORTEST = 8
const NOT_CHANGED = 'Koneksi terputus, kata sandi belum diubah. Silahkan coba lagi'
const IN_DOUBT = 'Koneksi terputus sebelum ada kepastian. Tekan Simpan lagi agar kata sandi baru pasti berlaku'

const isWrongPassword = ({ code }: CloudError) => code === 'wrong-password' || code === 'invalid-credential'

export class ChangePasswordController {
  readonly form = new Form({
    lama: new Field('Kata Sandi Lama', '', Validator.passwordValidation),
    baru: new Field('Kata Sandi Baru', '', Validator.passwordRegisterValidation),
    konfirmasi: new Field('Konfirmasi Kata Sandi', '', Validator.passwordRegisterValidation),
  })

  submitButton() {
    const { lama, baru, konfirmasi } = this.form.values
    const rules: [isBroken: boolean, text: string][] = [
      [konfirmasi.length < SHORTEST, 'Konfirmasi kata sandi harus lebih dari 8'],
      [lama.length < SHORTEST || baru.length < SHORTEST, 'Kata sandi harus lebih dari 8'],
      [konfirmasi !== baru, 'Konfirmasi kata sandi tidak sesuai'],
      [baru === lama, 'Kata sandi sama dengan kata sandi lama, silahkan masukkan kata sandi baru'],
    ]
    const broken = rules.find(([isBroken]) => isBroken)
    if (broken) return MessageUtils.general(broken[1])
    return runAction({
      run: () => this.change(lama, baru),
      after: () => session().logoutCallback(),
      success: 'Kata sandi berhasil diubah',
    })
  }

  private async change(lama: string, baru: string) {
    try {
      await cloud.signInAgain(lama)
    } catch (error) {
      if (isUnanswered(error)) throw new Error(NOT_CHANGED)
      if (!isWrongPassword(error as CloudError)) throw new Error(passwordReasons[(error as CloudError).code])
      return this.confirm(baru)
    }
    await cloud.changePassword(baru).catch((error) => {
      throw new Error(isUnanswered(error) ? IN_DOUBT : 'gagal merubah kata sandi')
    })
  }

  /** An attempt whose answer was lost may have made the new password the one that works. */
  private async confirm(baru: string) {
    await cloud.signInAgain(baru).catch((error) => {
      throw new Error(isUnanswered(error) ? IN_DOUBT : 'Kata sandi lama Anda salah')
    })
  }
}
