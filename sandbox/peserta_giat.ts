/*
 * Registers the endpoints that show who comes to an event: totals, contingents, and the
 * participants of one contingent. These three go through one lookup, which finds the event's data
 * and refuses accounts that don't run it, and then count or filter in memory. Participants are
 * turned into registrations with a payment derived from their approval. The remaining endpoints
 * serve the region filters and need no event.
 */
import { type BackEnd, found, pageOf } from './core'
import { acaraAt, type Peserta } from './data/acara'
import type { Kegiatan } from './data/kegiatan'
import { hasText, refuseOthers } from './giat'
import type { Row } from './table'
import type { Account, Region } from './world'

/** A participant in the list of a contingent. */
function registrationOf(
  { id, nama, nta, isPutri, kontingen, kelompok, isDisetujui, member }: Peserta,
  event: Row<Kegiatan>,
) {
  // Every registration for an event gets the same moment, nine o'clock on the day registration
  // opens. The payment below uses it again, so its times can't contradict each other.
  const created_at = `${event.tanggal_mulai_daftar}T09:00:00`
  return {
    id,
    nama,
    nta,
    golongan_vantrel: { id: member?.golId ?? 2, name: member?.golVantrel ?? 'Penggalang' },
    nomor_urut: { id: kelompok.id, name: kelompok.nomor },
    kategori_peserta: member?.jenisAnggota === 'Dewasa' ? 'Pembina Pendamping' : 'Peserta',
    tanggal_lahir: member?.tanggalLahir ?? `2011-0${1 + (id % 9)}-1${id % 10}`,
    tempat_lahir: member?.tempatLahir ?? kontingen.body.name.replace(/^Kwar\w+ /, ''),
    jenis_kelamin: isPutri ? 'Putri' : 'Putra',
    status_bayar: isDisetujui ? 1 : 0,
    status: isDisetujui ? 1 : 0,
    is_registrasi_ulang: isDisetujui ? 1 : 0,
    is_pembagian_kit: isDisetujui ? 1 : 0,
    is_pembagian_piagam: 0,
    created_at,
    pembayaran: isDisetujui
      ? {
          id,
          giat_id: event.id,
          kontingen_id: kontingen.id,
          tanggal_transaksi: created_at,
          no_pembayaran: `${id}`,
          no_invoice: `INV-${id}`,
          order_id: `ORD-${id}`,
          type_pembayaran: 'kolektif',
          payment_method: 'transfer',
          status_transaksi: 1,
          qty: 1,
          total_bayar: event.camp_fee,
          paid_at: created_at,
          payment_image: null,
          payment_name: null,
          created_at,
          updated_at: created_at,
        }
      : null,
  }
}

/** Who comes to an event, by contingent. */
export function pesertaGiat(back: BackEnd) {
  const { world } = back
  // Refuses before it returns, so a handler that takes its data from here needs no check of its
  // own.
  const runBy = (me: Account, id: unknown) => {
    const acara = acaraAt(world, id)
    refuseOthers(me, acara)
    return acara
  }
  back.on('GET', 'giat/rekap-peserta-giat/:eventId', ({ me, params }) => {
    const { kontingen, peserta } = runBy(me, params.eventId)
    const approved = peserta.filter(({ isDisetujui }) => isDisetujui)
    // Boys aren't counted but come from the difference: 10 approved with 4 girls leaves 6. That
    // way the two parts always add up to the total.
    const girls = (people: Peserta[]) => people.filter(({ isPutri }) => isPutri).length
    return {
      total_kontingen: kontingen.length,
      total_disetujui: approved.length,
      total_peserta: peserta.length,
      total_putra_disetujui: approved.length - girls(approved),
      total_putra: peserta.length - girls(peserta),
      total_putri_disetujui: girls(approved),
      total_putri: girls(peserta),
    }
  })
  back.on('GET', 'giat/list-kontingen-giat/:eventId', ({ me, params, query }) => {
    // A filter that isn't sent lets every contingent pass. The result is a new array, so the sort
    // below leaves the event's own order alone.
    const wanted = runBy(me, params.eventId).kontingen.filter(
      ({ body }) => hasText(body.name, query.search) && (!query.kwartir_id || body.id === Number(query.kwartir_id)),
    )
    // Compares the sums of boys and girls: 3 + 4 against 5 + 6 gives -4, so the contingent of
    // seven comes first.
    const smallestFirst = wanted.sort((one, other) => one.putra + one.putri - other.putra - other.putri)
    return pageOf(smallestFirst, query).map(({ id, body, putra, putri }) => ({
      id,
      kontingen: body.name,
      total: putra + putri,
      total_putra: putra,
      total_putri: putri,
    }))
  })
  back.on('GET', 'giat/list-peserta-giat/:eventId', ({ me, params, query }) => {
    const { event, peserta } = runBy(me, params.eventId)
    // The contingent is required: without it Number gives NaN, which equals no id, and the list is
    // empty.
    const wanted = peserta.filter(
      ({ kontingen, nama }) => kontingen.id === Number(query.kontingen_id) && hasText(nama, query.search),
    )
    return pageOf(wanted, query).map((one) => registrationOf(one, event))
  })

  // The bodies by which the contingents are filtered. Levels without a list of their own get an empty one.
  const seatOf = ({ id, name, parent }: Region, isKwarda: boolean) => ({
    id,
    name,
    kecamatan_id: `${id}`,
    anggota_dewasa: 0,
    anggota_muda: 0,
    kecamatan: {
      id,
      name,
      kabupaten_id: `${id}`,
      kabupaten: {
        id,
        name,
        propinsi_id: `${isKwarda ? id : parent?.id}`,
        propinsi: { id: isKwarda ? id : parent?.id, name: isKwarda ? name : parent?.name },
      },
    },
  })
  // A kwarda is its own province here, so its own id and name fill the propinsi fields. For the
  // level below, they come from the parent.
  back.on('GET', 'tms/pelatihan/ref/list-kwarda/', () =>
    world.bodies.below(world.bodies.dolvek).map((body) => seatOf(body, true)),
  )
  back.on('GET', 'tms/pelatihan/ref/list-kwarcab/:kabupatenId', ({ params }) => {
    // The path names one kabupaten, but the answer is all the bodies under the same kwarda: up to
    // the parent, then down again.
    const kwarda = found(world.regionOf(params.kabupatenId)?.parent)
    return world.bodies.below(kwarda).map((body) => seatOf(body, false))
  })
  back.on('GET', 'tms/pelatihan/ref/:none{/.*}', () => [])
}
