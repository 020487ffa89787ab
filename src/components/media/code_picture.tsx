import { useState } from 'react'
import { View } from 'react-native'
import { CustomButtonOutline } from '@/components/buttons/custom_buttons'
import { LoadedPicture } from '@/components/widgets/loaded_picture'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/** A QR code that the back end has drawn. Nobody can read what stands in for other pictures. */
export function CodePicture({ address, onRetry }: { address?: string; onRetry: () => void }) {
  const styles = useStyles()
  const [tries, setTries] = useState(0)
  const retry = () => {
    setTries(tries + 1)
    onRetry()
  }
  return (
    <View style={styles.code}>
      <View style={styles.picture}>
        <LoadedPicture
          key={tries}
          address={address}
          fit="contain"
          fallback={<CustomButtonOutline label="Muat Ulang QR" onPressed={retry} />}
        />
      </View>
    </View>
  )
}

const useStyles = themed((colors) => ({
  // Cameras need the light edge around it, also in the dark.
  code: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: 400,
    aspectRatio: 1,
    padding: Sizes.size16,
    borderRadius: Sizes.radiusLarge,
    backgroundColor: colors.pureWhite,
  },
  picture: { flex: 1, justifyContent: 'center' },
}))
