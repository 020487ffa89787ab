/*
 * Registers GET routes under tms/pelatihan that answer from the trainings held in world, reshaped
 * into another set of field names. A request id leads to a training directly through trainingAt,
 * or through one of its sessions, assignments or exams by way of itemAt. Both paths end in follow,
 * which admits the training's pengurus and its participants; routes meant for pengurus alone put
 * ran on top. The helpers ending in Of then shape the data, and listed pages it into an Envelope.
 * Last, a callback added to world.earlier supplies older notices for one account.
 */
import { type BackEnd, Envelope, found, pageOf, Refusal } from './core'
import { evaluasi, nilaiIsian, nilaiPg, type Pelatihan, type Peserta, pelatihan, type Sesi } from './data/pelatihan'
import type { Row } from './table'
import type { Account } from './world'

type Query = Record<string, string>
type Item = { training: Row<Pelatihan>; sesi: Sesi }

const HOUR = 3_600_000

/** The same trainings in the words of the earlier endpoints, to which older notices lead. Each has a single subject. */
export function diklatLama(back: BackEnd) {
  const { world } = back
  const all = () => pelatihan(world)
  const runs = ({ uid }: Account, { pengurus }: Pelatihan) => pengurus.includes(uid)
  // Matches on the member's id, not on the registration id that a Peserta also carries. An account
  // without a member passes undefined, which Number turns into NaN, and NaN equals nothing, so no
  // place is found.
  const placeOf = (id: unknown, { peserta }: Pelatihan) => peserta.find(({ member }) => member.id === Number(id))

  const follow = (me: Account, training: Row<Pelatihan>) => {
    if (!runs(me, training) && !placeOf(me.member?.id, training)) throw new Refusal(403, 'Anda tidak memiliki akses')
    return training
  }
  const trainingAt = (me: Account, id: unknown) => follow(me, all().find(id))
  // Searches the sessions of all trainings, so the caller needs no training id. The predicate runs
  // twice, first to choose the training and then to pick the session inside it; the cast holds
  // because some has already matched. A missing item is settled by found before follow checks
  // access.
  const itemAt = (me: Account, isMeant: (sesi: Sesi) => boolean): Item => {
    const training = found(all().rows.find(({ sesi }) => sesi.some(isMeant)))
    return { training: follow(me, training), sesi: training.sesi.find(isMeant) as Sesi }
  }
  const sesiAt = (me: Account, id: unknown) => itemAt(me, (sesi) => sesi.id === Number(id))
  // A session without a tugas gives undefined here, which no result of Number equals, not even
  // NaN, so a malformed id cannot select it. The ujian lookup relies on the same thing.
  const tugasAt = (me: Account, id: unknown) => itemAt(me, ({ tugas }) => tugas?.id === Number(id))
  const ujianAt = (me: Account, id: unknown) => itemAt(me, ({ ujian }) => ujian?.id === Number(id))
  // Expects an item that has already passed follow and narrows access further: a participant gets
  // through follow but is refused here.
  const ran = (me: Account, item: Item) => {
    if (!runs(me, item.training)) throw new Refusal(403, 'Anda tidak memiliki akses')
    return item
  }

  // The total counts the rows before paging, while show runs only on the page that pageOf cuts
  // out.
  const listed = <T>(rows: T[], query: Query, show: (row: T) => object) =>
    new Envelope({
      meta: { status: 'success', message: 'Berhasil' },
      data: pageOf(rows, query).map(show),
      page: { total: rows.length },
    })
  // The materi borrows the training's own id, which is why the list routes can hand materiId
  // straight to trainingAt.
  const materiOf = ({ id }: Row<Pelatihan>) => ({ id, pelatihan_id: id, nama: 'Materi Inti' })
  // Ids are positions counted from 1, so two files get 1 and 2. They are unique only within one
  // list.
  const images = (files: string[]) => files.map((image, index) => ({ id: index + 1, image, keterangan: '' }))
  // Seconds are appended as text, so a jam_mulai of '08:30' goes out as '08:30:00'.
  const rowOf = (sesi: Sesi) => ({
    id: sesi.id,
    judul: sesi.nama,
    tipe_pelatihan: sesi.jenis_sesi,
    ruang_pelatihan: sesi.ruang,
    catatan_pelatihan: sesi.catatan,
    waktu_mulai: `${sesi.jam_mulai}:00`,
    waktu_selesai: `${sesi.jam_selesai}:00`,
    status: sesi.status,
    tanggal: sesi.tanggal,
    images: images(sesi.lampiran),
  })
  // Passes a missing tugas through, which lets the list route drop that session with ?? [] inside
  // flatMap. ujianOf works the same way.
  const tugasOf = ({ tugas, catatan }: Sesi) =>
    tugas && {
      id: tugas.id,
      judul: tugas.judul,
      waktu_berakhir: `${tugas.jam_selesai}:00`,
      tanggal_berakhir: tugas.tanggal,
      catatan,
    }
  const ujianOf = ({ ujian, catatan }: Sesi) =>
    ujian && {
      id: ujian.id,
      judul: ujian.judul,
      waktu_mulai: `${ujian.jam_mulai}:00`,
      waktu_berakhir: `${ujian.jam_selesai}:00`,
      tanggal: ujian.tanggal,
      durasi: ujian.durasi,
      tipe_durasi: 'Menit',
      catatan,
    }
  const personOf = ({ id, member }: Peserta) => ({
    id,
    anggota_id: member.id,
    nama: member.nama,
    nta: member.nta,
    foto: member.foto,
    anggota: { profilePic: member.foto },
  })

  back.on('GET', 'tms/pelatihan/sesi/list', ({ me, query }) =>
    listed(trainingAt(me, query.pelatihanId).sesi, query, rowOf),
  )
  back.on('GET', 'tms/pelatihan/sesi/total-kehadiran/:id', ({ me, params }) => {
    const training = trainingAt(me, params.id)
    const own = placeOf(me.member?.id, training)
    // A pengurus who is not a participant has no place, so the count is 0. A participant present
    // at 3 of 5 sessions gets 3 and 5.
    const came = training.sesi.filter(({ hadir }) => own && hadir.has(own))
    return { total_kehadiran: came.length, total_sesi: training.sesi.length }
  })
  back.on('GET', 'tms/pelatihan/sesi/:id', ({ me, params }) => {
    const { training, sesi } = sesiAt(me, params.id)
    return { ...rowOf(sesi), materi: materiOf(training) }
  })

  back.on('GET', 'tms/pelatihan/tugas/list', ({ me, query }) =>
    listed(
      trainingAt(me, query.materiId).sesi.flatMap((sesi) => tugasOf(sesi) ?? []),
      query,
      (row) => row,
    ),
  )
  back.on('GET', 'tms/pelatihan/tugas/:id', ({ me, params }) => {
    const { training, sesi } = tugasAt(me, params.id)
    return {
      ...tugasOf(sesi),
      materi: materiOf(training),
      images: [],
      pengumpulan: [...sesi.pengumpulan].map(([one, { id, lampiran }]) => ({
        id,
        anggota_id: one.member.id,
        anggota: personOf(one),
        images: images(lampiran),
      })),
    }
  })
  // Spreading the Map gives pairs of participant and submission. The id written after personOf
  // replaces the registration id, so anggota.id is the member's id here, unlike in the assignment
  // detail.
  back.on('GET', 'tms/pelatihan/pengumpulan/list', ({ me, query }) =>
    listed([...ran(me, tugasAt(me, query.tugasId)).sesi.pengumpulan], query, ([one, { id, lampiran, nilai, at }]) => ({
      id,
      anggota_id: one.member.id,
      nilai_tugas: nilai,
      created_at: new Date(at).toISOString(),
      images: images(lampiran),
      anggota: { ...personOf(one), id: one.member.id },
    })),
  )
  back.on('GET', 'tms/pelatihan/pengumpulan/get-detail-peserta/:anggota/:pelatihan', ({ me, params }) => {
    const one = placeOf(params.anggota, trainingAt(me, params.pelatihan))
    return one && personOf(one)
  })

  back.on('GET', 'tms/pelatihan/ujian/list', ({ me, query }) =>
    listed(
      trainingAt(me, query.materiId).sesi.flatMap((sesi) => ujianOf(sesi) ?? []),
      query,
      (row) => row,
    ),
  )
  // The keys of jawaban are the participants who have answers stored, so nobody else is listed.
  back.on('GET', 'tms/pelatihan/ujian/list/peserta-selesai-ujian/:id', ({ me, params, query }) =>
    listed([...ran(me, ujianAt(me, params.id)).sesi.jawaban.keys()], query, personOf),
  )
  // Takes a registration id, not a member id. A participant may read only their own place,
  // compared by member object, and an unknown registration refuses them too. For a pengurus an
  // unknown registration leaves one and jawaban undefined, which callers must handle.
  const given = (me: Account, ujianId: unknown, registrationId: unknown) => {
    const { training, sesi } = ujianAt(me, ujianId)
    const one = training.peserta.find(({ id }) => id === Number(registrationId))
    if (!runs(me, training) && one?.member !== me.member) throw new Refusal(403, 'Anda tidak memiliki akses')
    return { one, ujian: found(sesi.ujian), jawaban: one && sesi.jawaban.get(one) }
  }
  back.on('GET', 'tms/pelatihan/ujian/detail/rekap', ({ me, query }) => {
    const { ujian, jawaban } = given(me, query.ujianId, query.anggotaId)
    if (!jawaban) return []
    // An unanswered question has no entry in jawaban.pg, so find matches nothing and pilihan stays
    // undefined.
    const choices = ujian.pg.map((soal) => ({
      pertanyaan: { id: soal.id, nama: soal.soal },
      pilihan: soal.pilihan
        .map(({ id, text }) => ({ id, nama: text }))
        .find(({ id }) => id === jawaban.pg.get(soal.id)),
      nilai: nilaiPg(jawaban, soal),
    }))
    // Essay ids are shifted by 100 so that essay 2 becomes 102 and stays apart from choice
    // questions with low ids. Answers and marks are still looked up by the unshifted id.
    const essays = ujian.isian.map(({ id, soal }) => ({
      pertanyaan: { id: 100 + id, nama: soal },
      jawaban_isian: jawaban.isian.get(id),
      nilai: nilaiIsian(jawaban, id),
    }))
    return listed([...choices, ...essays], query, (row) => ({ id: (row as (typeof choices)[0]).pertanyaan.id, ...row }))
  })
  // Both the anggota parameter and the returned anggota_id are registration ids here, whereas
  // personOf puts the member's id under that name. Without answers the result is undefined.
  back.on('GET', 'tms/pelatihan/ujian/riwayat-ujian-anggota/:anggota/:ujian', ({ me, params }) => {
    const { one, ujian, jawaban } = given(me, params.ujian, params.anggota)
    return jawaban && { id: 1, anggota_id: one?.id, ujian_id: ujian.id, status: 1 }
  })
  back.on('GET', 'tms/pelatihan/ujian/:id', ({ me, params }) => {
    const { training, sesi } = ujianAt(me, params.id)
    const { pg, isian, is_view_hasil } = found(sesi.ujian)
    // Uses the same shift of 100 as the rekap route; the two must change together, or question ids
    // will no longer match between them.
    const questions = [...pg, ...isian.map((soal) => ({ ...soal, id: 100 + soal.id }))]
    return {
      ...ujianOf(sesi),
      materi: materiOf(training),
      is_publish_nilai: is_view_hasil ? 1 : 0,
      pertanyaan: questions.map(({ id, soal }) => ({ id, nama: soal })),
    }
  })

  back.on('GET', 'tms/pelatihan/penilaian-evaluasi/list', ({ me, query }) => {
    const item = sesiAt(me, query.sesiId)
    const { anggotaId } = query
    if (!anggotaId) ran(me, item)
    // The anggotaId is compared with the registration id of the participant who gave the marks.
    const rated = [...item.sesi.hasilEvaluasi].filter(([{ id }]) => !anggotaId || id === Number(anggotaId))
    return listed(rated, query, ([one, marks]) => ({
      ...personOf(one),
      criterias: evaluasi.map(({ id, text }) => {
        // A criterion without a mark still appears, with nilai undefined and the text 'null', not
        // the null value, as catatan.
        const { skor, masukan = 'null' } = marks.get(id) ?? {}
        return { id, nilai: skor, catatan: masukan, evaluasi: { id, kriteria: text } }
      }),
    }))
  })
  back.on('GET', 'tms/pelatihan/list-anggota-pelatihan/:id', ({ me, query }) => {
    // The session is chosen by id_pertemuan from the query, and its hadir set decides is_absensi
    // for each participant of the training.
    const { training, sesi } = ran(me, sesiAt(me, query.id_pertemuan))
    return listed(training.peserta, query, (one) => ({
      ...personOf(one),
      is_absensi: sesi.hadir.has(one) ? { id: one.id, status: 1 } : null,
    }))
  })
  // The digit pattern keeps this route from matching words in the same position.
  back.on('GET', 'tms/pelatihan/:id{\\d+}', ({ me, params }) => {
    const { id, nama, lokasi, tanggal_mulai, tanggal_selesai, pengurus } = trainingAt(me, params.id)
    // The body comes from the last pengurus in the list, so the order of pengurus matters. Without
    // an account, member or body there, id_kwartir is undefined.
    const body = world.accountOf(pengurus.at(-1))?.member?.body
    const deskripsi = `Di ${lokasi}`
    return {
      id,
      nama_pelatihan: nama,
      deskripsi,
      tanggal_mulai,
      tanggal_akhir: tanggal_selesai,
      id_kwartir: body?.sekolahId,
    }
  })

  // What was told before these endpoints had followers.
  world.earlier.push((account) => {
    // Takes the first training in which the account is a participant, and below only that
    // training's first session.
    const training = all().rows.find((one) => placeOf(account.member?.id, one))
    const [sesi] = training?.sesi ?? []
    const { tugas, ujian } = sesi ?? {}
    if (account.uid !== 'budi' || !training || !sesi) return []
    // The index is fixed before absent items are dropped, so SESI, TUGAS and UJIAN are dated 50,
    // 51 and 52 hours before startedAt even when one is missing. The sender is the first pengurus
    // with an account, or nobody.
    return Object.entries({ SESI: { id: sesi.id, judul: sesi.nama }, TUGAS: tugas, UJIAN: ujian }).flatMap(
      ([kind, item], index) =>
        item
          ? {
              kind: `NOTIFICATION_TMS_${kind}`,
              key: `${item.id}`,
              model: () => ({ judul: item.judul }),
              from: training.pengurus.flatMap((uid) => world.accountOf(uid) ?? []).slice(0, 1),
              at: world.startedAt - (50 + index) * HOUR,
              isNew: false,
            }
          : [],
    )
  })
}
