import { CustomImageFile } from '@/components/widgets/custom_image_file'
import type { PickedFile } from '@/platform/files'
import { MessageUtils } from '@/utils/message_utils'
import { showCustomImagePicker } from './show_custom_image_picker'
import { UploadBox } from './upload_box'

type Props = {
  /** The picture chosen so far, which the owner keeps. */
  file?: Pick<PickedFile, 'uri'>
  onPicked: (file: PickedFile) => void
  onDelete?: () => void
  maxSizeMb?: number
  /** Has to stay legible. */
  isDocument?: boolean
  /** Asks for something else than a picture. */
  text?: string
}

export function CustomUploadImage({ file, onPicked, onDelete, maxSizeMb = 10, isDocument, text }: Props) {
  const check = (picked: PickedFile) => {
    if (picked.size > maxSizeMb * 1_000_000) return MessageUtils.failed(`Ukuran file melebihi ${maxSizeMb}MB`)
    onPicked(picked)
  }
  const pick = () => showCustomImagePicker(check, { isDocument })
  if (!file) return <UploadBox text={text} maxSizeMb={maxSizeMb} onTap={pick} />
  return <CustomImageFile file={file} onTap={pick} onDelete={onDelete} />
}
