/*
 * Takes a scanned code to the page of its member. An account wins and opens the full profile; a
 * member without one gets the profile for the unregistered, by card number.
 */
import { DirectoryAsset } from '@/constants/directory_asset'
import { DialogUtils } from '@/utils/dialog_utils'
import { LoadingUtils } from '@/utils/loader'
import { memberIdOf } from '@/utils/member_id'
import { Nav } from '@/utils/navigation'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import { SearchUserRepository } from '../services/search_user_repository'

/** Finds a friend by the membership card. */
export class SearchUserController {
  private readonly repository = new SearchUserRepository()

  scan(code: string) {
    return PermissionsMenuUtils.definePermissions('view-user', () => this.open(memberIdOf(code)))
  }

  private async open(id: string) {
    try {
      const { userId, isKnown } = await LoadingUtils.during(() => this.find(id))
      if (userId) return Nav.replace('/profile-page', userId)
      if (isKnown) return Nav.replace('/profile-unregist-page', id)
    } catch {
      // The notice speaks of both: nobody has this card, or nobody has answered.
    }
    // Reached in two ways: neither lookup found anybody, or one of them threw.
    await DialogUtils.showInfoDialog({
      message: 'Mohon Maaf',
      subTitle: 'KTA yang Anda scan tidak ditemukan / terjadi kesalahan. Mohon coba scan kembali',
      image: DirectoryAsset.maaf,
    })
  }

  private async find(id: string) {
    // A code without a member id skips both requests and ends in the notice.
    if (!id) return {}
    const { getAnggotaDataExist, isAnggota } = this.repository
    // Both lookups start together, so the wait is the longer of the two, not their sum.
    const [userId, isKnown] = await Promise.all([getAnggotaDataExist(id), isAnggota(id)])
    return { userId, isKnown }
  }
}
