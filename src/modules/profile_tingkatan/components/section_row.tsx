/*
 * Lays out one row of a card: an icon, a title over a line of text, and at the end what may be
 * done about it. The title also goes to About as its value, around the children.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import type { IconName } from '@/components/buttons/button_frame'
import { CardRow } from '@/components/frame/card'
import { About } from '@/components/label/about'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { Sizes } from '@/utils/sizes'
import { type Tint, themed } from '@/utils/theme'

type Props = {
  icon: IconName
  color?: Tint
  title: string
  text: string
  /** What may be done about it. */
  children?: ReactNode
}

/** One of several things that a section lists. */
export function SectionRow({ icon, color = 'primary', title, text, children }: Props) {
  const styles = useStyles()
  return (
    <CardRow>
      <Icon name={icon} color={color} />
      <View style={styles.texts}>
        <AppText variant="headlineMedium">{title}</AppText>
        <AppText color="inverseSurface">{text}</AppText>
      </View>
      <About value={title}>{children}</About>
    </CardRow>
  )
}

/**
 * Filling the width between the icon and the children keeps the children at the end of the row,
 * however short the texts are.
 */
const useStyles = themed(() => ({
  texts: { flex: 1, gap: Sizes.size2 },
}))
