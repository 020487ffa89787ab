/*
 * Shows the place of an event as a single line with a pin. The coordinates are joined into one
 * text from which pointIn reads a point, and that point decides whether a tap opens the map.
 */
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { pointIn } from '@/utils/map_point'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { openMap } from '@/utils/utility'
import type { KegiatanModel } from '../models/kegiatan_model'

type Props = Pick<KegiatanModel, 'lokasi' | 'latitude' | 'longitude'>

/** Where an event is. It opens on the map, if its coordinates are known. */
export function TempatKegiatan({ lokasi, latitude, longitude }: Props) {
  const styles = useStyles()
  // The spoken label and the tap both hang on this one result, so they agree: without a point the
  // label is just the place, and no handler is made.
  const point = pointIn(`${latitude}, ${longitude}`)
  return (
    <CustomOnTap
      aria-label={point ? `Lihat ${lokasi} di peta` : lokasi}
      onTap={point && (() => openMap(point.latitude, point.longitude))}
      hitSlop={10}
      style={styles.place}
    >
      <Icon name="place" size={Sizes.size18} color="primary" />
      <AppText numberOfLines={1} style={styles.text}>
        {lokasi || '-'}
      </AppText>
    </CustomOnTap>
  )
}

/**
 * The row is only as wide as its content, up to the full width. There the text shrinks and is cut
 * off, so that a long place does not push beyond the edge.
 */
const useStyles = themed(() => ({
  place: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    gap: Sizes.size8,
    maxWidth: '100%',
    paddingTop: Sizes.size4,
  },
  text: { flexShrink: 1 },
}))
