/*
 * Lets a parent enter a name, a nickname, a password and the relation to the child, all as fields
 * of the parentForm in SetUpController.
 */
import { CustomDropdownString } from '@/components/forms/custom_dropdown_string'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { useController } from '@/state/registry'
import { AccountFields } from '../components/account_fields'
import { SetUpPage } from '../components/set_up_page'
import { SetUpController } from '../controllers/set_up_controller'

/**
 * Must contain "Ibu", the value parentStatus starts with; the controller sends the choice in lower
 * case.
 */
const statuses = ['Ibu', 'Ayah', 'Wali']
/**
 * Keeps ASCII letters, digits, underscores, dots and spaces: "Dewi, S.Pd" becomes "Dewi S.Pd".
 */
const asName = (text: string) => text.replace(/[^\w. ]/g, '')

export default function ParentSetAccountPage() {
  const c = useController(SetUpController)
  // Once the two parent fields are taken out, username and password remain for AccountFields.
  const { parentName, parentStatus, ...account } = c.parentForm.fields
  return (
    <SetUpPage
      c={c}
      text="Selamat bergabung di Mervosa Dolvek, disini seluruh riwayat aktifitas kevantrelan Anak Anda dapat dipantau, tapi sebelum itu isi dulu nickname dan password di bawah ini ya"
    >
      <CustomTextField field={parentName} hint="Dewi Lestari" autoComplete="name" inputFormatters={[asName]} />
      <AccountFields {...account} />
      <CustomDropdownString field={parentStatus} items={statuses} />
    </SetUpPage>
  )
}
