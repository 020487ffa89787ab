/*
 * Draws a catalogue file as a Picture or, if its path ends in ".svg", as vector markup that gets
 * its fit written into it.
 */
import { observer } from 'mobx-react-lite'
import { type ReactNode, useState } from 'react'
import { Picture, type PictureProps } from '@/platform/picture'
import { SvgView } from '@/platform/svg_view'
import { isAssetLost, useAssetFile } from '@/utils/asset_files'
import { useTheme } from '@/utils/theme'

type Props = Pick<PictureProps, 'fit' | 'alignment'> & {
  assetPath: string
  /** Stands in for it when it does not come. */
  fallback?: ReactNode
}

/** A picture of the asset catalogue, vector or not, that fills its place. */
export const AssetPicture = observer(function AssetPicture({
  assetPath,
  fit = 'cover',
  fallback = null,
  ...rest
}: Props) {
  const { colors } = useTheme()
  const file = useAssetFile<PictureProps['source']>(assetPath)
  const [isBroken, setBroken] = useState(false)
  // The order matters: a lost or broken file shows the fallback, while one that has merely not
  // arrived yet shows nothing.
  if (isBroken || isAssetLost(assetPath)) return fallback
  if (!file) return null
  if (!assetPath.endsWith('.svg')) return <Picture source={file} fit={fit} onError={() => setBroken(true)} {...rest} />
  // For vectors, 'cover' fills and crops (slice) and any other fit shows the whole drawing (meet);
  // alignment reaches only Picture.
  const ratio = `xMidYMid ${fit === 'cover' ? 'slice' : 'meet'}`
  const xml = `${file}`.replace('<svg ', `<svg preserveAspectRatio="${ratio}" `)
  return <SvgView xml={xml} width="100%" height="100%" color={colors.onSurface} />
})
