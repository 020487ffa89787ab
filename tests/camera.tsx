type Props = { onScanned: (code: string) => unknown }

/** What the camera hands on. */
export const camera = { read: (_code: string): unknown => undefined }

/** Stands in for the view of the camera. */
export default function ScannerView({ onScanned }: Props) {
  camera.read = onScanned
  return <img alt="Kamera" />
}
