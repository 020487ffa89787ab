import type { ComponentProps } from 'react'
import type { IconName } from '@/components/buttons/button_frame'
import { IconButton } from '@/components/buttons/icon_button'
import { NetworkHelper } from '@/services/repository/network_helper'
import { Nav } from '@/utils/navigation'
import type { Tint } from '@/utils/theme'
import { Hinted } from './hinted'

type Props = Omit<ComponentProps<typeof Hinted>, 'text' | 'children'> & {
  icon: IconName
  color?: Tint
  label: string
  /** The name of the document on the server, and its title where that is longer than the label. */
  file: string
  title?: string
}

/** Opens the manual of a feature, at the end of its bar. */
export function Guide({ icon, color, label, file, title = label, ...hint }: Props) {
  const open = () => Nav.to('/preview-pdf-url-page', { path: NetworkHelper.guide(file), title, isDownloadable: true })
  return (
    <Hinted text={label} {...hint}>
      <IconButton isAtEnd icon={icon} color={color} label={label} onTap={open} />
    </Hinted>
  )
}
