/*
 * Fetches the totals of an event, its contingents page by page, and then the people of one
 * contingent. The id of a PesertaGiat row is what getPesertaByKontingen takes as kontingen.
 */
import { Repository } from '@/services/repository/repository'
import type { PageQuery } from '@/state/list_pages'
import { KwardaListModel, PesertaGiat, PesertaGiatByKontingen, RekapGiatModel } from '../models/peserta_giat_model'

/** Who comes to an event. */
export class PesertaGiatRepository extends Repository {
  getRekapGiat = (acara: number) => this.one(`giat/rekap-peserta-giat/${acara}`, RekapGiatModel)
  /** The headquarters of one level, below that of `parent`. */
  getKwarda = (list: string, parent: string | number) =>
    this.reference(`tms/pelatihan/ref/${list}/${parent}`, KwardaListModel)

  /**
   * Without a kwartir the list is not narrowed to one headquarters. Only the exact word "semua"
   * clears the search; "Semua" is sent as it was typed.
   */
  getListPesertaGiat = (acara: number, kwartir: string | undefined, { page, limit, keyword }: PageQuery) =>
    this.list(`giat/list-kontingen-giat/${acara}`, PesertaGiat, {
      page,
      // Whoever asks for "semua" means everybody.
      search: keyword === 'semua' ? '' : keyword,
      limit,
      kwartir_id: kwartir,
      sort_by_total: 'ASC',
      sort_by_total_putra: 'ASC',
      sort_by_total_putri: 'ASC',
    })
  getPesertaByKontingen = (acara: number, kontingen: number, { page, limit, keyword }: PageQuery) =>
    this.list(`giat/list-peserta-giat/${acara}`, PesertaGiatByKontingen, {
      kontingen_id: kontingen,
      search: keyword,
      limit,
      page,
    })
}
