/*
 * Shows one passed course and offers its certificate. The page loads nothing: all it draws comes
 * in the route argument, which the list of certificates fills with the whole model of the row. The
 * download appears only when `hasDocument` accepts the address, while the note below stands there
 * either way.
 */
import { View } from 'react-native'
import { CustomButtonOutline } from '@/components/buttons/custom_buttons'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import type { PageProps } from '@/utils/route'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { openWebPage } from '@/utils/utility'
import { Hasil, NoteSertifikat } from '../components/hasil'
import { hasDocument } from '../models/sertifikat_sfh_model'

/** What a member has passed, with the document to keep. */
export default function DetailSertifikatSfhPage({ arg }: PageProps<'/detail-sertifikat-sfh'>) {
  const styles = useStyles()
  // `jumlah_modul` fills both places of the sentence, as a passed course counts as complete: 6
  // reads "6 dari 6 modul".
  const { nama, jumlah_modul, foto, sertifikat_url } = arg
  return (
    <Page isPersonal title={nama || '-'}>
      <PageBody>
        <Hasil lulus title="Selamat Anda Lulus" />
        <AppText variant="bodyLarge" style={styles.centred}>
          Anda telah menyelesaikan {jumlah_modul} dari {jumlah_modul} modul yang diwajibkan.
        </AppText>
        <View style={styles.picture}>
          <CustomImageNetwork imageUrl={foto} imageType="User" fit="contain" />
        </View>
        {hasDocument(sertifikat_url) && (
          <CustomButtonOutline label="Unduh Sertifikat" icon="download" onPressed={() => openWebPage(sertifikat_url)} />
        )}
        <NoteSertifikat />
      </PageBody>
    </Page>
  )
}

/**
 * The picture is fitted with "contain", so it needs this fixed height as the box to fit into.
 */
const useStyles = themed(() => ({
  centred: { textAlign: 'center' },
  picture: { height: Sizes.size200 },
}))
