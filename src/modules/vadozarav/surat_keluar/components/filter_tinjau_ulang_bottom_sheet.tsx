/*
 * Lets a user tick units of one level, kwarda or kwarcab, in a bottom sheet and writes the choice
 * back to a form field. `open` starts a `Ticks` from the field's value, shows the list while the
 * sheet is up, and sets the field once the sheet's promise settles. The list, its rows and the
 * tick-all line work on that one `Ticks`, so the field itself stays untouched until the end. Units
 * for which `hasClerk` fails are listed too, but they cannot be chosen.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { View } from 'react-native'
import { CustomSearch } from '@/components/forms/custom_search'
import { Tick, TickAll, TickRow } from '@/components/forms/tick_row'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { showCustomBottomSheet } from '@/components/widgets/custom_bottom_sheet'
import { DirectoryAsset } from '@/constants/directory_asset'
import { RowList } from '@/platform/row_list'
import type { Field } from '@/state/form'
import type { Remote } from '@/state/remote'
import { Ticks } from '@/state/ticks'
import { DialogUtils } from '@/utils/dialog_utils'
import { asSearched } from '@/utils/input_formatters'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { KwardaModel } from '../../models/surat_keluar_model'
import { hasClerk, type UnitLevel } from '../controllers/ditujukan_controller'

type Units = Remote<KwardaModel[]>
type Chosen = Field<KwardaModel[]>
const names = { kwarda: 'Kwarda', kwarcab: 'Kwarcab' }

/** Choose the units that receive a letter. */
export const FilterTinjauUlangBottomSheet = {
  modalKwarda: (units: Units, field: Chosen) => open('kwarda', units, field),
  modalKwarcab: (units: Units, field: Chosen) => open('kwarcab', units, field),
}

async function open(level: UnitLevel, units: Units, field: Chosen) {
  // Made outside the sheet's draw function, so that redraws keep the same ticks and they can still
  // be read after the sheet is gone.
  const ticks = new Ticks(field.value)
  await showCustomBottomSheet(
    () => <RemoteView data={units}>{(all) => <UnitList level={level} all={all} ticks={ticks} />}</RemoteView>,
    { title: `Pilih ${names[level]}`, isList: true },
  )
  // While the units are not loaded the field keeps its value, else a failed load would wipe an
  // earlier choice. The filter also drops units that were in the field before but have no clerk.
  if (units.value) field.set(ticks.among(units.value.filter((unit) => hasClerk(unit, level))))
}

type Props = { level: UnitLevel; ticks: Ticks<KwardaModel> }

function UnitList({ level, all, ticks }: Props & { all: KwardaModel[] }) {
  const styles = useStyles()
  const [keyword, setKeyword] = useState('')
  // Keyword and name both pass through `asSearched`, so they are compared in the same form.
  const wanted = asSearched(keyword)
  const found = all.filter((unit) => asSearched(unit[level]).includes(wanted))
  // Counted over all units, not over those found, so that a search does not change the total. With
  // 34 units of which 30 have a clerk, the total is 30 and the text reads "34 Kwarda, 4 tanpa user
  // TU"; if all 34 have one, just "34 Kwarda".
  const able = all.filter((unit) => hasClerk(unit, level)).length
  const count = `${all.length} ${names[level]}`
  return (
    <>
      <View style={styles.search}>
        <CustomSearch isInstant pause={0} showSearchButton onSubmitted={setKeyword} />
      </View>
      <TickAll
        ticks={ticks}
        total={able}
        text={able === all.length ? count : `${count}, ${all.length - able} tanpa user TU`}
      />
      <View style={styles.list}>
        <RowList
          list={ticks}
          rows={found}
          keyOf={({ id }) => `${id}`}
          row={(unit) => <UnitRow unit={unit} level={level} ticks={ticks} />}
          footer={found.length ? undefined : <AppText style={styles.empty}>Tidak ada data</AppText>}
        />
      </View>
    </>
  )
}

/**
 * A unit without a clerk gets a plain `Tick` that is never ticked and does not know `ticks`: a tap
 * only tells why it cannot be chosen.
 */
const UnitRow = observer(function UnitRow({ unit, level, ticks }: Props & { unit: KwardaModel }) {
  const texts = { title: unit[level], text: unit.kwarda }
  if (hasClerk(unit, level)) return <TickRow {...texts} ticks={ticks} row={unit} />
  const refuse = () =>
    DialogUtils.showInfoDialog({
      message: 'Gagal',
      subTitle: `User TU tidak ditemukan di ${level} ${unit[level]}`,
      image: DirectoryAsset.infoFailed,
    })
  return <Tick {...texts} isTicked={false} onTap={refuse} />
})

const useStyles = themed(() => ({
  search: { flexDirection: 'row' },
  // As high as it was, however few a search leaves.
  list: { flexShrink: 1, flexBasis: 560 },
  empty: { textAlign: 'center', padding: Sizes.size24 },
}))
