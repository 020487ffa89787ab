import { type ReactNode, useState } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type Props = {
  title?: string
  actions?: ReactNode
  /** Off where the page has its own way on. */
  hasBack?: boolean
  /** In place of the title. */
  children?: ReactNode
}

/** The bar of nearly every page: the way back, the title and what can be done here. */
export function BottomlessAppBar({ title, actions, hasBack = true, children }: Props) {
  const styles = useStyles()
  const { top } = useSafeAreaInsets()
  // A page that is drawn again below another one has no way back of its own.
  const [isAbove] = useState(Nav.canGoBack)
  return (
    <View style={[styles.bar, { paddingTop: top + Sizes.size5 }]}>
      {hasBack && isAbove && (
        <CustomOnTap aria-label="Kembali" onTap={Nav.back} style={styles.back}>
          <Icon name="back" />
        </CustomOnTap>
      )}
      {children ?? (
        <AppText role={title ? 'heading' : undefined} variant="headlineLarge" numberOfLines={2} style={styles.title}>
          {title}
        </AppText>
      )}
      {actions}
    </View>
  )
}

const useStyles = themed((colors) => ({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizes.size8,
    minHeight: 56 + Sizes.size10,
    paddingHorizontal: Sizes.paddingHorizontalPage,
    backgroundColor: colors.background,
  },
  back: { width: 44, height: 44, marginLeft: -10, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1, letterSpacing: 0.5 },
}))
