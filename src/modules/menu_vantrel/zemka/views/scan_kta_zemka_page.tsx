/*
 * Scans the QR code of a card, hands it to checkNtaByKta of the form's controller and then leads
 * on to the form.
 */
import { Page } from '@/components/frame/page'
import { CardScanner } from '@/components/scanner/card_scanner'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import type { PageProps } from '@/utils/route'
import { ForProposer } from '../components/for_admins'
import { SubmitMemberFormController } from '../controllers/submit_member_form_controller'

/** Reads the card of whoever is proposed into the form below. */
export default function ScanKtaZemkaPage({ arg: jenis }: PageProps<'/scan-kta-zemka'>) {
  return (
    <ForProposer title={TITLE} jenis={jenis}>
      {() => <Scanner jenis={jenis} />}
    </ForProposer>
  )
}

const TITLE = 'Scan Kode QR'

function Scanner({ jenis }: { jenis: PageProps<'/scan-kta-zemka'>['arg'] }) {
  const { checkNtaByKta } = useController(SubmitMemberFormController, jenis)
  const read = async (code: string) => {
    // A code that is not accepted leaves the scanner open for another try.
    if (!(await checkNtaByKta(code))) return
    // With a form already open, the scanner just closes; otherwise the form takes the scanner's
    // place. Opening the form in both cases would put a second one on top of the first.
    const hasForm = Nav.opened().some(({ name }) => name === '/submit-member-form')
    if (hasForm) Nav.back()
    else Nav.replace('/submit-member-form', jenis)
  }
  return (
    <Page title={TITLE}>
      <CardScanner hint="Arahkan KTA anda untuk mulai memindai" onScanned={read} />
    </Page>
  )
}
