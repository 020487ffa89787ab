// @vitest-environment jsdom
import { act, screen, waitFor, within } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { session } from '@/controllers/user_controller'
import { cloud } from '@/platform/cloud/cloud'
import { LoadingUtils } from '@/utils/loader'
import { Nav } from '@/utils/navigation'
import { called, fill, openApp, pickDay, tap } from './app'
import { breakDown, holdAnswers, loseAnswers, openSandbox, quiet } from './sandbox'

const person = (email: string) => ({ email: `${email}@mervosa.test` })
const sent = (requests: string[], path: string) => requests.filter((request) => request.includes(path))

// The two locks are stored differently, one as the text 'true' and the other as a boolean, so each
// row brings the value it expects.
it.each([
  ['Profil Vantrel', '/profil-vantrel-privasi-page', 'is_profile_locked', 'true'],
  ['Postingan', '/postingan-privasi-page', 'is_profile_feed_locked', true],
] as const)('takes a refused switch on the page %s back', async (_, page, lock, on) => {
  const { back } = await openSandbox()
  const budi = back.world.accountOf('budi')
  // With hidden set, the switch is found even while something laid over the page takes it out of
  // the accessibility tree.
  const isOn = () => screen.getByRole('switch', { name: 'Akun Privasi', hidden: true }).getAttribute('aria-checked')
  openApp(page)
  await screen.findByRole('switch', { name: 'Akun Privasi' })
  await breakDown(back)
  await tap('Akun Privasi', 'switch')
  // The switch turns at once, before the back end has answered; the refusal then has to turn it
  // back.
  expect(isOn()).toBe('true')
  await screen.findByText('Server sedang bermasalah')
  await waitFor(() => expect(isOn()).toBe('false'))

  back.switches.failure = 'none'
  await tap('Akun Privasi', 'switch')
  // Each row's lock lies in either privacy or locks, so both are merged before looking.
  await waitFor(() => expect({ ...budi?.privacy, ...budi?.locks }).toMatchObject({ [lock]: on }))
  expect(isOn()).toBe('true')
})

it('shows as hidden what others do not see because it cannot be read', async () => {
  const { back } = await openSandbox(person('dewasa'))
  const privacy = back.world.accountOf('dewasa')?.privacy ?? {}
  privacy.is_riwayat_tugas_locked = ''
  openApp('/profil-vantrel-privasi-page')
  const row = await screen.findByRole('button', { name: /^Riwayat Tugas/ })
  // The name of the row and its current choice are joined without a space in textContent.
  expect(row.textContent).toBe('Riwayat TugasSembunyikan')
  row.click()
  await tap('Pengikut', 'radio')
  await waitFor(() => expect(privacy.is_riwayat_tugas_locked).toBe('only_follower'))
})

it('shows as open what was never chosen, also after a choice that did not arrive', async () => {
  const { back } = await openSandbox()
  delete back.world.accountOf('budi')?.privacy.is_kegiatan_locked
  // Kept before the stub replaces it; a stub that called fetch itself would call itself without
  // end.
  const answer = fetch
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
    // Only requests that save a privacy choice break off. The page itself still loads, so the
    // choice can be made and then fall back to 'Semua Orang'.
    if (url.includes('privacyprofile')) throw new Error('cut')
    return answer(url, init)
  })
  openApp('/profil-vantrel-privasi-page')
  await tap(/^Kegiatan/)
  await tap('Sembunyikan', 'radio')
  await screen.findByText(/Koneksi terputus/)
  await waitFor(() => expect(screen.getByRole('radio', { checked: true }).textContent).toBe('Semua Orang'))
})

it('keeps closed what was closed before the first choice, also when it breaks off', async () => {
  const { back } = await openSandbox()
  const { privacy = {} } = back.world.accountOf('budi') ?? {}
  const answer = fetch
  // Names of the settings sent, in the order they go out. The stub below also uses its length to
  // decide what to answer.
  const chosen: string[] = []
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
    // Until a first setting is sent, the account is described without any privacy settings; from
    // then on the answer holds what the back end has stored.
    if (url.includes('auth/me-v2'))
      return Response.json({ data: { userId: 'budi', privacyprofile: chosen.length ? privacy : undefined } })
    const body = url.includes('privacyprofile') ? (init?.body as FormData) : new FormData()
    // Other requests get an empty form above, so they add nothing here. The user_id goes along
    // with a setting but is not one, and is left out.
    body.forEach((_, key) => void (key === 'user_id' || chosen.push(key)))
    // The third setting is refused without reaching the back end. While the count stays at 3,
    // other requests that get this far fail as well, until the second attempt sends a fourth name.
    return chosen.length === 3 ? Response.json({}, { status: 500 }) : answer(url, init)
  })
  openApp('/profil-vantrel-privasi-page')
  await tap(/^Kegiatan/)
  await tap('Pengikut', 'radio')
  await waitFor(() => expect(chosen).toHaveLength(3))
  await quiet()
  await tap('Pengikut', 'radio')
  await waitFor(() => expect(privacy.is_kegiatan_locked).toBe('only_follower'))
  const { is_kegiatan_locked, is_profile_locked, ...others } = privacy
  expect(is_profile_locked).toBe('true')
  // The set folds equal values into one, so this compares all the remaining settings at once: each
  // must be 'false'.
  expect(new Set(Object.values(others))).toEqual(new Set(['false']))
  // Whatever breaks off, strangers see nothing.
  expect(chosen[0]).toBe('is_profile_locked')
})

/**
 * Opens the link for a new address as the person would from the mail. The mailbox is a page of
 * HTML, so the link ends at a quotation mark and its ampersand is escaped. Both requests go
 * straight to the sandbox's app, not through the page under test.
 */
async function openMail({ app }: Awaited<ReturnType<typeof openSandbox>>['back']) {
  const mailbox = await (await app.request('/api/cloud/mailbox')).text()
  const link = /new-email[^"]+/.exec(mailbox)?.[0].replace('&amp;', '&')
  await app.request(`/api/cloud/${link}`)
}

it('tells the back end of a new address, too, where the mail came without an answer', async () => {
  const { back } = await openSandbox()
  openApp('/change-account-page')
  await fill('Alamat Email', 'budi.baru@mervosa.test')
  // The request for the mail does arrive and only its answer is lost: the app reports a network
  // error, yet the mailbox holds a link to open afterwards.
  const answerAgain = loseAnswers('change-email')
  await tap('Simpan')
  await fill('Password', 'mervosa1')
  await tap('Masuk')
  await screen.findByText('Mohon maaf, terjadi kesalahan jaringan, silahkan coba lagi')
  answerAgain()
  await openMail(back)
  openApp('/index-page')
  await fill('Email', 'budi.baru@mervosa.test')
  await fill('Password', 'mervosa1')
  await tap('Masuk')
  // Opening the mail changes the address for signing in; the back end's own record follows after
  // the next sign-in, hence the wait.
  await waitFor(() => expect(back.world.accountOf('budi')?.email).toBe('budi.baru@mervosa.test'))
})

it('changes the address a person signs in with once its mail was opened, and then tells the back end', async () => {
  const { back, requests } = await openSandbox()
  openApp('/change-account-page')
  // An address already in use is refused straight away, before the password is asked for.
  await fill('Alamat Email', 'dewasa@mervosa.test')
  await tap('Simpan')
  await screen.findByText('Email sudah terdaftar')

  await fill('Alamat Email', 'budi.baru@mervosa.test')
  await tap('Simpan')
  await screen.findByText(/^Silahkan melakukan login ulang/)
  await tap('Kembali')
  // Going back from the password leaves the old address in force.
  await screen.findByText('gagal autentifikasi akun')
  expect(cloud.user?.email).toBe('budi@mervosa.test')

  // Somebody else has the name: the mail has gone by then, and is not sent again.
  await fill('Alamat Email', 'Budi.Baru@mervosa.test')
  await fill('Nama Akun', 'dewasa')
  await tap('Simpan')
  await fill('Password', 'mervosa1')
  await tap('Masuk')
  await screen.findByText('Username sudah digunakan')
  await fill('Nama Akun', 'budi s')
  await tap('Simpan')
  await screen.findByText('Buka tautan yang kami kirim ke Budi.Baru@mervosa.test, lalu masuk dengannya')
  // The name is changed at once, but the address stays the old one until its mail has been opened.
  expect(back.world.accountOf('budi')).toMatchObject({ email: 'budi@mervosa.test', userName: '@budis' })
  expect(session().user?.userName).toBe('@budis')
  expect(sent(requests, 'change-email')).toHaveLength(1)

  await openMail(back)
  openApp('/index-page')
  await screen.findByText('Sesi Anda telah berakhir. Budi.Baru@mervosa.test berlaku setelah dikonfirmasi')
  // The address was typed as 'Budi.Baru' and is used here in lower case; both must lead to the
  // same account.
  await fill('Email', 'budi.baru@mervosa.test')
  await fill('Password', 'mervosa1')
  await tap('Masuk')
  await waitFor(() => expect(back.world.accountOf('budi')?.email).toBe('budi.baru@mervosa.test'))
})

// Each row fails at one point alone. 'mervosa' has 7 characters and is too short, while 'mervosa1'
// with 8 passes. 'mervosa2' has a proper form and is refused only because it is not the current
// password.
it.each([
  ['mervosa', 'Rahasia7!', 'Rahasia7!', 'Kata sandi harus lebih dari 8', 'Kata Sandi Lama'],
  [
    'mervosa1',
    'mervosa1',
    'mervosa1',
    'Kata sandi sama dengan kata sandi lama, silahkan masukkan kata sandi baru',
    'Kata Sandi Baru',
  ],
  ['mervosa1', 'Rahasia7!', 'Rahasia8!', 'Konfirmasi kata sandi tidak sesuai', 'Konfirmasi Kata Sandi'],
  ['mervosa2', 'Rahasia7!', 'Rahasia7!', 'Kata sandi lama Anda salah', 'Kata Sandi Lama'],
])('marks the password that will not do: %s, %s, %s', async (lama, baru, konfirmasi, reason, label) => {
  await openSandbox()
  openApp('/change-password-page')
  await fill('Kata Sandi Lama', lama)
  await fill('Kata Sandi Baru', baru)
  await fill('Konfirmasi Kata Sandi', konfirmasi)
  await tap('Simpan')
  await screen.findByText(reason)
  expect(screen.getByLabelText(label).getAttribute('aria-invalid')).toBe('true')
  // A refused change must not sign the person out, as a successful one does.
  expect(cloud.user).toBeDefined()
})

it('signs out after a new password', async () => {
  const { back } = await openSandbox()
  openApp('/change-password-page')
  await fill('Kata Sandi Lama', 'mervosa1')
  await fill('Kata Sandi Baru', 'Rahasia77')
  // This is a hint and no barrier: 'Rahasia77' has no special character and is saved all the same.
  await screen.findByText('Password harus mengandung karakter khusus')
  await fill('Konfirmasi Kata Sandi', 'Rahasia77')
  await tap('Simpan')
  await screen.findByText('Kata sandi berhasil diubah')
  await screen.findByText('Mulai')
  expect(back.world.accountOf('budi')?.password).toBe('Rahasia77')
})

it('tells who writes elsewhere by now that the password is wrong, or gives the text back after a new one', async () => {
  await openSandbox()
  // Changes the password but leaves for the composer while the answer is held back, so that it
  // arrives with another page open. The wait for 'Memuat' makes sure that saving has begun before
  // the loader is left.
  const change = async (old: string) => {
    openApp('/change-password-page')
    await fill('Kata Sandi Lama', old)
    await fill('Kata Sandi Baru', 'Rahasia7!')
    await fill('Konfirmasi Kata Sandi', 'Rahasia7!')
    const letGo = holdAnswers('cloud')
    await tap('Simpan')
    await screen.findByLabelText('Memuat')
    LoadingUtils.leave()
    act(() => void Nav.to('/compose-forum'))
    await fill('Judul', 'Selamat pagi')
    await act(letGo)
  }
  await change('mervosa2')
  // The form that would mark the wrong field is no longer shown, so the reason must appear in an
  // alert over the composer.
  await within(await screen.findByRole('alert')).findByText('Kata sandi lama Anda salah')
  // This time the change succeeds and signs the person out in the middle of writing. The title
  // must be back after signing in with the new password.
  await change('mervosa1')
  await screen.findByText('Mulai')
  act(() => void Nav.to('/sign-in'))
  await fill('Email', 'budi@mervosa.test')
  await fill('Password', 'Rahasia7!')
  await tap('Masuk')
  await screen.findByRole('tab', { name: 'Jelajah' })
  act(() => void Nav.to('/compose-forum'))
  await screen.findByDisplayValue('Selamat pagi')
})

it('changes the account of a parent, not that of the child, with the rights of the session', async () => {
  const { back } = await openSandbox(person('ortu'))
  // The spy lets requests through and only records them, so that the headers can be read below.
  const asked = vi.spyOn(globalThis, 'fetch')
  openApp('/change-account-page')
  expect(await screen.findByLabelText('Nama Akun')).toHaveProperty('value', '@ortu')
  await fill('Nomor Telepon', '0812-345')
  await tap('Simpan')
  // Only the digits of the number are stored: '0812-345' becomes '0812345'.
  await waitFor(() => expect(back.world.accountOf('ortu')?.parent?.noHp).toBe('0812345'))
  expect(back.world.accountOf('adik')?.member?.noHp).not.toBe('0812345')
  // The address is turned into text first, since fetch takes more than strings.
  const [, options] = asked.mock.calls.find(([address]) => `${address}`.includes('update-profile')) ?? []
  expect(new Headers(options?.headers).get('Authorization')).toMatch(/access\/ortu/)
})

it('keeps the name that was chosen on another phone while the number changes here', async () => {
  const { back } = await openSandbox()
  const budi = back.world.accountOf('budi')
  openApp('/change-account-page')
  await fill('Nomor Telepon', '0812999')
  // Changes the name after the page has loaded, so the form still holds the old one. Saving the
  // number must not write that old name back.
  Object.assign(budi ?? {}, { userName: '@budi.baru' })
  await tap('Simpan')
  await screen.findByText('Berhasil merubah data profil')
  expect([budi?.userName, budi?.member?.noHp]).toEqual(['@budi.baru', '0812999'])
})

it('asks before what was typed is lost, and not once it is saved', async () => {
  await openSandbox()
  openApp('/change-profile-page')
  await fill('Nama', 'Budi Baru')
  await tap('Kembali')
  await screen.findByText('Keluar dari formulir?')
  await tap('Tidak')
  expect(await screen.findByLabelText('Nama')).toHaveProperty('value', 'Budi Baru')
  // Holding the answer keeps the form unsaved, so that leaving it in the meantime still raises the
  // question.
  const letGo = holdAnswers('edit-profile')
  await tap('Simpan')
  // Whoever does not wait for the answer is asked again, until it is here.
  LoadingUtils.leave()
  await tap('Kembali')
  await screen.findByText('Keluar dari formulir?')
  await letGo()
  await screen.findByRole('tab', { name: 'Jelajah' })
  // The question was open when the answer came; saving must close it, as nothing can be lost any
  // more.
  await waitFor(() => expect(screen.queryByText('Keluar dari formulir?')).toBeNull())
  expect(session().user?.displayName).toBe('Budi Baru')
})

it.each(['/delete-account-page', '/change-password-page'] as const)('lets no guest reach %s', async (page) => {
  await openSandbox(person('tamu'))
  openApp(page)
  await screen.findByLabelText('Email')
  // Checked once the sign-in form is there, as before that the buttons could be missing merely
  // because nothing was drawn yet.
  expect(screen.queryByRole('button', { name: /Hapus Akun|Simpan/ })).toBeNull()
})

it.each([
  ['nobody answers', undefined],
  ['the back end fails behind it', () => Response.json({}, { status: 500 })],
])('keeps the person signed in until the account is deleted, also where %s', async (_, answer) => {
  const { back } = await openSandbox()
  openApp('/delete-account-page')
  await tap('Hapus Akun')
  await tap('Hapus')
  await screen.findByText('Isi tanggal lahir terlebih dahulu')
  await pickDay('Pilih Tanggal', '2010-05-17')
  // From here the back end refuses the deletion itself, so the account remains and the person must
  // stay signed in.
  await breakDown(back)
  await tap('Hapus')
  await screen.findByText('Server sedang bermasalah')
  screen.getByRole('heading', { name: 'Hapus Akun' })
  expect(cloud.user?.uid).toBe('budi')

  back.switches.failure = 'none'
  // Now the deletion is carried out, but its answer is lost or replaced by a failure. The app must
  // still end the session, without complaining of an unknown account.
  loseAnswers('delete-account', answer)
  await tap('Hapus Akun')
  await pickDay('Pilih Tanggal', '2010-05-17')
  await tap('Hapus')
  await screen.findByText('Mulai')
  expect(screen.queryByText('Akun tidak dikenal')).toBeNull()
  expect(back.world.accountOf('budi')).toBeUndefined()
})

it('adds a certificate by its code, and keeps a wrong one to be corrected', async () => {
  await openSandbox()
  openApp('/profile-page')
  await screen.findByText('Safe From Harm Dasar')
  // Several sections offer the same button; the first one belongs to the certificates.
  screen.getAllByRole('button', { name: called('Tambah') })[0]?.click()
  await tap('Input ID')
  await fill('ID Sertifikat', 'SFH-02')
  await tap('Simpan')
  await screen.findByText('Sertifikat tidak ditemukan')
  await tap('Tutup')
  expect(screen.getByLabelText('ID Sertifikat')).toHaveProperty('value', 'SFH-02')
  // The space at the end must not keep the certificate from being found.
  await fill('ID Sertifikat', 'SFH-002 ')
  await tap('Simpan')
  await screen.findByRole('heading', { name: 'Aman di Dunia Maya' })
  // The claim reaches the back end although its answer does not come back, and must still count as
  // saved.
  const answerAgain = loseAnswers('claim-sertifikat')
  await tap('Simpan')
  await screen.findByText('Berhasil disimpan')
  await tap('Tutup')
  await screen.findByRole('button', { name: /^Aman di Dunia Maya/ })

  answerAgain()
  screen.getAllByRole('button', { name: called('Tambah') })[0]?.click()
  await tap('Input ID')
  await fill('ID Sertifikat', 'SFH-002')
  await tap('Simpan')
  await screen.findByRole('heading', { name: 'Aman di Dunia Maya' })
  await tap('Simpan')
  // The refusal shows that the first claim was stored.
  await screen.findByText('Sertifikat sudah ditambahkan')
})

it('makes somebody the administrator of a region', async () => {
  const { back } = await openSandbox(person('atas'))
  openApp('/assign-admin-regional-page', 'dewasa')
  await screen.findByText('Dewi Anggraini')
  await tap('Wilayah', 'combobox')
  await tap('Jawa Timur', 'option')
  await tap('Simpan')
  await tap('Ya')
  await screen.findByText('Admin berhasil ditambahkan')
  // The region is chosen by its name but stored by its id, which is 3 for Jawa Timur in the
  // sandbox.
  expect(back.world.accountOf('dewasa')?.regional?.id).toBe(3)
})
