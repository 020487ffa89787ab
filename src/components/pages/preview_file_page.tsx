/*
 * Shows one PDF under a title bar, with the source deciding whether the path is read as an asset
 * of the app. A download button appears only where the caller allows it and the document comes
 * from the network.
 */
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { Page } from '@/components/frame/page'
import { PdfView } from '@/platform/pdf_view'
import { downloadFileDio } from '@/services/repository/download'
import { nameOf } from '@/utils/file_names'

export type PreviewPdfModel = { path: string; title?: string; isDownloadable?: boolean }

type Props = {
  arg: PreviewPdfModel
  /** Where the document is: in the app, on the phone or on the network. */
  source: 'Asset' | 'Path' | 'Url'
}

export default function PreviewFilePage({ arg: { path, title, isDownloadable }, source }: Props) {
  // Without a title the download is named by what nameOf makes of the path.
  const download = () => downloadFileDio(path, title ?? nameOf(path))
  return (
    <Page
      isPersonal
      title={title}
      action={
        isDownloadable && source === 'Url' && <CustomButtonAction label="Unduh" icon="download" onPressed={download} />
      }
    >
      <PdfView path={path} isAsset={source === 'Asset'} />
    </Page>
  )
}
