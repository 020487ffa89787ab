/*
 * Shows one activity of a giat and offers the ways on from it. AktivitasGiatController loads the
 * giat, and the activity is then picked out of it by the id in arg; if it is not there, a notice
 * takes its place and both buttons fall away. Presensi leads admins to the list of participants,
 * and those who follow the activity to a page where they report themselves.
 */
import { observer } from 'mobx-react-lite'
import { FloatingButton } from '@/components/buttons/floating_button'
import { Page, PageBody } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { NotifyText } from '@/components/label/notify_text'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import type { PageProps } from '@/utils/route'
import { DalamAcara } from '../../component/dalam_acara'
import { KepalaGiat } from '../../component/kepala_giat'
import { TombolIkut } from '../../component/tombol_ikut'
import { AktivitasGiatController } from '../../controllers/aktivitas_giat_controller'
import { KelompokGiatController } from '../../controllers/kelompok_giat_controller'
import { PresensiMandiriController } from '../../controllers/presensi_mandiri_controller'
import type { Aktivita, DetailGiatLevelModel } from '../../models/sesi_giat_model'

/**
 * DalamAcara, RemotePage and Page all take this title, so the heading stays the same while one
 * frame gives way to the next.
 */
const TITLE = 'Detail Aktivitas'

/** One activity: participants follow it, and say later that they are there; organisers see who is. */
export default function DetailAktivitasPage({ arg }: PageProps<'/giat-detail-aktivitas'>) {
  return (
    <DalamAcara acara={arg.acara} title={TITLE}>
      {(acara) => <DetailAktivitas arg={{ ...arg, acara }} />}
    </DalamAcara>
  )
}

function DetailAktivitas({ arg }: PageProps<'/giat-detail-aktivitas'>) {
  // TombolIkut gets this same controller, so following and leaving act on the one whose giat is
  // drawn here.
  const c = useController(AktivitasGiatController, arg.giat)
  return (
    <RemotePage title={TITLE} data={c.giat}>
      {(giat) => {
        const aktivitas = giat.aktivitas.find(({ id }) => id === arg.aktivitas)
        return (
          <Page
            title={TITLE}
            floating={aktivitas && <Presensi arg={arg} giat={giat} aktivitas={aktivitas} />}
            footer={
              aktivitas &&
              c.checkPesertaFollow(arg.acara, aktivitas) && (
                <TombolIkut c={c} acara={arg.acara} aktivitas={aktivitas} leaveLabel="Batal ikuti" />
              )
            }
          >
            <PageBody>
              {aktivitas ? <KepalaGiat giat={giat} isi={aktivitas} /> : <NotifyText showImage title="Tidak ada data" />}
            </PageBody>
          </Page>
        )
      }}
    </RemotePage>
  )
}

type Props = PageProps<'/giat-detail-aktivitas'> & { giat: DetailGiatLevelModel; aktivitas: Aktivita }

/** The way to the attendance. */
const Presensi = observer(function Presensi({ arg, giat, aktivitas }: Props) {
  const { acara } = arg
  const { data } = useController(KelompokGiatController, acara)
  const { sesi, no_urut } = giat
  // Attendance is kept per sesi and noUrut, so without either there is nothing to open. An id of 0
  // or an empty one counts as missing too.
  if (!sesi || !no_urut?.id) return null
  const presensi = { aktivitas: aktivitas.id, sesi: sesi.id, noUrut: no_urut.id, giat: arg.giat, acara }
  // Until the data of the group has come this is undefined. A participant then sees no button yet,
  // while an admin does not depend on it.
  const peserta = data.value?.pesertaId
  if (acara.isAdmin)
    return (
      <FloatingButton
        isExtended
        label="Presensi"
        icon="presensi"
        onPressed={() => Nav.to('/giat-presensi', presensi)}
      />
    )
  // Both are needed: somebody who follows the activity but has no peserta id gets no button. The
  // id is added to the others, so both ways carry the same aktivitas, sesi and noUrut.
  return aktivitas.is_follow_kegiatan && peserta ? <Mandiri arg={{ ...presensi, peserta }} /> : null
})

/** A code that has been read without a signal is not forgotten. */
const Mandiri = observer(function Mandiri({ arg }: PageProps<'/giat-scan-mandiri'>) {
  // A kode that is still held changes only the label, to Kirim Presensi; the tap opens the same
  // page with or without it.
  const { kode } = useController(PresensiMandiriController, arg.aktivitas, arg.sesi, arg.noUrut)
  const open = () => Nav.to('/giat-scan-mandiri', arg)
  return <FloatingButton isExtended label={kode ? 'Kirim Presensi' : 'Presensi'} icon="qr-code" onPressed={open} />
})
