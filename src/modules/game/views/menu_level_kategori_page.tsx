/*
 * Shows one quiz as a card with its star progress, above a grid of levels that start playing when
 * tapped. LevelGameController, asked for with the quiz's id, supplies both the quiz and its
 * levels. The two load separately: the card appears with the quiz and gains its count and bar once
 * the levels are known. The permission covers the grid alone, so the card keeps its progress
 * without it.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { EmptyList } from '@/components/empty_state/empty_list'
import { Card } from '@/components/frame/card'
import { Page } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { ProgressBar } from '@/components/label/progress_bar'
import { RemoteView } from '@/components/loading/remote_view'
import { useLoaded } from '@/components/loading/use_loaded'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import { CustomPermissionWidget } from '@/components/widgets/custom_permission_widget'
import { Appear } from '@/platform/motion'
import { Refresh } from '@/platform/refresh'
import { ScrollArea } from '@/platform/scroll_area'
import { useController } from '@/state/registry'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { ItemLevelComponent } from '../components/item_level_component'
import { Star } from '../components/stars'
import { playLevel } from '../controllers/game_play_controller'
import { LevelGameController, STARS } from '../controllers/level_game_controller'
import type { LevelGameModel } from '../models/game_model'

/** A quiz with its levels, each of which can be played. */
export default observer(function MenuLevelKategoriPage({ arg: id }: { arg: string }) {
  const styles = useStyles()
  // The id is part of the request for the controller, and the instance is handed down to the card
  // so that both work on the same quiz.
  const c = useController(LevelGameController, id)
  return (
    <Page title="Zozur Izero">
      <ScrollArea refresh={<Refresh onRefresh={c.onRefresh} />}>
        <View style={styles.content}>
          <RemoteView data={c.kategori}>{() => <Kategori c={c} />}</RemoteView>
          <CustomPermissionWidget
            accessName="get-game-riwayat"
            replacement={<EmptyList showImage title="Anda tidak memiliki akses" />}
          >
            <RemoteView isPart data={c.listLevel}>
              {(levels) => (
                <View style={styles.grid}>
                  {levels.map((level, index) => (
                    <Appear key={level.id} isRising turn={index} style={styles.cell}>
                      <Level level={level} />
                    </Appear>
                  ))}
                </View>
              )}
            </RemoteView>
          </CustomPermissionWidget>
        </View>
      </ScrollArea>
    </Page>
  )
})

const Kategori = observer(function Kategori({ c }: { c: LevelGameController }) {
  const styles = useStyles()
  // The empty object keeps the destructuring from throwing when there is no value; title and image
  // are then undefined.
  const { title, image } = c.kategori.value ?? {}
  // Undefined means that the levels are not known yet, which differs from a quiz with 0 levels.
  // The checks below therefore compare with undefined: a plain truth test would hide the count for
  // 0 and try to render the number itself.
  const count = c.listLevel.value?.length
  // Also for those who may not see the levels themselves.
  useLoaded(c.listLevel)
  // The bar ends at count times STARS, and the marks stand at 0, 1, 2 and 3 times count: 10 levels
  // give 0, 10, 20 and 30. The multipliers are written out, so the last mark fits the end of the
  // bar as long as STARS is 3.
  return (
    <Card>
      <View style={styles.row}>
        <View style={styles.picture}>
          <CustomImageNetwork imageUrl={image} />
        </View>
        <View style={styles.lines}>
          <AppText role="heading" variant="headlineLarge">
            {title}
          </AppText>
          {count !== undefined && <AppText color="inverseSurface">{`Vantrel • ${count} Level`}</AppText>}
        </View>
      </View>
      {count !== undefined && (
        <>
          <ProgressBar isFilling value={c.totalStar} max={count * STARS} label="Bintang yang diraih" />
          <View style={styles.marks}>
            {[0, 1, 2, 3].map((part) => (
              <View key={part} style={styles.mark}>
                <Star size={Sizes.size16} />
                <AppText>{part * count}</AppText>
              </View>
            ))}
          </View>
        </>
      )}
    </Card>
  )
})

const Level = observer(function Level({ level: { id, level, sum_point, score } }: { level: LevelGameModel }) {
  // Adds up the points of the score entries: 10 and 5 give 15. The starting 0 matters for a level
  // without entries, as reduce would throw on an empty array without it.
  const achieved = score.reduce((total, { poin }) => total + poin, 0)
  return (
    <ItemLevelComponent
      level={level}
      totalValue={sum_point}
      achievedValue={achieved}
      onTap={() => playLevel(id, `${level}`)}
    />
  )
})

/**
 * A cell is a third of the width, so 7 levels fill rows of 3, 3 and 1. Space between columns comes
 * from the cells' padding, because a column gap would push the third cell to the next row. The
 * grid's negative margin takes that padding back at the outer edges.
 */
const useStyles = themed(() => ({
  content: { gap: Sizes.size24, padding: Sizes.paddingHorizontalPage },
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
  picture: { width: Sizes.size80, height: Sizes.size80, overflow: 'hidden', borderRadius: Sizes.radiusMedium },
  lines: { flex: 1, gap: Sizes.size4 },
  marks: { flexDirection: 'row', justifyContent: 'space-between' },
  mark: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size4 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: Sizes.size24, marginHorizontal: -Sizes.size6 },
  cell: { width: `${100 / 3}%`, paddingHorizontal: Sizes.size6 },
}))
