// @vitest-environment jsdom
import { screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { restore, rowsOf } from '@/modules/sfh/models/jenis_soal'
import { SubMateri } from '@/modules/sfh/models/materi_model'
import { jawabanOf, kursus } from '../sandbox/data/sfh'
import { fill, openApp, tap, touch } from './app'
import { breakDown, loseAnswers, openSandbox, openSandboxAs } from './sandbox'

vi.mock('@/platform/sound')
vi.mock('../sandbox/pictures/photos', () => import('./writing'))

const MODUL = { kursusId: 14, modulId: 1401 }
const berani = kursus.find(({ id }) => id === MODUL.kursusId)
/** One item of each kind, by its kind. */
const soalOf = (type: string) => {
  const all = berani?.moduls.flatMap(({ materi }) => materi.flatMap((one) => one.soal.map((soal) => ({ one, soal }))))
  const { one, soal } = all?.find(({ soal }) => soal.type_soal === type) ?? {}
  if (!one || !soal) throw new Error(`There is no ${type}`)
  return { soal, place: { ...MODUL, materiId: one.id, subMateriId: soal.id } }
}

const options = [
  { id: '7', label: 'Simpul' },
  { id: '8', label: 'Tali' },
]
const lines = [{ id: 1, pilihan: options }, { id: '2', pilihan: options }, {}]
const two = lines.slice(0, 2)
it.each<[type: string, quiz: object[], saved: object[], sent: object[] | undefined]>([
  ['pg', [], [{ pilihan_id: '8' }], [{ quiz_id: null, pilihan_id: '8' }]],
  ['pg', [], [{ pilihan_id: 'Tali' }], [{ quiz_id: null, pilihan_id: '8' }]],
  ['pg', [], [], undefined],
  [
    'multiple-select',
    [],
    [{ pilihan_id: 'Tali' }, { pilihan_id: 'Simpul' }],
    [
      { quiz_id: '7', pilihan_id: '7' },
      { quiz_id: '8', pilihan_id: '8' },
    ],
  ],
  [
    'true-false',
    two,
    [
      { quiz_id: 1, pilihan_id: 'true' },
      { quiz_id: '2', pilihan_id: false },
    ],
    [
      { quiz_id: '1', pilihan_id: 'true' },
      { quiz_id: '2', pilihan_id: 'false' },
    ],
  ],
  ['true-false', two, [{ quiz_id: 1, pilihan_id: 'true' }], undefined],
  // One question answered is enough, and its option is looked for in its own line.
  ['assesment', two, [{ quiz_id: 2, pilihan_id: '7' }], [{ quiz_id: '2', pilihan_id: '7' }]],
  [
    'matching',
    two,
    [
      { quiz_id: '1', pilihan_id: 'Tali' },
      { quiz_id: '2', pilihan_id: 'Simpul' },
    ],
    [
      { quiz_id: '1', pilihan_id: '8' },
      { quiz_id: '2', pilihan_id: '7' },
    ],
  ],
  ['mix-match', two, [{ quiz_id: '1', pilihan_id: 'Tali' }], undefined],
  [
    'select-matching',
    two,
    [
      { quiz_id: '1', pilihan_id: 'Tali' },
      { quiz_id: '2', pilihan_id: 'gone' },
    ],
    [
      { quiz_id: '1', pilihan_id: 'Tali' },
      { quiz_id: '2', pilihan_id: 'gone' },
    ],
  ],
  ['flip-card', [], [], []],
  ['hologram', [], [], []],
])('sends what was chosen in %s', (type_soal, quiz, jawaban, sent) => {
  const soal = SubMateri.fromJson({ id: 1, type_soal, quiz, jawaban, pilihan: options })
  expect(rowsOf(soal, new Map(restore(soal)))).toEqual(sent)
})

async function pick(line: RegExp, option: string) {
  await tap(line)
  await tap(option, 'radio')
  await tap('Simpan Jawaban')
}

it('frees the options of a wrong match, and remembers the right one', async () => {
  const { world } = (await openSandbox()).back
  const budi = world.accountOf('budi')?.member
  const { soal, place } = soalOf('matching')
  openApp('/sub-materi-page', place)
  await tap('Soal berikutnya')
  await screen.findByText('Mohon isi jawaban')
  await pick(/^Pilih, Ada yang terluka/, 'Dampingi dan laporkan')
  await tap(/^Pilih, Ada yang diejek/)
  // In use elsewhere, it does not answer.
  await tap(/^Dampingi dan laporkan/, 'radio')
  await tap('Simpan Jawaban')
  await screen.findByText('Anda belum memilih jawaban')
  await tap('Panggil petugas P3K', 'radio')
  await tap('Simpan Jawaban')
  await pick(/^Pilih, Ada pesan/, 'Simpan pesan dan ceritakan')
  await tap('Simpan Jawaban')
  await tap('Ulangi')
  expect((await screen.findAllByRole('button', { name: /^Pilih,/ })).length).toBe(3)

  await pick(/^Pilih, Ada yang terluka/, 'Panggil petugas P3K')
  await pick(/^Pilih, Ada yang diejek/, 'Dampingi dan laporkan')
  await pick(/^Pilih, Ada pesan/, 'Simpan pesan dan ceritakan')
  const answerAgain = loseAnswers('sfh/next-soal')
  await tap('Simpan Jawaban')
  await screen.findByText(/^Koneksi terputus/)
  answerAgain()
  await tap('Simpan Jawaban')
  await tap('Selanjutnya')
  await screen.findByText('Soal 4 dari 5')
  expect(budi && jawabanOf(world, budi).get(soal.id)).toMatchObject([
    { success: true },
    { success: true },
    { success: true },
  ])

  openApp('/sub-materi-page', place)
  await screen.findByRole('button', { name: /^Panggil petugas P3K, Ada yang terluka/ })
})

it('passes over nothing at a double tap, and stays where it is when the browser loads it anew', async () => {
  vi.spyOn(HTMLMediaElement.prototype, 'pause').mockReturnValue()
  const { requests } = await openSandbox()
  const { place } = soalOf('article-video')
  openApp('/sub-materi-page', place)
  touch(await screen.findByRole('button', { name: 'Soal berikutnya' }), 1000)
  await screen.findByText('Soal 2 dari 5')
  touch(await screen.findByRole('button', { name: 'Soal berikutnya' }), 1300)
  screen.getByText('Soal 2 dari 5')
  await waitFor(() => expect(screen.getByRole('status').textContent).toMatch(/^Soal 2 dari 5\. \S/))
  expect(requests.filter((path) => path.includes('next-soal')).length).toBe(1)
  expect(decodeURIComponent(location.search)).toContain(`"subMateriId":${place.subMateriId + 1}`)
})

it('leads from the last item over the result to the evaluation, which survives a failure', async () => {
  const { back, requests } = await openSandbox()
  const budi = back.world.accountOf('budi')?.member
  if (!berani || !budi) throw new Error('Nobody has begun')
  const soal = berani.moduls.flatMap(({ materi }) => materi.flatMap((one) => one.soal))
  const last = soal.pop()
  for (const { id } of soal) jawabanOf(back.world, budi).set(id, [])
  openApp('/sfh-modul-page', MODUL.kursusId)
  await tap(/^Aman di Layar/)
  await tap(/^Dunia Maya/)
  await tap(new RegExp(`^${last?.judul}`))
  const refusal = { meta: { message: 'Jawaban belum dapat diterima' } }
  const answerAgain = loseAnswers('sfh/next-soal', () => Response.json(refusal, { status: 202 }))
  await tap('Soal berikutnya')
  await screen.findByText('Jawaban belum dapat diterima')
  expect(location.pathname).toBe('/sub-materi-page')
  answerAgain()
  await tap('Soal berikutnya')
  await screen.findByText('Selamat! Anda Lulus Kursus')
  screen.getByText('Anda telah menyelesaikan 2 dari 2 bagian yang diwajibkan.')
  await tap('Evaluasi')
  await tap('5, Sangat Baik', 'radio')
  await tap('Evaluasi')
  await screen.findByText('Mohon isi masukkan')
  await fill('Beri Masukan', 'Kartunya seru')
  await breakDown(back)
  await tap('Evaluasi')
  await screen.findByText('Server sedang bermasalah')
  back.switches.failure = 'none'
  await tap('Evaluasi')
  await tap('Tutup')
  await waitFor(() => expect(location.pathname).toBe('/detail-modul-page'))
  expect(requests).toContain('GET sfh/cek-kelulusan-sfh/14?id=14&limit=10&page=1')
  await tap('Kembali')
  await screen.findByText('Terpenuhi')
  await tap('Kembali')
  await tap('Keluar')
  await waitFor(() => expect(location.pathname).not.toBe('/sfh-modul-page'))
})

it('shows the participants of the own branch to its administrators alone', async () => {
  const course = { id: 1, nama: 'Safe From Harm Dasar' }
  const { requests } = await openSandboxAs('kwarcab')
  openApp('/menu-rekap-anggota-sfh', course)
  await screen.findAllByText('Lihat Detail')
  expect(requests.find((path) => path.includes('rekap-sfh/1'))).toMatch(
    /&kwarda_id=\d+&kwarcab_id=\d+&kwarran_id=&sekolah_id=$/,
  )
  await openSandboxAs('dewasa')
  openApp('/menu-rekap-anggota-sfh', course)
  await screen.findByText(/tidak mempunyai akses/)
})
