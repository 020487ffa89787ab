/*
 * Takes proposals for awards from the form to the final minutes. A headquarters begins the period,
 * somebody proposes a person, and the councils then judge the proposal one after another from the
 * lowest up. Each council leaves a verdict and later its minutes on the row, under its own name,
 * and the minutes are what brings the row before the next council. Statuses, lists and counts are
 * not stored but worked out from those two records at each request. Nearly all handlers for office
 * holders first go through `asked` or `seenBy`, which settle the body that the request may
 * concern.
 */
import { type BackEnd, Envelope, found, isTrue, pageOf, Refusal } from './core'
import {
  awards,
  begunIn,
  type Council,
  councils,
  firstCouncil,
  hasBegun,
  jenisTkk,
  levelNames,
  links,
  type Pengajuan,
  pengajuan,
  periods,
  running,
  tingkatTkk,
} from './data/zemka'
import { pdf } from './pictures/pdf'
import { xlsx } from './pictures/xlsx'
import { timeText } from './shapes'
import type { Row } from './table'
import type { Account, Region } from './world'

type Proposal = Row<Pengajuan>
type Values = Record<string, string>
// biome-ignore lint/suspicious/noExplicitAny: the entries of a proposal have keys of their own in each list
type Entry = Record<string, any>

/**
 * These roles act for the whole movement: `bodyOf` gives them the top body, whatever body their
 * member belongs to. The roles in `offices` admit a person too, but only for the body of that
 * member.
 */
const national = /^Admin (Dolvek|Aplikasi)$/
const offices =
  /^(Admin Kwartir (Daerah|Cabang|Ranting)|(Admin|PIC) ZEMKA|Ka Dewan Kehormatan (Dolvek|Kwarda|Kwarcab))$/

/**
 * Narrows a level to a council. Levels that have none give undefined, which callers have to
 * handle.
 */
const councilOf = (level: string) => councils.find((council) => council === level)
/**
 * The councils are ordered from the lowest up, so the last word found is that of the highest
 * council that has judged. If one approved and the next rejected, the status is `rejected`.
 * Councils without a verdict drop out through the empty list.
 */
const statusOf = ({ verdicts }: Proposal) =>
  councils.flatMap((council) => verdicts[council]?.word ?? []).at(-1) ?? 'pengajuan_dibuat'
const moment = (at?: number) => (at ? timeText(at) : null)
const document = (title: string, lines: string[]) =>
  new Response(pdf(title, lines), { headers: { 'Content-Type': 'application/pdf' } })
const sheet = (rows: string[][]) =>
  new Response(xlsx(rows), {
    headers: { 'Content-Type': 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet' },
  })

/** The award period, and the proposals of each headquarters. */
export function zemka(back: BackEnd) {
  const { world } = back
  const { dolvek } = world.bodies

  const isNational = ({ roles }: Account) => roles.some(({ name }) => national.test(name))
  const isAdmin = (me: Account) => isNational(me) || me.roles.some(({ name }) => offices.test(name))
  const bodyOf = (me: Account) => (isNational(me) ? dolvek : found(me.member?.body))
  const admit = (me: Account) => {
    if (!isAdmin(me)) throw new Refusal(403, 'Anda tidak memiliki akses')
  }
  /** The body that a request is about: that of the person, or one below. */
  const asked = (me: Account, sekolahId?: string) => {
    // Comes first, so that people without an office are refused before anything is looked up.
    admit(me)
    const body = found(world.regionOf(sekolahId))
    if (!world.isWithin(body, bodyOf(me))) throw new Refusal(403, 'Anda tidak memiliki akses')
    return body
  }
  // Joins period and body into one id, and `periodOf` takes the period back out: period `p1` and
  // body 20 give `p1_20`, which gives `p1` again. A bare period id comes back unchanged. Period
  // ids must hold no underscore, or they would be cut short.
  const recordId = (periode: string, { id }: Region) => `${periode}/${id}`.replace('/', '_')
  const periodOf = (id = '') => id.split('_')[0]

  back.on('GET', 'zemka/detail-active-pelaksanaan', ({ me }) => {
    // There is no `admit` here, so members without an office can also learn whether their body has
    // begun.
    const body = bodyOf(me)
    return {
      master_pelaksanaan_id: running.id,
      master_kwartir_pelaksanaan_id: recordId(running.id, body),
      name: running.tahun,
      is_active: hasBegun(world, body),
    }
  })
  back.on('GET', 'zemka/list', () => periods)
  back.on('PUT', 'zemka/:id/actived-kwartir', ({ me, params }) => {
    admit(me)
    const body = bodyOf(me)
    // People can begin the period for their own body only, and just the running one.
    if (params.id !== recordId(running.id, body)) throw new Refusal(404, 'Data tidak ditemukan')
    // The period begins from the top down. The highest body has no parent and can therefore go
    // first.
    if (body.parent && !hasBegun(world, body.parent)) throw new Refusal(422, 'Kwartir di atas Anda belum memulai')
    begunIn(world).add(body)
    return true
  })
  back.on('GET', 'zemka/detail-status-kwartir/:periode', ({ params, query }) => {
    const body = world.regionOf(query.sekolah_id)
    // A body that is unknown or has not begun gives an empty object instead of a refusal.
    return body && hasBegun(world, body) ? { uuid: recordId(params.periode ?? '', body) } : {}
  })

  back.on('GET', 'zemka/references/penghargaan', ({ query }) =>
    awards.filter(({ jenis }) => !query.id_jenis_anggota || jenis === Number(query.id_jenis_anggota)).map(awardOf),
  )
  back.on('GET', 'zemka/references/tingkatan-tkk', () => tingkatTkk)
  back.on('GET', 'zemka/references/jenis-tkk', ({ query }) => jenisTkk(Number(query.tingkat_id)))

  // Search and award are optional, but the period always counts, so callers have to pass
  // `zemka_id`. It may be a bare period or a whole record id.
  const narrowed = (rows: Proposal[], { search = '', zemka_id, penghargaan_id }: Values) =>
    rows.filter(
      ({ nama, nta, periode, award }) =>
        `${nama} ${nta}`.toLowerCase().includes(search.toLowerCase()) &&
        periode === periodOf(zemka_id) &&
        (!penghargaan_id || award.id === Number(penghargaan_id)),
    )
  // Finds what this very body has sent in, not what the bodies below it have sent. `decidedBy` is
  // the counterpart for those who judge.
  const madeBy = (body: Region) => pengajuan(world).rows.filter(({ from }) => from === body)
  back.on('GET', 'zemka/pengajuan', ({ me, query }) => {
    const rows = narrowed(madeBy(asked(me, query.sekolah_id)), query)
    return pageOf(
      rows.filter((row) => !query.status || statusOf(row) === query.status),
      query,
    ).map(rowOf)
  })

  /** A council gets what is proposed at its level, and what the one below has passed on with its minutes. */
  const isBefore = (council: Council, { body, award, minutes }: Proposal) => {
    // The place in `councils` stands for rank. If `award.by` has place 1, the council at place 1
    // gets the row once place 0 has written its minutes, and the council at place 2 does not get
    // it from below.
    const place = councils.indexOf(council)
    const below = councils[place - 1]
    // The council at which a proposal starts needs no minutes from anybody. This has to come
    // before the test below, which always fails for the lowest council.
    if (firstCouncil(body) === council) return true
    return !!below && !!minutes[below] && councils.indexOf(award.by) >= place
  }
  const decidedBy = (body: Region) => {
    const council = councilOf(body.level)
    // A body whose level has no council judges nothing, so its list is empty.
    if (!council) return []
    return pengajuan(world).rows.filter((row) => world.isWithin(row.body, body) && isBefore(council, row))
  }
  // The word of one council, unlike `statusOf`. A row that the council below has approved still
  // counts as `pengajuan_dibuat` here until this council has judged it.
  const verdictOf = (council: Council | undefined, { verdicts }: Proposal) =>
    (council && verdicts[council]?.word) ?? 'pengajuan_dibuat'
  // Counts by the verdict of the given council. Without a council each row counts as not yet
  // judged.
  const summaryOf = (rows: Proposal[], council: Council | undefined) => {
    const count = (word: string) => rows.filter((row) => verdictOf(council, row) === word).length
    return {
      total: rows.length,
      total_approved: count('approved'),
      total_rejected: count('rejected'),
      total_pertimbangan: count('need_pertimbangan'),
      total_belum_diapprove: count('pengajuan_dibuat'),
    }
  }
  const enveloped = (data: unknown, page: object) =>
    new Envelope({ meta: { status: 'success', message: 'Berhasil' }, data, page })
  back.on('GET', 'zemka/persetujuan', ({ me, query }) => {
    const body = asked(me, query.sekolah_id)
    const council = councilOf(body.level)
    const rows = narrowed(decidedBy(body), query).filter(
      (row) => !query.status || verdictOf(council, row) === query.status,
    )
    // Only the rows are cut to a page. The summary covers everything that passed the filters, so
    // it stays the same from page to page.
    return enveloped(pageOf(rows, query).map(rowOf), summaryOf(rows, council))
  })
  back.on('GET', 'zemka/list-kwartir', ({ me, query }) => {
    const upper = asked(me, query.sekolah_id)
    // The search is for the name of a headquarters here. It is taken out because `narrowed` would
    // look for it among the names of the people proposed.
    const { search = '', ...rest } = query
    const all = narrowed(pengajuan(world).rows, rest).filter((row) => !query.status || statusOf(row) === query.status)
    const bodies = world.bodies
      .below(upper)
      .filter(({ name }) => name.toLowerCase().includes(search.toLowerCase()))
      .map((body) => ({ body, rows: all.filter((row) => world.isWithin(row.body, body)) }))
      .sort((one, other) => other.rows.length - one.rows.length)
    const data = pageOf(bodies, query).map(({ body, rows }) => {
      // Each body is counted by the verdicts of its own council, while the summary further down
      // goes by the council of `upper`.
      const { total, total_approved, total_rejected, total_belum_diapprove } = summaryOf(rows, councilOf(body.level))
      return {
        id: recordId(running.id, body),
        kwartir: { id: body.sekolahId, nama: body.name },
        total_pengajuan: total,
        total_setujui: total_approved,
        total_ditolak: total_rejected,
        total_belum_dicek: total_belum_diapprove,
      }
    })
    const within = bodies.flatMap(({ rows }) => rows)
    // `total` stands after the spread to replace the number of proposals by the number of bodies,
    // since bodies are what this list pages through.
    return enveloped(data, { ...summaryOf(within, councilOf(upper.level)), total: bodies.length })
  })

  const listed = (rows: Proposal[]) =>
    sheet([
      ['Nama', 'NTA', 'Penghargaan', 'Kwartir', 'Status'],
      ...rows.map((row) => [row.nama, row.nta, row.award.nama, row.body.name, statusOf(row)]),
    ])
  // Passes on nothing but the period, so the sheet holds all rows of the body, without regard to
  // search, status or page.
  back.on('GET', 'zemka/pengajuan-excel', ({ me, query: { sekolah_id, zemka_id = '' } }) =>
    listed(narrowed(madeBy(asked(me, sekolah_id)), { zemka_id })),
  )
  back.on('GET', 'zemka/persetujuan-excel', ({ me, query: { sekolah_id, zemka_id = '' } }) =>
    listed(narrowed(decidedBy(asked(me, sekolah_id)), { zemka_id })),
  )

  back.on('GET', 'zemka/list-link-formulir', ({ me, query }) => {
    const body = asked(me, query.sekolah_id)
    const rows = links(world).rows.filter(
      ({ from, periode, nama }) =>
        from === body &&
        periode === periodOf(query.zemka_id) &&
        nama.toLowerCase().includes((query.search ?? '').toLowerCase()),
    )
    return pageOf(rows, query).map(({ id, nama, nomor, from, at }) => ({
      id,
      nama,
      no_whatsapp: nomor,
      created_at: moment(at),
      sekolah: { id: from.sekolahId, name: from.name },
    }))
  })
  back.on('POST', 'zemka/pengajuan/sent-link', ({ me, body }) => {
    const from = asked(me, body.sekolah_id)
    // The entry appears in `list-link-formulir` for the same body and period.
    links(world).add({ nama: body.nama, nomor: body.no_whatsapp, periode: body.master_zemka_id, from, at: Date.now() })
    return true
  })

  // The number of a member stands in the header, in place of a session.
  back.app.get('/api/general/formulir/get-anggota-detail', (c) => {
    const [, code = ''] = /^Basic (.+)$/.exec(c.req.header('Authorization') ?? '') ?? []
    // The decoded text has the form `nta:rest`, and the part before the first colon is the number.
    // Without a header it is empty, no member matches and the answer is 404.
    const [nta] = atob(code).split(':')
    const member = world.members.find((one) => one.nta === nta)
    if (!member) return c.json({ meta: { message: 'Anggota tidak ditemukan' } }, 404)
    // The register does not know everything of everybody.
    const isKnown = world.accountOfMember(member.id)?.uid !== 'pengikut'
    const data = {
      id: member.id,
      jenis_anggota: member.jenisAnggota.toLowerCase(),
      nama_lengkap: member.nama,
      jenis_kelamin: member.jenisKelamin === 'Perempuan' ? 'putri' : 'putra',
      nta,
      agama: member.agama,
      kwartir: { id: member.body.sekolahId, name: member.body.name },
      no_telp: member.noHp,
      tempat_lahir: member.tempatLahir,
      tanggal_lahir: member.tanggalLahir,
      ...(isKnown && {
        alamat: member.alamat,
        golongan: { id: member.golId, name: member.golVantrel },
        golongan_darah: member.golDarah,
      }),
    }
    return c.json({ meta: { status: 'success', message: 'Berhasil' }, data })
  })

  back.on('GET', 'zemka/pengajuan/detail/by-anggota-id', ({ me }) => {
    const row = found(
      pengajuan(world).rows.find(({ member, periode }) => member && member === me.member && periode === running.id),
    )
    return rowOf(row)
  })
  back.on('POST', 'zemka/pengajuan/create', ({ me, body }) => {
    const member = world.members.find(({ id }) => id === body.anggota_id)
    // Everybody may propose themselves. To propose somebody else, or a person not in the register,
    // takes an office.
    const isOwn = !!member && member === me.member
    if (!isOwn) admit(me)
    const award = awards.find(({ id }) => id === body.penghargaan_id)
    // The ids go from the unit upwards, so the first one filled in is the lowest body. With none
    // of them the proposal belongs to the top body.
    const lowest = [body.gudep_id, body.kwarran_id, body.kwarcab_id, body.kwarda_id].find(Boolean)
    if (!award || !body.nama || !body.nta || !body.master_kwartir_id) {
      throw new Refusal(422, 'Data pengajuan belum lengkap')
    }
    // The form sends a dash where no file was chosen.
    if (award.isFile && body.lampiran === '-') throw new Refusal(422, `Sertifikat ${award.nama} wajib diisi`)
    pengajuan(world).add({
      periode: body.master_id,
      member,
      nama: body.nama,
      nta: body.nta,
      award,
      from: found(world.regionOf(body.pangkalan_id)),
      body: lowest ? found(world.regionOf(lowest)) : dolvek,
      at: Date.now(),
      verdicts: {},
      minutes: {},
      isFinished: false,
      detail: detailOf(body),
    })
    return true
  })

  /** What the form has sent, under the names that the record has. */
  const detailOf = (body: Entry) => {
    // A missing file becomes a dash as well, so that the record has the same mark for both cases.
    const keep = (file?: string) => (file && file !== '-' ? back.keepData(file) : '-')
    // Numbers the entries from 1 in the order sent. The form must send each list, if need be an
    // empty one, because a missing list cannot be mapped.
    const entries = (key: string, shape: (entry: Entry) => Entry) =>
      (body[key] as Entry[]).map((entry, index) => ({ id: index + 1, ...shape(entry) }))
    const isYoung = awards.find(({ id }) => id === body.penghargaan_id)?.jenis === 1
    // The fields as sent come first, so that the reshaped ones below replace those of the same
    // name. The names of religion and blood group are looked up from a member who has the same id.
    return {
      ...body,
      lampiran: keep(body.lampiran),
      file_pendukung: keep(body.file_pendukung),
      agama: {
        id: body.agama_id,
        name: found(world.members.find(({ agama }) => agama.id === body.agama_id)).agama.name,
      },
      golongan_darah: {
        id: body.gol_darah_id,
        name: found(world.members.find(({ golDarah }) => golDarah.id === body.gol_darah_id)).golDarah.name,
      },
      kewarganegaraan: body.bangsa,
      jabatan_dalam: body.jabatan,
      jabatan_luar: body.jabatan_diluar,
      nama_pasanagan: body.nama_pasangan,
      uraian_perbuatan: body.uraian,
      [isYoung ? 'uraian_syarat' : 'syarat_terakhir']: body.deskripsi_syarat,
      pendidikans: entries('riwayat_pendidikans', (entry) => ({
        pendidikan: { id: entry.pendidikan_id, name: entry.pendidikan_name },
        nama_sekolah: entry.nama_sekolah,
        tahun_masuk: entry.tahun_mulai,
        tahun_lulus: entry.tahun_selesai,
        izajah: keep(entry.ijazah),
      })),
      kevantrelans: entries('riwayat_kevantrelans', (entry) => ({
        kursus: entry.nama_kegiatan,
        sebagai: entry.sebagai,
        tanggal_terima: entry.tanggal,
        link_bukti: keep(entry.bukti),
      })),
      jabatans: entries('riwayat_jabatans', ({ nama_jabatan, sk, tahun_mulai, tahun_selesai, tempat }) => ({
        jabatan: nama_jabatan,
        tahun_mulai,
        tahun_selesai,
        tempat,
        sk: keep(sk),
      })),
      penghargaans: entries('riwayat_penghargaans', (entry) => ({
        penghargaan: { id: entry.penghargaan_id, name: entry.penghargaan_name },
        nomor_sk: entry.no_sk,
        tanggal_terima: entry.tanggal_terima,
        link_bukti: keep(entry.bukti),
      })),
      kursus: entries('riwayat_kursus', ({ nama_kursus, sebagai, tanggal, bukti }) => ({
        nama_kursus,
        sebagai,
        tanggal,
        bukti: keep(bukti),
      })),
      tku: entries('riwayat_tku', ({ description, tempat, tanggal, bukti }) => ({
        description,
        tempat,
        tanggal,
        bukti: keep(bukti),
      })),
      tkk: entries('riwayat_tkk', (entry) => ({
        jenis: { id: entry.jenis_id, name: entry.jenis_name },
        tingkat: { id: entry.tingkat_id, name: entry.tingkat_name },
        tanggal_terima: entry.tanggal_terima,
        bukti: keep(entry.bukti),
      })),
    }
  }

  const seenBy = (me: Account, id?: string) => {
    admit(me)
    const row = pengajuan(world).find(id)
    // There are two ways in: the proposal belongs to the own body or one below, or the own body
    // has sent it. The second lets a unit follow what it has proposed at a higher level.
    if (!world.isWithin(row.body, bodyOf(me)) && row.from !== bodyOf(me)) {
      throw new Refusal(403, 'Anda tidak memiliki akses')
    }
    return row
  }
  back.on('GET', 'zemka/pengajuan/:id/detail', ({ me, params }) => {
    const row = seenBy(me, params.id)
    const { body, award, detail, verdicts } = row
    const at = (level: Region['level']) => {
      const place = body.level === 'dolvek' ? undefined : world.regionAt(level, body)
      // For a level below the proposal's own, `regionAt` answers with the first body underneath.
      // That one does not contain the proposal, so the test turns it into null: a proposal of a
      // kwarcab has a kwarda, but no kwarran.
      return place && world.isWithin(body, place) ? { id: place.sekolahId, nama: place.name } : null
    }
    // Both are taken out because the detail screen gets the award in its full form and the bodies
    // level by level.
    const { kwartir: _kwartir, penghargaan: _penghargaan, ...common } = rowOf(row)
    // What the form sent goes first, so the values worked out from the row win wherever names are
    // the same.
    return {
      ...detail,
      ...common,
      penghargaan: awardOf(award),
      tingkatan: levelNames[body.level],
      kwarda: at('kwarda'),
      kwarcab: at('kwarcab'),
      kwarran: at('kwarran'),
      gudep: at('pangkalan'),
      catatans: councils.flatMap((council, index) => {
        // The id comes from the council's place, so a note keeps its id when another council adds
        // one. If only the second council has judged, its note has id 2.
        const verdict = verdicts[council]
        if (!verdict) return []
        return [
          {
            id: index + 1,
            catatan: verdict.note,
            create_by: { id: verdict.by.member?.id, nama: verdict.by.displayName },
          },
        ]
      }),
      ...Object.fromEntries(
        councils.map((council) => {
          const { word, by } = verdicts[council] ?? {}
          // Names the body for which the approving person acts. Any other verdict, or none, gives
          // null.
          const place = word === 'approved' && by ? bodyOf(by) : undefined
          return [`${council}_verified`, place ? { id: place.sekolahId, nama: place.name } : null]
        }),
      ),
    }
  })
  back.on('GET', 'zemka/generate', ({ me, query }) => {
    const { nama, nta, award } = seenBy(me, query.id)
    return document('Usulan Tanda Penghargaan', [nama, nta, award.nama])
  })

  back.on('PUT', 'zemka/pengajuan/:id/:verdict', ({ me, params, body }) => {
    const row = seenBy(me, params.id)
    const council = councilOf(bodyOf(me).level)
    // `seenBy` also lets in the body that sent the proposal. Judging takes more: a council, and a
    // proposal from within its own area.
    if (!council || !world.isWithin(row.body, bodyOf(me))) throw new Refusal(403, 'Anda tidak memiliki akses')
    const before = row.verdicts[council]
    // A council may judge again only after `need_pertimbangan`. Once the latest verdict is a
    // rejection, no council can add another.
    if ((before && before.word !== 'need_pertimbangan') || statusOf(row) === 'rejected') {
      throw new Refusal(422, 'Pengajuan ini sudah diputuskan')
    }
    // The path writes `need-pertimbangan` with a dash, the record with an underscore. Other words
    // have no entry here and end in `found`.
    const word = found(
      ({ approved: 'approved', rejected: 'rejected', 'need-pertimbangan': 'need_pertimbangan' } as const)[
        params.verdict as 'approved'
      ],
    )
    // Compares the number of requirements only: an award with three needs at least three in the
    // request. The other two verdicts skip this test and may leave the list out.
    if (word === 'approved' && body.syarat_penghargaan.length < row.award.syarat.length) {
      throw new Refusal(422, 'Pastikan semua syarat sudah terpenuhi')
    }
    // Replaces an earlier request for consideration by the same council. The whole account is
    // kept, because the detail screen reads name, member and body from it.
    row.verdicts[council] = { at: Date.now(), word, note: body.catatan, by: me }
    return true
  })

  /** What a council has approved and not yet written minutes about. */
  const minuted = (me: Account, { sekolah_id, zemka_id, is_teruskan }: Values) => {
    // Made into text because an uploaded body may hold the id as a number.
    const body = asked(me, `${sekolah_id}`)
    const council = councilOf(body.level)
    if (!council) return []
    return narrowed(decidedBy(body), { zemka_id: zemka_id ?? '' }).filter((row) => {
      // The dolvek passes nothing on and a kwarcab passes on everything. Any other council passes
      // a row on unless the award is its own to give. One set of minutes covers either the rows
      // passed on or those that end here, as `is_teruskan` asks.
      const isPassedOn = council !== 'dolvek' && (council === 'kwarcab' || row.award.by !== council)
      return verdictOf(council, row) === 'approved' && !row.minutes[council] && isPassedOn === isTrue(is_teruskan)
    })
  }
  back.on('GET', 'zemka/berita-acara', ({ me, query }) =>
    minuted(me, query).map((row) => {
      const { kwartir, penghargaan, status: _status, ...common } = rowOf(row)
      return { ...common, kwartir: kwartir.name, penghargaan: penghargaan.nama }
    }),
  )
  back.on('GET', 'zemka/berita-acara/render-pdf', ({ me, query }) =>
    document(
      'Berita Acara Tanda Penghargaan',
      minuted(me, query).map(({ nama, award }) => `${nama}: ${award.nama}`),
    ),
  )
  back.on('GET', 'zemka/berita-acara-excel', ({ me, query }) => listed(minuted(me, query)))
  back.on('POST', 'zemka/upload-berita-acara', ({ me, body }) => {
    const rows = minuted(me, body)
    // The cast holds for all that follows the next line: without a council `minuted` gives no
    // rows, and the request is refused.
    const council = councilOf(found(world.regionOf(body.sekolah_id)).level) as Council
    if (!rows.length) throw new Refusal(422, 'Tidak ada pengajuan untuk berita acara ini')
    // Kept once, after the check, and shared by all rows of these minutes.
    const file = back.keepData(body.file)
    for (const row of rows) {
      // Takes the row out of `minuted` and, if the award is decided higher up, brings it before
      // the next council through `isBefore`.
      row.minutes[council] = file
      row.isFinished = !body.is_teruskan
    }
    return true
  })
}

/** Some awards come under the older keys. */
const awardOf = ({ id, nama, jenis, syarat, isFile, hasOtherKeys }: Pengajuan['award']) => ({
  id,
  id_jenis_anggota: jenis,
  [hasOtherKeys ? 'nama' : 'name']: nama,
  is_syarat_file: !!isFile,
  [hasOtherKeys ? 'syarat' : 'tm_data_syarat_penghargaan']: syarat,
})

const rowOf = (row: Proposal) => {
  const { id, nama, nta, body, award, at, verdicts, minutes, isFinished } = row
  const approved = (council: Council) => {
    // This `at` is the time of the verdict and hides that of the proposal. A rejection has a time
    // as well, but must not appear as an approval, so it gives null.
    const { word, at } = verdicts[council] ?? {}
    return word === 'approved' ? moment(at) : null
  }
  return {
    id: `${id}`,
    nama,
    nta,
    status: statusOf(row),
    kwartir: { id: body.sekolahId, name: body.name },
    penghargaan: { id: award.id, nama: award.nama },
    created_at: moment(at),
    is_muda: award.jenis === 1,
    is_finished: isFinished,
    ...Object.fromEntries(
      councils.flatMap((council) => [
        [`approved_${council}_at`, approved(council)],
        [`verified_data_${council}_at`, approved(council)],
        [`berita_acara_${council}`, minutes[council] ?? null],
      ]),
    ),
  }
}
