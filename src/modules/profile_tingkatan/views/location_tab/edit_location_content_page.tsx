/*
 * Edits the address and map point of an organisation. Two gates come before the form: EditorsOnly
 * checks the permission, then RemotePage waits for the stored location.
 */
import { observer } from 'mobx-react-lite'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { PickerField } from '@/components/forms/picker_field'
import { Page, PageBody } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { useController } from '@/state/registry'
import { pointText } from '@/utils/map_point'
import { EditorsOnly } from '../../components/editors_only'
import { EditLokasiController } from '../../controllers/edit_lokasi_controller'

/**
 * Shared by both gates and the form, so the title stays the same from one stage to the next.
 */
const TITLE = 'Edit Alamat'

export default function EditLocationContentPage({ arg: id }: { arg: string }) {
  return (
    <EditorsOnly title={TITLE} accessName="update-lokasi-gudep-byid" idSekolah={id}>
      {() => <EditLocation id={id} />}
    </EditorsOnly>
  )
}

/**
 * Kept apart from the page so that EditLokasiController is asked for only after EditorsOnly has
 * let the user through.
 */
const EditLocation = observer(function EditLocation({ id }: { id: string }) {
  const c = useController(EditLokasiController, id)
  const { alamat, point } = c.form.fields
  // The point is not typed but chosen through c.choosePoint. As long as none is set, pointText is
  // not called and the field gets the empty value itself.
  return (
    <RemotePage title={TITLE} data={c.lokasi}>
      {() => (
        <Page title={TITLE} footer={<CustomButtonPrimary label="Simpan" onPressed={c.saveLokasi} />}>
          <PageBody>
            <CustomTextField field={alamat} hint="Jl. Alamat" />
            <PickerField
              field={point}
              icon="place"
              text={point.value && pointText(point.value)}
              onTap={c.choosePoint}
            />
          </PageBody>
        </Page>
      )}
    </RemotePage>
  )
})
