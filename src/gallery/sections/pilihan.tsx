/*
 * Exercises the choosing controls: reordering, single and multiple dropdowns, searching as one
 * types, paged record picking and a field that opens another page. The chosen value lives in a
 * Field made once per sample, and the control receives that Field together with its source of
 * items. Sources are plain arrays, Remotes or search functions over generated lists, delayed by
 * half a second where a server would answer.
 */
import { useEffect, useState } from 'react'
import { CustomDropdownMultiple } from '@/components/forms/custom_dropdown_multiple'
import { CustomDropdownSimple } from '@/components/forms/custom_dropdown_simple'
import { CustomDropdownSimpleAsync } from '@/components/forms/custom_dropdown_simple_async'
import { CustomDropdownString } from '@/components/forms/custom_dropdown_string'
import { OrderedRows } from '@/components/forms/ordered_rows'
import { PickerField } from '@/components/forms/picker_field'
import { RecordPicker } from '@/components/forms/record_picker'
import { Field, optional } from '@/state/form'
import type { PageQuery } from '@/state/list_pages'
import { PagedList } from '@/state/paged_list'
import { Remote } from '@/state/remote'
import { MessageUtils } from '@/utils/message_utils'
import { pause } from '@/utils/utility'

type Place = { id: number; name: string }

const religions = ['Islam', 'Kristen', 'Katolik', 'Hindu', 'Buddha', 'Konghucu'].map((name, id) => ({ id, name }))
const places = Array.from({ length: 120 }, (_, id) => ({ id, name: `Kwarcab ${id + 1}` }))

const findPlaces = async (text: string) => {
  await pause(500)
  // Both sides are lower-cased, so 'kwarcab 12' finds 'Kwarcab 12' and also 'Kwarcab 120'.
  return places.filter(({ name }) => name.toLowerCase().includes(text.toLowerCase()))
}
const fail = async (): Promise<Place[]> => {
  await pause(500)
  throw new Error('Terjadi kesalahan, silahkan coba lagi')
}

/**
 * Same content as `places[2]`, since ids start at 0 and names at 1, but a separate object:
 * comparing by reference would not find it in the list.
 */
const chosen = { id: 2, name: 'Kwarcab 3' }

/**
 * Here id and name share one number, so the first event is id 1, 'Perkemahan ke-1', the value
 * RecordPicker starts with.
 */
const events = places.map(({ id }) => ({ id: id + 1, nama: `Perkemahan ke-${id + 1}` }))
const findEvents = async ({ page, limit, keyword }: PageQuery) => {
  await pause(500)
  // Filters before slicing, so pages are cut from the matches. Pages count from 1: page 2 with a
  // limit of 10 takes `slice(10, 20)`, the 11th to 20th match. A page past the end gives an empty
  // array.
  return events.filter(({ nama }) => nama.includes(keyword)).slice((page - 1) * limit, page * limit)
}

export default {
  OrderedRows() {
    const [rows, setRows] = useState(religions)
    return <OrderedRows rows={rows} title={({ name }) => name} onOrdered={setRows} />
  },
  CustomDropdownSimple() {
    const [field] = useState(() => ({
      empty: new Field<Place | undefined>('Agama', undefined),
      filled: new Field<Place | undefined>('Kwartir Cabang', chosen, optional),
      wrong: new Field<Place | undefined>('Kwartir Daerah', undefined),
      disabled: new Field<Place | undefined>('Kwartir Ranting', undefined, optional),
      loading: new Field<Place | undefined>('Sedang dimuat', undefined, optional),
      failing: new Field<Place | undefined>('Gagal dimuat', undefined, optional),
    }))
    // The first promise never settles, which holds that dropdown in its loading state; the second
    // rejects after half a second.
    const [remote] = useState(() => ({
      loading: new Remote(() => new Promise<Place[]>(() => {})),
      failing: new Remote(fail),
    }))
    // Validates the empty required field after mounting, so its error shows without a touch.
    // `void` discards the result, because an effect may return only a cleanup function or nothing.
    useEffect(() => void field.wrong.validate(), [field])
    return (
      <>
        <CustomDropdownSimple field={field.empty} items={religions} />
        <CustomDropdownSimple field={field.filled} items={places} />
        <CustomDropdownSimple field={field.wrong} items={places} />
        <CustomDropdownSimple field={field.disabled} items={places} enabled={false} />
        <CustomDropdownSimple field={field.loading} items={remote.loading} />
        <CustomDropdownSimple field={field.failing} items={remote.failing} />
      </>
    )
  },
  CustomDropdownSimpleAsync() {
    const [field] = useState(() => new Field<Place | undefined>('Pangkalan', undefined, optional))
    return <CustomDropdownSimpleAsync field={field} loadItems={findPlaces} />
  },
  CustomDropdownMultiple() {
    // Labels double as React keys below, so they must differ. The second field starts with twelve
    // places already chosen.
    const [fields] = useState(() => [
      new Field<Place[]>('Peserta Kegiatan', []),
      new Field<Place[]>('Panitia', places.slice(0, 12), optional),
    ])
    return fields.map((field) => <CustomDropdownMultiple key={field.label} field={field} items={places} />)
  },
  RecordPicker() {
    const [field] = useState(() => new Field('Kegiatan', { id: 1, nama: 'Perkemahan ke-1' }))
    const [list] = useState(() => new PagedList(findEvents))
    return <RecordPicker field={field} list={list} />
  },
  PickerField() {
    // One empty and one filled field; the optional chaining on `field.value` covers the empty one.
    const [fields] = useState(() => [
      new Field<Place | undefined>('Kategori', undefined),
      new Field<Place | undefined>('Wilayah', chosen, optional),
    ])
    return fields.map((field) => (
      <PickerField
        key={field.label}
        field={field}
        icon="next"
        text={field.value?.name}
        onTap={() => MessageUtils.general('Membuka halaman pilihan')}
      />
    ))
  },
  CustomDropdownString() {
    const [field] = useState(() => new Field('Status', '', optional))
    return <CustomDropdownString field={field} items={['Ayah', 'Ibu', 'Wali']} />
  },
}
