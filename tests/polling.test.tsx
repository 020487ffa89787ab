// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { polling } from '../sandbox/polling'
import { fill, openApp, tap } from './app'
import { loseAnswers, openSandbox } from './sandbox'
import { pickPhoto } from './writing'

// Takes polls through voting, ending, making, changing and deleting, against the rows the sandbox
// keeps. The tests hold on to those rows and change them while a page is open, to play other
// voters or the passing of time. What the page then sends has to fit the row as it is now, not as
// it was when the page loaded.
vi.mock('@/platform/picking', () => import('./writing'))
vi.mock('../sandbox/pictures/photos', () => import('./writing'))

async function openPolls() {
  const { back, requests } = await openSandbox()
  const { rows } = polling(back.world)
  // Gives the first poll of an author, looked up anew at each call. It throws with the uid, so
  // that a missing poll is not mistaken for a failure of the page.
  const of = (uid: string) => {
    const row = rows.find(({ post }) => post.author.uid === uid)
    if (!row) throw new Error(`${uid} has no poll`)
    return row
  }
  return { back, requests, rows, of }
}
const votesOf = (row: { pilihan: { votes: string[] }[] }) => row.pilihan.map(({ votes }) => votes.length)

it('counts one vote a person, and shows the shares that follow from it', async () => {
  const { of } = await openPolls()
  const row = of('nasional')
  // Gives the answers 0, 1 and 2 votes, three in all. "Jalan" then has 2 of 3, which is shown as
  // 67 %.
  row.pilihan = ['Sungai', 'Taman', 'Jalan'].map((answer, index) => ({
    answer,
    votes: ['a', 'b', 'c'].slice(0, index),
  }))
  openApp('/polling')
  fireEvent.click((await screen.findAllByText(row.pertanyaan)).at(-1) as HTMLElement)
  await tap('Vote Polling')
  await screen.findByText('anda belum memilih vote')
  await tap('Jalan, 67 %', 'radio')
  // The second choice replaces the first, so the vote goes to "Sungai" alone: the counts become 1,
  // 1 and 2, and its share 1 of 4, or 25 %.
  await tap('Sungai, 0 %', 'radio')
  await tap('Vote Polling')
  await screen.findByText('Berhasil vote polling')
  expect(votesOf(row)).toEqual([1, 1, 2])
  await screen.findByText('4 Orang telah mengikuti polling ini')
  screen.getByLabelText('Sungai, 25 %, pilihan Anda')
  expect(screen.queryByRole('button', { name: 'Vote Polling' })).toBeNull()
  await screen.findByRole('button', { name: 'Pemilih 4' })
  // The poll belongs to somebody else, so there is no menu to change or delete it.
  expect(screen.queryByRole('button', { name: 'Pilihan lain' })).toBeNull()
})

it('takes no vote once a poll has ended, also on a page that stays open', async () => {
  const { of } = await openPolls()
  openApp('/detail-polling', of('nasional').post.key)
  await screen.findByRole('button', { name: 'Vote Polling' })
  // Moves the clock to a second past the end. Only Date is faked: timers have to keep running, or
  // waitFor could not look again.
  vi.useFakeTimers({ now: of('nasional').ends + 1000, toFake: ['Date'] })
  // Nothing on the page changes by itself here. Coming back into view is what makes it look at the
  // clock again.
  fireEvent(document, new Event('visibilitychange'))
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Vote Polling' })).toBeNull())
  vi.useRealTimers()
})

it('counts no vote for an answer whose text has changed since it was chosen', async () => {
  const { of } = await openPolls()
  const row = of('nasional')
  row.pilihan = ['Setuju', 'Tidak setuju'].map((answer) => ({ answer, votes: [] }))
  openApp('/detail-polling', row.post.key)
  await tap('Setuju, 0 %', 'radio')
  // "Setuju" was chosen in first place, where "Tidak setuju" stands now. A vote counted by place
  // alone would go to the wrong answer.
  row.pilihan.reverse()
  await tap('Vote Polling')
  await screen.findByText(/^Data sudah berubah/)
  // The choice was dropped along with the old data, so a second tap does not send a vote nobody
  // meant.
  await tap('Vote Polling')
  await screen.findByText('anda belum memilih vote')
  expect(votesOf(row)).toEqual([0, 0])
  await tap('Setuju, 0 %', 'radio')
  // After the turn this is "Tidak setuju". A new vote changes the numbers but no text, so it must
  // not hold up the vote of this person.
  row.pilihan[0]?.votes.push('a')
  await tap('Vote Polling')
  await screen.findByText('Berhasil vote polling')
  expect(votesOf(row)).toEqual([1, 1])
})

it('says so when the person has voted elsewhere, and lets nobody vote after the end', async () => {
  const { of } = await openPolls()
  const row = of('nasional')
  openApp('/detail-polling', row.post.key)
  const [first] = await screen.findAllByRole('radio')
  fireEvent.click(first as HTMLElement)
  row.pilihan[1]?.votes.push('budi')
  await tap('Vote Polling')
  await screen.findByText('anda sudah vote polling ini')

  // Takes back the vote from elsewhere, so that the end of the poll is the only reason left for
  // not voting.
  row.pilihan[1]?.votes.pop()
  row.ends = Date.now() - 60_000
  openApp('/detail-polling', row.post.key)
  await screen.findByText('Statistik')
  await waitFor(() => expect(screen.queryByRole('radio')).toBeNull())
  expect(screen.queryByRole('button', { name: 'Vote Polling' })).toBeNull()
})

// An empty field and a zero get the same message. The limits depend on the unit, and each is
// passed by one: 25 for 24 hours, 366 for 365 days.
it.each([
  ['', 'Jam', 'Masukkan waktu berakhir'],
  ['0', 'Hari', 'Masukkan waktu berakhir'],
  ['25', 'Jam', 'Tidak boleh melebihi 24 jam'],
  ['366', 'Hari', 'Tidak boleh melebihi 365 Hari'],
])('takes no length of "%s" %s', async (count, unit, message) => {
  await openPolls()
  openApp('/add-polling')
  await tap('Custom', 'radio')
  await tap('Satuan Waktu', 'combobox')
  await tap(unit, 'option')
  await fill('Custom Waktu Berakhir', count)
  await tap('SIMPAN')
  await screen.findByText(message)
})

it('makes a poll once, with its options to the letter, and leaves its end alone when it is changed', async () => {
  const { rows, of } = await openPolls()
  openApp('/add-polling')
  await pickPhoto()
  await fill('Nama Polling', 'Jarak jelajah')
  await fill('Deskripsi Polling', 'Untuk hari Minggu,\npagi')
  await fill('Pertanyaan Polling', 'Berapa jauh?')
  // The commas matter here and in the third option: an answer must not be split at them on its way
  // to the back end.
  await fill('Pilihan 1', '1,5 km')
  await tap('SIMPAN')
  await screen.findByText('Masukkan minimal 2 pilihan')
  // The second field stays empty. It has to be left out, which makes two options rather than
  // three.
  await fill('Pilihan 3', 'Jauh, sampai pantai')
  const answerAgain = loseAnswers('/api/polling')
  await tap('SIMPAN')
  await screen.findByText(/^Koneksi terputus/)
  answerAgain()
  // The first attempt has made the poll, though its answer was lost. Sending again must lead to
  // the same poll, not to another one.
  await tap('SIMPAN')
  await waitFor(() => expect(screen.queryByRole('button', { name: 'SIMPAN' })).toBeNull())
  // Budi had a poll before this one. The new one comes ahead of it, so it is the one found.
  const row = of('budi')
  expect(rows.filter(({ pertanyaan }) => pertanyaan === 'Berapa jauh?')).toEqual([row])
  expect(row.lasts).toBe('2 hour')
  // Line breaks may arrive in either form, as forms are commonly sent with a carriage return.
  expect(row.post.description).toMatch(/^Untuk hari Minggu,\r?\npagi$/)
  expect(row.pilihan).toHaveLength(2)

  const { ends } = row
  openApp('/detail-polling', row.post.key)
  await screen.findByLabelText('Jauh, sampai pantai, 0 %')
  await tap('Pilihan lain')
  await tap('Ubah', 'menuitem')
  await fill('Pilihan 1', '2,5 km')
  await tap('SIMPAN EDIT')
  await screen.findByLabelText('2,5 km, 0 %')
  // Changing an option does not start the time anew. Only another length, as chosen below, moves
  // the end.
  expect(row.ends).toBe(ends)

  await tap('Pilihan lain')
  await tap('Ubah', 'menuitem')
  await tap('1 hari', 'radio')
  await tap('SIMPAN EDIT')
  await waitFor(() => expect(location.pathname).toBe('/detail-polling'))
  expect(row.lasts).toBe('1 day')
  expect(row.ends).toBeGreaterThan(ends)
})

it('says that a question can no longer change when the first vote came in meanwhile, and adds a picture once', async () => {
  const { of } = await openPolls()
  const row = of('budi')
  // Without votes the question can still be edited when the page opens. The vote added further
  // down comes only after the typing.
  for (const option of row.pilihan) option.votes = []
  openApp('/add-polling', row.post.key)
  await fill('Pertanyaan Polling', 'Warna apa?')
  await fill('Nama Polling', 'Warna kaus')
  row.pilihan[0]?.votes.push('gudep')
  await tap('SIMPAN EDIT')
  await screen.findByText(/Sudah ada yang memilih/)
  // The question goes back to what is stored, while the new name stays in its field and is saved
  // later on.
  expect(screen.getByLabelText('Pertanyaan Polling')).toHaveProperty('value', row.pertanyaan)
  // Kept as a number, because the post's pictures change when the page is saved.
  const { length } = row.post.images
  await tap('Tambah Gambar')
  await tap('Galeri')
  await waitFor(() => expect(screen.getAllByRole('button', { name: /^Hapus gambar/ })).toHaveLength(length + 1))
  const hear = loseAnswers('/api/polling/', undefined, 'POST')
  await tap('SIMPAN EDIT')
  await screen.findByText(/^Koneksi terputus/)
  hear()
  // The picture has arrived with the first attempt, so the second must not add it again: the count
  // goes up by one, not two.
  await tap('SIMPAN EDIT')
  await waitFor(() => expect(screen.queryByRole('button', { name: 'SIMPAN EDIT' })).toBeNull())
  expect(row.post).toMatchObject({ detail: { title: 'Warna kaus' }, images: { length: length + 1 } })
})

it('keeps question and length as they are once somebody has answered, and deletes it when asked to', async () => {
  const { of } = await openPolls()
  const row = of('budi')
  // An end of 0 is long past and does not fit 12 days, so saving has to work it out from the
  // length.
  Object.assign(row, { lasts: '12 day', ends: 0 })
  openApp('/polling')
  await tap('Poll Saya')
  fireEvent.click(await screen.findByText('Warna kaus lapangan angkatan baru'))
  await tap('Pilihan lain')
  await tap('Ubah', 'menuitem')
  await tap('Hapus Pilihan 1')
  await screen.findByText('Perubahan tidak dapat dilakukan')
  expect((await screen.findByLabelText('Pertanyaan Polling')).hasAttribute('readonly')).toBe(true)
  expect(screen.getByLabelText('Custom Waktu Berakhir')).toHaveProperty('value', '12')
  await fill('Nama Polling', 'Warna kaus')
  const votes = votesOf(row)
  await tap('SIMPAN EDIT')
  await waitFor(() => expect(row.post.detail?.title).toBe('Warna kaus'))
  expect(votesOf(row)).toEqual(votes)
  // Counted from when the poll was made, not from the change: 12 days of 24 hours are
  // 1,036,800,000 milliseconds.
  expect(row.ends).toBe(row.post.createdAt + 12 * 24 * 3_600_000)

  await tap('Pilihan lain')
  await tap('Ubah', 'menuitem')
  await tap('2 Jam', 'radio')
  // The custom length takes over the unit of the choice before it. After "2 Jam" the 5 means
  // hours, although the poll was in days.
  await tap('Custom', 'radio')
  await fill('Custom Waktu Berakhir', '5')
  await tap('SIMPAN EDIT')
  await waitFor(() => expect(row.lasts).toBe('5 hour'))
  // The menu used next is on the detail page, so the way back from the form has to be finished
  // first.
  await waitFor(() => expect(location.pathname).toBe('/detail-polling'))

  await tap('Pilihan lain')
  await tap('Hapus', 'menuitem')
  await screen.findByText('Yakin ingin menghapus polling ini ?')
  await tap('Ya')
  await screen.findByText('Belum Terdapat Polling')
})
