import { DirectoryAsset } from '@/constants/directory_asset'
import { RequestError } from '@/services/repository/request'
import type { InfoOptions } from './dialog_utils'

/** What people hear when something has failed: a refusal has a reason, a back end in trouble has none. */
export function sorry(error: Error): InfoOptions {
  const isTrouble = error instanceof RequestError && (error.status ?? 500) >= 500
  return {
    message: 'Mohon maaf',
    subTitle: isTrouble ? 'Terjadi gangguan jaringan, coba lagi beberapa saat.' : error.message,
    image: DirectoryAsset.closeBulk,
  }
}
