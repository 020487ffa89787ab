import { session } from '@/controllers/user_controller'
import type { UserModel } from '@/models/user_model'
import { isPengelolaOf } from '@/modules/giat_vantrel/controllers/ikut_kegiatan_controller'
import { KegiatanRepository } from '@/modules/giat_vantrel/services/kegiatan_repository'
import { makeFile, saveToDownloads } from '@/platform/files'
import { PagedList } from '@/state/paged_list'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { camelcaseTitle } from '@/utils/extention_utils'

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
    return runAction({
      run: async () => {
        const name = `Peserta Kegiatan - ${Date.now()}.csv`
        return saveToDownloads(makeFile(tableOf(await this.ambil()), name, 'text/csv'))
      },
      success: 'Dokumen berhasil diunduh',
      failure: 'Dokumen gagal diunduh',
    })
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
    return (await this.ambil()).filter(isFound).map((user) => ({ id: idOf(user), user }))
  }
}

/** A row for each participant, a column for each question. The first sign tells spreadsheets how to read the letters. */
function tableOf(all: UserModel[]) {
  const questions = [...new Set(all.flatMap(({ formulir = {} }) => Object.keys(formulir)))]
  const heads = ['Nama', 'Nama Pengguna', 'Golongan', ...questions.map(camelcaseTitle)]
  const rows = all.map(({ displayName, userName, golVantrel, formulir = {} }) => [
    displayName,
    userName.replace('@', ''),
    golVantrel,
    ...questions.map((question) => formulir[question]),
  ])
  return `\uFEFF${[heads, ...rows].map((row) => row.map(cellOf).join(';')).join('\r\n')}`
}

/** A spreadsheet would run an answer that begins like a formula. */
function cellOf(value: unknown) {
  const text = `${value ?? ''}`.replaceAll('"', '""')
  return `"${/^[=+\-@\t\r]/.test(text) ? "'" : ''}${text}"`
}
