// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it, onTestFinished, vi } from 'vitest'
import { overlay } from '@/utils/overlay'
import { acaraAt } from '../sandbox/data/acara'
import { rapat } from '../sandbox/data/kelas'
import { subjects } from '../sandbox/data/soal'
import { nota, suratKeluar } from '../sandbox/data/surat_keluar'
import type { World } from '../sandbox/world'
import { chooseFirst, fill, openApp, pickDay, tap } from './app'
import { camera } from './camera'
import { openSandboxAs, quiet } from './sandbox'

// Vitest lifts these calls above the imports, so the app already loads with the replacements. The
// scanner's factory imports the same './camera' module as this test, and so the camera that
// readCard feeds is the one on screen.
vi.mock('@/platform/sound')
vi.mock('../sandbox/pictures/photos', () => import('./writing'))
vi.mock('@/components/scanner/scanner_view', () => import('./camera'))

/**
 * Like the other steps that prepare a job, this stops just before the deciding tap. The 'Ya' that
 * confirms is left to the job's last step, because counting starts only after the preparation.
 */
async function moveCourse() {
  openApp('/kegiatan-kursus-page')
  await chooseFirst('Ubah')
  await pickDay('Tanggal Kegiatan', '2023-08-20')
  await tap('Simpan')
}

async function addClass() {
  openApp('/manage-class-page')
  await tap('Tambah Kelas')
  await tap('Budi Santoso', 'checkbox')
  await fill('Nama Kelas', 'Regu Garuda')
}
async function renameClass() {
  openApp('/manage-class-page')
  await chooseFirst('Ubah')
  await fill('Nama Kelas', 'Regu Garuda')
}
async function deleteClass() {
  openApp('/manage-class-page')
  await chooseFirst('Hapus')
}
async function deleteMeeting(world: World) {
  openApp('/detail-class-page', 1)
  // If class 1 had no meeting, the search would be for the text 'undefined' and would fail there.
  // The first match is clicked, as a title may stand on the page more than once.
  const meeting = rapat(world).rows.find(({ kelas }) => kelas.id === 1)
  fireEvent.click((await screen.findAllByText(`${meeting?.judul}`))[0] as HTMLElement)
  await screen.findByText('Detail Pertemuan')
  await chooseFirst('Hapus')
}
async function recordAll(world: World) {
  openApp('/list-presence-page', rapat(world).rows.find(({ kelas }) => kelas.anggota)?.id ?? 0)
  await tap('Hadir Semua')
}

async function numberMemo(world: World) {
  // The route gets the id as text, while the lookup needs a memo whose body has the level
  // 'dolvek'.
  openApp('/detail-nota-page', `${nota(world).rows.find(({ body }) => body.level === 'dolvek')?.id}`)
  await chooseFirst('Ubah Nomor')
  await fill('Nomor Nota', 'ND-1')
}
async function approveLetter(world: World) {
  const letter = suratKeluar(world).rows.find(({ posisi }) => posisi === 'Sekretaris Kwarcab')
  openApp('/detail-surat-keluar-page', `${letter?.id}`)
  await tap('Setujui')
}
/**
 * Waiting for 'Tolak' makes sure that the details are open before the last step looks for
 * 'Setujui'.
 */
async function openAward() {
  openApp('/approval-tpod-page')
  fireEvent.click((await screen.findAllByText('Lihat Detail'))[0] as HTMLElement)
  await screen.findByRole('button', { name: 'Tolak' })
}
async function deleteUnit() {
  openApp('/manage-saka-sako-page')
  await chooseFirst('Hapus')
}

async function openItem() {
  // jsdom does not implement pause on media elements, so a stub answers in its place.
  vi.spyOn(HTMLMediaElement.prototype, 'pause').mockReturnValue()
  openApp('/sub-materi-page', { kursusId: 14, modulId: 1401, materiId: 14010, subMateriId: 1401001 })
}
async function openQuiz() {
  openApp('/game-play-page', { levelId: 'kuis1-10', levelNumber: '10', isReplay: false })
  await screen.findByText('1/5')
}
/**
 * Looks up the shown question among all subjects, leaving out elements with the role status. The
 * label depends on the length of the word: one of five letters goes into 'Huruf 1 dari 5', and the
 * whole word is typed into that first field.
 */
function answer() {
  const pairs = subjects.flatMap(({ soal }) => soal)
  const [, word = ''] = pairs.find(([question]) => screen.queryByText(question, { ignore: '[role=status]' })) ?? []
  return fill(`Huruf 1 dari ${word.length}`, word)
}

/** The assembly of the large event, to which all ten thousand come. */
function assembly(world: World) {
  // The assembly is taken as the last entry of giat. The cast only satisfies the types: with an
  // empty list the destructuring would throw.
  const { giat, peserta } = acaraAt(world, 1)
  const [{ id, sesi, kelompok, aktivitas }] = giat.slice(-1) as [(typeof giat)[0]]
  const acara = { id: 1, nama: 'Perkemahan', tingkatan: 'Dolvek', isAdmin: undefined }
  return { peserta, arg: { giat: id, aktivitas: aktivitas[0]?.id ?? 0, sesi: sesi.id, noUrut: kelompok.id, acara } }
}
async function readCard(world: World) {
  // Rows without a height would all fit the screen.
  const height = vi.spyOn(HTMLElement.prototype, 'offsetHeight', 'get').mockReturnValue(60)
  // The height is patched on the prototype shared by all elements, so it has to be put back when
  // the test ends, also when it fails.
  onTestFinished(() => height.mockRestore())
  const { arg, peserta } = assembly(world)
  openApp('/giat-presensi', arg)
  await tap(/Pindai/)
  await screen.findByAltText('Kamera')
  // The id is filled up to nine digits: 1234 would be read as 000001234.
  camera.read(`${peserta[0]?.member?.id}`.padStart(9, '0'))
}
async function openCode(world: World) {
  openApp('/giat-qr-view', assembly(world).arg)
  await tap('Buat QR Baru')
}

/** Answers all that was asked at a moment together, until nothing follows. Ends with how often the person waited. */
async function turnsUntil(says: string, last: () => Promise<unknown>) {
  // The fetch in place is kept before it is replaced, since the wrapper below still passes each
  // request on to it.
  const { fetch } = globalThis
  const asked: (() => void)[] = []
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
    // Each request waits here until its resolver in asked is called. Nothing goes out before the
    // loop allows it.
    await new Promise<void>((go) => asked.push(go))
    return fetch(url, init)
  })
  // The message alone is not enough: as long as the overlay is loading, the person is still
  // waiting.
  const isDone = () => !overlay.loading && screen.queryAllByText(says).length > 0
  // This must end without needing an answer. Requests are released only in the loop below, so a
  // last step that waited for one would hang.
  await last()
  let turns: number | undefined
  // Turn 0 is the moment before anything is answered. If the message shows after the first
  // release, the result is 1; if one more round of requests is needed, it is 2.
  for (let turn = 0; ; turn++) {
    // A busy machine may still be at work.
    if (turns === undefined) await waitFor(() => expect(asked.length > 0 || isDone()).toBe(true))
    // Whatever is in the queue after this counts as one turn, however many requests it holds,
    // because they run side by side.
    await quiet()
    // Keeps the first turn at which the message was there. The loop goes on after that, so that
    // requests which follow the message are made, too, and count towards the total.
    if (isDone()) turns ??= turn
    if (!asked.length) return turns
    // The queue is emptied before its requests are let go, so whatever their answers set off
    // belongs to the next turn.
    for (const go of asked.splice(0)) go()
  }
}

/**
 * The number of turns has to match exactly, while most is an upper limit for all requests
 * together. A new class, for example, takes two turns, in which and after which at most five
 * requests are made.
 */
type Job = [
  name: string,
  uid: string,
  prepare: (world: World) => Promise<unknown>,
  last: () => Promise<unknown>,
  says: string,
  turns: number,
  most: number,
]

it.each<Job>([
  ['a course on another day', 'budi', moveCourse, () => tap('Ya'), 'Data berhasil disimpan', 3, 5],
  ['a new class', 'gudep', addClass, () => tap('Simpan'), 'Kelas disimpan', 2, 5],
  ['a class with another name', 'gudep', renameClass, () => tap('Simpan'), 'Berhasil Edit Kelas', 2, 4],
  ['a class less', 'gudep', deleteClass, () => tap('Hapus'), 'Berhasil Hapus Kelas', 2, 4],
  ['a meeting less', 'gudep', deleteMeeting, () => tap('Hapus'), 'Berhasil Hapus Pertemuan', 2, 3],
  ['all present', 'gudep', recordAll, () => tap('Yakin'), 'Berhasil Simpan Presensi', 2, 4],
  ['the number of a memo', 'tu.dolvek', numberMemo, () => tap('Simpan'), 'Berhasil mengubah nomor nota', 2, 4],
  ['an approved letter', 'sekretaris.kwarcab', approveLetter, () => tap('Ya'), 'Surat Berhasil di setujui', 2, 3],
  ['an approved award', 'dewan.kwarcab', openAward, () => tap('Setujui'), 'Berhasil menyetujui data ini', 2, 3],
  ['a specialised unit less', 'kwarda', deleteUnit, () => tap('Ya'), 'Berhasil menghapus SAKA/SAKO', 2, 3],
  ['an item of a course', 'budi', openItem, () => tap('Soal berikutnya'), 'Soal 2 dari 5', 1, 1],
  ['an answer in the quiz', 'baru', openQuiz, answer, '2/5', 1, 1],
  ['a card at the gate', 'nasional', readCard, () => tap('Selesai'), 'Presensi Disimpan', 1, 5],
  ['a new code for the gate', 'nasional', openCode, () => tap('Ya'), 'Perubahan tersimpan', 1, 4],
])('takes few answers in a row, and few in all: %s', async (_, uid, prepare, last, says, turns, most) => {
  const { back, requests } = await openSandboxAs(uid)
  await prepare(back.world)
  // Lets the loading of the prepared page settle, so that it is not counted as part of the job.
  await quiet()
  // What is loaded anew because of its age is another matter, also where the machine is slow.
  const clock = vi.spyOn(Date, 'now').mockReturnValue(Date.now())
  onTestFinished(() => clock.mockRestore())
  // Emptied in place, because the sandbox goes on writing to this same array.
  requests.length = 0
  expect(await turnsUntil(says, last), requests.join('\n')).toBe(turns)
  // Has to come after turnsUntil, which returns only when no request is left waiting. The list of
  // requests is printed if either number is off.
  expect(requests.length, requests.join('\n')).toBeLessThanOrEqual(most)
})
