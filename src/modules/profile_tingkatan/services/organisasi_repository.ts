/*
 * Lists the commissions under the one organisation whose id is set in ConfigApps, which is why
 * callers pass only paging.
 */
import { ConfigApps } from '@/config/config_apps'
import { Repository } from '@/services/repository/repository'
import type { PageQuery } from '@/state/list_pages'
import { OrganisasiModel } from '../models/organisasi_model'

export class OrganisasiRepository extends Repository {
  getListKomisiDolvek = ({ page, limit }: PageQuery) =>
    this.list(`tingkatan/organisasi-dolvek/${ConfigApps.dolvekId}`, OrganisasiModel, { page, limit })
}
