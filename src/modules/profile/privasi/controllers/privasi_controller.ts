import { session } from '@/controllers/user_controller'
import type { UserModel } from '@/models/user_model'
import { type PostLock, type PrivacySection, privacyLocks, UserRepository } from '@/services/repository/user_repository'
import { runAction } from '@/utils/run_action'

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
  readonly userRepository = new UserRepository()

  /** Others do not see what was never set or cannot be read. */
  viewersOf(section: Section): Viewers {
    const value = this.valueOf(section)
    return value === 'true' || value === 'only_follower' ? value : 'false'
  }
  get isForFollowers() {
    return this.valueOf('profile') !== 'false'
  }

  onChangePrivacy(section: PrivacySection, value: Viewers) {
    const { privacyprofile } = session().user as UserModel
    const changed = {
      privacyprofile: { ...privacyprofile, [privacyLocks[section]]: value } as UserModel['privacyprofile'],
    }
    return this.change(changed, () => this.userRepository.lockPrivacyAccess(section, value))
  }
  onChangePostPrivacy(lock: PostLock, isLocked: boolean) {
    return this.change({ [lock]: isLocked }, () => this.userRepository.lockFeedAccess(lock, isLocked))
  }

  private valueOf(section: PrivacySection) {
    return session().user?.privacyprofile?.[privacyLocks[section]]
  }

  /** Shows the choice at once, and takes it back if the back end refuses. */
  private change(changed: Partial<UserModel>, send: () => Promise<unknown>) {
    const { profile, getProfileMe } = session()
    const before = profile.value as UserModel
    profile.value = { ...before, ...changed }
    return runAction({
      run: async () => {
        try {
          await send()
        } catch (error) {
          profile.value = before
          throw error
        }
        await getProfileMe()
      },
    })
  }
}
