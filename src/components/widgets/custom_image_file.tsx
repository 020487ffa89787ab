/*
 * Shows a picked picture by its uri, with up to two actions: a tap on the picture to change it,
 * and a round button in the corner to delete it. Each is offered only when its callback is given.
 */
import { type DimensionValue, View } from 'react-native'
import { useNamed } from '@/components/label/about'
import { Icon } from '@/components/media/icon'
import { DirectoryAsset } from '@/constants/directory_asset'
import { announce } from '@/platform/announce'
import type { PickedFile } from '@/platform/files'
import type { PictureProps } from '@/platform/picture'
import { InField } from '@/utils/place'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { AssetPicture } from './asset_picture'
import { CustomOnTap } from './custom_on_tap'
import { LoadedPicture } from './loaded_picture'

type Props = {
  file: Pick<PickedFile, 'uri'>
  width?: DimensionValue
  height?: DimensionValue
  fit?: PictureProps['fit']
  onTap?: () => void
  onDelete?: () => void
}

/** A picture that the user has picked. */
export function CustomImageFile({ file, width = '100%', height = Sizes.size180, fit, onTap, onDelete }: Props) {
  const styles = useStyles()
  const change = useNamed('Ganti gambar') ?? 'Ganti gambar'
  const remove = useNamed('Hapus gambar') ?? 'Hapus gambar'
  const about = useNamed('Gambar') ?? 'Gambar'
  // Stays undefined without onDelete, which also keeps the button from being drawn. The removal
  // runs first and is announced afterwards.
  const onRemoved =
    onDelete &&
    (() => {
      onDelete()
      // The next one stands in its place, and has its number.
      announce('Gambar dihapus')
    })
  const fallback = <AssetPicture assetPath={DirectoryAsset.defaultImageLanscape} />
  // InField makes CustomOnTap treat both taps as input, so they are ignored while isHeld holds
  // their place. A picture that is cropped keeps its upper part; only 'contain' centres it.
  return (
    <InField value={true}>
      <View role="group" aria-label={about} style={{ width, height }}>
        <CustomOnTap aria-label={onTap && change} onTap={onTap} style={styles.picture}>
          <LoadedPicture
            address={file.uri}
            fit={fit}
            alignment={fit === 'contain' ? 'center' : 'top'}
            fallback={fallback}
          />
        </CustomOnTap>
        {onRemoved && (
          <CustomOnTap aria-label={remove} onTap={onRemoved} hitSlop={Sizes.size8} style={styles.delete}>
            <Icon name="close" color="pureWhite" size={Sizes.size18} />
          </CustomOnTap>
        )}
      </View>
    </InField>
  )
}

/**
 * The radius of 19 is half of 38, which makes the button a circle. The appended 8A is an opacity
 * of 138 out of 255, about 54 %, so colors.black has to be written as #RRGGBB.
 */
const useStyles = themed((colors) => ({
  picture: { flex: 1, borderRadius: Sizes.radiusLarge, overflow: 'hidden', backgroundColor: colors.surfaceTint },
  delete: {
    position: 'absolute',
    top: Sizes.size8,
    right: Sizes.size8,
    width: 38,
    height: 38,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 19,
    backgroundColor: `${colors.black}8A`,
  },
}))
