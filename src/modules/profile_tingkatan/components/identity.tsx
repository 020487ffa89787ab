/*
 * Draws the emblem, the name in capitals with a mark behind it, and a subtitle that depends on the
 * type. It keeps no state and takes everything from its props, so that the caller chooses the
 * size.
 */
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { VerifiedMark } from '@/components/label/verified_mark'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { CustomPhotoProfileUrl } from '@/components/widgets/custom_photo_profile_url'
import { type GugusType, gugus } from '@/constants/type/gugus_type'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { HeaderModel } from '../models/header_model'

type Props = { header: HeaderModel; type: GugusType; size: number }

/** The emblem of an organisation, its name and its place in the movement. */
export function Identity({ header: { sekolah_url_pp: photo, sekolah_name = 'Dolvek' }, type, size }: Props) {
  const styles = useStyles()
  // Without a photo the emblem gets neither a label nor a tap handler, since there is no picture
  // to open. A name that is undefined has been replaced before this point, so the capitals then
  // read "DOLVEK".
  return (
    <View style={styles.identity}>
      <CustomOnTap
        aria-label={photo && `Foto ${sekolah_name}`}
        onTap={photo ? () => Nav.to('/profile-image-view', { image: photo, type: 'Kwartir' }) : undefined}
      >
        <CustomPhotoProfileUrl isOrganisation photoUrl={photo} size={size} borderWidth={Sizes.size3} />
      </CustomOnTap>
      <AppText role="heading" variant="headlineLarge" style={[styles.text, styles.name]}>
        {sekolah_name.toUpperCase()}
        <VerifiedMark />
      </AppText>
      <AppText color="inverseSurface" style={styles.text}>
        {gugus[type].subtitle}
      </AppText>
    </View>
  )
}

const useStyles = themed(() => ({
  identity: { alignItems: 'center', gap: Sizes.size4 },
  name: { paddingTop: Sizes.size8 },
  text: { textAlign: 'center' },
}))
