import type { ReactNode } from 'react'
import { View } from 'react-native'
import { BottomBar } from '@/components/appbars/bottom_bar'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type Props = {
  above?: ReactNode
  below?: ReactNode
  /** Sends what is written. */
  button: ReactNode
  /** The text field, and what else can be put into it. */
  children: ReactNode
}

/** Where something short is written at the bottom of a page. */
export function WritingBar({ above, below, button, children }: Props) {
  const styles = useStyles()
  return (
    <BottomBar style={styles.bar}>
      {above}
      <View style={styles.row}>
        <View style={styles.field}>{children}</View>
        {button}
      </View>
      {below}
    </BottomBar>
  )
}

const useStyles = themed((colors) => ({
  bar: {
    gap: Sizes.size8,
    paddingVertical: Sizes.size10,
    paddingHorizontal: Sizes.paddingHorizontalPage,
    backgroundColor: colors.background,
    boxShadow: `0 0 20px ${colors.shadow}`,
  },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', gap: Sizes.size12 },
  field: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: Sizes.leastField,
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizes.size8,
    paddingHorizontal: Sizes.size12,
    borderRadius: Sizes.radiusLarge,
    backgroundColor: colors.surfaceTint,
  },
}))
