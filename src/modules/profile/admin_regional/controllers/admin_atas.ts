/*
 * Gives or takes away the office of administrator through a confirmed action. Both functions only
 * describe the question, the call and the two outcomes, and runAction carries them out. The caller
 * can pass a step to follow as after, such as leaving the page or refreshing a profile.
 */
import { DirectoryAsset } from '@/constants/directory_asset'
import { session } from '@/controllers/user_controller'
import { runAction } from '@/state/run_action'

export const dialogAdminATAS = (userId: string, regionalId: string, after?: () => void) =>
  runAction({
    confirm: { title: 'Apakah yakin ingin menjadikan admin regional?', textButtonCancel: 'Batal' },
    // The session is looked up when the action runs, not when it is described.
    run: () => session().userRepository.assignAdminRegional(userId, regionalId),
    after,
    success: { message: 'Admin berhasil ditambahkan', image: DirectoryAsset.infoSuccess },
    failure: { message: 'Admin gagal ditambahkan', image: DirectoryAsset.infoFailed },
  })

export const dialogDeleteAdminATAS = (userId: string, level: 'regional' | 'nasional', after?: () => void) =>
  runAction({
    confirm: { title: `Apakah yakin ingin menghapus admin ${level}?`, textButtonCancel: 'Batal' },
    // The level picks the office to remove and must agree with the one named in the question.
    run: () => session().userRepository.deleteAdminATAS(userId, level),
    after,
    success: { message: 'Admin berhasil dihapus', image: DirectoryAsset.infoSuccess },
    failure: { message: 'Admin gagal dihapus', image: DirectoryAsset.infoFailed },
  })
