// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { withAddress } from '@/platform/files.web'
import * as picking from '@/platform/picking'
import { Controllers } from '@/state/registry'
import { nota } from '../sandbox/data/surat_keluar'
import { choose, fill, openApp, pickDay, tap } from './app'
import { breakDown, holdAnswers, loseAnswers, openSandboxAs, quiet, signInAs } from './sandbox'

// Takes memos through ordering, numbering, approval and answers, with the pages rendered over a
// sandbox back end. A memo found in `nota(back.world).rows` is the stored object itself, so the
// tests change it behind the page's back and read from it what was really saved. Its `posisi`
// names the office whose turn it is, which decides the account a test signs in with. The long test
// at the end hands one memo from office to office through `openAs`, and each step relies on what
// the one before has stored.
vi.mock('@/platform/picking')
URL.createObjectURL = (file) => `blob:${(file as File).name}`

/** The next person takes the phone, and opens the memo. */
async function openAs(uid: string, id: number) {
  // The old session ends before the next sign-in, so that the new person does not begin with the
  // state of the one before.
  Controllers.endSession()
  await signInAs(`${uid}@mervosa.test`)
  openApp('/detail-nota-page', `${id}`)
}

async function approve() {
  await tap('Setujui')
  await tap('Ya')
}

it('brings the order of before back where another one could not be stored', async () => {
  const { back } = await openSandboxAs('ka.kwarda')
  const memo = nota(back.world).rows.find(({ posisi }) => posisi === 'Ka Kwarda')
  // Joined to a string, because the array may be changed in place and would then be compared with
  // itself.
  const order = memo?.ditujukan.join()
  openApp('/detail-nota-page', `${memo?.id}`)
  const first = await screen.findByRole('button', { name: '1. Ka Kwarda' })
  // Breaks the back end after the page has loaded, so that the move is what fails and not the
  // opening.
  await breakDown(back)
  fireEvent.keyDown(first, { key: 'ArrowDown' })
  await screen.findByText('Server sedang bermasalah')
  await screen.findByRole('button', { name: '1. Ka Kwarda' })
  expect(memo?.ditujukan.join()).toBe(order)
})

it('approves no other order than the one shown, and keeps it where the memo cannot be loaded again', async () => {
  const { back } = await openSandboxAs('ka.kwarda')
  const memo = nota(back.world).rows.find(({ posisi }) => posisi === 'Ka Kwarda')
  openApp('/detail-nota-page', `${memo?.id}`)
  const first = await screen.findByRole('button', { name: '1. Ka Kwarda' })
  // Set after the first load, so that it hits the loading that follows the move. The order on the
  // screen then has to come from the page itself.
  loseAnswers(`nota/${memo?.id}`, undefined, 'GET')
  const letGo = holdAnswers('ordering-ditujukan')
  fireEvent.keyDown(first, { key: 'ArrowDown' })
  // While the new order is on its way, the button is off: an approval sent now could overtake it.
  const isOff = () => screen.getByRole('button', { name: 'Setujui' }).getAttribute('aria-disabled') === 'true'
  await waitFor(() => expect(isOff()).toBe(true))
  await letGo()
  await waitFor(() => expect(isOff()).toBe(false))
  await quiet()
  screen.getByRole('button', { name: '2. Ka Kwarda' })
})

it('approves at the national headquarters for whoever has an office at a regional one, too', async () => {
  const { back, requests } = await openSandboxAs('ka.kwarda')
  const { roles = [] } = back.world.accountOf('ka.kwarda') ?? {}
  roles.push({ ...roles[0], id: 99, name: 'Kabid Dolvek' } as (typeof roles)[0])
  // Signs in again once the second role is added, so that the session starts with both offices.
  await signInAs('ka.kwarda@mervosa.test')
  const memo = nota(back.world).rows.find(({ posisi }) => posisi === 'Ka Kwarda')
  Object.assign(memo ?? {}, { posisi: 'Kabid Dolvek' })
  openApp('/detail-nota-page', `${memo?.id}`)
  await approve()
  await screen.findByText('Nota Berhasil disetujui')
  expect(requests).toContain(`POST vadozarav/nota/${memo?.id}/approve`)
})

it('overwrites the number of a colleague for nobody who has not heard of it', async () => {
  const { back } = await openSandboxAs('tu.dolvek')
  const memo = nota(back.world).rows.find(({ body }) => body.level === 'dolvek')
  openApp('/edit-nomor-nota-page', `${memo?.id}`)
  await fill('Nomor Nota', 'ND-1')
  // A colleague's change, made after the page had loaded the old number. The first save must
  // therefore be refused and name ND-2, and the second may overwrite it, as the person has been
  // told.
  Object.assign(memo ?? {}, { nomor: 'ND-2' })
  await tap('Simpan')
  await screen.findByText('Nomor nota sudah diubah menjadi ND-2')
  expect(memo?.nomor).toBe('ND-2')
  await tap('Tutup')
  await tap('Simpan')
  await screen.findByText('Berhasil mengubah nomor nota')
  expect(memo?.nomor).toBe('ND-1')
})

it('changes a number back that was stored without an answer', async () => {
  const { back } = await openSandboxAs('tu.dolvek')
  const memo = nota(back.world).rows.find(({ body }) => body.level === 'dolvek')
  Object.assign(memo ?? {}, { nomor: 'ND-12' })
  openApp('/edit-nomor-nota-page', `${memo?.id}`)
  const save = async (number: string) => {
    await fill('Nomor Nota', number)
    await tap('Simpan')
  }
  const hear = loseAnswers('update-nomor-nota')
  await save('ND-13')
  await screen.findByText(/^Koneksi terputus/)
  hear()
  expect(memo?.nomor).toBe('ND-13')
  // ND-12 is also the number the page was opened with. If the form took that for the stored one,
  // it would see nothing to change and leave ND-13 in place.
  await save('ND-12')
  await screen.findByText('Berhasil mengubah nomor nota')
  expect(memo?.nomor).toBe('ND-12')
})

it('passes a memo with its recipients in an order of their own, is answered and found again', async () => {
  const { back } = await openSandboxAs('konseptor.kwarcab')
  const { rows } = nota(back.world)
  openApp('/nota-dinas-page')
  await tap('Tambah')
  await tap('Kirim')
  await screen.findByText('File nota wajib diisi')
  screen.getByText('Bidang Nota Tidak Boleh Kosong')
  await fill('Perihal', 'Anggaran Jambore')
  await choose('Bidang', 'Bidang Humas')
  await pickDay('Tanggal Nota', '2026-12-01')
  await choose('Sifat Nota', 'Rutin')
  await choose('Klasifikasi Nota', 'Biasa')
  await choose('Jenis Nota', 'Telaah Staf')
  // The picker is mocked, so its answer has to be ready before the tap that asks for a file.
  vi.mocked(picking.chooseFile).mockResolvedValue(withAddress(new File(['isi'], 'anggaran.pdf')))
  fireEvent.click(await screen.findByText('Pilih dokumen Anda'))
  await screen.findByText('anggaran.pdf')
  await tap('Kirim')
  await tap('Ya')
  await screen.findByText('Berhasil Mengirim Nota')
  // A new memo stands first in the list. This object is kept, and shows the state of the memo
  // after each office.
  const memo = rows[0] as (typeof rows)[0]
  expect(memo).toMatchObject({
    perihal: 'Anggaran Jambore',
    tanggal: '2026-12-01',
    posisi: 'Sekretaris Bidang Kwarcab',
  })

  await openAs('bidang.kwarcab', memo.id)
  await fill('Catatan', 'Sudah dihitung ulang')
  await approve()
  await screen.findByText('Nota Berhasil disetujui')
  await openAs('kepala.kwarcab', memo.id)
  await screen.findByText('Sudah dihitung ulang')
  await tap('Ubah')
  await fill('Nomor Nota', 'ND-9')
  await tap('Simpan')
  await screen.findByText('Berhasil mengubah nomor nota')
  await tap('Tutup')
  await approve()
  await screen.findByText('Nota Berhasil disetujui')

  await openAs('sekretaris.kwarcab', memo.id)
  // Tried too early on purpose: this office cannot approve before a disposition is chosen.
  await approve()
  await screen.findByText('Disposisi nota tidak boleh kosong')
  await tap('Disposisi')
  await tap('Bendahara Kwarcab', 'checkbox')
  await tap('Simpan')
  await tap('Ditujukan kepada')
  await tap('Pimpinan')
  for (const office of ['Ka Kwarcab', 'Waka/Kapus Kwarcab', 'Bendahara Kwarcab']) await tap(office, 'checkbox')
  await tap('Simpan')
  // Waits until all three are stored and keeps their values singly, so that later changes to the
  // array do not touch them.
  const [ka, waka, bendahara] = await waitFor(() => {
    expect(memo.ditujukan.length).toBe(3)
    return memo.ditujukan
  })
  // Two moves that follow each other: the last one holds.
  fireEvent.keyDown(await screen.findByRole('button', { name: '1. Ka Kwarcab' }), { key: 'ArrowDown' })
  fireEvent.keyDown(await screen.findByRole('button', { name: '2. Ka Kwarcab' }), { key: 'ArrowDown' })
  // The first move turns ka, waka, bendahara into waka, ka, bendahara, and the second takes ka to
  // the end. The second could find its button as '2. Ka Kwarcab' because the first was drawn
  // already.
  await waitFor(() => expect(memo.ditujukan).toEqual([waka, bendahara, ka]))
  await approve()
  await screen.findByText('Nota Berhasil disetujui')

  await openAs('ka.kwarcab', memo.id)
  await approve()
  await screen.findByText('Nota Berhasil disetujui')
  // After the last approval no office is left to wait for, and the number given on the way is
  // still there.
  expect(memo).toMatchObject({ posisi: undefined, nomor: 'ND-9' })

  await openAs('bendahara.kwarcab', memo.id)
  await tap('Beri Tanggapan')
  await fill('Tanggapan', 'Dana tersedia')
  await tap('Kirim')
  // Both the form and the button that opened it must go, so that no second answer is offered.
  await waitFor(() => expect(screen.queryByRole('button', { name: /Kirim|Beri Tanggapan/ })).toBeNull())
  await screen.findByText('Tanggapan Bendahara Kwarcab (Rohmat Saleh)')
  expect(memo.notes.at(-1)).toMatchObject({ catatan: 'Dana tersedia', is_tanggapan: true })
})
