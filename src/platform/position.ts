import { getCurrentPositionAsync, requestForegroundPermissionsAsync, reverseGeocodeAsync } from 'expo-location'
import type { MapPoint } from '@/utils/map_point'
import { pause } from '@/utils/utility'

const LONGEST_SEARCH = 10_000

/** Where the device is; nothing when the person does not want to tell. Some phones never answer. */
export async function currentPosition(): Promise<MapPoint | undefined> {
  const { granted } = await requestForegroundPermissionsAsync()
  if (!granted) return
  const tooLate = pause(LONGEST_SEARCH).then((): never => {
    throw new Error('No place was found')
  })
  return (await Promise.race([getCurrentPositionAsync(), tooLate])).coords
}

/** The address of a place, as far as the phone knows it. */
export async function placeName(point: MapPoint) {
  const [place] = await reverseGeocodeAsync(point).catch(() => [])
  return place && [place.street, place.city, place.subregion, place.region].filter(Boolean).join(' ')
}
