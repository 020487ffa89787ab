/*
 * The form with which a participant adds or changes an evaluation of an event. DalamAcara supplies
 * the event, Kelompok puts the group data in front of the form, and Formulir binds the fields of
 * its controller to the inputs. Whether the arguments hold an id decides between adding and
 * changing, and their type decides whether a giat must be picked.
 */
import { observer } from 'mobx-react-lite'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomDropdownSimple } from '@/components/forms/custom_dropdown_simple'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { FormField } from '@/components/forms/form_field'
import { ScoreRow } from '@/components/forms/score_row'
import { Page, PageBody } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { PhotoSlotsField } from '@/components/upload/file_slots_field'
import { useController } from '@/state/registry'
import type { PageProps } from '@/utils/route'
import { DalamAcara } from '../../component/dalam_acara'
import { FormEvaluasiController } from '../../controllers/form_evaluasi_controller'
import { KelompokGiatController } from '../../controllers/kelompok_giat_controller'

type Props = PageProps<'/giat-add-evaluasi'>

const titleOf = ({ id }: Props['arg']) => (id ? 'Ubah Evaluasi' : 'Tambah Evaluasi')

/** A participant says what they think of an event. */
export default function EvaluasiAddPage({ arg }: Props) {
  return (
    <DalamAcara acara={arg.acara} title={titleOf(arg)}>
      {(acara) => <Kelompok arg={{ ...arg, acara }} />}
    </DalamAcara>
  )
}

/**
 * The loaded value is not handed on. What counts is the order: Formulir, and with it the form
 * controller, mounts only inside this page's child.
 */
function Kelompok({ arg }: Props) {
  const { data } = useController(KelompokGiatController, arg.acara)
  return (
    <RemotePage title={titleOf(arg)} data={data}>
      {() => <Formulir arg={arg} />}
    </RemotePage>
  )
}

function Formulir({ arg }: Props) {
  const isGiat = arg.type === 'giat-vantrel'
  // The id is undefined for a new evaluation. The same isGiat goes to the controller and to the
  // dropdown below, so form and view agree on whether a giat belongs to it.
  const c = useController(FormEvaluasiController, arg.acara, isGiat, arg.id)
  const { giat, masukan, foto } = c.form.fields
  return (
    <RemotePage title={titleOf(arg)} data={c.isi}>
      {() => (
        <Page title={titleOf(arg)} footer={<CustomButtonPrimary label="Simpan" onPressed={c.simpan} />}>
          <PageBody>
            {isGiat && <CustomDropdownSimple field={giat} items={c.giatList} />}
            <CustomTextField multiline field={masukan} hint="Masukan" />
            <PhotoSlotsField field={foto} />
            <Skor c={c} />
          </PageBody>
        </Page>
      )}
    </RemotePage>
  )
}

/**
 * An observer of its own: Formulir is none, so a newly chosen score would not redraw the row if it
 * were read there.
 */
const Skor = observer(function Skor({ c }: { c: FormEvaluasiController }) {
  const { skor } = c.form.fields
  return (
    <FormField field={skor}>
      <ScoreRow label={skor.label} score={skor.value} onChosen={skor.set} />
    </FormField>
  )
})
