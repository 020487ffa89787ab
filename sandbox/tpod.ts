/*
 * Registers the routes by which an applicant fills in an award application in steps and offices
 * decide on it in the order of `course`. The state lives in the rows of one table per world:
 * `turn` holds the places in `course` whose decision is awaited, `reached` how far the row has
 * come up. Step one makes the row and answers its id, the next four steps each replace one list,
 * and the sixth checks the whole and hands it to place 0. Each approval then moves it on, and a
 * rejection empties `turn`.
 */
import { type BackEnd, filesOf, found, Refusal } from './core'
import { agama, golDarah } from './data/references'
import { regionName } from './data/regions'
import { awards, course, courses, type Tpod, tpodTable } from './data/tpod'
import type { Row } from './table'
import type { Account, Region } from './world'

type Body = Record<string, unknown>
type Application = Row<Tpod>

/** What each step in between lists, and the file that belongs to each entry. */
const lists = {
  second: { step: 2, list: 'riwayat_pendidikan', file: '' },
  third: { step: 3, list: 'riwayat_kevantrelan', file: 'lampiran_kevantrelan' },
  fourth: { step: 4, list: 'riwayat_jabatan', file: 'lampiran_sk_jabatan' },
  fifth: { step: 5, list: 'penghargaan', file: 'lampiran_penghargaan' },
} as const

const needed =
  'jenis_kelamin nama tanggal_lahir tempat_lahir tanggal_lantik negara agama_id gol_darah_id alamat no_whatsapp penghargaan_id provinsi_id kabupaten_id kecamatan_id'.split(
    ' ',
  )
const SHOWN = 5
/**
 * Takes just `data`, so that step one can look up the award before there is a row. A missing id
 * becomes NaN, which matches no award.
 */
const awardOf = ({ data }: Pick<Tpod, 'data'>) => awards.find(({ id }) => id === Number(data.penghargaan_id))
const isYoung = (row: Pick<Tpod, 'data'>) => !!awardOf(row)?.name.includes('Teladan')

/** Applications for awards, and who decides on them. */
export function tpod(back: BackEnd) {
  const { world } = back
  const all = () => tpodTable(world)

  // Role, level and region must all fit: the applicant's kecamatan has to lie within the region of
  // the account's member.
  const holds = ({ roles, member }: Account, { data }: Tpod, { level, role }: (typeof course)[number]) =>
    roles.some(({ name }) => name === role) &&
    member?.body.level === level &&
    world.isWithin(world.regionOf(data.kecamatan_id), member.body)
  // One fitting place in `turn` is enough. An empty `turn` gives false, so drafts, rejected rows
  // and fully approved ones wait for nobody.
  const mayDecide = (account: Account, row: Tpod) =>
    row.turn.some((place) => holds(account, row, course[place] as (typeof course)[number]))
  /** An office sees what has come up to its level, also after it has decided. */
  const reaches = ({ member }: Account, { data, isComplete, reached }: Tpod) => {
    // First place in `course` at the member's level, or -1 for a level that takes no part. With
    // `first` 1, a row that has reached 2 is still seen, one at 0 not yet.
    const first = course.findIndex(({ level }) => level === member?.body.level)
    const body = member?.body as Region
    return (
      isComplete &&
      !!member?.isPengurus &&
      first >= 0 &&
      reached >= first &&
      world.isWithin(world.regionOf(data.kecamatan_id), body)
    )
  }

  const nameIn = (items: { id: number; name: string }[], id: unknown) => items.find((item) => item.id === Number(id))
  // `data` is spread early so that the fields after it win over form fields of the same name. A
  // draft's empty status is answered as null, and so is the position when `turn` is empty.
  const answerOf = (row: Application) => {
    const { id, data, turn, status, piagam, step, isComplete } = row
    const kwarda = world.regionOf(data.provinsi_id)
    const award = awardOf(row)
    return {
      id,
      status_anggota_vantrel: 'admin_vantrel',
      ...data,
      step,
      status_complete: isComplete ? 1 : 0,
      lencana: award && { id: award.id, name: award.name },
      provinsi: kwarda && { id: kwarda.id, name: regionName(kwarda) },
      agama: nameIn(agama, data.agama_id),
      gol_darah: nameIn(golDarah, data.gol_darah_id),
      riwayat_pendidikan: row.riwayat_pendidikan,
      riwayat_kevantrelan: row.riwayat_kevantrelan,
      riwayat_jabatan: row.riwayat_jabatan,
      penghargaan: row.penghargaan,
      status: status || null,
      posisi: turn.map((place) => course[place]?.role).join(' dan ') || null,
      no_piagam: piagam ?? null,
    }
  }

  world.earlier.push((account) =>
    all()
      .rows.filter((row) => mayDecide(account, row))
      .slice(0, SHOWN)
      .map((row) => ({
        kind: 'NOTIFICATION_TPOD_NEED_APPROVE',
        key: `${row.id}`,
        // A function, so the answer is built when it is called and shows the row as it is by then.
        model: () => answerOf(row),
        from: [row.by],
        at: Date.parse(row.history[0]?.at ?? ''),
        isNew: true,
      })),
  )
  /** Tells those whose turn it is now. */
  const ask = (row: Application) => {
    // Reads `turn` through `mayDecide`, so callers must set the new `turn` first. With an empty
    // one nobody is told.
    for (const account of world.accounts.filter((one) => mayDecide(one, row)))
      world.notify(account, 'NOTIFICATION_TPOD_NEED_APPROVE', {
        key: `${row.id}`,
        model: () => answerOf(row),
        from: [row.by],
      })
  }
  // Keeps `status` equal to the newest history entry. Entries go in front, which the numbering in
  // list-riwayat counts on.
  const note = (row: Application, by: Account, status: string) => {
    row.status = status
    row.history.unshift({ status, by, at: new Date().toISOString() })
  }

  back.on('GET', 'tpod/list-penghargaan', () => awards)
  back.on('GET', 'tpod/list-pendidikan-kevantrelan', () => courses)

  back.on('GET', 'tpod/profile-anggota', ({ me, query }) => {
    const text = (query.search ?? '').toLowerCase()
    return all()
      .rows.filter(
        (row) =>
          (query.is_persetujuan === 'true' ? reaches(me, row) : row.by === me) &&
          `${row.data.nama} ${awardOf(row)?.name}`.toLowerCase().includes(text),
      )
      .map(answerOf)
  })
  const seenBy = (me: Account, id: unknown) => {
    const row = all().find(id)
    if (row.by !== me && !reaches(me, row)) throw new Refusal(403, 'Anda tidak memiliki akses')
    return row
  }
  back.on(
    'GET',
    'tpod/profile-anggota/list-riwayat/:id',
    ({ me, params }) => {
      const { id, history } = seenBy(me, params.id)
      // Numbers run down because the newest comes first: three entries get 3, 2, 1. The oldest is
      // 1, so an entry keeps its number when later ones are added.
      return history.map(({ status, by, at }, index) => ({
        id: `${id}-${history.length - index}`,
        anggota_tpod_id: id,
        approval_status_id: history.length - index,
        is_complete: 1,
        created_at: at,
        updated_at: at,
        approval_by: by.member?.id ?? 0,
        status: { id: history.length - index, status },
        user: {
          id: by.member?.id ?? 0,
          nama: by.displayName,
          master_document_no: null,
          kecamatan_id: `${by.member && world.regionAt('kwarran', by.member.body).id}`,
        },
      }))
    },
    'get-detail-tpod',
  )
  back.on('GET', 'tpod/profile-anggota/:id', ({ me, params }) => answerOf(seenBy(me, params.id)), 'get-detail-tpod')

  const ownOf = (me: Account, id: unknown) => {
    const row = all().find(id)
    if (row.by !== me) throw new Refusal(403, 'Anda tidak memiliki akses')
    // Locks a row once the last office has approved it. A rejected row has an empty `turn` too,
    // but its status starts with 'Ditolak', so its applicant can still change it and send it
    // again.
    if (row.isComplete && !row.turn.length && row.status.startsWith('Disetujui'))
      throw new Refusal(422, 'Pengajuan ini sudah disetujui')
    return row
  }
  const fileIn = (value: unknown) => {
    const [file] = filesOf(value)
    return file && back.keep(file)
  }
  const post = (step: string, answer: (me: Account, body: Body) => unknown) =>
    back.on(
      'POST',
      `tpod/profile-anggota/create/step-${step}`,
      ({ me, body }) => answer(me, body),
      'post-pengajuan-tpod',
    )

  post('first', (me, { id, lampiran, ...data }) => {
    // Empty strings count as missing, like absent keys. All the gaps are reported in one refusal.
    const missing = needed.filter((key) => !data[key])
    if (missing.length)
      throw new Refusal(422, 'Data tidak lengkap', [
        Object.fromEntries(missing.map((key) => [key, ['Data ini wajib diisi']])),
      ])
    const file = fileIn(lampiran)
    if (found(awardOf({ data })).syarat_dan_ketentuan && !file) throw new Refusal(422, 'Lampiran tidak boleh kosong')
    // Form values may come as text, while records are compared by number: '3' is kept as 3.
    // `is_mabi` is converted below for another reason: the text '0' would count as true in step
    // six, the number 0 does not.
    const ids = Object.keys(data).filter((key) => key.endsWith('_id'))
    const kept = {
      ...data,
      ...Object.fromEntries(ids.map((key) => [key, Number(data[key])])),
      jenis_kelamin: `${data.jenis_kelamin}`.toLowerCase(),
      is_mabi: Number(data.is_mabi),
      lampiran: file ?? '-',
    }
    if (id) {
      // Merges over the old data, so keys this step does not send, such as `uraian` from step six,
      // survive. Lists, `step` and `turn` stay as they are.
      Object.assign(ownOf(me, id), { data: { ...ownOf(me, id).data, ...kept } })
      return null
    }
    // Made anew on each call, so no two applications share an array.
    const empty = { riwayat_pendidikan: [], riwayat_kevantrelan: [], riwayat_jabatan: [], penghargaan: [] }
    const begun = { by: me, step: 1, isComplete: false, turn: [], reached: 0, status: '', history: [] }
    return { id: all().add({ ...begun, ...empty, data: kept }).id }
  })

  for (const [name, { step, list, file }] of Object.entries(lists))
    post(name, (me, body) => {
      const row = ownOf(me, body.anggota_tpod_id)
      const entries: Body[] = []
      for (const [key, value] of Object.entries(body)) {
        // Turns flat form keys into entries: 'datas[1][file]' sets `file` of entry 1. Other keys
        // leave `place` undefined. Place '0' passes the test below, being a non-empty string.
        const [, place, field = ''] = /^datas\[(\d+)\]\[(\w+)\]$/.exec(key) ?? []
        if (place) entries[Number(place)] = { ...entries[Number(place)], [field]: value }
      }
      // Education has one diploma for all its entries; the other lists need a file in each entry.
      const diploma = file ? undefined : fileIn(body.lampiran_ijazah)
      // Replaces the whole list. A refusal inside the map comes before the assignment, so the row
      // then keeps its old list.
      row[list] = entries.map((entry) => {
        const proof = file ? fileIn(entry[file]) : diploma
        if (!proof) throw new Refusal(422, 'Lampiran tidak boleh kosong')
        return { ...entry, [file || 'lampiran_ijazah']: proof }
      })
      // Going back to step 2 after step 4 leaves `step` at 4.
      row.step = Math.max(row.step, step)
    })

  post('sixth', (me, { anggota_tpod_id, deskripsi_syarat, uraian }) => {
    const row = ownOf(me, anggota_tpod_id)
    // Education and awards are needed by all. Unless `isYoung` holds, positions are needed too,
    // and with them either `riwayat_kevantrelan` or a true `is_mabi`.
    const isWhole =
      row.riwayat_pendidikan.length &&
      row.penghargaan.length &&
      (isYoung(row) || (row.riwayat_jabatan.length && (row.riwayat_kevantrelan.length || row.data.is_mabi)))
    if (!isWhole) throw new Refusal(422, 'Formulir belum lengkap')
    // Written before the check below, so sending again while the first office is waiting still
    // updates these texts, without a new history entry or notification.
    Object.assign(row.data, { deskripsi_syarat, uraian })
    // Sent once more, it still waits for the same office.
    if (row.isComplete && row.turn[0] === 0) return
    // Also restarts a rejected or partly approved application at the first office.
    Object.assign(row, { step: 6, isComplete: true, turn: [0], reached: 0 })
    note(row, me, 'Pengajuan')
    ask(row)
  })

  const toDecide = (me: Account, id: unknown) => {
    const row = all().find(id)
    if (!mayDecide(me, row)) throw new Refusal(403, 'Pengajuan ini tidak menunggu keputusan Anda')
    return row
  }
  // Expects a row that went through `toDecide`: with an empty `turn`, `Math.max` would give
  // -Infinity.
  const approve = (me: Account, row: Application) => {
    const last = Math.max(...row.turn)
    // Must be found before `turn` changes, since it names the role under which this account
    // decides.
    const own = row.turn.find((place) => holds(me, row, course[place] as (typeof course)[number])) ?? last
    note(row, me, `Disetujui ${course[own]?.role}`)
    // One approval settles all waiting places: [1, 2] becomes [3] if `course` has a place 3,
    // otherwise []. `reached` stops at the last place, so that office still sees the row.
    row.turn = last + 1 < course.length ? [last + 1] : []
    row.reached = Math.min(last + 1, course.length - 1)
    ask(row)
  }
  back.on('GET', 'tpod/approval/:id', ({ me, params }) => approve(me, toDecide(me, params.id)), 'reject-tpod')
  back.on(
    'GET',
    'tpod/reject/:id',
    ({ me, params }) => {
      const row = toDecide(me, params.id)
      const own = row.turn.find((place) => holds(me, row, course[place] as (typeof course)[number])) ?? 0
      note(row, me, `Ditolak ${course[own]?.role}`)
      // `reached` stays, so the offices that could see the row still can.
      row.turn = []
    },
    'reject-tpod',
  )
  back.on(
    'POST',
    'tpod/approval-multiple',
    ({ me, body }) => {
      // The set drops repeated ids. Each row is checked once, before any approval, so a repeated
      // id would otherwise move its application on two places.
      const ids = new Set(Object.entries(body).flatMap(([key, id]) => (key.startsWith('ids[') ? [`${id}`] : [])))
      // All are looked at before the first one changes.
      const rows = [...ids].map((id) => toDecide(me, id))
      for (const row of rows) approve(me, row)
    },
    'reject-tpod',
  )

  back.on('POST', 'tpod/pengisian-no-piagam', ({ me, body }) => {
    const row = seenBy(me, body.id)
    const national = ['Admin Dolvek', 'Ka Dewan Kehormatan Dolvek', 'Ka Dolvek']
    const regional = ['Admin Kwartir Daerah', 'Ka Dewan Kehormatan Kwarda', 'Ka Kwarda']
    // For these awards regional roles may enter the number as well as national ones; for all
    // others, national roles alone.
    const isRegional = awardOf(row)?.name.startsWith('Lencana Pancawarsa')
    const entitled = isRegional ? [...regional, ...national] : national
    if (!me.roles.some(({ name }) => entitled.includes(name))) throw new Refusal(403, 'Anda tidak memiliki akses')
    row.piagam = `${body.no_piagam}`
  })

  back.on(
    'POST',
    'tpod/pengajuan-formulir',
    ({ body }) => {
      // Checks that the three fields are filled in and stores nothing.
      if (!body.nama || !body.nomor_whatsapp || !body.penghargaan_id) throw new Refusal(422, 'Data tidak lengkap')
    },
    'post-pengajuan-tpod',
  )
}
