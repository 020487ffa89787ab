/*
 * Leads from a membership card, scanned or read from a picture, through the check of the birth
 * date to an account opened with Google. The role is set first, since it decides which cards pass
 * and which page follows. `readCard` then keeps the member, `validateRegister` checks the date,
 * and `registerWithGoogle` opens the account that `SetUpController` takes over. Each step waits
 * for the network, so those that follow check whether the card or the page is still the same.
 */
import { CustomInfoDialog } from '@/components/dialogs/custom_info_dialog'
import { showFailureDialog } from '@/components/dialogs/failure_dialog'
import { showNoConnectionDialog } from '@/components/dialogs/no_connection_dialog'
import { readPicture } from '@/components/scanner/card_scanner'
import { DirectoryAsset } from '@/constants/directory_asset'
import { TypeUser } from '@/constants/enum'
import type { UserModel } from '@/models/user_model'
import { type CloudAccount, CloudError, cloud } from '@/platform/cloud/cloud'
import { vibrateError } from '@/platform/haptics'
import { chooseImages } from '@/platform/picking'
import { AuthRepository } from '@/services/repository/auth_repository'
import { RequestError } from '@/services/repository/request'
import { isRefusal, isUndecided } from '@/services/repository/unanswered'
import { Field } from '@/state/form'
import { DateHelper } from '@/utils/date_helper'
import { camelcaseTitle } from '@/utils/extention_utils'
import { openHelpChat, openMemberHelpChat } from '@/utils/help_chat'
import { LoadingUtils } from '@/utils/loader'
import { memberIdOf } from '@/utils/member_id'
import { MessageUtils } from '@/utils/message_utils'
import { Nav } from '@/utils/navigation'
import { Preferences } from '@/utils/preferences'
import { trySignIn } from '@/utils/sign_in'
import { InputEmailDialog } from '../components/input_email_dialog'
import { SetUpController } from './set_up_controller'

/** The road from a membership card to a new account. It begins with the page of the roles. */
export class RegisterController {
  readonly authRepository = new AuthRepository()
  /**
   * Set by `scanCode` and `registerFromImage` before a card is read, because `readCard` judges the
   * card by it.
   */
  typeUser?: TypeUser = undefined
  /** The member whose card was read. */
  anggotaVantrel?: UserModel = undefined
  readonly tanggalLahir = new Field<Date | undefined>('Pilih Tanggal Lahir', undefined)

  get isParent() {
    return this.typeUser === TypeUser.Parent
  }

  openMemberHelp() {
    const { displayName = '', ntaPrimer, pangkalan = '' } = this.anggotaVantrel ?? {}
    openMemberHelpChat({ name: camelcaseTitle(displayName), nta: ntaPrimer, unit: camelcaseTitle(pangkalan) })
  }

  scanCode(typeUser: TypeUser) {
    this.typeUser = typeUser
    Nav.to('/scan-kta')
  }

  async registerFromImage(typeUser: TypeUser) {
    this.typeUser = typeUser
    // Nothing chosen ends it quietly, without a message.
    const [picture] = await chooseImages('gallery')
    if (!picture) return
    // A picture that cannot be read becomes an empty code, so it meets the same message as one
    // without a code.
    const code = await LoadingUtils.during(() => readPicture(picture)).catch(() => '')
    if (!code) {
      const reason = 'QR yang Anda unggah tidak valid atau bukan berupa QR Kartu Tanda Anggota (KTA)'
      return showErrorDialog('Kode QR Tidak valid', reason)
    }
    const next = await this.readCard(code)
    if (next) Nav.to(next)
  }

  /**
   * Replaces the page of the scanner, so going back does not lead into it. `registerFromImage` has
   * no such page and simply goes forward.
   */
  async onCodeScanned(code: string) {
    const next = await this.readCard(code)
    if (next) Nav.replace(next)
  }

  async validateRegister() {
    // The member is held in a variable for the whole method, so what is compared and registered
    // below is the one whose date was checked.
    const { anggotaVantrel: member, tanggalLahir } = this
    if (!tanggalLahir.value) return
    const birthDate = DateHelper.plainServerDate(tanggalLahir.value)
    try {
      await LoadingUtils.during(() => this.authRepository.validateRegister(`${member?.id ?? ''}`, birthDate))
    } catch (error) {
      // Without a decision from the server nothing can be said about the date, so only the
      // connection is blamed. Any other error counts as data that does not match.
      if (isUndecided(error)) return showNoConnectionDialog(error)
      vibrateError()
      return this.showFailure('Verifikasi Gagal', 'Data yang Anda masukkan tidak sesuai, mohon coba lagi.')
    }
    // The birth date says nothing about a card that was read since.
    if (!member || member !== this.anggotaVantrel) return
    // Stays open through failed attempts and ends with an account or with none.
    const account = await InputEmailDialog.show(() => this.registerWithGoogle(member))
    if (account) Nav.replace(SetUpController.begin(account, this.isParent))
  }

  /** Opens the account under an address of Google, and answers it if it is there to be set up. */
  async registerWithGoogle(member: UserModel) {
    try {
      return await trySignIn(cloud.signInWithGoogle, (account) => this.openAccount(account, member))
    } catch (error) {
      // The error ends here: once it is explained the method answers undefined, which the dialog
      // takes as a reason to stay.
      await this.explainEmail(error)
    }
  }

  /** The account may be there when an answer was lost, or the person has turned back before it was set up. */
  private async openAccount(account: CloudAccount, { id }: UserModel) {
    const { uid, email } = account
    const memberId = `${id}`
    // An account that is found passes only if it belongs to this member and was begun on this
    // device with the same role. One begun as a parent and tried again in another role is refused
    // as an address in use.
    const found = await this.authRepository.findAccount(uid)
    // The back end may learn only from the set-up that it is a parent's.
    const isOurs = found?.id === memberId && Preferences.getBegun(uid) === this.typeUser
    if (found && !isOurs) throw new CloudError('email-already-in-use')
    if (!found) {
      // Noted before the request: if its answer is lost, the account may exist, and the next
      // attempt must be able to recognise it.
      Preferences.addBegun(uid, this.typeUser)
      await this.authRepository.registerV3(uid, memberId, email).catch((error) => {
        // A refusal means that no account was opened, so the role is taken out of the note. After
        // an undecided error it stays.
        if (isRefusal(error)) Preferences.addBegun(uid)
        throw error
      })
    }
    return account
  }

  /** Finds out whose card it is, and which page comes next. The session stays as it is. */
  private async readCard(code: string) {
    // Remembered before waiting, to be compared with the page that is open when the answer comes.
    const page = Nav.key()
    // `explainCard` answers nothing, so a failure leaves `card` undefined and the method ends
    // below.
    const card = await LoadingUtils.during(() => this.authRepository.getCard(memberIdOf(code))).catch(explainCard)
    // Whoever did not wait may have read another card since.
    if (!card || page !== Nav.key()) return
    const { member, userId } = card
    // A parent needs a card that already has a user and is not an adult's. For the other roles a
    // card with a user leads to the login and one without to the birth date. A child's card with a
    // user thus gives `/birth-date-page` to a parent and `/login-back-page` to anyone else.
    if (this.isParent && !userId) {
      await showErrorDialog('Gagal Memindai', 'Terjadi kesalahan saat memindai kode QR, mohon coba kembali')
    } else if (this.isParent && member.jenisAnggota === 'Dewasa') {
      Nav.backTo('/register-choose-role')
      await CustomInfoDialog.show('Mohon Maaf', {
        image: DirectoryAsset.maaf,
        subTitle: 'KTA Anggota dewasa tidak dapat didaftarkan sebagai anak',
      })
    } else {
      this.anggotaVantrel = member
      // A date entered for an earlier card must not be checked against this one.
      this.tanggalLahir.reset()
      return userId && !this.isParent ? '/login-back-page' : '/birth-date-page'
    }
  }

  private async explainEmail(error: unknown) {
    if (isUndecided(error)) return showNoConnectionDialog(error)
    // The message of the server comes in addition; the dialog below is shown all the same.
    if (error instanceof RequestError) MessageUtils.general(error.message)
    const image = DirectoryAsset.infoYellow
    return error instanceof CloudError && error.code === 'email-already-in-use'
      ? this.showFailure(
          'Email sudah digunakan',
          'Email yang Anda pilih telah digunakan, mohon gunakan email lain',
          image,
        )
      : this.showFailure(
          'Tidak dapat menghubungkan',
          'Email yang Anda pilih tidak dapat dihubungkan, mohon gunakan email lain',
          image,
        )
  }

  private showFailure(title: string, subTitle: string, image?: string) {
    const help = { question: 'Ada kendala saat verifikasi?', onHelp: this.openMemberHelp }
    return showFailureDialog(title, { subTitle, image, ...help })
  }
}

/**
 * For trouble with the card itself, when there may be no member yet: the help chat opens without
 * one, unlike in `showFailure`.
 */
const showErrorDialog = (title: string, subTitle: string) =>
  showFailureDialog(title, { subTitle, question: 'Ada kendala saat pindai KTA?', onHelp: openHelpChat })

async function explainCard(error: unknown) {
  if (!isUndecided(error)) {
    await showErrorDialog('Kode QR Tidak valid', 'Kode QR pada KTA tidak valid atau bukan Kode QR pada KTA Nasional')
  } else if (await showNoConnectionDialog(error)) {
    Nav.backTo('/register-choose-role')
  }
}
