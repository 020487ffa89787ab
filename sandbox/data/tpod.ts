/*
 * Builds sample award applications for adult members and one further member, each standing
 * somewhere on a chain of eight decisions. `course` fixes that chain, and `turn` and `reached` are
 * indexes into it. `createTpod` picks the members by region, `apply` makes a complete record that
 * waits at a given place with the earlier approvals already in its history, and `decidedBy` closes
 * such a record with a last verdict. `dataOf` fills in the form itself. The counter `filed` is
 * shared by all calls of `apply`, so the order of those calls affects the dates.
 */
import { table } from '../table'
import type { Account, Member, Region, World } from '../world'
import { randomFrom } from './random'
import { named } from './references'

type Entry = Record<string, unknown>
/** What the steps between the first and the last one list, under the names of the back end. */
export const entryLists = ['riwayat_pendidikan', 'riwayat_kevantrelan', 'riwayat_jabatan', 'penghargaan'] as const

/**
 * A name added to `entryLists` becomes a required list here, so `apply` must fill it too or its
 * result no longer type-checks.
 */
export type Tpod = Record<(typeof entryLists)[number], Entry[]> & {
  /** Who has filed it. */
  by: Account
  /** What the first and the last step hold. */
  data: Entry
  /** How many steps have been sent. */
  step: number
  /**
   * False only in the one record left midway, together with `step` 2; the others have true and
   * `step` 6.
   */
  isComplete: boolean
  /** The places in `course` that decide now, and how far up it has come. */
  turn: number[]
  reached: number
  /**
   * Repeats the status of the newest history entry; in the unfinished record it is empty, as is
   * the history.
   */
  status: string
  piagam?: string
  /**
   * Newest first: `apply` puts the filing last, and `decidedBy` puts its verdict in front.
   */
  history: { status: string; by: Account; at: string }[]
}

/** The offices that decide, one after the other, each for its own region. */
export const course = (['kwarran', 'kwarcab', 'kwarda', 'dolvek'] as const).flatMap((level) => {
  const name = level.charAt(0).toUpperCase() + level.slice(1)
  return [`Ka Dewan Kehormatan ${name}`, `Ka ${name}`].map((role) => ({ level, role }))
})

const proof = 'Unggah salinan piagam penghargaan sebelumnya yang telah disahkan kwartir.'
const roman = ['I', 'II', 'III', 'IV', 'V', 'VI', 'VII', 'VIII', 'IX']
export const awards = [
  { name: 'Tiska Teladan', syarat: '' },
  { name: 'Lencana Karya Bakti', syarat: '' },
  { name: 'Lencana Darma Bakti', syarat: proof },
  { name: 'Lencana Melati', syarat: proof },
  ...roman.map((number, index) => ({ name: `Lencana Pancawarsa ${number}`, syarat: index ? proof : '' })),
].map(({ name, syarat }, index) => ({ id: index + 1, name, syarat_dan_ketentuan: syarat }))
export const courses = named('KMD', 'KML', 'KPD', 'KPL', 'Kursus Orientasi', 'Karang Pamitran')

const DAY = 24 * 3_600_000
const file = (name: string) => `/api/files/pdf/${name}.pdf`

function createTpod(world: World): Tpod[] {
  const { pick, whole } = randomFrom(53)
  const [gudep, dewasa, kwarcab, council, sub] = ['gudep', 'dewasa', 'kwarcab', 'dewan.kwarcab', 'dewan.kwarran'].map(
    (uid) => world.accountOf(uid),
  ) as [Account, Account, Account, Account, Account]
  const adults = world.members.filter(
    ({ body, jenisAnggota }) => body.level === 'pangkalan' && jenisAnggota === 'Dewasa',
  )
  const within = ({ member }: Account) => adults.filter(({ body }) => world.isWithin(body, member?.body as Region))
  let filed = 0

  // The first number in `turn` is also the number of approvals already given: [2] yields two, by
  // the kwarran offices, while [0] and an empty list yield none. Without an award one is drawn
  // from all but the first, which is the Teladan one.
  const apply = (member: Member, turn: number[], { by = gudep, award = pick(awards.slice(1)), ...more } = {}): Tpod => {
    const isYoung = award.name.includes('Teladan')
    const start = whole(1996, 2008)
    // Every call moves `filed` on, so with `filed` at 4, at(20) lies 5 + 20 = 25 days before the
    // start and a following at(18) lies 6 + 18 = 24 days before it.
    const at = (days: number) => new Date(world.startedAt - (++filed % 30) * DAY - days * DAY).toISOString()
    const reached = turn.at(-1) ?? 0
    // Where no account holds the role, the approval is put down to whoever filed the record.
    const decided = course.slice(0, turn[0] ?? 0).map(({ role }, index) => ({
      status: `Disetujui ${role}`,
      by: world.accounts.find(({ roles }) => roles.some(({ name }) => name === role)) ?? by,
      at: at(20 - index * 2),
    }))
    // The order of the properties matters: `status` reads the last approval before `reverse` turns
    // `decided` round in place for the history.
    return {
      by,
      data: dataOf(world, member, award),
      riwayat_pendidikan: [
        {
          pendidikan_id: 3,
          nama_sekolah: pick(['SMA Negeri 3 Bandung', 'SMK Bina Karya']),
          tahun_mulai: `${start}-01-01`,
          tahun_selesai: `${start + 3}-01-01`,
        },
        {
          pendidikan_id: 5,
          nama_sekolah: pick(['Universitas Nusantara', 'Institut Pendidikan Jaya']),
          tahun_mulai: `${start + 3}-01-01`,
          tahun_selesai: `${start + 7}-01-01`,
        },
      ].map((entry) => ({ ...entry, sekolah_id: entry.pendidikan_id, lampiran_ijazah: file('Ijazah') })),
      riwayat_kevantrelan: isYoung
        ? []
        : ['KMD', 'KML'].map((name, index) => ({
            kegiatan_id: index + 1,
            sebagai: 'Peserta',
            tempat: 'Pusdiklat Kwarcab',
            tanggal_terima: `${start + 8 + index}`,
            lampiran_kevantrelan: file(`Ijazah_${name}`),
          })),
      riwayat_jabatan: isYoung
        ? []
        : [
            {
              jabatan: pick(['Pembina Penggalang', 'Ketua Gugus Depan', 'Andalan Ranting']),
              tempat: member.body.name,
              tanggal_mulai: `${start + 9}-03-12`,
              tanggal_selesai: `${start + 13}-03-11`,
              lampiran_sk_jabatan: file('SK_Jabatan'),
            },
          ],
      penghargaan: [
        {
          penghargaan: 'Piagam Penghargaan Kwarcab',
          given_by: world.regionAt('kwarcab', member.body).name,
          tanggal_terima: `${start + 12}-08-14`,
          no_sk: `0${whole(10, 99)}/SK/${start + 12}`,
          lampiran_penghargaan: file('Piagam'),
        },
      ],
      step: 6,
      isComplete: true,
      turn,
      reached,
      status: decided.at(-1)?.status ?? 'Pengajuan',
      history: [...decided.reverse(), { status: 'Pengajuan', by, at: at(25) }],
      ...more,
    }
  }

  // An empty `turn` means that nobody decides any more. The new entry takes its account and time
  // from the newest one and changes only the status.
  const decidedBy = (row: Tpod, place: number, verb: 'Disetujui' | 'Ditolak'): Tpod => {
    const status = `${verb} ${course[place]?.role}`
    return {
      ...row,
      turn: [],
      reached: place,
      status,
      history: [{ ...row.history[0], status } as never, ...row.history],
    }
  }
  const far = adults.filter((member) => !within(council).includes(member))
  const [first, ...others] = within(council).map((member) => apply(member, [2]))
  // In the list of `sub` the indexes 0, 3, 6 and so on wait at place 1 and the rest at 0. The
  // first sixteen of `far` spread over places 4 to 7, four are approved at the last place, four
  // are refused at 4 and two wait at 0. With fewer members the later slices are just shorter or
  // empty.
  const rows = [
    ...within(sub).map((member, index) => apply(member, [index % 3 ? 0 : 1])),
    ...others,
    // Either of the two may decide on this one.
    ...(first ? [{ ...first, turn: [2, 3], reached: 3 }] : []),
    ...far.slice(0, 16).map((member, index) => apply(member, [4 + (index % 4)])),
    ...far.slice(16, 20).map((member) => decidedBy(apply(member, [7]), 7, 'Disetujui')),
    ...far.slice(20, 24).map((member) => decidedBy(apply(member, [4]), 4, 'Ditolak')),
    ...far.slice(24, 26).map((member) => apply(member, [0], { by: kwarcab })),
  ]
  const pupil = world.accountOf('budi')?.member
  // Both also have a row from the list above, so each of them appears twice.
  const [mate, friend] = within(sub)
  if (pupil) rows.unshift(apply(pupil, [0], { by: dewasa, award: awards[0] }))
  if (friend) rows.unshift(decidedBy(apply(friend, [0], { by: dewasa }), 0, 'Ditolak'))
  // Left after the second step.
  const begun = { step: 2, isComplete: false, status: '', history: [], riwayat_kevantrelan: [], riwayat_jabatan: [] }
  // `begun` must come after the result of `apply`, as it replaces the finished values; only the
  // schooling remains of the lists.
  if (mate) rows.unshift({ ...apply(mate, [], { by: dewasa }), ...begun, penghargaan: [] })
  // The oldest records lack these.
  const oldest = rows.at(-1)
  // Each call of `dataOf` makes a new object, so clearing the dates here touches no other row.
  if (oldest) Object.assign(oldest.data, { tanggal_lahir: null, tanggal_lantik: null })
  return rows
}

function dataOf(world: World, member: Member, award: (typeof awards)[number]) {
  const [kwarran, kwarcab, kwarda] = (['kwarran', 'kwarcab', 'kwarda'] as const).map((level) =>
    world.regionAt(level, member.body),
  )
  const isYoung = award.name.includes('Teladan')
  return {
    anggota_id: member.id,
    nama: member.nama,
    jenis_kelamin: member.jenisKelamin === 'Perempuan' ? 'putri' : 'putra',
    tempat_lahir: member.tempatLahir,
    tanggal_lahir: member.tanggalLahir,
    tanggal_lantik: member.tanggalLantik,
    jabatan_vantrel: isYoung ? 'vantrel' : member.golVantrel,
    jabatan: isYoung ? 'vantrel' : 'Guru',
    negara: 'Indonesia',
    agama_id: member.agama.id,
    gol_darah_id: member.golDarah.id,
    nama_pasangan: '',
    alamat: member.alamat,
    email: '',
    no_whatsapp: member.noHp,
    penghargaan_id: award.id,
    provinsi_id: kwarda?.id,
    kabupaten_id: kwarcab?.id,
    kecamatan_id: kwarran?.id,
    pangkalan_id: member.body.id,
    nama_pangkalan: '',
    is_mabi: 0,
    gol_vantrel_id: isYoung ? member.golId : null,
    tahun_garuda: isYoung ? 2024 : null,
    lampiran: award.syarat_dan_ketentuan ? file('Piagam_sebelumnya') : '-',
    deskripsi_syarat: 'Aktif membina sekurang-kurangnya lima tahun dan berkelakuan baik',
    uraian: 'Membina latihan mingguan dan memimpin kegiatan bakti masyarakat di lingkungannya',
  }
}
export const tpodTable = table(createTpod)
