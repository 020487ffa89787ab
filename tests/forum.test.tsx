// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { chooseFirst, fill, openApp, tap } from './app'
import { loseAnswers, openSandbox } from './sandbox'
import { pickPhoto } from './writing'

// Vitest hoists these calls above the imports, so the app pages loaded through './app' already get
// './writing' in place of the three modules. That one module therefore has to export what is read
// from any of them.
vi.mock('@/platform/html_input', () => import('./writing'))
vi.mock('@/platform/picking', () => import('./writing'))
vi.mock('../sandbox/pictures/photos', () => import('./writing'))

const TITLE = 'Sepatu basah, lalu apa?'

async function openForum(uid = 'budi') {
  const { back, requests } = await openSandbox({ email: `${uid}@mervosa.test` })
  const { world } = back
  // Filters anew on every call, so a thread that is saved after the page has opened is found too,
  // in the order of world.posts.
  const threads = () => world.posts.filter(({ tweetType }) => tweetType === 'thread_forum')
  return { world, back, requests, threads }
}
async function chooseKategori(name: string) {
  await tap('Kategori', 'combobox')
  await tap(`• ${name}`)
}

it('begins a thread once, in the name of the own unit, and keeps what was written when a save fails', async () => {
  const { world, back, threads } = await openForum()
  openApp('/forum')
  await tap('Forum')
  // Saving the empty form brings up four messages. The first is awaited and the others are read at
  // once, so they have to appear together.
  await tap('Simpan')
  await screen.findByText('Judul tidak boleh kosong')
  screen.getByText('Kategori tidak boleh kosong')
  screen.getByText('Pilih Thumbnail terlebih dahulu')
  screen.getByText('Isi deskripsi terlebih dahulu')

  await fill('Judul', TITLE)
  await chooseKategori('Penjelajahan')
  await pickPhoto()
  await fill('Deskripsi', '<p>Koran, atau<br>nasi?</p>')
  // Three saves follow: one refused, one whose answer is lost, one that goes through. Nothing is
  // typed again in between, so the last can succeed only if the form has kept its fields.
  back.switches.failure = 'error'
  await tap('Simpan')
  await screen.findByText(/^Gagal Menyimpan Forum/)
  back.switches.failure = 'none'
  const answerAgain = loseAnswers('tweet/addthread')
  await tap('Simpan')
  await screen.findByText(/^Koneksi terputus/)
  answerAgain()
  await tap('Simpan')

  fireEvent.click(await screen.findByText(TITLE))
  await screen.findByText('Forum Kategori Penjelajahan')
  const [thread, other] = threads()
  // The new thread stands first. Had the lost save and its repetition each made a thread, the
  // second one would bear the same title.
  expect(other?.detail?.title).not.toBe(TITLE)
  expect(thread).toMatchObject({
    description: TITLE,
    detail: {
      descriptionForum: '<p>Koran, atau<br>nasi?</p>',
      idTingkatanWilayah: '5',
      idWilayah: `${world.accountOf('budi')?.member?.body.sekolahId}`,
    },
  })
})

it('lets its author change a thread and delete it, and others report it', async () => {
  const { world, threads } = await openForum()
  const [thread, second] = threads()
  if (!thread || !second) throw new Error('There are no threads')
  // The author is changed in the sandbox data before the app opens, because the page offers 'Ubah'
  // and 'Hapus' according to what it loads.
  thread.author = world.accountOf('budi') as never
  openApp('/forum')
  fireEvent.click(await screen.findByText(`${thread.detail?.title}`))
  await screen.findByText(/^Dibuat oleh/)
  await chooseFirst('Ubah')
  await fill('Judul', TITLE)
  await tap('Simpan')
  await waitFor(() => expect(thread).toMatchObject({ description: TITLE, detail: { idTingkatanWilayah: '5' } }))
  // The title stands in two places after the change, and both have to show it. Once it is deleted,
  // queryByText throws while two are left, so the wait below lasts until both are gone.
  await waitFor(() => expect(screen.getAllByText(TITLE)).toHaveLength(2))

  await chooseFirst('Hapus')
  await tap('Ya')
  await waitFor(() => expect(screen.queryByText(TITLE)).toBeNull())
  await waitFor(() => expect(location.pathname).toBe('/forum'))

  fireEvent.click(await screen.findByText(`${second.detail?.title}`))
  const [other] = await screen.findAllByRole('button', { name: 'Pilihan lain' })
  fireEvent.click(other as HTMLElement)
  await screen.findByRole('menuitem', { name: 'Laporkan' })
  // 'Laporkan' has been found by now, so the menu is open and the absence of 'Hapus' means
  // something.
  expect(screen.queryByRole('menuitem', { name: 'Hapus' })).toBeNull()
})

it('orders the threads by the tab, and shows them to people without an account', async () => {
  const { requests } = await openForum('tamu')
  openApp('/forum')
  await tap('Populer', 'tab')
  // On an array toContain compares whole entries, so the order of the parameters and the empty
  // ones count as well.
  await waitFor(() =>
    expect(requests).toContain('GET tweet/listthread?page=1&limit=5&idCategories=&kategory=populer&search='),
  )
})
