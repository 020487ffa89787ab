import type { MapPoint } from '@/utils/map_point'

const LONGEST_SEARCH = 10_000

export const currentPosition = () =>
  new Promise<MapPoint | undefined>((found, fail) => {
    const refused = (error: GeolocationPositionError) =>
      error.code === error.PERMISSION_DENIED ? found(undefined) : fail(error)
    navigator.geolocation.getCurrentPosition(({ coords }) => found(coords), refused, { timeout: LONGEST_SEARCH })
  })

/** Browsers know no addresses. */
export const placeName = async (): Promise<string | undefined> => undefined
