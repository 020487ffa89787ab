/*
 * Registers the routes for trainings on the back end: sessions, presence, tasks, exams, ratings,
 * transcripts and registrations. A handler first goes through one of the guards at the top, which
 * find the training or session and refuse accounts that neither run it nor take part, or lack the
 * narrower right needed. What participants do is kept in sets and maps on the session, keyed by
 * the participant object itself, and later routes read it back from there. An exam must be started
 * before its questions can be fetched or answers sent, and marks follow the answers.
 */
import { type BackEnd, Envelope, found, pageOf, Refusal } from './core'
import {
  asesmen,
  evaluasi,
  hitung,
  type Nilai,
  nilaiIsian,
  nilaiPg,
  nilaiUjian,
  type Pelatihan,
  type Peserta,
  pelatihan,
  type Sesi,
  type Soal,
} from './data/pelatihan'
import { hasText } from './giat'
import type { Row } from './table'
import type { Account } from './world'

type Query = Record<string, string>

const NO = 'Anda tidak memiliki akses'
/**
 * Days and hours are read at UTC+7 whatever the zone of the machine: 08:00 becomes 01:00 UTC. The
 * hour must be two digits, a colon and two digits, or the result is NaN.
 */
const momentOf = (day: string, hour: string) => Date.parse(`${day}T${hour}:00+07:00`)

/** Trainings with their sessions, and what becomes of those who take part. */
export function diklat(back: BackEnd) {
  const { world } = back
  const all = () => pelatihan(world)
  // Running a training goes by the account's uid, taking part by its member, so one account can do
  // both.
  const runs = ({ uid }: Account, { pengurus }: Pelatihan) => pengurus.includes(uid)
  // Compares by identity. The test for a member keeps an account without one from matching
  // anybody.
  const placeOf = ({ member }: Account, { peserta }: Pelatihan) =>
    peserta.find((one) => member && one.member === member)

  /** Only those who take part in a training, or run it, see anything of it. */
  const follow = (me: Account, training: Row<Pelatihan> | undefined) => {
    const known = found(training)
    if (!runs(me, known) && !placeOf(me, known)) throw new Refusal(403, NO)
    return known
  }
  const trainingAt = (me: Account, id: unknown) => follow(me, all().find(id))
  // Takes the first training that holds a session with this number, so session numbers must be
  // unique across all trainings.
  const sessionAt = (me: Account, id: unknown) => {
    const training = follow(
      me,
      all().rows.find(({ sesi }) => sesi.some((one) => one.id === Number(id))),
    )
    return { training, sesi: found(training.sesi.find((one) => one.id === Number(id))) }
  }
  // Stricter than `trainingAt`: participants get through there but are refused here.
  const ranTraining = (me: Account, id: unknown) => {
    const training = trainingAt(me, id)
    if (!runs(me, training)) throw new Refusal(403, NO)
    return training
  }
  const ranSession = (me: Account, id: unknown) => {
    const about = sessionAt(me, id)
    if (!runs(me, about.training)) throw new Refusal(403, NO)
    return about
  }
  // Someone who runs the training without taking part passes `sessionAt` but is stopped here, as
  // there is no place to record anything under.
  const ownPlace = (me: Account, id: unknown) => {
    const about = sessionAt(me, id)
    const peserta = placeOf(me, about.training)
    if (!peserta) throw new Refusal(403, 'Anda bukan peserta pelatihan ini')
    return { ...about, peserta }
  }

  // The rows must arrive already filtered, because the total is counted before the page is cut
  // out. `show` runs only for the rows of that page. A caller can pass `page` to report other
  // counts.
  const listed = <T>(
    rows: T[],
    query: Query,
    show: (row: T) => object,
    page: (found: number) => object = (total) => ({ total }),
  ) =>
    new Envelope({
      meta: { status: 'success', message: 'Berhasil' },
      data: pageOf(rows, query).map(show),
      page: page(rows.length),
    })
  // Name and contingent are joined into one text, so a search can match either of them.
  const isWanted =
    ({ search }: Query) =>
    ({ member, kontingen }: Peserta) =>
      hasText(`${member.nama} ${kontingen.name}`, search)
  const about = ({ id, member, kontingen }: Peserta) => ({ id, nama: member.nama, kontingen: kontingen.name })

  back.on('GET', 'e-diklat/list-pelatihan', ({ me, query }) => {
    const own = all().rows.filter((one) => (runs(me, one) || placeOf(me, one)) && hasText(one.nama, query.search))
    // `filter` has made a new array, so sorting it leaves the order of the table alone.
    const newest = own.sort((one, other) => other.tanggal_mulai.localeCompare(one.tanggal_mulai))
    return pageOf(newest, query).map((one) => ({
      id: one.id,
      nama: one.nama,
      tanggal_mulai: one.tanggal_mulai,
      tanggal_selesai: one.tanggal_selesai,
      lokasi: one.lokasi,
      is_peserta: !!placeOf(me, one),
      is_admin: runs(me, one),
      is_published: 1,
    }))
  })
  back.on('GET', 'e-diklat/list-sesi/:pelatihanId', ({ me, params, query }) => {
    // The day must match exactly; without one in the query the list is empty.
    const ofDay = trainingAt(me, params.pelatihanId).sesi.filter(({ tanggal }) => tanggal === query.tanggal)
    const ordered = ofDay.sort((one, other) => one.jam_mulai.localeCompare(other.jam_mulai))
    return pageOf(ordered, query).map(
      ({ id, nama, jenis_sesi, jam_mulai, jam_selesai, status, ujian, tugas, asesmen }) => ({
        id,
        nama,
        jenis_pelatihan: jenis_sesi,
        jam_mulai,
        jam_selesai,
        status,
        is_ujian: !!ujian,
        is_tugas: !!tugas,
        is_asesmen: asesmen,
      }),
    )
  })
  back.on('GET', 'e-diklat/ruang-detail-sesi/:sesiId', ({ me, params }) => {
    const { training, sesi } = sessionAt(me, params.sesiId)
    const own = placeOf(me, training)
    // Works for the sets and the maps alike, as both have `has`. For someone who runs the training
    // without taking part it gives false.
    const has = (those: { has: (one: Peserta) => boolean }) => !!own && those.has(own)
    const { id, nama, tanggal, jam_mulai, jam_selesai, jenis_sesi, ruang, catatan, lampiran, status } = sesi
    const { tugas, ujian } = sesi
    const isAdmin = runs(me, training)
    // The exam is reduced to its frame and the number of questions, since the questions are handed
    // out only after a start. The address of the QR image goes only to those who run the training,
    // and only once a code has been made.
    return {
      ...{ id, nama, tanggal, jam_mulai, jam_selesai, jenis_sesi, ruang, catatan, lampiran, status },
      tugas: tugas ? { ...tugas, total_pengumpulan: sesi.pengumpulan.size } : null,
      ujian: ujian && {
        id: ujian.id,
        judul: ujian.judul,
        tanggal: ujian.tanggal,
        jam_mulai: ujian.jam_mulai,
        jam_selesai: ujian.jam_selesai,
        durasi: ujian.durasi,
        jumlah_soal: ujian.pg.length + ujian.isian.length,
        is_view_hasil: ujian.is_view_hasil,
      },
      asesmen: sesi.asesmen,
      is_peserta: !!own,
      url_qr: isAdmin && sesi.kode ? `/api/files/qr/${sesi.kode}.png` : null,
      is_peserta_asesmen: has(sesi.hasilAsesmen),
      is_peserta_evaluasi: has(sesi.hasilEvaluasi),
      is_peserta_ujian: has(sesi.jawaban),
      is_presensi: has(sesi.hadir),
      is_admin: isAdmin,
      peserta_id: own?.id ?? null,
    }
  })
  back.on('PUT', 'e-diklat/ubah-status/:sesiId', ({ me, params, body }) => {
    // Status 1 lets participants check in by QR code, and 2 opens the evaluation and brings exams
    // and tasks into the transcript.
    const status = Number(body.status)
    if (status !== 0 && status !== 1 && status !== 2) throw new Refusal(422, 'Status tidak dikenali')
    ranSession(me, params.sesiId).sesi.status = status
  })

  // Presence
  back.on('GET', 'e-diklat/list-presensi/:sesiId', ({ me, params, query }) => {
    const { training, sesi } = ranSession(me, params.sesiId)
    const { peserta } = training
    // The totals deliberately ignore the search: with 3 hits among 40 participants, the page still
    // reports 40 and everyone present.
    return listed(
      peserta.filter(isWanted(query)),
      query,
      (one) => ({ ...about(one), nta: one.member.nta, status: sesi.hadir.has(one) ? 1 : 0, foto: one.member.foto }),
      () => ({ total_hadir: sesi.hadir.size, total_peserta: peserta.length }),
    )
  })
  // Any number but 0 marks as present; 0 or something that is no number removes the mark.
  // Repeating a call changes nothing, as `hadir` is a set.
  const setPresent = ({ hadir }: Sesi, one: Peserta, status: unknown) => hadir[Number(status) ? 'add' : 'delete'](one)
  back.on('POST', 'e-diklat/presensi', ({ me, body }) => {
    const { training, sesi } = ranSession(me, body.sesi_id)
    setPresent(sesi, found(training.peserta.find(({ id }) => id === Number(body.peserta_id))), body.status)
  })
  back.on('POST', 'e-diklat/presensi-all', ({ me, body }) => {
    const { training, sesi } = ranSession(me, body.sesi_id)
    for (const one of training.peserta) setPresent(sesi, one, body.status)
  })
  back.on('POST', 'e-diklat/presensi-admin', ({ me, body }) => {
    const { training, sesi } = ranSession(me, body.sesi_id)
    const member = world.memberOf(body.anggota_id)
    // Someone found in the register but not in this training is refused instead of being added to
    // it.
    const one = training.peserta.find((other) => other.member === member)
    if (!one) throw new Refusal(422, 'Anggota ini bukan peserta pelatihan')
    sesi.hadir.add(one)
  })
  back.on('PUT', 'e-diklat/generate-qr/:sesiId', ({ me, params }) => {
    const { sesi } = ranSession(me, params.sesiId)
    // Overwrites the former code, which stops working at once. The session's number is built in
    // because `presensi-peserta` reads it back to find the session.
    sesi.kode = `SESI-${sesi.id}-${Math.random().toString(36).slice(2, 8)}`
  })
  back.on('POST', 'e-diklat/presensi-peserta', ({ me, body }) => {
    // Here `sesi_id` holds the whole scanned code, such as SESI-12-k3f9ab, from which 12 is taken.
    // That number only locates the session; the comparison with the current code below decides
    // whether it is accepted.
    const [, id] = /^SESI-(\d+)-/.exec(body.sesi_id) ?? []
    if (!id) throw new Refusal(422, 'Kode QR tidak dikenali')
    const { sesi, peserta } = ownPlace(me, id)
    if (sesi.kode !== body.sesi_id) throw new Refusal(422, 'Kode QR sudah tidak berlaku')
    if (sesi.status !== 1) throw new Refusal(422, 'Sesi tidak sedang berlangsung')
    sesi.hadir.add(peserta)
  })

  // Tasks
  back.on('GET', 'e-diklat/detail-tugas-peserta/:sesiId', ({ me, params }) => {
    const { sesi, peserta } = ownPlace(me, params.sesiId)
    const own = sesi.pengumpulan.get(peserta)
    // Undefined while the participant has sent nothing.
    return own && { id: own.id, lampiran: own.lampiran, tanggal_pengumpulan: new Date(own.at).toISOString() }
  })
  back.on('POST', 'e-diklat/kirim-tugas', ({ me, body }) => {
    const { sesi, peserta } = ownPlace(me, body.sesi_id)
    const sent: string[] = body.lampiran
    // One to three files are accepted. The check comes before `keepData`, so a refused submission
    // stores nothing.
    if (!sesi.tugas || !sent.length || sent.length > 3) throw new Refusal(422, 'Lampiran tidak sesuai')
    // Sending again replaces files and time but carries the earlier mark over.
    const nilai = sesi.pengumpulan.get(peserta)?.nilai ?? 0
    const lampiran = sent.map((file) => back.keepData(file))
    // The id joins participant and session: participant 7 in session 12 gives 7012. This can be
    // taken apart again only while session numbers stay below 1000.
    sesi.pengumpulan.set(peserta, { id: peserta.id * 1000 + sesi.id, lampiran, at: Date.now(), nilai })
  })
  back.on('GET', 'e-diklat/list-kumpulkan-tugas/:sesiId', ({ me, params, query }) => {
    const { training, sesi } = ranSession(me, params.sesiId)
    const { tugas, pengumpulan } = sesi
    // A submission in the very millisecond of the deadline is still in time.
    const deadline = tugas ? momentOf(tugas.tanggal, tugas.jam_selesai) : 0
    const sent = [...pengumpulan].filter(([one]) => isWanted(query)(one))
    return listed(
      sent,
      query,
      ([one, { id, lampiran, at, nilai }]) => ({
        ...about(one),
        pengumpulan_id: id,
        tanggal_pengumpulan: new Date(at).toISOString(),
        lampiran,
        nilai,
        is_late: at > deadline,
      }),
      (total) => ({ total, total_peserta: training.peserta.length }),
    )
  })
  // Whole numbers from 0 to 100, also when they come as text. An absent value becomes NaN and is
  // refused. The weights of the transcript go through the same check.
  const markOf = (value: unknown) => {
    const nilai = Number(value)
    if (!Number.isInteger(nilai) || nilai < 0 || nilai > 100) throw new Refusal(422, 'Nilai harus antara 0 - 100')
    return nilai
  }
  back.on('PUT', 'e-diklat/update-nilai-tugas/:pengumpulanId', ({ me, params, body }) => {
    const id = Number(params.pengumpulanId)
    // The remainder gives back the session, 7012 % 1000 = 12, so that the right to it is tested
    // before the submission is looked up.
    const { sesi } = ranSession(me, id % 1000)
    found([...sesi.pengumpulan.values()].find((one) => one.id === id)).nilai = markOf(body.nilai)
  })

  // Exams
  const examOf = ({ ujian }: Sesi) => found(ujian)
  back.on('GET', 'e-diklat/start-ujian/:ujianId', ({ me, params }) => {
    // An exam's number is taken as that of its session plus 500, so exam 512 leads to session 12.
    const { sesi, peserta } = ownPlace(me, Number(params.ujianId) - 500)
    const { tanggal, jam_mulai, jam_selesai } = examOf(sesi)
    const start = momentOf(tanggal, jam_mulai)
    // An exam from 22:00 to 01:00 ends on the next day, which shows in the end being the smaller
    // text; a day is then added.
    const end = momentOf(tanggal, jam_selesai) + (jam_selesai < jam_mulai ? 24 * 3_600_000 : 0)
    if (Date.now() < start || Date.now() > end) throw new Refusal(422, 'Ujian belum dibuka atau sudah ditutup')
    if (sesi.mulaiUjian.has(peserta)) throw new Refusal(422, 'Anda sudah memulai ujian ini')
    // Can happen once only. This mark is what the questions and the submission ask for.
    sesi.mulaiUjian.add(peserta)
  })
  back.on('GET', 'e-diklat/list-soal-peserta/:sesiId', ({ me, params }) => {
    const { sesi, peserta } = ownPlace(me, params.sesiId)
    const { pg, isian } = examOf(sesi)
    if (!sesi.mulaiUjian.has(peserta)) throw new Refusal(422, 'Anda belum memulai ujian ini')
    // Nobody learns from the questions which answer is right.
    return { pg: pg.map(({ benar: _, ...soal }) => soal), isian }
  })
  back.on('POST', 'e-diklat/kirim-jawaban-ujian', ({ me, body }) => {
    const { sesi, peserta } = ownPlace(me, body.sesi_id)
    if (!sesi.mulaiUjian.has(peserta)) throw new Refusal(422, 'Anda belum memulai ujian ini')
    if (sesi.jawaban.has(peserta)) throw new Refusal(422, 'Jawaban ujian sudah dikirim')
    type Sent<T> = { soal_id: number; jawaban_peserta: T }[]
    const { pg = [], isian = [] } = body.jawabans as { pg?: Sent<number>; isian?: Sent<string> }
    // Accepted once. Either list may be absent, and of two answers to one question the later
    // counts. `nilai` starts empty and takes the marks given by hand in `update-nilai-soal`.
    sesi.jawaban.set(peserta, {
      pg: new Map(pg.map((one) => [one.soal_id, one.jawaban_peserta])),
      isian: new Map(isian.map((one) => [one.soal_id, one.jawaban_peserta])),
      nilai: new Map(),
    })
  })
  back.on('GET', 'e-diklat/list-hasil-ujian/:sesiId', ({ me, params, query }) => {
    const { training, sesi } = ranSession(me, params.sesiId)
    // Lists only those who have sent answers, while `total_peserta` counts the whole training.
    return listed(
      [...sesi.jawaban.keys()].filter(isWanted(query)),
      query,
      (one) => ({ ...about(one), skor_total: nilaiUjian(sesi, one) }),
      (total) => ({ total, total_peserta: training.peserta.length }),
    )
  })
  back.on('PUT', 'e-diklat/update-tampilkan-hasil/:sesiId', ({ me, params }) => {
    const ujian = examOf(ranSession(me, params.sesiId).sesi)
    // Switches to the opposite of the present value, so calling it twice restores the first state.
    ujian.is_view_hasil = !ujian.is_view_hasil
  })

  /** Participant, session and question in one number; essays come after the choices. */
  const jawabanId = (peserta: Peserta, sesi: Sesi, place: number) => (peserta.id * 1000 + sesi.id) * 100 + place
  // The prefix keeps a choice and an essay with the same id apart. The order must match the places
  // that `detail-hasil-ujian` puts into its answer ids, or a mark would land on another question.
  const placesOf = ({ pg, isian }: NonNullable<Sesi['ujian']>) => [
    ...pg.map(({ id }) => `pg${id}`),
    ...isian.map(({ id }) => `isian${id}`),
  ]
  back.on('GET', 'e-diklat/detail-hasil-ujian/:sesiId', ({ me, params, query }) => {
    const { training, sesi } = sessionAt(me, params.sesiId)
    const { pg, isian, is_view_hasil } = examOf(sesi)
    const peserta = found(training.peserta.find(({ id }) => id === Number(query.peserta_id)))
    // Participants see only their own result, and only while it is released; those who run the
    // training see anyone's at any time.
    const isOwn = peserta === placeOf(me, training) && is_view_hasil
    if (!runs(me, training) && !isOwn) throw new Refusal(403, NO)
    const given = found(sesi.jawaban.get(peserta))
    return {
      nilai: nilaiUjian(sesi, peserta),
      pg: pg.map((soal: Soal, index) => ({
        id: soal.id,
        image: soal.image,
        soal: soal.soal,
        pilihan: soal.pilihan,
        jawaban_peserta_id: peserta.id,
        jawaban_benar: soal.benar,
        jawaban_peserta: given.pg.get(soal.id) ?? null,
        jawaban_id: jawabanId(peserta, sesi, index),
        nilai: nilaiPg(given, soal),
      })),
      isian: isian.map((soal, index) => ({
        ...soal,
        jawaban_peserta_id: peserta.id,
        jawaban_peserta: given.isian.get(soal.id) ?? '',
        jawaban_id: jawabanId(peserta, sesi, pg.length + index),
        nilai: nilaiIsian(given, soal.id),
      })),
    }
  })
  back.on('PUT', 'e-diklat/update-nilai-soal/:jawabanId', ({ me, params, body }) => {
    const id = Number(params.jawabanId)
    // Undoes `jawabanId`: 701203 gives 7012 here, then session 12, participant 7 and place 3. A
    // place beyond the last question has no key and is caught by `found`.
    const place = Math.floor(id / 100)
    const { training, sesi } = ranSession(me, place % 1000)
    const peserta = found(training.peserta.find((one) => one.id === Math.floor(place / 1000)))
    const soal = found(placesOf(examOf(sesi))[id % 100])
    found(sesi.jawaban.get(peserta)).nilai.set(soal, markOf(body.nilai))
  })

  // Ratings: of a session while it goes on, and of all of it once it is over.
  const ratings = [
    {
      path: 'asesmen',
      items: asesmen,
      kept: 'hasilAsesmen',
      word: { asked: 'asesmen', told: 'asesmen', id: 'asesmen_id', list: 'list_asesmen' },
      // Depends on the session's own flag alone, not on its status.
      isOpen: ({ asesmen }: Sesi) => asesmen,
    },
    {
      path: 'evaluasi',
      items: evaluasi,
      kept: 'hasilEvaluasi',
      word: { asked: 'kriteria', told: 'kreteria', id: 'kreteria_id', list: 'list_kreteria' },
      isOpen: ({ status }: Sesi) => status === 2,
    },
  ] as const
  const sum = (given: Map<number, Nilai>) => [...given.values()].reduce((total, { skor }) => total + skor, 0)
  for (const { path, items, kept, word, isOpen } of ratings) {
    back.on('GET', `e-diklat/${path}-list/:sesiId`, ({ me, params }) => {
      // Called only for its refusal; the questions are the same for every session.
      sessionAt(me, params.sesiId)
      return items.map(({ id, text }) => ({ id, [word.asked]: text }))
    })
    back.on('POST', `e-diklat/${path}`, ({ me, body }) => {
      const { sesi, peserta } = ownPlace(me, body.sesi_id)
      if (!isOpen(sesi)) throw new Refusal(422, 'Penilaian sesi ini belum dibuka')
      const given = (body[path] as Record<string, unknown>[]).map((one): [number, Nilai] => [
        Number(one[word.id]),
        { skor: Number(one.skor), masukan: one.masukan as string | undefined },
      ])
      // Every item needs a score from 1 to 5; one left out, or with a score that is no number,
      // refuses the whole rating before anything is stored.
      if (items.some(({ id }) => !given.some(([item, { skor }]) => item === id && skor >= 1 && skor <= 5)))
        throw new Refusal(422, 'Skor belum lengkap')
      // A second rating by the same participant replaces the first.
      sesi[kept].set(peserta, new Map(given))
    })
    back.on('GET', `e-diklat/list-hasil-${path}/:sesiId`, ({ me, params, query }) => {
      const { training, sesi } = ranSession(me, params.sesiId)
      return listed(
        [...sesi[kept]].filter(([one]) => isWanted(query)(one)),
        query,
        ([one, given]) => ({ ...about(one), skor_total: sum(given) }),
        (total) => ({ total, total_peserta: training.peserta.length }),
      )
    })
    back.on('GET', `e-diklat/detail-hasil-${path}/:sesiId`, ({ me, params, query }) => {
      const { training, sesi } = ranSession(me, params.sesiId)
      const peserta = found(training.peserta.find(({ id }) => id === Number(query.peserta_id)))
      const given = found(sesi[kept].get(peserta))
      // Goes through the items rather than the scores, so the order is that of the questionnaire
      // however the scores were sent.
      return {
        ...about(peserta),
        foto: peserta.member.foto,
        skor_total: sum(given),
        [word.list]: items.map(({ id, text }) => ({ [word.told]: text, masukan: null, ...given.get(id) })),
      }
    })
  }

  // Transcripts
  const perSesi = ({ sesi }: Pelatihan, one: Peserta) => {
    const of = (wanted: Sesi[], nilai: (sesi: Sesi) => number) =>
      wanted.map((sesi) => ({ sesi_id: sesi.id, nama_sesi: sesi.nama, nilai: nilai(sesi) }))
    const over = sesi.filter(({ status }) => status === 2)
    return {
      ujian: of(
        over.filter(({ ujian }) => ujian),
        (exam) => nilaiUjian(exam, one),
      ),
      tugas: of(
        over.filter(({ tugas }) => tugas),
        ({ pengumpulan }) => pengumpulan.get(one)?.nilai ?? 0,
      ),
      kehadiran: of(sesi, ({ hadir }) => (hadir.has(one) ? 1 : 0)),
    }
  }
  back.on('GET', 'e-diklat/list-transkrip/:pelatihanId', ({ me, params, query }) => {
    const { peserta, sesi } = ranTraining(me, params.pelatihanId)
    // The figures are read from the stored `rekap` and not worked out here, unlike the details
    // from `perSesi`, which look at the sessions themselves.
    return listed(peserta.filter(isWanted(query)), query, (one) => ({
      ...about(one),
      nta: one.member.nta,
      jenis_kelamin: one.member.jenisKelamin,
      kehadiran: one.rekap.kehadiran,
      total_sesi: sesi.length,
      nilai_ujian: one.rekap.ujian,
      nilai_tugas: one.rekap.tugas,
      total_nilai: one.rekap.total,
    }))
  })
  back.on('GET', 'e-diklat/detail-nilai/:transkripId', ({ me, params }) => {
    const id = Number(params.transkripId)
    // The transcript's number is that of the participant, so the training has to be searched for.
    // It is then looked up again through `ranTraining` to test the right before anything is shown.
    const training = all().rows.find(({ peserta }) => peserta.some((one) => one.id === id))
    const { peserta } = ranTraining(me, training?.id)
    const one = found(peserta.find((other) => other.id === id))
    return { ...about(one), foto: one.member.foto, ...perSesi(found(training), one) }
  })
  back.on('GET', 'e-diklat/transkrip-peserta/:pelatihanId', ({ me, params }) => {
    const training = trainingAt(me, params.pelatihanId)
    // Those who run the training without taking part pass the guard above but have no transcript
    // of their own.
    const one = found(placeOf(me, training))
    const { kehadiran, ujian, tugas, total } = one.rekap
    return {
      ...about(one),
      foto: one.member.foto,
      nta: one.member.nta,
      total_kehadiran: kehadiran,
      total_sesi: training.sesi.length,
      nilai_ujian: ujian,
      nilai_tugas: tugas,
      total_nilai: total,
      ...perSesi(training, one),
    }
  })
  // The one route here that calls `hitung`.
  back.on('GET', 'e-diklat/perbarui-nilai/:pelatihanId', ({ me, params }) =>
    hitung(ranTraining(me, params.pelatihanId)),
  )
  back.on('GET', 'e-diklat/bobot-nilai/:pelatihanId', ({ me, params }) => ranTraining(me, params.pelatihanId).bobot)
  back.on('PUT', 'e-diklat/update-bobot/:pelatihanId', ({ me, params, body }) => {
    const { ujian, tugas, kehadiran } = body
    // All three weights are checked before the assignment, so one refused value leaves the old
    // weights untouched.
    ranTraining(me, params.pelatihanId).bobot = {
      ujian: markOf(ujian),
      tugas: markOf(tugas),
      kehadiran: markOf(kehadiran),
    }
  })

  // Who has registered
  const address = (name: string) => `/api/files/pdf/${name.replaceAll(' ', '_')}.pdf`
  back.on('GET', 'e-diklat/list-peserta-pelatihan/:pelatihanId', ({ me, params, query }) => {
    const training = ranTraining(me, params.pelatihanId)
    const wanted = training.peserta.filter(
      (one) => isWanted(query)(one) && (!query.kontingen_id || `${one.kontingen.id}` === query.kontingen_id),
    )
    return listed(
      wanted,
      query,
      (one) => {
        const { member, lunasPada } = one
        // Goes up from the member's own body to the regions above it, with their ids given as
        // text.
        const [kwarda, kwarcab] = (['kwarda', 'kwarcab'] as const).map((level) => {
          const { id, name } = world.regionAt(level, member.body)
          return { id: `${id}`, name }
        })
        return {
          ...about(one),
          foto: member.foto,
          golongan_vantrel: { id: member.golId, name: member.golVantrel },
          kategori_peserta: 'Peserta',
          nta: member.nta,
          tanggal_lahir: member.tanggalLahir,
          tempat_lahir: member.tempatLahir,
          jenis_kelamin: member.jenisKelamin.toUpperCase(),
          status_bayar: lunasPada ? 1 : 0,
          status: 1,
          pembayaran: lunasPada
            ? { id: one.id, pelatihan_id: training.id, no_pembayaran: address(`Kuitansi ${member.nama}`) }
            : null,
          kwarda,
          kwarcab,
        }
      },
      (total) => ({ total, total_peserta: training.peserta.length }),
    )
  })
  back.on('GET', 'e-diklat/list-kontingen-pelatihan/:pelatihanId', ({ me, params, query }) => {
    const { peserta } = ranTraining(me, params.pelatihanId)
    // Contingents are gathered from the participants, each once and in order of first appearance,
    // so one that has registered nobody is missing.
    const bodies = [...new Set(peserta.map(({ kontingen }) => kontingen))]
    const wanted = bodies.filter(({ name }) => hasText(name, query.search))
    return pageOf(wanted, query).map((body) => {
      const own = peserta.filter(({ kontingen }) => kontingen === body)
      // Only the women are counted; the men are the rest, so the two always add up to the total.
      const putri = own.filter(({ member }) => member.jenisKelamin === 'Perempuan').length
      return {
        id: body.id,
        kontingen: body.name,
        total_putra: own.length - putri,
        total_putri: putri,
        total: own.length,
      }
    })
  })
}
