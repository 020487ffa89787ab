/*
 * Plays one level by showing the controller's current question until none is left, then swaps
 * itself for the finish page. GamePlayController holds the questions, the tries and the tallies;
 * the page and Question read them as observers and send answers back to it. RemoteView decides
 * between the waiting skeleton, the empty message and Question. The same currentQuiz drives both
 * the leave guard and the end of the level.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { View } from 'react-native'
import { BottomlessAppBar } from '@/components/appbars/bottomless_app_bar'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CenteredEmptyList } from '@/components/empty_state/empty_list'
import { LeaveGuard } from '@/components/frame/leave_guard'
import { Page, PageBody } from '@/components/frame/page'
import { PageWait } from '@/components/frame/remote_page'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import { usePageTitle } from '@/platform/page_title'
import { useController } from '@/state/registry'
import { useAnnounced } from '@/utils/announced'
import { DialogUtils } from '@/utils/dialog_utils'
import { Nav } from '@/utils/navigation'
import { Part } from '@/utils/place'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { WidgetTextFieldGame } from '../components/widget_text_field_game'
import { GamePlayController } from '../controllers/game_play_controller'
import type { SoalGamePlayModel } from '../models/game_model'

const mayLeave = () =>
  DialogUtils.showConfirmDialog({
    title: 'Apakah Anda yakin ingin keluar dari soal ini?',
    textButtonConfirm: 'Keluar',
    textButtonCancel: 'Batal',
  })

/** A level, one question at a time. */
export default observer(function GamePlayPage({ arg }: { arg: SoalGamePlayModel }) {
  const c = useController(GamePlayController, arg.levelId, arg.isReplay)
  // A missing question alone does not mean the end: with a count of 0 the page stays put, so a
  // level without questions can show its empty message.
  const isOver = c.countQuizAll > 0 && !c.currentQuiz
  const { levelId, levelNumber } = arg
  // Read during render, so that the observer follows both tallies and the effect below hands over
  // the values of the latest render.
  const { benar, salah } = c
  // After the bar, which only says how to leave.
  usePageTitle(`Level ${levelNumber}`)
  // Navigation has to wait for an effect, as it must not happen while rendering. By then
  // currentQuiz is gone, so the guard's isNeeded gives false and the replacement needs no
  // confirmation. The tallies are dependencies too: a change in them after the end runs the effect
  // again.
  useEffect(() => {
    if (isOver) Nav.replace('/game-finish-page', { levelId, levelNumber, benar, salah })
  }, [isOver, levelId, levelNumber, benar, salah])
  return (
    <Page appBar={<BottomlessAppBar isFilled title="Keluar" />}>
      <LeaveGuard isNeeded={() => !!c.currentQuiz} ask={mayLeave} />
      <RemoteView data={c.listQuiz} skeleton={<PageWait />}>
        {(quiz) => (quiz.length ? <Question c={c} /> : <CenteredEmptyList message="Tidak ada data" />)}
      </RemoteView>
    </Page>
  )
})

/**
 * The text field is keyed by the question's id, so React builds a new one for the next question
 * and nothing typed is carried over.
 */
const Question = observer(function Question({ c }: { c: GamePlayController }) {
  const styles = useStyles()
  const { currentQuiz, remainingTries, currentNumber, countQuizAll } = c
  // The boxes below take the focus, also of the first one.
  useAnnounced(currentQuiz?.soal)
  // With 2 tries this reads "Sisa kesempatan : 2"; 0 is falsy and gives the other text. It is
  // shown and announced below 3 tries, while at 3 or more the hook gets false.
  const left = remainingTries ? `Sisa kesempatan : ${remainingTries}` : 'Kesempatan Habis'
  useAnnounced(remainingTries < 3 && left)
  // This return must stay below the hooks, since React needs the same hooks in the same order on
  // each render, also on the one after the last question.
  if (!currentQuiz) return null
  return (
    <Part name={currentNumber}>
      <PageBody>
        <View style={styles.picture}>
          <CustomImageNetwork imageUrl={currentQuiz.image} />
          <View style={styles.counter}>
            <AppText color="white" style={styles.bold}>
              {`${currentNumber}/${countQuizAll}`}
            </AppText>
          </View>
        </View>
        <AppText variant="headlineLarge" style={styles.centred}>
          {currentQuiz.soal}
        </AppText>
        {remainingTries < 3 && (
          <AppText color="primary" style={styles.centred}>
            {left}
          </AppText>
        )}
        <WidgetTextFieldGame
          key={currentQuiz.id}
          jawaban={currentQuiz.jawaban}
          isDisabled={!remainingTries || c.isUnsent}
          onSubmit={c.sumitJawaban}
        />
        {c.isUnsent && <CustomButtonPrimary label="Coba Lagi" onPressed={() => c.submitSoal(true)} />}
        {!remainingTries && (
          <CustomButtonPrimary label="Soal Berikutnya" icon="next" onPressed={() => c.submitSoal(false)} />
        )}
      </PageBody>
    </Part>
  )
})

/**
 * The negative margins cancel the page's padding, so the picture reaches the edges. The counter
 * hangs over its lower edge, which clipping on the picture would cut off.
 */
const useStyles = themed((colors) => ({
  picture: {
    height: Sizes.size220,
    marginTop: -Sizes.paddingHorizontalPage,
    marginHorizontal: -Sizes.paddingHorizontalPage,
  },
  counter: {
    position: 'absolute',
    bottom: -Sizes.size12,
    alignSelf: 'center',
    paddingVertical: Sizes.size4,
    paddingHorizontal: Sizes.size16,
    borderRadius: Sizes.size20,
    backgroundColor: colors.primary,
  },
  centred: { textAlign: 'center' },
  bold: { fontWeight: '700' },
}))
