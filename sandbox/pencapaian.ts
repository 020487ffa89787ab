/*
 * Registers the endpoints that show what members have earned and which of their requests are still
 * open. Everything is derived from the world on each call: earned badges, current rank and waiting
 * rows come from helpers that take the world, and the handlers shape them into replies. One table
 * of open requests feeds two uses, the registration with askedEarlier and the list for approval,
 * so both follow the same idea of what is waiting.
 */
import { askedEarlier, refuseClosed, refuseReader } from './approval'
import { type BackEnd, Envelope, found, pageOf } from './core'
import { ofMember } from './data/anggota'
import { garudaStateOf } from './data/garuda'
import { currentTier, currentTku, earnedTkk, earnedTku, kenaikan, skk, sku, tingkatRef } from './data/pencapaian'
import { dateText, leads, rowOf } from './shapes'
import { aboutOf, pengajuanOf, tkkDetail, tkuDetail } from './sku_skk'
import type { Member } from './world'

/** How far members have come, and whose requests wait. */
export function pencapaian(back: BackEnd) {
  const { world } = back
  back.on('GET', 'data-potensi/detail-list-anggota/:anggotaId', ({ params, ...reader }) => {
    const member = found(world.memberOf(params.anggotaId))
    // Stands before anything is gathered, so a refused reader gets no part of the reply.
    refuseReader(world, reader, member)
    const tku = currentTku(world, member)
    const badges = earnedTkk(world, member.id).map(({ ref }) => ref)
    // The spread has to come first: the undefined below then overwrites the value from the row,
    // and JSON leaves such a field out. Tiers count from 1 and the list from 0, so tier 2 takes
    // tingkatRef[1]. Without a current tku the id is 0 and last_tku is left out.
    return {
      ...rowOf(world, member),
      // Only the list gives it.
      jenis_kelamin: undefined,
      tku_id: tku?.id ?? 0,
      last_tku: tku && tkuDetail(tku),
      last_tkk: tingkatRef[currentTier(world, member) - 1],
      sekunder: { tanggal_lantik: member.tanggalLantik, warga_negara: 'Indonesia' },
      is_garuda: garudaStateOf(world, member),
      ajukan_tingkatan: {
        tku: earnedTku(world, member.id).at(-1)?.name,
        tkk: tingkatRef.map(({ id, name }) => ({ name, count: badges.filter(({ tingkat }) => tingkat === id).length })),
      },
    }
  })
  back.on(
    'GET',
    'data-potensi/get-list-anggota',
    ({ me, query }) => {
      const { search = '', pangkalan_id, kecamatan_id, kabupaten_id, provinsi_id } = query
      // The narrowest region given wins: a pangkalan goes before a kecamatan, and a provinsi
      // counts only when nothing else is named.
      const asked = pangkalan_id || kecamatan_id || kabupaten_id || provinsi_id
      // The region asked for and the reader's own body both apply, so asking for a wider region
      // doesn't widen what a reader sees. An administrator who names no region leaves this list
      // empty, and every() on an empty list lets all members through.
      const bodies = [asked && found(world.regionOf(asked)), !me.isAdmin && me.member?.body].filter((body) => !!body)
      const text = search.toLowerCase()
      const members = world.members.filter(
        ({ nama, nta, body }) =>
          bodies.every((upper) => world.isWithin(body, upper)) && `${nama} ${nta}`.toLowerCase().includes(text),
      )
      // Cut to the page first, so rows are built just for the members on it.
      return pageOf(members, query).map((member) => rowOf(world, member))
    },
    'get-data-potensi',
  )

  const earned = { tkk: earnedTkk, tku: earnedTku }
  // The kind goes into the path and the field names: tkk gives get-tkk, tkk_id and tkk_detail. A
  // ref that has a tingkat is described as a tkk, any other as a tku.
  for (const [kind, earnedBy] of Object.entries(earned)) {
    back.on('GET', `kevantrelan/${kind}/get-${kind}`, ({ query, ...reader }) => {
      refuseClosed(world, reader, query.anggota_id, 'is_tkktku_locked')
      return earnedBy(world, query.anggota_id).map(({ id, ref, tanggal }) => ({
        id,
        anggota_id: Number(query.anggota_id),
        [`${kind}_id`]: ref.id,
        tanggal_terima: dateText(tanggal),
        status_approve: 'Approved',
        [`${kind}_detail`]: 'tingkat' in ref ? tkkDetail(ref) : tkuDetail(ref),
      }))
    })
  }

  // Functions instead of lists, so each call sees the rows as they stand then and not as they were
  // when the endpoints were registered.
  const waiting = {
    SKU: () => sku(world).rows.filter(({ disetujui, isDitolak }) => !disetujui && !isDitolak),
    SKK: () => skk(world).rows.filter(({ disetujui, isDitolak }) => !disetujui && !isDitolak),
    KENAIKAN_SKU: () => kenaikan(world).rows.filter(({ status }) => status === 'Sedang Diajukan'),
  }
  for (const [kind, open] of Object.entries(waiting)) {
    askedEarlier<{ member: Member }>(
      world,
      kind,
      open,
      ({ member }) => aboutOf(member),
      ({ member }) => member.id,
    )
  }
  back.on('GET', 'anggota/get-list-anggota-persetujuan-skk-sku', ({ me, query }) => {
    const unit = found(world.regionOf(query.pangkalan_id))
    // The cast checks nothing. An unknown type has no entry in the table, so found below is given
    // undefined before the call is made.
    const type = query.type_pencapaian as keyof typeof waiting
    const isAsked = (member: Member) => world.isWithin(member.body, unit) && leads(world, me, member)
    const rows = found(waiting[type])().filter(({ member }) => isAsked(member))
    // A member with several open requests is listed once, at the place of the first. The Set
    // compares objects, so the rows of one member must share the same member object.
    const members = [...new Set(rows.map(({ member }) => member))]
    const show = (row: (typeof rows)[number]) => {
      // Only requests for a rise in rank carry a tku; the others carry an item, and their field is
      // named after the type, such as sku_item.
      if ('tku' in row)
        return { id: row.id, created_at: row.tanggal, tku_id: row.tku.id, tku_detail: tkuDetail(row.tku) }
      const { id, deskripsi } = row.item
      return { ...pengajuanOf(row), [`${type.toLowerCase()}_item`]: { id, deskripsi_item: deskripsi } }
    }
    const key = type === 'KENAIKAN_SKU' ? 'tku' : type.toLowerCase()
    // The total counts the members before paging, so it stays the same from page to page.
    return new Envelope({
      meta: { status: 'success', message: 'Berhasil' },
      data: pageOf(members, query).map((member) => ({
        ...rowOf(world, member),
        [key]: ofMember(rows, member.id).map(show),
      })),
      page: { total: members.length },
    })
  })
}
