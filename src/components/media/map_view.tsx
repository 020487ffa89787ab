import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { announce } from '@/platform/announce'
import { loadPage } from '@/platform/page_code'
import { Remote } from '@/state/remote'
import { type MapPoint, mapPoint, pointText } from '@/utils/map_point'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { openMap } from '@/utils/utility'

type Props = {
  point?: MapPoint
  /** Hears the place that was tapped. Without it, a tap opens the place in the phone's own map. */
  onPicked?: (point: MapPoint) => void
}

/** Where a map without a point begins: the national headquarters. */
const START = mapPoint(-6.180669, 106.826156)

/** The map's library is large: it comes with the first page that shows a map. */
const box = new Remote(() => loadPage(() => import('@/platform/map_box')))

/** To six digits a place is exact to a step. */
const round = (degrees: number) => Math.round(degrees * 1e6) / 1e6

/** Fills its place. The coordinates stand there also when the map's server does not answer. */
export const MapView = observer(function MapView({ point, onPicked }: Props) {
  const styles = useStyles()
  const tap = ({ latitude, longitude }: MapPoint) => {
    const place = mapPoint(round(latitude), round(longitude))
    if (!onPicked) return openMap(place.latitude, place.longitude)
    announce(pointText(place))
    onPicked(place)
  }
  return (
    <View style={styles.map}>
      <RemoteView data={box}>{({ MapBox }) => <MapBox center={point ?? START} point={point} onTap={tap} />}</RemoteView>
      {point && (
        <AppText variant="labelSmall" style={styles.coordinates}>
          {pointText(point)}
        </AppText>
      )}
    </View>
  )
})

const useStyles = themed((colors) => ({
  map: { flex: 1, overflow: 'hidden', backgroundColor: colors.surfaceTint },
  coordinates: {
    position: 'absolute',
    left: Sizes.size8,
    bottom: Sizes.size8,
    paddingHorizontal: Sizes.size8,
    paddingVertical: Sizes.size4,
    borderRadius: 6,
    backgroundColor: colors.background,
    pointerEvents: 'none',
  },
}))
