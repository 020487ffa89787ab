import { observer } from 'mobx-react-lite'
import { Fragment, type ReactElement } from 'react'
import { ScrollView, View } from 'react-native'
import { CustomButtonAction, CustomButtonPrimarySmall } from '@/components/buttons/custom_buttons'
import { Card } from '@/components/frame/card'
import { AppText } from '@/components/label/app_text'
import { FailedNotice } from '@/components/loading/failed_notice'
import { Skeleton } from '@/components/loading/skeleton'
import { useLoaded } from '@/components/loading/use_loaded'
import type { PagedList } from '@/state/paged_list'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { MoreRows } from './more_rows'

type Row = { id: string | number }
type CardsProps<T extends Row> = {
  list: PagedList<T>
  /** Draws a row in the width of its own. */
  card: (row: T, index: number) => ReactElement
  empty: string
  /** Asks for the next page. */
  more?: string
}
type Props<T extends Row> = CardsProps<T> & {
  /** The day in words. */
  date: string
  /** Opens the other days. */
  onSchedule: () => unknown
}

/** What there is today, side by side, on the page where a feature begins. */
export function Today<T extends Row>({ date, onSchedule, ...cards }: Props<T>) {
  const styles = useStyles()
  return (
    <View style={styles.today}>
      <View style={styles.row}>
        <View style={styles.text}>
          <AppText role="heading" variant="headlineLarge">
            Hari Ini
          </AppText>
          <AppText color="inverseSurface">{date}</AppText>
        </View>
        <CustomButtonPrimarySmall label="Lihat Jadwal" icon="calendar" onPressed={onSchedule} />
      </View>
      <Cards {...cards} />
    </View>
  )
}

const Cards = observer(function Cards<T extends Row>({ list, card, empty, more = 'Lihat Lebih' }: CardsProps<T>) {
  const styles = useStyles()
  useLoaded(list)
  const { rows, isKnown, error } = list
  if (error && !rows.length) return <FailedNotice isCompact error={error} onRetry={list.retry} />
  if (!isKnown) return <Skeleton isRow count={3} block={styles.block} />
  if (!rows.length) return <AppText style={styles.empty}>{empty}</AppText>
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.cards}
    >
      {rows.map((row, index) => (
        <Fragment key={row.id}>{card(row, index)}</Fragment>
      ))}
      <View style={styles.more}>
        <MoreRows
          list={list}
          button={(load) => (
            <Card>
              <CustomButtonAction label={more} icon="next" onPressed={load} />
            </Card>
          )}
        />
      </View>
    </ScrollView>
  )
}) as <T extends Row>(props: CardsProps<T>) => ReactElement

const useStyles = themed(() => ({
  today: { gap: Sizes.size12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
  text: { flex: 1 },
  // To the edges of the screen, so that one sees that there are more.
  strip: { marginHorizontal: -Sizes.paddingHorizontalPage },
  cards: { gap: Sizes.size12, paddingHorizontal: Sizes.paddingHorizontalPage },
  block: { width: Sizes.size240 },
  // As wide as a card where it says what has failed.
  more: { alignSelf: 'center', maxWidth: Sizes.size240 },
  empty: { paddingVertical: Sizes.size24, textAlign: 'center' },
}))
