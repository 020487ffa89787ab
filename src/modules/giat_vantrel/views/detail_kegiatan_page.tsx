import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { Page, PageBody } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { EditDeleteOption } from '@/components/submenu/edit_delete_option'
import { UnavailableTweet } from '@/posts/components/unavailable_tweet'
import { FeedDetailController } from '@/posts/controllers/feed_detail_controller'
import { posts } from '@/posts/controllers/posts_controller'
import type { FeedModel } from '@/posts/models/feed_model'
import { useController } from '@/state/registry'
import { formatDateRangeV2 } from '@/utils/date_helper'
import { Nav } from '@/utils/navigation'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import { DetailKegiatan } from '../component/detail_kegiatan'
import { Laporkan } from '../component/opsi_kegiatan'
import { IkutKegiatan, PostKegiatan } from '../component/post_kegiatan'
import { kegiatanIn } from '../controllers/detail_kegiatan_controller'
import GiatDetailKegiatanPage from './giat_detail_kegiatan_page'

const TITLE = 'Kegiatan'

/** The activity that a post tells of. Older posts hold all of it themselves. */
export default observer(function DetailKegiatanPage({ arg: feedKey }: { arg: string }) {
  const { post, detail } = useController(FeedDetailController, feedKey)
  if (post)
    return Number(post.kegiatanId) ? (
      <GiatDetailKegiatanPage arg={Number(post.kegiatanId)} title={TITLE} post={post} />
    ) : (
      <Lama post={post} isLeft={!!detail.value?.isDeleted} />
    )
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

/** `isLeft`: its reader has just deleted it. */
const Lama = observer(function Lama({ post, isLeft }: { post: FeedModel; isLeft: boolean }) {
  useEffect(() => {
    if (isLeft) Nav.back()
  }, [isLeft])
  const kegiatan = kegiatanIn(post)
  return (
    <Page
      title={TITLE}
      action={
        posts().isOwn(post) ? (
          <EditDeleteOption
            onDelete={() => PermissionsMenuUtils.definePermissions('delete-feed', () => posts().delete(post))}
          />
        ) : (
          <Laporkan feedKey={post.key} />
        )
      }
    >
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
})
