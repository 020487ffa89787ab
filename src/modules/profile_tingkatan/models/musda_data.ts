import { custom, day, flag, type RecordOf, record, required, text, whole } from '@/state/record'

/** A meeting at which a headquarters elects its board. */
export const MusdaData = record({
  id: required(whole()),
  place: text(''),
  date: day(),
  /** Whether the person may change it; which of the two is sent depends on the headquarters. */
  self_provinsi: flag(),
  self_kabupaten: flag(),
})
export type MusdaData = RecordOf<typeof MusdaData>

/** What these meetings are called at each level, and the region to which they belong. */
export const musyawarah = {
  musda: { name: 'Musda', region: 'propinsi_id', folder: 'provinsi' },
  muscab: { name: 'Muscab', region: 'kabupaten_id', folder: 'kabupaten' },
} as const
export type Mode = keyof typeof musyawarah
export const mode = custom((value) => {
  if (!Object.hasOwn(musyawarah, `${value}`)) throw new Error('harus jenis musyawarah')
  return value as Mode
})
