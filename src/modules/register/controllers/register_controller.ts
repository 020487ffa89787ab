import { CustomInfoDialog } from '@/components/dialogs/custom_info_dialog'
import { showFailureDialog } from '@/components/dialogs/failure_dialog'
import { showNoConnectionDialog } from '@/components/dialogs/no_connection_dialog'
import { readPicture } from '@/components/scanner/card_scanner'
import { DirectoryAsset } from '@/constants/directory_asset'
import { TypeUser } from '@/constants/enum'
import type { UserModel } from '@/models/user_model'
import { CloudError, cloud } from '@/platform/cloud/cloud'
import { vibrateError } from '@/platform/haptics'
import { chooseImages } from '@/platform/picking'
import { AuthRepository } from '@/services/repository/auth_repository'
import { RequestError } from '@/services/repository/request'
import { isUnanswered, orSay } from '@/services/repository/unanswered'
import { DateHelper } from '@/utils/date_helper'
import { camelcaseTitle } from '@/utils/extention_utils'
import { Field, Form } from '@/utils/form'
import { openHelpChat, openMemberHelpChat } from '@/utils/help_chat'
import { LoadingUtils } from '@/utils/loader'
import { memberIdOf } from '@/utils/member_id'
import { MessageUtils } from '@/utils/message_utils'
import { Nav } from '@/utils/navigation'
import { beginSetUp, endSetUp } from '@/utils/set_up'
import { enterApp, trySignIn } from '@/utils/sign_in'
import { Validator } from '@/utils/validator'
import { InputEmailDialog } from '../components/input_email_dialog'

const NICKNAME_TAKEN = 'Nickname yang Anda buat sudah dipakai Anggota lain, silahkan masukkan nickname yang lainnya'

/** The road from a membership card to an account. It begins with the page of the roles and lives as long as that. */
export class RegisterController {
  readonly authRepository = new AuthRepository()
  typeUser = TypeUser.User
  /** The member whose card was read. */
  anggotaVantrel?: UserModel = undefined
  readonly tanggalLahir = new Field<Date | undefined>('Pilih Tanggal Lahir', undefined)
  readonly form = new Form({
    username: new Field('Username', '', Validator.emptyValidation),
    password: new Field('Password', '', Validator.passwordRegisterValidation),
  })
  readonly parentForm = new Form({
    parentName: new Field('Nama Orang Tua', '', Validator.emptyValidation),
    ...this.form.fields,
    parentStatus: new Field('Status', 'Ibu'),
  })
  /** What was asked for last. The account may be there when the answer was lost, or the person has turned back. */
  private askedFor = ''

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
    const [picture] = await chooseImages('gallery')
    if (!picture) return
    const code = await LoadingUtils.during(() => readPicture(picture)).catch(() => '')
    if (!code) {
      const reason = 'QR yang Anda unggah tidak valid atau bukan berupa QR Kartu Tanda Anggota (KTA)'
      return showErrorDialog('Kode QR Tidak valid', reason)
    }
    const next = await this.readCard(code)
    if (next) Nav.to(next)
  }

  async onCodeScanned(code: string) {
    const next = await this.readCard(code)
    if (next) Nav.replace(next)
  }

  async validateRegister() {
    const { anggotaVantrel: member, tanggalLahir } = this
    if (!tanggalLahir.value) return
    const birthDate = DateHelper.plainServerDate(tanggalLahir.value)
    try {
      await LoadingUtils.during(() => this.authRepository.validateRegister(`${member?.id ?? ''}`, birthDate))
    } catch (error) {
      if (isUnanswered(error)) return showNoConnectionDialog()
      vibrateError()
      return this.showFailure('Verifikasi Gagal', 'Data yang Anda masukkan tidak sesuai, mohon coba lagi.')
    }
    if (await InputEmailDialog.show(this.registerWithGoogle)) {
      Nav.replace(this.isParent ? '/parent-set-account-page' : '/set-account-page')
    }
  }

  /** Opens the account under an address of Google, and answers whether it is there to be set up. */
  async registerWithGoogle() {
    try {
      await trySignIn(async () => {
        await cloud.signInWithGoogle()
        const { uid = '', email = '' } = cloud.user ?? {}
        const memberId = `${this.anggotaVantrel?.id}`
        const account = await this.authRepository.findAccount(uid)
        const asked = [uid, memberId, this.typeUser].join()
        if (account && asked !== this.askedFor) throw new CloudError('email-already-in-use')
        this.askedFor = asked
        if (!account) await this.authRepository.registerV3(uid, memberId, email)
        beginSetUp(uid)
      })
      return true
    } catch (error) {
      await this.explainEmail(error)
      return false
    }
  }

  registerAccount() {
    if (this.isParent) return this.parentForm.isValid() && this.registerParentAccount()
    return this.form.isValid() && this.registerUserAccount()
  }

  private registerUserAccount() {
    const { username, password } = this.form.values
    return this.setUp('Mohon maaf, akun Anda tidak tersedia', async ({ uid }) => {
      await setPassword(password).catch(orSay('Mohon maaf, terjadi kesalahan jaringan, silahkan coba lagi'))
      await this.authRepository.updateDataUser(uid, username).catch(orSay(`${NICKNAME_TAKEN} ya Ka..`))
    })
  }

  private registerParentAccount() {
    const { username: nickname, password, parentName, parentStatus } = this.parentForm.values
    return this.setUp('Mohon maaf, akun anak tidak tersedia', async ({ uid, email }) => {
      await setPassword(password).catch(orSay('Mohon maaf, password gagal di buat silahkan coba lagi'))
      const parent = { parentId: uid, email, nickname, parentName, parentStatus: parentStatus.toLowerCase() }
      const isSaved = await this.authRepository
        .registerParent(parent)
        .catch(orSay('Gagal menyimpan data, data sudah ada'))
      if (!isSaved) throw new Error(NICKNAME_TAKEN)
    })
  }

  private async setUp(whenLost: string, save: (user: { uid: string; email: string }) => Promise<void>) {
    const { user } = cloud
    if (!this.anggotaVantrel || !user) return MessageUtils.general(whenLost)
    const beginSession = async () => {
      await save(user)
      await this.authRepository.generateToken()
      await this.authRepository.checkUserExits(user.uid)
      endSetUp()
    }
    await LoadingUtils.during(() => enterApp(beginSession)).catch(({ message }) => MessageUtils.general(message))
  }

  /** Finds out whose card it is, and which page comes next. The session stays as it is. */
  private async readCard(code: string) {
    const card = await LoadingUtils.during(() => this.authRepository.getCard(memberIdOf(code))).catch(explainCard)
    if (!card) return
    const { member, userId } = card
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
      this.tanggalLahir.reset()
      return userId && !this.isParent ? '/login-back-page' : '/birth-date-page'
    }
  }

  private async explainEmail(error: unknown) {
    if (isUnanswered(error)) return showNoConnectionDialog()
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

const showErrorDialog = (title: string, subTitle: string) =>
  showFailureDialog(title, { subTitle, question: 'Ada kendala saat pindai KTA?', onHelp: openHelpChat })

async function explainCard(error: unknown) {
  if (!isUnanswered(error)) {
    await showErrorDialog('Kode QR Tidak valid', 'Kode QR pada KTA tidak valid atau bukan Kode QR pada KTA Nasional')
  } else if (await showNoConnectionDialog()) {
    Nav.backTo('/register-choose-role')
  }
}

/** The cloud wants a fresh sign-in from somebody who has taken long to think of a password. */
async function setPassword(password: string) {
  try {
    await cloud.changePassword(password)
  } catch (error) {
    if (!(error instanceof CloudError) || error.code !== 'requires-recent-login') throw error
    await cloud.signInAgain()
    await cloud.changePassword(password)
  }
}
