import { decimal, type RecordOf, record, required } from '@/state/record'

export const MapPoint = record({ latitude: required(decimal()), longitude: required(decimal()) })
export type MapPoint = RecordOf<typeof MapPoint>

/** A place on the globe, also where a map was dragged once around it. */
export const mapPoint = (latitude: number, longitude: number): MapPoint => ({
  latitude: Math.min(90, Math.max(-90, latitude)),
  longitude: longitude >= -180 && longitude < 180 ? longitude : ((((longitude + 180) % 360) + 360) % 360) - 180,
})

export const pointText = ({ latitude, longitude }: MapPoint) => `${latitude}, ${longitude}`

/** Reads what `pointText` writes. */
export function pointIn(text: string) {
  const [latitude, longitude] = text.split(',').map((part) => (part.trim() ? Number(part) : Number.NaN))
  return Number.isFinite(latitude) && Number.isFinite(longitude)
    ? mapPoint(latitude as number, longitude as number)
    : undefined
}
