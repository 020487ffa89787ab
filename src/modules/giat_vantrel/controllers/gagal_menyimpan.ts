import { DirectoryAsset } from '@/constants/directory_asset'

/** Says that a form could not be saved, and why. */
export const gagalMenyimpan = ({ message: subTitle }: Error) => ({
  message: 'Terjadi kesalahan, silahkan coba lagi',
  subTitle,
  image: DirectoryAsset.closeBulk,
})
