/*
 * Draws a wrapping row with the name of the session, if there is one, then whatever tags the
 * caller passes as children, and last the number of activities.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { Giat } from '../models/sesi_giat_model'
import { PrimaryTag1 } from '../widget/primary_tag'

type Props = { giat: Pick<Giat, 'sesi' | 'total_aktivitas'>; children?: ReactNode }

/** In which session a giat is, and how many activities there are to choose from. */
export function TandaGiat({ giat: { sesi, total_aktivitas }, children }: Props) {
  // The count is compared with 0 below because a bare 0 would itself be rendered, and React Native
  // refuses text outside of a Text.
  const styles = useStyles()
  return (
    <View style={styles.tags}>
      {sesi && <PrimaryTag1 isFilled text={sesi.name} />}
      {children}
      {total_aktivitas > 0 && (
        <AppText color="primary" style={styles.count}>
          {total_aktivitas} Aktivitas
        </AppText>
      )}
    </View>
  )
}

/**
 * The automatic left margin pushes the count to the right end of its line, whatever stands before
 * it.
 */
const useStyles = themed(() => ({
  tags: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: Sizes.size8 },
  count: { marginLeft: 'auto' },
}))
