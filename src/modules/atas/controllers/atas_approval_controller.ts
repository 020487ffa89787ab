import { session } from '@/controllers/user_controller'
import { PagedList } from '@/state/paged_list'
import { listStatusOption } from '../constants/atas_constant'
import { AtasRepository } from '../services/atas_service'

const isAdmin = () => !!session().user?.is_admin

/** Who reads the applications of others. */
export const mayReview = () => session().isAdminRegionalAtas || session().isAdminNasionalAtas || isAdmin()
/** Who applies for a member of a unit. */
export const mayApplyForOthers = () => session().isAdminRegionalAtas || isAdmin()
/** Who has the last word, and gives the number. */
export const isNationalReviewer = () => session().isAdminNasionalAtas || isAdmin()

/** The applications to the programme, as its administrators see them. */
export class AtasApprovalController {
  private readonly atasRepository = new AtasRepository()
  status = listStatusOption[0]
  readonly listUserAtas = new PagedList((query) => this.atasRepository.getListApproval(query, this.status?.code))

  filter(status: (typeof listStatusOption)[number]) {
    this.status = status
    this.listUserAtas.renew()
  }
}
