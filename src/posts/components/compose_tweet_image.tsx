/*
 * Shows the chosen pictures as a strip that scrolls sideways, each with a button that reports its
 * place to `onRemove`. It keeps no state: the owner of `images` takes the picture out.
 */
import { observer } from 'mobx-react-lite'
import { ScrollView } from 'react-native'
import { About } from '@/components/label/about'
import { CustomImageFile } from '@/components/widgets/custom_image_file'
import { type HeldFile, shownFile } from '@/models/file_model'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/**
 * `onRemove` gets the position in `images` as passed in; `map` keeps the order, so both sides
 * count alike.
 */
type Props = { images: HeldFile[]; onRemove: (index: number) => void; size?: number }

/** The pictures that go with what is being written. */
export const ComposeTweetImage = observer(function ComposeTweetImage({
  images,
  onRemove,
  size = Sizes.size140,
}: Props) {
  const styles = useStyles()
  if (!images.length) return null
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.place}
      contentContainerStyle={styles.strip}
    >
      {images.map(shownFile).map(({ file: uri = '' }, index) => (
        <About key={uri} value={`${index + 1}`}>
          <CustomImageFile file={{ uri }} width={size} height={size} fit="contain" onDelete={() => onRemove(index)} />
        </About>
      ))}
    </ScrollView>
  )
})

/**
 * A `ScrollView` grows by default and would take the free height; `flexGrow: 0` keeps it as high
 * as its pictures.
 */
const useStyles = themed(() => ({ place: { flexGrow: 0 }, strip: { gap: Sizes.size12 } }))
