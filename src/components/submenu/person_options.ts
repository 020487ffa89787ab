/*
 * Builds the menu lines for another person as plain data, from the session as it is at the time of
 * the call. The follow and mute states are copied into the texts, icons and actions, so the list
 * has to be built again after either changes.
 */
import { session } from '@/controllers/user_controller'
import type { UserModel } from '@/models/user_model'
import { runAction } from '@/state/run_action'
import { Nav } from '@/utils/navigation'
import type { Option } from './option_menu'

export const reportOption = ({ userId, userName }: Pick<UserModel, 'userId' | 'userName'>): Option => ({
  code: 'report',
  text: 'Laporkan',
  icon: 'report',
  run: () => Nav.to('/report', { userId, userName }),
})

/** What can be done about somebody else. */
export function personOptions({ userId, userName }: UserModel): Option[] {
  const { user, followUser, muteUser, blockUser } = session()
  // Without a signed-in user this is false, and the line offers to follow.
  const isFollowed = !!user?.followingList.includes(userId)
  const isMuted = !!user?.silentPersonList.includes(userId)
  // Returns a function, so the question appears when the line is tapped and not while the list is
  // built. For a followed person the line asks about unfollowing and then calls followUser with
  // false.
  const ask = (question: string, run: () => Promise<unknown>, success?: string) => () =>
    runAction({ confirm: `${question} ${userName}?`, run, success })
  return [
    {
      code: 'follow',
      text: `${isFollowed ? 'Berhenti mengikuti' : 'Ikuti'} ${userName}`,
      icon: isFollowed ? 'unfollow' : 'follow',
      run: ask(isFollowed ? 'Apakah yakin ingin berhenti mengikuti' : 'Apakah ingin mengikuti', () =>
        followUser(userId, !isFollowed),
      ),
    },
    {
      code: 'mute',
      text: `${isMuted ? 'Bunyikan' : 'Bisukan'} ${userName}`,
      icon: isMuted ? 'unmute' : 'mute',
      run: ask(
        `Apakah yakin ingin ${isMuted ? 'membunyikan' : 'membisukan'} semua post dari`,
        () => muteUser(userId, !isMuted),
        `${userName} ${isMuted ? 'dibunyikan' : 'dibisukan'}`,
      ),
    },
    {
      code: 'blok',
      text: `Blokir ${userName}`,
      icon: 'block',
      run: ask('Apakah yakin ingin memblokir', () => blockUser(userId, true), `${userName} diblokir`),
    },
    reportOption({ userId, userName }),
  ]
}
