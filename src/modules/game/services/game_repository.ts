/*
 * Gathers the requests of the games. Each method names a path and what goes with it, and leaves
 * the sending to what it inherits from Repository; answers that are used are read through a model.
 * The methods are arrow functions in fields, so they keep their `this` when handed over bare, as
 * GameController does with getMyPoint and getRiwayatGame.
 */
import { Repository } from '@/services/repository/repository'
import { orRepeat } from '@/services/repository/unanswered'
import type { PageQuery } from '@/state/list_pages'
import { type RecordOf, ratherAs, readOne, record, required, text, textForm } from '@/state/record'
import {
  FinishGameModel,
  GamePlayModel,
  KategoriGameModel,
  LevelGameModel,
  MasterGameModel,
  RangkingGameModel,
  RiwayatGameModel,
} from '../models/game_model'

const Point = record({ point: textForm('0') })
/** What quizzes are about. */
const Subject = record({ id: ratherAs(required(text()), '_id'), name: ratherAs(text(''), 'description') })
/**
 * Picks out limit and page, so that nothing else a list may put into its query reaches the back
 * end.
 */
const pageOf = ({ limit, page }: PageQuery) => ({ limit, page })

export type Subject = RecordOf<typeof Subject>

export class GameRepository extends Repository {
  getMasterGame = () => this.list('game/master-game', MasterGameModel)
  getMyPoint = async () => (await this.certain('game/game-ranking/myrankingpoint', Point)).point
  getRiwayatGame = (query: PageQuery) => this.list('game/riwayat', RiwayatGameModel, pageOf(query))
  getListRangking = (area: string, query: PageQuery) =>
    this.list('game/game-ranking', RangkingGameModel, { area, ...pageOf(query) })

  /** Of a subject, or of all without one. */
  getCategoryGame = (category: string, query: PageQuery) =>
    this.list('game/game-categories', KategoriGameModel, { category, ...pageOf(query) })
  getCategoryReferensi = () => this.reference('game/game-categories/ref-kategori-pelajaran', Subject)
  /**
   * Encoding keeps the id a single segment of the path: "a/b" becomes "a%2Fb" and cannot lead to
   * another path.
   */
  getDetailSoal = (id: string) => this.one(`game/game-categories/detail/${encodeURIComponent(id)}`, KategoriGameModel)
  rekomenGame = (category: string) => this.list('game/rekomendasi-category', KategoriGameModel, { category })

  getListLevelGame = (kategori: string, query: PageQuery) =>
    this.list(`game/game-level/${encodeURIComponent(kategori)}`, LevelGameModel, pageOf(query))
  getGamePlay = (level: string) => this.list(`game/game-soal/getquiz/${encodeURIComponent(level)}`, GamePlayModel)
  /**
   * The verdict is the caller's and is sent as "1" or "0", the same codes by which
   * GamePlayController leaves out decided questions when a level is opened again. The question
   * brings its own trx along, which ties the answer to its play. A failure goes through orRepeat
   * before the caller hears of it.
   */
  postJawaban = ({ level_id, id, trx }: GamePlayModel, jawaban: string, isRight: boolean) =>
    this.write('post', 'game/game-jawaban/update-or-create', {
      level_id,
      soal_id: id,
      transaksi_id: trx,
      jawaban,
      status: isRight ? '1' : '0',
    }).catch(orRepeat)
  /**
   * The answer is read only after the write has succeeded. A failed write rejects here: playLevel
   * ignores that, while GameFinishController passes it on to its Remote.
   */
  finishGame = async (level_id: string) =>
    readOne(await this.write('post', 'game/game-jawaban/finish', { level_id }), FinishGameModel.fromJson)
}
