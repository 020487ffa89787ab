/*
 * Serves the profiles of organisations, their structure pictures and facilities, and the lists of
 * people in them. Changes pass an edit check that also hands back the stored profile, and handlers
 * alter that object in place. People are shown through one shared shape, which combines the
 * member, the account and two sets of body and member pairs kept in memory. Switching activity or
 * office updates those sets or the member itself, and later lists show the result.
 */
import { type BackEnd, filesOf, found, isTrue, pageOf, Refusal } from './core'
import { edits, komisi } from './data/organisasi'
import { boardOf, pengurus, periode } from './data/pengurus'
import { setOffice } from './data/people'
import { profilOf } from './data/profil'
import { bodyIdOf, sakaSako } from './data/saka_sako'
import { chart } from './pictures/chart'
import type { Account, Member } from './world'

const leaders = 'Ketua Gudep,Sekretaris,Bendahara,Pembina Putra,Pembina Putri,Pelatih,Pamong'.split(',')
/** What the form of a school calls these, and what the profile does. */
const names: Record<string, string> = {
  npsn: 'sekolah_npsn',
  kepsek: 'sekolah_kepala_sekolah',
  status_kepemilikan: 'sekolah_status_kepemilikan',
  kurikulum: 'sekolah_kurikulum',
  jumlah_guru: 'sekolah_jumlah_guru',
  jumlah_siswa: 'sekolah_jumlah_siswa',
  jumlah_siswi: 'sekolah_jumlah_siswi',
  sk_pendirian_sekolah: 'sekolah_sk_pendirian',
  tanggal_sk_pendirian: 'sekolah_tanggal_sk_pendirian',
  sk_ijin_operasional: 'sekolah_sk_izin_operasional',
  tanggal_sk_ijin_operasional: 'sekolah_tanggal_sk_izin_operasional',
}

/** What organisations tell about themselves, and who belongs to them. */
export function profilTingkatan(back: BackEnd) {
  const { world } = back
  // The check comes before the profile is handed out, so whoever changes a profile should get it
  // from here and not from profilOf.
  const editable = (me: Account, id?: string) => {
    if (!edits(world, me, id)) throw new Refusal(403, 'Anda tidak memiliki akses')
    return profilOf(world, id)
  }
  const shown = (id?: string) => {
    const { struktur, sekolah, sarpras } = profilOf(world, id)
    // Ids are positions counted from one, not stored, so they follow the present order.
    const pictures = struktur.map((url, index) => ({ id: index + 1, url }))
    // Other levels get the pictures under another name and no school fields.
    if (world.regionOf(id)?.level !== 'pangkalan') return { sekolah_id: Number(id), foto_struktur_organisasi: pictures }
    const school = Object.entries(sekolah).map(([key, value]) => {
      if (key.startsWith('jumlah')) return [names[key], Number(value)]
      // Dates turn "12/05/2020" into "12-05-2020"; in other fields a slash replaces itself and
      // nothing changes.
      return [names[key], value.replaceAll('/', key.startsWith('tanggal') ? '-' : '/')]
    })
    return {
      sekolah_id: Number(id),
      ...Object.fromEntries(school),
      sekolah_struktur_organisasi: pictures,
      sekolah_sekolah_sarpas: sarpras.map((facility) => ({ ...facility, sekolah_id: Number(id) })),
    }
  }

  back.on('GET', 'tingkatan/profile/id/:id', ({ params }) => shown(params.id))
  back.on(
    'POST',
    'tingkatan/profile/id/:id',
    ({ me, params, body: { sekolah_id, ...sekolah } }) => {
      // Replaces the whole set, so fields the form leaves out are gone. sekolah_id is taken off
      // first because it is not part of what shown translates.
      editable(me, params.id).sekolah = sekolah
      return shown(params.id)
    },
    'update-profile-gudep-byid',
  )

  back.on(
    'POST',
    'tingkatan/struktur-organisasi/id/:id',
    ({ me, params, body }) => {
      editable(me, params.id).struktur.push(...filesOf(body.file).map((file) => back.keep(file)))
    },
    'post-gudep-struktur-organisasi-byid',
  )
  back.on(
    'DELETE',
    'tingkatan/struktur-organisasi/id/:id',
    ({ me, params }) => void editable(me, params.id).struktur.pop(),
    'delete-gudep-struktur-organisasi-byid',
  )
  back.app.get('/api/files/struktur/:name', (c) => {
    // parseInt stops at the first non-digit, so "123.svg" gives 123.
    const bodyId = Number.parseInt(c.req.param('name'), 10)
    const board = boardOf(world, bodyId, periode[0]?.id).map(({ nama }) => nama)
    // At most seven names of the first listed term are drawn; a body without a board gets the
    // seven office titles instead.
    const drawn = chart(board.length ? board.slice(0, 7) : leaders)
    return c.body(drawn, 200, { 'Content-Type': 'image/svg+xml' })
  })

  back.on(
    'POST',
    'tingkatan/sarpras/id/:id',
    ({ me, params, body: { sarpras, jumlah } }) => {
      const facilities = editable(me, params.id).sarpras
      const added = { id: Date.now(), sarpras, jumlah }
      facilities.push(added)
      return { ...added, sekolah_id: Number(params.id) }
    },
    'post-sarpras-gudep-byid',
  )
  // Returns the stored array along with the entry itself, so that callers can change the entry in
  // place or find it by identity for removal.
  const facilityOf = (me: Account, { id, facility }: Record<string, string>) => {
    const { sarpras } = editable(me, id)
    return { sarpras, one: found(sarpras.find((one) => one.id === Number(facility))) }
  }
  back.on(
    'POST',
    'tingkatan/sarpras/id/:id/:facility',
    ({ me, params, body: { sarpras, jumlah } }) => {
      const changed = Object.assign(facilityOf(me, params).one, { sarpras, jumlah })
      return { ...changed, sekolah_id: Number(params.id) }
    },
    'update-sarpras-gudep-byid',
  )
  back.on(
    'DELETE',
    'tingkatan/sarpras/id/:id/:facility',
    ({ me, params }) => {
      const { sarpras, one } = facilityOf(me, params)
      sarpras.splice(sarpras.indexOf(one), 1)
    },
    'update-sarpras-gudep-byid',
  )

  back.on('GET', 'saka-sako/sk/:id', ({ params }) => {
    const { sk } = found(sakaSako(world).rows.find((unit) => bodyIdOf(unit) === Number(params.id)))
    return { doc_name: sk.name, doc_sk_url: sk.address }
  })
  back.on('GET', 'tingkatan/organisasi-dolvek/:id', ({ query }) => pageOf(komisi, query))
  back.on('GET', 'periode-dolvek', () =>
    periode.map((term) => ({ ...term, sekolah_id: world.bodies.dolvek.sekolahId })),
  )

  /** Those who left a unit without leaving the movement, and who edit a body that is not their own. */
  const inactive = new Set<string>()
  const helpers = new Set<string>()
  // The key joins body and member, such as "12/345", so being inactive in one body says nothing
  // about another. Fields in more come last and win, which lets a board entry put its own
  // is_active over the one from the set.
  const memberOf = (bodyId: number, member: Member, more: object = {}) => {
    const key = `${bodyId}/${member.id}`
    const account = world.accountOfMember(member.id)
    return {
      id: member.id,
      photo: member.foto,
      name: member.nama,
      gol_vantrel: member.golVantrel,
      nta_primer: member.nta,
      penghargaan: [],
      userName: account?.userName,
      userId: account?.uid ?? null,
      is_active: inactive.has(key) ? 0 : 1,
      is_pengurus: (member.body.sekolahId === bodyId ? member.isPengurus : helpers.has(key)) ? 1 : 0,
      ...more,
    }
  }
  const isNamed = ({ name = '' }: Record<string, string>, { nama }: { nama: string }) =>
    nama.toLowerCase().includes(name.trim().toLowerCase())

  for (const path of ['susunan-pengurus/v2/id', 'susunan-pengurus-organisasi']) {
    back.on('GET', `tingkatan/${path}/:id`, ({ params, query }) => {
      // Board entries without a linked member are dropped, which the cast to Member below relies
      // on.
      const rows = boardOf(world, params.id, Number(query.periode)).filter((one) => one.anggota && isNamed(query, one))
      return pageOf(rows, query).map(({ anggota, jabatan, isActive }) =>
        memberOf(Number(params.id), anggota as Member, { jabatan, is_active: isActive ? 1 : 0 }),
      )
    })
  }
  for (const [path, kind] of Object.entries({ listmuda: 'Muda', listdewasa: 'Dewasa' })) {
    back.on('GET', `tingkatan/pangkalan/${path}/id/:id`, ({ params, query }) => {
      const unit = found(world.regionOf(params.id))
      const members = world.members.filter(
        (member) => member.body === unit && member.jenisAnggota === kind && isNamed(query, member),
      )
      return pageOf(members, query).map((member) => memberOf(unit.sekolahId, member))
    })
  }

  back.on(
    'POST',
    'tingkatan/setactivemember/id/:id/:member',
    ({ me, params }) => {
      editable(me, params.id)
      const member = found(world.memberOf(params.member))
      const terms = pengurus(world).rows.filter((one) => one.bodyId === Number(params.id) && one.anggota === member)
      // Someone from another unit may be switched if they hold a term on this body's board;
      // otherwise the request is refused before anything changes.
      if (!terms.length && member.body !== world.regionOf(params.id)) {
        throw new Refusal(422, 'Bukan list anggota dewasa')
      }
      // Each term flips its own flag, so terms that differed still differ afterwards.
      for (const term of terms) term.isActive = !term.isActive
      const key = `${params.id}/${member.id}`
      // delete tells whether the key was there, making this a toggle: a second call restores the
      // first state.
      if (!inactive.delete(key)) inactive.add(key)
    },
    'set-active-andalan',
  )
  back.on(
    'POST',
    'user/toogle-pengurus',
    ({ me, body }) => {
      editable(me, body.sekolah_id)
      const member = found(world.memberOf(body.id))
      const isEditor = isTrue(body.is_pengurus)
      // A person from elsewhere becomes a helper of this body, and neither their isPengurus flag
      // nor their account's office changes.
      if (member.body !== world.regionOf(body.sekolah_id)) {
        helpers[isEditor ? 'add' : 'delete'](`${body.sekolah_id}/${member.id}`)
        return
      }
      // The attendance endpoints read this flag for their rights too, so the switch reaches beyond
      // these lists. The office is set just where the member has an account.
      member.isPengurus = isEditor
      const account = world.accountOfMember(member.id)
      if (account) setOffice(account, 'Admin Gudep', isEditor)
    },
    'post-user-ispengurus',
  )
}
