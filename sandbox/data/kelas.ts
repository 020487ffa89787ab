/*
 * Builds two tables of sample data for a world: the classes of some units, and the meetings of
 * those classes around the present moment. The meetings are made from the rows of the class table
 * for the same world, so that table is built on the way. Chance comes from generators started with
 * fixed numbers, while times and states follow the clock at the moment of building. Attendance is
 * filled in only for meetings that are over by then.
 */
import { dayText } from '../shapes'
import { type Row as RowOf, table } from '../table'
import type { Member, Region, World } from '../world'
import { randomFrom } from './random'

/** Without `anggota`, everybody of the unit belongs to it. */
export type Kelas = { unit: Region; nama: string; anggota?: Member[] }
/**
 * `mulai` and `selesai` are in milliseconds, and `tanggal` is the day text of `mulai`, so whoever
 * moves a meeting has to change all three. `status` is worked out once, when the meeting is made,
 * and does not move on with the clock.
 */
export type Meeting = {
  kelas: RowOf<Kelas>
  judul: string
  tipe: 'offline' | 'online'
  ruangan: string
  catatan: string
  tanggal: string
  mulai: number
  selesai: number
  /** 1 runs, 2 has ended, 3 has not begun. */
  status: number
  lampiran: string[]
  /** By the number of the member: "1" came, "2" was excused, "3" was ill, "4" stayed away. */
  hadir: Map<number, string>
  dibuat: string
}
export type Row = { kelas: RowOf<Kelas>; rapat: RowOf<Meeting> }

const HOUR = 3_600_000
const DAY = 24 * HOUR

const names = [
  'Regu Elang',
  'Latihan Rutin Jumat',
  'Tali-temali dan Pionering',
  'Sandi dan Semafor',
  'Persiapan Lomba Tingkat',
  'Pertolongan Pertama',
  'Peta dan Kompas',
  'Regu Melati',
  'Kepemimpinan Regu',
  'Masak Rimba',
  'Baris-berbaris',
  'Seni Budaya Nusantara',
]
const topics = [
  'Pembukaan dan pembagian regu',
  'Simpul pangkal, simpul hidup dan simpul mati',
  'Membuat tiang bendera dari tongkat',
  'Membaca peta kontur',
  'Latihan upacara',
  'Membalut luka dan membidai',
  'Persiapan Persami',
]
const rooms = ['Lapangan sekolah', 'Aula', 'Sanggar Vantrel', 'Ruang kelas VII-B']

/** The unit of the examples has many classes, the largest one a single class with everybody, all others none. */
export const kelas = table((world): Kelas[] => {
  // The cast hides a missing account, so the three accounts asked for below need to exist and have
  // a member.
  const unitOf = (uid: string) => world.accountOf(uid)?.member?.body as Region
  const unit = unitOf('gudep')
  const members = world.members.filter(({ body }) => body === unit)
  const { shuffled } = randomFrom(43)
  const budi = world.accountOf('budi')?.member as Member
  return [
    ...names.map((nama, index) => {
      if (index === 1) return { unit, nama }
      // The lists grow with the index: 8 others for the first class, up to 19 for the twelfth if
      // the unit has that many. `budi` is taken out before the draw, as he would otherwise be in
      // the list twice once he is put in front.
      const others = shuffled(members.filter((member) => member !== budi)).slice(0, 8 + index)
      return { unit, nama, anggota: index % 3 === 2 ? others : [budi, ...others] }
    }),
    { unit: unitOf('besar'), nama: 'Latihan Gabungan' },
    { unit: unitOf('kecil'), nama: 'Latihan Pekanan' },
  ]
})

/** A moment of a day by the clocks of western Indonesia. */
const at = (day: string, hour: number) => Date.parse(`${day}T00:00:00+07:00`) + hour * HOUR

/** Some each week, and several today, of which one runs. */
export const rapat = table((world): Meeting[] => {
  // All meetings draw from this one generator, and one that has ended draws more than one to come.
  // A meeting put in earlier therefore changes rooms and attendance of those after it.
  const { whole, pick, chance } = randomFrom(47)
  const now = Date.now()
  const today = dayText(now)
  const meet = (row: RowOf<Kelas>, mulai: number, hours: number, index: number): Meeting => {
    const isOnline = index % 4 === 3
    const selesai = mulai + hours * HOUR
    const isOver = selesai < now
    // A meeting is over only once its end lies before now. One that starts at this very
    // millisecond still counts as not begun.
    return {
      kelas: row,
      judul: topics[index % topics.length] as string,
      tipe: isOnline ? 'online' : 'offline',
      ruangan: isOnline ? `https://rapat.mervosa.test/kelas-${row.id}` : pick(rooms),
      catatan: 'Bawa tongkat, tali 10 meter dan buku saku. Datang 10 menit sebelum mulai.',
      tanggal: dayText(mulai),
      mulai,
      selesai,
      status: isOver ? 2 : mulai < now ? 1 : 3,
      lampiran: index % 2 ? [] : ['/api/files/pdf/Materi_Simpul.pdf', '/api/files/foto/tali-simpul.webp'],
      hadir: new Map(isOver ? attendanceOf(row, world, () => (chance(0.8) ? 1 : whole(2, 4))) : []),
      dibuat: new Date(Math.min(mulai, now) - 7 * DAY).toISOString(),
    }
  }
  // Besides the meetings of today, each class gets five at 14:00, shifted by its id so that they
  // spread over five days. A class with id 3 meets 18, 11 and 4 days ago and in 10 and 17 days;
  // the fourth of these is the online one.
  const { rows } = kelas(world)
  const [first, second] = rows as [RowOf<Kelas>, RowOf<Kelas>]
  // Half an hour ago, but not before the day began. The start is then rounded down to five
  // minutes: at 10:47 this is 10:17, and the meeting runs from 10:15 to 11:45.
  const running = Math.max(at(today, 0), now - HOUR / 2)
  return [
    meet(first, running - (running % (HOUR / 12)), 1.5, 0),
    ...[7, 9, 13, 15.5, 19.5].map((hour, index) => meet(rows[index + 1] ?? second, at(today, hour), 1.5, index + 1)),
    ...rows.flatMap((row) =>
      [-21, -14, -7, 7, 14].map((days, index) =>
        meet(row, at(dayText(now + (days + (row.id % 5)) * DAY), 14), 2, index),
      ),
    ),
  ]
})

/**
 * `status` is called once for each member, so everybody gets a draw of their own. Units are
 * compared as objects, so a copy of a region would match nobody.
 */
const attendanceOf = ({ unit, anggota }: Kelas, { members }: World, status: () => number) =>
  (anggota ?? members.filter(({ body }) => body === unit)).map(({ id }): [number, string] => [id, `${status()}`])
