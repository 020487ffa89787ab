import { session } from '@/controllers/user_controller'
import type { UserModel } from '@/models/user_model'
import { untukPengelola } from '@/modules/giat_vantrel/controllers/ikut_kegiatan_controller'
import { KegiatanRepository } from '@/modules/giat_vantrel/services/kegiatan_repository'
import { downloadTable } from '@/services/repository/download'
import { PagedList } from '@/state/paged_list'
import { Remote } from '@/state/remote'
import { camelcaseTitle } from '@/utils/extention_utils'
import { asSearched } from '@/utils/input_formatters'

export type Peserta = { id: string; user: UserModel }

/** Members without an account take part, too. */
export const idOf = ({ userId, id }: UserModel) => userId || `${id}`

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

  unduh() {
    return downloadTable('Peserta Kegiatan', async () => tableOf(await this.ambil()))
  }

  /** They may tell of their health and their parents. */
  private async load() {
    await untukPengelola(this.feedKey)
    return this.repository.getDaftarPesertaKegiatan(this.feedKey, session().user?.userId)
  }

  private async cari(keyword: string) {
    const wanted = asSearched(keyword)
    const isFound = ({ displayName, userName }: UserModel) =>
      [displayName, userName].some((name) => asSearched(name).includes(wanted))
    return (await this.ambil()).filter(isFound).map((user) => ({ id: idOf(user), user }))
  }
}

/** A row for each participant, a column for each question. */
function tableOf(all: UserModel[]) {
  const questions = [...new Set(all.flatMap(({ formulir = {} }) => Object.keys(formulir)))]
  const heads = ['Nama', 'Nama Pengguna', 'Golongan', ...questions.map(camelcaseTitle)]
  const rows = all.map(({ displayName, userName, golVantrel, formulir = {} }) => [
    displayName,
    userName.replace('@', ''),
    golVantrel,
    ...questions.map((question) => formulir[question]),
  ])
  return [heads, ...rows]
}
