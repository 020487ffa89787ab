/*
 * Draws a filled box with a fixed notice in place of a post; it takes no props and reacts to no
 * taps.
 */
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/** Stands where a post was that has been taken back. */
export function UnavailableTweet() {
  const styles = useStyles()
  return (
    <View style={styles.box}>
      <AppText color="surface">Postingan tidak tersedia</AppText>
    </View>
  )
}

/**
 * Border and background share a colour, so the border doesn't show as a line.
 */
const useStyles = themed((colors) => ({
  box: {
    justifyContent: 'center',
    minHeight: Sizes.size40,
    paddingHorizontal: Sizes.size16,
    borderWidth: 1,
    borderRadius: Sizes.radiusMedium,
    borderColor: colors.surfaceTint,
    backgroundColor: colors.surfaceTint,
  },
}))
