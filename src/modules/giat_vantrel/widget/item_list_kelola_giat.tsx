/*
 * Draws one kegiatan as a row, and adds to it where the person manages the event. The extras all
 * hang on manage: the state, the menu for editing and deleting, which guests do not get, and
 * RuangGiat once the event is published.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { SowcaseWidgetFunc } from '@/components/coachmark/sowcase_widget_func'
import { EditDeleteOption } from '@/components/submenu/edit_delete_option'
import type { TargetKey } from '@/controllers/tutorial/tours'
import { session } from '@/controllers/user_controller'
import { DateHelper } from '@/utils/date_helper'
import { BarisKegiatan } from '../component/baris_kegiatan'
import { RuangGiat } from '../component/ruang_giat'
import { TempatKegiatan } from '../component/tempat_kegiatan'
import type { KegiatanModel } from '../models/kegiatan_model'
import { PrimaryTag1 } from './primary_tag'

type Props = {
  kegiatan: KegiatanModel
  /** Given where the person manages the event: then its state shows, too. */
  manage?: { edit: (kegiatan: KegiatanModel) => void; delete: (kegiatan: KegiatanModel) => void }
  /** The step of a tour that explains the menu. */
  targetKey?: TargetKey
}

export const ItemListKelolaGiat = observer(function ItemListKelolaGiat({ kegiatan, manage, targetKey }: Props) {
  // The default works only because tanggal_mulai is taken out first; in the other order it would
  // be read before it is set. It steps in for undefined, not for null.
  const { foto_kegiatan, tanggal_mulai, tanggal_kegiatan = tanggal_mulai, is_published } = kegiatan
  // The row takes a single picture, so the first of the list is put into a copy; an empty list
  // gives undefined. Edit and delete still get the kegiatan itself with all its pictures.
  return (
    <BarisKegiatan
      kegiatan={{ ...kegiatan, foto_kegiatan: foto_kegiatan[0] }}
      tanggal={DateHelper.longDate(tanggal_kegiatan)}
      status={
        manage && (
          <View style={{ flexDirection: 'row' }}>
            <PrimaryTag1 isFilled={is_published} text={is_published ? 'Published' : 'Draft'} />
          </View>
        )
      }
      menu={
        manage &&
        !session().isGuest && (
          <SowcaseWidgetFunc targetKey={targetKey} style={{ alignSelf: 'flex-start' }}>
            <EditDeleteOption onEdit={() => manage.edit(kegiatan)} onDelete={() => manage.delete(kegiatan)} />
          </SowcaseWidgetFunc>
        )
      }
    >
      <TempatKegiatan {...kegiatan} />
      {manage && is_published && <RuangGiat id={kegiatan.id} />}
    </BarisKegiatan>
  )
})
