import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { SvgView } from '@/platform/svg_view'
import { useAssetFile } from '@/utils/asset_files'
import { Sizes } from '@/utils/sizes'
import { type Tint, tintOf, useTheme } from '@/utils/theme'

type Props = {
  assetPath: string
  width?: number
  height?: number
  /** Draws the whole picture in this one colour. */
  color?: Tint
}

const inOneColour = (xml: string) => xml.replace(/(fill|stroke)="(?!none)[^"]*"/g, '$1="currentColor"')

export const CustomSvgAsset = observer(function CustomSvgAsset({
  assetPath,
  width = Sizes.size24,
  height = width,
  color,
}: Props) {
  const { colors } = useTheme()
  const xml = useAssetFile<string>(assetPath)
  if (!xml) return <View style={{ width, height }} />
  const tint = tintOf(colors, color ?? 'onSurface')
  return <SvgView xml={color ? inOneColour(xml) : xml} width={width} height={height} color={tint} />
})
