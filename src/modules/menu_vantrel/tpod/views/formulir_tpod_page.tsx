/*
 * Collects the region, name, WhatsApp number and award of a receiver and sends them the form. The
 * page waits for the session profile before Receiver asks for its controller, which holds the
 * fields, the choices and the sending.
 */
import { observer } from 'mobx-react-lite'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomDropdownSimple } from '@/components/forms/custom_dropdown_simple'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { RegionFields } from '@/components/forms/region_fields'
import { Page, PageBody } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { session } from '@/controllers/user_controller'
import { useController } from '@/state/registry'
import { FormulirTpodControlller } from '../controllers/formulir_tpod_controller'

const TITLE = 'Kirim Formulir'

/** The region of whoever sends it is proposed first. */
export default function FormulirTpodPage() {
  // Receiver is separate because a hook in this function would run at once, before the profile has
  // loaded.
  return (
    <RemotePage title={TITLE} data={session().profile}>
      {() => <Receiver />}
    </RemotePage>
  )
}

const Receiver = observer(function Receiver() {
  // `kirimFormulir` is taken off the controller and handed to the button as it is, so it must work
  // without being called on that object.
  const { regions, form, listPenghargaan, kirimFormulir } = useController(FormulirTpodControlller)
  const { nama, nomor_whatsapp, penghargaan_id } = form.fields
  return (
    <Page title={TITLE} footer={<CustomButtonPrimary label="Kirim" onPressed={kirimFormulir} />}>
      <PageBody>
        <RegionFields choice={regions} />
        <CustomTextField field={nama} hint="Nama lengkap" />
        <CustomTextField field={nomor_whatsapp} hint="081234567890" inputMode="tel" />
        <CustomDropdownSimple field={penghargaan_id} items={listPenghargaan} />
      </PageBody>
    </Page>
  )
})
