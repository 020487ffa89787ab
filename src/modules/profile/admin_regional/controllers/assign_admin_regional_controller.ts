/*
 * Holds what is needed to appoint a regional administrator: the regions to choose from, the chosen
 * one and the person concerned. The choice is joined with the user id and handed to the confirmed
 * action, which gets the way back as its following step.
 */
import type { NameIdModel } from '@/models/name_id_model'
import { orSay } from '@/services/repository/unanswered'
import { UserRepository } from '@/services/repository/user_repository'
import { Field } from '@/state/form'
import { Remote } from '@/state/remote'
import { Nav } from '@/utils/navigation'
import { dialogAdminATAS } from './admin_atas'

export class AssignAdminRegionalController {
  readonly userRepository = new UserRepository()
  readonly listRegional = new Remote(() =>
    this.userRepository.getRefRegional().catch(orSay('Terjadi kesalahan saat pengambilan data regional')),
  )
  readonly wilayah = new Field<NameIdModel | undefined>('Wilayah', undefined)

  /** A link may have led here: whoever decides sees who it is. */
  readonly person = new Remote(() => this.userRepository.getUserDetail(this.userId))

  constructor(private readonly userId = '') {}

  onAssignAdminRegional() {
    // The template would turn a missing region into the text "undefined", so one has to be chosen
    // first. The page enables its button accordingly.
    return dialogAdminATAS(this.userId, `${this.wilayah.value?.id}`, Nav.back)
  }
}
