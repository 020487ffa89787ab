/*
 * Shows a titled bottom sheet with two choices, camera and gallery, and hands the chosen source to
 * getImage along with the caller's callback and options.
 */
import { Icon } from '@/components/media/icon'
import { OptionItemBottomSheetWidget } from '@/components/submenu/option_item_bottom_sheet_widget'
import { showCustomBottomSheetTitle } from '@/components/widgets/custom_bottom_sheet'
import type { PickedFile } from '@/platform/files'
import type { ImageSource } from '@/platform/picking'
import { getImage, type ImageOptions } from '@/utils/file_utils'

/** Asks for a new photo or one of the gallery, and hands over what was picked. */
export async function showCustomImagePicker(onPicked: (file: PickedFile) => void, options?: ImageOptions) {
  const source = await showCustomBottomSheetTitle<ImageSource>(
    (close) => (
      <>
        <OptionItemBottomSheetWidget
          item={{ icon: <Icon name="camera" color="primary" />, label: 'Kamera', onTap: () => close('camera') }}
        />
        <OptionItemBottomSheetWidget
          item={{ icon: <Icon name="image" color="primary" />, label: 'Galeri', onTap: () => close('gallery') }}
        />
      </>
    ),
    'Pilih Gambar',
  )
  // The source is empty when the sheet was left without a choice; getImage is then not started and
  // onPicked is not called.
  if (source) return getImage(source, onPicked, options)
}
