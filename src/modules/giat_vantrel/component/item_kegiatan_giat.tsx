/*
 * Draws an event with its day and place, and adds the way to its programme for those who take
 * part. Everything comes from the list entry, so unlike ItemKegiatan it asks for no record of its
 * own.
 */
import { View } from 'react-native'
import { IconText } from '@/components/label/icon_text'
import { DateHelper } from '@/utils/date_helper'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { ListKegiatanModel } from '../models/list_kegiatan_model'
import { BarisKegiatan } from './baris_kegiatan'
import { RuangGiat } from './ruang_giat'

/** An event among those of everybody. Who takes part goes on from here to its programme. */
export function ItemKegiatanGiat({ kegiatan }: { kegiatan: ListKegiatanModel }) {
  const styles = useStyles()
  // BarisKegiatan puts children outside its tap areas, so touching them does not open the event.
  return (
    <BarisKegiatan kegiatan={kegiatan} tanggal={DateHelper.dateByDay(kegiatan.tanggal_kegiatan)}>
      <View style={styles.lokasi}>
        <IconText icon="place" text={kegiatan.lokasi} />
      </View>
      {kegiatan.is_peserta && <RuangGiat id={kegiatan.id} />}
    </BarisKegiatan>
  )
}

const useStyles = themed(() => ({
  lokasi: { paddingTop: Sizes.size4 },
}))
