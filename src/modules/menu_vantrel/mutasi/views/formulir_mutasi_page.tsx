/*
 * Takes a member's transfer through three steps: region, member data and confirmation. RemotePage
 * loads `c.anggota` first, so Steps can count on a member being there. Steps builds one Wizard
 * from the controller's forms and its `submission`, and WizardPage runs it. Leaving before the
 * form is sent asks for confirmation, and a yes brings a notice after the page has closed.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { RemotePage } from '@/components/frame/remote_page'
import { WizardPage } from '@/components/pages/wizard_page'
import { DirectoryAsset } from '@/constants/directory_asset'
import type { UserSkuModel } from '@/modules/menu_vantrel/sku_skk/models/user_sku_model'
import { useController } from '@/state/registry'
import { Wizard } from '@/state/wizard'
import { DialogUtils } from '@/utils/dialog_utils'
import { whenTopCloses } from '@/utils/navigation'
import type { PageProps } from '@/utils/route'
import { SoundUtils } from '@/utils/sound_utils'
import {
  WidgetFormKonfirmasi,
  WidgetFormMutasiDataAanggota,
  WidgetFormMutasiDataWilayah,
} from '../components/widget_form_mutasi'
import { FormulirMutasiController } from '../controllers/formulir_mutasi_controller'

const TITLE = 'Formulir Mutasi Anggota'

export default function FormulirMutasiPage({ arg }: PageProps<'/mutasi-formulir'>) {
  const c = useController(FormulirMutasiController, arg)
  return (
    <RemotePage title={TITLE} data={c.anggota}>
      {(anggota) => <Steps c={c} anggota={anggota} />}
    </RemotePage>
  )
}

const question = {
  title: 'Konfirmasi',
  subTitle: 'Apakah Anda yakin ingin membatalkan proses\n mutasi ini?',
  textButtonCancel: 'Batal',
}

/**
 * The notice is queued before the answer goes back, because the closing that it waits for follows
 * from that answer.
 */
async function askToCancel() {
  const isLeaving = await DialogUtils.showConfirmDialog(question)
  if (isLeaving) whenTopCloses(tellCancelled)
  return isLeaving
}

function tellCancelled() {
  SoundUtils.alertFailed()
  DialogUtils.showInfoDialog({ message: 'Proses Mutasi Dibatalkan', image: DirectoryAsset.infoFailed })
}

const Steps = observer(function Steps({ c, anggota }: { c: FormulirMutasiController; anggota: UserSkuModel }) {
  // useState keeps the first wizard, so a new render of this observer does not throw the person
  // back to the first step.
  const [wizard] = useState(
    () =>
      new Wizard(
        [
          {
            title: 'Data Wilayah',
            // Which regions it takes depends on the level.
            get form() {
              // A getter reads the form anew each time; a plain property would hold on to the one
              // that applied when the wizard was built.
              return c.dataWilayah
            },
            view: () => <WidgetFormMutasiDataWilayah c={c} />,
            send: c.getPangkalanKwartir,
            isReading: true,
            failure: ({ message }) => ({ message, image: DirectoryAsset.infoFailed }),
          },
          {
            title: 'Data Anggota',
            form: c.dataAnggota,
            view: () => <WidgetFormMutasiDataAanggota c={c} anggota={anggota} />,
          },
          { title: 'Konfirmasi', view: () => <WidgetFormKonfirmasi c={c} anggota={anggota} /> },
        ],
        c.submission,
      ),
  )
  // Once `c.isSent` is true no question is passed, so a form that has been sent can be left
  // without being asked about cancelling.
  return (
    <WizardPage
      title={TITLE}
      wizard={wizard}
      submitLabel="Kirim"
      isReady={!!c.tingkatan.value}
      ask={c.isSent ? undefined : askToCancel}
    />
  )
})
