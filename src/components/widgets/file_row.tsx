import { View } from 'react-native'
import { IconButton } from '@/components/buttons/icon_button'
import { CardRow } from '@/components/frame/card'
import { useNamed } from '@/components/label/about'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { CustomOnTap } from './custom_on_tap'

type Props = { title: string; hint?: string; onTap: () => void; onDelete?: () => void }

/** A document in a list or a form: a tap opens or picks it. */
export function FileRow({ title, hint, onTap, onDelete }: Props) {
  const styles = useStyles()
  return (
    <CardRow style={styles.row}>
      <CustomOnTap aria-label={useNamed(title, hint)} onTap={onTap} style={styles.document}>
        <View style={styles.tile}>
          <Icon name="file" color="primary" />
        </View>
        <View style={styles.text}>
          <AppText variant="bodyLarge" numberOfLines={2}>
            {title}
          </AppText>
          {hint && <AppText color="surface">{hint}</AppText>}
        </View>
      </CustomOnTap>
      {onDelete && (
        <IconButton icon="close" color="error" size={Sizes.size20} label={`Hapus ${title}`} onTap={onDelete} />
      )}
    </CardRow>
  )
}

const useStyles = themed((colors) => ({
  row: { gap: 0, padding: 0 },
  document: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: Sizes.size12, padding: Sizes.size12 },
  tile: { padding: Sizes.size8, borderRadius: Sizes.radiusMedium, backgroundColor: colors.onPrimary },
  text: { flex: 1, gap: Sizes.size2 },
}))
