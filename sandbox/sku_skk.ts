/*
 * Young members ask here for single requirements and then for a whole level, and leaders decide on
 * both. A requirement request is a row of the `sku` or `skk` table: approval stamps `disetujui`,
 * refusal sets `isDitolak`, and the answers derive what they show from these two fields. A level
 * request is a row of `kenaikan`, accepted once the items of the current level are approved, so
 * requirements come first. Whoever writes for another member passes `ledBy`, while the item lists
 * pass `refuseReader`. Requests reach the leaders through `ask`, decisions reach the member
 * through `tell`.
 */
import { askLeaders, refuseReader } from './approval'
import { type BackEnd, found, Refusal } from './core'
import { lencana, ofMember as of } from './data/anggota'
import {
  currentTier,
  currentTku,
  type Kenaikan,
  kenaikan,
  type Pengajuan,
  skk,
  sku,
  type Tkk,
  type Tku,
  tingkatRef,
  tkkRef,
  tkuRef,
} from './data/pencapaian'
import { dateText, dayText, deciderOf, leads, rowOf } from './shapes'
import type { Row, Table } from './table'
import type { Account, Member, World } from './world'

/** All that these notifications show of the member. */
export const aboutOf = ({ id, nama }: Member) => ({ id, nama })
/**
 * Approvals are stamped with this text and `underDecision` compares it for equality, so both have
 * to use the same format.
 */
const today = () => dayText(Date.now())

/**
 * `kode` is the last digit of the id: a level with id 23 gets 3.
 */
export const tkuDetail = ({ id, golId, name, golongan }: Tku) => ({
  id,
  gol_vantrel_id: golId,
  name,
  kode: id % 10,
  description: `${golongan} ${name}`,
  image_url: lencana(name),
  is_delete: 0,
  gol_vantrel: { id: golId, name: golongan },
})
export const tkkDetail = ({ id, name, tingkat }: Tkk) => ({
  id,
  id_tingkat: tingkat,
  name,
  image_url: lencana(name),
  description: '',
  is_delete: 0,
})
/** A request for one requirement, as approvers read it. */
export const pengajuanOf = ({ id, member, diajukan, disetujui, by }: Row<Pengajuan<unknown>>) => ({
  id,
  anggota_id: member.id,
  status: disetujui ? 1 : 0,
  tanggal_pengajuan: diajukan,
  tanggal_persetujuan: disetujui ?? null,
  approve_by: by?.member?.id ?? null,
})
/**
 * `status` has three values: '1' for approved, '0' for waiting, null for not asked. `granted` is
 * the date of a level that was granted as a whole; it fills in where the requirement has no date
 * of its own. With no row and a `granted` date, the item shows '1' with that date twice and a null
 * `id_persetujuan`.
 */
const itemOf = (rows: Row<Pengajuan<unknown>>[], { id, deskripsi }: Tku['items'][0], granted?: string) => {
  // A refused row is passed over, so the item looks as if it had not been asked for and can be
  // requested again.
  const row = rows.find(({ item, isDitolak }) => item.id === id && !isDitolak)
  const approvedAt = row?.disetujui ?? granted
  return {
    id,
    deskripsi_item: deskripsi,
    status: approvedAt ? '1' : row ? '0' : null,
    tanggal_pengajuan: row?.diajukan ?? granted ?? null,
    tanggal_persetujuan: approvedAt ?? null,
    id_persetujuan: row?.id ?? null,
  }
}

/** The values of a form that numbers them: `ids[0]`, `ids[1]` … */
const numbered = (body: Record<string, unknown>, name: string) =>
  Object.entries(body).flatMap(([key, value]) => (key.startsWith(`${name}[`) && value ? [Number(value)] : []))

/**
 * `ids_persetujuan` holds ids of request rows, not ids of requirements.
 */
type Decision = { id_anggota: number; ids_persetujuan: number[] }

/** The requirements of young members: what is met, who asks and who approves. */
export function skuSkk(back: BackEnd) {
  const { world } = back
  // Throws 403 unless `me` leads the member, so a handler that gets a member back from here needs
  // no further check of rights.
  const ledBy = (me: Account, id: unknown) => {
    const member = found(world.memberOf(id))
    if (!leads(world, me, member)) throw new Refusal(403, 'Anda tidak memiliki akses')
    return member
  }
  const tell = (member: Member, me: Account, kind: string) =>
    world.notify(world.accountOfMember(member.id), `NOTIFICATION_${kind}`, {
      key: `${member.id}`,
      model: () => aboutOf(member),
      from: [me],
    })
  const ask = (member: Member, kind: string) => askLeaders(world, member, kind, member.id, () => aboutOf(member))

  back.on('GET', 'sku/ref-tku', ({ query }) =>
    tkuRef.filter(({ golongan }) => golongan === query.search).map(({ id, name }) => ({ id, name })),
  )
  back.on('GET', 'skk/get-ref-tkk-detail/:anggotaId', ({ params }) =>
    found(world.memberOf(params.anggotaId)).jenisAnggota === 'Muda'
      ? tingkatRef.map((tier) => ({ ...tier, id_tingkat: tier.id }))
      : [],
  )
  back.on('GET', 'sku/get-items/:anggotaId', ({ params: { anggotaId }, query, ...reader }) => {
    refuseReader(world, reader, found(world.memberOf(anggotaId)))
    const tku = found(tkuRef.find(({ id }) => id === Number(query.ref_tku_id)))
    // Levels are compared by identity: `row.tku` has to be the very object from `tkuRef`, and a
    // copy with equal fields would not match.
    const request = of(kenaikan(world).rows, anggotaId).find((row) => row.tku === tku)
    // A level still waiting shows its status but no approval. Once granted, its date is also
    // handed to `itemOf`, which marks the items without an approval of their own as met.
    const isGranted = request?.status === 'Selesai'
    // A granted request may name nobody who decided it; the first leader of the member then stands
    // in, and there may be none of those either.
    const by = isGranted ? (request.by ?? world.leadersOf(request.member)[0]) : undefined
    const rows = of(sku(world).rows, anggotaId)
    return [
      {
        ...tkuDetail(tku),
        status_pengajuan: request?.status ?? null,
        approval: isGranted
          ? {
              id: request.id,
              anggota_id: request.member.id,
              tku_id: tku.id,
              tanggal_terima: dateText(request.tanggal),
              date_approve: dateText(request.tanggal),
              tempat: request.tempat,
              no_surat_hak_bina: request.noShb || null,
              status_approve: 'Approved',
              approved_by: by?.member?.id,
              user_approval: by && { ...deciderOf(by), pangkalan: by.member?.body.name },
            }
          : null,
        items: tku.items.map((item) => itemOf(rows, item, isGranted ? request.tanggal : undefined)),
      },
    ]
  })
  back.on('GET', 'skk/get-items', ({ query: { tkk_name, id_anggota }, ...reader }) => {
    // An unknown badge name leaves `tier` undefined, which matches no badge tier, so the answer is
    // an empty list and not an error.
    const tier = tingkatRef.find(({ name }) => name === tkk_name)?.id
    const member = found(world.memberOf(id_anggota))
    refuseReader(world, reader, member)
    const rows = of(skk(world).rows, id_anggota)
    return tkkRef
      .filter(({ tingkat }) => tingkat === tier)
      .map((badge) => ({
        id: badge.id,
        name: badge.name,
        is_tingkatan_active: badge.tingkat <= currentTier(world, member),
        items: badge.items.map((item) => itemOf(rows, item)),
        tkk_detail: tkkDetail(badge),
      }))
  })

  /** SKU and SKK go the same way: the member says which requirements are met, a leader approves or refuses each. */
  const requests = <R extends Tku | Tkk>(
    name: 'sku' | 'skk',
    rowsOf: (world: World) => Table<Pengajuan<R>>,
    openTo: (member: Member) => R[],
  ) => {
    // Part of the notification kind: 'sku' becomes `NOTIFICATION_SKU_PENCAPAIAN_APPROVED` once
    // `tell` has put its prefix before it.
    const NAME = name.toUpperCase()
    const idsOf = (body: Record<string, unknown>) => numbered(body, 'id_persetujuan_ids')
    // Ids that belong to another member or are approved already are dropped without an error, and
    // if none is left nobody is notified. A row refused earlier can still be approved, which is
    // why `isDitolak` is reset.
    const approve = (me: Account, member: Member, ids: number[]) => {
      const rows = of(rowsOf(world).rows, member.id).filter(({ id, disetujui }) => ids.includes(id) && !disetujui)
      for (const row of rows) Object.assign(row, { disetujui: today(), by: me, isDitolak: false })
      if (rows.length) tell(member, me, `${NAME}_PENCAPAIAN_APPROVED`)
    }
    // Unlike `approve`, this throws 422 when nothing is left to decide. An approved row cannot be
    // refused any more, but one refused before still counts as open, because the filter looks at
    // `disetujui` alone.
    const reject = (me: Account, member: Member, ids: number[]) => {
      const open = of(rowsOf(world).rows, member.id).filter(({ id, disetujui }) => ids.includes(id) && !disetujui)
      if (!open.length) throw new Refusal(422, 'Pengajuan ini sudah diputuskan')
      // Approvers still see what they refused.
      for (const row of open) row.isDitolak = true
      tell(member, me, `${NAME}_PENCAPAIAN_REJECTED`)
    }

    back.on(
      'POST',
      `${name}/bulk-pengajuan`,
      ({ me, body }) => {
        // An account without a member never counts as its own asker, since `undefined` equals no
        // number; it has to pass `ledBy`.
        const isOwn = me.member?.id === Number(body.anggota_id)
        const member = isOwn ? (me.member as Member) : ledBy(me, body.anggota_id)
        const { rows, add, remove } = rowsOf(world)
        const ids = numbered(body, `item_${name}_ids`)
        // Every id is resolved before a row is touched, so one requirement that is not open to the
        // member refuses the whole request and leaves the table unchanged.
        const met = ids.map((id) => {
          const ref = openTo(member).find(({ items }) => items.some((item) => item.id === id))
          const item = ref?.items.find((item) => item.id === id)
          if (!ref || !item) throw new Refusal(422, 'Pencapaian ini belum dapat diajukan')
          return { ref, item }
        })
        // Asking again is harmless: a waiting or approved row keeps its id and date. A refused one
        // is removed and replaced by a new row, dated today. The ids are collected because
        // `approve` needs them when a leader is asking.
        const added = met.map(({ ref, item }) => {
          const before = of(rows, member.id).find((row) => row.item.id === item.id)
          if (before && !before.isDitolak) return before.id
          if (before) remove(before.id)
          return add({ member, ref, item, diajukan: today() }).id
        })
        // What a leader enters for a member is approved at once, without a request to the leaders.
        if (isOwn) ask(member, NAME)
        else approve(me, member, added)
      },
      name === 'sku' ? 'post-ajukan-approve-sku' : undefined,
    )
    back.on('POST', `${name}/bulk-approve`, ({ me, body }) => approve(me, ledBy(me, body.anggota_id), idsOf(body)))
    // The member is taken from the row found, so `ledBy` checks the real owner of the request and
    // not a value sent along.
    back.on('GET', `${name}/rejected/:id`, ({ me, params }) => {
      const { id, member } = rowsOf(world).find(params.id)
      reject(me, ledBy(me, member.id), [id])
    })
    for (const [verb, decide] of Object.entries({ approve, reject })) {
      back.on(
        'POST',
        `${name}/bulk-${verb}-anggota`,
        ({ me, body }) => {
          // Entries are decided in order. A refusal for one member ends the loop, and what was
          // decided for those before stands.
          for (const { id_anggota, ids_persetujuan } of body.rows as Decision[]) {
            decide(me, ledBy(me, id_anggota), ids_persetujuan)
          }
        },
        `post-bulk-${verb}-${name}`,
      )
    }
  }
  // Requirements of the current level alone are open. Without a current level, `[[]].flat()` gives
  // an empty list, and every id is then refused.
  requests('sku', sku, (member) => [currentTku(world, member) ?? []].flat())
  // Badges are open up to and including the member's tier: at tier 2, those of tiers 1 and 2.
  requests('skk', skk, (member) => tkkRef.filter(({ tingkat }) => tingkat <= currentTier(world, member)))

  /** What waits, with all else of the same level or badge. What was decided today is still shown. */
  const underDecision = <R>(rows: Row<Pengajuan<R>>[]) => {
    // One row that is open or approved today keeps its whole level or badge in view. With one item
    // approved last week and another waiting, both are shown; had both been approved last week,
    // neither would be. Refused rows have no `disetujui` and so count as open.
    const refs = new Set(rows.filter(({ disetujui }) => !disetujui || disetujui === today()).map(({ ref }) => ref))
    return rows.filter(({ ref }) => refs.has(ref))
  }
  back.on('GET', 'sku/detail-notification/:anggotaId', ({ params, ...reader }) => {
    const member = found(world.memberOf(params.anggotaId))
    refuseReader(world, reader, member)
    // A refused row stays in the list with `pengajuan` null, so approvers still see the
    // requirement itself.
    const items = underDecision(of(sku(world).rows, member.id)).map((row) => ({
      id: row.item.id,
      deskripsi_item: row.item.deskripsi,
      tku_id: row.ref.id,
      pengajuan: row.isDitolak ? null : { ...pengajuanOf(row), item_sku_id: row.item.id },
      tku_detail: tkuDetail(row.ref),
    }))
    return { anggota: rowOf(world, member), items: items.sort((one, other) => one.id - other.id) }
  })
  back.on('GET', 'skk/detail-notification/:anggotaId', ({ params, ...reader }) => {
    const member = found(world.memberOf(params.anggotaId))
    refuseReader(world, reader, member)
    const rows = underDecision(of(skk(world).rows, member.id)).sort((one, other) => one.item.id - other.item.id)
    const items = tingkatRef.map((tier) => ({
      ...tier,
      skk_item: rows
        .filter(({ ref }) => ref.tingkat === tier.id)
        .map((row) => ({
          id: row.item.id,
          deskripsi_item: row.item.deskripsi,
          tkk_id: row.ref.id,
          pengajuan: row.isDitolak ? null : { ...pengajuanOf(row), item_skk_id: row.item.id },
          tkk_detail: tkkDetail(row.ref),
        })),
    }))
    // Tiers without a row under decision are left out.
    return { anggota: rowOf(world, member), items: items.filter(({ skk_item }) => skk_item.length) }
  })

  // A young member asks for the next level, an adult grants it.
  back.on(
    'POST',
    'sku/pengajuan-pencapaian',
    ({ me, body }) => {
      const isOwn = me.member?.id === Number(body.anggota_id)
      const member = isOwn ? (me.member as Member) : ledBy(me, body.anggota_id)
      // The level is worked out here and `tku_id` is merely compared with it, so a level can be
      // neither skipped nor repeated.
      const tku = currentTku(world, member)
      // With five items in the level and four approved rows, the request is refused.
      const approved = of(sku(world).rows, member.id).filter(({ ref, disetujui }) => ref === tku && disetujui)
      const before = of(kenaikan(world).rows, member.id).find((row) => row.tku === tku)
      if (
        !tku ||
        tku.id !== Number(body.tku_id) ||
        approved.length < tku.items.length ||
        before?.status === 'Selesai'
      ) {
        throw new Refusal(422, 'Tingkatan ini belum dapat diajukan')
      }
      // A member cannot ask twice, but a leader goes on with the waiting request and grants it.
      if (before && isOwn) throw new Refusal(422, 'Kenaikan tingkatan sudah diajukan')
      const { tanggal_terima: tanggal, tempat = '', no_surat_hak_bina: noShb = '' } = body
      const request = before ?? kenaikan(world).add({ member, tku, status: 'Sedang Diajukan', tanggal, tempat, noShb })
      if (isOwn) ask(member, 'KENAIKAN_SKU')
      else grant(me, request, { tanggal, tempat, noShb })
    },
    'post-ajukan-approve-kenaikan-tingkatan',
  )
  const grant = (me: Account, request: Row<Kenaikan>, letter: Pick<Kenaikan, 'tanggal' | 'tempat' | 'noShb'>) => {
    Object.assign(request, letter, { status: 'Selesai', by: me })
    tell(request.member, me, 'SKU_KENAIKAN_APPROVED')
  }
  // Both bulk routes pick the waiting rows in the same way and differ in `decide`. Ids of other
  // members and of finished levels are passed over.
  const decideLevels = (verb: 'approve' | 'reject', decide: (me: Account, row: Row<Kenaikan>, noShb: string) => void) =>
    back.on(
      'POST',
      `sku/${verb}-multiple-pencapaian`,
      ({ me, body: { rows, no_surat_hak_bina = '' } }) => {
        for (const { id_anggota, ids_persetujuan } of rows as Decision[]) {
          const waiting = of(kenaikan(world).rows, ledBy(me, id_anggota).id).filter(
            ({ id, status }) => ids_persetujuan.includes(id) && status === 'Sedang Diajukan',
          )
          for (const row of waiting) decide(me, row, no_surat_hak_bina)
        }
      },
      `post-bulk-${verb}-kenaikan`,
    )
  // A bulk approval brings no date or place, so today and the name of the member's unit are put in
  // the letter.
  decideLevels('approve', (me, row, noShb) => grant(me, row, { tanggal: today(), tempat: row.member.body.name, noShb }))
  // Refusing a level deletes its row, unlike a refused requirement, so the member can ask for it
  // anew.
  decideLevels('reject', (me, { id, member }) => {
    kenaikan(world).remove(id)
    tell(member, me, 'SKU_KENAIKAN_REJECTED')
  })
}
