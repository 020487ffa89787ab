/*
 * Reads cards into the dataAbsen of the GiatPresensiController that belongs to the aktivitas, sesi
 * and noUrut in arg, and lists them through ScanListPage.
 */
import { ScanListPage } from '@/components/scanner/scan_list_page'
import { useController } from '@/state/registry'
import type { PageProps } from '@/utils/route'
import { DalamAcara } from '../../component/dalam_acara'
import { GiatPresensiController } from '../../controllers/giat_presensi_controller'

/** Organisers read the cards of those who come. */
export default function ScanGiatPresensiPage({ arg }: PageProps<'/giat-scan-presensi'>) {
  // The acara that DalamAcara offers is not taken up here, because Pindai needs only the three
  // ids.
  return (
    <DalamAcara onlyAdmin acara={arg.acara} title="Presensi">
      {() => <Pindai arg={arg} />}
    </DalamAcara>
  )
}

function Pindai({ arg }: PageProps<'/giat-scan-presensi'>) {
  const { dataAbsen } = useController(GiatPresensiController, arg.aktivitas, arg.sesi, arg.noUrut)
  return (
    <ScanListPage
      title="Presensi"
      cards={dataAbsen}
      saveLabel="Selesai"
      row={({ nama, nta }) => ({ name: nama || '-', text: nta })}
    />
  )
}
