import { session } from '@/controllers/user_controller'

const hasRoleLike = (...parts: string[]) =>
  session().roleNames.some((name) => parts.some((part) => name.includes(part)))

const isPengurus = () => {
  const { user } = session()
  return !!user?.is_admin || user?.is_pengurus === 1
}

/** Any adult may put classes together. */
export const managesClasses = () => hasRoleLike('anggota dewasa') || isPengurus()
/** Who plans meetings, and says who came. */
export const managesMeetings = () => hasRoleLike('nasional', 'dolvek') || isPengurus()
