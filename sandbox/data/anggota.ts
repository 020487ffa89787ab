import { table } from '../table'
import type { Account, Member, NameId, Region, World } from '../world'

export type Putusan = 'Pending' | 'Approved' | 'Rejected'
/** What a member has put down about the own life in the movement, and somebody in charge decides. */
export type Klaim = {
  member: Member
  /** "yyyy-MM-dd" */
  tanggal: string
  foto: string
  status: Putusan
  /** Who decided. For what was filed before the sandbox began it is the leader of the unit. */
  by?: Account
}
export type Penghargaan = Klaim & { ref: Choice; noSk: string }
export type KegiatanKursus = Klaim & {
  ref: Choice
  sebagai: 'Panitia' | 'Peserta'
  tempat: string
  sertifikat: string
}
export type RiwayatTugas = Klaim & { tugas: string; body: Region }

/** A further unit of a member. The unit may be new, and the position typed: then it has the id 0. */
export type MultiPangkalan = {
  member: Member
  body: Region
  jabatan: NameId
  status: 'pending' | 'approved' | 'rejected'
}

type Keanggotaan = { body: Region; nta: string; golongan: string }
/** A transfer to another unit or headquarters. 0: waits, 1: approved, 2: rejected. */
export type Mutasi = { member: Member; lama: Keanggotaan; baru: Keanggotaan; tanggal: string; status: 0 | 1 | 2 }

/** What a member can be awarded or take part in. Without `for` it is open to everybody. */
export type Choice = NameId & { for?: Member['jenisAnggota']; jenis: string; description: string }
const choices = (jenis: string, description: string, names: [string, Choice['for']?][]): Choice[] =>
  names.map(([name, open], index) => ({ id: index + 1, name, for: open, jenis, description }))

export const penghargaanRef = choices('Lencana', 'Atas pengabdian yang tulus', [
  ['Lencana Teladan'],
  ['Lencana Karya Bakti'],
  ['Lencana Pancawarsa I'],
  ['Lencana Wiratama'],
  ['Lencana Regu Utama', 'Muda'],
  ['Lencana Pancawarsa II', 'Dewasa'],
  ['Lencana Darma Bakti', 'Dewasa'],
])
export const kegiatanRef = choices('kegiatan', 'Kegiatan untuk seluruh anggota', [
  ['Perkemahan Sabtu Minggu', 'Muda'],
  ['Jambore Ranting', 'Muda'],
  ['Gladian Pemimpin Regu', 'Muda'],
  ['Bakti Masyarakat'],
  ['Kursus Mahir Dasar', 'Dewasa'],
  ['Kursus Mahir Lanjutan', 'Dewasa'],
  ['Kursus Pengelola Kwartir', 'Dewasa'],
])
export const jabatanRef = ['Anggota', 'Pembina', 'Pelatih', 'Instruktur', 'Pamong'].map((name, index) => ({
  id: index + 1,
  name,
}))
const tugas = ['Ketua regu', 'Pembina pasukan', 'Bendahara gugus depan', 'Ketua panitia perkemahan']

export const lencana = (name: string) => `/api/files/lencana/${name.replaceAll(' ', '_')}.svg`
const bukti = (scene: string, id: number) => `/api/files/foto/${scene}-${id}.webp`

/**
 * What members have filed before the sandbox begins: the first one has everything, `baru` nothing, `menunggu` one
 * request that waits, and the others some of it.
 */
function filed<T extends object, C>(
  world: World,
  from: (member: Member) => C[],
  row: (choice: C, member: Member, index: number) => T,
) {
  const [first, none, waiting] = ['budi', 'baru', 'menunggu'].map((uid) => world.accountOf(uid)?.member)
  return world.members.flatMap((member) => {
    const all = from(member)
    const amount = member === first ? all.length : member === none ? 0 : member === waiting ? 1 : member.id % all.length
    return all.slice(0, amount).map((choice, index) => {
      const status: Putusan = index === 3 || member === waiting ? 'Pending' : 'Approved'
      return { member, status, tanggal: `${2025 - (index % 4)}-08-1${index % 10}`, ...row(choice, member, index) }
    })
  })
}
/** Adults are awarded and take part in other things than young members. Without a kind it is all of them. */
export const openTo = (list: Choice[], jenis?: string) =>
  list.filter((choice) => !jenis || !choice.for || choice.for === jenis)

const createPenghargaan = (world: World): Penghargaan[] =>
  filed(
    world,
    ({ jenisAnggota }) => openTo(penghargaanRef, jenisAnggota),
    (ref, _, index) => ({
      ref,
      foto: lencana(ref.name),
      noSk: `0${index + 1}/SK/${2025 - index}`,
    }),
  )

const createKegiatanKursus = (world: World): KegiatanKursus[] =>
  filed(
    world,
    ({ jenisAnggota }) => openTo(kegiatanRef, jenisAnggota),
    (ref, { id, body }, index) => ({
      ref,
      foto: bukti('kemah', id + index),
      sebagai: index % 3 ? ('Peserta' as const) : ('Panitia' as const),
      tempat: `Bumi Perkemahan ${body.name.split(' ').at(-1)}`,
      sertifikat: index === 0 ? '/api/files/pdf/Sertifikat_Kegiatan.pdf' : '',
    }),
  )

const createRiwayatTugas = (world: World): RiwayatTugas[] =>
  filed(
    world,
    ({ jenisAnggota, id }) => (jenisAnggota === 'Muda' && id > 101 ? tugas.slice(0, 1) : tugas),
    (tugas, { id, body }, index) => ({ tugas, body, foto: bukti('upacara', id + index) }),
  )

const memberNamed = (world: World, uid: string) => world.accountOf(uid)?.member as Member
const unitsOf = ({ regions }: World) => regions.filter(({ level }) => level === 'pangkalan')

function createMultiPangkalan(world: World): MultiPangkalan[] {
  const [, one, other] = unitsOf(world) as [Region, Region, Region]
  const jabatan = jabatanRef[0] as NameId
  const first = memberNamed(world, 'budi')
  return [
    { member: first, body: one, jabatan, status: 'approved' },
    { member: first, body: other, jabatan, status: 'pending' },
    { member: memberNamed(world, 'menunggu'), body: one, jabatan, status: 'pending' },
  ]
}

/** `budi` has come from elsewhere. Others want to join that unit: most of them wait, and two were refused. */
function createMutasi(world: World): Mutasi[] {
  const [elsewhere] = unitsOf(world) as [Region]
  const [first, waiting] = [memberNamed(world, 'budi'), memberNamed(world, 'menunggu')]
  const others = world.members.filter(({ id, body, golId }) => id > 150 && golId === first.golId && body !== first.body)
  return [waiting, first, ...others.slice(0, 14)].map((member, index) => {
    const to = member === waiting ? elsewhere : first.body
    const from = member === first ? elsewhere : member.body
    const side = (body: Region, nta: string) => ({ body, nta, golongan: member.golVantrel })
    return {
      member,
      lama: side(from, member === first ? `${`${elsewhere.id}`.slice(0, 6)}000042` : member.nta),
      baru: side(to, `${`${to.id}`.slice(0, 6)}${member.nta.slice(6)}`),
      status: member === first ? 1 : index > 13 ? 2 : 0,
      tanggal: `2025-0${1 + (index % 9)}-15`,
    }
  })
}

export const penghargaan = table(createPenghargaan)
export const kegiatanKursus = table(createKegiatanKursus)
export const riwayatTugas = table(createRiwayatTugas)
export const multiPangkalan = table(createMultiPangkalan)
export const mutasi = table(createMutasi)

/** The records of one member in any of these tables. */
export const ofMember = <T extends { member: Member }>(rows: T[], id: unknown) =>
  rows.filter(({ member }) => member.id === Number(id))
