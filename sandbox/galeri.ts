/*
 * Lists, adds and deletes the photos and videos of an organisation. Both kinds live in one table
 * and have the same three endpoints, which a single loop registers under different paths and
 * permission names. Changes first pass edits for the organisation in the address, and each entry
 * is tied to an event of that organisation.
 */
import { type BackEnd, filesOf, found, pageOf, Refusal } from './core'
import { type Galeri, galeri } from './data/galeri'
import { kegiatan } from './data/kegiatan'
import { edits } from './data/organisasi'
import { timeText } from './shapes'
import type { Row } from './table'

const kinds = [
  { jenis: 'Foto', folder: 'galeri-sekolah', read: 'get-galeri-gudep-byid', remove: 'delete-galeri-gudep-byid' },
  { jenis: 'Video', folder: 'video', read: 'get-gudep-video-index-byid', remove: 'delete-gudep-video-byid' },
] as const

/** The photos and the videos of organisations. */
export function galeriEndpoints(back: BackEnd) {
  const { world } = back
  const shown = ({ id, bodyId, kegiatan: event, judul, description, url, createdAt = 0 }: Row<Galeri>) => ({
    id,
    sekolah_id: bodyId,
    event_id: event,
    event_judul: kegiatan(world).rows.find(({ id }) => id === event)?.nama,
    judul,
    description,
    url,
    created_at: timeText(createdAt),
  })
  for (const { jenis, folder, read, remove } of kinds) {
    const path = `tingkatan/${folder}/id/:id`
    // A missing id becomes NaN, which equals nothing, so the list is empty.
    const of = (id?: string) =>
      galeri(world).rows.filter((entry) => entry.jenis === jenis && entry.bodyId === Number(id))

    back.on('GET', path, ({ params, query }) => pageOf(of(params.id), query).map(shown), read)
    back.on(
      'POST',
      path,
      ({ me, params, body: { judul, description, event_id, url, file } }) => {
        if (!edits(world, me, params.id)) throw new Refusal(403, 'Anda tidak memiliki akses')
        const event = kegiatan(world).find(event_id)
        // Both sides must be the same object of the world, which keeps an entry from being tied to
        // an event of another organisation.
        if (event.penyelenggara !== world.regionOf(params.id)) throw new Refusal(422, 'Kegiatan tidak ditemukan')
        const [photo] = filesOf(file)
        // A photo needs a file and gets the address that keep returns, whereas a video takes the
        // url from the request. The file is kept after both checks, so a refused request stores
        // nothing.
        return shown(
          galeri(world).add({
            bodyId: Number(params.id),
            jenis,
            kegiatan: event.id,
            judul,
            description,
            url: jenis === 'Foto' ? back.keep(found(photo)) : url,
            createdAt: Date.now(),
          }),
        )
      },
      'post-galeri-gudep-byid',
    )
    back.on(
      'DELETE',
      `${path}/:entry`,
      ({ me, params }) => {
        if (!edits(world, me, params.id)) throw new Refusal(403, 'Anda tidak memiliki akses')
        // Searches within this organisation and kind, since the table is shared: the id of another
        // organisation's entry, or of a video under the photo path, is not accepted.
        galeri(world).remove(found(of(params.id).find(({ id }) => id === Number(params.entry))).id)
      },
      remove,
    )
  }
}
