import { list, type RecordOf, record, required, text, whole } from '@/state/record'

const Children = record({ id: required(whole()), name: text(''), image_url: text() })

/** A commission of the national headquarters, with the organisations that belong to it. */
export const OrganisasiModel = record({ id: required(whole()), name: text(''), children: list(Children) })
export type OrganisasiModel = RecordOf<typeof OrganisasiModel>
