/*
 * Draws a card scanner and passes what it reads to the search controller. The scan method is
 * handed over detached from c, so it must not depend on its receiver.
 */
import { Page } from '@/components/frame/page'
import { CardScanner } from '@/components/scanner/card_scanner'
import { useController } from '@/state/registry'
import { SearchUserController } from '../controllers/search_user_controller'

export default function ScanUserPage() {
  const c = useController(SearchUserController)
  return (
    <Page title="Scan Teman">
      <CardScanner hint="Silahkan Scan QR Kartu Anggota Teman Anda" onScanned={c.scan} />
    </Page>
  )
}
