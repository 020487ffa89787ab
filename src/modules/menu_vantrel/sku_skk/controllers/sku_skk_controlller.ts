import { session } from '@/controllers/user_controller'
import type { NameIdModel } from '@/models/name_id_model'
import { VantrelGarudaRepository } from '@/modules/menu_vantrel/vantrel_garuda_muda/services/vantrel_garuda_service'
import { Remote } from '@/state/remote'
import { Nav } from '@/utils/navigation'
import type { ItemSkkModel, SkuModel } from '../models/sku_model'
import { SkuSkkRepository } from '../services/sku_skk_repository'
import { Requirements, type Viewer } from './requirements'
import { mayDecideSku } from './sku_skk_deeds'

/** How far a member is: the levels (SKU), the badges (SKK) and the way to the Garuda level. */
export class SkuSkkControlller {
  readonly skuSkkRepository = new SkuSkkRepository()
  readonly vantrelGarudaRepository = new VantrelGarudaRepository()
  readonly userSku = new Remote(() => this.skuSkkRepository.getDetailUser(this.anggotaId))
  readonly listStatusGaruda = new Remote(() => this.vantrelGarudaRepository.getRiwayatPengajuan(this.anggotaId))
  readonly sku: Requirements<SkuModel>
  readonly skk: Requirements<ItemSkkModel[]>
  /** What is sent for somebody else counts as the approval of a leader. */
  readonly isOfOther: boolean

  constructor(readonly anggotaId: number) {
    const { skuSkkRepository } = this
    const { id, jenisAnggota, is_admin = false } = session().user ?? {}
    const isDewasa = jenisAnggota === 'Dewasa'
    // A parent may look at another child than the one in whose name the session acts.
    this.isOfOther = !isDewasa && !is_admin && id !== anggotaId
    const viewer = (isOnlooker: boolean): Viewer => (isOnlooker ? 'onlooker' : isDewasa ? 'leader' : 'member')
    const isCurrent = ({ id }: NameIdModel) => id === `${this.userSku.value?.last_tku?.id}`
    this.sku = new Requirements({
      label: 'SKU',
      viewer: viewer(is_admin && !isDewasa),
      loadParts: async () => {
        await this.meet()
        return skuSkkRepository.getSkuRef(this.golongan)
      },
      isCurrent,
      load: ({ id }) => skuSkkRepository.getListSku(anggotaId, id),
      openItems: ({ items }, level) => (!this.isOfOther && isCurrent(level) && mayDecideSku() ? items : []),
    })
    this.skk = new Requirements({
      label: 'SKK',
      viewer: viewer(is_admin || this.isOfOther),
      loadParts: async () => {
        await this.meet()
        const isMuda = jenisAnggota?.toLowerCase() === 'muda'
        return skuSkkRepository.getSkkRef(anggotaId, isMuda ? undefined : this.golongan)
      },
      isCurrent: ({ id_tingkat }) => id_tingkat === this.userSku.value?.last_tkk?.id,
      load: ({ name = '' }) => skuSkkRepository.getListSkk(anggotaId, name),
      openItems: (badges) => badges.flatMap((badge) => (badge.is_tingkatan_active ? badge.items : [])),
    })
  }

  /** The age section of the member. */
  get golongan() {
    return this.userSku.value?.gol_vantrel?.name ?? ''
  }

  /** The member may have reached another level since the page was open last. */
  private async meet() {
    if (this.userSku.isRecalled) await this.userSku.reload()
  }

  ajukanGaruda() {
    return Nav.to('/form-pengajuan-garuda-page')
  }
}
