// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { session } from '@/controllers/user_controller'
import { withAddress } from '@/platform/files.web'
import * as picking from '@/platform/picking'
import { ofMember } from '../sandbox/data/anggota'
import { garuda } from '../sandbox/data/garuda'
import { officeRole } from '../sandbox/data/people'
import { openApp, tap } from './app'
import { breakDown, loseAnswers, openSandbox, signInAs } from './sandbox'

vi.mock('@/platform/picking')

async function openApplicant() {
  const sandbox = await openSandbox({ email: 'siap@mervosa.test' })
  // The profile was loaded before the member went on to the next section.
  Object.assign(session().user ?? {}, { golVantrel: 'Siaga' })
  const { world } = sandbox.back
  // Reads the rows anew at each call, so it shows what the sandbox holds for this member at that
  // moment.
  const sent = () => ofMember(garuda(world).rows, world.accountOf('siap')?.member?.id)
  return { ...sandbox, sent }
}
async function pick(name: string) {
  // jsdom does not implement URL.createObjectURL, so one is put in place before the file is made.
  // The mocked chooseFile then returns this file until the next pick.
  URL.createObjectURL = () => `blob:${name}`
  vi.mocked(picking.chooseFile).mockResolvedValue(withAddress(new File(['isi'], name)))
  fireEvent.click(await screen.findByText('Pilih dokumen Anda'))
  // Waits for the name on screen, so that the next pick cannot overtake this one.
  await screen.findByText(name)
}
async function submit() {
  await tap('Ajukan')
  await tap('Ya')
}
async function agree() {
  fireEvent.click(await screen.findByRole('checkbox', { name: /Saya telah membaca/ }))
  await tap('Selanjutnya')
}

it('sends one application, also when the answer to the first try was lost, and changes it with all its files', async () => {
  const { back, sent } = await openApplicant()
  openApp('/form-pengajuan-garuda-page')
  await agree()
  await tap('Lewati bagian ini', 'checkbox')
  await tap('Selanjutnya')
  // Picks five of the six files needed, so that the save names number 6 as the missing one. The
  // sixth then has its ending in capitals, which has to be accepted too.
  for (let number = 1; number < 6; number++) await pick(`karya ${number}.pdf`)
  expect(screen.queryByText(/tidak boleh kosong/)).toBeNull()
  await tap('Ajukan')
  await screen.findByText('Lampiran Hasta Karya ke 6 tidak boleh kosong')
  await pick('karya 6.JPG')
  const hear = loseAnswers('create-pengajuan')
  await submit()
  await screen.findByText(/Koneksi terputus/)
  hear()
  await submit()
  await screen.findByText('Vantrel Garuda berhasil diajukan')
  // An array in toMatchObject must also agree in length, so this proves that the repeated save
  // made no second application. The skipped section leaves kegiatan empty.
  expect(sent()).toMatchObject([{ status: 'diterima', kegiatan: [], hasta: { length: 6 } }])
  await tap('Tutup')

  // An upload has broken off.
  sent()[0]?.hasta.push({ id: 7, name: 'karya 7.pdf', file: '' })
  // The application now lists seven works, the last without a file. The save further down has to
  // bring it back to six.
  openApp('/form-pengajuan-garuda-page')
  await agree()
  await pick('kemah.pdf')
  await tap('Selanjutnya')
  await screen.findByText('karya 1.pdf')
  // The lost try has left its files behind, too.
  const kept = [...back.uploads.keys()].findLast((key) => key.includes('karya 1')) ?? ''
  // The file is taken out of the store and kept, to be put back after the failed save. While it is
  // missing, the whole change has to be refused: kemah.pdf is not taken over alone, and kegiatan
  // stays empty.
  const file = back.uploads.get(kept)
  back.uploads.delete(kept)
  await submit()
  await screen.findByText(/karya 1.pdf sudah tidak ada/)
  expect(sent()).toMatchObject([{ kegiatan: [] }])
  await tap('Tutup')
  back.uploads.set(kept, file as never)
  await submit()
  await waitFor(() => expect(sent()).toMatchObject([{ kegiatan: [{ name: 'kemah.pdf' }], hasta: { length: 6 } }]))
  await tap('Tutup')

  openApp('/form-pengajuan-garuda-page')
  await agree()
  await tap('Selanjutnya')
  await screen.findByText('karya 1.pdf')
  // The approval comes while the form is already open, so the refusal can only show once it is
  // sent.
  for (const application of sent()) application.status = 'disetujui'
  await submit()
  await screen.findByText('Pengajuan ini sudah disetujui')
  await tap('Tutup')

  // An approved one is not changed into that for the next section.
  openApp('/form-pengajuan-garuda-page')
  await agree()
  await screen.findByText('Pilih dokumen Anda')
  expect(screen.queryByText('kemah.pdf')).toBeNull()
})

it('opens no new form while it is not known whether there is an application', async () => {
  const { back } = await openApplicant()
  openApp('/form-pengajuan-garuda-page')
  await screen.findByText('Syarat Penggalang Garuda')
  // The form has opened normally before, so what is checked is the breakdown alone. It has to end
  // in an error with a button to retry, since an empty form would invite a second application.
  await breakDown(back)
  openApp('/form-pengajuan-garuda-page')
  await screen.findByText('Server sedang bermasalah')
  expect(screen.queryByText('Syarat Penggalang Garuda')).toBeNull()
  back.switches.failure = 'none'
  await tap('Coba lagi')
  await screen.findByText('Syarat Penggalang Garuda')
})

it('lists those of a whole branch for who speaks for it, whatever else that person may look after', async () => {
  const { back, requests } = await openSandbox({ email: '' })
  // The role is added while nobody is signed in, so that signing in already finds it. The request
  // must then name the number of the branch alone and leave the fields for province, district and
  // unit empty.
  back.world.accountOf('gudep')?.roles.push(officeRole('Ka Dewan Kehormatan Kwarcab'))
  await signInAs('gudep@mervosa.test')
  openApp('/vantrel-garuda')
  await screen.findByText('3 Anggota')
  const asked = requests.filter((request) => request.includes('list-pengajuan'))
  expect(asked.at(-1)).toMatch(/id_provinsi=&id_kabupaten=\d+&id_kecamatan=&id_sekolah=$/)
})

it('narrows the applications for a branch, and takes one from the list of its unit with a decision', async () => {
  const { requests } = await openSandbox({ email: 'kwarcab@mervosa.test' })
  openApp('/vantrel-garuda')
  await screen.findByText('11 Anggota')
  await tap('Saring')
  await tap('Golongan', 'combobox')
  await tap('Penegak', 'option')
  await tap('Simpan')
  await screen.findByText('Arif Ramadhan')
  // Waits for someone to disappear as well, because the name found before could also stand in the
  // unfiltered list.
  await waitFor(() => expect(screen.queryByText('Pandu Wicaksono')).toBeNull())
  expect(requests.at(-1)).toMatch(/golongan=penegak&.*&status=diajukan&id_provinsi=&id_kabupaten=\d+&id_kecamatan=&/)
  await tap('Reset')
  await screen.findByText('11 Anggota')

  const { back } = await openSandbox({ email: 'gudep@mervosa.test' })
  const { rows, add } = garuda(back.world)
  const waiting = rows.find(({ member }) => member.nama === 'Rani Nasution')
  // Of hers, the back end gives the one that was approved in her last section.
  if (waiting) add({ ...waiting, status: 'disetujui' })
  // She now has two rows, a waiting one and an approved one, but the page still counts three
  // members.
  openApp('/vantrel-garuda')
  await screen.findByText('3 Anggota')
  await tap(/^Rani Nasution/)
  await tap('Tolak')
  // The first tap asks for confirmation, the second gives it. The decision has to reach the
  // waiting application, so that she moves to the other tab in spite of her approved one.
  await tap('Tolak')
  await screen.findByText('Vantrel Garuda Berhasil Ditolak')
  await tap('Tutup')
  await waitFor(() => expect(screen.queryByRole('button', { name: /^Rani Nasution/ })).toBeNull())
  await tap('Ditolak', 'tab')
  await screen.findByRole('button', { name: /^Rani Nasution/ })
})
