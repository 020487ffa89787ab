/*
 * Lists the members whose cards were scanned for one meeting and lets the list be saved. OfUnit
 * gets managesMeetings as its condition and a function as its child, so Scan, and with it the
 * controller for this meeting, comes into being only when OfUnit calls that function.
 */
import { ScanListPage } from '@/components/scanner/scan_list_page'
import { useController } from '@/state/registry'
import type { PageProps } from '@/utils/route'
import { OfUnit } from '../components/of_unit'
import { managesMeetings } from '../controllers/hak_presensi'
import { ScanMemberMeetController } from '../controllers/scan_member_meet_controller'

const TITLE = 'Presensi'

/** Those in charge read the cards of who comes to a meeting. */
export default function ScanMemberMeetPage({ arg: id }: PageProps<'/scan-member-meet-page'>) {
  return (
    <OfUnit title={TITLE} isFor={managesMeetings}>
      {() => <Scan id={id} />}
    </OfUnit>
  )
}

function Scan({ id }: { id: number }) {
  // The meeting id goes to the controller, so the scanned members belong to this one meeting.
  const { scannedMembers } = useController(ScanMemberMeetController, id)
  return (
    <ScanListPage
      title={TITLE}
      denied="Tidak ada akses"
      cards={scannedMembers}
      saveLabel="Simpan"
      empty="Belum ada anggota sudah presensi"
      row={({ nama, nta, profile_pic }) => ({ name: nama, text: nta, photo: profile_pic })}
    />
  )
}
