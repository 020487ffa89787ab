import { FeedModel } from '@/posts/models/feed_model'
import { alsoAs, record, text } from '@/state/record'
import { UserApproval } from './approval_user_model'

const Putusan = record({ statusApprove: alsoAs(text(''), 'status_approve'), user_approval: UserApproval.optional() })

/** An activity that a member wants to publish as a post. */
export const ApprovalKegiatanModel = {
  fromJson: (json: unknown) => ({ ...Putusan.fromJson(json), post: FeedModel.fromJson(json) }),
}
export type ApprovalKegiatanModel = ReturnType<typeof ApprovalKegiatanModel.fromJson>
