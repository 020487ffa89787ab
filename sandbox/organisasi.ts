/*
 * Serves the bodies of the movement and the saka and sako units: lists to explore, page headers,
 * addresses and the forms that manage units. Bodies come from the region tree of the world, while
 * units come from their own table and hang on a headquarters in that tree. Member counts and
 * unwritten addresses are computed from ids, so they stay the same between requests. Written
 * addresses are kept in a map beside the routes. Managing units goes through one check that
 * settles which headquarters the caller acts for.
 */
import { type BackEnd, filesOf, found, pageOf, Refusal } from './core'
import { edits, komisi } from './data/organisasi'
import { profilOf } from './data/profil'
import { bodyIdOf, type SakaSako, sakaSako } from './data/saka_sako'
import type { Row } from './table'
import type { Account, Level, Region } from './world'

/**
 * From the widest to the narrowest, which the explore routes rely on to find the levels above. The
 * dolvek is left out and so gets no explore route.
 */
const levels = ['kwarda', 'kwarcab', 'kwarran', 'pangkalan'] as const
/**
 * The header names its code field by the level of the body.
 */
const keyOf: Record<Level, string> = {
  dolvek: 'kode',
  kwarda: 'kode_kwarda',
  kwarcab: 'kode_kwarcab',
  kwarran: 'kode_kwarran',
  pangkalan: 'sekolah_kode_gudep',
}
const emblemOf = (bodyId: number) => `/api/files/lambang/${bodyId}.webp`

/** Far more people than the sandbox knows by name. */
const size: Record<Level, number> = {
  dolvek: 8_400_000,
  kwarda: 240_000,
  kwarcab: 16_000,
  kwarran: 1100,
  pangkalan: 110,
}
/**
 * The id spreads the usual size by a factor from 0.6 to 1.39. Pangkalan 100 has 100 % 80 = 20, so
 * 110 * 0.8 = 88 in total, of which 88 / 9 rounds to 10 adults and leaves 78 young. The young are
 * the remainder, so the parts always add up.
 */
function countsOf({ id, level }: Pick<Region, 'id' | 'level'>) {
  const total = Math.round(size[level] * (0.6 + (id % 80) / 100))
  const adults = Math.round(total / 9)
  return { jumlah_anggota_muda: total - adults, jumlah_anggota_dewasa: adults, jumlah_anggota_total: total }
}

/** The bodies of the movement: found, listed and shown. */
export function organisasi(back: BackEnd) {
  const { world } = back
  const { bodies } = world
  const units = () => sakaSako(world)

  // Returns a test for anything that has a name, ignoring case. Without a text it accepts
  // everything.
  const matching = (text = '') => {
    const wanted = text.toLowerCase()
    return ({ name }: { name: string }) => name.toLowerCase().includes(wanted)
  }

  for (const level of levels) {
    // The level itself and those above it, nearest first: kwarcab gives kwarcab, kwarda.
    const above = levels.slice(0, levels.indexOf(level) + 1).reverse()
    back.open('GET', `tingkatan/explore-${level}`, ({ query }) => {
      // The narrowest area in the query that is known wins. Missing and unknown ones drop out, and
      // with none left the search covers the whole dolvek.
      const [upper = bodies.dolvek] = above.flatMap((key) => world.regionOf(query[key]) ?? [])
      const isWanted = matching(query.name)
      // The walk may stop at the end of the requested page: page 3 with 10 a page needs 30
      // matches. The rows before that page must stay in the list, because pageOf cuts by position
      // from the start.
      const last = (Number(query.page) || 1) * (Number(query.limit) || 10)
      const rows: Region[] = []
      for (const body of bodies.within(upper, level)) {
        if (isWanted(body)) rows.push(body)
        if (rows.length === last) break
      }
      return pageOf(rows, query).map((body) => ({
        id: body.sekolahId,
        name: body.name,
        tingkatan: level,
        kode_gudep: body.kodePria,
        kode: `${body.id}`.slice(-4),
        ...countsOf(body),
        pendidikan_image_url: emblemOf(body.sekolahId),
        sekolah_id: body.sekolahId,
      }))
    })
  }

  /** A body and all above it, by their levels. */
  const chainOf = (body: Region) => {
    const chain: Partial<Record<Level, Region>> = {}
    for (let region: Region | undefined = body; region; region = region.parent) chain[region.level] = region
    return chain
  }
  const schoolOf = (bodyId: number) => {
    // The profile holds these three as form texts, and the header gives them as numbers.
    const { jumlah_guru, jumlah_siswa, jumlah_siswi, ...texts } = profilOf(world, bodyId).sekolah
    return {
      sekolah_id: bodyId,
      ...texts,
      jumlah_guru: Number(jumlah_guru),
      jumlah_siswa: Number(jumlah_siswa),
      jumlah_siswi: Number(jumlah_siswi),
    }
  }
  const headerOf = (body: Region) => {
    // Levels below the body are missing from the chain, so their fields stay undefined. A kwarda,
    // for example, has no kwarcab name or id.
    const { kwarda, kwarcab, kwarran } = chainOf(body)
    return {
      sekolah_url_pp: emblemOf(body.sekolahId),
      sekolah_id: body.sekolahId,
      sekolah_name: body.name,
      [keyOf[body.level]]: body.kodePria ?? `${body.id}`.slice(-4),
      tingkatan: body.level,
      kwartir: bodies.dolvek.name,
      kwarda: kwarda?.name,
      kwarcab: kwarcab?.name,
      kwarran: kwarran?.name,
      kwarda_id: kwarda?.sekolahId,
      kwarcab_id: kwarcab?.sekolahId,
      kwarran_id: kwarran?.sekolahId,
      propinsi_id: kwarda?.id,
      kabupaten_id: kwarcab?.id,
      kecamatan_id: kwarran?.id,
      jumlah_kwarcab: body.level === 'kwarda' ? bodies.below(body).length : 0,
      jumlah_kwarran: body.level === 'kwarcab' ? bodies.below(body).length : 0,
      jumlah_pangkalan: body.level === 'kwarran' ? bodies.below(body).length : 0,
      jumlah_anggota_aktif: countsOf(body).jumlah_anggota_total,
      sekolah_status: body.level === 'pangkalan' ? schoolOf(body.sekolahId) : null,
    }
  }
  back.open('GET', 'tingkatan/header/id/:id', ({ params }) => {
    // One id can mean a committee, a unit or a region, and they are tried in that order. A
    // committee borrows the header of the dolvek and replaces its id, name and picture.
    const committee = komisi.flatMap(({ children }) => children).find(({ id }) => id === Number(params.id))
    if (committee) {
      const { id: sekolah_id, name: sekolah_name, image_url: sekolah_url_pp } = committee
      return { ...headerOf(bodies.dolvek), sekolah_id, sekolah_name, sekolah_url_pp }
    }
    // Units are matched by their body id, not by their row id, which is a different number.
    const unit = units().rows.find((unit) => bodyIdOf(unit) === Number(params.id))
    if (!unit) return headerOf(found(world.regionOf(params.id)))
    return {
      ...headerOf(unit.headquarters),
      sekolah_url_pp: emblemOf(bodyIdOf(unit)),
      sekolah_id: bodyIdOf(unit),
      sekolah_name: unit.name,
      kode: unit.kode,
      basis: unit.basis,
      jumlah_anggota_aktif: countsOf({ id: unit.id, level: 'pangkalan' }).jumlah_anggota_total,
    }
  })

  /** An address that somebody has written takes the place of the drawn one. */
  const seats = new Map<string, Record<string, string>>()
  // One id in seven has no address, such as 10, as 10 % 7 = 3. Id 11 gets No. 11 at -6.891 and
  // 107.611. Written fields are spread last and win, and any field the form left out keeps its
  // computed value.
  const seatOf = (id = '') => {
    const number = Number(id)
    if (number % 7 === 3) return { sekolah_id: number, alamat: null, ...seats.get(id) }
    return {
      sekolah_id: number,
      alamat: `Jl. Tunas Kelapa No. ${number % 190}`,
      alamat_latitude: (-6.88 - (number % 97) / 1000).toFixed(3),
      alamat_longitude: (107.6 + (number % 89) / 1000).toFixed(3),
      ...seats.get(id),
    }
  }
  back.on('GET', 'tingkatan/lokasi/id/:id', ({ params }) => seatOf(params.id))
  back.on(
    'POST',
    'tingkatan/lokasi/id/:id',
    ({ me, params, body }) => {
      if (!edits(world, me, params.id)) throw new Refusal(403, 'Anda tidak memiliki akses')
      // Stored under the id as text, just as seatOf looks it up. A new form replaces the former
      // one as a whole.
      seats.set(params.id ?? '', body)
    },
    'update-lokasi-gudep-byid',
  )

  back.on('GET', 'saka-sako/list', ({ query }) => {
    const level = query.tingkatan === 'nasional' ? 'dolvek' : query.tingkatan
    // The narrower kabupaten goes before the province, and without either the whole dolvek is
    // searched.
    const upper = world.regionOf(query.kab_id) ?? world.regionOf(query.prov_id) ?? bodies.dolvek
    const rows = units().rows.filter(
      ({ basis, headquarters }) =>
        basis === query.basis && headquarters.level === level && world.isWithin(headquarters, upper),
    )
    return pageOf(rows.filter(matching(query.search)), query).map((unit) => ({
      id: unit.id,
      sekolah_id: bodyIdOf(unit),
      name: unit.name,
      tingkatan: unit.headquarters.level,
      kode: unit.kode,
      ...countsOf({ id: unit.id, level: 'pangkalan' }),
      pendidikan_image_url: emblemOf(bodyIdOf(unit)),
    }))
  })

  /** Whose units somebody looks after. */
  const headquartersOf = ({ isAdmin, member }: Account) => {
    // An admin acts for the dolvek and a board member for the own body. Everybody else is refused,
    // as are the boards of a kwarran or pangkalan, which keep no units.
    const body = isAdmin ? bodies.dolvek : member?.isPengurus ? member.body : undefined
    if (!body || !['dolvek', 'kwarda', 'kwarcab'].includes(body.level))
      throw new Refusal(403, 'Anda tidak memiliki akses')
    return body
  }
  const managed = (me: Account) => {
    const headquarters = headquartersOf(me)
    // Compares the very same body, so a kwarda does not manage the units of the kwarcabs below it.
    return units().rows.filter((unit) => unit.headquarters === headquarters)
  }
  // A unit of another headquarters counts as missing, because the search covers just the managed
  // ones.
  const managedOne = (me: Account, id?: string) => found(managed(me).find((unit) => unit.id === Number(id)))
  const whole = (unit: Row<SakaSako>) => ({
    id: unit.id,
    sekolah_id: bodyIdOf(unit),
    tingkatan: unit.headquarters.name,
    name: unit.name,
    basis: unit.basis,
    kode: unit.kode,
    ketua: unit.ketua,
    nomor_sk_pengurus: unit.nomorSk,
    alamat: unit.alamat,
    foto_ketua: unit.foto,
    doc_sk_url: unit.sk.address,
    doc_name: unit.sk.name,
  })
  back.on('GET', 'saka-sako/list-kelola', ({ me, query }) => {
    const rows = managed(me).filter(({ basis }) => !query.basis || basis === query.basis)
    return pageOf(rows.filter(matching(query.search)), query).map(whole)
  })
  back.on('GET', 'saka-sako/list-kelola/:id', ({ me, params }) => whole(managedOne(me, params.id)))

  // biome-ignore lint/suspicious/noExplicitAny: a form
  const written = (body: any, before?: SakaSako) => {
    // Names are unique over all units, not just the caller's. The unit being edited is passed
    // over, or saving it under its own name would fail.
    if (units().rows.some((unit) => unit !== before && unit.name === body.nama)) {
      throw new Refusal(422, 'isian tidak valid')
    }
    // A new upload is kept and its address stored. Without one the photo falls back to the address
    // sent in the form and the document to that of the unit before, which a new unit does not
    // have.
    const [foto] = filesOf(body.foto_ketua)
    const [sk] = filesOf(body.doc_sk)
    return {
      name: body.nama,
      basis: body.basis,
      kode: body.kode,
      ketua: body.ketua,
      nomorSk: body.nomor_sk_pengurus,
      alamat: body.alamat,
      foto: foto ? back.keep(foto) : body.foto_ketua_url,
      sk: sk ? { address: back.keep(sk), name: sk.name } : found(before?.sk),
    }
  }
  back.on('POST', 'saka-sako/create', ({ me, body }) => {
    // The right is checked before the form is read, so a refused caller leaves no uploaded files
    // behind.
    units().add({ headquarters: headquartersOf(me), ...written(body) })
  })
  back.on('POST', 'saka-sako/edit/:id', ({ me, params, body }) => {
    const unit = managedOne(me, params.id)
    // Changes the row in place; the form carries neither id nor headquarters into it, so both
    // stay.
    Object.assign(unit, written(body, unit))
  })
  back.on('DELETE', 'saka-sako/delete/:id', ({ me, params }) => {
    units().remove(managedOne(me, params.id).id)
  })

  back.on('GET', 'anggota/search-anggota', ({ me, query }) => {
    // Called for its refusal alone: the search is open to those who manage units, but it is not
    // limited to their own area.
    headquartersOf(me)
    const upper = world.regionOf(query.kwartir_id)
    // A missing or unknown kwartir gives an empty list and not all members.
    const rows = upper ? world.members.filter(({ body }) => world.isWithin(body, upper)) : []
    return rows.map(({ id, nama, foto }) => ({ id, name: nama, photo_profile: foto }))
  })
}
