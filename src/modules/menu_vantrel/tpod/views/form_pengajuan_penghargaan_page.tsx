/*
 * Runs the award application as a wizard of six steps, for a new application or one already begun.
 * The page waits for the profile of the session and, given an id, for the begun application as
 * well; only then is the form controller obtained. The wizard is built once from that controller
 * and ties each step to a form, a view and, except for the last, a function that sends it.
 * `c.submitTpod` is handed over for the end.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { CustomSwitchField } from '@/components/forms/custom_switch_field'
import { EntriesField } from '@/components/forms/entry_list'
import { RemotePage } from '@/components/frame/remote_page'
import { DenyAccessPage } from '@/components/pages/deny_access_page'
import { WizardPage } from '@/components/pages/wizard_page'
import { FileSlotsField } from '@/components/upload/file_slots_field'
import { session } from '@/controllers/user_controller'
import { useController } from '@/state/registry'
import { Wizard } from '@/state/wizard'
import type { PageProps } from '@/utils/route'
import { riwayatKinds } from '../components/riwayat_kinds'
import { BegunTpodController, FormTpodController, type TpodBegun } from '../controllers/form_tpod_controller'
import { WidgetFormSatuTpod } from './form_1_tpod'
import { WidgetFormEnamTpod } from './form_6_tpod'

const TITLE = 'Formulir Tanda Penghargaan'

/** Begins an application in the region of the person, or goes on with one that has this id. */
export default function FormPengajuanPenghargaanPage({ arg }: PageProps<'/form-pengajuan-penghargaan-page'>) {
  // The profile itself is not used here; waiting for it delays the controllers below until it has
  // loaded. An empty `arg` counts as none and starts a new application.
  return (
    <RemotePage title={TITLE} data={session().profile}>
      {() => (arg ? <Begun id={arg} /> : <Steps />)}
    </RemotePage>
  )
}

/**
 * When loading ends without an application, access is denied and no form controller is asked for,
 * so an unusable id never turns into a new application.
 */
function Begun({ id }: { id: string }) {
  const { begun } = useController(BegunTpodController, id)
  return (
    <RemotePage title={TITLE} data={begun}>
      {(begun) => (begun ? <Steps begun={begun} /> : <DenyAccessPage />)}
    </RemotePage>
  )
}

function Steps({ begun }: { begun?: TpodBegun }) {
  const c = useController(FormTpodController, begun)
  // The initialiser runs on the first render only, so one wizard lasts as long as this component.
  // Built on every render, it would hand WizardPage a new wizard each time and lose the state of
  // the previous one.
  const [wizard] = useState(() => wizardOf(c))
  return <WizardPage title={TITLE} wizard={wizard} />
}

function wizardOf(c: FormTpodController) {
  const { dataDiri, pendidikan, kevantrelan, jabatan, penghargaan, konfirmasi } = c
  const kinds = riwayatKinds(c)
  // A function, because the wizard is built before the first step is filled in: a plain boolean
  // would freeze the value of that moment. While it returns true, the third and fourth steps count
  // as left out and four of the six remain.
  const isLeftOut = () => dataDiri.isTeladan
  // The `send` functions and `c.submitTpod` are passed on without `c`, so they have to work when
  // called on their own. The order of the array is the order of the steps, and the summary must
  // stay last because it shows what the others hold.
  return new Wizard(
    [
      {
        title: 'Data Diri',
        form: dataDiri.form,
        view: () => <WidgetFormSatuTpod c={dataDiri} />,
        send: c.submitForm1,
      },
      {
        title: 'Pendidikan Umum',
        form: pendidikan,
        // Both fields sit in the one `pendidikan` form, so the schools and the ijazah belong to
        // the same step.
        view: () => (
          <>
            <EntriesField kind={kinds.pendidikan} field={pendidikan.fields.pendidikan} />
            <FileSlotsField field={pendidikan.fields.lampiran_ijazah} />
          </>
        ),
        send: c.submitForm2,
      },
      {
        title: 'Kevantrelan',
        form: kevantrelan,
        view: () => <Kevantrelan c={c} kind={kinds.kevantrelan} />,
        isLeftOut,
        send: c.submitForm3,
      },
      {
        title: 'Riwayat Jabatan',
        form: jabatan,
        view: () => <EntriesField kind={kinds.jabatan} field={jabatan.fields.jabatan} />,
        isLeftOut,
        send: c.submitForm4,
      },
      {
        title: 'Riwayat Penghargaan',
        form: penghargaan,
        view: () => <EntriesField kind={kinds.penghargaan} field={penghargaan.fields.penghargaan} />,
        send: c.submitForm5,
      },
      { title: 'Konfirmasi', form: konfirmasi, view: () => <WidgetFormEnamTpod c={c} /> },
    ],
    c.submitTpod,
  )
}

type KevantrelanProps = { c: FormTpodController; kind: ReturnType<typeof riwayatKinds>['kevantrelan'] }

/**
 * An observer of its own, so that the entries vanish or return as `isLewati` changes. The switch
 * is drawn apart from them and stays visible while they are hidden; otherwise skipping could not
 * be undone. It is offered only when `isMabi` holds.
 */
const Kevantrelan = observer(function Kevantrelan({ c, kind }: KevantrelanProps) {
  const { kevantrelan, lewati } = c.kevantrelan.fields
  return (
    <>
      {!c.isLewati && <EntriesField kind={kind} field={kevantrelan} />}
      {c.dataDiri.isMabi && (
        <CustomSwitchField field={lewati} infoText="Jika Anda Membuat Akun Mabi, Anda Bisa Lewati Step Ini" />
      )}
    </>
  )
})
