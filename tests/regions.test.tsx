// @vitest-environment jsdom
import { screen, waitFor } from '@testing-library/react'
import { View } from 'react-native'
import { expect, it, vi } from 'vitest'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { RegionFields } from '@/components/forms/region_fields'
import { FilterFrame } from '@/components/lists/filter_frame'
import { bodyIds, RegionChoice } from '@/controllers/region_choice'
import { session } from '@/controllers/user_controller'
import { levels } from '@/services/repository/tingkatan_list_repository'
import { Filter } from '@/state/filter'
import { Field, Form } from '@/state/form'
import { fill, openApp, tap } from './app'
import { openSandbox } from './sandbox'
import { show } from './show'

const combobox = (name: string) => screen.findByRole('combobox', { name })

it('lists what is near, then what the filter says', async () => {
  const { requests } = await openSandbox()
  openApp('/kwarran-pangkalan-list')
  await screen.findByText('KWARRAN COBLONG')

  // The filter already counts as active although nothing was chosen: the list starts with the
  // viewer's own region.
  await tap('Saring, aktif')
  expect((await combobox('Kwarcab')).textContent).toBe('Kota Bandung')
  await tap('Kwarda', 'combobox')
  await tap('Bali', 'option')
  // Another kwarda empties the kwarcab, because Kota Bandung does not belong to Bali.
  expect((await combobox('Kwarcab')).textContent).toBe('Pilih')
  await tap('Kwarcab', 'combobox')
  await tap('Kota Denpasar', 'option')
  // Whoever goes back without the button finds the list as the filter says, too.
  await tap('Kembali')
  await screen.findByText('KWARRAN DENPASAR UTARA')
  expect(screen.queryByText('KWARRAN COBLONG')).toBeNull()
  // The last request must carry the new choice, 51 for Bali and 5109 for Kota Denpasar, with the
  // level below left empty.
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
  // Not every profile has the numbers of the bodies themselves.
  Object.assign(session().user ?? {}, { propinsi_sekolah_id: 'null', kabupaten_sekolah_id: 'null' })
  const choice = new RegionChoice({ own: 'bounds' })
  // The filter keeps the order of levels, so the lists in the table have to run from the highest
  // level down.
  expect(levels.filter((level) => choice.isFixed(level))).toEqual(fixed)
  const form = new Form(choice.fields)
  const body = back.world.accountOf(uid)?.member?.body
  // The numbers in the profile were blanked above, so bodyIds has to find them another way. Levels
  // without an id drop out: budi keeps four, the last being that of the own unit, and nasional
  // keeps none.
  const ids = Object.values(await bodyIds(form.values)).filter(Boolean)
  expect(ids).toHaveLength(fixed.length)
  if (fixed.length) expect(ids.at(-1)).toBe(`${body?.sekolahId}`)
})

it.each([
  ['kwarcab', ['kwarda', 'kwarcab']],
  ['verifikator', []],
])('finds the level of %s by the number of the office where the profile names none', async (uid, fixed) => {
  await openSandbox({ email: `${uid}@mervosa.test` })
  await session().profile.reload()
  Object.assign(session().user ?? {}, { hak_edit_tingkatan: 'null' })
  const choice = new RegionChoice({ own: 'bounds' })
  expect(levels.filter((level) => choice.isFixed(level))).toEqual(fixed)
  // The office fixes only the levels down to its own, so the unit has to stay unchosen.
  expect(choice.fields.pangkalan.value).toBeUndefined()
})

it('leaves to the person what a form needs and the profile does not tell', async () => {
  await openSandbox({ email: 'kwarcab@mervosa.test' })
  await session().profile.reload()
  Object.assign(session().user ?? {}, { propinsi_id: undefined })
  const choice = new RegionChoice({ own: 'bounds', isRequired: true })
  // It is all or nothing: without the number of the province, the kwarcab must not be fixed or
  // filled in either.
  expect(levels.filter((level) => choice.isFixed(level) || choice.fields[level].value)).toEqual([])
})

it('asks for every level down to the lowest, and for none below it', async () => {
  await openSandbox()
  const choice = new RegionChoice({ depth: 'kwarcab', isRequired: true })
  // The check for validity also writes the errors that the next line reads, so it has to run
  // first.
  expect(new Form(choice.fields).isValid()).toBe(false)
  expect(levels.filter((level) => choice.fields[level].error)).toEqual(['kwarda', 'kwarcab'])
})

it('knows the codes of a unit once its list is there', async () => {
  await openSandbox()
  await session().profile.reload()
  const choice = new RegionChoice({ own: 'all' })
  // The code of the unit comes with the list and not with the profile, so the list is started by
  // hand and the value awaited.
  choice.itemsOf('pangkalan')?.start()
  await waitFor(() => expect(choice.fields.pangkalan.value?.kode_pria).toBe('003'))
})

it('takes a unit that nobody has listed by its name', async () => {
  await openSandbox()
  await session().profile.reload()
  const choice = new RegionChoice({ own: 'start', isRequired: true, canType: true })
  show(<RegionFields choice={choice} />)
  await tap('Tidak menemukan Gudep/Pangkalan ?', 'switch')
  // With the switch on and no name typed yet, a required unit is still refused.
  expect(choice.fields.pangkalan.validate()).toBe(false)
  await fill('Gudep / Pangkalan', 'SDN Baru 1')
  // Emptying the levels under kwarda would clear a unit picked from a list, but a typed name must
  // survive it.
  choice.emptyBelow('kwarda')
  expect(choice.fields.pangkalan).toMatchObject({ error: '', value: { id: '', name: 'SDN Baru 1' } })
})

// The numbers are the calls of onApply so far: first with the frame still open, then after it has
// gone. 'chosen' stays at 1, so closing must not apply the same values a second time.
it.each([
  ['chosen', 1, 1],
  ['closed', 0, 1],
  ['never', 0, 0],
] as const)('narrows a list by what is %s in a filter', async (counts, chosen, closed) => {
  const onApply = vi.fn()
  const field = new Field('Tahun', '')
  const filter = new Filter(new Form({ field }), onApply)
  // Showing an empty view in place of the frame stands for leaving it, with or without its button.
  const leave = () => show(<View />)
  show(
    <FilterFrame filter={filter} counts={counts} onClose={leave}>
      <CustomTextField field={field} />
    </FilterFrame>,
  )
  await fill('Tahun', '2025')
  // An apply may come a moment after the typing. Without this pause, the zeros for 'closed' and
  // 'never' would prove nothing.
  await new Promise((done) => setTimeout(done, 20))
  expect(onApply).toHaveBeenCalledTimes(chosen)
  leave()
  expect(onApply).toHaveBeenCalledTimes(closed)
})
