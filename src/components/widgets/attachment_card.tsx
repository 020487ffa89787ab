import type { FileModel } from '@/models/file_model'
import { extensionOf } from '@/utils/file_names'
import { Nav } from '@/utils/navigation'
import { launchURL } from '@/utils/utility'
import { FileRow } from './file_row'

type Props = { file: FileModel; hint?: string; onDelete?: () => void }

export const AttachmentCard = ({ file, ...rest }: Props) => (
  <FileRow title={file.name ?? ''} onTap={() => openAttachment(file)} {...rest} />
)

/** Opens a document in the way that fits its kind. */
export function openAttachment({ name = '', file: path }: FileModel) {
  if (!path) return
  const isOnline = path.startsWith('http')
  // In a browser, the address of a picked file does not tell its kind.
  const extension = extensionOf(path) || extensionOf(name)
  if (extension === 'pdf') {
    const page = isOnline ? '/preview-pdf-url-page' : '/preview-pdf-path-page'
    return Nav.to(page, { path, title: name, isDownloadable: true })
  }
  if (/ppt|xls|doc|csv|txt|zip|rar/.test(extension)) return launchURL(path)
  return Nav.to('/profile-image-view', { image: path, type: isOnline ? 'Default' : 'Asset' })
}
