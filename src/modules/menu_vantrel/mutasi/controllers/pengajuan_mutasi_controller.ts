/*
 * Keeps the paged list of transfer requests together with its status filter. Applying the filter
 * renews the list, whose loader sends the applied status along with the page query.
 */
import { Filter } from '@/state/filter'
import { Field, Form, optional } from '@/state/form'
import { PagedList } from '@/state/paged_list'
import type { PengajuanAnggotaMutasiModel } from '../models/pengajuan_anggota_mutasi_model'
import { RiwayatMutasiRepository } from '../services/riwayat_mutasi_repository'

type Status = { id: string; name: string }

export const statusOptions: Status[] = [
  { id: '', name: 'Semua' },
  { id: '1', name: 'Disetujui' },
  { id: '2', name: 'Ditolak' },
  { id: '0', name: 'Diproses' },
]

/** The transfers that somebody has to decide on, or has decided. */
export class PengajuanMutasiController {
  private readonly riwayatMutasiRepository = new RiwayatMutasiRepository()
  readonly status = new Field<Status | undefined>('Status', undefined, optional)
  /**
   * The callback names pengajuan, which is assigned further down; this works because it is looked
   * up when the callback runs.
   */
  readonly filter: Filter<{ status?: Status }> = new Filter(new Form({ status: this.status }), () =>
    this.pengajuan.renew(),
  )
  /**
   * Reads the applied filter and not the status field, so a choice still being made does not alter
   * the pages being loaded.
   */
  readonly pengajuan: PagedList<PengajuanAnggotaMutasiModel> = new PagedList((query) =>
    this.riwayatMutasiRepository.getPengajuanAnggota(query, this.filter.applied.status?.id),
  )
}
