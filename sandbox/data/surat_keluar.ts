/*
 * Generates the outgoing letters and memos of three headquarters and works out which offices an
 * outgoing letter passes. written() fills the fields both kinds share, did() and pass() add dated
 * steps and notes, and the two seeders then set the office, number and lists that fit how far the
 * item has come. The index decides that stage, so low indexes stand at successive offices and high
 * ones are finished. posisi has to be set before a note or step is added, because the office named
 * on the entry is looked up from it.
 */
import { dayText } from '../shapes'
import { table } from '../table'
import type { Account, Region, World } from '../world'
import {
  addNote,
  addressed,
  addStep,
  courseOf,
  disposed,
  holders,
  klasifikasi,
  type Passing,
  passing,
  positionsOf,
  sifat,
  targetsOf,
} from './surat_masuk'

/** A letter to be read also comes as a file that can be edited. */
export type Dokumen = { filename: string; url: string; url_doc?: string }

/**
 * Classification and urgency are kept here as names, whereas SuratMasuk keeps their numbers. nomor
 * stays empty until the item has come far enough to be numbered, and createdAt, in milliseconds,
 * is the base for the seeded step times and the sort order.
 */
type Written = Passing & {
  author: Account
  /** The office in which it was written. */
  role: string
  jenis: string
  klasifikasi: string
  sifat: string
  bidang: string
  nomor: string
  perihal: string
  ringkasan: string
  tanggal: string
  lampirans: Dokumen[]
  lainnya: Dokumen[]
  createdAt: number
}
/**
 * final_approve holds a key of signatories, such as kakwarda, and not the name of an office.
 * tembusan is free text here, while a memo keeps position numbers under the same name.
 */
export type Surat = Written & {
  tujuan: string
  tembusan: string
  final_approve: string
  status: '' | 'Surat Ditinjau Ulang' | 'Final Approve'
  revisi: number
  /** The headquarters that have received it. */
  receivers: Region[]
}
export type Arsip = {
  id: number
  tanggal: string
  nama: string
  no_nota: string
  deskripsi: string
  created_by?: number
  lampirans: { id: number; filename: string; lampiran_url_img: string }[]
}
export type Nota = Written & {
  /** Which list of the national headquarters holds it. */
  jalur: 'dinas' | 'biro' | 'pimpinan'
  tembusan: number[]
  arsip: Arsip[]
}

const named = (names: string[], first: number) => names.map((nama, index) => ({ id: first + index, nama }))
const kinds = {
  masuk: ['Surat Dinas'],
  keluar: ['Surat Edaran', 'Surat Keputusan', 'Surat Tugas', 'Surat Undangan', 'Surat Pengantar'],
  nota: ['Nota Dinas', 'Telaah Staf', 'Laporan Kegiatan'],
}
/**
 * Numbers restart at 1 for each tipe, so an id means something only together with its tipe. An
 * unknown tipe gives an empty list. Only outgoing kinds get a template; replace() changes just the
 * first space, which is enough while these names have two words.
 */
export const jenisOf = (tipe: string) =>
  named(kinds[tipe as keyof typeof kinds] ?? [], 1).map((kind) =>
    tipe === 'keluar'
      ? { ...kind, template_url: `/api/files/surat/Templat_${kind.nama.replace(' ', '_')}.docx` }
      : kind,
  )
/** The departments that write letters. */
export const bidangOf = ({ level }: Region) =>
  (level === 'dolvek'
    ? ['Biro Perencanaan', 'Biro Keuangan', 'Biro Umum', 'Pusat Informasi', 'Pusat Pendidikan dan Pelatihan']
    : ['Bidang Organisasi', 'Bidang Pembinaan Anggota Muda', 'Bidang Pembinaan Anggota Dewasa', 'Bidang Humas']
  ).map((bidang, index) => ({ id: (level === 'dolvek' ? 41 : 51) + index, bidang }))

const signatories: Record<string, string> = {
  kadolvek: 'Ka Dolvek',
  sesjen: 'Sesjen Dolvek',
  kakwarda: 'Ka Kwarda',
  sekretariskwarda: 'Sekretaris Kwarda',
  kakwarcab: 'Ka Kwarcab',
  sekretariskwarcab: 'Sekretaris Kwarcab',
}
export const signatoryOf = ({ final_approve }: Pick<Surat, 'final_approve'>) => signatories[final_approve] ?? ''

/** Up to whoever signs it, and from there to the clerk. */
export function roadOf(surat: Pick<Surat, 'body' | 'final_approve'>) {
  // With sesjen as the code, the national course of four offices shrinks to Sekretaris Sesjen,
  // Sesjen and Tata Usaha: the Ka drops out, the clerk stays last. The code has to belong to the
  // level of the body, since the signatory is found by its full name in the course.
  const course = courseOf('keluar', surat.body)
  return [...course.slice(0, course.indexOf(signatoryOf(surat)) + 1), ...course.slice(-1)]
}
/** It begins behind the author's own office, but nothing is sent without a signature. */
export function firstOf(surat: Pick<Surat, 'body' | 'final_approve' | 'role'>) {
  const road = roadOf(surat)
  // The slice drops signatory and clerk, so an author who signs personally is not found, and -1 +
  // 1 starts the letter at the first office. A Sekretaris Sesjen writing for the Ka is found at 0,
  // so the letter begins at the Sesjen. A Konseptor is on no such road and also gets index 0.
  return road[road.slice(0, -2).indexOf(surat.role) + 1]
}
/**
 * An empty or unknown office gives -1 + 1 = 0, the start of the road; the last office gives
 * undefined, which means finished.
 */
export const behind = (road: string[], posisi = '') => road[road.indexOf(posisi) + 1]

const HOUR = 3_600_000
const COUNT = 33
const subjects = [
  ['Undangan Rapat Kerja Tahunan', 'Pembahasan program kerja dan anggaran tahun berjalan.'],
  ['Penugasan Pembina Pendamping Perkemahan Bakti', 'Dua pembina mendampingi regu selama lima hari.'],
  ['Edaran Pemutakhiran Data Anggota', 'Setiap gugus depan melengkapi data anggotanya sebelum akhir bulan.'],
  ['Permohonan Peminjaman Bumi Perkemahan', 'Untuk gladi tangguh penggalang dengan 240 peserta.'],
  ['Keputusan Susunan Panitia Lomba Tingkat', 'Susunan panitia, pembagian tugas, dan jadwal pertemuannya.'],
  ['Pemberitahuan Kursus Mahir Dasar', 'Pendaftaran dibuka selama dua pekan, tempat terbatas untuk 40 peserta.'],
  ['Undangan Pelantikan Dewan Kerja', 'Dilanjutkan dengan ramah tamah dan penyerahan berita acara.'],
  ['Pengantar Laporan Keuangan Triwulan', 'Laporan beserta bukti pengeluaran dan rekapitulasi kas.'],
  ['Edaran Kewaspadaan Kegiatan Alam Terbuka', 'Kegiatan di dekat sungai ditunda selama musim hujan.'],
  ['Penugasan Tim Penilai Saka', 'Penilaian dilakukan serentak di delapan tempat.'],
] as const
const nth = <T>(items: readonly T[], index: number) => items[index % items.length] as T

const fileOf = (name: string): Dokumen => ({
  filename: `${name}.pdf`,
  url: `/api/files/pdf/${name.replaceAll(' ', '_')}.pdf`,
})
/**
 * The spread comes first so that the .docx name replaces the .pdf one. url still leads to the PDF
 * for reading, and url_doc to the editable file.
 */
const letterOf = (name: string): Dokumen => ({
  ...fileOf(name),
  filename: `${name}.docx`,
  url_doc: `/api/files/surat/${name.replaceAll(' ', '_')}.docx`,
})

/** The headquarters that have all of their offices. */
const houses = (world: World) =>
  ['tu.kwarcab', 'tu.kwarda', 'tu.dolvek'].map((uid) => world.accountOf(uid)?.member?.body as Region)
const titleOf = ({ level }: Region) => ({ dolvek: 'Dolvek', kwarda: 'Kwarda' })[level as 'kwarda'] ?? 'Kwarcab'

/** Somebody wrote or decided this then. */
function did(letter: Written, who: Account | undefined, status: string, at: number, note?: string) {
  // An office that nobody holds leaves no entry, yet the letter still moves on in pass().
  if (!who) return
  const created_at = new Date(at).toISOString()
  if (note) {
    addNote(who, letter, note)
    // addNote appends, so the new note is the last one; addStep puts its entry in front, so below
    // it is the first. Both stamp the present time, which is replaced here by the seeded time.
    Object.assign(letter.notes.at(-1) ?? {}, { created_at })
  }
  addStep(who, letter, status)
  Object.assign(letter.steps[0] ?? {}, { created_at })
}
/** Has it pass these offices, whose people write a note now and then. */
function pass(world: World, letter: Written, offices: (string | undefined)[]) {
  for (const [index, office = ''] of offices.entries()) {
    letter.posisi = office
    letter.reached.add(office)
    // Only even indexes carry a note, which keeps index / 2 whole: office 0 gets the first text,
    // office 2 the second, office 4 the first again.
    const note = index % 2 ? undefined : nth(['Mohon dilanjutkan.', 'Sudah sesuai.'], index / 2)
    did(letter, holders(world, letter.body, office)[0], 'Disetujui', letter.createdAt + (index + 1) * 5 * HOUR, note)
  }
}

function written(world: World, body: Region, index: number, office: string, tipe: 'keluar' | 'nota'): Written {
  const role = `${office} ${titleOf(body)}`
  const [perihal, ringkasan] = nth(subjects, index)
  // Index 0 lies 40 hours back and each further one a day more. The longest road, five offices at
  // five hours each, takes 25 hours, so no seeded step falls after startedAt.
  const createdAt = world.startedAt - (index * 24 + 40) * HOUR
  const jenis = nth(jenisOf(tipe), index).nama
  return {
    ...passing(body, role),
    author: holders(world, body, role)[0] as Account,
    role,
    jenis,
    klasifikasi: nth(klasifikasi, index).nama,
    sifat: nth(sifat, index).nama,
    bidang: nth(bidangOf(body), index).bidang,
    nomor: '',
    perihal: index < subjects.length ? perihal : `${perihal} (${Math.floor(index / subjects.length) + 1})`,
    ringkasan,
    tanggal: dayText(createdAt),
    lampirans: [(tipe === 'keluar' ? letterOf : fileOf)(`${jenis} ${index + 1}`)],
    lainnya: index % 3 ? [] : [fileOf(`Daftar Peserta ${index + 1}`)],
    createdAt,
  }
}
/**
 * The newest item gets the highest number: index 0 gives 033 and index 32 gives 001. Raising COUNT
 * shifts them all.
 */
const numberOf = ({ body, createdAt }: Written, index: number) =>
  `${`${COUNT - index}`.padStart(3, '0')}/${body.id}-A/${new Date(createdAt).getFullYear()}`

/** One waits at each office, one has come back, the others are done. */
function seedSurat(world: World, body: Region, index: number): Surat {
  const isNational = body.level === 'dolvek'
  const codes = isNational ? ['kadolvek', 'sesjen'] : [`ka${body.level}`, `sekretaris${body.level}`]
  const surat: Surat = {
    ...written(world, body, index, isNational ? 'Sekretaris Sesjen' : 'Konseptor', 'keluar'),
    tujuan: 'Para ketua kwartir',
    tembusan: 'Arsip',
    final_approve: nth(codes, index < 5 ? 0 : index),
    status: '',
    revisi: 0,
    receivers: [],
  }
  did(surat, surat.author, 'Dibuat', surat.createdAt)
  const road = roadOf(surat)
  // The author's own office is left out here. For a letter the Ka signs, this leaves three offices
  // nationally and four elsewhere.
  const own = road.slice(road.indexOf(firstOf(surat) ?? ''))
  // A low index is the number of offices passed, so index 2 stands at the third office of own.
  // Once the index reaches own.length the letter is finished. Index 5 is held at one office
  // passed, so that the next one can send it back.
  const passed = index === 5 ? 1 : Math.min(index, own.length)
  pass(world, surat, own.slice(0, passed))
  surat.posisi = own[passed]
  if (surat.posisi) surat.reached.add(surat.posisi)
  if (index === 5) {
    const [reviewer] = holders(world, body, surat.posisi ?? '')
    did(surat, reviewer, 'Ditinjau ulang', surat.createdAt + 20 * HOUR, 'Tanggal pada lampiran belum sesuai.')
    // Returns before a status, number or receivers for a finished letter can be set. The letter
    // stands at the author's office again, while reached still includes the office that sent it
    // back.
    return Object.assign(surat, { posisi: surat.role, status: 'Surat Ditinjau Ulang' as const })
  }
  // With at most the clerk left in own, the signatory has already passed it.
  if (passed >= own.length - 1) surat.status = 'Final Approve'
  // Elsewhere a number appears after two offices; national letters get theirs only when finished.
  if (passed > 1 && (!isNational || !surat.posisi)) surat.nomor = numberOf(surat, index)
  if (!surat.posisi) surat.receivers = world.bodies.below(world.bodies.dolvek).slice(0, 1 + (index % 3))
  return surat
}
/**
 * Sorts in place, which is harmless on the fresh array from seeded(). Letters with the same index
 * share a time across headquarters and keep the order of houses().
 */
const newest = <T extends Written>(letters: T[]) => letters.sort((one, other) => other.createdAt - one.createdAt)
const seeded = <T>(world: World, seed: (world: World, body: Region, index: number) => T) =>
  houses(world).flatMap((body) => Array.from({ length: COUNT }, (_, index) => seed(world, body, index)))

export const suratKeluar = table((world) => newest(seeded(world, seedSurat)))

/** The positions that each list of a memo names. */
export function targetsIn(letter: Nota) {
  // A copy with the carbon-copy numbers in place of ditujukan lets addressed() look them up
  // without changing the memo.
  const tembusan = addressed({ ...letter, ditujukan: letter.tembusan })
  return { disposisi: disposed(letter), ditujukan: addressed(letter), tembusan }
}
/** All whom a memo names read it once it has finished its course. */
export function reachAll(letter: Nota) {
  const names = Object.values(targetsIn(letter)).flatMap((list) => list.map(({ name }) => name))
  for (const name of names) letter.reached.add(name)
  // The same office can be in several lists, so names are made unique. The memo's reached set has
  // already been changed by then.
  return [...new Set(names)]
}

function seedNota(world: World, body: Region, index: number): Nota {
  const isNational = body.level === 'dolvek'
  const road = courseOf('nota', body)
  const passed = Math.min(index, road.length)
  const positions = positionsOf(body).flatMap(({ ditujukan }) => ditujukan.map(({ id }) => id))
  const nota: Nota = {
    ...written(world, body, index, 'Konseptor', 'nota'),
    jalur: isNational ? (index % 2 ? 'pimpinan' : 'biro') : 'dinas',
    tembusan: isNational ? positions.slice(3, 6) : [],
    arsip: [],
  }
  nota.perihal = `Tindak Lanjut ${nota.perihal}`
  did(nota, nota.author, 'Dibuat', nota.createdAt)
  pass(world, nota, road.slice(0, passed))
  nota.posisi = road[passed]
  if (nota.posisi) nota.reached.add(nota.posisi)
  if (passed > 1) nota.nomor = `ND-${numberOf(nota, index)}`
  if (passed > 2) {
    nota.ditujukan = positions.slice(0, 3)
    nota.disposisi = targetsOf(body)
      .slice(0, 2)
      .map(({ id }) => id)
  }
  // Has to follow the lists above, since it reads them. A finished memo has passed at least four
  // offices, so they are filled.
  if (!nota.posisi) reachAll(nota)
  return nota
}
export const nota = table((world) => newest(seeded(world, seedNota)))
