/*
 * Fetches the categories, and page by page the regulations of one; as arrow fields the methods
 * keep their `this` when passed on bare.
 */
import { Repository } from '@/services/repository/repository'
import type { PageQuery } from '@/state/list_pages'
import { DataBerkasKategoriModel, DataBerkasModel } from '../models/peraturan_model'

export class PeraturanRepository extends Repository {
  getKategoriBerkas = () => this.list('kategori-berkas', DataBerkasKategoriModel)
  getListBerkas = (kategori_id: string, { keyword: search, limit, page }: PageQuery) =>
    this.list('ref-peraturan', DataBerkasModel, { search, kategori_id, limit, page })
}
