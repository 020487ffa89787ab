import { UserModel } from '@/models/user_model'
import { custom, type RecordOf, record, text, textForm } from '@/state/record'

const isFilled = (value: unknown) => typeof value === 'object' && value !== null && Object.keys(value).length > 0

/** Those who did it: one, a list, or a list of lists that hold one each. */
function usersIn(value: unknown) {
  const people = [value].flat(2).filter(isFilled)
  return people.flatMap((json) => {
    try {
      return [UserModel.fromJson(json)]
    } catch {
      return []
    }
  })
}

export const NotificationModel = record({
  /** "1" until it has been opened. */
  is_new: textForm(''),
  /** Of the record that it is about. */
  key: textForm(''),
  type: textForm(''),
  updated_at: text(''),
  /** That record, whose shape goes by the type. */
  model: custom((value) => value),
  listUser: custom(usersIn),
})
export type NotificationModel = RecordOf<typeof NotificationModel>
