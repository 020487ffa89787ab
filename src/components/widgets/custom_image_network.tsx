import { type DimensionValue, View } from 'react-native'
import { ConfigApps } from '@/config/config_apps'
import { DirectoryAsset } from '@/constants/directory_asset'
import type { PictureProps } from '@/platform/picture'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { AssetPicture } from './asset_picture'
import { LoadedPicture } from './loaded_picture'

/** What a picture shows, which decides what stands in for it. */
export type ImageType = 'User' | 'Kwartir' | 'HeaderKwartir' | 'Kegiatan' | 'Default' | 'Asset'

const fallbacks: Record<ImageType, string> = {
  User: DirectoryAsset.defaultUser,
  Kwartir: DirectoryAsset.kwartir,
  HeaderKwartir: DirectoryAsset.headerKwartir,
  Kegiatan: DirectoryAsset.emptyImage,
  Default: DirectoryAsset.defaultImageLanscape,
  Asset: DirectoryAsset.defaultImageLanscape,
}

type Props = Pick<PictureProps, 'fit' | 'alignment'> & {
  imageUrl?: string
  /** Without a size it fills its place. */
  width?: DimensionValue
  height?: DimensionValue
  imageType?: ImageType
  fallbackAsset?: string
}

/**
 * Defaults apply to undefined only. That of fallbackAsset reads imageType, which therefore has to
 * come before it in this list.
 */
export function CustomImageNetwork({
  imageUrl = ConfigApps.noImageUrl,
  width = '100%',
  height = '100%',
  imageType = 'Default',
  fallbackAsset = fallbacks[imageType],
  ...rest
}: Props) {
  const styles = useStyles()
  // Beside a picture that is shown whole, one sees the page.
  const isFilled = imageType === 'User' && rest.fit !== 'contain'
  const fallback = (
    <View style={[styles.fallback, isFilled && styles.user, imageType === 'Kegiatan' && styles.kegiatan]}>
      <AssetPicture assetPath={fallbackAsset} fit={imageType === 'Kegiatan' ? 'contain' : rest.fit} />
    </View>
  )
  return (
    <View style={[styles.place, { width, height }]}>
      <LoadedPicture address={imageUrl} fallback={fallback} {...rest} />
    </View>
  )
}

const useStyles = themed((colors) => ({
  place: { overflow: 'hidden' },
  fallback: { width: '100%', height: '100%', overflow: 'hidden' },
  user: { backgroundColor: colors.white },
  kegiatan: { borderWidth: Sizes.size2, borderRadius: Sizes.radiusLarge, borderColor: colors.primary },
}))
