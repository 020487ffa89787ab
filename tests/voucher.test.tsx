// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { isWithin } from '@/modules/trans_entertainment/controllers/detail_trans_entertainment_controller'
import { stateOf } from '@/modules/trans_entertainment/models/voucher_state'
import { Controllers } from '@/state/registry'
import { refreshShown } from '@/state/shown'
import { DateHelper } from '@/utils/date_helper'
import { fill, openApp, pickDay, tap } from './app'
import { loseAnswers, openSandbox, openSandboxAs } from './sandbox'

vi.mock('../sandbox/pictures/photos', () => import('./writing'))

/**
 * Without a zone the text is read as local midnight; a date alone would be read as UTC and could
 * fall on another day.
 */
const day = (text: string) => new Date(`${text}T00:00:00`)

// The clock stands at 15:00 on 5 March. A voucher for that day is still usable although its
// midnight has passed, so whole days are compared. Where it is not known whether a voucher was
// used, the date is shown but the voucher is not usable.
it.each([
  [0, '2027-03-05', 'Voucher berlaku pada 5 Maret 2027', true],
  [0, '2027-03-04', 'Masa berlaku habis', false],
  [1, '2027-03-09', 'Sudah digunakan', false],
  [undefined, '2027-03-09', 'Voucher berlaku pada 9 Maret 2027', false],
])('says of a voucher with %s for %s: %s', (salesticket_isused, date, text, isUsable) => {
  const now = new Date('2027-03-05T15:00:00')
  expect(stateOf({ salesticket_isused, salesticket_date: day(date) }, now)).toMatchObject({ text, isUsable })
})

// With a period from 1 to 31 March, the 30th is the last day that counts.
it('counts the first day of a period, and not its end', () => {
  const period = { ticketbutton_periodstart: day('2027-03-01'), ticketbutton_periodend: day('2027-03-31') }
  const days = ['2027-02-28', '2027-03-01', '2027-03-30', '2027-03-31']
  expect(days.map((one) => isWithin(day(one), period))).toEqual([false, true, true, false])
})

it('claims one voucher, also when the answer was lost', async () => {
  const { requests } = await openSandboxAs('baru')
  const tomorrow = new Date(Date.now() + 86_400_000)
  openApp('/detail-trans-entertainment', { channel: 'wisata1', location: 'lokasi12' })
  await tap('Klaim')
  await screen.findByText('Tentukan Tanggal Bermainmu!')
  // Sent with an empty form on purpose: both messages must appear together, which is why the
  // second is read without waiting.
  await tap('Klaim')
  await screen.findByText('Nomor Telepon tidak boleh kosong')
  screen.getByText('Tanggal tidak boleh kosong')
  await fill('Nomor Telepon', '62812345')
  await pickDay('Pilih Tanggal Bermainmu', DateHelper.plainServerDate(tomorrow))
  // From here on the answer to the insert is lost, until answerAgain is called. The person sees a
  // broken connection and cannot tell whether the claim went through.
  const answerAgain = loseAnswers('Sales_insert')
  await tap('Klaim')
  await screen.findByText(/^Koneksi terputus/)
  answerAgain()
  // The page was left meanwhile, and nobody tells whether a number is on file.
  loseAnswers('CheckKontak')
  openApp('/detail-trans-entertainment', { channel: 'wisata1', location: 'lokasi12' })
  await tap('Klaim')
  await fill('Nomor Telepon', '62812345')
  await pickDay('Pilih Tanggal Bermainmu', DateHelper.plainServerDate(tomorrow))
  await tap('Klaim')
  await screen.findByText('Berhasil claim voucher')
  // Both claims together may lead to a single insert. Otherwise a person who tries again after a
  // lost answer would end up with two vouchers.
  expect(requests.filter((request) => request.includes('Sales_insert')).length).toBe(1)
  fireEvent.click(await screen.findByText(`Voucher berlaku pada ${DateHelper.dateBirth(tomorrow)}`))
  await screen.findByText('Kode : V112')
})

it('chooses the first ticket at each visit, and lets go of it once it is no longer there', async () => {
  await openSandbox()
  const place = { channel: 'wisata1', location: 'lokasi12' }
  openApp('/detail-trans-entertainment', place)
  await screen.findByRole('button', { name: 'Klaim' })
  // Leaves for another page and comes back, so that the choice is tested on a second visit and not
  // only on the first.
  openApp('/voucher-trans')
  await screen.findAllByText('Sudah digunakan')
  openApp('/detail-trans-entertainment', place)
  await screen.findByRole('button', { name: 'Klaim' })
  // Holds on to the element itself, to see below that exactly this ticket leaves the page.
  const [ticket] = screen.getAllByRole('radio', { checked: true })
  // The next load brings only a ticket with another id, so the chosen one no longer exists.
  loseAnswers('Ticket_getbybranch', () => Response.json({ data: [{ ticketbutton_id: 'lain' }] }))
  refreshShown()
  // Also fails if no ticket was chosen before, since undefined is not false.
  await waitFor(() => expect(ticket?.isConnected).toBe(false))
  expect(screen.queryByRole('button', { name: 'Klaim' })).toBeNull()
})

it('shows a voucher of the list without a connection', async () => {
  const { back } = await openSandbox()
  openApp('/voucher-trans')
  const [voucher] = await screen.findAllByText(/^Voucher berlaku/)
  // The connection is cut only after the list has loaded, so the details have to come from what is
  // already there.
  back.switches.failure = 'cut'
  fireEvent.click(voucher as HTMLElement)
  await screen.findByText(/^Tanggal Bermain/)
})

it('asks for no vouchers in the name of those without a number', async () => {
  const { back, requests } = await openSandbox()
  openApp('/voucher-trans')
  await screen.findAllByText('Sudah digunakan')
  const member = back.world.accountOf('budi')?.member
  if (!member) throw new Error('Budi is missing')
  member.nta = ''
  // Ends the session so that the member is read anew, now without the number; the requests of the
  // first visit are cleared for the check below.
  Controllers.endSession()
  requests.length = 0
  openApp('/voucher-trans')
  await screen.findByText('Anda belum memiliki voucher')
  expect(requests.join()).not.toContain('Sales_getbynta')

  // Who the member is, may not be known: that is no answer.
  Controllers.endSession()
  back.switches.failure = 'error'
  openApp('/voucher-trans')
  // A failed request must lead to an offer to try again. Saying that there are no vouchers would
  // claim something the app does not know.
  await screen.findByRole('button', { name: 'Coba lagi' })
  expect(screen.queryByText('Anda belum memiliki voucher')).toBeNull()
})
