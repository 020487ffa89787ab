import { date, type RecordOf, ratherAs, record, required, text, whole } from '@/state/record'

/** Money that somebody pays in. It is there with "success", awaited with "pending", and lost with anything else. */
export const TopUpModel = record({
  id: ratherAs(required(text()), '_id'),
  status: text(''),
  nominal: whole(0),
  /** Given by the app, so that it finds the deposit again. Some answers bring it as a number. */
  no_transaksi: text(''),
  /** The page on which it is paid. */
  redirect_url: text(''),
  bank: text(''),
  created_at: date(),
})
export type TopUpModel = RecordOf<typeof TopUpModel>
