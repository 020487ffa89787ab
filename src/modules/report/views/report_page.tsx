/*
 * Leads through the reasons one level at a time and ends with the offer to block or mute. The
 * controller's state decides what is drawn: Reasons shows the current level and passes a tapped
 * reason to `choose`, and Help takes its place once `isAtEnd` is true. The person comes from the
 * route and is not touched by the answers.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { useController } from '@/state/registry'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { ReportController } from '../controllers/report_controller'
import type { ReportArg } from '../models/report_arg'
import type { ReportModel } from '../models/report_model'

/** Asks what is wrong with a post or a person, and closes with what helps: "block" and "mute". */
export default observer(function ReportPage({ arg }: { arg: ReportArg }) {
  const c = useController(ReportController)
  // With nothing selected, both fallbacks apply: the general question and the loaded categories.
  // After a reason with two closer ones is tapped, its own question and those two are shown. After
  // one whose `subCategory` is empty, `isAtEnd` is true and Help is drawn, so an empty list of
  // reasons is not shown for a selected reason.
  return (
    <Page title="Report">
      <PageBody>
        {c.isAtEnd ? (
          <Help c={c} person={arg} />
        ) : (
          <>
            <AppText variant="bodyLarge">
              {`Jawaban Anda tidak dikirim ke siapa pun. Di akhir, Anda sendiri bisa memblokir atau membisukan ${arg.userName}.`}
            </AppText>
            <RemoteView data={c.categories} skeleton={ShimmerLoaderUtils.loadingRowsShimmer()}>
              {(categories) => (
                <Reasons
                  question={c.selected?.question ?? 'Bantu kami memahami masalah. ada apa dengan postingan ini?'}
                  categories={c.selected?.subCategory ?? categories}
                  onChosen={c.choose}
                />
              )}
            </RemoteView>
          </>
        )}
      </PageBody>
    </Page>
  )
})

/**
 * `onChosen` gets the whole category and not its text, because the closer reasons hang on that
 * object.
 */
type ReasonsProps = { question: string; categories: ReportModel[]; onChosen: (category: ReportModel) => void }

/**
 * Holds no state: the caller swaps the question and the list for each level. Rows are keyed by
 * their text, so the reasons of one level need different texts.
 */
function Reasons({ question, categories, onChosen }: ReasonsProps) {
  const styles = useStyles()
  return (
    <View>
      <AppText role="heading" variant="headlineLarge" style={styles.question}>
        {question}
      </AppText>
      {categories.map((category) => (
        <CustomOnTap key={category.text} onTap={() => onChosen(category)} style={styles.row}>
          <AppText variant="bodyLarge" style={styles.text}>
            {category.text}
          </AppText>
          <Icon name="next" size={Sizes.size18} color="surface" />
        </CustomOnTap>
      ))}
    </View>
  )
}

/** The back end takes no reports, so none is promised. */
function Help({ c, person }: { c: ReportController; person: ReportArg }) {
  // The chosen reasons play no part here, as `block` and `mute` get just the person. Each button
  // leads to a confirmation in the controller before anything is done.
  return (
    <>
      <AppText role="heading" variant="headlineLarge">
        Yang bisa membantu Anda sekarang
      </AppText>
      <AppText variant="bodyLarge">
        {`Jawaban Anda tidak dikirim ke siapa pun. Anda sendiri bisa langsung memblokir atau membisukan ${person.userName}.`}
      </AppText>
      <CustomButtonPrimary label={`Block ${person.userName}`} onPressed={() => c.block(person)} />
      <AppText color="inverseSurface">
        Dengan memblokir akun, mereka tidak akan dapat mengikuti Anda, atau melihat Tweet Anda. Anda juga tidak akan
        melihat Tweet atau notifikasi apa pun dari mereka.
      </AppText>
      <CustomButtonPrimary label={`Mute ${person.userName}`} onPressed={() => c.mute(person)} />
      <AppText color="inverseSurface">
        Anda juga dapat menonaktifkan akun. Jika Anda tidak mengikuti mereka, Anda tidak akan lagi melihat Tweet,
        Retweet, atau pemberitahuan dari mereka. Jika Anda mengikuti mereka, Anda tidak akan melihat Tweet mereka,
        tetapi jika mereka menyebut Anda, atau mengirimi Anda Direct Message, Anda akan melihatnya.
      </AppText>
    </>
  )
}

/**
 * The row has a minimum height and not a fixed one, so a long reason can wrap and grow. `flex: 1`
 * on the text gives it the free width and keeps the icon at the end of the row.
 */
const useStyles = themed((colors) => ({
  question: { marginBottom: Sizes.size8 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizes.size12,
    minHeight: 52,
    paddingVertical: Sizes.size12,
    borderBottomWidth: 1,
    borderColor: colors.surfaceTint,
  },
  text: { flex: 1 },
}))
