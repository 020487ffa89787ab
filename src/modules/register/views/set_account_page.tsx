/*
 * Lets a member choose a username and password, using the plain form of SetUpController without
 * the parent's name and status.
 */
import { useController } from '@/state/registry'
import { AccountFields } from '../components/account_fields'
import { SetUpPage } from '../components/set_up_page'
import { SetUpController } from '../controllers/set_up_controller'

export default function SetAccountPage() {
  const c = useController(SetUpController)
  return (
    <SetUpPage
      c={c}
      text="Seluruh kegiatan dan aktivitas kevantrelan Anda akan tersimpan dan tercatat di aplikasi Mervosa Dolvek"
    >
      <AccountFields {...c.form.fields} />
    </SetUpPage>
  )
}
