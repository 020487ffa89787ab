import type { Deed } from '@/components/appbars/deed_bar'
import { DirectoryAsset } from '@/constants/directory_asset'
import { SkkSkuStatus, SkkSkuStatusRequest } from '@/constants/enums/skk_sku_enums'
import { session } from '@/controllers/user_controller'
import { leftOf } from '@/state/seen'
import { holds } from '@/utils/permissions_utils'
import type { ItemSkkModel, ItemSkuModel, SkuModel } from '../models/sku_model'
import type { Requirements } from './requirements'
import type { SkuSkkControlller } from './sku_skk_controlller'

const SKU = 'post-ajukan-approve-sku' as const
const KENAIKAN = 'post-ajukan-approve-kenaikan-tingkatan'

export const mayDecideSku = () => holds(SKU)
const allowed = <T>(deeds: Deed<T>[]) => deeds.filter(({ permission }) => permission && holds(permission))
const asking = (title: string) => ({ title, textButtonCancel: 'Batal' })
const done = (message: string) => ({ message, image: DirectoryAsset.infoSuccess })

/** A level without requirements, or one that is not here yet, has not been met. */
const isAllApproved = ({ items }: SkuModel) =>
  items.length > 0 && items.every(({ status }) => status === SkkSkuStatus.Approved)

const mayRise = (held: SkuModel) => isAllApproved(held) && held.status_pengajuan !== SkkSkuStatusRequest.Approved

/** Sends those that are ticked and still open. */
function sending<T>(part: Requirements<T>, send: (ids: number[]) => Promise<unknown>) {
  const seen = part.chosen
  // The member may have sent it since. What a colleague has refused looks as if nobody had.
  const isLeft = ({ id, status }: ItemSkuModel) =>
    status === SkkSkuStatus.Pending || seen.some((item) => item.id === id && item.status === status)
  return {
    isOffered: () => part.chosen.length > 0,
    isOneOfMany: true,
    part: () => undefined,
    run: async () => {
      const left = leftOf(seen, part.chosen.filter(isLeft), 'id')
      await send(left.map(({ id }) => id))
      part.ticks.rows = []
    },
  }
}

/** What can be done with the level that is shown. */
export function skuDeeds(c: SkuSkkControlller): Deed<SkuModel>[] {
  if (c.isOfOther) return []
  const { sku, skuSkkRepository, anggotaId, userSku } = c
  const level = sku.field.value?.id ?? ''
  const isAsked = sku.shown?.value?.status_pengajuan !== SkkSkuStatusRequest.Unsubmitted
  const items = { permission: SKU, ...sending(sku, (ids) => skuSkkRepository.ajukanSku(anggotaId, ids)) }
  if (sku.viewer === 'leader')
    return allowed([
      {
        ...items,
        label: 'Setujui Pencapaian',
        confirm: asking('Apakah Anda yakin untuk menyetujui pencapaian SKU ini?'),
        success: done('Pencapaian SKU berhasil disetujui'),
        failure: 'Gagal menyetujui',
      },
      {
        label: 'Kenaikan Tingkatan SKU',
        permission: KENAIKAN,
        isOffered: mayRise,
        // The child may ask for it in the same moment; a colleague's refusal of what it has asked for counts.
        part: (held) => mayRise(held) && (!isAsked || held.status_pengajuan !== SkkSkuStatusRequest.Unsubmitted),
        confirm: { ...asking('Apakah Anda yakin untuk menyetujui Kenaikan Tingkatan SKU ini?'), ...shb },
        run: (_, noShb) =>
          skuSkkRepository.approveKenaikanTingkatan(anggotaId, level, userSku.value?.sekolah?.name ?? '', noShb),
        success: done('Kenaikan Tingkatan SKU berhasil disetujui'),
        failure: 'Gagal menyetujui',
      },
    ])
  return [
    ...allowed<SkuModel>([
      {
        ...items,
        label: 'Ajukan Pencapaian',
        confirm: asking('Apakah Anda yakin untuk mengajukan pencapaian SKU ini?'),
        success: done('Pencapaian SKU berhasil diajukan'),
        failure: 'Gagal mengajukan',
      },
      {
        label: 'Ajukan Kenaikan Tingkatan',
        permission: KENAIKAN,
        isOffered: (held) => isAllApproved(held) && held.status_pengajuan === SkkSkuStatusRequest.Unsubmitted,
        confirm: asking('Apakah Anda yakin untuk mengajukan kenaikan tingkatan SKU ini?'),
        run: () => skuSkkRepository.ajukanKenaikanTingkatan(anggotaId, level),
        success: done('Pengajuan Kenaikan Tingkatan SKU berhasil diajukan'),
        failure: 'Gagal mengajukan',
      },
    ]),
    {
      label: `Ajukan ${c.golongan} Garuda`,
      permission: 'detail-vantrel garuda',
      // The form is for whoever is signed in.
      isOffered: () => userSku.value?.is_garuda === 'ready' && anggotaId === session().user?.id && holds(KENAIKAN),
      opens: c.ajukanGaruda,
    },
  ]
}

/** The letter with which a level is granted. Not every unit writes one. */
export const shb = {
  note: 'Nomor SHB',
  noteField: { hint: 'Masukkan nomor SHB', infoText: 'Masukkan nomor SHB jika ada', multiline: false },
  isNoteFree: true,
}

/** What can be done with the badges that are shown. */
export function skkDeeds(c: SkuSkkControlller): Deed<ItemSkkModel[]>[] {
  const { skk, skuSkkRepository, anggotaId } = c
  const isLeader = skk.viewer === 'leader'
  const verb = isLeader ? 'menyetujui' : 'mengajukan'
  return [
    {
      ...sending(skk, (ids) => skuSkkRepository.ajukanSkk(anggotaId, ids)),
      isOffered: (badges) => badges.length > 0 && skk.viewer !== 'onlooker',
      isReady: () => skk.chosen.length > 0,
      label: isLeader ? 'Setujui Pencapaian' : 'Ajukan Pencapaian',
      confirm: { ...asking(`Apakah Anda yakin untuk ${verb} pencapaian SKK ini?`), textButtonConfirm: 'Konfirmasi' },
      success: done(`Pencapaian SKK berhasil ${isLeader ? 'disetujui' : 'diajukan'}`),
      failure: 'Gagal mengajukan',
    },
  ]
}
