/*
 * Finishes a registration: takes the account handed to begin, sets its password in the cloud,
 * sends the name through the repository and lets the person into the app. registerAccount picks
 * the member or the parent way; both end in save and differ in the form they check, the failure
 * text and the request they send. The held account is shared state: save keeps its own reference
 * and compares it with the field after waiting, because turnBack may clear it meanwhile. begin has
 * to come first, since save returns silently without an account.
 */
import { type CloudAccount, CloudError } from '@/platform/cloud/cloud'
import { AuthRepository } from '@/services/repository/auth_repository'
import { explained, orSay } from '@/services/repository/unanswered'
import { Field, Form } from '@/state/form'
import { Controllers } from '@/state/registry'
import { DialogUtils } from '@/utils/dialog_utils'
import { LoadingUtils } from '@/utils/loader'
import { MessageUtils } from '@/utils/message_utils'
import { Preferences } from '@/utils/preferences'
import { enterApp, identify, leave } from '@/utils/sign_in'
import { Validator } from '@/utils/validator'

const NICKNAME_TAKEN = 'Nickname yang Anda buat sudah dipakai Anggota lain, silahkan masukkan nickname yang lainnya'

/** Gives a new account its name and password. Nobody is signed in with it before that. */
export class SetUpController {
  readonly authRepository = new AuthRepository()
  account?: CloudAccount = undefined
  isParent = false
  readonly form = new Form(
    {
      username: new Field('Username', '', Validator.emptyValidation),
      password: new Field('Password', '', Validator.passwordRegisterValidation),
    },
    { isSecret: true },
  )
  /**
   * Takes over the same Field objects for username and password, so form must be initialised
   * before it, and what is typed for one form stands in the other.
   */
  readonly parentForm = new Form(
    {
      parentName: new Field('Nama Orang Tua', '', Validator.emptyValidation),
      ...this.form.fields,
      parentStatus: new Field('Status', 'Ibu'),
    },
    { isSecret: true },
  )

  /** Answers the page on which it goes on. */
  static begin(account: CloudAccount, isParent: boolean) {
    const c = Controllers.put(SetUpController)
    Object.assign(c, { account, isParent })
    // Covers the plain form too, as its username and password are among these fields.
    c.parentForm.reset()
    return isParent ? '/parent-set-account-page' : '/set-account-page'
  }

  /** The account waits for its owner to sign in with Google again. */
  turnBack() {
    if (this.account) leave(this.account)
    this.account = undefined
    this.parentForm.reset()
  }

  registerAccount() {
    return this.isParent ? this.registerParentAccount() : this.registerUserAccount()
  }

  private async registerUserAccount() {
    if (!this.form.isValid()) return
    const { username, password } = this.form.values
    await this.save(password, 'Mohon maaf, terjadi kesalahan jaringan, silahkan coba lagi', ({ uid }) =>
      this.authRepository.updateDataUser(uid, username).catch(orSay(`${NICKNAME_TAKEN} ya Ka..`)),
    )
  }

  private async registerParentAccount() {
    if (!this.parentForm.isValid()) return
    const { username: nickname, password, parentName, parentStatus } = this.parentForm.values
    await this.save(password, 'Mohon maaf, password gagal di buat silahkan coba lagi', async ({ uid, email }) => {
      const parent = { parentId: uid, email, nickname, parentName, parentStatus: parentStatus.toLowerCase() }
      const isSaved = await this.authRepository
        .registerParent(parent)
        .catch(orSay('Gagal menyimpan data, data sudah ada'))
      // A falsy answer counts as a refusal just like a rejected request; the throw lands in the
      // catch of save, which shows the text.
      if (!isSaved) throw new Error(NICKNAME_TAKEN)
    })
  }

  private async save(password: string, failure: string, send: (account: CloudAccount) => Promise<unknown>) {
    const { account } = this
    if (!account) return
    try {
      await LoadingUtils.during(
        async () => {
          // The password comes first: when it fails, no name is sent.
          await account.changePassword(password).catch(orSignInAgain(failure))
          await send(account)
          Preferences.addBegun(account.uid)
          // identify is skipped once turnBack has cleared the account or begin has put another in
          // its place.
          const newcomer = this.account === account && (await identify(account))
          // Who has turned back meanwhile signs in another time: somebody else may have the phone.
          if (newcomer && this.account === account) await enterApp(newcomer)
        },
        { isSending: true },
      )
    } catch (error) {
      if (!isTooOld(error)) return MessageUtils.general(explained(error).message)
      // The retry repeats every step with the same password, and asks again if the cloud still
      // finds the sign-in too old.
      if (await this.signInAgain(account)) await this.save(password, failure, send)
    }
  }

  /** The cloud wants it from somebody who has taken long to think of a password. */
  private async signInAgain(account: CloudAccount) {
    const question = { title: 'Pilih sekali lagi akun Google Anda untuk melanjutkan', textButtonConfirm: 'Lanjut' }
    if (!(await DialogUtils.showConfirmDialog(question))) return false
    return account.signInAgain().then(
      () => true,
      () => false,
    )
  }
}

const isTooOld = (error: unknown) => error instanceof CloudError && error.code === 'requires-recent-login'
/**
 * Lets the too old error through unchanged, so that save can recognise it by its code; other
 * failures go to orSay with the given text.
 */
const orSignInAgain = (failure: string) => (error: unknown) => {
  if (isTooOld(error)) throw error
  return orSay(failure)(error)
}
