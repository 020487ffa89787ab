// @vitest-environment jsdom
import { screen, waitFor } from '@testing-library/react'
import { expect, it } from 'vitest'
import { RegionChoice, regionIds } from '@/controllers/region_choice'
import { session } from '@/controllers/user_controller'
import { levels } from '@/services/repository/tingkatan_list_repository'
import { Form } from '@/state/form'
import { openApp, tap } from './app'
import { openSandbox } from './sandbox'

const combobox = (name: string) => screen.findByRole('combobox', { name })

it('lists what is near, then what the filter says', async () => {
  const { requests } = await openSandbox()
  openApp('/kwarran-pangkalan-list')
  await screen.findByText('KWARRAN COBLONG')

  await tap('Saring, aktif')
  expect((await combobox('Kwarcab')).textContent).toBe('Kota Bandung')
  await tap('Kwarda', 'combobox')
  await tap('Bali', 'option')
  expect((await combobox('Kwarcab')).textContent).toBe('Pilih')
  await tap('Kwarcab', 'combobox')
  await tap('Kota Denpasar', 'option')
  // Whoever goes back without the button finds the list as the filter says, too.
  await tap('Kembali')
  await screen.findByText('KWARRAN DENPASAR UTARA')
  expect(screen.queryByText('KWARRAN COBLONG')).toBeNull()
  expect(requests.at(-1)).toContain('kwarda=51&kwarcab=5109&kwarran=&')
})

it.each([
  ['budi', ['kwarda', 'kwarcab', 'kwarran', 'pangkalan']],
  ['kwarran', ['kwarda', 'kwarcab', 'kwarran']],
  ['kwarda', ['kwarda']],
  ['nasional', []],
])('lets %s choose within the own bodies only', async (uid, fixed) => {
  const { back } = await openSandbox({ email: `${uid}@mervosa.test` })
  await session().profile.reload()
  const choice = new RegionChoice({ own: 'bounds' })
  expect(levels.filter((level) => choice.isFixed(level))).toEqual(fixed)
  const form = new Form(choice.fields)
  const body = back.world.accountOf(uid)?.member?.body
  const ids = Object.values(regionIds(form.values, 'sekolah_id')).filter(Boolean)
  expect(ids).toHaveLength(fixed.length)
  if (fixed.length) expect(ids.at(-1)).toBe(`${body?.sekolahId}`)
})

it('asks for every level down to the lowest, and for none below it', async () => {
  await openSandbox()
  const choice = new RegionChoice({ depth: 'kwarcab', isRequired: true })
  expect(new Form(choice.fields).isValid()).toBe(false)
  expect(levels.filter((level) => choice.fields[level].error)).toEqual(['kwarda', 'kwarcab'])
})

it('knows the codes of a unit once its list is there', async () => {
  await openSandbox()
  await session().profile.reload()
  const choice = new RegionChoice({ own: 'all' })
  choice.itemsOf('pangkalan')?.start()
  await waitFor(() => expect(choice.fields.pangkalan.value?.kode_pria).toBe('003'))
})
