/*
 * Starts a registration by asking for the role and then for the source of the member card. The
 * role is not stored here: it travels as an argument to RegisterController, which either scans the
 * card or reads it from an image.
 */
import { CustomButtonOutline, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { Page, PageBody } from '@/components/frame/page'
import { PictureHeading } from '@/components/frame/picture_heading'
import { chooseCardSource } from '@/components/scanner/choose_card_source'
import { DirectoryAsset } from '@/constants/directory_asset'
import { TypeUser } from '@/constants/enum'
import { useController } from '@/state/registry'
import { RegisterController } from '../controllers/register_controller'

export default function RegisterChooseRolePage() {
  const c = useController(RegisterController)
  // Waits for the choice of source before anything starts; an answer other than "scan" or "upload"
  // leaves the page as it is.
  const register = async (type: TypeUser) => {
    const option = await chooseCardSource()
    if (option === 'scan') c.scanCode(type)
    if (option === 'upload') c.registerFromImage(type)
  }
  return (
    <Page title="Daftar">
      <PageBody>
        <PictureHeading
          image={DirectoryAsset.regist}
          title="Daftar Sebagai"
          text={'Daftarkan akun Anda sebagai anggota vantrel\natau orang tua'}
        />
        <CustomButtonPrimary label="Anggota Vantrel" onPressed={() => register(TypeUser.User)} />
        <CustomButtonOutline label="Orang Tua" onPressed={() => register(TypeUser.Parent)} />
      </PageBody>
    </Page>
  )
}
