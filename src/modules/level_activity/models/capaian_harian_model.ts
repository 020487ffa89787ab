import { type RecordOf, record, text, whole } from '@/state/record'

/** What one activity has earned today. */
export const CapaianHarianModel = record({ nama: text(''), icon: text(), poin: whole(0), jumlah: whole(0) })
export type CapaianHarianModel = RecordOf<typeof CapaianHarianModel>
