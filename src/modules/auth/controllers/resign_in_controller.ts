/*
 * Lets a signed-in person prove who they are once more. A caller awaits askToSignInAgain, which
 * opens the page and then reads a flag shared by the whole module; the controller behind that page
 * sets the flag when the password or Google is accepted.
 */
import { CloudError, cloud } from '@/platform/cloud/cloud'
import { Field, Form } from '@/state/form'
import { LoadingUtils } from '@/utils/loader'
import { MessageUtils } from '@/utils/message_utils'
import { Nav } from '@/utils/navigation'
import { Validator } from '@/utils/validator'
import { passwordReasons } from './password_reasons'

const AGAIN = 'Mohon maaf terjadi kesalahan, silahkan ulangi lagi'

let isProven = false

/** Has the signed-in person prove it again, as the cloud wants before it changes an account. */
export async function askToSignInAgain() {
  // Cleared first, or a success from an earlier visit would count for somebody who leaves the page
  // this time without signing in.
  isProven = false
  await Nav.to('/resign-in')
  return isProven
}

export class ResignInController {
  readonly form = new Form({ password: new Field('Password', '', Validator.passwordValidation) }, { isFleeting: true })

  async signinWithByEmailPassword() {
    if (!this.form.isValid()) return
    const { password } = this.form.values
    await this.prove(
      () => LoadingUtils.during(async () => cloud.user?.signInAgain(password)),
      (error) => (error instanceof CloudError && passwordReasons[error.code]) || AGAIN,
    )
  }

  /** Without the overlay: nobody can tell for sure that Google's window was closed. */
  signinWithGoogle() {
    return this.prove(
      async () => cloud.user?.signInAgain(),
      () => 'Mohon maaf, gagal mengambil data',
    )
  }

  private async prove(signInAgain: () => Promise<void>, explain: (error: unknown) => string) {
    try {
      await signInAgain()
      isProven = true
      // Set the flag before navigating: the waiting caller reads it once Nav.to settles.
      Nav.backTo('/resign-in')
      Nav.back()
    } catch (error) {
      MessageUtils.general(explain(error))
    }
  }
}
