/*
 * Sends requests straight to the sandbox back end in this process and checks what one person's
 * doings change for the others. `ask` builds a request and unwraps its answer, `as` signs somebody
 * in and returns an `ask` bound to that person's token, and the tests compare the answers with one
 * another or with the rows in `world`. The world is built once and is not reset between tests, so
 * what a test posts, follows or approves is still there for those after it. Tests that need a
 * clean start therefore undo their changes, or compare with a count taken beforehand.
 */
import { expect, it } from 'vitest'
import { UserModel } from '@/models/user_model'
import { createSandbox } from '../sandbox'
import { kegiatan } from '../sandbox/data/kegiatan'
import { naskah } from '../sandbox/data/naskah'
import { officialPeople, people } from '../sandbox/data/people'

/**
 * `world` is the live data behind `app`: tests look up ids in it and read rows after a request has
 * changed them. `switches` alters how the back end answers, so whoever sets one must set it back.
 */
const { app, world, switches } = createSandbox().back

// biome-ignore lint/suspicious/noExplicitAny: answers of every kind
type Answer = { status: number; data: any }
/**
 * Without `values` this is a GET and `method` is ignored, so a PUT or DELETE with nothing to say
 * still has to pass `{}`. Files go into the form as they are and anything else as text: `true`
 * arrives as "true". The body must be JSON, also for a refusal, because `data` is read from it
 * before a test can look at the status.
 */
async function ask(path: string, values?: Record<string, unknown>, method = 'POST', headers = {}): Promise<Answer> {
  const form = new FormData()
  for (const [key, value] of Object.entries(values ?? {})) form.append(key, value instanceof File ? value : `${value}`)
  const init = values ? { method, body: form, headers } : { headers }
  const response = await app.fetch(new Request(`http://sandbox/api/${path}`, init))
  return { status: response.status, data: (await response.json()).data }
}
/** Asks in the name of one of the people. */
async function as(uid: string) {
  // The status is not looked at here: a sign-in that yields no token throws on the next line,
  // before any request is sent in that name.
  const { data } = await ask('firebase-auth', { firebase_token: `id/${uid}` })
  const headers = { Authorization: `Bearer ${data.token.access_token}` }
  // The headers belong to this closure, so requests of several people can alternate within one
  // test without signing in again.
  return (path: string, values?: Record<string, unknown>, method?: string) => ask(path, values, method, headers)
}
const budi = await as('budi')
const adik = await as('adik')
const privat = await as('privat')
const ortu = await as('ortu')
/**
 * One page of up to 30 posts. Tests take `[0]` for the newest, so they rely on the order of the
 * feed as well as on what is in it.
 */
const feedOf = async (person: typeof budi) => (await person('feed/get-feed?page=1&limit=30')).data
const texts = async (person: typeof budi) =>
  (await feedOf(person)).map(({ description }: { description: string }) => description)

/**
 * Accounts whose address begins with "nonaktif" are left out, since the test below expects the
 * sign-in to succeed.
 */
const enabled = [...people, ...officialPeople].filter(({ email }) => !email.startsWith('nonaktif'))
it.each(enabled)('lets $email in, with a profile and something to do', async ({ email }) => {
  const uid = email.replace('@mervosa.test', '')
  expect(world.keysOf(world.accountOf(uid) as never).length).toBeGreaterThan(0)
  const { data } = await (await as(uid))('auth/me-v2')
  expect(UserModel.fromJson(data).userName).toMatch(/^@\w+$/)
})

it('shows what one person does to all the others', async () => {
  // The space in the file name matters: the path handed out for the picture is requested below
  // exactly as it was given.
  const picture = new File(['<svg/>'], 'tenda baru.svg', { type: 'image/svg+xml' })
  const { data: post } = await budi('feed/post', { description: 'Halo @adik!', tags: '[]', 'imagePath[]': picture })
  expect(post).toMatchObject({ tags: ['@adik'], userId: 'budi', tweetType: 'tweet' })
  expect((await app.request(post.imagePath[0])).headers.get('Content-Type')).toBe('image/svg+xml')
  expect((await feedOf(adik))[0].key).toBe(post.key)

  const { data: comment } = await adik('feed/comment', { description: 'Hai', imagePath: '-', keyReplyParent: post.key })
  // This answers the comment and not the post, which is why `commentCount` is still 1 below and
  // the text is found inside the first comment.
  await budi('feed/comment', { description: 'Apa kabar?', imagePath: '-', keyReplyParent: comment.key })
  await adik('feed/repost', { description: '', keyRepostParent: post.key })
  await adik('feed/like', { feedKey: post.key, like: true })
  // The same like is sent twice on purpose: `like` sets a state and does not add to a sum, so the
  // count stays at 1.
  await adik('feed/like', { feedKey: post.key, like: true })
  const { data } = await budi(`feed?key=${post.key}`)
  expect(data[0]).toMatchObject({ commentCount: 1, retweetCount: 1, likeCount: 1, likeList: ['adik'] })
  // The second element of the answer carries the comments, and replies are nested in the
  // `comments` of the one they answer.
  expect(data[1].listCommand[0]).toMatchObject({ description: 'Hai', comments: [{ description: 'Apa kabar?' }] })

  expect((await adik(`feed/edit?key=${post.key}`, { description: 'Bukan milikku' })).status).toBe(403)
  // The empty object is what makes this a DELETE: without values the request would go out as a GET
  // and remove nothing.
  await budi(`feed?key=${post.key}`, {}, 'DELETE')
  expect((await adik(`feed?key=${post.key}`)).status).toBe(404)
  // The repost outlives the post it points to and keeps its key, so the feed has to cope with a
  // parent that is gone.
  expect((await feedOf(budi))[0]).toMatchObject({ userId: 'adik', childRetwetkey: post.key })
})

it('names files by https behind a server that speaks it', async () => {
  const { data } = await ask('v2/article', undefined, 'GET', { 'X-Forwarded-Proto': 'https' })
  expect(data[0].thumbnail).toMatch('https://sandbox/api/files/')
})

it('keeps the posts of muted and blocked people away, and closes both profiles after a block', async () => {
  await adik('feed/post', { description: 'Dari adik' })
  expect(await texts(budi)).toContain('Dari adik')
  // Muting works for the one who mutes: budi no longer sees the posts of adik, and `mute: 0`
  // brings them back.
  await budi('user/mute', { userKeyMute: 'adik', mute: 1 })
  expect(await texts(budi)).not.toContain('Dari adik')
  await budi('user/mute', { userKeyMute: 'adik', mute: 0 })
  // Here adik blocks, yet it is budi whose feed is checked: a block hides the blocker's posts from
  // the blocked, and then each gets 404 for the other's profile.
  await adik('user/block', { userKeyBlock: 'budi', block: 1 })
  expect(await texts(budi)).not.toContain('Dari adik')
  expect((await budi('user/get-user?userId=adik')).status).toBe(404)
  expect((await adik('user/get-user?userId=budi')).status).toBe(404)
  // The list of budi names adik although adik did the blocking, so it tells from whom somebody is
  // kept apart, not whom they have blocked.
  expect((await budi('auth/me-v2')).data.blockedList).toEqual(['adik'])
  // The block is lifted because later tests use the same two people in the same world.
  await adik('user/block', { userKeyBlock: 'budi', block: 0 })
})

it('opens a private profile to followers, and to those in charge of the unit', async () => {
  await privat('feed/post', { description: 'Hanya untuk pengikut' })
  // Gathers what a visitor gets of the profile in one row: both locks, the email, the text of the
  // newest post and the status of the history. A stranger's row is true, true, nothing, nothing,
  // 403.
  const seen = async (person: typeof budi) => {
    const { data } = await person('user/get-user?userId=privat')
    const posts = await person('feed/get-by-profile?userId=privat&filter=semua')
    // The history is asked for by the id of the member, not by the uid of the account, hence the
    // detour through `world`.
    const { status } = await person(`user/riwayat?id=${world.accountOf('privat')?.member?.id}&page=0`)
    return [data.is_profile_locked, data.is_profile_feed_locked, data.email, posts.data[0]?.description, status]
  }
  expect(await seen(budi)).toEqual([true, true, undefined, undefined, 403])
  expect(await texts(budi)).not.toContain('Hanya untuk pengikut')
  await budi('user/follow', { userKeyFollowers: 'privat', follow: 1 })
  // Following takes effect at once and opens posts and history, but the email stays hidden. The
  // next check shows that it appears for the leader of the unit, who has not followed in this
  // test.
  expect(await seen(budi)).toEqual([false, false, undefined, 'Hanya untuk pengikut', 200])
  expect(await seen(await as('gudep'))).toEqual([false, false, 'privat@mervosa.test', 'Hanya untuk pengikut', 200])
})

it('keeps drafts and closed polls from whoever asks by number', async () => {
  // The draft, the event and the poll are picked by their state rather than by a fixed id, so the
  // test holds when the seeded rows are renumbered.
  const draft = naskah(world).rows.find(({ status }) => status === 0)
  const event = kegiatan(world).rows.find(({ is_published }) => !is_published)
  const poll = world.posts.find(({ tweetType, author }) => tweetType === 'polling' && author.uid === 'privat')
  expect((await ortu(`v2/article/list/tracking/${draft?.id}`)).status).toBe(403)
  // These requests carry no token: the `userID` header alone says who asks. The same list is
  // fetched for two people, and the draft may appear only for the one from its own unit.
  const newsOfUnit = (userID: string) =>
    ask(`v2/article?area=${draft?.post.body?.sekolahId}&limit=50`, undefined, 'GET', { userID })
  expect((await newsOfUnit('gudep')).data).toContainEqual(expect.objectContaining({ id: draft?.id }))
  expect((await newsOfUnit('kecil')).data).not.toContainEqual(expect.objectContaining({ id: draft?.id }))
  expect((await ortu(`giat/kegiatan/${event?.id}`)).status).toBe(403)
  const pollFor = (userID: string) => ask(`polling/detail/${poll?.key}`, undefined, 'GET', { userID })
  expect((await pollFor('privat')).data).toHaveLength(1)
  // A poll that somebody may not see comes back as an empty list, unlike the draft and the event,
  // which answer 403.
  expect((await pollFor('dewasa')).data).toEqual([])
})

it('keeps the photos of both who send the gallery of an event at the same time, and no others', async () => {
  // The event must already have a photo, as the test also checks that an upload replaces what was
  // there. `event` is the live row, so it shows the new gallery without another request.
  const event = kegiatan(world).rows.find(({ penyelenggara, galeri }) => penyelenggara.level === 'kwarcab' && galeri[0])
  const organiser = await as('kwarcab')
  const send = (photo: string) =>
    organiser('giat/upload-galeri-kegiatan', {
      kegiatan_id: event?.id,
      photo_galeries: `data:image/png;base64,${photo}`,
    })
  // The delay makes the two requests overlap. Without it the first could be finished before the
  // second begins, and a lost write would go unnoticed.
  switches.delay = 20
  await Promise.all([send('QQ=='), send('Qg==')])
  switches.delay = 0
  // Exactly two entries, both uploads: had one request overwritten the other there would be one,
  // and had the earlier photos stayed there would be more.
  expect(event?.galeri).toEqual([expect.stringContaining('unggahan'), expect.stringContaining('unggahan')])
})

it.each(['garuda/list-pengajuan', 'tpod/search-anggota', 'anggota/search-anggota'])(
  'tells a parent nothing of the members in %s',
  async (path) => expect((await ortu(path)).status).toBe(403),
)

it('lets a parent act for the active child, and link another', async () => {
  // A parent's own session answers with the profile of the active child, and the parent is found
  // beneath it in `parentModel`.
  expect((await ortu('auth/me-v2')).data).toMatchObject({ userId: 'adik', parentModel: { parentId: 'ortu' } })
  // The birth date serves as proof: a wrong one gives 422 and links nobody, so the next request
  // can link the same child with the right date.
  expect((await ortu('user/parent/add-child', { userId: 'bungsu', tanggalLahir: '2000-01-01' })).status).toBe(422)
  await ortu('user/parent/add-child', { userId: 'bungsu', tanggalLahir: '2016-04-30' })
  await ortu('user/parent/switch-akun/?userId=bungsu')
  expect((await ortu('auth/me-v2')).data.userId).toBe('bungsu')
  // Acting for a child ends at reading and switching here: posting in the child's name is refused.
  expect((await ortu('feed/post', { description: 'Atas nama anak' })).status).toBe(403)
  const change = { nickname: '@wulan', phoneNumber: '0812', email: 'wulan@contoh.id' }
  // The change reaches the parent and not the active child, which is why it is looked for in
  // `parentModel`.
  await ortu('user/parent/update-profile', change)
  expect((await ortu('auth/me-v2')).data.parentModel).toMatchObject({ nickname: '@wulan', phoneNumber: '0812' })
})

it('takes a member without an account from the card to the feed', async () => {
  const { id } = world.members.find(({ nama }) => nama === 'Tiara Anjani') as { id: number }
  // A card shows the id filled up with zeros to nine digits: 101 becomes 000000101.
  const card = `${id}`.padStart(9, '0')
  expect((await ask(`vantrel/data/register-anggota?idanggota=${card}`)).data.displayName).toBe('Tiara Anjani')
  expect((await ask('vantrel/data/register-anggota?idanggota=999999999')).status).toBe(404)
  // One day off the birth date is refused, the exact date is let through.
  expect((await ask('vantrel/data/validasi-register', { idanggota: id, tanggalLahir: '2011-08-18' })).status).toBe(422)
  expect((await ask('vantrel/data/validasi-register', { idanggota: id, tanggalLahir: '2011-08-17' })).status).toBe(200)
  // Ties the new uid to the member. It has to come before `as('tiara')`, and the name given here
  // is replaced below, where one that budi already has is turned down with 422.
  await ask('auth/register-v3', { uid: 'tiara', anggota_id: id, email: 'tiara@contoh.id', nickname: '@abcde' })
  expect((await ask('auth/update-account', { userId: 'tiara', userName: '@budi' })).status).toBe(422)
  expect((await ask('auth/update-account', { userId: 'tiara', userName: '@tiara' })).status).toBe(200)
  // `id` is that of the member who had no account before, so the registration has joined the
  // existing record and not made a second person.
  expect((await (await as('tiara'))('auth/me-v2')).data).toMatchObject({ id, userName: '@tiara', count_post: 0 })
})

/**
 * The cast hides that an account may have no member: the id would then be undefined and end up as
 * that word in the path.
 */
const idOf = (uid: string) => world.accountOf(uid)?.member?.id as number
const unread = async (person: typeof budi) => (await person('general/notification/count')).data
/** What the list of notifications says about somebody. */
async function told(person: typeof budi, kind: string, from: string) {
  // Looks only at the newest page of 50 and at the first user of each notice. If nothing matches
  // the result is undefined, and a caller that takes `key` from it fails right there.
  const { data } = await person('general/notification?page=1&limit=50&type=Kevantrelan')
  return data.find(
    ({ type, listUser }: Answer['data']) => type === `NOTIFICATION_${kind}` && listUser[0].userId === from,
  )
}

it('shows everywhere what a leader has decided, and takes one decision from those in charge', async () => {
  const [menunggu, gudep, kecil] = [await as('menunggu'), await as('gudep'), await as('kecil')]
  // Taken first because the world may hold unread notices already: the test compares with this
  // number, not with a fixed one.
  const before = await unread(menunggu)
  const { key, model } = await told(gudep, 'PENGHARGAAN_NEED_APPROVE', 'menunggu')
  expect(model).toMatchObject({ status_approve: 'Pending', approved_by: 0 })

  const decide = (person: typeof budi) => person(`kevantrelan/penghargaan/approved/${key}`, {}, 'PUT')
  // Both refusals are tried while the request is still pending, so their 403 is about who asks.
  // Once gudep has decided, a second decision gets 422 because nothing is left to decide.
  expect((await decide(menunggu)).status).toBe(403)
  expect((await decide(kecil)).status).toBe(403)
  expect((await decide(gudep)).status).toBe(200)
  expect((await decide(gudep)).status).toBe(422)

  const { data } = await budi(`kevantrelan/penghargaan/get-penghargaan?anggota_id=${idOf('menunggu')}`)
  expect(data[0].status_approve).toBe('Approved')
  expect(await unread(menunggu)).toBe(before + 1)
  // The kind without NEED_APPROVE is the notice that goes back to the one who applied, here caused
  // by gudep.
  const outcome = await told(menunggu, 'PENGHARGAAN', 'gudep')
  expect(outcome).toMatchObject({ is_new: 1, model: { status_approve: 'Approved' } })
  // Asked without `ask`, since this answer has `pushes` at the top and no `data` around it.
  const { pushes } = await (await app.request('/api/cloud/pushes?after=1')).json()
  expect(pushes.at(-1)).toMatchObject({ topic: 'menunggu', message: { data: { key, type: outcome.type } } })
  // A notice is marked as read by key and type together, the same pair the push has carried.
  await menunggu('general/notification/read', { key, type: outcome.type })
  expect(await unread(menunggu)).toBe(before)
})

it('leads a member from the first requirement to the next level', async () => {
  const [baru, gudep, anggota_id] = [await as('baru'), await as('gudep'), idOf('baru')]
  // Fetches the level anew at each call, so every check sees the state after the last request.
  const level = async () => (await baru(`sku/get-items/${anggota_id}?ref_tku_id=21`)).data[0]
  const ids: number[] = (await level()).items.map(({ id }: { id: number }) => id)
  // Writes a list as numbered form fields: the ids 5 and 8 become `item_sku_ids[0]` = 5 and
  // `item_sku_ids[1]` = 8.
  const tick = (name: string, ids: number[]) =>
    Object.fromEntries(ids.map((id, index) => [`${name}[${index}]`, id] as const))
  const raise = { anggota_id, tku_id: 21, tanggal_terima: '2027-01-02' }

  // The level cannot be asked for while its requirements are open. The very same request is
  // accepted further down, once they are met.
  expect((await baru('sku/pengajuan-pencapaian', raise)).status).toBe(422)
  await baru('sku/bulk-pengajuan', { anggota_id, ...tick('item_sku_ids', ids) })
  expect((await level()).items[0].status).toBe('0')
  expect((await told(gudep, 'SKU_NEED_APPROVE', 'baru')).key).toBe(`${anggota_id}`)
  const { data } = await gudep(`sku/detail-notification/${anggota_id}`)
  // Rejecting takes the id of the request, not that of the requirement, so the ids are read from
  // the leader's view.
  const requests: number[] = data.items.map(({ pengajuan }: { pengajuan: { id: number } }) => pengajuan.id)
  await gudep(`sku/rejected/${requests[0]}`)
  // A rejected item goes from '0', which is waiting, back to null, and can be submitted again as
  // the next line does.
  expect((await level()).items[0].status).toBeNull()
  await baru('sku/bulk-pengajuan', { anggota_id, 'item_sku_ids[0]': ids[0] })
  // An adult's own submission for a member approves what waits.
  await gudep('sku/bulk-pengajuan', { anggota_id, ...tick('item_sku_ids', ids) })

  await baru('sku/pengajuan-pencapaian', raise)
  expect((await level()).status_pengajuan).toBe('Sedang Diajukan')
  // The leader sends the same form as the member, with place and letter added, and that completes
  // the level instead of opening a second request.
  await gudep('sku/pengajuan-pencapaian', { ...raise, tempat: 'Coblong', no_surat_hak_bina: '7/SHB' })
  expect(await level()).toMatchObject({ status_pengajuan: 'Selesai', approval: { no_surat_hak_bina: '7/SHB' } })
  expect((await baru(`kevantrelan/tku/get-tku?anggota_id=${anggota_id}`)).data).toHaveLength(1)
  // With level 21 finished, the member now stands at 22.
  expect((await baru(`data-potensi/detail-list-anggota/${anggota_id}`)).data.last_tku.id).toBe(22)
})

it('sends an application from the unit up to the kwarcab', async () => {
  const siap = await as('siap')
  const state = async () => (await siap(`data-potensi/detail-list-anggota/${idOf('siap')}`)).data.is_garuda
  expect(await state()).toBe('ready')
  // Both files have the same content, so it is the ending of the name that decides between 422 and
  // acceptance.
  const file = (name: string) => ({ 'lampiran_kegiatan[0]': new File(['%PDF'], name) })
  expect((await siap('garuda/create-pengajuan', file('tiska.exe'))).status).toBe(422)
  await siap('garuda/create-pengajuan', file('tiska.pdf'))
  expect(await state()).toBe('pending')
  const path = `garuda/detail-pengajuan-by-id-anggota/${idOf('siap')}`
  const { id_pengajuan } = (await siap(path)).data
  // The order is the way the application travels, and the loop depends on it.
  const bodies = [await as('gudep'), await as('kwarran'), await as('kwarcab')]
  for (const [turn, body] of bodies.entries()) {
    const later = bodies[turn + 1]
    // Before a body approves, the one above it must not have the application yet: while gudep
    // decides, kwarran still sees null. The last body has nobody above it, so the check is
    // skipped.
    if (later) expect((await later(path)).data.posisi).toBeNull()
    expect((await body(path)).data.posisi).toBeTruthy()
    expect((await body(`garuda/approve-pengajuan/${id_pengajuan}`)).status).toBe(200)
  }
  expect(await state()).toBe('done')
  expect((await siap(`garuda/status-tracking/${idOf('siap')}`)).data).toHaveLength(4)
})

it('moves a member once the new unit agrees', async () => {
  const [gudep, kecil] = [await as('gudep'), await as('kecil')]
  const { body } = world.memberOf(idOf('kecil')) as { body: { id: number; name: string } }
  // The request takes the id this lookup returns, not the one of the unit that was sent in.
  const { data: to } = await gudep('mutasi-anggota/get-pangkalan-kwartir/', { pangkalan_id: body.id })
  const request = { sekolah_id: to.id, gol_vantrel_id: 3, tanggal_mutasi: '2027-02-01' }
  // Only the unit the member leaves can start the move here: kecil, which would receive the
  // member, gets 403. Further down it is the other way round, and gudep may not agree to its own
  // request.
  expect((await kecil(`mutasi-anggota/edit/${idOf('pengikut')}`, request)).status).toBe(403)
  expect((await gudep(`mutasi-anggota/edit/${idOf('pengikut')}`, request)).status).toBe(200)
  const { key } = await told(kecil, 'PENGAJUAN_MUTASI_NEED_APPROVE', 'gudep')
  const agree = { pengajuan_mutasi_anggota_id: key, status_approve: 1 }
  expect((await gudep('mutasi-anggota/approval-mutasi-anggota', agree)).status).toBe(403)
  await kecil('mutasi-anggota/approval-mutasi-anggota', agree)
  const { data } = await budi(`vantrel/data/anggota-v2?idanggota=${idOf('pengikut')}`)
  expect(data).toMatchObject({ sekolah: { name: body.name }, golongan: { name: 'Penegak' } })
  expect((await budi(`kevantrelan/mutasi/get-mutasi?anggota_id=${idOf('pengikut')}`)).data).toHaveLength(1)

  // An officer leaves the office behind.
  const officer = world.accountOf('besar')
  await (await as('nasional'))(`mutasi-anggota/edit/${idOf('besar')}`, { ...request, gol_vantrel_id: 5 })
  const { key: second } = await told(kecil, 'PENGAJUAN_MUTASI_NEED_APPROVE', 'nasional')
  // `agree` still holds the key of the first move, which the later property replaces.
  await kecil('mutasi-anggota/approval-mutasi-anggota', { ...agree, pengajuan_mutasi_anggota_id: second })
  expect(officer?.member).toMatchObject({ body, isPengurus: false })
  expect(officer?.roles.map(({ name }) => name)).toEqual(['Anggota Dewasa'])
})

it('answers fast about an event of ten thousand, and keeps one activity for each participant and session', async () => {
  const organiser = await as('nasional')
  // Measures processor time and not the clock on the wall, so waiting for a busy machine does not
  // count. The value is in microseconds: divided by 1000 it must stay below 500 milliseconds for
  // the three requests together.
  const begin = process.cpuUsage()
  const rekap = 'giat/rekap-peserta-giat/1'
  expect((await organiser(rekap)).data).toMatchObject({ total_peserta: 10_000, total_kontingen: 30 })
  // With 30 contingents the third page of 10 holds numbers 21 to 30, so it is the last one and
  // still full.
  expect((await organiser('giat/list-kontingen-giat/1?page=3&limit=10&search=')).data).toHaveLength(10)
  expect((await budi(rekap)).status).toBe(403)
  expect(process.cpuUsage(begin).user / 1000).toBeLessThan(500)

  const { id: peserta_id, no_urut_id } = (await budi('giat/get-peserta-by-anggota-id/1?search=')).data
  const { data: days } = await budi(`giat/sesi-group-mobile/1?nomor_urut_id=${no_urut_id}&page=1&limit=10&search=`)
  const open = async () => (await budi(`giat/detail-giat-level/${days.at(-1).giat[0].id}?level=1`)).data
  // The third activity is skipped, and the fourth is the one expected to have no place left.
  const [first, second, , full] = (await open()).aktivitas
  const follow = ({ id }: { id: number }) => budi('giat/ikuti-giat-peserta', { giat_rotasi_id: id, peserta_id })
  // Comes first, while budi has no activity in this session, so the refusal is due to the full
  // activity. The one for `second` is due to `first` being taken already.
  expect((await follow(full)).status).toBe(422)
  await follow(first)
  expect((await follow(second)).status).toBe(422)
  expect((await open()).aktivitas[0]).toMatchObject({
    is_follow_kegiatan: true,
    total_mengikuti: first.total_mengikuti + 1,
  })
})

// Paths that the tests above leave aside, all read as budi. The ids in them belong to the seeded
// data, so they must change along with it.
it.each([
  'user/filter-user?column=userName&value=@baru',
  'user/list-follower?userId=budi&page=1&limit=15',
  'search/list-user?search=@ad&page=1&limit=10',
  'feed/comments?key=post1&page=1&limit=5',
  'feed/get-by-profile?userId=budi&page=1&limit=5&filter=galery',
  'feed/get-feed-kwartir?page=1&limit=5&sekolahId=91057&filter=semua',
  'feed/get-like-users?feedId=post1&page=1&limit=15',
  'article?id_anggota=101&category=&is_published=true&search=&page=&is_headline=false',
  'user/v2/recommended-users?page=1&userId=budi',
  'kevantrelan/reference/get-kwarcab/32',
  'vantrel/data/anggota-v2?idanggota=000000101',
  'kevantrelan/tkk/get-tkk?anggota_id=101',
  'sfh/riwayat-rekap-sfh?isClaim=1',
  'user-level/aktivitas-harian',
  'report-category',
])('has something to show under %s', async (path) => {
  const { status, data } = await budi(path)
  expect(status).toBe(200)
  // Some answers wrap their list in another `data`, others do not. `Object.keys` counts the
  // entries of an array and the fields of an object alike.
  expect(Object.keys(data.data ?? data).length).toBeGreaterThan(0)
})
