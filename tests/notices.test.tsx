// @vitest-environment jsdom
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { showCustomBottomSheet } from '@/components/widgets/custom_bottom_sheet'
import { UserModel } from '@/models/user_model'
import { NotificationModel } from '@/modules/notification/models/notification_model'
import { cloud } from '@/platform/cloud/cloud'
import { Field, Form } from '@/state/form'
import { DialogUtils } from '@/utils/dialog_utils'
import { Nav } from '@/utils/navigation'
import { namesOf } from '@/utils/notice'
import { kegiatan } from '../sandbox/data/kegiatan'
import { postOf } from '../sandbox/shapes'
import { fill, openApp, tap } from './app'
import { pullDown } from './pull_down'
import { holdAnswers, openSandbox, quiet } from './sandbox'

/**
 * Checks how notices are worded, listed, counted and opened. The first tests call `namesOf` and
 * `NotificationModel.fromJson` directly; the later ones render the app over a sandbox world, where
 * most notices are put in with `world.notify`, and follow the stack of pages in `Nav.opened()`. A
 * push is played either by going to `/open-notification-page` with its key and type, or by calling
 * the handlers that the app gave to `cloud.listenToPushes`. For the latter, the spy has to be in
 * place before `openApp`, since the handlers are read from its first call.
 */
const people = ['Budi', 'Ayu', 'Sinta', 'Made'].map((displayName) => UserModel.fromJson({ displayName }))

// Two people are named at most and the rest are counted: of four, Budi and Ayu are named and 4 - 2
// = 2 are left. An empty list still needs a subject, hence 'Seseorang'.
it.each([
  [0, 'Seseorang'],
  [1, 'Budi'],
  [2, 'Budi dan Ayu'],
  [4, 'Budi, Ayu dan 2 orang lainnya'],
])('names %i people', (count, names) => expect(namesOf(people.slice(0, count))).toBe(names))

it('names somebody whose name is missing', () => {
  // A name of blanks counts as none, so the sentence gets the same subject as with an empty list.
  const nobody = UserModel.fromJson({ displayName: ' ' })
  expect(namesOf([nobody])).toBe('Seseorang')
})

// `listUser` may be missing, one person, or a list with further lists in it. `nama` serves as well
// as `displayName`, while an entry without a name and one that is no object are dropped.
it.each([
  [undefined, []],
  [[], []],
  [[{}], []],
  [{ displayName: 'Budi' }, ['Budi']],
  [
    [[{ displayName: 'Budi' }], { nama: 'Ayu' }, 'x'],
    ['Budi', 'Ayu'],
  ],
])('finds the people in %j', (listUser, names) => {
  expect(NotificationModel.fromJson({ listUser }).listUser.map(({ displayName }) => displayName)).toEqual(names)
})

/** A finger on the page. */
const touch = (clientX: number) => {
  // The height stays at 400, so that moves between these touches are purely sideways.
  const touches = [{ identifier: 1, clientX, clientY: 400, pageX: clientX, pageY: 400, force: 1 }]
  return { touches, changedTouches: touches }
}

/** Tells Budi, whose entries begin empty, of what others did. */
async function openNotices() {
  const sandbox = await openSandbox({ email: 'baru@mervosa.test' })
  const { world } = sandbox.back
  const [baru, dewasa, gudep] = ['baru', 'dewasa', 'gudep'].map((uid) => world.accountOf(uid))
  // Stops at once if the sandbox lacks an account, and lets the type checker treat all three as
  // present from here on.
  if (!baru || !dewasa || !gudep) throw new Error('Nobody is there')
  return { ...sandbox, world, baru, dewasa, gudep }
}

it('tells who did what, opens it, and counts it as read from then on', async () => {
  const { world, baru, dewasa, gudep, requests } = await openNotices()
  const post = world.newPost({ author: baru, description: 'Selamat pagi' })
  world.posts.unshift(post)
  const model = { key: post.key, description: 'Selamat pagi' }
  world.notify(baru, 'NOTIFICATION_LIKE', { key: post.key, model: () => model, from: [dewasa, gudep] })
  world.notify(baru, 'NOTIFICATION_LIKE', { key: 'lain', model: () => undefined, from: [dewasa] })
  // A type the app does not know, which must not keep the other notices from being shown.
  world.notify(baru, 'NOTIFICATION_ENTAH', { key: 'entah', model: () => model, from: [dewasa] })

  const hearPushes = vi.spyOn(cloud, 'listenToPushes')
  openApp('/notification-page')
  await screen.findByText(`${dewasa.displayName} dan ${gudep.displayName} menyukai postingan Anda`)
  const unread = () => screen.queryAllByRole('img', { name: 'Belum dibaca' }).length
  // Rows are drawn one after the other.
  await waitFor(() => expect(unread()).toBe(3))
  // The post is gone, so that nobody can read of it.
  await waitFor(() => expect(world.noticesOf(baru).find(({ key }) => key === 'lain')?.isNew).toBe(false))
  // Counts in the back end, whereas `unread` counts the marks on the page. Reading a notice has to
  // lower both by one.
  const stored = () => world.noticesOf(baru).filter(({ isNew }) => isNew).length
  const storedBefore = stored()
  await tap('Sosial', 'tab')
  // Keeps the tap from leaving the list, so that the tabs and marks can be looked at afterwards.
  // It is restored below for the steps that follow.
  const to = vi.spyOn(Nav, 'to').mockResolvedValue()
  ;(await screen.findByText(/menyukai postingan Anda/)).click()
  expect(to).toHaveBeenCalledWith('/feed-detail-page', post.key)
  to.mockRestore()
  await tap('Semua', 'tab')
  const row = await screen.findByText(/menyukai postingan Anda/)
  await waitFor(() => expect(unread()).toBe(2))
  await waitFor(() => expect(stored()).toBe(storedBefore - 1))
  // The tab was opened and a notice in it was read, yet its list may be fetched just once.
  expect(requests.filter((request) => request.includes('&type=sosial'))).toHaveLength(1)

  const again = { key: post.key, model: () => model, from: [dewasa, gudep] }
  // The same key as before: the notice that was read becomes new again, and the marks go from 2
  // back to 3.
  world.notify(baru, 'NOTIFICATION_LIKE', again)
  // Not every browser gets pushes.
  pullDown(row)
  await waitFor(() => expect(unread()).toBe(3))
  world.notify(baru, 'NOTIFICATION_FOLLOW', { key: dewasa.uid, model: () => ({}), from: [dewasa] })
  // The push carries no data, so the fourth mark can come only from asking the back end again.
  hearPushes.mock.calls[0]?.[0].onMessage({ data: {} })
  await waitFor(() => expect(unread()).toBe(4))

  // Lets the list settle first, as a row that is replaced in the middle of the gesture would lose
  // the touch.
  await quiet()
  const [swiped] = screen.getAllByText(/menyukai postingan Anda/) as [HTMLElement]
  fireEvent.touchStart(swiped, touch(300))
  for (const x of [270, 240, 200]) {
    // Two moves at the same time count as one.
    await new Promise((done) => setTimeout(done, 5))
    fireEvent.touchMove(swiped, touch(x))
  }
  // The finger has left the screen, so `touches` is empty, while `changedTouches` still tells
  // where it was lifted. From 300 to 200 is a swipe to the left, which leads from 'Semua' to the
  // next tab.
  fireEvent.touchEnd(swiped, { ...touch(200), touches: [] })
  await screen.findByRole('tab', { name: 'Sosial', selected: true })
})

// Each kind of post has its own page and its own words for a post that is gone. The type of the
// notice is the same in all three rows, so the page has to follow from the post.
it.each([
  ['tweet', '/feed-detail-page', 'Postingan tidak tersedia'],
  ['polling', '/detail-polling', 'Tidak Ada Polling'],
  ['kegiatan', '/detail-kegiatan', 'Postingan tidak tersedia'],
])('opens a post of the kind %s at %s, from a push and from the list, and says when it is gone', async (...row) => {
  const [tweetType, page, gone] = row
  const { world, baru, dewasa } = await openNotices()
  const post = world.newPost({ author: baru, description: 'Selamat pagi', tweetType })
  world.posts.unshift(post)
  world.notify(baru, 'NOTIFICATION_LIKE', { key: post.key, model: () => postOf(world, post), from: [dewasa] })
  openApp('/notification-page')
  await screen.findByText('Selamat pagi')
  const top = () => Nav.opened().at(-1)
  Nav.to('/open-notification-page', { key: post.key, type: 'NOTIFICATION_LIKE' })
  await waitFor(() => expect(top()).toEqual({ name: page, arg: post.key }))
  act(Nav.back)
  // Removed while the list is still on the screen, so that the row can be tapped although its post
  // no longer exists.
  world.remove(post)
  await tap(/Selamat pagi/)
  await screen.findByText(gone)
  expect(top()).toEqual({ name: page, arg: post.key })
})

it('brings up to date what stands open already, and opens nothing on top of itself', async () => {
  const { world, baru, dewasa } = await openNotices()
  const parent = world.newPost({ author: baru, description: 'Selamat pagi' })
  world.posts.unshift(parent)
  openApp('/feed-detail-page', parent.key)
  await screen.findByText('Selamat pagi')
  // Adds a comment in the back end, plays the push for it, and waits until the text is visible
  // before it reads the stack. Without a fresh load the new comment would not appear.
  const answer = async (description: string) => {
    parent.comments.unshift(world.newPost({ author: dewasa, description, parent }))
    Nav.to('/open-notification-page', { key: parent.key, type: 'NOTIFICATION_COMMENT' })
    await screen.findAllByText(description)
    return Nav.opened().map(({ name }) => name)
  }
  // The post was open already, so the stack stays at two pages instead of growing by a second
  // copy.
  expect(await answer('Pagi juga')).toEqual(['/index-page', '/feed-detail-page'])
  // `void` drops the promise of `Nav.to`: handed back to `act`, it would make the call
  // asynchronous and in need of an `await`. With the picture on top, the push has to bring the
  // post to the front again.
  act(() => void Nav.to('/profile-image-view', { image: '', type: 'User' }))
  expect((await answer('Sudah siang')).at(-1)).toBe('/feed-detail-page')
})

it('tells those who take part that an activity has changed, and that it is gone', async () => {
  const { world } = (await openSandbox()).back
  const headers = { Authorization: 'Bearer sandbox', userID: 'gudep' }
  const event = kegiatan(world).find(3)
  const { nama, foto_kegiatan } = event
  const body = JSON.stringify({ nama: `${nama} Raya`, foto_kegiatan })
  const json = { ...headers, 'Content-Type': 'application/json' }
  // Goes straight to the back end as `gudep`, without passing through the app's own forms.
  await fetch('http://sandbox/api/giat/update-kegiatan/3', { method: 'PUT', headers: json, body })
  openApp('/notification-page')
  await screen.findByText(`Kegiatan '${nama} Raya' telah diperbarui`)
  await fetch('http://sandbox/api/giat/delete-kegiatan/3', { method: 'DELETE', headers })
  // Opened anew to fetch the list again. The notice of the deletion must also have taken the place
  // of the one about the update, which is checked at the end.
  openApp('/notification-page')
  ;(await screen.findByText('Kegiatan telah dihapus')).click()
  await screen.findByText('Postingan tidak tersedia')
  expect(screen.queryByText(/telah diperbarui/)).toBeNull()
})

it('leads back from a transfer past the list', async () => {
  await openSandbox({ email: 'gudep@mervosa.test' })
  openApp('/notification-page')
  await tap(/Permintaan Pengajuan Mutasi Anggota/)
  await screen.findByText('Detail Mutasi Anggota')
  // Neither the notices nor the list of requests lie beneath the detail, so going back leads to
  // the start page.
  expect(Nav.opened().map(({ name }) => name)).toEqual(['/index-page', '/mutasi-detail-anggota'])
})

// Where a type is unknown, its post is gone or it has no page to lead to, the list of notices
// opens instead. The last row stays on the start page.
it.each([
  ['NOTIFICATION_FOLLOW', 'dewasa', '/profile-page'],
  ['NOTIFICATION_ENTAH', 'x', '/notification-page'],
  ['NOTIFICATION_LIKE', 'gone', '/notification-page'],
  ['NOTIFICATION_SKU_KENAIKAN_REJECTED', '7', '/notification-page'],
  ['NOTIFICATION_KEGIATAN', '7', '/index-page'],
])('leads from a tapped push of %s to its page', async (type, key, page) => {
  await openNotices()
  openApp('/index-page')
  await screen.findByRole('tab', { name: 'Beranda' })
  Nav.to('/open-notification-page', { key, type })
  // The set merges equal names: where the page is '/index-page' itself, one entry is expected and
  // not two.
  await waitFor(() => expect(Nav.opened().map(({ name }) => name)).toEqual([...new Set(['/index-page', page])]))
})

it('leads to the push that was tapped last, and back past the one before', async () => {
  const { world } = await openNotices()
  const hearPushes = vi.spyOn(cloud, 'listenToPushes')
  openApp('/index-page')
  await screen.findByRole('tab', { name: 'Beranda' })
  // Holds the answers about the posts, so that the earlier taps are still waiting when the later
  // ones come.
  const letGo = holdAnswers('feed?key')
  const [first, second] = world.posts.map(({ key }) => key)
  // The second key comes twice, to cover a repeated tap as well. While the answers are held, the
  // argument on top is an object with the key; once the post is open, it is the bare key.
  for (const key of [first, second, second] as string[]) {
    hearPushes.mock.calls[0]?.[0].onOpened({ data: { key, type: 'NOTIFICATION_LIKE' } })
    await waitFor(() => expect(Nav.opened().at(-1)?.arg).toMatchObject({ key }))
  }
  await letGo()
  await waitFor(() => expect(Nav.opened().at(-1)?.arg).toBe(second))
  // Three taps leave the start page and a single post, so one step back does not meet the first
  // one.
  expect(Nav.opened()).toHaveLength(2)
})

it('counts on the bell what came while the app was away', async () => {
  const { world, baru, dewasa } = await openNotices()
  const stored = () => world.noticesOf(baru).filter(({ isNew }) => isNew).length
  openApp('/index-page')
  await screen.findByRole('button', { name: `Notifikasi, ${stored()} belum dibaca` })
  world.notify(baru, 'NOTIFICATION_FOLLOW', { key: dewasa.uid, model: () => ({}), from: [dewasa] })
  // No push is played here, so the return to the app alone has to make it ask for the count. With
  // 2 unread before, the bell must then say 3.
  fireEvent(document, new Event('visibilitychange'))
  await screen.findByRole('button', { name: `Notifikasi, ${stored()} belum dibaca` })
})

it('leads a parent to the child whom a notice is about', async () => {
  const { back } = await openSandbox({ email: 'ortu@mervosa.test' })
  const elder = back.world.accountOf('kakak')
  const about = { key: `${elder?.member?.id}`, model: () => ({}), from: [] }
  // The notice belongs to the child's account but is read by the parent, so the key with the
  // member's id has to tell whose page to open.
  back.world.notify(elder, 'NOTIFICATION_SKU_PENCAPAIAN_APPROVED', about)
  openApp('/notification-page')
  fireEvent.click(await screen.findByText('Permintaan persetujuan pencapaian SKU diterima'))
  await screen.findByText(`${elder?.displayName}`)
})

it('leaves the question of the page before for a push that is tapped, unless something written would be lost', async () => {
  const { world } = await openNotices()
  const hearPushes = vi.spyOn(cloud, 'listenToPushes')
  openApp('/index-page')
  await screen.findByRole('tab', { name: 'Beranda' })
  const push = () =>
    hearPushes.mock.calls[0]?.[0].onOpened({ data: { key: world.posts[0]?.key ?? '', type: 'NOTIFICATION_LIKE' } })
  Nav.to('/keamanan-page')
  // `Nav.back` runs as soon as the question is settled, also when the push settles it. It must
  // take away the page that asked, and not the post that the push opens.
  DialogUtils.showConfirmDialog('Hapus postingan ini?').then(Nav.back)
  await screen.findByText('Hapus postingan ini?')
  push()
  await waitFor(() => expect(Nav.opened().map(({ name }) => name)).toEqual(['/index-page', '/feed-detail-page']))
  await waitFor(() => expect(screen.queryByText('Hapus postingan ini?')).toBeNull())

  act(Nav.back)
  const form = new Form({ catatan: new Field('Catatan', '') })
  showCustomBottomSheet(() => <CustomTextField field={form.fields.catatan} />)
  await fill('Catatan', 'Belum lengkap')
  push()
  // Declines to leave, since the text in the sheet would be lost. The text must then still be
  // there, and the push must have opened nothing.
  await tap('Tidak')
  await screen.findByDisplayValue('Belum lengkap')
  expect(Nav.opened()).toHaveLength(1)
})
