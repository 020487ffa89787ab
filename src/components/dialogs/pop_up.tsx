/*
 * Frames any content with a round close button over its right edge. It only reports the tap
 * through `onClose`; taking the content away is up to the caller.
 */
import { View, type ViewProps } from 'react-native'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/** Stands free above the page, with the way out at its top. */
export function PopUp({ onClose, children, style, ...rest }: ViewProps & { onClose: () => void }) {
  const styles = useStyles()
  return (
    <View {...rest} style={[styles.popUp, style]}>
      <CustomOnTap aria-label="Tutup" onTap={onClose} style={styles.close}>
        <View style={styles.circle}>
          <Icon name="close" size={Sizes.size20} />
        </View>
      </CustomOnTap>
      {children}
    </View>
  )
}

/**
 * With `box-none`, taps beside the children go through to what lies behind. The close button takes
 * taps on at least 44 by 44, also where its circle is smaller.
 */
const useStyles = themed((colors) => ({
  popUp: { maxWidth: '100%', maxHeight: '90%', pointerEvents: 'box-none' },
  close: { alignSelf: 'flex-end', minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  circle: { padding: Sizes.size4, borderRadius: Sizes.size50, backgroundColor: colors.background },
}))
