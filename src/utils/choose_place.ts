import type { MapPoint } from './map_point'
import { Nav } from './navigation'

let chosen: MapPoint | undefined

/** Lets the person show a place on the map, and answers nothing if they just go back. */
export async function choosePlace(page: '/choose-map' | '/maps-kegiatan', point?: MapPoint) {
  chosen = undefined
  await Nav.to(page, point)
  return chosen as MapPoint | undefined
}

/** The answer of the map's page. */
export function answerPlace(point?: MapPoint) {
  chosen = point
  Nav.back()
}
