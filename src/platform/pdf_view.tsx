import { Asset } from 'expo-asset'
import { useState } from 'react'
import Pdf from 'react-native-pdf'
import { FailedNotice } from '@/components/loading/failed_notice'
import { RemoteView } from '@/components/loading/remote_view'
import { Remote } from '@/state/remote'
import { nameOf } from '@/utils/file_names'
import { cprint } from '@/utils/utility'
import { files } from './pdf_files'

export type PdfViewProps = {
  path: string
  /** A document that came with the app. */
  isAsset: boolean
  /** A finger turns its pages sideways, one at a time. Browsers have a way of their own. */
  isSwiped?: boolean
}

const DAY = 24 * 60 * 60

/** In a release such a document is inside the app, where only a copy of it can be read. */
async function copyAsset(path: string) {
  const { localUri } = await Asset.fromModule(files(`./${nameOf(path)}`) as number).downloadAsync()
  return localUri ?? ''
}

export function PdfView({ path, isAsset, isSwiped }: PdfViewProps) {
  const [copied] = useState(() => new Remote(() => copyAsset(path)))
  return isAsset ? (
    <RemoteView data={copied}>{(copy) => <Document path={copy} />}</RemoteView>
  ) : (
    <Document path={path} isSwiped={isSwiped} />
  )
}

function Document({ path, isSwiped }: Pick<PdfViewProps, 'path' | 'isSwiped'>) {
  const [isBroken, setIsBroken] = useState(false)
  if (isBroken) return <FailedNotice error="Dokumen tidak dapat dibuka" onRetry={() => setIsBroken(false)} />
  const failed = (error: unknown) => {
    cprint(error, { errorIn: 'pdf' })
    setIsBroken(true)
  }
  const source = { uri: path, cache: path.startsWith('http'), expiration: DAY }
  return (
    <Pdf
      source={source}
      trustAllCerts={false}
      fitPolicy={0}
      horizontal={isSwiped}
      enablePaging={isSwiped}
      onError={failed}
      style={{ flex: 1 }}
    />
  )
}
