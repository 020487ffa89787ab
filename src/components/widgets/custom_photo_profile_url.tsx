import { View } from 'react-native'
import { DirectoryAsset } from '@/constants/directory_asset'
import { type Tint, tintOf, useTheme } from '@/utils/theme'
import { AssetPicture } from './asset_picture'
import { LoadedPicture } from './loaded_picture'

type Props = {
  /** An address, or that of a picked file. */
  photoUrl?: string
  size: number
  /** Of the ring around the photo. */
  borderWidth?: number
  borderColor?: Tint
  isOrganisation?: boolean
}

export function CustomPhotoProfileUrl({
  photoUrl,
  size,
  borderWidth = 0,
  borderColor = 'background',
  isOrganisation = false,
}: Props) {
  const { colors } = useTheme()
  const whole = size + 2 * borderWidth
  const ring = {
    width: whole,
    height: whole,
    borderRadius: whole / 2,
    borderWidth,
    borderColor: tintOf(colors, borderColor),
  }
  const fallback = <AssetPicture assetPath={isOrganisation ? DirectoryAsset.kwartir : DirectoryAsset.defaultUser} />
  return (
    <View style={[{ overflow: 'hidden', backgroundColor: isOrganisation ? colors.white : colors.surfaceTint }, ring]}>
      {/* The upper corners of a shield would lie outside the circle. */}
      <LoadedPicture address={photoUrl} fallback={fallback} inset={isOrganisation ? size * 0.06 : 0} />
    </View>
  )
}
