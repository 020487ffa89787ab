// @vitest-environment jsdom
import { screen, waitFor } from '@testing-library/react'
import { expect, it } from 'vitest'
import { ConfigApps } from '@/config/config_apps'
import { session } from '@/controllers/user_controller'
import { asSeenBy } from '@/members/controllers/privacy'
import { UserModel } from '@/models/user_model'
import { LoadingUtils } from '@/utils/loader'
import { Nav } from '@/utils/navigation'
import { chooseFirst, fill, openApp, tap } from './app'
import { breakDown, holdAnswers, openSandbox, quiet, signInAs } from './sandbox'

const LOCK = 'Data Ini Bersifat Pribadi'
/**
 * The spread comes last, so a userId in the values replaces 'x'. The block check further down
 * relies on 'x' being the default.
 */
const person = (values: object) => UserModel.fromJson({ userId: 'x', ...values })

// In the choice and in the result, true means that the section is open. 'only_follower' gives
// false without a follow and true with one; an unknown word such as 'ya' or a plain false closes,
// while a missing choice opens. The flag sent by the back end never decides: 'only_follower'
// without a follow stays closed though true was sent. Officers, admins and the full role name get
// in despite 'false', the bare word 'pendataan' does not, and a guest is kept out even by 'true'.
it.each([
  // choice, following, viewer, roles, what the back end says, open
  ['true', false, {}, [], undefined, true],
  ['only_follower', false, {}, [], true, false],
  ['only_follower', true, {}, [], undefined, true],
  ['false', true, {}, [], true, false],
  ['ya', true, {}, [], true, false],
  [false, true, {}, [], true, false],
  [undefined, false, {}, [], false, true],
  ['false', false, { is_pengurus: 1 }, [], true, true],
  ['false', false, { is_pengurus: 1 }, [], undefined, true],
  ['true', true, { userId: ConfigApps.guestUid }, [], true, false],
  ['false', false, { is_admin: true }, [], false, true],
  ['false', false, {}, ['Admin Korwil Pendataan'], false, true],
  ['false', false, {}, ['pendataan'], false, false],
])('a section set to %s, following %s, seen by %j %j', (choice, isFollowing, viewer, roles, sent, isOpen) => {
  // The profile as a whole is left open here, so that a closed section can only come from the
  // choice for that section.
  const user = person({
    isFollowing,
    is_penghargaan_locked: sent,
    privacyprofile: { is_penghargaan_locked: choice, is_profile_locked: 'false' },
  })
  const seen = asSeenBy(person(viewer), roles as string[], user)
  expect(seen.is_penghargaan_locked).toBe(isOpen)
})

// The text 'true' and the boolean close a profile only until it is followed, but 'ya' closes it to
// followers as well. An empty object counts as open, whereas an empty array or no settings at all
// count as closed, even with a follow.
it.each([
  [{ is_profile_locked: 'false' }, false, false],
  [{ is_profile_locked: 'true' }, false, true],
  [{ is_profile_locked: 'true' }, true, false],
  [{ is_profile_locked: true }, false, true],
  [{ is_profile_locked: 'ya' }, true, true],
  [{}, false, false],
  [[], true, true],
  [undefined, true, true],
])('a profile with %j, following %s, is closed: %s', (privacyprofile, isFollowing, isClosed) => {
  const seen = asSeenBy(person({}), [], person({ isFollowing, privacyprofile }))
  expect(seen.is_profile_locked).toBe(isClosed)
  // An officer gets in on every row, including those that shut out a follower.
  const officer = person({ is_pengurus: 1 })
  expect(asSeenBy(officer, [], person({ isFollowing, privacyprofile })).is_profile_locked).toBe(false)
  // A lock set on the person outweighs the settings: even the first row, open by its choice, must
  // come out closed.
  const shut = asSeenBy(person({}), [], person({ isFollowing, privacyprofile, is_profile_locked: true }))
  expect(shut.is_profile_locked).toBe(true)
  // The viewer's blockedList names 'x', the default id of the person looked at, and that closes
  // the profile on every row.
  const blocked = person({ userId: 'y', blockedList: ['x'] })
  expect(asSeenBy(blocked, [], person({ isFollowing, privacyprofile })).is_profile_locked).toBe(true)
  // No row sends a lock for the posts, so closing the profile must not switch that one on by
  // itself.
  expect(seen.is_profile_feed_locked).toBe(false)
})

it.each([true, false])('shows private posts to officers of the members’ data who follow: %s', (isFollowing) => {
  const user = person({ isFollowing, is_profile_feed_locked: true })
  // The role alone does not open private posts: following gives false for locked, not following
  // gives true.
  expect(asSeenBy(person({}), ['Admin Nasional'], user).is_profile_feed_locked).toBe(!isFollowing)
  // For a guest the posts stay locked on both runs, so even a follow changes nothing.
  expect(asSeenBy(person({ userId: ConfigApps.guestUid }), [], user).is_profile_feed_locked).toBe(true)
})

it('opens to a new follower what is for followers, and takes a refused follow back', async () => {
  const { back } = await openSandbox()
  openApp('/profile-page', 'privat')
  await screen.findByText(LOCK)

  await breakDown(back)
  await tap('Ikuti')
  // The button turns at once, before the refusal is in; the message and the turn back to 'Ikuti'
  // come after it. Waiting for the three in this order proves both the early change and its
  // undoing.
  await screen.findByRole('button', { name: 'Batal Ikuti' })
  await screen.findByText('Server sedang bermasalah')
  await screen.findByRole('button', { name: 'Ikuti' })

  back.switches.failure = 'none'
  await tap('Ikuti')
  await screen.findByText('Penghargaan')
  // The address and what goes with it are for nobody.
  expect(screen.getAllByText(LOCK)).toHaveLength(1)
})

it('opens to a follower what is for followers, too, when a post was where the follow began', async () => {
  await openSandbox()
  openApp('/profile-page', 'pengikut')
  await screen.findAllByText(LOCK)
  await tap('Postingan', 'tab')
  // The follow goes through the session and not through the button of the profile, so the page has
  // to pick it up from there.
  await session().followUser('pengikut', true)
  await tap('Profil Vantrel', 'tab')
  await waitFor(() => expect(screen.queryAllByText(LOCK)).toHaveLength(0))
})

it('says that a person is blocked, and lets the viewer undo it', async () => {
  const { back } = await openSandbox()
  // This is the back end's own record, so the checks on blocked tell what was really stored and
  // not just what the screen says.
  const budi = back.world.accountOf('budi')
  openApp('/profile-page', 'dewasa')
  await tap('Pilihan lain')
  await tap('Blokir @dewasa', 'menuitem')
  await tap('Tidak')
  expect(budi?.blocked.has('dewasa')).toBe(false)

  await tap('Pilihan lain')
  await tap('Blokir @dewasa', 'menuitem')
  await tap('Ya')
  await screen.findByText('Pengguna Tidak Tersedia')
  // The screen may change before the back end has stored the block, hence the waiting here.
  await waitFor(() => expect(budi?.blocked.has('dewasa')).toBe(true))
  await tap('Buka blokir')
  await tap('Ya')
  await screen.findAllByText('Dewi Anggraini')
  expect(budi?.blocked.has('dewasa')).toBe(false)
})

it('counts what the signed-in person has achieved', async () => {
  const { back } = await openSandbox()
  Object.assign(back.world.accountOf('budi') ?? {}, { poin: 10_000 })
  // With the list held back, the page has to show the ellipsis in place of a number; letting go
  // brings the 12.
  const letGo = holdAnswers('list-pencapaian')
  openApp('/profile-page')
  await screen.findByText('… Aktivitas dicapai dalam 30 hari terakhir')
  letGo()
  await screen.findByText('12 Aktivitas dicapai dalam 30 hari terakhir')
})

it('leaves nothing of a person who signs out to the next one', async () => {
  const { back } = await openSandbox()
  openApp('/profile-page')
  await screen.findByText('Budi Santoso')
  screen.getAllByRole('button', { name: 'Pilihan lain' })[0]?.click()
  await tap('Keluar', 'menuitem')
  await screen.findByText('Mulai')
  // The text of the whole body is searched, so a page left standing underneath with the name would
  // fail this too.
  expect(document.body.textContent).not.toContain('Budi')
  expect(back.world.accountOf('budi')).toBeDefined()
})

it('asks before a sign-out cuts off what is still being sent', async () => {
  const { back } = await openSandbox()
  openApp('/tweet-compose')
  await fill('Apa yang ingin Anda posting?', 'Selamat malam')
  // The post has to be still under way when the sign-out is tried, or there would be nothing to
  // ask about.
  const letGo = holdAnswers('feed/post')
  await tap('Posting')
  await quiet()
  LoadingUtils.leave()
  Nav.to('/profile-page')
  await chooseFirst('Keluar')
  await screen.findByText('Keluar sekarang?')
  // Declining keeps the session, so the post can still arrive once its answer is let go.
  await tap('Tidak')
  await letGo()
  await screen.findByText('Postingan terkirim')
  expect(back.world.posts[0]?.description).toBe('Selamat malam')
  // Nothing is being sent any more, so this sign-out goes through without the question.
  await chooseFirst('Keluar')
  await screen.findByText('Mulai')
})

it('asks closer and closer what is wrong, and sends only what was confirmed', async () => {
  const { back, requests } = await openSandbox()
  openApp('/report', { userId: 'dewasa', userName: '@dewasa' })
  await screen.findByText(/^Jawaban Anda tidak dikirim ke siapa pun/)
  await tap('Isinya kasar atau berbahaya')
  await screen.findByText('Apa yang terjadi?')
  await tap('Menghina atau merundung')
  await tap('Orang lain')
  await tap('Block @dewasa')
  await screen.findByText('Apakah Anda yakin ingin memblokir @dewasa')
  await tap('Batal')
  // Requests are noted with method and path, so this proves that backing out of the question sent
  // no POST to a path starting with user.
  expect(requests.filter((request) => request.startsWith('POST user'))).toEqual([])

  await breakDown(back)
  await tap('Block @dewasa')
  await tap('Ya')
  await screen.findByText('Server sedang bermasalah')
  await screen.findByRole('button', { name: 'Block @dewasa' })
})

it('takes a person off the list of the blocked only once the back end has', async () => {
  const { back } = await openSandbox()
  openApp('/pengguna-blok-list')
  await screen.findByText('@blokir')
  // The failure is switched on only after the list has loaded; earlier, the list itself would not
  // have come.
  back.switches.failure = 'error'
  await tap('Unblock')
  await tap('Ya')
  await screen.findAllByText('Server sedang bermasalah')
  // Both the session and the screen must keep the entry, since the back end refused to remove it.
  expect(session().user?.blockingList).toEqual(['blokir'])
  screen.getByText('@blokir')

  back.switches.failure = 'none'
  await tap('Unblock')
  await tap('Ya')
  await screen.findByText('Tidak ada pengguna diblokir')
})

it('lets a parent whose child has no unit write to no member', async () => {
  await openSandbox({ email: 'ortu@mervosa.test' })
  openApp('/profile-page', 'budi')
  await screen.findByText('Budi Santoso')
  const { profile } = session()
  // The missing unit is the text 'null', not a real null. A new object is assigned, so that the
  // change goes through profile.value.
  if (profile.value) profile.value = { ...profile.value, sekolah_id: 'null' }
  await tap('Pesan')
  await screen.findByText('Mohon Maaf')
})

it('lets no guest follow or block anybody in the name of all guests', async () => {
  const { back } = await openSandbox({ email: '' })
  for (const account of back.world.accounts)
    if (account.uid === 'tamu') account.roles = [{ id: 1, name: 'Guest', permissions: ['view-user'] }]
  await signInAs('tamu@mervosa.test')
  openApp('/profile-page', 'privat')
  await screen.findByText('Prita Maharani')
  // The absence counts only because the name was awaited first; on a page still loading it would
  // hold by accident.
  expect(screen.queryByRole('button', { name: 'Pilihan lain' })).toBeNull()
})

it('counts the own posts until none is left', async () => {
  const { back } = await openSandbox()
  const { posts } = back.world
  // Posts with a body are left out of the expected number.
  const own = posts.filter(({ author, body }) => author.uid === 'budi' && !body)
  openApp('/profile-page')
  // The text query matches an element by its own text only, so the number, which sits in a nested
  // element, is read through textContent.
  const isCounted = (count: number) =>
    waitFor(() => expect(screen.getByText('Posting').textContent).toBe(`${count} Posting`))
  await isCounted(own.length)
  // The filter made an array of its own, so cutting from posts does not disturb this loop.
  for (const post of own) posts.splice(posts.indexOf(post), 1)
  posts.push(...own.slice(0, 1))
  // The posts were changed behind the page's back, so the profile has to be fetched again before
  // the new count can show.
  await session().getProfileMe()
  await isCounted(1)
  // The post put back stands last, so pop removes just that one, and the count must reach 0 rather
  // than stay at 1.
  posts.pop()
  await session().getProfileMe()
  await isCounted(0)
})
