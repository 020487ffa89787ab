// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react'
import { afterEach, expect, it, vi } from 'vitest'
import { session } from '@/controllers/user_controller'
import { cloud } from '@/platform/cloud/cloud'
import { store } from '@/platform/store'
import { LoadingUtils } from '@/utils/loader'
import { memberIdOf } from '@/utils/member_id'
import { Nav } from '@/utils/navigation'
import { Preferences } from '@/utils/preferences'
import { fill, openApp, tap } from './app'
import { holdAnswers, loseAnswers, openSandbox, quiet } from './sandbox'

/** What the camera or a chosen picture shows. */
let code = ''

// One empty object stands for the chosen picture. Its content never matters, because the mocked
// `readPicture` below ignores what it is given.
vi.mock('@/platform/picking', () => ({ chooseImages: async () => [{}] }))
vi.mock('@/components/scanner/card_scanner', () => ({
  // `code` is read when the function runs, not when the mock is set up. Vitest lifts `vi.mock`
  // above the imports, so reading the variable directly in the factory could come before it is
  // initialised.
  readPicture: async () => code,
  // A plain button replaces the camera. A click reports whatever `code` holds at that moment, so a
  // test has to set it before it taps 'Pindai'.
  CardScanner: (props: { onScanned: (code: string) => void }) => (
    <button type="button" aria-label="Pindai" onClick={() => props.onScanned(code)} />
  ),
}))

afterEach(() => vi.restoreAllMocks())

/**
 * Pads the number to nine digits, so 42 ends in `000000042`. A missing member gives `undefined`,
 * which becomes 0 and yields a card of nine zeros instead of a type error.
 */
const cardOf = (id = 0) => `https://mervosa.test/kta/${`${id}`.padStart(9, '0')}`

/**
 * Adds two ways of finding people to the sandbox. `stranger` is picked once, on opening, and stays
 * the same member after an account has been made for them, so tests can look up the new account by
 * that id.
 */
async function openCards(email = '') {
  const sandbox = await openSandbox({ email })
  const { world } = sandbox.back
  return {
    ...sandbox,
    /** Somebody without an account. */
    stranger: world.members.find(({ id }) => !world.accountOfMember(id)),
    memberOf: (uid: string) => world.accountOf(uid)?.member,
  }
}

/**
 * The picture is read as a result of the second tap, so `code` must hold the card before this is
 * called.
 */
async function upload(role: string) {
  await tap(role)
  await tap('Unggah Kode QR')
}

async function chooseGoogle(button: string, email: string) {
  await tap(button)
  await fill('Email Google', email)
  await tap('Pilih')
}

/**
 * The default lets callers pass `member?.tanggalLahir` as it is: a missing member types an empty
 * day, and the test then fails at a later step.
 */
async function pickDay(field: string, day = '') {
  await tap(field, 'combobox')
  await fill('Tanggal', day)
  await tap('OK')
}

// Bare digits are filled up to nine places, so 12345 becomes 000012345, while ten digits stay as
// they are. From an address the last part is taken unpadded, so `/kta/42` gives 42, and an address
// that ends in the slash gives an empty id.
it.each([
  ['12345', '000012345'],
  ['1234567890', '1234567890'],
  ['https://mervosa.test/kta/123456789', '123456789'],
  ['mervosa.test/kta/42', '42'],
  ['https://mervosa.test/kta/', ''],
])('reads the member from the code %s', (code, id) => {
  expect(memberIdOf(code)).toBe(id)
})

it('explains each card that leads nowhere, and leaves the session as it was', async () => {
  const { back, memberOf, stranger } = await openCards('tamu@mervosa.test')
  // Each row holds the role, what the picture shows and the message expected. An unreadable
  // picture and a readable text that is no card are told apart, and for a parent so are a member
  // without an account and a grown-up one.
  const turns: [string, string, string][] = [
    ['Anggota Vantrel', '', 'QR yang Anda unggah tidak valid atau bukan berupa QR Kartu Tanda Anggota (KTA)'],
    ['Anggota Vantrel', 'kupon makan', 'Kode QR pada KTA tidak valid atau bukan Kode QR pada KTA Nasional'],
    ['Orang Tua', cardOf(stranger?.id), 'Terjadi kesalahan saat memindai kode QR, mohon coba kembali'],
    ['Orang Tua', cardOf(memberOf('dewasa')?.id), 'KTA Anggota dewasa tidak dapat didaftarkan sebagai anak'],
  ]
  openApp('/register-choose-role')
  for (const [role, shown, text] of turns) {
    code = shown
    await upload(role)
    await screen.findByText(text)
    await tap('Tutup')
  }
  code = cardOf(memberOf('budi')?.id)
  // The same card is tried without and then with a connection. The first try must speak of the
  // connection and say nothing about the card, and the second must still reach the real reason.
  back.switches.failure = 'cut'
  await upload('Anggota Vantrel')
  await screen.findByText('Tidak ada koneksi internet, silahkan coba lagi')
  await tap('Tutup')
  back.switches.failure = 'none'
  await upload('Anggota Vantrel')
  await screen.findByText(/^Akun Anda sudah di daftarkan sebelumnya/)
  // Both places that know who is signed in are compared, since a failed registration could disturb
  // one and leave the other.
  expect([cloud.user?.uid, Preferences.getUserId()]).toEqual(['tamu', 'tamu'])
})

it('registers a member, who keeps what was typed when the user name is taken', async () => {
  const { back, stranger } = await openCards()
  openApp('/register-choose-role')
  code = cardOf(stranger?.id)
  await upload('Anggota Vantrel')
  // A wrong date comes first, to show that the page lets one try again. This relies on the
  // stranger not being born on that very day.
  await pickDay('Pilih Tanggal Lahir', '2001-01-01')
  await tap('Verifikasi')
  await screen.findByText('Data yang Anda masukkan tidak sesuai, mohon coba lagi.')
  await tap('Tutup')
  await pickDay('Pilih Tanggal Lahir', stranger?.tanggalLahir)
  await tap('Verifikasi')

  // The first address belongs to an existing account and is refused. After its message is closed
  // the same button has to work again for the second, which is free.
  for (const email of ['budi@mervosa.test', 'tiara@gmail.test']) {
    await chooseGoogle('Lanjut dengan Google', email)
    if (email === 'budi@mervosa.test') {
      await screen.findByText('Email yang Anda pilih telah digunakan, mohon gunakan email lain')
      await tap('Tutup')
    }
  }

  // 'budi!' meets the same refusal as a name in use, so the exclamation mark does not make it a
  // different name from 'budi'.
  await fill('Username', 'budi!')
  await fill('Password', 'Rahasia7!')
  await tap('Masuk')
  await screen.findByText(/^Nickname yang Anda buat sudah dipakai/)
  // The password is typed just once in this test. If the refusal emptied the field, the later taps
  // on 'Masuk' could not save it, and the check of the account at the end would fail.
  expect(screen.getByLabelText('Password')).toHaveProperty('value', 'Rahasia7!')
  await fill('Username', 'tiara.anjani')
  // A failing back end must leave the form ready too: the second tap below succeeds without
  // anything being typed again.
  back.switches.failure = 'error'
  await tap('Masuk')
  await screen.findByText('Mohon maaf, terjadi kesalahan jaringan, silahkan coba lagi')
  back.switches.failure = 'none'
  await tap('Masuk')
  await screen.findByRole('tab', { name: 'Jelajah' })
  // Looking the account up by the member's id proves that it was tied to the scanned card. The
  // name is stored with an @ in front, though it was typed without one.
  const account = back.world.accountOfMember(stranger?.id)
  expect(account).toMatchObject({ userName: '@tiara.anjani', password: 'Rahasia7!' })
  expect(Preferences.getUserId()).toBe(account?.uid)
})

/**
 * Goes from the choice of a role up to the chosen Google address, and stops where the user name
 * and password are asked for. The birth date has to be the member's own, or the Google button is
 * not reached.
 */
async function openAccount(role: string, member: { id: number; tanggalLahir: string } | undefined, email: string) {
  openApp('/register-choose-role')
  code = cardOf(member?.id)
  await upload(role)
  await pickDay('Pilih Tanggal Lahir', member?.tanggalLahir)
  await tap('Verifikasi')
  await chooseGoogle('Lanjut dengan Google', email)
}

// Somebody signed in as 'tamu' starts an account for another address and turns back. The session
// of 'tamu' has to survive that, and the unfinished account has to be open to its owner later, for
// both roles.
it.each([
  ['Anggota Vantrel', 'tiara@gmail.test'],
  ['Orang Tua', 'wali@gmail.test'],
])('lets who turned back from a new account as %s go on another time', async (role, email) => {
  const { back, stranger, memberOf } = await openCards('tamu@mervosa.test')
  await openAccount(role, role === 'Orang Tua' ? memberOf('bungsu') : stranger, email)
  await screen.findByText('Selamat Bergabung')
  // 'Tidak' declines to leave, so the form is still there to be filled in. The way out that is
  // really taken comes further down, with 'Keluar'.
  await tap('Kembali')
  await tap('Tidak')
  if (role === 'Orang Tua') await fill('Nama Orang Tua', 'Rina Ramadhan')
  // A name in use makes the saving stop halfway, which leaves an account with a password but
  // without a user name.
  await fill('Username', 'budi')
  await fill('Password', 'Rahasia7!')
  await tap('Masuk')
  // The password is saved by now.
  await screen.findByText(/^Nickname yang Anda buat sudah dipakai/)
  await tap('Kembali')
  await tap('Keluar')
  await waitFor(() => expect(location.pathname).toBe('/register-choose-role'))
  // The address chosen during the registration must not stay signed in: cloud and preferences both
  // have to name 'tamu' again.
  expect([cloud.user?.uid, Preferences.getUserId()]).toEqual(['tamu', 'tamu'])

  // The account waits for its owner, also where the app has been closed since.
  openApp('/sign-in')
  // Signing in with the unfinished account has to lead back to the missing details and not
  // straight into the app.
  await chooseGoogle('Google', email)
  if (role === 'Orang Tua') await fill('Nama Orang Tua', 'Rina Ramadhan')
  // The refused name 'budi' must not turn up here as if it had been accepted, so the field starts
  // empty.
  expect(await screen.findByLabelText('Username')).toHaveProperty('value', '')
  await fill('Username', 'tiara')
  await fill('Password', 'Rahasia7!')
  await tap('Masuk')
  await screen.findByRole('tab', { name: 'Jelajah' })
  expect(back.world.accounts.find((account) => account.email === email)?.userName).toBe('@tiara')
  await waitFor(() => expect(location.pathname).toBe('/index-page'))
})

// These pages build on what earlier steps have gathered, such as the scanned card. Opened directly
// they have none of it, so they must send people to the choice of a role.
it.each(['/scan-kta', '/birth-date-page', '/login-back-page', '/set-account-page'] as const)(
  'begins the registration again where %s has been loaded anew',
  async (page) => {
    await openCards()
    openApp(page)
    await screen.findByText('Daftar Sebagai')
  },
)

// The answer about the first card is held back until the page of the second is open. If it were
// then applied to the page on display, the second card would count as verified with the first
// one's birth date.
it('opens no account with the birth date of another card', async () => {
  const { back, requests } = await openCards()
  const [first, second] = back.world.members.filter(({ id }) => !back.world.accountOfMember(id))
  openApp('/register-choose-role')
  code = cardOf(first?.id)
  await upload('Anggota Vantrel')
  await pickDay('Pilih Tanggal Lahir', first?.tanggalLahir)
  const letGo = holdAnswers('validasi-register')
  await tap('Verifikasi')
  // The request must be on its way before the page is left. Otherwise there might be no late
  // answer, and the test would pass without having checked anything.
  await waitFor(() => expect(requests.join()).toContain('validasi-register'))
  LoadingUtils.leave()
  Nav.back()
  code = cardOf(second?.id)
  await upload('Anggota Vantrel')
  // The greeting shows that the second card's page is open, so the late answer arrives there and
  // not during the change of pages.
  await screen.findByText(/^Hai/)
  await letGo()
  // That a text is absent means something only after the late answer has had time to take effect.
  await quiet()
  expect(screen.queryByText('Data Berhasil Diverifikasi')).toBeNull()
})

it('signs nobody in who has left before the account was saved', async () => {
  const { back, stranger } = await openCards()
  await openAccount('Anggota Vantrel', stranger, 'tiara@gmail.test')
  await fill('Username', 'tiara.anjani')
  await fill('Password', 'Rahasia7!')
  // Holding the answer leaves a gap in which the back end has saved the account but the app has
  // not heard of it. The person leaves within that gap.
  const letGo = holdAnswers('update-account')
  await tap('Masuk')
  await quiet()
  LoadingUtils.leave()
  await tap('Kembali')
  await tap('Ya')
  await screen.findByText('Daftar Sebagai')
  await letGo()
  await quiet()
  // The two checks belong together: the change did reach the back end, and its late answer still
  // signed nobody in on this device.
  expect(back.world.accountOfMember(stranger?.id)?.userName).toBe('@tiara.anjani')
  expect(cloud.user).toBeUndefined()
})

// The birth date page cannot know the child after a fresh load, so it hands over to the scanner.
// The parent is signed in here, so the way leads to the scanner for adding a child and not to the
// choice of a role.
it('begins again with the card of a child where the page of its birth date has been loaded anew', async () => {
  await openCards('ortu@mervosa.test')
  openApp('/birth-date-add-kta-page')
  await screen.findByRole('button', { name: 'Pindai' })
  expect(location.pathname).toBe('/scan-add-kta')
})

it('leads a parent to help where the register has no birth date that the child could be known by', async () => {
  const { memberOf } = await openCards('ortu@mervosa.test')
  const child = memberOf('bungsu')
  // Changes the member inside the sandbox's own data, which is why it has to happen before the
  // card is scanned. The empty object merely satisfies the types when the child is missing.
  Object.assign(child ?? {}, { tanggalLahir: '0000-00-00' })
  code = cardOf(child?.id)
  openApp('/scan-add-kta')
  await tap('Pindai')
  await screen.findByText('Tanggal lahir belum tercatat')
  await screen.findByRole('button', { name: 'Bantuan' })
})

it('registers a parent with the card of a child', async () => {
  const { back, memberOf } = await openCards()
  await openAccount('Orang Tua', memberOf('bungsu'), 'wali@gmail.test')
  await fill('Nama Orang Tua', 'Rina Ramadhan')
  await fill('Username', 'rina')
  await fill('Password', 'Rahasia7!')
  await tap('Masuk')
  await screen.findByRole('tab', { name: 'Jelajah' })
  expect(Preferences.getUserType()).toBe('parent')
  const parent = back.world.accounts.find(({ email }) => email === 'wali@gmail.test')?.parent
  // Nobody chooses 'ibu' in this test, so it is what a parent gets without a choice. The child on
  // the scanned card is the one child linked.
  expect(parent).toMatchObject({ nama: 'Rina Ramadhan', status: 'ibu', children: ['bungsu'] })
  await waitFor(() => expect(location.pathname).toBe('/index-page'))
})

it('takes nothing for either child while a parent is turning to the other', async () => {
  const { back } = await openCards('ortu@mervosa.test')
  openApp('/switch-kta-page')
  const letGo = holdAnswers('switch-akun')
  await tap('Ganti')
  // The back end has already turned to the other child while the app still waits for the answer.
  // Something written now could end up with either of them.
  await waitFor(() => expect(back.world.accountOf('ortu')?.parent?.active).toBe('kakak'))
  LoadingUtils.leave()
  Nav.to('/compose-forum')
  // The title is taken to be the last text box on the page. `fireEvent.change` enters the text in
  // one step, so an empty value afterwards means that the page has refused it.
  const title = (await screen.findAllByRole('textbox')).at(-1) as HTMLInputElement
  fireEvent.change(title, { target: { value: 'Untuk Adik' } })
  await screen.findByText('Masih dikirim. Mohon tunggu sebentar')
  expect(title.value).toBe('')
  // The release is not awaited, because the search for the message below waits long enough for the
  // answer to arrive.
  letGo()
  await screen.findByText(/^Beralih ke /)
})

it('still knows the parent when nobody has told who that is, or whether the switch has arrived', async () => {
  await openCards('ortu@mervosa.test')
  // With the answers to all three requests lost, the app can learn neither who is signed in nor
  // which child is active. The stored user id must then stay the parent's and not be emptied or
  // replaced.
  for (const path of ['auth/me-v2', 'switch-akun', 'get-user-no-auth']) loseAnswers(path)
  openApp('/switch-kta-page')
  await tap('Ganti')
  await screen.findByText('Terjadi kesalahan')
  expect(Preferences.getUserId()).toBe('ortu')
})

it('lets a parent switch between the children and link another', async () => {
  const { back, memberOf } = await openCards('ortu@mervosa.test')
  // Remembered so that it can be compared after the switch: the value must differ then, although
  // the parent stays signed in.
  const sessionOf = store.getItem('MervosaBox.SessionOf')
  // Stores a card of the former child. The switch has to remove it, or the card of 'adik' would
  // still be shown for 'kakak'.
  Preferences.addKta({ id: memberOf('adik')?.id ?? 0, userId: 'adik', nama: 'Adik', nta: '', jenis_kta: '' })
  openApp('/switch-kta-page')
  await tap('Ganti')
  await screen.findByText(/^Beralih ke /)
  expect(back.world.accountOf('ortu')?.parent?.active).toBe('kakak')
  // After a switch the user id still names the parent, while the member id is that of the active
  // child. Code that needs the child must not go by the user id.
  expect(Preferences.getUserId()).toBe('ortu')
  expect(Preferences.getIdAnggota()).toBe(`${memberOf('kakak')?.id}`)
  expect(Preferences.getKta()).toBeUndefined()
  // Other windows still show the former child.
  expect(store.getItem('MervosaBox.SessionOf')).not.toBe(sessionOf)
  await waitFor(() => expect(location.pathname).toBe('/index-page'))

  // The switch arrives, its answer does not.
  openApp('/switch-kta-page')
  // The request still reaches the back end, so the active child changes although the app reports
  // an error. Once answers come through again, the app has to find out by itself that it is 'adik'
  // now, without another tap.
  const restore = loseAnswers('switch-akun')
  await tap('Ganti')
  await screen.findByText('Terjadi kesalahan')
  restore()
  await waitFor(() => expect(session().user?.userId).toBe('adik'))
  await waitFor(() => expect(location.pathname).toBe('/index-page'))

  openApp('/switch-kta-page')
  await tap('Tambah')
  code = cardOf(memberOf('bungsu')?.id)
  await tap('Pindai')
  await pickDay('Tanggal Lahir', '2001-01-01')
  await tap('Lanjutkan')
  await screen.findByText('Tanggal lahir anak tidak valid')
  await pickDay('Tanggal Lahir', memberOf('bungsu')?.tanggalLahir)
  // The child is linked, but nobody says so.
  loseAnswers('add-child')
  await tap('Lanjutkan')
  // The lost answer is not restored, so the back end's own data is checked. A newly linked child
  // becomes the active one at once.
  await waitFor(() => expect(back.world.accountOf('ortu')?.parent?.active).toBe('bungsu'))
})
