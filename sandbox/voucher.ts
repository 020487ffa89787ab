/*
 * Offers a fixed catalogue of channels, branches and tickets, and keeps the vouchers claimed from
 * it in a table. The ids build on each other: a branch names its channel, and a ticket id is the
 * branch id with a number behind it. A voucher therefore stores just the ticket id, and `show`
 * finds branch and kind again from that. Ticket periods are counted from the start of the world,
 * while a claim is checked against today.
 */
import { type BackEnd, found, Refusal } from './core'
import { dayText } from './shapes'
import { table } from './table'
import type { Account } from './world'

const DAY = 86_400_000
const MOST = 4

const channels = [
  ['Dunia Salju', 'api'],
  ['Taman Petualang', 'jelajah'],
  ['Kota Air', 'sungai'],
] as const
const cities = ['Bekasi', 'Bandung', 'Surabaya', 'Makassar']

/**
 * Each further channel has one city fewer: four, three and two, so nine branches from `lokasi11`
 * to `lokasi32`. The first digit is the channel and the second the city.
 */
const branches = channels.flatMap(([name, scene], channel) =>
  cities.slice(0, 4 - channel).map((city, index) => ({
    branchticket_id: `lokasi${channel + 1}${index + 1}`,
    branchticket_name: `${name} ${city}`,
    branchticket_address: `Jl. Merdeka No. ${10 + index}, ${city}`,
    branchticket_opendescription: `${name} ${city} buka untuk seluruh keluarga. Pakailah baju yang hangat dan sepatu yang nyaman.`,
    branchticket_image: `/api/files/foto/${scene}-${index}.webp`,
    branchticket_isdisabled: 0,
    channelticket_id: `wisata${channel + 1}`,
    branchticket_dayinfo: index % 2 ? 'Selasa sampai Minggu' : null,
    branchticket_hourinfo: 'Senin sampai Jumat 10.00 - 20.00<br>Sabtu dan Minggu 09.00 - 21.00',
    branchticket_location: `https://www.google.com/maps/search/?api=1&query=${encodeURIComponent(city)}`,
    channelticket_banner: `/api/files/foto/${scene}-${index + 20}.webp`,
  })),
)

const kinds = ['Tiket Harian', 'Tiket Rombongan', 'Tiket Akhir Pekan']
/**
 * The sale of each kind opens 10 days before `startedAt` and closes 45, 90 or 135 days after it.
 * The third kind is disabled whatever its period. Branch `lokasi23` gets the ids `lokasi23-1` to
 * `lokasi23-3` and the codes `V123` to `V323`.
 */
const ticketsOf = (branch: string, startedAt: number) =>
  kinds.map((name, index) => ({
    ticketbutton_id: `${branch}-${index + 1}`,
    ticketbutton_name: name,
    ticketbutton_code: `V${index + 1}${branch.slice(-2)}`,
    ticketbutton_image: `/api/files/foto/lomba-${index}.webp`,
    ticketbutton_isdisabled: index === 2 ? 1 : 0,
    branchticket_id: branch,
    ticketbutton_periodstart: `${dayText(startedAt - 10 * DAY)} 00:00:00`,
    ticketbutton_periodend: `${dayText(startedAt + (index + 1) * 45 * DAY)} 00:00:00`,
  }))

type Voucher = {
  owner: Account
  ticket: string
  day: string
  quantity: number
  hp: string
  at: number
  isUsed: boolean
}
const vouchers = table<Voucher>((world) => {
  const owner = found(world.accountOf('budi'))
  // The days run from 10 days ahead (index 0) through today (index 2) to 45 days back (index 11),
  // and each voucher was claimed before its day. After nine rows the branches begin again. The
  // tickets alternate between kinds 1 and 2, since kind 3 is disabled.
  return Array.from({ length: 12 }, (_, index) => ({
    owner,
    ticket: `${branches[index % branches.length]?.branchticket_id}-${1 + (index % 2)}`,
    day: dayText(world.startedAt + (2 - index) * 5 * DAY),
    quantity: 1 + (index % MOST),
    hp: '081234567890',
    at: world.startedAt - (index + 1) * 4 * DAY,
    isUsed: index % 3 === 1,
  }))
})

/** Entertainment: places, tickets and vouchers. */
export function voucher(back: BackEnd) {
  const { world } = back
  const show = ({ id, owner, ticket, day, quantity, hp, at, isUsed }: Voucher & { id: number }) => {
    // The dash belongs to the match, so that an id cannot match a longer one that merely begins
    // with it.
    const branch = found(branches.find(({ branchticket_id }) => ticket.startsWith(`${branchticket_id}-`)))
    // Only the name and code are read from this ticket and neither depends on the period, so 0
    // will do as the start.
    const kind = found(ticketsOf(branch.branchticket_id, 0).find(({ ticketbutton_id }) => ticketbutton_id === ticket))
    return {
      salesticket_id: `${id}`,
      salesticket_date: `${day} 00:00:00`,
      salesticket_qty: `${quantity}`,
      salesticket_customername: owner.displayName,
      salesticket_hp: hp,
      salesticket_email: owner.email,
      salesticket_qrcode: `VOUCHER/${id}/${owner.member?.nta}`,
      salesticket_price: '0',
      channelticket_id: branch.channelticket_id,
      branchticket_id: branch.branchticket_id,
      branchticket_name: branch.branchticket_name,
      branchticket_image: branch.branchticket_image,
      ticketbutton_id: ticket,
      ticketbutton_name: kind.ticketbutton_name,
      ticketbutton_code: kind.ticketbutton_code,
      created_date: new Date(at).toISOString(),
      created_by: owner.uid,
      salesticket_nta: owner.member?.nta,
      salesticket_isused: isUsed ? 1 : 0,
      salesticket_qtyused: isUsed ? quantity : 0,
      salesticket_useddate: isUsed ? `${day} 10:00:00` : null,
    }
  }

  back.on('POST', 'transmedia/Channel_getall', () =>
    channels.map(([name, scene], index) => ({
      channelticket_id: `wisata${index + 1}`,
      channelticket_name: name,
      channelticket_description: name,
      channelticket_image: `/api/files/foto/${scene}-${index + 40}.webp`,
      channelticket_isdisabled: 0,
    })),
  )
  back.on('POST', 'transmedia/Branch_getbychannel', ({ body }) =>
    branches.filter(({ channelticket_id }) => channelticket_id === body.channelticket_id),
  )
  back.on('POST', 'transmedia/Ticket_getbybranch', ({ body }) => ticketsOf(body.branchticket_id, world.startedAt))

  /** Young members have given none. */
  back.on('POST', 'transmedia/CheckKontak', ({ me, body }) => {
    // A missing id becomes NaN, which equals nothing, so it is refused like the id of another
    // member.
    if (Number(body.id) !== me.member?.id) throw new Refusal(403, 'Anda tidak memiliki akses')
    return me.member?.jenisAnggota === 'Dewasa' ? me.member.noHp : null
  })
  back.on('POST', 'transmedia/Sales_getbynta', ({ me, body }) => {
    if (!me.member || body.salesticket_nta !== me.member.nta) throw new Refusal(403, 'Anda tidak memiliki akses')
    return vouchers(world)
      .rows.filter(({ owner }) => owner === me)
      .map(show)
  })
  back.on('POST', 'transmedia/Sales_insert', ({ me, body }) => {
    const { salesticket_date: day, salesticket_qty, salesticket_hp: hp, branchticket_id, ticketbutton_id } = body
    if (!me.member) throw new Refusal(403, 'Voucher hanya untuk anggota')
    const ticket = ticketsOf(branchticket_id, world.startedAt).find(
      (ticket) => ticket.ticketbutton_id === ticketbutton_id,
    )
    // Days are compared as text, which rests on `dayText` giving days that sort in order of time.
    // Today still counts, the day on which the period ends no longer does. An unknown ticket fails
    // the first test, because undefined is not 0.
    const isOpen =
      ticket?.ticketbutton_isdisabled === 0 &&
      day >= dayText(Date.now()) &&
      `${day} 00:00:00` >= ticket.ticketbutton_periodstart &&
      `${day} 00:00:00` < ticket.ticketbutton_periodend
    const quantity = Number(salesticket_qty)
    // Written as a negated range so that a quantity that is no number is refused too: NaN fails
    // both comparisons.
    if (!isOpen || !(quantity >= 1 && quantity <= MOST)) throw new Refusal(422, 'Voucher tidak tersedia')
    if (!/\d/.test(hp)) throw new Refusal(422, 'Nomor telepon tidak valid')
    const claimed = { owner: me, ticket: ticketbutton_id, day, quantity, hp, at: Date.now(), isUsed: false }
    // `show` needs the id, which the row has once the table has added it.
    return show(vouchers(world).add(claimed))
  })
}
