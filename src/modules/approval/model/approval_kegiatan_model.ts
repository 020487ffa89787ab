import { FeedModel } from '@/posts/models/feed_model'
import { alsoAs, record, text } from '@/state/record'
import { UserApproval } from './approval_user_model'

const Putusan = record({ statusApprove: alsoAs(text(''), 'status_approve'), user_approval: UserApproval.optional() })

/** An activity that a member wants to publish as a post. */
export const ApprovalKegiatanModel = {
  fromJson(json: unknown) {
    const given = json as { userId?: string; model?: { userId?: string } }
    // Some requests name their author only there.
    const userId = given.userId ?? given.model?.userId
    return { ...Putusan.fromJson(json), post: FeedModel.fromJson({ ...given, userId }) }
  },
}
export type ApprovalKegiatanModel = ReturnType<typeof ApprovalKegiatanModel.fromJson>
