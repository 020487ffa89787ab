// @vitest-environment jsdom
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { session } from '@/controllers/user_controller'
import { type Anggota, proposalOf, type Uraian } from '@/modules/menu_vantrel/zemka/models/proposal'
import { withAddress } from '@/platform/files.web'
import * as picking from '@/platform/picking'
import { Controllers } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { pengajuan } from '../sandbox/data/zemka'
import type { Account } from '../sandbox/world'
import { choose, fill, openApp, pickDay, tap } from './app'
import { breakDown, failAt, loseAnswers, openSandboxAs, signInAs } from './sandbox'

vi.mock('@/platform/picking')

async function openZemka(uid: string) {
  const sandbox = await openSandboxAs(uid)
  const { world } = sandbox.back
  const person = (name: string) => world.accountOf(name) as Account
  return { ...sandbox, world, person, rows: pengajuan(world).rows }
}
async function pick(name: string) {
  URL.createObjectURL = () => `blob:${name}`
  vi.mocked(picking.chooseFile).mockResolvedValue(withAddress(new File(['isi'], name)))
  const boxes = await screen.findAllByText('Pilih dokumen Anda')
  fireEvent.click(boxes.at(-1) as HTMLElement)
  if (screen.queryByRole('button', { name: 'Kamera' })) await tap('File')
  await screen.findByText(name)
}
const writtenIn = (label: string) => (screen.getByLabelText(label) as HTMLInputElement).value
const agree = () => tap(/^Dengan mengisi/, 'checkbox')
const send = async () => {
  await tap('Simpan')
  await tap('Ajukan')
}

it('sends nothing that the form no longer shows', () => {
  const file = withAddressOf('bukti.pdf')
  const award = { id: 5, name: 'Pancawarsa II', is_syarat_file: true } as Anggota['penghargaan']
  const isian = {
    penghargaan: award,
    lampiran: [file],
    is_mabi: true,
    nik: ' ',
    tanggal_lahir: new Date(1980, 4, 7),
    tanggal_lantik: new Date(2001, 0, 2),
    golongan: 'Penegak',
    jabatan: 'Pembina',
    jabatan_diluar: 'Guru',
    menikah: true,
    nama_pasangan: 'Ratna',
    usia_nikah: '26',
    email: 'a@b.id',
    nama_ayah: 'Slamet',
    nama_ibu: 'Endah',
    tautan_pendukung: '',
    file_pendukung: [],
    ...Object.fromEntries(
      ['pendidikan', 'kevantrelan', 'kursus', 'tku', 'tkk', 'penghargaans'].map((key) => [key, []]),
    ),
    jabatans: [{ jabatan: { id: '5', name: 'Pembina' }, tempat: 'Garut', sk: [file] }],
  } as unknown as Anggota & Uraian
  const asal = { isMuda: false, master_id: 'a', master_kwartir_id: 'b', pangkalan_id: 1, kwartir: { kwarda: '91089' } }

  const adult = { is_mabi: true, jabatan: 'Pembina', usia_nikah: 26, nama_ayah: '', lampiran: file, kwarda_id: 91089 }
  expect(proposalOf(isian, asal)).toMatchObject(adult)
  const other = { ...isian, menikah: false, penghargaan: { ...award, is_syarat_file: false } as never }
  const sent = JSON.parse(JSON.stringify(proposalOf(other, asal)))
  expect(sent).toMatchObject({ nama_pasangan: '', lampiran: '-', tanggal_lahir: '1980-05-07' })
  for (const key of ['usia_nikah', 'nik', 'kwarcab_id', 'gudep_id', 'anggota_id', 'file_pendukung', 'tautan_pendukung'])
    expect(sent).not.toHaveProperty(key)
  expect(Object.keys(sent.riwayat_jabatans[0])).not.toContain('sk_path')
  const young = {
    is_mabi: false,
    jabatan: 'Penegak',
    jabatan_diluar: '',
    email: '',
    nama_pasangan: '',
    nama_ibu: 'Endah',
  }
  expect(proposalOf(isian, { ...asal, isMuda: true })).toMatchObject({ ...young, tanggal_lantik: undefined })
})
const withAddressOf = (name: string) => Object.assign(new File(['isi'], name), { uri: name })

it('proposes a member by the number, once, and with nobody else’s data', async () => {
  const { person, rows, requests } = await openZemka('kwarcab')
  const [member, adult] = [person('pengikut').member, person('dewasa').member]
  openApp('/zemka-main')
  await tap('Ajukan Anggota')
  await tap('Anggota Muda')
  await screen.findByText('Data Diri')
  await fill('Nama Ibu', 'Endah')
  await fill('Nomor Tanda Anggota', `${adult?.nta}`)
  await screen.findAllByText(/^NTA yang dimasukan adalah milik anggota dewasa/)
  await tap('Tutup')
  expect(writtenIn('Nama')).toBe('')
  for (const part of [3, 8, 12]) await fill('Nomor Tanda Anggota', `${member?.nta.slice(0, part)}`)
  await waitFor(() => expect(writtenIn('Nama')).toBe(member?.nama))
  expect(requests.filter((path) => path.includes('get-anggota-detail'))).toHaveLength(2)
  // The register knows neither: they can be filled in, and what it knows cannot be changed.
  await fill('Alamat', 'Jl. Melur 3')
  await fill('Golongan Keanggotaan', 'Penggalang')
  await choose('Golongan Darah', 'AB')
  expect((screen.getByLabelText('Nama') as HTMLInputElement).readOnly).toBe(true)

  await choose('Tanda Penghargaan', 'Karya Bakti')
  await screen.findByText('• Ikut serta dalam tiga kegiatan karya bakti')
  await fill('Nama Ayah', 'Slamet')
  await fill('Kewarganegaraan', 'Indonesia')
  await choose('Tingkatan', 'Kwarran')
  await choose('Kwarran', 'Coblong')
  await fill('Syarat yang Telah Dipenuhi', 'Semua')
  await fill('Uraian Perbuatan', 'Rajin')
  await agree()
  await tap('Simpan')
  await screen.findByText('Sertifikat Karya Bakti wajib diisi')
  const [certificate] = screen.getAllByText('Pilih dokumen Anda')
  vi.mocked(picking.chooseFile).mockResolvedValue(withAddress(new File(['isi'], 'piagam.pdf')))
  fireEvent.click(certificate as HTMLElement)
  await tap('File')
  await screen.findByText('piagam.pdf')

  await tap(/^Tambah Tanda Kecakapan Khusus/)
  await tap('Simpan')
  await screen.findByText('Bukti Tidak Boleh Kosong')
  await choose('Tingkat', 'Madya')
  await choose('Jenis', 'Berkemah')
  await pickDay('Tanggal Terima', '2024-03-04')
  await pick('tkk.pdf')
  await tap('Simpan')
  await screen.findByText('Berkemah • 04 Mar 2024')

  const count = rows.length
  const hear = loseAnswers('pengajuan/create')
  await send()
  await screen.findByText(/^Koneksi terputus/)
  hear()
  await send()
  await screen.findByText('Berhasil Kirim')
  expect(rows).toHaveLength(count + 1)
  expect(rows[0]).toMatchObject({
    member,
    nta: member?.nta,
    body: { name: 'Kwarran Coblong' },
    from: { level: 'kwarcab' },
    detail: { nama_ibu: 'Endah', alamat: 'Jl. Melur 3', tkk: [{ jenis: { name: 'Berkemah' } }] },
  })
  await tap('Tutup')
  await screen.findByText(`${member?.nama}`)
})

it('leads a member without a proposal to the own form, but not where the question failed', async () => {
  const { back, world, person, rows } = await openZemka('baru')
  const ask = fetch
  vi.stubGlobal('fetch', (url: string, init?: RequestInit) => {
    if (url.includes('by-anggota-id'))
      return Promise.resolve(Response.json({ meta: { message: 'Rusak' } }, { status: 500 }))
    return ask(url, init)
  })
  openApp('/zemka-main')
  await screen.findByText('Rusak')
  expect(location.pathname).toBe('/zemka-main')
  vi.stubGlobal('fetch', ask)
  // Not every profile tells by which id the bodies above the unit go.
  Object.assign(session().user ?? {}, { propinsi_sekolah_id: 'null' })
  await tap('Coba lagi')
  await waitFor(() => expect(writtenIn('Nama')).toBe('Sari Lestari'))
  expect(screen.getByLabelText('Gudep/Basis').getAttribute('aria-disabled')).toBe('true')
  await choose('Tanda Penghargaan', 'Wiratama Muda')
  for (const label of ['Nama Ayah', 'Nama Ibu', 'Kewarganegaraan', 'Syarat yang Telah Dipenuhi', 'Uraian Perbuatan'])
    await fill(label, 'Ada')
  await agree()
  await breakDown(back)
  await send()
  await screen.findByText('Server sedang bermasalah')
  await tap('Tutup')
  back.switches.failure = 'none'
  await send()
  await screen.findByText('Berhasil Kirim')
  await tap('Tutup')
  await screen.findByText('Pengajuan dibuat')
  const { member } = person('baru')
  const kwarda_id = member && world.regionAt('kwarda', member.body)?.sekolahId
  expect(rows[0]).toMatchObject({ member, body: { level: 'pangkalan' }, detail: { kwarda_id } })
  // Nobody gets a second form by its address.
  openApp('/submit-member-form')
  await screen.findByText('Sudah Diajukan')
})

it('comes back with the own number, whatever was written before the session ended', async () => {
  const { person } = await openZemka('baru')
  const open = async () => {
    openApp('/submit-member-form')
    await waitFor(() => expect(writtenIn('Nama')).toBe('Sari Lestari'))
  }
  await open()
  await fill('Uraian Perbuatan', 'Rajin')
  Controllers.breakOff('baru')
  await signInAs('baru@mervosa.test')
  await open()
  expect(writtenIn('Nomor Tanda Anggota')).toBe(person('baru').member?.nta)
  expect(writtenIn('Uraian Perbuatan')).toBe('Rajin')
})

it.each([
  ['also where the register is in trouble', false],
  ['unless an officer has sent one meanwhile', true],
])('takes the own proposal, %s', async (_, isProposed) => {
  const { person, rows, world } = await openZemka('baru')
  failAt('get-anggota-detail')
  openApp('/submit-member-form')
  await screen.findByText('Server sedang bermasalah')
  await agree()
  await tap('Simpan')
  await screen.findByText('Nama tidak boleh kosong')
  await choose('Tanda Penghargaan', 'Wiratama Muda')
  await choose('Jenis Kelamin', 'Putri')
  await choose('Agama', 'Islam')
  await choose('Golongan Darah', 'AB')
  await pickDay('Tanggal Lahir', '2010-01-02')
  const born = ['Nama', 'Tempat Lahir', 'Golongan Keanggotaan', 'No Whatsapp', 'Alamat', 'Nama Ayah', 'Nama Ibu']
  for (const label of [...born, 'Kewarganegaraan', 'Syarat yang Telah Dipenuhi', 'Uraian Perbuatan'])
    await fill(label, 'Ada')
  const { member } = person('baru')
  if (isProposed) pengajuan(world).add({ ...(rows[0] as (typeof rows)[number]), member })
  const count = rows.length
  await send()
  await screen.findByText(isProposed ? 'Anda sudah diajukan' : 'Berhasil Kirim')
  expect(rows[0]?.member).toBe(member)
  expect(rows).toHaveLength(isProposed ? count : count + 1)
  await tap('Tutup')
  await screen.findByText('Sudah Diajukan')
})

it('tells members nothing about others, and takes a number that the register refuses for an unknown one', async () => {
  const { person } = await openZemka('baru')
  Object.assign(person('baru').member ?? {}, { nta: '' })
  openApp('/submit-member-form')
  await screen.findByText('Data Diri')
  await fill('Nomor Tanda Anggota', `${person('budi').member?.nta}`)
  await screen.findByText('Data NTA tidak ditemukan')
  expect(writtenIn('Nama')).toBe('')

  loseAnswers('get-anggota-detail', () => Response.json({ meta: { message: 'Unauthorized' } }, { status: 401 }))
  await fill('Nomor Tanda Anggota', '09.01')
  await waitFor(() => expect(screen.queryByText('Data NTA tidak ditemukan')).toBeNull())
  await screen.findByText('Data NTA tidak ditemukan')
})

it('keeps the telephone number that somebody wrote, unless it belongs to another member', async () => {
  const { person } = await openZemka('kwarcab')
  const [first, second] = [person('pengikut').member, person('baru').member]
  const look = async (nta = '') => {
    await fill('Nomor Tanda Anggota', nta)
    fireEvent.submit(screen.getByLabelText('Nomor Tanda Anggota'))
    await waitFor(() => expect(screen.queryByText('Memeriksa data NTA...')).toBeNull())
  }
  openApp('/submit-member-form', 'muda')
  await screen.findByText('Data Diri')
  await fill('No Whatsapp', '081')
  await look(first?.nta)
  await waitFor(() => expect(writtenIn('Nama')).toBe(first?.nama))
  expect(writtenIn('No Whatsapp')).toBe('081')
  const answers = failAt('get-anggota-detail')
  await look(second?.nta)
  await screen.findByText('Server sedang bermasalah')
  expect(writtenIn('No Whatsapp')).toBe('081')
  answers()
  await tap('Coba lagi')
  await waitFor(() => expect(writtenIn('Nama')).toBe(second?.nama))
  expect(writtenIn('No Whatsapp')).toBe(second?.noHp)
})

it('lets a headquarters begin with the period, and its members wait until then', async () => {
  const { world, person } = await openZemka('kwarcab.semarang')
  const { body } = person('kwarcab.semarang').member ?? {}
  const waiting = world.accounts.find(({ member }) => member?.body.parent?.parent === body && !member?.isPengurus)
  openApp('/zemka-main')
  await screen.findByText('Telah dibuka')
  await screen.findByText(/untuk semua kwarran di Kwarcab Kota Semarang akan dibuka/)
  await tap('Mulai')
  await screen.findByText('Konfirmasi')
  await tap('Mulai')
  await screen.findByText('Ajukan Anggota')

  await openZemka(`${waiting?.uid}`)
  openApp('/zemka-main')
  await screen.findByText('Belum Mulai')
  expect(screen.queryByRole('button', { name: 'Mulai' })).toBeNull()
})

async function openCheck(name: string) {
  await tap('Persetujuan', 'tab')
  await tap(new RegExp(`^${name}`))
  await tap('Selanjutnya')
  await tap('Selanjutnya')
}

it('takes a verdict once, with its note, and only when all requirements are ticked', async () => {
  const { rows } = await openZemka('kwarcab')
  const [row] = rows
  openApp('/zemka-main')
  await openCheck(`${row?.nama}`)
  await tap('Selanjutnya')
  await tap('Setujui')
  await screen.findByText('Pastikan semua syarat sudah terpenuhi')
  await tap('Tolak')
  await screen.findByText('Pertimbangan wajib diisi')
  await fill('Pertimbangan/Rekomendasi Dewan Kehormatan', 'Layak')
  // It outlives another look at the requirements.
  await tap('Tutup')
  await tap('Selanjutnya')
  const recover = failAt('/rejected')
  await tap('Tolak')
  await tap('Simpan')
  await screen.findByText('Server sedang bermasalah')
  await tap('Tutup')
  recover()
  expect(writtenIn('Pertimbangan/Rekomendasi Dewan Kehormatan')).toBe('Layak')
  const hear = loseAnswers('need-pertimbangan')
  await tap('Perlu Pertimbangan')
  await tap('Simpan')
  await screen.findByText(/^Koneksi terputus/)
  hear()
  await tap('Perlu Pertimbangan')
  await tap('Simpan')
  await screen.findByText(/^Data sudah berubah/)
  act(Nav.back)
  expect(row?.verdicts.kwarcab).toMatchObject({ word: 'need_pertimbangan', note: 'Layak' })

  // The list below knows of it; the next verdict is the last one.
  await screen.findByRole('img', { name: 'Perlu Pertimbangan' })
  await openCheck(`${row?.nama}`)
  for (const box of await screen.findAllByRole('checkbox')) fireEvent.click(box)
  await tap('Selanjutnya')
  await fill('Pertimbangan/Rekomendasi Dewan Kehormatan', 'Lengkap')
  await tap('Setujui')
  await tap('Simpan')
  await screen.findByText('Berhasil Disetujui')
  await tap('Tutup')
  await tap(new RegExp(`^${row?.nama}`))
  await screen.findByText('Penghargaan Disetujui')
  await tap('Selanjutnya')
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Selanjutnya' })).toBeNull())
})

it('sends no verdict on what somebody else of the council has decided meanwhile', async () => {
  const { rows, person, requests } = await openZemka('kwarcab')
  const [row] = rows
  openApp('/zemka-main')
  await openCheck(`${row?.nama}`)
  await tap('Selanjutnya')
  await fill('Pertimbangan/Rekomendasi Dewan Kehormatan', 'Kurang')
  Object.assign(row?.verdicts ?? {}, { kwarcab: { at: 1, word: 'approved', note: '', by: person('dewan.kwarcab') } })
  await tap('Tolak')
  await tap('Simpan')
  await screen.findByText('Data sudah berubah. Silakan periksa kembali')
  await screen.findByText('Pengajuan ini sudah diputuskan')
  expect(requests.filter((path) => path.includes('/rejected'))).toEqual([])
})

it('writes minutes only when nothing is open, whatever a filter hides, and sends them once', async () => {
  const { rows, world, person } = await openZemka('kwarcab')
  const near = rows.filter(({ body }) => world.isWithin(body, person('kwarcab').member?.body as never))
  // Many have the same name, and not all of them get an award.
  const rejected = { at: 1, word: 'rejected', note: '', by: person('kwarcab') } as const
  for (const row of near) row.nama = 'Siti'
  const namesake = { ...(near[0] as (typeof near)[number]), minutes: {}, verdicts: { kwarcab: rejected } }
  for (let count = 0; count < 10; count++) pengajuan(world).add(namesake)
  openApp('/berita-acara-zemka')
  await screen.findByText(/^Terdapat data pengajuan/)
  openApp('/zemka-main')
  await tap('Persetujuan', 'tab')
  await tap('Saring')
  await choose('Status', 'Memenuhi Syarat')
  await tap('Simpan')
  await waitFor(() => expect(screen.getByText('Belum di Verifikasi').previousSibling?.textContent).toBe('0'))
  await tap('Buat Berita Acara')
  await screen.findByText(/^Terdapat data pengajuan/)
  await tap('Tutup')
  await tap('Saring, aktif')
  await tap('Reset')
  await waitFor(() => expect(screen.getByText('Belum di Verifikasi').previousSibling?.textContent).not.toBe('0'))

  for (const row of near) row.verdicts.kwarcab ??= { at: 1, word: 'approved', note: '', by: person('kwarcab') }
  await tap('Saring')
  await choose('Status', 'Proses')
  await tap('Simpan')
  await screen.findByText('Belum ada data')
  await tap('Buat Berita Acara')
  await screen.findByText('PDF Berita Acara')
  await tap('Teruskan')
  await pick('berita acara.pdf')
  const upload = async () => {
    await tap('Selanjutnya')
    const dialog = await screen.findByText('Apakah yakin ingin meneruskan tanda penghargaan?')
    fireEvent.click(within(dialog.parentElement?.parentElement?.parentElement as HTMLElement).getByText('Teruskan'))
  }
  const hear = loseAnswers('upload-berita-acara')
  await upload()
  await screen.findByText(/^Koneksi terputus/)
  hear()
  const signed = near[0]?.minutes.kwarcab
  expect(signed).toBeTruthy()
  await upload()
  await screen.findByText('Berhasil Kirim Berita Acara')
  expect(near.every(({ minutes }) => minutes.kwarcab)).toBe(true)
  expect(near[0]?.minutes.kwarcab).toBe(signed)
})

it('asks in the name of the headquarters for whom somebody works, and shuts out everybody else', async () => {
  const { requests, person } = await openZemka('aplikasi')
  const unit = person('gudep').member?.body
  Object.assign(person('aplikasi').member ?? {}, { body: unit })
  openApp('/zemka-main')
  await screen.findByText('Ajukan Anggota')
  await waitFor(() => expect(requests.some((path) => /zemka\/pengajuan\?.*sekolah_id=91057$/.test(path))).toBe(true))

  await openZemka('gudep')
  for (const [page, arg] of [
    ['/data-chech-member', { id: '1', isCheck: true }],
    ['/submit-member-form', 'muda'],
    ['/berita-acara-zemka', undefined],
  ] as const) {
    openApp(page, arg as never)
    await screen.findByText(/^Mohon maaf Anda tidak mempunyai akses/)
  }
})
