/*
 * Shows the scanner for attendance once the user's profile is there, since the check of each card
 * compares the member with that user. The controller supplies the list of cards, and this page
 * only says how a row looks.
 */
import { RemotePage } from '@/components/frame/remote_page'
import { ScanListPage } from '@/components/scanner/scan_list_page'
import { session } from '@/controllers/user_controller'
import { useController } from '@/state/registry'
import { getDateTimeFormated } from '@/utils/date_helper'
import { ScanAbsensiController } from '../controllers/scan_absensi_controller'

const TITLE = 'Presensi Anggota'

/** Whose cards count depends on who reads them. */
export default function ScanAbsenAnggotaPage() {
  return (
    <RemotePage title={TITLE} data={session().profile}>
      {() => <Scan />}
    </RemotePage>
  )
}

/**
 * A component of its own, because the hook may not be called inside the render callback above.
 */
function Scan() {
  const { anggota } = useController(ScanAbsensiController)
  return (
    <ScanListPage
      title={TITLE}
      hint="Silahkan scan QR KTA untuk memulai presensi"
      cards={anggota}
      saveLabel="Selesai"
      row={({ nama, golongan, profile_pic }, { at }) => ({
        name: nama,
        text: [golongan?.name, getDateTimeFormated(at)].filter(Boolean).join(' · '),
        photo: profile_pic,
      })}
    />
  )
}
