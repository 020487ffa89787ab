/*
 * Turns calls about these articles into requests: one paged read and three writes. The methods are
 * arrow fields and so keep their instance: FormKwartirController takes createBerita and editBerita
 * off the repository and calls them alone, which would break with ordinary methods.
 */
import { BeritaModel } from '@/modules/berita/models/berita_model'
import type { WrittenBerita } from '@/modules/berita/services/berita_repository'
import { Repository } from '@/services/repository/repository'
import type { PageQuery } from '@/state/list_pages'

type KwartirBerita = WrittenBerita & { is_send_notif: number }

/** The news of one headquarters or unit, which its editors publish without anybody's approval. */
export class BeritaKwartirRepository extends Repository {
  /**
   * Without drafts the request carries is_published as 1; with them the value is undefined and
   * sets no such condition.
   */
  getListBeritaKwartir = (area: string, { keyword: search, page, limit }: PageQuery, withDrafts: boolean) =>
    this.list('v2/article', BeritaModel, { area, search, page, limit, is_published: withDrafts ? undefined : 1 })
  createBerita = (berita: KwartirBerita) => this.write('post', 'article/create', berita)
  editBerita = (id: number, berita: KwartirBerita) => this.write('post', `article/update/${id}`, berita)
  deleteBerita = (id: number) => this.write('delete', `article/${id}`)
}
