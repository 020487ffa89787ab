import type { ComponentProps, ReactNode } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type Props = {
  title: string
  subtitle?: string
  icon: ComponentProps<typeof Icon>['name']
  /** Stands at its end. */
  trailing?: ReactNode
  onTap: () => void
  style?: StyleProp<ViewStyle>
}

/** A row that opens something of a letter, such as a document. */
export function EsuratMenuCard({ title, subtitle, icon, trailing, onTap, style }: Props) {
  const styles = useStyles()
  return (
    <CustomOnTap onTap={onTap} style={[styles.card, style]}>
      <Icon name={icon} color="primary" />
      <View style={styles.texts}>
        <AppText numberOfLines={1} style={styles.title}>
          {title}
        </AppText>
        {subtitle && (
          <AppText numberOfLines={1} color="surface">
            {subtitle}
          </AppText>
        )}
      </View>
      {trailing}
    </CustomOnTap>
  )
}

const useStyles = themed((colors) => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizes.size12,
    minHeight: 52,
    paddingVertical: Sizes.size8,
    paddingHorizontal: Sizes.size12,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: colors.surfaceTint,
    backgroundColor: colors.onBackground,
  },
  texts: { flex: 1, gap: Sizes.size2 },
  title: { fontWeight: '600' },
}))
