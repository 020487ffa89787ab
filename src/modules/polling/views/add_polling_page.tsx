/*
 * Shows one form for making and for editing a poll, told apart by whether a key came with the
 * route. The controller owns the fields and the poll to edit, and the form is drawn inside the
 * remote page, so that the present end of the poll can be handed to the time choice. The question
 * is locked once the controller reports votes.
 */
import { observer } from 'mobx-react-lite'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { Page, PageBody } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { PhotoSlotsField } from '@/components/upload/file_slots_field'
import { useController } from '@/state/registry'
import { getPostTime2 } from '@/utils/date_helper'
import { OptionsField } from '../components/options_field'
import { WidgetTImeChoice } from '../components/widget_time_choice'
import { AddPollingController } from '../controllers/add_polling_controller'

const TITLE = 'Buat Polling'
const MOST_PICTURES = 10

/** Makes a poll, or changes the one with this key. */
export default observer(function AddPollingPage({ arg: key }: { arg?: string }) {
  const c = useController(AddPollingController, key)
  const { images, title, description, pertanyaan } = c.form.fields
  // Both cases share one handler; the key decides just the label here.
  const save = <CustomButtonPrimary label={key ? 'SIMPAN EDIT' : 'SIMPAN'} onPressed={c.submitButton} />
  // For a new poll there may be nothing in `polling`, hence the optional read of its end.
  return (
    <RemotePage title={TITLE} data={c.polling}>
      {(polling) => (
        <Page title={TITLE} footer={save}>
          <PageBody>
            <PhotoSlotsField field={images} max={MOST_PICTURES} />
            <CustomTextField field={title} hint="Masukkan Nama Polling" />
            <CustomTextField multiline field={description} hint="Masukkan Deskripsi Polling" />
            <WidgetTImeChoice c={c} end={getPostTime2(polling?.waktu_selesai)} />
            <CustomTextField field={pertanyaan} hint="Masukkan Isi Pertanyaan" enabled={!c.hasVotes} />
            <OptionsField c={c} />
          </PageBody>
        </Page>
      )}
    </RemotePage>
  )
})
