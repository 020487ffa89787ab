/*
 * Draws a card of fixed width for a begun course, with its picture, facts, name and progress. A
 * tap opens the same detail page as a row in the course list. The line of category and modules is
 * borrowed from that list, so a change to KursusFacts shows here too.
 */
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { ProgressBar } from '@/components/label/progress_bar'
import { CustomImageNetwork } from '@/components/widgets/custom_image_network'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { RiwayatKursusModel } from '../models/kursus_model'
import { KursusFacts } from './item_beranda_sfh'

/** A course that the member has begun, with how far it has come. */
export function RiwayatKursus({ kursus }: { kursus: RiwayatKursusModel }) {
  const styles = useStyles()
  const { id, nama, foto, persentase_kursus } = kursus
  // The figure changes colour above 99, not at exactly 100: 99 keeps the normal colour, while 99.5
  // and 100 take the second one.
  return (
    <CustomOnTap
      aria-label={`${nama || 'Kursus'}, ${persentase_kursus}%`}
      onTap={() => Nav.to('/detail-beranda-sfh', id)}
      style={styles.card}
    >
      <View style={styles.picture}>
        <CustomImageNetwork imageUrl={foto} />
      </View>
      <KursusFacts kursus={kursus} />
      <AppText variant="headlineMedium" numberOfLines={2} style={styles.name}>
        {nama || '-'}
      </AppText>
      <AppText color={persentase_kursus > 99 ? 'secondary' : 'onSurface'}>{persentase_kursus} %</AppText>
      <ProgressBar value={persentase_kursus} label="Progres Kursus" />
    </CustomOnTap>
  )
}

/**
 * The name takes up spare height. In cards stretched to one height, the figure and the bar
 * therefore stay at the foot, however short the name is.
 */
const useStyles = themed((colors) => ({
  card: {
    width: Sizes.size240,
    gap: Sizes.size8,
    padding: Sizes.size12,
    borderWidth: 1,
    borderRadius: Sizes.radiusLarge,
    borderColor: colors.surfaceTint,
    backgroundColor: colors.onBackground,
  },
  picture: { height: Sizes.size110, overflow: 'hidden', borderRadius: Sizes.radiusSmall },
  name: { flexGrow: 1 },
}))
