/*
 * Draws an icon with a text beside it, in the link colour where `isLink` is set.
 */
import type { ComponentProps } from 'react'
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type Props = { icon: ComponentProps<typeof Icon>['name']; text: string; isLink?: boolean }

/** One fact about a record, such as its day. */
export function IconText({ icon, text, isLink }: Props) {
  const styles = useStyles()
  // A link is cut to one line, other text wraps as far as it needs. An empty text shows '-', so
  // the row keeps its place.
  return (
    <View style={styles.row}>
      <Icon name={icon} size={Sizes.size18} color="primary" />
      <AppText color={isLink ? 'primary' : undefined} numberOfLines={isLink ? 1 : undefined} style={styles.text}>
        {text || '-'}
      </AppText>
    </View>
  )
}

const useStyles = themed(() => ({
  row: { flexDirection: 'row', gap: Sizes.size8 },
  text: { flex: 1 },
}))
