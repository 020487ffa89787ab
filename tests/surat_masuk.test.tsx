// @vitest-environment jsdom
import { File } from 'node:buffer'
import { fireEvent, screen, waitFor } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { withAddress } from '@/platform/files.web'
import * as picking from '@/platform/picking'
import type { RouteName } from '@/utils/routes'
import { suratMasuk } from '../sandbox/data/surat_masuk'
import { choose, fill, openApp, pickDay, tap } from './app'
import { loseAnswers, openSandbox, signInAs } from './sandbox'

vi.mock('@/platform/picking')

/** Those of jsdom lose the names of files on their way. */
beforeEach(async () => {
  const form = await new Response(new URLSearchParams()).formData()
  vi.stubGlobal('FormData', form.constructor)
  vi.stubGlobal('File', File)
  URL.createObjectURL = (file) => `blob:${(file as unknown as File).name}`
})

const open = (name: RouteName, id: number) => openApp(name as '/detail-surat-masuk-page', `${id}`)
/** The next person takes the phone, once the last dialog is closed. */
async function as(uid: string) {
  await tap('Tutup')
  await signInAs(`${uid}@mervosa.test`)
}

async function openLetters(uid: string) {
  const sandbox = await openSandbox({ email: `${uid}@mervosa.test` })
  const { rows } = suratMasuk(sandbox.back.world)
  /** The first one that stands there. */
  const at = (posisi?: string) => rows.find((row) => row.posisi === posisi) as (typeof rows)[0]
  return { ...sandbox, rows, at }
}
async function attach(name: string) {
  vi.mocked(picking.chooseFile).mockResolvedValue(withAddress(new File(['isi'], name) as never))
  const found = await screen.findAllByText('Pilih dokumen Anda')
  fireEvent.click(found.at(-1) as HTMLElement)
  await tap('File')
  await screen.findByText(name)
}

it('registers a letter once with its documents, also where the answer was lost', async () => {
  const { rows } = await openLetters('tu.kwarda')
  const count = rows.length
  openApp('/add-surat-masuk-page')
  await tap('Kirim')
  await screen.findByText('Asal Surat tidak boleh kosong')
  screen.getByText('Pilih lampiran/dokumen terlebih dahulu!')

  await fill('Asal Surat', 'Dinas Sosial')
  await fill('Perihal', 'Undangan Bakti Desa')
  await fill('Nomor WhatsApp', '0812-3')
  await pickDay('Tanggal Surat', '2026-12-01')
  await pickDay('Tanggal Surat Masuk', '2026-12-03')
  await choose('Sifat Surat', 'Rutin')
  for (const name of ['undangan.pdf', 'denah.png', 'rincian.docx']) await attach(name)
  const answerAgain = loseAnswers('surat-masuk/create')
  await tap('Kirim')
  await tap('Ya')
  await screen.findByText(/^Koneksi terputus/)
  answerAgain()
  await tap('Kirim')
  await tap('Ya')
  await screen.findByText('Berhasil Mengirim Surat Masuk')

  expect(rows.length).toBe(count + 1)
  expect(rows[0]).toMatchObject({ asal: 'Dinas Sosial', tanggal: '2026-12-01', sifat: 13, posisi: 'Tata Usaha Kwarda' })
  expect(rows[0]?.lampiran.map(({ filename }) => filename)).toEqual(['undangan.pdf', 'denah.png', 'rincian.docx'])
})

it('goes from the clerk to the chair, each with a note and a choice of their own', async () => {
  const { at, back } = await openLetters('tu.kwarda')
  const letter = at('Tata Usaha Kwarda')
  open('/detail-surat-masuk-page', letter.id)
  await tap('Simpan dan Teruskan')
  await screen.findByText('Catatan harus diisi')
  await fill('Catatan', 'Mohon arahan')
  await tap('Simpan dan Teruskan')
  await fill('Nomor Agenda', '77')
  await tap('Simpan')
  await tap('Ya')
  await screen.findByText('No agenda surat Berhasil di simpan')
  expect(letter).toMatchObject({ posisi: 'Kepala Sekretariat Kwarda', agenda: '77' })

  await as('kepala.kwarda')
  open('/detail-surat-masuk-page', letter.id)
  await screen.findByText('Mohon arahan')
  await fill('Catatan', 'Untuk Waka')
  await tap('Simpan dan Teruskan')
  await tap('Ya')
  await screen.findByText('Tujuan Surat tidak boleh kosong')
  expect(letter.posisi).toBe('Kepala Sekretariat Kwarda')
  await tap('Ditujukan kepada')
  await tap('Pimpinan')
  await tap('Waka/Kapus Kwarda', 'checkbox')
  await tap('Simpan')
  await waitFor(() => expect(letter.ditujukan.length).toBe(1))
  await tap('Simpan dan Teruskan')
  await tap('Ya')
  await screen.findByText('Surat Berhasil dikirim')

  await as('sekretaris.kwarda')
  openApp('/surat-masuk-page')
  fireEvent.click((await screen.findAllByText(letter.perihal))[0] as HTMLElement)
  await tap('Disposisi')
  await tap('Bendahara Kwarda', 'checkbox')
  await tap('Simpan')
  await fill('Catatan', 'Siapkan anggaran')
  await tap('Simpan dan Teruskan')
  await tap('Ya')
  await screen.findByText('Surat Berhasil dikirim')
  expect(letter.posisi).toBe('Ka Kwarda')

  await as('ka.kwarda')
  open('/detail-surat-masuk-page', letter.id)
  await screen.findByText('Siapkan anggaran')
  await fill('Catatan', 'Hadir')
  await tap('Simpan dan Teruskan')
  await tap('Ya')
  await screen.findByText('Surat Berhasil dikirim')
  expect(letter.posisi).toBeUndefined()
  await tap('Tutup')
  await tap('Riwayat')
  for (const name of ['Yayan Suryana', 'Oman Rohman', 'Ujang Kosasih', 'Asep Sunandar'])
    expect((await screen.findAllByText(new RegExp(name))).length).toBeGreaterThan(0)

  const waka = back.world.accountOf('waka.kwarda')
  expect(waka && back.world.noticesOf(waka)[0]?.key).toBe(`${letter.id}`)
})
