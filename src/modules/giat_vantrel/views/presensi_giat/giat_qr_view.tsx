import { View } from 'react-native'
import { AppText } from '@/components/app_text'
import { Page, PageBody } from '@/components/page'
import { RemoteView } from '@/components/remote_view'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import { DateHelper } from '@/utils/date_helper'
import { useController } from '@/utils/registry'
import type { PageProps } from '@/utils/routes'
import { FontSize, Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { AktivitasGiatController } from '../../controllers/aktivitas_giat_controller'
import { QrGiatController } from '../../controllers/qr_giat_controller'

/** Organisers hold this up to participants, who read it with their own phones. */
export default function GiatQrView({ arg }: PageProps<'/giat-qr-view'>) {
  const styles = useStyles()
  const { qrCodeGiat } = useController(QrGiatController, arg.aktivitas, arg.sesi, arg.noUrut)
  const { giat } = useController(AktivitasGiatController, arg.giat)
  return (
    <Page title="QR Presensi">
      <PageBody>
        <AppText style={styles.title}>Arahkan kamera Anda untuk melakukan presensi</AppText>
        <View style={styles.code}>
          <RemoteView isPart data={qrCodeGiat}>
            {({ qr_code }) => <CustomImageNetwork imageUrl={qr_code} fit="contain" />}
          </RemoteView>
        </View>
        {!!arg.acara && <AppText style={styles.centred}>{arg.acara}</AppText>}
        <RemoteView isPart data={giat} skeleton={null}>
          {({ nama, aktivitas, sesi }) => (
            <>
              <AppText style={styles.centred}>{nama}</AppText>
              <AppText variant="headlineLarge" style={styles.centred}>
                {aktivitas.find(({ id }) => id === arg.aktivitas)?.nama}
              </AppText>
              <AppText style={styles.centred}>{DateHelper.dateByDay(sesi?.tanggal)}</AppText>
            </>
          )}
        </RemoteView>
      </PageBody>
    </Page>
  )
}

const useStyles = themed(() => ({
  title: { fontSize: FontSize.size16, fontWeight: '700', textAlign: 'center' },
  // Cameras need the light edge around it, also in the dark.
  code: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: 400,
    aspectRatio: 1,
    padding: Sizes.size16,
    borderRadius: 12,
    backgroundColor: '#FFFFFF',
  },
  centred: { textAlign: 'center' },
}))
