import { scanFromURLAsync } from 'expo-camera'

export { CameraView, useCameraPermissions } from 'expo-camera'

/** The text of a QR code in a picture, or nothing. */
export const readPicture = async ({ uri }: { uri: string }) => (await scanFromURLAsync(uri, ['qr']))[0]?.data
