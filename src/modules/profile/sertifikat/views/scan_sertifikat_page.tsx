/*
 * Looks up a scanned code and, if there is a certificate, puts the detail page in place of the
 * scanner, so that going back does not return to the camera.
 */
import { Page } from '@/components/frame/page'
import { CardScanner } from '@/components/scanner/card_scanner'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { SertifikatController } from '../controllers/sertifikat_controller'

export default function ScanSertifikatPage() {
  const c = useController(SertifikatController)
  // onScanned returns the promise of getPreviewSertif; without it the scanner would have nothing
  // to wait for.
  return (
    <Page title="Pindai Sertifikat">
      <CardScanner
        hint="Arahkan kode QR pada sertifikat untuk ditambahkan"
        onScanned={(code) => c.getPreviewSertif(code, (preview) => Nav.replace('/detail-sertifikat', preview))}
      />
    </Page>
  )
}
