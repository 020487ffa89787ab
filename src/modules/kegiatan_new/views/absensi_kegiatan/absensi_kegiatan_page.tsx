/*
 * Shows the scanner list for one activity and leaves reading, finding and saving the cards to
 * AbsensiKegiatanController.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { DenyAccessPage } from '@/components/pages/deny_access_page'
import { ScanListPage } from '@/components/scanner/scan_list_page'
import { useController } from '@/state/registry'
import { getDateTimeFormated } from '@/utils/date_helper'
import type { PageProps } from '@/utils/route'
import { AbsensiKegiatanController } from '../../controllers/absensi_kegiatan_controller'

/** Organisers read the cards of those who come to an activity. */
export default observer(function AbsensiKegiatanPage({ arg: feedKey }: PageProps<'/absen-kegiatan'>) {
  const c = useController(AbsensiKegiatanController, feedKey)
  // Starts loading the participants ahead of the first card; open returns nothing, so there is no
  // cleanup.
  useEffect(() => c.open(), [c])
  const { anggota, isPengelola } = c
  // Only a definite false shuts the page. While the answer is undefined the scanner stays usable.
  if (isPengelola.value === false) return <DenyAccessPage />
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
})
