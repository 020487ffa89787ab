import { View } from 'react-native'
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
    <View style={styles.row}>
      <CustomOnTap onTap={onTap} style={styles.document}>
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
        <CustomOnTap aria-label={`Hapus ${title}`} onTap={onDelete} style={styles.delete}>
          <Icon name="close" color="error" size={Sizes.size20} />
        </CustomOnTap>
      )}
    </View>
  )
}

const useStyles = themed((colors) => ({
  row: {
    flexDirection: 'row',
    borderWidth: 1,
    borderRadius: Sizes.size12,
    borderColor: colors.surfaceTint,
    backgroundColor: colors.onBackground,
  },
  document: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: Sizes.size12, padding: Sizes.size12 },
  tile: { padding: Sizes.size8, borderRadius: 10, backgroundColor: colors.onPrimary },
  text: { flex: 1, gap: Sizes.size2 },
  delete: { width: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
}))
