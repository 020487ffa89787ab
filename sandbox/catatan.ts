/*
 * Serves the records that members keep about themselves, from reading and filing to correcting and
 * deleting. Reading another member's tasks or courses passes the privacy check first, while
 * changes to tasks, courses and awards search the acting member's own rows. Courses and awards go
 * through the claim functions, which notify the leaders and set a corrected claim back to pending;
 * tasks are written straight to their table. Requests for further units have a check of their own,
 * which also lets in those in charge. The functions at the end turn rows into answers and form
 * keys into schools.
 */
import { choicesOf, penghargaanOf } from './anggota'
import { claims, correctClaim, fileClaim, fileMultiPangkalan, refuseClosed, refuseReader } from './approval'
import { type BackEnd, filesOf, found, pageOf, Refusal } from './core'
import {
  jabatanRef,
  type KegiatanKursus,
  type Klaim,
  kegiatanKursus,
  kegiatanRef,
  type MultiPangkalan,
  multiPangkalan,
  ofMember,
  penghargaan,
  penghargaanRef,
  type RiwayatTugas,
  riwayatTugas,
} from './data/anggota'
import { agama, golDarah, pendidikan } from './data/references'
import { pdf } from './pictures/pdf'
import { above, dateText, oversees } from './shapes'
import type { Row } from './table'
import type { Account, Region } from './world'

type Form = Record<string, string>

/** What members keep up about themselves: their data, tasks, courses, awards and further units. */
export function catatan(back: BackEnd) {
  const { world } = back
  // Ignores case and outer spaces. Without a keyword every name matches, so an unfiltered list
  // needs no special case.
  const matches = (name: string, keyword = '') => name.toLowerCase().includes(keyword.trim().toLowerCase())

  // Searches among the acting member's rows alone, so the id of somebody else's row is treated
  // like one that does not exist.
  const own = <T extends Klaim>(rows: Row<T>[], me: Account, id: unknown) =>
    found(ofMember(rows, me.member?.id).find((row) => row.id === Number(id)))
  /** What every claim has, with the picture that proves it. */
  const claimOf = (me: Account, { tanggal_terima = '', file }: Record<string, unknown>): Klaim => {
    // The proof and the membership are checked before `back.keep`, so a refused claim leaves no
    // file behind. The date is cut to its first ten characters: '2024-05-17T08:00' becomes
    // '2024-05-17'.
    const [proof] = filesOf(file) as File[]
    if (!proof) throw new Refusal(422, 'Gambar tidak boleh kosong')
    if (!me.member) throw new Refusal(403, 'Anda bukan anggota')
    return { member: me.member, tanggal: `${tanggal_terima}`.slice(0, 10), foto: back.keep(proof), status: 'Pending' }
  }

  back.on('GET', 'kevantrelan/tugas/get-tugas', ({ query, ...reader }) => {
    refuseClosed(world, reader, query.anggota_id, 'is_riwayat_tugas_locked')
    const rows = ofMember(riwayatTugas(world).rows, query.anggota_id)
    return pageOf(
      rows.filter(({ tugas }) => matches(tugas, query.search)),
      query,
    ).map(tugasOf)
  })
  back.on(
    'POST',
    'kevantrelan/tugas/create-tugas',
    ({ me, body }) =>
      tugasOf(riwayatTugas(world).add({ ...claimOf(me, body), tugas: body.tugas, body: unitOf(body.sekolah_id) })),
    'create-riwayat-tugas',
  )
  back.on(
    'PUT',
    'kevantrelan/tugas/update-tugas/:id',
    ({ me, params, body }) => {
      // A decided task can be changed just by an administrator or a pengurus, and even for them it
      // has to be their own row. The status stays as it is, and no leader is notified.
      const row = own(riwayatTugas(world).rows, me, params.id)
      if (row.status !== 'Pending' && !me.isAdmin && !me.member?.isPengurus) throw new Refusal(403, 'Sudah diputuskan')
      return tugasOf(Object.assign(row, { tugas: body.tugas, tanggal: body.tanggal_terima.slice(0, 10) }))
    },
    'update-riwayat-tugas',
  )

  back.on('GET', 'kevantrelan/kegiatan/get-ref-kegiatan', ({ query }) => choicesOf(kegiatanRef, query))
  back.on('GET', 'kevantrelan/kegiatan/get-kegiatan', ({ query, ...reader }) => {
    refuseClosed(world, reader, query.anggota_id, 'is_kegiatan_locked')
    const rows = ofMember(kegiatanKursus(world).rows, query.anggota_id)
    return pageOf(
      rows.filter(({ ref }) => matches(ref.name, query.keyword)),
      query,
    ).map(kegiatanOf)
  })
  back.on(
    'POST',
    'kevantrelan/kegiatan/create-kegiatan',
    ({ me, body }) => {
      // The form sends an id, but the claim stores the entry of `kegiatanRef` itself, from which
      // the answers and the search take the name.
      const ref = found(kegiatanRef.find(({ id }) => id === Number(body.kegiatan_id)))
      const { sebagai, tempat } = body
      const claim: KegiatanKursus = { ...claimOf(me, body), ref, sebagai, tempat, sertifikat: '' }
      return kegiatanOf(fileClaim(world, claims.kegiatan, claim))
    },
    'create-kegiatan-kursus',
  )
  back.on(
    'POST',
    'kevantrelan/kegiatan/update-kegiatan/:id',
    ({ me, params, body }) => {
      // `claimOf` is used here for its checks and the kept picture, so a correction needs a new
      // picture, too. Of its result just the date and the picture are taken; the course and
      // `tempat` stay as filed.
      const { tanggal, foto } = claimOf(me, body)
      const row = own(kegiatanKursus(world).rows, me, params.id)
      return kegiatanOf(correctClaim(world, claims.kegiatan, row, { tanggal, foto, sebagai: body.sebagai }))
    },
    'update-kegiatan-kursus',
  )

  back.on(
    'POST',
    'kevantrelan/penghargaan/create-penghargaan',
    ({ me, body }) => {
      const ref = found(penghargaanRef.find(({ id }) => id === Number(body.penghargaan_id)))
      return penghargaanOf(fileClaim(world, claims.penghargaan, { ...claimOf(me, body), ref, noSk: body.no_sk }))
    },
    'create-penghargaan',
  )
  back.on(
    'PUT',
    'kevantrelan/penghargaan/update-penghargaan/:id',
    ({ me, params, body }) => {
      const row = own(penghargaan(world).rows, me, params.id)
      // Unlike the correction of a course, this one takes no new picture: `foto` and `ref` stay as
      // they were.
      const changes = { noSk: body.no_sk, tanggal: body.tanggal_terima.slice(0, 10) }
      return penghargaanOf(correctClaim(world, claims.penghargaan, row, changes))
    },
    'update-penghargaan',
  )

  // Maps each path to its table and permission, so that one loop sets up both routes.
  const tables = {
    'kevantrelan/tugas/delete-tugas': [riwayatTugas, 'delete-riwayat-tugas'],
    'kevantrelan/kegiatan/delete-kegiatan': [kegiatanKursus, 'delete-kegiatan-kursus'],
  } as const
  for (const [path, [table, permission]] of Object.entries(tables)) {
    // The row is looked up through `own` first and its id passed on, which keeps members from
    // removing rows of others. The status is not asked for, so decided rows can go, too.
    const remove = (me: Account, id: unknown) => table(world).remove(own<Klaim>(table(world).rows, me, id).id)
    back.on('DELETE', `${path}/:id`, ({ me, params }) => remove(me, params.id), permission)
  }

  const unitOf = (id: unknown): Region => found(world.regionOf(id))
  back.on('GET', 'multi/list-jabatan', () => jabatanRef.map(({ id, name }) => ({ id, nama_jabatan: name })))
  back.on('GET', 'multi/list-pangkalan-area', ({ query }) => {
    const units = world.regions.filter(({ level, name }) => level === 'pangkalan' && matches(name, query.search))
    return pageOf(units, query).map(({ id, name }) => ({ id, nama_pangkalan: name }))
  })
  // The fields named here are taken out, and `codes` collects the rest of the form, from which the
  // two unit codes are read.
  const requested = ({ id_pangkalan, id_jabatan, nama, nama_jabatan, kecamatan_id, ...codes }: Form) => {
    const position = jabatanRef.find(({ id }) => id === Number(id_jabatan))
    // The unit and the position can each be given by id or by name. An `id_jabatan` that is not in
    // the list counts as not given, so it needs `nama_jabatan` beside it.
    if (!(id_pangkalan || nama) || !(position || nama_jabatan)) throw new Refusal(422, 'Data belum lengkap')
    // Describes a unit that is known by name alone. Its id is 0, and it is not added to
    // `world.regions` here. Without a known `kecamatan_id` its parent is the first kwarran in the
    // list.
    const added = {
      id: 0,
      sekolahId: 0,
      level: 'pangkalan' as const,
      name: nama ?? '',
      parent: world.regionOf(kecamatan_id) ?? world.regions.find(({ level }) => level === 'kwarran'),
      kodePria: codes.kode_putra,
      kodeWanita: codes.kode_putri,
    }
    // When both an id and a name are sent, the id decides and `added` is dropped.
    return {
      body: id_pangkalan ? unitOf(id_pangkalan) : added,
      jabatan: position ?? { id: 0, name: nama_jabatan ?? '' },
    }
  }
  /** A member's own requests, and for administrators everybody's. */
  const requestOf = (me: Account, id: unknown, isOpen: (row: MultiPangkalan) => boolean) => {
    // The state limits just the owner: `isOpen` says until when members may touch their own
    // request, while those who oversee the member pass in any state.
    const row = multiPangkalan(world).find(id)
    const isOwn = row.member === me.member && isOpen(row)
    if (!isOwn && !oversees(world, me, row.member)) throw new Refusal(403, 'Anda tidak memiliki akses')
    return row
  }
  back.on(
    'POST',
    'multi/ajukan-multi-pangkalan/:anggotaId',
    ({ params, body, ...reader }) => {
      // `refuseReader` also lets a parent or a leader file for the member. The member comes from
      // the path and not from the session, so the check has to stand before the filing.
      const member = found(world.memberOf(params.anggotaId))
      refuseReader(world, reader, member)
      fileMultiPangkalan(world, { member, ...requested(body), status: 'pending' })
    },
    'post-multi-pangkalan',
  )
  back.on(
    'POST',
    'multi/update-multi-pangkalan/:id',
    ({ me, params, body }) => {
      // The arguments run in order, so the right to change is checked before the form. The unit
      // and the position are replaced in the stored row, the status stays, and the leaders are not
      // notified again.
      Object.assign(
        requestOf(me, params.id, ({ status }) => status === 'pending'),
        requested(body),
      )
    },
    'update-multi-pangkalan',
  )
  // Members may withdraw their request while it is pending and also after approval, but not once
  // it is rejected.
  back.on(
    'DELETE',
    'multi/delete-multi-pangkalan/:id',
    ({ me, params }) =>
      multiPangkalan(world).remove(requestOf(me, params.id, ({ status }) => status !== 'rejected').id),
    'delete-multi-pangkalan',
  )

  back.on(
    'POST',
    'user/update-user-sekunder/:userId',
    ({ me, params, body }) => {
      const { member } = me
      // The id in the path has to be that of the acting account, so this route changes nobody
      // else's profile.
      if (params.userId !== me.uid || !member) throw new Refusal(403, 'Anda tidak memiliki akses')
      const { jalan, no_hp, warga_negara, facebook, twitter, linkedin, instagram, tanggal_lantik } = body
      const chosen = <T extends { id: number }>(list: T[], id: unknown) =>
        found(list.find((one) => one.id === Number(id)))
      member.agama = chosen(agama, body.agama_id)
      member.golDarah = chosen(golDarah, body.gol_darah_id)
      // An empty date leaves the stored one in place, whereas the fields of `sekunder` are
      // replaced even when the form lacks them.
      if (tanggal_lantik) member.tanggalLantik = tanggal_lantik
      // The four social accounts are stored twice, under their plain names and with the prefix
      // `sekunder_`, so both sets have to be changed together.
      member.sekunder = {
        sekunder_jalan: jalan,
        sekunder_no_hp: no_hp,
        warga_negara,
        ...{ facebook, twitter, linkedin, instagram },
        ...{ sekunder_facebook: facebook, sekunder_twitter: twitter },
        ...{ sekunder_linkedin: linkedin, sekunder_instagram: instagram },
      }
      // Replaces the whole list: a form without schools empties it.
      member.schools = schoolsIn(body)
    },
    'update-profile',
  )
  back.on('GET', 'transkrip-vantrel/download/:anggotaId', ({ me, params }) => {
    const member = found(world.memberOf(params.anggotaId))
    // Narrower than `refuseReader`: the check names the acting member and those who oversee the
    // member, but not the children of a parent's account.
    if (member !== me.member && !oversees(world, me, member)) throw new Refusal(403, 'Anda tidak memiliki akses')
    const file = pdf(`Transkrip ${member.nama}`, [member.nta, member.golVantrel, member.body.name])
    return new Response(file, { headers: { 'Content-Type': 'application/pdf' } })
  })
}

const tugasOf = ({ id, member, tugas, tanggal, foto, status, body }: Row<RiwayatTugas>) => {
  // Relies on the order that `above` gives, with the nearest region first. A level that is lacking
  // comes out as undefined.
  const [kecamatan, kabupaten, propinsi] = above(body)
  return {
    id,
    anggota_id: member.id,
    tugas,
    tanggal_terima: dateText(tanggal),
    image_url: foto,
    status_approve: status,
    sekolah: { id: body.id, name: body.name },
    ...{ kecamatan, kabupaten, propinsi },
  }
}

const kegiatanOf = ({ id, member, ref, tanggal, foto, status, ...more }: Row<KegiatanKursus>) => ({
  id,
  anggota_id: member.id,
  kegiatan_id: ref.id,
  kegiatan: { id: ref.id, id_gol_vantrel: member.golId, name: ref.name },
  tanggal_terima: dateText(tanggal),
  image_url: foto,
  status_approve: status,
  type: ref.jenis,
  sebagai: more.sebagai,
  tempat: more.tempat,
  sertifikat: more.sertifikat,
})

/** The form counts its schools within the keys. */
function schoolsIn(form: Form) {
  const schools = []
  for (let index = 0; form[`pendidikans[${index}][pendidikan_id]`] !== undefined; index++) {
    const of = (key: string) => form[`pendidikans[${index}][${key}]`] ?? ''
    const level = pendidikan.find(({ id }) => id === Number(of('pendidikan_id')))
    // Turns a year into a date in the middle of it: '2015' becomes '2015-07-01'. An empty year
    // stays empty and does not become a broken date.
    const day = (year: string) => year && `${year}-07-01`
    // The ids are counted anew from 1 on each save, so they show a place in the list and do not
    // identify a school for good. An unknown level leaves its name empty and its id 0.
    schools.push({
      id: index + 1,
      nama_sekolah: of('nama_sekolah'),
      tahun_mulai: day(of('tahun_mulai')),
      tahun_selesai: day(of('tahun_selesai')),
      tingkatan_name: level?.name ?? '',
      tingkatan_id: level?.id ?? 0,
    })
  }
  return schools
}
