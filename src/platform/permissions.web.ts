import { MessageUtils } from '@/utils/message_utils'

/** Browsers ask by themselves when a page first uses the camera or the place. */
export async function requestPermissions() {}

export const askForPlace = () => MessageUtils.general('Izinkan akses lokasi di pengaturan browser')
