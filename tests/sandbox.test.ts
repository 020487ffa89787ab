import { expect, it } from 'vitest'
import { UserModel } from '@/models/user_model'
import { createSandbox } from '../sandbox'
import { officialPeople, people } from '../sandbox/data/people'

const { app, world } = createSandbox().back

// biome-ignore lint/suspicious/noExplicitAny: answers of every kind
type Answer = { status: number; data: any }
async function ask(path: string, values?: Record<string, unknown>, method = 'POST', headers = {}): Promise<Answer> {
  const form = new FormData()
  for (const [key, value] of Object.entries(values ?? {})) form.append(key, value instanceof File ? value : `${value}`)
  const init = values ? { method, body: form, headers } : { headers }
  const response = await app.fetch(new Request(`http://sandbox/api/${path}`, init))
  return { status: response.status, data: (await response.json()).data }
}
/** Asks in the name of one of the people. */
async function as(uid: string) {
  const { data } = await ask('firebase-auth', { firebase_token: `id/${uid}` })
  const headers = { Authorization: `Bearer ${data.token.access_token}` }
  return (path: string, values?: Record<string, unknown>, method?: string) => ask(path, values, method, headers)
}
const budi = await as('budi')
const adik = await as('adik')
const privat = await as('privat')
const ortu = await as('ortu')
const feedOf = async (person: typeof budi) => (await person('feed/get-feed?page=1&limit=30')).data
const texts = async (person: typeof budi) =>
  (await feedOf(person)).map(({ description }: { description: string }) => description)

it.each([...people, ...officialPeople])('lets $email in, with a profile and something to do', async ({ email }) => {
  const uid = email.replace('@mervosa.test', '')
  expect(world.keysOf(world.accountOf(uid) as never).length).toBeGreaterThan(0)
  const { data } = await (await as(uid))('auth/me-v2')
  expect(UserModel.fromJson(data).userName).toMatch(/^@\w+$/)
})

it('shows what one person does to all the others', async () => {
  const picture = new File(['<svg/>'], 'tenda baru.svg', { type: 'image/svg+xml' })
  const { data: post } = await budi('feed/post', { description: 'Halo @adik!', tags: '[]', 'imagePath[]': picture })
  expect(post).toMatchObject({ tags: ['@adik'], userId: 'budi', tweetType: 'tweet' })
  expect((await app.request(post.imagePath[0])).headers.get('Content-Type')).toBe('image/svg+xml')
  expect((await feedOf(adik))[0].key).toBe(post.key)

  const { data: comment } = await adik('feed/comment', { description: 'Hai', imagePath: '-', keyReplyParent: post.key })
  await budi('feed/comment', { description: 'Apa kabar?', imagePath: '-', keyReplyParent: comment.key })
  await adik('feed/repost', { description: '', keyRepostParent: post.key })
  await adik('feed/like', { feedKey: post.key, like: true })
  await adik('feed/like', { feedKey: post.key, like: true })
  const { data } = await budi(`feed?key=${post.key}`)
  expect(data[0]).toMatchObject({ commentCount: 1, retweetCount: 1, likeCount: 1, likeList: ['adik'] })
  expect(data[1].listCommand[0]).toMatchObject({ description: 'Hai', comments: [{ description: 'Apa kabar?' }] })

  expect((await adik(`feed/edit?key=${post.key}`, { description: 'Bukan milikku' })).status).toBe(403)
  await budi(`feed?key=${post.key}`, {}, 'DELETE')
  expect((await adik(`feed?key=${post.key}`)).status).toBe(404)
  expect((await feedOf(budi))[0]).toMatchObject({ userId: 'adik', childRetwetkey: post.key })
})

it('keeps the posts of muted and blocked people away, and closes both profiles after a block', async () => {
  await adik('feed/post', { description: 'Dari adik' })
  expect(await texts(budi)).toContain('Dari adik')
  await budi('user/mute', { userKeyMute: 'adik', mute: 1 })
  expect(await texts(budi)).not.toContain('Dari adik')
  await budi('user/mute', { userKeyMute: 'adik', mute: 0 })
  await adik('user/block', { userKeyBlock: 'budi', block: 1 })
  expect(await texts(budi)).not.toContain('Dari adik')
  expect((await budi('user/get-user?userId=adik')).status).toBe(404)
  expect((await adik('user/get-user?userId=budi')).status).toBe(404)
  expect((await budi('auth/me-v2')).data.blockedList).toEqual(['adik'])
  await adik('user/block', { userKeyBlock: 'budi', block: 0 })
})

it('opens a private profile to followers, and to those in charge of the unit', async () => {
  await privat('feed/post', { description: 'Hanya untuk pengikut' })
  const seen = async (person: typeof budi) => {
    const { data } = await person('user/get-user?userId=privat')
    const posts = await person('feed/get-by-profile?userId=privat&filter=semua')
    return [data.is_profile_locked, data.is_profile_feed_locked, data.email, posts.data[0]?.description]
  }
  expect(await seen(budi)).toEqual([true, true, undefined, undefined])
  expect(await texts(budi)).not.toContain('Hanya untuk pengikut')
  await budi('user/follow', { userKeyFollowers: 'privat', follow: 1 })
  expect(await seen(budi)).toEqual([false, false, undefined, 'Hanya untuk pengikut'])
  expect(await seen(await as('gudep'))).toEqual([false, false, 'privat@mervosa.test', 'Hanya untuk pengikut'])
})

it('lets a parent act for the active child, and link another', async () => {
  expect((await ortu('auth/me-v2')).data).toMatchObject({ userId: 'adik', parentModel: { parentId: 'ortu' } })
  expect((await ortu('user/parent/add-child', { userId: 'bungsu', tanggalLahir: '2000-01-01' })).status).toBe(422)
  await ortu('user/parent/add-child', { userId: 'bungsu', tanggalLahir: '2016-04-30' })
  await ortu('user/parent/switch-akun/?userId=bungsu')
  expect((await ortu('auth/me-v2')).data.userId).toBe('bungsu')
  expect((await ortu('feed/post', { description: 'Atas nama anak' })).status).toBe(403)
  const change = { nickname: '@wulan', phoneNumber: '0812', email: 'wulan@contoh.id' }
  await ask('user/parent/update-profile', change, 'POST', { Authorization: 'Bearer sandbox', userID: 'ortu' })
  expect((await ortu('auth/me-v2')).data.parentModel).toMatchObject({ nickname: '@wulan', phoneNumber: '0812' })
})

it('takes a member without an account from the card to the feed', async () => {
  const { id } = world.members.find(({ nama }) => nama === 'Tiara Anjani') as { id: number }
  const card = `${id}`.padStart(9, '0')
  expect((await ask(`vantrel/data/register-anggota?idanggota=${card}`)).data.displayName).toBe('Tiara Anjani')
  expect((await ask('vantrel/data/register-anggota?idanggota=999999999')).status).toBe(404)
  expect((await ask('vantrel/data/validasi-register', { idanggota: id, tanggalLahir: '2011-08-18' })).status).toBe(422)
  expect((await ask('vantrel/data/validasi-register', { idanggota: id, tanggalLahir: '2011-08-17' })).status).toBe(200)
  await ask('auth/register-v3', { uid: 'tiara', anggota_id: id, email: 'tiara@contoh.id', nickname: '@abcde' })
  expect((await ask('auth/update-account', { userId: 'tiara', userName: '@budi' })).status).toBe(422)
  expect((await ask('auth/update-account', { userId: 'tiara', userName: '@tiara' })).status).toBe(200)
  expect((await (await as('tiara'))('auth/me-v2')).data).toMatchObject({ id, userName: '@tiara', count_post: 0 })
})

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
  expect(Object.keys(data.data ?? data).length).toBeGreaterThan(0)
})
