/*
 * Sends the requests of the courses and reads the answers into the record models. Lists, single
 * records and plain writes go through helpers of Repository, while the verdict and the final
 * result are unpacked here. DetailKursusController calls getCreatePeserta before it first asks for
 * a course.
 */
import { bodyIds, type ChosenRegions } from '@/controllers/region_choice'
import { Repository } from '@/services/repository/repository'
import { written } from '@/services/repository/request'
import { orRepeat } from '@/services/repository/unanswered'
import type { PageQuery } from '@/state/list_pages'
import { readOne, UnreadableError } from '@/state/record'
import { isSoal } from '../models/jenis_soal'
import { DetailKursusModel, HasilAkhirModel, KursusSfhModel, RiwayatKursusModel } from '../models/kursus_model'
import {
  DetailMateriModel,
  DetailModulModel,
  ResponseJawabanModel,
  type UploadJawabanModel,
} from '../models/materi_model'
import { RekapAnggotaSfhModel, SertifikatSfhModel, TotalModel } from '../models/sertifikat_sfh_model'

const bahasa = 'id'

/**
 * The methods are arrow properties because controllers pass some of them on bare, as in `new
 * PagedList(new SfhRepository().getListRekap)`; an ordinary method would lose `this` there.
 */
export class SfhRepository extends Repository {
  /** Makes a participant of the member, who may be one already. */
  getCreatePeserta = () => this.write('get', 'sfh/create-peserta-id-vantrel')

  /** Without a search, even an empty one, the same endpoint tells what the member has begun. */
  getListRekap = ({ page, limit, keyword: search }: PageQuery) =>
    this.list('sfh/rekap-list', KursusSfhModel, { page, limit, search })
  getRiwayatKursus = () => this.list('sfh/rekap-list', RiwayatKursusModel, { page: 1, limit: 10 })

  /**
   * Reads the same endpoint as getListSertifikat, but keeps only the total from its counts.
   */
  getTotalSertifikat = async () =>
    (await this.counted('sfh/riwayat-rekap-sfh', SertifikatSfhModel, TotalModel)).counts.total
  getListSertifikat = ({ page, limit, keyword: search }: PageQuery) =>
    this.list('sfh/riwayat-rekap-sfh', SertifikatSfhModel, { sort_by_tanggal: 'desc', page, limit, search })

  /** Without a kwarda the other bodies say nothing. */
  getListAnggota = async (id: number, { page, limit, keyword: search }: PageQuery, chosen: ChosenRegions) => {
    // With no kwarda chosen nothing is looked up, and all four ids below go out as empty strings.
    const { kwarda, kwarcab, kwarran, pangkalan } = chosen.kwarda ? await bodyIds(chosen) : {}
    return this.list(`sfh/rekap-sfh/${id}`, RekapAnggotaSfhModel, {
      limit,
      page,
      search,
      kwarda_id: kwarda ?? '',
      kwarcab_id: kwarcab ?? '',
      kwarran_id: kwarran ?? '',
      sekolah_id: pangkalan ?? '',
    })
  }

  getDetailKursus = (id: number) => this.one(`sfh/detail-kursus/${id}`, DetailKursusModel)
  getDetailModuldata = (id: number) => this.one(`sfh/detail-modul/${id}`, DetailModulModel, { bahasa })
  getDetailModul = (id: number) => this.one(`sfh/detail-materi/${id}`, DetailMateriModel, { bahasa })

  /** The verdict stands beside where other answers have their `data`. */
  uploadJawaban = async (materiId: number, jawaban: UploadJawabanModel) => {
    // A failed request goes to orRepeat, and whatever that returns is read as the answer below.
    const answer = await this.submit('post', `sfh/next-soal/${materiId}`, jawaban, 'Json').catch(orRepeat)
    // Called before reading, with its result dropped: the verdict is taken from the answer itself,
    // unlike in cekKelususan.
    written(answer)
    const verdict = readOne(answer, ResponseJawabanModel.fromJson)
    // An answer of type 'pg' without `success` must fail here, or the controller's `!!success`
    // would show it as wrong. Types that are only read may leave it out.
    if (isSoal(verdict.type) && verdict.success === undefined) throw new UnreadableError('success: tidak ada')
    return verdict
  }

  /** Where there is none yet, a success says why. */
  cekKelususan = async (id: number) => {
    const answer = await this.get(`sfh/cek-kelulusan-sfh/${id}`, { id, limit: 10, page: 1 })
    return readOne(written(answer), HasilAkhirModel.fromJson)
  }
  evaluasi = (evaluasi: { kursus_id: number; poin: number; masukan: string }) =>
    this.write('post', 'sfh/beri-masukan-sfh', evaluasi, 'Json').catch(orRepeat)
}
