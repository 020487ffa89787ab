import { scanFromURLAsync } from 'expo-camera'

export { CameraView, useCameraPermissions } from 'expo-camera'

/** Phones have a reader of their own. */
export const prepareReader = async () => true

/** The text of a QR code in a picture, or nothing. */
export const readCode = async ({ uri }: { uri: string }) => (await scanFromURLAsync(uri, ['qr']))[0]?.data
