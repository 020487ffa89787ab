/*
 * Loads one location, its tickets and the member's phone number, keeps the chosen ticket, and
 * turns a filled form into a claimed voucher. The page reads the Remotes and selected; select()
 * changes the choice, and a reload of the tickets renews it. For a claim, formFor() comes first,
 * and its form goes to onClaimVoucher(), which refuses members without an NTA and saves through
 * SavedOnce. That helper gets findNew to look for the claim among the member's vouchers.
 */
import { session } from '@/controllers/user_controller'
import { Field, Form, needed } from '@/state/form'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { SavedOnce } from '@/state/saved_once'
import { DateHelper } from '@/utils/date_helper'
import { Nav } from '@/utils/navigation'
import type { MyVoucherModel, TicketTransModel, TransLocationModel } from '../models/trans_model'
import { type Claim, type ClaimVoucherResponseModel, TransRepository } from '../services/trans_repository'
import { loadVouchers, ownNta } from './voucher_trans_controller'

export const isAvailable = ({ ticketbutton_isdisabled }: TicketTransModel) => ticketbutton_isdisabled === 0

/** The first day counts from its first moment, the last moment no longer. */
export const isWithin = (
  day: Date,
  { ticketbutton_periodstart: start, ticketbutton_periodend: end }: Partial<TicketTransModel>,
) => (!start || day >= start) && (!end || day < end)

/** One place with the tickets that can be claimed for it. */
export class DetailTransEntertainmentController {
  private readonly repository = new TransRepository()
  readonly location = new Remote(async () => {
    const all = await this.repository.getListLocation(this.channel)
    return all.find(({ branchticket_id }) => branchticket_id === this.branch) ?? null
  })
  readonly tickets = new Remote(() => this.getListTicket())
  readonly phone = new Remote(() => this.getPhoneNumber())
  selected?: TicketTransModel = undefined
  private hasChosen = false
  private readonly saved

  constructor(
    private readonly channel: string,
    private readonly branch: string,
  ) {
    // claims() reads branch at once for its key, so it is called in the body, where the parameter
    // properties are set.
    this.saved = this.claims()
  }

  select(ticket: TicketTransModel) {
    if (isAvailable(ticket)) this.selected = ticket
  }

  /** Of one claim. The phone number is asked for where none is on file. */
  formFor(ticket: TicketTransModel) {
    // The check of hp reads phone.value when it runs, so a number that loads after the form was
    // made lifts the rule. Only digits count: '+-' is judged like ''.
    return new Form({
      hp: new Field('Nomor Telepon', '', (hp) =>
        this.phone.value ? undefined : needed('Nomor Telepon tidak boleh kosong')(hp.replace(/\D/g, '')),
      ),
      day: new Field<Date | undefined>('Pilih Tanggal Bermainmu', undefined, (day) => {
        // Has to come before isWithin(), which needs a Date. With a start of 1 March 00:00 and an
        // end of 11 March 00:00, 10 March passes and 11 March is refused; a missing bound refuses
        // nothing.
        if (!day) return 'Tanggal tidak boleh kosong'
        return isWithin(day, ticket) ? undefined : 'Tanggal yang dipilih tidak sesuai dengan masa berlaku voucher'
      }),
      quantity: new Field('Jumlah Tiket', 1),
    })
  }

  onClaimVoucher(
    location: TransLocationModel,
    ticket: TicketTransModel,
    form: ReturnType<DetailTransEntertainmentController['formFor']>,
    onDone: () => void,
  ) {
    // Taken before the request starts, so that after can tell whether the member has moved to
    // another page meanwhile.
    const page = Nav.key()
    return runAction({
      form,
      run: async () => {
        // Checked before saving, since loadVouchers() gives an empty list without an NTA and the
        // voucher could not be found again.
        if (!(await ownNta())) throw new Error('Voucher hanya untuk anggota yang memiliki NTA')
        const { hp, day, quantity } = form.values
        const { channelticket_id, branchticket_id } = location
        const { ticketbutton_id, ticketbutton_name, ticketbutton_code } = ticket
        return this.saved.save({
          salesticket_date: DateHelper.plainServerDate(day as Date),
          salesticket_qty: quantity,
          salesticket_hp: this.phone.value || hp.trim(),
          channelticket_id,
          branchticket_id,
          ticketbutton_id,
          ticketbutton_name,
          ticketbutton_code,
        })
      },
      after: () => {
        this.selected = undefined
        onDone()
        // Whoever did not wait is busy with something else.
        if (page === Nav.key()) Nav.to('/voucher-trans')
      },
      success: () => this.saved.close('Berhasil claim voucher'),
    })
  }

  private async getPhoneNumber() {
    // Without an id the result is '', as for an answer without digits, and the sheet then asks for
    // a number.
    const { id } = await session().profile.certain()
    return id ? this.repository.getPhoneNumber(id) : ''
  }

  private async getListTicket() {
    const tickets = await this.repository.getListTicket(this.branch)
    // Read after the await, so a tap during loading counts. On the first load the first available
    // ticket wins. With ticket 7 selected, its fresh copy does, or nothing if 7 is gone or
    // disabled.
    const { selected, hasChosen } = this
    // The first one is chosen once; later on the member chooses, also none.
    const isWanted = ({ ticketbutton_id }: TicketTransModel) =>
      selected ? ticketbutton_id === selected.ticketbutton_id : !hasChosen
    this.selected = tickets.filter(isAvailable).find(isWanted)
    this.hasChosen = true
    return tickets
  }

  /** Whoever claims again, after a lost answer, gets the first voucher, and no second one. */
  private claims() {
    return new SavedOnce<Claim, string, ClaimVoucherResponseModel>(undefined, {
      create: this.repository.onClaimVoucher,
      idOf: ({ salesticket_id }) => salesticket_id,
      wish: ({ ticketbutton_id, salesticket_date }) => [ticketbutton_id, salesticket_date],
      async findNew({ ticketbutton_id, salesticket_date }, since) {
        // A voucher without a day still matches; one without a creation time never does, as it
        // could not be told from an older one.
        const isIt = ({ created_date, salesticket_date: day, ...one }: MyVoucherModel) =>
          one.ticketbutton_id === ticketbutton_id &&
          (!day || DateHelper.plainServerDate(day) === salesticket_date) &&
          !!created_date &&
          created_date >= since
        return (await loadVouchers()).filter(isIt).map(({ id }) => id)
      },
      keptAs: `voucher.${this.branch}`,
    })
  }
}
