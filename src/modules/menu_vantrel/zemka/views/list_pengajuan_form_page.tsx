/*
 * Lists the people a proposal form link was sent to, for one period that can be changed in the
 * header. Periode reads the chosen period from ZemkaMainController and passes it to Links, which
 * asks ListPengajuanFormController for the list of that period. A choice in the chip goes back
 * through choosePengajuan to ZemkaMainController, and a changed period comes down again by the
 * same path.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomSearch } from '@/components/forms/custom_search'
import { Page } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { AppText } from '@/components/label/app_text'
import { PagedListView } from '@/components/lists/paged_list_view'
import { useController } from '@/state/registry'
import { DateHelper } from '@/utils/date_helper'
import { AwardHead, AwardRow, AwardSkeleton, PeriodChip, useAwardStyles } from '../components/award_table'
import { ForAdmins } from '../components/for_admins'
import { ListPengajuanFormController } from '../controllers/list_pengajuan_form_controller'
import { ZemkaMainController } from '../controllers/zemka_main_controller'
import type { LinkPengajuanModel } from '../models/pengajuan_model'

const TITLE = 'Link Pengajuan'

/** To whom the form has been sent. */
export default function ListPengajuanFormPage() {
  return <ForAdmins title={TITLE}>{() => <Periode />}</ForAdmins>
}

/** The year is that of the proposals below, and stays so when the page closes. */
const Periode = observer(function Periode() {
  // The default gives Links a string for its key and its prop even while no period is set.
  const { activePelaksanaan, periodePengajuan = '' } = useController(ZemkaMainController)
  // The key mounts Links anew when the period changes, so the search box starts from the keyword
  // of the new list instead of keeping text typed for the former period.
  return (
    <RemotePage title={TITLE} data={activePelaksanaan}>
      {() => <Links key={periodePengajuan} periode={periodePengajuan} />}
    </RemotePage>
  )
})

const Links = observer(function Links({ periode }: { periode: string }) {
  const styles = useAwardStyles()
  const { listPelaksanaan, choosePengajuan } = useController(ZemkaMainController)
  const { listLinkPengajuan } = useController(ListPengajuanFormController, periode)
  return (
    <Page title={TITLE}>
      <PagedListView
        isDivided
        list={listLinkPengajuan}
        skeleton={<AwardSkeleton />}
        empty="Belum ada data"
        header={
          <View style={styles.header}>
            <View style={styles.buttons}>
              <AppText role="heading" variant="headlineLarge">
                List Pengajuan Formulir
              </AppText>
              <PeriodChip periods={listPelaksanaan} value={periode} onChosen={choosePengajuan} />
            </View>
            <View style={styles.search}>
              <CustomSearch initial={listLinkPengajuan.keyword} onSubmitted={listLinkPengajuan.search} />
            </View>
            <AwardHead first="Anggota" last="Dikirimkan" />
          </View>
        }
        row={(row) => <Link row={row} />}
      />
    </Page>
  )
})

const Link = observer(function Link({ row }: { row: LinkPengajuanModel }) {
  // sekolah may be missing, and its name is then undefined in texts. The row gets no onTap, as
  // there is no detail to open from here.
  const { nama, no_whatsapp, sekolah, created_at } = row
  return (
    <AwardRow
      title={nama}
      texts={[no_whatsapp, sekolah?.name]}
      middle={<AppText>{DateHelper.simpleDate(created_at)}</AppText>}
    />
  )
})
