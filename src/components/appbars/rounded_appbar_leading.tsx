import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type Props = {
  /** The picture begins below the bar of the phone. */
  isBelowStatus?: boolean
}

/** The way back from a page whose top is a picture; it stands on the picture. */
export function RoundedAppbarLeading({ isBelowStatus }: Props) {
  const styles = useStyles()
  const { top } = useSafeAreaInsets()
  return (
    <CustomOnTap
      isWay
      aria-label="Kembali"
      onTap={Nav.back}
      style={[styles.circle, { top: (isBelowStatus ? 0 : top) + Sizes.size8 }]}
    >
      <Icon name="back" color="ink" />
    </CustomOnTap>
  )
}

const useStyles = themed((colors) => ({
  circle: {
    position: 'absolute',
    left: Sizes.size8,
    zIndex: 1,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: `${colors.pureWhite}CC`,
  },
}))
