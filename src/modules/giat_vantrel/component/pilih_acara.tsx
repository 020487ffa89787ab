import { observer } from 'mobx-react-lite'
import { ActivityIndicator, View } from 'react-native'
import { CustomButtonOutlineSmall } from '@/components/buttons/custom_buttons'
import { CenteredEmptyList } from '@/components/empty_state/empty_list'
import { FailedNotice } from '@/components/failed_notice'
import { CustomSearch } from '@/components/forms/custom_search'
import { MenuRow } from '@/components/forms/menu_row'
import { PickerField } from '@/components/forms/picker_field'
import { Bars, Skeleton } from '@/components/skeleton'
import { showCustomBottomSheet } from '@/components/widgets/custom_bottom_sheet'
import type { Field } from '@/utils/form'
import type { PagedList } from '@/utils/paged_list'
import { useTheme } from '@/utils/theme'
import type { GiatBerandaModel } from '../models/acara_model'

type Props = { field: Field<GiatBerandaModel>; list: PagedList<GiatBerandaModel> }

/** The event in which somebody works. */
export const PilihAcara = observer(function PilihAcara({ field, list }: Props) {
  const choose = async () => {
    list.reload()
    const chosen = await showCustomBottomSheet<GiatBerandaModel>((close) => (
      <DaftarAcara list={list} id={field.value.id} onChoose={close} />
    ))
    if (chosen) field.set(chosen)
  }
  return <PickerField isRequired={false} field={field} icon="down" text={field.value.nama} onTap={choose} />
})

type DaftarProps = Pick<Props, 'list'> & { id: number; onChoose: (acara: GiatBerandaModel) => void }

const DaftarAcara = observer(function DaftarAcara({ list, id, onChoose }: DaftarProps) {
  const { rows, keyword, search } = list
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
      <Lanjutan list={list} />
    </>
  )
})

/** What follows the events that are here. */
const Lanjutan = observer(function Lanjutan({ list }: Pick<Props, 'list'>) {
  const { rows, isLoading, hasMore, error, retry } = list
  const { colors } = useTheme()
  if (error) return <FailedNotice isCompact error={error} onRetry={retry} />
  if (isLoading && rows.length) return <ActivityIndicator color={colors.primary} />
  if (isLoading)
    return (
      <Skeleton count={10}>
        <Bars widths={['70%']} />
      </Skeleton>
    )
  if (hasMore) return <CustomButtonOutlineSmall label="Lihat Selanjutnya" onPressed={retry} />
  return !rows.length && <CenteredEmptyList message="Tidak ada data" />
})
