/*
 * Shows the attendance QR code of an activity session, with the event, activity and date written
 * below it. Kode draws on two controllers: QrGiatController for the code and its renewal, and
 * AktivitasGiatController for the texts. They load independently, so the code can appear before
 * the texts do, or the other way round. The screen is kept awake and bright while Kode is mounted.
 */
import { observer } from 'mobx-react-lite'
import { CustomButtonOutline } from '@/components/buttons/custom_buttons'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { Skeleton } from '@/components/loading/skeleton'
import { CodePicture } from '@/components/media/code_picture'
import { useAwakeScreen } from '@/platform/awake'
import { useBrightScreen } from '@/platform/brightness'
import { useController } from '@/state/registry'
import { DateHelper } from '@/utils/date_helper'
import type { PageProps } from '@/utils/route'
import { FontSize } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { DalamAcara } from '../../component/dalam_acara'
import { AktivitasGiatController } from '../../controllers/aktivitas_giat_controller'
import { QrGiatController } from '../../controllers/qr_giat_controller'

/** Organisers hold this up to participants, who read it with their own phones. */
export default function GiatQrView({ arg }: PageProps<'/giat-qr-view'>) {
  // The event from DalamAcara replaces the one in the route argument, while the activity, session
  // and order number pass through unchanged.
  return (
    <DalamAcara onlyAdmin acara={arg.acara} title="QR Presensi">
      {(acara) => <Kode arg={{ ...arg, acara }} />}
    </DalamAcara>
  )
}

const Kode = observer(function Kode({ arg }: PageProps<'/giat-qr-view'>) {
  const styles = useStyles()
  // Both screen hooks sit in Kode rather than in the outer page, so they don't run before
  // DalamAcara has rendered it.
  useAwakeScreen()
  useBrightScreen()
  // Activity, session and order number together identify the code. If the picture fails to load,
  // its retry calls qrCodeGiat.reload, which is separate from creatQr behind the button for a new
  // code.
  const { qrCodeGiat, creatQr } = useController(QrGiatController, arg.aktivitas, arg.sesi, arg.noUrut)
  const { giat } = useController(AktivitasGiatController, arg.giat)
  return (
    <Page title="QR Presensi">
      <PageBody>
        <AppText style={styles.title}>Arahkan kamera Anda untuk melakukan presensi</AppText>
        <RemoteView isPart data={qrCodeGiat} skeleton={<Skeleton count={1} block={styles.code} />}>
          {({ qr_code }) => <CodePicture address={qr_code} onRetry={qrCodeGiat.reload} />}
        </RemoteView>
        {!!arg.acara.nama && <AppText style={styles.centred}>{arg.acara.nama}</AppText>}
        <RemoteView isPart data={giat} skeleton={null}>
          {({ nama, aktivitas, sesi }) => {
            // The heading is the name of the activity whose id matches the route. The name of the
            // giat is added above it when the two differ, so if both are "Upacara" the word
            // appears once.
            const judul = aktivitas.find(({ id }) => id === arg.aktivitas)?.nama
            return (
              <>
                {nama !== judul && <AppText style={styles.centred}>{nama}</AppText>}
                <AppText variant="headlineLarge" style={styles.centred}>
                  {judul}
                </AppText>
                <AppText style={styles.centred}>{DateHelper.dateByDay(sesi?.tanggal)}</AppText>
              </>
            )
          }}
        </RemoteView>
        {/* Some back ends fail where there is no code yet. */}
        {!!(qrCodeGiat.value || qrCodeGiat.error) && <CustomButtonOutline label="Buat QR Baru" onPressed={creatQr} />}
      </PageBody>
    </Page>
  )
})

/**
 * The code placeholder is square and stops growing at 400: a width of 320 gives a height of 320,
 * and a width of 600 still gives 400 by 400.
 */
const useStyles = themed(() => ({
  title: { fontSize: FontSize.size16, fontWeight: '700', textAlign: 'center' },
  code: { alignSelf: 'center', width: '100%', maxWidth: 400, height: 'auto', aspectRatio: 1 },
  centred: { textAlign: 'center' },
}))
