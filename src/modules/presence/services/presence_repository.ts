/*
 * Builds the requests for classes, meetings and attendance and names the model each answer is read
 * into, while the inherited helpers do the fetching and writing. Lists that belong to a unit pass
 * through listOf, which spares the request when the unit id is empty. Classes are written through
 * inForm, so adding and editing send the same body, and meetings have their files split off and
 * numbered. A failed status change or attendance write is handed to orRepeat, whereas adding,
 * editing and deleting leave the rejection to the caller.
 */
import type { PickedFile } from '@/platform/files'
import { type Query, Repository } from '@/services/repository/repository'
import { numbered } from '@/services/repository/request'
import { orNothing, orRepeat } from '@/services/repository/unanswered'
import type { PageQuery } from '@/state/list_pages'
import { type Model, record, whole } from '@/state/record'
import { ClassModel, DetailClassModel, MemberClassModel } from '../models/class_model'
import { DetailMeetModel, MeetModel } from '../models/meet_model'
import { MemberPresenceModel, MemberReportModel } from '../models/member_presence_model'

/**
 * The count that arrives beside a list. It is not the number of rows in the page that was fetched.
 */
const Total = record({ total: whole(0) })

/** `anggota` is left out where everybody of the unit is meant. */
export type WrittenClass = { nama: string; anggota?: number[] }

/** `tanggal` is a day, the other two are moments. */
export type WrittenMeet = {
  judul: string
  tipe_sesi: string
  ruang_sesi: string
  catatan: string
  tanggal: string
  waktu_mulai: string
  waktu_selesai: string
  /**
   * Taken out of the other fields before sending, because files go through numbered and the rest
   * are sent as they are.
   */
  lampiran: PickedFile[]
}

/** The classes of a unit, their meetings, and who came. */
export class PresenceRepository extends Repository {
  getListClass = (sekolah_id: string, { page, limit }: PageQuery) =>
    this.listOf(sekolah_id, 'presensi/materi/list', ClassModel, { limit, page })
  getDetailClass = (id: number) => this.one(`presensi/materi/${id}`, DetailClassModel)
  /**
   * The keyword goes out under the name search, as it does for the members of a meeting.
   */
  getMemberClass = (sekolah_id: string, { page, limit, keyword }: PageQuery) =>
    this.listOf(sekolah_id, 'presensi/materi/anggota-list', MemberClassModel, { limit, page, search: keyword })
  /**
   * Fetches a first page of members only for the total that comes with it; the 10 rows themselves
   * are dropped.
   */
  getTotalMember = async (sekolah_id: string) => {
    // counted is called directly here and not by way of listOf, so the check for an empty unit has
    // to be repeated.
    if (!sekolah_id) return 0
    const query = { sekolah_id, limit: 10, page: 1 }
    const { counts } = await this.counted('presensi/materi/anggota-list', MemberClassModel, Total, query)
    return counts.total
  }
  postClass = (sekolah_id: string, kelas: WrittenClass) =>
    this.write('post', 'presensi/materi', inForm(sekolah_id, kelas))
  /**
   * Sends the whole class again, not just what changed: leaving out anggota here turns the class
   * into one for everybody of the unit.
   */
  editClass = (id: number, sekolah_id: string, kelas: WrittenClass) =>
    this.write('post', `presensi/materi/update-materi/${id}`, inForm(sekolah_id, kelas))
  deleteClass = (id: number) => this.write('delete', `presensi/materi/${id}`)

  /** Those of one day, "yyyy-MM-dd". */
  getListMeet = (sekolah_id: string, tanggal: string, { page, limit }: PageQuery) =>
    this.listOf(sekolah_id, 'presensi/sesi/list', MeetModel, { tanggal, page, limit })
  /**
   * Asks without page or limit, as the caller wants the month in one piece.
   */
  getListMeetByMonth = (sekolah_id: string, bulan: number, tahun: number) =>
    this.listOf(sekolah_id, 'presensi/sesi/list', MeetModel, { bulan, tahun })
  getDetailMeet = (id: number) => this.one(`presensi/sesi/${id}`, DetailMeetModel)
  postMeet = (materi_id: number, { lampiran, ...meet }: WrittenMeet) =>
    this.write('post', 'presensi/sesi', { materi_id, ...meet, ...numbered('lampiran', lampiran) })
  /** The files that come with it are all that remain. */
  editMeet = (id: number, materi_id: number, { lampiran, ...meet }: WrittenMeet) =>
    this.write('post', `presensi/sesi/update-sesi/${id}`, { materi_id, ...meet, ...numbered('lampiran', lampiran) })
  deleteMeet = (id: number) => this.write('delete', `presensi/sesi/${id}`)
  updateStatusMeet = (id: number, status: number) =>
    this.write('post', `presensi/sesi/update-status/${id}`, { status }).catch(orRepeat)

  getListMemberPresence = (sesi_id: number, { page, limit, keyword }: PageQuery) =>
    this.counted('presensi/anggota-presensi', MemberPresenceModel, Total, { sesi_id, page, limit, search: keyword })
  /** Whose card this is, if it is one of the meeting's members. */
  async getListMemberPresenceByIdAnggota(sesi_id: number, anggota_id: string) {
    // The card's id narrows the list, so one row is enough. With an empty answer the destructured
    // member is undefined, which tells the caller that the card is not from this meeting.
    const query = { sesi_id, page: 1, limit: 1, anggota_id }
    const [member] = await this.list('presensi/anggota-presensi', MemberPresenceModel, query)
    return member
  }
  /** Records these and leaves all others as they are. */
  postListPresence = (sesi_id: number, members: { anggota_id: number; status: string }[]) =>
    this.write('post', 'presensi/absensi', { sesi_id, anggotas: members }).catch(orRepeat)
  /**
   * Carries nothing but the meeting, so it cannot be narrowed to a search or a selection.
   */
  postBulkAllPresence = (sesi_id: number) => this.write('post', 'presensi/absensi/all', { sesi_id }).catch(orRepeat)
  /** Before their first meeting there may be no report. */
  getReportMember = async () =>
    (await this.one('presensi/sesi/report/anggota', MemberReportModel).catch(orNothing)) ??
    MemberReportModel.fromJson({})

  /** People without a unit have nothing to ask for. */
  private async listOf<T>(sekolah_id: string, path: string, model: Model<T>, query: Query) {
    // The query is spread last, so a sekolah_id inside it would win over the argument. Being
    // async, the method gives a promise in the empty case too.
    return sekolah_id ? this.list(path, model, { sekolah_id, ...query }) : []
  }
}

/**
 * With anggota [4, 9] the body has all_anggota 0 and anggotas [{ anggota_id: 4 }, { anggota_id: 9
 * }]. Without anggota it has all_anggota 1 and no anggotas key. An empty array still counts as
 * given, so it sends 0 and an empty list, not everybody.
 */
const inForm = (sekolah_id: string, { nama, anggota }: WrittenClass) => ({
  sekolah_id,
  nama,
  all_anggota: anggota ? 0 : 1,
  ...(anggota && { anggotas: anggota.map((anggota_id) => ({ anggota_id })) }),
})
