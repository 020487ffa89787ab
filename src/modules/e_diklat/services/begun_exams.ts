import { KeptPlace } from '@/utils/kept_place'

const place = () => new KeptPlace((whose) => `MervosaBox.ujian/${whose}`)

/** The sessions in which the person has begun an exam whose answers only this phone has. */
export const begunExams = (): number[] => JSON.parse(place().read() ?? '[]')

export function noteExam(sesi: number, isBegun: boolean) {
  const others = begunExams().filter((id) => id !== sesi)
  place().write(JSON.stringify(isBegun ? [...others, sesi] : others))
}
