/*
 * Asks for the birth date of the child whose card was scanned. The page holds no state of its own:
 * the date lives in the controller's tanggalLahir, which the scan has cleared, and the first
 * button leaves checking, linking and switching to addChild.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomButtonOutline, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomDateField } from '@/components/forms/custom_date_field'
import { Page, PageBody } from '@/components/frame/page'
import { PictureHeading } from '@/components/frame/picture_heading'
import { DirectoryAsset } from '@/constants/directory_asset'
import { useController } from '@/state/registry'
import { useBeginning } from '@/utils/beginning'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { AddKtaController } from '../controllers/add_kta_controller'

export default observer(function BirthDateAddKtaPage() {
  const c = useController(AddKtaController)
  // The card is held in memory only. When this page opens without a scan before it, there is
  // nothing to compare a date with, hence the path of the scanner.
  useBeginning(c.hasCard, '/scan-add-kta')
  return (
    <Page
      footer={
        <View style={{ flex: 1, gap: Sizes.size12 }}>
          <CustomButtonPrimary label="Lanjutkan" onPressed={c.addChild} />
          <CustomButtonOutline label="Kembali" onPressed={Nav.back} />
        </View>
      }
    >
      <PageBody>
        <PictureHeading
          image={DirectoryAsset.registerParent}
          title="Selamat Datang Di Mervosa Dolvek"
          text="Verifikasi tanggal lahir anak terlebih dahulu untuk melanjutkan fitur pengawasan orang tua"
        />
        <CustomDateField field={c.tanggalLahir} />
      </PageBody>
    </Page>
  )
})
