import {
  alsoAs,
  decimal,
  flag,
  list,
  type RecordOf,
  ratherAs,
  record,
  required,
  text,
  textForm,
  whole,
} from '@/state/record'

const id = ratherAs(required(text()), '_id')

/** A game of the dashboard. */
export const MasterGameModel = record({ id, title: text('') })
export type MasterGameModel = RecordOf<typeof MasterGameModel>

/** A quiz, which has levels. */
export const KategoriGameModel = record({ id, title: text(''), image: text(), total_point: textForm('0') })
export type KategoriGameModel = RecordOf<typeof KategoriGameModel>

/** A level that the player has been through. */
export const RiwayatGameModel = record({
  id,
  total_point: textForm('0'),
  level: textForm('0'),
  header_game: record({ title: text(''), image: text() }).optional(),
  levelsoal: record({ id }),
})
export type RiwayatGameModel = RecordOf<typeof RiwayatGameModel>

/** What the player has answered to one question. */
const Score = record({ poin: whole(0) })

/** One level of a quiz, with the stars of the last play. */
export const LevelGameModel = record({
  id: alsoAs(required(text()), '_id'),
  level: alsoAs(whole(0), 'sequence'),
  /** The share of the points that the player has, from 0 to 1. */
  score_soal: decimal(0),
  sum_point: whole(0),
  score: list(Score),
})
export type LevelGameModel = RecordOf<typeof LevelGameModel>

/** A question. `status_final` is "2" until it is decided, then "1" for right and "0" for wrong. */
export const GamePlayModel = record({
  id,
  level_id: text(''),
  /** The play to which the answers belong. */
  trx: text(''),
  soal: text(''),
  jawaban: text(''),
  image: text(),
  status_final: textForm('2'),
})
export type GamePlayModel = RecordOf<typeof GamePlayModel>

/** What the back end says once a level is done. */
export const FinishGameModel = record({ point_saya: textForm('0'), kategori_pelajaran_id: text('') })
export type FinishGameModel = RecordOf<typeof FinishGameModel>

/** A player in the ranking of a unit or headquarters. */
export const RangkingGameModel = record({
  id: ratherAs(required(text()), 'userId'),
  displayName: text(''),
  point_ranking: record({ point: whole(0) }).optional(),
})
export type RangkingGameModel = RecordOf<typeof RangkingGameModel>

/** What a play begins with: a level, and its number for the player. */
export const SoalGamePlayModel = record({
  levelId: required(text()),
  levelNumber: text('0'),
  /** All questions are asked again, also where the back end still holds the answers of before. */
  isReplay: flag(false),
})
export type SoalGamePlayModel = RecordOf<typeof SoalGamePlayModel>

/** How a play went. The page keeps it in its address, and so through being loaded anew. */
export const HasilGameModel = record({
  levelId: required(text()),
  levelNumber: text('0'),
  benar: required(whole()),
  salah: required(whole()),
})
export type HasilGameModel = RecordOf<typeof HasilGameModel>
