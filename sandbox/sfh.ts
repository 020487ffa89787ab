/*
 * Serves courses, judges answers to their questions and hands out certificates. Judged answers are
 * kept per member in the map that `jawabanOf` returns, and progress is not stored but worked out
 * from that map for each question, module and course. A member has to enrol before the details of
 * a course open. The look at the result adds a certificate to its table; preview, claim, history
 * and the admins' list then read from there. Enrolment and feedback live in a set and a map inside
 * `sfh`, so each call of it starts with none.
 */
import { type BackEnd, Envelope, found, pageOf, Refusal } from './core'
import { lencana } from './data/anggota'
import {
  codeOf,
  jawabanOf,
  type Kursus,
  kursus,
  type Materi,
  type Modul,
  peserta,
  type Sertifikat,
  type Soal,
  sertifikat,
  soalOf,
} from './data/sfh'
import { above, dayText } from './shapes'
import type { Row } from './table'
import type { Account, Member } from './world'

type Rows = { quiz_id: string | null; pilihan_id: string }[]

/**
 * Rounds down, so 100 means that everything is done: 199 of 200 gives 99. An empty list counts as
 * complete, which also avoids a division by zero.
 */
const percent = (done: number, all: number) => (all ? Math.floor((100 * done) / all) : 100)
/**
 * Joins both ids into one text, since `includes` would compare row objects by identity. A
 * `quiz_id` of null with option 7 gives "null/7".
 */
const keyOf = ({ quiz_id, pilihan_id }: Rows[number]) => `${quiz_id}/${pilihan_id}`
/**
 * Ignores case and spaces around the search. A missing search is empty text, which every name
 * contains.
 */
const has = (text: string, search = '') => text.toLowerCase().includes(search.trim().toLowerCase())

/** The courses on safeguarding, what members answer in them, and their certificates. */
export function sfh(back: BackEnd) {
  const { world } = back
  const participants = new Set<Member>()
  const memberOf = ({ member }: Account) => {
    if (!member) throw new Refusal(403, 'Hanya untuk anggota')
    return member
  }

  // A question is done when an answer is stored and its rows are marked right. Without a stored
  // answer, `?.` gives undefined, which `!!` turns into false.
  const isDone = (member: Member, { id }: Soal) =>
    !!jawabanOf(world, member)
      .get(id)
      ?.every(({ success }) => success)
  const doneIn = (member: Member, items: Soal[]) => items.filter((soal) => isDone(member, soal)).length
  const progressOf = (member: Member, items: Soal[]) => percent(doneIn(member, items), items.length)
  const itemsOf = ({ moduls }: Kursus) => moduls.flatMap(soalOf)

  const kursusOf = (id: unknown) => found(kursus.find((one) => one.id === Number(id)))
  // Looks through the modules of all courses and returns the course along with the module, because
  // callers have to name the course in their answers.
  const modulOf = (id: unknown) => {
    const all = kursus.flatMap((one) => one.moduls.map((modul) => ({ modul, kursus: one })))
    return found(all.find(({ modul }) => modul.id === Number(id)))
  }
  // The month in `createdAt` follows from the id: 5 gives 05, 12 gives 12 (the remainder 0 falls
  // back to 12), and 13 gives 01 again.
  const rowOf = ({ id, nama, kategori, foto, moduls }: Kursus) => ({
    id,
    nama,
    kategori,
    foto,
    createdAt: `2025-${`${id % 12 || 12}`.padStart(2, '0')}-02T08:00:00Z`,
    jumlah_modul: moduls.length,
  })

  // `void` keeps the set itself out of the answer. Enrolling again changes nothing, as a set holds
  // a member once.
  back.on('GET', 'sfh/create-peserta-id-vantrel', ({ me }) => void participants.add(memberOf(me)))
  back.on('GET', 'sfh/rekap-list', ({ me, query }) => {
    // Copied first, because `reverse` works in place and would turn the shared list around at
    // every request.
    const newest = [...kursus].reverse()
    // A search, even an empty one, lists matching courses without progress and needs no member.
    // Only when the parameter is absent does the route list the member's own courses.
    if (query.search !== undefined)
      return pageOf(
        newest.filter(({ nama }) => has(nama, query.search)),
        query,
      ).map(rowOf)
    const member = memberOf(me)
    // One stored answer is enough for a course to count as begun, whether it was right or wrong.
    const begun = newest.filter((one) => itemsOf(one).some(({ id }) => jawabanOf(world, member).has(id)))
    return pageOf(begun, query).map((one) => ({
      ...rowOf(one),
      total_mengikuti: 1,
      persentase_kursus: progressOf(member, itemsOf(one)),
    }))
  })
  back.on('GET', 'sfh/detail-kursus/:id', ({ me, params }) => {
    const member = memberOf(me)
    if (!participants.has(member)) throw new Refusal(403, 'Anda belum terdaftar sebagai peserta')
    const one = kursusOf(params.id)
    return {
      ...rowOf(one),
      persentase_kursus: progressOf(member, itemsOf(one)),
      moduls: one.moduls.map((modul) => ({
        id: modul.id,
        nama: modul.nama,
        persentasse_modul: progressOf(member, soalOf(modul)),
      })),
    }
  })

  // `total_selesai` counts questions answered rightly, not those merely tried.
  const summaryOf = (member: Member, { id, nama, soal }: Materi) => ({
    id,
    nama,
    total_selesai: doneIn(member, soal),
    total_soal: soal.length,
  })
  const aboutModul = (member: Member, modul: Modul, kursus_id: number) => ({
    id: modul.id,
    persentase_modul: progressOf(member, soalOf(modul)),
    kursus_id,
  })
  back.on('GET', 'sfh/detail-modul/:id', ({ me, params }) => {
    const { modul, kursus } = modulOf(params.id)
    const { nama, deskripsi, materi } = modul
    const member = memberOf(me)
    return {
      ...aboutModul(member, modul, kursus.id),
      nama,
      deskripsi,
      materi: materi.map((one) => summaryOf(member, one)),
    }
  })
  back.on('GET', 'sfh/detail-materi/:id', ({ me, params }) => {
    const { modul, kursus } = modulOf(params.id)
    const member = memberOf(me)
    // Takes the key `kunci` out of the question, so that the right options do not reach the
    // client. `jawaban` is null until the member has answered.
    const showSoal = ({ kunci: _, ...soal }: Soal) => ({
      ...soal,
      kursus_id: kursus.id,
      jawaban: jawabanOf(world, member).get(soal.id) ?? null,
    })
    return {
      ...aboutModul(member, modul, kursus.id),
      nama_modul: modul.nama,
      materi: modul.materi.map((one) => ({
        ...summaryOf(member, one),
        kursus_id: kursus.id,
        sub_materi: one.soal.map(showSoal),
      })),
    }
  })

  /** Judges an answer, and keeps a wrong one as well. */
  back.on('POST', 'sfh/next-soal/:id', ({ me, params, body }) => {
    // Flattens all courses down to their materi but keeps course and module beside each, since the
    // answer has to carry the ids of both.
    const all = kursus.flatMap((one) =>
      one.moduls.flatMap((modul) => modul.materi.map((materi) => ({ one, modul, materi }))),
    )
    const { one, modul, materi } = found(all.find(({ materi }) => materi.id === Number(params.id)))
    // The question is sought only within this materi; an id from another one is not found.
    const soal = found(materi.soal.find(({ id }) => id === Number(body.sub_materi)))
    const right = soal.kunci.map(keyOf)
    const jawaban = (body.jawaban as Rows).map((row) => ({
      ...row,
      success: right.includes(keyOf(row)),
    }))
    // The number of rows has to agree as well. With two keys and a single right row, every row is
    // right, yet 1 is not 2 and the answer is wrong.
    const success = jawaban.length === right.length && jawaban.every((row) => row.success)
    // A row that is missing makes the whole answer wrong, and shows in none of the others.
    const [first, ...rest] = jawaban
    // `isDone` looks at the flags of the stored rows alone. An answer with a row missing would
    // pass there, so its first row is stored as wrong. The client still gets the unchanged
    // `jawaban`, next to a `success` of false.
    const kept =
      !success && first && jawaban.every((row) => row.success) ? [{ ...first, success: false }, ...rest] : jawaban
    // A new answer replaces the earlier one, so a wrong second try takes the question out of the
    // progress again.
    jawabanOf(world, memberOf(me)).set(soal.id, kept)
    return new Envelope({ module_id: modul.id, sfh_id: one.id, type: soal.type_soal, success, jawaban })
  })

  /** Whoever has done all of a course gets its certificate with the first look at the result. */
  back.on('GET', 'sfh/cek-kelulusan-sfh/:id', ({ me, params }) => {
    const member = memberOf(me)
    const one = kursusOf(params.id)
    // Relies on `percent` rounding down: a module reaches 100 only when none of its questions is
    // open.
    const done = one.moduls.filter((modul) => progressOf(member, soalOf(modul)) === 100)
    const lulus = done.length === one.moduls.length
    // A function, not a value, because the row is looked up again after it may have been added
    // below.
    const own = () => sertifikat(world).rows.find((row) => row.member === member && row.kursus === one)
    // Without the check of `own()`, each further look would add another certificate. The first one
    // keeps its date and code.
    if (lulus && !own())
      sertifikat(world).add({ code: codeOf(one, member), member, kursus: one, tanggal: dayText(Date.now()) })
    // Spreading false adds nothing, so `sertifikat_url` is absent until the course is passed.
    return {
      lulus,
      total_materi: one.moduls.length,
      total_lulus: done.length,
      ...(lulus && { sertifikat_url: documentOf(own()?.code) }),
    }
  })
  back.on('POST', 'sfh/beri-masukan-sfh', ({ me, body }) => {
    const member = memberOf(me)
    const one = kursusOf(body.kursus_id)
    if (!(body.poin >= 1 && body.poin <= 5) || !body.masukan) throw new Refusal(422, 'Isi skor dan masukan')
    // For the first course this is a stored row, so the change made to it lasts.
    const row = rekapOf(one).find((row) => row.member === member)
    if (row) row.masukan = body.masukan
    // The rows of most courses are put together anew each time.
    masukan.set(`${one.id}/${member.id}`, body.masukan)
  })
  // Keyed by course id and member id, as in "3/17". The handler above may use it before this line
  // because handlers run only once requests come in, after `sfh` has set everything up.
  const masukan = new Map<string, string>()

  const documentOf = (code = '') => `/api/files/pdf/Sertifikat_${code}.pdf`
  // `id` and `foto` must follow the spread: they replace the course's own, so that `id` is that of
  // the certificate.
  const showSertifikat = ({ id, code, kursus: one, tanggal, isClaim }: Row<Sertifikat>) => ({
    ...rowOf(one),
    id,
    foto: lencana('Safe From Harm'),
    total_question: itemsOf(one).length,
    sertifikat_url: documentOf(code),
    sertifikat_image: `/api/files/sertifikat/${code}.png`,
    tanggal_dicapai: `${tanggal}T08:00:00Z`,
    is_expired: false,
    is_claim: !!isClaim,
  })
  // Code and member must both match. Somebody else's certificate gives the same 404 as an unknown
  // code, and so does an account without a member.
  const certificate = (me: Account, code: unknown) => {
    const row = sertifikat(world).rows.find((row) => row.code === code && row.member === me.member)
    if (!row) throw new Refusal(404, 'Sertifikat tidak ditemukan')
    return row
  }
  back.on('GET', 'sfh/preview-sertifikat', ({ me, query }) => showSertifikat(certificate(me, query.sertifikatId)))
  back.on('POST', 'sfh/claim-sertifikat', ({ me, body: { sertifikatId } }) => {
    const row = certificate(me, sertifikatId)
    if (row.isClaim) throw new Refusal(422, 'Sertifikat sudah ditambahkan')
    row.isClaim = true
  })
  back.on('GET', 'sfh/riwayat-rekap-sfh', ({ me, query }) => {
    // A non-empty `isClaim` in the query leaves only claimed certificates. Dates are compared as
    // text, the newest first, and `filter` has already made a new array, so sorting does not
    // reorder the table.
    const own = sertifikat(world)
      .rows.filter(
        ({ member, kursus, isClaim }) =>
          member === me.member && has(kursus.nama, query.search) && (isClaim || !query.isClaim),
      )
      .sort((one, other) => other.tanggal.localeCompare(one.tanggal))
    // `total` counts all matches, not just those on the page that is sent.
    return new Envelope({
      meta: { message: 'Berhasil' },
      data: pageOf(own, query).map(showSertifikat),
      page: { total: own.length },
    })
  })

  /** Courses other than the first have those participants alone who have passed them here. */
  const rekapOf = (one: Kursus) => {
    if (one === kursus[0]) return peserta(world).rows
    // The member's fields come first, so that `id` ends up as the certificate's while `nama`,
    // `nta` and `body` remain for the search and the region filter.
    return sertifikat(world)
      .rows.filter((row) => row.kursus === one)
      .map(({ id, code, member, tanggal }) => ({
        ...member,
        id,
        member,
        tanggal,
        sertifikat: code,
        masukan: masukan.get(`${one.id}/${member.id}`) ?? '-',
      }))
  }
  back.on(
    'GET',
    'sfh/rekap-sfh/:id',
    ({ me, params, query }) => {
      if (!me.roles.some(({ name }) => /admin/i.test(name))) throw new Refusal(403, 'Anda tidak memiliki akses')
      // Filters that are left out or empty are dropped here; one that names an unknown region goes
      // through `found` below.
      const asked = [query.kwarda_id, query.kwarcab_id, query.kwarran_id, query.sekolah_id].filter((id) => !!id)
      const bodies = asked.map((id) => found(world.regionOf(id)))
      // A kwarda may look at others, nobody below it.
      if (!me.isAdmin && me.member && me.member.body.level !== 'kwarda') bodies.push(me.member.body)
      // A row must lie within every region collected, so the asker's own unit narrows whatever the
      // query asks for. With no regions at all, `every` is true and the search alone decides.
      const rows = rekapOf(kursusOf(params.id)).filter(
        ({ nama, nta, body }) =>
          (has(nama, query.search) || has(nta, query.search)) && bodies.every((upper) => world.isWithin(body, upper)),
      )
      // `above` leaves out the unit itself, so a member who sits directly in a Kwarcab or higher
      // gets the name of the own unit as `kwartir`.
      return pageOf(rows, query).map(({ id, nama, foto, nta, body, sertifikat: code, tanggal, masukan }) => ({
        id,
        nama,
        foto,
        nta,
        kwartir: above(body).find(({ name }) => name.startsWith('Kwarcab'))?.name ?? body.name,
        sertifikat_url: code ? documentOf(code) : '-',
        created_at: tanggal,
        masukan,
      }))
    },
    'get-items-sku',
  )
}
