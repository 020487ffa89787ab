/*
 * Lets managers set the attendance of each member of a meeting and send it. Presence loads the
 * meeting first, then Members adds ListPresenceController, which holds the paged members and the
 * choices not yet sent. Choosing a status on a row only marks it in the controller; Simpan sends
 * what was chosen. Hadir Semua and the card scanner are two other ways to the same result, and the
 * scanner's button shows how many cards still wait.
 */
import { observer } from 'mobx-react-lite'
import { useCallback } from 'react'
import { View } from 'react-native'
import { CustomButtonPrimary, CustomButtonPrimarySmall } from '@/components/buttons/custom_buttons'
import { FloatingButton } from '@/components/buttons/floating_button'
import { CustomDropdownOption } from '@/components/forms/custom_dropdown_option'
import { CustomSearch } from '@/components/forms/custom_search'
import { LeaveGuard, unsent } from '@/components/frame/leave_guard'
import { Page } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { AppText } from '@/components/label/app_text'
import { Counters } from '@/components/lists/counters'
import { MemberRow } from '@/components/lists/member_row'
import { PagedListView } from '@/components/lists/paged_list_view'
import { Icon } from '@/components/media/icon'
import { ScrollArea } from '@/platform/scroll_area'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import type { PageProps } from '@/utils/route'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { HeaderDetailMeet } from '../components/header_detail_meet'
import { OfUnit } from '../components/of_unit'
import { DetailMeetController } from '../controllers/detail_meet_controller'
import { managesMeetings } from '../controllers/hak_presensi'
import { ListPresenceController } from '../controllers/list_presence_controller'
import { ScanMemberMeetController } from '../controllers/scan_member_meet_controller'
import type { DetailMeetModel } from '../models/meet_model'
import { type MemberPresenceModel, statusHadir } from '../models/member_presence_model'

const TITLE = 'Presensi'

/**
 * The parts below share one controller by prop, so a choice made in a row is seen by the button
 * and the guard in Members.
 */
type Props = { c: ListPresenceController }

/** Who came to a meeting: those in charge say so for each member, or read their cards. */
export default function ListPresencePage({ arg: id }: PageProps<'/list-presence-page'>) {
  return (
    <OfUnit title={TITLE} isFor={managesMeetings}>
      {() => <Presence id={id} />}
    </OfUnit>
  )
}

function Presence({ id }: { id: number }) {
  // Only the meeting is awaited here; the member list does its own loading inside the page.
  const { detailMeet } = useController(DetailMeetController, id)
  return (
    <RemotePage title={TITLE} data={detailMeet}>
      {(meet) => <Members meet={meet} />}
    </RemotePage>
  )
}

const Members = observer(function Members({ meet }: { meet: DetailMeetModel }) {
  const styles = useStyles()
  const c = useController(ListPresenceController, meet.id)
  const { list } = c.members
  // Asks for the controller with the same meeting id as Presence does, because a refresh has to
  // reload the data that meet comes from.
  const { detailMeet } = useController(DetailMeetController, meet.id)
  // Bound to c alone, so the list keeps its row renderer when a choice redraws the page.
  const row = useCallback((member: MemberPresenceModel) => <MemberPresenceCard c={c} member={member} />, [c])
  // The summary may be missing, or lack a status nobody has. { Hadir: 12, Sakit: 1 } gives 12, 0,
  // 1 and 0.
  const { Hadir = 0, Izin = 0, Sakit = 0, Alpa = 0 } = meet.summarise ?? {}
  // The data key is Alpa but the label on screen is Alfa, so the two spellings must not be unified
  // by accident. The order here is the order of display.
  const counts: [string, number][] = [
    ['Hadir', Hadir],
    ['Izin', Izin],
    ['Sakit', Sakit],
    ['Alfa', Alpa],
  ]
  // Simpan and the leave guard both go by the size of chosen, so there is a question on leaving
  // exactly when there is something to send. Pulling to refresh waits for the meeting and the
  // members together, since the counters come from the one and the rows from the other.
  return (
    <Page
      title={TITLE}
      floating={<ScanCards id={meet.id} />}
      footer={<CustomButtonPrimary label="Simpan" enabled={c.chosen.size > 0} onPressed={c.onPostPresence} />}
    >
      <LeaveGuard isNeeded={() => c.chosen.size > 0} question={unsent} />
      <ScrollArea
        above={
          <View style={styles.above}>
            <HeaderDetailMeet isCompact meet={meet} />
            <Counters items={counts} />
          </View>
        }
        pinned={<Search c={c} />}
      >
        <PagedListView
          isDivided
          list={list}
          row={row}
          onRefresh={() => Promise.all([detailMeet.reload(), list.reload()])}
          skeleton={ShimmerLoaderUtils.loadingUserShimmer()}
          empty={list.keyword ? 'Data anggota tidak ditemukan' : 'Tidak ada anggota'}
        />
      </ScrollArea>
    </Page>
  )
})

/** Everybody can be present only where everybody is meant. */
const Search = observer(function Search({ c }: Props) {
  const styles = useStyles()
  const { list, counts } = c.members
  // No counts have arrived at first, so the total starts at 0, and that also keeps Hadir Semua
  // hidden until members are known to exist.
  const total = counts?.total ?? 0
  // Hadir Semua disappears during a search because the repository's call for everybody carries
  // only the meeting id. Next to a filtered list it would seem to concern the matches, yet it
  // would mark all members.
  return (
    <View style={styles.pinned}>
      <CustomSearch initial={list.keyword} onSubmitted={list.search} />
      <View style={styles.row}>
        <AppText variant="headlineMedium" style={styles.text}>
          {total} Anggota
        </AppText>
        {total > 0 && !list.keyword && <CustomButtonPrimarySmall label="Hadir Semua" onPressed={c.onPostAllPresence} />}
      </View>
    </View>
  )
})

/**
 * An observer of its own, so that a new choice can redraw this row without relying on the list to
 * do so.
 */
const MemberPresenceCard = observer(function MemberPresenceCard({
  c,
  member,
}: Props & { member: MemberPresenceModel }) {
  const styles = useStyles()
  const { nama, nta, profile_pic } = member
  // Stays undefined when no entry has the member's code. The row then shows "Pilih" in the muted
  // colour and the label says "belum dipilih".
  const status = statusHadir.find(({ code }) => code === c.statusOf(member))
  // The label names the member, since the visible trigger shows only the status. Filtering drops
  // an empty nta: with nta "123" an unset row ends in "belum dipilih, 123", without one it ends in
  // "belum dipilih" and no trailing comma.
  return (
    <MemberRow
      name={nama}
      text={nta}
      photo={profile_pic}
      end={
        <CustomDropdownOption
          items={statusHadir}
          value={status}
          label={[`Kehadiran ${nama}: ${status?.text ?? 'belum dipilih'}`, nta].filter(Boolean).join(', ')}
          onChanged={({ code }) => c.choose(member, code)}
          style={styles.picker}
          trigger={
            <>
              <AppText variant="labelLarge" color={status ? 'primary' : 'inverseSurface'}>
                {status?.text ?? 'Pilih'}
              </AppText>
              <Icon name="down" size={Sizes.size16} color={status ? 'primary' : 'inverseSurface'} />
            </>
          }
        />
      }
    />
  )
})

/** Cards that wait on this phone are not forgotten. */
const ScanCards = observer(function ScanCards({ id }: { id: number }) {
  // With 3 cards waiting the button is extended and reads "3 kartu belum terkirim"; with 0 it
  // shrinks and its label is "Pindai KTA". Reading the length inside this observer keeps a change
  // in the cards from redrawing the whole page.
  const { length } = useController(ScanMemberMeetController, id).scannedMembers.cards
  return (
    <FloatingButton
      icon="qr-code"
      label={length ? `${length} kartu belum terkirim` : 'Pindai KTA'}
      isExtended={length > 0}
      onPressed={() => Nav.to('/scan-member-meet-page', id)}
    />
  )
})

/**
 * The row's minimum height of 48 holds when a search takes the button away, and the picker's
 * minimum size keeps a short status easy to tap. The pinned bar is opaque so that members scroll
 * out of sight behind it.
 */
const useStyles = themed((colors) => ({
  above: { gap: Sizes.size12, padding: Sizes.paddingHorizontalPage, paddingBottom: 0 },
  pinned: {
    gap: Sizes.size4,
    paddingTop: Sizes.size12,
    paddingHorizontal: Sizes.paddingHorizontalPage,
    borderBottomWidth: 1,
    borderColor: colors.surfaceTint,
    backgroundColor: colors.background,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12, minHeight: 48 },
  text: { flex: 1 },
  picker: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: Sizes.size4,
    minWidth: Sizes.size76,
    minHeight: 44,
  },
}))
