import { currentPosition } from '@/platform/position'
import { type MapPoint, mapPoint } from './map_point'
import { MessageUtils } from './message_utils'

const SECONDS = 10
const NO_POSITION = 'GPS tidak aktif, silahkan aktifkan GPS'

/** Where the person is. It takes its time indoors, and some phones never answer. */
export async function determinePosition(): Promise<MapPoint> {
  const tooLate = new Promise<undefined>((done) => setTimeout(done, SECONDS * 1000))
  const place = await Promise.race([currentPosition(), tooLate]).catch(() => undefined)
  if (place) return mapPoint(place.latitude, place.longitude)
  MessageUtils.general(NO_POSITION)
  throw new Error(NO_POSITION)
}
