/*
 * Draws an icon with up to two lines of text beside it, which can be tapped if `onTap` is given.
 */
import { View } from 'react-native'
import type { IconName } from '@/components/buttons/button_frame'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/** A small fact behind its sign. */
export function SignedLine({ icon, text, onTap }: { icon: IconName; text: string; onTap?: () => void }) {
  const styles = useStyles()
  // Without `onTap` a plain `View` is used, so a mere fact does not react to touch or pass for a
  // button.
  const Line = onTap ? CustomOnTap : View
  return (
    <Line onTap={onTap} style={styles.line}>
      <Icon name={icon} size={Sizes.size16} color="surface" />
      <AppText color="surface" numberOfLines={2} style={styles.text}>
        {text}
      </AppText>
    </Line>
  )
}

const useStyles = themed(() => ({
  line: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size8 },
  text: { flexShrink: 1 },
}))
