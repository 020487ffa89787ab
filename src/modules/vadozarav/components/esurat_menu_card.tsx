/*
 * Lays out a row that can be tapped, with an icon, a title, an optional second line and an
 * optional piece at its end.
 */
import type { ComponentProps, ReactNode } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { CardRow } from '@/components/frame/card'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type Props = {
  title: string
  subtitle?: string
  /**
   * Taken from the props of `Icon`, so the compiler rejects a name that `Icon` doesn't accept.
   */
  icon: ComponentProps<typeof Icon>['name']
  /** Stands at its end. */
  trailing?: ReactNode
  onTap: () => void
  /**
   * Goes to the outer `CardRow`. `Documents` sets a fixed width with it, because its cards stand
   * in a horizontal scroller.
   */
  style?: StyleProp<ViewStyle>
}

/** A row that opens something of a letter, such as a document. */
export function EsuratMenuCard({ title, subtitle, icon, trailing, onTap, style }: Props) {
  const styles = useStyles()
  return (
    <CardRow onTap={onTap} style={style}>
      <Icon name={icon} color="primary" />
      <View style={styles.texts}>
        <AppText numberOfLines={1} style={styles.title}>
          {title}
        </AppText>
        {subtitle && (
          <AppText numberOfLines={1} color="surface">
            {subtitle}
          </AppText>
        )}
      </View>
      {trailing}
    </CardRow>
  )
}

/**
 * The texts fill what the icon and `trailing` leave.
 */
const useStyles = themed(() => ({
  texts: { flex: 1, gap: Sizes.size2 },
  title: { fontWeight: '600' },
}))
