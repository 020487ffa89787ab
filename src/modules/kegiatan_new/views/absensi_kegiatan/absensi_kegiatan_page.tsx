import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { DenyAccessPage } from '@/components/pages/deny_access_page'
import { ScanListPage } from '@/components/scanner/scan_list_page'
import { session } from '@/controllers/user_controller'
import { mayOrganise } from '@/modules/giat_vantrel/controllers/hak_kelola'
import { IkutKegiatanController } from '@/modules/giat_vantrel/controllers/ikut_kegiatan_controller'
import { useController } from '@/state/registry'
import { getDateTimeFormated } from '@/utils/date_helper'
import type { PageProps } from '@/utils/routes'
import { AbsensiKegiatanController } from '../../controllers/absensi_kegiatan_controller'

/** Organisers read the cards of those who come to an activity. */
export default observer(function AbsensiKegiatanPage({ arg: feedKey }: PageProps<'/absen-kegiatan'>) {
  const { post, isPanitia } = useController(IkutKegiatanController, feedKey)
  const { user } = session()
  useEffect(() => void post.start(), [post])
  // At a gate without a signal nobody waits for the answer.
  const isStranger = post.value && user && !isPanitia && !mayOrganise(user)
  return isStranger ? <DenyAccessPage /> : <Pindai feedKey={feedKey} />
})

function Pindai({ feedKey }: { feedKey: string }) {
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
