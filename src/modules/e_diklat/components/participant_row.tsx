/*
 * Draws one tappable line for a person: photo, name above `kontingen`, whatever the caller passes
 * as children, and an arrow. It keeps no state and loads nothing itself; where a tap leads is up
 * to the parent through `onTap`.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { CustomPhotoProfileUrl } from '@/components/widgets/custom_photo_profile_url'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type Props = {
  person: { nama: string; kontingen: string; foto?: string }
  onTap: () => unknown
  /** Stands before the arrow. */
  children?: ReactNode
}

/** A participant in a list, with a way to what they have done. */
export function ParticipantRow({ person: { nama, kontingen, foto }, onTap, children }: Props) {
  const styles = useStyles()
  return (
    <CustomOnTap onTap={onTap} style={styles.row}>
      <CustomPhotoProfileUrl photoUrl={foto} size={Sizes.size44} />
      <View style={styles.text}>
        <AppText variant="headlineMedium" numberOfLines={1}>
          {nama}
        </AppText>
        <AppText color="inverseSurface" numberOfLines={1}>
          {kontingen}
        </AppText>
      </View>
      {children}
      <Icon name="next" size={Sizes.size20} color="surface" />
    </CustomOnTap>
  )
}

/**
 * The text column takes the width its neighbours leave, so a long name is cut to its one line
 * instead of pushing the children and the arrow off the row.
 */
const useStyles = themed(() => ({
  row: { width: '100%', flexDirection: 'row', alignItems: 'center', gap: Sizes.size12, minHeight: 48 },
  text: { flex: 1, gap: Sizes.size2 },
}))
