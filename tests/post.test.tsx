// @vitest-environment jsdom
import { fireEvent, screen, waitFor, within } from '@testing-library/react'
import { expect, it } from 'vitest'
import type { Account } from '../sandbox/world'
import { fill, openApp, tap } from './app'
import { openSandbox } from './sandbox'

type Sandbox = Awaited<ReturnType<typeof openSandbox>>

type Written = [uid: string, description: string]

/** A post with these comments, the last one on top. */
function write({ back: { world } }: Sandbox, [author, description]: Written, ...comments: Written[]) {
  const by = (uid: string) => world.accounts.find((account) => account.uid === uid) as Account
  const post = world.newPost({ author: by(author), description })
  world.posts.unshift(post)
  for (const [uid, text] of comments) {
    post.comments.unshift(world.newPost({ author: by(uid), description: text, parent: post }))
  }
  return post
}
const cardOf = async (text: string) =>
  (await screen.findByText(text, { ignore: 'textarea' })).closest('article') as HTMLElement
const press = (card: HTMLElement, name: string) => fireEvent.click(within(card).getByRole('button', { name }))
const field = () => screen.findByLabelText<HTMLTextAreaElement>('Kirim Komentar')
async function choose(text: string, entry: string) {
  press(await cardOf(text), 'Pilihan lain')
  await tap(entry, 'menuitem')
}

it('keeps a comment that did not arrive, and sends it once when it is tried again', async () => {
  const sandbox = await openSandbox()
  const post = write(sandbox, ['dewasa', 'Selamat pagi'])
  openApp('/feed-detail-comment-page', post.key)
  await screen.findByText('Tidak ada komentar')
  await fill('Kirim Komentar', 'Pagi juga')
  sandbox.back.switches.failure = 'cut'
  await tap('Kirim')
  await screen.findByText(/Gagal melakukan posting komentar/)
  expect((await field()).value).toBe('Pagi juga')

  sandbox.back.switches.failure = 'none'
  const button = screen.getByRole('button', { name: 'Kirim' })
  fireEvent.click(button)
  fireEvent.click(button)
  await cardOf('Pagi juga')
  expect(post.comments.map(({ description }) => description)).toEqual(['Pagi juga'])
  expect((await field()).value).toBe('')
})

it('puts an answer under its comment, also one to another answer', async () => {
  const sandbox = await openSandbox()
  const post = write(sandbox, ['dewasa', 'Selamat pagi'], ['gudep', 'Ikut!'])
  openApp('/feed-detail-page', post.key)
  press(await cardOf('Ikut!'), 'Komentar')
  await fill('Kirim Komentar', 'Saya juga')
  await tap('Kirim')
  press(await cardOf('Saya juga'), 'Komentar')
  expect((await field()).value).toBe('@gudep')
  await fill('Kirim Komentar', 'Asyik')
  await tap('Kirim')
  await cardOf('Asyik')
  expect(post.comments[0]?.comments.map(({ description }) => description)).toEqual(['Asyik', 'Saya juga'])
})

it('changes and deletes a comment, and gives back what was being written before', async () => {
  const sandbox = await openSandbox()
  const post = write(sandbox, ['dewasa', 'Selamat pagi'], ['budi', 'Pagi jga'])
  openApp('/feed-detail-page', post.key)
  await cardOf('Pagi jga')
  await fill('Kirim Komentar', 'Setengah jadi')
  await choose('Pagi jga', 'Ubah')
  await fill('Kirim Komentar', 'Pagi juga')
  await tap('Edit')
  await cardOf('Pagi juga')
  expect((await field()).value).toBe('Setengah jadi')
  expect(post.comments[0]?.description).toBe('Pagi juga')

  await choose('Pagi juga', 'Hapus')
  await screen.findByText('Tidak ada komentar')
  expect(post.comments).toEqual([])
})

it('offers people while a name is typed, and takes the whole name', async () => {
  const { requests } = await openSandbox()
  openApp('/tweet-compose')
  const label = 'Apa yang ingin Anda posting?'
  await fill(label, 'Halo @')
  expect(screen.queryByText('User tidak tersedia')).toBeNull()
  await fill(label, 'Halo @zzz')
  await screen.findByText('User tidak tersedia')
  await fill(label, 'Halo @gud')
  await tap('Guntur Wibowo@gudep')
  expect((await screen.findByLabelText<HTMLTextAreaElement>(label)).value).toBe('Halo @gudep')
  expect(requests).toContain('GET search/list-user?search=%40gud&page=1&limit=5')
})

it('asks before a change is thrown away, and shows it everywhere once it is saved', async () => {
  const sandbox = await openSandbox()
  const post = write(sandbox, ['budi', 'Selamat pgi'])
  openApp('/feed-detail-page', post.key)
  await choose('Selamat pgi', 'Ubah')
  await fill('Isi postingan', 'Selamat pagi')
  await tap('Kembali')
  await tap('Tidak')
  await tap('Edit Postingan')
  await waitFor(() => expect(screen.queryByLabelText('Isi postingan')).toBeNull())
  await cardOf('Selamat pagi')
  expect(post.description).toBe('Selamat pagi')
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
})

it('opens a shared post in place of the page that looks for it', async () => {
  const sandbox = await openSandbox()
  const post = write(sandbox, ['dewasa', 'Selamat pagi'])
  openApp('/open-deep-link-feed-page', post.key)
  await cardOf('Selamat pagi')
  await tap('Kembali')
  await screen.findByRole('tab', { name: 'Jelajah' })

  openApp('/open-deep-link-feed-page', 'tidakada')
  await screen.findByText('Data tidak ditemukan')
  await screen.findByRole('tab', { name: 'Jelajah' })
})
