/*
 * Lets a participant scan the attendance code and sends it along with their peserta value. The
 * page has two states, chosen by the controller's kode: without one the scanner is shown, and with
 * one the unsent code can be sent again or dropped.
 */
import { observer } from 'mobx-react-lite'
import { CustomButtonOutline, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { Page, PageBody } from '@/components/frame/page'
import { NotifyText } from '@/components/label/notify_text'
import { CardScanner } from '@/components/scanner/card_scanner'
import { useController } from '@/state/registry'
import type { PageProps } from '@/utils/route'
import { PresensiMandiriController } from '../../controllers/presensi_mandiri_controller'

/** Participants read the organisers' code to say that they are there. */
export default observer(function GiatScanMandiriPage({ arg }: PageProps<'/giat-scan-mandiri'>) {
  const { aktivitas, sesi, noUrut, peserta } = arg
  // Looked up by activity, session and order number, so a kept code belongs to that one
  // attendance. A fresh scan and the resend button both go through kirim; they differ in whether
  // the code comes from the camera or from kode.
  const { kode, kirim, lupakan } = useController(PresensiMandiriController, aktivitas, sesi, noUrut)
  return (
    <Page title="Presensi">
      {kode ? (
        <PageBody>
          <NotifyText
            showImage
            title="Presensi Anda belum terkirim"
            subtitle="Kode sudah tersimpan di ponsel ini. Kirim lagi saat ada sinyal."
          />
          <CustomButtonPrimary label="Kirim Lagi" onPressed={() => kirim(kode, peserta)} />
          <CustomButtonOutline label="Pindai Kode Lain" onPressed={lupakan} />
        </PageBody>
      ) : (
        <CardScanner hint="Arahkan QR untuk mulai memindai" onScanned={(code) => kirim(code, peserta)} />
      )}
    </Page>
  )
})
