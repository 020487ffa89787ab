import { useEffect } from 'react'
import { prefetch } from '@/platform/prefetch'
import { Remote } from '@/state/remote'

type Files = { files: (name: string) => unknown }

/** Each folder comes as a whole when its first file is shown. */
const folders: Record<string, Remote<Files>> = {
  icons: new Remote(() => import('@/platform/icon_files')),
  images: new Remote(() => import('@/platform/image_files')),
}

const folderOf = (path: string) => folders[path.split('/')[1] as string] as Remote<Files>

const fileIn = (folder: Remote<Files>, path: string) => folder.value?.files(`./${path.split('/').at(-1)}`)

/** The file of the asset catalogue at this path: the text of a vector picture, the source of any other. */
export function useAssetFile<T>(path: string) {
  const folder = folderOf(path)
  useEffect(() => folder.start(), [folder])
  return fileIn(folder, path) as T | undefined
}

/** Whether it could not be fetched. */
export const isAssetLost = (path: string) => !!folderOf(path).error

/** Fetches the icons before the screen that shows them opens. */
export const prefetchIcons = () => folders.icons?.start()

/** Fetches a picture before the screen that shows it opens. */
export async function prefetchPicture(path: string) {
  const folder = folderOf(path)
  await folder.reload()
  prefetch.picture(`${fileIn(folder, path)}`)
}
