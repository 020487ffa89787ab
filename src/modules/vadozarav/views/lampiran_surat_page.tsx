/*
 * Shows the PDF behind a url and offers a button that downloads it. View and download use the same
 * url; the title only goes to the download, as the page heading is fixed.
 */
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { Page } from '@/components/frame/page'
import { PdfView } from '@/platform/pdf_view'
import { downloadFileDio } from '@/services/repository/download'
import type { LampiranModel } from '../models/lampiran_model'

/** A document of a letter or memo. */
export default function LampiranSuratPage({ arg: { url, title } }: { arg: LampiranModel }) {
  return (
    <Page
      title="Lampiran"
      action={<CustomButtonAction label="Unduh" icon="download" onPressed={() => downloadFileDio(url, title)} />}
    >
      <PdfView path={url} isAsset={false} isSwiped />
    </Page>
  )
}
