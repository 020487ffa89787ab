import { observer } from 'mobx-react-lite'
import { FloatingButton } from '@/components/buttons/floating_button'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { ScanAbsensiController } from '../controllers/scan_absensi_controller'

/** Leads to the scanner. Cards that wait on this phone are not forgotten. */
export const TombolPresensi = observer(function TombolPresensi() {
  const { length } = useController(ScanAbsensiController).anggota.cards
  return (
    <FloatingButton
      isExtended
      label={length ? `${length} kartu belum disimpan` : 'Presensi'}
      icon="presensi"
      onPressed={() => Nav.to('/scan-absen-anggota')}
    />
  )
})
