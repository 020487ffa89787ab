/*
 * Sums up the registrations of an event in four coloured tiles. RekapPeserta pairs each label with
 * an icon and with its counts from the summary it is given, and GridItem draws one such pair.
 * Nothing is loaded or kept here, so the tiles change only with the summary that is passed in.
 */
import { View } from 'react-native'
import type { IconName } from '@/components/buttons/button_frame'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { RekapGiatModel } from '../models/peserta_giat_model'

/**
 * The counts are shown in the order they stand here, so the approved come before the registered. A
 * single one, as for the contingents, appears without a slash.
 */
type Tile = { label: string; icon: IconName; counts: (number | undefined)[] }

/** How many come to an event: those who are approved, of those who have registered. */
export function RekapPeserta({ rekap }: { rekap: RekapGiatModel }) {
  const styles = useStyles()
  // The labels also serve as React keys, so no two tiles may share one.
  const tiles: Tile[] = [
    { label: 'Kontingen', icon: 'bank', counts: [rekap.total_kontingen] },
    { label: 'Peserta', icon: 'id-card', counts: [rekap.total_disetujui, rekap.total_peserta] },
    { label: 'Putra', icon: 'person', counts: [rekap.total_putra_disetujui, rekap.total_putra] },
    { label: 'Putri', icon: 'person', counts: [rekap.total_putri_disetujui, rekap.total_putri] },
  ]
  return (
    <View style={styles.tiles}>
      {tiles.map((tile) => (
        <GridItem key={tile.label} tile={tile} />
      ))}
    </View>
  )
}

/**
 * A count that is undefined becomes a dash, while 0 stays 0, because ?? passes over only null and
 * undefined: [12, 30] gives "12 / 30", [undefined, 30] gives "- / 30".
 */
function GridItem({ tile: { label, icon, counts } }: { tile: Tile }) {
  const styles = useStyles()
  return (
    <View accessible style={styles.tile}>
      <View style={styles.texts}>
        <AppText color="white">{label}</AppText>
        <AppText variant="headlineMedium" color="white">
          {counts.map((count) => count ?? '-').join(' / ')}
        </AppText>
      </View>
      <View style={styles.badge}>
        <Icon name={icon} size={Sizes.size20} color="primary" />
      </View>
    </View>
  )
}

/**
 * With a basis of 40% two tiles fit in a row, as a third would need 120%. They then grow to fill
 * what the gap leaves.
 */
const useStyles = themed((colors) => ({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: Sizes.size10 },
  tile: {
    flexGrow: 1,
    flexBasis: '40%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizes.size8,
    padding: Sizes.size12,
    borderRadius: Sizes.radiusLarge,
    backgroundColor: colors.primary,
  },
  texts: { flex: 1, gap: Sizes.size4 },
  badge: { padding: Sizes.size8, borderRadius: Sizes.size20, backgroundColor: colors.onPrimary },
}))
