import { Page } from '@/components/frame/page'
import { CardScanner } from '@/components/scanner/card_scanner'
import { useController } from '@/state/registry'
import { ScanPresenceController } from '../controllers/scan_presence_controller'

/** Participants read the code of a session to say that they are there. */
export default function MemberScanPresencePage() {
  const { presenceUser } = useController(ScanPresenceController)
  return (
    <Page title="Presensi">
      <CardScanner hint="Arahkan QR untuk mulai memindai" denied="Tidak ada akses" onScanned={presenceUser} />
    </Page>
  )
}
