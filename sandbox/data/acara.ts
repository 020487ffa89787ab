import { found } from '../core'
import type { Row } from '../table'
import type { Level, Member, Region, World } from '../world'
import { type Kegiatan, kegiatan } from './kegiatan'
import { families, men, women } from './members'

/** A group of participants that goes from one activity to the next together. */
export type Kelompok = { id: number; nomor: number; warna: string }
export type Kontingen = { id: number; body: Region; putra: number; putri: number }
export type Peserta = {
  id: number
  nama: string
  nta: string
  isPutri: boolean
  kontingen: Kontingen
  kelompok: Kelompok
  isDisetujui: boolean
  /** Those whom the register knows. */
  member?: Member
}
export type Sesi = { id: number; name: string; tanggal: string; waktu_mulai: string; waktu_berakhir: string }
/** A block of the programme: what one group does in one session. Each participant follows one of its activities. */
export type Giat = { id: number; nama: string; sesi: Sesi; kelompok: Kelompok; aktivitas: Aktivitas[] }

const colours = '#E53935 #1E88E5 #43A047 #FDD835 #8E24AA #FB8C00 #00ACC1 #6D4C41 #D81B60 #546E7A'.split(' ')
const slots = [
  ['Sesi Pagi', '08:00:00', '11:00:00'],
  ['Sesi Siang', '13:00:00', '16:00:00'],
  ['Sesi Malam', '19:00:00', '21:30:00'],
] as const
const themes = ['Pionering', 'Halang Rintang', 'Dapur Rimba', 'Peta dan Kompas', 'Seni Budaya', 'Bakti Lingkungan']
const places = ['Lapangan Utama', 'Tepi Danau', 'Hutan Pinus', 'Pendapa']
const CONTINGENTS = 30
const LARGE = 1000
const LONGEST = 14
const DAY = 24 * 3_600_000
const below: Partial<Record<Level, Level>> = { dolvek: 'kwarda', kwarda: 'kwarcab', kwarcab: 'kwarran' }

/** Who follows an activity, and who was there. Both are told when first asked: an event has hundreds of activities. */
export class Aktivitas {
  private followers?: Set<Peserta>
  private present?: Set<Peserta>
  private quota = 0
  /** What the QR code of the activity says at the moment. */
  kode = ''

  constructor(
    readonly id: number,
    readonly nama: string,
    readonly lokasi: string,
    private readonly begin: { pengikut: () => Peserta[]; free: number; isPast: boolean },
  ) {}

  get pengikut() {
    if (!this.followers) {
      this.followers = new Set(this.begin.pengikut())
      this.quota = this.followers.size + this.begin.free
    }
    return this.followers
  }
  get kuota() {
    return this.pengikut && this.quota
  }
  get hadir() {
    this.present ??= new Set([...this.pengikut].filter(({ id }) => this.begin.isPast && id % 9))
    return this.present
  }
}

/** The participants and the programme of an event. Everything in it is numbered after the event. */
export class Acara {
  readonly kelompok: Kelompok[]
  readonly kontingen: Kontingen[]
  readonly peserta: Peserta[]
  private planned?: Giat[]

  constructor(
    readonly event: Row<Kegiatan>,
    private readonly world: World,
  ) {
    const groups = event.jumlahPeserta > LARGE ? colours : colours.slice(0, 2)
    this.kelompok = groups.map((warna, index) => ({ id: event.id * 100 + index + 1, nomor: index + 1, warna }))
    this.kontingen = this.bodies().map((body, index) => ({ id: event.id * 100 + index + 1, body, putra: 0, putri: 0 }))
    this.peserta = this.gather()
  }

  get giat() {
    this.planned ??= this.plan()
    return this.planned
  }

  /** Whoever has joined since the others were gathered takes the next place. */
  pesertaOf = (member?: Member) => {
    if (!member || !this.event.anggota.has(member)) return
    const known = this.peserta.find((one) => one.member === member)
    if (known) return known
    const joined = this.enter(this.peserta.length, member)
    this.peserta.push(joined)
    return joined
  }

  private bodies() {
    const { penyelenggara, anggota } = this.event
    const level = below[penyelenggara.level]
    if (!level) return [penyelenggara]
    const homes = [...anggota].map(({ body }) => this.world.regionAt(level, body))
    return [...new Set([...homes, ...this.world.bodies.below(penyelenggara)])].slice(0, CONTINGENTS)
  }

  private gather() {
    const known = [...this.event.anggota]
    return Array.from({ length: Math.max(known.length, this.event.jumlahPeserta) }, (_, index) =>
      this.enter(index, known[index]),
    )
  }

  private homeOf({ body }: Member) {
    const level = below[this.event.penyelenggara.level]
    const home = level && this.world.regionAt(level, body)
    return home && this.kontingen.find((one) => one.body === home)
  }

  private enter(index: number, member?: Member): Peserta {
    const { event, kelompok, kontingen } = this
    // Each group has people of all contingents.
    const row = Math.floor(index / kelompok.length)
    const own = ((member && this.homeOf(member)) ?? kontingen[row % kontingen.length]) as Kontingen
    const isPutri = member ? member.jenisKelamin === 'Perempuan' : (index + row) % 2 === 0
    const names = isPutri ? women : men
    if (isPutri) own.putri++
    else own.putra++
    // Written out in full: ten thousand copies of a record take ten times as long.
    return {
      id: event.id * 100_000 + index + 1,
      nama: member?.nama ?? `${names[index % names.length]} ${families[(index * 7) % families.length]}`,
      nta: member?.nta ?? `${900_000_000_000 + index}`,
      isPutri,
      kontingen: own,
      kelompok: kelompok[index % kelompok.length] as Kelompok,
      isDisetujui: index % 25 !== 24,
      member,
    }
  }

  private plan() {
    const { event, kelompok, peserta } = this
    const begin = Date.parse(event.tanggal_mulai)
    const length = Math.min(LONGEST, (Date.parse(event.tanggal_selesai) - begin) / DAY + 1)
    const today = todayText()
    const sessions = Array.from({ length }, (_, day) =>
      slots.map(([name, waktu_mulai, waktu_berakhir], slot) => {
        const tanggal = new Date(begin + day * DAY).toISOString().slice(0, 10)
        return { id: event.id * 1000 + day * 10 + slot + 1, name, tanggal, waktu_mulai, waktu_berakhir }
      }),
    ).flat()
    const groups = kelompok.map((group) => peserta.filter(({ kelompok }) => kelompok === group))
    const turns = sessions.flatMap((sesi, turn) =>
      kelompok.map((group, number) => {
        const id = event.id * 1000 + turn * kelompok.length + number + 1
        const nama = themes[(turn + number) % themes.length] as string
        const isPast = sesi.tanggal < today
        const members = groups[number] as Peserta[]
        const aktivitas = places.map((place, index) => {
          // Those who can sign in choose for themselves what is still to come.
          const pengikut = () => members.filter(({ member }, at) => at % places.length === index && (isPast || !member))
          // The last one is full.
          const free = index === places.length - 1 ? 0 : 10
          return new Aktivitas(id * 10 + index + 1, `${nama} ${index + 1}`, place, { pengikut, free, isPast })
        })
        return { id, nama, sesi, kelompok: group, aktivitas }
      }),
    )
    return peserta.length > LARGE ? [...turns, this.assembly(sessions)] : turns
  }

  /** Today, or on the first day, all of them come together. It stands in the programme of the first group. */
  private assembly(sessions: Sesi[]): Giat {
    const { event, kelompok, peserta } = this
    const sesi = (sessions.find(({ tanggal }) => tanggal === todayText()) ?? sessions[0]) as Sesi
    const id = event.id * 1000 + 999
    const nama = 'Apel Besar'
    const apel = new Aktivitas(id * 10 + 1, nama, 'Lapangan Utama', { pengikut: () => peserta, free: 0, isPast: false })
    return { id, nama, sesi, kelompok: kelompok[0] as Kelompok, aktivitas: [apel] }
  }
}

const todayText = () => new Date(Date.now() + 7 * 3_600_000).toISOString().slice(0, 10)

const made = new WeakMap<Row<Kegiatan>, { days: string; acara: Acara }>()
/** The event's programme, planned anew when its days change. */
export function acaraOf(world: World, event: Row<Kegiatan>) {
  const days = `${event.tanggal_mulai} ${event.tanggal_selesai}`
  const held = made.get(event)
  if (held?.days === days) {
    for (const member of event.anggota) held.acara.pesertaOf(member)
    return held.acara
  }
  const acara = new Acara(event, world)
  made.set(event, { days, acara })
  return acara
}

export const acaraAt = (world: World, eventId: unknown) => acaraOf(world, kegiatan(world).find(eventId))
/** All within an event carries its number in front. */
export function giatAt(world: World, id: unknown) {
  const acara = acaraAt(world, Math.floor(Number(id) / 1000))
  return { acara, giat: found(acara.giat.find((giat) => giat.id === Number(id))) }
}
export function aktivitasAt(world: World, id: unknown) {
  const { acara, giat } = giatAt(world, Math.floor(Number(id) / 10))
  return { acara, giat, aktivitas: found(giat.aktivitas.find((one) => one.id === Number(id))) }
}
