/*
 * Takes news from the form through approval to publication. `written` checks a form, `add` or
 * `change` puts it into the row and its post, `moveTo` records the status, and `publish` adds the
 * article to the public lists or takes it out. Status and publication are separate: 2 waits for a
 * decision, 1 is approved and 3 rejected, while an article is public only if `world.berita` holds
 * its row. The `article/` routes at the end skip approval and set both at once.
 */
import { allOf, type BackEnd, filesOf, isTrue, pageOf, Refusal } from './core'
import { langkahOf, type Naskah, naskah, type Status } from './data/naskah'
import { beritaOf } from './explore'
import { timeText } from './shapes'
import type { Row } from './table'
import type { Account, Member, Notice, World } from './world'

type Body = Record<string, unknown>

const categories: Record<string, string> = { 5: 'Nasional', 4: 'Kwarda', 3: 'Kwarcab', 2: 'Kwarran', 1: 'sekolah' }
const REQUEST = 'NOTIFICATION_BERITA_REQUEST_APPROVE'
/**
 * Any part of a role's name may match, so longer names that contain one of these words count, too.
 */
const isNational = ({ isAdmin, roles }: Account) => isAdmin || roles.some(({ name }) => /Dolvek|Pendataan/.test(name))
const isoText = (at: number) => new Date(at).toISOString()

/**
 * Nobody decides on an article of their own, national editors included. Otherwise it takes a
 * national editor or a leader of the author.
 */
const decides = (world: World, me: Account, { post }: Naskah) =>
  post.author !== me && (isNational(me) || world.leadersOf(post.author.member as Member).includes(me))

/** Everybody reads what is published. The rest is for its author, the board of the unit and those who decide on it. */
export function isReadable(world: World, me: Account | undefined, row: Row<Naskah>) {
  if (world.berita.includes(row)) return true
  const { author, body } = row.post
  // `body` is that of the post, so board members of other bodies do not pass by this test.
  const isOfBoard = me?.member?.isPengurus && me.member.body === body
  return !!me && (author === me || isOfBoard || isNational(me) || decides(world, me, row))
}

/** Where members write news, leaders decide on it, and national editors publish it. */
export function mejaBerita(back: BackEnd) {
  const { world } = back
  const table = () => naskah(world)
  const mayDecide = (me: Account, row: Naskah) => decides(world, me, row)
  // Takes the user first, so that the result can go straight to `map`. `is_need_approval` depends
  // on that user: it is 1 only for somebody who may decide on a waiting article.
  const recordOf = (me: Account) => (row: Row<Naskah>) => ({
    ...beritaOf(world, row),
    status: row.status,
    is_published: Number(world.berita.includes(row)),
    is_warta: Number(row.isWarta),
    created_at: timeText(row.post.createdAt),
    kwartir: row.post.body?.name,
    is_need_approval: Number(row.status === 2 && mayDecide(me, row)),
    ...(row.isWarta && { warta_url: `https://mervosa.test/warta/${row.id}` }),
  })
  const listed = (me: Account, query: Record<string, string>, isWanted: (row: Row<Naskah>) => boolean) => {
    const search = query.search?.toLowerCase() ?? ''
    // `filter` gives a new array, so the sort below leaves the table in its order.
    const rows = table().rows.filter((row) => !row.urlApp && row.title.toLowerCase().includes(search) && isWanted(row))
    return pageOf(
      rows.sort((one, other) => other.post.createdAt - one.post.createdAt),
      query,
    ).map(recordOf(me))
  }
  const isIn = ({ post }: Naskah, id = '') => {
    const region = world.regionOf(id)
    // No id lets every article pass, an unknown one lets none. The recap relies on the first to
    // skip filters that are not set.
    return !id || (!!region && world.isWithin(post.body, region))
  }

  back.on('GET', 'v2/article/list/kwartir', ({ me, query }) =>
    listed(me, query, (row) => {
      const { author, body } = row.post
      // One match is enough. An author without a membership gives the text 'undefined', which does
      // not equal a missing parameter.
      const isAsked = `${author.member?.id}` === query.anggota_id || `${body?.sekolahId}` === query.sekolah_id
      return isAsked && isReadable(world, me, row)
    }),
  )
  // Status 0 never gets into this list, even if the query asks for it.
  back.on('GET', 'v2/article/list/persetujuan', ({ me, query }) =>
    listed(
      me,
      query,
      (row) =>
        row.status > 0 &&
        (!query.status || row.status === Number(query.status)) &&
        mayDecide(me, row) &&
        isIn(row, query.id_sekolah),
    ),
  )
  back.on('GET', 'v2/article/list/rekap', ({ me, query }) => {
    if (!isNational(me)) throw new Refusal(403, 'Anda tidak memiliki akses')
    const { id_provinsi, id_kabupaten, id_kecamatan } = query
    return listed(me, query, (row) => [id_provinsi, id_kabupaten, id_kecamatan].every((id) => isIn(row, id)))
  })
  const readable = (me: Account, id: unknown) => {
    const row = table().find(id)
    if (!isReadable(world, me, row)) throw new Refusal(403, 'Anda tidak memiliki akses')
    return row
  }
  back.on('GET', 'v2/article/find/:id', ({ me, params }) => recordOf(me)(readable(me, params.id)))
  // Steps are stored newest first and numbered by place, so the same step gets a higher id once
  // another follows.
  back.on('GET', 'v2/article/list/tracking/:id', ({ me, params }) =>
    readable(me, params.id).langkah.map(({ status, by, at }, index) => ({
      id: index + 1,
      approved_by: by,
      status,
      tanggal_dibuat: isoText(at),
      created_at: isoText(at),
      created_utc: isoText(at),
      updated_at: isoText(at),
    })),
  )

  /** Readers find it from now on, or no longer. */
  function publish(row: Row<Naskah>, isPublished: boolean, isTold = isPublished) {
    const { berita, posts } = world
    const place = berita.indexOf(row)
    // Stops if the article is already as wanted. Saving a published article again therefore
    // neither lists it twice, nor moves its date, nor sends a message.
    if (isPublished === place >= 0) return
    if (isPublished) {
      // The date becomes that of publication, which puts the article on top of lists sorted by it.
      row.post.createdAt = Date.now()
      berita.unshift(row)
      posts.unshift(row.post)
    } else {
      // Both lists change together. The place in `posts` is not tested, so whatever is in `berita`
      // must have its post there.
      berita.splice(place, 1)
      posts.splice(posts.indexOf(row.post), 1)
    }
    const message = { title: 'Berita baru', body: row.title, data: { key: row.post.key, type: 'NOTIFICATION_BERITA' } }
    // Unless told otherwise, publishing sends a message and withdrawing does not. `saveAtOnce`
    // passes its own choice.
    if (isTold) world.push({ topic: 'berita', message })
  }
  const about = (row: Row<Naskah>, from: Account): Pick<Notice, 'key' | 'model' | 'from'> => ({
    key: `${row.id}`,
    // Built when called, so it shows the article as it is then, and undefined once the row has
    // gone.
    model: () => (table().rows.includes(row) ? recordOf(from)(row) : undefined),
    from: [from],
  })
  function moveTo(row: Row<Naskah>, status: Status, me: Account) {
    row.status = status
    // The newest step goes to the front, the order that the tracking list shows.
    row.langkah.unshift(langkahOf(status, me))
    // Only an article that waits for a decision is announced to leaders.
    if (status !== 2) return
    for (const leader of world.leadersOf(me.member as Member)) world.notify(leader, REQUEST, about(row, me))
  }
  // What a leader finds from before the sandbox began.
  world.earlier.push((leader) =>
    table()
      .rows.filter(({ status, post }) => status === 2 && world.leadersOf(post.author.member as Member).includes(leader))
      .map((row) => ({ ...about(row, row.post.author), kind: REQUEST, at: row.post.createdAt, isNew: true })),
  )

  /** What a form says of an article. */
  function written(body: Body, row?: Row<Naskah>) {
    const title = `${body.title}`
    const [photo] = filesOf(body.foto)
    const [level = '1'] = allOf(body['wilayah_id[]']).map(String)
    // Titles are unique in the whole table, except against the row being edited. The test comes
    // before the photo is kept, so a refused form leaves no file.
    if (table().rows.some((other) => other !== row && other.title === title)) {
      throw new Refusal(422, 'Data isian tidak valid')
    }
    return {
      title,
      details: `${body.details}`,
      thumbnail: photo ? back.keep(photo) : '',
      categories: [{ id: Number(level), name: categories[level] ?? 'sekolah' }],
    }
  }
  function add(me: Account, body: Body) {
    // Comes first, so that a title already taken throws before a post is made.
    const words = written(body)
    const post = world.newPost({ tweetType: 'berita', author: me, body: me.member?.body, description: words.title })
    const row = table().add({ ...words, post, isHeadline: false, status: 0, isWarta: false, langkah: [] })
    return change(row, words)
  }
  function change(row: Row<Naskah>, words: ReturnType<typeof written>) {
    const { title, thumbnail } = words
    Object.assign(row, words)
    // The post repeats the title and the picture, so both must change with the row.
    Object.assign(row.post, { description: title, images: [thumbnail], detail: { title } })
    return row
  }
  const own = (me: Account, id: unknown) => {
    const row = table().find(id)
    // Once approved, with status 1, an article is closed to its author and leaders; only national
    // editors may still change or delete it.
    if (isNational(me) || (row.status !== 1 && (row.post.author === me || mayDecide(me, row)))) return row
    throw new Refusal(403, 'Anda tidak memiliki akses')
  }
  const remove = (row: Row<Naskah>) => {
    // Withdrawn first, while the row and its post can still be found. The flag on the post tells
    // those who still hold it.
    publish(row, false)
    row.post.isDeleted = true
    table().remove(row.id)
  }

  function save(me: Account, row: Row<Naskah>, body: Body) {
    row.isWarta = isTrue(body.is_warta)
    moveTo(row, Number(body.status) as Status, me)
    publish(row, isTrue(body.is_published))
  }
  back.on('POST', 'v2/article/create', ({ me, body }) => save(me, add(me, body), body))
  back.on('POST', 'v2/article/update/:id', ({ me, params, body }) => {
    const row = own(me, params.id)
    // Works from the inside out: `written` may refuse the form before `change` touches the row,
    // and `save` then moves the status and publishes.
    save(me, change(row, written(body, row)), body)
  })
  back.on('DELETE', 'v2/article/:id', ({ me, params }) => remove(own(me, params.id)))
  back.on('POST', 'v2/article/approve/:id', ({ me, params, body }) => {
    const row = table().find(params.id)
    if (!mayDecide(me, row)) throw new Refusal(403, 'Anda tidak memiliki akses')
    // The first decision counts: a second leader finds the status at 1 or 3 and gets 422.
    if (row.status !== 2) throw new Refusal(422, 'Berita ini sudah diputuskan')
    const isApproved = body.status === 'approved'
    // Any answer but 'approved' rejects. Approval alone does not publish the article.
    moveTo(row, isApproved ? 1 : 3, me)
    world.notify(row.post.author, `REQUEST_BERITA_${isApproved ? 'APPROVED' : 'REJECTED'}`, about(row, me))
  })
  back.on('POST', 'v2/article/update/publish/:id', ({ me, params, body }) => {
    if (!isNational(me)) throw new Refusal(403, 'Anda tidak memiliki akses')
    const row = table().find(params.id)
    const isPublished = isTrue(body.is_published)
    row.isWarta = isTrue(body.is_warta)
    const by = `${isPublished ? 'Diterbitkan' : 'Batal diterbitkan'} oleh ${me.displayName}`
    // Written here and not by `moveTo`, because the status stays the same, and a waiting article
    // would be announced to leaders again.
    row.langkah.unshift({ status: row.status, by, at: Date.now() })
    publish(row, isPublished)
  })

  // The news of one headquarters, which needs nobody's approval.
  const saveAtOnce = (row: Row<Naskah>, { is_published, is_send_notif }: Body) => {
    // Set directly, so no step is recorded and no leader is notified.
    row.status = isTrue(is_published) ? 1 : 0
    // The form decides on the message, but `publish` sends it only if the article really enters or
    // leaves the public list.
    publish(row, isTrue(is_published), isTrue(is_send_notif))
  }
  back.on('POST', 'article/create', ({ me, body }) => saveAtOnce(add(me, body), body), 'create-berita')
  const ofBody = (me: Account, id: unknown) => {
    const row = table().find(id)
    // Being of the same body as the post is enough here. Unlike in `own`, the status does not
    // matter, so approved articles stay open to change.
    if (!isNational(me) && row.post.body !== me.member?.body) throw new Refusal(403, 'Anda tidak memiliki akses')
    return row
  }
  back.on(
    'POST',
    'article/update/:id',
    ({ me, params, body }) => {
      const row = ofBody(me, params.id)
      saveAtOnce(change(row, written(body, row)), body)
    },
    'update-berita',
  )
  back.on('DELETE', 'article/:id', ({ me, params }) => remove(ofBody(me, params.id)), 'update-berita')
}
