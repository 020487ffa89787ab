/*
 * Registers the routes through which participants rate an event or one of its activities and
 * organisers reply. Handlers read and change the rows of evaluasi(world) directly, and replies
 * live in an array on their evaluation. Changing a rating depends on ownEvaluation, while replying
 * and removing replies depend on organising the event.
 */
import { type BackEnd, found, pageOf, Refusal } from './core'
import { acaraAt, acaraOf, giatAt, type Peserta } from './data/acara'
import { type Evaluasi, evaluasi } from './data/evaluasi'
import { organises } from './data/kegiatan'
import { hasText, ownPlace, refuseOthers } from './giat'
import { politeNo } from './kegiatan'
import type { Row } from './table'
import type { Account } from './world'

/** What participants think of an event, and what its organisers answer. */
export function evaluasiGiat(back: BackEnd) {
  const { world } = back

  const authorOf = ({ id, nama, member, ...peserta }: Peserta) => ({
    id,
    nama,
    foto: member?.foto ?? '',
    kontingen: peserta.kontingen.body.name,
  })
  const evaluationOf = ({ id, skor, peserta, giat, image, deskripsi, at }: Row<Evaluasi>) => ({
    id,
    skor,
    peserta: authorOf(peserta),
    giat: giat ? { id: giat.id, nama: giat.nama } : null,
    image,
    deskripsi,
    created_at: new Date(at).toISOString(),
  })
  back.on('GET', 'giat/evaluasi-list', ({ me, query }) => {
    // A missing id becomes NaN, which is falsy like 0, so either one means that no such filter was
    // given.
    const peserta = Number(query.peserta_id)
    const event = Number(query.giat_id)
    // With type 'umum' only rows without a giat pass; any other type, or none, keeps only rows
    // with one. When no peserta_id is given, rows are limited to events the caller organises.
    const wanted = evaluasi(world).rows.filter(
      (row) =>
        !row.giat === (query.type === 'umum') &&
        hasText(`${row.deskripsi} ${row.peserta.nama}`, query.search) &&
        (peserta ? row.peserta.id === peserta : organises(me, row.event) && (!event || row.event.id === event)),
    )
    return pageOf(wanted, query).map((row) => ({ ...evaluationOf(row), replies: row.replies.length }))
  })
  back.on('GET', 'giat/evaluasi-detail/:id', ({ me, params }) => {
    const row = evaluasi(world).find(params.id)
    // The author gets in first, and anyone else must pass refuseOthers. ownEvaluation is a const
    // declared further down, which works because this handler runs after setup has finished.
    if (!ownEvaluation(me, row.id)) refuseOthers(me, acaraOf(world, row.event))
    return { ...evaluationOf(row), replies: row.replies }
  })
  /** Nothing, an activity of the programme, or the event itself, which says nothing about the activity. */
  const subjectOf = (id: number) => (id >= 1000 ? giatAt(world, id).giat : undefined)
  back.on('POST', 'giat/created-evaluasi', ({ me, body: { giat_id, skor, peserta_id, deskripsi, image } }) => {
    // The participant id carries its event in the digits above the last five: 1200345 gives 12.
    // ownPlace then looks for the place within that event.
    const acara = acaraAt(world, Math.floor(peserta_id / 100_000))
    const peserta = ownPlace(me, acara, peserta_id)
    const { event } = acara
    const row = {
      event,
      peserta,
      giat: subjectOf(giat_id),
      skor,
      deskripsi,
      image: back.keepData(image ?? ''),
      at: Date.now(),
    }
    evaluasi(world).add({ ...row, replies: [] })
  })
  // The check that a member exists matters: without it, a participant and an account that both
  // lack one would compare as equal.
  const ownEvaluation = (me: Account, id: unknown) => {
    const row = evaluasi(world).find(id)
    return row.peserta.member && row.peserta.member === me.member ? row : undefined
  }
  back.on('PUT', 'giat/update-evaluasi/:id', ({ me, params, body }) => {
    const row = ownEvaluation(me, params.id)
    if (!row) throw new Refusal(403, 'Anda tidak memiliki akses')
    const { skor, deskripsi, giat_id } = body
    // An event id means the subject was not changed. For a rating of activity 1005 in event 12,
    // sending 12 keeps 1005, sending 1007 switches to that activity, and sending nothing clears
    // it.
    const giat = giat_id === row.event.id ? row.giat : subjectOf(giat_id)
    Object.assign(row, { skor, deskripsi, giat, image: back.keepData(body.image) })
  })
  back.on('DELETE', 'giat/delete-evaluasi/:id', ({ me, params }) => {
    const row = ownEvaluation(me, params.id)
    return row ? evaluasi(world).remove(row.id) : politeNo('Evaluasi ini bukan milik Anda')
  })
  // One counter serves all evaluations, starting at 1001, because replies are deleted by their id
  // alone, without naming the evaluation.
  let lastReply = 1000
  back.on('POST', 'giat/created-evaluasi-reply', ({ me, body }) => {
    const { event, replies } = evaluasi(world).find(body.evaluasi_id)
    refuseOthers(me, acaraOf(world, event))
    replies.push({
      id: ++lastReply,
      image: '',
      deskripsi: body.deskripsi,
      created_at: new Date().toISOString(),
      peserta: { id: me.member?.id ?? 0, nama: me.displayName, foto: me.foto, kontingen: 'Panitia' },
    })
  })
  back.on('DELETE', 'giat/delete-evaluasi-reply/:id', ({ me, params }) => {
    const isIt = ({ id }: { id: number }) => id === Number(params.id)
    const { event, replies } = found(evaluasi(world).rows.find(({ replies }) => replies.some(isIt)))
    if (!organises(me, event)) return politeNo('Anda tidak memiliki akses')
    // The row was chosen because isIt matches one of its replies, so findIndex cannot give -1,
    // which would make splice remove the last reply.
    replies.splice(replies.findIndex(isIt), 1)
  })
}
