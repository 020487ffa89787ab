import { session } from '@/controllers/user_controller'
import { posts } from '@/posts/controllers/posts_controller'
import { FeedModel } from '@/posts/models/feed_model'
import { getTimeNow } from '@/utils/clock'
import { momentOf } from '@/utils/date_helper'
import { Nav } from '@/utils/navigation'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import { Remote } from '@/utils/remote'
import { type Action, runAction } from '@/utils/run_action'
import { KegiatanRepository } from '../services/kegiatan_repository'

const KEY = 'update-kegiatan-follow'

/** Who takes part in the activity of a post, and who runs it. */
export class IkutKegiatanController {
  private readonly repository = new KegiatanRepository()
  readonly post = new Remote(() => detailOf(this.feedKey))

  constructor(private readonly feedKey: string) {}

  get isDiikuti() {
    return !!this.post.value?.attendList.includes(session().user?.userId ?? '')
  }
  get isPanitia() {
    return !!this.post.value?.panitia.includes(`${session().user?.id}`)
  }
  get isBegun() {
    return isPast(this.post.value?.waktu_mulai)
  }
  get isEnded() {
    return isPast(this.post.value?.waktu_selesai)
  }

  ikuti() {
    const { feedKey, post } = this
    if (!post.value?.formulir.length) return ikutiKegiatan(feedKey, {}, { permission: KEY, after: post.reload })
    PermissionsMenuUtils.definePermissions(KEY, async () => {
      await Nav.to('/ikuti-kegiatan-form', { feedKey, userId: undefined })
      post.reload()
    })
  }
  berhenti() {
    return runAction({
      permission: KEY,
      confirm: 'Apakah yakin ingin berhenti mengikuti kegiatan?',
      run: () => this.repository.ikutiKegiatan(this.feedKey, false),
      after: this.post.reload,
    })
  }
}

/** The back end wants to know whose post it is. */
export async function detailOf(feedKey: string) {
  const post = FeedModel.find(feedKey) ?? (await posts().load(feedKey))
  return new KegiatanRepository().getDetailKegiatan(feedKey, post?.userId)
}

/** Takes part, with what the activity asks of everybody who does. */
export const ikutiKegiatan = (
  feedKey: string,
  jawaban: Record<string, string>,
  action: Pick<Action<unknown>, 'permission' | 'after'>,
) =>
  runAction({
    ...action,
    confirm: 'Apakah Anda yakin ingin mengikuti kegiatan ini?',
    run: () => new KegiatanRepository().ikutiKegiatan(feedKey, true, jawaban),
    success: 'Anda mengikuti kegiatan ini',
  })

/** An activity without a time cannot be joined any more. */
const isPast = (time = '') => !(momentOf(time) > getTimeNow())
