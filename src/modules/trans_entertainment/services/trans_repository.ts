import { Repository } from '@/services/repository/repository'
import { type RecordOf, readOne, record, required, text } from '@/state/record'
import { MyVoucherModel, TicketTransModel, TransLocationModel, TransMenuModel } from '../models/trans_model'

const ClaimVoucherResponseModel = record({ salesticket_id: required(text()) })
export type ClaimVoucherResponseModel = RecordOf<typeof ClaimVoucherResponseModel>

export type Claim = {
  location: TransLocationModel
  ticket: TicketTransModel
  /** As "2027-01-31". */
  day: string
  quantity: number
  hp: string
}

/** The back end asks the partner, who reads forms alone. */
const post = { post: 'FormData' } as const

export class TransRepository extends Repository {
  getListWisata = () => this.list('transmedia/Channel_getall', TransMenuModel, {}, post)
  getListLocation = (channelticket_id: string) =>
    this.list('transmedia/Branch_getbychannel', TransLocationModel, { channelticket_id }, post)
  getListTicket = (branchticket_id: string) =>
    this.list('transmedia/Ticket_getbybranch', TicketTransModel, { branchticket_id }, post)
  onGetMyVoucher = (salesticket_nta: string) =>
    this.list('transmedia/Sales_getbynta', MyVoucherModel, { salesticket_nta }, post)

  /** The number on file, if there is one. */
  getPhoneNumber = async (id: number) => {
    const { data } = await this.post('transmedia/CheckKontak', { id })
    return /\d/.test(`${data ?? ''}`) ? `${data}` : ''
  }

  onClaimVoucher = async ({ location, ticket, day, quantity, hp }: Claim) =>
    readOne(
      await this.write('post', 'transmedia/Sales_insert', {
        salesticket_date: day,
        salesticket_qty: quantity,
        salesticket_hp: hp,
        channelticket_id: location.channelticket_id,
        branchticket_id: location.branchticket_id,
        ticketbutton_id: ticket.ticketbutton_id,
        ticketbutton_name: ticket.ticketbutton_name,
        ticketbutton_code: ticket.ticketbutton_code,
      }),
      ClaimVoucherResponseModel.fromJson,
    )
}
