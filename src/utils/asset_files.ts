import { useEffect } from 'react'
import { Remote } from './remote'

type Files = { files: (name: string) => unknown }

/** Each folder comes as a whole when its first file is shown. */
const folders: Record<string, Remote<Files>> = {
  icons: new Remote(() => import('@/platform/icon_files')),
  images: new Remote(() => import('@/platform/image_files')),
}

const folderOf = (path: string) => folders[path.split('/')[1] as string] as Remote<Files>

/** The file of the asset catalogue at this path: the text of a vector picture, the source of any other. */
export function useAssetFile<T>(path: string) {
  const folder = folderOf(path)
  useEffect(() => folder.start(), [folder])
  return folder.value?.files(`./${path.split('/').at(-1)}`) as T | undefined
}

/** Fetches the icons before the screen that shows them opens. */
export const prefetchIcons = () => folders.icons?.start()
