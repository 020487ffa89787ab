import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { ScrollView, View } from 'react-native'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { Card } from '@/components/frame/card'
import { AppText } from '@/components/label/app_text'
import { MoreRows } from '@/components/lists/more_rows'
import { FailedNotice } from '@/components/loading/failed_notice'
import { Skeleton } from '@/components/loading/skeleton'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import type { PagedList } from '@/state/paged_list'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { Acara } from '../models/acara_model'
import type { GiatLevelJadwalModel } from '../models/sesi_giat_model'
import { GroupColour, PrimaryTag1 } from '../widget/primary_tag'
import { WidgetTimeRow } from '../widget/widget_time_row'
import { openSheetGiat } from './aktivitas_sheet'

type Props = { acara: Acara; list: PagedList<GiatLevelJadwalModel> }

/** The sessions of a day, side by side. */
export const MenuListKegiatanBerlangsungSection = observer(function MenuListKegiatanBerlangsungSection({
  acara,
  list,
}: Props) {
  const styles = useStyles()
  useEffect(() => list.start(), [list])
  const { rows, isKnown, error } = list
  if (error && !rows.length) return <FailedNotice isCompact error={error} onRetry={list.retry} />
  if (!isKnown) return <Skeleton isRow count={3} block={styles.card} />
  if (!rows.length) return <AppText style={styles.empty}>Belum ada jadwal giat yang ditampilkan</AppText>
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.cards}
    >
      {rows.map((giat) => (
        <SesiCard key={giat.id} giat={giat} onTap={() => openSheetGiat(acara, giat.id)} />
      ))}
      <View style={styles.more}>
        <MoreRows
          list={list}
          button={(load) => (
            <Card>
              <CustomButtonAction label="Lihat Lebih" icon="next" onPressed={load} />
            </Card>
          )}
        />
      </View>
    </ScrollView>
  )
})

function SesiCard({ giat: { nama, no_urut, sesi }, onTap }: { giat: GiatLevelJadwalModel; onTap: () => void }) {
  const styles = useStyles()
  return (
    <CustomOnTap onTap={onTap} style={styles.card}>
      <Card>
        <View style={styles.row}>
          <AppText variant="headlineMedium" numberOfLines={1} style={styles.name}>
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
    </CustomOnTap>
  )
}

const useStyles = themed(() => ({
  // To the edges of the screen, so that one sees that there are more.
  strip: { marginHorizontal: -Sizes.paddingHorizontalPage },
  cards: { alignItems: 'center', gap: Sizes.size12, paddingHorizontal: Sizes.paddingHorizontalPage },
  card: { width: Sizes.size220 },
  more: { maxWidth: Sizes.size220 },
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size8 },
  name: { flex: 1 },
  empty: { paddingVertical: Sizes.size24, textAlign: 'center' },
}))
