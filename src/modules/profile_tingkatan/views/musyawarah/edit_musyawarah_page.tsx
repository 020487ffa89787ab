/*
 * Adds or edits a meeting, given by place and date, for one organisation. The mode selects the
 * kind of meeting, and oldData decides between adding and editing. The form is built after
 * EditorsOnly has let the user through.
 */
import { observer } from 'mobx-react-lite'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomDateField } from '@/components/forms/custom_date_field'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { Page, PageBody } from '@/components/frame/page'
import { useController } from '@/state/registry'
import { getTimeNow } from '@/utils/clock'
import type { PageProps } from '@/utils/route'
import { EditorsOnly } from '../../components/editors_only'
import { EditMusyawarahController } from '../../controllers/edit_musyawarah_controller'
import { MusyawarahController } from '../../controllers/musyawarah_controller'
import { musyawarah } from '../../models/musda_data'

type Props = PageProps<'/edit-musyawarah'>

/**
 * Adds whole days of 86,400,000 milliseconds to the current time and keeps the time of day: 1 at
 * noon on 10 March gives noon on 11 March, unless the clocks change in between.
 */
const inDays = (days: number) => new Date(+getTimeNow() + days * 86_400_000)

/**
 * The name of the meeting comes from the musyawarah table, so a new mode needs an entry there.
 */
const titleOf = ({ oldData, mode }: Props['arg']) => `${oldData ? 'Edit' : 'Tambah'} ${musyawarah[mode].name}`

export default function EditMusyawarahPage({ arg }: Props) {
  const { idSekolah, oldData } = arg
  const key = oldData ? 'update-lokasi-gudep-byid' : 'get-article-list'
  return (
    <EditorsOnly title={titleOf(arg)} accessName={key} idSekolah={idSekolah}>
      {() => <EditMusyawarah arg={arg} />}
    </EditorsOnly>
  )
}

const EditMusyawarah = observer(function EditMusyawarah({ arg }: Props) {
  const { idSekolah, mode, oldData } = arg
  // Only the call matters here, as its result is dropped. It comes before the form's own
  // controller is requested for the same organisation and mode.
  useController(MusyawarahController, idSekolah, mode)
  const c = useController(EditMusyawarahController, idSekolah, mode, oldData)
  const { place, date } = c.form.fields
  // The date field runs from one day ahead to 365 days ahead, so today is not the start. Both
  // limits are worked out anew at each render.
  return (
    <Page title={titleOf(arg)} footer={<CustomButtonPrimary label="Simpan" enabled={c.isFilled} onPressed={c.save} />}>
      <PageBody>
        <CustomTextField field={place} hint="Lokasi pelaksanaan" />
        <CustomDateField field={date} hint="misal: 01 Jan 2023" start={inDays(1)} end={inDays(365)} />
      </PageBody>
    </Page>
  )
})
