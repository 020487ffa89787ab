import { ScanListPage } from '@/components/scanner/scan_list_page'
import { useController } from '@/state/registry'
import { getDateTimeFormated } from '@/utils/date_helper'
import type { PageProps } from '@/utils/routes'
import { AbsensiKegiatanController } from '../../controllers/absensi_kegiatan_controller'

/** Organisers read the cards of those who come to an activity. */
export default function AbsensiKegiatanPage({ arg: feedKey }: PageProps<'/absen-kegiatan'>) {
  const { anggota } = useController(AbsensiKegiatanController, feedKey)
  return (
    <ScanListPage
      title="Absensi Kegiatan"
      cards={anggota}
      saveLabel="Selesai"
      row={({ displayName, golVantrel, profilePic }, { at }) => ({
        name: displayName,
        text: [golVantrel, getDateTimeFormated(at)].filter(Boolean).join(' · '),
        photo: profilePic,
      })}
    />
  )
}
