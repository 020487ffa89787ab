import { TypeListUser } from '@/constants/enum'
import { session } from '@/controllers/user_controller'
import type { UserModel } from '@/models/user_model'
import { UserRepository } from '@/services/repository/user_repository'
import { Nav } from '@/utils/navigation'
import { PagedList, type PageQuery } from '@/utils/paged_list'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import { runAction } from '@/utils/run_action'

export type ListedUser = { id: string; user: UserModel }

type Kind = {
  title: string
  /** The people whom `id` brings together. */
  load: (id: string, query: PageQuery) => Promise<UserModel[]>
  empty?: string
  open?: (userId: string) => void
  /** Takes a person off the list; without it a row offers to follow. */
  release?: { label: string; permission: string; question: string; run: (userId: string) => Promise<unknown> }
}

const openProfile = (userId: string) =>
  PermissionsMenuUtils.definePermissions('view-user', () => Nav.to('/profile-page', userId))

const users = new UserRepository()
const kinds: Partial<Record<TypeListUser, Kind>> = {
  [TypeListUser.Followers]: { title: 'Pengikut', load: users.getlistUserFollowers },
  [TypeListUser.Following]: { title: 'Mengikuti', load: users.getlistUserFollowing },
  [TypeListUser.Mute]: {
    title: 'Pengguna Dibisukan',
    load: users.getlistUserMute,
    empty: 'Tidak ada pengguna dibisukan',
    release: {
      label: 'Bunyikan',
      permission: 'update-feed-mute',
      question: 'Bunyikan?',
      run: (userId) => session().muteUser(userId, false),
    },
  },
  [TypeListUser.Block]: {
    title: 'Pengguna Diblokir',
    load: users.getlistUserBlok,
    empty: 'Tidak ada pengguna diblokir',
    open: (userId) => Nav.replace('/profile-page', userId),
    release: {
      label: 'Unblock',
      permission: 'update-feed-block',
      question: 'Buka blokir?',
      run: (userId) => session().blockUser(userId, false),
    },
  },
}

/** People who have something in common, such as those who follow somebody. */
export class UserListController {
  readonly kind: Kind
  keyword = ''
  readonly list = new PagedList((query) => this.load(query), 10, 15)

  constructor(
    type: TypeListUser,
    private readonly id = session().user?.userId ?? '',
  ) {
    this.kind = kinds[type] as Kind
  }

  get empty() {
    return this.keyword ? `Tidak ada hasil untuk pencarian "${this.keyword}"` : this.kind.empty
  }

  search(keyword: string) {
    this.keyword = keyword
    this.list.search(keyword)
  }

  open({ userId }: UserModel) {
    const { open = openProfile } = this.kind
    open(userId)
  }

  release(row: ListedUser) {
    const { question, run } = this.kind.release as NonNullable<Kind['release']>
    return runAction({
      confirm: { title: 'Konfirmasi', subTitle: question },
      run: () => run(row.id),
      after: () => this.list.remove(row),
    })
  }

  private async load(query: PageQuery): Promise<ListedUser[]> {
    return (await this.kind.load(this.id, query)).map((user) => ({ id: user.userId, user }))
  }
}
