// @vitest-environment jsdom
import { fireEvent, screen, waitFor, within } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { LoadingUtils } from '@/utils/loader'
import { Nav } from '@/utils/navigation'
import type { BackEnd } from '../sandbox/core'
import { mutasi } from '../sandbox/data/anggota'
import { choose, fill, openApp, tap } from './app'
import { holdAnswers, loseAnswers, openSandbox, openSandboxAs, quiet } from './sandbox'

// Drives the transfer forms and the list of requests in the rendered app over a sandbox back end,
// then compares what the screen says with the rows that `mutasi(world)` holds. Each test opens its
// sandbox before the page, since the world behind it supplies the member, the name or the row to
// look for. `fillIn` brings the form to its last step for two of the tests, which then differ in
// what becomes of the answer to `mutasi-anggota/edit`: held back, refused or lost.
vi.mock('@/platform/sound')

it('asks for a transfer as far down as the chosen level, and forgets what was chosen for another one', async () => {
  const { back } = await openSandbox({ email: 'gudep@mervosa.test' })
  const { world } = back
  const { id: member, nama = '' } = world.accountOf('siap')?.member ?? {}
  openApp('/data-potensi-page')
  await fill('Cari', nama)
  fireEvent.keyDown(await screen.findByRole('searchbox'), { key: 'Enter' })
  await tap(new RegExp(`^${nama}`))
  await screen.findByText('Belum ada Riwayat Mutasi')
  await tap('Tambah')
  await screen.findByRole('combobox', { name: 'Mutasi ke -' })
  await tap('Kembali')
  await tap('Ya')
  await screen.findByText('Proses Mutasi Dibatalkan')
  await tap('Tutup')
  await tap('Tambah')
  await choose('Mutasi ke -', 'Kwarran')
  await choose('Kwarda', 'Aceh')
  await tap('Selanjutnya')
  // Aceh alone is not enough for a transfer to a Kwarran, so the form stops at the first level
  // still empty. The level below the chosen one must not be offered at all.
  await screen.findByText('Kwarcab tidak boleh kosong')
  expect(screen.queryByRole('combobox', { name: 'Gugus Depan / Basis' })).toBeNull()
  await choose('Mutasi ke -', 'Kwarda')
  await tap('Selanjutnya')
  // Aceh was chosen before under another level. Had it been kept, this step would pass without the
  // message.
  await screen.findByText('Kwarda tidak boleh kosong')
  await choose('Kwarda', 'Riau')
  // The first tap goes on to the next step, the second tries to pass that one while it is empty.
  await tap('Selanjutnya')
  await tap('Selanjutnya')
  expect(await screen.findAllByText('Mohon lengkapi data terlebih dahulu')).toHaveLength(2)
  await choose('Jabatan / Golongan (Baru)', 'Penegak')
  await tap('Selanjutnya')
  await screen.findByText('Pilih Tanggal Mutasi terlebih dahulu')
  await tap('Tanggal Mutasi', 'combobox')
  await tap('OK')
  await tap('Selanjutnya')
  screen.getByText('Laki-laki')
  await tap('Kirim')
  await tap('Konfirmasi')
  await screen.findByText('Data Mutasi Berhasil Dikirim')
  await waitFor(() => expect(location.pathname).toBe('/skk-sku-page'))
  const row = mutasi(world).rows.find((row) => row.member.id === member)
  expect(row).toMatchObject({ status: 0, baru: { body: { level: 'kwarda' }, golongan: 'Penegak' } })
})

/**
 * Opens the form with the member's id, past the search, and stops short of 'Kirim' so that the
 * caller can arrange what happens to the answer. 'OK' takes the day that the picker proposes.
 */
async function fillIn({ world }: BackEnd) {
  openApp('/mutasi-formulir', world.accountOf('siap')?.member?.id)
  await choose('Mutasi ke -', 'Dolvek')
  await tap('Selanjutnya')
  await choose('Jabatan / Golongan (Baru)', 'Penegak')
  await tap('Tanggal Mutasi', 'combobox')
  await tap('OK')
  await tap('Selanjutnya')
}

it('calls nothing off for who leaves a request that is on its way, or was refused for that one', async () => {
  const { back } = await openSandboxAs('nasional')
  const letGo = holdAnswers('mutasi-anggota/edit')
  const leave = async () => {
    Nav.back()
    await tap('Ya')
    await waitFor(() => expect(location.pathname).toBe('/index-page'))
    // Waits until things have settled, because a notice that came late would slip past a check for
    // its absence.
    await quiet()
    expect(screen.queryByText('Proses Mutasi Dibatalkan')).toBeNull()
  }
  await fillIn(back)
  await tap('Kirim')
  await tap('Konfirmasi')
  await quiet()
  LoadingUtils.leave()
  await leave()
  await letGo()
  await screen.findByText('Data Mutasi Berhasil Dikirim')

  // The first request for this member stands by now, so the same one sent again is refused.
  await fillIn(back)
  await tap('Kirim')
  await tap('Konfirmasi')
  await screen.findByText('Pengajuan mutasi sebelumnya masih diproses')
  await leave()
})

it('asks for a transfer once, also when the answer was lost, where the list of requests tells', async () => {
  const { back } = await openSandboxAs('nasional')
  const { rows } = mutasi(back.world)
  const { length } = rows
  await fillIn(back)
  const answerAgain = loseAnswers('mutasi-anggota/edit')
  await tap('Kirim')
  await tap('Konfirmasi')
  await screen.findByText(/^Koneksi terputus. Periksa dulu/)
  answerAgain()
  await tap('Kirim')
  await tap('Konfirmasi')
  await screen.findByText('Data Mutasi Berhasil Dikirim')
  // `rows` is the live array and `length` a number taken before. With 10 rows at first, two sends
  // must leave 11, not 12.
  expect(rows).toHaveLength(length + 1)
})

it('shows the answer to a request in the list, however far down it stands, and finds it by its state', async () => {
  const { back } = await openSandbox({ email: 'gudep@mervosa.test' })
  openApp('/mutasi-daftar-pengajuan')
  // Takes the open request with the highest index, so that the list has to reach far down to show
  // it.
  const last = mutasi(back.world).rows.findLast(({ status }) => status === 0)
  const name = last?.member.nama ?? ''
  await tap(new RegExp(`^${name}`))
  await tap('Setujui')
  await tap('Ya')
  await screen.findByText('Pengajuan mutasi berhasil disetujui')
  await tap('Tutup')
  await tap('Kembali')
  // Narrows the search to the row of this name, as other rows may carry the same picture.
  const row = (await screen.findByText(name)).closest('[role]')?.parentElement as HTMLElement
  await waitFor(() => within(row).getByRole('img', { name: 'Disetujui' }))
  expect(last?.member.body).toBe(last?.baru.body)

  await tap('Saring')
  await choose('Status', 'Diproses')
  await tap('Terapkan')
  await waitFor(() => expect(screen.queryAllByRole('img', { name: 'Disetujui' })).toHaveLength(0))
  await screen.findAllByRole('img', { name: 'Menunggu Persetujuan' })
})
