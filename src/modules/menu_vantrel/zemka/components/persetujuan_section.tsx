/*
 * Shows the proposals awaiting a decision, either person by person or summed up by body, together
 * with totals, search, filter and export. ZemkaMainController holds the chosen view, the period,
 * the keyword and both lists; the header reads them and calls back into the controller, which
 * makes the section render again. Both views share Header and differ in their list, counts, column
 * heads and rows. Only the view by person has the button for the minutes and shows links to
 * minutes already written. The level and the council of the person decide on the tabs and on which
 * minutes are linked.
 */
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { BottomBar } from '@/components/appbars/bottom_bar'
import { CustomButtonOutlineSmall, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { saveAs } from '@/components/dialogs/save_as'
import { CustomSearch } from '@/components/forms/custom_search'
import { CustomTabBar } from '@/components/frame/custom_tab_bar'
import { PageBottom } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { Counters } from '@/components/lists/counters'
import { PagedListView } from '@/components/lists/paged_list_view'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { openWebPage } from '@/utils/utility'
import { ZemkaMainController } from '../controllers/zemka_main_controller'
import type { PersetujuanKwartirModel, PersetujuanModel, SummaryPersetujuanModel } from '../models/pengajuan_model'
import { ownCouncil, ownLevel } from '../rights'
import { StatusPersetujuanCard } from './award_status'
import {
  AwardHead,
  AwardRow,
  AwardSkeleton,
  AwardTotal,
  PeriodChip,
  showAwardFilter,
  useAwardStyles,
} from './award_table'

/** The proposals on which the headquarters of the person decides, one by one or by the bodies below. */
export const PersetujuanSection = observer(function PersetujuanSection() {
  const styles = useAwardStyles()
  const c = useController(ZemkaMainController)
  // The value of approvalView doubles as the index of the tabs in Header: 0 is falsy and gives the
  // view by person, 1 gives the view by body. The order of the tab labels must therefore match
  // this test.
  const { approvalView, listPersetujuan, listPersetujuanKwartir } = c
  // The minutes are about all proposals, also those that a search or a filter hides.
  const isNarrowed = !!c.keyword || c.filterPersetujuan.filter.isApplied
  // What both lists have in common. It is spread before the other props, so a list could still
  // override one of these by naming it afterwards.
  const common = { isDivided: true, skeleton: <AwardSkeleton />, empty: 'Belum ada data' }
  if (approvalView)
    return (
      <PagedListView
        key="kwartir"
        {...common}
        list={listPersetujuanKwartir.list}
        header={
          <Header c={c} counts={listPersetujuanKwartir.counts} total="Total Kwartir">
            <AwardHead first="Kwartir" last="Detail" />
          </Header>
        }
        row={(row) => <Kwartir row={row} periode={c.periodePersetujuan} />}
      />
    )
  // With no rows loaded the button is enabled only if the list is narrowed: 0 rows with a keyword
  // says merely that nothing matches, while 0 rows without keyword and filter leaves nothing to
  // write minutes about.
  return (
    <>
      <PagedListView
        key="anggota"
        {...common}
        list={listPersetujuan.list}
        header={
          <Header c={c} counts={listPersetujuan.counts} total="Total Pengajuan">
            <AwardHead first="Anggota" last="Cek Data" />
          </Header>
        }
        row={row}
      />
      <PageBottom>
        <BottomBar style={styles.bar}>
          <CustomButtonPrimary
            label="Buat Berita Acara"
            enabled={isNarrowed || listPersetujuan.list.rows.length > 0}
            onPressed={c.buatBeritaAcara}
          />
        </BottomBar>
      </PageBottom>
    </>
  )
})

/**
 * The counts may be missing, and Summary then passes undefined for each number instead of a zero.
 * The children are the column heads, which Header puts last so that they stand right above the
 * rows.
 */
type HeaderProps = { c: ZemkaMainController; counts?: SummaryPersetujuanModel; total: string; children: ReactNode }

const Header = observer(function Header({ c, counts, total, children }: HeaderProps) {
  const styles = useAwardStyles()
  // The filter and the keyword are the same objects for both views, so what is set in one view is
  // also shown in the header of the other.
  const { filterPersetujuan } = c
  // The level 'kwarcab' gets a plain heading in place of the tabs, so this header offers it no way
  // to change the view. All other levels get both tabs.
  return (
    <View style={styles.header}>
      {ownLevel() === 'kwarcab' ? (
        <AppText role="heading" variant="headlineLarge">
          Persetujuan Penghargaan
        </AppText>
      ) : (
        <CustomTabBar labels={['Anggota', 'Kwartir']} index={c.approvalView} onTap={c.openView} />
      )}
      <View style={styles.buttons}>
        <PeriodChip periods={c.listPelaksanaan} value={c.periodePersetujuan} onChosen={c.choosePersetujuan} />
        <CustomButtonOutlineSmall
          label="Download Excel"
          onPressed={() => saveAs('xlsx', async (name) => c.getExcel('persetujuan', name))}
        />
      </View>
      <Summary total={total} counts={counts} />
      <View style={styles.search}>
        <CustomSearch
          initial={c.keyword}
          onSubmitted={c.searchPersetujuan}
          onFilter={() => showAwardFilter(filterPersetujuan, c.listPenghargaan)}
          isFiltered={filterPersetujuan.filter.isApplied}
        />
      </View>
      {children}
    </View>
  )
})

/** How many proposals there are of each state. */
export const Summary = ({ total, counts }: { total: string; counts?: SummaryPersetujuanModel }) => (
  <View style={{ gap: Sizes.size8 }}>
    <AwardTotal label={total} count={counts?.total} />
    <Counters
      items={[
        ['Memenuhi Syarat', counts?.total_approved],
        ['Tidak Memenuhi Syarat', counts?.total_rejected],
      ]}
    />
    <Counters
      items={[
        ['Perlu Pertimbangan', counts?.total_pertimbangan],
        ['Belum di Verifikasi', counts?.total_belum_diapprove],
      ]}
    />
  </View>
)

/**
 * Kept outside the section, so the list receives the same function on every render. This is also
 * where hasMinutes is switched on; a Persetujuan used without it shows no link.
 */
const row = (row: PersetujuanModel) => <Persetujuan hasMinutes row={row} />

type RowProps = { row: PersetujuanModel; hasMinutes?: boolean }

export const Persetujuan = observer(function Persetujuan({ row, hasMinutes }: RowProps) {
  const { id, nama, nta, penghargaan } = row
  // Opens the page that the list of proposals also uses, but with isCheck set to true.
  return (
    <AwardRow
      title={nama}
      texts={[nta, penghargaan?.nama]}
      middle={<StatusPersetujuanCard row={row} />}
      onTap={() => Nav.to('/data-chech-member', { id, isCheck: true })}
    >
      {hasMinutes && <ButtonLink row={row} />}
    </AwardRow>
  )
})

/** The minutes that the council of the person has written about it. */
function ButtonLink({ row }: { row: PersetujuanModel }) {
  const styles = useStyles()
  const council = ownCouncil()
  // The key is put together from the council, so its values must match the endings of the
  // berita_acara_ fields of the model. Without a council the lookup is skipped and no key ending
  // in 'undefined' is ever read.
  const minutes = council && row[`berita_acara_${council}`]
  // No link is drawn until there are minutes to open, so openWebPage gets a non-empty value.
  if (!minutes) return null
  return (
    <CustomOnTap role="link" onTap={() => openWebPage(minutes)} style={styles.link}>
      <AppText color="primary" style={styles.bold}>
        Link Berita Acara
      </AppText>
    </CustomOnTap>
  )
}

const Kwartir = observer(function Kwartir({ row, periode }: { row: PersetujuanKwartirModel; periode?: string }) {
  const styles = useStyles()
  const { kwartir, total_pengajuan, total_setujui, total_ditolak, total_belum_dicek } = row
  // The const assertion keeps the icon and colour names as literals instead of widening them to
  // string. The labels also serve as React keys below, so they have to differ from each other.
  const counts = [
    { label: 'Pengajuan', icon: 'person', color: 'primary', count: total_pengajuan },
    { label: 'Memenuhi Syarat', icon: 'tick-square', color: 'secondary', count: total_setujui },
    { label: 'Tidak Memenuhi Syarat', icon: 'close-square', color: 'error', count: total_ditolak },
    { label: 'Belum di Verifikasi', icon: 'clock', color: 'primary', count: total_belum_dicek },
  ] as const
  // The detail page needs both the id of the body and the period. If either is missing, or the id
  // is 0, the && chain stops and the tap leads nowhere.
  const open = ({ id, nama }: { id?: number; nama: string }) =>
    id && periode && Nav.to('/detail-zemka-kwartir', { kwartir: { id, nama }, periode })
  // A row without a body is titled '-' and gets no function to open. Only icons and numbers are
  // visible in the counts, so each pair carries a spoken label: 12 proposals are read as
  // 'Pengajuan 12'.
  return (
    <AwardRow title={kwartir?.nama ?? '-'} onTap={kwartir && (() => open(kwartir))}>
      <View style={styles.counts}>
        {counts.map(({ label, icon, color, count }) => (
          <View key={label} accessible role="img" aria-label={`${label} ${count}`} style={styles.count}>
            <Icon name={icon} size={Sizes.size16} color={color} />
            <AppText>{count}</AppText>
          </View>
        ))}
      </View>
    </AwardRow>
  )
})

/**
 * The link is at least 44 high to be easy to hit, and alignSelf keeps its touch area as wide as
 * its text instead of the whole row.
 */
const useStyles = themed(() => ({
  link: { minHeight: 44, alignSelf: 'flex-start', justifyContent: 'center' },
  bold: { fontWeight: '700' },
  counts: { flexDirection: 'row', gap: Sizes.size16 },
  count: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size4 },
}))
