import { getCurrentPositionAsync, requestForegroundPermissionsAsync, reverseGeocodeAsync } from 'expo-location'
import type { MapPoint } from '@/utils/map_point'

/** Where the device is; nothing when the person does not want to tell. */
export async function currentPosition(): Promise<MapPoint | undefined> {
  const { granted } = await requestForegroundPermissionsAsync()
  return granted ? (await getCurrentPositionAsync()).coords : undefined
}

/** The address of a place, as far as the phone knows it. */
export async function placeName(point: MapPoint) {
  const [place] = await reverseGeocodeAsync(point).catch(() => [])
  return place && [place.street, place.city, place.subregion, place.region].filter(Boolean).join(' ')
}
