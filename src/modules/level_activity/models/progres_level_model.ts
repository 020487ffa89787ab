import { type RecordOf, record, text, whole } from '@/state/record'

/** Where the signed-in member stands between the bounds of a level. */
export const ProgresLevelModel = record({
  poin: whole(0),
  min_poin: whole(0),
  max_poin: whole(),
  tingkat_level: text(''),
})
export type ProgresLevelModel = RecordOf<typeof ProgresLevelModel>
