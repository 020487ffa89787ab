/*
 * Reads the lists and single records of the library as `LibraryModel`. Whether a collection has a
 * category decides where to ask: `page` with one, `video` without.
 */
import { type CollectionName, collectionOf } from '@/bookshelf/collections'
import { LibraryModel } from '@/bookshelf/models/library_model'
import { Repository } from '@/services/repository/repository'
import { orNothing } from '@/services/repository/unanswered'
import type { PageQuery } from '@/state/list_pages'
import { Preferences } from '@/utils/preferences'

/**
 * A function, so that each request reads the id that is in the preferences at that moment.
 */
const id_anggota = () => Preferences.getIdAnggota()

export class LibraryRepository extends Repository {
  /** An empty level stands for all of them. */
  getListData(name: CollectionName, level: string, { keyword: search, page, limit }: PageQuery) {
    const { category } = collectionOf(name)
    const query = { search, page, limit }
    // A level narrows the category: `[category, level]`. An empty one is left out of that array,
    // while videos send it as it is.
    return category
      ? this.list('page', LibraryModel, {
          id_anggota: id_anggota(),
          'category[]': level ? [category, level] : [category],
          ...query,
        })
      : this.list('video', LibraryModel, { id_anggota: id_anggota(), category: level, ...query })
  }
  async getDetailByIdTweet(name: CollectionName, key: string) {
    // The key is encoded so that a slash in it stays within one segment of the path.
    const ask = (path: string) =>
      this.one(`${path}/doc/${encodeURIComponent(key)}`, LibraryModel, { id_anggota: id_anggota() })
    // For a bulletin, `v2/article` is asked only when `page` yields null or undefined. The inner
    // `await` matters: `??` on the promise itself would never reach the second path.
    if (name !== 'buletin') return ask(collectionOf(name).category ? 'page' : 'video')
    // The bulletins among the headlines are articles.
    return (await ask('page').catch(orNothing)) ?? ask('v2/article')
  }
}
