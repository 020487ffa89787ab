import { useController } from '@/utils/registry'
import { AccountFields } from '../components/account_fields'
import { SetUpPage } from '../components/set_up_page'
import { RegisterController } from '../controllers/register_controller'

export default function SetAccountPage() {
  const c = useController(RegisterController)
  return (
    <SetUpPage
      text="Seluruh kegiatan dan aktivitas kevantrelan Anda akan tersimpan dan tercatat di aplikasi Mervosa Dolvek"
      onPressed={c.registerAccount}
    >
      <AccountFields {...c.form.fields} />
    </SetUpPage>
  )
}
