/*
 * Shows one application in tabs, with its deeds at the foot and a button to its status history.
 * The route argument is reduced to an id, which selects the controller, and RemotePage hands the
 * loaded detail to the function that draws the page. `sectionsOf` turns that detail into tabs,
 * with the piagam field in the first one when `isCanInputPiagam` accepts the record. The deeds and
 * the saving of the number are given `c.detail` itself, not the loaded value.
 */
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { DeedBar } from '@/components/appbars/deed_bar'
import { CustomButtonAction, CustomButtonOutline } from '@/components/buttons/custom_buttons'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { Page, PageBody } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { TabPages } from '@/components/frame/tab_pages'
import { useController } from '@/state/registry'
import type { Subject } from '@/state/seen'
import { Nav } from '@/utils/navigation'
import type { PageProps } from '@/utils/route'
import {
  MenuDetailFormDuaTpod,
  MenuDetailFormEmpatTpod,
  MenuDetailFormLimaTpod,
  MenuDetailFormSatuTpod,
  MenuDetailFormTigaTpod,
} from '../components/menu_detail_tpod'
import { DetailTpodControlller, PiagamTpodController } from '../controllers/detail_tpod_controller'
import { isTeladan, type UserTpodModel } from '../models/user_tpod_model'
import { isCanInputPiagam } from '../rights'

const TITLE = 'Detail Anggota'

export default function DetailTpodPage({ arg }: PageProps<'/detail-tpod-page'>) {
  const id = typeof arg === 'string' ? arg : arg.id
  // The last argument is false when the route gave a plain id and true when it gave an object:
  // `'7'` becomes id `'7'` with false, `{ id: '7' }` the same id with true.
  const c = useController(DetailTpodControlller, id, typeof arg !== 'string')
  return (
    <RemotePage title={TITLE} data={c.detail}>
      {(detail) => (
        <Page
          title={TITLE}
          action={<CustomButtonAction label="Status" onPressed={() => Nav.to('/riwayat-status-tpod', id)} />}
        >
          <TabPages tabs={sectionsOf(detail, isCanInputPiagam(detail) && <Piagam detail={c.detail} data={detail} />)} />
          <DeedBar data={c.detail} deeds={c.deeds()} />
        </Page>
      )}
    </RemotePage>
  )
}

/**
 * Gives three tabs when `isTeladan(data.lencana)` holds and five otherwise; the empty array spread
 * in the middle adds nothing and keeps the order. `piagam` may be false, which React draws as
 * nothing.
 */
function sectionsOf(data: UserTpodModel, piagam: ReactNode) {
  const section = (label: string, content: ReactNode) => ({ label, page: () => <PageBody>{content}</PageBody> })
  const isYoung = isTeladan(data.lencana)
  return [
    section(
      'Data Diri',
      <>
        <MenuDetailFormSatuTpod data={data} />
        {piagam}
      </>,
    ),
    section('Pendidikan Umum', <MenuDetailFormDuaTpod data={data} />),
    ...(isYoung
      ? []
      : [
          section('Pendidikan Kevantrelan', <MenuDetailFormTigaTpod data={data} />),
          section('Riwayat Jabatan', <MenuDetailFormEmpatTpod data={data} />),
        ]),
    section('Riwayat Penghargaan', <MenuDetailFormLimaTpod data={data} />),
  ]
}

/**
 * A component of its own because a hook may not be called conditionally: its controller is asked
 * for only where the field is shown. `data` supplies the id and the present number to begin with,
 * and `detail` is the subject that `inputPiagam` receives on saving.
 */
const Piagam = observer(function Piagam({ detail, data }: { detail: Subject<UserTpodModel>; data: UserTpodModel }) {
  const c = useController(PiagamTpodController, data.id, data.no_piagam)
  return (
    <>
      <CustomTextField field={c.form.fields.no_piagam} hint="Input Nomor Piagam" />
      <CustomButtonOutline label="Simpan Nomor Piagam" onPressed={() => c.inputPiagam(detail)} />
    </>
  )
})
