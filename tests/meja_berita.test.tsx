// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { naskah } from '../sandbox/data/naskah'
import { called, chooseFirst, fill, openApp, tap } from './app'
import { loseAnswers, openSandbox } from './sandbox'
import { pickPhoto } from './writing'

// One helper module takes the place of the editor, the picker and the photos, and pickPhoto comes
// from it too. That lets the tests write an article without a real editor or gallery.
vi.mock('@/platform/html_input', () => import('./writing'))
vi.mock('@/platform/picking', () => import('./writing'))
vi.mock('../sandbox/pictures/photos', () => import('./writing'))

/**
 * The commas are there to be kept: articles are looked up by their whole title, so a title cut at
 * a comma would not be found.
 */
const TITLE = 'Jembatan bambu, 1,5 meter'

/**
 * Signs in as the given account and hands out the live data of the sandbox. The rows are searched
 * at each call, so find also sees articles made after the desk was opened, and it throws with the
 * title when there is none.
 */
async function openDesk(uid: string) {
  const { back, requests } = await openSandbox({ email: `${uid}@mervosa.test` })
  const { world } = back
  const { rows } = naskah(world)
  const find = (title: string) => {
    const row = rows.find((row) => row.title === title)
    if (!row) throw new Error(`No article "${title}"`)
    return row
  }
  return { world, back, requests, rows, find }
}
/**
 * The labels differ between forms: the defaults fit the news desk, while the form of a
 * headquarters calls its fields Judul and Deskripsi.
 */
async function write(title = 'Judul Berita', text = 'Konten Berita') {
  await pickPhoto()
  await fill(title, TITLE)
  await fill(text, '<p>Kuat, dan<br>indah</p>')
}
const confirm = () => tap('Konfirmasi')
const page = () => location.pathname
async function seeItSaved() {
  await screen.findByText('Berhasil menyimpan berita')
  await waitFor(() => expect(page()).not.toBe('/add-berita-page'))
}

// Status 0 is a draft, 2 waits for approval and 1 is approved. A member's article has to wait,
// while the national account's is approved at once. Approval alone does not bring it to the
// readers; that takes the switch of the app.
it.each([
  { uid: 'budi', button: 'Draf', switches: [], status: 0, isRead: false, isWarta: false },
  { uid: 'budi', button: 'Simpan', switches: [], status: 2, isRead: false, isWarta: false },
  // The portal follows the app: its switch does nothing alone.
  { uid: 'nasional', button: 'Simpan', switches: ['Warta Vantrel'], status: 1, isRead: false, isWarta: false },
  {
    uid: 'nasional',
    button: 'Simpan',
    switches: ['Mervosa Dolvek', 'Warta Vantrel'],
    status: 1,
    isRead: true,
    isWarta: true,
  },
])(
  'saves what $uid writes with "$button" and $switches',
  async ({ uid, button, switches, status, isRead, isWarta }) => {
    const { world, find } = await openDesk(uid)
    openApp('/add-berita-page')
    await write()
    for (const name of switches) await tap(name, 'switch')
    await tap(button)
    await confirm()
    await seeItSaved()
    const row = find(TITLE)
    expect(row).toMatchObject({ status, isWarta, details: '<p>Kuat, dan<br>indah</p>' })
    // The list world.berita holds what readers can see, apart from the status of the article.
    expect(world.berita.includes(row)).toBe(isRead)
    // The leader is notified only when there is something to decide, so not for drafts or for
    // articles approved at once.
    const asked = world.noticesOf(world.accountOf('gudep') as never).some(({ key }) => key === `${row.id}`)
    expect(asked).toBe(status === 2)
  },
)

it('says what is missing, keeps what was written when a save fails, and never makes the article twice', async () => {
  const { back, rows, find } = await openDesk('budi')
  openApp('/add-berita-page')
  await tap('Simpan')
  await screen.findByText('Upload thumbnail terlebih dahulu')
  screen.getByText('Form tidak boleh kosong')
  screen.getByText('Isi konten berita terlebih dahulu')

  await write()
  // Another article already has this title, so the back end refuses it and the form must stay open
  // with everything else still filled in.
  await fill('Judul Berita', 'Sarapan terenak di dunia')
  await tap('Simpan')
  await confirm()
  await screen.findByText('Judul berita telah digunakan')
  await tap('Tutup')
  // From here every save fails in the back end. Only the title is filled in again, so the later
  // success proves that the text and photo were kept.
  back.switches.failure = 'error'
  await fill('Judul Berita', TITLE)
  await tap('Simpan')
  await confirm()
  await screen.findByText('Terjadi gangguan jaringan, coba lagi beberapa saat.')
  await tap('Tutup')

  back.switches.failure = 'none'
  // The article is made, but the app never hears of it. Saving again must therefore change that
  // same article, which is why exactly one row is expected, with the draft status of the second
  // save.
  const answerAgain = loseAnswers('v2/article/create')
  await tap('Simpan')
  await confirm()
  await screen.findByText(/^Koneksi terputus/)
  answerAgain()
  await tap('Draf')
  await confirm()
  await seeItSaved()
  expect(rows.filter(({ title }) => title === TITLE)).toHaveLength(1)
  expect(find(TITLE).status).toBe(0)
})

it('leaves an article with its readers, and on its level, whoever corrects it', async () => {
  const { world, find } = await openDesk('budi')
  const row = find('Catatan dari kemah pertama saya')
  const categories = [{ id: 3, name: 'Kwarcab' }]
  // Puts the article on a level that its author could not choose and among the published ones, so
  // that the save has something it could wrongly reset.
  row.categories = categories
  world.berita.unshift(row)
  openApp('/detail-manage-berita-page', { id: row.id, category: 'MyBerita' } as never)
  await tap('Pilihan lain')
  await tap('Ubah', 'menuitem')
  await tap('Draf')
  await confirm()
  await seeItSaved()
  expect(row.status).toBe(0)
  // The status turns to draft, yet readers keep the article: correcting it does not withdraw it.
  expect(world.berita).toContain(row)
  expect(row.categories).toEqual(categories)
})

it('shows a draft to nobody who types its number, and offers to change nothing', async () => {
  const { world, find } = await openDesk('budi')
  const draft = find('Pelatihan P3K bersama puskesmas')
  const arg = { id: draft.id, category: 'RekapBerita' } as never
  openApp('/detail-manage-berita-page', arg)
  await screen.findByText('Anda tidak memiliki akses')
  // Once published, the same article may be read by its number, but the menu for changing it must
  // still be absent.
  world.berita.unshift(draft)
  openApp('/detail-manage-berita-page', arg)
  await screen.findByText(draft.title)
  expect(screen.queryByRole('button', { name: 'Pilihan lain' })).toBeNull()
})

it('leads a leader from the notification to the decision, and tells the author', async () => {
  const { world, find } = await openDesk('gudep')
  const row = find('Regu Elang merawat taman depan sekolah')
  // Dated now, so that the request is the newest, as the first entry found is the one opened.
  row.post.createdAt = Date.now()
  openApp('/notification-page')
  const [entry] = await screen.findAllByText('Permintaan persetujuan penerbitan berita')
  fireEvent.click(entry as HTMLElement)
  await tap('Setujui')
  await confirm()
  await screen.findByText('Berita berhasil disetujui')
  // Waits for the page to show the decision, so that it cannot be made twice.
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Setujui' })).toBeNull())
  await tap('Tutup')
  await tap('Status')
  await screen.findByText('Disetujui oleh Guntur Wibowo')
  expect(row.status).toBe(1)
  // The first notice of the author must be the one about this article, with its number as text in
  // the key.
  const [told] = world.noticesOf(row.post.author)
  expect(told).toMatchObject({ kind: 'REQUEST_BERITA_APPROVED', key: `${row.id}` })
})

it('publishes here, then on the portal, and takes both back at once', async () => {
  const { world, find } = await openDesk('nasional')
  const row = find('Lomba Tingkat Regu dibuka bulan depan')
  openApp('/manage-berita-page')
  await tap('Rekap Berita', 'tab')
  fireEvent.click(await screen.findByText(row.title))
  // A function, because the values have to be read anew after each step.
  const state = () => [world.berita.includes(row), row.isWarta]
  // The steps depend on their order. The app comes first, then the portal, and switching the app
  // off again also withdraws the article from the portal.
  for (const [place, answer, expected] of [
    ['Mervosa Dolvek', 'Berita berhasil diterbitkan', [true, false]],
    ['Warta Vantrel', 'Berita berhasil diterbitkan', [true, true]],
    ['Mervosa Dolvek', 'Penerbitan dibatalkan', [false, false]],
  ] as const) {
    await tap(place, 'switch')
    await confirm()
    await screen.findByText(answer)
    // The first two steps end with the same words, so the message must be closed or the next wait
    // would find the old one.
    await tap('Tutup')
    expect(state()).toEqual(expected)
  }
  await tap('Pilihan lain')
  await tap('Hapus', 'menuitem')
  await confirm()
  await waitFor(() => expect(page()).toBe('/manage-berita-page'))
  // Being back on the list is not enough; it must also have dropped the deleted article.
  await waitFor(() => expect(screen.queryByText(row.title)).toBeNull())
})

it('asks a board for all that it decides on, and shows the articles of its own unit', async () => {
  const { requests, world } = await openDesk('gudep')
  openApp('/manage-berita-page')
  await tap('Persetujuan', 'tab')
  await screen.findByText('Pelatihan P3K bersama puskesmas')
  expect(screen.queryByRole('tab', { name: 'Rekap Berita' })).toBeNull()
  const unit = world.accountOf('gudep')?.member?.body.sekolahId
  const asked = (list: string) => requests.filter((request) => request.includes(`list/${list}`))[0]
  // The two lists name the unit differently. The unit's own list is narrowed by sekolah_id, while
  // the list for approval leaves id_sekolah without a value and so covers all that the board
  // decides on.
  expect(asked('kwartir')).toContain(`&sekolah_id=${unit}&`)
  expect(asked('persetujuan')).toContain('&id_sekolah=&')
})

it('lets the editors of a headquarters publish its news at once; nobody else sees their drafts', async () => {
  const { world, find } = await openDesk('kwarcab')
  const body = `${world.accountOf('kwarcab')?.member?.body.sekolahId}`
  openApp('/list-berita-kwarcab-page', body)
  await tap('Buat Berita')
  await write('Judul', 'Deskripsi')
  await tap('Simpan')
  await screen.findByText(TITLE)
  // The level is set by the page the article was written on; nobody chooses it in this form.
  expect(find(TITLE).categories[0]).toEqual({ id: 3, name: 'Kwarcab' })
  // The draft mark may appear more than once, so it is enough that there is one.
  screen.getAllByText('Draft')
  fireEvent.click(screen.getByText(TITLE))
  await screen.findByText('Draf')
  // Saved on the news desk, it would wait for somebody's approval.
  expect(screen.queryByRole('button', { name: 'Pilihan lain' })).toBeNull()
  await tap('Kembali')

  // The first menu belongs to the article just written, as it stands at the top of the list.
  const [menu] = await screen.findAllByRole('button', { name: called('Pilihan lain') })
  fireEvent.click(menu as HTMLElement)
  await tap('Ubah', 'menuitem')
  await tap('Publish', 'switch')
  await tap('Simpan')
  // Publishing puts it straight into the readers' list, with no approval in between.
  await waitFor(() => expect(world.berita).toContain(find(TITLE)))
  await chooseFirst('Hapus')
  await tap('Ya')
  await waitFor(() => expect(screen.queryByText(TITLE)).toBeNull())
})

it('asks once to notify everybody of an article whose answer was lost', async () => {
  await openDesk('kwarcab')
  // The spy passes each call on, so the sandbox still answers while the requests are recorded.
  const sent = vi.spyOn(globalThis, 'fetch')
  openApp('/form-berita-page')
  await write('Judul', 'Deskripsi')
  await tap('Publish', 'switch')
  await tap('Kirim Notifikasi', 'switch')
  const answerAgain = loseAnswers('article/create')
  await tap('Simpan')
  await screen.findByText(/^Koneksi terputus/)
  answerAgain()
  await tap('Simpan')
  await waitFor(() => expect(page()).not.toBe('/form-berita-page'))
  // Other requests give false or null here and are filtered out, while the text '0' counts as true
  // and stays. The first save asks for the notification and the repeated one does not, although
  // its switch is still on.
  const asked = sent.mock.calls.map(([, init]) => init?.body instanceof FormData && init.body.get('is_send_notif'))
  expect(asked.filter(Boolean)).toEqual(['1', '0'])
})

it('leaves an article as it is that a leader has approved while its author was writing', async () => {
  const { find } = await openDesk('budi')
  const row = find('Regu Elang merawat taman depan sekolah')
  openApp('/add-berita-page', row.id)
  await fill('Judul Berita', TITLE)
  // The leader's approval arrives while the form is open, so the form still believes the article
  // may be changed. The back end has to refuse the save, and the old title must remain.
  row.status = 1
  await tap('Simpan')
  await confirm()
  await screen.findByText(/^Berita ini sudah disetujui/)
  expect(row.title).not.toBe(TITLE)
})

it('shows that an article has been approved to the author who comes to change it', async () => {
  const { find } = await openDesk('budi')
  const row = find('Regu Elang merawat taman depan sekolah')
  openApp('/manage-berita-page')
  fireEvent.click(await screen.findByText(row.title))
  // The list and the opened article are both still mounted, and each shows the status once.
  await waitFor(() => expect(screen.getAllByText('Dalam Proses')).toHaveLength(2))
  row.status = 1
  await chooseFirst('Ubah')
  await screen.findByText(/^Berita ini sudah disetujui/)
  // Trying again could not help here, so the page offers neither that nor a way to save.
  expect(screen.queryByRole('button', { name: 'Coba lagi' })).toBeNull()
  expect(screen.queryByRole('button', { name: 'Simpan' })).toBeNull()
  // Each step back must renew the page it returns to: first the article loses its old status,
  // leaving the one in the list, then the list loses it too.
  for (const left of [1, 0]) {
    await tap('Kembali')
    await waitFor(() => expect(screen.queryAllByText('Dalam Proses')).toHaveLength(left))
  }
})
