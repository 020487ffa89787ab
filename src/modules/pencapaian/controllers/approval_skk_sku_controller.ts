/*
 * Decides the waiting requests of one kind for many members at once. The kind given to the
 * constructor picks an entry of a table, which says where a member keeps those requests, which
 * permission, repository method and message belong to each decision, and how one member is opened.
 * The list is filled from the repository and the ticks mark rows in it. The deeds send the request
 * ids of the ticked rows, then take those rows out of both the ticks and the list.
 */
import type { Deed } from '@/components/appbars/deed_bar'
import { DirectoryAsset } from '@/constants/directory_asset'
import { session } from '@/controllers/user_controller'
import { shb } from '@/modules/menu_vantrel/sku_skk/controllers/sku_skk_deeds'
import { type Pencapaian, SkuSkkRepository } from '@/modules/menu_vantrel/sku_skk/services/sku_skk_repository'
import { CountedList } from '@/state/counted_list'
import { without } from '@/state/list_pages'
import { chosenIn, leftOf } from '@/state/seen'
import { Ticks } from '@/state/ticks'
import { Nav } from '@/utils/navigation'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import type { PencapaianData } from '../models/pencapaian_model'

/**
 * Each decision is read by position: the permission, the name of the repository method, the
 * message on success. The literal types from `as const` let that name index the repository with
 * type checking.
 */
const kinds = {
  SKU: {
    requests: 'sku',
    approve: ['post-bulk-approve-sku', 'bulkApproveSkuAnggota', 'Pencapaian SKU berhasil disetujui'],
    reject: ['post-bulk-reject-sku', 'bulkRejectSku', 'Pencapaian SKU telah ditolak'],
    open: (id: string) => Nav.to('/approval-sku', id),
  },
  SKK: {
    requests: 'skk',
    approve: ['post-bulk-approve-skk', 'bulkApproveSkk', 'Pencapaian SKK berhasil disetujui'],
    reject: ['post-bulk-reject-skk', 'bulkRejectSkk', 'Pencapaian SKK telah ditolak'],
    open: (id: string) => Nav.to('/approval-skk', id),
  },
  KENAIKAN_SKU: {
    requests: 'tku',
    approve: ['post-bulk-approve-kenaikan', 'bulkApproveKenaikanSku', 'Kenaikan SKU berhasil disetujui'],
    reject: ['post-bulk-reject-kenaikan', 'bulkRejectKenaikanSku', 'Kenaikan SKU telah ditolak'],
    open: (id: string) => PermissionsMenuUtils.definePermissions('post-absensi', () => Nav.to('/skk-sku-page', id)),
  },
} as const

/** The members of a unit who wait for an answer to requests of one kind. Many are decided at once. */
export class ApprovalSkkSkuController {
  private readonly skuSkkRepository = new SkuSkkRepository()
  readonly ticks = new Ticks<PencapaianData>()
  /**
   * The kind and the unit are looked up at each request, so the unit is the one in the session at
   * that moment.
   */
  readonly pencapaianList = new CountedList<PencapaianData, { total?: number }>((query) =>
    this.skuSkkRepository.getListPencapaian(this.type, query, session().user?.sekolah_id ?? ''),
  )

  readonly chosen = chosenIn(this.pencapaianList.list, () => this.chosenList)

  constructor(private readonly type: Pencapaian) {}

  get rows() {
    return this.pencapaianList.list.rows
  }
  get total() {
    // Rows come in pages, so the count can be higher: with 20 rows loaded of 57 it gives 57. Until
    // a count is there, the loaded rows are counted.
    return this.pencapaianList.counts?.total ?? this.rows.length
  }
  /** Only what is in the list is decided: nobody can have seen the others. */
  get chosenList() {
    return this.rows.filter(this.ticks.has)
  }
  get isAllChosen() {
    // Also true for an empty list, 0 of 0. When further rows are loaded it turns false again,
    // until they are ticked too.
    return this.chosenList.length === this.rows.length
  }

  chooseAll() {
    this.ticks.rows = this.isAllChosen ? [] : this.rows
  }

  requestsOf(member: PencapaianData) {
    // Goes to `flatMap` without its object, so it relies on being bound to the controller.
    return member[kinds[this.type].requests]
  }

  openDetail({ id }: PencapaianData) {
    kinds[this.type].open(`${id}`)
  }

  /** Refuses or approves all that the chosen members wait for. */
  decisions(): Deed<PencapaianData[]>[] {
    const decision = (verb: 'approve' | 'reject') => {
      const [permission, send, message] = kinds[this.type][verb]
      return {
        permission,
        isOffered: (members: PencapaianData[]) => members.length > 0,
        isOneOfMany: true,
        // What the members have sent since they were ticked is for another time.
        part: () => undefined,
        run: async (members: PencapaianData[], noShb: string, now: PencapaianData[]) => {
          // Only requests that were shown are candidates. The `includes` below compares objects,
          // not ids, so `left` has to hold the very requests of `members`. If it holds 4 and 9 of
          // a member shown with 4, 5 and 9, then 4 and 9 are sent.
          const left = leftOf(members.flatMap(this.requestsOf), now.flatMap(this.requestsOf), 'id')
          const rows = members.map((member) => ({
            id_anggota: member.id,
            ids_persetujuan: this.requestsOf(member).flatMap((request) => (left.includes(request) ? request.id : [])),
          }))
          // A member with no request left is not sent, but still leaves the list below.
          await this.skuSkkRepository[send](
            rows.filter(({ ids_persetujuan }) => ids_persetujuan.length),
            noShb,
          )
          // Runs only after the send has succeeded: a failure leaves ticks and rows in place for
          // another try.
          this.ticks.rows = without(members, this.ticks.rows)
          this.pencapaianList.list.remove(...members)
        },
        success: { message, image: DirectoryAsset.infoSuccess },
      }
    }
    const asking = (title: string) => ({ title, textButtonCancel: 'Batal' })
    return [
      {
        ...decision('reject'),
        label: 'Tolak',
        isOutlined: true,
        confirm: asking('Apakah Anda yakin untuk menolak seluruh pencapaian ini?'),
        failure: 'Gagal menolak pencapaian',
      },
      {
        ...decision('approve'),
        label: 'Setujui',
        confirm: {
          ...asking('Apakah Anda yakin untuk menyetujui seluruh pencapaian ini?'),
          ...(this.type === 'KENAIKAN_SKU' && shb),
        },
        failure: 'Gagal menyetujui pencapaian',
      },
    ]
  }
}
