/*
 * Shows a form field whose value is picked from a searchable, paged list in a bottom sheet. A tap
 * resets the list's search, opens the sheet and waits. The tapped row comes back through the
 * sheet's close callback and is put into the field. Keyword, rows and paging live in the list,
 * which both components share, so the sheet follows it as results arrive.
 */
import { observer } from 'mobx-react-lite'
import type { ReactElement } from 'react'
import { View } from 'react-native'
import { CustomButtonOutlineSmall } from '@/components/buttons/custom_buttons'
import { CenteredEmptyList } from '@/components/empty_state/empty_list'
import { CustomSearch } from '@/components/forms/custom_search'
import { MenuRow } from '@/components/forms/menu_row'
import { PickerField } from '@/components/forms/picker_field'
import { MoreRows } from '@/components/lists/more_rows'
import { Bars, Skeleton } from '@/components/loading/skeleton'
import { showCustomBottomSheet } from '@/components/widgets/custom_bottom_sheet'
import { LISTBOX } from '@/platform/roles'
import type { Field } from '@/state/form'
import type { PagedList } from '@/state/paged_list'

/**
 * The id marks the current choice and is the React key, so it must be unique within the list; nama
 * is what both field and rows show.
 */
type Named = { id: number; nama: string }
type Props<T> = { field: Field<T>; list: PagedList<T & Named> }

/** One of a list that is searched and grows when asked, such as the event in which somebody works. */
export const RecordPicker = observer(function RecordPicker<T extends Named>({ field, list }: Props<T>) {
  const choose = async () => {
    // The list outlives the sheet, so a keyword from an earlier opening would otherwise still
    // narrow the rows.
    list.search('')
    const chosen = await showCustomBottomSheet<T>((close) => (
      <Choices label={field.label} list={list} id={field.value.id} onChoose={close} />
    ))
    // A sheet that closes without a row gives nothing here, and the field keeps its former value.
    if (chosen) field.set(chosen)
  }
  return <PickerField isRequired={false} field={field} icon="down" text={field.value.nama} onTap={choose} />
}) as <T extends Named>(props: Props<T>) => ReactElement

type ChoicesProps<T> = Pick<Props<T>, 'list'> & { label: string; id: number; onChoose: (chosen: T) => void }

const Choices = observer(function Choices<T extends Named>({ label, list, id, onChoose }: ChoicesProps<T>) {
  // With no rows, loading shows the skeleton. The empty message needs no rows, no further pages
  // and no error, so a failed load with 0 rows is not presented as an empty result.
  const { rows, keyword, search, isLoading, hasMore, error } = list
  return (
    <>
      <View style={{ flexDirection: 'row' }}>
        <CustomSearch hint="Cari disini.." initial={keyword} onSubmitted={search} />
      </View>
      <View role={LISTBOX} aria-label={label}>
        {rows.map((row) => (
          <MenuRow key={row.id} role="option" text={row.nama} isCurrent={row.id === id} onTap={() => onChoose(row)} />
        ))}
      </View>
      {!rows.length && isLoading ? (
        <Skeleton count={10}>
          <Bars widths={['70%']} />
        </Skeleton>
      ) : (
        <MoreRows
          list={list}
          button={(load) => <CustomButtonOutlineSmall label="Lihat Selanjutnya" onPressed={load} />}
        />
      )}
      {!(rows.length || hasMore || error) && <CenteredEmptyList message="Tidak ada data" />}
    </>
  )
}) as <T extends Named>(props: ChoicesProps<T>) => ReactElement
