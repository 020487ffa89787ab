/*
 * Shows an upload box while no picture is chosen, then a sideways strip of pictures with a button
 * to add more. It keeps no list itself: picking and removing go to the owner, and as an observer
 * it draws again when an observable list it has read changes.
 */
import { observer } from 'mobx-react-lite'
import { useContext } from 'react'
import { ScrollView, View } from 'react-native'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { About } from '@/components/label/about'
import { CustomImageFile } from '@/components/widgets/custom_image_file'
import type { PickedFile } from '@/platform/files'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { showCustomImagePicker } from './show_custom_image_picker'
import { UploadBox } from './upload_box'

type Props = {
  /** The pictures chosen so far, which the owner keeps. */
  images: Pick<PickedFile, 'uri'>[]
  onPicked: (file: PickedFile) => void
  /**
   * Gets the position in the images as last drawn.
   */
  onRemove: (index: number) => void
  max?: number
  maxSizeMb?: number
  /** Have to stay legible. */
  isDocument?: boolean
}

export const CustomMultipleThumbnail = observer(function CustomMultipleThumbnail({
  images,
  onPicked,
  onRemove,
  max = 10,
  maxSizeMb = 10,
  isDocument,
}: Props) {
  const styles = useStyles()
  // Text from the surroundings, numbered for each picture: "Foto" becomes "Foto 1", "Foto 2".
  // Trimming drops the leading space when there is none.
  const about = useContext(About)
  const pick = () => showCustomImagePicker(onPicked, { isMultiple: true, isDocument })
  if (images.length === 0) return <UploadBox maxSizeMb={maxSizeMb} onTap={pick} />
  // A lone picture fills the strip, whose minimum width of 100% gives it something to fill.
  const width = images.length > 1 ? Sizes.size260 : '100%'
  return (
    <View>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.strip}
      >
        {images.map((image, index) => (
          <About key={image.uri} value={`${about} ${index + 1}`.trim()}>
            <CustomImageFile file={image} width={width} onDelete={() => onRemove(index)} />
          </About>
        ))}
      </ScrollView>
      {images.length < max && <CustomButtonAction label="Tambah Gambar" icon="image" onPressed={pick} />}
    </View>
  )
})

const useStyles = themed(() => ({ strip: { gap: Sizes.size12, minWidth: '100%' } }))
