import { type CollectionName, collectionOf } from '@/bookshelf/collections'
import { LibraryModel } from '@/bookshelf/models/library_model'
import { Repository } from '@/services/repository/repository'
import type { PageQuery } from '@/state/paged_list'
import { Preferences } from '@/utils/preferences'

const id_anggota = () => Preferences.getIdAnggota()

export class LibraryRepository extends Repository {
  /** An empty level stands for all of them. */
  getListData(name: CollectionName, level: string, { keyword: search, page, limit }: PageQuery) {
    const { category } = collectionOf(name)
    const query = { search, page, limit }
    return category
      ? this.list('page', LibraryModel, {
          id_anggota: id_anggota(),
          'category[]': level ? [category, level] : [category],
          ...query,
        })
      : this.list('video', LibraryModel, { id_anggota: id_anggota(), category: level, ...query })
  }
  getDetailByIdTweet(name: CollectionName, key: string) {
    const path = collectionOf(name).category ? 'page' : 'video'
    return this.one(`${path}/doc/${encodeURIComponent(key)}`, LibraryModel, { id_anggota: id_anggota() })
  }
}
