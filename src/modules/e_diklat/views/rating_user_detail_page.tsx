/*
 * Shows the total score of one participant and, below it, a card for each assessed point with its
 * score and remark. The rating picks the title here and, with the ids of session and participant,
 * the controller in Scores. Scores is mounted inside WithSession, so its controller is not asked
 * for until the isLeading check has let the page through.
 */
import { Card } from '@/components/frame/card'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { useController } from '@/state/registry'
import { isLeading, WithSession } from '../components/with_session'
import { RatingUserDetailController } from '../controllers/rating_detail_controller'
import { type Rating, ratings } from '../models/rating_model'

type Props = { arg: { sesi: number; peserta: number }; rating: Rating }

/** How one participant has rated a session. */
export default function RatingUserDetailPage({ arg: { sesi, peserta }, rating }: Props) {
  const title = `Detail ${ratings[rating].title} Peserta`
  return (
    <WithSession id={sesi} title={title} isFor={isLeading}>
      {() => (
        <Page title={title}>
          <PageBody>
            <Scores sesi={sesi} peserta={peserta} rating={rating} />
          </PageBody>
        </Page>
      )}
    </WithSession>
  )
}

function Scores({ sesi, peserta, rating }: { sesi: number; peserta: number; rating: Rating }) {
  const { detail } = useController(RatingUserDetailController, rating, sesi, peserta)
  // A score of 0 is shown as "Skor 0", because ?? puts the dash only in place of null or
  // undefined. The remark uses || instead, so that an empty text turns into the dash too.
  return (
    <RemoteView data={detail}>
      {({ nama, kontingen, skor_total, list_asesmen }) => (
        <>
          <Card>
            <AppText role="heading" variant="headlineLarge">
              {nama}
            </AppText>
            <AppText color="inverseSurface">{kontingen}</AppText>
            <AppText>{`Total Skor : ${skor_total ?? '-'}`}</AppText>
          </Card>
          {list_asesmen.map(({ asesmen, skor, masukan }, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: they have nothing but their place
            <Card key={index}>
              <AppText variant="bodyLarge">{asesmen}</AppText>
              <AppText variant="headlineMedium" color="primary">{`Skor ${skor ?? '-'}`}</AppText>
              <AppText color="inverseSurface">{`Keterangan : ${masukan || '-'}`}</AppText>
            </Card>
          ))}
        </>
      )}
    </RemoteView>
  )
}
