import type { ComponentProps } from 'react'
import { CustomSvgAsset } from '@/components/widgets/custom_svg_asset'
import type { glyphs } from '@/constants/glyphs'

type Props = Omit<ComponentProps<typeof CustomSvgAsset>, 'assetPath' | 'width' | 'height'> & {
  name: keyof typeof glyphs
  size?: number
}

/** A sign of the interface, such as an arrow. Pictures of the asset catalogue are `CustomSvgAsset`s. */
export function Icon({ name, size, color = 'onSurface' }: Props) {
  return <CustomSvgAsset assetPath={`assets/icons/${name}.svg`} width={size} color={color} />
}
