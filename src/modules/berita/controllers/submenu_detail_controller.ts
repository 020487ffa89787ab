import { Remote } from '@/state/remote'
import { BeritaRepository } from '../services/berita_repository'

/** One article, and others about the same. */
export class SubmenuDetailController {
  readonly beritaRepository = new BeritaRepository()
  readonly berita = new Remote(() => this.beritaRepository.getDetailByIdTweet(this.key))
  readonly terkait = new Remote(async () => {
    const names = this.berita.value?.categories.map(({ name }) => name) ?? []
    return names.length ? this.beritaRepository.getListBeritaTerkait(names, this.key) : []
  })

  constructor(readonly key: string) {}
}
