import { CloudError, cloud } from '@/platform/cloud/cloud'
import { Field, Form } from '@/utils/form'
import { LoadingUtils } from '@/utils/loader'
import { MessageUtils } from '@/utils/message_utils'
import { Nav } from '@/utils/navigation'
import { Validator } from '@/utils/validator'
import { passwordReasons } from './password_reasons'

let isProven = false

/** Has the signed-in person prove it again, as the cloud wants before it changes an account. */
export async function askToSignInAgain() {
  isProven = false
  await Nav.to('/resign-in')
  return isProven
}

export class ResignInController {
  readonly form = new Form({ password: new Field('Password', '', Validator.passwordValidation) })

  async signinWithByEmailPassword() {
    if (!this.form.isValid()) return
    await this.prove(this.form.values.password, (error) =>
      error instanceof CloudError ? passwordReasons[error.code] : undefined,
    )
  }

  signinWithGoogle() {
    return this.prove(undefined, () => 'Mohon maaf, gagal mengambil data')
  }

  private async prove(password: string | undefined, explain: (error: unknown) => string | undefined) {
    try {
      await LoadingUtils.during(() => cloud.signInAgain(password))
      isProven = true
      Nav.back()
    } catch (error) {
      MessageUtils.general(explain(error) ?? 'Mohon maaf terjadi kesalahan, silahkan ulangi lagi')
    }
  }
}
