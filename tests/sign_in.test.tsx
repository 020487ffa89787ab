// @vitest-environment jsdom
import { screen, waitFor } from '@testing-library/react'
import { afterEach, expect, it, vi } from 'vitest'
import { session } from '@/controllers/user_controller'
import { IndexController } from '@/modules/index/controllers/index_controller'
import { CloudError, cloud } from '@/platform/cloud/cloud'
import { Controllers } from '@/state/registry'
import { LoadingUtils } from '@/utils/loader'
import { Preferences } from '@/utils/preferences'
import { fill, openApp, tap } from './app'
import { holdAnswers, loseAnswers, openSandbox, quiet } from './sandbox'

// Several tests spy on the shared cloud object or on window. Without this, a sign-in that is made
// to fail in one test would fail in the next as well.
afterEach(() => vi.restoreAllMocks())

/**
 * Needs a page that already shows the form. It ends with the tap and does not wait for the
 * outcome, so that a test can step in while the sign-in is under way.
 */
async function signIn(email = 'budi@mervosa.test', password = 'mervosa1') {
  await fill('Email', email)
  await fill('Password', password)
  await tap('Masuk')
}

it.each([
  ['user-not-found', 'Mohon maaf akun Anda tidak tersedia'],
  ['wrong-password', 'Email / password Anda salah'],
  ['invalid-credential', 'Email / password Anda salah'],
  ['too-many-requests', 'Terlalu banyak percobaan masuk, coba lagi nanti'],
  ['user-disabled', 'Akun Anda dinonaktifkan, silakan hubungi Pusat Bantuan'],
  ['network-request-failed', 'Terjadi kesalahan pada jaringan Anda, mohon coba kembali'],
])('tells a person for whom the sign-in ends with %s why, and keeps what was typed', async (code, text) => {
  await openSandbox({ email: '' })
  vi.spyOn(cloud, 'signIn').mockRejectedValue(new CloudError(code))
  openApp('/sign-in')
  await signIn()
  await screen.findByText(text)
  expect(screen.getByLabelText('Email')).toHaveProperty('value', 'budi@mervosa.test')
})

it('never takes a lost connection for a missing account', async () => {
  const { back } = await openSandbox({ email: '' })
  vi.spyOn(cloud, 'signInWithGoogle').mockImplementation(async () => {
    // The connection is cut only after Google has been chosen, so the page itself could still
    // load. The general message must appear instead of the one for an unregistered address, and
    // nobody may remain signed in with the cloud.
    back.switches.failure = 'cut'
    return cloud.signIn('budi@mervosa.test', 'mervosa1')
  })
  openApp('/sign-in')
  await tap('Google')
  await screen.findByText('Gagal Masuk')
  expect(cloud.user).toBeUndefined()
})

it('lets nobody into the account of whoever did not wait for the sign-in', async () => {
  await openSandbox({ email: '' })
  openApp('/sign-in')
  // The answer of the sign-in is held back while the person leaves the loader and begins to type
  // another address. When it arrives at last, it must neither sign in the first person nor leave
  // the page.
  const letGo = holdAnswers('firebase-auth')
  await signIn('dewasa@mervosa.test')
  await quiet()
  LoadingUtils.leave()
  await fill('Email', 'budi@mervosa.test')
  await letGo()
  await quiet()
  expect([cloud.user, location.pathname]).toEqual([undefined, '/sign-in'])
})

it('sends a Google account that nobody knows away signed out', async () => {
  await openSandbox({ email: '' })
  openApp('/sign-in')
  await tap('Google')
  await fill('Email Google', 'asing@mervosa.test')
  await tap('Pilih')
  await screen.findByText('Email yang Anda pilih tidak terdaftar, mohon gunakan email lain')
  expect(cloud.user).toBeUndefined()
})

it('lets a known person in who has a short name and no password', async () => {
  const { back } = await openSandbox({ email: '' })
  // Both values are unusual but valid for somebody who comes in through Google, and neither may be
  // taken for an incomplete account.
  Object.assign(back.world.accountOf('budi') ?? {}, { userName: '@agung', password: '' })
  openApp('/sign-in')
  await tap('Google')
  await fill('Email Google', 'budi@mervosa.test')
  await tap('Pilih')
  await screen.findByRole('tab', { name: 'Jelajah' })
})

it('lets the guest look around, and stay the guest through a sign-in that breaks off', async () => {
  const { back } = await openSandbox({ email: '' })
  openApp('/welcome-page')
  await tap('Yuk, Jelajahi Fitur Mervosa Dolvek')
  await tap('Pesan', 'tab')
  // Without a version of its own the session would end with the next forced sign-out that came before it.
  expect(localStorage.getItem('MervosaBox.FORCE_LOGOUT')).toBe('1')

  // Gathers everything that makes up the guest's session. It is compared after two failures at
  // different stages: a password that is refused, and a right one after which the back end fails.
  // Neither may leave half of a new session behind.
  const all = () => [cloud.user, Preferences.getUserId(), Preferences.getToken(), Preferences.getAccessPermissions()]
  const before = all()
  expect(before[1]).toBe('tamu')
  await signIn('budi@mervosa.test', 'bukan-ini')
  await screen.findByText('Email / password Anda salah')
  back.switches.failure = 'error'
  await signIn()
  await screen.findByText('Terjadi kesalahan pada jaringan Anda, mohon coba kembali')
  expect(all()).toEqual(before)
})

it('leaves nothing of the guest to the person who signs in', async () => {
  await openSandbox({ email: 'tamu@mervosa.test' })
  openApp('/index-page')
  // The guest's profile is still being loaded when the other person signs in. Its answer is
  // released only after that and must not overwrite the new user.
  const letGo = holdAnswers('auth/me-v2')
  await tap('Pesan', 'tab')
  const shell = Controllers.find(IndexController)
  await signIn()
  await screen.findByRole('tab', { name: 'Jelajah' })
  // A different instance shows that the start page was built anew, so nothing the guest's
  // controller held can be seen by the person who follows.
  expect(Controllers.find(IndexController)).not.toBe(shell)
  await letGo()
  await waitFor(() => expect(session().user?.userId).toBe('budi'))
  await waitFor(() => expect(location.pathname).toBe('/index-page'))
})

it('asks for a sign-in, not for a right, where nobody is signed in, and leads back from there', async () => {
  await openSandbox({ email: '' })
  openApp('/polling')
  await tap('Buat Polling')
  await signIn()
  // Signing in leads back to the page where the action was begun and not to the start page.
  await waitFor(() => expect([cloud.user?.uid, location.pathname]).toEqual(['budi', '/polling']))
})

it('sends the mail for a new password, or says that nobody has this address', async () => {
  await openSandbox({ email: '' })
  openApp('/sign-in')
  // The first address belongs to nobody, and the dialog stays open after the message. The second
  // address can therefore be entered and sent from the same place.
  await fill('Email', 'siapa@mervosa.test')
  await tap('Lupa Kata Sandi?')
  await tap('Kirim Email')
  await screen.findByText('Email tidak ditemukan')
  await fill('Email', 'budi@mervosa.test')
  await tap('Kirim Email')
  await waitFor(() => screen.getByText(/^Link reset password telah dikirimkan/))
})

it('leads to customer service also after a start without a connection', async () => {
  // The app remembers remote values for some seconds.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 60_000 })
  await openSandbox({ email: '' })
  const answerAgain = loseAnswers('remote-values')
  openApp('/sign-in')
  await screen.findByText('Pusat Bantuan')
  // The values were lost when the page started, and the connection is back before the tap. The
  // link can be complete only if the tap asks for them again.
  answerAgain()
  // Stands in for the browser's window, which jsdom does not open, and records the address that
  // was asked for.
  const opened = vi.spyOn(window, 'open').mockReturnValue(null)
  await tap('Pusat Bantuan')
  await waitFor(() => expect(opened.mock.lastCall?.[0]).toContain('phone=628111000222'))
})
