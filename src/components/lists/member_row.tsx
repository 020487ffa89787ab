import type { ReactNode } from 'react'
import { View } from 'react-native'
import { About } from '@/components/label/about'
import { AppText } from '@/components/label/app_text'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { CustomPhotoProfileUrl } from '@/components/widgets/custom_photo_profile_url'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type Props = {
  name?: string
  /** Stands under the name, such as a position. */
  text?: string
  photo?: string
  /** Most rows lead to the profile: `openMember`. */
  onTap?: () => void
  /** A state at the end of the row, which belongs to it. */
  sign?: ReactNode
  /** Stands at the end of the row, and is tapped by itself. */
  end?: ReactNode
  /** More about the person, such as labels. */
  children?: ReactNode
}

export function MemberRow({ name, text, photo, onTap, sign, end, children }: Props) {
  const styles = useStyles()
  return (
    <View style={styles.row}>
      <CustomOnTap onTap={onTap} style={styles.person}>
        <CustomPhotoProfileUrl photoUrl={photo} size={Sizes.size44} />
        <View style={styles.lines}>
          <AppText variant="headlineMedium" numberOfLines={2}>
            {name || '-'}
          </AppText>
          {text && <AppText color="inverseSurface">{text}</AppText>}
          {children}
        </View>
        {sign}
      </CustomOnTap>
      <About value={[name, text].filter(Boolean).join(', ')}>{end}</About>
    </View>
  )
}

const useStyles = themed(() => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
  person: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: Sizes.size12, minHeight: 48 },
  lines: { flex: 1, gap: Sizes.size2 },
}))
