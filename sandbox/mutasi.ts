/*
 * Runs the transfer of a member from request to decision to history. A request keeps the old and
 * the new side, each with body, number and section, and starts with status 0. Somebody who leads
 * the member files it, and those who oversee the member as if already in the new body may decide
 * it. Approval sets status 1 and rewrites the member and the account in place, while a rejection
 * sets 2 and changes nothing else. The history routes read the approved rows.
 */
import { askedEarlier, refuseClosed } from './approval'
import { type BackEnd, Envelope, found, pageOf, Refusal } from './core'
import { type Mutasi, mutasi, ofMember } from './data/anggota'
import { roles } from './data/people'
import { golongan } from './data/references'
import { leads, oversees, rowOf } from './shapes'
import type { Row } from './table'
import type { Account, Level, Member, Region, World } from './world'

/**
 * The order counts: get-tingkatan-wilayah numbers these names 1 to 5 by their position.
 */
const levels: Record<Level, string> = {
  dolvek: 'Dolvek',
  kwarda: 'Kwarda',
  kwarcab: 'Kwarcab',
  kwarran: 'Kwarran',
  pangkalan: 'Gudep',
}
/**
 * Indexed by the status of a row: 0 waits, 1 is approved, 2 is rejected.
 */
const answers = ['Menunggu Persetujuan', 'Disetujui', 'Ditolak']
/**
 * From the narrowest area to the widest, so that the first one filled in is the most exact choice.
 */
const picked = ['pangkalan_id', 'kecamatan_id', 'kabupaten_id', 'provinsi_id']

/** The first six digits of the membership numbers of a body: its region's code. */
const prefixOf = (world: World, body: Region) => {
  // A pangkalan has no code of its own here and takes that of its kwarran.
  const { id, level } = body.level === 'pangkalan' ? world.regionAt('kwarran', body) : body
  // A kwarran id has seven digits of which the last must be 0, or the division would leave a
  // decimal point: 3273010 becomes 327301. Shorter codes are filled up with zeros, so kwarcab 3273
  // becomes 327300 and the dolvek 000000.
  const code = { kwarran: id / 10, kwarcab: id, kwarda: id, dolvek: 0, pangkalan: 0 }[level]
  return `${code}`.padEnd(6, '0')
}

/** What the notification shows. */
const aboutOf = ({ id, member }: Row<Mutasi>) => ({ id, nama: member.nama, profil_picture: member.foto })

/** Transfers of members. The board of where they go decides. */
export function mutasiAnggota(back: BackEnd) {
  const { world } = back

  // Each waiting row gets a copy of its member placed in the new body, so that the request is
  // matched to the board there. The real member stays where it is until approval.
  const toJoin = () =>
    mutasi(world).rows.flatMap((row) =>
      row.status === 0 ? [{ ...row, member: { ...row.member, body: row.baru.body } }] : [],
    )
  askedEarlier(world, 'PENGAJUAN_MUTASI', toJoin, aboutOf)

  back.on('GET', 'mutasi-anggota/get-tingkatan-wilayah', () =>
    Object.values(levels).map((name, index) => ({ id: index + 1, name, description: '', image_url: '' })),
  )
  back.on('POST', 'mutasi-anggota/get-pangkalan-kwartir/', ({ body }) => {
    // With nothing chosen the answer is the dolvek. A chosen id that leads to no region is refused
    // and does not fall back to a wider area.
    const lowest = picked.find((key) => body[key])
    const region = lowest ? world.regionOf(body[lowest]) : world.bodies.dolvek
    if (!region) throw new Refusal(404, 'Data Wilayah Tidak Ditemukan')
    return { id: region.sekolahId, name: region.name, nta_prefix: prefixOf(world, region) }
  })
  back.on('POST', 'mutasi-anggota/edit/:anggotaId', ({ me, params, body }) => {
    const member = found(world.memberOf(params.anggotaId))
    if (!leads(world, me, member)) throw new Refusal(403, 'Anda tidak memiliki akses')
    const { rows, add } = mutasi(world)
    // A member can have one undecided request at a time. Decided ones do not block a new one.
    if (ofMember(rows, member.id).some(({ status }) => status === 0)) {
      throw new Refusal(422, 'Pengajuan mutasi sebelumnya masih diproses')
    }
    const to = found(world.regionOf(body.sekolah_id))
    const section = found(golongan.find(({ id }) => id === Number(body.gol_vantrel_id)))
    // The old number and section are written down now, because approval overwrites them on the
    // member and the history still has to show them. The new number swaps the first six digits and
    // keeps the rest: 327301001234 moving to prefix 320405 becomes 320405001234.
    const row = add({
      member,
      lama: { body: member.body, nta: member.nta, golongan: member.golVantrel },
      baru: { body: to, nta: `${prefixOf(world, to)}${member.nta.slice(6)}`, golongan: section.name },
      tanggal: body.tanggal_mutasi,
      status: 0,
    })
    // The leaders are looked up for a copy of the member in the new body, since they are the ones
    // to decide.
    for (const leader of world.leadersOf({ ...member, body: to })) {
      // The model is a function, so the name and photo are read when the notice is listed, not
      // when it is sent.
      const notice = { key: `${row.id}`, model: () => aboutOf(row), from: [me] }
      world.notify(leader, 'NOTIFICATION_PENGAJUAN_MUTASI_NEED_APPROVE', notice)
    }
  })

  // The right depends on the destination: leading the old body alone gives no say.
  const mayDecide = (me: Account, { member, baru }: Row<Mutasi>) => oversees(world, me, { ...member, body: baru.body })
  const seenBy = (me: Account, id: unknown) => {
    const row = mutasi(world).find(id)
    if (!mayDecide(me, row)) throw new Refusal(403, 'Anda tidak memiliki akses')
    return row
  }
  back.on('GET', 'mutasi-anggota/list-pengajuan-mutasi-anggota', ({ me, query }) => {
    const text = (query.search ?? '').toLowerCase()
    // A status of '0' is a non-empty string and therefore filters for waiting rows, while a
    // missing or empty one lets every status through. The search covers the name and the old
    // number.
    const rows = mutasi(world).rows.filter(
      (row) =>
        mayDecide(me, row) &&
        (!query.status || row.status === Number(query.status)) &&
        `${row.member.nama} ${row.lama.nta}`.toLowerCase().includes(text),
    )
    return pageOf(rows, query).map(({ id, member, lama, status }) => ({
      id,
      profile_picture: member.foto,
      nta_primer: lama.nta,
      nama: member.nama,
      golongan_vantrel: lama.golongan,
      jenis_kelamin: member.jenisKelamin,
      status_approve: status,
      status_approve_text: answers[status],
    }))
  })
  back.on('GET', 'mutasi-anggota/detail-pengajuan-mutasi-anggota/:id', ({ me, params }) => {
    const { id, member, lama, baru, tanggal, status } = seenBy(me, params.id)
    const side = ({ body, nta, golongan }: Mutasi['lama']) => ({
      pangkalan: body.name,
      nta,
      golongan_vantrel: golongan,
    })
    return {
      id,
      data_lama: side(lama),
      data_baru: side(baru),
      profil_picture: member.foto,
      nama: member.nama,
      jenis_kelamin: member.jenisKelamin,
      tempat_lahir: member.tempatLahir,
      tanggal_lahir: member.tanggalLahir,
      agama: member.agama.name,
      golongan_darah: member.golDarah.name,
      alamat_primer: member.alamat,
      phone: member.noHp,
      tanggal_mutasi: tanggal,
      status_approve: status,
      status_approve_text: answers[status],
    }
  })
  back.on('POST', 'mutasi-anggota/approval-mutasi-anggota', ({ me, body }) => {
    const row = seenBy(me, body.pengajuan_mutasi_anggota_id)
    // A decision is final: a second approval would run the move again over later changes of the
    // member.
    if (row.status) throw new Refusal(422, 'Pengajuan ini sudah diputuskan')
    // Approval takes exactly the string '1', and any other value rejects.
    row.status = body.status_approve === '1' ? 1 : 2
    if (row.status === 1) move(row)
    const message = row.status === 1 ? 'Pengajuan mutasi berhasil disetujui' : 'Pengajuan mutasi telah ditolak'
    return new Envelope({ meta: { status: 'success', message }, data: null })
  })
  const move = ({ member, baru }: Row<Mutasi>) => {
    const section = golongan.find(({ name }) => name === baru.golongan)
    const jenisAnggota = section?.isMuda ? ('Muda' as const) : ('Dewasa' as const)
    // Has to be worked out before the member is changed, as afterwards both bodies would be the
    // same. A request within one body changes just the section and lets the member keep a place on
    // the board.
    const isStaying = member.body === baru.body
    const isPengurus = isStaying && member.isPengurus
    const changes: Partial<Member> = { body: baru.body, nta: baru.nta, golVantrel: baru.golongan, jenisAnggota }
    // An unknown section name leaves the old golId, because Object.assign skips an undefined
    // source.
    Object.assign(member, changes, { isPengurus }, section && { golId: section.id })
    const account = world.accountOfMember(member.id)
    if (!account) return
    // An office belongs to the body that is left.
    const offices = account.roles.filter((role) => isStaying && ![roles.young, roles.adult].includes(role))
    // The basic role follows the new section and comes first. The old basic role was filtered out
    // above, so somebody who grows from young to adult does not hold both.
    account.roles = [section?.isMuda ? roles.young : roles.adult, ...offices]
  }

  const done = () => mutasi(world).rows.filter(({ status }) => status === 1)
  const unit = ({ body }: Mutasi['lama']) => ({ id: body.sekolahId, name: body.name })
  back.on('GET', 'kevantrelan/mutasi/get-mutasi', ({ query, ...reader }) => {
    // The remaining request context goes along as the reader, and the lock is checked before any
    // row is collected.
    refuseClosed(world, reader, query.anggota_id, 'is_riwayat_mutasi_locked')
    return ofMember(done(), query.anggota_id).map(({ id, member, lama, baru, tanggal }) => ({
      id,
      anggota_id: member.id,
      nta_primer_before: lama.nta,
      nta_primer_after: baru.nta,
      pangkalan_before: lama.body.sekolahId,
      pangkalan_after: baru.body.sekolahId,
      tanggal_mutasi: tanggal,
      sekolah_before: unit(lama),
      sekolah_after: unit(baru),
    }))
  })
  back.on('GET', 'kevantrelan/mutasi/detail/:id', ({ params, ...reader }) => {
    // Waiting and rejected requests are not found here. The row comes before the lock check
    // because it tells whose history it is.
    const { id, member, lama, baru } = found(done().find(({ id }) => id === Number(params.id)))
    refuseClosed(world, reader, member.id, 'is_riwayat_mutasi_locked')
    // Builds the member's full row twice, once per side, and adds the side to each key, so nta
    // becomes nta_before and nta_after if the row has it. The section is renamed to keep the
    // imported list reachable.
    const sides = Object.entries({ before: lama, after: baru }).flatMap(([side, { body, nta, golongan: name }]) => {
      const section = golongan.find((section) => section.name === name)
      const golId = section?.id ?? member.golId
      const jenisAnggota = section?.isMuda ? ('Muda' as const) : ('Dewasa' as const)
      // Created and deleted are said once, all else as it was before and as it is after.
      const { is_delete, ...row } = rowOf(world, { ...member, body, nta, golId, golVantrel: name, jenisAnggota })
      return Object.entries(row).map(([key, value]) => [`${key}_${side}`, value])
    })
    return { ...Object.fromEntries(sides), id, id_mutasi: id, is_delete: 0 }
  })
}
