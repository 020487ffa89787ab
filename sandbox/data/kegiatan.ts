import { type Row, table } from '../table'
import type { Account, Level, Member, Post, Region, World } from '../world'
import type { Putusan } from './anggota'
import { events } from './titled'

/** What the form of an activity sends and gets back. */
export type Isian = {
  nama: string
  deskripsi_kegiatan: string
  /** Days, "yyyy-MM-dd". */
  tanggal_mulai: string
  tanggal_selesai: string
  tanggal_mulai_daftar: string
  tanggal_selesai_daftar: string
  lokasi: string
  latitude: string
  longitude: string
  url_kegiatan: string
  type_kegiatan: string
  total_peserta: number
  type_budget: string
  is_fee: number
  camp_fee: number
  payment_type: string
  nomor_rekening_tujuan: string
  atas_nama_rekening: string
  nama_bank: string
  status: number
  is_published: boolean
  bidang_id: number
  tingkatan_id: number
  golongan_ids: number[]
  foto_kegiatan: string[]
  lampiran: string[]
}
/** An activity or a large event: all of them are numbered together. */
export type Kegiatan = Isian & {
  penyelenggara: Region
  /** The members of the register who take part. Others fill up the large events. */
  anggota: Set<Member>
  jumlahPeserta: number
  galeri: string[]
  peta: { id: number; nama: string; file: string }[]
  laporan: string
  bantuan: { id: number; nama: string; nomor: string; deskripsi: string }[]
  /** What those who take part are asked, and what each account has answered. */
  formulir: string[]
  jawaban: Map<string, Record<string, string>>
  /** How it went, once somebody has told. */
  aktual_budget?: string
  aktual_peserta?: { nama_golongan: string; jumlah_putra: number; jumlah_putri: number }[]
  laporan_kegiatan?: string[]
}

/** What an event has at first beside its form. */
export const begunBy = (penyelenggara: Region) => ({
  penyelenggara,
  anggota: new Set<Member>(),
  jumlahPeserta: 0,
  galeri: [],
  peta: [],
  laporan: '',
  bantuan: [],
  formulir: [],
  jawaban: new Map(),
})

const named = (names: string[]) => names.map((name, index) => ({ id: index + 1, name }))
export const bidangRef = named(['Perkemahan', 'Keterampilan', 'Bakti Masyarakat', 'Seni dan Budaya', 'Pendidikan'])
export const tingkatanRef = named(['Dolvek', 'Kwarda', 'Kwarcab', 'Kwarran', 'Sekolah'])
export const levels: Level[] = ['dolvek', 'kwarda', 'kwarcab', 'kwarran', 'pangkalan']

const dayFrom = (world: World, days: number) =>
  new Date(world.startedAt + (days * 24 + 7) * 3_600_000).toISOString().slice(0, 10)

/** Where each begins, seen from today, how long it takes, who holds it and how many come. */
const plans = [
  { from: -3, days: 7, level: 'dolvek', come: 10_000 },
  { from: 9, days: 3, level: 'kwarda', come: 60 },
  { from: -4, days: 6, level: 'pangkalan', come: 24 },
  { from: 20, days: 1, level: 'kwarran', come: 30 },
  { from: -40, days: 2, level: 'kwarcab', come: 45 },
  { from: -90, days: 1, level: 'kwarran', come: 30 },
  { from: 33, days: 2, level: 'kwarcab', come: 0 },
  { from: 12, days: 1, level: 'pangkalan', come: 12 },
] as const

/** One event of 10,000 people that is under way, and small ones before and after. */
function createKegiatan(world: World): Kegiatan[] {
  const home = world.accountOf('gudep')?.member?.body as Region
  return plans.map(({ from, days, level, come }, index) => {
    const { title, text, about } = events[index] as (typeof events)[number]
    const penyelenggara = world.regionAt(level, home)
    const near = world.members.filter(({ isPengurus, body }) => !isPengurus && world.isWithin(body, penyelenggara))
    // The activities to come are not for everybody, so that there is something to join.
    const guests = near.filter(({ id }) => from <= 0 || id % 2 === 0).slice(0, come)
    return {
      ...begunBy(penyelenggara),
      formulir: ['ukuran kaus', 'alergi makanan'],
      nama: title,
      deskripsi_kegiatan: text,
      tanggal_mulai: dayFrom(world, from),
      tanggal_selesai: dayFrom(world, from + days - 1),
      tanggal_mulai_daftar: dayFrom(world, from - 30),
      tanggal_selesai_daftar: dayFrom(world, from - 2),
      lokasi: index ? 'Bumi Perkemahan Pasirluhur' : 'Bumi Perkemahan Cibodas',
      latitude: `${-6.74 - index / 50}`,
      longitude: `${107 + index / 20}`,
      url_kegiatan: `https://mervosa.test/kegiatan/${index + 1}`,
      type_kegiatan: index ? 'individu' : 'kolektif',
      total_peserta: Math.max(come, 20),
      type_budget: 'mandiri',
      is_fee: index ? 0 : 1,
      camp_fee: index ? 0 : 350_000,
      payment_type: index ? '' : 'transfer',
      nomor_rekening_tujuan: index ? '' : '0012003400',
      atas_nama_rekening: index ? '' : 'Panitia Perkemahan',
      nama_bank: index ? '' : 'Bank Nusantara',
      status: from + days > 0 ? 0 : 1,
      is_published: index !== plans.length - 1,
      bidang_id: (index % bidangRef.length) + 1,
      tingkatan_id: levels.indexOf(level) + 1,
      golongan_ids: index ? [2, 3] : [1, 2, 3, 4],
      foto_kegiatan: [1, 2].map((number) => `/api/files/foto/${about}-${index + number}.webp`),
      lampiran: ['/api/files/pdf/Petunjuk_Pelaksanaan.pdf'],
      anggota: new Set(guests),
      jumlahPeserta: come,
      galeri: from > 0 ? [] : [3, 4, 5, 6].map((number) => `/api/files/foto/${about}-${index + number}.webp`),
      laporan: from < -10 ? '/api/files/pdf/Laporan_Kegiatan.pdf' : '',
      bantuan: [
        { id: 1, nama: 'Pos Kesehatan', nomor: '081234567801', deskripsi: 'Buka 24 jam, di samping dapur umum' },
        { id: 2, nama: 'Keamanan', nomor: '081234567802', deskripsi: 'Barang hilang dan penjemputan' },
      ],
    }
  })
}
export const kegiatan = table(createKegiatan)

/** Who holds an event: the board of the body, and administrators. */
export const organises = ({ member, isAdmin }: Account, { penyelenggara }: Kegiatan) =>
  isAdmin || (!!member?.isPengurus && member.body === penyelenggara)

/** The post that tells of an event. It is written with the event, or when somebody first needs it. */
export function postAbout(world: World, event: Row<Kegiatan>) {
  const told = world.posts.find(({ detail }) => detail?.kegiatanId === event.id)
  if (told || !event.is_published) return told
  const author = world.accounts.find(({ member }) => member?.isPengurus && member.body === event.penyelenggara)
  const createdAt = Math.min(Date.now(), Date.parse(event.tanggal_mulai_daftar))
  const post = world.newPost({
    tweetType: 'kegiatan_revamp',
    author: author ?? (world.accountOf('nasional') as Account),
    description: event.deskripsi_kegiatan,
    images: event.foto_kegiatan,
    createdAt,
    detail: aboutEvent(event),
  })
  const older = world.posts.findIndex((other) => other.createdAt <= createdAt)
  world.posts.splice(older < 0 ? world.posts.length : older, 0, post)
  return post
}

export type Ikutan = Pick<Kegiatan, 'anggota' | 'formulir' | 'jawaban'>
/** The activities of members stand in their posts alone. */
const inPosts = new WeakMap<Post, Ikutan>()
/** Who takes part in the activity of a post. */
export function ikutanOf(world: World, post: Post): Ikutan {
  const event = kegiatan(world).rows.find(({ id }) => id === post.detail?.kegiatanId)
  const ikutan = event ?? inPosts.get(post) ?? { anggota: new Set(), formulir: [], jawaban: new Map() }
  if (!event) inPosts.set(post, ikutan)
  return ikutan
}

/** Who runs the activity of a post: whoever holds it, its committee, and administrators. */
export function runs(world: World, me: Account, post: Post) {
  const event = kegiatan(world).rows.find(({ id }) => id === post.detail?.kegiatanId)
  return post.author === me || me.isAdmin || (!!event && organises(me, event))
}

/** What a post says about the event it tells of. */
export const aboutEvent = (event: Row<Kegiatan>) => ({
  kegiatanId: event.id,
  title: event.nama,
  descriptionKegiatan: event.deskripsi_kegiatan,
  waktu_mulai: `${event.tanggal_mulai}T08:00:00`,
  waktu_selesai: `${event.tanggal_selesai}T16:00:00`,
  lokasi_kegiatan: `${event.latitude},${event.longitude}`,
  lokasi_detail: event.lokasi,
  penyelenggara: event.penyelenggara.sekolahId,
  penyelenggara_name: event.penyelenggara.level === 'dolvek' ? 'Nasional' : event.penyelenggara.name,
})

/** An activity post of a member. Others see it once it is approved. */
export type PengajuanKegiatan = { post: Post; status: Putusan; by?: Account }

/** Activities that members want to publish: two wait for their leader, one was refused. */
const createPengajuanKegiatan = (world: World): PengajuanKegiatan[] =>
  [
    { uid: 'menunggu', title: 'Bersih Sungai Bersama', about: 'sungai', status: 'Pending' as const },
    { uid: 'dewasa', title: 'Latihan Gabungan Pionering', about: 'tali', status: 'Pending' as const },
    { uid: 'menunggu', title: 'Kemah di Atap Sekolah', about: 'kemah', status: 'Rejected' as const },
  ].map(({ uid, title, about, status }, index) => {
    const author = world.accountOf(uid) as Account
    const description = `${title}. Terbuka untuk seluruh anggota, mohon bawa bekal dan baju ganti.`
    const detail = {
      title,
      descriptionKegiatan: description,
      waktu_mulai: `${dayFrom(world, 10 + index)}T08:00:00`,
      waktu_selesai: `${dayFrom(world, 10 + index)}T15:00:00`,
      lokasi_kegiatan: `-6.${90 + index},107.${60 + index}`,
      lokasi_detail: 'Lapangan sekolah',
      penyelenggara_name: author.member?.body.name,
    }
    const images = [`/api/files/foto/${about}-${701 + index}.webp`]
    const post = world.newPost({ author, description, images, detail, tweetType: 'kegiatan' })
    return { post, status, by: status === 'Rejected' ? world.accountOf('gudep') : undefined }
  })
export const pengajuanKegiatan = table(createPengajuanKegiatan)
