/*
 * Holds one article and those related to it, where the related list depends on the categories of
 * the article and stays empty without a request when there are none.
 */
import { isPost } from '@/posts/models/carried_model'
import { Remote } from '@/state/remote'
import { BeritaModel } from '../models/berita_model'
import { BeritaRepository } from '../services/berita_repository'

/** One article, and others about the same. */
export class SubmenuDetailController {
  readonly beritaRepository = new BeritaRepository()
  readonly berita: Remote<BeritaModel>
  readonly terkait = new Remote(async () => {
    const names = (await this.categories()).map(({ name }) => name)
    return names.length ? this.beritaRepository.getListBeritaTerkait(names, isPost(this.key) ? this.key : '') : []
  })

  constructor(readonly key: string) {
    // The repository method can be handed over bare because it is an arrow function, which keeps
    // its `this`.
    const load = () => BeritaModel.load(key, this.beritaRepository.getDetailByIdTweet)
    this.berita = new Remote(load, { known: BeritaModel.find(key) })
  }

  /** Not every list tells them. */
  private async categories() {
    const { berita } = this
    // A recalled article may lack its categories, so it is loaded again first, and the value is
    // read anew below.
    if (berita.isRecalled && !berita.value?.categories.length) await berita.reload()
    return berita.value?.categories ?? []
  }
}
