import { useState } from 'react'
import { View } from 'react-native'
import { AppText } from '@/components/app_text'
import { CustomDropdownMultiple } from '@/components/forms/custom_dropdown_multiple'
import {
  CustomDropdownOption,
  CustomDropdownOptionEdit,
  type DropdownOptionItem,
} from '@/components/forms/custom_dropdown_option'
import { CustomDropdownSimple } from '@/components/forms/custom_dropdown_simple'
import { CustomDropdownSimpleAsync } from '@/components/forms/custom_dropdown_simple_async'
import { CustomDropdownString } from '@/components/forms/custom_dropdown_string'
import { Icon } from '@/components/icon'
import { DirectoryAsset } from '@/constants/directory_asset'
import { Field, optional } from '@/utils/form'
import { MessageUtils } from '@/utils/message_utils'
import { Remote } from '@/utils/remote'
import { pause } from '@/utils/utility'

type Place = { id: number; name: string }

const religions = ['Islam', 'Kristen', 'Katolik', 'Hindu', 'Buddha', 'Konghucu'].map((name, id) => ({ id, name }))
const places = Array.from({ length: 120 }, (_, id) => ({ id, name: `Kwarcab ${id + 1}` }))

const findPlaces = async (text: string) => {
  await pause(500)
  return places.filter(({ name }) => name.toLowerCase().includes(text.toLowerCase()))
}
const fail = async (): Promise<Place[]> => {
  await pause(500)
  throw new Error('Terjadi kesalahan, silahkan coba lagi')
}

const actions: DropdownOptionItem[] = [
  { text: 'Ubah', code: 'ubah', icon: 'edit', color: 'primary' },
  { text: 'Hapus', code: 'delete', icon: 'trash', color: 'error' },
  { text: 'Repost Dengan Komentar', code: 'reposttext', svgAsset: DirectoryAsset.post },
]
const kinds: DropdownOptionItem[] = [
  { text: 'Semua', code: '' },
  { text: 'Pribadi', code: 'PRIBADI' },
  { text: 'Kwartir', code: 'KWARTIR' },
]

export default function Pilihan() {
  const [field] = useState(() => ({
    religion: new Field<Place | undefined>('Agama', undefined),
    place: new Field<Place | undefined>('Kwartir Cabang', { id: 2, name: '' }, optional),
    loading: new Field<Place | undefined>('Sedang dimuat', undefined, optional),
    failing: new Field<Place | undefined>('Gagal dimuat', undefined, optional),
    closed: new Field<Place | undefined>('Kwartir Ranting', undefined, optional),
    unit: new Field<Place | undefined>('Pangkalan', undefined, optional),
    people: new Field<Place[]>('Peserta Kegiatan', []),
    status: new Field('Status', '', optional),
  }))
  const [remote] = useState(() => ({
    loading: new Remote(() => new Promise<Place[]>(() => {})),
    failing: new Remote(fail),
  }))
  const [kind, setKind] = useState(kinds[0])
  return (
    <>
      <View style={{ flexDirection: 'row', justifyContent: 'space-between' }}>
        <CustomDropdownOption
          items={kinds}
          value={kind}
          onChanged={setKind}
          trigger={
            <View style={{ flexDirection: 'row', alignItems: 'center' }}>
              <AppText color="primary">{kind?.text}</AppText>
              <Icon name="down" color="primary" />
            </View>
          }
        />
        <CustomDropdownOptionEdit items={actions} onChanged={({ code }) => MessageUtils.general(code)} />
      </View>
      <CustomDropdownSimple field={field.religion} items={religions} />
      <CustomDropdownSimple field={field.place} items={places} />
      <CustomDropdownSimple field={field.loading} items={remote.loading} />
      <CustomDropdownSimple field={field.failing} items={remote.failing} />
      <CustomDropdownSimple field={field.closed} items={places} enabled={false} />
      <CustomDropdownSimpleAsync field={field.unit} loadItems={findPlaces} />
      <CustomDropdownMultiple field={field.people} items={places} />
      <CustomDropdownString field={field.status} items={['Ayah', 'Ibu', 'Wali']} />
    </>
  )
}
