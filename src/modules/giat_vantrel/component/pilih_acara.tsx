/*
 * Lets somebody choose an event from a searchable, paged list and writes it into a form field.
 * PilihAcara shows the current name and opens a bottom sheet; DaftarAcara draws the rows in it and
 * passes the tapped one to close, which makes it the result of the awaited call. Rows, keyword and
 * errors live in the PagedList that the caller passes in, not in the sheet.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomButtonOutlineSmall } from '@/components/buttons/custom_buttons'
import { CenteredEmptyList } from '@/components/empty_state/empty_list'
import { CustomSearch } from '@/components/forms/custom_search'
import { MenuRow } from '@/components/forms/menu_row'
import { PickerField } from '@/components/forms/picker_field'
import { MoreRows } from '@/components/lists/more_rows'
import { Bars, Skeleton } from '@/components/loading/skeleton'
import { showCustomBottomSheet } from '@/components/widgets/custom_bottom_sheet'
import type { Field } from '@/state/form'
import type { PagedList } from '@/state/paged_list'
import type { GiatBerandaModel } from '../models/acara_model'

type Props = { field: Field<GiatBerandaModel>; list: PagedList<GiatBerandaModel> }

/** The event in which somebody works. */
export const PilihAcara = observer(function PilihAcara({ field, list }: Props) {
  const choose = async () => {
    // Each opening asks for the list anew. The call is not awaited, so the sheet opens at once
    // and, being an observer, follows the rows as they arrive.
    list.reload()
    const chosen = await showCustomBottomSheet<GiatBerandaModel>((close) => (
      <DaftarAcara list={list} id={field.value.id} onChoose={close} />
    ))
    // Closing the sheet without a tap gives no event, and the field keeps its value.
    if (chosen) field.set(chosen)
  }
  return <PickerField isRequired={false} field={field} icon="down" text={field.value.nama} onTap={choose} />
})

type DaftarProps = Pick<Props, 'list'> & { id: number; onChoose: (acara: GiatBerandaModel) => void }

const DaftarAcara = observer(function DaftarAcara({ list, id, onChoose }: DaftarProps) {
  const { rows, keyword, search, isLoading, hasMore, error } = list
  // The skeleton stands only while there are no rows and a load is running; otherwise MoreRows
  // takes its place. The message about no data needs no rows, no further page and no error, so a
  // failed load is not passed off as an empty list.
  return (
    <>
      <View style={{ flexDirection: 'row' }}>
        <CustomSearch hint="Cari disini.." initial={keyword} onSubmitted={search} />
      </View>
      <View role="list">
        {rows.map((acara) => (
          <MenuRow
            key={acara.id}
            role="option"
            text={acara.nama}
            isCurrent={acara.id === id}
            onTap={() => onChoose(acara)}
          />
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
})
