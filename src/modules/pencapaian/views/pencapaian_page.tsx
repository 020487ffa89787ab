/*
 * Shows who waits for an answer to one kind of request and lets several members be ticked and
 * decided together. The picker sets the kind, the kind selects a controller, and the list, the
 * count and the bar of deeds all read from that controller. A row writes to its ticks, which
 * changes both the count and what the bar acts on.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { View } from 'react-native'
import { DeedBar } from '@/components/appbars/deed_bar'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { CustomDropdownSimple } from '@/components/forms/custom_dropdown_simple'
import { TickRow } from '@/components/forms/tick_row'
import { Page } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { About } from '@/components/label/about'
import { AppText } from '@/components/label/app_text'
import { PagedListView } from '@/components/lists/paged_list_view'
import { session } from '@/controllers/user_controller'
import type { Pencapaian } from '@/modules/menu_vantrel/sku_skk/services/sku_skk_repository'
import { ScrollArea } from '@/platform/scroll_area'
import { Field } from '@/state/form'
import { useController } from '@/state/registry'
import { DateHelper } from '@/utils/date_helper'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { ApprovalSkkSkuController } from '../controllers/approval_skk_sku_controller'
import type { PencapaianData } from '../models/pencapaian_model'

type Kind = { id: Pencapaian; name: string }
/**
 * The tuple type promises at least one entry, so the first can serve as the default without a
 * check.
 */
const typeList: [Kind, ...Kind[]] = [
  { id: 'SKU', name: 'SKU' },
  { id: 'SKK', name: 'SKK' },
  { id: 'KENAIKAN_SKU', name: 'Kenaikan Tingkatan' },
]

/** Whose requests are listed depends on the unit of who looks at them. */
export default function PencapaianPage() {
  return (
    <RemotePage title="Pencapaian" data={session().profile}>
      {() => <Waiting />}
    </RemotePage>
  )
}

const Waiting = observer(function Waiting() {
  const styles = useStyles()
  // Made once by the initialiser of the state. A new field at each render would forget the choice.
  const [kind] = useState(() => new Field<Kind | undefined>('Pencapaian', typeList[0]))
  const { id, name } = kind.value ?? typeList[0]
  // The kind is the controller's argument, so another choice asks for another controller instead
  // of changing this one. Rows and ticks of different kinds stay apart.
  const c = useController(ApprovalSkkSkuController, id)
  const picker = (
    <View style={styles.picker}>
      <CustomDropdownSimple field={kind} items={typeList} isRequired={false} />
    </View>
  )
  // Without rows this is false and nothing is pinned, so the button to choose all is never offered
  // for an empty list.
  const selection = c.rows.length > 0 && (
    <View style={styles.selection}>
      <AppText variant="bodyLarge" style={styles.count}>
        {c.chosenList.length} dipilih dari {c.total}
      </AppText>
      <CustomButtonAction label={c.isAllChosen ? 'Batal Pilih' : 'Pilih Semua'} onPressed={c.chooseAll} />
    </View>
  )
  return (
    <Page title="Pencapaian">
      <ScrollArea above={picker} pinned={selection}>
        <PagedListView
          list={c.pencapaianList.list}
          isDivided
          skeleton={ShimmerLoaderUtils.loadingUserShimmer()}
          empty={`Belum ada pengajuan ${name}`}
          row={(member) => <Member c={c} member={member} />}
        />
      </ScrollArea>
      <DeedBar data={c.chosen} deeds={c.decisions()} />
    </Page>
  )
})

type Props = { c: ApprovalSkkSkuController; member: PencapaianData }

const Member = observer(function Member({ c, member }: Props) {
  const styles = useStyles()
  const requests = c.requestsOf(member)
  // The first request speaks for the row. If it has a `tku_detail`, its description is shown,
  // otherwise the number of requests: three without one give "3 item", followed by the date of the
  // first. A member without requests gives "0 item", and the date helper is handed undefined.
  const [first] = requests
  const what = first?.tku_detail ? first.tku_detail.description : `${requests.length} item`
  const date = DateHelper.longDateFromString(first?.tanggal_pengajuan)
  return (
    <View>
      <TickRow ticks={c.ticks} row={member} title={member.nama} text={`${what}, ${date}`} photo={member.profilePic} />
      <View style={styles.detail}>
        <About value={member.nama}>
          <CustomButtonAction label="Lihat Detail" onPressed={() => c.openDetail(member)} />
        </About>
      </View>
    </View>
  )
})

/**
 * `count` takes the free width, which pushes the button to the end of the line.
 */
const useStyles = themed((colors) => ({
  picker: { paddingHorizontal: Sizes.paddingHorizontalPage },
  selection: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizes.size12,
    paddingHorizontal: Sizes.paddingHorizontalPage,
    backgroundColor: colors.background,
  },
  count: { flex: 1 },
  // Under the name, beside the photo, and as high as a finger without making the row so.
  detail: { alignItems: 'flex-start', marginLeft: Sizes.size52, marginVertical: -Sizes.size10 },
}))
