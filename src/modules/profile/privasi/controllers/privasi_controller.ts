import { session } from '@/controllers/user_controller'
import type { PrivacyDetail, UserModel } from '@/models/user_model'
import { AuthRepository } from '@/services/repository/auth_repository'
import { type PostLock, type PrivacySection, privacyLocks, UserRepository } from '@/services/repository/user_repository'
import { choose, flip } from '@/state/flip'
import { runAction } from '@/state/run_action'

export type Section = Exclude<PrivacySection, 'profile'>
export const sectionTitles: Record<Section, string> = {
  address: 'Alamat Tinggal',
  pendidikan: 'Pendidikan Umum',
  riwayatAktivitas: 'Riwayat Aktivitas',
  kegiatan: 'Kegiatan / Kursus',
  penghargaan: 'Penghargaan',
  tkktku: 'SKK / SKU',
  riwayatTugas: 'Riwayat Tugas',
  riwayatMutasi: 'Riwayat Mutasi',
}

/** Only the young earn badges, and only adults have duties. */
export const sectionsOf = ({ jenisAnggota }: UserModel) =>
  (Object.keys(sectionTitles) as Section[]).filter(
    (section) => section !== (jenisAnggota === 'Muda' ? 'riwayatTugas' : 'tkktku'),
  )

/** From the fewest viewers to the most. */
export const viewers = { false: 'Sembunyikan', only_follower: 'Pengikut', true: 'Semua Orang' }
export type Viewers = keyof typeof viewers

/** Who may see what of the signed-in person. The person's own record holds every choice. */
export class PrivasiController {
  readonly authRepository = new AuthRepository()
  readonly userRepository = new UserRepository()
  /** What was closed before the first choice, and is open until a choice of its own has arrived. */
  private unclosed: PrivacySection[] = []

  /** Others do not see what cannot be read. */
  viewersOf(section: Section): Viewers {
    const value = this.valueOf(section)
    return value === 'true' || value === 'only_follower' ? value : 'false'
  }
  get isForFollowers() {
    return this.valueOf('profile') !== 'false'
  }

  onChangePrivacy(section: PrivacySection, value: Viewers) {
    if (this.isFirst) return this.chooseFirst(() => this.userRepository.lockPrivacyAccess(section, value), section)
    const lock = privacyLocks[section]
    const profil = {
      key: `privacyprofile/${lock}`,
      held: () => this.valueOf(section),
      show: (value: string) =>
        edit(({ privacyprofile }) => ({ privacyprofile: { ...privacyprofile, [lock]: value } as PrivacyDetail })),
      send: (value: string) => this.userRepository.lockPrivacyAccess(section, value),
      ask: async () => choiceOf(section, await this.authRepository.getUser()),
    }
    return choose<string>(profil, value)
  }
  onChangePostPrivacy(lock: PostLock, isLocked: boolean) {
    if (this.isFirst) return this.chooseFirst(() => this.userRepository.lockFeedAccess(lock, isLocked))
    const postingan = {
      key: lock,
      isOn: () => !!session().user?.[lock],
      show: (isOn: boolean) => edit(() => ({ [lock]: isOn })),
      send: (isOn: boolean) => this.userRepository.lockFeedAccess(lock, isOn),
      ask: async () => (await this.authRepository.getUser())[lock],
    }
    return flip(postingan, isLocked)
  }

  /** With a first choice, all that was closed before any would be open: it is closed by choices of its own. */
  private chooseFirst(send: () => Promise<unknown>, chosen?: PrivacySection) {
    const { lockPrivacyAccess } = this.userRepository
    return runAction({
      run: async () => {
        const { privacyprofile } = await this.authRepository.getUser()
        // The profile before all others, so that strangers see nothing if it breaks off.
        if (!privacyprofile) this.unclosed = ['profile', ...(Object.keys(sectionTitles) as Section[])]
        for (const section of this.unclosed) {
          if (section === 'profile' || section !== chosen) await lockPrivacyAccess(section, `${section === 'profile'}`)
          this.unclosed = this.unclosed.filter((other) => other !== section)
        }
        await send()
      },
      after: session().getProfileMe,
    })
  }

  private get isFirst() {
    return !session().user?.privacyprofile || this.unclosed.length > 0
  }

  private valueOf(section: PrivacySection) {
    return choiceOf(section, session().user)
  }
}

/** What was never chosen is open, but without any choices all of it is closed. */
const choiceOf = (section: PrivacySection, { privacyprofile }: Partial<UserModel> = {}) =>
  privacyprofile ? (privacyprofile[privacyLocks[section]] ?? `${section !== 'profile'}`) : ''

function edit(change: (user: UserModel) => Partial<UserModel>) {
  const { profile } = session()
  if (profile.value) profile.value = { ...profile.value, ...change(profile.value) }
}
