import { session } from '@/controllers/user_controller'
import type { UserModel } from '@/models/user_model'
import { isPengelolaOf } from '@/modules/giat_vantrel/controllers/ikut_kegiatan_controller'
import { KegiatanRepository } from '@/modules/giat_vantrel/services/kegiatan_repository'
import { PagedList } from '@/utils/paged_list'
import { Remote } from '@/utils/remote'

export type Peserta = { id: string; user: UserModel }

/** Those who take part in the activity of a post. The back end gives all of them at once: its pages share one answer. */
export class PesertaKegiatanController {
  private readonly repository = new KegiatanRepository()
  /** The list remembers its rows by itself. */
  readonly semua = new Remote(() => this.load(), { isOnce: true })
  readonly peserta = new PagedList<Peserta>(({ keyword }) => this.cari(keyword), Number.POSITIVE_INFINITY)

  constructor(private readonly feedKey: string) {}

  async ambil() {
    const { semua } = this
    if (!semua.value || semua.error) await semua.reload()
    if (!semua.value || semua.error) throw new Error(semua.error)
    return semua.value
  }
  async reload() {
    await this.semua.reload()
    return this.peserta.reload()
  }

  /** They may tell of their health and their parents. */
  private async load() {
    if (!(await isPengelolaOf(this.feedKey))) throw new Error('Mohon maaf Anda tidak mempunyai akses untuk menu ini')
    return this.repository.getDaftarPesertaKegiatan(this.feedKey, session().user?.userId)
  }

  private async cari(keyword: string) {
    const wanted = keyword.trim().toLowerCase()
    const isFound = ({ displayName, userName }: UserModel) =>
      [displayName, userName].some((name) => name.toLowerCase().includes(wanted))
    return (await this.ambil()).filter(isFound).map((user) => ({ id: user.userId, user }))
  }
}
