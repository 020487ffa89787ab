import { session } from '@/controllers/user_controller'
import type { UserTpodModel } from './models/user_tpod_model'

const levels = ['kwarran', 'kwarcab', 'kwarda', 'dolvek']
const heads = levels.flatMap((level) => [`ka dewan kehormatan ${level}`, `ka ${level}`])
const national = ['admin dolvek', 'ka dewan kehormatan dolvek', 'ka dolvek']
const regional = ['admin kwartir daerah', 'ka dewan kehormatan kwarda', 'ka kwarda']

/** These are awarded by the regions. */
const isPancawarsa = (name = '') => /^Lencana Pancawarsa (I|II|III|IV|V|VI|VII|VIII|IX)$/.test(name)

const hasRole = (names: string[]) => session().roleNames.some((role) => names.includes(role))

export const isKetua = () => hasRole(heads)

/** Whether one of the person's offices decides now. There may be several of them. */
export const isApprover = ({ posisi }: UserTpodModel) =>
  !!posisi && hasRole(posisi.toLowerCase().split(/\s*[,/]\s*| dan /))

/** Whether the person may enter the number of the charter. */
export const isCanInputPiagam = ({ lencana }: UserTpodModel) =>
  hasRole(isPancawarsa(lencana?.name) ? [...regional, ...national] : national)
