/*
 * Serves attendance for a sandbox back end, in two separate ways. Scans at a unit become rows with
 * an arrival and a departure, which can be read back one by one and send a notification. Scans at
 * an activity only mark a member as present, in a map that lives as long as these endpoints, and
 * answer with a message.
 */
import { refuseReader } from './approval'
import { type BackEnd, Envelope, found, Refusal } from './core'
import { ikutanOf, runs } from './data/kegiatan'
import { applicantOf, dateText, timeText } from './shapes'
import { type Row, table } from './table'
import type { Account, Member, Region, World } from './world'

/** Who was at a unit, as an adult recorded it with the members' cards. */
type Absensi = { member: Member; body: Region; masuk: string; keluar?: string; by: Account }
/**
 * Starts with one finished visit: the adult 'gudep' records 'budi' at the adult's own unit.
 */
export const absensi = table((world): Absensi[] => {
  const [member, officer] = ['budi', 'gudep'].map((uid) => world.accountOf(uid) as Account) as [Account, Account]
  const { body } = officer.member as Member
  return [
    { member: member.member as Member, body, masuk: '2025-08-14 07:55:00', keluar: '2025-08-14 11:30:00', by: officer },
  ]
})

/**
 * Times are text of a fixed form, so places 11 to 19 of '2025-08-14 07:55:00' give '07:55:00'.
 * Without a departure, the arrival also counts as the last change.
 */
const rowOf = ({ id, member, body, masuk, keluar, by }: Row<Absensi>) => ({
  id,
  id_anggota: member.id,
  id_sekolah: body.sekolahId,
  id_anggota_dewasa: by.member?.id,
  tanggal: dateText(masuk),
  jam_masuk: masuk.slice(11, 19),
  jam_keluar: keluar?.slice(11, 19),
  keterangan: 'Hadir',
  created_at: masuk,
  updated_at: keluar ?? masuk,
})
const detailOf = (world: World, row: Row<Absensi>) => ({
  ...rowOf(row),
  user: applicantOf(world, row.member),
  user_approval: row.by.member && applicantOf(world, row.by.member),
  pangkalan: { id: row.body.sekolahId, name: row.body.name },
})

/** Attendance at a unit and at an activity, taken with the members' cards. */
export function absensiEndpoints(back: BackEnd) {
  const { world } = back
  // Takes one id or a list: 5 becomes [5], and ['5', '6'] becomes [5, 6].
  const memberIds = (value: unknown) => [value].flat().map(Number)

  // The first scan of a day is the arrival, the next ones are when the member leaves.
  back.on(
    'POST',
    'absensi/checkin',
    ({ me, body }) => {
      const unit = found(me.member).body
      const at = [body.jam_masuk].flat()
      for (const [index, id] of memberIds(body.key_user).entries()) {
        const member = found(world.memberOf(id))
        // Times belong to ids by position, and an id without one gets the present time. The cut to
        // 19 characters leaves date, hours, minutes and seconds, as the comparisons below need.
        const time = `${at[index] ?? timeText(Date.now())}`.slice(0, 19)
        const { rows, add } = absensi(world)
        const today = rows.find((row) => row.member === member && row.masuk.slice(0, 10) === time.slice(0, 10))
        // The same scan once more, from a phone that got no answer.
        if (today?.masuk === time) continue
        // Later scans overwrite the departure and the recorder but leave the arrival: after
        // 07:55:00, 11:30:00 and 12:00:00 the row says 07:55:00 to 12:00:00.
        const row = today
          ? Object.assign(today, { keluar: time, by: me })
          : add({ member, body: unit, masuk: time, by: me })
        // 'today' was looked up before the row was added, so it is still empty on a first scan and
        // the notice says CHECKIN.
        const kind = `NOTIFICATION_ABSENSI_${today ? 'CHECKOUT' : 'CHECKIN'}`
        world.notify(world.accountOfMember(id), kind, { key: `${row.id}`, model: () => rowOf(row), from: [me] })
      }
    },
    'post-absensi',
  )
  back.on('GET', 'absensi/getabsensi/:id', ({ params, ...reader }) => {
    const row = absensi(world).find(params.id)
    refuseReader(world, reader, row.member)
    return detailOf(world, row)
  })

  // Holds the members present under each activity's key. It is no table of the world, so another
  // call of absensiEndpoints starts empty.
  const present = new Map<string, Set<Member>>()
  back.on('POST', 'absensi/checkinKegiatan', ({ me, body }) => {
    const post = found(world.postOf(body.feed_key))
    if (!runs(world, me, post)) throw new Refusal(403, 'Anda tidak memiliki akses')
    const { anggota } = ikutanOf(world, post)
    const here = present.get(post.key) ?? new Set()
    present.set(post.key, here)
    const members = memberIds(body.key_user).map((id) => found(world.memberOf(id)))
    // Both checks cover the whole list before anybody is added, so one wrong card refuses the
    // request and leaves no half of it behind. An id given twice in one request passes, and the
    // set keeps it once.
    if (members.some((member) => !anggota.has(member))) throw new Refusal(422, 'User Belum Mengikuti Kegiatan')
    if (members.some((member) => here.has(member))) throw new Refusal(422, 'anda telah checkin/checkout3')
    for (const member of members) here.add(member)
    return new Envelope({ meta: { status: 'success', message: 'Berhasil checkin' }, data: null })
  })
}
