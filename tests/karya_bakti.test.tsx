// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { LoadingUtils } from '@/utils/loader'
import { laporan } from '../sandbox/karya_bakti'
import { fill, openApp, tap } from './app'
import { breakDown, holdAnswers, loseAnswers, openSandbox, openSandboxAs, quiet } from './sandbox'

// Follows two sides of Karya Bakti through the app: a member who registers with a certificate, and
// a verifier who decides about reports. A sandbox back end answers, and the tests lose, hold or
// replace single answers to reach the moments between two steps. Counting the recorded requests
// shows what was sent once, and what was not sent at all. Reports are also changed in the sandbox
// behind an open page, to stand for the work of a colleague.
vi.mock('../sandbox/pictures/photos', () => import('./writing'))

/**
 * Counts by a part of the address, so 'karya-bakti' takes in each path that contains it.
 */
const asked = (requests: string[], path: string) => requests.filter((request) => request.includes(path)).length

it('registers with the own certificate alone, and once', async () => {
  const { requests } = await openSandbox()
  // An empty account is none.
  const knowAgain = loseAnswers('check-user', () => Response.json({ data: { kb_id: null, password: null } }))
  openApp('/index-page')
  await tap('Semua')
  fireEvent.click(await screen.findByText('Karya Bakti'))
  await screen.findByText('Sertifikasi Safe From Harm')
  await screen.findByLabelText('ID Sertifikat SFH')
  // The account can be read again from here on, before the first certificate is compared with it.
  knowAgain()
  await fill('ID Sertifikat SFH', 'A153-SFH-001')
  await tap('Verifikasi')
  await screen.findByText('Sertifikat SFH tidak sesuai dengan akun ini')
  expect(asked(requests, 'get-detail-sfh')).toBe(1)
  await fill('ID Sertifikat SFH', 'SFH-001')
  // What was found for the other number is gone at once.
  expect(screen.queryByText('Sertifikat SFH tidak sesuai dengan akun ini')).toBeNull()
  // Who no longer waits for the certificate may have changed their mind.
  const answer = holdAnswers('get-detail-sfh')
  await tap('Verifikasi')
  await waitFor(() => expect(asked(requests, 'get-detail-sfh')).toBe(2))
  // Leaving while the answer is held back must stop the chain: the certificate is still reported
  // as found, but no registration follows.
  LoadingUtils.leave()
  await answer()
  await screen.findByText('ID Sertifikat ditemukan')
  await quiet()
  expect(asked(requests, 'daftar-akun')).toBe(0)
  // The registration is stored though its answer is lost. Success and the number must show without
  // a second request, which the count of 1 below confirms.
  const answerAgain = loseAnswers('karya-bakti/daftar-akun')
  await tap('Verifikasi')
  await screen.findByText('Selamat Anda telah Terdaftar')
  screen.getByText('KB26-00101')
  answerAgain()
  expect(asked(requests, 'daftar-akun')).toBe(1)
})

it('refuses a report with a reason, keeps it through a failure, and counts anew', async () => {
  const { back, requests } = await openSandboxAs('verifikator')
  openApp('/dashboard-kb-page')
  const [first] = await screen.findAllByRole('button', { name: /^Verifikasi / })
  // The number stands in the element before its label.
  const open = Number(screen.getByText('Belum Verifikasi').previousSibling?.textContent)
  first?.click()
  await tap('Tolak')
  await tap('Konfirmasi')
  await fill('Masukan', 'Foto tidak jelas')
  await breakDown(back)
  await tap('Simpan')
  await screen.findByText('Server sedang bermasalah')
  back.switches.failure = 'none'
  // The reason is not typed again: the form has to keep it through the failure.
  await tap('Simpan')
  await screen.findByText('Berhasil memperbarui laporan')
  await waitFor(() => expect(Number(screen.getByText('Belum Verifikasi').previousSibling?.textContent)).toBe(open - 1))
  expect(screen.getAllByRole('img', { name: 'Ditolak' })[0]).toBeTruthy()
  // find gives the first request for the list, made before any search, so the search is empty at
  // the end of the address.
  const list = requests.find((request) => request.includes('laporan-list'))
  expect(list).toMatch(/laporan-list\?kwarda_id=\d+&limit=10&page=1&event_kb_id=7&search=$/)

  // The reason of one verdict is not there for the next.
  const [again] = screen.getAllByRole('button', { name: /^Verifikasi / })
  again?.click()
  await tap('Verifikasi Ulang')
  await tap('Konfirmasi')
  expect(((await screen.findByLabelText('Masukan')) as HTMLInputElement).value).toBe('')
})

it('lets nobody overrule a colleague unseen', async () => {
  const { back, requests } = await openSandboxAs('verifikator')
  // Reports need nothing of the course that a registration takes.
  loseAnswers('karya-bakti/event', () => Response.json({ data: { id: '7', name: 'Karya Bakti', sfh_id: null } }))
  openApp('/dashboard-kb-page')
  const [first] = await screen.findAllByRole('button', { name: /^Verifikasi / })
  // All rows are changed, so it does not matter to which one the first button belongs. The page
  // still shows the old state.
  for (const row of laporan(back.world).rows) row.status = 1
  first?.click()
  await tap('Tolak')
  await tap('Konfirmasi')
  await tap('Simpan')
  await screen.findByText(/^Data sudah berubah/)
  await screen.findByRole('button', { name: 'Batal Verifikasi' })
  // The change is noticed before the verdict is sent, so the colleague's decision is not
  // overwritten even for a moment.
  expect(asked(requests, 'laporan-update')).toBe(0)
})

it('shows reports to nobody who does not decide about them', async () => {
  const { requests } = await openSandboxAs('gudep')
  openApp('/dashboard-kb-page')
  await screen.findByText(/tidak mempunyai akses/)
  // Access is decided before anything is loaded: not one request about Karya Bakti may go out.
  expect(asked(requests, 'karya-bakti')).toBe(0)
})
