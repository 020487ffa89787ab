/*
 * Defines how letters and memos move through the offices of a headquarters, who may act on or see
 * them, and generates the incoming letters. Courses, positions and roles are all matched by the
 * same full office names, such as Ka Kwarda, so a changed spelling in one table breaks the lookups
 * in the others. A letter carries its current office in posisi; nextOf() finds the one behind it
 * and moveTo() puts the letter there, marks it unread and notifies the holders. Notes and steps
 * take the acting office from posisi, so they belong before the move.
 */
import { timeText } from '../shapes'
import { table } from '../table'
import type { Account, Notice, Region, World } from '../world'
import { randomFrom } from './random'

export type Kind = 'masuk' | 'keluar' | 'nota'
type Place = 'dolvek' | 'kwarda' | 'kwarcab'

const titles = { dolvek: 'Dolvek', kwarda: 'Kwarda', kwarcab: 'Kwarcab' }
/**
 * The cast holds only for the three levels in titles; for another level the office names would end
 * in undefined. The table at the end filters the bodies for this reason.
 */
const placeOf = ({ level }: Region) => level as Place
const within = (body: Region, offices: string[]) => offices.map((office) => `${office} ${titles[placeOf(body)]}`)

/** The positions through which each kind of letter goes, one after the other. Behind the last it has finished its course. */
const courses: Record<Kind, { national: string[]; others: string[] }> = {
  masuk: {
    national: ['Tata Usaha', 'Sekretaris Sesjen', 'Sesjen', 'Kabid'],
    others: ['Tata Usaha', 'Kepala Sekretariat', 'Sekretaris', 'Ka'],
  },
  keluar: {
    national: ['Sekretaris Sesjen', 'Sesjen', 'Ka', 'Tata Usaha'],
    others: ['Kepala Sekretariat', 'Sekretaris', 'Ka', 'Tata Usaha'],
  },
  nota: {
    national: ['Kabid', 'Waka', 'Sekretaris Sesjen', 'Sesjen', 'Ka'],
    others: ['Sekretaris Bidang', 'Kepala Sekretariat', 'Sekretaris', 'Ka'],
  },
}
export const courseOf = (kind: Kind, body: Region) =>
  within(body, courses[kind][body.level === 'dolvek' ? 'national' : 'others'])
/**
 * The same name opens the course of incoming letters and closes that of outgoing ones.
 */
export const clerkOf = (body: Region) => `Tata Usaha ${titles[placeOf(body)]}`

type Note = {
  nama_jabatan: string
  role: string
  catatan: string
  file?: string
  lampiran?: string
  is_tanggapan: boolean
  created_at: string
}
type Step = { nama_jabatan: string; role: string; status: string; created_at: string; bidang: string[] }

/** What letters and memos have in common: they go through the offices of a headquarters. */
export type Passing = {
  body: Region
  /** The office at which it stands. */
  posisi?: string
  notes: Note[]
  /** Newest first. */
  steps: Step[]
  /** The offices that have had it, or to which it was sent. */
  reached: Set<string>
  /**
   * Holds account uids, unlike reached, which holds role names. One holder of an office can thus
   * have read a letter that is still unread for another.
   */
  readBy: Set<string>
  /** The numbers of targets and of positions. */
  disposisi: number[]
  /**
   * Position numbers come from positionsOf() and target numbers from targetsOf(), which lie 1000
   * higher, so the two lists cannot be mixed up.
   */
  ditujukan: number[]
}

/**
 * Sets and arrays are created afresh on each call, so no two letters share them. The starting
 * office counts as reached at once.
 */
export const passing = (body: Region, posisi?: string): Passing => ({
  body,
  posisi,
  notes: [],
  steps: [],
  reached: new Set(posisi ? [posisi] : []),
  readBy: new Set(),
  disposisi: [],
  ditujukan: [],
})

export const holds = ({ roles }: Account, ...offices: string[]) => roles.some(({ name }) => offices.includes(name))
/**
 * Bodies are compared by identity, so both sides must refer to the same Region object. Every level
 * but kwarda uses the Cabang role.
 */
export const isAdminOf = (me: Account, body: Region) =>
  me.member?.body === body && holds(me, body.level === 'kwarda' ? 'Admin Kwartir Daerah' : 'Admin Kwartir Cabang')

/** Only the own headquarters' letters, at the own position or one for which somebody stands in. */
export function actsAt(me: Account, { body, posisi }: Pick<Passing, 'body' | 'posisi'>) {
  // A letter that has finished its course has no posisi, so nobody can act on it.
  if (!posisi || me.member?.body !== body) return false
  const [head = '', ...others] = within(body, ['Kepala Sekretariat', 'Sekretaris Bidang', 'Waka/Kapus'])
  // Holding the office itself is enough. Otherwise the head of the secretariat stands in only for
  // the two offices in others, and an admin of the headquarters for whichever office has the
  // letter.
  return holds(me, posisi) || (holds(me, head) ? others.includes(posisi) : isAdminOf(me, body))
}

/**
 * Matches the beginning of a role name, so Admin Kwartir Cabang and Tata Usaha Kwarda both count.
 * Without a g flag, test() keeps no position between calls.
 */
const seeAll = /^(Tata Usaha|Kepala Sekretariat|Admin|Super Admin)/
/** Clerks see all letters of their headquarters, the others those that have reached them. */
export const maySee = (me: Account, { body, reached }: Passing) =>
  me.member?.body === body && me.roles.some(({ name }) => seeAll.test(name) || reached.has(name))

/** The office in which somebody acts, with the name: several may hold it, or stand in. */
function nameAt(me: Account, posisi?: string) {
  const office = me.roles.find(({ name }) => name === posisi) ?? me.roles.at(-1)
  const name = `${office?.name} (${me.displayName})`
  return { nama_jabatan: name, role: name }
}
const now = () => new Date().toISOString()

export function addNote(me: Account, letter: Passing, catatan = '', file?: string, is_tanggapan = false) {
  if (!catatan && !file) return
  // The file is stored under both file and lampiran, and the name under both nama_jabatan and
  // role, so a reader of either key finds the same value.
  const note = { ...nameAt(me, letter.posisi), catatan, file, lampiran: file, is_tanggapan, created_at: now() }
  letter.notes.push(note)
}
export function addStep(me: Account, letter: Passing, status: string, bidang: string[] = []) {
  // Steps go in front and notes to the end; code that wants the entry just added has to look at
  // opposite ends.
  letter.steps.unshift({ ...nameAt(me, letter.posisi), status, created_at: now(), bidang })
}

/** Who holds an office of a headquarters. */
export const holders = (world: World, body: Region, office: string) =>
  world.accounts.filter((account) => account.member?.body === body && holds(account, office))

/** Puts it before an office, and tells those who hold it. Without an office it has finished its course. */
export function moveTo(world: World, letter: Passing, posisi: string | undefined, kind: string, about: About) {
  letter.posisi = posisi
  if (!posisi) return
  letter.reached.add(posisi)
  for (const account of holders(world, letter.body, posisi)) {
    // The letter becomes unread again for each holder, even one who had it before. Those in
    // about.from get no notice, but their read mark is removed as well.
    letter.readBy.delete(account.uid)
    if (!about.from.includes(account)) world.notify(account, kind, about)
  }
}
type About = Pick<Notice, 'key' | 'model' | 'from'>

/** The office behind the one at which a letter stands. */
export function nextOf(kind: Kind, { body, posisi = '' }: Passing) {
  const course = courseOf(kind, body)
  // A letter without an office, or at one outside the course, gives -1 + 1 and so the first
  // office. An incoming Kwarda letter goes from Sekretaris Kwarda to Ka Kwarda, and from there to
  // undefined.
  return course[course.indexOf(posisi) + 1]
}

const ids = (names: string[], first: number) => names.map((nama, index) => ({ id: first + index, nama }))
export const klasifikasi = ids(['Biasa', 'Penting', 'Rahasia', 'Sangat Rahasia'], 1)
export const sifat = ids(['Segera', 'Sangat Segera', 'Rutin'], 11)
/**
 * The office names carry the Dolvek title, so that they equal the names positionsOf() builds for
 * the national headquarters.
 */
const departments = [
  { id: 31, bidang: 'Bidang Pembinaan Anggota Muda', office: 'Kabid Dolvek' },
  { id: 32, bidang: 'Pusat Informasi', office: 'Kapusinfo Dolvek' },
  { id: 33, bidang: 'Pusat Pendidikan dan Pelatihan', office: 'Kapusdiklat Dolvek' },
  { id: 34, bidang: 'Pusat Penelitian dan Pengembangan', office: 'Kapuslitbang Dolvek' },
  { id: 35, bidang: 'Dewan Kerja Nasional', office: 'DKN Dolvek' },
]
export const bidang = departments

/**
 * Numbers follow from the place in these lists. Inserting or moving an office renumbers those
 * after it, and numbers already stored in letters then point elsewhere.
 */
const grouped: Record<'national' | 'others', [group: string, offices: string[]][]> = {
  national: [
    ['Pimpinan', ['Ka', 'Waka', 'Sesjen']],
    ['Sekretariat', ['Sekretaris Sesjen', 'Sekretaris Desesjen', 'Seslak']],
    ['Bidang dan Pusat', ['Kabid', 'Kapusinfo', 'Kapusdiklat', 'Kapuslitbang', 'DKN', 'Konseptor']],
  ],
  others: [
    ['Pimpinan', ['Ka', 'Waka/Kapus', 'Sekretaris', 'Bendahara']],
    ['Sekretariat', ['Kepala Sekretariat', 'Tata Usaha', 'Sekretaris Bidang', 'Konseptor']],
  ],
}
/** The positions to which letters and memos can be addressed, in groups. Each level has numbers of its own. */
export function positionsOf(body: Region) {
  const first = { dolvek: 100, kwarda: 200, kwarcab: 300 }[placeOf(body)]
  // For a Kwarda the groups are 200 and 201, and their positions start at 210 and 220. A group has
  // room for ten offices before it runs into the next; the largest has six.
  return grouped[body.level === 'dolvek' ? 'national' : 'others'].map(([nama_group, offices], group) => ({
    nama_group,
    id_group: first + group,
    ditujukan: ids(within(body, offices), first + 10 * (group + 1)).map((one) => ({ ...one, is_centang: false })),
  }))
}
export const targetsOf = (body: Region) =>
  positionsOf(body)
    .flatMap(({ ditujukan }) => ditujukan)
    .filter(({ nama }) => !/^(Ka|Sesjen|Tata Usaha) /.test(nama))
    .map(({ id, nama }) => ({ id: id + 1000, nama }))

/** As details name those that were chosen. */
export const chosen = (offered: { id: number; nama: string }[], picked: number[]) =>
  picked.flatMap((id) => offered.filter((one) => one.id === id)).map(({ id, nama }) => ({ id, name: nama }))
/**
 * Names come out in the order of the picked numbers. A number that is not offered to this body
 * vanishes without an error, and one picked twice appears twice.
 */
export const addressed = ({ body, ditujukan }: Passing) =>
  chosen(
    positionsOf(body).flatMap((group) => group.ditujukan),
    ditujukan,
  )
export const disposed = ({ body, disposisi }: Passing) => chosen(targetsOf(body), disposisi)

export type Document = { filename: string; url: string }
/** A letter that came in. */
export type SuratMasuk = Passing & {
  asal: string
  nomor: string
  perihal: string
  ringkasan: string
  klasifikasi?: number
  sifat?: number
  tanggal: string
  diterima: string
  agenda?: string
  author: string
  createdAt: number
  lampiran: Document[]
  /** The offices that are still to respond. */
  asked: Set<string>
  isForwarded: boolean
  /** The outgoing letter of another headquarters as which it began. */
  source?: object
}

const subjects: [perihal: string, ringkasan: string, asal: string][] = [
  [
    'Undangan Rapat Koordinasi Perkemahan Wirakarya',
    'Mohon kehadiran unsur pimpinan dan bidang terkait pada rapat koordinasi persiapan perkemahan.',
    'Dinas Pendidikan dan Kebudayaan',
  ],
  [
    'Permohonan Narasumber Pelatihan Pertolongan Pertama',
    'Kami memohon bantuan dua orang pelatih untuk pelatihan selama tiga hari.',
    'Palang Merah Remaja Kota',
  ],
  [
    'Pemberitahuan Jadwal Penanaman Pohon Serentak',
    'Kegiatan diikuti seluruh gugus depan di wilayah masing-masing.',
    'Dinas Lingkungan Hidup',
  ],
  [
    'Permohonan Peminjaman Tenda Peleton',
    'Tenda digunakan untuk posko selama arus mudik.',
    'Badan Penanggulangan Bencana Daerah',
  ],
  [
    'Penyampaian Laporan Kegiatan Semester Pertama',
    'Terlampir laporan kegiatan beserta rincian penggunaan anggaran.',
    'Yayasan Pendidikan Tunas Harapan Nusantara Sejahtera',
  ],
  [
    'Undangan Upacara Hari Ulang Tahun Provinsi',
    'Mohon mengirimkan satu regu upacara lengkap dengan panji.',
    'Sekretariat Daerah',
  ],
]

/**
 * first sets both the random draws and the agenda numbers of one headquarters.
 */
function seed(world: World, body: Region, first: number): SuratMasuk[] {
  const { pick, whole, chance } = randomFrom(first)
  const course = courseOf('masuk', body)
  const positions = positionsOf(body).flatMap((group) => group.ditujukan)
  const at = (back: number) => timeText(world.startedAt - back * 86_400_000)
  return Array.from({ length: 24 }, (_, index) => {
    const [perihal, ringkasan, asal] = subjects[index % subjects.length] as (typeof subjects)[number]
    // One at each office in turn, and then one that has finished its course.
    const place = index % (course.length + 1)
    // Four offices make a cycle of five: index 0 to 3 stand at an office, index 4 runs past the
    // end, so posisi is undefined and the letter is finished.
    const posisi = course[place]
    const base = passing(body, posisi)
    const author = holders(world, body, course[0] ?? '')[0]
    // Gives Ka and Waka nationally, but only Waka/Kapus at the other levels, whose Ka has a
    // different title.
    const offices = positions.filter(({ nama }) => /^(Waka|Ka Dolvek)/.test(nama))
    const letter: SuratMasuk = {
      ...base,
      reached: new Set(course.slice(0, place + 1)),
      asal,
      nomor: `${whole(10, 480)}/${pick(['UND', 'PM', 'SPT'])}/${whole(1, 12)}/2026`,
      perihal: index < subjects.length ? perihal : `${perihal} Tahap ${Math.floor(index / subjects.length) + 1}`,
      ringkasan,
      klasifikasi: pick(klasifikasi).id,
      sifat: chance(0.9) ? pick(sifat).id : undefined,
      tanggal: at(index * 3 + 6).slice(0, 10),
      diterima: at(index * 3 + 2),
      agenda: place ? `${first + index}` : undefined,
      author: author?.displayName ?? '',
      createdAt: world.startedAt - (index * 3 + 2) * 86_400_000,
      lampiran: [
        { filename: `${perihal}.pdf`, url: `/api/files/pdf/${perihal.replaceAll(' ', '_')}.pdf` },
        ...(chance(0.4) ? [{ filename: 'Denah Lokasi.png', url: '/api/files/qr/Denah_Lokasi.png' }] : []),
      ],
      asked: new Set(),
      isForwarded: false,
    }
    for (const [passed, step] of course.slice(0, place).entries()) {
      const [who] = holders(world, body, step)
      if (!who) continue
      // The copy differs only in posisi, so the entries name the office that was passed. Its notes
      // and steps are the letter's own arrays, so they end up in the letter.
      const then = { ...letter, posisi: step }
      addNote(who, then, pick(['Mohon ditindaklanjuti.', 'Setuju, teruskan.', 'Untuk diketahui dan dihadiri.']))
      addStep(who, then, 'Surat Diteruskan')
      letter.readBy.add(who.uid)
      // Five hours per office is at most 20 hours for four, and the newest letter came in two days
      // before startedAt, so all steps lie in the past.
      const created_at = new Date(letter.createdAt + (passed + 1) * 5 * 3_600_000).toISOString()
      Object.assign(letter.notes.at(-1) ?? {}, { created_at })
      Object.assign(letter.steps[0] ?? {}, { created_at })
    }
    // Addressees appear once two offices have passed the letter, dispositions after three.
    if (place > 1) letter.ditujukan = offices.map(({ id }) => id)
    if (place > 2)
      letter.disposisi = targetsOf(body)
        .slice(0, 2)
        .map(({ id }) => id)
    if (posisi) return letter
    // Only addressees still owe a response; targets of a disposition merely get to see the letter.
    // Both lists must be filled before this point.
    for (const { name } of addressed(letter)) letter.asked.add(name)
    for (const { name } of [...addressed(letter), ...disposed(letter)]) letter.reached.add(name)
    return letter
  })
}

export const suratMasuk = table((world) => {
  // People without a headquarters add nothing, and the Set keeps each body once by identity. After
  // the filter the bodies get 100, 200 and so on, which leaves their 24 agenda numbers apart.
  const houses = [...new Set(world.accounts.flatMap(({ member }) => member?.body ?? []))]
  return houses
    .filter(({ level }) => ['dolvek', 'kwarda', 'kwarcab'].includes(level))
    .flatMap((body, index) => seed(world, body, 100 * (index + 1)))
})
