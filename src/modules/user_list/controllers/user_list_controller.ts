import { TypeListUser } from '@/constants/enum'
import { session } from '@/controllers/user_controller'
import type { UserModel } from '@/models/user_model'
import { UserRepository } from '@/services/repository/user_repository'
import { type PageQuery, sentAs } from '@/state/list_pages'
import { PagedList } from '@/state/paged_list'
import { runAction } from '@/state/run_action'
import { Nav } from '@/utils/navigation'
import { openMember } from '@/utils/open_member'

export type ListedUser = { id: string; user: UserModel }

type Kind = {
  title: string
  /** The people whom `id` brings together. */
  load: (id: string, query: PageQuery) => Promise<UserModel[]>
  empty?: string
  open?: (userId: string) => void
  /** There is nothing to do about a person here but to open them. */
  isPlain?: boolean
  /** Everybody can be found here, by name or by card. The page is opened with what is looked for. */
  isSearch?: boolean
  /** Takes a person off the list; without it a row offers to follow. */
  release?: { label: string; permission: PermissionKey; question: string; run: (userId: string) => Promise<unknown> }
}

const users = new UserRepository()

/** With whom somebody may begin to talk. A parent gets all of them at once. */
const partners = async (userId: string, query: PageQuery) =>
  session().isParent
    ? sentAs(0, await users.getListMessageParent(query.keyword))
    : users.getlistUserFollowing(userId, query)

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
  [TypeListUser.Like]: { title: 'Disukai oleh', load: users.getlistUserLike },
  [TypeListUser.View]: { title: 'Dilihat oleh', load: users.getlistUserView },
  [TypeListUser.Repost]: { title: 'Direpost oleh', load: users.getlistUserRepost },
  [TypeListUser.Message]: {
    title: 'Pesan Baru',
    load: partners,
    isPlain: true,
    open: (userId) => Nav.replace('/chat-page', userId),
  },
  [TypeListUser.User]: {
    title: 'Pencarian Teman',
    load: (_, query) => users.getSearchUser(query),
    isSearch: true,
  },
  [TypeListUser.Kegiatan]: {
    title: 'Diikuti oleh',
    load: users.getlistUserKegiatan,
    empty: 'Belum ada pengguna yang mengikuti kegiatan ini',
  },
  [TypeListUser.KegiatanRevamp]: { title: 'Mengikuti kegiatan', load: users.getlistUserKegiatan, isPlain: true },
  [TypeListUser.PollingList]: {
    title: 'Pengguna telah polling',
    load: users.getlistUserPolling,
    empty: 'Belum ada yang melakukan polling',
  },
}

/** People who have something in common, such as those who follow somebody. */
export class UserListController {
  readonly kind: Kind
  readonly list = new PagedList((query) => this.load(query))

  constructor(
    type: TypeListUser,
    /** What the page was opened with. */
    private readonly arg?: string,
  ) {
    this.kind = kinds[type] as Kind
    if (this.kind.isSearch && arg) this.list.keyword = arg
  }

  get empty() {
    const { keyword } = this.list
    return keyword ? `Tidak ada hasil untuk pencarian "${keyword}"` : this.kind.empty
  }

  open({ userId }: UserModel) {
    const { open = (userId) => openMember({ userId }) } = this.kind
    open(userId)
  }

  release(row: ListedUser) {
    const { question, run } = this.kind.release as NonNullable<Kind['release']>
    return runAction({
      confirm: { title: 'Konfirmasi', subTitle: question, textButtonCancel: 'Batal' },
      run: () => run(row.id),
      after: () => this.list.remove(row),
    })
  }

  private async load(query: PageQuery): Promise<ListedUser[]> {
    const id = this.arg ?? session().user?.userId ?? ''
    // The first page fills a tall screen.
    const limit = query.page === 1 ? 15 : query.limit
    return (await this.kind.load(id, { ...query, limit }))
      .filter(({ userId }) => !this.kind.isSearch || !session().isBlocked(userId))
      .map((user) => ({ id: user.userId, user }))
  }
}
