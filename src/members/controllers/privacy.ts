import { ConfigApps } from '@/config/config_apps'
import type { UserModel } from '@/models/user_model'

const sections = [
  'is_address_locked',
  'is_pendidikan_umum_locked',
  'is_riwayat_aktivitas_locked',
  'is_riwayat_mutasi_locked',
  'is_riwayat_tugas_locked',
  'is_kegiatan_locked',
  'is_penghargaan_locked',
  'is_tkktku_locked',
] as const

/** A private profile is one for followers. */
const choices: Record<string, string> = { true: 'only_follower', false: 'true' }

/** What cannot be read stays closed. */
const cekPrivasy = (choice: string | undefined, isFollowing: boolean) =>
  choice === 'true' || (choice === 'only_follower' && isFollowing)

/** The profile of somebody else, with its locks as they stand for the viewer. */
export function asSeenBy(viewer: UserModel, roles: string[], user: UserModel): UserModel {
  const { privacyprofile, isFollowing, is_profile_feed_locked } = user
  const arePostsLocked = is_profile_feed_locked && !isFollowing
  const show = (isShown: (section: (typeof sections)[number]) => boolean) =>
    Object.fromEntries(sections.map((section) => [section, isShown(section)]))

  // Anybody can sign in as the guest, whomever that account follows: members show open posts there, and nothing else.
  if (viewer.userId === ConfigApps.guestUid) return { ...user, ...show(() => false), is_profile_locked: true }
  if (viewer.is_admin || roles.some((role) => /Pendataan|Nasional/.test(role))) {
    const isLocked = arePostsLocked && !viewer.is_admin
    return { ...user, ...show(() => true), is_profile_locked: false, is_profile_feed_locked: isLocked }
  }
  const seen = { ...user, is_profile_feed_locked: arePostsLocked }
  // The back end knows whose unit a board member looks after.
  if (viewer.is_pengurus) return seen
  const isBlocked = [...viewer.blockingList, ...viewer.blockedList].includes(user.userId)
  return {
    ...seen,
    // What a member has never chosen is open, but without any choices all of it is closed.
    ...show((section) => !!privacyprofile && cekPrivasy(privacyprofile[section] ?? 'true', isFollowing)),
    is_profile_locked:
      isBlocked ||
      user.is_profile_locked ||
      !privacyprofile ||
      !cekPrivasy(choices[privacyprofile.is_profile_locked ?? 'false'], isFollowing),
  }
}
