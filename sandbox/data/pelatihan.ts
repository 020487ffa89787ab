/*
 * Builds trainings with their sessions, exams, tasks and participants, and works out the marks.
 * Sessions are laid around the start of the sandbox, those that are over are filled with random
 * work, and `hitung` then sums it up for each participant. What somebody did is kept in the sets
 * and maps of a session under the `Peserta` object itself, so a lookup needs that very object and
 * not a copy. The `rekap` is a stored result: after a change to attendance, answers, marks or
 * weights it stays as it was until `hitung` runs again.
 */
import { table } from '../table'
import type { Member, Region, World } from '../world'
import { randomFrom } from './random'

/**
 * `benar` holds the id of the right choice, not its position in `pilihan`.
 */
export type Soal = { id: number; soal: string; image?: string; pilihan: { id: number; text: string }[]; benar: number }
export type Nilai = { skor: number; masukan?: string }
/** What a participant has handed in at an exam. Each question can be marked, answered or not. */
export type Jawaban = { pg: Map<number, number>; isian: Map<number, string>; nilai: Map<string, number> }
/**
 * A `nilai` of 0 weighs the same in `hitung` as nothing handed in.
 */
export type Pengumpulan = { id: number; lampiran: string[]; at: number; nilai: number }

/**
 * Somebody who takes part in several trainings has one of these for each, with an id and marks of
 * its own.
 */
export type Peserta = {
  id: number
  member: Member
  kontingen: Region
  /** When the training was paid for. */
  lunasPada?: string
  /** The marks as they were last worked out. */
  rekap: { kehadiran: number; ujian: number; tugas: number; total: number }
}
export type Sesi = {
  id: number
  nama: string
  /** Day and hours of western Indonesia. */
  tanggal: string
  jam_mulai: string
  jam_selesai: string
  jenis_sesi: string
  ruang: string
  catatan: string
  lampiran: string[]
  /**
   * 0 is to come, 1 runs and 2 is over. It is set when the session is made and does not follow the
   * clock. Only sessions with 2 are filled, and only their exams and tasks count towards the
   * marks.
   */
  status: 0 | 1 | 2
  /** What the QR code of the session says, once there is one. */
  kode?: string
  /**
   * The day and hour by which it is due, again by the clocks of western Indonesia.
   */
  tugas?: { id: number; judul: string; tanggal: string; jam_selesai: string }
  ujian?: {
    id: number
    judul: string
    tanggal: string
    jam_mulai: string
    jam_selesai: string
    durasi: number
    /**
     * Starts as false; only the sessions of earlier days switch it on.
     */
    is_view_hasil: boolean
    pg: Soal[]
    isian: Omit<Soal, 'pilihan' | 'benar'>[]
  }
  asesmen: boolean
  hadir: Set<Peserta>
  pengumpulan: Map<Peserta, Pengumpulan>
  /** Who has begun the exam. */
  mulaiUjian: Set<Peserta>
  jawaban: Map<Peserta, Jawaban>
  hasilAsesmen: Map<Peserta, Map<number, Nilai>>
  hasilEvaluasi: Map<Peserta, Map<number, Nilai>>
}
export type Pelatihan = {
  nama: string
  tanggal_mulai: string
  tanggal_selesai: string
  lokasi: string
  /** Who runs it, by the account. */
  pengurus: string[]
  peserta: Peserta[]
  /**
   * Shares in percent. They have to add up to 100, or the total no longer ends at 100.
   */
  bobot: { ujian: number; tugas: number; kehadiran: number }
  sesi: Sesi[]
}

const MINUTE = 60_000
const DAY = 24 * 60 * MINUTE
/** Day and hour as a clock in western Indonesia shows them. */
const clockAt = (time: number) => new Date(time + 7 * 60 * MINUTE).toISOString()
/**
 * `clockAt` moves the time by seven hours before it is written as UTC, so cutting the text gives
 * the local day: 20:00 UTC already belongs to the next day, at 03:00.
 */
const dayAt = (time: number) => clockAt(time).slice(0, 10)
const hourAt = (time: number) => clockAt(time).slice(11, 16)

export const asesmen = [
  'Narasumber menguasai materi yang disampaikan',
  'Penjelasan mudah dipahami',
  'Waktu untuk bertanya dan berlatih cukup',
].map((text, index) => ({ id: index + 1, text }))
export const evaluasi = [
  'Kesesuaian materi dengan kebutuhan di gugus depan',
  'Kenyamanan tempat dan kelengkapan alat latihan',
  'Ketepatan waktu pelaksanaan',
  'Kerja sama antarpeserta selama sesi',
].map((text, index) => ({ id: index + 1, text }))

/**
 * The right answer has to stand first, as `ujianOf` takes it from there before it turns the order.
 */
const facts: [question: string, right: string, ...wrong: string[]][] = [
  ['Simpul untuk menyambung dua tali yang sama besar adalah …', 'Simpul mati', 'Simpul anyam', 'Simpul pangkal'],
  ['Simpul untuk mengikat tali pada tiang di awal ikatan adalah …', 'Simpul pangkal', 'Simpul jangkar', 'Simpul mati'],
  ['Korban tidak sadar tetapi bernapas normal dibaringkan …', 'Miring mantap', 'Telentang', 'Telungkup'],
  ['Luka bakar ringan pertama-tama …', 'Dialiri air bersih 20 menit', 'Diolesi pasta gigi', 'Ditutup kapas'],
  ['Garis pada peta yang menghubungkan titik setinggi sama adalah …', 'Garis kontur', 'Garis lintang', 'Legenda'],
  ['Kontur yang rapat menunjukkan lereng yang …', 'Terjal', 'Landai', 'Datar'],
  ['Bidai dipasang melewati …', 'Dua sendi di dekat patahan', 'Satu sendi', 'Tempat patahan saja'],
  ['Tanda bahaya dengan peluit adalah …', 'Enam tiupan tiap menit', 'Dua tiupan panjang', 'Satu tiupan panjang'],
  ['Sumber air yang paling aman di hutan adalah …', 'Mata air yang mengalir', 'Genangan', 'Air di dekat muara'],
  ['Huruf S dalam sandi morse ditulis …', '• • •', '– – –', '• –'],
]
const essays = [
  'Jelaskan langkah pertama Anda saat menemukan korban patah tulang di jalur pendakian.',
  'Regu Anda tersesat menjelang malam. Apa yang Anda lakukan, dan mengapa?',
  'Tuliskan isi kotak P3K untuk regu yang berjalan tiga hari.',
  'Bagaimana Anda menentukan kedudukan di peta dengan dua titik yang terlihat?',
  'Ceritakan cara menjaga semangat regu saat hujan turun sepanjang hari.',
  'Bagaimana membagi tugas dapur untuk 30 orang?',
  'Apa saja tanda-tanda hipotermia, dan apa pertolongan pertamanya?',
  'Susun acara latihan 90 menit tentang tali-temali.',
  'Mengapa jejak harus dihapus setelah berkemah?',
  'Bagaimana melapor kepada orang tua bila seorang peserta sakit?',
]
const bearings = (count: number) =>
  Array.from({ length: count }, (_, index): [string, string, ...string[]] => {
    const azimut = 15 + index * 15
    return [
      `Azimut sasaran ${azimut}°. Berapa azimut baliknya?`,
      `${azimut + 180}°`,
      `${azimut + 90}°`,
      `${360 - azimut}°`,
    ]
  })

/** Choices and essays are numbered apart, so that some share a number. */
function ujianOf(count: { pg: number; isian: number }) {
  // The ten facts come first, so the computed questions appear only in exams of more than ten.
  const pg = [...facts, ...bearings(count.pg)].slice(0, count.pg).map(([soal, ...answers], index): Soal => {
    const id = index + 1
    // Turns the answers by one place more with each question, so that the right one does not stay
    // in front. With three answers the second question has turn 1: the right one moves to place 2,
    // the choices have ids 20, 21 and 22, and `benar` is 22.
    const turn = index % answers.length
    // Ids of choices leave room for ten to a question before they run into those of the next.
    const options = [...answers.slice(turn), ...answers.slice(0, turn)]
    return {
      id,
      soal,
      image: index % 6 === 4 ? `/api/files/foto/kemah-soal${id}.webp` : undefined,
      pilihan: options.map((text, place) => ({ id: id * 10 + place, text })),
      benar: id * 10 + options.indexOf(answers[0] as string),
    }
  })
  // These count from 1 as well, so an id alone does not say which kind of question is meant.
  const isian = essays.slice(0, count.isian).map((soal, index) => ({ id: index + 1, soal }))
  return { pg, isian }
}

/**
 * `start` is in milliseconds. The fields of a session that are given here win over the defaults in
 * `sesiOf`.
 */
type Begun = Partial<Sesi> & { nama: string; start: number; minutes: number; exam?: { pg: number; isian: number } }

/**
 * One counter for the sessions of all trainings. It is set back when the table is built, so that a
 * new build hands out the same ids again.
 */
let lastId = 0
const nextId = () => ++lastId

/**
 * `start`, `minutes` and `exam` are taken out first, so that they do not end up in the session.
 * The rest is spread last and thus replaces defaults such as the room; `nama` comes in only that
 * way.
 */
function sesiOf({ start, minutes, exam, ...given }: Begun): Sesi {
  const end = start + minutes * MINUTE
  // Taken once and kept, because the id of the exam builds on it: session 3 would have exam 503.
  const id = nextId()
  return {
    id,
    tanggal: dayAt(start),
    jam_mulai: hourAt(start),
    jam_selesai: hourAt(end),
    jenis_sesi: 'offline',
    ruang: 'Aula Cendana',
    catatan: 'Bawa buku catatan dan alat tulis.',
    lampiran: [],
    status: 0,
    asesmen: false,
    ujian: exam && {
      id: 500 + id,
      judul: `Ujian ${given.nama}`,
      tanggal: dayAt(start),
      jam_mulai: hourAt(start),
      jam_selesai: hourAt(end),
      durasi: 90,
      is_view_hasil: false,
      ...ujianOf(exam),
    },
    hadir: new Set(),
    pengumpulan: new Map(),
    mulaiUjian: new Set(),
    jawaban: new Map(),
    hasilAsesmen: new Map(),
    hasilEvaluasi: new Map(),
    ...given,
  }
}

const berkas = (name: string) => `/api/files/pdf/${name.replaceAll(' ', '_')}.pdf`

/** What goes on around the moment at which the sandbox began. */
function sesiHariIni(now: number) {
  const midnight = Date.parse(`${dayAt(now)}T00:00:00+07:00`)
  // Half an hour ago, but not before midnight, so that the session belongs to today. At 14:00 it
  // runs from 13:30 to 15:30, at 00:10 from 00:00 to 02:00.
  const running = Math.max(midnight, now - 30 * MINUTE)
  // The arguments are worked out before `sesiOf` raises the counter, so `lastId` is still that of
  // the session before: session 1 gets task 700, session 2 gets 701. Two tasks would share an id
  // if no session were made between them.
  const tugas = (judul: string, end: number) => ({
    id: 700 + lastId,
    judul,
    tanggal: dayAt(end),
    jam_selesai: hourAt(end),
  })
  // The first two differ in `status`, over and running. The third gives none and so keeps 0, and
  // it has neither an exam nor a task.
  return [
    sesiOf({
      nama: 'Pertolongan Pertama di Alam Terbuka',
      start: Math.max(midnight, now - 180 * MINUTE),
      minutes: 120,
      status: 2,
      lampiran: [berkas('Buku Saku Pertolongan Pertama')],
      tugas: tugas('Rencana isi kotak P3K', now - 90 * MINUTE),
      exam: { pg: 8, isian: 2 },
      asesmen: true,
    }),
    sesiOf({
      nama: 'Navigasi Darat: Peta, Kompas, dan Penjelajahan Malam',
      start: running,
      minutes: 120,
      status: 1,
      lampiran: [berkas('Peta Latihan Gunung Puntang'), berkas('Panduan Kompas')],
      tugas: tugas('Laporan penjelajahan', now + DAY),
      exam: { pg: 30, isian: 10 },
      asesmen: true,
    }),
    sesiOf({
      nama: 'Diskusi Bersama Pelatih',
      start: now + 20 * MINUTE,
      minutes: 60,
      jenis_sesi: 'online',
      ruang: 'Ruang daring: https://rapat.mervosa.test/diskusi-pelatih (kode 4417)',
      catatan: 'Siapkan dua pertanyaan.',
      asesmen: true,
    }),
  ]
}

/** A day full of short sessions: more than a page of them. */
const sesiBesok = (now: number) =>
  Array.from({ length: 12 }, (_, index) =>
    sesiOf({
      nama: `Pos ${index + 1}: ${['Tali-temali', 'Sandi', 'Halang Rintang', 'Dapur Rimba'][index % 4]}`,
      start: Date.parse(`${dayAt(now + DAY)}T06:00:00+07:00`) + index * 60 * MINUTE,
      minutes: 45,
    }),
  )
function sesiLama(now: number, days: number, nama: string) {
  // Starts at 08:00 on the day that lies so many days back, and ends at 10:30.
  const start = Date.parse(`${dayAt(now - days * DAY)}T08:00:00+07:00`)
  const sesi = sesiOf({ nama, start, minutes: 150, status: 2, exam: { pg: 6, isian: 1 } })
  // `ujian` is optional in the type, hence the check, though an exam is given just above.
  if (sesi.ujian) sesi.ujian.is_view_hasil = true
  return sesi
}

const remarks = [undefined, 'Sangat membantu, terima kasih.', undefined, 'Waktu praktiknya kurang lama.']

/** What most participants have done in a session that is over. */
function fill(sesi: Sesi, peserta: Peserta[]) {
  // The session's own id starts the generator, so a session is filled the same way in each build
  // as long as its id stays. Putting a session before it moves the id and with it all of this.
  const random = randomFrom(sesi.id)
  // Two of the four remarks are undefined, so about half of the marks come without one.
  const rate = (items: { id: number }[]) =>
    new Map(items.map(({ id }) => [id, { skor: random.whole(3, 5), masukan: random.pick(remarks) }]))
  const { ujian, tugas } = sesi
  // The filter runs to its end before the loop begins, so who was there is drawn first and the
  // work of each person after that.
  for (const one of peserta.filter(() => random.chance(0.85))) {
    sesi.hadir.add(one)
    if (ujian) {
      // Seven in ten answers are right by intent. The others are drawn from all choices and can
      // hit the right one as well, so with three choices about 80 in 100 come out right.
      const pg = new Map(
        ujian.pg.map(({ id, pilihan, benar }) => [
          id,
          random.chance(0.7) ? benar : (random.pick(pilihan).id as number),
        ]),
      )
      // Everybody writes the same, and `nilai` starts empty, so essays count as 0 until somebody
      // marks them. In the exam with 8 choices and 2 essays, all choices right give 800 / 10 = 80.
      const isian = new Map(ujian.isian.map(({ id }) => [id, 'Tenang dulu, amankan tempat, lalu panggil bantuan.']))
      sesi.mulaiUjian.add(one)
      sesi.jawaban.set(one, { pg, isian, nilai: new Map() })
    }
    if (tugas) {
      // The offset has to be written out, as the day and hour are kept without one and would
      // otherwise be read in the zone of the machine.
      const deadline = Date.parse(`${tugas.tanggal}T${tugas.jam_selesai}:00+07:00`)
      // From an hour before the deadline to twelve minutes after it, so some come late.
      const at = deadline + random.whole(-60, 12) * MINUTE
      const lampiran = [berkas(`Tugas ${one.member.nama}`)]
      // Joins both ids: participant 3001 in session 1 gives 3001001. This stays unique as long as
      // the ids of sessions are below 1000.
      sesi.pengumpulan.set(one, { id: one.id * 1000 + sesi.id, lampiran, at, nilai: random.pick([0, 0, 75, 80, 90]) })
    }
    if (sesi.asesmen) sesi.hasilAsesmen.set(one, rate(asesmen))
    if (random.chance(0.6)) sesi.hasilEvaluasi.set(one, rate(evaluasi))
  }
}

const others = [
  'Kursus Juru Masak Lapangan',
  'Pelatihan Pemandu Api Unggun',
  'Kursus Jurnalistik Muda',
  'Pelatihan Tanggap Banjir',
  'Kursus Pengamat Burung',
  'Pelatihan Dasar Pemetaan',
  'Kursus Tali-temali Lanjutan',
  'Pelatihan Kepemimpinan Regu',
  'Kursus Semaphore dan Morse',
  'Pelatihan Kemah Ramah Lingkungan untuk Pemimpin Regu Penggalang Se-Jawa Barat',
]

/** Trainings, newest first, with all that becomes of those who take part. */
export const pelatihan = table((world: World): Pelatihan[] => {
  // Has to come before the first session is made, as ids, and through them the random work, depend
  // on it.
  lastId = 0
  const { startedAt: now, members } = world
  const memberOf = (uid: string) => world.accountOf(uid)?.member as Member
  const [budi, gudep] = [memberOf('budi'), memberOf('gudep')]
  // `budi` is left out because he is put in front of the lists by hand, and would otherwise take
  // part twice.
  const young = members.filter((member) => member !== budi && member.jenisAnggota === 'Muda')
  // Runs on through all trainings, so the ids of participants, from 3001 up, are unique across the
  // whole table.
  let lastPeserta = 0
  // The index is the place within one training. Places 3, 7, 11 and so on have not paid; the
  // others paid 20 to 28 days before the start. The person put first is thus always among those
  // who paid.
  const join = (member: Member, index: number): Peserta => ({
    id: 3000 + ++lastPeserta,
    member,
    kontingen: world.regionAt('kwarcab', member.body),
    lunasPada: index % 4 === 3 ? undefined : dayAt(now - (20 + (index % 9)) * DAY),
    rekap: { kehadiran: 0, ujian: 0, tugas: 0, total: 0 },
  })
  // `given` is spread last, so a training can replace defaults such as `pengurus` or the weights.
  // `start` sets the dates of the training only and does not move its sessions.
  const training = (given: Partial<Pelatihan> & Pick<Pelatihan, 'nama' | 'sesi'>, people: Member[], start: number) => {
    const one: Pelatihan = {
      tanggal_mulai: dayAt(start),
      tanggal_selesai: dayAt(start + 9 * DAY),
      lokasi: 'Bumi Perkemahan Pasirluhur',
      pengurus: ['nasional'],
      peserta: people.map(join),
      bobot: { kehadiran: 30, tugas: 30, ujian: 40 },
      ...given,
    }
    for (const sesi of one.sesi) {
      // Sessions that run or are still to come keep their empty sets and maps.
      if (sesi.status !== 2) continue
      // What budi has still to do there is for trying it.
      fill(sesi, one.sesi.length > 1 && sesi === one.sesi[0] ? one.peserta.slice(1) : one.peserta)
    }
    // Only after the filling, as the participants start with a `rekap` full of zeros.
    hitung(one)
    return one
  }

  // The first session in the list is the one that leaves out the first participant, so both `budi`
  // and the session that ended today have to keep their places in front.
  const main = training(
    {
      nama: 'Kursus Pertolongan Pertama dan Navigasi Darat',
      pengurus: ['gudep', 'nasional'],
      sesi: [
        ...sesiHariIni(now),
        ...sesiBesok(now),
        sesiLama(now, 1, 'Pembukaan dan Kontrak Belajar'),
        sesiLama(now, 2, 'Dasar-Dasar Penjelajahan'),
      ],
    },
    [budi, ...young.slice(0, 199)],
    now - 3 * DAY,
  )
  // `gudep` joins as the first participant below, so he must not be drawn here again.
  const leaders = members.filter((member) => member !== gudep && member.jenisAnggota === 'Dewasa').slice(0, 24)
  // The sessions are made anew and not shared with the first training, since each holds the
  // attendance and answers of its own participants.
  const second = training(
    { nama: 'Pelatihan Pembina Tingkat Lanjut', sesi: sesiHariIni(now) },
    [gudep, ...leaders],
    now - 5 * DAY,
  )
  // They lie 40, 80 and up to 400 days back, which keeps the newest first. Each group starts one
  // member later than the one before, so neighbours share most people. With a single session
  // nobody is left out when it is filled.
  const earlier = others.map((nama, index) => {
    const days = 40 * (index + 1)
    return training(
      { nama, sesi: [sesiLama(now, days, nama)] },
      [budi, ...young.slice(index, index + 11)],
      now - days * DAY,
    )
  })
  return [main, second, ...earlier]
})

/**
 * No marks give 0, where a division by their number would give NaN and spoil every total built on
 * it.
 */
const average = (marks: number[]) => (marks.length ? marks.reduce((sum, mark) => sum + mark, 0) / marks.length : 0)

/** The mark of an answer: given by hand, or for a choice by what is right. */
export const nilaiPg = ({ pg, nilai }: Jawaban, { id, benar }: Soal) =>
  nilai.get(`pg${id}`) ?? (pg.get(id) === benar ? 100 : 0)
/**
 * Marks given by hand stand under keys such as pg3 and isian3. The prefix is needed because
 * choices and essays both count from 1.
 */
export const nilaiIsian = ({ nilai }: Jawaban, id: number) => nilai.get(`isian${id}`) ?? 0
/**
 * Gives 0 both for a session without an exam and for somebody who has no answers in it.
 */
export function nilaiUjian({ ujian, jawaban }: Sesi, peserta: Peserta) {
  const given = jawaban.get(peserta)
  if (!ujian || !given) return 0
  // Each question weighs the same, choice or essay, so one without an answer lowers the average.
  const marks = [...ujian.pg.map((soal) => nilaiPg(given, soal)), ...ujian.isian.map(({ id }) => nilaiIsian(given, id))]
  return Math.round(average(marks))
}

/** Works out the marks of everybody by the weights of the training. */
export function hitung({ peserta, sesi, bobot }: Pelatihan) {
  // An exam that has not ended is left out, so it does not pull anybody down while it runs.
  const exams = sesi.filter(({ ujian, status }) => ujian && status === 2)
  const tasks = sesi.filter(({ tugas, status }) => tugas && status === 2)
  for (const one of peserta) {
    // A count of sessions, not a percentage, unlike the two marks below it.
    const kehadiran = sesi.filter(({ hadir }) => hadir.has(one)).length
    const ujian = Math.round(average(exams.map((exam) => nilaiUjian(exam, one))))
    // A task not handed in enters the average as 0 rather than being skipped.
    const tugas = Math.round(average(tasks.map(({ pengumpulan }) => pengumpulan.get(one)?.nilai ?? 0)))
    // Attendance is measured against all sessions, also those to come, so the share grows as the
    // training goes on. There has to be at least one session, as their number is the divisor.
    const parts = [ujian * bobot.ujian, tugas * bobot.tugas, (kehadiran / sesi.length) * 100 * bobot.kehadiran]
    // Dividing by ten before and after the rounding takes the percent out of the weights and keeps
    // one decimal. With weights 40, 30 and 30, an exam mark of 80, a task mark of 75 and 3 of 17
    // sessions, the parts are 3200, 2250 and about 529, which gives 59.8.
    one.rekap = { kehadiran, ujian, tugas, total: Math.round(parts.reduce((sum, part) => sum + part) / 10) / 10 }
  }
}
