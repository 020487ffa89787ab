// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { teleponIn } from '@/modules/giat_vantrel/controllers/giat_bantuan_controller'
import type { Acara } from '@/modules/giat_vantrel/models/acara_model'
import { Controllers } from '@/state/registry'
import { acaraOf } from '../sandbox/data/acara'
import { kegiatan } from '../sandbox/data/kegiatan'
import type { World } from '../sandbox/world'
import { chooseFirst, fill, openApp, tap } from './app'
import { loseAnswers, openSandboxAs, signInAs } from './sandbox'

// Checks the participant and emergency contact pages of an event against a sandbox back end, and
// the function that picks a number to dial out of free text. Most page tests take an event from
// the sandbox by the level of its organiser and open the page with it. They then compare the
// screen with the requests that were recorded or with the rows that the sandbox holds. Lost
// answers show which parts of a page must survive a failure and what a second try loads or saves.
vi.mock('@/platform/sound')

/**
 * Takes the first event whose organiser has the given level and shapes it as the argument of a
 * page. Only 'dolvek' is respelled, to 'Dolvek'; 'kwarda' and 'kwarcab' pass as they are. Without
 * such an event the id is 0.
 */
const organise = (world: World, level: string): Acara => {
  const event = kegiatan(world).rows.find(({ penyelenggara }) => penyelenggara.level === level)
  return { id: event?.id ?? 0, nama: '', tingkatan: level === 'dolvek' ? 'Dolvek' : level, isAdmin: undefined }
}

it('narrows the contingents of an event to a region, and says who has paid', async () => {
  const { back, requests } = await openSandboxAs('nasional')
  const acara = organise(back.world, 'dolvek')
  const { peserta } = acaraOf(back.world, kegiatan(back.world).find(acara.id))
  openApp('/giat-peserta', acara)
  await screen.findByText('9600 / 10000')
  await tap('Kwarda', 'combobox')
  await tap('Kwarda Riau', 'option')
  await waitFor(() => expect(screen.queryByText('Kwarda Aceh')).toBeNull())
  // The list is asked for more than once, so only the latest request has to carry the region.
  expect(requests.filter((request) => request.includes('list-kontingen-giat')).at(-1)).toMatch(/&kwartir_id=\d+&/)

  await tap(/Kwarda Riau.*Detail/)
  // Somebody of the chosen region whose isDisetujui is false; the page must call that 'Belum
  // Lunas'.
  const [owing] = peserta.filter(({ kontingen, isDisetujui }) => kontingen.body.name === 'Kwarda Riau' && !isDisetujui)
  fireEvent.change((await screen.findAllByRole('searchbox')).at(-1) as HTMLElement, {
    target: { value: owing?.nama },
  })
  await tap(new RegExp(`${owing?.nama}.*${owing?.nta}`))
  await screen.findByText('Belum Lunas')
  // The browser remembers addresses.
  expect(location.search).toBe('?arg=')
})

// A kwarda asks for its regions by id, and a kwarcab does not ask at all. The answers of that path
// are lost in both cases, and the totals must appear all the same.
it.each([
  { level: 'kwarda', asked: /^GET tms\/pelatihan\/ref\/list-kwarcab\/\d+$/ },
  { level: 'kwarcab', asked: undefined },
])('shows the contingents of a $level whatever becomes of its list of regions', async ({ level, asked }) => {
  const { back, requests } = await openSandboxAs(level)
  loseAnswers('tms/pelatihan')
  openApp('/giat-peserta', organise(back.world, level))
  await screen.findAllByText(/^Total : \d/)
  const regions = requests.filter((request) => request.includes('tms/pelatihan'))
  if (asked) expect(regions[0]).toMatch(asked)
  else expect(regions).toEqual([])
})

it('loads all that has failed as soon as a list is tried again', async () => {
  const { back } = await openSandboxAs('nasional')
  const answerAgain = loseAnswers('-giat/')
  openApp('/giat-peserta', organise(back.world, 'dolvek'))
  // Two parts of the page fail, each with its own button. One tap on either must bring back both
  // the count and the list.
  await waitFor(() => expect(screen.getAllByText('Coba lagi')).toHaveLength(2))
  answerAgain()
  await tap('Coba lagi')
  await screen.findByText('9600 / 10000')
  await screen.findByText('Kwarda Aceh')
})

// Digits are joined until something ends the number: a slash, a spaced hyphen, or a word. Brackets
// count when they hold an area code, as in '(022) 123' or '+62 (21)', but not in '118 (24 jam)'.
// After +62 the domestic zero goes, so '+62 (0) 812 3456' gives '+628123456'. A leading 62 gains
// its plus in '62812 3456 7890', but not in '620 8123'. The 3 in 'HT kanal 3' is no number to
// dial.
it.each([
  ['0812-3456-7890 / 0813 1111 2222 (Budi)', '081234567890'],
  ['(022) 123\u20114567 ext. 5', '0221234567'],
  ['+62 (0) 812 3456', '+628123456'],
  ['(+62) 812 3456 7890', '+6281234567890'],
  ['+62 0812-3456-7890', '+6281234567890'],
  ['62812 3456 7890', '+6281234567890'],
  ['620 8123', '6208123'],
  ['112', '112'],
  ['118 (24 jam)', '118'],
  ['0812-3456-7890 (24 jam)', '081234567890'],
  ['+62 (21) 123 4567', '+62211234567'],
  ['0812 3456 0890 - 0813 1111 2222', '081234560890'],
  ['HT kanal 3', undefined],
])('dials the first number in "%s"', (nomor, telepon) => expect(teleponIn(nomor)).toBe(telepon))

it('keeps the emergency contacts of an event, and calls them', async () => {
  const { back } = await openSandboxAs('nasional')
  const acara = organise(back.world, 'dolvek')
  const { bantuan } = kegiatan(back.world).find(acara.id)
  const before = bantuan.length
  openApp('/giat-bantuan', acara)
  await tap('Tambah Nomor Darurat')
  await fill('Nama Darurat', 'Ambulans')
  // Stored as '+6281234567890': the bracketed zero is dropped, and so is the second number after
  // the slash.
  await fill('Nomor Darurat', '+62 (0)812-3456-7890 / 0813-1111-2222')
  await fill('Deskripsi Darurat', 'Gerbang timur')
  const answerAgain = loseAnswers('giat/created-nomor-darurat')
  await tap('Simpan')
  await screen.findByText(/Koneksi terputus/)
  answerAgain()
  // The first save has arrived without an answer. The second must change that contact, not add
  // another, so one row is left with the later description.
  await fill('Deskripsi Darurat', 'Gerbang barat')
  await tap('Simpan')
  await screen.findByText('Nomor Darurat Disimpan')
  await tap('Tutup')
  expect(bantuan).toHaveLength(before + 1)
  expect(bantuan[0]).toMatchObject({ nomor: '+6281234567890', deskripsi: 'Gerbang barat' })

  const open = vi.spyOn(window, 'open').mockReturnValue(null)
  await tap('Telepon Ambulans')
  await waitFor(() => expect(open.mock.calls[0]?.[0]).toBe('tel:+6281234567890'))

  await tap('Ubah')
  await chooseFirst('Hapus')
  await tap('Ya')
  await waitFor(() => expect(screen.queryByText('Ambulans')).toBeNull())
  expect(bantuan).toHaveLength(before)

  Controllers.endSession()
  await signInAs('budi@mervosa.test')
  // An isAdmin in the argument gives no rights: an ordinary member still finds no button to add or
  // change.
  openApp('/giat-bantuan', { ...acara, isAdmin: true })
  // Waiting for the call buttons first makes sure that the list is there before the others are
  // found missing.
  await screen.findAllByRole('button', { name: /^Telepon/ })
  expect(screen.queryByRole('button', { name: /Ubah|Tambah/ })).toBeNull()
})
