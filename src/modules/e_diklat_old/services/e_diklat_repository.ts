/*
 * Reads trainings, meetings, tasks and exams from the addresses under tms/pelatihan and passes
 * each answer through a record model. The inherited methods do the requests: one for a single
 * thing, list for rows, and counted for rows that come with a Total. Calls that end in
 * catch(orNothing) may give their caller no value; a failure of the others reaches the caller as a
 * rejection.
 */
import { Repository } from '@/services/repository/repository'
import { orNothing } from '@/services/repository/unanswered'
import type { PageQuery } from '@/state/list_pages'
import {
  DetailPertemuanModel,
  DetailTugasModel,
  DetailUjianModel,
  DetailUjianRekapModel,
  PertemuanModel,
  StatusUjianModel,
  TugasModel,
  UjianModel,
} from '../models/item_model'
import {
  AnggotaId,
  EvaluasiAdminModel,
  PelatihanDetailModel,
  PengumpulanTugasModel,
  PengumpulUjian,
  PresensiModel,
  Total,
  TotalKehadiran,
} from '../models/pelatihan_model'

/**
 * Picks out page and limit, so that nothing else a PageQuery may hold gets into the request.
 */
const inPages = ({ page, limit }: PageQuery) => ({ page, limit })

/** The trainings of before, to which older notices lead. Nothing is changed here. */
export class EdiklatRepository extends Repository {
  getDetailPelatihanById = (id: number) => this.one(`tms/pelatihan/${id}`, PelatihanDetailModel)
  getTotalKehadiran = (id: number) =>
    this.one(`tms/pelatihan/sesi/total-kehadiran/${id}`, TotalKehadiran).catch(orNothing)
  /** The place of a member in a training, or null. */
  getAnggotaDiklat = (anggota: string, pelatihan: number) =>
    this.one(`tms/pelatihan/pengumpulan/get-detail-peserta/${anggota}/${pelatihan}`, AnggotaId).catch(orNothing)

  /**
   * Meetings are listed by the number of the training, while tasks and exams are listed by that of
   * the subject. The parameter names double as names in the query, so renaming pelatihanId here
   * would change the request.
   */
  getPertemuanBySesiId = (pelatihanId: number, query: PageQuery) =>
    this.list('tms/pelatihan/sesi/list', PertemuanModel, { pelatihanId, ...inPages(query) })
  detailPertemuan = (id: number) => this.one(`tms/pelatihan/sesi/${id}`, DetailPertemuanModel)
  /**
   * The training goes into the path and the meeting into the query. Both are plain numbers, so the
   * compiler would not notice if they were swapped.
   */
  getListPresensi = (pelatihan: number, id_pertemuan: number, query: PageQuery) =>
    this.counted(`tms/pelatihan/list-anggota-pelatihan/${pelatihan}`, PresensiModel, Total, {
      search: '',
      ...inPages(query),
      is_done: 1,
      id_pertemuan,
    })
  getEvaluasiByAdmin = (sesiId: number, query: PageQuery) =>
    this.counted('tms/pelatihan/penilaian-evaluasi/list', EvaluasiAdminModel, Total, { sesiId, ...inPages(query) })
  /** Whether somebody who takes part has rated a meeting. */
  async checkEvaluasiByPeserta(sesiId: number, anggotaId: number) {
    // The same address as for the admin's list, narrowed to one person. AnggotaId is enough as a
    // model because only the id is compared. EvaluasiController passes the number of the place in
    // the training as anggotaId, not that of the member.
    const rated = await this.list('tms/pelatihan/penilaian-evaluasi/list', AnggotaId, { sesiId, anggotaId })
    // Rows of others do not count: for anggotaId 7, rows 3 and 7 give true, while row 3 alone or
    // no row gives false.
    return rated.some(({ id }) => id === anggotaId)
  }

  /** The number of who takes part stands in the address without a name. */
  getTugasBySesiId = (materiId: number, peserta: number | undefined, query: PageQuery) =>
    this.list('tms/pelatihan/tugas/list', TugasModel, {
      materiId,
      ...inPages(query),
      ...(peserta && { [peserta]: '' }),
    })
  detailTugas = (id: number) => this.one(`tms/pelatihan/tugas/${id}`, DetailTugasModel)
  getPengumpulanTugas = (tugasId: number, query: PageQuery) =>
    this.counted('tms/pelatihan/pengumpulan/list', PengumpulanTugasModel, Total, { tugasId, ...inPages(query) })

  getUjianBySesiId = (materiId: number, query: PageQuery) =>
    this.list('tms/pelatihan/ujian/list', UjianModel, { materiId, ...inPages(query) })
  detailUjian = (id: number) => this.one(`tms/pelatihan/ujian/${id}`, DetailUjianModel)
  getPengumpulUjian = (id: number, query: PageQuery) =>
    this.list(`tms/pelatihan/ujian/list/peserta-selesai-ujian/${id}`, PengumpulUjian, inPages(query))
  /**
   * Takes the person first and the exam second, the reverse of the HasilUjianController
   * constructor.
   */
  getStatusUjianModel = (peserta: number, ujian: number) =>
    this.one(`tms/pelatihan/ujian/riwayat-ujian-anggota/${peserta}/${ujian}`, StatusUjianModel).catch(orNothing)
  getRekapDetailUjian = (anggotaId: number, ujianId: number, query: PageQuery) =>
    this.list('tms/pelatihan/ujian/detail/rekap', DetailUjianRekapModel, { anggotaId, ujianId, ...inPages(query) })
}
