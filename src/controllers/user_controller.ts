import { ConfigApps } from '@/config/config_apps'
import type { UserModel } from '@/models/user_model'
import { cloud } from '@/platform/cloud/cloud'
import { AuthRepository } from '@/services/repository/auth_repository'
import { RequestError } from '@/services/repository/request'
import { UserRepository } from '@/services/repository/user_repository'
import { LoadingUtils } from '@/utils/loader'
import { Nav } from '@/utils/navigation'
import { Preferences } from '@/utils/preferences'
import { Controllers } from '@/utils/registry'
import { Remote } from '@/utils/remote'
import { cprint } from '@/utils/utility'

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

type PeopleList = 'followingList' | 'silentPersonList' | 'blockingList'

/** The signed-in user, for as long as the session lasts. */
export class UserController {
  readonly userRepository = new UserRepository()
  readonly authRepository = new AuthRepository()
  readonly profile = new Remote(() => this.loadProfile())
  readonly faq = new Remote(this.userRepository.getFaq)
  readonly coachMark = new Remote(this.userRepository.getListCoachMark)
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
    return this.user?.userId === ConfigApps.guestUid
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

  private async loadProfile() {
    try {
      const user = await this.authRepository.getUser()
      for (const topic of this.topicsOf(user)) cloud.subscribe(topic)
      if (user.userId === ConfigApps.guestUid) Preferences.addIdAnggota(`${user.id ?? ''}`)
      return user
    } catch (error) {
      // A bad connection says nothing about the session; any other refusal ends it.
      if (!(error instanceof RequestError) || error.status) await this.endSession()
      throw error
    }
  }

  private async endSession() {
    const topics = [Preferences.getUserId(), ...(this.user ? this.topicsOf(this.user) : [])]
    for (const topic of topics) cloud.unsubscribe(topic)
    await cloud.signOut().catch((error) => cprint(error, { errorIn: 'signOut' }))
    Nav.replaceAll('/welcome-page')
    Controllers.endSession()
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
    show(isListed)
    try {
      await send()
    } catch (error) {
      show(!isListed)
      throw error
    }
  }
}

/** The controller of the signed-in user, from anywhere. */
export const session = () => Controllers.put(UserController)
