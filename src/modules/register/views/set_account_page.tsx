import { useEffect } from 'react'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { Page, PageBody } from '@/components/page'
import { PictureHeading } from '@/components/picture_heading'
import { DirectoryAsset } from '@/constants/directory_asset'
import { useController } from '@/utils/registry'
import { leaveSetUp } from '@/utils/set_up'
import { AccountFields } from '../components/account_fields'
import { RegisterController } from '../controllers/register_controller'

export default function SetAccountPage() {
  const c = useController(RegisterController)
  useEffect(() => () => void leaveSetUp(), [])
  return (
    <Page title="Daftar" footer={<CustomButtonPrimary label="Masuk" onPressed={c.registerAccount} />}>
      <PageBody>
        <PictureHeading
          image={DirectoryAsset.regist}
          title="Selamat Bergabung"
          text="Seluruh kegiatan dan aktivitas kevantrelan Anda akan tersimpan dan tercatat di aplikasi Mervosa Dolvek"
        />
        <AccountFields {...c.form.fields} />
      </PageBody>
    </Page>
  )
}
