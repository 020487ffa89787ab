import { type RecordOf, record, required, text, whole } from '@/state/record'

/** The points between which a level lies. */
export const PointReffModel = record({
  tingkat_level: required(text()),
  poin_min: required(whole()),
  poin_max: required(whole()),
})
export type PointReffModel = RecordOf<typeof PointReffModel>
