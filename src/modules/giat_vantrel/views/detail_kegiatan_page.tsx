/*
 * Shows the activity behind a feed post, which is looked up by the post's key. A post with a
 * usable kegiatanId is handed to the detail page of that activity, together with the post itself.
 * Any other post is turned into an activity by kegiatanIn and drawn by Lama from the post's own
 * fields.
 */
import { observer } from 'mobx-react-lite'
import { Page, PageBody } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { UnavailableTweet } from '@/posts/components/unavailable_tweet'
import { FeedDetailController } from '@/posts/controllers/feed_detail_controller'
import type { FeedModel } from '@/posts/models/feed_model'
import { useController } from '@/state/registry'
import { formatDateRangeV2 } from '@/utils/date_helper'
import { DetailKegiatan } from '../component/detail_kegiatan'
import { OpsiPost } from '../component/opsi_kegiatan'
import { IkutKegiatan, PostKegiatan } from '../component/post_kegiatan'
import { kegiatanIn } from '../controllers/detail_kegiatan_controller'
import GiatDetailKegiatanPage from './giat_detail_kegiatan_page'

const TITLE = 'Kegiatan'

/** The activity that a post tells of. Older posts hold all of it themselves. */
export default observer(function DetailKegiatanPage({ arg: feedKey }: { arg: string }) {
  const { post, detail } = useController(FeedDetailController, feedKey)
  // A missing id becomes NaN and 0 stays 0, both falsy, so such posts go to Lama. An id of 12, as
  // number or text, opens activity 12.
  if (post)
    return Number(post.kegiatanId) ? (
      <GiatDetailKegiatanPage arg={Number(post.kegiatanId)} title={TITLE} post={post} />
    ) : (
      <Lama post={post} />
    )
  // Reached only while there is no post, so the child has nothing to draw but the notice that it
  // is unavailable.
  return (
    <RemotePage title={TITLE} data={detail}>
      {() => (
        <Page title={TITLE}>
          <PageBody>
            <UnavailableTweet />
          </PageBody>
        </Page>
      )}
    </RemotePage>
  )
})

function Lama({ post }: { post: FeedModel }) {
  const kegiatan = kegiatanIn(post)
  return (
    <Page title={TITLE} action={<OpsiPost feedKey={post.key} />}>
      <PageBody>
        <DetailKegiatan
          kegiatan={kegiatan}
          waktu={formatDateRangeV2(post.waktuMulai, post.waktuSelesai)}
          penyelenggara={post.penyelenggaraName}
        />
        <IkutKegiatan kegiatan={kegiatan} />
        <PostKegiatan kegiatan={kegiatan} />
      </PageBody>
    </Page>
  )
}
