import { store } from '@/platform/store'
import { Preferences } from '@/utils/preferences'

const place = () => `MervosaBox.ujian/${Preferences.getUserId()}`

/** The sessions in which the person has begun an exam whose answers only this phone has. */
export const begunExams = (): number[] => JSON.parse(store.getItem(place()) ?? '[]')

export function noteExam(sesi: number, isBegun: boolean) {
  const others = begunExams().filter((id) => id !== sesi)
  store.setItem(place(), JSON.stringify(isBegun ? [...others, sesi] : others))
}
