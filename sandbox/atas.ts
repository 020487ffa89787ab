/*
 * Takes applications through two stages, the regional office first and then the national one. A
 * row's `posisi` names the office whose turn it is and becomes '-' when the matter is closed,
 * while `steps` keeps the history with the newest entry first. Creating an application or passing
 * it on notifies the holders of the office in `posisi`; closing it notifies the applicant. Role
 * and region checks decide who may see a row or move it on.
 */
import { type BackEnd, filesOf, found, isTrue, pageOf, Refusal } from './core'
import { NASIONAL, type PengajuanAtas, pengajuanAtas, pengajuanAtasOf, REGIONAL } from './data/atas'
import { tkuRef } from './data/pencapaian'
import { setOffice } from './data/people'
import { golongan, pendidikan } from './data/references'
import type { Row } from './table'
import type { Account, Member } from './world'

/**
 * `isIn` joins `wilayah` and `daerah` with a space and looks for the result in the name of the
 * member's kwarda. Id 2 gives 'Jawa Barat', so the spelling and capitals here have to match those
 * names.
 */
const regions = [
  { id: 1, wilayah: 'Sumatera', daerah: 'Utara' },
  { id: 2, wilayah: 'Jawa', daerah: 'Barat' },
  { id: 3, wilayah: 'Jawa', daerah: 'Timur' },
  { id: 4, wilayah: 'Kalimantan', daerah: 'Timur' },
  { id: 5, wilayah: 'Sulawesi', daerah: 'Selatan' },
]

/** The youngest have the name of their section in that of the level. */
const levels = tkuRef.map(({ id, golId, golongan, name }) => ({
  id,
  golId,
  name: golongan === 'Siaga' ? `Siaga ${name}` : name,
}))
const hasRole = ({ roles }: Account, role: string) => roles.some(({ name }) => name === role)

/** Who looks after the top achievers, in a region or in the whole country. */
export function atas(back: BackEnd) {
  const { world } = back
  const refuseOthers = ({ isAdmin, roles }: Account) => {
    if (!isAdmin && !roles.some(({ name }) => name === 'Admin Nasional Atas')) {
      throw new Refusal(403, 'Anda tidak memiliki akses')
    }
  }

  back.on('GET', 'atas/ref-regional', () => regions)
  back.on('POST', 'atas/assign-role-admin-regional', ({ me, body }) => {
    refuseOthers(me)
    const account = found(world.accountOf(body.userId))
    // With `delete` set, the region is cleared together with the office; otherwise `regional_id`
    // picks one. The two belong together, because `isReviewer` asks for the role and `isIn` for
    // the region.
    const isTaken = isTrue(body.delete)
    account.regional = isTaken ? undefined : found(regions.find(({ id }) => id === Number(body.regional_id)))
    setOffice(account, 'Admin Regional Atas', !isTaken)
  })
  back.on('POST', 'atas/assign-role-admin-nasional', ({ me, body }) => {
    refuseOthers(me)
    setOffice(found(world.accountOf(body.userId)), 'Admin Nasional Atas', false)
  })

  // `is_muda` chooses which golongan are listed, while `is_garuda` changes just their names; the
  // ids stay the same in both forms.
  back.on('GET', 'atas/ref-gol-garuda', ({ query: { is_muda, is_garuda } }) =>
    golongan
      .filter(({ isMuda }) => isMuda === isTrue(is_muda))
      .map(({ id, name }) => ({ id, name: isTrue(is_garuda) ? `${name} Garuda` : name })),
  )
  back.on('GET', 'atas/ref-gol-tingkat-kevantrelan', ({ query }) =>
    levels.filter(({ golId }) => golId === Number(query.gol_vantrel_id)).map(({ id, name }) => ({ id, name })),
  )

  /** A regional administrator looks after the members of one region. */
  const isIn = ({ isAdmin, regional, ...account }: Account, member: Member) =>
    isAdmin ||
    hasRole(account as Account, NASIONAL) ||
    (!!regional && world.regionAt('kwarda', member.body).name.includes(`${regional.wilayah} ${regional.daerah}`))
  // Lets in the applicant, a parent of theirs, and reviewers. The role alone is not enough for a
  // regional reviewer, who must also have the member in the region.
  const refuseReaders = (account: Account, me: Account, row: PengajuanAtas) => {
    const isOwn = [me.uid, ...(account.parent?.children ?? [])].some(
      (uid) => world.accountOf(uid)?.member === row.member,
    )
    if (!isOwn && !(isReviewer(me) && isIn(me, row.member))) throw new Refusal(403, 'Anda tidak memiliki akses')
  }
  const isReviewer = (me: Account) => me.isAdmin || hasRole(me, REGIONAL) || hasRole(me, NASIONAL)

  // `status` is the latest step, since `step` puts new entries in front. A row without steps has
  // no status.
  const summaryOf = ({ id, member, posisi, steps }: Row<PengajuanAtas>) => ({
    id,
    data_anggota_id: member.id,
    nama: member.nama,
    kwarda: world.regionAt('kwarda', member.body).name,
    gol_vantrel_id: member.golId,
    gol_vantrel: member.golVantrel,
    status: steps[0]?.status,
    posisi,
    url_download_data: `/api/files/pdf/Formulir_DEZE_${id}.pdf`,
  })
  // The order of the spreads matters. `id` replaces the number from the summary with text, and
  // `row.isi` comes last, so what the form said, such as `nama` or `alamat`, wins over the
  // register.
  const detailOf = (row: Row<PengajuanAtas>) => {
    const { member } = row
    const nameAt = (level: 'kwarran' | 'kwarcab') => world.regionAt(level, member.body).name
    return {
      ...summaryOf(row),
      id: `${row.id}`,
      anggota_id: member.id,
      tanggal_lahir: member.tanggalLahir,
      no_whatsapp: member.noHp,
      alamat: member.alamat,
      jenis_anggota: member.jenisAnggota,
      kwarcab: nameAt('kwarcab'),
      kwarran: nameAt('kwarran'),
      pangkalan_id: member.body.id,
      pangkalan: member.body.name,
      ...row.isi,
    }
  }
  // The id is counted before the entry goes in: an empty history gives 1 and the next entry gets
  // 2. As entries go to the front, the highest id stands first.
  const step = (row: Row<PengajuanAtas>, { displayName, member }: Account, status: string) =>
    row.steps.unshift({
      id: row.steps.length + 1,
      status,
      nama: displayName,
      golongan: member?.golVantrel ?? '',
      created_at: new Date().toISOString(),
    })
  // Finds the reviewers by `row.posisi`, so that must be set before the call. An administrator
  // without the office is not notified, although `isIn` would let them pass.
  const ask = (row: Row<PengajuanAtas>, from: Account) => {
    for (const reviewer of world.accounts.filter(
      (account) => hasRole(account, row.posisi) && isIn(account, row.member),
    ))
      world.notify(reviewer, 'NOTIFICATION_ATAS_NEED_APPROVE', {
        key: `${row.id}`,
        model: () => detailOf(row),
        from: [from],
      })
  }

  back.on('GET', 'atas/list-anggota', ({ me, query }) => {
    if (!isReviewer(me)) throw new Refusal(403, 'Anda tidak memiliki akses')
    const { search = '', status } = query
    const own = [REGIONAL, NASIONAL].filter((office) => hasRole(me, office))
    // An administrator who holds neither office counts as waiting for both.
    const waiting = own.length ? own : [REGIONAL, NASIONAL]
    // With 'belum diajukan' the list holds the rows that wait at the reader's own offices. Another
    // status gives the rest, and no status gives both groups. For a regional reviewer, a row that
    // has moved on to NASIONAL is in the second group.
    const rows = pengajuanAtas(world).rows.filter(
      ({ member, posisi }) =>
        isIn(me, member) &&
        member.nama.toLowerCase().includes(search.toLowerCase()) &&
        (!status || waiting.includes(posisi) === (status === 'belum diajukan')),
    )
    return pageOf(rows, query).map(summaryOf)
  })
  back.on('GET', 'atas/detail-approval/:id', ({ account, me, params }) => {
    const row = pengajuanAtas(world).find(params.id)
    refuseReaders(account, me, row)
    return detailOf(row)
  })
  back.on('GET', 'atas/riwayats/:id', ({ account, me, params }) => {
    const row = pengajuanAtas(world).find(params.id)
    refuseReaders(account, me, row)
    return row.steps
  })

  back.on('POST', 'atas/create-pengajuan', ({ me, body }) => {
    const member = found(world.memberOf(body.anggota_id))
    // Settles for whom one may file: for oneself, or as an administrator or regional reviewer for
    // a member within reach. The next check asks for the permission itself, which administrators
    // do not need.
    const isFor = me.member === member || ((me.isAdmin || hasRole(me, REGIONAL)) && isIn(me, member))
    if (!isFor || !(me.isAdmin || world.keysOf(me).includes('post-pengajuan-atas')))
      throw new Refusal(403, 'Anda tidak memiliki akses')
    if (pengajuanAtasOf(world, { member })) throw new Refusal(422, 'Anggota ini sudah mengajukan')
    const needed = ['nama', 'kode_putra', 'kode_putri', 'tanggal_lahir', 'jenis_anggota', 'pangkalan_id']
    // Reports one field at a time, the first empty one in the order of `needed`.
    const missing = needed.find((key) => !body[key])
    if (missing) throw new Refusal(422, `${missing} tidak boleh kosong`)
    // Takes the first file of a field and refuses if there is none. It runs while the argument of
    // `add` is being built, so a missing file stops the request before a row exists.
    const keep = (key: string) => {
      const [file] = filesOf(body[key])
      if (!file) throw new Refusal(422, `${key} tidak boleh kosong`)
      return back.keep(file)
    }
    // Form values are turned into numbers to compare them with the ids. An id that is not in the
    // list gives '-' and no refusal.
    const kindOf = (list: { id: number; name: string }[], id: unknown) =>
      list.find((item) => item.id === Number(id))?.name ?? '-'
    // The body is flat: the brackets are part of the key and not a path into nested objects.
    const garuda = body['vantrel_garuda[tingkat_vantrel_garuda]']
    const row = pengajuanAtas(world).add({
      member,
      posisi: REGIONAL,
      steps: [],
      isi: {
        nama: body.nama,
        no_atas: body.no_atas || '-',
        jenis_kelamin: body.jenis_kelamin,
        tanggal_lahir: body.tanggal_lahir,
        tahun_bergabung: Number(body.tahun_bergabung),
        no_whatsapp: body.no_whatsapp,
        kode_pos: body.kode_pos,
        alamat: body.alamat,
        jenis_anggota: body.jenis_anggota,
        link_wosm: body.link_wosm || '-',
        gol_vantrel: kindOf(golongan, body.gol_vantrel_id),
        tku: body.jenis_anggota === 'Muda' ? kindOf(levels, body.tku_id) : '-',
        pendidikan: {
          pendidikan_name: kindOf(pendidikan, body['pendidikan[sekolah_id]']),
          nama: body['pendidikan[nama]'],
          sekolah_id: Number(body['pendidikan[sekolah_id]']),
          tahun_mulai: `${body['pendidikan[tahun_mulai]']}-01-01`,
          tahun_selesai: `${body['pendidikan[tahun_selesai]']}-01-01`,
          lampiran_pendidikan: '-',
        },
        pekerjaan: {
          nama_pekerjaan: body['pekerjaan[nama_pekerjaan]'],
          instansi: body['pekerjaan[instansi]'],
        },
        vantrel_garuda: {
          tingkat_vantrel_garuda: Number(garuda),
          name: `${kindOf(golongan, garuda)} Garuda`,
          tanggal_pencapaian: body['vantrel_garuda[tanggal_pencapaian]'],
          no_sk: body['vantrel_garuda[no_sk]'],
          lampiran_garuda: keep('vantrel_garuda[lampiran_garuda]'),
        },
        pas_foto: keep('pas_foto'),
        kartu_identitas: keep('kartu_identitas'),
        lampiran_safe_from_harm: filesOf(body.safe_from_harm)[0] ? keep('safe_from_harm') : '-',
      },
    })
    // The first step goes in before the reviewers are asked, so `detailOf` finds a status whenever
    // the notification is opened.
    step(row, me, 'Dibuat')
    ask(row, me)
  })

  /** Those whose turn it is decide, and nobody about the own application. */
  const decide = (verb: string, word: string, kind: string) =>
    back.on('GET', `atas/${verb}/:id`, ({ me, params }) => {
      const row = pengajuanAtas(world).find(params.id)
      const { posisi, member } = row
      // Administrators can act at the national stage without the role, but at the regional stage
      // they need it. A closed row has '-' here, which gives them no turn.
      const isTurn = hasRole(me, posisi) || (posisi === NASIONAL && me.isAdmin)
      if (!isTurn || !isIn(me, member) || me.member === member) throw new Refusal(403, 'Anda tidak memiliki akses')
      const isLast = posisi === NASIONAL
      // An application filed without a number carries '-', and `atas/input-no-atas` has to replace
      // it before this last approval. Rejecting needs no number.
      if (verb === 'approve' && isLast && row.isi.no_atas === '-') throw new Refusal(422, 'Nomor belum diisi')
      step(row, me, `${word} ${posisi.replace(' Atas', '')}`)
      // Approval at REGIONAL leads to NASIONAL, approval at NASIONAL leads to '-', and a rejection
      // leads to '-' from either. The step above names the deciding office because it uses
      // `posisi` as read before this change.
      row.posisi = verb === 'approve' && !isLast ? NASIONAL : '-'
      // Passing on asks the next office and ends here, so the applicant is notified just of the
      // final result.
      if (row.posisi !== '-') return ask(row, me)
      world.notify(world.accountOfMember(member.id), `NOTIFICATION_ATAS_${kind}`, {
        key: `${row.id}`,
        model: () => detailOf(row),
        from: [me],
      })
    })
  decide('approve', 'Disetujui', 'APPROVED')
  decide('rejected', 'Ditolak', 'REJECTED')
  back.on('POST', 'atas/input-no-atas', ({ me, body }) => {
    if (!me.isAdmin && !hasRole(me, NASIONAL)) throw new Refusal(403, 'Anda tidak memiliki akses')
    if (!body.no_atas) throw new Refusal(422, 'Nomor tidak boleh kosong')
    pengajuanAtas(world).find(body.id_pengajuan).isi.no_atas = body.no_atas
  })
}
