import type { MapPoint } from '@/utils/map_point'

export const currentPosition = () =>
  new Promise<MapPoint | undefined>((found, fail) => {
    const refused = (error: GeolocationPositionError) =>
      error.code === error.PERMISSION_DENIED ? found(undefined) : fail(error)
    navigator.geolocation.getCurrentPosition(({ coords }) => found(coords), refused)
  })

/** Browsers know no addresses. */
export const placeName = async (): Promise<string | undefined> => undefined
