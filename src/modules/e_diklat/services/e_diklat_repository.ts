/*
 * Turns calls with ids, marks and answers into requests to the e-diklat back end and reads what
 * comes back into the records of the models. Plain lists go through `list`, single records through
 * `one` or `certain`, and lists that come with totals through `counted`; whatever changes
 * something goes through `write`. Field names of the back end are put together here, so that
 * controllers need not know them. The methods are arrow functions held in fields, so they keep
 * their `this` when passed on alone.
 */
import type { PickedFile } from '@/platform/files'
import { Repository } from '@/services/repository/repository'
import { orNothing, orRepeat } from '@/services/repository/unanswered'
import type { PageQuery } from '@/state/list_pages'
import { filetoBase64 } from '@/utils/file_utils'
import { DiklatModel } from '../models/diklat_model'
import { DetailResultExamModel, ExamListModel } from '../models/exam_model'
import {
  AssignmentListUserModel,
  Counts,
  ParticipantModel,
  PresenceCounts,
  PresenceListUserModel,
} from '../models/participant_model'
import { DetailRatingModel, type Rating, ratings, type Score, TemplateModel } from '../models/rating_model'
import { KontingenModel, RecapMemberListModel } from '../models/recap_model'
import { DetailAssignmentModel, DetailSessionModel, SessionModel } from '../models/session_model'
import {
  BobotNilaiModel,
  DetailTranskripMemberModel,
  DetailTranskripModel,
  TranskripModel,
} from '../models/transkrip_model'

/**
 * `T` is a number for questions with options and text for essays, as in the results that come
 * back.
 */
type Answer<T> = { soal_id: number; jawaban_peserta: T }
export type ExamAnswers = { pg: Answer<number>[]; isian: Answer<string>[] }

/**
 * The back end calls the keyword `search`: { keyword: 'ani', limit: 15, page: 2 } goes out as {
 * search: 'ani', limit: 15, page: 2 }.
 */
const pageOf = ({ keyword: search, limit, page }: PageQuery) => ({ search, limit, page })

export class EdiklatRepository extends Repository {
  getDiklatList = ({ keyword: search, limit, page }: PageQuery) =>
    this.list('e-diklat/list-pelatihan', DiklatModel, {
      search,
      sort_by_tanggal_mulai: 'desc',
      is_pelatihan_saya: 1,
      limit,
      page,
    })
  /**
   * The keyword of the query is left out, so searching has no effect on this list. `tanggal` goes
   * out just as the caller wrote it.
   */
  getSessionList = (diklat: number, tanggal: string, { limit, page }: PageQuery) =>
    this.list(`e-diklat/list-sesi/${diklat}`, SessionModel, { tanggal, limit, page })
  getDesailSession = (sesi: number) => this.certain(`e-diklat/ruang-detail-sesi/${sesi}`, DetailSessionModel)
  /**
   * Sends the status to be reached and not a step forward, so the same call made twice asks for
   * the same thing.
   */
  updateStatusSession = (sesi: number, status: number) =>
    this.write('put', `e-diklat/ubah-status/${sesi}`, { status }, 'Json').catch(orRepeat)

  /**
   * Failures pass through `orNothing`, so the caller has to reckon with getting no assignment at
   * all.
   */
  getDetailAssignment = (sesi: number) =>
    this.one(`e-diklat/detail-tugas-peserta/${sesi}`, DetailAssignmentModel).catch(orNothing)
  /** Takes the place of all that was handed in before. */
  sendAssignment = async (sesi_id: number, files: PickedFile[]) => {
    const lampiran: string[] = []
    // One file after another, which keeps the order of the files and holds back the request until
    // the last is converted. If one conversion fails, nothing is sent.
    for (const file of files) lampiran.push(await filetoBase64(file))
    return this.write('post', 'e-diklat/kirim-tugas', { sesi_id, lampiran }, 'Json', { isSlow: true })
  }

  /**
   * Takes the id of the exam itself, while `getExamList` and `submitExam` take that of the
   * session. It is a GET that goes through `write`, because it starts something.
   */
  startExam = (ujian: number) => this.write('get', `e-diklat/start-ujian/${ujian}`)
  getExamList = (sesi: number) => this.one(`e-diklat/list-soal-peserta/${sesi}`, ExamListModel)
  submitExam = (sesi_id: number, { pg, isian }: ExamAnswers) => {
    // A kind without answers is left out altogether, since spreading 0 adds no key: two answers in
    // `pg` and none in `isian` give { pg: [...] }. With both empty, `jawabans` is {}.
    const jawabans = { ...(pg.length && { pg }), ...(isian.length && { isian }) }
    return this.write('post', 'e-diklat/kirim-jawaban-ujian', { sesi_id, jawabans }, 'Json')
  }

  /** The code is sent as it was read. */
  presenceUser = (sesi_id: string) => this.write('post', 'e-diklat/presensi-peserta', { sesi_id }, 'Json')
  createQR = (sesi: number) => this.write('put', `e-diklat/generate-qr/${sesi}`, {}, 'Json')
  presenceFromAdmin = (sesi_id: number, anggota_id: string) =>
    this.write('post', 'e-diklat/presensi-admin', { sesi_id, anggota_id }, 'Json')
  /**
   * Has its own counts because this list tells `total_hadir` where the others tell `total`. Read
   * with `Counts`, the number of those present would be lost.
   */
  getPresenceListUser = (sesi: number, query: PageQuery) =>
    this.counted(`e-diklat/list-presensi/${sesi}`, PresenceListUserModel, PresenceCounts, pageOf(query))
  /**
   * Sets the presence outright, 1 for present and 0 for not. The person is named by `peserta_id`,
   * a number, whereas `presenceFromAdmin` sends `anggota_id` as text.
   */
  presenceMember = (sesi_id: number, status: 0 | 1, peserta_id: number) =>
    this.write('post', 'e-diklat/presensi', { sesi_id, peserta_id, status }, 'Json')
  presenceAll = (sesi_id: number, status: 0 | 1) =>
    this.write('post', 'e-diklat/presensi-all', { sesi_id, status }, 'Json')

  getExamListUser = (sesi: number, query: PageQuery) =>
    this.counted(`e-diklat/list-hasil-ujian/${sesi}`, ParticipantModel, Counts, pageOf(query))
  /** Shows the results to the participants, or hides them again. */
  updateShowScore = (sesi: number) => this.write('put', `e-diklat/update-tampilkan-hasil/${sesi}`, {}, 'Json')
  getDetailExamResult = (sesi: number, peserta_id: number) =>
    this.one(`e-diklat/detail-hasil-ujian/${sesi}`, DetailResultExamModel, { peserta_id })
  /**
   * `jawaban` is the `jawaban_id` of one participant's answer, not the id of the question.
   */
  updateScoreExam = (jawaban: number, nilai: number) =>
    this.write('put', `e-diklat/update-nilai-soal/${jawaban}`, { nilai }, 'Json')

  getAssignmentListUser = (sesi: number, query: PageQuery) =>
    this.counted(`e-diklat/list-kumpulkan-tugas/${sesi}`, AssignmentListUserModel, Counts, pageOf(query))
  /**
   * Marks what was handed in, by its `pengumpulan_id`; neither the id of the person nor that of
   * the task will do.
   */
  updateScoreAssignment = (pengumpulan: number, nilai: number) =>
    this.write('put', `e-diklat/update-nilai-tugas/${pengumpulan}`, { nilai }, 'Json')

  /**
   * The name of the rating is part of the address, here and in the methods below: `asesmen` for
   * session 7 asks `e-diklat/asesmen-list/7`. The keys of `ratings` can therefore not be renamed
   * freely.
   */
  getTemplateList = (rating: Rating, sesi: number) => this.list(`e-diklat/${rating}-list/${sesi}`, TemplateModel)
  submitRating = (rating: Rating, sesi_id: number, scores: Score[]) => {
    // The id goes under a different key for each rating: a score of 4 for id 9 becomes {
    // asesmen_id: 9, skor: 4 } or { kreteria_id: 9, skor: 4 }. An empty `masukan` is not sent.
    const rated = scores.map(({ id, skor, masukan }) => ({
      [ratings[rating].idKey]: id,
      skor,
      ...(masukan && { masukan }),
    }))
    return this.write('post', `e-diklat/${rating}`, { sesi_id, [rating]: rated }, 'Json')
  }
  getRatingListUser = (rating: Rating, sesi: number, query: PageQuery) =>
    this.counted(`e-diklat/list-hasil-${rating}/${sesi}`, ParticipantModel, Counts, pageOf(query))
  getDetailRating = (rating: Rating, sesi: number, peserta_id: number) =>
    this.one(`e-diklat/detail-hasil-${rating}/${sesi}`, DetailRatingModel, { peserta_id })

  getTranskripList = (diklat: number, query: PageQuery) =>
    this.counted(`e-diklat/list-transkrip/${diklat}`, TranskripModel, Counts, pageOf(query))
  /** A training begins without any. */
  getBobotNilai = async (diklat: number) =>
    (await this.one(`e-diklat/bobot-nilai/${diklat}`, BobotNilaiModel).catch(orNothing)) ?? BobotNilaiModel.fromJson({})
  /**
   * Parts without a value are sent as 0. In a training without weights, setting `ujian` to 40
   * sends 40, 0 and 0.
   */
  updatePresentase = (diklat: number, { ujian = 0, tugas = 0, kehadiran = 0 }: BobotNilaiModel) =>
    this.write('put', `e-diklat/update-bobot/${diklat}`, { ujian, tugas, kehadiran }, 'Json')
  /** The back end works out every mark of the training anew. */
  refreshScore = (diklat: number) => this.write('get', `e-diklat/perbarui-nilai/${diklat}`)
  /**
   * Takes the id of a transcript, while `getDetailTranskripMember` takes that of the training.
   */
  getDetailTranskrip = (transkrip: number) =>
    this.one(`e-diklat/detail-nilai/${transkrip}`, DetailTranskripModel, { sort_by_ujian: '', sort_by_tugas: '' })
  getDetailTranskripMember = (diklat: number) =>
    this.one(`e-diklat/transkrip-peserta/${diklat}`, DetailTranskripMemberModel)

  getMemberRecapList = (diklat: number, kontingen_id: number | undefined, query: PageQuery) =>
    this.counted(`e-diklat/list-peserta-pelatihan/${diklat}`, RecapMemberListModel, Counts, {
      ...pageOf(query),
      kontingen_id,
      status: 1,
    })
  /**
   * Asks for one page of 50 and no more, so what lies beyond that is reached only with a narrower
   * `search`.
   */
  getListKontingen = (diklat: number, search: string) =>
    this.list(`e-diklat/list-kontingen-pelatihan/${diklat}`, KontingenModel, { search, limit: 50, page: 1 })
}
