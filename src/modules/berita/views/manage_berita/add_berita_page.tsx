/*
 * Puts the article form on screen in two steps: the outer page is given the profile, the inner one
 * the content to edit. What the inner one yields decides between the fields with their buttons and
 * a notice that the article is settled. Saving goes through the controller.
 */
import { observer } from 'mobx-react-lite'
import { CustomButtonOutline, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CenteredEmptyList } from '@/components/empty_state/empty_list'
import { Page, PageBody } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { session } from '@/controllers/user_controller'
import { useController } from '@/state/registry'
import { BeritaFields } from '../../components/berita_fields'
import { PublishSwitches } from '../../components/publish_switches'
import { AddBeritaController, SETTLED } from '../../controllers/add_berita_controller'
import { isNationalEditor } from '../../controllers/news_desk'

/** Writes an article, or changes the one with this id. */
export default function AddBeritaPage({ arg: id }: { arg?: number }) {
  const title = id ? 'Edit Berita' : 'Buat Berita'
  return (
    <RemotePage title={title} data={session().profile}>
      {() => <AddBerita id={id} title={title} />}
    </RemotePage>
  )
}

/**
 * Split off so that the controller is requested only when the outer page renders its content.
 */
const AddBerita = observer(function AddBerita({ id, title }: { id?: number; title: string }) {
  const c = useController(AddBeritaController, id)
  const { terbit } = c.form.fields
  const isEditor = isNationalEditor()
  // Only those who are not national editors get the draft button; it passes true to the same save
  // method that the other button calls without an argument.
  const buttons = (
    <>
      {!isEditor && <CustomButtonOutline label="Draf" onPressed={() => c.onSaveBerita(true)} />}
      <CustomButtonPrimary label="Simpan" onPressed={() => c.onSaveBerita()} />
    </>
  )
  return (
    <RemotePage title={title} data={c.isi}>
      {(mayChange) => (
        <Page title={title} footer={mayChange && buttons}>
          <PageBody>
            {mayChange ? <BeritaFields form={c.form} /> : <CenteredEmptyList message={SETTLED} />}
            {isEditor && <PublishSwitches terbit={terbit.value} onChanged={terbit.set} />}
          </PageBody>
        </Page>
      )}
    </RemotePage>
  )
})
