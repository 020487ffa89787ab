// @vitest-environment jsdom

import { NavigationContainer } from '@react-navigation/native'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { type ReactElement, useState } from 'react'
import { View } from 'react-native'
import { expect, it, vi } from 'vitest'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomDropdownString } from '@/components/forms/custom_dropdown_string'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { TickRow } from '@/components/forms/tick_row'
import { AppText } from '@/components/label/app_text'
import { Wheel } from '@/components/loading/wheel'
import { FileSlotsField, PhotoSlotsField } from '@/components/upload/file_slots_field'
import { Carousel } from '@/components/widgets/carousel'
import { showCustomBottomSheet } from '@/components/widgets/custom_bottom_sheet'
import type { HeldFile } from '@/models/file_model'
import { createPageStack } from '@/platform/page_stack'
import { Field, Form } from '@/state/form'
import { runAction } from '@/state/run_action'
import { Ticks } from '@/state/ticks'
import { kelas } from '../sandbox/data/kelas'
import { sku } from '../sandbox/data/pencapaian'
import { fill, openApp } from './app'
import { openSandboxAs } from './sandbox'
import { show } from './show'

/**
 * A function and not a constant, since the focus moves and has to be read anew at each use.
 */
const focused = () => document.activeElement as HTMLElement
/**
 * Takes the label for the name and falls back to the text where there is none. A string must fit
 * the whole name, a pattern a part of it. It is repeated until it holds, because the focus may
 * move some time after the event that causes it.
 */
const expectFocus = (name: string | RegExp) =>
  waitFor(() =>
    expect(focused().getAttribute('aria-label') ?? focused().textContent).toEqual(
      typeof name === 'string' ? name : expect.stringMatching(name),
    ),
  )

/**
 * A stack with a single page, for components that are tried without the whole app but still need
 * navigation around them.
 */
const Stack = createPageStack<{ page: undefined }>()
const open = (content: ReactElement) =>
  show(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="page">{() => content}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  )

/** As with the enter key, which only what has the focus hears. */
async function press(name: string | RegExp, role = 'button') {
  // Of several matches the last in the document is taken, as an earlier one may belong to
  // something that lies below. The element gets the focus before the key, and the click is sent
  // separately because a key event made by hand does not cause one.
  const element = (await screen.findAllByRole(role, { name })).at(-1) as HTMLElement
  element.focus()
  fireEvent.keyDown(element, { key: 'Enter' })
  fireEvent.click(element)
}

// The title follows the heading of the page, as in 'Kelola Anggota | Mervosa'. On the profile the
// heading is the name of an account, and the title is then expected to be 'Mervosa' alone.
it('reads the heading of a page that opens, goes on at the row that was left, and keeps no names in the title', async () => {
  await openSandboxAs('gudep')
  openApp('/data-potensi-page')
  await press(/^Budi Santoso/)
  await expectFocus('Profil SKU & SKK')
  await waitFor(() => expect(document.title).toBe('Profil SKU & SKK | Mervosa'))
  await press('Kembali')
  // Going back must lead to the row that was pressed, not to the top of the list.
  await expectFocus(/^Budi Santoso/)
  await waitFor(() => expect(document.title).toBe('Kelola Anggota | Mervosa'))

  openApp('/profile-page')
  await screen.findByRole('heading', { name: '@gudep' })
  await waitFor(() => expect(document.title).toBe('Mervosa'))
})

it('comes back to what has opened a dialog, however many follow, and calls each by its heading', async () => {
  // The action resolves at once, so the message of success follows the question directly. The
  // focus therefore passes through two dialogs, and has to find the button from before the first
  // of them.
  const remove = () => runAction({ confirm: 'Hapus buku?', run: async () => {}, success: { message: 'Buku dihapus' } })
  open(<CustomButtonPrimary label="Hapus" onPressed={remove} />)
  await press('Hapus')
  await screen.findByRole('dialog', { name: 'Hapus buku?' })
  await press('Ya')
  await expectFocus('Buku dihapus')
  await press('Tutup')
  await expectFocus('Hapus')
})

/**
 * The form lives outside the component so that the test can report errors to it while the page is
 * shown.
 */
const form = new Form({ nama: new Field('Nama', ''), alamat: new Field('Alamat', '') })
/**
 * The button goes off only after isValid() has returned true, so a press with empty fields leaves
 * it on. This gives the test both cases: being led to a wrong field, and staying on a button that
 * has just gone off.
 */
function FormPage() {
  const [isOff, setOff] = useState(false)
  return (
    <>
      <CustomTextField field={form.fields.nama} />
      <CustomTextField field={form.fields.alamat} />
      <CustomButtonPrimary label="Simpan" enabled={!isOff} onPressed={() => form.isValid() && setOff(true)} />
    </>
  )
}

it('leads to the first wrong field, and leaves the focus on a button that goes off', async () => {
  open(<FormPage />)
  await press('Simpan')
  // Both fields are empty here, and the first of them has to get the focus.
  await expectFocus('Nama')
  // The errors come from outside of any event, as an answer of the server would, hence act. Both
  // fields are wrong again, and the order of the form decides.
  act(() => form.fail({ nama: ['Nama sudah ada'], alamat: ['Alamat tidak dikenal'] }))
  await expectFocus('Nama')

  await fill('Nama', 'Budi')
  await fill('Alamat', 'Bandung')
  await press('Simpan')
  const button = screen.getByRole('button', { name: 'Simpan' })
  await waitFor(() => expect(button.getAttribute('aria-disabled')).toBe('true'))
  // A button with the native disabled attribute cannot be focused, so the state may be told by
  // aria-disabled only. Otherwise those who use keys would lose their place after saving.
  expect(button.matches(':disabled')).toBe(false)
  expect(focused()).toBe(button)
})

it('opens a list at its chosen entry for those who use keys, and arrow keys move in it', async () => {
  const agama = new Field('Agama', 'Hindu')
  open(<CustomDropdownString field={agama} items={['Islam', 'Hindu', 'Buddha']} />)
  await press('Agama', 'combobox')
  await screen.findByRole('listbox', { name: 'Agama' })
  // 'Hindu' is the second of three entries, so a list that opened at its first one would fail
  // here.
  await expectFocus('Hindu')
  fireEvent.keyDown(focused(), { key: 'ArrowDown' })
  await expectFocus('Buddha')
  // Moving is not choosing: the focus is on 'Buddha' while the field still holds 'Hindu'. The
  // space key then takes the entry over and brings the focus back to the field.
  expect(agama.value).toBe('Hindu')
  fireEvent.keyDown(focused(), { key: ' ' })
  await expectFocus('Agama')
  expect(agama.value).toBe('Buddha')
})

it('says that a search has found nothing', async () => {
  await openSandboxAs('gudep')
  openApp('/data-potensi-page')
  await screen.findByRole('button', { name: /^Budi Santoso/ })
  await fill('Cari', 'Tidak ada orangnya')
  fireEvent.keyDown(screen.getByRole('searchbox'), { key: 'Enter' })
  // The result is looked for in the element with the role of status, which screen readers announce
  // without the focus going there.
  await waitFor(() => expect(screen.getByRole('status').textContent).toContain('Tidak Ada Data'))
})

it('names a decision by its row, and then leads to what became of that, never to the buttons of the next one', async () => {
  const { back } = await openSandboxAs('gudep')
  // The first row that is still undecided names the member whose approvals are opened, so there is
  // at least one button to press.
  const { member } = sku(back.world).rows.find(({ disetujui }) => !disetujui) ?? {}
  openApp('/approval-sku', `${member?.id}`)
  const [button] = await screen.findAllByRole('button', { name: /^Setujui, / })
  const name = button?.getAttribute('aria-label') ?? ''
  await press(name)
  const question = await screen.findByRole('dialog', { name: /menyetujui pencapaian SKU ini/ })
  // The description of the dialog is found through the id it refers to. The button's name has to
  // contain that text, so that question and button speak of the same thing.
  const about = document.getElementById(question.getAttribute('aria-describedby') ?? '')
  expect(name).toContain(about?.textContent)
  await press('Konfirmasi')
  await press('Tutup')
  // By then the date of the answer may still be on its way.
  await waitFor(() => expect(focused().parentElement?.textContent).toContain(about?.textContent))
})

/**
 * Each row is a group of its own with a text and a button, and its key is its text. Pressing
 * removes the row together with the button that has the focus, which is the case under test.
 */
function Rows() {
  const [rows, setRows] = useState(['Merah', 'Biru', 'Hijau'])
  return rows.map((row) => (
    <View key={row}>
      <AppText>{row}</AppText>
      <CustomButtonPrimary label={`Hapus ${row}`} onPressed={() => setRows(rows.filter((other) => other !== row))} />
    </View>
  ))
}

it('leaves the focus to the neighbour of a row that has gone, as a whole', async () => {
  open(<Rows />)
  await press('Hapus Biru')
  // The row after the removed one gets the focus, and its name is made of its text and its button.
  // When 'Hijau' goes as well there is nothing after it, so the focus turns to 'Merah' before it.
  await expectFocus('Hijau, Hapus Hijau')
  await press('Hapus Hijau')
  await expectFocus('Merah, Hapus Merah')
})

it('tells pictures apart by their numbers, also where one has gone', async () => {
  // Two of three places are taken, as 'satu' becomes { name: 'satu', file: '/satu.webp' }.
  // Removing the second leads to the first, and removing that leads to the button for choosing, as
  // no picture is left.
  const files = ['satu', 'dua'].map((name) => ({ name, file: `/${name}.webp` }))
  open(<PhotoSlotsField field={new Field<HeldFile[]>('Foto', files)} max={3} />)
  await press('Hapus gambar, Foto 2')
  await expectFocus('Gambar, Foto 1')
  await press('Hapus gambar, Foto 1')
  await expectFocus(/^Pilih gambar dari galeri Anda, Foto/)
})

it('names the menu of a member by its row, and tells what it has changed', async () => {
  const { back } = await openSandboxAs('gudep')
  openApp('/member-gudep-page', `${back.world.accountOf('gudep')?.member?.body.id}`)
  await press('Pilihan lain, Sari Lestari, Penggalang')
  await screen.findByRole('menu', { name: 'Pilihan lain, Sari Lestari, Penggalang' })
  await press('Nonaktifkan Anggota', 'menuitem')
  await waitFor(() => expect(screen.getByRole('status').textContent).toContain('Sari Lestari: Tidak Aktif'))
  // getByRole throws when nothing fits, so this line is itself the check that the row shows the
  // new state.
  screen.getByRole('button', { name: /^Sari Lestari.*Tidak Aktif$/ })
})

it('asks about a thing of a list by its name', async () => {
  const { back } = await openSandboxAs('gudep')
  const [row] = kelas(back.world).rows
  openApp('/manage-class-page')
  await press(`Pilihan lain, ${row?.nama}`)
  await press('Hapus', 'menuitem')
  // The description must end with the name of the row, after the question and one blank, so the
  // dialog tells which class would go.
  await screen.findByRole('dialog', { description: new RegExp(`menghapus kelas ini\\?\\s${row?.nama}$`) })
})

it('calls a sheet whose content is on its way by what has opened it', async () => {
  // The sheet holds nothing but the wheel, which offers no heading to name it by. The label of the
  // pressed button has to stand in.
  open(<CustomButtonPrimary label="Karya Bakti" onPressed={() => showCustomBottomSheet(() => <Wheel />)} />)
  await press('Karya Bakti')
  await screen.findByRole('dialog', { name: 'Karya Bakti' })
})

it('says the second line of what can be ticked', async () => {
  const row = { id: 1 }
  open(<TickRow ticks={new Ticks<typeof row>()} row={row} title="Budi Santoso" text="Ketua" />)
  // The title is the name and the second line the description, so both are read but the name stays
  // short.
  await screen.findByRole('checkbox', { name: 'Budi Santoso', description: 'Ketua' })
})

it('holds slides for as long as keys are at them', async () => {
  const move = vi.fn()
  // The spy sits on the prototype, so a scroll of whichever element the carousel moves is counted.
  Object.assign(HTMLElement.prototype, { scroll: move })
  open(
    <Carousel items={['Satu', 'Dua']} every={20} dots={() => null}>
      {(title) => <CustomButtonPrimary label={title} />}
    </Carousel>,
  )
  // The slides must be seen moving first, or the silence further down would prove nothing.
  await waitFor(() => expect(move).toHaveBeenCalled())
  fireEvent.keyDown(document.body, { key: 'Tab' })
  // The query allows for several buttons of this name and takes the first. The Tab key before it
  // makes the focus look like one that came by keys.
  act(() => screen.getAllByRole('button', { name: 'Satu' })[0]?.focus())
  // Earlier calls are forgotten, then 100 ms pass, which is room for five moves at one every 20
  // ms. A single one fails the test. After the blur the moves have to start again.
  move.mockClear()
  await new Promise((done) => setTimeout(done, 100))
  expect(move).not.toHaveBeenCalled()
  act(() => focused().blur())
  await waitFor(() => expect(move).toHaveBeenCalled())
})

it('says for what a file is chosen, and that a list has no such choice', async () => {
  const files = new Form({ surat: new Field<HeldFile[]>('Surat', []), foto: new Field<HeldFile[]>('Foto', []) }).fields
  // Both slot fields show a button for choosing, so its name must include the label of the field.
  // The dropdown gets twelve entries, one for each letter from a to l, and its open list is then
  // searched.
  open(
    <>
      <FileSlotsField field={files.surat} />
      <PhotoSlotsField field={files.foto} />
      <CustomDropdownString field={new Field('Kota', '')} items={[...'abcdefghijkl']} />
    </>,
  )
  await screen.findByRole('button', { name: /^Pilih dokumen Anda, Surat/ })
  screen.getByRole('button', { name: /^Pilih gambar dari galeri Anda, Foto/ })
  await press('Kota', 'combobox')
  await fill('Pencarian', 'tidak ada')
  // The text must be exactly this message, with no offer to choose something added to it.
  await waitFor(() => expect(screen.getByRole('status').textContent).toBe('Tidak ada data'))
})

it('begins each tab with its name, also in the title of the window', async () => {
  await openSandboxAs('gudep')
  openApp('/index-page')
  for (const tab of ['Beranda', 'Jelajah']) {
    await press(tab, 'tab')
    // The first heading of the document is compared, so a tab that put another heading before its
    // own name would fail.
    await waitFor(() => expect(screen.getAllByRole('heading')[0]?.textContent).toBe(tab))
    await waitFor(() => expect(document.title).toBe(`${tab} | Mervosa`))
  }
})
