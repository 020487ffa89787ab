import { Asset } from 'expo-asset'
import { scanFromURLAsync } from 'expo-camera'

export { CameraView, useCameraPermissions } from 'expo-camera'

/** Browsers without a reader of their own get one from the app; left alone it comes from a server of its makers. */
export async function prepareReader() {
  if ('BarcodeDetector' in globalThis) return true
  const { prepareZXingModule } = await import('barcode-detector')
  const reader = Asset.fromModule(require('zxing-wasm/reader/zxing_reader.wasm')).uri
  prepareZXingModule({ overrides: { locateFile: (path: string) => (path.endsWith('.wasm') ? reader : path) } })
  return true
}

export async function readCode(picture: File) {
  const address = URL.createObjectURL(picture)
  const [found] = await scanFromURLAsync(address, ['qr']).finally(() => URL.revokeObjectURL(address))
  return found?.data
}
