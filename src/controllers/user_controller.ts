import { ConfigApps } from '@/config/config_apps'
import { DirectoryAsset } from '@/constants/directory_asset'
import type { AktivitasHarianModel } from '@/models/aktivitas_harian_model'
import type { ParentModel, UserModel } from '@/models/user_model'
import { cloud } from '@/platform/cloud/cloud'
import type { PickedFile } from '@/platform/files'
import { clearNotifications } from '@/platform/notifications'
import { AuthRepository } from '@/services/repository/auth_repository'
import { logoutApps } from '@/services/repository/repository'
import { RequestError } from '@/services/repository/request'
import { UserRepository } from '@/services/repository/user_repository'
import { LoadingUtils } from '@/utils/loader'
import { MessageUtils } from '@/utils/message_utils'
import { Preferences } from '@/utils/preferences'
import { Controllers } from '@/utils/registry'
import { Remote } from '@/utils/remote'
import { runAction } from '@/utils/run_action'

const everybodysTopics = ['berita', 'bukusaku', 'bukupanduan', 'elearning']

const officeRoles = ['tata usaha dolvek', 'tata usaha kwarda', 'tata usaha kwarcab']
const letterRoles = [
  ...officeRoles,
  'konseptor kwarda',
  'konseptor kwarcab',
  'admin kwartir daerah',
  'admin kwartir cabang',
  'kepala sekretariat kwarda',
  'kepala sekretariat kwarcab',
  'sekretaris bidang kwarda',
  'sekretaris bidang kwarcab',
  'dkd',
  'dkc',
]

/** A bad connection, or a back end in trouble, says nothing about the session. */
const isHiccup = (error: unknown) => error instanceof RequestError && (!error.status || error.status >= 500)

type PeopleList = 'followingList' | 'silentPersonList' | 'blockingList'

/** The signed-in user, for as long as the session lasts. */
export class UserController {
  readonly userRepository = new UserRepository()
  readonly authRepository = new AuthRepository()
  readonly profile = new Remote(() => this.loadProfile())
  readonly faq = new Remote(this.userRepository.getFaq)
  readonly coachMark = new Remote(this.userRepository.getListCoachMark)
  readonly aktivitasHarian = new Remote(this.userRepository.getAktivitasHarian)
  /** The names of the account's roles in lower case. */
  roleNames: string[] = []

  onInit() {
    this.roleNames = (Preferences.getAccessPermissionName()?.roles ?? []).map(({ name = '' }) => name.toLowerCase())
    this.profile.start()
  }

  get user(): UserModel | undefined {
    return this.profile.value
  }
  get isGuest() {
    return (this.user?.userId ?? Preferences.getUserId()) === ConfigApps.guestUid
  }
  get isParent() {
    return Preferences.getUserType() === 'parent'
  }

  get isSuperAdmin() {
    return this.user?.gol_id === ConfigApps.superAdminGolId
  }
  get isAdminKorwilPendataan() {
    return this.roleNames.includes('admin korwil pendataan')
  }
  get isAdminRegionalAtas() {
    return this.roleNames.includes('admin regional atas')
  }
  get isAdminNasionalAtas() {
    return this.roleNames.includes('admin nasional atas')
  }
  get hasAdminRole() {
    return this.hasRoleLike('admin')
  }
  get isAdminDolvek() {
    return this.hasRoleLike('admin dolvek')
  }
  get isAdminDuridadi() {
    return this.hasRoleLike('admin duridadi')
  }
  get isAdminNasional() {
    return this.isAdminDolvek || this.isAdminDuridadi || this.isSuperAdmin || !!this.user?.is_admin
  }
  get isAdminPendataan() {
    return !!this.user?.is_admin || this.isAdminKorwilPendataan
  }
  get isTataUsaha() {
    return officeRoles.some((role) => this.roleNames.includes(role))
  }
  get isVadozaravUser() {
    return letterRoles.some((role) => this.roleNames.includes(role))
  }

  /** Loads the profile again, after something has changed it. */
  getProfileMe() {
    return this.profile.reload()
  }

  followUser(userId: string, follow: boolean) {
    return this.list('followingList', userId, follow, () => this.userRepository.followkUser(userId, follow))
  }
  async muteUser(userId: string, mute: boolean) {
    await this.list('silentPersonList', userId, mute, () => this.userRepository.muteUser(userId, mute))
    this.getProfileMe()
  }
  async blockUser(userId: string, block: boolean) {
    await this.list('blockingList', userId, block, () => this.userRepository.blockUser(userId, block))
    await this.getProfileMe()
  }

  searchUserByUsername(userName: string) {
    return this.userRepository.getUserByColumn(userName.replaceAll(' ', ''))
  }

  editProfil(displayName: string, photo?: PickedFile) {
    return this.edit(this.userRepository.editProfil(displayName, photo))
  }
  editAkun(userName: string, noHp: string, email: string) {
    return this.edit(this.userRepository.editAkun(userName, noHp, email))
  }
  editAkunParent({ parentId = '' }: ParentModel, nickname: string, noHp: string, email: string) {
    return this.edit(this.userRepository.editAkunParent(parentId, nickname, noHp, email))
  }

  /** Shows the points of a daily activity as collected at once, and takes that back if the back end refuses them. */
  async klaimActivity({ prefix, poin }: AktivitasHarianModel) {
    const show = (is_klaim: number) => {
      const mark = (activity: AktivitasHarianModel) =>
        activity.prefix === prefix ? { ...activity, is_klaim } : activity
      this.aktivitasHarian.value = this.aktivitasHarian.value?.map(mark)
    }
    show(1)
    try {
      await this.userRepository.klaimActivity(prefix)
      MessageUtils.success(`+ ${poin} Poin diambil`)
    } catch (error) {
      show(0)
      const { status = 500, message } = error as RequestError
      MessageUtils.failed(status < 300 ? message : 'Gagal Klaim Aktivitas')
    }
  }

  dialogAdminATAS(userId: string, regionalId: string, after?: () => void) {
    return runAction({
      confirm: { title: 'Apakah yakin ingin menjadikan admin regional?', textButtonCancel: 'Batal' },
      run: () => this.userRepository.assignAdminRegional(userId, regionalId),
      after,
      success: { message: 'Admin berhasil ditambahkan', image: DirectoryAsset.infoSuccess },
      failure: { message: 'Admin gagal ditambahkan', image: DirectoryAsset.infoFailed },
    })
  }
  dialogDeleteAdminATAS(userId: string, level: 'regional' | 'nasional', after?: () => void) {
    return runAction({
      confirm: { title: `Apakah yakin ingin menghapus admin ${level}?`, textButtonCancel: 'Batal' },
      run: () => this.userRepository.deleteAdminATAS(userId, level),
      after,
      success: { message: 'Admin berhasil dihapus', image: DirectoryAsset.infoSuccess },
      failure: { message: 'Admin gagal dihapus', image: DirectoryAsset.infoFailed },
    })
  }

  async deleteUser() {
    await this.userRepository.deleteUser()
    await this.logoutCallback()
  }

  async logoutCallback() {
    LoadingUtils.showLoading()
    try {
      await this.endSession()
    } finally {
      LoadingUtils.hideLoader()
    }
  }

  private async edit(sent: Promise<unknown>) {
    await sent
    await this.getProfileMe()
  }

  private async loadProfile() {
    try {
      // The browser's buttons lead back to pages of a session that has ended, whose tokens may still be good.
      if (!cloud.user) throw new Error('Silakan masuk lagi')
      const user = await this.authRepository.getUser()
      for (const topic of this.topicsOf(user)) cloud.subscribe(topic)
      if (user.userId === ConfigApps.guestUid) Preferences.addIdAnggota(`${user.id ?? ''}`)
      return user
    } catch (error) {
      if (!isHiccup(error)) await this.endSession()
      throw error
    }
  }

  private async endSession() {
    for (const topic of this.user ? this.topicsOf(this.user) : []) cloud.unsubscribe(topic)
    clearNotifications()
    await logoutApps()
  }

  private topicsOf({ topics_kegiatan, topics_berita }: UserModel) {
    return [cloud.user?.uid ?? '', ...everybodysTopics, ...topics_kegiatan, ...topics_berita]
  }

  private hasRoleLike(part: string) {
    return this.roleNames.some((name) => name.includes(part))
  }

  /** Shows at once who is on the list now, and takes it back if the back end refuses. */
  private async list(name: PeopleList, userId: string, isListed: boolean, send: () => Promise<unknown>) {
    const show = (isOn: boolean) => {
      const { user } = this
      if (!user) return
      const others = user[name].filter((id) => id !== userId)
      this.profile.value = { ...user, [name]: isOn ? [...others, userId] : others }
    }
    // Pages ask anew for somebody who comes back into sight, so the back end has to know first.
    if (isListed || name === 'followingList') show(isListed)
    try {
      await send()
      show(isListed)
    } catch (error) {
      show(!isListed)
      throw error
    }
  }
}

/** The controller of the signed-in user, from anywhere. */
export const session = () => Controllers.put(UserController)
