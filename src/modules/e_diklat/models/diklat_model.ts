import { flag, type RecordOf, record, required, text, whole } from '@/state/record'

/** A training, as much of it as an address tells. */
export const Diklat = record({ id: required(whole()), nama: text('') })
export type Diklat = RecordOf<typeof Diklat>

/** One that the person takes part in or runs. */
export const DiklatModel = record({ id: required(whole()), nama: text('-'), is_admin: flag(false) })
export type DiklatModel = RecordOf<typeof DiklatModel>
