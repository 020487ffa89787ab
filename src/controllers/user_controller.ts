import { ConfigApps } from '@/config/config_apps'
import type { AktivitasHarianModel } from '@/models/aktivitas_harian_model'
import type { ParentModel, UserModel } from '@/models/user_model'
import { cloud } from '@/platform/cloud/cloud'
import type { PickedFile } from '@/platform/files'
import { PushTopics } from '@/services/push_topics'
import { AuthRepository } from '@/services/repository/auth_repository'
import { RequestError } from '@/services/repository/request'
import { renewSession } from '@/services/repository/tokens'
import { isRefusal, isUnanswered } from '@/services/repository/unanswered'
import { UserRepository } from '@/services/repository/user_repository'
import { flip, settle } from '@/state/flip'
import { Controllers } from '@/state/registry'
import { Remote } from '@/state/remote'
import { MessageUtils } from '@/utils/message_utils'
import { Preferences } from '@/utils/preferences'
import { askForSignIn, logoutApps, turnTo } from '@/utils/sign_out'
import { cprint } from '@/utils/utility'
import { isSameEmail } from '@/utils/validator'

const everybodysTopics = ['berita', 'bukusaku', 'bukupanduan', 'elearning']

/** Anything else, such as a bad connection or a value that cannot be read, says nothing about the session. */
const isLockedOut = (error: unknown) => error instanceof RequestError && [401, 403].includes(error.status ?? 0)

type PeopleList = 'followingList' | 'silentPersonList' | 'blockingList'
type SendListed = (userId: string, isListed: boolean) => Promise<unknown>

/** The signed-in user, for as long as the session lasts. */
export class UserController {
  readonly userRepository = new UserRepository()
  readonly authRepository = new AuthRepository()
  readonly profile = new Remote(() => this.loadProfile(), { isSteady: true })
  readonly faq = new Remote(this.userRepository.getFaq)
  readonly coachMark = new Remote(this.userRepository.getListCoachMark)
  readonly aktivitasHarian = new Remote(this.userRepository.getAktivitasHarian)
  /** The names of the account's roles in lower case. */
  roleNames: string[] = []
  /** How often the back end has heard whom the person follows: that decides what they may read. */
  follows = 0

  onInit() {
    this.readRoles()
    this.profile.start()
  }

  readRoles() {
    this.roleNames = (Preferences.getAccessPermissionName()?.roles ?? []).map(({ name = '' }) => name.toLowerCase())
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

  /** Whether one of the two wants nothing of the other. */
  isBlocked(userId: string) {
    const { blockingList = [], blockedList = [] } = this.user ?? {}
    return blockingList.includes(userId) || blockedList.includes(userId)
  }

  /** Loads the profile again, after something has changed it. */
  getProfileMe() {
    return this.profile.reload()
  }

  async followUser(userId: string, follow: boolean) {
    await this.list('followingList', userId, follow, this.userRepository.followkUser)
    this.follows++
  }
  async muteUser(userId: string, mute: boolean) {
    await this.list('silentPersonList', userId, mute, this.userRepository.muteUser)
    this.getProfileMe()
  }
  async blockUser(userId: string, block: boolean) {
    await this.list('blockingList', userId, block, this.userRepository.blockUser)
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

  /** Collects the points of a daily activity. */
  async klaimActivity({ prefix, poin }: AktivitasHarianModel) {
    const isKlaim = (all: AktivitasHarianModel[] = []) =>
      all.some((activity) => activity.prefix === prefix && activity.is_klaim > 0)
    const isOn = () => isKlaim(this.aktivitasHarian.value)
    if (isOn()) return
    const klaim = {
      key: `klaim/${prefix}`,
      isOn,
      show: (isOn: boolean) => {
        const mark = (activity: AktivitasHarianModel) =>
          activity.prefix === prefix ? { ...activity, is_klaim: Number(isOn) } : activity
        this.aktivitasHarian.value = this.aktivitasHarian.value?.map(mark)
      },
      send: () => this.userRepository.klaimActivity(prefix).catch(explainKlaim),
      ask: async () => isKlaim(await this.userRepository.getAktivitasHarian()),
    }
    if (await flip(klaim, true)) MessageUtils.success(`+ ${poin} Poin diambil`)
  }

  async deleteUser() {
    // Of an account that was known until now, and whose token is new, a refusal says that it is deleted.
    await renewSession()
    await this.authRepository.getUser()
    await this.userRepository.deleteUser().catch(async (error) => {
      if (isRefusal(error) || !(await this.authRepository.isRefused())) throw error
    })
    await this.logoutCallback()
  }

  async logoutCallback() {
    await logoutApps()
  }

  private async edit(sent: Promise<unknown>) {
    await sent
    this.getProfileMe()
  }

  private async loadProfile() {
    try {
      // The browser's buttons lead back to pages of a session that has ended, whose tokens may still be good.
      if (!cloud.user) throw new Error('Silakan masuk lagi')
      const user = await this.authRepository.getUser()
      if (user.parentModel && user.id && this.user && this.user.id !== user.id) this.followChild(user)
      PushTopics.keep(this.topicsOf(user))
      // The guest's is not known before, and a parent's is that of the child who is active now.
      if (user.parentModel || user.userId === ConfigApps.guestUid) Preferences.addIdAnggota(`${user.id ?? ''}`)
      if (user.parentModel) Preferences.addHasOneChild(user.parentModel.listChildUser.length === 1)
      this.followEmail(user).catch((error) => cprint(error, { errorIn: 'followEmail' }))
      return user
    } catch (error) {
      if (isLockedOut(error)) await askForSignIn(error)
      throw error
    }
  }

  /** Another phone of the parent has: what is open here for one child is not to be sent for the other. */
  private followChild({ id, userName }: UserModel) {
    turnTo({ uid: cloud.user?.uid ?? '', userId: Preferences.getUserId(), idAnggota: `${id ?? ''}` })
    MessageUtils.general(`Beralih ke ${userName}`)
  }

  /** Tells the back end of a new address, once the person has confirmed it and signed in with it. */
  private async followEmail({ parentModel, userName, noHp }: UserModel) {
    const { uid = '', email = '' } = cloud.user ?? {}
    // The sign-in keeps addresses in small letters.
    if (!email || !isSameEmail(email, Preferences.getNewEmail(uid))) return
    const { editAkun, editAkunParent } = this.userRepository
    await (parentModel
      ? editAkunParent(parentModel.parentId ?? '', parentModel.nickname ?? '', parentModel.phoneNumber, email)
      : editAkun(userName, noHp, email))
    Preferences.addNewEmail(uid, '')
    await this.getProfileMe()
  }

  private topicsOf({ topics_kegiatan, topics_berita }: UserModel) {
    return [cloud.user?.uid ?? '', ...everybodysTopics, ...topics_kegiatan, ...topics_berita]
  }

  private hasRoleLike(part: string) {
    return this.roleNames.some((name) => name.includes(part))
  }

  private list(name: PeopleList, userId: string, isListed: boolean, send: SendListed) {
    // Pages ask anew for somebody who comes back into sight, so the back end has to know first.
    let isKnown = name === 'followingList'
    const held = () => !!this.user?.[name].includes(userId)
    const setting = {
      key: `${name}/${userId}`,
      held,
      show: (isOn: boolean) => {
        const { user } = this
        if (!user || isOn === held() || !(isOn || isKnown)) return
        const others = user[name].filter((id) => id !== userId)
        this.profile.value = { ...user, [name]: isOn ? [...others, userId] : others }
      },
      send: async (isOn: boolean) => {
        await send(userId, isOn)
        isKnown = true
      },
      ask: async () => {
        const user = await this.authRepository.getUser()
        const isListed = user[name].includes(userId)
        isKnown ||= !isListed
        return isListed
      },
      // Somebody muted on another phone stands in the list of muted people, but not yet in the profile here.
      isShared: name !== 'followingList',
    }
    return settle(setting, isListed)
  }
}

const explainKlaim = (error: RequestError) => {
  throw isUnanswered(error) || (error.status ?? 500) < 300 ? error : new Error('Gagal Klaim Aktivitas')
}

/** The controller of the signed-in user, from anywhere. */
export const session = () => Controllers.put(UserController)

/** Before an exam is begun or handed in: another phone may have turned to the other child, for whom it would count. */
export async function confirmActor() {
  const { isParent, authRepository, getProfileMe } = session()
  if (!isParent) return
  const before = Preferences.getIdAnggota()
  const { id } = await authRepository.getUser()
  if (`${id ?? ''}` === before) return
  await getProfileMe()
  if (before) throw new Error('Akun ini sudah beralih ke anak lain')
}

/** After a parent has turned to another child, only the profile may tell who acts. */
export async function knowActor() {
  if (!Preferences.getActor()) await session().profile.certain()
}
