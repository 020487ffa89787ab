/*
 * Tells whether the course is passed, how much of it is done, and shows the certificate when there
 * is a document. Everything hangs on `hasilAkhir`: without a value there is no footer and the app
 * bar offers the way back, and with one the footer takes over. Somebody who passed goes on to the
 * evaluation with the same argument; anybody else gets a button that calls `kembali`.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomButtonOutline, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { Wheel } from '@/components/loading/wheel'
import { PdfView } from '@/platform/pdf_view'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import type { PageProps } from '@/utils/route'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { openWebPage } from '@/utils/utility'
import { BottomlessAppBarTranslate } from '../../components/bottomless_app_bar_translate'
import { Hasil, NoteSertifikat } from '../../components/hasil'
import { useNamaKursus } from '../../components/nama_kursus'
import { HasilAkhirController } from '../../controllers/hasil_akhir_controller'
import type { HasilAkhirModel } from '../../models/kursus_model'
import { hasDocument } from '../../models/sertifikat_sfh_model'

/** Whether the member has passed the course, and the certificate. */
export default observer(function HasilAkhirPage({ arg }: PageProps<'/hasil-akhir-page'>) {
  const styles = useStyles()
  const nama = useNamaKursus(arg)
  const { hasilAkhir, kembali } = useController(HasilAkhirController, arg)
  // Read outside `RemoteView` as well, because the app bar and the footer depend on it. It is
  // empty until the result is there, hence `hasil?.` below.
  const { value: hasil } = hasilAkhir
  // Without a result this already comes out as "Kembali", but `hasil && button` keeps it off the
  // screen until there is one.
  const button = hasil?.lulus ? (
    <CustomButtonPrimary label="Evaluasi" onPressed={() => Nav.to('/hasil-akhir-evaluasi', arg)} />
  ) : (
    <CustomButtonOutline label="Kembali" onPressed={kembali} />
  )
  return (
    <Page
      appBar={<BottomlessAppBarTranslate hasBack={!hasil} title="Hasil Akhir" subtitle={nama} />}
      footer={hasil && button}
    >
      <RemoteView data={hasilAkhir} skeleton={<Wheel aria-label="Memuat" style={styles.wheel} />}>
        {(hasil) => (
          <PageBody>
            <Hasil lulus={hasil.lulus} />
            <AppText variant="bodyLarge" style={styles.centred}>
              {subtitleHasil(hasil)}
            </AppText>
            {hasDocument(hasil.sertifikat_url) && <Sertifikat address={hasil.sertifikat_url} />}
          </PageBody>
        )}
      </RemoteView>
    </Page>
  )
})

/**
 * `lulus` alone chooses the wording; the two counts are not compared. With `total_lulus` 3,
 * `total_materi` 5 and `lulus` false the text begins "Anda telah menyelesaikan 3 dari 5 modul yang
 * diwajibkan."
 */
function subtitleHasil({ lulus, total_lulus, total_materi }: HasilAkhirModel) {
  const done = `Anda telah menyelesaikan ${total_lulus} dari ${total_materi}`
  if (lulus) return `${done} bagian yang diwajibkan.`
  return [
    `${done} modul yang diwajibkan.  `,
    'Silakan lanjutkan kursus untuk menyelesaikan bagian yang tersisa. ',
    'Jika Anda menyerahkan hasil Anda sekarang, Anda tidak akan lulus kursus.',
  ].join('\n')
}

/**
 * Drawn only after `hasDocument` has accepted the address. Preview and download use the same one,
 * and `isAsset={false}` says that it comes from the result and not from the assets of the app. The
 * download does not wait for the preview.
 */
function Sertifikat({ address }: { address: string }) {
  const styles = useStyles()
  return (
    <>
      <View style={styles.document}>
        <PdfView path={address} isAsset={false} />
      </View>
      <CustomButtonPrimary label="Unduh Setifikat" icon="download" onPressed={() => openWebPage(address)} />
      <NoteSertifikat />
    </>
  )
}

/**
 * `overflow: 'hidden'` is what cuts the preview to the rounded corners of its frame.
 */
const useStyles = themed((colors) => ({
  wheel: { flex: 1 },
  centred: { textAlign: 'center' },
  document: {
    // High enough to say that it cannot be opened, too.
    height: Sizes.size280,
    overflow: 'hidden',
    borderRadius: Sizes.radiusLarge,
    backgroundColor: colors.surfaceTint,
  },
}))
