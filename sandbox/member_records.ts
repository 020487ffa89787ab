/*
 * Answers the requests for a member's profile, awards, badges, branch memberships and course
 * certificates. Awards, badges and steps are not stored: they are computed afresh from the member
 * id on each request, so the same member gets the same list every time. What callers change is
 * held in memory beside the routes, as a set of deleted award ids and a map of claimed course
 * codes, and both last as long as this registration. The reading routes lay these over the
 * computed lists.
 */
import { type BackEnd, Envelope, found, pageOf, Refusal } from './core'
import { registered, schoolsOf } from './shapes'
import type { Account, Member } from './world'

const awards = ['Lencana Teladan', 'Lencana Karya Bakti', 'Lencana Pancawarsa I', 'Lencana Wiratama']
/**
 * An underscore stands for a space inside a name, because the list is split at spaces. It is
 * turned back for display, while the picture address keeps it.
 */
const badges = 'Berkemah Memasak Pionering Berenang Menabung Pengamat Penjahit Juru_Api Juru_Foto Berkebun'.split(' ')
const steps = ['Ramu', 'Rakit', 'Terap']
const courses = [
  { code: 'SFH-001', nama: 'Safe From Harm Dasar' },
  { code: 'SFH-002', nama: 'Aman di Dunia Maya' },
  { code: 'SFH-003', nama: 'Safe From Harm untuk Pembina' },
]
const picture = (name: string) => `/api/files/lencana/${name.replaceAll(' ', '_')}.svg`

/** What the member tab of a profile shows. The first member has everything, the others have some of it. */
export function memberRecords(back: BackEnd) {
  const { world } = back
  // The first names of the list are taken, as many as the id modulo the list length. Member 102
  // gets 102 % 4 = 2 awards, 102 % 10 = 2 badges and 102 % 3 = 0 steps. The record id is the
  // member id times 100 plus the position, so 10200 and 10201, which is unique within one list but
  // repeats between awards, badges and steps. The position also ends the day, 10 to 19, so a list
  // must not grow beyond ten names.
  const earned = (names: string[], member: Member) =>
    names.slice(0, member.id === 101 ? names.length : member.id % names.length).map((name, index) => ({
      name: name.replace('_', ' '),
      image_url: picture(name),
      held: {
        id: member.id * 100 + index,
        anggota_id: member.id,
        tanggal_terima: `1${index} Agustus ${2025 - (index % 4)}`,
        status_approve: index === 3 ? 'Pending' : 'Approved',
      },
    }))
  // An unknown member yields an empty list here and not a refusal.
  const earnedBy = (names: string[], id: unknown) => {
    const member = world.memberOf(id)
    return member ? earned(names, member) : []
  }

  back.on('GET', 'vantrel/data/anggota-v2', ({ query }) => {
    const member = found(world.memberOf(query.idanggota))
    const { body, jenisAnggota } = member
    const above = (level: 'kwarran' | 'kwarcab' | 'kwarda') => {
      const { id, name } = world.regionAt(level, body)
      return { id, name }
    }
    return {
      nama: member.nama,
      nta: member.nta,
      profile_pic: member.foto,
      phone: member.noHp,
      golongan: { id: member.golId, name: member.golVantrel },
      sekolah: {
        id: body.sekolahId,
        name: body.name,
        kode_pria: body.kodePria ?? '',
        kode_wanita: body.kodeWanita ?? '',
      },
      kwarran: above('kwarran'),
      kwarcab: above('kwarcab'),
      kwarda: above('kwarda'),
      tingkatan: body.level,
      is_pengurus: registered(world, member).is_pengurus,
      tanggal_lantik: member.tanggalLantik,
      tanggal_lahir: member.tanggalLahir,
      golongan_darah: member.golDarah,
      agama: member.agama,
      alamat: { primer: member.alamat, sekunder: '-' },
      warga_negara: 'Indonesia',
      pendidikans: schoolsOf(member),
      jenis_anggota: jenisAnggota,
      jenis_kta: jenisAnggota === 'Muda' ? 'anggota muda' : 'pembina mabigus',
    }
  })

  // Holds record ids, not positions. As the awards are computed again on every request, a deletion
  // has to be remembered here to have an effect.
  const deleted = new Set<number>()
  back.on(
    'DELETE',
    'kevantrelan/penghargaan/delete-penghargaan/:id',
    ({ me, params }) => {
      // The search covers the caller's own awards, so the id of somebody else's record matches
      // nothing. Deleted records are still found, which lets a repeated deletion pass without a
      // change.
      const own = earnedBy(awards, me.member?.id).find(({ held }) => held.id === Number(params.id))
      deleted.add(found(own).held.id)
    },
    'delete-penghargaan',
  )
  back.on('GET', 'kevantrelan/penghargaan/get-penghargaan', ({ query }) => {
    const held = earnedBy(awards, query.anggota_id).filter(({ held }) => !deleted.has(held.id))
    const rows = held.map(({ name, image_url, held }, index) => ({
      ...held,
      penghargaan_id: index + 1,
      image_url,
      no_sk: `0${index + 1}/SK/${2025 - index}`,
      penghargaan: { id: index + 1, jenis: 'Lencana', name, description: 'Atas pengabdian yang tulus', image_url },
    }))
    return pageOf(rows, query)
  })
  back.on('GET', 'kevantrelan/penghargaan/get-ref-penghargaan', () =>
    awards.map((name, index) => ({ id: index + 1, name })),
  )
  // The kind forms both the address and the field names: tkk gives get-tkk with tkk_id and
  // tkk_detail.
  for (const [kind, names] of Object.entries({ tkk: badges, tku: steps })) {
    back.on('GET', `kevantrelan/${kind}/get-${kind}`, ({ query }) =>
      earnedBy(names, query.anggota_id).map(({ name, image_url, held }, index) => ({
        ...held,
        [`${kind}_id`]: index + 1,
        [`${kind}_detail`]: { id: index + 1, name, image_url, description: '' },
      })),
    )
  }
  back.on('GET', 'multi/list-keanggotaan/:anggotaId', ({ params }) => {
    const member = found(world.memberOf(params.anggotaId))
    // Skips the first pangkalan and takes the second and third, the first of them approved and the
    // other pending.
    const others = world.regions.filter(({ level }) => level === 'pangkalan').slice(1, 3)
    return (member.id === 101 ? others : []).map((unit, index) => ({
      multi_pangkalan_id: member.id * 100 + index,
      anggota_id: member.id,
      pangkalan: { id: unit.id, nama_pangkalan: unit.name, is_staging_pangkalan: false },
      jabatan: { id: 1, nama_jabatan: 'Anggota', is_staging_golongan: false },
      status: index ? 'pending' : 'approved',
    }))
  })
  // This one answers with the bare list, and counts its pages from 0.
  back.on('GET', 'user/riwayat', ({ query }) => {
    // Rows stay grouped by type, awards first, and are not sorted by date.
    const rows = Object.entries({ penghargaan: awards, tkk: badges, tku: steps }).flatMap(([type, names]) =>
      earnedBy(names, query.id).map(({ name, image_url, held: { tanggal_terima, status_approve } }) => ({
        type,
        tanggal_terima,
        image_url,
        desc: `${name} diterima`,
        status_approve: status_approve === 'Approved' ? 1 : 0,
      })),
    )
    // Page 0 holds rows 0 to 4. Member 101 has 4 + 10 + 3 = 17 rows, so page 3 holds the last two
    // and page 4 is empty. Without a page the bounds are NaN, which slice reads as 0, and the list
    // is empty too.
    return new Envelope(rows.slice(Number(query.page) * 5, Number(query.page) * 5 + 5))
  })

  // Keyed by the account object itself, so a copy of an account would find no claims. The codes
  // stand in the order they were claimed.
  const claimed = new Map<Account, string[]>([[found(world.accountOf('budi')), ['SFH-001']]])
  const certificateOf = (me: Account, code: unknown) => {
    // The position is needed for the id, hence no plain find. An unknown code gives -1, and
    // courses[-1] is undefined, which leads to the refusal.
    const index = courses.findIndex((course) => course.code === code)
    const course = courses[index]
    if (!course) throw new Refusal(404, 'Sertifikat tidak ditemukan')
    return {
      id: index + 1,
      nama: course.nama,
      kategori: 'Safe From Harm',
      foto: picture('Safe From Harm'),
      createdAt: '2025-03-02T08:00:00Z',
      jumlah_modul: 4,
      total_question: 20,
      sertifikat_url: `/api/files/sertifikat/${course.code}.png`,
      sertifikat_image: `/api/files/sertifikat/${course.code}.png`,
      tanggal_dicapai: '2025-03-09T08:00:00Z',
      is_expired: false,
      is_claim: !!claimed.get(me)?.includes(course.code),
    }
  }
  back.on('GET', 'sfh/preview-sertifikat', ({ me, query }) => certificateOf(me, query.sertifikatId))
  back.on('POST', 'sfh/claim-sertifikat', ({ me, body: { sertifikatId } }) => {
    // Building the certificate first also refuses an unknown code with 404, so nothing but codes
    // of known courses gets into the map.
    if (certificateOf(me, sertifikatId).is_claim) throw new Refusal(422, 'Sertifikat sudah ditambahkan')
    claimed.set(me, [...(claimed.get(me) ?? []), sertifikatId])
  })
  back.on('GET', 'sfh/riwayat-rekap-sfh', ({ me }) => (claimed.get(me) ?? []).map((code) => certificateOf(me, code)))
}
