import { DirectoryAsset } from '@/constants/directory_asset'

/** Says that a form could not be saved, and why, if more is known than that. */
export const gagalMenyimpan = ({ message }: Error) => ({
  message: 'Terjadi kesalahan, silahkan coba lagi',
  subTitle: /^terjadi kesalahan/i.test(message) ? undefined : message,
  image: DirectoryAsset.closeBulk,
})
