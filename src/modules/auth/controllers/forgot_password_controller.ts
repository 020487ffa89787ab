/*
 * Sends a password reset mail to the address in a one-field form, which may start out filled in.
 * The form, the request and the success text all go through runAction.
 */
import { Keyboard } from 'react-native'
import { CloudError, cloud } from '@/platform/cloud/cloud'
import { orSay } from '@/services/repository/unanswered'
import { Field, Form } from '@/state/form'
import { runAction } from '@/state/run_action'
import { Validator } from '@/utils/validator'
import { TOO_MANY } from './password_reasons'

/**
 * Only the cloud's 'too-many-requests' gets its own text; whatever else fails hands "Email tidak
 * ditemukan" to orSay.
 */
const explain = (error: unknown) =>
  orSay(error instanceof CloudError && error.code === 'too-many-requests' ? TOO_MANY : 'Email tidak ditemukan')(error)

export class ForgotPasswordController {
  readonly form: Form<{ email: string }>

  constructor(email = '') {
    this.form = new Form({ email: new Field('Email', email, Validator.emailValidation) }, { isFleeting: true })
  }

  resetPassword() {
    Keyboard.dismiss()
    runAction({
      form: this.form,
      run: () => cloud.sendPasswordReset(this.form.values.email).catch(explain),
      success:
        'Link reset password telah dikirimkan ke alamat email Anda, silakan melanjutkan proses dengan menggunakan link tersebut',
    })
  }
}
