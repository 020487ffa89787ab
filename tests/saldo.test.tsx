// @vitest-environment jsdom
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { LoadingUtils } from '@/utils/loader'
import { Nav } from '@/utils/navigation'
import { pay } from '../sandbox/saldo'
import { fill, openApp, tap } from './app'
import { holdAnswers, loseAnswers, openSandboxAs, quiet } from './sandbox'

it('makes one deposit of an amount, and tells whether it was paid only as the back end knows it', async () => {
  const { back, requests } = await openSandboxAs('baru')
  const { world } = back
  openApp('/top-up-page')
  await tap('Rp50.000', 'radio')
  await fill('Atau masukkan nominal top up disini', '9999')
  await screen.findByText('Minimal Top Up Rp10.000')
  // Emptying the field does not bring back the amount picked before it, so there is nothing to go
  // on with.
  await fill('Atau masukkan nominal top up disini', '')
  expect(screen.getByRole('button', { name: 'Lanjut' }).ariaDisabled).toBe('true')

  await tap('Rp50.000', 'radio')
  // The deposit is made but the app does not hear of it. Choosing the same amount again has to
  // open that deposit, which is why a single POST is counted.
  const answerAgain = loseAnswers('user/deposit')
  await tap('Lanjut')
  await screen.findByText(/^Koneksi terputus/)
  answerAgain()
  // Whoever has left the page meanwhile comes back to the same deposit.
  openApp('/top-up-page')
  await tap('Rp50.000', 'radio')
  await tap('Lanjut')
  await screen.findByText('Buka Tagihan Pembayaran')
  expect(requests.filter((request) => request === 'POST user/deposit').length).toBe(1)

  // An error while asking about the payment says nothing about the payment itself, so the page may
  // offer another try but must not show 'Gagal'.
  back.switches.failure = 'error'
  await tap('Simpan')
  await screen.findByRole('button', { name: 'Coba lagi' })
  // The app tries again by itself, too.
  await quiet()
  expect(screen.queryByText('Gagal')).toBeNull()
  back.switches.failure = 'none'
  await tap('Coba lagi')
  await screen.findByText('Menunggu Pembayaran')

  // Takes the number of the deposit from the address of the open page, so it pays whichever
  // deposit is on display when it is called.
  const payOpened = () => pay(world, decodeURIComponent(location.search).match(/\d+/)?.[0], 'virtual_account')
  payOpened()
  // Coming back to the tab is what makes the page ask again; nothing is tapped here.
  fireEvent(document, new Event('visibilitychange'))
  await screen.findByText('Saldo berhasil masuk')
  screen.getByText('VIRTUAL ACCOUNT')
  expect(world.accountOf('baru')?.saldo).toBe(50_000)

  openApp('/top-up-page')
  await tap('Rp50.000', 'radio')
  await tap('Lanjut')
  // The first deposit is paid by now, so the same amount makes a new one and the count rises to
  // two.
  await waitFor(() => expect(requests.filter((request) => request === 'POST user/deposit').length).toBe(2))

  // Many ask at once whether it is paid: the page below, the one that opens, and what shows the balance.
  await tap('Simpan')
  await screen.findByText('Menunggu Pembayaran')
  await tap('Buka Tagihan Pembayaran')
  await screen.findByText(/^Selesaikan pembayaran/)
  payOpened()
  const answer = fetch
  let queue = Promise.resolve<unknown>(0)
  vi.stubGlobal('fetch', async (...request: Parameters<typeof fetch>) => {
    // Lets requests through one after another, 20 milliseconds apart. With many asking at once the
    // later ones wait their turn, and the page still has to arrive at the paid state.
    queue = queue.then(() => new Promise((done) => setTimeout(done, 20)))
    await queue
    return answer(...request)
  })
  await tap('Simpan')
  await screen.findByText('Saldo berhasil masuk')
})

it('tells who has not waited of the deposit, and opens that one later', async () => {
  const { requests } = await openSandboxAs('baru')
  const deposit = async () => {
    await tap('Rp50.000', 'radio')
    await tap('Lanjut')
  }
  openApp('/top-up-page')
  const letGo = holdAnswers('user/deposit')
  await deposit()
  await screen.findByLabelText('Memuat')
  LoadingUtils.leave()
  // The page is left while the deposit is being made, so the news has to come as a message
  // wherever the person is now.
  act(() => Nav.back())
  await act(letGo)
  await screen.findByText(/^Tagihan top up sudah dibuat/)
  act(() => void Nav.to('/top-up-page'))
  await deposit()
  await screen.findByText('Buka Tagihan Pembayaran')
  // The second visit opens the deposit that was announced and sends no other POST.
  expect(requests.filter((request) => request === 'POST user/deposit').length).toBe(1)
})

it('keeps the deposits of two amounts apart, also those of the same second', async () => {
  const { requests } = await openSandboxAs('baru')
  const deposit = async (amount: string) => {
    openApp('/top-up-page')
    await tap(amount, 'radio')
    await tap('Lanjut')
  }
  // Stops the date alone, so both deposits fall in the same instant while timers run on. Anything
  // that told deposits apart by time would confuse the two.
  vi.useFakeTimers({ toFake: ['Date'] })
  const answerAgain = loseAnswers('user/deposit')
  await deposit('Rp50.000')
  await screen.findByText(/^Koneksi terputus/)
  answerAgain()
  await deposit('Rp100.000')
  await screen.findByText('Buka Tagihan Pembayaran')
  // Back to the first amount, whose answer was lost. It must lead to that deposit and not to the
  // one for Rp100.000 made in between, so two POSTs remain in the end.
  await deposit('Rp50.000')
  await screen.findByText('Buka Tagihan Pembayaran')
  vi.useRealTimers()
  await tap('Simpan')
  await screen.findByText('Rp50.000')
  expect(requests.filter((request) => request === 'POST user/deposit').length).toBe(2)
})

it('lets whoever may make a deposit pay it, also without the right to look one up', async () => {
  const { back } = await openSandboxAs('baru')
  const baru = back.world.accountOf('baru')
  if (!baru) throw new Error('Baru is missing')
  const without = (keys: string[]) => keys.filter((key) => key !== 'get-deposit-detail')
  // The roles are replaced by copies without this one permission before the page opens. The new
  // deposit must still be shown from what is known without looking it up.
  baru.roles = baru.roles.map((role) => ({ ...role, permissions: without(role.permissions) }))
  openApp('/top-up-page')
  // Cents of a pasted amount are none of its digits.
  await fill('Atau masukkan nominal top up disini', 'Rp50.000,00')
  // 'Rp50.000,00' has to be read as 50,000. Keeping all its digits would give 5,000,000.
  screen.getByDisplayValue('Rp50.000')
  await tap('Lanjut')
  await screen.findByText('Buka Tagihan Pembayaran')
})

it('opens no payment page of somebody else', async () => {
  await openSandboxAs('baru')
  openApp('/payment-page', '1')
  await screen.findByText('Data tidak ditemukan')
  openApp('/riwayat-transaksi-page')
  await screen.findByText('Tidak Ada Data Transaksi')
  await waitFor(() => expect(screen.queryByText('Top Up Saldo')).toBeNull())
})
