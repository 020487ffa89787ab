import { LevelActivityRepository } from '@/modules/level_activity/services/level_activity_repository'
import { Remote } from '@/state/remote'
import type { Tint } from '@/utils/theme'

/** What the signed-in user has achieved by being active. */
export class LevelProfilController {
  readonly levelActivityRepository = new LevelActivityRepository()
  readonly listPencapaian = new Remote(() => this.getPencapaianLevel())

  private async getPencapaianLevel() {
    const all = await this.levelActivityRepository.getPencapaianLevel()
    return all.filter(({ is_tercapai }) => is_tercapai === 1)
  }
}

const bronze = ['#AE886D', '#BB9C85']
const silver = ['#ADADAD', '#D7D7D7']
const gold = ['#F2C531', '#FFE389']

/** Each level of activity has its metal. */
const chips: Record<string, string[]> = {
  'Scout Warrior': bronze,
  'Scout Hero': silver,
  'Scout Legend': gold,
  3: bronze,
  1: silver,
  2: gold,
}
const rings: Record<string, Tint> = {
  'Scout Warrior': '#AE886D',
  'Scout Hero': '#E7E7E7',
  'Scout Legend': '#F4CA3D',
}

/** Of the ring around the photo. */
export const linearColorProfile = (level = '') => rings[level] ?? 'background'
/** Of the chip with the name of the level. */
export const gradientClrLabelProfile = (level: string) => chips[level] ?? []
