import { type ReactNode, useState } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { IconButton } from '@/components/buttons/icon_button'
import { AppText } from '@/components/label/app_text'
import { usePageTitle } from '@/platform/page_title'
import { useAnnouncedChange } from '@/utils/announced'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type Props = {
  title?: string
  /** The title is a name or what somebody wrote: the browser's history does not keep it. */
  isPersonal?: boolean
  actions?: ReactNode
  /** Off where the page has its own way on. */
  hasBack?: boolean
  /** It goes on in a picture of its colour below it. */
  isFilled?: boolean
  /** In place of the title. */
  children?: ReactNode
}

/** The bar of nearly every page: the way back, the title and what can be done here. */
export function BottomlessAppBar({ title, isPersonal, actions, hasBack = true, isFilled, children }: Props) {
  const styles = useStyles()
  const { top } = useSafeAreaInsets()
  const color = isFilled ? 'white' : undefined
  // A page that is drawn again below another one has no way back of its own.
  const [isAbove] = useState(Nav.canGoBack)
  usePageTitle(isPersonal ? undefined : title)
  useAnnouncedChange(title)
  return (
    <View style={[styles.bar, isFilled && styles.filled, { paddingTop: top + Sizes.size5 }]}>
      {hasBack && isAbove && (
        <IconButton icon="back" color={color} isWay label="Kembali" onTap={Nav.back} style={styles.back} />
      )}
      {children ?? (
        <AppText
          role={title ? 'heading' : undefined}
          variant="headlineLarge"
          color={color}
          numberOfLines={2}
          style={styles.title}
        >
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
  back: { marginLeft: -10 },
  filled: { backgroundColor: colors.primary },
  title: { flex: 1, letterSpacing: 0.5 },
}))
