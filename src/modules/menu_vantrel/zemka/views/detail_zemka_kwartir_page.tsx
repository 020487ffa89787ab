/*
 * Lists the proposals of one kwartir in one period, with counts, a search box and an award filter
 * above them. The kwartir and the period come with the route, and DetailZemkaKwartirController
 * supplies the list, the counts and the filter for them. Search text goes straight to list.search,
 * and the filter sheet works on the controller's filter, so this page keeps no state of its own.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomSearch } from '@/components/forms/custom_search'
import { Page } from '@/components/frame/page'
import { PagedListView } from '@/components/lists/paged_list_view'
import { useController } from '@/state/registry'
import type { PageProps } from '@/utils/route'
import { AwardHead, AwardSkeleton, showAwardFilter, useAwardStyles } from '../components/award_table'
import { ForAdmins } from '../components/for_admins'
import { Persetujuan, Summary } from '../components/persetujuan_section'
import { DetailZemkaKwartirController } from '../controllers/detail_zemka_kwartir_controller'
import type { PersetujuanModel } from '../models/pengajuan_model'

type Props = PageProps<'/detail-zemka-kwartir'>

/** What a lower headquarters has to decide on. */
export default function DetailZemkaKwartirPage({ arg }: Props) {
  return <ForAdmins title={arg.kwartir.nama}>{() => <Proposals arg={arg} />}</ForAdmins>
}

const Proposals = observer(function Proposals({ arg: { kwartir, periode } }: Props) {
  const styles = useAwardStyles()
  // The route carries the name along with the id, so the title is there before any proposal is
  // loaded; the controller needs just the id and the period.
  const { listPersetujuan, filter, listPenghargaan } = useController(DetailZemkaKwartirController, kwartir.id, periode)
  const { list, counts } = listPersetujuan
  return (
    <Page isPersonal title={kwartir.nama}>
      <PagedListView
        isDivided
        list={list}
        skeleton={<AwardSkeleton />}
        empty="Belum ada data"
        header={
          <View style={styles.header}>
            <Summary total="Total Pengajuan" counts={counts} />
            <View style={styles.search}>
              <CustomSearch
                initial={list.keyword}
                onSubmitted={list.search}
                onFilter={() => showAwardFilter(filter, listPenghargaan)}
                isFiltered={filter.filter.isApplied}
              />
            </View>
            <AwardHead first="Anggota" last="Cek Data" />
          </View>
        }
        row={row}
      />
    </Page>
  )
})

/**
 * Defined outside the component, so PagedListView gets the same function on every render.
 */
const row = (row: PersetujuanModel) => <Persetujuan row={row} />
