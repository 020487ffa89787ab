/*
 * Turns accounts, members and posts into the objects that answers carry, and decides who may see
 * or manage what. `oversees` is the base of the rights: `leads`, `mayRead`, `openedTo` and
 * `profileOf` all build on it. `registered` and `personOf` describe the same person from the
 * register and from the account, and `profileOf` lays one over the other before it adds what the
 * viewer may know. The functions read the world at each call and build new objects, so a change in
 * the world shows in the next answer.
 */
import { pengajuanAtasOf } from './data/atas'
import { levels, pendidikan } from './data/references'
import { regionName } from './data/regions'
import type { Account, Member, NameId, Post, Region, World } from './world'

/** Wall-clock time of western Indonesia, as the back end writes it. */
export const timeText = (at: number) => new Date(at + 7 * 3_600_000).toISOString().slice(0, 19).replace('T', ' ')
/**
 * The day is cut off after the shift of seven hours, so 18:00 UTC on 1 January already counts as 2
 * January.
 */
export const dayText = (at: number) => timeText(at).slice(0, 10)
/**
 * A bare day such as "2023-08-17" is parsed as midnight UTC, so it has to be formatted in UTC too.
 * A zone west of it would show the day before.
 */
const longDay = new Intl.DateTimeFormat('id', { day: '2-digit', month: 'long', year: 'numeric', timeZone: 'UTC' })
/** "17 Agustus 2023" for a day "2023-08-17", also with a time behind it. */
export const dateText = (day: string) => longDay.format(new Date(day.slice(0, 10)))

/** Whether somebody is in charge of a member's unit, or of all. */
export const oversees = (world: World, { member, isAdmin, roles }: Account, other?: Member) => {
  // These two kinds of role reach everywhere, so the answer is true even when no other member is
  // given.
  if (isAdmin || roles.some(({ name }) => /Pendataan|Nasional/.test(name))) return true
  // An officer's reach ends with the own unit and what lies within it. Without a member on either
  // side the answer is false.
  return !!member?.isPengurus && !!other && world.isWithin(other.body, member.body)
}

/** An adult looks after the young members of the own unit, also without an office. */
export const leads = (world: World, me: Account, member: Member) =>
  oversees(world, me, member) ||
  (me.member?.jenisAnggota === 'Dewasa' && me.member.body === member.body && member.jenisAnggota === 'Muda')

/**
 * A block works in both directions, whichever of the two has set it.
 */
export const isBlocked = (one: Account, other: Account) => one.blocked.has(other.uid) || other.blocked.has(one.uid)

/** Whether somebody gets to see the posts of another. */
export const mayRead = (world: World, viewer: Account, author: Account) =>
  viewer === author ||
  (!isBlocked(viewer, author) &&
    (!author.locks.is_profile_feed_locked ||
      viewer.following.has(author.uid) ||
      oversees(world, viewer, author.member)))

/** A member in the words of the register, with or without an account. */
export function registered(world: World, member: Member) {
  const { body, golVantrel, tanggalLahir, foto } = member
  // Walks from the member's unit to the headquarters at each of three levels. A level may have
  // none, which is why the fields below read them with `?.`.
  const [kwarran, kwarcab, kwarda] = (['kwarran', 'kwarcab', 'kwarda'] as const).map((level) =>
    world.regionAt(level, body),
  )
  // The key for `body.level` depends on the member: officers have `hak_edit_tingkatan`, others
  // `tingkatan_name`, so just one of the two is present. The other editing rights are null or
  // empty for whoever is no officer.
  return {
    id: member.id,
    displayName: member.nama,
    profilePic: foto,
    nta: member.nta,
    tanggalLahir,
    tempatLahir: member.tempatLahir,
    jenisKelamin: member.jenisKelamin,
    jenisAnggota: member.jenisAnggota,
    golVantrel,
    gol_id: member.golId,
    pangkalan: body.name,
    sekolah_id: `${body.sekolahId}`,
    kwarran: kwarran?.name,
    kwarcab: kwarcab?.name,
    kwarda: kwarda?.name,
    kecamatan_id: `${kwarran?.id}`,
    kabupaten_id: kwarcab?.id,
    propinsi_id: kwarda?.id,
    kecamatan_name: kwarran && regionName(kwarran),
    kabupaten_name: kwarcab && regionName(kwarcab),
    propinsi_name: kwarda && regionName(kwarda),
    kecamatan_sekolah_id: `${kwarran?.sekolahId}`,
    kabupaten_sekolah_id: `${kwarcab?.sekolahId}`,
    propinsi_sekolah_id: `${kwarda?.sekolahId}`,
    is_pengurus: member.isPengurus ? 1 : 0,
    [member.isPengurus ? 'hak_edit_tingkatan' : 'tingkatan_name']: body.level,
    hak_edit_id_sekolah: member.isPengurus ? body.sekolahId : null,
    hak_edit_ids_sekolah: member.isPengurus ? [body.sekolahId] : [],
  }
}

/** A reference, as the register nests it. */
const named = ({ id, name }: NameId, more = {}) => ({ id, name, kode: `${id}`.slice(-2).padStart(2, '0'), ...more })

/** A member's own row in the register, which most answers about achievements carry whole. */
export function rowOf(world: World, member: Member) {
  const { id, body, nta, golId, golVantrel, jenisAnggota, agama, golDarah } = member
  // The cast rules out undefined, and the ids are read below without a check. The member's unit
  // therefore needs a region at all three levels, unlike in `registered`.
  const [kwarran, kwarcab, kwarda] = (['kwarran', 'kwarcab', 'kwarda'] as const).map((level) =>
    world.regionAt(level, body),
  ) as [Region, Region, Region]
  const isMuda = jenisAnggota === 'Muda'
  // Most references appear twice, as a bare id and as an object made by `named`. Its `kode` is the
  // last two digits of the id, filled up with a zero: 7 gives "07" and 123 gives "23". The regions
  // are nested upwards, from kecamatan through kabupaten to propinsi.
  return {
    id,
    email: world.accountOfMember(id)?.email ?? null,
    nama: member.nama,
    nta_primer: nta,
    profilePic: member.foto,
    gudep: body.name,
    jenis_kelamin: member.jenisKelamin,
    tempat_lahir: member.tempatLahir,
    tanggal_lahir: member.tanggalLahir,
    tanggal_lantik: member.tanggalLantik,
    alamat_primer: member.alamat,
    phone: member.noHp,
    tipe_anggota: jenisAnggota.toLowerCase(),
    is_pengurus: member.isPengurus ? 1 : 0,
    is_andalan: golVantrel === 'Andalan' ? 1 : 0,
    is_active: 1,
    is_delete: 0,
    kecamatan_id: `${kwarran.id}`,
    agama_id: agama.id,
    gol_darah_id: golDarah.id,
    gol_vantrel_id: golId,
    jenis_anggota_id: isMuda ? 1 : 2,
    sekolah_id: body.sekolahId,
    agama: named(agama),
    gol_darah: named(golDarah),
    gol_vantrel: named({ id: golId, name: golVantrel }),
    jenis_anggota: named({ id: isMuda ? 1 : 2, name: jenisAnggota }),
    sekolah: named(body, { kode_pria: body.kodePria, kode_wanita: body.kodeWanita, kecamatan_id: `${kwarran.id}` }),
    kecamatan: named(kwarran, {
      kabupaten_id: `${kwarcab.id}`,
      kabupaten: named(kwarcab, { propinsi_id: `${kwarda.id}`, propinsi: named(kwarda) }),
    }),
  }
}

/** The member that a request is about. */
export function applicantOf(world: World, member: Member) {
  // Picks from `registered`, so that the names of the headquarters are found in one place.
  // `userId` is undefined for a member without an account.
  const { displayName, profilePic, nta, kwarda, kwarcab, kwarran, pangkalan, golVantrel } = registered(world, member)
  const userId = world.accountOfMember(member.id)?.uid
  return { displayName, profilePic, userId, ntaPrimer: nta, kwarda, kwarcab, kwarran, pangkalan, golVantrel }
}

/** Who has decided a request. */
export const deciderOf = ({ displayName, uid, member }: Account) => ({
  displayName,
  userId: uid,
  id: `${member?.id}`,
  golVantrel: member?.golVantrel,
})

/** A person in a list or above a post. */
export function personOf(account: Account) {
  const { uid, member } = account
  // The fields from the register are undefined for an account without a member, apart from
  // `is_pengurus`, which is then 0. The locks are spread last and would replace a field of the
  // same name.
  return {
    id: member?.id,
    userId: uid,
    key: uid,
    userName: account.userName,
    displayName: account.displayName,
    profilePic: account.foto,
    bio: account.bio,
    golVantrel: member?.golVantrel,
    gol_id: member?.golId,
    jenisAnggota: member?.jenisAnggota,
    pangkalan: member?.body.name,
    is_pengurus: member?.isPengurus ? 1 : 0,
    is_admin: account.isAdmin,
    ...account.locks,
  }
}

/** Which sections of a profile its owner shows to somebody. Whoever is no member, such as the guest, sees none. */
export function openedTo(world: World, viewer: Account, { uid, member, privacy }: Account) {
  // The owner and those who oversee the member pass whatever the setting is. 'true' opens to
  // viewers who are members, 'only_follower' to followers, and a setting with another value or
  // none to nobody else.
  const isOpenTo = (setting?: string) =>
    viewer.uid === uid ||
    (setting === 'true' && !!viewer.member) ||
    (setting === 'only_follower' && viewer.following.has(uid)) ||
    oversees(world, viewer, member)
  // The lock of the whole profile is put in terms of a section's setting, so one rule serves both:
  // locked means followers only, unlocked means any member. A guest thus finds even an unlocked
  // profile closed.
  const isClosed = !isOpenTo(privacy.is_profile_locked === 'true' ? 'only_follower' : 'true')
  // A section needs both: the profile as a whole must be open to the viewer, and so must the
  // section itself.
  return { isClosed, isOpen: (section: string) => !isClosed && isOpenTo(privacy[section]) }
}

/** Everything about a user that the viewer may know. */
export function profileOf(world: World, account: Account, viewer: Account) {
  const { uid, member, privacy, following } = account
  const isOwn = viewer === account
  const { isClosed, isOpen } = openedTo(world, viewer, account)
  // In the answer these keys no longer hold the owner's setting but whether this viewer may see
  // the section. The settings themselves go out in `privacyprofile`.
  const sections = Object.keys(privacy).map((section) => [section, isOpen(section)])
  // Needs `levels` in ascending order of `poin_min`. With minimums of 0, 100 and 200, for
  // instance, 150 points would give the level that starts at 100. Below the first minimum there is
  // no level.
  const level = levels.findLast(({ poin_min }) => account.poin >= poin_min)
  // Decides about contact and birth data. The address is less strict: it also goes to viewers for
  // whom its own section is open.
  const isNear = isOwn || oversees(world, viewer, member)
  // The order of the spreads matters, because later ones win. `personOf` replaces the names and
  // pictures from the register with the account's, the two locks replace what `sections` says
  // about them, and for viewers who are not near, empty texts cover the birth data that
  // `registered` has put in. For `is_profile_feed_locked` the owner sees the setting, and others
  // see whether they are shut out. Followers are not stored but gathered from what the other
  // accounts follow.
  return {
    ...(member && registered(world, member)),
    ...personOf(account),
    createdAt: timeText(account.createdAt),
    ntaPrimer: member?.nta,
    followerList: world.accounts.filter((other) => other.following.has(uid)).map((other) => other.uid),
    followingList: [...following],
    isFollowing: viewer.following.has(uid),
    count_post: world.posts.filter((post) => post.author === account && !post.body).length,
    level_anggota: member && {
      poin: account.poin,
      min_poin: level?.poin_min,
      max_poin: level?.poin_max,
      tingkat_level: level?.tingkat_level,
    },
    ...Object.fromEntries(sections),
    is_profile_locked: isClosed,
    is_profile_feed_locked: isOwn ? !!account.locks.is_profile_feed_locked : !mayRead(world, viewer, account),
    privacyprofile: { ...privacy, is_profile_feed_locked: !!account.locks.is_profile_feed_locked },
    is_tembrak: account.isTembrak,
    is_admin_nasional: account.roles.some(({ name }) => name === 'Admin Nasional Atas'),
    is_admin_regional: !!account.regional,
    is_anggota_atas: pengajuanAtasOf(world, account)?.steps[0]?.status === 'Disetujui Admin Nasional',
    regional: account.regional,
    // What only the person and those in charge of the unit know.
    ...(!isNear && { tanggalLahir: '', tempatLahir: '' }),
    ...(isNear && {
      email: account.email,
      noHp: member?.noHp,
      dob: member?.tanggalLahir,
      agama: member?.agama,
      gol_darah: member?.golDarah,
      warga_negara: 'Indonesia',
      sekunder_riwayat_pendidikan: member && schoolsOf(member),
      sekunder_jalan: member?.alamat,
      sekunder_no_hp: member?.noHp,
      ...member?.sekunder,
    }),
    ...((isNear || isOpen('is_address_locked')) && { alamatPrimer: member?.alamat }),
    ...(isOwn && {
      id_pengajuan_atas: pengajuanAtasOf(world, account)?.id,
      silentPersonList: [...account.muted],
      blockingList: [...account.blocked],
      blockedList: world.accounts.filter(({ blocked }) => blocked.has(uid)).map((other) => other.uid),
      notInterestPostList: [],
      topics_kegiatan: [],
      topics_berita: [],
      is_nik: !!account.hasNik,
      saldo: account.saldo,
    }),
  }
}

/**
 * Without a parent the result is that missing value itself, not an empty object. `_id` and
 * `parentId` are both the uid of the account, and `updated_at` repeats the time of creation. Times
 * are in ISO form and UTC here, not the local text of `timeText`.
 */
export const parentOf = ({ uid, userName, email, createdAt, parent, saldo }: Account) =>
  parent && {
    _id: uid,
    parentId: uid,
    nickname: userName,
    email,
    phoneNumber: parent.noHp,
    parentName: parent.nama,
    parentStatus: parent.status,
    listChildUser: parent.children,
    userChildActive: parent.active,
    saldo,
    created_at: new Date(createdAt).toISOString(),
    updated_at: new Date(createdAt).toISOString(),
  }

/** The headquarters above a unit, the nearest first. */
export const above = ({ parent }: Region): { id: number; name: string }[] =>
  parent ? [{ id: parent.id, name: parent.name }, ...above(parent)] : []

/** Where a member has gone to school. */
export type School = {
  id: number
  nama_sekolah: string
  tahun_mulai: string
  tahun_selesai: string
  tingkatan_name: string
  tingkatan_id: number
}

export function schoolsOf({ tanggalLahir, body, schools }: Member): School[] {
  // Schools that are stored with the member come before the made-up ones, even if the list is
  // empty.
  if (schools) return schools
  // School begins in the year in which the member turns seven. For somebody born in 2010 this
  // gives 2017 to 2023 for the first school and 2023 to 2026 for the second.
  const begin = Number(tanggalLahir.slice(0, 4)) + 7
  // The second school is the member's own unit. The first borrows the last word of its name, so a
  // unit called "SMP Negeri 5" leads to "SD Negeri 5".
  return pendidikan.slice(0, 2).map(({ id, name }, index) => ({
    id,
    nama_sekolah: index ? body.name : `SD Negeri ${body.name.split(' ').at(-1)}`,
    tahun_mulai: `${begin + index * 6}-07-15`,
    tahun_selesai: `${begin + 6 + index * 3}-06-20`,
    tingkatan_name: name,
    tingkatan_id: id,
  }))
}

const CREATED = '2018-09-21 18:30:29'

/** The posts that it answers or repeats come with it, but not theirs. */
export function postOf(world: World, post: Post, isInside = false): Record<string, unknown> {
  // The unit of the author stands in only when the post has no `body` of its own. An author
  // without a member may leave it undefined, and then `sekolah` is left undefined too.
  const { author, reposted, parent, body = author.member?.body } = post
  // `isInside` ends the recursion after one step: an answer to an answer brings its parent, but
  // not the parent's parent. Despite their names, `parentkey` and `childRetwetkey` hold whole
  // posts; only a deleted original is reduced to its key. `post.detail` comes after the common
  // fields and can replace them. `tags` collects each "@" with the word behind it, and falls back
  // to an empty list because `match` gives null when there is none.
  return {
    key: post.key,
    tweetType: post.tweetType,
    userId: author.uid,
    user: personOf(author),
    description: post.description,
    imagePath: post.images,
    tags: post.description.match(/@\w+/g) ?? [],
    createdAt: timeText(post.createdAt),
    likeList: post.likes,
    likeCount: post.likes.length,
    viewCount: post.views.length,
    commentCount: post.comments.length,
    retweetCount: world.repostsOf(post).length,
    shareLinkCount: post.shareCount,
    shareLinkList: post.shares,
    sekolah: body && {
      id: body.sekolahId,
      kecamatan_id: `${world.regionAt('kwarran', body).id}`,
      pendidikan_id: 9,
      name: body.name,
      kode_pria: body.kodePria ?? '000',
      kode_wanita: body.kodeWanita ?? '000',
      image_url: `/api/files/lambang/${body.sekolahId}.webp`,
      is_delete: 0,
      created_at: CREATED,
      updated_at: CREATED,
    },
    ...post.detail,
    ...(!isInside && {
      parentkey: parent && postOf(world, parent, true),
      childRetwetkey: reposted && (reposted.isDeleted ? reposted.key : postOf(world, reposted, true)),
    }),
  }
}
