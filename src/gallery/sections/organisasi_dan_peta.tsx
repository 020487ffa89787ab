/*
 * Shows region pickers, a search box with a filter sheet, member and organisation rows, and maps.
 * The region samples run on one generated list of 700 names, served through a Remote that replaces
 * the lists a RegionChoice would offer. The filter sample ties choice, form and filter together
 * once and reuses them each time the sheet opens, so earlier picks are still there.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { View } from 'react-native'
import { CustomButtonOutlineSmall } from '@/components/buttons/custom_buttons'
import { CustomSearch } from '@/components/forms/custom_search'
import { RegionFields } from '@/components/forms/region_fields'
import { CustomProgressLabel } from '@/components/label/custom_progress_label'
import { FilterFrame } from '@/components/lists/filter_frame'
import { MemberRow } from '@/components/lists/member_row'
import { BodyItem } from '@/components/lists/profile_item'
import { MapView } from '@/components/media/map_view'
import { showCustomBottomSheetTitle } from '@/components/widgets/custom_bottom_sheet'
import { RegionChoice } from '@/controllers/region_choice'
import { NameIdModel } from '@/models/name_id_model'
import { Filter } from '@/state/filter'
import { Form } from '@/state/form'
import { Remote } from '@/state/remote'
import { type MapPoint, mapPoint } from '@/utils/map_point'
import { MessageUtils } from '@/utils/message_utils'
import { Sizes } from '@/utils/sizes'

/**
 * Ids run from 0 to 699 while the names count from 1 to 700. The long names also test how a list
 * row wraps or cuts its text.
 */
const many = Array.from({ length: 700 }, (_, id) =>
  NameIdModel.fromJson({ id, name: `SMP Tunas Harapan ${id + 1} Kecamatan Tanjungsari Kabupaten Gunungkidul` }),
)

/** Without a back end, every level is chosen from the same long list. */
function exampleRegions(isRequired: boolean) {
  const choice = new RegionChoice({ isRequired })
  const items = new Remote(async () => many)
  // The original method must be taken before `Object.assign` puts the replacement on the same
  // object; looked up later, the replacement would call itself. It's called with `choice` as
  // `this`, since a detached method loses its receiver. Where it returns nothing for a level, that
  // empty result is passed on; otherwise the shared list is returned.
  const { itemsOf } = choice
  return Object.assign(choice, { itemsOf: (level: 'kwarda') => itemsOf.call(choice, level) && items })
}

const Regions = () => {
  const [choice] = useState(() => exampleRegions(true))
  return <RegionFields choice={choice} />
}

/**
 * Observing lets the search box redraw when `filter.isApplied` changes, without any React state
 * being set.
 */
const Saringan = observer(function Saringan() {
  // The form wraps the choice's own fields, so what is picked in RegionFields is exactly what the
  // filter works on.
  const [{ choice, filter }] = useState(() => {
    const choice = exampleRegions(false)
    return { choice, filter: new Filter(new Form(choice.fields), () => MessageUtils.general('Disaring')) }
  })
  const open = () =>
    showCustomBottomSheetTitle(
      (close) => (
        <FilterFrame filter={filter} applyLabel="Simpan" hasReset onClose={close}>
          <RegionFields choice={choice} />
        </FilterFrame>
      ),
      'Filter',
    )
  return <CustomSearch onSubmitted={MessageUtils.general} onFilter={open} isFiltered={filter.isApplied} />
})

const say = () => MessageUtils.general('Profil')

const Peta = observer(function Peta() {
  // Starts without a point, so the second map shows the unpicked case until `onPicked` stores one;
  // the first map has a fixed point.
  const [point, setPoint] = useState<MapPoint>()
  return (
    <>
      <View style={{ height: Sizes.size170 }}>
        <MapView point={mapPoint(-6.892, 107.61)} />
      </View>
      <View style={{ height: Sizes.size170 }}>
        <MapView point={point} onPicked={setPoint} />
      </View>
    </>
  )
})

export default {
  'RegionChoice, RegionFields': Regions,
  'Filter, FilterFrame': Saringan,
  // The last row gets no props at all, to show the component with nothing known about the member.
  MemberRow: () => (
    <>
      <MemberRow name="Budi Santoso" text="Penggalang" onTap={say} />
      <MemberRow
        name="Raden Ajeng Kartika Sari Dewi Kusumaningrum"
        text="Ketua Majelis Pembimbing Gugus Depan"
        onTap={say}
        end={<CustomButtonOutlineSmall label="Ikuti" onPressed={say} />}
      >
        <CustomProgressLabel status="Approved" />
      </MemberRow>
      <MemberRow />
    </>
  ),
  BodyItem: () => (
    <BodyItem
      name="Kwarcab Kabupaten Hulu Sungai Selatan"
      rows={[
        ['Kode Kwarcab', '6305'],
        ['Total Anggota', undefined],
      ]}
      onTap={say}
    />
  ),
  MapView: Peta,
}
