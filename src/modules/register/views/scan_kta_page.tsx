/*
 * Shows the card scanner and passes each scanned code to onCodeScanned of RegisterController,
 * which carries the registration on.
 */
import { observer } from 'mobx-react-lite'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { Page } from '@/components/frame/page'
import { CardScanner } from '@/components/scanner/card_scanner'
import { Controllers } from '@/state/registry'
import { useBeginning } from '@/utils/beginning'
import { openHelpChat } from '@/utils/help_chat'
import { RegisterController } from '../controllers/register_controller'

export default observer(function ScanKtaPage() {
  // Keeps the scanned card until the page that takes this one's place has loaded.
  const c = Controllers.put(RegisterController)
  // Compared with undefined instead of tested for truth, so that a role whose enum value is falsy,
  // such as 0, would still count as chosen.
  useBeginning(c.typeUser !== undefined)
  return (
    <Page title="Daftar" action={<CustomButtonAction label="Bantuan" icon="help" onPressed={openHelpChat} />}>
      <CardScanner hint="Arahkan KTA Anda untuk mulai memindai" onScanned={c.onCodeScanned} />
    </Page>
  )
})
