/*
 * Signs people in by password, Google, Apple or the guest account, and opens the registration for
 * those without an account. Every way in ends in enter, which runs the attempt through trySignIn,
 * passes the account to letIn and turns a failure into a notice. A snapshot of the page and the
 * form decides whether an account that arrives late may still be let in. The password ways also go
 * under the loading overlay.
 */
import { when } from 'mobx'
import { Keyboard, Platform } from 'react-native'
import { showFailureDialog } from '@/components/dialogs/failure_dialog'
import { showMaintenance, showUpdateDialog } from '@/components/dialogs/service_notices'
import { ConfigApps } from '@/config/config_apps'
import { DirectoryAsset } from '@/constants/directory_asset'
import { TypeUser } from '@/constants/enum'
import { type CloudAccount, CloudError, cloud } from '@/platform/cloud/cloud'
import { loadPage } from '@/platform/page_code'
import { isUndecided } from '@/services/repository/unanswered'
import { Field, Form } from '@/state/form'
import { openMemberHelpChat } from '@/utils/help_chat'
import { LoadingUtils } from '@/utils/loader'
import { MessageUtils } from '@/utils/message_utils'
import { Nav } from '@/utils/navigation'
import { overlay } from '@/utils/overlay'
import { Preferences } from '@/utils/preferences'
import { copyRemoteValues } from '@/utils/remote_config'
import { enterApp, identify, leave, trySignIn } from '@/utils/sign_in'
import { pause } from '@/utils/utility'
import { Validator } from '@/utils/validator'
import { DISABLED, passwordReasons, TOO_MANY } from './password_reasons'

/**
 * Goes to pause after the overlay has gone, and so stretches the time for which the sign-in button
 * stays off.
 */
const LOCKED = 3500

/** What a person is told, by the reason for which the sign-in has failed: a text, or a dialog. */
type Notice = string | (() => unknown)
/**
 * `other` is required because enter falls back on it for a reason that has no entry of its own.
 */
type Notices = Record<string, Notice> & { other: Notice }

const NOT_AVAILABLE = 'Mohon maaf, akun Anda tidak tersedia'
const help = { question: 'Ada kendala saat masuk?', onHelp: () => openMemberHelpChat() }
/**
 * The reason is set into the middle of a sentence, so it has to read on: 'tidak terdaftar' gives
 * "Email yang Anda pilih tidak terdaftar, mohon gunakan email lain".
 */
const widgetErrorBantuan = (reason = 'tidak dapat dihubungkan') =>
  showFailureDialog('Tidak dapat menghubungkan', {
    ...help,
    image: DirectoryAsset.infoYellow,
    subTitle: `Email yang Anda pilih ${reason}, mohon gunakan email lain`,
  })
const widgetErrorKoneksi = () =>
  showFailureDialog('Gagal Masuk', {
    ...help,
    image: DirectoryAsset.close,
    subTitle: 'Terjadi kesalahan pada jaringan Anda, mohon coba kembali',
  })

/**
 * The entries after the spread win over those in passwordReasons, so too many attempts call
 * MessageUtils.failed here rather than show the plain text.
 */
const withPassword: Notices = {
  ...passwordReasons,
  'too-many-requests': () => MessageUtils.failed(TOO_MANY),
  unregistered: NOT_AVAILABLE,
  // `refused` is no code of the cloud: enter uses it for an error that is neither undecided nor a
  // CloudError.
  refused: () => widgetErrorBantuan(),
  other: widgetErrorKoneksi,
}

/** Serves the welcome page and the sign-in page. */
export class SignInController {
  readonly form = new Form(
    {
      email: new Field('Email', '', Validator.emailValidation),
      password: new Field('Password', '', Validator.passwordValidation),
    },
    { isFleeting: true },
  )
  isVantrelDay = Preferences.getVantrelDay()
  readonly hasApple = Platform.OS === 'ios'
  isEnabled = true

  async onInit() {
    // Neither the two notices nor the preparation is awaited, so they do not hold back the copying
    // of the remote values.
    showUpdateDialog()
    showMaintenance()
    cloud.prepareSignIn()
    await copyRemoteValues()
    // Read a second time because the field was filled at construction, before copyRemoteValues had
    // run.
    this.isVantrelDay = Preferences.getVantrelDay()
  }

  async signinWithByEmailPassword() {
    // The button is off meanwhile, the Enter key is not.
    if (!this.isEnabled) return
    // An invalid form stops here, before the button is turned off, so it can be corrected and sent
    // again at once.
    if (!this.form.isValid()) return
    const { email, password } = this.form.values
    this.isEnabled = false
    // Not awaited on purpose: the wait below follows the overlay, not the answer. If the overlay
    // goes while the cloud is still silent, the button comes back after the pause and another
    // attempt can begin.
    this.enterWithPassword(email, password, withPassword)
    // Whoever does not wait for the answer tries another way.
    await when(() => !overlay.loading)
    await pause(LOCKED)
    this.isEnabled = true
  }

  signinWithGoogle() {
    return this.enter(cloud.signInWithGoogle, {
      // Somebody who cancels knows it already, so nothing is shown.
      cancelled: () => {},
      'popup-blocked': 'Browser Anda menahan jendela Google. Izinkan, lalu coba lagi',
      'user-disabled': DISABLED,
      unregistered: () => widgetErrorBantuan('tidak terdaftar'),
      unanswered: widgetErrorKoneksi,
      other: () => widgetErrorBantuan(),
    })
  }

  signinWithApple() {
    const signIn = async () => {
      // The nonce code is loaded only when somebody chooses Apple.
      const { generateNonce, sha256ofString } = await import('@/platform/nonce')
      const nonce = generateNonce()
      // The cloud gets both the nonce itself and its hash, made from the same value; a fresh one
      // is generated for each attempt.
      return cloud.signInWithApple(nonce, await sha256ofString(nonce))
    }
    return this.enter(signIn, {
      'user-disabled': DISABLED,
      unregistered: this.showScanDialog,
      other: 'Mohon maaf, gagal mengambil data',
    })
  }

  signInGuestHouse() {
    const { guestEmail, guestPassword } = ConfigApps
    // Guests typed no address, so a refusal must not ask them to use another email; the other
    // notices stay those of the password sign-in.
    return this.enterWithPassword(guestEmail, guestPassword, { ...withPassword, refused: NOT_AVAILABLE })
  }

  /** Begins the registration. */
  async showScanDialog() {
    const { ScanDialog } = await LoadingUtils.during(() =>
      loadPage(() => import('@/modules/register/components/scan_dialog')),
    )
    ScanDialog.show()
  }

  private enterWithPassword(email: string, password: string, notices: Notices) {
    // Taken before the overlay and the request start, so that whatever changes while the cloud is
    // answering shows up as a difference in letIn.
    const { doing } = this
    return LoadingUtils.during(() => this.enter(() => cloud.signIn(email, password), notices, doing))
  }

  /** Where the person is, and what is typed there: the overlay lets nobody change it but who does not wait. */
  private get doing() {
    // The text form lets two moments be compared with ===, by the page key and the typed values
    // together.
    return JSON.stringify([Nav.key(), this.form.values])
  }

  /** Somebody who never came to choose a name and password goes on with that. */
  private async letIn(account: CloudAccount, doing = this.doing) {
    // Google and Apple pass no snapshot, so the default is taken when their account arrives and
    // covers only the time that identify needs. With a password it reaches back to the press of
    // the button.
    const newcomer = await identify(account)
    // Somebody else may be signing in by now.
    if (doing !== this.doing) return leave(account)
    // Looked up by the account's uid. Without an entry the person goes straight into the app; with
    // one, the set-up resumes, and its controller learns whether the stored type was Parent.
    const begun = Preferences.getBegun(account.uid)
    if (!begun) return enterApp(newcomer)
    const { SetUpController } = await import('@/modules/register/controllers/set_up_controller')
    Nav.to(SetUpController.begin(account, begun === TypeUser.Parent))
  }

  /**
   * Handles failures itself, those of letIn included as far as trySignIn passes them on, so
   * callers need no catch of their own.
   */
  private async enter(signIn: () => Promise<CloudAccount>, notices: Notices, doing?: string) {
    Keyboard.dismiss()
    try {
      await trySignIn(signIn, (account) => this.letIn(account, doing))
    } catch (error) {
      // Being undecided is tested first and wins over a cloud code. A CloudError 'user-disabled'
      // keeps its code, while an ordinary Error becomes 'refused'. 'unanswered' has no entry in
      // withPassword, so there it ends in `other`, the network dialog.
      const reason = isUndecided(error) ? 'unanswered' : error instanceof CloudError ? error.code : 'refused'
      const notice = notices[reason] ?? notices.other
      if (typeof notice === 'string') MessageUtils.general(notice)
      else notice()
    }
  }
}
