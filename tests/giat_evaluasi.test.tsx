// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { withAddress } from '@/platform/files.web'
import * as picking from '@/platform/picking'
import { Controllers } from '@/state/registry'
import { evaluasi } from '../sandbox/data/evaluasi'
import { chooseFirst, fill, openApp, tap } from './app'
import { loseAnswers, openSandbox, openSandboxAs, signInAs } from './sandbox'

// Drives the evaluation page of an activity through the app against a sandbox back end, and checks
// both what the screen says and what the sandbox then holds. The rows taken from the sandbox world
// are the ones it works on, so a test can read results there or change them as somebody else
// would. Answers are lost on purpose between two tries, to show that a repeated save or reply is
// stored once. The second test ends one session and goes on in another over the same world.
vi.mock('@/platform/picking')
vi.mock('@/platform/sound')

const acara = { id: 1, nama: '', tingkatan: 'Dolvek', isAdmin: undefined }

it('takes the evaluation of an activity once, and keeps its activity and picture when it is changed', async () => {
  // jsdom has no URL.createObjectURL, so the picked picture gets a fixed address.
  URL.createObjectURL = () => 'blob:1'
  vi.mocked(picking.chooseImages).mockResolvedValue([{ uri: 'x', width: 9, height: 9 }])
  vi.mocked(picking.shrinkImage).mockImplementation(async () => withAddress(new File(['foto'], 'foto.png')))
  const { back } = await openSandbox()
  const { rows } = evaluasi(back.world)
  // Taken as a number now, because rows itself grows with the save.
  const before = rows.length
  openApp('/giat-evaluasi', { acara, type: 'giat-vantrel' })
  await tap('Tambah Evaluasi')
  await tap('Simpan')
  for (const text of ['Pilih giat terlebih dahulu', 'Masukan tidak boleh kosong', 'Skor tidak boleh kosong'])
    await screen.findByText(text)

  await tap('Giat', 'combobox')
  const [giat] = await screen.findAllByRole('option')
  fireEvent.click(giat as HTMLElement)
  await fill('Beri Masukan', 'Talinya kurang')
  fireEvent.click(await screen.findByText('Pilih gambar dari galeri Anda'))
  await tap('Galeri')
  await screen.findByRole('button', { name: /^Hapus gambar/ })
  await tap('2, Kurang', 'radio')
  // The back end still stores what it is sent while its answer is lost, so the second Simpan
  // repeats a save that has already worked. The count below must rise by one, not two.
  const answerAgain = loseAnswers('giat/created-evaluasi')
  await tap('Simpan')
  await screen.findByText(/Koneksi terputus/)
  answerAgain()
  await tap('Simpan')
  await screen.findByText('Evaluasi Ditambahkan')
  await tap('Tutup')
  expect(rows).toHaveLength(before + 1)
  const [added] = rows
  expect(added).toMatchObject({ skor: 2, giat: { nama: giat?.textContent } })
  expect(added?.image).toContain('.png')

  // By tomorrow it is about an activity that is no longer offered.
  const past = rows.find((row) => row.giat && row.peserta === added?.peserta && row !== added)
  if (!added || !past) throw new Error('missing')
  added.giat = past.giat
  fireEvent.click(await screen.findByText('Talinya kurang'))
  await screen.findByText('Detail Evaluasi')
  await chooseFirst('Ubah')
  await fill('Beri Masukan', 'Talinya cukup')
  await tap('Simpan')
  await screen.findByText('Perubahan disimpan')
  await waitFor(() => expect(screen.queryByText('Detail Evaluasi')).toBeNull())
  await screen.findByText('Talinya cukup')
  // toBe compares the object itself, so the edit of the text must not have replaced the activity
  // that was set above.
  expect(added.giat).toBe(past.giat)
  expect(added.image).toContain('.png')

  await chooseFirst('Hapus')
  await tap('Konfirmasi')
  await screen.findByText('Evaluasi dihapus')
  expect(rows).toHaveLength(before)
})

it('shows organisers what all think, and its author what they answer', async () => {
  const { back } = await openSandboxAs('nasional')
  const { rows } = evaluasi(back.world)
  const own = rows.find(({ peserta, giat }) => peserta.nama === 'Budi Santoso' && !giat)
  expect(own?.replies).toHaveLength(1)
  openApp('/giat-evaluasi', { acara: acara, type: 'umum' })
  await screen.findByText('Sari Lestari')
  await tap(/Budi Santoso/)
  const answerAgain = loseAnswers('created-evaluasi-reply')
  // The row begins with one reply. The first round brings it to 0 + 2 = 2 and the second to 3,
  // although both answers are lost.
  for (const [index, text] of ['Terima kasih', 'Besok ada dua antrean'].entries()) {
    await fill('Kirim Balasan', text)
    await tap('Kirim')
    await waitFor(() => expect(own?.replies).toHaveLength(index + 2))
    await screen.findByText(/Koneksi terputus/)
  }
  answerAgain()
  // The text of the second round is still in the field, so this sends it again: the count stays 3,
  // and only now is the field emptied.
  await tap('Kirim')
  await waitFor(() => expect(screen.getByLabelText('Kirim Balasan')).toHaveProperty('value', ''))
  expect(own?.replies).toHaveLength(3)
  await chooseFirst('Hapus')
  await tap('Ya')
  await waitFor(() => expect(own?.replies).toHaveLength(2))
  expect(own?.replies.map(({ deskripsi }) => deskripsi)).toEqual(['Terima kasih', 'Besok ada dua antrean'])

  Controllers.endSession()
  await signInAs('budi@mervosa.test')
  openApp('/giat-evaluasi', { acara, type: 'umum' })
  await tap(/Balasan 2/)
  await screen.findByText('Besok ada dua antrean')
  expect(screen.queryByLabelText('Kirim Balasan')).toBeNull()
})
