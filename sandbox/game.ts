/*
 * Runs the quiz game: its catalogue, playing a level, history, ranking, and the questions members
 * propose. Quizzes, levels and questions are computed from fixed data, and their ids carry the
 * position, so what has to be stored is the plays and proposals, each in a table of the world. A
 * play is opened by getquiz, filled answer by answer with its trx, and closed by finish. Points
 * are never stored but counted from the answers each time.
 */
import { allOf, type BackEnd, found, pageOf, Refusal } from './core'
import { golongan } from './data/references'
import { quizzes, subjects } from './data/soal'
import { credit } from './level'
import { type Row, table } from './table'
import type { Account, World } from './world'

const POINTS = 10
const PER_LEVEL = 5
const DAY = 86_400_000
const MASTER = '62e3422ae7d9982f6b09bab2'

/**
 * The id counts from one while the index counts from zero, so index 0 is `mapel1`. Quizzes refer
 * to a subject by this index.
 */
const subjectOf = (index: number) => {
  const _id = `mapel${index + 1}`
  return { _id, id: _id, description: subjects[index]?.description }
}
const categories = quizzes.map(([title, subject, levels], index) => ({
  _id: `kuis${index + 1}`,
  title,
  subject,
  levels,
  image: `/api/files/foto/${subjects[subject]?.about}-${index}.webp`,
}))
type Category = (typeof categories)[number]

/**
 * Gives ids such as `kuis1-3`. levelOf splits them at the dash, so the id of a category must not
 * contain one.
 */
const idOfLevel = ({ _id }: Category, number: number) => `${_id}-${number}`
function levelOf(id: unknown) {
  const [quiz, number] = `${id}`.split('-')
  const category = found(categories.find(({ _id }) => _id === quiz))
  // Written as a negated comparison so that NaN is refused too: for `kuis1-x` or plain `kuis1`,
  // the test `NaN <= levels` is false.
  if (!(Number(number) <= category.levels)) throw new Refusal(404, 'Level tidak ditemukan')
  return { category, number: Number(number) }
}

/** The questions of a level: those of its subject in turn. */
function questionsOf(id: string) {
  const { category, number } = levelOf(id)
  const { soal: all = [], about } = subjects[category.subject] ?? {}
  return Array.from({ length: PER_LEVEL }, (_, index) => {
    // Level 3 starts at place (3 - 1) * 5 = 10. With 12 questions in the subject, its places 10 to
    // 14 take questions 10, 11, 0, 1 and 2, so higher levels start over instead of running out.
    const place = (number - 1) * PER_LEVEL + index
    // The subject needs at least one question: with an empty list the remainder is NaN and taking
    // the pair apart fails.
    const [soal, jawaban] = all[place % all.length] as [string, string]
    // The id holds the level, so a question that returns in a higher level counts as a new one for
    // the points.
    const _id = `${id}-${index + 1}`
    return { _id, id: _id, level_id: id, soal, jawaban, poin: POINTS, image: `/api/files/foto/${about}-${place}.webp` }
  })
}

/** One run through a level. What is answered again takes the place of the answer before. */
type Play = { player: Account; level: string; answers: Record<string, boolean>; isFinished: boolean; at: number }
const plays = table<Play>((world) => {
  // Makes a finished play from the past. The first `wrong` answers are false and the rest true, so
  // 2 gives two wrong and three right.
  const before = (uid: string, quiz: number, number: number, wrong: number): Play => {
    const level = idOfLevel(categories[quiz] as Category, number)
    const answers = Object.fromEntries(questionsOf(level).map(({ _id }, index) => [_id, index >= wrong]))
    const player = found(world.accountOf(uid))
    // Higher levels are more recent: level 9 of quiz 0 lies 1 day back, level 1 lies 9 days back,
    // and level 3 of quiz 3 lies 67.
    return { player, level, answers, isFinished: true, at: world.startedAt - (quiz * 20 + 10 - number) * DAY }
  }
  // Each player's plays stand newest first here. The lookups below that take the first fitting
  // play as the latest rely on that order.
  return [
    ...Array.from({ length: 9 }, (_, index) => before('budi', 0, 9 - index, index % 4)),
    ...Array.from({ length: 3 }, (_, index) => before('budi', 3, 3 - index, index)),
    before('kakak', 0, 1, 1),
  ]
})

const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0)
/**
 * Asks whether each question has an answer, be it right or wrong.
 */
const isDecided = ({ level, answers }: Play) => questionsOf(level).every(({ _id }) => _id in answers)
const rightIn = ({ answers }: Play) => Object.values(answers).filter(Boolean).length

/** A question gives its points once, however often it is played. What was before follows from the points of activity. */
function pointsOf(world: World, player: Account) {
  // Plays that are still open count as well. If a level is played twice with 3 right and then the
  // same 3 and one more, the set holds 4 ids and gives 40 points, not 70. A later wrong answer in
  // a new play takes nothing away.
  const own = plays(world).rows.filter((play) => play.player === player)
  const right = own.flatMap(({ answers }) => Object.keys(answers).filter((id) => answers[id]))
  return new Set(right).size * POINTS
}

/**
 * Four levels give 4 * 5 * 10 = 200 points. The number of players is made up from the levels and
 * does not count the plays.
 */
const shown = ({ _id, title, image, levels }: Category) => ({
  _id,
  title,
  image,
  total_point: levels * PER_LEVEL * POINTS,
  total_who_play: levels * 17,
})

export function game(back: BackEnd) {
  const { world } = back
  // Taken once from the start of the world, so the stamps stay the same in every answer.
  const at = new Date(world.startedAt).toISOString()
  const stamps = { updated_at: at, created_at: at }
  const playsOf = (player: Account, level: string) =>
    plays(world).rows.filter((play) => play.player === player && play.level === level)

  back.open('GET', 'game/master-game', () => [{ _id: MASTER, id: MASTER, title: 'Zozur Izero', ...stamps }])
  back.on('GET', 'game/game-categories/ref-kategori-pelajaran', () => subjects.map((_, index) => subjectOf(index)))
  back.on('GET', 'game/game-categories/detail/:id', ({ params }) =>
    shown(found(categories.find(({ _id }) => _id === params.id))),
  )
  back.on('GET', 'game/game-categories', ({ query }) => {
    const fitting = categories.filter(({ subject }) => !query.category || subjectOf(subject)._id === query.category)
    // Without a limit the whole list is returned, not a first page.
    return (query.limit ? pageOf(fitting, query) : fitting).map(shown)
  })
  back.on('GET', 'game/rekomendasi-category', ({ query }) =>
    categories.filter(({ subject }) => subjectOf(subject)._id === query.category).map(shown),
  )

  back.on('GET', 'game/game-level/:id', ({ me, params, query }) => {
    const category = found(categories.find(({ _id }) => _id === params.id))
    const numbers = Array.from({ length: category.levels }, (_, index) => index + 1)
    return pageOf(numbers, query).map((level) => {
      const _id = idOfLevel(category, level)
      const listsoal = questionsOf(_id)
      // Skips plays without answers, so opening a level again does not hide the earlier result
      // until the first new answer.
      const last = playsOf(me, _id).find(({ answers }) => Object.keys(answers).length)
      // Without such a play the list is empty, so the undefined ids built below never reach the
      // client.
      const score = Object.entries(last?.answers ?? {}).map(([soal_id, isRight]) => ({
        _id: `${last?.id}-${soal_id}`,
        level_id: _id,
        soal_id,
        user_id: me.uid,
        transaksi_id: `${last?.id}`,
        status: isRight ? '1' : '0',
        status_final: Number(isRight),
        poin: isRight ? POINTS : 0,
      }))
      // score_soal is a share between 0 and 1: 4 right answers out of 5 give 0.8. sum_point is
      // what the level can give, not what was reached.
      return {
        _id,
        id: _id,
        game_header_id: category._id,
        level,
        sequence: level,
        ...stamps,
        score_soal: last ? rightIn(last) / PER_LEVEL : 0,
        is_done: last?.isFinished ? 1 : 0,
        sum_point: sum(listsoal.map(({ poin }) => poin)),
        score,
        listsoal,
      }
    })
  })

  /** A level that was left half-way goes on where it was. */
  back.on('GET', 'game/game-soal/getquiz/:id', ({ me, params }) => {
    const level = `${params.id}`
    const questions = questionsOf(level)
    // Reading the questions has a side effect: if no play of this level is open, a new one is
    // added. A finished play is never continued, so the next visit starts with no answers.
    const play =
      playsOf(me, level).find(({ isFinished }) => !isFinished) ??
      plays(world).add({ player: me, level, answers: {}, isFinished: false, at: Date.now() })
    // The stored answer is turned into text to serve as a key: `undefined` for a question not yet
    // answered gives 2, right gives 1 and wrong 0. trx is the id that the client sends back as
    // transaksi_id with each answer.
    return questions.map(({ id, ...question }) => ({
      ...question,
      status_final: { undefined: '2', true: '1', false: '0' }[`${play.answers[id]}`],
      trx: `${play.id}`,
    }))
  })
  back.on(
    'POST',
    'game/game-jawaban/update-or-create',
    ({ me, body }) => {
      const play = plays(world).find(body.transaksi_id)
      // The play must belong to the caller and to the level named, so an answer cannot land in the
      // play of someone else.
      if (play.player !== me || play.level !== body.level_id) throw new Refusal(403, 'Anda tidak memiliki akses')
      // Called for its refusal alone. It keeps ids from other levels out of answers, where rightIn
      // and pointsOf would count them.
      found(questionsOf(play.level).find(({ _id }) => _id === body.soal_id))
      // The client judges the answer. Just the text `1` counts as right; the number 1 does not.
      play.answers[body.soal_id] = body.status === '1'
      play.at = Date.now()
    },
    'create-update-jawaban-game',
  )
  back.on('POST', 'game/game-jawaban/finish', ({ me, body }) => {
    const { category } = levelOf(body.level_id)
    const [last] = playsOf(me, body.level_id)
    // Credit is given once per play, as a second call finds it finished. A play with open
    // questions stays open, and the request is answered all the same.
    if (last && !last.isFinished && isDecided(last)) {
      last.isFinished = true
      credit(me, 'record_mini_games')
    }
    return {
      point_saya: pointsOf(world, me),
      kategori_pelajaran_id: subjectOf(category.subject)._id,
      score_level: last ? rightIn(last) / PER_LEVEL : 0,
      header_game_id: category._id,
    }
  })

  /** The last play of each level. */
  back.on('GET', 'game/riwayat', ({ me, query }) => {
    const finished = plays(world).rows.filter(({ player, isFinished }) => player === me && isFinished)
    // Keeps a play if it is the first finished one found for its level, so a level played three
    // times appears once.
    const last = finished.filter((play) => playsOf(me, play.level).find(({ isFinished }) => isFinished) === play)
    // filter returned new arrays, so the table keeps its own order, on which the lookups depend.
    last.sort((one, other) => other.at - one.at)
    return pageOf(last, query).map((play) => {
      const { category, number } = levelOf(play.level)
      return {
        _id: `${play.id}`,
        total_point: rightIn(play) * POINTS,
        level: number,
        header_game: { title: category.title, image: category.image },
        levelsoal: { _id: play.level, level: number },
      }
    })
  })

  // Uses the same sum as the ranking, so both show one figure. An account with 1240 points of
  // activity gets Math.round(12.4) * 10 = 120 on top of its played points; the two uids named in
  // quizPoints get their played points alone.
  back.on('GET', 'game/game-ranking/myrankingpoint', ({ me }) => ({ point: quizPoints(world, me) }))
  back.on(
    'GET',
    'game/game-ranking',
    ({ query }) => {
      const area = found(world.regionOf(query.area))
      // Points are worked out for everybody in the area before paging, because the order depends
      // on all of them.
      const players = world.accounts
        .filter(({ member }) => world.isWithin(member?.body, area))
        .map((player) => ({ player, point: quizPoints(world, player) }))
        .sort((one, other) => other.point - one.point)
      return pageOf(players, query).map(({ player, point }) => ({
        id: `${player.member?.id}`,
        userId: player.uid,
        displayName: player.displayName,
        userName: player.userName,
        profilePic: player.foto,
        jenisKelamin: player.member?.jenisKelamin,
        jenisAnggota: player.member?.jenisAnggota,
        gol_id: player.member?.golId,
        point_ranking: { _id: player.uid, id: player.uid, user_id: player.uid, point, ...stamps },
      }))
    },
    'get-game-ranking-index',
  )

  proposals(back)
}

/** Others have played before as well: their points of activity make them believable. */
const quizPoints = (world: World, player: Account) =>
  pointsOf(world, player) + (['budi', 'baru'].includes(player.uid) ? 0 : Math.round(player.poin / 100) * POINTS)

type Pair = { pernyataan_soal: string; jawaban_soal: string; is_accept: boolean }
type Proposal = { author: Account; quiz: string; tingkatan: number; soal: Pair[]; at: number }
const proposed = table<Proposal>((world) => {
  const author = found(world.accountOf('budi'))
  return Array.from({ length: 23 }, (_, index) => {
    const category = categories[index % categories.length] as Category
    // Takes two to four neighbouring questions from a changing start, as far as the subject has
    // them: index 5 starts at 0 and takes 4.
    const pairs = subjects[category.subject]?.soal.slice(index % 5, (index % 5) + 2 + (index % 3)) ?? []
    // Every second proposal counts as accepted, but without its second pair, so index 5 with 4
    // pairs has 3 accepted.
    const isAccepted = index % 2 === 1
    return {
      author,
      quiz: category._id,
      tingkatan: 1 + (index % 4),
      soal: pairs.map(([pernyataan_soal, jawaban_soal], place) => ({
        pernyataan_soal,
        jawaban_soal,
        is_accept: isAccepted && place !== 1,
      })),
      at: world.startedAt - (index + 1) * 3 * DAY,
    }
  })
})

/** The questions that members propose. */
function proposals(back: BackEnd) {
  const { world } = back
  const own = (me: Account) => proposed(world).rows.filter(({ author }) => author === me)
  // Returns a count that also serves as a filter: 0 is falsy, so get-all-accepted drops proposals
  // without an accepted pair but shows the others with all their pairs.
  const accepted = ({ soal }: Proposal) => soal.filter(({ is_accept }) => is_accept).length
  const show = ({ id, author, quiz, tingkatan, soal, at }: Row<Proposal>) => {
    const category = found(categories.find(({ _id }) => _id === quiz))
    const kategori = subjectOf(category.subject)
    const created_at = new Date(at).toISOString()
    // Both stamps come from `at`, which an update leaves alone, so an edited proposal keeps its
    // place in time.
    const stamps = { created_at, updated_at: created_at }
    return {
      _id: `${id}`,
      id: `${id}`,
      kategori_id: kategori._id,
      tingkatan_id: tingkatan,
      user_id: author.uid,
      game_master_id: MASTER,
      game_header_id: quiz,
      ...stamps,
      total_point_accepted: accepted({ soal } as Proposal) * POINTS,
      golongan: golongan.find(({ id }) => id === tingkatan),
      rekomendasi_soal: soal.map((pair, index) => ({
        ...pair,
        _id: `${id}-${index}`,
        id: `${id}-${index}`,
        user_id: author.uid,
        rekomendasi_soal_header_id: `${id}`,
        ...stamps,
      })),
      kategori,
      game_header: { ...shown(category), id: quiz, kategori_pelajaran_id: kategori._id, game_id: MASTER },
      rekomendasi_soal_count: accepted({ soal } as Proposal),
    }
  }

  back.on('GET', 'game/rekomendasi-soal', ({ me, query }) => pageOf(own(me), query).map(show))
  back.on('GET', 'game/rekomendasi-soal/get-all-accepted', ({ me, query }) =>
    pageOf(own(me).filter(accepted), query).map(show),
  )
  // Adds up the accepted pairs of all own proposals before multiplying: 3 and 1 give 40 points.
  back.on('GET', 'game/rekomendasi-soal/my-point', ({ me }) => ({ point: sum(own(me).map(accepted)) * POINTS }))

  // Checks and shapes the input for both submitting and updating. Questions and answers arrive as
  // two lists and are paired by position, so a missing answer becomes an empty text and is refused
  // below. Each pair starts as not accepted, which means that an update takes back earlier
  // acceptance and its points.
  const written = (body: Record<string, unknown>) => {
    const { game_header_id, tingkatan_id, pernyataan_soal, jawaban_soal } = body
    const answers = allOf(jawaban_soal)
    const soal = allOf(pernyataan_soal).map((text, index) => ({
      pernyataan_soal: `${text}`.trim(),
      jawaban_soal: `${answers[index] ?? ''}`.trim(),
      is_accept: false,
    }))
    // The length is tested first because `every` is true for an empty list.
    const isWhole = soal.length && soal.every((pair) => pair.pernyataan_soal && pair.jawaban_soal)
    if (!isWhole || !categories.some(({ _id }) => _id === game_header_id)) throw new Refusal(422, 'Soal belum lengkap')
    // The level becomes a number because show compares it strictly with the ids of golongan.
    return { quiz: `${game_header_id}`, tingkatan: Number(tingkatan_id), soal }
  }
  const ownOne = (me: Account, id: unknown) => {
    const proposal = proposed(world).find(id)
    if (proposal.author !== me) throw new Refusal(403, 'Anda tidak memiliki akses')
    return proposal
  }
  back.on('POST', 'game/rekomendasi-soal/submit', ({ me, body }) => {
    // written throws before add is called, so an incomplete proposal leaves no row behind.
    proposed(world).add({ author: me, at: Date.now(), ...written(body) })
  })
  // Ownership is checked first, then the input, and the row changes only when both pass. Its id,
  // author and date stay, since written does not return them. `void` keeps the handler from
  // returning the raw row.
  back.on(
    'POST',
    'game/rekomendasi-soal/update/:id',
    ({ me, params, body }) => void Object.assign(ownOne(me, params.id), written(body)),
    'update-game-rekomendasi-soal',
  )
  // ownOne throws for the proposal of another account, so remove is not reached.
  back.on('DELETE', 'game/rekomendasi-soal/delete/:id', ({ me, params }) =>
    proposed(world).remove(ownOne(me, params.id).id),
  )
}
