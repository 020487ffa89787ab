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

/** What was not chosen, or cannot be read, stays closed. */
const cekPrivasy = (choice: string | undefined, isFollowing: boolean) =>
  choice === 'true' || (choice === 'only_follower' && isFollowing)

/** The profile of somebody else, with its locks as they stand for the viewer. */
export function asSeenBy(viewer: UserModel, roles: string[], user: UserModel): UserModel {
  const { privacyprofile, isFollowing, is_profile_feed_locked } = user
  const show = (isShown: (section: (typeof sections)[number]) => boolean) =>
    Object.fromEntries(sections.map((section) => [section, isShown(section)]))

  if (viewer.is_admin || roles.some((role) => /Pendataan|Nasional/.test(role))) {
    const arePostsLocked = is_profile_feed_locked && !viewer.is_admin
    return { ...user, ...show(() => true), is_profile_locked: false, is_profile_feed_locked: arePostsLocked }
  }
  const seen = { ...user, is_profile_feed_locked: !privacyprofile || (is_profile_feed_locked && !isFollowing) }
  // The back end knows whose unit a board member looks after.
  if (viewer.is_pengurus && privacyprofile) return seen
  return {
    ...seen,
    ...show((section) => cekPrivasy(privacyprofile?.[section], isFollowing)),
    is_profile_locked: !cekPrivasy(choices[privacyprofile?.is_profile_locked ?? ''], isFollowing),
  }
}
