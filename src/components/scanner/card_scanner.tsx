import { RemoteView } from '@/components/loading/remote_view'
import { loadPage } from '@/platform/page_code'
import { Remote } from '@/state/remote'
import type { ScannerProps } from './scanner_view'

/** The reader is heavy: it loads when somebody scans, and only from here, or it would come with the first page. */
const load = () => loadPage(() => import('./scanner_view'))
const scanner = new Remote(load)

/** Reads QR codes with the back camera. */
export const CardScanner = (props: ScannerProps) => (
  <RemoteView data={scanner}>{({ default: ScannerView }) => <ScannerView {...props} />}</RemoteView>
)

/** The text of a QR code in a chosen picture, or nothing. */
export const readPicture = async (picture: { uri: string }) => (await load()).readPicture(picture)
