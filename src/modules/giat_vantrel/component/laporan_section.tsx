/*
 * Shows the report of an event as an attachment, or a button to upload one while there is none.
 * The button and the edit entry are for those whom isPenyelenggara accepts, and both lead to the
 * same page. Everybody else sees nothing until a report exists.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { OptionMenu } from '@/components/submenu/option_menu'
import { AttachmentCard } from '@/components/widgets/attachment_card'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { isPenyelenggara } from '../controllers/hak_kelola'
import type { KegiatanModel } from '../models/kegiatan_model'
import { Judul } from './detail_kegiatan'

/** The report of an event that has been held. Its organisers upload it. */
export const LaporanSection = observer(function LaporanSection({ kegiatan }: { kegiatan: KegiatanModel }) {
  const { id, laporan } = kegiatan
  const isOwn = isPenyelenggara(kegiatan)
  // For a first upload isEdit is false; once laporan is filled it is true.
  const upload = () => Nav.to('/giat-laporan-kegiatan', { id, isEdit: !!laporan })
  // Whether the event has been held is not tested here, so the caller decides when this section
  // appears.
  if (!laporan) return isOwn && <CustomButtonPrimary label="Unggah Laporan Kegiatan" onPressed={upload} />
  return (
    <View style={{ gap: Sizes.size8 }}>
      <View style={{ flexDirection: 'row', alignItems: 'center' }}>
        <Judul text="Laporan Kegiatan" />
        {isOwn && <OptionMenu items={[{ code: 'edit', text: 'Edit', icon: 'edit', color: 'primary', run: upload }]} />}
      </View>
      <AttachmentCard file={{ name: 'Laporan Kegiatan', file: laporan }} />
    </View>
  )
})
