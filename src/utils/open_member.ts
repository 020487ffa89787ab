import { Nav } from './navigation'
import { PermissionsMenuUtils } from './permissions_utils'

type Person = { userId?: string; anggotaId?: string | number }

/** Opens the profile of somebody with an account, and of others what the register of members knows. */
export const openMember = ({ userId, anggotaId }: Person) =>
  PermissionsMenuUtils.definePermissions('view-user', () => {
    if (userId) Nav.to('/profile-page', userId)
    else if (anggotaId) Nav.to('/profile-unregist-page', `${anggotaId}`)
  })
