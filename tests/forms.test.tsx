// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { CustomDateField } from '@/components/forms/custom_date_field'
import { CustomDropdownMultiple } from '@/components/forms/custom_dropdown_multiple'
import { CustomDropdownOptionEdit } from '@/components/forms/custom_dropdown_option'
import { CustomDropdownSimple } from '@/components/forms/custom_dropdown_simple'
import { CustomDropdownSimpleAsync } from '@/components/forms/custom_dropdown_simple_async'
import { CustomPasswordTextField } from '@/components/forms/custom_password_text_field'
import { CustomSearch } from '@/components/forms/custom_search'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { selectDays } from '@/components/forms/days_sheet'
import { Field, Form, optional } from '@/state/form'
import { Remote } from '@/state/remote'
import { digitsOnly } from '@/utils/input_formatters'
import { fill, tap } from './app'
import { show } from './show'

type Place = { id: number; name: string }
/**
 * The id equals the index, so places[27] is "Kwarcab 27".
 */
const places = Array.from({ length: 30 }, (_, id) => ({ id, name: `Kwarcab ${id}` }))
const placeField = (value?: Place) => new Field<Place | undefined>('Kwarcab', value)
/**
 * It waits, since a dialog need not be gone directly after the tap that closes it.
 */
const isClosed = () => waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())

it('chooses one of a long list', async () => {
  // The value has an id but no name. The field finds the item by its id and shows the name from
  // the list.
  const field = placeField({ id: 3, name: '' })
  const onChanged = vi.fn()
  show(<CustomDropdownSimple field={field} items={places} onChanged={onChanged} />)
  expect(screen.getByRole('combobox', { name: 'Kwarcab' }).textContent).toBe('Kwarcab 3')
  await tap('Kwarcab', 'combobox')
  await screen.findByRole('option', { name: 'Kwarcab 3', selected: true })
  // The search ignores case and the blank at the end, so this matches only "Kwarcab 27".
  await fill('Pencarian', 'CAB 27 ')
  expect(screen.getAllByRole('option')).toHaveLength(1)
  await tap('Kwarcab 27', 'option')
  await isClosed()
  // The field holds the very object from the list, not a copy.
  expect(field.value).toBe(places[27])
  expect(onChanged).toHaveBeenCalledWith(places[27])
  // What was chosen below it still holds.
  await tap('Kwarcab', 'combobox')
  await tap('Kwarcab 27', 'option')
  await isClosed()
  // Choosing the same item again closes the menu but reports no change; otherwise fields that
  // depend on it might be emptied for nothing.
  expect(onChanged).toHaveBeenCalledTimes(1)
})

it('draws no thousands of rows above the chosen one', async () => {
  const many = Array.from({ length: 2000 }, (_, id) => ({ id, name: `Pangkalan ${id}` }))
  show(<CustomDropdownSimple field={placeField(many[1500])} items={many} />)
  await tap('Kwarcab', 'combobox')
  const shown = await screen.findAllByRole('option')
  // The chosen row is put first and the list then starts from its beginning, so 1500 rows need not
  // be drawn to reach it.
  expect(shown.slice(0, 2).map(({ textContent }) => textContent)).toEqual(['Pangkalan 1500', 'Pangkalan 0'])
  expect(shown.length).toBeLessThan(100)
})

it('says why a list is not there and loads it again', async () => {
  // Only the first call fails; the retry gets the places.
  const load = vi.fn(async () => places).mockRejectedValueOnce(new Error('Server sedang bermasalah'))
  show(<CustomDropdownSimple field={placeField()} items={new Remote(load)} />)
  await tap('Kwarcab', 'combobox')
  await screen.findByText('Server sedang bermasalah')
  await tap('Coba lagi')
  await screen.findByRole('option', { name: 'Kwarcab 0' })
})

it('cuts a pasted text only once it is tidied, and lets no key push out what stands there', async () => {
  const field = new Field('Nomor WhatsApp', '')
  show(<CustomTextField field={field} maxLength={13} inputFormatters={[digitsOnly]} />)
  // The pasted text has 17 characters but only 13 digits. Cut to 13 before tidying, it would keep
  // just 628123456.
  await fill('Nomor WhatsApp', '+62 812-3456-7890')
  expect(field.value).toBe('6281234567890')
  // A 9 typed in the middle makes 14 digits. Cutting the end would drop the final 0 without
  // notice, so the key is refused and the old number stays.
  await fill('Nomor WhatsApp', '62812934567890')
  expect(field.value).toBe('6281234567890')
  // This replaces the whole text, so its 16 digits are cut to the first 13 instead of being
  // refused.
  await fill('Nomor WhatsApp', '0812 3456 7890 1234')
  expect(field.value).toBe('0812345678901')
})

it('keeps the words of a stored text in lines apart where there is room for one', () => {
  // An input of one line drops line breaks, which would join the words to "1Bandung"; the field
  // puts a blank there.
  show(<CustomTextField field={new Field('Alamat', 'Jl. Melati 1\nBandung')} />)
  expect(screen.getByLabelText<HTMLInputElement>('Alamat').value).toBe('Jl. Melati 1 Bandung')
})

it('opens no menu of a field that is disabled', async () => {
  show(<CustomDropdownSimple field={placeField()} items={places} enabled={false} />)
  await tap('Kwarcab', 'combobox')
  await isClosed()
})

it('keeps the menu open while several are ticked', async () => {
  const field = new Field<Place[]>('Peserta', [])
  show(<CustomDropdownMultiple field={field} items={places} />)
  await tap('Peserta', 'combobox')
  // "Kwarcab 2" is tapped twice, so it is ticked and then unticked. All four taps need the menu to
  // stay open.
  for (const name of ['Kwarcab 2', 'Kwarcab 1', 'Kwarcab 5', 'Kwarcab 2']) await tap(name, 'option')
  expect(field.value).toEqual([places[1], places[5]])
  expect(screen.getByText('Kwarcab 1, Kwarcab 5')).toBeTruthy()
  fireEvent.keyDown(screen.getByRole('dialog'), { key: 'Escape' })
  await isClosed()
})

it('asks the back end for what is typed', async () => {
  const field = placeField()
  const load = vi.fn(async (text: string) => places.filter(({ name }) => name.endsWith(text)))
  show(<CustomDropdownSimpleAsync field={field} loadItems={load} />)
  await tap('Kwarcab', 'combobox')
  await fill('Pencarian', 'x ')
  await screen.findByText('No data found')
  // The two texts follow each other without a pause, so only the last one is asked for.
  await Promise.all(['1', '11'].map((text) => fill('Pencarian', text)))
  await tap('Kwarcab 11', 'option')
  await isClosed()
  // Opening the menu asks with an empty text, "x " is asked for without its blank, and "1" is
  // never sent.
  expect(load.mock.calls).toEqual([[''], ['x'], ['11']])
  expect(field.value).toBe(places[11])
})

it('answers an option menu once it has closed, and nothing when it was left', async () => {
  // The check runs at the moment of the call, so it tells whether the menu had gone by then.
  const onChanged = vi.fn(() => expect(screen.queryByRole('menu')).toBeNull())
  const items = [{ text: 'Hapus', code: 'delete' }]
  show(<CustomDropdownOptionEdit items={items} onChanged={onChanged} />)
  await tap('Pilihan lain')
  fireEvent.keyDown(await screen.findByRole('dialog'), { key: 'Escape' })
  await isClosed()
  expect(onChanged).not.toHaveBeenCalled()
  await tap('Pilihan lain')
  await tap('Hapus', 'menuitem')
  await waitFor(() => expect(onChanged).toHaveBeenCalledWith(items[0]))
})

it('picks a day within the bounds', async () => {
  const field = new Field<Date | undefined>('Tanggal Lahir', undefined)
  show(<CustomDateField field={field} end={new Date(2010, 0, 1)} />)
  await tap('Tanggal Lahir', 'combobox')
  await fill('Tanggal', '2015-05-06')
  fireEvent.click(screen.getByText('OK'))
  // 2015 lies after the end in 2010, so OK does not take it and the sheet stays open for another
  // date.
  expect(field.value).toBeUndefined()
  await fill('Tanggal', '2001-05-06')
  await tap('OK')
  await screen.findByText('06 Mei 2001')
  // Months count from 0, so 4 is May. The day is local midnight; a Date parsed from the text
  // "2001-05-06" would be midnight in UTC.
  expect(field.value).toEqual(new Date(2001, 4, 6))
})

it('empties what may be empty', async () => {
  const [place, day] = [
    new Field<Place | undefined>('Kwarcab', places[3], optional),
    new Field<Date | undefined>('Tanggal', new Date(2001, 4, 6)),
  ]
  const onChanged = vi.fn()
  show(
    <>
      <CustomDropdownSimple field={place} items={places} onChanged={onChanged} />
      <CustomDateField field={day} />
    </>,
  )
  // Both fields hold a value, but only the optional one has a button to empty it.
  expect(screen.getAllByRole('button')).toHaveLength(1)
  await tap('Kosongkan Kwarcab')
  expect(place.value).toBeUndefined()
  // The callback gets no argument at all when the field is emptied.
  expect(onChanged).toHaveBeenCalledWith()
})

it('picks a span of days, whichever of them comes first', async () => {
  show(<main />)
  // The sheet is opened by a call and not rendered by the test; its promise resolves after the
  // last OK.
  const days = selectDays({})
  for (const [label, date] of [
    ['Dari', '2026-05-09'],
    ['Sampai', '2026-05-06'],
  ] as const) {
    await tap(label, 'combobox')
    await fill('Tanggal', date)
    await tap('OK')
    // The day picker and the span sheet both have an OK. The picker must be gone before the next
    // tap, or the wrong one may be hit.
    await waitFor(() => expect(screen.queryByLabelText('Tanggal')).toBeNull())
  }
  await tap('OK')
  // "Dari" was given the 9th and "Sampai" the 6th, so the two are put in order.
  expect(await days).toEqual({ from: new Date(2026, 4, 6), until: new Date(2026, 4, 9) })
})

it('checks a form, shows what is missing and keeps what was typed', async () => {
  const form = new Form({
    nama: new Field('Nama', ''),
    sandi: new Field('Kata Sandi', ''),
    catatan: new Field('Catatan', '', optional),
  })
  const { nama, sandi, catatan } = form.fields
  show(
    <>
      <CustomTextField field={nama} />
      <CustomPasswordTextField field={sandi} />
      <CustomTextField field={catatan} enabled={false} />
    </>,
  )
  // The password field drops the blank and the emoji, which leaves "rahasia".
  await fill('Kata Sandi', 'ra ha😀sia')
  // Blanks alone count as empty.
  await fill('Nama', '  ')
  // isValid also makes the errors visible. Only Nama gets one, as the password is filled and the
  // note is optional.
  expect(form.isValid()).toBe(false)
  await screen.findByText('Nama tidak boleh kosong')
  expect(screen.getAllByRole('alert')).toHaveLength(1)
  const required = (label: string) => screen.getByLabelText(label).getAttribute('aria-required')
  expect([required('Nama'), required('Catatan')]).toEqual(['true', 'false'])
  await fill('Nama', 'Budi')
  expect(form.isValid()).toBe(true)
  expect(form.values).toEqual({ nama: 'Budi', sandi: 'rahasia', catatan: '' })

  const input = screen.getByLabelText<HTMLInputElement>('Kata Sandi')
  expect(input.type).toBe('password')
  await tap('Tampilkan kata sandi')
  // The same input changes its type in place, so the reference taken above stays good and the text
  // is kept.
  expect(input.type).toBe('text')
})

it('searches by the button, when emptied, and after a pause', async () => {
  const onSubmitted = vi.fn()
  show(<CustomSearch showSearchButton onSubmitted={onSubmitted} />)
  await fill('Cari', 'jam😀bore')
  // Without isInstant, typing alone submits nothing; the button does, and so does emptying the
  // field.
  expect(onSubmitted).not.toHaveBeenCalled()
  await tap('Cari')
  await fill('Cari', '')
  show(<CustomSearch isInstant onSubmitted={onSubmitted} />)
  await fill('Cari', 'sa')
  // "saka" follows "sa" before the pause is over, so "sa" is never submitted.
  await fill('Cari', 'saka')
  await waitFor(() => expect(onSubmitted.mock.calls).toEqual([['jambore'], [''], ['saka']]))
})

it('searches for what was only typed before a filter narrows it', async () => {
  const onSubmitted = vi.fn()
  show(<CustomSearch onSubmitted={onSubmitted} onFilter={vi.fn()} />)
  // The curly apostrophe becomes a straight one and the blank at the end goes, so the search gets
  // "Ma'ruf".
  await fill('Cari', 'Ma’ruf ')
  await tap('Saring')
  await tap('Saring')
  // The first tap on the filter submits the waiting text. By the second nothing new has been
  // typed, so there is still one call.
  expect(onSubmitted.mock.calls).toEqual([["Ma'ruf"]])
})
