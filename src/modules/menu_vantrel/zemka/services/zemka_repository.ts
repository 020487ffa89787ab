/*
 * Makes the requests for awards: periods, proposals, verdicts, form links and minutes. Answers are
 * read through the model records, and where having nothing is an ordinary case, `orNothing`
 * catches the failure. Bodies that carry files are written by `withFiles` before they are sent.
 * The methods are arrow functions in fields, so that they can be passed on as loaders without
 * losing `this`.
 */
import { NameIdModel } from '@/models/name_id_model'
import type { PickedFile } from '@/platform/files'
import { Repository } from '@/services/repository/repository'
import { DioOptions } from '@/services/repository/request'
import { orNothing } from '@/services/repository/unanswered'
import type { PageQuery } from '@/state/list_pages'
import { record, text } from '@/state/record'
import { DetailMemberByNta } from '../models/detail_member_by_nta'
import { DetailPengajuanModel } from '../models/detail_pengajuan_model'
import { DetailPelaksanaan, PelaksanaanModel } from '../models/pelaksanaan_model'
import {
  BeritaAcaraModel,
  LinkPengajuanModel,
  PengajuanMandiriModel,
  PengajuanModel,
  PersetujuanKwartirModel,
  PersetujuanModel,
  SummaryPersetujuanModel,
} from '../models/pengajuan_model'
import { PenghargaanModel } from '../models/penghargaan_model'
import type { Proposal } from '../models/proposal'
import { withFiles } from './with_files'

/** Whose proposals, of which period, and what narrows them. */
export type Asked = { zemka_id?: string; sekolah_id?: string; status?: string; penghargaan_id?: number }
/**
 * Used as the last part of the path, hence the hyphen. As a status the same verdict is spelt
 * `need_pertimbangan`.
 */
export type Verdict = 'approved' | 'rejected' | 'need-pertimbangan'

/** More than any headquarters has. */
const ALL = 1_000_000

/**
 * The lists share this one mapping, in which the keyword goes out as `search`.
 */
const queryOf = ({ keyword, limit, page }: PageQuery, { status, zemka_id, penghargaan_id, sekolah_id }: Asked) => ({
  search: keyword,
  limit,
  page,
  status,
  zemka_id,
  penghargaan_id,
  sekolah_id,
})

/** Proposals for the awards of the movement, from the form to the signed minutes. */
export class ZemkaRepository extends Repository {
  /** Null while no period runs. */
  getDetailPelaksanaan = () => this.one('zemka/detail-active-pelaksanaan', DetailPelaksanaan).catch(orNothing)
  /**
   * Asks for a single page of 100 periods and for no further ones.
   */
  getListPelaksanaanZemka = () => this.list('zemka/list', PelaksanaanModel, { limit: 100, page: 1 })
  /**
   * Takes the body's own id of the period, `master_kwartir_pelaksanaan_id`, not that of the period
   * itself.
   */
  onStartZemka = (id: string) => this.write('put', `zemka/${id}/actived-kwartir`)
  /** Of young members, of adults, or all. */
  getListPenghargaan = (isMuda?: boolean) =>
    this.reference('zemka/references/penghargaan', PenghargaanModel, {
      id_jenis_anggota: isMuda === undefined ? undefined : isMuda ? 1 : 2,
    })

  getListPengajuan = (page: PageQuery, asked: Asked) =>
    this.list('zemka/pengajuan', PengajuanModel, queryOf(page, asked))
  /**
   * `isUndecided` calls this for the counts alone.
   */
  getListPersetujuan = (page: PageQuery, asked: Asked) =>
    this.counted('zemka/persetujuan', PersetujuanModel, SummaryPersetujuanModel, queryOf(page, asked))
  /**
   * Except at the national level, `zemka_id` is here the body's own id of the period, which the
   * controller works out first.
   */
  getListPersetujuanKwartir = (page: PageQuery, asked: Asked) =>
    this.counted('zemka/list-kwartir', PersetujuanKwartirModel, SummaryPersetujuanModel, queryOf(page, asked))
  /**
   * The query is written by hand, so the period has to be known: an undefined id would go out as
   * the word "undefined". `ALL` puts the whole list on one page.
   */
  getExcel = (list: 'pengajuan' | 'persetujuan', { zemka_id, sekolah_id }: Asked, name: string) =>
    this.download(`zemka/${list}-excel?zemka_id=${zemka_id}&page=1&limit=${ALL}&&sekolah_id=${sekolah_id}`, name)

  onSendForm = (master_zemka_id: string, sekolah_id: number, nama: string, no_whatsapp: string) =>
    this.write('post', 'zemka/pengajuan/sent-link', { master_zemka_id, sekolah_id, nama, no_whatsapp }, 'Json')
  /**
   * Has a query of its own, since status and award do not narrow links.
   */
  getListLinkPengajuan = ({ keyword, limit, page }: PageQuery, { zemka_id, sekolah_id }: Asked) =>
    this.list('zemka/list-link-formulir', LinkPengajuanModel, { search: keyword, limit, page, zemka_id, sekolah_id })

  /** Null for who has none. */
  getDetailPengajuanMandiri = () =>
    this.one('zemka/pengajuan/detail/by-anggota-id', PengajuanMandiriModel).catch(orNothing)
  /** The register asks for the number alone, and who asks does not count. */
  getDetailMemberByNta = (nta: string) =>
    this.one(
      'general/formulir/get-anggota-detail',
      DetailMemberByNta,
      {},
      { headers: DioOptions.getOptionsWithBasic(nta) },
    )
  /** What a body has noted of a period, by its id. */
  getDetailStatusKwartir = async (zemkaId: string, sekolah_id: string) => {
    const path = `zemka/detail-status-kwartir/${zemkaId}`
    // The id comes as `uuid`. Without an answer this is undefined, which the controller takes to
    // mean that the body had no part in the period.
    return (await this.one(path, record({ uuid: text() }), { sekolah_id }).catch(orNothing))?.uuid
  }
  getTingkatanTkk = () => this.reference('zemka/references/tingkatan-tkk', NameIdModel)
  /**
   * The kinds depend on the level, so that has to be chosen first.
   */
  getJenisTkk = (tingkat_id: string) => this.reference('zemka/references/jenis-tkk', NameIdModel, { tingkat_id })
  /**
   * The files are read before the request starts. If one cannot be read, `withFiles` throws and
   * nothing is sent.
   */
  createPengajuan = async (proposal: Proposal) =>
    this.write('post', 'zemka/pengajuan/create', await withFiles(proposal), 'Json')

  getDetailPengajuan = (id: string) => this.one(`zemka/pengajuan/${id}/detail`, DetailPengajuanModel)
  /**
   * Each id is wrapped in an object: [3, 5] goes out as [{ syarat_id: 3 }, { syarat_id: 5 }], and
   * an empty list stays empty.
   */
  onSendFeedback = (verdict: Verdict, id: string, catatan: string, syarat: number[]) =>
    this.write(
      'put',
      `zemka/pengajuan/${id}/${verdict}`,
      { catatan, syarat_penghargaan: syarat.map((syarat_id) => ({ syarat_id })) },
      'Json',
    )
  /**
   * Encoded because the id is put into the query by hand, where a character such as "&" would cut
   * it short.
   */
  generatePDF = (id: string, name: string) => this.download(`zemka/generate?id=${encodeURIComponent(id)}`, name)

  /**
   * The list, the PDF and the sheet all build their query with `asText`, so they ask about the
   * same proposals.
   */
  getListBeritaAcara = (minutes: Minutes) => this.list(`zemka/berita-acara?${asText(minutes)}`, BeritaAcaraModel)
  generatePDFBeritaAcara = (minutes: Minutes, name: string) =>
    this.download(`zemka/berita-acara/render-pdf?${asText(minutes)}`, name)
  getExcelBeritaAcara = (minutes: Minutes, name: string) =>
    this.download(`zemka/berita-acara-excel?${asText(minutes)}`, name)
  uploadBeritaAcara = async ({ is_teruskan, sekolah_id, zemka_id }: Minutes, file: PickedFile) => {
    // The body's id is text in `Minutes`, but goes out as a number in this JSON.
    const signed = { is_teruskan, sekolah_id: Number(sekolah_id), zemka_id, file }
    return this.write('post', 'zemka/upload-berita-acara', await withFiles(signed), 'Json')
  }
}

/** Which proposals minutes are about: those that the body passes on, or those whose awards it grants. */
export type Minutes = { is_teruskan: boolean; sekolah_id: string; zemka_id: string }
/**
 * Values are inserted as they stand, so ids must need no encoding. With true, "12" and "ab" this
 * gives `is_teruskan=true&sekolah_id=12&zemka_id=ab`.
 */
const asText = ({ is_teruskan, sekolah_id, zemka_id }: Minutes) =>
  `is_teruskan=${is_teruskan}&sekolah_id=${sekolah_id}&zemka_id=${zemka_id}`
