/*
 * Changes the password of the signed-in cloud account. submitButton checks the form and runs
 * change, which signs in again with the old password and then sets the new one; if the old one is
 * refused, confirm tries the new one. Success ends in a sign-out. Failures come back in two ways:
 * as a thrown error or, for a wrong old password, as an error on its field.
 */
import { passwordReasons } from '@/modules/auth/controllers/password_reasons'
import { type CloudAccount, CloudError, cloud } from '@/platform/cloud/cloud'
import { explained, isUnanswered } from '@/services/repository/unanswered'
import { Field, Form } from '@/state/form'
import { LoadingUtils } from '@/utils/loader'
import { MessageUtils } from '@/utils/message_utils'
import { Nav } from '@/utils/navigation'
import { Preferences } from '@/utils/preferences'
import { logoutApps } from '@/utils/sign_out'
import { Validator } from '@/utils/validator'

/**
 * Seven characters are refused and eight pass, in all three fields.
 */
const SHORTEST = 8
const TOO_SHORT = 'Kata sandi harus lebih dari 8'
const SAME = 'Kata sandi sama dengan kata sandi lama, silahkan masukkan kata sandi baru'
const NOT_CHANGED = 'Koneksi terputus, kata sandi belum diubah. Silahkan coba lagi'
const IN_DOUBT = 'Koneksi terputus sebelum ada kepastian. Tekan Simpan lagi agar kata sandi baru pasti berlaku'

/**
 * Either code sends change on to confirm; any other answer ends the attempt with an error.
 */
const isWrongPassword = ({ code }: CloudError) => code === 'wrong-password' || code === 'invalid-credential'

export class ChangePasswordController {
  readonly form: Form<{ lama: string; baru: string; konfirmasi: string }> = new Form(
    {
      lama: new Field('Kata Sandi Lama', '', (text) => (text.length < SHORTEST ? TOO_SHORT : undefined)),
      baru: new Field('Kata Sandi Baru', '', (text) => {
        if (text.length < SHORTEST) return TOO_SHORT
        // Read through this.form when the check runs, so the comparison is with the old password
        // as it is typed by then.
        if (text === this.form.values.lama) return SAME
      }),
      konfirmasi: new Field('Konfirmasi Kata Sandi', '', (text) => {
        if (text.length < SHORTEST) return 'Konfirmasi kata sandi harus lebih dari 8'
        if (text !== this.form.values.baru) return 'Konfirmasi kata sandi tidak sesuai'
      }),
    },
    { isFleeting: true },
  )

  /** What a strong password has, and this one lacks. It may be saved all the same. */
  get advice() {
    const { value, error } = this.form.fields.baru
    return value && !error && Validator.passwordRegisterValidation(value)
  }

  async submitButton() {
    const { user } = cloud
    if (!this.form.isValid() || !user) return
    const { lama, baru } = this.form.values
    // Taken before the wait, to tell afterwards whether the person is still on the same page.
    const page = Nav.key()
    try {
      await LoadingUtils.during(() => this.change(user, lama, baru), { isSending: true })
    } catch (error) {
      return MessageUtils.failed(explained(error).message)
    }
    // confirm does not throw for a wrong old password but leaves the error here, so a change that
    // returns normally is not yet a success.
    const { error } = this.form.fields.lama
    // It stands at the field, which somebody may have left.
    if (error) return Nav.key() === page ? undefined : MessageUtils.failed(error)
    // Whoever did not wait writes elsewhere by now.
    await logoutApps(Preferences.getActor())
    // Comes after the awaited sign-out: if that throws, no success is reported.
    MessageUtils.success('Kata sandi berhasil diubah')
  }

  private async change(user: CloudAccount, lama: string, baru: string) {
    try {
      await user.signInAgain(lama)
    } catch (error) {
      // The new password has not been sent yet at this point, so this attempt cannot have changed
      // anything.
      if (isUnanswered(error)) throw new Error(NOT_CHANGED)
      if (!(error instanceof CloudError && isWrongPassword(error))) throw new Error(reasonOf(error))
      return this.confirm(user, baru)
    }
    await user.changePassword(baru).catch((error) => {
      // The fields keep their values here, because the same input settles the doubt. Say A became
      // B and the answer was lost: on the next try A is refused, confirm signs in with B, and that
      // counts as done. An answered failure empties the form instead.
      if (isUnanswered(error)) throw new Error(IN_DOUBT)
      this.form.reset()
      throw new Error('gagal merubah kata sandi')
    })
  }

  /** An attempt whose answer was lost may have made the new password the one that works. */
  private async confirm(user: CloudAccount, baru: string) {
    await user.signInAgain(baru).catch((error) => {
      if (isUnanswered(error)) throw new Error(IN_DOUBT)
      const { lama } = this.form.fields
      this.form.reset()
      // Set after the reset, so that it is still on the field when submitButton looks for it.
      lama.error = 'Kata sandi lama Anda salah'
      lama.reveal?.()
    })
  }
}

/**
 * The wording in passwordReasons goes first; a code without an entry there, or another kind of
 * error, falls back to explained.
 */
const reasonOf = (error: unknown) =>
  (error instanceof CloudError && passwordReasons[error.code]) || explained(error).message
