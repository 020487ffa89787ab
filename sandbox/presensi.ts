/*
 * Serves classes, the meetings held in them and the attendance marked at each meeting. A request
 * first resolves its unit, class or meeting, then passes one of three permission checks on the
 * unit, and after that reads or changes the rows. A meeting points to its class object and keeps
 * its marks in a map from member id to a status code. Who belongs to a class is worked out anew at
 * each use, so lists, counts and marking follow the present membership.
 */
import { type BackEnd, Envelope, filesOf, found, pageOf, Refusal } from './core'
import { kelas, type Meeting, type Row, rapat } from './data/kelas'
import type { Account, Member, Region } from './world'

type Values = Record<string, unknown>

/** What a form holds under "key[0][name]", "key[1][name]" and so on. */
const numbered = (body: Values, key: string, name = '') =>
  Object.entries(body).flatMap(([given, value]) =>
    given.startsWith(`${key}[`) && given.endsWith(name && `[${name}]`) ? [value] : [],
  )

const attendance = { '1': 'Hadir', '2': 'Izin', '3': 'Sakit', '4': 'Alpa' }

/** Classes of a unit, their meetings and who came. */
export function presensi(back: BackEnd) {
  const { world } = back

  // An admin passes for any unit; others need the very region object as their body.
  const isOf = ({ member, isAdmin }: Account, unit: Region) => isAdmin || member?.body === unit
  // Reaches down: an officer of a body also counts for the units that world.isWithin places in it.
  const isPengurus = ({ member }: Account, unit: Region) => !!member?.isPengurus && world.isWithin(unit, member.body)
  const hasRole = ({ roles }: Account, pattern: RegExp) => roles.some(({ name }) => pattern.test(name))
  const refuseUnless = (isAllowed: boolean) => {
    if (!isAllowed) throw new Refusal(403, 'Anda tidak memiliki akses')
  }
  const read = (me: Account, unit: Region) => refuseUnless(isOf(me, unit) || isPengurus(me, unit))
  // Ordinary members of the unit need a matching role here, while officers and admins do not.
  const manageClasses = (me: Account, unit: Region) =>
    refuseUnless(me.isAdmin || isPengurus(me, unit) || (isOf(me, unit) && hasRole(me, /anggota dewasa/i)))
  // Unlike for classes, a matching role name is enough without belonging to the unit.
  const manageMeetings = (me: Account, unit: Region) =>
    refuseUnless(me.isAdmin || isPengurus(me, unit) || hasRole(me, /nasional|dolvek/i))

  const unitOf = (id: unknown) => found(world.regionOf(id))
  const membersOf = (unit: Region) => world.members.filter(({ body }) => body === unit)
  // An undefined anggota means everybody in the unit at the time of asking. An empty list is kept
  // as it is and means nobody.
  const classMembers = ({ unit, anggota }: Row['kelas']) => anggota ?? membersOf(unit)
  const newestFirst = (one: Meeting, other: Meeting) => other.mulai - one.mulai
  // The filter makes a new array, so sorting leaves the table's order alone and callers may remove
  // rows while looping over the result.
  const meetingsOf = (row: Row['kelas']) =>
    rapat(world)
      .rows.filter((meeting) => meeting.kelas === row)
      .sort(newestFirst)

  const timesOf = ({ mulai, selesai }: Meeting) => ({
    waktu_mulai: new Date(mulai).toISOString(),
    waktu_selesai: new Date(selesai).toISOString(),
  })
  const inClass = (meeting: Row['rapat']) => ({
    id: meeting.id,
    nama: meeting.judul,
    ...timesOf(meeting),
    tanggal: meeting.tanggal,
    ruangan: meeting.ruangan,
    status: meeting.status,
    total_lampiran: meeting.lampiran.length,
    created_at: meeting.dibuat,
    updated_at: meeting.dibuat,
  })
  // Same fields as inClass, but the title moves from nama to judul, the room is dropped and the
  // class is added.
  const inList = (meeting: Row['rapat']) => {
    const { nama, ruangan, ...rest } = inClass(meeting)
    const { id, nama: materi } = meeting.kelas
    return { ...rest, judul: nama, tipe_sesi: meeting.tipe, materi_id: id, materi: { id, nama: materi } }
  }
  const inRegister = ({ id, nama, nta, foto, jenisKelamin }: Member) => ({
    id,
    profile_pic: foto || null,
    nama,
    nta_primer: nta,
    jenis_kelamin: jenisKelamin,
  })
  const inPages = <T>(rows: T[], query: Record<string, string>, show: (row: T) => unknown) =>
    new Envelope({
      meta: { status: 'success', message: 'Berhasil' },
      data: pageOf(rows, query).map(show),
      page: { total: rows.length },
    })
  const matching = (members: Member[], search = '') =>
    members.filter(({ nama, nta }) => `${nama} ${nta}`.toLowerCase().includes(search.toLowerCase()))

  back.on('GET', 'presensi/materi/list', ({ me, query }) => {
    const unit = unitOf(query.sekolah_id)
    read(me, unit)
    const rows = kelas(world).rows.filter((row) => row.unit === unit)
    return pageOf(rows, query).map((row) => {
      const pertemuan = meetingsOf(row)
      return {
        id: row.id,
        nama: row.nama,
        total_pertemuan: pertemuan.length,
        total_anggota: classMembers(row).length,
        pertemuan: pertemuan.map((meeting) => ({ id: meeting.id, nama: meeting.judul, ...timesOf(meeting) })),
      }
    })
  })
  back.on('GET', 'presensi/materi/anggota-list', ({ me, query }) => {
    const unit = unitOf(query.sekolah_id)
    read(me, unit)
    return inPages(matching(membersOf(unit), query.search), query, inRegister)
  })
  back.on('GET', 'presensi/materi/:id', ({ me, params }) => {
    const row = kelas(world).find(params.id)
    read(me, row.unit)
    const pertemuan = meetingsOf(row)
    return {
      id: row.id,
      nama: row.nama,
      total_pertemuan: pertemuan.length,
      pertemuan: pertemuan.map(inClass),
      anggota_kelas: classMembers(row).map(inRegister),
    }
  })

  const writtenClass = (me: Account, body: Values) => {
    const unit = unitOf(body.sekolah_id)
    manageClasses(me, unit)
    if (!`${body.nama ?? ''}`.trim()) throw new Refusal(422, 'Nama kelas harus diisi')
    // Ids are looked up even when all_anggota is "1", although the list is then not used.
    const chosen = numbered(body, 'anggotas', 'anggota_id').map((id) => found(world.memberOf(id)))
    return { unit, nama: `${body.nama}`, anggota: body.all_anggota === '1' ? undefined : chosen }
  }
  back.on('POST', 'presensi/materi', ({ me, body }) => {
    kelas(world).add(writtenClass(me, body))
    return true
  })
  back.on('POST', 'presensi/materi/update-materi/:id', ({ me, params, body }) => {
    const row = kelas(world).find(params.id)
    manageClasses(me, row.unit)
    // writtenClass also checks the unit named in the body, so moving a class takes rights in both
    // units. It returns anggota even when undefined, and Object.assign copies that, turning a
    // chosen list back into the whole unit.
    Object.assign(row, writtenClass(me, body))
    return true
  })
  back.on('DELETE', 'presensi/materi/:id', ({ me, params }) => {
    const row = kelas(world).find(params.id)
    manageClasses(me, row.unit)
    // Meetings go first, since each refers to its class and meetingsOf finds them by that
    // reference.
    for (const meeting of meetingsOf(row)) rapat(world).remove(meeting.id)
    kelas(world).remove(row.id)
    return true
  })

  back.on('GET', 'presensi/sesi/list', ({ me, query }) => {
    const unit = unitOf(query.sekolah_id)
    read(me, unit)
    const { tanggal, tahun, bulan } = query
    // A day matches itself; otherwise year 2024 and month 3 give "2024-03", which every date of
    // that month starts with.
    const days = tanggal ?? `${tahun}-${bulan?.padStart(2, '0')}`
    const rows = rapat(world)
      .rows.filter((meeting) => meeting.kelas.unit === unit && meeting.tanggal.startsWith(days))
      .sort((one, other) => one.mulai - other.mulai)
    // A single day comes in pages, a month whole.
    return (tanggal ? pageOf(rows, query) : rows).map(inList)
  })
  // Undefined for a member not marked yet, so the four counts can add up to less than the class.
  // Marks of people no longer in the class are left out.
  const recorded = (meeting: Meeting) => classMembers(meeting.kelas).map(({ id }) => meeting.hadir.get(id))
  back.on('GET', 'presensi/sesi/report/anggota', ({ me }) => {
    // An account without a member matches no class, which makes both totals zero.
    const mine = kelas(world).rows.filter((row) => classMembers(row).some(({ id }) => id === me.member?.id))
    const ended = mine.flatMap(meetingsOf).filter(({ status }) => status === 2)
    return {
      total_pertemuan: ended.length,
      total_hadir: ended.filter(({ hadir }) => hadir.get(me.member?.id ?? 0) === '1').length,
      materi: mine.map(({ id, nama }) => ({ id, nama })),
    }
  })
  back.on('GET', 'presensi/sesi/:id', ({ me, params }) => {
    const meeting = rapat(world).find(params.id)
    read(me, meeting.kelas.unit)
    const all = recorded(meeting)
    const counts = Object.entries(attendance).map(([status, name]) => [
      name,
      all.filter((one) => one === status).length,
    ])
    const { ruangan, catatan, lampiran } = meeting
    return { ...inList(meeting), ruangan, catatan, lampiran, summarise: Object.fromEntries(counts) }
  })

  const writtenMeeting = (body: Values) => {
    const [mulai, selesai] = [body.waktu_mulai, body.waktu_selesai].map((at) => Date.parse(`${at}`))
    // Date.parse gives NaN for a missing or unreadable time, and NaN is falsy.
    if (!mulai || !selesai) throw new Refusal(422, 'Waktu pertemuan tidak valid')
    return {
      judul: `${body.judul}`,
      tipe: body.tipe_sesi as Meeting['tipe'],
      ruangan: `${body.ruang_sesi}`,
      catatan: `${body.catatan}`,
      tanggal: `${body.tanggal}`.slice(0, 10),
      mulai,
      selesai,
      lampiran: filesOf(numbered(body, 'lampiran')).map((file) => back.keep(file)),
    }
  }
  back.on('POST', 'presensi/sesi', ({ me, body }) => {
    const row = kelas(world).find(body.materi_id)
    manageMeetings(me, row.unit)
    const dibuat = new Date().toISOString()
    rapat(world).add({ kelas: row, ...writtenMeeting(body), status: 3, hadir: new Map(), dibuat })
    return true
  })
  back.on('POST', 'presensi/sesi/update-sesi/:id', ({ me, params, body }) => {
    const meeting = rapat(world).find(params.id)
    manageMeetings(me, meeting.kelas.unit)
    Object.assign(meeting, writtenMeeting(body))
    return true
  })
  back.on('POST', 'presensi/sesi/update-status/:id', ({ me, params, body }) => {
    const meeting = rapat(world).find(params.id)
    manageMeetings(me, meeting.kelas.unit)
    if (!['1', '2', '3'].includes(body.status)) return false
    // Stored as a number, as the member report compares with the number 2.
    meeting.status = Number(body.status)
    return true
  })
  back.on('DELETE', 'presensi/sesi/:id', ({ me, params }) => {
    const meeting = rapat(world).find(params.id)
    manageMeetings(me, meeting.kelas.unit)
    rapat(world).remove(meeting.id)
    return true
  })

  back.on('GET', 'presensi/anggota-presensi', ({ me, query }) => {
    const meeting = rapat(world).find(query.sesi_id)
    manageMeetings(me, meeting.kelas.unit)
    const all = classMembers(meeting.kelas)
    const { anggota_id } = query
    const members =
      anggota_id === undefined ? matching(all, query.search) : all.filter(({ id }) => id === Number(anggota_id))
    return inPages(members, query, ({ id, nama, nta, foto }) => {
      const status = meeting.hadir.get(id)
      // Meeting 12 and member 345 give 120345, which stays unique while member ids are below
      // 10,000. An unmarked member has no id here.
      return {
        id: status && meeting.id * 10_000 + id,
        anggota_id: id,
        profile_pic: foto || null,
        nama,
        nta,
        status_hadir: status ?? '',
      }
    })
  })
  back.on('POST', 'presensi/absensi', ({ me, body }) => {
    const meeting = rapat(world).find(body.sesi_id)
    manageMeetings(me, meeting.kelas.unit)
    // Status and member are paired by their position in the two lists, so the form must send both
    // for each person in the same order.
    const statuses = numbered(body, 'anggotas', 'status')
    for (const [index, id] of numbered(body, 'anggotas', 'anggota_id').entries()) {
      const member = found(classMembers(meeting.kelas).find((one) => one.id === Number(id)))
      meeting.hadir.set(member.id, `${statuses[index]}`)
    }
    return true
  })
  back.on('POST', 'presensi/absensi/all', ({ me, body }) => {
    const meeting = rapat(world).find(body.sesi_id)
    manageMeetings(me, meeting.kelas.unit)
    // Overwrites marks already set, absences with a reason included.
    for (const { id } of classMembers(meeting.kelas)) meeting.hadir.set(id, '1')
    return true
  })
}
