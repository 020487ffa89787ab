// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { statusByNow } from '@/modules/presence/models/meet_model'
import type { RouteArg, RouteName } from '@/utils/routes'
import { kelas, type Row, rapat } from '../sandbox/data/kelas'
import { dayText } from '../sandbox/shapes'
import { choose, fill, openApp, pickDay, tap } from './app'
import { loseAnswers, openSandboxAs } from './sandbox'

vi.mock('@/platform/sound')
/** What the camera hands on. */
const camera = vi.hoisted(() => ({ read: (_code: string): unknown => undefined }))
vi.mock('@/components/scanner/scanner_view', () => ({
  default: ({ onScanned }: { onScanned: (code: string) => unknown }) => {
    camera.read = onScanned
    return <img alt="Kamera" />
  },
}))
const hear = (text: string) => waitFor(() => expect(screen.getAllByRole('alert')[0]?.textContent).toBe(text))

async function openUnit(uid = 'gudep') {
  const sandbox = await openSandboxAs(uid)
  const { world } = sandbox.back
  const classes = () => kelas(world).rows
  const meetings = () => rapat(world).rows
  const unit = world.members.filter(({ body }) => body === world.accountOf('gudep')?.member?.body)
  return { ...sandbox, world, classes, meetings, unit }
}

beforeEach(() => {
  camera.read = () => undefined
})

it.each([
  ['a quarter of an hour before', 3, '2025-04-05', '09:44', 3],
  ['soon before', 3, '2025-04-05', '09:46', 1],
  ['ten minutes after', 1, '2025-04-05', '12:10', 1],
  ['long after', 1, '2025-04-05', '12:11', 2],
  ['ended by hand', 2, '2025-04-05', '11:00', 2],
  ['begun by hand', 1, '2025-04-05', '08:00', 1],
  ['moved to a later day', 2, '2025-04-04', '11:00', 3],
  ['without a status', undefined, '2025-04-05', '11:00', 1],
])('knows the status of a meeting from ten to twelve: %s', (_, status, day, time, wanted) => {
  const at = (hours: string, day = '2025-03-01') => new Date(`${day}T${hours}:00`)
  const meet = { tanggal: at('00:00', '2025-04-05'), waktu_mulai: at('10:00'), waktu_selesai: at('12:00'), status }
  expect(statusByNow(meet, at(time, day))).toBe(wanted)
})

it('makes a class of everybody but one, once, and changes who belongs to it', async () => {
  const { back, classes, unit } = await openUnit()
  const before = classes().length
  openApp('/manage-class-page')
  await tap('Tambah Kelas')
  await tap('Semua', 'checkbox')
  await screen.findByText(`${unit.length}/${unit.length} Anggota`)
  const [out, found] = [unit[2], unit.at(-1)]
  await tap(`${out?.nama}`, 'checkbox')
  await tap('Simpan')
  await screen.findByText('Nama kelas tidak boleh kosong')
  await fill('Nama Kelas', 'Regu Garuda')
  const answerAgain = loseAnswers('presensi/materi')
  await tap('Simpan')
  await screen.findByText(/^Koneksi terputus/)
  expect(classes()).toHaveLength(before)
  answerAgain()
  back.switches.failure = 'error'
  await tap('Simpan')
  await screen.findByText('Gagal Tambah Kelas')
  back.switches.failure = 'none'
  const fetchAll = fetch
  // The class is made, but nobody hears of it.
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
    const answer = await fetchAll(url, init)
    if (init?.method === 'POST' && url.endsWith('presensi/materi')) throw new Error('cut')
    return answer
  })
  await tap('Simpan')
  await screen.findByText(/^Koneksi terputus/)
  vi.stubGlobal('fetch', fetchAll)
  await tap('Simpan')
  await screen.findByText('Kelas disimpan')
  await tap('Tutup')
  expect(classes()).toHaveLength(before + 1)
  expect(classes()[0]?.anggota?.length).toBe(unit.length - 1)
  expect(classes()[0]?.anggota).not.toContain(out)

  const [menu] = await screen.findAllByRole('button', { name: 'Pilihan lain' })
  await screen.findByText('Regu Garuda')
  fireEvent.click(menu as HTMLElement)
  await tap('Ubah', 'menuitem')
  await screen.findByText(`${unit.length - 1}/${unit.length} Anggota`)
  const search = screen.getByLabelText('Cari')
  fireEvent.change(search, { target: { value: found?.nama } })
  fireEvent.submit(search)
})
