import { createBerita } from './data/berita'
import { createMembers } from './data/members'
import { createLaterOfficials, createPeople, roles } from './data/people'
import { createPosts } from './data/posts'
import { randomFrom } from './data/random'
import { agama, golDarah, golongan as sections } from './data/references'
import { Regions } from './data/regions'
import type { Push } from './live'
import type { School } from './shapes'

export type NameId = { id: number; name: string }
export type Level = 'dolvek' | 'kwarda' | 'kwarcab' | 'kwarran' | 'pangkalan'

/** A headquarters or unit. Screens ask for it by `id` or by `sekolahId`, so no two bodies share either. */
export type Region = {
  id: number
  sekolahId: number
  level: Level
  name: string
  parent?: Region
  kodePria?: string
  kodeWanita?: string
}

/** A member of the movement, as the register of members knows them. */
export type Member = {
  id: number
  nta: string
  nama: string
  jenisKelamin: 'Laki-laki' | 'Perempuan'
  tempatLahir: string
  tanggalLahir: string
  tanggalLantik: string
  golId: number
  golVantrel: string
  jenisAnggota: 'Muda' | 'Dewasa'
  /** The unit, or for its staff the headquarters. */
  body: Region
  /** Sits on the board of that body, and may edit it. */
  isPengurus: boolean
  agama: NameId
  golDarah: NameId
  noHp: string
  alamat: string
  foto: string
  /** What the member has changed in the own profile, under the names of the back end. */
  sekunder?: Record<string, string>
  schools?: School[]
}

export type Role = { id: number; name: string; permissions: string[] }

/** A parent's account, which looks after those of the children. */
export type Parent = { nama: string; status: string; noHp: string; children: string[]; active: string }

/** A person who signs in. */
export type Account = {
  uid: string
  email: string
  /** What it signs in with since its owner has confirmed another address. The sign-ins of before have ended. */
  signIn?: { email: string; idToken: string }
  password: string
  userName: string
  displayName: string
  foto: string
  bio: string
  createdAt: number
  member?: Member
  parent?: Parent
  roles: Role[]
  isAdmin: boolean
  isTembrak: boolean
  /** The identity number is known, which signs letters. */
  hasNik?: boolean
  regional?: { id: number; wilayah: string; daerah: string }
  following: Set<string>
  muted: Set<string>
  blocked: Set<string>
  /** Who may see each section of the profile: "true" for everybody, "only_follower" or "false". */
  privacy: Record<string, string>
  /** What others may not do with the posts. */
  locks: Record<string, boolean>
  poin: number
  /** In rupiah. */
  saldo: number
  /** How often each activity was done on a day. */
  activeOn: Record<string, Record<string, number>>
}

/** A post, or a comment when it has a parent. */
export type Post = {
  key: string
  tweetType: string
  author: Account
  /** The body in whose name it was written. */
  body?: Region
  createdAt: number
  description: string
  images: string[]
  likes: string[]
  views: string[]
  shares: string[]
  shareCount: number
  parent?: Post
  reposted?: Post
  isDeleted?: boolean
  /** Newest first. */
  comments: Post[]
  /** The further fields of its kind, as the app reads them. */
  detail?: Record<string, unknown>
}

export type Berita = {
  id: number
  post: Post
  title: string
  details: string
  thumbnail: string
  categories: NameId[]
  isHeadline: boolean
  urlApp?: string
}

/** An entry in somebody's list of notifications. */
export type Notice = {
  kind: string
  /** What the app opens it by: which record's id, depends on the kind. */
  key: string
  /** The record as it is now. The app shows no entry without one. */
  model: () => unknown
  /** Who did it, the last one first. Some members have no account. */
  from: (Account | Member)[]
  at: number
  isNew: boolean
}

type NewMember = Pick<Member, 'nama'> & { isWoman?: boolean; golongan?: string } & Partial<
    Pick<Member, 'tanggalLahir' | 'body' | 'isPengurus'>
  >
type NewAccount = Pick<Account, 'uid'> & Partial<Account>
type NewPost = Pick<Post, 'author' | 'description'> & Partial<Post>

const DOLVEK_ID = 91_057
const streets = ['Merdeka', 'Kenanga', 'Pahlawan', 'Cempaka', 'Diponegoro', 'Melur', 'Veteran', 'Anggrek']
const padded = (number: number, length: number) => `${number}`.padStart(length, '0')
const openToAll = Object.fromEntries(
  'address pendidikan_umum riwayat_aktivitas kegiatan penghargaan tkktku riwayat_mutasi riwayat_tugas'
    .split(' ')
    .map((section) => [`is_${section}_locked`, 'true']),
)

/** All records of the sandbox that more than one feature needs. */
export class World {
  readonly startedAt = Date.now()
  /** All bodies of the movement, most of them without a member here. */
  readonly bodies = new Regions(DOLVEK_ID)
  readonly regions = this.bodies.peopled
  readonly members: Member[] = []
  readonly accounts: Account[] = []
  private feed?: Post[]
  private news?: Berita[]
  private lastPost = 0
  private readonly notices = new Map<Account, Notice[]>()
  /** Those that have come since somebody last read the list. */
  private readonly fresh = new Map<Account, Notice[]>()
  /** Features say what had happened to a person before the sandbox began, when somebody first reads the list. */
  readonly earlier: ((account: Account) => Notice[])[] = []
  push: (push: Push) => unknown = () => {}

  constructor() {
    createPeople(this)
    createMembers(this, randomFrom(17))
    createLaterOfficials(this)
  }

  /** Newest first, without comments. Written when first read, because most tests never do. */
  get posts() {
    this.feed ??= createPosts(this, randomFrom(29)).sort((one, other) => other.createdAt - one.createdAt)
    return this.feed
  }
  get berita() {
    this.news ??= createBerita(this, randomFrom(31))
    return this.news
  }

  keysOf = ({ roles }: Account) => roles.flatMap(({ permissions }) => permissions)
  accountOf = (uid: unknown) => this.accounts.find((account) => account.uid === uid)
  accountOfMember = (id: unknown) => this.accounts.find(({ member }) => member?.id === Number(id))
  /** Also by the number on the card, which begins with zeros, or by the membership number. */
  memberOf = (id: unknown) => this.members.find((member) => member.id === Number(id) || member.nta === id)
  regionOf = this.bodies.find
  /** In whose name a session acts: a parent's in that of the active child. */
  actorOf = (account: Account) => this.accountOf(account.parent?.active) ?? account

  hasName = (userName: string, but?: Account) =>
    this.accounts.some((other) => other !== but && other.userName.toLowerCase() === userName.toLowerCase())

  /** Who decides about a member: the board of the unit, or of the nearest headquarters that has one. */
  leadersOf({ body, id }: Member): Account[] {
    for (let region: Region | undefined = body; region; region = region.parent) {
      const board = this.accounts.filter(
        ({ member }) => member?.isPengurus && member.body === region && member.id !== id,
      )
      if (board.length) return board
    }
    return []
  }

  /** Newest first. Parents read what concerns their children. */
  noticesOf(account: Account) {
    const concerned = account.parent?.children.flatMap((uid) => this.accountOf(uid) ?? []) ?? [account]
    const earlier = () => concerned.flatMap((one) => this.earlier.flatMap((tell) => tell(one)))
    const notices = this.notices.get(account) ?? earlier().sort((one, other) => other.at - one.at)
    this.notices.set(account, notices)
    for (const notice of this.fresh.get(account)?.splice(0) ?? []) {
      const same = notices.findIndex(({ kind, key }) => kind === notice.kind && key === notice.key)
      // What several people do to one thing is one entry.
      const [before] = same < 0 ? [] : notices.splice(same, 1)
      notices.unshift({ ...notice, from: [...new Set([...notice.from, ...(before?.from ?? [])])] })
    }
    return notices
  }

  /** Tells a person that somebody did something, and of all but messages the parent who looks after the account. */
  notify(to: Account | undefined, kind: string, about: Pick<Notice, 'key' | 'model' | 'from'>) {
    if (!to) return
    const [last] = about.from
    const body = `Ada kabar baru dari ${last && ('uid' in last ? last.displayName : last.nama)}`
    const isPrivate = kind === 'NOTIFICATION_MESSAGE'
    const parents = this.accounts.filter(({ parent }) => !isPrivate && parent?.children.includes(to.uid))
    for (const reader of [to, ...parents]) {
      const fresh = this.fresh.get(reader) ?? []
      this.fresh.set(reader, [...fresh, { ...about, kind, at: Date.now(), isNew: true }])
      this.push({ topic: reader.uid, message: { title: 'Mervosa', body, data: { key: about.key, type: kind } } })
    }
  }

  /** The body of a level to which another belongs. For a headquarters above that level the first one counts. */
  regionAt(level: Level, body: Region): Region {
    for (let region: Region | undefined = body; region; region = region.parent) {
      if (region.level === level) return region
    }
    return this.regionAt(level, this.regions.find(({ parent }) => parent === body) as Region)
  }

  isWithin(body: Region | undefined, upper: Region): boolean {
    return !!body && (body === upper || this.isWithin(body.parent, upper))
  }

  register({ isWoman, golongan = 'Penggalang', ...given }: NewMember) {
    const id = 101 + this.members.length
    const body = given.body ?? (this.regions.find(({ level }) => level === 'pangkalan') as Region)
    const section = sections.find(({ name }) => name === golongan)
    const kwarran = this.regionAt('kwarran', body)
    const member: Member = {
      id,
      nta: `${padded(kwarran.id / 10, 6)}${padded(id, 6)}`,
      jenisKelamin: isWoman ? 'Perempuan' : 'Laki-laki',
      tempatLahir: this.regionAt('kwarcab', body).name.replace(/^Kwarcab (Kota|Kabupaten) /, ''),
      tanggalLahir: '2010-11-02',
      tanggalLantik: `${2019 + (id % 6)}-08-14`,
      golId: section?.id ?? 2,
      golVantrel: golongan,
      jenisAnggota: section?.isMuda ? 'Muda' : 'Dewasa',
      isPengurus: false,
      agama: agama[[0, 0, 0, 0, 0, 1, 2, 3, 4][id % 9] as number] as NameId,
      golDarah: golDarah[id % 4] as NameId,
      noHp: `0812${padded((id * 7919) % 10 ** 8, 8)}`,
      alamat: `Jl. ${streets[id % 8]} No. ${(id * 13) % 90}`,
      foto: id % 11 === 10 ? '' : `/api/files/potret/${id}.webp`,
      ...given,
      body,
    }
    this.members.push(member)
    return member
  }

  openAccount({ uid, member, ...given }: NewAccount) {
    const base = member?.jenisAnggota === 'Dewasa' ? roles.adult : roles.young
    const account: Account = {
      uid,
      email: `${uid}@mervosa.test`,
      password: 'mervosa1',
      userName: `@${uid.replace('.', '_')}`,
      displayName: member?.nama ?? uid,
      foto: member?.foto ?? '',
      bio: 'Edit profil untuk memperbarui bio',
      createdAt: this.startedAt,
      member,
      roles: [base],
      isAdmin: false,
      isTembrak: false,
      following: new Set(),
      muted: new Set(),
      blocked: new Set(),
      locks: {},
      poin: 0,
      saldo: 0,
      activeOn: {},
      ...given,
      privacy: { is_profile_locked: 'false', ...openToAll, ...given.privacy },
    }
    this.accounts.push(account)
    return account
  }

  /** Takes the account away with all that was written from it. The member stays in the register. */
  close(account: Account) {
    const { uid } = account
    this.accounts.splice(this.accounts.indexOf(account), 1)
    for (const { following, muted, blocked } of this.accounts) {
      for (const list of [following, muted, blocked]) list.delete(uid)
    }
    const written = (posts: Post[]): Post[] => posts.flatMap((post) => [post, ...written(post.comments)])
    for (const post of written(this.posts)) if (post.author === account) this.remove(post)
  }

  newPost(given: NewPost): Post {
    return {
      key: given.key ?? `post${++this.lastPost}`,
      tweetType: 'tweet',
      createdAt: Date.now(),
      images: [],
      likes: [],
      views: [],
      shares: [],
      shareCount: 0,
      comments: [],
      ...given,
    }
  }

  repostsOf = (post: Post) => this.posts.filter(({ reposted }) => reposted === post)

  /** Also finds comments and the answers to them. */
  postOf(key: unknown, among = this.posts): Post | undefined {
    for (const post of among) {
      const found = post.key === key ? post : this.postOf(key, post.comments)
      if (found) return found
    }
  }

  /** Those who repeat a deleted post keep their own words. */
  remove(post: Post) {
    post.isDeleted = true
    const among = post.parent?.comments ?? this.posts
    if (among.includes(post)) among.splice(among.indexOf(post), 1)
  }
}
