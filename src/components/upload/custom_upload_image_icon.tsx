import type { ReactNode } from 'react'
import { CustomDropdownOption, type DropdownOptionItem } from '@/components/forms/custom_dropdown_option'
import { Icon } from '@/components/media/icon'
import type { PickedFile } from '@/platform/files'
import type { ImageSource } from '@/platform/picking'
import { getImage } from '@/utils/file_utils'

type Props = {
  onPicked: (file: PickedFile) => void
  /** Several pictures of the gallery at once, each handed over by itself. */
  isMultiple?: boolean
  /** What is shown and tapped, such as a camera on a photo. */
  trigger?: ReactNode
}

const sources: (DropdownOptionItem & { code: ImageSource })[] = [
  { text: 'Ambil Foto', code: 'camera', icon: 'camera', color: 'primary' },
  { text: 'Pilih Galeri', code: 'gallery', icon: 'image', color: 'primary' },
]

/** Adds pictures where there is no room for a box. */
export const CustomUploadImageIcon = ({
  onPicked,
  isMultiple,
  trigger = <Icon name="image" color="primary" />,
}: Props) => (
  <CustomDropdownOption
    items={sources}
    trigger={trigger}
    label="Tambah gambar"
    onChanged={({ code }) => getImage(code as ImageSource, onPicked, { isMultiple })}
  />
)
