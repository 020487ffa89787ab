import { SkkSkuStatus } from '@/constants/enums/skk_sku_enums'
import type { NameIdModel } from '@/models/name_id_model'
import { Field } from '@/state/form'
import { without } from '@/state/list_pages'
import { observed } from '@/state/observed'
import { Remote } from '@/state/remote'
import { Ticks } from '@/state/ticks'
import type { ItemSkuModel } from '../models/sku_model'

/** Members send in what they have met, leaders approve it, and others look at each without a box to tick. */
export type Viewer = 'member' | 'leader' | 'onlooker'

type Source<T> = {
  label: string
  viewer: Viewer
  loadParts: () => Promise<NameIdModel[]>
  /** Where the member is now. */
  isCurrent: (part: NameIdModel) => boolean
  load: (part: NameIdModel) => Promise<T>
  /** Those that the member works on now, where the viewer has a say in them. */
  openItems: (shown: T, part: NameIdModel) => ItemSkuModel[]
}

/** The requirements of one part at a time, such as a level, and those of them that are ticked. */
export class Requirements<T> {
  readonly field: Field<NameIdModel | undefined>
  readonly ticks = new Ticks<ItemSkuModel>()
  readonly parts = new Remote(() => this.loadParts())
  shown?: Remote<T> = undefined

  constructor(private readonly source: Source<T>) {
    this.field = new Field<NameIdModel | undefined>(source.label, undefined)
    observed(this)
  }

  get viewer() {
    return this.source.viewer
  }

  get open(): ItemSkuModel[] {
    const { value: part } = this.field
    const { value } = this.shown ?? {}
    return part && value ? this.source.openItems(value, part) : []
  }

  /** What has been decided meanwhile is not sent again, though it was ticked. */
  get chosen() {
    return this.open.filter((item) => this.maySend(item) && this.ticks.has(item))
  }

  get unsubmitted() {
    return this.open.filter(({ status }) => status === SkkSkuStatus.Unsubmitted)
  }

  mayTick(item: ItemSkuModel) {
    return this.viewer !== 'onlooker' && this.maySend(item)
  }

  private maySend({ status }: ItemSkuModel) {
    return status === SkkSkuStatus.Unsubmitted || (status === SkkSkuStatus.Pending && this.viewer === 'leader')
  }

  /** Leaders may have ticked some that members have sent, too. */
  tickAll(isTicked: boolean) {
    const others = without(this.unsubmitted, this.ticks.rows)
    this.ticks.rows = isTicked ? [...others, ...this.unsubmitted] : others
  }

  choose(part?: NameIdModel) {
    this.field.value = part
    this.ticks.rows = []
    this.shown = part && new Remote(() => this.source.load(part))
  }

  private async loadParts() {
    const parts = await this.source.loadParts()
    if (!this.shown) this.choose(parts.find(this.source.isCurrent) ?? parts[0])
    return parts
  }
}
