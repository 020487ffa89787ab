/*
 * Draws a list row for an event with a tag for its state, a menu and its place. The list entry
 * gives what can be shown at once; a controller for the same id holds the full record, which adds
 * the draft state, the coordinates and who may manage the event. Until the record is there, the
 * row counts as published, has no menu and passes empty coordinates on.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { useLoaded } from '@/components/loading/use_loaded'
import { OptionMenu } from '@/components/submenu/option_menu'
import { session } from '@/controllers/user_controller'
import { useController } from '@/state/registry'
import { DateHelper } from '@/utils/date_helper'
import { DetailKegiatanController } from '../controllers/detail_kegiatan_controller'
import { isPengelola } from '../controllers/hak_kelola'
import { isDraft } from '../models/kegiatan_model'
import type { ListKegiatanModel } from '../models/list_kegiatan_model'
import { PrimaryTag1 } from '../widget/primary_tag'
import { BarisKegiatan } from './baris_kegiatan'
import { OpsiKegiatan } from './opsi_kegiatan'
import { TempatKegiatan } from './tempat_kegiatan'

type Props = { baris: ListKegiatanModel; onDeleted: () => void }

/** An event with its menu. Whose it is, and where on the map, the list does not tell: its record does. */
export const ItemKegiatan = observer(function ItemKegiatan({ baris, onDeleted }: Props) {
  const c = useController(DetailKegiatanController, baris.id)
  const { value: kegiatan } = c.kegiatan
  useLoaded(c.kegiatan, true)
  // Drafts stand in no list but their organisers'.
  const isPublished = !kegiatan || !isDraft(kegiatan)
  // The menu waits for the record because isPengelola decides by it. Managers can edit and delete,
  // other signed-in people can only report, and guests get no menu.
  return (
    <BarisKegiatan
      kegiatan={baris}
      tanggal={DateHelper.longDate(baris.tanggal_kegiatan)}
      status={
        <View style={{ flexDirection: 'row' }}>
          <PrimaryTag1 isFilled={isPublished} text={isPublished ? 'Published' : 'Draft'} />
        </View>
      }
      menu={
        kegiatan &&
        !session().isGuest &&
        (isPengelola(kegiatan) ? (
          <OpsiKegiatan kegiatan={kegiatan} onDelete={() => c.hapus(kegiatan, onDeleted)} />
        ) : (
          <OptionMenu items={[{ code: 'report', text: 'Laporkan', icon: 'report', run: () => c.laporkan(kegiatan) }]} />
        ))
      }
    >
      <TempatKegiatan lokasi={baris.lokasi} latitude={kegiatan?.latitude ?? ''} longitude={kegiatan?.longitude ?? ''} />
    </BarisKegiatan>
  )
})
