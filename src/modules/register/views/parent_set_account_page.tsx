import { useEffect } from 'react'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomDropdownString } from '@/components/forms/custom_dropdown_string'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { Page, PageBody } from '@/components/page'
import { PictureHeading } from '@/components/picture_heading'
import { DirectoryAsset } from '@/constants/directory_asset'
import { useController } from '@/utils/registry'
import { leaveSetUp } from '@/utils/set_up'
import { AccountFields } from '../components/account_fields'
import { RegisterController } from '../controllers/register_controller'

const statuses = ['Ibu', 'Ayah', 'Wali']
const asName = (text: string) => text.replace(/[^\w. ]/g, '')

export default function ParentSetAccountPage() {
  const c = useController(RegisterController)
  const { parentName, parentStatus, ...account } = c.parentForm.fields
  useEffect(() => () => void leaveSetUp(), [])
  return (
    <Page title="Daftar" footer={<CustomButtonPrimary label="Masuk" onPressed={c.registerAccount} />}>
      <PageBody>
        <PictureHeading
          image={DirectoryAsset.regist}
          title="Selamat Bergabung"
          text="Selamat bergabung di Mervosa Dolvek, disini seluruh riwayat aktifitas kevantrelan Anak Anda dapat dipantau, tapi sebelum itu isi dulu nickname dan password di bawah ini ya"
        />
        <CustomTextField field={parentName} hint="Dewi Lestari" autoComplete="name" inputFormatters={[asName]} />
        <AccountFields {...account} />
        <CustomDropdownString field={parentStatus} items={statuses} />
      </PageBody>
    </Page>
  )
}
