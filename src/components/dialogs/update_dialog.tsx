/*
 * Offers a newer version and opens the store page of the platform. `forceUpdate` decides whether
 * the person may go on without it.
 */
import { Platform } from 'react-native'
import { CustomButtonOutline, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { ConfigApps } from '@/config/config_apps'
import { openDialog } from '@/utils/overlay'
import type { UpdateConfigModel } from '@/utils/remote_config'
import { launchURL } from '@/utils/utility'
import { DialogCard } from './dialog_card'

type Props = { updateConfig: UpdateConfigModel; onBack: () => void }

/**
 * `default` serves every platform but iOS.
 */
const storePage = Platform.select({
  ios: `https://apps.apple.com/app/id${ConfigApps.appStoreId}`,
  default: `https://play.google.com/store/apps/details?id=${ConfigApps.androidApplicationId}`,
})

/**
 * Update only opens the store and does not call `onBack`, so the dialog still stands when the
 * person returns.
 */
export const UpdateDialog = ({ updateConfig, onBack }: Props) => (
  <DialogCard
    title="Versi baru telah tersedia"
    subTitle="Silakan memperbarui aplikasi untuk menikmati fitur baru dan mendapatkan pengalaman aplikasi yang lebih baik"
    buttons={
      <>
        {!updateConfig.forceUpdate && <CustomButtonOutline label="Kembali" onPressed={onBack} />}
        <CustomButtonPrimary label="Update" onPressed={() => launchURL(storePage)} />
      </>
    }
  />
)

// A forced update has to close all ways out together: both options turn false, and the button for
// going back is left out above.
UpdateDialog.show = (updateConfig: UpdateConfigModel) =>
  openDialog((close) => <UpdateDialog updateConfig={updateConfig} onBack={close} />, {
    isDismissable: !updateConfig.forceUpdate,
    isLeftByTap: !updateConfig.forceUpdate,
  })
