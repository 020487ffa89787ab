/*
 * Runs enrolment for a community service event and the handling of its reports. A member first
 * fetches a number, which is remembered in `handedOut`; the two enrolment requests then show that
 * number in a Basic header, look up the certificate and add an account. Reports hang on accounts
 * and are read by verifiers within their own regions. Routes set on `back.app` work with the
 * header and write their own answers, while those set with `back.on` know the signed-in account.
 */
import type { Context } from 'hono'
import { type BackEnd, Envelope, found, pageOf, Refusal } from './core'
import { randomFrom } from './data/random'
import { kursus, sertifikat } from './data/sfh'
import { type Row, table } from './table'
import type { Account, Member, Region, World } from './world'

type Akun = { member: Member; kbId: string; password: string }
type Entri = { attachment: string; tanggal: string; deskripsi: string }
/**
 * Status 0 means not yet verified; the summary counts both 1 and 2 as verified. Status and
 * `catatan` belong to the report as a whole, not to single entries.
 */
type Laporan = { akun: Akun; status: 0 | 1 | 2; catatan: string; entri: Entri[] }

/**
 * Tied to the first course in the list: `sfh_id` decides which certificates admit a member, and
 * the text names the same course.
 */
const event = {
  id: '7',
  name: 'Karya Bakti Bumi Lestari',
  description: 'Menanam, membersihkan dan merawat lingkungan bersama',
  image: '/api/files/foto/tanam-7.webp',
  sfh_id: `${kursus[0]?.id}`,
  is_access: 1,
  sfh: `Karya Bakti hanya untuk anggota yang memiliki sertifikat ${kursus[0]?.nama}`,
}
const deeds = [
  'Menanam 40 bibit mangrove bersama warga pesisir.',
  'Membersihkan saluran air di sekitar pasar sebelum musim hujan.',
  'Mengecat ulang pos ronda dan taman bacaan.',
  'Mengumpulkan 25 kilogram sampah plastik dari tepi sungai.',
  'Mengajar adik-adik panti membuat kompos dari sisa dapur.',
]

/**
 * Matches anywhere in a role's name, in upper or lower case, and one matching role is enough.
 */
const VERIFIKATOR = /daerah|cabang|verifikator|nasional/i
const isVerifikator = ({ roles }: Account) => roles.some(({ name }) => VERIFIKATOR.test(name))
const passwordOf = ({ id }: Member) => `bakti-${(id * 7919) % 100_000}`
/**
 * Padded to five digits: member 42 gets "KB26-00042", and a longer id is kept whole. Since it
 * follows from the id alone, it can be worked out again for comparison instead of being looked up.
 */
const kbIdOf = ({ id }: Member) => `KB26-${`${id}`.padStart(5, '0')}`
const akunOf = (member: Member): Akun => ({ member, kbId: kbIdOf(member), password: passwordOf(member) })

/** Who takes part: those who decide about the reports, and many of those with the certificate. */
const akun = table<Akun>((world) => {
  // An officer whose account has no member yields an empty list, which `flatMap` drops.
  const officers = world.accounts.flatMap((account) => (isVerifikator(account) && account.member) || [])
  const others = sertifikat(world).rows.flatMap(({ member }) => (member.id > 150 ? [member] : []))
  // The set removes members who come up twice, say as an officer with a certificate or with two
  // certificates, so each has one account.
  return [...new Set([...officers, ...others])].map(akunOf)
})
export const laporan = table<Laporan>((world) => {
  const random = randomFrom(61)
  // Members who are `isPengurus` have an account but no report.
  const members = akun(world).rows.filter(({ member }) => !member.isPengurus)
  // The position decides the mix, and the first test wins: at 35 both apply and the status is 1.
  // Position 8 gets status 2 and three entries; its last one has day 1 + (26 % 28) = 27. The day
  // stays between 1 and 28, so it exists in any month.
  return members.map((akun, at) => ({
    akun,
    status: at % 4 === 3 ? 1 : at % 9 === 8 ? 2 : 0,
    catatan: '',
    entri: Array.from({ length: 1 + (at % 3) }, (_, place) => ({
      attachment:
        (at + place) % 5 === 4
          ? 'vantrel5001'
          : `/api/files/foto/${random.pick(['bakti', 'tanam', 'sungai'])}-${at + place}.png`,
      tanggal: `2026-12-${`${1 + ((at * 3 + place) % 28)}`.padStart(2, '0')}T08:30:00Z`,
      deskripsi: random.pick(deeds),
    })),
  }))
})

/** The number that stands in the header in place of a session. */
const basicUser = (c: Context) => {
  // The header holds `user:password` in base64, and the part before the first colon is returned.
  // With no header, or one of another scheme, the result is an empty string, which matches neither
  // a number handed out nor the event's id.
  const [, code = ''] = /^Basic (.+)$/.exec(c.req.header('Authorization') ?? '') ?? []
  return atob(code).split(':')[0] ?? ''
}

/** Community service: who takes part, and what they report. */
export function karyaBakti(back: BackEnd) {
  const { world } = back
  // Lives as long as this back end. The enrolment routes refuse a number that was not fetched from
  // `get-kb-id` before, even if it is correctly formed.
  const handedOut = new Set<string>()
  const answer = (c: Context, data: unknown, message = 'Berhasil') => c.json({ meta: { message }, data })

  back.on('GET', 'giat/karya-bakti/event', () => event)
  back.on('GET', 'giat/karya-bakti/get-kb-id', ({ me }) => {
    if (!me.member) throw new Refusal(403, 'Hanya untuk anggota')
    const id = kbIdOf(me.member)
    handedOut.add(id)
    return id
  })
  back.on('GET', 'giat/karya-bakti/check-user/:id', ({ me, params }) => {
    if (`${me.member?.id}` !== params.id) throw new Refusal(403, 'Anda tidak memiliki akses')
    const own = akun(world).rows.find(({ member }) => member === me.member)
    // Not being enrolled is an ordinary outcome here, so it is told by status 202 and null data
    // instead of a refusal.
    if (!own) return new Envelope({ meta: { message: 'Belum terdaftar' }, data: null }, 202)
    const { member, kbId, password } = own
    return {
      anggota_id: member.id,
      kb_id: kbId,
      tingkatan: member.body.level,
      nama_lengkap: member.nama,
      password,
    }
  })

  const named = (region: Region) => ({ id: region.id, name: region.name })
  // The three regions are looked up from the member's own body, one for each level.
  const holderOf = (member: Member) => {
    const { agama, golDarah, body } = member
    return {
      anggota_id: member.id,
      agama,
      goldar: golDarah,
      kwarda: named(world.regionAt('kwarda', body)),
      kwarcab: named(world.regionAt('kwarcab', body)),
      kwarran: named(world.regionAt('kwarran', body)),
      gudep: { id: body.id },
      golongan_vantrel: { id: member.golId, name: member.golVantrel },
      nama: member.nama,
      foto: member.foto,
      tempat_lahir: member.tempatLahir,
      tanggal_lahir: member.tanggalLahir,
      nomor_wa: member.noHp,
      alamat: member.alamat,
      tingkatan: body.level,
      basis: 'Sekolah',
      jenis_kelamin: member.jenisKelamin,
      nta: member.nta,
    }
  }
  // The code alone is not enough: a certificate for another course counts as not found.
  const certificateOf = (code: unknown) =>
    sertifikat(world).rows.find((row) => row.code === code && `${row.kursus.id}` === event.sfh_id)

  back.app.get('/api/giat/karya-bakti/get-detail-sfh', (c) => {
    if (!handedOut.has(basicUser(c))) return c.json({ meta: { message: 'Anda tidak memiliki akses' } }, 401)
    const row = certificateOf(c.req.query('sertifikat_id'))
    return answer(c, row ? holderOf(row.member) : null)
  })
  back.app.post('/api/giat/karya-bakti/daftar-akun', async (c) => {
    const body = await c.req.json()
    const member = certificateOf(body.sertifikat_sfh_id)?.member
    // The certificate, the member's id and the number must all point to the same member. The
    // number is computed anew from the certificate's holder, not taken from the request.
    const isOwn = member && member.id === body.anggota_id && body.kb_id === kbIdOf(member)
    if (!isOwn || basicUser(c) !== body.kb_id || !handedOut.has(body.kb_id))
      return c.json({ meta: { message: 'Sertifikat tidak sesuai' } }, 202)
    // Keeps one account per member, which `check-user` relies on when it takes the first match.
    if (akun(world).rows.some((row) => row.member === member))
      return c.json({ meta: { message: 'No Telepon sudah terdaftar silakan masuk untuk melanjutkan' } }, 422)
    akun(world).add(akunOf(member))
    return answer(c, true)
  })

  /** The bodies that are asked for, within that of who asks. The two lists know a unit by different numbers. */
  const bodiesFor = (me: Account, query: Record<string, string>, unitBy: 'id' | 'sekolahId') => {
    if (!isVerifikator(me)) throw new Refusal(403, 'Anda tidak memiliki akses')
    // A missing id or "0" means no limit at this level. Otherwise the region must carry the number
    // under the key asked for; one that was found by its other number is turned into undefined and
    // handed to `found`.
    const bodyBy = (key: 'id' | 'sekolahId', id?: string) =>
      !id || id === '0' ? [] : [found([world.regionOf(id)].find((region) => region?.[key] === Number(id)))]
    const own = me.member?.body
    return [
      ...(own && own.level !== 'dolvek' ? [own] : []),
      ...[query.kwarda_id, query.kwarcab_id, query.kwarran_id].flatMap((id) => bodyBy('sekolahId', id)),
      ...bodyBy(unitBy, query.gudep_id),
    ]
  }
  // With no limits at all, `every` is true and each member counts as within.
  const isWithin = (world: World, { body }: Member, bodies: Region[]) =>
    bodies.every((upper) => world.isWithin(body, upper))

  // The list shows one line per report, so picture, date and text come from its first entry; the
  // others appear in `laporan-find`.
  const rowOf = ({ id, akun: { member, kbId }, status, entri }: Row<Laporan>) => ({
    id: `${id}`,
    event_kb_id: event.id,
    peserta_kb_id: kbId,
    laporan_kb_id: `${id}`,
    attachment: entri[0]?.attachment,
    judul: 'Laporan Karya Bakti',
    tanggal_laporan: entri[0]?.tanggal,
    deskripsi: entri[0]?.deskripsi,
    peserta: {
      nama_lengkap: member.nama,
      kb_id: kbId,
      tingkatan: member.body.level,
      sekolah: { name: member.body.name },
    },
    event: { name: event.name },
    status,
  })
  back.on('GET', 'giat/karya-bakti/laporan-list', ({ me, query }) => {
    // This list names a unit by `id`, the summary below by `sekolahId`. Swapping the two would
    // look up the wrong number.
    const bodies = bodiesFor(me, query, 'id')
    const search = query.search?.toLowerCase() ?? ''
    const rows = laporan(world).rows.filter(
      ({ akun: { member, kbId } }) =>
        isWithin(world, member, bodies) && `${member.nama} ${kbId}`.toLowerCase().includes(search),
    )
    return pageOf(rows, query).map(rowOf)
  })
  back.on('GET', 'giat/karya-bakti/sumdata', ({ me, query }) => {
    const bodies = bodiesFor(me, query, 'sekolahId')
    const rows = laporan(world).rows.filter(({ akun }) => isWithin(world, akun.member, bodies))
    // Of the first ten generated reports, positions 3, 7 and 8 are verified, which would give 3
    // and 7 here.
    const open = rows.filter(({ status }) => status === 0).length
    return {
      jumlah_laporan: rows.length,
      jumlah_peserta: akun(world).rows.filter(({ member }) => isWithin(world, member, bodies)).length,
      jumlah_isverif: rows.length - open,
      jumlah_notverif: open,
    }
  })
  // The parameter is the participant's number, not the report's id. With an empty query the
  // verifier's own body is the one limit left.
  back.on('POST', 'giat/karya-bakti/laporan-find/:id', ({ me, params }) => {
    const bodies = bodiesFor(me, {}, 'id')
    const row = found(
      laporan(world).rows.find(({ akun }) => akun.kbId === params.id && isWithin(world, akun.member, bodies)),
    )
    const { akun, status, catatan, entri } = row
    // One line per entry, each repeating the status and note of the whole report.
    return entri.map(({ attachment, tanggal, deskripsi }) => ({
      attachment,
      tanggal_laporan: tanggal,
      status,
      catatan,
      event_kb_id: event.id,
      peserta_kb_id: akun.kbId,
      deskripsi,
      peserta: { nama_lengkap: akun.member.nama, tingkatan: akun.member.body.level },
    }))
  })
  back.app.post('/api/giat/karya-bakti/laporan-update/:id', async (c) => {
    const { event_kb_id, status, peserta_kb_id, catatan } = await c.req.json()
    // For this route the user in the header is the event's id, not a participant's number. The
    // template accepts the id in the body as a number or as text.
    if (basicUser(c) !== event.id || `${event_kb_id}` !== event.id)
      return c.json({ meta: { message: 'Anda tidak memiliki akses' } }, 401)
    // Report id and participant number must belong together, so a mistaken id does not change
    // someone else's report.
    const row = laporan(world).rows.find(({ id, akun }) => `${id}` === c.req.param('id') && akun.kbId === peserta_kb_id)
    // `includes` compares strictly, so the status must be a number: "1" as text is turned away.
    // Sending 0 makes a report unverified again.
    if (!row || ![0, 1, 2].includes(status)) return c.json({ meta: { message: 'Data tidak ditemukan' } }, 404)
    Object.assign(row, { status, catatan })
    return answer(c, true)
  })
}
