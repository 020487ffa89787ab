// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { withAddress } from '@/platform/files.web'
import * as picking from '@/platform/picking'
import { Controllers } from '@/state/registry'
import { officeRole } from '../sandbox/data/people'
import { regionName } from '../sandbox/data/regions'
import { tpodTable } from '../sandbox/data/tpod'
import type { Region } from '../sandbox/world'
import { choose, fill, openApp, pickDay, tap } from './app'
import { loseAnswers, openSandboxAs, signInAs } from './sandbox'

vi.mock('@/platform/picking')

async function open(uid: string) {
  const sandbox = await openSandboxAs(uid)
  const { rows } = tpodTable(sandbox.back.world)
  return { ...sandbox, rows, filed: () => rows.filter(({ by }) => by.uid === uid) }
}

async function pick(name: string) {
  URL.createObjectURL = () => `blob:${name}`
  vi.mocked(picking.chooseFile).mockResolvedValue(withAddress(new File(['isi'], name)))
  const boxes = await screen.findAllByText('Pilih dokumen Anda')
  fireEvent.click(boxes.at(-1) as HTMLElement)
  await screen.findByText(name)
}
const next = () => tap('Selanjutnya')
const isAt = (name: string) => screen.findByRole('heading', { name })

async function fillDataDiri(award: string) {
  await choose('Tanda Penghargaan', award)
  await choose('Nama Anggota', 'Dewi Anggraini')
  await fill('Bangsa', 'Indonesia')
  await pickDay('Tanggal Diangkat / Dikukuhkan', '2015-08-14')
  await fill('No. WhatsApp', '081200000001')
}
async function addPendidikan() {
  await tap('Tambah Pendidikan')
  await choose('Pendidikan', 'S1')
  await fill('Nama Sekolah', 'Universitas Nusantara')
  await fill('Tahun Mulai', '2003')
  await fill('Tahun Selesai', '2007')
  await tap('Simpan')
  await pick('ijazah.pdf')
}
async function addKevantrelan(tahun: string) {
  await tap('Tambah Kevantrelan')
  await choose('Pendidikan Kevantrelan', 'KMD')
  await fill('Sebagai', 'Peserta')
  await fill('Tahun Menerima', tahun)
  await fill('Tempat', 'Bandung')
  await pick('kmd.pdf')
  await tap('Simpan')
}
async function addJabatan() {
  await tap('Tambah Riwayat')
  await fill('Jabatan', 'Ketua Gudep')
  await pickDay('Tanggal Mulai', '2015-03-12')
  await pickDay('Tanggal Selesai', '2018-03-11')
  await fill('Tempat', 'Bandung')
  await pick('sk.pdf')
  await tap('Simpan')
}
async function addPenghargaan() {
  await tap('Tambah Riwayat')
  await fill('Jenis / Macam', 'Piagam Kwarcab')
  await pickDay('Tanggal Terima', '2019-08-14')
  await fill('Pemberian Dari', 'Kwarcab Kota Bandung')
  await fill('No. SK', '12/SK/2019')
  await pick('piagam.pdf')
  await tap('Simpan')
}

/** What an award for the young asks for beside the person, up to the schools. */
async function fillTeladan() {
  await tap('Putri', 'radio')
  await choose('Tingkatan Vantrel', 'Penggalang')
  await fill('Tahun Vantrel Garuda', '2024')
  await next()
  await isAt('Pendidikan Umum')
  await addPendidikan()
}

it('sends an application in six steps, once, with what was changed on the way', async () => {
  const { rows, filed, back } = await open('dewasa')
  const before = rows.length
  openApp('/form-pengajuan-penghargaan-page')
  await isAt('Data Diri')
  await next()
  await screen.findByText('Pilih jenis kelamin terlebih dahulu')
  screen.getByText('Penghargaan tidak boleh kosong')
  await fillDataDiri('Lencana Melati')
  await tap('Putri', 'radio')
  await fill('Jabatan Dalam Vantrel (Saat Ini)', 'Pembina')
  await fill('Jabatan Diluar Vantrel (Saat Ini)', 'Guru')
  await pick('syarat.pdf')
  const hear = loseAnswers('step-first')
  await next()
  await screen.findByText(/Koneksi terputus/)
  hear()
  await next()
  await isAt('Pendidikan Umum')
  expect(rows.length).toBe(before + 1)

  await addPendidikan()
  await next()
  await isAt('Kevantrelan')
  await addKevantrelan('20')
  await screen.findByText('Tahun terdiri dari 4 angka')
  await fill('Tahun Menerima', '2012')
  await tap('Simpan')
  await next()
  await isAt('Riwayat Jabatan')
  await addJabatan()
  await next()
  await isAt('Riwayat Penghargaan')
  await addPenghargaan()
  await next()
  await isAt('Konfirmasi')

  // Another award is a correction, too, as long as nothing has been applied for.
  await tap('1. Data Diri')
  await choose('Tanda Penghargaan', 'Lencana Pancawarsa I')
  await fill('Alamat', 'Jl. Baru No. 1')
  await tap('6. Konfirmasi')
  await screen.findByText('Jl. Baru No. 1')
  await fill('Syarat yang telah dipenuhi', 'Lengkap')
  await fill('Uraian Perbuatan', 'Membina')
  const hearTheLast = loseAnswers('step-sixth')
  await tap('Ajukan')
  await tap('Konfirmasi')
  await screen.findByText(/Koneksi terputus/)
  hearTheLast()
  // The first office has approved it before it is sent again.
  Object.assign(filed()[0] ?? {}, { turn: [1] })
  await tap('Ajukan')
  await tap('Konfirmasi')
  await screen.findByText('Penghargaan berhasil diajukan')
  expect(rows.length).toBe(before + 1)
  const dewi = back.world.accountOf('dewasa')?.member
  expect(filed()[0]).toMatchObject({
    isComplete: true,
    turn: [1],
    data: {
      anggota_id: dewi?.id,
      nama: 'Dewi Anggraini',
      tanggal_lahir: dewi?.tanggalLahir,
      tanggal_lantik: '2015-08-14',
      agama_id: dewi?.agama.id,
      alamat: 'Jl. Baru No. 1',
      pangkalan_id: dewi?.body.id,
      gol_vantrel_id: 0,
      uraian: 'Membina',
    },
    riwayat_pendidikan: [{ pendidikan_id: '5', tahun_mulai: '2003-01-01' }],
    riwayat_kevantrelan: [{ kegiatan_id: '1', tanggal_terima: '2012-01-01' }],
    riwayat_jabatan: [{ jabatan: 'Ketua Gudep', tanggal_mulai: '2015-03-12' }],
    penghargaan: [{ penghargaan: 'Piagam Kwarcab', no_sk: '12/SK/2019' }],
  })
  const told = back.world.noticesOf(back.world.accountOf('dewan.kwarran') as never)[0]
  expect(told).toMatchObject({ kind: 'NOTIFICATION_TPOD_NEED_APPROVE', key: `${filed()[0]?.id}` })
})

it('asks less for a young member, and begins the next application empty', async () => {
  const { filed } = await open('dewasa')
  openApp('/approval-tpod-page')
  await tap('Pengajuan', 'tab')
  await tap('Ajukan')
  await tap('Ajukan')
  await fillDataDiri('Tiska Teladan')
  expect(screen.queryByLabelText('Jabatan Dalam Vantrel (Saat Ini)')).toBeNull()
  await fillTeladan()
  await next()
  await isAt('Riwayat Penghargaan')
  await addPenghargaan()
  await next()
  await fill('Syarat yang telah dipenuhi', 'Lengkap')
  await fill('Uraian Perbuatan', 'Teladan')
  await tap('Ajukan')
  await tap('Konfirmasi')
  await tap('Tutup')
  expect(filed()[0]).toMatchObject({ isComplete: true, data: { jabatan: 'vantrel', tahun_garuda: '2024', is_mabi: 0 } })

  await waitFor(() => expect(screen.getAllByText('Tiska Teladan')).toHaveLength(2))
  expect(screen.getAllByText('Belum diajukan')).toHaveLength(1)
  await tap('Ajukan')
  await tap('Ajukan')
  await isAt('Data Diri')
  expect(screen.queryByText('Dewi Anggraini', { selector: '[role=combobox] *' })).toBeNull()
  expect(screen.getByLabelText<HTMLInputElement>('Alamat').value).toBe('')
  for (const radio of screen.getAllByRole('radio')) expect(radio.getAttribute('aria-checked')).toBe('false')
})

it('brings back the steps that were sent, too, when the session has ended on the way', async () => {
  await open('dewasa')
  openApp('/form-pengajuan-penghargaan-page')
  await isAt('Data Diri')
  await fillDataDiri('Tiska Teladan')
  await fillTeladan()
  Controllers.breakOff('dewasa')
  await signInAs('dewasa@mervosa.test')
  openApp('/form-pengajuan-penghargaan-page')
  await screen.findByText('Dewi Anggraini')
  await next()
  await isAt('Pendidikan Umum')
  await screen.findByText('Universitas Nusantara')
})

it('sends nothing of a member under the name of somebody else', async () => {
  await open('dewasa')
  openApp('/form-pengajuan-penghargaan-page')
  await isAt('Data Diri')
  await fillDataDiri('Lencana Melati')
  const writtenIn = (label: string) => screen.getByLabelText<HTMLInputElement>(label).value
  const [address, born] = [writtenIn('Alamat'), screen.getByLabelText('Tanggal Lahir').textContent]
  expect(address).toBeTruthy()
  await tap('Tidak menemukan anggota ?', 'switch')
  expect([writtenIn('Nama Anggota'), writtenIn('Alamat'), writtenIn('Tempat Lahir')]).toEqual([
    'Dewi Anggraini',
    '',
    '',
  ])
  expect(screen.getByLabelText('Tanggal Lahir').textContent).not.toBe(born)
  await tap('Tidak menemukan anggota ?', 'switch')
  expect([writtenIn('Alamat'), screen.getByLabelText('Tanggal Lahir').textContent]).toEqual([address, born])
})

it('changes one date of an application from another region, and nothing else', async () => {
  const { back, requests, filed } = await open('kwarcab')
  const [row] = filed()
  if (!row) throw new Error('Nothing is filed')
  const { data, riwayat_kevantrelan, riwayat_jabatan } = structuredClone({ ...row, by: undefined, history: [] })
  openApp('/approval-tpod-page')
  await tap('Pengajuan', 'tab')
  fireEvent.click((await screen.findAllByText(`${data.nama}`))[0] as HTMLElement)
  await tap('Edit Formulir')
  await isAt('Data Diri')
  await pickDay('Tanggal Diangkat / Dikukuhkan', '2016-01-02')
  expect(requests.filter((request) => request.includes('files/pdf'))).toEqual([])
  back.switches.failure = 'error'
  await next()
  await screen.findByText(/belum termuat/)
  back.switches.failure = 'none'
  for (const step of ['Pendidikan Umum', 'Kevantrelan', 'Riwayat Jabatan', 'Riwayat Penghargaan', 'Konfirmasi']) {
    await next()
    await isAt(step)
  }
  // Filed again, it begins with the first office: an approval of that moment is not lost unseen.
  row.history.unshift({ status: 'Disetujui Kwarran', by: row.by, at: new Date().toISOString() })
  await tap('Ajukan')
  await tap('Konfirmasi')
  await screen.findByText(/^Data sudah berubah/)
  expect(row.history[0]?.status).toMatch(/^Disetujui/)
  await tap('Ajukan')
  await tap('Konfirmasi')
  await screen.findByText('Penghargaan berhasil diajukan')
  await waitFor(() => expect(location.pathname).toBe('/approval-tpod-page'))
  const files = { lampiran: expect.anything() }
  const entry = (one: object, file: string) => ({ ...one, [file]: expect.stringContaining('unggahan') })
  const texts = (values: object) =>
    JSON.parse(JSON.stringify(values, (_, value) => (typeof value === 'number' ? `${value}` : value)))
  expect(texts(row.data)).toMatchObject({
    ...texts({ ...data, tanggal_lantik: '2016-01-02', gol_vantrel_id: 0, tahun_garuda: '' }),
    ...files,
  })
  expect(texts(row.riwayat_kevantrelan)).toMatchObject(
    texts(riwayat_kevantrelan).map((one: { tanggal_terima: string }) =>
      entry({ ...one, tanggal_terima: `${one.tanggal_terima}-01-01` }, 'lampiran_kevantrelan'),
    ),
  )
  expect(row.riwayat_jabatan).toMatchObject(riwayat_jabatan.map((one) => entry(one, 'lampiran_sk_jabatan')))
})

it('offers no change of what all offices have approved', async () => {
  const { filed } = await open('kwarcab')
  const [row] = filed()
  const show = async (status: string) => {
    Object.assign(row ?? {}, { turn: [], status })
    openApp('/detail-tpod-page', { id: `${row?.id}`, tab: 'pengajuan' })
    await screen.findByRole('tab', { name: 'Data Diri' })
  }
  await show('Ditolak Ka Dolvek')
  await screen.findByRole('button', { name: 'Edit Formulir' })
  await show('Disetujui Ka Dolvek')
  expect(screen.queryByRole('button', { name: 'Edit Formulir' })).toBeNull()
})

it('sends the files of an application again whose addresses have expired while it was changed', async () => {
  const { filed } = await open('kwarcab')
  const answer = fetch
  let hour = 1
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
    if (url.includes('/files/') && !url.endsWith(`?${hour}`)) return new Response('', { status: 403 })
    const response = await answer(url, init)
    const signed = (await response.clone().text()).replace(/(\/files\/[^"]+)"/g, `$1?${hour}"`)
    return url.includes('/files/') ? response : new Response(signed, response)
  })
  openApp('/approval-tpod-page')
  await tap('Pengajuan', 'tab')
  fireEvent.click((await screen.findAllByText(`${filed()[0]?.data.nama}`))[0] as HTMLElement)
  await tap('Edit Formulir')
  await isAt('Data Diri')
  hour++
  await next()
  await isAt('Pendidikan Umum')
})

it('goes on with an application that was left half-way, and without the courses for a board member', async () => {
  const { back, filed, requests } = await open('dewasa')
  const row = filed().find(({ isComplete }) => !isComplete)
  if (!row) throw new Error('All are finished')
  const count = filed().length
  const { pangkalan_id, anggota_id } = row.data
  // Not every back end tells the unit.
  row.data.pangkalan_id = null
  openApp('/form-pengajuan-penghargaan-page', `${row.id}`)
  await tap('Pejabat Kwartir', 'switch')
  await next()
  await screen.findByText('Pangkalan tidak boleh kosong')
  await choose('Gudep / Pangkalan', regionName(back.world.regionOf(pangkalan_id) as Region))
  await next()
  await isAt('Pendidikan Umum')
  await next()
  await isAt('Kevantrelan')
  await next()
  await screen.findByText('Pendidikan Kevantrelan tidak boleh kosong')
  await tap('Lewati Step Ini ?', 'switch')
  await next()
  await isAt('Riwayat Jabatan')
  expect(requests.filter((request) => request.includes('step-third'))).toEqual([])
  // What was sent before it was left out goes, too.
  const isLewati = async (entries: number) => {
    await tap('Lewati Step Ini ?', 'switch')
    if (entries) await addKevantrelan('2012')
    await next()
    await isAt('Riwayat Jabatan')
    expect(row.riwayat_kevantrelan).toHaveLength(entries)
  }
  await tap('3. Kevantrelan')
  await isLewati(1)
  await tap('3. Kevantrelan')
  await isLewati(0)
  await addJabatan()
  await next()
  await isAt('Riwayat Penghargaan')
  await addPenghargaan()
  await next()
  await isAt('Konfirmasi')
  await tap('Ajukan')
  await tap('Konfirmasi')
  await screen.findByText('Penghargaan berhasil diajukan')
  await tap('Tutup')
  expect(row).toMatchObject({
    isComplete: true,
    data: { is_mabi: 1, pangkalan_id, anggota_id },
    riwayat_kevantrelan: [],
  })
  expect(filed()).toHaveLength(count)

  // Nor does every back end tell who is a board member.
  row.data.is_mabi = null
  openApp('/form-pengajuan-penghargaan-page', `${row.id}`)
  expect((await screen.findByRole('switch', { name: 'Pejabat Kwartir' })).ariaChecked).toBe('true')
})

it('takes the member along with the unit, and keeps what was typed by hand', async () => {
  const { back } = await open('dewasa')
  openApp('/form-pengajuan-penghargaan-page')
  await choose('Nama Anggota', 'Dewi Anggraini')
  const alamat = () => screen.getByLabelText<HTMLInputElement>('Alamat').value
  const tempat = () => screen.getByLabelText<HTMLInputElement>('Tempat Lahir').value
  await waitFor(() => expect(alamat()).toBe(back.world.accountOf('dewasa')?.member?.alamat))
  await fill('Tempat Lahir', 'Garut')
  await choose('Kwarran', 'Cicendo')
  await waitFor(() => expect(alamat()).toBe(''))
  expect(tempat()).toBe('Garut')
  await tap('Tidak menemukan Gudep/Pangkalan ?', 'switch')
  await fill('Gudep / Pangkalan', 'Gudep Harapan')
  await fill('Nama Anggota', 'Mbah Karto')
  expect(screen.queryByRole('combobox', { name: 'Nama Anggota' })).toBeNull()
})

it('is decided by one office after the other, and all at once after a question that says how many', async () => {
  const { rows, requests, back } = await open('dewan.kwarcab')
  const waiting = rows.filter(({ turn }) => turn.includes(2))
  const { roles } = back.world.accountOf('dewan.kwarcab') ?? {}
  roles?.push({ ...roles[0], name: 'Ka Kwarcab' } as (typeof roles)[number])
  expect(waiting).toHaveLength(25)
  openApp('/approval-tpod-page')
  await tap('Setujui Semua')
  await screen.findByText(/menyetujui 25 pengajuan/)
  await tap('Setujui')
  await screen.findByText('Berhasil menyetujui semua data')
  expect(new Set(waiting.map(({ turn: [place] }) => place))).toEqual(new Set([3, 4]))
  expect(requests.filter((request) => request.includes('approval'))).toHaveLength(1)
  // Some wait for the next office now, which the same person holds.
  await screen.findByRole('button', { name: 'Setujui Semua' })

  const { rows: others } = await open('ka.kwarran')
  const row = others.find(({ turn }) => turn[0] === 1)
  openApp('/detail-tpod-page', `${row?.id}`)
  await tap('Tolak')
  await tap('Tolak')
  await screen.findByText('Berhasil menolak data ini')
  expect(row).toMatchObject({ turn: [], status: 'Ditolak Ka Kwarran' })
  openApp('/riwayat-status-tpod', `${row?.id}`)
  await screen.findByText('Ditolak Ka Kwarran')

  await open('budi')
  openApp('/detail-tpod-page', `${row?.id}`)
  await screen.findByText('Anda tidak memiliki akses')
  openApp('/form-pengajuan-penghargaan-page', `${row?.id}`)
  await screen.findByText(/tidak mempunyai akses/)
})

it('counts an approval without an answer for no other office of the same person', async () => {
  const { rows, back } = await open('dewan.kwarcab')
  back.world.accountOf('dewan.kwarcab')?.roles.push(officeRole('Ka Kwarcab'))
  await signInAs('dewan.kwarcab@mervosa.test')
  const waiting = rows.filter(({ turn }) => turn[0] === 2)
  const isGone = (name: string) => waitFor(() => expect(screen.queryByRole('button', { name })).toBeNull())
  const [first] = waiting
  openApp('/detail-tpod-page', `${first?.id}`)
  const hear = loseAnswers('tpod/approval/')
  await tap('Setujui')
  await screen.findByText(/^Koneksi terputus/)
  hear()
  await tap('Setujui')
  await screen.findByText(/^Data sudah berubah, mungkin oleh keputusan Anda sendiri/)
  await isGone('Setujui')
  expect(first?.turn).toEqual([3])

  for (const row of waiting) row.turn = [2]
  openApp('/approval-tpod-page')
  loseAnswers('tpod/approval-multiple')
  await tap('Setujui Semua')
  await tap('Setujui')
  await screen.findByText(/^Koneksi terputus/)
  await isGone('Setujui Semua')
  expect(new Set(waiting.map(({ turn: [place] }) => place))).toEqual(new Set([3]))
})

it('approves with all others none that was corrected meanwhile', async () => {
  const { rows } = await open('dewan.kwarcab')
  const waiting = rows.filter(({ turn }) => turn[0] === 2)
  const [corrected, ...others] = waiting
  openApp('/approval-tpod-page')
  await tap('Setujui Semua')
  Object.assign(corrected?.data ?? {}, { nama: 'Orang Lain' })
  await tap('Setujui')
  await screen.findByText('1 di antaranya sudah berubah, dan tidak ikut dikirim')
  await waitFor(() => expect(others.filter(({ turn }) => turn[0] === 2)).toEqual([]))
  expect(corrected?.turn).toEqual([2])
})

it('takes the number of the charter from those who may give it', async () => {
  const { rows } = await open('nasional')
  const row = rows.find(({ turn, status }) => !turn.length && status.startsWith('Disetujui'))
  openApp('/detail-tpod-page', `${row?.id}`)
  await tap('Simpan Nomor Piagam')
  await screen.findByText('Nomor tidak boleh kosong')
  await fill('Input Nomor Piagam', 'PGM/2026/7')
  await tap('Simpan Nomor Piagam')
  await screen.findByText('Berhasil menginput piagam')
  expect(row?.piagam).toBe('PGM/2026/7')
})

it('sends the form to somebody who is to fill it in, and never twice unseen', async () => {
  await open('dewasa')
  openApp('/formulir-tpod-page')
  await fill('Nama', 'Mbah Karto')
  await fill('No Whatsapp', '081200000001')
  await choose('Tanda Penghargaan', 'Lencana Melati')
  const hear = loseAnswers('pengajuan-formulir')
  await tap('Kirim')
  await screen.findByText(/Periksa dulu/)
  hear()
  Controllers.breakOff('dewasa')
  await signInAs('dewasa@mervosa.test')
  openApp('/formulir-tpod-page')
  await screen.findByText('Isian Anda dari sebelumnya ada di sini lagi. Periksa dulu apakah sudah terkirim')
  await tap('Kirim')
  await screen.findByText('Formulir berhasil dikirim')
})
