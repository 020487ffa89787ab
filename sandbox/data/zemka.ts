/*
 * Supplies the award proposals that pass from council to council, with the periods, awards and
 * badge kinds they refer to. `propose` makes a fresh proposal without verdicts, and
 * `createPengajuan` lays verdicts and minutes over some of them to show later stages. The
 * proposals and the links all belong to `running`, the first of the periods. Apart from these,
 * `begunIn` keeps one set of bodies for each world, which `hasBegun` consults.
 */
import { table } from '../table'
import type { Account, Level, Member, Region, World } from '../world'
import { named } from './references'

export type Council = 'kwarcab' | 'kwarda' | 'dolvek'
export const councils: Council[] = ['kwarcab', 'kwarda', 'dolvek']

const DAY = 24 * 3_600_000
/**
 * Read once when the module loads, so a process that runs past New Year keeps its old periods.
 */
const YEAR = new Date().getFullYear()
export const periods = [YEAR, YEAR - 1, YEAR - 2].map((year) => ({
  id: `zemka-${year}`,
  tahun: `${year}`,
  is_aktif: year === YEAR,
}))
/**
 * Relies on the current year standing first in `periods`, as the only one with `is_aktif` true.
 */
export const running = periods[0] as (typeof periods)[number]

const syarat = (...texts: string[]) => texts
type Award = { nama: string; jenis: 1 | 2; by: Council; syarat: string[]; isFile?: boolean; hasOtherKeys?: boolean }
const all: Award[] = [
  {
    nama: 'Tiska Teladan',
    jenis: 1,
    by: 'kwarda',
    syarat: syarat(
      'Menjadi teladan di gugus depan sekurang-kurangnya satu tahun',
      'Tidak pernah absen latihan tanpa keterangan',
    ),
  },
  {
    nama: 'Karya Bakti',
    jenis: 1,
    by: 'kwarda',
    syarat: syarat('Ikut serta dalam tiga kegiatan karya bakti', 'Mendapat rekomendasi pembina gugus depan'),
    isFile: true,
  },
  { nama: 'Wiratama Muda', jenis: 1, by: 'dolvek', syarat: [] },
  {
    nama: 'Pancawarsa I',
    jenis: 2,
    by: 'kwarda',
    syarat: syarat('Aktif membina sekurang-kurangnya lima tahun', 'Berkelakuan baik'),
  },
  {
    nama: 'Pancawarsa II',
    jenis: 2,
    by: 'kwarda',
    syarat: syarat('Aktif membina sekurang-kurangnya sepuluh tahun', 'Memiliki Pancawarsa I'),
    isFile: true,
    hasOtherKeys: true,
  },
  {
    nama: 'Darma Bakti',
    jenis: 2,
    by: 'dolvek',
    syarat: syarat('Berjasa bagi gerakan di tingkat cabang', 'Memiliki Pancawarsa II', 'Disetujui ketua kwartir'),
  },
  { nama: 'Melati', jenis: 2, by: 'dolvek', syarat: [] },
]
/**
 * An award's id is its position plus one, and a requirement's id is ten times that plus its own
 * place: the second requirement of Karya Bakti, award 2, gets 21. The ids stay distinct as long as
 * no award has more than ten requirements. Reordering `all` changes them, and `historyOf` refers
 * to Tiska Teladan by the id 1.
 */
export const awards = all.map((award, index) => ({
  ...award,
  id: index + 1,
  syarat: award.syarat.map((description, place) => ({ id: (index + 1) * 10 + place, description })),
}))

export const tingkatTkk = named('Purwa', 'Madya', 'Utama')
/**
 * Levels count from 1, and the id carries the level in its hundreds: level 3 gives 300 and 301. A
 * level outside 1 to 3 finds no list and gives an empty one. The badge in `historyOf` uses id 100,
 * the first of level 1.
 */
export const jenisTkk = (tingkat: number) =>
  [
    ['Juru Masak', 'Berkebun', 'Menabung'],
    ['Pengamat Cuaca', 'Berkemah', 'Juru Kebun'],
    ['Penyelamat', 'Navigasi Darat'],
  ][tingkat - 1]?.map((name, index) => ({ id: tingkat * 100 + index, name })) ?? []

type Verdict = { at: number; word: 'approved' | 'rejected' | 'need_pertimbangan'; note: string; by: Account }
export type Pengajuan = {
  periode: string
  /** Nobody in the register, where the form was filled in by hand. */
  member?: Member
  nama: string
  nta: string
  award: (typeof awards)[number]
  /** Who has proposed, and for which body. */
  from: Region
  body: Region
  at: number
  /**
   * A council without an entry has not decided yet; a new proposal starts with none.
   */
  verdicts: Partial<Record<Council, Verdict>>
  /** The signed minutes, by the council that has written them. */
  minutes: Partial<Record<Council, string>>
  isFinished: boolean
  /** What the form held, under the names of the record. */
  detail: Record<string, unknown>
}

/** The council that decides first on a proposal of this body. */
export const firstCouncil = ({ level }: Region): Council =>
  level === 'dolvek' || level === 'kwarda' ? level : 'kwarcab'

const dokumen = (name: string) => `/api/files/pdf/${name}.pdf`
/**
 * Adults get `jabatans`, everybody else gets `tku`, `tkk` and `kursus` instead, so a reader must
 * expect either set of keys to be absent. The other three lists are there for both.
 */
const historyOf = ({ jenisAnggota, nama, golVantrel }: Member) => ({
  pendidikans: [
    {
      id: 1,
      pendidikan: { id: 2, name: 'SMP' },
      nama_sekolah: 'SMP Bina Cendekia',
      tahun_masuk: 2021,
      tahun_lulus: 2024,
      izajah: dokumen(`Ijazah_${nama.replaceAll(' ', '_')}`),
    },
  ],
  kevantrelans: [
    {
      id: 1,
      kursus: jenisAnggota === 'Muda' ? golVantrel : 'KMD',
      sebagai: 'Peserta',
      tanggal_terima: '2022-08-14',
      link_bukti: dokumen('Piagam_pendidikan'),
    },
  ],
  penghargaans: [
    {
      id: 1,
      penghargaan: { id: 1, name: 'Tiska Teladan' },
      nomor_sk: '014/KPTS/2023',
      tanggal_terima: '2023-08-14',
      link_bukti: dokumen('SK_penghargaan'),
    },
  ],
  ...(jenisAnggota === 'Dewasa'
    ? {
        jabatans: [
          {
            id: 1,
            jabatan: 'Pembina',
            tahun_mulai: 2017,
            tahun_selesai: 2024,
            sk: dokumen('SK_pembina'),
            tempat: 'Bandung',
          },
        ],
      }
    : {
        tku: [
          {
            id: 1,
            description: 'Penggalang Ramu',
            tempat: 'Lapangan sekolah',
            tanggal: '2023-03-04',
            bukti: dokumen('TKU'),
          },
        ],
        tkk: [
          {
            id: 1,
            jenis: { id: 100, name: 'Juru Masak' },
            tingkat: { id: 1, name: 'Purwa' },
            bukti: '/api/files/foto/kemah-3.webp',
            tanggal_terima: '2023-05-20',
          },
        ],
        kursus: [
          {
            id: 1,
            nama_kursus: 'Pertolongan pertama',
            sebagai: 'Peserta',
            tanggal: '2023-02-11',
            bukti: dokumen('Kursus'),
          },
        ],
      }),
})

/**
 * The personal fields come from the member. Those of type Muda get the parents' names, the others
 * their posts, installation date and marriage fields.
 */
const detailOf = (member: Member): Pengajuan['detail'] => {
  const isYoung = member.jenisAnggota === 'Muda'
  return {
    tempat_lahir: member.tempatLahir,
    tanggal_lahir: member.tanggalLahir,
    jenis_kelamin: member.jenisKelamin === 'Perempuan' ? 'putri' : 'putra',
    agama: member.agama,
    golongan_darah: member.golDarah,
    no_whatsapp: member.noHp,
    alamat: member.alamat,
    kewarganegaraan: 'Indonesia',
    nik: `32730${member.id}000001`,
    uraian_perbuatan: 'Mengajar adik-adik gugus depan menyeberang jalan dengan aman setiap pagi.',
    keterangan_lainnya: '',
    tautan_pendukung: 'youtu.be/vantrel1000',
    file_pendukung: dokumen('Surat_rekomendasi'),
    lampiran: '-',
    ...(isYoung
      ? { nama_ayah: 'Slamet Riyadi', nama_ibu: 'Endah Wulandari', uraian_syarat: 'Semua syarat telah dipenuhi.' }
      : {
          jabatan_luar: 'Guru',
          jabatan_dalam: member.golVantrel,
          tanggal_lantik: member.tanggalLantik,
          syarat_terakhir: 'Semua syarat telah dipenuhi.',
          nama_pasanagan: 'Ratna Sari',
          usia_nikah: 26,
        }),
    ...historyOf(member),
  }
}

const COUNT = 30

/** Those of one kwarcab wait; another one has passed its own on, and the kwarda above has decided on them. */
function createPengajuan(world: World): Pengajuan[] {
  const accountOf = (uid: string) => world.accountOf(uid) as Account
  const [kwarcab, kwarda] = [accountOf('kwarcab'), accountOf('kwarda')]
  const home = kwarcab.member?.body as Region
  // A member without an account has no uid, falls back to an empty string and stays in. Budi is
  // left out here because he gets his own proposal below and would otherwise appear twice.
  const free = world.members.filter(
    ({ id, isPengurus }) =>
      !isPengurus && !['baru', 'dewasa', 'siap', 'budi', 'pengikut'].includes(world.accountOfMember(id)?.uid ?? ''),
  )
  const near = free.filter(({ body }) => world.isWithin(body, home)).slice(0, COUNT)
  // These live outside the home kwarcab but under the same kwarda, which is why that kwarda can
  // have decided on them.
  const far = free
    .filter(({ body }) => !world.isWithin(body, home) && world.isWithin(body, home.parent as Region))
    .slice(0, 14)
  // Odd indexes are proposed by the member's kwarran, even ones by the kwarcab.
  const proposerOf = ({ body }: Member, index: number) => world.regionAt(index % 2 ? 'kwarran' : 'kwarcab', body)
  // Without a named award the index goes round those of the fitting kind: a Muda member at index 4
  // has three to choose from and gets 4 % 3 = 1, Karya Bakti. The proposal is dated index + 3 days
  // back, so never less than three.
  const propose = (member: Member, index: number, award?: string): Pengajuan => {
    const fitting = awards.filter(({ jenis }) => jenis === (member.jenisAnggota === 'Muda' ? 1 : 2))
    return {
      periode: running.id,
      member,
      nama: member.nama,
      nta: member.nta,
      award: (award
        ? awards.find(({ nama }) => nama === award)
        : fitting[index % fitting.length]) as Pengajuan['award'],
      from: proposerOf(member, index),
      body: member.body,
      at: world.startedAt - (index + 3) * DAY,
      verdicts: {},
      minutes: {},
      isFinished: false,
      detail: detailOf(member),
    }
  }
  // Lies between one day (index 0) and three days (index 4) before the start. With the indexes
  // used here that is later than the proposal itself: index 4 is proposed seven days back and
  // decided three days back.
  const verdict = (by: Account, index: number, word: Verdict['word'] = 'approved'): Verdict => ({
    at: world.startedAt - (2 + (index % 5)) * (DAY / 2),
    word,
    note: word === 'approved' ? 'Semua syarat terpenuhi.' : 'Bukti belum lengkap.',
    by,
  })
  const waiting = near.map((member, index) => propose(member, index))
  // The spread comes first so that the verdicts and minutes replace the empty ones. Only index 5
  // is refused by the kwarda. The kwarda has written no minutes yet and `isFinished` stays false.
  const passedOn = far.map((member, index) => ({
    ...propose(member, index),
    verdicts: {
      kwarcab: verdict(accountOf('dewan.kwarcab'), index),
      kwarda: verdict(kwarda, index, index === 5 ? 'rejected' : 'approved'),
    },
    minutes: { kwarcab: dokumen('Berita_acara_Kwarcab') },
  }))
  const budi = world.accountOf('budi')?.member
  // Undefined when there is no such account, in which case the list below simply goes without it.
  const own = budi && {
    ...propose(budi, 4, 'Tiska Teladan'),
    verdicts: { kwarcab: verdict(accountOf('dewan.kwarcab'), 0), kwarda: verdict(kwarda, 0) },
    minutes: { kwarcab: dokumen('Berita_acara_Kwarcab') },
  }
  return [...waiting, ...(own ? [own] : []), ...passedOn]
}
export const pengajuan = table(createPengajuan)

export type Link = { nama: string; nomor: string; periode: string; from: Region; at: number }
/**
 * Fourteen members at most, each a day older than the one before, beginning at the start of the
 * world.
 */
export const links = table<Link>((world) => {
  const from = world.accountOf('kwarcab')?.member?.body as Region
  return world.members.slice(60, 74).map(({ nama, noHp }, index) => ({
    nama,
    nomor: noHp,
    periode: running.id,
    from,
    at: world.startedAt - index * DAY,
  }))
})

/** The bodies that have begun with the period that runs. */
const begun = new WeakMap<World, Set<Region>>()
/**
 * The set is made on the first call for a world and the same object is handed out afterwards, so a
 * body added to it counts as begun from then on. The weak map lets the set go together with its
 * world.
 */
export function begunIn(world: World) {
  const held = begun.get(world)
  if (held) return held
  const home = world.accountOf('kwarcab')?.member?.body as Region
  // Open from the beginning are the dolvek, every kwarda, and whatever lies within the kwarda
  // above the home kwarcab.
  const isOpen = (body: Region) =>
    ['dolvek', 'kwarda'].includes(body.level) || world.isWithin(body, home.parent as Region)
  const made = new Set(world.regions.filter(isOpen))
  begun.set(world, made)
  return made
}
/** A unit has nobody who could begin: it goes with its kwarran. */
export const hasBegun = (world: World, body: Region) =>
  begunIn(world).has(body.level === 'pangkalan' ? (body.parent as Region) : body)

export const levelNames: Record<Level, string> = {
  dolvek: 'dolvek',
  kwarda: 'kwarda',
  kwarcab: 'kwarcab',
  kwarran: 'kwarran',
  pangkalan: 'gudep',
}
