import { DirectoryAsset } from '@/constants/directory_asset'
import { CustomInfoDialog } from './custom_info_dialog'

export const showNoConnectionDialog = () =>
  CustomInfoDialog.show('Mohon Maaf', {
    image: DirectoryAsset.closeBulk,
    isPrimary: true,
    subTitle: 'Tidak ada koneksi internet, silahkan coba lagi',
  })
