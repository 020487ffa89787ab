/*
 * Shows the form for an article behind three gates, in this order: the permission, the session's
 * profile and the controller's own loading. The controller is asked for behind the first two,
 * because it takes the writer's level from the session's user when it is built. Its form then
 * feeds the fields, and its saveBerita does the saving.
 */
import { observer } from 'mobx-react-lite'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { Page, PageBody } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { DenyAccessPage } from '@/components/pages/deny_access_page'
import { session } from '@/controllers/user_controller'
import { BeritaFields } from '@/modules/berita/components/berita_fields'
import { PublishSwitches } from '@/modules/berita/components/publish_switches'
import { useController } from '@/state/registry'
import { holds } from '@/utils/permissions_utils'
import { FormKwartirController } from '../controllers/form_kwartir_controller'

/** Writes an article of a headquarters or unit, or changes the one with this id. */
export default function FormBeritaKwartirPage({ arg: id }: { arg?: number }) {
  // The test is for undefined and not for a falsy id, so even an id of 0 would count as an
  // existing article. The permission below follows the same test, as does the one in saveBerita.
  const title = id === undefined ? 'Buat Berita' : 'Edit Berita'
  if (!holds(id === undefined ? 'create-berita' : 'update-berita')) return <DenyAccessPage />
  return (
    <RemotePage title={title} data={session().profile}>
      {() => <FormBerita id={id} title={title} />}
    </RemotePage>
  )
}

const FormBerita = observer(function FormBerita({ id, title }: { id?: number; title: string }) {
  const c = useController(FormKwartirController, id)
  // The switches get this value and hand a changed one back through set. On saving, the controller
  // sends its isFurther as is_send_notif, 1 for true and 0 for false.
  const { terbit } = c.form.fields
  return (
    <RemotePage title={title} data={c.isi}>
      {() => (
        <Page title={title} footer={<CustomButtonPrimary label="Simpan" onPressed={c.saveBerita} />}>
          <PageBody>
            <BeritaFields form={c.form}>
              <CustomTextField field={c.kategori} enabled={false} />
              <PublishSwitches
                terbit={terbit.value}
                onChanged={terbit.set}
                lines={[{ title: 'Publish' }, { title: 'Kirim Notifikasi' }]}
              />
            </BeritaFields>
          </PageBody>
        </Page>
      )}
    </RemotePage>
  )
})
