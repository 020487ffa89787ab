/*
 * Shows the outcome of a play and closes that play at the back end. The counts of right and wrong
 * answers come with the page's argument and stand there at once, while the points wait for the
 * controller's hasil. Only when that has a value do the similar quizzes appear, since their
 * request takes the category from it. From the result the player either repeats the level or goes
 * back.
 */
import { observer } from 'mobx-react-lite'
import { useContext } from 'react'
import { View } from 'react-native'
import { BottomlessAppBar } from '@/components/appbars/bottomless_app_bar'
import { CustomButtonOutline, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CardRow } from '@/components/frame/card'
import { Page } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { Skeleton } from '@/components/loading/skeleton'
import { Icon } from '@/components/media/icon'
import { CustomPermissionWidget } from '@/components/widgets/custom_permission_widget'
import { CustomPhotoProfileUrl } from '@/components/widgets/custom_photo_profile_url'
import { session } from '@/controllers/user_controller'
import { ScrollArea } from '@/platform/scroll_area'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { Place } from '@/utils/place'
import { FontSize, Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { KategoriItemComponent } from '../components/game_card'
import { GameHeading } from '../components/game_heading'
import { ItemLevelComponent } from '../components/item_level_component'
import { GameFinishController } from '../controllers/game_finish_controller'
import type { HasilGameModel } from '../models/game_model'

/** How a level went. */
export default observer(function FinisGamePage({ arg }: { arg: HasilGameModel }) {
  const styles = useStyles()
  const { levelId, levelNumber, benar, salah } = arg
  // The place is passed beside the level because hasil runs once for a controller. If an older
  // result of the same level is still open below, the level alone could not tell the two apart,
  // and the new play might be shown the old points.
  const c = useController(GameFinishController, levelId, useContext(Place))
  // There may be no user, hence the optional reads below: the picture, name and membership then
  // stay empty, and the result still shows.
  const { user } = session()
  // The total for the stars is the sum of both counts: 4 right and 1 wrong make ceil(6 * 4 / 5) =
  // 5 halves, so two and a half stars, and 0 of 0 makes none. "Ulangi" replaces this page, so
  // going back from the new play does not return to this result. Reading c.hasil.value here,
  // outside RemoteView, is why the page has to be an observer: the similar quizzes show up once
  // the value arrives.
  return (
    <Page appBar={<BottomlessAppBar isFilled title="Hasil Games" />}>
      <ScrollArea refresh={null}>
        <GameHeading>
          <CustomPhotoProfileUrl photoUrl={user?.profilePic} size={Sizes.size76} />
          <AppText variant="headlineLarge" style={styles.centred}>
            {user?.displayName}
          </AppText>
          <AppText color="surface">{user?.jenisAnggota}</AppText>
          <View style={styles.level}>
            <ItemLevelComponent level={levelNumber} totalValue={benar + salah} achievedValue={benar} />
          </View>
          <View style={styles.row}>
            <Count label="Benar" icon="tick-square" color="saved" count={benar} />
            <Count label="Salah" icon="close-square" color="error" count={salah} />
          </View>
          <RemoteView isPart data={c.hasil} skeleton={<Wait />}>
            {({ point_saya }) => (
              <>
                <View accessible aria-label={`Skor Poin ${point_saya}`} style={styles.score}>
                  <AppText>Skor Poin</AppText>
                  <AppText color="white" style={styles.points}>
                    {point_saya}
                  </AppText>
                </View>
                <View style={styles.row}>
                  <CustomButtonOutline
                    label="Ulangi"
                    onPressed={() => Nav.replace('/game-play-page', { levelId, levelNumber, isReplay: true })}
                  />
                  <CustomButtonPrimary label="Kembali" onPressed={Nav.back} />
                </View>
              </>
            )}
          </RemoteView>
        </GameHeading>
        {c.hasil.value && (
          <View style={styles.similar}>
            <AppText role="heading" variant="headlineLarge">
              Kategori Serupa
            </AppText>
            <CustomPermissionWidget accessName="get-game-rekomendasi-category">
              <RemoteView isPart data={c.listRekomen}>
                {(all) => all.map((kategori) => <KategoriItemComponent key={kategori.id} kategori={kategori} />)}
              </RemoteView>
            </CustomPermissionWidget>
          </View>
        )}
      </ScrollArea>
    </Page>
  )
})

/**
 * The unions allow just the icons and colours of the two verdicts, so a misspelt name fails when
 * types are checked.
 */
type CountProps = { label: string; icon: 'tick-square' | 'close-square'; color: 'saved' | 'error'; count: number }

/**
 * Being accessible as a whole, the card is read out as one item, such as "Benar 4", instead of a
 * word and a number apart.
 */
function Count({ label, icon, color, count }: CountProps) {
  const styles = useStyles()
  // The same grow style serves twice: on the card it shares the row evenly with the other one, and
  // on the label it takes the free width and pushes the number to the far end.
  return (
    <CardRow accessible aria-label={`${label} ${count}`} style={styles.grow}>
      <Icon name={icon} color={color} />
      <AppText style={styles.grow}>{label}</AppText>
      <AppText variant="headlineLarge">{count}</AppText>
    </CardRow>
  )
}

/** As high as the points with the buttons below them. */
const Wait = () => (
  <View style={{ alignSelf: 'stretch' }}>
    <Skeleton count={1} block={{ height: Sizes.size100 }} />
  </View>
)

/**
 * Rows stretch across the heading so that the flex of the cards has a full width to divide. The
 * points need the hidden overflow for their round corners, because iOS does not clip the
 * background of a text to its radius without it.
 */
const useStyles = themed((colors) => ({
  centred: { textAlign: 'center' },
  level: { width: Sizes.size120, marginVertical: Sizes.size12 },
  row: { alignSelf: 'stretch', flexDirection: 'row', gap: Sizes.size12, marginTop: Sizes.size8 },
  grow: { flex: 1 },
  score: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12, marginTop: Sizes.size8 },
  points: {
    paddingVertical: Sizes.size4,
    paddingHorizontal: Sizes.size16,
    borderRadius: Sizes.size20,
    overflow: 'hidden',
    fontSize: FontSize.size16,
    fontWeight: '700',
    backgroundColor: colors.primary,
  },
  similar: { gap: Sizes.size12, padding: Sizes.paddingHorizontalPage },
}))
