import { type RecordOf, record, text, whole } from '@/state/record'

/** Something to be achieved by being active. `is_tercapai` is 1 once it is. */
export const PencapaianLevelModel = record({ id: whole(), nama: text(''), gambar: text(), is_tercapai: whole(0) })
export type PencapaianLevelModel = RecordOf<typeof PencapaianLevelModel>
