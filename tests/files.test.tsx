// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { EntriesField, type EntryKind, EntryList } from '@/components/forms/entry_list'
import { FileSlotsField, PhotoSlotsField } from '@/components/upload/file_slots_field'
import type { HeldFile } from '@/models/file_model'
import { withAddress } from '@/platform/files.web'
import * as picking from '@/platform/picking'
import { filesToSend, missingOf, withoutArrived } from '@/services/repository/download'
import { Field, Form } from '@/state/form'
import { called, fill, tap } from './app'
import { show } from './show'

// The real pickers never open here. A test that reaches chooseFile, chooseImages or shrinkImage
// sets the result itself through vi.mocked.
vi.mock('@/platform/picking')
// jsdom has no createObjectURL of its own. The address is built from the name alone, so two files
// of the same name share one address.
URL.createObjectURL = (file) => `blob:${(file as File).name}`

/**
 * The content is three bytes long, which is the size 3 that the sending test expects.
 */
const fileOf = (name: string) => withAddress(new File(['isi'], name))
/**
 * It has no name of its own, so what is shown and sent must come from the last part of the
 * address, decoded: Surat%20Tugas.pdf becomes "Surat Tugas.pdf". Several tests share this object,
 * and some depend on whether they pass it or a copy.
 */
const kept = { file: 'https://a.test/arsip/Surat%20Tugas.pdf' }
const names = (field: Field<HeldFile[]>) => field.value.map((file) => file.name)

it('holds kept and new files, as many as there may be', async () => {
  const field = new Field<HeldFile[]>('Lampiran', [kept])
  show(<FileSlotsField field={field} max={2} />)
  screen.getByText('Surat Tugas.pdf')
  vi.mocked(picking.chooseFile).mockResolvedValue(fileOf('baru.pdf'))
  fireEvent.click(screen.getByText('Pilih dokumen Anda'))
  // One kept and one new file fill both places of max 2, so the note takes the place of the
  // button.
  await screen.findByText('Maksimal file yang diunggah 2')
  expect(screen.queryByText('Pilih dokumen Anda')).toBeNull()
  await tap('Hapus Surat Tugas.pdf')
  expect(names(field)).toEqual(['baru.pdf'])
  await tap('Hapus baru.pdf')
  // Taking out the last file is enough to bring up the error; no form is submitted here.
  await screen.findByText('Lampiran tidak boleh kosong')
})

it('keeps certificates legible, and takes no more pictures than there may be', async () => {
  const field = new Field<HeldFile[]>('Galeri', [kept])
  const image = { uri: 'x', width: 9, height: 9 }
  // The kept file takes one of three places, so only two of these three pictures fit. The third is
  // dropped with a message instead of the whole choice being refused.
  vi.mocked(picking.chooseImages).mockResolvedValue([image, image, image])
  // An implementation makes a new File on each call; one resolved value would put the same file
  // into both places.
  vi.mocked(picking.shrinkImage).mockImplementation(async () => fileOf('foto.jpg'))
  show(<PhotoSlotsField field={field} max={3} isDocument />)
  await tap('Tambah Gambar')
  await tap('Galeri')
  await screen.findByText('Gambar yang di ambil maksimal 3')
  expect(field.value).toHaveLength(3)
  // These two numbers are what the field passes on with isDocument set, so changing them there
  // means changing them here.
  expect(picking.shrinkImage).toHaveBeenCalledWith(image, 1500, 80)
})

it('sends kept files again under their own names, or nothing at all', async () => {
  // The body of a Response can be read only once, so each call gets a new one.
  const answer = vi.fn(async () => new Response('isi'))
  vi.stubGlobal('fetch', answer)
  const picked = fileOf('baru.pdf')
  // The stored name wins over 8841 from the address, but it lacks an ending. That is taken from
  // the path, without the query: "Surat Tugas" becomes "Surat Tugas.pdf".
  const titled = { file: 'https://a.test/f/8841.pdf?sign=1', name: 'Surat Tugas' }
  expect((await filesToSend([titled]))[0]?.name).toBe('Surat Tugas.pdf')
  const sent = await filesToSend([kept, picked])
  expect(sent.map(({ name, size }) => [name, size])).toEqual([
    ['Surat Tugas.pdf', 3],
    ['baru.pdf', 3],
  ])
  // From here on fetch fails, yet the same kept object can still be sent, because its content was
  // loaded above.
  answer.mockRejectedValue(new Error('cut'))
  // The first time may have replaced it, though nobody said so.
  expect(await filesToSend([kept, picked])).toEqual(sent)
  // The spread makes a new object with the same address. It has to be loaded again, so what was
  // loaded belongs to the object and not to its address.
  const again = () => filesToSend([{ ...kept }, picked])
  // One file that cannot be loaded rejects the whole call, so the picked file does not go out
  // alone.
  await expect(again()).rejects.toThrow('Surat Tugas.pdf belum termuat')
  // A store of files speaks in pages of its own.
  answer.mockResolvedValue(new Response('<Error/>', { status: 503 }))
  // fetch resolves for a 503 too. Without a look at the status, the error page would be sent as
  // the content of the document.
  await expect(again()).rejects.toThrow('Surat Tugas.pdf belum termuat')
  // A 503 does not prove that a file is gone, so nothing is reported missing. The 404 below does
  // prove it.
  expect(await missingOf([{ ...kept }])).toEqual([])
  answer.mockImplementation(async () => new Response('<Error/>', { status: 404 }))
  await expect(again()).rejects.toThrow('Surat Tugas.pdf sudah tidak ada di server')
  expect(await missingOf([{ ...kept }, picked])).toEqual([kept])
})

it('keeps no file that was taken out again after a lost answer', async () => {
  // The stored baru.pdf answers with the same content as the picked one, while the other file
  // differs. This lets the new address be recognised as the file that was sent.
  vi.stubGlobal('fetch', async (address: string) => new Response(address.includes('baru') ? 'isi' : 'lama'))
  const lampiran = new Field<HeldFile[]>('Lampiran', [])
  const form = new Form({ lampiran })
  // form.fill inside the callback stands for the back end's latest list, and withoutArrived
  // settles which files of it are the person's own that have arrived.
  const renew = (lampiran: HeldFile[]) => form.renew(async () => form.fill({ lampiran }), withoutArrived)
  form.fill({ lampiran: [kept] })
  lampiran.set([kept, fileOf('baru.pdf')])
  // The back end does not list baru.pdf yet, so it stays in the field as an unsent addition.
  await renew([kept])
  lampiran.set([kept])
  // The upload did arrive after all, but the person has taken the file out meanwhile. It must not
  // come back as if someone else had added it.
  await renew([kept, { file: 'https://a.test/arsip/baru.pdf' }])
  expect(lampiran.value).toEqual([kept])
})

it('adds, changes and removes entries in their place, and keeps what was typed until it is complete', async () => {
  type Course = { nama: string; tempat: string }
  const kind: EntryKind<Course> = {
    title: 'Kursus',
    form: () => new Form<Course>({ nama: new Field('Nama', ''), tempat: new Field('Tempat', '') }),
    inputs: ({ fields }) => (
      <>
        <CustomTextField field={fields.nama} />
        <CustomTextField field={fields.tempat} />
      </>
    ),
    line: ({ nama, tempat }) => ({ title: nama, text: tempat }),
  }
  const first = { nama: 'Mahir Dasar', tempat: 'Malang' }
  const field = new Field<Course[]>('Riwayat', [first, { nama: 'Mahir Lanjutan', tempat: 'Solo' }])
  show(<EntriesField kind={kind} field={field} />)
  const choose = async (entry: string) => {
    // Each entry has a menu of its own; the first one belongs to the first entry.
    const [menu] = screen.getAllByRole('button', { name: called('Pilihan lain') })
    fireEvent.click(menu as HTMLElement)
    await tap(entry, 'menuitem')
  }
  await choose('Ubah')
  await fill('Tempat', '')
  await tap('Simpan')
  await screen.findByText('Tempat tidak boleh kosong')
  // toBe compares identity: a refused save leaves the very same object in the list, not an equal
  // copy.
  expect(field.value[0]).toBe(first)
  await fill('Tempat', 'Batu')
  await tap('Simpan')
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  // The changed entry stays in first place and is not moved to the end.
  expect(field.value.map(({ tempat }) => tempat)).toEqual(['Batu', 'Solo'])

  await choose('Hapus')
  await waitFor(() => expect(field.value).toHaveLength(1))
  await tap('Tambah Kursus')
  await fill('Nama', 'Kepala Regu')
  // Only the name has been typed. Escape has to ask first, and after "Tidak" the name must still
  // be there, since only Tempat is filled in before saving.
  fireEvent.keyDown(document, { key: 'Escape' })
  await screen.findByText('Keluar dari formulir?')
  await tap('Tidak')
  await fill('Tempat', 'Blitar')
  await tap('Simpan')
  await screen.findByText('Kepala Regu')
  screen.getByText('Blitar')
})

it('shows entries in a table whose columns have names, and what can be done only to those who may', async () => {
  type Award = { nama: string }
  const kind: EntryKind<Award> = {
    title: 'Penghargaan',
    editTitle: 'Tambah Penghargaan',
    heads: ['Riwayat', 'Bukti'],
    form: () => new Form<Award>({ nama: new Field('Nama', '') }),
    inputs: ({ fields }) => <CustomTextField field={fields.nama} />,
    // The proof fills the second column, and its button is named after the column and the title of
    // the entry.
    line: ({ nama }) => ({ title: nama, proof: kept }),
  }
  const heads = () => screen.getAllByRole('columnheader').map(({ textContent }) => textContent)
  const entries = [{ nama: 'Pancawarsa' }]
  // Without onSaved and onDeleted there is nothing to do with an entry, so the column "Aksi" is
  // left out.
  show(<EntryList kind={kind} entries={entries} />)
  expect(heads()).toEqual(['Riwayat', 'Bukti'])
  screen.getByRole('button', { name: 'Bukti Pancawarsa' })
  show(<EntryList kind={kind} entries={entries} onSaved={vi.fn()} onDeleted={vi.fn()} />)
  expect(heads()).toEqual(['Riwayat', 'Bukti', 'Aksi'])
  await tap('Pilihan lain')
  await tap('Ubah', 'menuitem')
  // The heading comes from editTitle, not from title.
  await screen.findByRole('heading', { name: 'Tambah Penghargaan' })
})
