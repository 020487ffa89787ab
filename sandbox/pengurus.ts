/*
 * Registers the endpoints for the boards of organisations and for the meetings of the two upper
 * levels. Reading is open to whoever reaches the endpoint, while each change first asks whether
 * the account may edit the body concerned. Rows are then looked up together with the body in the
 * path, so the right to edit one body gives no hold on the entries of another. Boards and meetings
 * live in tables taken from the world, and changes are made to the stored rows themselves.
 */
import { type BackEnd, found, isTrue, pageOf, Refusal } from './core'
import { musyawarah } from './data/musyawarah'
import { edits } from './data/organisasi'
import { boardOf, type Pengurus, pengurus, periode } from './data/pengurus'
import type { Row } from './table'
import type { Account } from './world'

/** The boards of organisations, and the meetings that elect them. */
export function pengurusEndpoints(back: BackEnd) {
  const { world } = back
  // Ends the request by throwing, so it has to run before the first change.
  const editable = (me: Account, id: unknown) => {
    if (!edits(world, me, `${id}`)) throw new Refusal(403, 'Anda tidak memiliki akses')
  }

  const board = 'tingkatan/susunan-pengurus/id/:id'
  // Looked up once, when the endpoints are registered. It is undefined if no period is active.
  const current = periode.find(({ is_active }) => is_active)?.id
  const entryOf = ({ id, entry }: Record<string, string>) => {
    const row = pengurus(world).find(entry)
    // An entry that exists but belongs to another body is treated like one that doesn't exist:
    // with id 5 in the path, a row whose bodyId is 7 becomes undefined.
    return found(row.bodyId === Number(id) ? row : undefined)
  }
  // A post can be held by someone who is no member: then the ids and the photo are null, and only
  // the name is known.
  const shown = ({ id, bodyId, anggota, no_urut, jabatan, nama, isActive }: Row<Pengurus>) => ({
    id,
    sekolah_id: bodyId,
    anggota_id: anggota?.id ?? null,
    userId: world.accountOfMember(anggota?.id)?.uid ?? null,
    no_urut,
    jabatan,
    nama,
    photo: anggota?.foto ?? null,
    is_active: isActive ? 1 : 0,
  })
  // biome-ignore lint/suspicious/noExplicitAny: a form
  const written = ({ no_urut, jabatan, nama, periode_pangkalan_id, anggota_id }: any) => ({
    no_urut: Number(no_urut),
    jabatan,
    nama,
    periode: Number(periode_pangkalan_id),
    // Who is not named stays; an empty id lets the member go.
    ...(anggota_id !== undefined && { anggota: world.memberOf(anggota_id) }),
  })
  // A missing period becomes NaN and an empty one 0. Both are falsy, so the current period is
  // shown.
  back.on(
    'GET',
    board,
    ({ params, query }) => pageOf(boardOf(world, params.id, Number(query.periode) || current), query).map(shown),
    'get-gudep-susunan-pengurus-byid',
  )
  back.on(
    'POST',
    board,
    ({ me, params, body }) => {
      editable(me, params.id)
      pengurus(world).add({ bodyId: Number(params.id), isActive: true, ...written(body) })
    },
    'post-gudep-susunan-pengurus-byid',
  )
  back.on(
    'POST',
    `${board}/:entry`,
    ({ me, params, body }) => {
      editable(me, params.id)
      // The entry is looked up before anything is assigned, so a mismatch leaves the row as it
      // was.
      Object.assign(entryOf(params), written(body), { isActive: isTrue(body.is_active) })
    },
    'update-gudep-susunan-pengurus-byid',
  )
  back.on(
    'DELETE',
    `${board}/:entry`,
    ({ me, params }) => {
      editable(me, params.id)
      pengurus(world).remove(entryOf(params).id)
    },
    'update-gudep-susunan-pengurus-byid',
  )

  // Both levels get the same four endpoints and differ only in the path and in the name of the
  // flag that tells the app whether the reader may edit.
  for (const [level, path] of [
    ['kwarda', 'provinsi/:id/musda'],
    ['kwarcab', 'kabupaten/:id/muscab'],
  ] as const) {
    const flag = level === 'kwarda' ? 'self_provinsi' : 'self_kabupaten'
    const headquartersOf = (id: unknown) => found(world.bodies.find(id))
    const managed = (me: Account, id: unknown) => {
      const headquarters = headquartersOf(id)
      // The right is asked for by sekolahId, not by the id in the path: a headquarters has both,
      // and boards are edited under the former.
      editable(me, headquarters.sekolahId)
      return headquarters
    }
    const meetingOf = (me: Account, { id, entry }: Record<string, string>) => {
      const headquarters = managed(me, id)
      // Headquarters are compared as objects, so a meeting must hold the very object that
      // world.bodies gives out. A meeting of another headquarters isn't found, even if its number
      // exists.
      return found(musyawarah(world).rows.find((one) => one.id === Number(entry) && one.headquarters === headquarters))
    }
    back.on('GET', path, ({ me, params }) => {
      const headquarters = headquartersOf(params.id)
      // The filter makes a new array, so the sort below doesn't reorder the stored rows.
      const rows = musyawarah(world).rows.filter((one) => one.headquarters === headquarters)
      // Newest first. Comparing as text needs dates that begin with the year, as does the slice:
      // 2024-05-01 gives the year 2024.
      return rows
        .sort((one, other) => other.date.localeCompare(one.date))
        .map(({ id, place, date }) => ({
          id,
          propinsi_id: params.id,
          place,
          date,
          year: Number(date.slice(0, 4)),
          [flag]: edits(world, me, `${headquarters.sekolahId}`),
        }))
    })
    back.on('POST', path, ({ me, params, body: { place, date } }) => {
      // The argument is worked out before add is called, so a refusal in managed leaves the table
      // alone.
      musyawarah(world).add({ headquarters: managed(me, params.id), place, date })
    })
    back.on('POST', `${path}/:entry`, ({ me, params, body: { place, date } }) => {
      Object.assign(meetingOf(me, params), { place, date })
    })
    back.on('DELETE', `${path}/:entry`, ({ me, params }) => musyawarah(world).remove(meetingOf(me, params).id))
  }
}
