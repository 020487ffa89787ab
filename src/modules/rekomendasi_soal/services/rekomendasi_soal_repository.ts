/*
 * Talks to the server about proposed questions: reads the points, the levels and two paged lists,
 * and writes, changes or deletes a proposal. bodyOf and pageOf shape what is sent. The calls are
 * arrow functions because controllers pass them on detached from the repository.
 */
import { NameIdModel } from '@/models/name_id_model'
import { Repository } from '@/services/repository/repository'
import { orRepeat } from '@/services/repository/unanswered'
import { allPages, type PageQuery } from '@/state/list_pages'
import { record, textForm } from '@/state/record'
import { ItemRekomendasiSoalModel, type RekomendasiSoal } from '../models/item_rekomendasi_soal_model'

/** That of the quizzes. */
const GAME = '62e3422ae7d9982f6b09bab2'
const Point = record({ point: textForm('0') })

export type WrittenSoal = { kuis: string; kategori: string; tingkatan: string; soal: RekomendasiSoal[] }

/**
 * Questions and answers go as two parallel lists tied by position: the pairs (A, 1) and (B, 2)
 * become [A, B] and [1, 2]. Filtering just one of them would match answers to the wrong questions.
 */
const bodyOf = ({ kuis, kategori, tingkatan, soal }: WrittenSoal) => ({
  game_master_id: GAME,
  game_header_id: kuis,
  kategori_id: kategori,
  tingkatan_id: tingkatan,
  pernyataan_soal: soal.map(({ pernyataan_soal }) => pernyataan_soal),
  jawaban_soal: soal.map(({ jawaban_soal }) => jawaban_soal),
})
const pageOf = ({ limit, page }: PageQuery) => ({ limit, page })

export class RekomendasiSoalRepository extends Repository {
  getMyPoint = async () => (await this.certain('game/rekomendasi-soal/my-point', Point)).point
  getFilterTingkatan = () => this.reference('kevantrelan/get-tingkatan-golongan', NameIdModel, { is_muda: 'true' })
  getRekomendasiSoal = (query: PageQuery) => this.list('game/rekomendasi-soal', ItemRekomendasiSoalModel, pageOf(query))
  getRekomendasiSoalAccepted = (query: PageQuery) =>
    this.list('game/rekomendasi-soal/get-all-accepted', ItemRekomendasiSoalModel, pageOf(query))

  /** None comes alone. */
  async findRekomendasiSoal(id: string) {
    const found: ItemRekomendasiSoalModel[] = []
    // The member's own list is searched first; the accepted one is loaded only if the id is not
    // there.
    for (const load of [this.getRekomendasiSoal, this.getRekomendasiSoalAccepted]) {
      await allPages(async (query) => {
        const rows = await load(query)
        found.push(...rows.filter((item) => item.id === id))
        // Nothing behind it is asked for.
        return found.length ? [] : rows
      })
      if (found[0]) return found[0]
    }
    // Reached when both lists have been read to the end without the id, so callers get a rejection
    // and never undefined.
    throw new Error('Rekomendasi soal tidak ditemukan')
  }

  saveRekomendasiSoal = (soal: WrittenSoal) => this.submit('post', 'game/rekomendasi-soal/submit', bodyOf(soal), 'Json')
  /**
   * The id is encoded to stay a single path segment: "a/b" becomes "a%2Fb".
   */
  editRekomendasiSoal = (id: string, soal: WrittenSoal) =>
    this.submit('post', `game/rekomendasi-soal/update/${encodeURIComponent(id)}`, bodyOf(soal), 'Json').catch(orRepeat)
  deleteRekomendasiSoal = (id: string) =>
    this.submit('delete', `game/rekomendasi-soal/delete/${encodeURIComponent(id)}`)
}
