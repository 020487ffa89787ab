// @vitest-environment jsdom

import { NavigationContainer } from '@react-navigation/native'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { type ReactElement, useState } from 'react'
import { expect, it } from 'vitest'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomDropdownString } from '@/components/forms/custom_dropdown_string'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { createPageStack } from '@/platform/page_stack'
import { Field, Form } from '@/state/form'
import { runAction } from '@/state/run_action'
import { fill, openApp } from './app'
import { openSandboxAs } from './sandbox'
import { show } from './show'

const focused = () => document.activeElement as HTMLElement
const expectFocus = (name: string) =>
  waitFor(() => expect(focused().getAttribute('aria-label') ?? focused().textContent).toBe(name))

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
  const element = (await screen.findAllByRole(role, { name })).at(-1) as HTMLElement
  element.focus()
  fireEvent.keyDown(element, { key: 'Enter' })
  fireEvent.click(element)
}

it('reads the heading of a page that opens, goes on at the row that was left, and keeps no names in the title', async () => {
  await openSandboxAs('gudep')
  openApp('/data-potensi-page')
  await press('Profil Budi Santoso')
  await expectFocus('Profil SKU & SKK')
  await waitFor(() => expect(document.title).toBe('Profil SKU & SKK | Mervosa'))
  await press('Kembali')
  await expectFocus('Profil Budi Santoso')
  await waitFor(() => expect(document.title).toBe('Kelola Anggota | Mervosa'))

  openApp('/profile-page')
  await screen.findByRole('heading', { name: '@gudep' })
  await waitFor(() => expect(document.title).toBe('Mervosa'))
})

it('comes back to what has opened a dialog, however many follow, and calls each by its heading', async () => {
  const remove = () => runAction({ confirm: 'Hapus buku?', run: async () => {}, success: { message: 'Buku dihapus' } })
  open(<CustomButtonPrimary label="Hapus" onPressed={remove} />)
  await press('Hapus')
  await screen.findByRole('dialog', { name: 'Hapus buku?' })
  await press('Ya')
  await expectFocus('Buku dihapus')
  await press('Tutup')
  await expectFocus('Hapus')
})

const form = new Form({ nama: new Field('Nama', ''), alamat: new Field('Alamat', '') })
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
  await expectFocus('Nama')
  act(() => form.fail({ nama: ['Nama sudah ada'], alamat: ['Alamat tidak dikenal'] }))
  await expectFocus('Nama')

  await fill('Nama', 'Budi')
  await fill('Alamat', 'Bandung')
  await press('Simpan')
  const button = screen.getByRole('button', { name: 'Simpan' })
  await waitFor(() => expect(button.getAttribute('aria-disabled')).toBe('true'))
  expect(button.matches(':disabled')).toBe(false)
  expect(focused()).toBe(button)
})

it('opens a list at its chosen entry for those who use keys, and arrow keys move in it', async () => {
  const agama = new Field('Agama', 'Hindu')
  open(<CustomDropdownString field={agama} items={['Islam', 'Hindu', 'Buddha']} />)
  await press('Agama', 'combobox')
  await screen.findByRole('listbox', { name: 'Agama' })
  await expectFocus('Hindu')
  fireEvent.keyDown(focused(), { key: 'ArrowDown' })
  await expectFocus('Buddha')
  expect(agama.value).toBe('Hindu')
  fireEvent.keyDown(focused(), { key: ' ' })
  await expectFocus('Agama')
  expect(agama.value).toBe('Buddha')
})

it('says that a search has found nothing', async () => {
  await openSandboxAs('gudep')
  openApp('/data-potensi-page')
  await screen.findByRole('button', { name: 'Profil Budi Santoso' })
  await fill('Cari', 'Tidak ada orangnya')
  fireEvent.keyDown(screen.getByRole('searchbox'), { key: 'Enter' })
  await waitFor(() => expect(screen.getByRole('status').textContent).toContain('Tidak Ada Data'))
})
