/*
 * Reads and changes what the back end holds about users: profiles, privacy, ties between users,
 * admin roles, a parent's children, and the users behind a feed, poll or event. Reads mostly name
 * a model for the rows, while changes go out through the write helpers of the base class. Several
 * changes end in orRepeat, which marks an UnsureError as repeatable and throws it on; the rest let
 * the error through as it came. Where a request needs the acting user, the id is read from
 * Preferences at the time of the call.
 */
import { AktivitasHarianModel } from '@/models/aktivitas_harian_model'
import { ChildUserModel } from '@/models/child_user_model'
import { CoachMarkModel } from '@/models/coach_mark_model'
import { FaqModel } from '@/models/faq_model'
import { NameIdModel } from '@/models/name_id_model'
import { UserModel } from '@/models/user_model'
import type { PageQuery } from '@/state/list_pages'
import { Preferences } from '@/utils/preferences'
import { Repository } from './repository'
import { orRepeat } from './unanswered'

/** The field of each section of a profile that says who may see it. */
export const privacyLocks = {
  profile: 'is_profile_locked',
  address: 'is_address_locked',
  pendidikan: 'is_pendidikan_umum_locked',
  riwayatAktivitas: 'is_riwayat_aktivitas_locked',
  kegiatan: 'is_kegiatan_locked',
  penghargaan: 'is_penghargaan_locked',
  tkktku: 'is_tkktku_locked',
  riwayatMutasi: 'is_riwayat_mutasi_locked',
  riwayatTugas: 'is_riwayat_tugas_locked',
} as const
/**
 * Follows the keys of privacyLocks, so a section added there is accepted by lockPrivacyAccess at
 * once.
 */
export type PrivacySection = keyof typeof privacyLocks
/**
 * These are already the field names that are sent, so they need no table like privacyLocks.
 */
export type PostLock = 'is_komentar_locked' | 'is_repost_locked' | 'is_total_like_locked' | 'is_profile_feed_locked'

/**
 * Flags travel as text here: true becomes '1' and false '0'. The admin role calls send a plain
 * boolean instead.
 */
const digit = (is: boolean) => (is ? '1' : '0')

export class UserRepository extends Repository {
  getListCoachMark = () => this.list('coachmark', CoachMarkModel)
  getFaq = () => this.list('ref-faq/public', FaqModel)

  deleteUser = () => this.submit('get', 'user/delete-account')
  /**
   * Without a picture the profilePic key is left out altogether, so no empty value is sent for it.
   */
  editProfil = (displayName: string, profilePic?: unknown) =>
    this.write('post', 'user/edit-profile', {
      displayName,
      _method: 'PUT',
      ...(profilePic ? { profilePic } : {}),
    }).catch(orRepeat)
  editAkun = (userName: string, noHp: string, email: string) =>
    this.write('put', 'user/edit-akun', { userName, noHp, email }, 'Json').catch(orRepeat)
  editAkunParent = (parentId: string, nickname: string, phoneNumber: string, email: string) =>
    this.posttWithHeader('user/parent/update-profile', { nickname, phoneNumber, email }, parentId, 'Json').catch(
      orRepeat,
    )

  /**
   * The value is sent as given, unlike in lockFeedAccess: 'address' with '1' becomes
   * is_address_locked: '1'.
   */
  lockPrivacyAccess = (section: PrivacySection, value: string) => this.updatePrivacy({ [privacyLocks[section]]: value })
  lockFeedAccess = (lock: PostLock, isLocked: boolean) => this.updatePrivacy({ [lock]: digit(isLocked) })

  /**
   * One path serves both directions: follow false sends '0'. Without orRepeat, an UnsureError
   * keeps isRepeatable false; muting and blocking work alike.
   */
  followkUser = (userKeyFollowers: string, follow: boolean) =>
    this.write('post', 'user/follow', { ...this.own(), follow: digit(follow), userKeyFollowers })
  muteUser = (userKeyMute: string, mute: boolean) =>
    this.write('post', 'user/mute', { ...this.own(), mute: digit(mute), userKeyMute })
  blockUser = (userKeyBlock: string, block: boolean) =>
    this.write('post', 'user/block', { ...this.own(), block: digit(block), userKeyBlock })

  getAktivitasHarian = () => this.list('user-level/aktivitas-harian', AktivitasHarianModel)
  klaimActivity = (prefix: string) => this.write('post', 'user-level/klaim-aktivitas', { prefix }, 'Json')

  getRefRegional = () => this.list('atas/ref-regional', NameIdModel)
  assignAdminRegional = (userId: string, regional_id: string) =>
    this.write('post', 'atas/assign-role-admin-regional', { userId, regional_id, delete: false }).catch(orRepeat)
  /**
   * For 'regional' this is the path that assignAdminRegional uses, so the delete flag alone tells
   * removing from assigning.
   */
  deleteAdminATAS = (userId: string, level: 'regional' | 'nasional') =>
    this.write('post', `atas/assign-role-admin-${level}`, { userId, delete: true }).catch(orRepeat)

  getUserDetail = (userId: string) => this.one('user/get-user', UserModel, { userId })
  getUserByColumn = (value: string) => this.one('user/filter-user', UserModel, { column: 'userName', value })

  getListChild = () => this.list('user/parent/list-child', ChildUserModel)
  switchChildAccount = (userId: string) => this.get('user/parent/switch-akun/', { userId })
  addChildParent = (tanggalLahir: string, userId: string) =>
    this.write('post', 'user/parent/add-child', { userId, tanggalLahir })
  getListMessageParent = (keyword: string) =>
    this.list('user/parent/list-message-anggota-dewasa', UserModel, { keyword })

  /**
   * An empty keyword searches for 'a'. The keyword is taken out of the query, so it travels only
   * as search: '' on page 2 sends search 'a' and page 2.
   */
  getSearchUser = ({ keyword, ...page }: PageQuery) =>
    this.list('search/list-user', UserModel, { search: keyword || 'a', ...page })
  getlistUserPolling = (pollingId: string, page: PageQuery) =>
    this.list('polling/viewpollinguser', UserModel, { pollingId, ...page })
  getlistUserKegiatan = (id: string, page: PageQuery) => this.list(`kegiatan/listhadir/${id}`, UserModel, page)
  getlistUserRepost = (feedId: string, page: PageQuery) => this.list('feed/get-retweet', UserModel, { feedId, ...page })
  getlistUserView = (feedId: string, page: PageQuery) =>
    this.list('feed/get-view-users', UserModel, { feedId, ...page })
  getlistUserLike = (feedId: string, page: PageQuery) =>
    this.list('feed/get-like-users', UserModel, { feedId, ...page })
  getlistUserBlok = (userId: string, page: PageQuery) => this.list('user/list-blok', UserModel, { userId, ...page })
  getlistUserFollowing = (userId: string, page: PageQuery) =>
    this.list('user/list-following', UserModel, { userId, ...page })
  getlistUserFollowers = (userId: string, page: PageQuery) =>
    this.list('user/list-follower', UserModel, { userId, ...page })
  getlistUserMute = (userId: string, page: PageQuery) => this.list('user/list-mute', UserModel, { userId, ...page })

  /**
   * A function rather than a stored value, so the id is current even after the account has
   * changed.
   */
  private own = () => ({ userKey: Preferences.getUserId() })
  /**
   * The user id comes after the values, so none of them can replace it. Asking again sets the same
   * values, which is why orRepeat fits.
   */
  private updatePrivacy = (values: Record<string, string>) =>
    this.write('post', 'user/privacyprofile/update', { ...values, user_id: Preferences.getUserId() }).catch(orRepeat)
}
