/*
 * Shows the sessions of one day of an event as cards side by side. The shared Today component
 * receives the list, the date and a function that draws a card. A tap on a card opens the sheet of
 * that giat, and the schedule action leads to the whole programme.
 */
import { View } from 'react-native'
import { Card } from '@/components/frame/card'
import { AppText } from '@/components/label/app_text'
import { Today } from '@/components/lists/today'
import type { PagedList } from '@/state/paged_list'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { Acara } from '../models/acara_model'
import type { GiatLevelJadwalModel } from '../models/sesi_giat_model'
import { GroupColour, PrimaryTag1 } from '../widget/primary_tag'
import { WidgetTimeRow } from '../widget/widget_time_row'
import { openSheetGiat } from './aktivitas_sheet'

type Props = {
  acara: Acara
  /** The day in words. */
  date: string
  /**
   * Expected to hold the sessions of that day already, since nothing is filtered here.
   */
  list: PagedList<GiatLevelJadwalModel>
}

/** The sessions of today, side by side. */
export const MenuListKegiatanBerlangsungSection = ({ acara, date, list }: Props) => (
  <Today
    date={date}
    onSchedule={() => Nav.to('/giat-jadwal', acara)}
    list={list}
    card={(giat) => <SesiCard giat={giat} onTap={() => openSheetGiat(acara, giat.id)} />}
    empty="Belum ada jadwal giat yang ditampilkan"
  />
)

/**
 * A giat can come without a number or a session. GroupColour is then given no colour, and the tag
 * and the time are dropped, which leaves a card with the name.
 */
function SesiCard({ giat: { nama, no_urut, sesi }, onTap }: { giat: GiatLevelJadwalModel; onTap: () => void }) {
  const styles = useStyles()
  return (
    <Card onTap={onTap} style={styles.card}>
      <View style={styles.row}>
        <AppText variant="headlineMedium" numberOfLines={2} style={styles.name}>
          {nama}
        </AppText>
        <GroupColour color={no_urut?.color} />
      </View>
      {sesi && (
        <>
          <View style={styles.row}>
            <PrimaryTag1 isFilled text={sesi.name} />
          </View>
          <WidgetTimeRow sesi={sesi} />
        </>
      )}
    </Card>
  )
}

/**
 * The fixed width keeps cards equal whatever their names; a long name wraps to two lines beside
 * the colour and is then cut.
 */
const useStyles = themed(() => ({
  card: { width: Sizes.size220 },
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size8 },
  name: { flex: 1 },
}))
