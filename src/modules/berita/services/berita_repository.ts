/*
 * Talks to the article endpoints of the back end, for readers as well as for the news desk. Lists
 * and single answers are read into `BeritaModel` or `ManageBeritaModel`, so callers get records
 * instead of raw answers. Writing calls pass on what the forms and controllers have prepared, with
 * yes and no as 1 and 0.
 */
import type { PickedFile } from '@/platform/files'
import { Repository } from '@/services/repository/repository'
import type { RegionIds } from '@/services/repository/tingkatan_list_repository'
import { orNothing } from '@/services/repository/unanswered'
import type { PageQuery } from '@/state/list_pages'
import { readOne } from '@/state/record'
import { Preferences } from '@/utils/preferences'
import { BeritaModel } from '../models/berita_model'
import { ManageBeritaModel, RiwayatBeritaModel } from '../models/manage_berita_model'

/**
 * A function and not a constant, so that the member id is looked up anew for every request.
 */
const reader = () => ({ id_anggota: Preferences.getIdAnggota() })

/** An article as both news forms send it. */
export type WrittenBerita = {
  title: string
  details: string
  /** The levels that it is for, as numbers. */
  'wilayah_id[]': number[]
  /**
   * 1 for published and 0 for not, made from a boolean by `Number`.
   */
  is_published: number
  foto?: PickedFile
}
type ManagedBerita = WrittenBerita & { is_warta: number; status: number }

export class BeritaRepository extends Repository {
  /** `tingkatan` leaves only the news of the person's own headquarters of that level. */
  getListData = (category: string, { keyword: search, page, limit }: PageQuery, tingkatan = '') =>
    this.list('v2/article', BeritaModel, {
      ...reader(),
      tingkatan: tingkatan || undefined,
      category,
      is_published: 1,
      search,
      page,
      limit,
    })
  getDetailByIdTweet = (key: string) => this.one(`v2/article/doc/${encodeURIComponent(key)}`, BeritaModel, reader())

  /** Others about the same. */
  getListBeritaTerkait(categories: string[], key: string) {
    const [first, ...others] = categories
    // Several names go out as numbered keys and a single one as a plain key: two names give
    // `category[0]` and `category[1]`, one gives `category`. An empty list would leave the
    // category undefined, so the caller has to rule that out.
    const wanted = others.length
      ? Object.fromEntries(categories.map((name, index) => [`category[${index}]`, name]))
      : { category: first }
    return this.list('v2/article', BeritaModel, { ...reader(), page: 1, id_berita: key, ...wanted })
  }

  /** The person's own articles, and with `sekolah_id` also those of that body. */
  getListMyBerita = ({ keyword: search, ...page }: PageQuery, sekolah_id = '') =>
    this.list('v2/article/list/kwartir', ManageBeritaModel, {
      search,
      tingkatan: '',
      sekolah_id,
      anggota_id: Preferences.getIdAnggota(),
      ...page,
    })
  /**
   * `status` is the place of an entry in `statuses`, written as text: "2" asks for articles in
   * process. It goes last, after the paging values.
   */
  getListApprovalBerita = ({ keyword: search, ...page }: PageQuery, id_sekolah = '', status = '') =>
    this.list('v2/article/list/persetujuan', ManageBeritaModel, {
      search,
      id_provinsi: '',
      id_kabupaten: '',
      id_kecamatan: '',
      id_sekolah,
      ...page,
      status,
    })
  /**
   * A region that is not chosen is sent as empty text, so the keys are there either way.
   */
  getListRekapBerita = ({ keyword: search, ...page }: PageQuery, { kwarda, kwarcab, kwarran }: RegionIds) =>
    this.list('v2/article/list/rekap', ManageBeritaModel, {
      search,
      id_provinsi: kwarda ?? '',
      id_kabupaten: kwarcab ?? '',
      id_kecamatan: kwarran ?? '',
      id_sekolah: '',
      ...page,
    })

  /** Null when there is no such article, or no longer. */
  async getDetailById(id: number) {
    const answer = await this.get(`v2/article/find/${id}`, reader()).catch(orNothing)
    // Both a missing answer and an answer without data end as null, which callers have to handle.
    return answer?.data ? readOne(answer.data, ManageBeritaModel.fromJson) : null
  }
  getListRiwayat = (id: number) => this.list(`v2/article/list/tracking/${id}`, RiwayatBeritaModel)

  createBerita = (berita: ManagedBerita) => this.write('post', 'v2/article/create', berita)
  editBerita = (id: number, berita: ManagedBerita) => this.write('post', `v2/article/update/${id}`, berita)
  deleteBerita = (id: number) => this.write('delete', `v2/article/${id}`)
  /**
   * The decision goes out as a word, although the status of an article is read back as a number.
   */
  postApproval = (id: number, status: 'approved' | 'rejected') =>
    this.write('post', `v2/article/approve/${id}`, { status })
  /**
   * Both flags go along each time, so a caller that changes one must pass the present value of the
   * other. Published here but not on the portal is sent as 1 and 0.
   */
  postPublishBerita = (id: number, isPublished: boolean, isWarta: boolean) =>
    this.write('post', `v2/article/update/publish/${id}`, {
      is_published: Number(isPublished),
      is_warta: Number(isWarta),
    })
}
