import { session } from '@/controllers/user_controller'
import { UserRepository } from '@/services/repository/user_repository'
import { LoadingUtils } from '@/utils/loader'
import { Nav } from '@/utils/navigation'
import { Preferences } from '@/utils/preferences'

async function isChild(key: string) {
  const { parentModel } = await session().profile.certain()
  const children = await Promise.all((parentModel?.listChildUser ?? []).map(new UserRepository().getUserDetail))
  return children.some(({ id }) => key === `${id}`)
}

/** Where young members find themselves, and parents the child with this number, or else the one they act for. */
export async function openBadges(key: string) {
  if (Preferences.getUserType() !== 'parent') return Nav.to('/skk-sku-page')
  const isOfChild = await LoadingUtils.during(() => isChild(key)).catch(() => false)
  return Nav.to('/skk-sku-page', isOfChild ? key : undefined)
}
