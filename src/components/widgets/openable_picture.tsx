import type { StyleProp, ViewStyle } from 'react-native'
import { Nav } from '@/utils/navigation'
import { CustomImageNetwork } from './custom_image_network'
import { CustomOnTap } from './custom_on_tap'

type Props = { imageUrl?: string; label?: string; style: StyleProp<ViewStyle> }

/** Shows as much of a picture as fits its place, and all of it after a tap. */
export const OpenablePicture = ({ imageUrl: image, label = 'Lihat gambar', style }: Props) => (
  <CustomOnTap aria-label={label} onTap={() => Nav.to('/profile-image-view', { image, type: 'Default' })} style={style}>
    <CustomImageNetwork imageUrl={image} />
  </CustomOnTap>
)
