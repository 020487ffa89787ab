// @vitest-environment jsdom
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { Page, PageBody } from '@/components/frame/page'
import { session } from '@/controllers/user_controller'
import { type CloudAccount, cloud } from '@/platform/cloud/cloud'
import { PostSection } from '@/posts/components/post_section'
import { FeedDetailController } from '@/posts/controllers/feed_detail_controller'
import { posts } from '@/posts/controllers/posts_controller'
import { FeedModel } from '@/posts/models/feed_model'
import { Controllers } from '@/state/registry'
import { isTimeKnown } from '@/utils/clock'
import { LoadingUtils } from '@/utils/loader'
import { Nav } from '@/utils/navigation'
import { Preferences } from '@/utils/preferences'
import type { Account, Post } from '../sandbox/world'
import { cardOf, fill, openApp, tap } from './app'
import { holdAnswers, loseAnswers, openSandbox, quiet } from './sandbox'

/** A page about something that a post carries, such as a news item. */
const shown = { postKey: '' }
// Vitest hoists this factory above the rest of the module, so it can run before shown has a value.
// That does no harm, because the key is read when the page renders and not when the mock is made.
// A test therefore has to set shown.postKey before it opens the page.
vi.mock('@/modules/profile/faq/views/faq_page', () => ({
  default: () => (
    <Page title="Berita">
      <PageBody>
        <PostSection postKey={shown.postKey} />
      </PageBody>
    </Page>
  ),
}))

// Keeps the real functions of the clock but turns them into spies, so that one test can override
// isTimeKnown while the others get the real answer.
vi.mock('@/utils/clock', { spy: true })

vi.mock('../sandbox/pictures/photos', () => import('./writing'))

type Sandbox = Awaited<ReturnType<typeof openSandbox>>

type Written = [uid: string, description: string]

/** A post with these comments, the last one on top. */
function write({ back: { world } }: Sandbox, [author, description]: Written, ...comments: Written[]) {
  // The uid has to be one of the sandbox's accounts. The cast hides the undefined that find gives
  // for an unknown one.
  const by = (uid: string) => world.accounts.find((account) => account.uid === uid) as Account
  const post = world.newPost({ author: by(author), description })
  world.posts.unshift(post)
  for (const [uid, text] of comments) {
    // Each comment goes to the front. With budi's passed first and gudep's second, comments[0] is
    // gudep's and comments[1] is budi's, so the lists of expected texts below read from the newest
    // to the oldest.
    post.comments.unshift(world.newPost({ author: by(uid), description: text, parent: post }))
  }
  // This is the very object that stands in world.posts. Tests change it to play somebody on
  // another device, and read it to see what was stored.
  return post
}
/**
 * Cards carry buttons of the same names, so the search is limited to one card. It throws when the
 * button is not there, which lets choose try again.
 */
const press = (card: HTMLElement, name: string) => fireEvent.click(within(card).getByRole('button', { name }))
const field = () => screen.findByLabelText<HTMLTextAreaElement>('Kirim Komentar')
async function choose(text: string, entry: string) {
  // Finding the card and pressing its button are retried together, since the button may appear
  // later than the text. The menu entry is then looked for in the whole document, not within the
  // card.
  await waitFor(async () => press(await cardOf(text), 'Pilihan lain'))
  await tap(entry, 'menuitem')
}

it('keeps a comment that did not arrive, and sends it once when it is tried again', async () => {
  const sandbox = await openSandbox()
  const post = write(sandbox, ['dewasa', 'Selamat pagi'])
  openApp('/feed-detail-comment-page', post.key)
  await screen.findByText('Tidak ada komentar')
  // Spaces alone do not count as a comment, so the button has to stay disabled.
  await fill('Kirim Komentar', '   ')
  expect(screen.getByRole('button', { name: 'Kirim' }).ariaDisabled).toBe('true')
  await fill('Kirim Komentar', 'Pagi juga')
  sandbox.back.switches.failure = 'cut'
  await tap('Kirim')
  await screen.findByText(/Gagal melakukan posting komentar/)
  expect((await field()).value).toBe('Pagi juga')

  sandbox.back.switches.failure = 'none'
  const button = screen.getByRole('button', { name: 'Kirim' })
  // Both clicks happen without waiting in between, so the second comes while the first is still
  // being sent. The list of exactly one comment below shows that it must not send again.
  fireEvent.click(button)
  fireEvent.click(button)
  await cardOf('Pagi juga')
  expect(post.comments.map(({ description }) => description)).toEqual(['Pagi juga'])
  expect((await field()).value).toBe('')
  expect(screen.queryByRole('alert')).toBeNull()
})

it('asks again for what has failed beside a comment once that has arrived', async () => {
  const sandbox = await openSandbox()
  const post = write(sandbox, ['dewasa', 'Selamat pagi'], ['kakak', 'Pagi, Kak'])
  // The answers have to be lost before the page opens, so that the first load of the comments is
  // what fails.
  const answerAgain = loseAnswers('feed/comments')
  openApp('/feed-detail-page', post.key)
  await screen.findByText(/^Tidak ada koneksi/)
  answerAgain()
  // Nobody presses a button to load the list again. Sending a comment successfully must be enough
  // to bring the older one, Pagi, Kak, onto the page.
  await fill('Kirim Komentar', 'Pagi juga')
  await tap('Kirim')
  await cardOf('Pagi, Kak')
})

// Both cases take the same path: the text is stored but its answer is lost, the text is changed,
// the answer to the correction is lost as well, and the third press succeeds.
it.each([
  { page: '/feed-detail-page', label: 'Kirim Komentar', button: 'Kirim', path: 'feed/comment' },
  { page: '/tweet-compose', label: 'Apa yang ingin Anda posting?', button: 'Posting', path: 'feed/post' },
] as const)(
  'corrects what it has sent by $path unseen, and does not send it again',
  async ({ page, label, button, path }) => {
    const sandbox = await openSandbox()
    const { requests } = sandbox
    const { world } = sandbox.back
    const post = write(sandbox, ['dewasa', 'Selamat pagi'], ['budi', 'Siap!'])
    // Budi has already written the same words that are about to be sent. Making that comment older
    // lets it be told apart from the new one, which has equal text and the same author.
    for (const comment of post.comments) comment.createdAt -= 60_000
    openApp(page as '/feed-detail-page', page === '/tweet-compose' ? (undefined as never) : post.key)
    await fill(label, 'Siap!')
    // This pattern is wider than the path of the sending itself, so looking for the stored text
    // afterwards gets no answer either. Later only the answer to feed/edit is lost.
    const restore = loseAnswers('api/feed')
    await tap(button)
    await screen.findByText(/Koneksi terputus/)
    expect(screen.getByLabelText(label)).toHaveProperty('value', 'Siap!')
    restore()
    await fill(label, 'Siap, Kak!')
    const restoreEdit = loseAnswers('feed/edit')
    await tap(button)
    await screen.findByText(/Koneksi terputus/)
    restoreEdit()
    await tap(button)
    // The comment field stays and becomes empty, while the compose page closes and takes its field
    // along. An empty string and undefined both pass here.
    await waitFor(() => expect(screen.queryByLabelText<HTMLTextAreaElement>(label)?.value).toBeFalsy())
    // The last comment is the old one that write made, so it is cut off. What is left is one new
    // comment in the first case, or none in the second, where the new text is among the posts.
    const sent = [...post.comments.slice(0, -1), ...world.posts].map(({ description }) => description)
    expect(sent.filter((text) => /^Siap(!|, Kak!)$/.test(text))).toEqual(['Siap, Kak!'])
    // There were three presses but one POST to this path. The later presses must go through the
    // edit, or the same words would stand there twice.
    expect(requests.filter((request) => request === `POST ${path}`)).toHaveLength(1)
  },
)

it('takes what is written after the field was emptied for another comment', async () => {
  const sandbox = await openSandbox()
  const post = write(sandbox, ['dewasa', 'Selamat pagi'])
  openApp('/feed-detail-page', post.key)
  await fill('Kirim Komentar', 'Siap!')
  const restore = loseAnswers('api/feed')
  await tap('Kirim')
  await screen.findByText(/Koneksi terputus/)
  restore()
  // Emptying the field cuts the tie to the comment that was sent unseen. Without this step the
  // next words would count as a correction of Siap!, as in the test above; with it, both texts
  // have to be stored.
  await fill('Kirim Komentar', '')
  await fill('Kirim Komentar', 'Bawa tali?')
  await tap('Kirim')
  await cardOf('Bawa tali?')
  expect(post.comments.map(({ description }) => description)).toEqual(['Bawa tali?', 'Siap!'])
})

it('finds a comment that was stored before the back end stumbled', async () => {
  const sandbox = await openSandbox()
  const post = write(sandbox, ['dewasa', 'Selamat pagi'])
  openApp('/feed-detail-page', post.key)
  await fill('Kirim Komentar', 'Siap!')
  // The request still reaches the back end, which stores the comment, but the app sees a status of
  // 500. The card must appear without a second press, and the one stored comment shows that
  // nothing was sent twice.
  loseAnswers('feed/comment', () => Response.json({}, { status: 500 }), 'POST')
  await tap('Kirim')
  await cardOf('Siap!')
  expect(post.comments).toHaveLength(1)
})

it('shows a post in the feed for which it could not look', async () => {
  await openSandbox()
  openApp('/index-page')
  await tap('Beranda', 'tab')
  await tap('Buat postingan')
  await fill('Apa yang ingin Anda posting?', 'Latihan jam tiga')
  loseAnswers('feed/post')
  // The first loss hides that the post was stored, and this one also takes away the answer by
  // which the app could find out. The feed has to show the post nevertheless once the page is
  // left.
  loseAnswers('feed/get-by-profile')
  await tap('Posting')
  await screen.findByText(/Koneksi terputus/)
  await tap('Kembali')
  await tap('Ya')
  await cardOf('Latihan jam tiga')
})

it('takes no older comment for the one that was lost, where the browser hides the time of the back end', async () => {
  vi.mocked(isTimeKnown).mockReturnValue(false)
  const sandbox = await openSandbox()
  openApp('/feed-detail-page', write(sandbox, ['dewasa', 'Selamat pagi'], ['budi', 'Siap!']).key)
  await fill('Kirim Komentar', 'Siap!')
  const answer = fetch
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
    // Throws before the back end hears of it, so nothing new is stored. The only Siap! is the
    // older one by the same person, and taking it for the lost comment would empty the field and
    // lose the text. The check also matches feed/comments, so the list fails, too.
    if (url.includes('feed/comment')) throw new TypeError('Failed to fetch')
    return answer(url, init)
  })
  await tap('Kirim')
  await screen.findByText(/Koneksi terputus/)
  expect(screen.getByLabelText('Kirim Komentar')).toHaveProperty('value', 'Siap!')
  // Takes the override off again, so that later tests do not inherit a clock whose time is
  // unknown.
  vi.mocked(isTimeKnown).mockReset()
})

it('leaves alone what it has sent unseen when the next words are for somebody else', async () => {
  const sandbox = await openSandbox()
  const post = write(sandbox, ['dewasa', 'Selamat pagi'], ['gudep', 'Ikut!'])
  openApp('/feed-detail-page', post.key)
  const comment = await cardOf('Ikut!')
  await fill('Kirim Komentar', 'Pagi juga')
  const restore = loseAnswers('api/feed')
  await tap('Kirim')
  await screen.findByText(/^Gagal melakukan posting komentar/)
  restore()
  // Choosing somebody to answer changes where the next words belong. They must become a new answer
  // under Ikut! and not a correction of Pagi juga, which was stored directly under the post.
  press(comment, 'Komentar')
  await fill('Kirim Komentar', 'Bawa tali')
  await tap('Kirim')
  await cardOf('Bawa tali')
  const textsOf = ({ comments }: Post) => comments.map(({ description }) => description)
  expect(textsOf(post)).toEqual(['Pagi juga', 'Ikut!'])
  expect(post.comments.flatMap(textsOf)).toEqual(['Bawa tali'])
})

it('puts an answer under its comment, also one to another answer, until somebody is answered no longer', async () => {
  const sandbox = await openSandbox()
  const post = write(sandbox, ['dewasa', 'Selamat pagi'], ['gudep', 'Ikut!'])
  // The answer is made as a post and then also pushed under the comment, so there are two levels
  // before the page opens: Ikut! and, below it, Bawa apa?
  post.comments[0]?.comments.push(write(sandbox, ['kakak', 'Bawa apa?']))
  openApp('/feed-detail-page', post.key)
  await cardOf('Ikut!')
  await tap('Tampilkan balasan')
  press(await cardOf('Bawa apa?'), 'Komentar')
  expect((await field()).value).toBe('@kakak ')
  // This replaces the whole text, including the name that was put in. The answer must still land
  // in the right place, so its target cannot depend on that name remaining in the text.
  await fill('Kirim Komentar', 'Tali dan tongkat')
  await tap('Kirim')
  await cardOf('Tali dan tongkat')
  // The answer to an answer is stored beside it under the top comment, not one level deeper. After
  // the cancelling below, the next text goes directly under the post again.
  expect(post.comments[0]?.comments.map(({ description }) => description)).toEqual(['Tali dan tongkat', 'Bawa apa?'])

  await tap('Batal membalas')
  await fill('Kirim Komentar', 'Sampai nanti')
  await tap('Kirim')
  await cardOf('Sampai nanti')
  expect(post.comments[0]?.description).toBe('Sampai nanti')
})

it('still answers the same comment when the session has ended meanwhile', async () => {
  const sandbox = await openSandbox()
  const post = write(sandbox, ['dewasa', 'Selamat pagi'], ['gudep', 'Ikut!'])
  openApp('/feed-detail-page', post.key)
  press(await cardOf('Ikut!'), 'Komentar')
  await fill('Kirim Komentar', 'Bawa tali')
  // Both stored tokens and the one from the cloud account are made worthless, so the session
  // cannot be renewed quietly. The profile request then brings this to light and leads to the
  // login form.
  Preferences.addToken('expired')
  Preferences.addRefreshToken('unknown')
  vi.spyOn(cloud.user ?? ({} as CloudAccount), 'idToken').mockResolvedValue('unknown')
  session().getProfileMe()
  await fill('Email', 'budi@mervosa.test')
  await fill('Password', 'mervosa1')
  await tap('Masuk')
  // After the login the draft has to be back, and so does the comment it answers: the text is
  // expected among that comment's answers, not directly under the post.
  await screen.findByDisplayValue('Bawa tali')
  await tap('Kirim')
  await waitFor(() => expect(post.comments[0]?.comments.map(({ description }) => description)).toEqual(['Bawa tali']))
})

it('changes and deletes a comment, and gives back what was being written before', async () => {
  const sandbox = await openSandbox()
  const post = write(sandbox, ['dewasa', 'Selamat pagi'], ['budi', 'Pagi jga'])
  // The correction below touches only the text. The picture is there to show that saving does not
  // drop it.
  Object.assign(post.comments[0] ?? {}, { images: ['/api/files/potret/103.webp'] })
  openApp('/feed-detail-page', post.key)
  await cardOf('Pagi jga')
  await fill('Kirim Komentar', 'Setengah jadi')
  // On another phone.
  Object.assign(post.comments[0] ?? {}, { description: 'Pagi jga, Kak' })
  // The card still shows the old text, because the page has not loaded the change from the other
  // phone. The field must begin with the newer text, or saving would undo what was written there.
  await choose('Pagi jga', 'Ubah')
  await screen.findByDisplayValue('Pagi jga, Kak')
  await fill('Kirim Komentar', 'Pagi juga')
  await tap('Edit')
  await cardOf('Pagi juga')
  // Setengah jadi was put aside while the correction used the same field, and has to return once
  // that is saved.
  expect((await field()).value).toBe('Setengah jadi')
  expect(post.comments[0]).toMatchObject({ description: 'Pagi juga', images: [expect.any(String)] })

  await choose('Pagi juga', 'Hapus')
  await tap('Ya')
  await screen.findByText('Tidak ada komentar')
  expect(post.comments).toEqual([])
})

it('counts a comment that is gone once, also where the count knew of it before the list', async () => {
  const sandbox = await openSandbox()
  const post = write(sandbox, ['dewasa', 'Selamat pagi'], ['budi', 'Pagi juga'], ['gudep', 'Ikut!'])
  openApp('/feed-detail-page', post.key)
  await cardOf('Pagi juga')
  // comments[1] is budi's, since the last one written stands first. Loading the post now brings
  // its count from 2 to 1 while the list still shows the card. Deleting that card must leave the
  // count at 1 instead of lowering it to 0.
  sandbox.back.world.remove(post.comments[1] as Post)
  await posts().load(post.key)
  await choose('Pagi juga', 'Hapus')
  await tap('Ya')
  await waitFor(() => expect(screen.queryByText('Pagi juga')).toBeNull())
  await quiet()
  expect(FeedModel.find(post.key)?.commentCount).toBe(1)
})

it('no longer answers or changes a comment that is gone, and keeps what was written', async () => {
  const sandbox = await openSandbox()
  const post = write(sandbox, ['dewasa', 'Selamat pagi'], ['budi', 'Pagi juga'], ['gudep', 'Ikut!'])
  openApp('/feed-detail-page', post.key)
  press(await cardOf('Ikut!'), 'Komentar')
  await fill('Kirim Komentar', 'Bawa tali')
  // Ikut! vanishes while it is being answered, so the sending fails and the text has to stay.
  sandbox.back.world.remove(post.comments[0] as Post)
  await tap('Kirim')
  await screen.findByText(/Gagal melakukan posting komentar/)
  // A correction is begun, and its comment is then deleted. That must end the correction and bring
  // back Bawa tali, which the last press sends as a plain comment on the post.
  await choose('Pagi juga', 'Ubah')
  await choose('Pagi juga', 'Hapus')
  await tap('Ya')
  await tap('Kirim')
  await cardOf('Bawa tali')
  expect(post.comments.map(({ description }) => description)).toEqual(['Bawa tali'])
})

it('takes no comment where its author wants none, but a correction of an old one', async () => {
  const sandbox = await openSandbox()
  const post = write(sandbox, ['dewasa', 'Selamat pagi'], ['budi', 'Pagi jga'])
  post.author.locks.is_komentar_locked = true
  openApp('/feed-detail-page', post.key)
  await screen.findByPlaceholderText('Komentar ditutup oleh penulis')
  expect((await field()).readOnly).toBe(true)
  // The lock stops new comments, which is why the field was read-only. A correction has to open
  // the same field for writing.
  await choose('Pagi jga', 'Ubah')
  await screen.findByDisplayValue('Pagi jga')
  await fill('Kirim Komentar', 'Pagi juga')
  await tap('Edit')
  await cardOf('Pagi juga')
})

it('offers people while a name is typed, and takes the whole name', async () => {
  const { requests } = await openSandbox()
  openApp('/tweet-compose')
  const label = 'Apa yang ingin Anda posting?'
  await fill(label, 'Halo @')
  // An @ alone is not yet a search, so the message that nobody was found would be wrong here.
  expect(screen.queryByText('User tidak tersedia')).toBeNull()
  await fill(label, 'Halo @zzz')
  await screen.findByText('User tidak tersedia')
  await fill(label, 'Halo @gud')
  await tap('Guntur Wibowo@gudep')
  const text = await screen.findByLabelText<HTMLTextAreaElement>(label)
  expect(text.value).toBe('Halo @gudep')
  expect(document.activeElement).toBe(text)
  expect(requests).toContain('GET search/list-user?search=%40gud&page=1&limit=5')
})

it('offers nobody any longer once the comment is sent', async () => {
  const sandbox = await openSandbox()
  openApp('/feed-detail-page', write(sandbox, ['dewasa', 'Selamat pagi']).key)
  await fill('Kirim Komentar', 'Pagi @gud')
  // Keeps the element itself, because the list must leave the document and not merely change its
  // content.
  const offer = await screen.findByRole('button', { name: 'Guntur Wibowo@gudep' })
  await tap('Kirim')
  await waitFor(() => expect(offer.isConnected).toBe(false))
})

it('asks before a change is thrown away, and shows it everywhere once it is saved', async () => {
  const sandbox = await openSandbox()
  const post = write(sandbox, ['budi', 'Selamat pgi'])
  openApp('/feed-detail-page', post.key)
  await choose('Selamat pgi', 'Ubah')
  await fill('Isi postingan', 'Selamat pagi')
  await tap('Kembali')
  // Declining the question keeps the page and the changed text, so the next press can still save
  // it.
  await tap('Tidak')
  await tap('Edit Postingan')
  await waitFor(() => expect(screen.queryByLabelText('Isi postingan')).toBeNull())
  await cardOf('Selamat pagi')
  expect(post.description).toBe('Selamat pagi')
})

it('saves a change also for who does not wait for it, and leaves them where they are', async () => {
  const sandbox = await openSandbox()
  const post = write(sandbox, ['budi', 'Selamat pgi'])
  openApp('/edit-compose', post.key)
  await fill('Isi postingan', 'Selamat pagi')
  const answer = holdAnswers('feed')
  await tap('Edit Postingan')
  act(LoadingUtils.leave)
  await tap('Kembali')
  await tap('Ya')
  await quiet()
  // Another page is opened before the held answer is let go. A late success that simply closed the
  // topmost page would now close this one, so the test checks that it is still on top after the
  // change has been stored.
  act(() => void Nav.to('/info-page'))
  await answer()
  await waitFor(() => expect(post.description).toBe('Selamat pagi'))
  await quiet()
  expect(Nav.opened().at(-1)?.name).toBe('/info-page')
})

it('begins a change with what the post says, also when that came only at the second try', async () => {
  const sandbox = await openSandbox()
  const post = write(sandbox, ['budi', 'Selamat pagi'])
  // The feed, which is asked for ahead, would bring it.
  sandbox.back.world.posts.reverse()
  const answerAgain = loseAnswers('feed?key=')
  openApp('/edit-compose', post.key)
  const again = await screen.findByRole('button', { name: /Coba lagi/i })
  answerAgain()
  fireEvent.click(again)
  expect(await screen.findByLabelText('Isi postingan')).toHaveProperty('value', 'Selamat pagi')
})

it('leaves nothing of a blocked person on the page of a post, and not the page of their own', async () => {
  const sandbox = await openSandbox()
  const post = write(sandbox, ['dewasa', 'Selamat pagi'], ['gudep', 'Pagi'], ['kakak', 'Pagi juga'])
  openApp('/feed-detail-page', post.key)
  await choose('Pagi', 'Blokir @gudep')
  await tap('Ya')
  await screen.findByText('@gudep diblokir')
  // A string is matched against the whole text, so Pagi juga does not count as Pagi here.
  expect(screen.queryByText('Pagi')).toBeNull()
  await cardOf('Pagi juga')
  await choose('Selamat pagi', 'Blokir @dewasa')
  await tap('Ya')
  await waitFor(() => expect(screen.queryByText('Selamat pagi')).toBeNull())
  // Blocking the author of the post takes away the page itself, and the person lands on the page
  // with the tabs.
  await screen.findByRole('tab', { name: 'Beranda' })
})

it('hides the comments of blocked people, also where the back end still tells them', async () => {
  const sandbox = await openSandbox()
  const post = write(sandbox, ['dewasa', 'Selamat pagi'], ['kakak', 'Pagi juga'], ['gudep', 'Pagi'])
  const { blocked } = sandbox.back.world.accountOf('budi') as Account
  blocked.add('gudep')
  openApp('/info-page')
  await screen.findByText('Cek Pembaruan Aplikasi')
  await session().profile.certain()
  // The app has learned of the block by now, and only then does the back end forget it. From here
  // on the comments arrive unfiltered, so the app has to hide them by what it knows itself.
  blocked.clear()
  act(() => void Nav.to('/feed-detail-page', post.key))
  await cardOf('Pagi juga')
  expect(screen.queryByText('Pagi')).toBeNull()
})

it('shows the oldest comments, too, where new ones have moved them on meanwhile', async () => {
  const sandbox = await openSandbox()
  const texts = [...Array(10).keys()].map((place): Written => ['gudep', `Komentar ${place}`])
  const post = write(sandbox, ['dewasa', 'Selamat pagi'], ...texts)
  const answer = fetch
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
    const response = await answer(url, init)
    if (!url.includes('feed/comments')) return response
    const { data } = await response.json()
    return Response.json({ data: data.map((comment: object) => ({ ...comment, parentkey: post.key })) })
  })
  const { comments } = Controllers.put(FeedDetailController, post.key)
  comments.start()
  await quiet()
  // Arrives after the first load and moves the others down by one: Komentar 0 goes from index 9 to
  // 10. Loading on by places alone could then repeat a row or stop too early, so the last row must
  // still be the oldest.
  post.comments.unshift(sandbox.back.world.newPost({ author: post.author, description: 'Baru', parent: post }))
  while (comments.hasMore) await comments.loadMore()
  expect(comments.rows.at(-1)?.description).toBe('Komentar 0')
})

it('says that a post is gone which somebody has deleted meanwhile, and shows it no longer', async () => {
  const sandbox = await openSandbox()
  const post = write(sandbox, ['dewasa', 'Selamat pagi'])
  openApp('/index-page')
  await tap('Beranda', 'tab')
  const card = await cardOf('Selamat pagi')
  sandbox.back.world.remove(post)
  fireEvent.click(card)
  await screen.findByText('Postingan tidak tersedia')
  expect(screen.queryByLabelText('Kirim Komentar')).toBeNull()
  // The card in the feed has to go as well, although the post was found missing on another page.
  expect(card.isConnected).toBe(false)
})

it('speaks for the unit when its officer wants that', async () => {
  const sandbox = await openSandbox({ email: 'gudep@mervosa.test' })
  openApp('/tweet-compose')
  await tap('Pribadi')
  await tap('Gudep', 'menuitem')
  await fill('Apa yang ingin Anda posting?', 'Latihan jam tiga')
  await tap('Posting')
  await waitFor(() =>
    expect(sandbox.back.world.posts[0]).toMatchObject({ description: 'Latihan jam tiga', tweetType: 'kwartir_tweet' }),
  )
  await screen.findByText('Postingan terkirim')

  // What a fellow officer has written is the unit's, too.
  const [post] = sandbox.back.world.posts
  if (post) post.author = sandbox.back.world.accountOf('dewasa') as Account
  openApp('/edit-compose', post?.key)
  await fill('Isi postingan', 'Latihan jam empat')
  const { images = [] } = sandbox.back.world.posts.find(({ images }) => images.length) ?? {}
  // Text and pictures change after the edit page was opened. Saving must first show the other text
  // and ask, and after the consent replace the text but keep the pictures that this page never
  // saw.
  if (post) Object.assign(post, { description: 'Latihan jam lima', images })
  await tap('Edit Postingan')
  await screen.findByText('Latihan jam lima')
  expect(post?.description).toBe('Latihan jam lima')
  await tap('Ya')
  await waitFor(() => expect(post?.description).toBe('Latihan jam empat'))
  expect(post?.images).toHaveLength(images.length)
})

it('opens a shared post in place of the page that looks for it', async () => {
  const sandbox = await openSandbox()
  const post = write(sandbox, ['dewasa', 'Selamat pagi'])
  openApp('/open-deep-link-feed-page', post.key)
  await cardOf('Selamat pagi')
  await tap('Kembali')
  await screen.findByRole('tab', { name: 'Jelajah' })

  // Below it may stand what somebody is writing.
  openApp('/info-page')
  // The tabs lie beneath the info page and are hidden from the accessibility tree, so they are
  // found only with this option.
  await screen.findByRole('tab', { name: 'Jelajah', hidden: true })
  // An unknown key must remove just the page that looks for the post. What stood below it is on
  // top again, as the path shows.
  act(() => void Nav.to('/open-deep-link-feed-page', 'tidakada'))
  await screen.findByText('Data tidak ditemukan')
  await waitFor(() => expect(location.pathname).toBe('/info-page'))
})

async function openNews(email?: string) {
  const sandbox = await openSandbox({ email })
  const post = write(sandbox, ['dewasa', 'Selamat pagi'], ['gudep', 'Berita bagus'])
  shown.postKey = post.key
  openApp('/faq-page')
  await cardOf('Berita bagus')
  return post
}

it('takes reactions and comments under any page', async () => {
  const post = await openNews()
  await tap('Suka 0')
  await fill('Kirim Komentar', 'Setuju')
  await tap('Kirim')
  await tap('Komentar 2')
  expect(document.activeElement).toBe(await field())
  // An empty object matches any comment, but the array must have the same length. This asks for
  // two comments with the new one first.
  expect(post).toMatchObject({ likes: ['budi'], comments: [{ description: 'Setuju' }, {}] })
})

it('lets the guest read comments only', async () => {
  await openNews('tamu@mervosa.test')
  expect(screen.queryByLabelText('Kirim Komentar')).toBeNull()
})
