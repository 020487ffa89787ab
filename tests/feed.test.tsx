// @vitest-environment jsdom
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { session } from '@/controllers/user_controller'
import { FeedController } from '@/modules/feed/controllers/feed_controller'
import { posts } from '@/posts/controllers/posts_controller'
import { FeedModel } from '@/posts/models/feed_model'
import { Controllers } from '@/state/registry'
import { DateTimeUtils } from '@/utils/date_time_utils'
import { Nav } from '@/utils/navigation'
import { timeText } from '../sandbox/shapes'
import type { Account, Post } from '../sandbox/world'
import { cardOf, fill, openApp, tap } from './app'
import { breakDown, loseAnswers, openSandbox, quiet } from './sandbox'

/** The feed is long: only the posts that fit the screen are drawn. */
Object.defineProperty(HTMLElement.prototype, 'offsetHeight', { configurable: true, value: 200 })

type Sandbox = Awaited<ReturnType<typeof openSandbox>>

/** Opens the feed with these as its newest posts, the last one on top. */
async function openFeed(sandbox: Sandbox, ...texts: [uid: string, description: string][]) {
  // The posts are put into the back end before the feed opens. Each goes to the front, so the last
  // one given is on top, while the array returned keeps the order of the arguments. Without texts
  // it only opens the feed.
  const { world } = sandbox.back
  const written = texts.map(([uid, description]) => {
    const author = world.accounts.find((account) => account.uid === uid)
    if (!author) throw new Error(`Nobody is called ${uid}`)
    const post = world.newPost({ author, description })
    world.posts.unshift(post)
    return post
  })
  openApp('/splash-page')
  await tap('Beranda', 'tab')
  // Cards of the last time would be drawn anew by the answers.
  await quiet()
  return written
}
const press = (card: HTMLElement, name: string) => fireEvent.click(within(card).getByRole('button', { name }))
/**
 * The button is looked for inside the card, as each card has one of the same name. The menu entry
 * is looked for on the whole screen.
 */
async function choose(card: HTMLElement, menu: string, entry: string) {
  press(card, menu)
  await tap(entry, 'menuitem')
}

// Each row is one form in which a post may arrive. A bare string or an object without a key is no
// usable post, so `parentkey` is dropped and `childRetwetkey` becomes null; among the comments
// only those with a key stay. A comment count that is sent wins over the length of the list: '7'
// with two comments gives 7.
it.each([
  [{ _id: 'a' }, { key: 'a', tweetType: 'tweet', childRetwetkey: undefined }],
  [{ commentCount: '7', comments: [{}, {}] }, { commentCount: 7 }],
  [{ imagePath: 'satu.jpg' }, { imagePath: ['satu.jpg'] }],
  [{ user: { userId: 'budi' } }, { userId: 'budi' }],
  [
    { parentkey: 'b', childRetwetkey: 'c' },
    { parentkey: undefined, childRetwetkey: null },
  ],
  [{ parentkey: { key: null } }, { parentkey: undefined }],
  [{ key: 'd', comments: [{ key: 'e', parentkey: 'd' }] }, { replyTweetKeyList: [{ parentkey: { key: 'd' } }] }],
  [{ key: 'f', comments: [null, {}, { key: 'g' }] }, { replyTweetKeyList: [{ key: 'g' }] }],
  [{ shareLinkList: ['a', 1, 'b'] }, { shareLinkList: ['a', 'b'] }],
])('reads %j', (json, expected) => {
  expect(FeedModel.fromJson(json)).toMatchObject(expected)
})

it('keeps one copy of a post, to which an answer with less in it takes nothing away', () => {
  const quoted = { key: 'a', description: 'Halo', childRetwetkey: { key: 'b' } }
  const post = FeedModel.fromJson(quoted)
  // Brings the same key again, with likes but without the words or the quoted post. The repost
  // must point to the object that exists already, which gains the likes and keeps the rest.
  const repost = FeedModel.fromJson({ key: 'c', childRetwetkey: { key: 'a', likeList: ['budi'] } })
  expect(repost.childRetwetkey).toBe(post)
  expect(post).toMatchObject({ likeList: ['budi'], childRetwetkey: { key: 'b' } })
})

it('shows a like at once, draws only that card again, and takes back what the back end refuses', async () => {
  const sandbox = await openSandbox()
  const [post] = await openFeed(sandbox, ['dewasa', 'Selamat pagi'], ['dewasa', 'Selamat malam'])
  const card = await cardOf('Selamat pagi')
  // Set only after the card is drawn, so it counts later drawings alone. Each drawing of a card
  // asks for the text of its time.
  const drawn = vi.spyOn(DateTimeUtils, 'getChatTimeText')
  press(card, 'Suka')
  // Read without waiting, so the like has to be counted before the back end has answered.
  within(card).getByText('1 Suka')
  // Both are from this second; older posts may still be on their way into the list.
  const written = timeText(post?.createdAt ?? 0)
  // The two posts carry the same time, so drawing the other card again would make this two calls.
  expect(drawn.mock.calls.filter(([time]) => time === written)).toHaveLength(1)
  await waitFor(() => expect(post?.likes).toEqual(['budi']))

  await breakDown(sandbox.back)
  // The second tap takes the like away. The count goes to 0 at once and returns to 1 when the
  // refusal arrives.
  press(card, 'Suka')
  within(card).getByText('0 Suka')
  await screen.findByText('Server sedang bermasalah')
  within(card).getByText('1 Suka')
})

it('ends with what the last of several quick taps asked for', async () => {
  const sandbox = await openSandbox()
  const [post] = await openFeed(sandbox, ['dewasa', 'Selamat pagi'])
  const card = await cardOf('Selamat pagi')
  for (let taps = 0; taps < 3; taps++) press(card, 'Suka')
  await waitFor(() => expect(post?.likes).toEqual(['budi']))
  // Three taps mean like, unlike and like again. The first request already asks for what the last
  // tap wants, so no other has to follow.
  expect(sandbox.requests.filter((request) => request.includes('feed/like'))).toHaveLength(1)
})

it('asks before it deletes a post, and keeps it when the deletion is refused', async () => {
  const sandbox = await openSandbox()
  const [post] = await openFeed(sandbox, ['budi', 'Salah kirim'])
  const card = await cardOf('Salah kirim')
  await breakDown(sandbox.back)
  await choose(card, 'Pilihan lain', 'Hapus')
  await tap('Ya')
  await screen.findByText('Server sedang bermasalah')
  // The very element from before must still be in the document, so the card was not removed and
  // drawn anew.
  expect(card.isConnected).toBe(true)

  // The same steps work once the back end does, which shows that the refusal has left the card
  // usable.
  sandbox.back.switches.failure = 'none'
  await choose(card, 'Pilihan lain', 'Hapus')
  await tap('Ya')
  await waitFor(() => expect(screen.queryByText('Salah kirim')).toBeNull())
  expect(post?.isDeleted).toBe(true)
})

it('takes the posts of muted people away at once, also out of reposts, and keeps those of followed ones', async () => {
  const sandbox = await openSandbox()
  const { world } = sandbox.back
  const [reposted] = await openFeed(sandbox, ['dewasa', 'Selamat pagi'], ['gudep', 'Selamat siang'])
  const author = world.accountOf('kakak') as Account
  // Added while the feed is already open, so the test goes to another tab and back to bring the
  // repost in.
  world.posts.unshift(world.newPost({ author, description: 'Pagi juga', reposted }))
  await tap('Jelajah', 'tab')
  await tap('Beranda', 'tab')
  within(await cardOf('Pagi juga')).getByText('Selamat pagi')
  await choose(await cardOf('Selamat siang'), 'Pilihan lain', 'Ikuti @gudep')
  await tap('Ya')
  // 'Selamat pagi' is on the screen twice. The repost is newer and stands above, so the last match
  // is the card of the original, whose author is the one to be muted.
  await choose(
    screen.getAllByText('Selamat pagi').at(-1)?.closest('article') as HTMLElement,
    'Pilihan lain',
    'Bisukan @dewasa',
  )
  await tap('Ya')
  await waitFor(() => expect(screen.queryByText('Selamat pagi')).toBeNull())
  // The repost is by somebody else and stays. Only the post inside it gives way to the notice.
  within(await cardOf('Pagi juga')).getByText('Postingan tidak tersedia')
  await screen.findByText('Selamat siang')

  await quiet()
  // As it answers what was asked for before it knew.
  world.accountOf('budi')?.muted.delete('dewasa')
  // The back end has forgotten the muting and delivers the posts again, so the app itself has to
  // leave them out.
  await act(() => Controllers.find(FeedController).listFeed.reload())
  expect(screen.queryByText('Selamat pagi')).toBeNull()
})

it('shows what somebody writes for followers to these alone, also in reposts', async () => {
  const sandbox = await openSandbox()
  const { world } = sandbox.back
  const author = world.accountOf('dewasa') as Account
  // From now on only followers may read this author, and 'budi' is made one of them in the next
  // line.
  author.locks.is_profile_feed_locked = true
  world.accountOf('budi')?.following.add('dewasa')
  const reposted = world.newPost({ author, description: 'Selamat pagi' })
  const repost = world.newPost({ author: world.accountOf('kakak') as Account, description: '', reposted })
  world.posts.unshift(repost, reposted)
  await openFeed(sandbox)
  const shown = () => screen.queryAllByText('Selamat pagi')
  // Once in its own card and once inside the repost above it.
  await waitFor(() => expect(shown()).toHaveLength(2))
  await choose(shown().at(-1)?.closest('article') as HTMLElement, 'Pilihan lain', 'Berhenti mengikuti @dewasa')
  await tap('Ya')
  await waitFor(() => expect(shown()).toHaveLength(0))
  within(await cardOf('@kakak memposting ulang')).getByText('Postingan tidak tersedia')
  // What cannot be read cannot be passed on with a comment either: the attempt ends in the notice.
  await choose(await cardOf('@kakak memposting ulang'), 'Repost', 'Repost Dengan Komentar')
  await waitFor(() => expect(screen.getByRole('alert').textContent).toBe('Postingan tidak tersedia'))
  // Following again brings both places back, without the feed being opened anew.
  await act(() => session().followUser('dewasa', true))
  await waitFor(() => expect(shown()).toHaveLength(2))
})

it('shows a repost whole though the answer is not, and begins a change with the words of now', async () => {
  const sandbox = await openSandbox()
  const [original] = await openFeed(sandbox, ['dewasa', 'Selamat pagi'])
  const answer = fetch
  // Cuts the answers to a repost and an edit down: no words, and only the key of the quoted post
  // in place of the post. The card must still show the quoted text, which the app knows from
  // before.
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
    const response = await answer(url, init)
    if (!/feed\/(repost|edit)/.test(url)) return response
    const { data, ...rest } = await response.json()
    return Response.json({ ...rest, data: { ...data, description: null, childRetwetkey: original?.key } })
  })
  await choose(await cardOf('Selamat pagi'), 'Repost', 'Repost')
  const repost = (await screen.findByText('@budi memposting ulang')).closest('article') as HTMLElement
  within(repost).getByText('Selamat pagi')
  // On another phone.
  Object.assign(sandbox.back.world.posts[0] ?? {}, { description: 'Jam 9' })
  await choose(repost, 'Pilihan lain', 'Ubah')
  // The card still has no words, but the form begins with those the back end has now. Otherwise
  // saving would overwrite what the other phone wrote.
  expect(await screen.findByLabelText('Isi postingan')).toHaveProperty('value', 'Jam 9')
  await fill('Isi postingan', 'Jam 9!')
  await tap('Edit Postingan')
  await waitFor(() => expect(screen.queryByLabelText('Isi postingan')).toBeNull())
  // The answer to the edit was cut down as well, and the quoted post must remain in the card after
  // it.
  within(await cardOf('Jam 9!')).getByText('Selamat pagi')
})

it('passes on the original of a repost without words, once, though the answer is lost', async () => {
  const sandbox = await openSandbox()
  const { world } = sandbox.back
  const [original] = await openFeed(sandbox, ['dewasa', 'Selamat pagi'])
  // A repost without words of its own. Sharing it has to share the post inside, not this empty
  // shell.
  world.posts.unshift(
    world.newPost({ author: world.accountOf('kakak') as Account, description: '', reposted: original }),
  )
  await tap('Jelajah', 'tab')
  await tap('Beranda', 'tab')
  const card = (await screen.findByText('@kakak memposting ulang')).closest('article') as HTMLElement
  loseAnswers('feed/repost')
  await choose(card, 'Repost', 'Repost')
  await screen.findByText('@budi memposting ulang')
  await waitFor(() => expect(screen.getByRole('alert').textContent).toBe('Postingan dibagikan ulang'))
  // Both reposts hang on the original, and 'budi' appears once although the answer was lost: the
  // app found that its repost had arrived and did not send a second one.
  expect(world.repostsOf(original as Post).map(({ author }) => author.uid)).toEqual(['budi', 'kakak'])
})

it('asks for a promise before the first post, and puts the repost on top', async () => {
  const sandbox = await openSandbox({ email: 'baru@mervosa.test' })
  const [post] = await openFeed(sandbox, ['dewasa', 'Selamat pagi'])
  const card = await cardOf('Selamat pagi')
  await choose(card, 'Repost', 'Repost')
  // Escape must not get round the question: the dialog is still there for the next tap to refuse.
  fireEvent.keyDown(await screen.findByRole('dialog'), { key: 'Escape' })
  await tap('Tidak Setuju')
  await screen.findByText('Silahkan lakukan konfirmasi terlebih dahulu')
  // Nothing was posted after the refusal, so the newest post in the back end is still the same
  // one.
  expect(sandbox.back.world.posts[0]).toBe(post)

  await choose(card, 'Repost', 'Repost')
  await tap('Setuju')
  await screen.findByText('@baru memposting ulang')
})

it.each([
  [{ tweetType: 'kwartir_tweet' }, ['/feed-detail-page', 'a']],
  [{ tweetType: 'youtube' }, ['/detail-e-learning-page', 'a']],
  [{ tweetType: 'berita' }, ['/detail-berita-page', 'a']],
  [{ tweetType: 'kegiatan_revamp', kegiatanId: 12 }, ['/giat-detail-kegiatan', 12]],
  [{ tweetType: 'kegiatan_revamp' }, undefined],
  [{ tweetType: 'ebuletin' }, undefined],
])('leads from %j to its page', async (post, page) => {
  await openSandbox()
  // Replaced so that no page really opens and only the arguments count. Where a post leads nowhere
  // there is no first call, which equals the undefined in the table, as for an activity without
  // its id.
  const to = vi.spyOn(Nav, 'to').mockResolvedValue()
  posts().open(FeedModel.fromJson({ key: 'a', ...post }))
  expect(to.mock.calls[0]).toEqual(page)
  to.mockRestore()
})
