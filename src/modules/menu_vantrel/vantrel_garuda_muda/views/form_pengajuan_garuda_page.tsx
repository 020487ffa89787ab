import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { Page } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { NotifyText } from '@/components/label/notify_text'
import { WizardPage } from '@/components/pages/wizard_page'
import { SkkSkuGolongan } from '@/constants/enums/skk_sku_enums'
import { session } from '@/controllers/user_controller'
import { SkuSkkControlller } from '@/modules/menu_vantrel/sku_skk/controllers/sku_skk_controlller'
import { Form } from '@/state/form'
import { useController } from '@/state/registry'
import { Wizard } from '@/state/wizard'
import { WidgetFormGarudaDua, WidgetFormGarudaSatu, WidgetFormGarudaTiga } from '../components/widget_form_garuda'
import { VantrelGarudaController } from '../controllers/vantrel_garuda_controller'

const TITLE = 'Formulir Vantrel Garuda'

/** Young members apply for themselves. */
export default function FormPengajuanGarudaPage() {
  return (
    <RemotePage title={TITLE} data={session().profile}>
      {({ id }) => (id ? <Member id={id} /> : <NotYoung />)}
    </RemotePage>
  )
}

const NotYoung = () => (
  <Page title={TITLE}>
    <NotifyText title="Formulir ini untuk anggota muda" showImage />
  </Page>
)

/** The section is that for which the way here was open: the own profile may be older, or write it otherwise. */
function Member({ id }: { id: number }) {
  const { userSku } = useController(SkuSkkControlller, id)
  return (
    <RemotePage title={TITLE} data={userSku}>
      {({ gol_vantrel }) => {
        const golongan = Object.values(SkkSkuGolongan).find((name) => name === gol_vantrel?.name)
        return golongan ? <Applicant id={id} golongan={golongan} /> : <NotYoung />
      }}
    </RemotePage>
  )
}

function Applicant({ id, golongan }: { id: number; golongan: SkkSkuGolongan }) {
  const c = useController(VantrelGarudaController, id, golongan)
  return (
    <RemotePage title={TITLE} data={c.pengajuan}>
      {() => <Steps c={c} />}
    </RemotePage>
  )
}

const Steps = observer(function Steps({ c }: { c: VantrelGarudaController }) {
  const [wizard] = useState(() => {
    const { setuju, kegiatan, lewati, hasta, syarat, submission } = c
    const steps = [
      { title: 'Persyaratan', form: new Form({ setuju }), view: () => <WidgetFormGarudaSatu c={c} /> },
      { title: 'Lampiran Kegiatan', form: new Form({ kegiatan, lewati }), view: () => <WidgetFormGarudaDua c={c} /> },
      { title: 'Hasta Karya', form: new Form({ hasta }), view: () => <WidgetFormGarudaTiga c={c} /> },
    ]
    return new Wizard(syarat.hasta ? steps : steps.slice(0, 2), submission)
  })
  const { setuju, kegiatan, lewati } = c
  const hasActivity = kegiatan.value.length > 0 || lewati.value
  const isReady = wizard.isLast || (wizard.index ? hasActivity : setuju.value)
  return <WizardPage title={TITLE} wizard={wizard} isReady={isReady} />
})
