import type { UserModel } from '@/models/user_model'
import type { SuratKeluarModel } from './models/surat_keluar_model'
import type { SuratMasukModel } from './models/surat_masuk_model'
import type { SuratNotaModel } from './models/surat_nota_model'

/** The names of somebody's roles, as the back end writes them. */
type Roles = string[]

export type Level = 'dolvek' | 'kwarda' | 'kwarcab'

const titles = { kwarda: 'Kwarda', kwarcab: 'Kwarcab' }
const admins = { kwarda: 'Admin Kwartir Daerah', kwarcab: 'Admin Kwartir Cabang' }
const kwartir = ['kwarda', 'kwarcab'] as const
const offices = [
  'Ka',
  'Waka/Kapus',
  'Sekretaris',
  'Kepala Sekretariat',
  'Tata Usaha',
  'Sekretaris Bidang',
  'Konseptor',
  'Bendahara',
]
const inKwartir = (...names: string[]) => kwartir.flatMap((level) => names.map((name) => `${name} ${titles[level]}`))

const clerks = ['Tata Usaha Dolvek', ...inKwartir('Tata Usaha')]
const headsOfSecretariat = inKwartir('Kepala Sekretariat')
/** Where the head of the secretariat stands in for others. */
const byHeads = inKwartir('Kepala Sekretariat', 'Sekretaris Bidang', 'Waka/Kapus')
const departmentHeads = ['Kabid Dolvek', 'DKN Dolvek', 'Kapusinfo Dolvek', 'Kapusdiklat Dolvek', 'Kapuslitbang Dolvek']
const SESJENS_SECRETARY = 'Sekretaris Sesjen Dolvek'

const isSame = (one: string, other: string) => one.toLowerCase() === other.toLowerCase()
const has = (roles: Roles, ...names: string[]) => names.some((name) => roles.some((role) => isSame(role, name)))

/** Where somebody works. The profile of some who work at a headquarters does not say so, but their roles do. */
export function levelOf(roles: Roles, profile?: Pick<UserModel, 'hak_edit_tingkatan'>): Level {
  const isAt = (level: (typeof kwartir)[number]) =>
    roles.some((role) => role === admins[level] || offices.some((office) => role === `${office} ${titles[level]}`))
  const level = kwartir.find((level) => profile?.hak_edit_tingkatan === level)
  return level ?? kwartir.find(isAt) ?? 'dolvek'
}

const standsIn = (roles: Roles, posisi: string) =>
  has(roles, ...headsOfSecretariat)
    ? byHeads.includes(posisi)
    : Object.values(admins).some((one) => roles.includes(one))

/** Whoever holds the position at which a letter stands, or stands in for it. */
export const actsAt = (roles: Roles, posisi?: string) => !!posisi && (roles.includes(posisi) || standsIn(roles, posisi))

export type LetterState = 'done' | 'own' | 'elsewhere'
/** Whether a letter of a list waits for this person. */
export const stateOf = (roles: Roles, posisi?: string): LetterState =>
  posisi ? (has(roles, posisi) ? 'own' : 'elsewhere') : 'done'
/** Incoming ones may name the office without its level, as in "Tata Usaha". */
export const incomingStateOf = (roles: Roles, posisi = ''): LetterState =>
  roles.some((role) => posisi && role.toLowerCase().startsWith(`${posisi.toLowerCase()} `))
    ? 'own'
    : stateOf(roles, posisi)

type Letter<T, K extends keyof T> = Partial<Pick<T, K>>

/** "-" and an empty text both mean that a letter has no number. */
export const isNumbered = (number = '') => !['', '-'].includes(number.trim())

export function rightsToSuratMasuk(
  roles: Roles,
  letter: Letter<SuratMasukModel, 'posisi' | 'no_agenda' | 'can_tanggapan' | 'can_teruskan' | 'can_fill_no_agenda'>,
) {
  const { posisi, no_agenda, can_tanggapan, can_teruskan, can_fill_no_agenda } = letter
  const acts = actsAt(roles, posisi)
  const isHead = has(roles, ...headsOfSecretariat)
  const isInKwartir = / Kwar(da|cab)$/.test(posisi ?? '')
  return {
    /** Writes a note and sends it on. */
    acts,
    /** Gives it the number of the agenda on the way. */
    isClerk: acts && clerks.includes(posisi ?? ''),
    /** It has left the clerk without that number. */
    lacksNumber: !acts && !!can_fill_no_agenda && !isNumbered(no_agenda) && !clerks.includes(posisi ?? ''),
    mayAddress: acts,
    mayDispose: acts && !isHead && !has(roles, 'Sekretaris Desesjen Dolvek'),
    needsDitujukan: isInKwartir,
    needsDisposisi: isInKwartir && !isHead,
    mayRespond: !!can_tanggapan,
    mayForward: !!can_teruskan && has(roles, ...departmentHeads),
    mayChange: isSame(posisi ?? '', SESJENS_SECRETARY) && has(roles, 'Tata Usaha Dolvek'),
  }
}

/** The positions of those who sign, by the code that a letter names them with. */
const signatories = {
  kadolvek: 'Ka Dolvek',
  kakwarda: 'Ka Kwarda',
  kakwarcab: 'Ka Kwarcab',
  sesjen: 'Sesjen Dolvek',
  sekretariskwarda: 'Sekretaris Kwarda',
  sekretariskwarcab: 'Sekretaris Kwarcab',
}
const isSignatory = (posisi: string, code: string) =>
  Object.entries(signatories).some(([key, position]) => posisi === position && code.includes(key))

/** The number of a letter within its headquarters is for the head of the secretariat and the secretary. */
const mayNumberAt = (roles: Roles, posisi: string) =>
  kwartir.some((level) => {
    const [head, secretary] = [`Kepala Sekretariat ${titles[level]}`, `Sekretaris ${titles[level]}`]
    return (posisi === head && has(roles, head)) || (posisi === secretary && has(roles, secretary, admins[level]))
  })

/** It stands where it was written, to be corrected. */
export const isReturned = ({ status }: Letter<SuratKeluarModel, 'status'>) => status === 'Surat Ditinjau Ulang'

export function rightsToSuratKeluar(
  roles: Roles,
  letter: Letter<
    SuratKeluarModel,
    | 'posisi'
    | 'status'
    | 'no_surat'
    | 'final_approve'
    | 'created_by_role'
    | 'is_dolvek_dituju'
    | 'jumlah_kwarda_dituju'
    | 'jumlah_kwarcab_dituju'
  >,
) {
  const { posisi = '', no_surat, final_approve = '', created_by_role = '' } = letter
  const isBack = isReturned(letter) && !posisi.endsWith(' Dolvek')
  const isSecretarys = isSame(created_by_role, SESJENS_SECRETARY)
  const isSecretary = has(roles, SESJENS_SECRETARY)
  const isHead = has(roles, ...headsOfSecretariat)
  const mayChange = isBack && roles.includes(posisi)
  const acts = actsAt(roles, posisi) && !isBack && !(isSecretary && isSecretarys && isReturned(letter))
  const isClerk = acts && clerks.includes(posisi)
  const isNational = posisi.endsWith(' Dolvek')
  const admin = kwartir.flatMap((level) => (posisi.endsWith(titles[level]) ? admins[level] : []))
  const signs = acts && isSignatory(posisi, final_approve) && has(roles, posisi, ...admin)
  const isSent = letter.is_dolvek_dituju || !!letter.jumlah_kwarda_dituju || !!letter.jumlah_kwarcab_dituju
  // Nobody passes on for another what is to be corrected, signed or sent.
  const isBetween = !!posisi && !isBack && !isSignatory(posisi, final_approve) && !clerks.includes(posisi)
  const isPassing = isHead && isBetween && !actsAt(roles, posisi) && isNumbered(no_surat)
  return {
    signs,
    /** Approves it, or passes it on. */
    approves: (acts && !isClerk && !signs) || isPassing,
    /** Approving is called forwarding. */
    isForwarding: isSecretary,
    /** Sends it back to its author with a note. */
    mayReturn: acts && !isClerk && !(isSecretary && isSecretarys),
    /** The national clerk gives it the number that ends its course. */
    mayNumber: isClerk && isNational,
    /** The clerk of a region or branch ends its course by sending it, also where it is for none of the headquarters. */
    mayFinish: isClerk && !isNational,
    maySend: isClerk ? !isNational || !isNumbered(no_surat) : isHead && !posisi && !isNumbered(no_surat) && !isSent,
    mayChange,
    mayChangeNumber: mayNumberAt(roles, posisi),
  }
}

/** Those who decide where a memo goes. */
const deciders = ['Sesjen Dolvek', 'Ka Dolvek', ...inKwartir('Ka', 'Sekretaris', 'Bendahara')]

/** While nobody has chosen to whom a memo goes, only those see the place for it who choose. */
export function seesTargets(roles: Roles, { posisi = '' }: Letter<SuratNotaModel, 'posisi'>, targets: unknown[]) {
  const acts = actsAt(roles, posisi)
  const decides = acts && [SESJENS_SECRETARY, ...deciders].includes(posisi)
  if ((has(roles, 'Kabid Dolvek') && !decides) || (has(roles, 'Seslak Dolvek') && !acts)) return false
  return targets.length > 0 || has(roles, SESJENS_SECRETARY, ...deciders) || decides
}

export function rightsToNota(
  roles: Roles,
  nota: Letter<SuratNotaModel, 'posisi' | 'gol_id_terakhir' | 'can_tanggapan' | 'can_create_arsip'>,
  /** The position of the person in the register, of which several may hold the same role. */
  golId?: number,
) {
  const { posisi = '', gol_id_terakhir = '0', can_tanggapan, can_create_arsip } = nota
  const isTurn = gol_id_terakhir === '0' || gol_id_terakhir === `${golId}`
  const acts = !!posisi && ((roles.includes(posisi) && isTurn) || standsIn(roles, posisi))
  const decides = acts && !has(roles, 'Konseptor Dolvek')
  const isDecider = deciders.includes(posisi)
  const mayDispose = acts && (isDecider || posisi === SESJENS_SECRETARY)
  return {
    acts,
    approves: decides,
    /** Writes a note with the approval. */
    mayNote: mayDispose || (acts && !posisi.endsWith(' Dolvek')),
    needsTargets: isDecider,
    mayReturn: decides && ['Waka Dolvek', 'Kabid Dolvek'].includes(posisi),
    mayDispose,
    mayAddress: acts,
    /** Puts the recipients in order, or the copies. */
    mayOrder: mayDispose && !posisi.startsWith('Bendahara'),
    mayOrderCopies: acts && posisi === 'Kabid Dolvek',
    mayChangeNumber: has(roles, 'Tata Usaha Dolvek') || (acts && mayNumberAt(roles, posisi)),
    mayRespond: !posisi && !!can_tanggapan,
    mayFile: !posisi && !!can_create_arsip,
  }
}
