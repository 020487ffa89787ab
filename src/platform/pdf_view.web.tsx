import { useState } from 'react'
import { RemoteView } from '@/components/loading/remote_view'
import { Remote } from '@/state/remote'
import { nameOf } from '@/utils/file_names'
import { files } from './pdf_files'
import type { PdfViewProps } from './pdf_view'

/** Fetched first: whatever an address answers is shown as a document, and never runs as a page. */
async function load(address: string) {
  const read = async (response: Response) => (response.ok ? response.arrayBuffer() : undefined)
  const content = await fetch(address)
    .then(read)
    .catch(() => undefined)
  if (!content) throw new Error('Dokumen tidak dapat dibuka')
  return URL.createObjectURL(new Blob([content], { type: 'application/pdf' }))
}

export function PdfView({ path, isAsset }: PdfViewProps) {
  // Loaded again, it would be a step of its own for the browser's back button.
  const [shown] = useState(
    () => new Remote(() => load(isAsset ? `${files(`./${nameOf(path)}`)}` : path), { isOnce: true }),
  )
  return (
    <RemoteView data={shown}>
      {(address) => <iframe title="Dokumen" src={`${address}#toolbar=0&view=FitH`} style={{ flex: 1, border: 0 }} />}
    </RemoteView>
  )
}
