/*
 * Lets a participant fill in a rating form for a session, or tells that it is already done. The
 * table entry for the rating supplies the texts, the test for being open and the name of the
 * session field that marks an answer as given. Items draws the fields and Save sends them, both
 * through the controller for the same rating and session.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CenteredEmptyList } from '@/components/empty_state/empty_list'
import { CustomTextField } from '@/components/forms/custom_text_field'
import { ScoreRow } from '@/components/forms/score_row'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { useController } from '@/state/registry'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { SessionHead } from '../components/session_head'
import { WithSession } from '../components/with_session'
import { type RatedItem, RatingUserController } from '../controllers/rating_user_controller'
import { type Rating, ratings } from '../models/rating_model'

type Props = { arg: number; rating: Rating }

/** A participant rates a session. */
export default function RatingUserPage({ arg, rating }: Props) {
  // isGiven holds a field name, so session[isGiven] is the actual flag. The flag steers three
  // things together: the key of the page, whether the footer has a button, and whether the body
  // shows the form or the closing message.
  const { title, formTitle, isGiven, isOpen } = ratings[rating]
  return (
    <WithSession id={arg} title={formTitle} isFor={(session) => !session.is_admin && isOpen(session)}>
      {(session) => (
        // A new page, so that nobody is asked about a form whose answer was lost, but which has arrived.
        <Page
          key={`${session[isGiven]}`}
          title={formTitle}
          footer={!session[isGiven] && <Save sesi={arg} rating={rating} />}
        >
          <PageBody>
            <SessionHead session={session} />
            {session[isGiven] ? (
              <CenteredEmptyList message={`${title} Selesai`} />
            ) : (
              <Items sesi={arg} rating={rating} />
            )}
          </PageBody>
        </Page>
      )}
    </WithSession>
  )
}

type PartProps = { sesi: number; rating: Rating }

function Items({ sesi, rating }: PartProps) {
  // The arguments must match those in Save, since the fields edited here are the ones that
  // isAllDone and submit are about.
  const { items } = useController(RatingUserController, rating, sesi)
  return (
    <RemoteView data={items}>
      {(items) =>
        items.length ? (
          items.map((item) => <Item key={item.id} item={item} scoreLabel={ratings[rating].scoreLabel} />)
        ) : (
          <CenteredEmptyList message="Tidak ada data" />
        )
      }
    </RemoteView>
  )
}

/**
 * As an observer, an item follows its own score: skor.value is read while drawing. The text field
 * is handed on whole, so its value is not read here.
 */
const Item = observer(function Item({ item, scoreLabel }: { item: RatedItem; scoreLabel: string }) {
  const styles = useStyles()
  const { skor, masukan } = item.fields
  return (
    <View style={styles.item}>
      <AppText role="heading" variant="headlineLarge">
        {item.asesmen}
      </AppText>
      <AppText>{scoreLabel}</AppText>
      <ScoreRow isExplained label={item.asesmen} score={skor.value} onChosen={skor.set} />
      <View role="group" aria-label={item.asesmen}>
        <CustomTextField field={masukan} hint="Isi disini..." enterKeyHint="done" />
      </View>
    </View>
  )
})

const Save = observer(function Save({ sesi, rating }: PartProps) {
  // isAllDone is read while drawing, so the button follows it as the fields change. submit is
  // passed on without its controller and so must not depend on being called as a method.
  const { isAllDone, submit } = useController(RatingUserController, rating, sesi)
  return <CustomButtonPrimary label="Simpan" enabled={isAllDone} onPressed={submit} />
})

const useStyles = themed(() => ({
  item: { gap: Sizes.size12, paddingBottom: Sizes.size16 },
}))
