import { LevelActivityRepository } from '@/modules/level_activity/services/level_activity_repository'
import { Remote } from '@/state/remote'
import { metals } from '@/utils/tones'

/** What the signed-in user has achieved by being active. */
export class LevelProfilController {
  readonly levelActivityRepository = new LevelActivityRepository()
  readonly listPencapaian = new Remote(() => this.getPencapaianLevel())

  private async getPencapaianLevel() {
    const all = await this.levelActivityRepository.getPencapaianLevel()
    return all.filter(({ is_tercapai }) => is_tercapai === 1)
  }
}

const { bronze, silver, gold } = metals
type Metals = Record<string, (typeof metals)[keyof typeof metals]>

/** Each level of activity has its metal. */
const rings: Metals = { 'Scout Warrior': bronze, 'Scout Hero': silver, 'Scout Legend': gold }
const chips: Metals = { ...rings, 3: bronze, 1: silver, 2: gold }

/** Of the ring around the photo. */
export const linearColorProfile = (level = '') => rings[level]?.ring ?? 'background'
/** Of the chip with the name of the level. */
export const gradientClrLabelProfile = (level: string) => chips[level]?.chip ?? []
