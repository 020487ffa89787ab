/*
 * Lets a person write a new thread or change an existing one. Two waits are nested: first for the
 * profile, then for the controller's isi, and only then do the fields appear. The fields belong to
 * the controller's form, so what the picker pages choose shows up here on return.
 */
import { observer } from 'mobx-react-lite'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { HtmlEditor } from '@/components/forms/html_editor'
import { PickerField } from '@/components/forms/picker_field'
import { Page, PageBody } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { PhotoSlotsField } from '@/components/upload/file_slots_field'
import { session } from '@/controllers/user_controller'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { AddForumController } from '../../controllers/add_forum_controller'

/**
 * The most pictures one thread may hold, counting those it already had, since they fill the same
 * field.
 */
const MOST_PICTURES = 10

/** Begins a thread, or changes the one with this key. */
export default function ComposeForumPage({ arg: key }: { arg?: string }) {
  // Shared by both waiting stages, so the heading does not change when the form appears.
  const title = key ? 'Edit Forum' : 'Forum Baru'
  return (
    <RemotePage title={title} data={session().profile}>
      {() => <ComposeForum threadKey={key} title={title} />}
    </RemotePage>
  )
}

/**
 * A component of its own so that the controller is made only after the profile is there: filling
 * the form compares the regions with the user's own unit.
 */
const ComposeForum = observer(function ComposeForum(props: { threadKey?: string; title: string }) {
  const { threadKey: key, title: heading } = props
  // The key chooses the controller, and the same key goes to both picker pages so that they reach
  // this form and not another thread's.
  const c = useController(AddForumController, key)
  const { title, kategori, wilayah, images, text } = c.form.fields
  // Whether the region can be chosen is settled while isi loads, so the picker may read
  // isFromOwnBody only inside this function.
  return (
    <RemotePage title={heading} data={c.isi}>
      {() => (
        <Page title={heading} footer={<CustomButtonPrimary label="Simpan" onPressed={c.postForum} />}>
          <PageBody>
            <CustomTextField field={title} hint="Masukkan Judul Forum" />
            <PickerField
              field={kategori}
              icon="next"
              hint="Pilih Kategori"
              text={kategori.value?.name}
              onTap={() => Nav.to('/list-kategori', key)}
            />
            <PickerField
              field={wilayah}
              icon="next"
              hint="Pilih Wilayah"
              text={wilayah.value?.tingkatan_name}
              enabled={!c.isFromOwnBody}
              onTap={() => Nav.to('/list-wilayah', key)}
            />
            <PhotoSlotsField field={images} max={MOST_PICTURES} />
            <HtmlEditor field={text} hint="Masukkan Deskripsi Forum . . ." />
          </PageBody>
        </Page>
      )}
    </RemotePage>
  )
})
