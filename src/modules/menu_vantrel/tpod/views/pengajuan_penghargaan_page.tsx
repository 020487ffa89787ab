/*
 * Shows a PDF guide with a button to download it and another that opens the application form.
 */
import { CustomButtonAction, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { Page } from '@/components/frame/page'
import { PdfView } from '@/platform/pdf_view'
import { NetworkHelper } from '@/services/repository/network_helper'
import { Nav } from '@/utils/navigation'
import { launchURL } from '@/utils/utility'

/** How awards are proposed, to be read before one begins. */
export default function PengajuanPenghargaanPage() {
  // The viewer reads the bundled asset, while Unduh opens what `awardGuide()` returns, asked for
  // at the press. They are two sources: replacing one leaves the other as it was.
  return (
    <Page
      title="Pengajuan Penghargaan"
      action={
        <CustomButtonAction label="Unduh" icon="download" onPressed={() => launchURL(NetworkHelper.awardGuide())} />
      }
      footer={<CustomButtonPrimary label="Ajukan" onPressed={() => Nav.to('/form-pengajuan-penghargaan-page')} />}
    >
      <PdfView path="assets/pdf/zemka.pdf" isAsset />
    </Page>
  )
}
