import { session } from '@/controllers/user_controller'
import type { UserModel } from '@/models/user_model'
import { UserRepository } from '@/services/repository/user_repository'
import { Remote } from '@/state/remote'
import { Preferences } from '@/utils/preferences'
import { asSeenBy } from './privacy'

/** A member, with as much as the viewer may see. Of the own profile it is what the session knows. */
export class MemberController {
  readonly userRepository = new UserRepository()
  readonly isMe: boolean
  readonly profile: Remote<UserModel>

  constructor(readonly userId: string) {
    this.isMe = userId === session().user?.userId
    this.profile = this.isMe ? session().profile : new Remote(() => this.getProfileUser())
  }

  private async getProfileUser() {
    const user = await this.userRepository.getUserDetail(this.userId)
    const roles = (Preferences.getAccessPermissionName()?.roles ?? []).map(({ name = '' }) => name)
    return asSeenBy(session().user as UserModel, roles, user)
  }
}
