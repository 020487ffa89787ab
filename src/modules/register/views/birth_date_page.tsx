/*
 * Asks for the birth date that confirms who the scanned member is. Member, date and role all live
 * in the shared RegisterController; the page keeps no state of its own, redraws through observer
 * and hands the press to validateRegister.
 */
import { observer } from 'mobx-react-lite'
import { CustomButtonAction, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomDateField } from '@/components/forms/custom_date_field'
import { Page, PageBody } from '@/components/frame/page'
import { PictureHeading } from '@/components/frame/picture_heading'
import { DirectoryAsset } from '@/constants/directory_asset'
import { useController } from '@/state/registry'
import { useBeginning } from '@/utils/beginning'
import { camelcaseTitle } from '@/utils/extention_utils'
import { RegisterController } from '../controllers/register_controller'

export default observer(function BirthDatePage() {
  // The button is enabled only while tanggalLahir has a value. With isParent set, the text speaks
  // of "agama dan golongan darah anak"; otherwise that word drops out.
  const c = useController(RegisterController)
  // Tells whether a member is held, as a plain boolean.
  useBeginning(!!c.anggotaVantrel)
  return (
    <Page
      title="Daftar"
      action={<CustomButtonAction label="Bantuan" icon="help" onPressed={c.openMemberHelp} />}
      footer={
        <CustomButtonPrimary label="Verifikasi" enabled={!!c.tanggalLahir.value} onPressed={c.validateRegister} />
      }
    >
      <PageBody>
        <PictureHeading
          image={DirectoryAsset.regist}
          title={`Hai, ${camelcaseTitle(c.anggotaVantrel?.displayName ?? '')}!`}
          text={`Konfirmasi tanggal lahir, tempat lahir, agama dan golongan darah ${c.isParent ? 'anak ' : ''}untuk verifikasi data anggota`}
        />
        <CustomDateField field={c.tanggalLahir} hint="17 Agustus 1949" />
      </PageBody>
    </Page>
  )
})
