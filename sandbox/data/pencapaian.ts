/*
 * Builds the catalogues of levels and badges, generates rows of what members have achieved, and
 * answers what somebody holds or works on. A progress, fixed for some accounts and otherwise
 * derived from the member's id, goes through fromProgress to one of three row builders, which
 * table wraps. The readers at the end look at those rows and not at the progress. Rows point to
 * the catalogue objects themselves and are compared by identity, so a copy of a level or badge
 * would not match.
 */
import { table } from '../table'
import type { Account, Member, World } from '../world'
import { ofMember } from './anggota'

type Item = { id: number; deskripsi: string }
/** A level of general proficiency (TKU) with its requirements (SKU). */
export type Tku = { id: number; golId: number; name: string; golongan: string; items: Item[] }
/** A badge for a special skill (TKK) with its requirements (SKK). */
export type Tkk = { id: number; tingkat: number; name: string; items: Item[] }

/** A requirement that a member has met, and that waits until a leader approves it. */
export type Pengajuan<R> = {
  member: Member
  ref: R
  item: { id: number; deskripsi: string }
  diajukan: string
  disetujui?: string
  by?: Account
  isDitolak?: boolean
}
/** A level that was asked for or granted. */
export type Kenaikan = {
  member: Member
  tku: Tku
  status: 'Sedang Diajukan' | 'Selesai'
  tanggal: string
  tempat: string
  noShb: string
  by?: Account
}

const requirements = [
  () => 'Menjalankan ibadah sesuai dengan agama dan kepercayaannya.',
  (step: number) => `Hadir pada ${step * 6} latihan berturut-turut dan berpakaian seragam lengkap.`,
  (step: number) => `Dapat membuat ${step + 3} macam simpul dan ikatan,\nserta menjelaskan kegunaan masing-masing.`,
  (step: number) => `Pernah berkemah sedikitnya ${step + 1} malam bersama regunya.`,
  (step: number) => `Memiliki tabungan atas namanya dan menabung selama ${step * 8} minggu.`,
  (step: number) => `Dapat membaca dan mengirim berita dengan semafor, ${step * 10} huruf dalam satu menit.`,
  (step: number) => `Menempuh perjalanan ${step * 3} km dengan peta dan kompas.`,
  (step: number) => `Dapat memberi pertolongan pertama pada ${step + 1} macam kecelakaan.`,
  (step: number) => `Menanam dan merawat ${step} pohon selama enam bulan.`,
  () => 'Dapat menyebutkan kewajibannya terhadap orang tua, guru dan tetangga.',
]
const steps = [
  [1, 'Siaga', ['Mula', 'Bantu', 'Tata']],
  [2, 'Penggalang', ['Ramu', 'Rakit', 'Terap']],
  [3, 'Penegak', ['Bantara', 'Laksana']],
  [4, 'Pandega', ['Pandega']],
] as const
export const tkuRef: Tku[] = steps.flatMap(([golId, golongan, names]) =>
  names.map((name, index) => {
    // The second step of Penggalang gets 2 * 10 + 1 + 1 = 22, and its items 2201 to 2210. Ids rise
    // with the steps, which earnedTku needs for its sorting.
    const id = golId * 10 + index + 1
    const items = requirements.map((text, item) => ({ id: id * 100 + item + 1, deskripsi: text(index + 1) }))
    return { id, golId, name, golongan, items }
  }),
)
export const levelsOf = ({ golId }: Member) => tkuRef.filter((level) => level.golId === golId)

export const tingkatRef = ['Purwa', 'Madya', 'Utama'].map((name, index) => ({ id: index + 1, name }))
const badges = [
  'Berkemah Memasak Menabung Pengamat',
  'Pionering Berenang Penjahit Berkebun',
  'Juru_Api Juru_Foto Juru_Masak Penjelajah',
]
/**
 * The order counts: a progress takes its badges from the front, and currentTier looks for the
 * first gap.
 */
export const tkkRef: Tkk[] = badges.flatMap((names, tier) =>
  names.split(' ').map((word, index) => {
    const id = (tier + 1) * 10 + index + 1
    const name = word.replace('_', ' ')
    const tasks = [
      'Dapat menjelaskan keselamatan kerja pada',
      'Telah sedikitnya tiga kali menunjukkan',
      'Melatih teman',
    ]
    return {
      id,
      tingkat: tier + 1,
      name,
      items: tasks.map((task, item) => ({ id: id * 10 + item + 1, deskripsi: `${task} kecakapan ${name}.` })),
    }
  }),
)

/** How far a member has come: levels, requirements of the next one, and badges. Of the next badge some items wait. */
type Progress = {
  levels: number
  approved: number
  /**
   * These come directly after the approved ones; what exceeds the ten requirements would be cut
   * off by the slice.
   */
  waiting: number
  badges: number
  begun: number
  isRequested?: boolean
}
const all = requirements.length
/**
 * budi holds two of three levels, so items 1 to 6 of the third are approved and 7 and 8 wait. adik
 * has met every requirement without asking for the level; menunggu has asked.
 */
const known: Record<string, Progress> = {
  budi: { levels: 2, approved: 6, waiting: 2, badges: 7, begun: 2 },
  baru: { levels: 0, approved: 0, waiting: 0, badges: 0, begun: 0 },
  adik: { levels: 0, approved: all, waiting: 0, badges: 1, begun: 0 },
  menunggu: { levels: 1, approved: all, waiting: 0, badges: 4, begun: 3, isRequested: true },
  siap: { levels: 3, approved: 0, waiting: 0, badges: 9, begun: 0 },
  kakak: { levels: 2, approved: 0, waiting: 0, badges: 10, begun: 0 },
}

/** The rows that each young member's progress makes. */
function fromProgress<T>(world: World, rows: (member: Member, progress: Progress, levels: Tku[]) => T[]) {
  // The key is the member object, so the accounts must be open before this runs. A uid without an
  // account leaves its member with the usual progress.
  const named = new Map(Object.entries(known).map(([uid, progress]) => [world.accountOf(uid)?.member, progress]))
  return world.members.flatMap((member) => {
    const levels = levelsOf(member)
    if (!levels.length) return []
    const { id } = member
    const isRequested = id % 25 === 0
    // Somebody with a request never holds the last level, so there is a next one to ask for. With
    // three levels, id 25 gives 1 level, 10 approved and 2 begun; id 12 gives no level, 5 approved
    // and 3 waiting.
    const usual = {
      levels: id % (isRequested ? levels.length : levels.length + 1),
      approved: isRequested ? all : id % 7,
      waiting: id % 6 || isRequested ? 0 : 3,
      badges: id % 8,
      begun: id % 5 ? 0 : 2,
      isRequested,
    }
    return rows(member, named.get(member) ?? usual, levels)
  })
}

/**
 * Here `all` is the list of the member's levels, not the count of requirements. menunggu gets a
 * finished row with 01/SHB/2022 and a requested one, dated 2023-08-14, without a number.
 */
const createKenaikan = (world: World): Kenaikan[] =>
  fromProgress(world, (member, { levels, isRequested }, all) =>
    all.slice(0, levels + (isRequested ? 1 : 0)).map((tku, index) => ({
      member,
      tku,
      status: index < levels ? 'Selesai' : 'Sedang Diajukan',
      tanggal: `${2022 + index}-08-14`,
      tempat: member.body.name,
      noShb: index < levels ? `0${index + 1}/SHB/${2022 + index}` : '',
    })),
  )

const requests = <R extends { items: Item[] }>(member: Member, ref: R, from: number, to: number, isOpen: boolean) =>
  ref.items.slice(from, to).map((item, index): Pengajuan<R> => {
    // The index starts again with each slice: index 7 gives 2025-02-17. Month and day keep two
    // digits, so these dates can be compared as text.
    const day = `2025-0${1 + (index % 6)}-1${index % 10}`
    return { member, ref, item, diajukan: day, disetujui: isOpen ? undefined : day }
  })

const createSku = (world: World): Pengajuan<Tku>[] =>
  fromProgress(world, (member, { levels, approved, waiting }, all) => {
    const tku = all[levels]
    // Whoever holds all levels, like siap, has no next one and so no rows. Levels already held get
    // none either.
    if (!tku) return []
    return [...requests(member, tku, 0, approved, false), ...requests(member, tku, approved, approved + waiting, true)]
  })

/**
 * budi gets three approved rows for each of the badges 11 to 14 and 21 to 23, then two waiting
 * ones for 24.
 */
const createSkk = (world: World): Pengajuan<Tkk>[] =>
  fromProgress(world, (member, { badges, begun }) => [
    ...tkkRef.slice(0, badges).flatMap((tkk) => requests(member, tkk, 0, tkk.items.length, false)),
    ...tkkRef.slice(badges, badges + 1).flatMap((tkk) => requests(member, tkk, 0, begun, true)),
  ])

export const kenaikan = table(createKenaikan)
export const sku = table(createSku)
export const skk = table(createSkk)

/** The levels that a member holds. */
export const earnedTku = (world: World, id: unknown) =>
  ofMember(kenaikan(world).rows, id)
    .filter(({ status }) => status === 'Selesai')
    .map(({ id, tku, tanggal }) => ({ id, ref: tku, name: tku.name, tanggal }))
    .sort((one, other) => one.ref.id - other.ref.id)

/** The badges whose requirements have all been approved. */
export function earnedTkk(world: World, id: unknown) {
  const approved = ofMember(skk(world).rows, id).filter(({ disetujui }) => disetujui)
  return [...new Set(approved.map(({ ref }) => ref))].flatMap((ref) => {
    const own = approved.filter((row) => row.ref === ref)
    const tanggal = own.reduce((last, { disetujui = '' }) => (disetujui > last ? disetujui : last), '')
    // The count decides, which rests on one approved row for each requirement. A generated badge
    // is dated 2025-03-12, the day of its third item.
    return own.length === ref.items.length ? [{ id: own[0]?.id ?? 0, ref, name: ref.name, tanggal }] : []
  })
}

/** The level that a member works on: the first that is not granted yet, or the last one. */
export const currentTku = (world: World, member: Member) => {
  const held = earnedTku(world, member.id).map(({ ref }) => ref)
  const levels = levelsOf(member)
  // A level that was only asked for is not held yet, so it stays the current one. Without any
  // levels the result is undefined.
  return levels.find((level) => !held.includes(level)) ?? levels.at(-1)
}
/** The tier whose badges a member works on. Those below it stay open. */
export const currentTier = (world: World, member: Member) => {
  const held = earnedTkk(world, member.id).map(({ ref }) => ref)
  // budi holds the first seven badges, so the eighth gives tier 2. When nothing is left, the
  // number of tiers is also the highest tier, as they count from 1.
  return tkkRef.find((badge) => !held.includes(badge))?.tingkat ?? tingkatRef.length
}
