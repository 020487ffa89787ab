import { date, day, type RecordOf, record, required, text, whole } from '@/state/record'

/** What a partner runs in several places. */
export const TransMenuModel = record({
  channelticket_id: required(text()),
  channelticket_name: text(''),
  channelticket_image: text(),
})
export type TransMenuModel = RecordOf<typeof TransMenuModel>

/** One of these places. */
export const TransLocationModel = record({
  branchticket_id: required(text()),
  channelticket_id: text(''),
  branchticket_name: text(''),
  branchticket_address: text(''),
  branchticket_opendescription: text('-'),
  branchticket_image: text(),
  branchticket_dayinfo: text('Buka Setiap Hari'),
  branchticket_hourinfo: text('-'),
  /** Where a map shows it. */
  branchticket_location: text(''),
  channelticket_banner: text(),
})
export type TransLocationModel = RecordOf<typeof TransLocationModel>

/** A kind of ticket. It can be had while `ticketbutton_isdisabled` is 0. */
export const TicketTransModel = record({
  ticketbutton_id: required(text()),
  ticketbutton_name: text(''),
  ticketbutton_code: text(''),
  ticketbutton_image: text(),
  ticketbutton_isdisabled: whole(1),
  /** The partner tells them by the clock of the place. */
  ticketbutton_periodstart: day(),
  ticketbutton_periodend: day(),
})
export type TicketTransModel = RecordOf<typeof TicketTransModel>

/** A ticket that the member has claimed. */
export const MyVoucherModel = record({
  salesticket_id: required(text()),
  salesticket_date: day(),
  salesticket_qrcode: text(''),
  salesticket_isused: whole(),
  branchticket_name: text('-'),
  branchticket_image: text(),
  ticketbutton_id: text(''),
  ticketbutton_name: text('-'),
  ticketbutton_code: text('-'),
  created_date: date(),
})
export type MyVoucherModel = RecordOf<typeof MyVoucherModel>
