import { alsoAs, type RecordOf, record, required, text, whole } from '@/state/record'

const TkkDetail = record({ name: text(''), image_url: text() })

/** A badge that a member has earned, for a special skill (TKK) or for a step on the way (TKU). */
export const TkkModel = record({
  id: required(whole()),
  tanggal_terima: text('-'),
  status_approve: text('Pending'),
  tkk_detail: alsoAs(TkkDetail.optional(), 'tku_detail'),
})
export type TkkModel = RecordOf<typeof TkkModel>
