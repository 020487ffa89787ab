/*
 * Builds the sections of the game pages: a heading with a button to the full list, and a preview
 * of that list's first rows. FirstRows loads the paged list it is given and draws its rows, or
 * else a failure, an empty notice or a skeleton.
 */
import { observer } from 'mobx-react-lite'
import type { ReactElement, ReactNode } from 'react'
import { ScrollView, View } from 'react-native'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { CenteredEmptyList } from '@/components/empty_state/empty_list'
import { AppText } from '@/components/label/app_text'
import { FailedNotice } from '@/components/loading/failed_notice'
import { Skeleton } from '@/components/loading/skeleton'
import { useLoaded } from '@/components/loading/use_loaded'
import type { PagedList } from '@/state/paged_list'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type SectionProps = { title: string; onAll: () => unknown; children: ReactNode }

export function GameSection({ title, onAll, children }: SectionProps) {
  const styles = useStyles()
  return (
    <View style={styles.section}>
      <View style={styles.heading}>
        <AppText role="heading" variant="headlineLarge" style={styles.title}>
          {title}
        </AppText>
        <CustomButtonAction label="Lihat Semua" onPressed={onAll} />
      </View>
      {children}
    </View>
  )
}

/**
 * Items need an id because it becomes the key of their row. The cast on FirstRows keeps T open, so
 * that each use ties row to the items of its list.
 */
type Props<T extends { id: string }> = {
  list: PagedList<T>
  /**
   * An upper limit for the rows and also the count of the skeleton: with 3, a list of ten shows
   * three and a list of two shows both.
   */
  many: number
  row: (item: T) => ReactElement
  /** They stand side by side, and are pushed along. */
  isRow?: boolean
}

/** The first rows of a list that has a page of its own. */
export const FirstRows = observer(function FirstRows<T extends { id: string }>({ list, many, row, isRow }: Props<T>) {
  const styles = useStyles()
  useLoaded(list)
  const rows = list.rows.slice(0, many).map((item) => (
    <View key={item.id} style={isRow && styles.narrow}>
      {row(item)}
    </View>
  ))
  // Rows are tested before the error, so that a later failure does not hide what has been loaded.
  if (rows.length && isRow)
    return (
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.strip}
        contentContainerStyle={[styles.rows, styles.pushed]}
      >
        {rows}
      </ScrollView>
    )
  if (rows.length) return <View style={styles.rows}>{rows}</View>
  // Reached only without rows; retrying is left to the list itself.
  if (list.error) return <FailedNotice isCompact error={list.error} onRetry={list.retry} />
  // No rows can mean an empty list or one that has not answered yet, and isKnown tells them apart.
  // Without it, the empty notice would flash up during loading.
  return list.isKnown ? <CenteredEmptyList message="Tidak Ada Riwayat Permainan" /> : <Skeleton count={many} />
}) as <T extends { id: string }>(props: Props<T>) => ReactElement

const useStyles = themed(() => ({
  section: { gap: Sizes.size8 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
  title: { flex: 1 },
  rows: { gap: Sizes.size12 },
  // To the edges of the screen, so that one sees that there are more.
  strip: { marginHorizontal: -Sizes.paddingHorizontalPage },
  pushed: { paddingHorizontal: Sizes.paddingHorizontalPage },
  narrow: { width: Sizes.size180 },
}))
