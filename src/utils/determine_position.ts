/*
 * Turns the device's position into a map point, or rejects: no caller gets an empty result.
 */
import { askForPlace } from '@/platform/permissions'
import { currentPosition } from '@/platform/position'
import { type MapPoint, mapPoint } from './map_point'
import { MessageUtils } from './message_utils'

const NO_POSITION = 'GPS tidak aktif, silahkan aktifkan GPS'

/** Where the person is. */
export async function determinePosition(): Promise<MapPoint> {
  const place = await currentPosition().catch(() => {
    MessageUtils.general(NO_POSITION)
    throw new Error(NO_POSITION)
  })
  if (place) return mapPoint(place.latitude, place.longitude)
  // Not awaited: this call rejects whatever the person answers, and has to be made again.
  askForPlace()
  throw new Error('The place was refused')
}
