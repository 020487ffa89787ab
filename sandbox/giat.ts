/*
 * Serves the programme of an event to its participants and lets its organisers record who was
 * present. An event holds giat, each for one group and one session, and a giat holds activities
 * with two sets of participants: `pengikut` for those who follow and `hadir` for those who came.
 * Participants move themselves in and out of the first set, and enter the second by scanning a
 * code that an organiser has renewed. Organiser requests go through `recorded`, participant
 * changes through `ownPlace`.
 */
import { type BackEnd, Envelope, found, pageOf, Refusal } from './core'
import {
  type Acara,
  type Aktivitas,
  acaraAt,
  acaraOf,
  aktivitasAt,
  type Giat,
  giatAt,
  type Peserta,
} from './data/acara'
import { kegiatan, organises, tingkatanRef } from './data/kegiatan'
import { golongan } from './data/references'
import type { Account } from './world'

/**
 * The total counts the rows before paging, so the app can tell how many pages there are.
 */
const counted = <T>(rows: T[], query: Record<string, string>, show: (row: T) => object) =>
  new Envelope({
    meta: { status: 'success', message: 'Berhasil' },
    data: pageOf(rows, query).map(show),
    page: { total: rows.length },
  })
/**
 * An empty or missing search matches every text, so callers need no separate case for it.
 */
export const hasText = (text: string, search = '') => text.toLowerCase().includes(search.trim().toLowerCase())
/** Western Indonesian time, whatever the clock of this machine says. */
const endOf = ({ tanggal, waktu_berakhir }: Giat['sesi']) => Date.parse(`${tanggal}T${waktu_berakhir}+07:00`)

/**
 * Throws instead of answering, so a caller that gets past it may carry on as an organiser.
 */
export function refuseOthers(me: Account, { event }: Acara) {
  if (!organises(me, event)) throw new Refusal(403, 'Anda tidak memiliki akses')
}
/** Participants speak for themselves only. */
export function ownPlace(me: Account, { pesertaOf }: Acara, id: unknown) {
  const own = pesertaOf(me.member)
  // For someone who does not take part `own` is undefined, which never equals a number, so they
  // are refused here too and the result is a real participant.
  if (own?.id !== Number(id)) throw new Refusal(403, 'Anda bukan peserta kegiatan ini')
  return own
}

/** The programme of a large event: what each group does when, who follows which activity, and who was there. */
export function giat(back: BackEnd) {
  const { world } = back

  back.on('GET', 'giat/list-beranda', ({ me, query }) => {
    const { member } = me
    // Unpublished events stay hidden even from their organisers.
    const own = kegiatan(world).rows.filter(
      (event) =>
        event.is_published &&
        ((member && event.anggota.has(member)) || organises(me, event)) &&
        hasText(event.nama, query.search),
    )
    // Latest start first. Sorting in place is harmless here, because `filter` has already made a
    // new array and the table keeps its order.
    const byDate = own.sort((one, other) => other.tanggal_mulai.localeCompare(one.tanggal_mulai))
    return pageOf(byDate, query).map((event) => ({
      id: event.id,
      nama: event.nama,
      tanggal_kegiatan: event.tanggal_mulai,
      total_giat: acaraOf(world, event).giat.length,
      total_peserta: event.jumlahPeserta,
      golongan_peserta: golongan
        .filter(({ id }) => event.golongan_ids.includes(id))
        .map(({ id, name }) => ({ id, name })),
      tingkatan_kegiatan: tingkatanRef.find(({ id }) => id === event.tingkatan_id)?.name,
      status: event.status,
      is_peserta: !!member && event.anggota.has(member),
    }))
  })
  back.on('GET', 'giat/get-peserta-by-anggota-id/:eventId', ({ me, params }) => {
    const { id, nama, kelompok } = found(acaraAt(world, params.eventId).pesertaOf(me.member))
    const { nomor, warna } = kelompok
    return { id, nama, no_urut_id: kelompok.id, no_urut: { no_urut: nomor, color: warna } }
  })
  back.on('GET', 'giat/kelola-nomor-urut/:eventId', ({ params, query }) => {
    const { event, kelompok } = acaraAt(world, params.eventId)
    const created_at = event.tanggal_mulai_daftar
    return pageOf(kelompok, query).map(({ id, nomor, warna }) => ({ id, nomor_urut: nomor, warna, created_at }))
  })

  const groupOf = ({ kelompok: { id, nomor, warna } }: Giat) => ({ id, no_urut: nomor, color: warna })
  const about = ({ nama }: Giat) => `${nama} bersama pembina, di ruang terbuka.`
  // The day must match exactly, so a request without `tanggal` finds nothing. `no_urut` in the
  // query is the id of the group, not the number printed for it; left out, it admits all groups.
  back.on('GET', 'giat/list-giat-level/:eventId', ({ params, query }) => {
    const { event, giat } = acaraAt(world, params.eventId)
    const wanted = giat.filter(
      ({ sesi, kelompok }) => sesi.tanggal === query.tanggal && (!query.no_urut || `${kelompok.id}` === query.no_urut),
    )
    return pageOf(wanted, query).map((giat) => ({
      id_mapping: giat.id,
      id_giat: giat.id,
      nama: giat.nama,
      deskripsi: about(giat),
      no_urut: groupOf(giat),
      sesi: giat.sesi,
      total_aktivitas: giat.aktivitas.length,
      created_at: event.tanggal_mulai_daftar,
    }))
  })
  // Gives the one activity of this giat that the participant follows. Taking the first match is
  // enough because joining refuses a second one. The set compares objects, so the participant must
  // be the very one held by the event.
  const followed = ({ aktivitas }: Giat, peserta?: Peserta) =>
    peserta && aktivitas.find(({ pengikut }) => pengikut.has(peserta))
  // With a quota of 20, the 19 followers before leave room for one more; at 20 it is full.
  const hasRoom = ({ pengikut, kuota }: Aktivitas) => pengikut.size < kuota
  back.on('GET', 'giat/sesi-group-mobile/:eventId', ({ me, params, query }) => {
    const { giat, pesertaOf } = acaraAt(world, params.eventId)
    const peserta = pesertaOf(me.member)
    const wanted = giat.filter(
      ({ kelompok, nama }) => kelompok.id === Number(query.nomor_urut_id) && hasText(nama, query.search),
    )
    // Days come in the order in which the giat first mention them, each once. Paging then counts
    // days, not giat, so a page may hold many giat.
    const days = [...new Set(wanted.map(({ sesi }) => sesi.tanggal))]
    return pageOf(days, query).map((tanggal_sesi) => ({
      tanggal_sesi,
      giat: wanted
        .filter(({ sesi }) => sesi.tanggal === tanggal_sesi)
        .map((giat) => {
          const own = followed(giat, peserta)
          return {
            id: giat.id,
            giat_id: giat.id,
            nama_giat: giat.nama,
            total_aktivitas: giat.aktivitas.length,
            giat_follow: own ? { id: own.id, nama_giat: own.nama } : null,
            is_exists_follow: !!own,
            deskripsi: about(giat),
            sesi: { id: giat.sesi.id, name: giat.sesi.name },
            tersedia: giat.aktivitas.some(hasRoom),
          }
        }),
    }))
  })
  back.on('GET', 'giat/detail-giat-level/:giatId', ({ me, params }) => {
    const { acara, giat } = giatAt(world, params.giatId)
    const { event } = acara
    // Undefined for an organiser who does not take part, in which case no activity is marked as
    // followed.
    const own = followed(giat, acara.pesertaOf(me.member))
    const aktivitas = giat.aktivitas.map((one) => ({
      id: one.id,
      nama: one.nama,
      lokasi: one.lokasi,
      total_kouta: one.kuota,
      total_mengikuti: one.pengikut.size,
      image: event.foto_kegiatan[0],
      deskripsi: `${one.nama} di ${one.lokasi}.`,
      is_follow_kegiatan: one === own,
    }))
    // Adds up one column over the activities: quotas of 20 and 25 give 45. The quota goes out
    // under two keys, both with the same sum.
    const sum = (key: 'total_kouta' | 'total_mengikuti') => aktivitas.reduce((total, one) => total + one[key], 0)
    return {
      id: giat.id,
      nama_giat_level_satu: event.nama,
      nama: giat.nama,
      image: event.foto_kegiatan[0],
      deskripsi: about(giat),
      kuota_peserta: sum('total_kouta'),
      latitude: event.latitude,
      longitude: event.longitude,
      lokasi: event.lokasi,
      no_urut: groupOf(giat),
      sesi: giat.sesi,
      total_kouta: sum('total_kouta'),
      total_mengikuti: sum('total_mengikuti'),
      total_aktivitas: aktivitas.length,
      aktivitas,
      created_at: event.tanggal_mulai_daftar,
    }
  })
  // The same request follows an activity and leaves it.
  back.on('POST', 'giat/ikuti-giat-peserta', ({ me, body }) => {
    const { acara, giat, aktivitas } = aktivitasAt(world, body.giat_rotasi_id)
    const peserta = ownPlace(me, acara, body.peserta_id)
    // Stands before the leaving step, so once the session is over a participant can neither join
    // nor leave.
    if (Date.now() > endOf(giat.sesi)) throw new Refusal(422, 'Sesi ini sudah berakhir')
    // `delete` answers true if the participant was in the set, and then the request was a leaving
    // one. It must precede the checks below: otherwise a follower would be stopped by the rule
    // against a second activity and could not get out.
    if (aktivitas.pengikut.delete(peserta)) return
    if (giat.kelompok !== peserta.kelompok) throw new Refusal(422, 'Aktivitas ini untuk nomor urut lain')
    // Keeps the rule that `followed` builds on: at most one activity per giat for each
    // participant.
    if (followed(giat, peserta)) throw new Refusal(422, 'Anda sudah mengikuti aktivitas lain')
    if (!hasRoom(aktivitas)) throw new Refusal(422, 'Kuota aktivitas sudah penuh')
    aktivitas.pengikut.add(peserta)
  })

  const kontingenOf = ({ kontingen }: Peserta) => kontingen.body.name
  // Lists followers, with `status` telling whether each is marked present. `recorded` is declared
  // further down, which works because handlers run on a request, after `giat` has finished.
  back.on('GET', 'giat/list-anggota-giat/:activityId', ({ me, params, query }) => {
    const { pengikut, hadir } = recorded(me, params.activityId)
    const wanted = [...pengikut].filter(({ nama }) => hasText(nama, query.search))
    return counted(wanted, query, (peserta) => ({
      anggota_id: peserta.id,
      nama: peserta.nama,
      nta: peserta.nta,
      kontingen: kontingenOf(peserta),
      status: hadir.has(peserta),
    }))
  })
  back.on(
    'GET',
    'giat/total-absensi-peserta/:activityId',
    ({ me, params }) => recorded(me, params.activityId).hadir.size,
  )
  // Finds the activity and refuses whoever does not organise its event, so the handlers that use
  // it need no check of their own.
  const recorded = (me: Account, id: unknown) => {
    const { acara, aktivitas } = aktivitasAt(world, id)
    refuseOthers(me, acara)
    return aktivitas
  }
  back.on('POST', 'giat/presensi-semua', ({ me, body }) => {
    const { pengikut, hadir } = recorded(me, body.giat_rotasi_id)
    // Marks are only added. Those already present stay so, and repeating the request changes
    // nothing.
    for (const peserta of pengikut) hadir.add(peserta)
  })
  back.on('POST', 'giat/presensi-bulk', ({ me, body }) => {
    const { pengikut, hadir } = recorded(me, body.giat_rotasi_id)
    // If a participant is named twice, the last entry counts. `anggota_id` holds the id of the
    // participant here, not that of the member.
    const changes = new Map(
      (body.presensi as { anggota_id: number; status: number }[]).map((one) => [one.anggota_id, one.status]),
    )
    // Walking the followers rather than the request means that ids of others are ignored, and
    // followers who are not named keep their mark. A status of 1 adds the mark, 0 takes it away.
    for (const peserta of pengikut) {
      if (changes.has(peserta.id)) hadir[changes.get(peserta.id) ? 'add' : 'delete'](peserta)
    }
  })
  back.on('GET', 'giat/scan-kta-peserta', ({ me, query }) => {
    // Called for its check alone: it stops anyone but an organiser before a card is looked up.
    recorded(me, query.giat_id)
    // The part after the last slash is the member's number, so a scanned address ending in `/123`
    // and a bare `123` both give "123".
    const member = world.memberOf(query.anggota_id?.split('/').at(-1))
    const { id, nama } = found(aktivitasAt(world, query.giat_id).acara.pesertaOf(found(member)))
    // `anggota_id` is again the participant's id, which is what the bulk request expects back.
    return { id, nama, anggota_id: id }
  })

  // The activity's id stands inside the code so that a scan can find its way back. Renewing
  // replaces the stored code, and earlier ones stop working.
  const renew = (aktivitas: Aktivitas) => {
    aktivitas.kode = `GIAT-${aktivitas.id}-${Math.random().toString(36).slice(2, 8)}`
  }
  back.on('POST', 'giat/generate-qr', ({ me, body }) => renew(recorded(me, body.giat_rotasi_id)))
  back.on('GET', 'giat/detail-qr-code/:activityId', ({ me, params }) => {
    const aktivitas = recorded(me, params.activityId)
    // Null until a code has been generated for the first time.
    return aktivitas.kode ? { id: aktivitas.id, qr_code: `/api/files/qr/${aktivitas.kode}.png` } : null
  })
  back.on('POST', 'giat/presensi-peserta', ({ me, body }) => {
    // Here `giat_rotasi_id` carries the whole scanned code: "GIAT-12-ab3" yields "12". Anything of
    // another form leaves `id` undefined.
    const [, id] = /^GIAT-(\d+)-/.exec(body.giat_rotasi_id) ?? []
    if (!id) throw new Refusal(422, 'Kode QR tidak dikenali')
    const { acara, giat, aktivitas } = aktivitasAt(world, id)
    const peserta = ownPlace(me, acara, body.anggota_id)
    // The id inside the code merely finds the activity. The full text must equal the current code,
    // and the session must be the one of this giat.
    const isHere = aktivitas.kode === body.giat_rotasi_id && giat.sesi.id === Number(body.sesi_id)
    if (!isHere) throw new Refusal(422, 'Kode QR bukan untuk sesi ini')
    // Keeps `hadir` to those who follow the activity at the moment of the scan.
    if (!aktivitas.pengikut.has(peserta)) throw new Refusal(422, 'Anda tidak mengikuti aktivitas ini')
    aktivitas.hadir.add(peserta)
  })
}
