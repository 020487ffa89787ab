import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { Page, PageBody } from '@/components/frame/page'
import { PageFor } from '@/components/pages/page_for'
import { useController } from '@/state/registry'
import { OwnNota } from '../components/own_nota'
import { TanggapanFields } from '../components/tanggapan_fields'
import { FormTanggapanController } from '../controllers/form_tanggapan_controller'

const TITLE = 'Beri Tanggapan'

/** Answers a memo. */
export default function FormTanggapanPage({ arg }: { arg: string }) {
  return <PageFor title={TITLE}>{() => <Response id={arg} />}</PageFor>
}

function Response({ id }: { id: string }) {
  const c = useController(FormTanggapanController, id)
  return (
    <OwnNota title={TITLE} nota={c.nota} right="mayRespond">
      <Page title={TITLE} footer={<CustomButtonPrimary label="Kirim" onPressed={c.approveNota} />}>
        <PageBody>
          <TanggapanFields tanggapan={c.tanggapan} hint="Masukkan tanggapan disini" />
        </PageBody>
      </Page>
    </OwnNota>
  )
}
