import { SkkSkuStatus, SkkSkuStatusRequest } from '@/constants/enums/skk_sku_enums'
import { custom, day, flag, list, type RecordOf, record, required, text, whole } from '@/state/record'

/** What was refused can be sent again, like what never was. */
const stateIn = <S extends string>(states: Record<string, S>, whenOther: S) =>
  custom((value) => Object.values(states).find((state) => state === `${value}`) ?? whenOther)

/** One requirement of a level or of a badge. */
export const ItemSkuModel = record({
  id: required(whole()),
  deskripsi_item: text(''),
  tanggal_persetujuan: day(),
  status: stateIn(SkkSkuStatus, SkkSkuStatus.Unsubmitted),
})
export type ItemSkuModel = RecordOf<typeof ItemSkuModel>

const UserApproval = record({ displayName: text(''), golVantrel: text(''), pangkalan: text('') })
/** Who has granted a level, and with which letter. */
const Approval = record({ no_surat_hak_bina: text(), date_approve: text(), user_approval: UserApproval.optional() })
export type Approval = RecordOf<typeof Approval>

/** A level of general proficiency (TKU) with its requirements. */
export const SkuModel = record({
  id: whole(),
  status_pengajuan: stateIn(SkkSkuStatusRequest, SkkSkuStatusRequest.Unsubmitted),
  approval: Approval.optional(),
  items: list(ItemSkuModel),
})
export type SkuModel = RecordOf<typeof SkuModel>

const TkkDetail = record({ image_url: text() })

/** A badge for a special skill (TKK) with its requirements. */
export const ItemSkkModel = record({
  id: required(whole()),
  name: text('-'),
  /** Whether the member may work on it now. */
  is_tingkatan_active: flag(false),
  items: list(ItemSkuModel),
  tkk_detail: TkkDetail.optional(),
})
export type ItemSkkModel = RecordOf<typeof ItemSkkModel>
