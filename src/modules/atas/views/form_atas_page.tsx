/*
 * Leads through the six steps of the DEZE application, from region and personal data to the final
 * confirmation. The page waits for c.sendiri, then Steps builds one wizard that pairs parts of the
 * controller's form with the widgets that edit them and ends in c.submission. What is entered
 * lives in the controller and not in the widgets.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { RemotePage } from '@/components/frame/remote_page'
import { WizardPage } from '@/components/pages/wizard_page'
import { useController } from '@/state/registry'
import { Wizard } from '@/state/wizard'
import type { PageProps } from '@/utils/route'
import { AtasController } from '../controllers/atas_controller'
import { WidgetFormAtasSatu } from '../widgets/form_1_atas'
import { WidgetFormAtasDua } from '../widgets/form_2_atas'
import { WidgetFormAtasEmpat, WidgetFormAtasLima, WidgetFormAtasTiga } from '../widgets/form_3_to_5_atas'
import { WidgetFormAtasEnam } from '../widgets/form_6_atas'

const TITLE = 'Formulir DEZE'

export default function FormPengajuanAtasPage({ arg }: PageProps<'/form-atas-page'>) {
  const c = useController(AtasController, arg)
  return (
    <RemotePage title={TITLE} data={c.sendiri}>
      {() => <Steps c={c} />}
    </RemotePage>
  )
}

const Steps = observer(function Steps({ c }: { c: AtasController }) {
  // The initializer runs once per mount, so the same wizard outlives re-renders. Building it on
  // each render would replace it, and the place reached in it, whenever an observed value changes.
  const [wizard] = useState(
    () =>
      new Wizard(
        [
          { title: 'Data Wilayah', form: c.wilayah, view: () => <WidgetFormAtasSatu c={c} /> },
          {
            title: 'Data Anggota',
            form: c.anggota,
            // For the admin type this step gives the wizard c.refuseFiled to send, for other types
            // nothing. The choice is made once, together with the wizard.
            view: () => <WidgetFormAtasDua c={c} />,
            send: c.isAdminType ? c.refuseFiled : undefined,
            isReading: true,
          },
          { title: 'Pendidikan', form: c.pendidikan, view: () => <WidgetFormAtasTiga c={c} /> },
          { title: 'Pekerjaan', form: c.pekerjaan, view: () => <WidgetFormAtasEmpat c={c} /> },
          { title: 'Vantrel Garuda', form: c.garuda, view: () => <WidgetFormAtasLima c={c} /> },
          { title: 'Konfirmasi', form: c.konfirmasi, view: () => <WidgetFormAtasEnam c={c} /> },
        ],
        c.submission,
      ),
  )
  // The tick matters on the last step alone: before it, !wizard.isLast is already true.
  return <WizardPage title={TITLE} wizard={wizard} isReady={!wizard.isLast || c.konfirmasi.values.isConfirm} />
})
