/*
 * Lays out one row of icon, label and optional explanation, with the whole row as the touch
 * target.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

export type OptionItemBottomSheet = { icon: ReactNode; label: string; about?: string; onTap: () => void }

/** A choice in a bottom sheet. The action closes the sheet when it is meant to. */
export function OptionItemBottomSheetWidget({ item: { icon, label, about, onTap } }: { item: OptionItemBottomSheet }) {
  const styles = useStyles()
  return (
    <CustomOnTap onTap={onTap} style={styles.row}>
      <View style={styles.icon}>{icon}</View>
      <View style={styles.texts}>
        <AppText color="onSurfaceVariant" style={styles.label}>
          {label}
        </AppText>
        {about && <AppText color="inverseSurface">{about}</AppText>}
      </View>
    </CustomOnTap>
  )
}

/**
 * The icon column has a fixed width, so the labels of stacked rows line up whatever the width of
 * their icons. The texts take the remaining width, and minHeight instead of height lets a long
 * explanation make the row taller.
 */
const useStyles = themed(() => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size20, minHeight: 48 },
  icon: { width: Sizes.size35, alignItems: 'center' },
  texts: { flex: 1 },
  label: { fontSize: Sizes.size16 },
}))
