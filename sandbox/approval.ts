/*
 * Carries requests from the members who file them to the leaders who decide, and the decision back
 * to the one who asked. Filing adds or changes a table row and notifies the leaders; deciding runs
 * one shared check, writes the status into that same row and sends a notification back.
 * Notifications hold a function that builds the answer from the row, so the row is the state they
 * share. Requests from before the start come in through `world.earlier`, and the access checks
 * here also serve other modules that show members' records.
 */
import { type BackEnd, found, Refusal } from './core'
import {
  type KegiatanKursus,
  type Klaim,
  kegiatanKursus,
  type MultiPangkalan,
  multiPangkalan,
  type Penghargaan,
  penghargaan,
} from './data/anggota'
import { type PengajuanKegiatan, pengajuanKegiatan } from './data/kegiatan'
import { applicantOf, dateText, deciderOf, leads, openedTo, oversees, postOf } from './shapes'
import type { Row, Table } from './table'
import type { Account, Member, World } from './world'

/** The session, and who acts with it. */
type Reader = { account: Account; me: Account }
/**
 * Holds what differs between the kinds of claim, so that one set of routes serves them. `name`
 * goes into the paths as it is and into notification kinds in capitals: 'kegiatan' gives
 * NOTIFICATION_KEGIATAN_NEED_APPROVE.
 */
type Kind<T extends Klaim> = {
  name: 'penghargaan' | 'kegiatan'
  table: (world: World) => Table<T>
  /**
   * Adds the fields of one kind to the common answer of `claimOf`. It is spread last there, so a
   * key used in both places takes its value from here.
   */
  about: (row: T) => object
  /**
   * `approve` and `reject` are permission keys for `back.on`. The two kinds form theirs by
   * different patterns, so they are written out and not built from `name`.
   */
  approve: string
  reject: string
}

/** The claims that a leader decides. `fileClaim` puts down a new one. */
export const claims = {
  penghargaan: {
    name: 'penghargaan',
    table: penghargaan,
    // Those for 'Dewasa' get 2 and whatever else stands in `for` gets 1.
    about: ({ ref, foto }) => ({
      penghargaan_id: ref.id,
      image_url: foto,
      penghargaan: { ...ref, id_jenis_anggota: ref.for === 'Dewasa' ? 2 : 1 },
    }),
    approve: 'approved-penghargaan',
    reject: 'rejected-penghargaan',
  } satisfies Kind<Penghargaan>,
  kegiatan: {
    name: 'kegiatan',
    table: kegiatanKursus,
    about: ({ ref, sebagai, tempat, member }) => ({
      kegiatan_id: ref.id,
      sebagai,
      tempat,
      kegiatan: { id: ref.id, id_gol_vantrel: member.golId, name: ref.name },
    }),
    approve: 'approve-kegiatan-kursus',
    reject: 'reject-kegiatan-kursus',
  } satisfies Kind<KegiatanKursus>,
}

const claimOf = <T extends Klaim>(world: World, kind: Kind<T>, row: Row<T>) => {
  const { id, member, tanggal, status } = row
  // A pending claim names no decider, even if `by` is left over from before a correction. A
  // decided claim without `by` is put down to the member's first leader, and if there is none
  // `approved_by` becomes 0.
  const by = status === 'Pending' ? undefined : (row.by ?? world.leadersOf(member)[0])
  return {
    id,
    anggota_id: member.id,
    tanggal_terima: dateText(tanggal),
    status_approve: status,
    approved_by: by?.member?.id ?? 0,
    user: applicantOf(world, member),
    user_approval: by && deciderOf(by),
    ...kind.about(row),
  }
}
const multiOf = (world: World, { id, member, body, jabatan, status }: Row<MultiPangkalan>) => ({
  multi_pangkalan_id: id,
  anggota_id: member.id,
  anggota: { id: member.id, nama: member.nama, nta: member.nta, foto: member.foto },
  agama: member.agama,
  golongan: { id: member.golId, name: member.golVantrel },
  pangkalan: { id: body.id, name: body.name },
  ...Object.fromEntries(
    (['kwarran', 'kwarcab', 'kwarda'] as const).map((level) => {
      // Cuts the region down to two fields, so that its parent and codes stay out of the answer.
      const { id, name } = world.regionAt(level, body)
      return [level, { id, name }]
    }),
  ),
  alamat: member.alamat,
  status,
  jabatan,
})
const kegiatanOf = (world: World, { post, status, by }: PengajuanKegiatan) => ({
  ...postOf(world, post),
  statusApprove: status,
  user_approval: by && deciderOf(by),
})

const HOUR = 3_600_000
const SHOWN = 5

/** Lets leaders find in their notifications what members of their unit had asked for before the sandbox began. */
export function askedEarlier<T extends { member: Member }>(
  world: World,
  kind: string,
  open: () => Row<T>[],
  model: (row: Row<T>) => unknown,
  keyOf: (row: Row<T>) => unknown = ({ id }) => id,
) {
  // Registers a function and reads nothing yet. The open rows are read when it is called, so what
  // has been decided by then is left out. Leaders see requests from their own unit, without their
  // own.
  world.earlier.push(({ member: leader }) => {
    if (!leader?.isPengurus) return []
    const asked = open().filter(({ member }) => member.body === leader.body && member !== leader)
    // Rows with the same key leave one notification: the Map keeps the place of the first and the
    // content of the last.
    const keys = new Map(asked.map((row) => [`${keyOf(row)}`, row]))
    // At most five come through, each seven hours older than the one before: index 0 lies 1 hour
    // before the start, index 1 lies 8 hours and index 4 lies 29 hours.
    return [...keys].slice(0, SHOWN).map(([key, row], index) => ({
      kind: `NOTIFICATION_${kind}_NEED_APPROVE`,
      key,
      model: () => model(row),
      from: [world.accountOfMember(row.member.id) ?? row.member],
      at: world.startedAt - (index * 7 + 1) * HOUR,
      isNew: true,
    }))
  })
}

/** Tells those in charge of a member that something waits for them. */
export function askLeaders(world: World, member: Member, kind: string, key: unknown, model: () => unknown) {
  // A member without an account is passed as the sender directly.
  const from = [world.accountOfMember(member.id) ?? member]
  for (const leader of world.leadersOf(member)) {
    world.notify(leader, `NOTIFICATION_${kind}_NEED_APPROVE`, { key: `${key}`, model, from })
  }
}

/**
 * Shared by new and corrected claims. The row must already be in the table, because the model
 * looks for it there. `correctClaim` changes the stored row itself, so notifications sent earlier
 * show the correction, too.
 */
function askForDecision<T extends Klaim>(world: World, kind: Kind<T>, row: Row<T>) {
  const { rows } = kind.table(world)
  // Builds the answer anew on each call, so a notification opened later shows the status of that
  // moment. If the rows no longer include this one, it gives undefined.
  const model = () => (rows.includes(row) ? claimOf(world, kind, row) : undefined)
  askLeaders(world, row.member, kind.name.toUpperCase(), row.id, model)
  return row
}
/** Puts down what a member claims, and asks for the decision. */
export const fileClaim = <T extends Klaim>(world: World, kind: Kind<T>, claim: T) =>
  askForDecision(world, kind, kind.table(world).add(claim))
/** What was decided before was another claim. */
export const correctClaim = <T extends Klaim>(world: World, kind: Kind<T>, row: Row<T>, changes: Partial<T>) =>
  askForDecision(world, kind, Object.assign(row, changes, { status: 'Pending' }))

/**
 * Does for further units what `fileClaim` does for claims. The statuses of this table are in small
 * letters, 'pending' and not 'Pending', so the two sets must not be mixed.
 */
export function fileMultiPangkalan(world: World, request: MultiPangkalan) {
  const { rows, add } = multiPangkalan(world)
  const row = add(request)
  const model = () => (rows.includes(row) ? multiOf(world, row) : undefined)
  askLeaders(world, row.member, 'MULTI_PANGKALAN', row.id, model)
  return row
}

/** What the register knows of a member is for that member, for a parent of theirs, and for those in charge. */
export function refuseReader(world: World, reader: Reader, member: Member) {
  if (!mayKnow(world, reader, member)) throw new Refusal(403, 'Anda tidak memiliki akses')
}
export function mayKnow(world: World, { account, me }: Reader, member: Member) {
  // The children of a parent are kept as uids, so each is resolved to an account first and its
  // member compared by identity.
  const isOwn = [me.uid, ...(account.parent?.children ?? [])].some((uid) => world.accountOf(uid)?.member === member)
  return isOwn || leads(world, me, member)
}

/** What members have done and earned, they show to others as far as their privacy choices go. */
export function refuseClosed(world: World, reader: Reader, anggotaId: unknown, section: string) {
  const member = found(world.memberOf(anggotaId))
  const account = world.accountOfMember(member.id)
  // A reader who is no member gains nothing from openness and depends on `mayKnow`. A member
  // without an account has no privacy choices to ask for, so the section counts as open to other
  // members.
  const isOpen = !!reader.me.member && (!account || openedTo(world, reader.me, account).isOpen(section))
  if (!isOpen && !mayKnow(world, reader, member)) throw new Refusal(403, 'Anda tidak memiliki akses')
}

/** Whoever decides is in charge of the member, and somebody else. The first decision counts. */
export function refuseDecision(world: World, me: Account, member: Member | undefined, isOpen: boolean) {
  // The right to decide is checked before the state, so outsiders get 403 whether or not the
  // request is still open.
  if (!oversees(world, me, member) || me.member === member) throw new Refusal(403, 'Anda tidak memiliki akses')
  if (!isOpen) throw new Refusal(422, 'Pengajuan ini sudah diputuskan')
}

/** The requests that a leader opens from a notification, each with its decision. */
export function approval(back: BackEnd) {
  const { world } = back

  const decideClaims = <T extends Klaim>(kind: Kind<T>) => {
    const { name, table } = kind
    const NAME = name.toUpperCase()
    const isOpen = ({ status }: T) => status === 'Pending'
    askedEarlier(
      world,
      NAME,
      () => table(world).rows.filter(isOpen),
      (row) => claimOf(world, kind, row),
    )
    // Gives members a notice about one decided claim of their own, the first in table order,
    // marked as not new and dated 60 hours before the start.
    world.earlier.push(({ member }) =>
      table(world)
        .rows.filter((row) => row.member === member && !isOpen(row))
        .slice(0, 1)
        .map((row) => ({
          kind: `NOTIFICATION_${NAME}`,
          key: `${row.id}`,
          model: () => claimOf(world, kind, row),
          from: world.leadersOf(row.member).slice(0, 1),
          at: world.startedAt - 60 * HOUR,
          isNew: false,
        })),
    )
    back.on('GET', `kevantrelan/${name}/get-${name}/:id`, ({ params, ...reader }) => {
      const row = table(world).find(params.id)
      refuseReader(world, reader, row.member)
      return claimOf(world, kind, row)
    })
    const decide = (verb: string, status: Klaim['status'], permission: string) =>
      back.on(
        'PUT',
        `kevantrelan/${name}/${verb}/:id`,
        ({ me, params }) => {
          const row = table(world).find(params.id)
          refuseDecision(world, me, row.member, isOpen(row))
          // From here on `isOpen` is false, so a second decision ends in 422 and `by` keeps the
          // first decider until a correction makes the claim pending again.
          Object.assign(row, { status, by: me })
          world.notify(world.accountOfMember(row.member.id), `NOTIFICATION_${NAME}`, {
            key: `${row.id}`,
            model: () => claimOf(world, kind, row),
            from: [me],
          })
        },
        permission,
      )
    decide('approved', 'Approved', kind.approve)
    decide('rejected', 'Rejected', kind.reject)
  }
  decideClaims(claims.penghargaan)
  decideClaims(claims.kegiatan)

  const openMulti = () => multiPangkalan(world).rows.filter(({ status }) => status === 'pending')
  askedEarlier(world, 'MULTI_PANGKALAN', openMulti, (row) => multiOf(world, row))
  // The first check uses a copy of the member with the requested unit as `body`, which lets in
  // those in charge there. Everybody else has to pass `refuseReader` with the real member.
  back.on('GET', 'multi/detail-approval/:id', ({ params, ...reader }) => {
    const row = multiPangkalan(world).find(params.id)
    // Those whom it would join decide about it, too.
    if (!oversees(world, reader.me, { ...row.member, body: row.body })) refuseReader(world, reader, row.member)
    return multiOf(world, row)
  })
  for (const [verb, status] of Object.entries({ approve: 'approved', reject: 'rejected' } as const)) {
    back.on(
      'POST',
      `multi/${verb}/:id`,
      ({ me, params }) => {
        const row = multiPangkalan(world).find(params.id)
        refuseDecision(world, me, row.member, row.status === 'pending')
        // The row stores the status but not who decided; the decider appears as the sender of the
        // notification.
        row.status = status
        world.notify(world.accountOfMember(row.member.id), `NOTIFICATION_MULTI_PANGKALAN_${status.toUpperCase()}`, {
          key: `${row.id}`,
          model: () => multiOf(world, row),
          from: [me],
        })
      },
      `post-${verb}-multi-pangkalan`,
    )
  }

  // Adds `member` to a copy of each row, since `askedEarlier` compares units through it. Posts
  // whose author has no member are left out.
  const openPosts = () =>
    pengajuanKegiatan(world).rows.flatMap((row) => {
      const { member } = row.post.author
      return member && row.status === 'Pending' ? [{ ...row, member }] : []
    })
  // The model looks the request up by id, because the copies from `openPosts` would still say
  // 'Pending' after a decision. The key is that of the post, by which the detail route searches.
  askedEarlier(
    world,
    'TWEET_KEGIATAN',
    openPosts,
    ({ id }) => kegiatanOf(world, pengajuanKegiatan(world).find(id)),
    ({ post }) => post.key,
  )
  const postRequest = (key: unknown) => pengajuanKegiatan(world).rows.find(({ post }) => post.key === key)
  back.on('GET', 'tweet/kegiatan/getDetailNotifKegiatan', ({ query, ...reader }) => {
    const request = postRequest(query.key)
    const { member } = request?.post.author ?? {}
    if (member && request?.status !== 'Approved') refuseReader(world, reader, member)
    return request && kegiatanOf(world, request)
  })
  for (const [verb, status] of Object.entries({ approve: 'Approved', reject: 'Rejected' } as const)) {
    back.on('PUT', `tweet/kegiatan/${verb}Kegiatan`, ({ me, body }) => {
      const request = found(postRequest(body.feed_key))
      const { post } = request
      refuseDecision(world, me, post.author.member, request.status === 'Pending')
      Object.assign(request, { status, by: me })
      // Approval publishes the post at the front of the list, and rejection leaves the list alone.
      // The check above stops a decided request, so deciding again cannot publish it twice.
      if (status === 'Approved') world.posts.unshift(post)
      world.notify(post.author, `NOTIFICATION_TWEET_KEGIATAN_${status.toUpperCase()}`, {
        key: post.key,
        model: () => kegiatanOf(world, request),
        from: [me],
      })
    })
  }
}
