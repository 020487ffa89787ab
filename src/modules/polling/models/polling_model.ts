import { UserModel } from '@/models/user_model'
import { custom, list, type RecordOf, record, required, text, texts, whole } from '@/state/record'
import { getTimeNow } from '@/utils/clock'
import { momentOf } from '@/utils/date_helper'

/**
 * The back end takes a comma for the end of an option. One that belongs to it, as in "1,5 km", travels as a sign that
 * looks the same.
 */
const COMMA = '‚'
export const joinOptions = (options: string[]) =>
  options
    .map((option) => option.trim().replaceAll(',', COMMA))
    .filter(Boolean)
    .join(', ')

/** One answer to choose. */
export const Polling = record({
  key: required(text()),
  /** Of the question. */
  tweetKey: text(''),
  answer: custom((value) => `${value ?? ''}`.replaceAll(COMMA, ',')),
  /** Who has chosen it. */
  userList: texts(),
  /** How many they are, also where the list does not name them all. */
  userCount: whole(),
})
export type Polling = RecordOf<typeof Polling>

export const votesFor = ({ userCount, userList }: Polling) => userCount ?? userList.length

const fields = record({
  /** Of the post that carries it. */
  key: required(text()),
  userId: text(),
  user: UserModel.optional(),
  createdAt: text(''),
  title: text(''),
  description: text(''),
  imagePath: custom((value) => texts().read([value].flat())),
  pertanyaan: text(''),
  waktu_selesai: text(''),
  /** How long it lasts, as its author has chosen it. */
  waktu_input: text(),
  total_count: whole(),
  /** Who has voted. */
  pollingList: texts(),
  polling: list(Polling),
})

export type PollingModel = RecordOf<typeof fields> & { id: string; total_count: number }
export const PollingModel = {
  fromJson(json: unknown): PollingModel {
    const polling = fields.fromJson(json)
    const votes = polling.polling.reduce((sum, option) => sum + votesFor(option), 0)
    return { ...polling, id: polling.key, total_count: polling.total_count ?? votes }
  },
}

export const isOver = ({ waktu_selesai }: PollingModel) => !(momentOf(waktu_selesai) > getTimeNow())
