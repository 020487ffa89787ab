import { useEffect, useRef } from 'react'
import { Platform, StyleSheet } from 'react-native'
import NativeMap, { Marker } from 'react-native-maps'
import { ConfigApps } from '@/config/config_apps'
import type { MapPoint } from '@/utils/map_point'

export type MapBoxProps = {
  center: MapPoint
  /** Where the pin stands. */
  point?: MapPoint
  onTap: (point: MapPoint) => void
}

const ZOOM = 14.5
/** Without its key, Android's map ends the app. */
const isMissing = Platform.OS === 'android' && !ConfigApps.googleMapsKey

export function MapBox({ center, point, onTap }: MapBoxProps) {
  const map = useRef<NativeMap>(null)
  useEffect(() => map.current?.animateCamera({ center }), [center])
  if (isMissing) return null
  return (
    <NativeMap
      ref={map}
      style={StyleSheet.absoluteFill}
      initialCamera={{ center, zoom: ZOOM, altitude: 5000, heading: 0, pitch: 0 }}
      onPress={({ nativeEvent }) => onTap(nativeEvent.coordinate)}
    >
      {point && <Marker coordinate={point} onPress={() => onTap(point)} />}
    </NativeMap>
  )
}
