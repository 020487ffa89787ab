/*
 * Creates the applications for the highest level and tells how far a member has come towards it.
 * Levels and badges earned elsewhere decide who can have applied, and the state of a member is
 * read from the application first and from those achievements only if it settles nothing.
 */
import { table } from '../table'
import type { Member, World } from '../world'
import { ofMember } from './anggota'
import { earnedTkk, earnedTku, levelsOf } from './pencapaian'

type Lampiran = { id: number; name: string; file: string }
type Langkah = { id: number; status: string; nama: string; golongan: string; created_at: string }
/** An application for the highest level of an age section. */
export type Garuda = {
  member: Member
  /**
   * "diterima" means received and still waiting, "disetujui" is the final approval.
   */
  status: 'diterima' | 'ditolak' | 'disetujui'
  /** How many bodies have approved it. */
  approvals: number
  kegiatan: Lampiran[]
  hasta: Lampiran[]
  /** What happened to it, newest first. */
  steps: Langkah[]
}

const DAY = 24 * 3_600_000
const COUNT = 30
const states = ['diterima', 'diterima', 'diterima', 'disetujui', 'ditolak'] as const

/** Applications of members who hold all levels. Those in the units of `gudep` and `besar` wait for them. */
function createGaruda(world: World): Garuda[] {
  const [gudep, besar, kakak, siap] = ['gudep', 'besar', 'kakak', 'siap'].map((uid) => world.accountOf(uid)?.member)
  // Members of a section without levels drop out here, as 0 earned of 0 would otherwise count as
  // complete. `siap` is kept out and so begins without an application.
  const able = world.members.filter((member) => {
    const levels = levelsOf(member)
    return levels.length && member !== siap && earnedTku(world, member.id).length === levels.length
  })
  const isNear = ({ body }: Member) => body === gudep?.body || body === besar?.body
  const near = able.filter(isNear).slice(0, COUNT)
  const far = able.filter((member) => !isNear(member) && member !== kakak).slice(0, COUNT)
  return [...near, ...(kakak ? [kakak] : []), ...far].map((member, index) => {
    const status = states[index % states.length] as Garuda['status']
    // A waiting or refused application has no approval in the near units and one or two elsewhere;
    // an approved one has all three.
    const approvals = status === 'disetujui' ? 3 : isNear(member) ? 0 : 1 + (index % 2)
    const at = (days: number) => new Date(world.startedAt - (index + days) * DAY).toISOString()
    const asked = { id: 1, status: 'Diajukan', nama: member.nama, golongan: member.golVantrel, created_at: at(9) }
    const answers = ['Gudep', 'Kwarran', 'Kwarcab'].slice(0, approvals).map((body, number) => ({
      id: number + 2,
      status: `Disetujui ${body}`,
      nama: `Pengurus ${body}`,
      golongan: 'Andalan',
      created_at: at(8 - number * 2),
    }))
    // Its id follows the last approval: with two approvals the steps have ids 1 to 3 and the
    // refusal gets 4. At one day back it is also the newest step.
    const refusal = {
      ...asked,
      id: approvals + 2,
      status: 'Ditolak',
      nama: 'Pengurus',
      golongan: 'Andalan',
      created_at: at(1),
    }
    return {
      member,
      status,
      approvals,
      kegiatan: [{ id: 1, name: 'Laporan kegiatan.pdf', file: '/api/files/pdf/Laporan_kegiatan.pdf' }],
      // Only the two youngest sections make things by hand.
      hasta: (member.golId > 2 ? [] : [1, 2, 3]).map((id) => ({
        id,
        name: `Hasta karya ${id}.pdf`,
        file: `/api/files/pdf/Hasta_karya_${id}.pdf`,
      })),
      steps: [...(status === 'ditolak' ? [refusal] : []), ...answers.reverse(), asked],
    }
  })
}
export const garuda = table(createGaruda)

const BADGES = 5

/** "ready": the requirements are met, "pending": an application waits, "done": it was approved. */
export function garudaStateOf(world: World, member: Member) {
  // A refused application matches neither case, so the member is judged by the requirements again
  // and can be "ready" once more.
  const [application] = ofMember(garuda(world).rows, member.id)
  if (application?.status === 'diterima') return 'pending'
  if (application?.status === 'disetujui') return 'done'
  const levels = levelsOf(member)
  const held = earnedTku(world, member.id).map(({ ref }) => ref)
  const isReady = levels.every((level) => held.includes(level)) && earnedTkk(world, member.id).length >= BADGES
  // The length is tested because `every` is true for an empty list, which would make a member
  // without levels ready on badges alone.
  return levels.length && isReady ? 'ready' : '-'
}
