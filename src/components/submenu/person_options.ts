import { session } from '@/controllers/user_controller'
import type { UserModel } from '@/models/user_model'
import { posts } from '@/modules/feed/controllers/posts_controller'
import type { Option } from './option_menu'

/** What can be done about somebody else. */
export function personOptions(person: UserModel): Option[] {
  const { followingList = [], silentPersonList = [] } = session().user ?? {}
  const { userId, userName } = person
  const isFollowed = followingList.includes(userId)
  const isMuted = silentPersonList.includes(userId)
  const { follow, mute, block, report } = posts()
  return [
    {
      code: 'follow',
      text: `${isFollowed ? 'Berhenti mengikuti' : 'Ikuti'} ${userName}`,
      icon: isFollowed ? 'unfollow' : 'follow',
      run: () => follow(person, !isFollowed),
    },
    {
      code: 'mute',
      text: `${isMuted ? 'Bunyikan' : 'Bisukan'} ${userName}`,
      icon: isMuted ? 'unmute' : 'mute',
      run: () => mute(person, !isMuted),
    },
    { code: 'blok', text: `Blokir ${userName}`, icon: 'block', run: () => block(person) },
    { code: 'report', text: 'Laporkan', icon: 'report', run: () => report(person) },
  ]
}
