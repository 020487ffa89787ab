import { session } from '@/controllers/user_controller'
import type { UserModel } from '@/models/user_model'
import { KegiatanRepository } from '@/modules/giat_vantrel/services/kegiatan_repository'
import { PagedList } from '@/utils/paged_list'
import { Remote } from '@/utils/remote'

export type Peserta = { id: string; user: UserModel }

/** Those who take part in the activity of a post. The back end gives them all at once. */
export class PesertaKegiatanController {
  private readonly repository = new KegiatanRepository()
  readonly peserta = new PagedList<Peserta>(({ keyword }) => this.load(keyword), Number.POSITIVE_INFINITY)
  jumlah?: number = undefined

  constructor(private readonly feedKey: string) {}

  private async load(keyword: string) {
    const all = await this.repository.getDaftarPesertaKegiatan(this.feedKey, session().user?.userId)
    this.jumlah = all.length
    const wanted = keyword.trim().toLowerCase()
    const isFound = ({ displayName, userName }: UserModel) =>
      [displayName, userName].some((name) => name.toLowerCase().includes(wanted))
    return all.filter(isFound).map((user) => ({ id: user.userId, user }))
  }
}

/** One of them, with what was answered. */
export class DetailPesertaController {
  private readonly repository = new KegiatanRepository()
  readonly peserta = new Remote(async () => {
    const all = await this.repository.getDaftarPesertaKegiatan(this.feedKey, session().user?.userId)
    const peserta = all.find(({ userId }) => userId === this.userId)
    if (!peserta) throw new Error('Peserta tidak ditemukan')
    return peserta
  })

  constructor(
    private readonly feedKey: string,
    private readonly userId: string,
  ) {}
}
