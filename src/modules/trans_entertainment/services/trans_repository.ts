/*
 * Sends the requests of this module to the back end and reads the answers through the models. The
 * methods are arrow properties, bound to their instance, so controllers can hand them on bare, as
 * in new Remote(this.repository.getListWisata).
 */
import { Repository } from '@/services/repository/repository'
import { type RecordOf, readOne, record, text } from '@/state/record'
import { MyVoucherModel, TicketTransModel, TransLocationModel, TransMenuModel } from '../models/trans_model'

const ClaimVoucherResponseModel = record({ salesticket_id: text('') })
export type ClaimVoucherResponseModel = RecordOf<typeof ClaimVoucherResponseModel>

/** As the back end reads it. */
export type Claim = {
  /** Such as "2027-01-31". */
  salesticket_date: string
  salesticket_qty: number
  salesticket_hp: string
  channelticket_id: string
  branchticket_id: string
  ticketbutton_id: string
  ticketbutton_name: string
  ticketbutton_code: string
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
    // One digit is enough to count as a number: 62812 becomes '62812', while null, '' and '-'
    // become ''.
    return /\d/.test(`${data ?? ''}`) ? `${data}` : ''
  }

  /**
   * SavedOnce gets this as create and takes salesticket_id from the answer as the id of the
   * voucher.
   */
  onClaimVoucher = async (claim: Claim) =>
    readOne(await this.write('post', 'transmedia/Sales_insert', claim), ClaimVoucherResponseModel.fromJson)
}
