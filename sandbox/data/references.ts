/**
 * Holds the fixed lists that forms and profiles choose from, each with ids that count only within
 * that list. The ids here are written out because they are not consecutive: 209 follows 9.
 */
export const golongan = [
  { id: 1, name: 'Siaga', isMuda: true },
  { id: 2, name: 'Penggalang', isMuda: true },
  { id: 3, name: 'Penegak', isMuda: true },
  { id: 4, name: 'Pandega', isMuda: true },
  { id: 5, name: 'Pembina', isMuda: false },
  { id: 6, name: 'Pelatih', isMuda: false },
  { id: 7, name: 'Pamong Saka', isMuda: false },
  { id: 8, name: 'Andalan', isMuda: false },
  { id: 9, name: 'Majelis Pembimbing', isMuda: false },
  { id: 209, name: 'Staf Data', isMuda: false },
]
/**
 * Ids follow the position from 1, so O becomes 4 in golDarah. A name put in the middle renumbers
 * those after it.
 */
export const named = (...names: string[]) => names.map((name, index) => ({ id: index + 1, name }))
export const agama = named('Islam', 'Kristen Protestan', 'Katolik', 'Hindu', 'Buddha', 'Konghucu')
export const golDarah = named('A', 'B', 'AB', 'O')
export const pendidikan = named('SD', 'SMP', 'SMA/SMK', 'D3', 'S1', 'S2', 'S3')
/** How many points each level of activity begins with. */
export const levels = [
  { id: 1, tingkat_level: 'Scout Warrior', poin_min: 0, poin_max: 999 },
  { id: 2, tingkat_level: 'Scout Hero', poin_min: 1000, poin_max: 4999 },
  { id: 3, tingkat_level: 'Scout Legend', poin_min: 5000, poin_max: 20_000 },
]
