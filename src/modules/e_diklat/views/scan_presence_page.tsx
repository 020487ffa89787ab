/*
 * Reads cards for a session and passes each scanned code to presenceFromAdmin. The scanner sits
 * inside WithSession, so it is not mounted until the isLeading check has let the user through.
 */
import { Page } from '@/components/frame/page'
import { CardScanner } from '@/components/scanner/card_scanner'
import { useController } from '@/state/registry'
import type { PageProps } from '@/utils/route'
import { isLeading, WithSession } from '../components/with_session'
import { ScanPresenceController } from '../controllers/scan_presence_controller'

const TITLE = 'Presensi'

/** Those who run a session read the cards of its participants. */
export default function ScanPresencePage({ arg }: PageProps<'/scan-presence-page'>) {
  // The controller is not tied to a session, which is why the session id goes along with each
  // code.
  const { presenceFromAdmin } = useController(ScanPresenceController)
  return (
    <WithSession id={arg} title={TITLE} isFor={isLeading}>
      {() => (
        <Page title={TITLE}>
          <CardScanner
            hint={'Arahkan QR KTA untuk mulai\nmemindai'}
            denied="Tidak ada akses"
            onScanned={(code) => presenceFromAdmin(arg, code)}
          />
        </Page>
      )}
    </WithSession>
  )
}
