import { useState } from 'react'
import Pdf from 'react-native-pdf'
import { FailedNotice } from '@/components/failed_notice'
import { nameOf } from '@/utils/file_names'
import { cprint } from '@/utils/utility'
import { files } from './pdf_files'

export type PdfViewProps = {
  path: string
  /** A document that came with the app. */
  isAsset: boolean
}

const DAY = 24 * 60 * 60

export function PdfView({ path, isAsset }: PdfViewProps) {
  const [isBroken, setIsBroken] = useState(false)
  if (isBroken) return <FailedNotice error="Dokumen tidak dapat dibuka" onRetry={() => setIsBroken(false)} />
  const failed = (error: unknown) => {
    cprint(error, { errorIn: 'pdf' })
    setIsBroken(true)
  }
  const source = isAsset ? (files(`./${nameOf(path)}`) as number) : { uri: path, cache: true, expiration: DAY }
  return <Pdf source={source} trustAllCerts={false} fitPolicy={0} onError={failed} style={{ flex: 1 }} />
}
