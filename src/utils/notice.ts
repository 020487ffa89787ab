import type { tiles } from '@/constants/glyphs'
import type { UserModel } from '@/models/user_model'
import type { Model } from '@/state/record'

export type Line = {
  title: string
  /** Of a letter: what kind it is, beside the title. */
  label?: string
  text?: string
  /** Of a letter: its number or subject, and what it is about. */
  quote?: [string, string]
  /** Of those whom it is about, unless they are those who did it. */
  photos?: string[]
}

/** One kind of notification: how it reads, and where it leads. */
export type Notice<T> = {
  icon: keyof typeof tiles
  /** Reads the record that comes with it, where anything is made of it. */
  model?: Model<T>
  /** It says the same where that record does not come. */
  isPlain?: boolean
  /** Without it only pushes are of this kind. */
  line?: (record: T, by: { users: UserModel[] }) => Line
  /** Brings the record to a push, which has the key alone, where `open` goes by more than that. */
  load?: (key: string) => Promise<T | null>
  /** Without it there is nothing to open. A push has the key alone. */
  open?: (key: string, record?: T, users?: UserModel[]) => unknown
}
// biome-ignore lint/suspicious/noExplicitAny: each kind reads its own record
export type Notices = Record<string, Notice<any>>

/** Checks a row of a table of notices against its own record. */
export const notice = <T>(row: Notice<T>) => row

/** Who did it, as in "Budi, Ayu dan 3 orang lainnya". */
export function namesOf(users: UserModel[]) {
  const [first = 'Seseorang', second, ...others] = users.map(({ displayName }) => displayName.trim() || 'Seseorang')
  if (!second) return first
  if (!others.length) return `${first} dan ${second}`
  return `${first}, ${second} dan ${others.length} orang lainnya`
}
