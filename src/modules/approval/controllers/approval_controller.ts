import type { Deed } from '@/components/appbars/deed_bar'
import type { TypeApproval } from '@/constants/type/approval_type'
import { Remote } from '@/state/remote'

/** A kind of request: what its page is called, where it comes from, and how it can be answered. */
export type Approval<T> = {
  id: TypeApproval
  title: string
  load: (id: string) => Promise<T>
  /** The address holds the number of the request alone: the request tells for whom it is, beside holders of the key. */
  reader?: { whose: (request: T) => string | number | undefined; permission: PermissionKey }
  deeds?: Deed<T>[]
}

/** One request of any kind. */
export class ApprovalController<T> {
  readonly request: Remote<T>

  constructor({ load }: Approval<T>, id: string) {
    this.request = new Remote(() => load(id))
  }
}
