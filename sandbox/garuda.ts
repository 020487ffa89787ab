/*
 * Carries a member's application through three decisions in a row and shows where it stands. The
 * row's `approvals` count is the shared state: it indexes `course`, so it says both how many
 * bodies have agreed and which one decides next. Creating and updating both end in `submit`, which
 * sets the count to 0 and asks the leaders; approving raises it, and rejecting stops the course.
 * Each of these moves is logged through `step`, and the views read their status text and dates
 * from that log.
 */
import { askedEarlier, askLeaders, refuseDecision, refuseReader } from './approval'
import { type BackEnd, Envelope, filesOf, found, pageOf, Refusal } from './core'
import { ofMember } from './data/anggota'
import { type Garuda, garuda, garudaStateOf } from './data/garuda'
import { earnedTkk, earnedTku, tingkatRef } from './data/pencapaian'
import { rowOf } from './shapes'
import type { Account, Level } from './world'

/** The bodies that decide on an application, one after the other, with the roles that speak for them. */
const course = [
  { level: 'pangkalan', name: 'Gudep', roles: ['Admin Gudep'] },
  { level: 'kwarran', name: 'Kwarran', roles: ['Admin Kwarran', 'Ka Dewan Kehormatan Kwarran'] },
  { level: 'kwarcab', name: 'Kwarcab', roles: ['Admin Kwarcab', 'Ka Dewan Kehormatan Kwarcab'] },
] as const satisfies { level: Level; name: string; roles: string[] }[]

/**
 * Puts the newest step first, so `steps[0]` is the latest and `steps.at(-1)` the first; the views
 * rely on this order. The id is worked out before the insertion: with two steps present, the new
 * one gets id 3 and stands at index 0.
 */
const step = ({ steps }: Pick<Garuda, 'steps'>, { displayName, member }: Account, status: string) =>
  steps.unshift({
    id: steps.length + 1,
    status,
    nama: displayName,
    golongan: member?.golVantrel ?? '',
    created_at: new Date().toISOString(),
  })

/** Applications for the Garuda level, which go from the unit up to the kwarcab. */
export function vantrelGaruda(back: BackEnd) {
  const { world } = back
  type Row = ReturnType<typeof garuda>['rows'][number]

  // With `approvals` at 1 the roles of Kwarran count. Once it reaches 3 there is no such entry in
  // `course`, and the optional chaining turns that into "nobody's turn".
  const isTurnOf = ({ roles }: Account, { status, approvals }: Row) =>
    status === 'diterima' && roles.some(({ name }) => course[approvals]?.roles.some((role) => role === name))
  // Without a viewer `posisi` is null, which is how notices to others are built. The member's row
  // is spread first, so a key of the same name further down wins.
  const applicationOf = (row: Row, viewer?: Account) => {
    const { id, member, status, approvals, kegiatan, hasta, steps } = row
    // The last TKU in the list is the one shown; a member without one gets undefined for both
    // `tku_id` and `tku`.
    const tku = earnedTku(world, member.id).at(-1)?.ref
    return {
      ...rowOf(world, member),
      id_pengajuan: id,
      tku_id: tku?.id,
      tku: tku && { id: tku.id, name: tku.name },
      tkk: earnedTkk(world, member.id).map(({ ref }) => ({
        id: ref.id,
        name: ref.name,
        tingkatan: tingkatRef[ref.tingkat - 1]?.name,
      })),
      lampiran_kegiatan: kegiatan,
      lampiran_hasta: hasta,
      link_download: `/api/files/pdf/Garuda_${member.nama.replaceAll(' ', '_')}.pdf`,
      // The app offers the decision to whoever gets a position, so only those whose turn it is do.
      posisi: viewer && isTurnOf(viewer, row) ? course[approvals]?.name : null,
      status: steps[0]?.status,
      status_param: status,
      created_at: steps.at(-1)?.created_at,
      updated_at: steps[0]?.created_at,
    }
  }

  // Applications that still wait for their first decision, the same state that `submit` leaves
  // behind.
  const open = () => garuda(world).rows.filter(({ status, approvals }) => status === 'diterima' && !approvals)
  askedEarlier(
    world,
    'VANTREL_GARUDA',
    open,
    (row) => applicationOf(row),
    ({ member }) => member.id,
  )

  // Both views by member pass through here, so the reader is checked before any application is
  // looked up.
  const memberFor = (reader: { me: Account; account: Account }, anggotaId: unknown) => {
    const member = found(world.memberOf(anggotaId))
    refuseReader(world, reader, member)
    return member
  }
  back.on('GET', 'garuda/detail-pengajuan-by-id-anggota/:anggotaId', ({ params, ...reader }) => {
    const { id } = memberFor(reader, params.anggotaId)
    return applicationOf(found(ofMember(garuda(world).rows, id)[0]), reader.me)
  })
  back.on('GET', 'garuda/status-tracking/:anggotaId', ({ params, ...reader }) => {
    const { id } = memberFor(reader, params.anggotaId)
    // Joins the steps of each application this member has, and gives an empty list when there is
    // none.
    return ofMember(garuda(world).rows, id).flatMap(({ steps }) => steps)
  })
  back.on(
    'GET',
    'garuda/list-pengajuan',
    ({ me, query }) => {
      const { golongan, search = '', id_provinsi, id_kabupaten, id_kecamatan, id_sekolah } = query
      const asked = [id_provinsi, id_kabupaten, id_kecamatan, id_sekolah].filter(Boolean).map(world.regionOf)
      // A reader who is not an admin gets their own body added to the regions asked for. A member
      // must lie within every one of them, so a query can narrow the view but not widen it. For an
      // admin who names no region the list is empty and nothing is held back.
      const bodies = [...asked.map(found), ...(me.isAdmin ? [] : [found(me.member?.body)])]
      // The app asks for "diajukan", while the rows store that state as "diterima".
      const status = query.status === 'diajukan' ? 'diterima' : query.status
      // Only the member's side of `golongan` is put in lower case, so the query has to send it
      // that way. A request without a status matches no row.
      const rows = garuda(world).rows.filter(
        ({ member, ...row }) =>
          row.status === status &&
          (!golongan || member.golVantrel.toLowerCase() === golongan) &&
          `${member.nama} ${member.nta}`.toLowerCase().includes(search.toLowerCase()) &&
          bodies.every((body) => world.isWithin(member.body, body)),
      )
      return new Envelope({
        meta: { status: 'success', message: 'Berhasil' },
        data: pageOf(rows, query).map((row) => applicationOf(row, me)),
        page: { total: rows.length },
      })
    },
    'get-vantrel-garuda',
  )

  // Form fields arrive with keys such as `lampiran_hasta[0]`. The prefix is tested with its
  // bracket, so a longer name that merely starts alike is not taken in.
  const attachments = (body: Record<string, unknown>, name: string) => {
    const files = Object.entries(body).flatMap(([key, value]) => (key.startsWith(`${name}[`) ? filesOf(value) : []))
    return (files as File[]).map((file, index) => {
      if (!/\.(jpe?g|png|pdf)$/i.test(file.name)) throw new Refusal(422, 'Format file tidak didukung')
      return { id: index + 1, name: file.name, file: back.keep(file) }
    })
  }
  // One of the two kinds is enough. Both lists are returned even if one is empty, so an update
  // replaces both.
  const attached = (body: Record<string, unknown>) => {
    const files = { kegiatan: attachments(body, 'lampiran_kegiatan'), hasta: attachments(body, 'lampiran_hasta') }
    if (!files.kegiatan.length && !files.hasta.length) throw new Refusal(422, 'Lampiran tidak boleh kosong')
    return files
  }
  // Resetting the count sends a resubmitted application back to Gudep, whichever body it had
  // reached. Its earlier steps stay in the log.
  const submit = (me: Account, row: Row) => {
    Object.assign(row, { status: 'diterima', approvals: 0 })
    step(row, me, 'Diajukan')
    askLeaders(world, row.member, 'VANTREL_GARUDA', row.member.id, () => applicationOf(row))
  }
  back.on(
    'POST',
    'garuda/create-pengajuan',
    ({ me, body }) => {
      const member = found(me.member)
      if (garudaStateOf(world, member) !== 'ready') throw new Refusal(422, 'Persyaratan belum terpenuhi')
      const files = attached(body)
      const application: Garuda = { member, status: 'diterima', approvals: 0, steps: [], ...files }
      // `submit` gets the row that `add` returns, because `applicationOf` needs its id.
      submit(me, garuda(world).add(application))
    },
    'create-vantrel-garuda',
  )
  back.on(
    'POST',
    'garuda/update-pengajuan/:id',
    ({ me, params, body }) => {
      const row = garuda(world).find(params.id)
      if (row.member !== me.member) throw new Refusal(403, 'Anda tidak memiliki akses')
      // An approved application is final. One that was rejected or still waits may be sent again,
      // and `attached` throws before the row is changed.
      if (row.status === 'disetujui') throw new Refusal(422, 'Pengajuan ini sudah diputuskan')
      Object.assign(row, attached(body))
      submit(me, row)
    },
    'update-vantrel-garuda',
  )

  const tell = (me: Account, row: Row, outcome: string) =>
    world.notify(world.accountOfMember(row.member.id), `NOTIFICATION_VANTREL_GARUDA_${outcome}`, {
      key: `${row.member.id}`,
      model: () => applicationOf(row),
      from: [me],
    })
  back.on(
    'GET',
    'garuda/approve-pengajuan/:id',
    ({ me, params }) => {
      const row = garuda(world).find(params.id)
      refuseDecision(world, me, row.member, isTurnOf(me, row))
      // The step is written before the count goes up, since the name must be that of the body
      // deciding now. At 2 it logs Kwarcab, then the count becomes 3, equals the length of
      // `course`, and the application is approved. After the first two approvals the handler
      // returns early, with no notice to the member.
      step(row, me, `Disetujui ${course[row.approvals]?.name}`)
      row.approvals++
      if (row.approvals < course.length) return
      row.status = 'disetujui'
      tell(me, row, 'APPROVED')
    },
    'approve-vantrel-garuda',
  )
  back.on(
    'GET',
    'garuda/tolak-pengajuan/:id',
    ({ me, params }) => {
      const row = garuda(world).find(params.id)
      refuseDecision(world, me, row.member, isTurnOf(me, row))
      step(row, me, `Ditolak ${course[row.approvals]?.name}`)
      // The count is left as it was, but `isTurnOf` also asks for "diterima", so nobody can decide
      // further until the member submits again.
      row.status = 'ditolak'
      tell(me, row, 'REJECTED')
    },
    'reject-vantrel-garuda',
  )
}
