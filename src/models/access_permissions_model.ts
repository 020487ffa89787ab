import { custom, list, type RecordOf, record, text, textForm, whole } from '@/state/record'

const nameOf = (permission: unknown) =>
  typeof permission === 'object' ? `${(permission as { name?: unknown } | null)?.name}` : `${permission}`

export const Roles = record({
  id: whole(),
  name: text(),
  permissions: custom((value) => ((value as unknown[] | undefined) ?? []).map(nameOf)),
})

/** What an account may do: the keys of all its roles together. */
export const AccessPermissionsModel = record({
  id: textForm(),
  firebaseUID: text(''),
  roles: list(Roles),
})
export type AccessPermissionsModel = RecordOf<typeof AccessPermissionsModel>
