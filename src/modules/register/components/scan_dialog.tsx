/*
 * Begins the registration with a question about the membership card. Whoever has none is sent to a
 * web form; whoever has one sees the terms, and after consent goes on to choose a role.
 */
import { CustomButtonOutline, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { DialogCard } from '@/components/dialogs/dialog_card'
import { showCustomBottomSheet } from '@/components/widgets/custom_bottom_sheet'
import { DirectoryAsset } from '@/constants/directory_asset'
import { NetworkHelper } from '@/services/repository/network_helper'
import { LoadingUtils } from '@/utils/loader'
import { Nav } from '@/utils/navigation'
import { openDialog } from '@/utils/overlay'
import { getTermConfirmation } from '@/utils/remote_config'
import { launchURL } from '@/utils/utility'
import { ConsentSheet } from './consent_sheet'

type Answer = 'Belum' | 'Sudah'

/** Asks for the card that a person registers with. */
export const ScanDialog = ({ onClose }: { onClose: (answer: Answer) => void }) => (
  <DialogCard
    image={DirectoryAsset.cards}
    title="Apakah Anda sudah memiliki Kartu Tanda Anggota Vantrel yang terstandarisasi Nasional?"
    buttons={
      <>
        <CustomButtonOutline label="Belum" onPressed={() => onClose('Belum')} />
        <CustomButtonPrimary label="Sudah" onPressed={() => onClose('Sudah')} />
      </>
    }
  />
)

// An end without an answer matches neither line and leads nowhere. The terms are not awaited, so
// the promise is settled while they are still being loaded or read.
ScanDialog.show = async () => {
  const answer = await openDialog<Answer>((close) => <ScanDialog onClose={close} />)
  if (answer === 'Belum') launchURL(NetworkHelper.formregister)
  if (answer === 'Sudah') showConfirmationPrivacy()
}

async function showConfirmationPrivacy() {
  // Fetched before the sheet opens, so it has its full text from the start.
  const terms = await LoadingUtils.during(getTermConfirmation)
  // Only the button closes with `true`; leaving the sheet in another way does not count as
  // consent.
  const isAgreed = await showCustomBottomSheet<true>((close) => (
    <ConsentSheet terms={terms} onAgree={() => close(true)} />
  ))
  if (isAgreed) Nav.to('/register-choose-role')
}
