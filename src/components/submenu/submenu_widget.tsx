/*
 * Draws a tile with a round-edged icon above a centred label, the whole of it tappable.
 */
import { View } from 'react-native'
import type { IconName } from '@/components/buttons/button_frame'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type Props = { label: string; iconData: IconName; onPressed?: () => void }

/** A feature in a menu of tiles. */
export function SubmenuWidget({ label, iconData, onPressed }: Props) {
  const styles = useStyles()
  return (
    <CustomOnTap onTap={onPressed} style={styles.tile}>
      <View style={styles.picture}>
        <Icon name={iconData} size={Sizes.size28} color="primary" />
      </View>
      <AppText variant="labelSmall" numberOfLines={2} style={styles.label}>
        {label}
      </AppText>
    </CustomOnTap>
  )
}

/**
 * The width limits keep tiles with short and long labels similar in size, while the label wraps to
 * two lines at most. The suffix 1A is a hex alpha of 26 out of 255, a tint of about 10% behind the
 * icon in the same colour.
 */
const useStyles = themed((colors) => ({
  tile: { alignItems: 'center', gap: Sizes.size8, minWidth: Sizes.size70, maxWidth: Sizes.size92 },
  picture: { padding: Sizes.size14, borderRadius: Sizes.size50, backgroundColor: `${colors.primary}1A` },
  label: { textAlign: 'center' },
}))
