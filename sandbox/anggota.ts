/*
 * Serves a member's card data, awards, memberships and history of activities from the sandbox's
 * world. Where one member's awards, memberships or history are read, refuseClosed gets the reader
 * and the name of the matching lock before any rows are gathered. The rows come from tables shared
 * with the rest of the sandbox and are turned into the answer's own field names on the way out.
 */
import { mayKnow, refuseClosed } from './approval'
import { type BackEnd, Envelope, found, pageOf } from './core'
import {
  type Choice,
  type Klaim,
  kegiatanKursus,
  lencana,
  multiPangkalan,
  ofMember,
  openTo,
  type Penghargaan,
  penghargaan,
  penghargaanRef,
} from './data/anggota'
import { earnedTkk, earnedTku } from './data/pencapaian'
import { above, dateText, registered, schoolsOf } from './shapes'
import type { Region } from './world'

/** What the member's page and the scout tab of a profile show. */
export function anggota(back: BackEnd) {
  const { world } = back

  back.on('GET', 'vantrel/data/anggota-v2', ({ query, ...reader }) => {
    const member = found(world.memberOf(query.idanggota))
    const { body, jenisAnggota } = member
    // Inside this handler the name hides the imported 'above', which addedUnit uses further down.
    const above = (level: 'kwarran' | 'kwarcab' | 'kwarda') => {
      const { id, name } = world.regionAt(level, body)
      return { id, name }
    }
    // The phone, birthday, blood group, religion and address are spread in only if mayKnow agrees.
    // Otherwise their keys are missing altogether, and not sent as empty values.
    return {
      nama: member.nama,
      nta: member.nta,
      profile_pic: member.foto,
      golongan: { id: member.golId, name: member.golVantrel },
      sekolah: {
        id: body.sekolahId,
        name: body.name,
        kode_pria: body.kodePria ?? '',
        kode_wanita: body.kodeWanita ?? '',
      },
      kwarran: above('kwarran'),
      kwarcab: above('kwarcab'),
      kwarda: above('kwarda'),
      tingkatan: body.level,
      is_pengurus: registered(world, member).is_pengurus,
      tanggal_lantik: member.tanggalLantik,
      ...(mayKnow(world, reader, member) && {
        phone: member.noHp,
        tanggal_lahir: member.tanggalLahir,
        golongan_darah: member.golDarah,
        agama: member.agama,
        alamat: { primer: member.alamat, sekunder: '-' },
      }),
      warga_negara: member.sekunder?.warga_negara ?? 'Indonesia',
      pendidikans: schoolsOf(member),
      jenis_anggota: jenisAnggota,
      jenis_kta: jenisAnggota === 'Muda' ? 'anggota muda' : 'pembina mabigus',
    }
  })

  back.on('GET', 'kevantrelan/penghargaan/get-penghargaan', ({ query, ...reader }) => {
    refuseClosed(world, reader, query.anggota_id, 'is_penghargaan_locked')
    // Narrows to the member first, then cuts the page, then shapes it, so that the paging counts
    // this member's awards only.
    return pageOf(ofMember(penghargaan(world).rows, query.anggota_id), query).map(penghargaanOf)
  })
  back.on('GET', 'kevantrelan/penghargaan/get-ref-penghargaan', ({ query }) => choicesOf(penghargaanRef, query))
  back.on(
    'DELETE',
    'kevantrelan/penghargaan/delete-penghargaan/:id',
    ({ me, params }) => {
      // Searches only the awards of whoever asks, so the id of another member's award is not found
      // and the removal below isn't reached. The id in the path is text and has to become a number
      // to match.
      found(ofMember(penghargaan(world).rows, me.member?.id).find(({ id }) => id === Number(params.id)))
      penghargaan(world).remove(params.id)
    },
    'delete-penghargaan',
  )

  back.on('GET', 'multi/list-keanggotaan/:anggotaId', ({ params, ...reader }) => {
    refuseClosed(world, reader, params.anggotaId, 'is_address_locked')
    // A unit or position without an id is one that the register lacks. It is marked as staging,
    // and such a unit also carries its places and codes, since the app can't look them up by id.
    return ofMember(multiPangkalan(world).rows, params.anggotaId).map(({ id, member, body, jabatan, status }) => ({
      multi_pangkalan_id: id,
      anggota_id: member.id,
      pangkalan: { id: body.id, nama_pangkalan: body.name, is_staging_pangkalan: !body.id },
      ...(!body.id && addedUnit(body)),
      jabatan: { id: jabatan.id, nama_jabatan: jabatan.name, is_staging_golongan: !jabatan.id },
      status,
    }))
  })

  // This one answers with the bare list, and counts its pages from 0.
  back.on('GET', 'user/riwayat', ({ query: { id, page }, ...reader }) => {
    refuseClosed(world, reader, id, 'is_riwayat_aktivitas_locked')
    const line = (type: string, name: string, { tanggal, status, foto }: Omit<Klaim, 'member'>) => ({
      type,
      tanggal_terima: dateText(tanggal),
      image_url: foto,
      desc: `${name} ${{ Pending: 'diajukan', Approved: 'diterima', Rejected: 'ditolak' }[status]}`,
      status_approve: { Pending: 0, Approved: 1, Rejected: 2 }[status],
    })
    // Earned badges bring only a name and a date, so they count as approved and show the badge's
    // own picture.
    const badge = (type: string) => (earned: { name: string; tanggal: string }) =>
      line(type, earned.name, { ...earned, status: 'Approved', foto: lencana(earned.name) })
    // The lines stay grouped by kind, with awards first and 'tku' last, and are not sorted by
    // date. A new source has to join here, before the paging.
    const rows = [
      ...ofMember(penghargaan(world).rows, id).map((row) => line('penghargaan', row.ref.name, row)),
      ...ofMember(kegiatanKursus(world).rows, id).map((row) => line('kegiatan_revamp', row.ref.name, row)),
      ...earnedTkk(world, id).map(badge('tkk')),
      ...earnedTku(world, id).map(badge('tku')),
    ]
    return new Envelope(rows.slice(Number(page) * 5, Number(page) * 5 + 5))
  })
}

/** What can be added: adults say 1 and young members 0. Whoever says nothing is offered all. */
export const choicesOf = (list: Choice[], { is_add_from_dewasa = '' }: Record<string, string>) =>
  openTo(list, { 0: 'Muda', 1: 'Dewasa' }[is_add_from_dewasa]).map(({ id, name }) => ({ id, name }))

/** A unit that the register does not have yet, as the member has described it. */
function addedUnit(unit: Region) {
  // Relies on the order that 'above' gives: district, then regency or city, then province.
  const [kecamatan, kabupaten, provinsi] = above(unit)
  return { kecamatan, kabupaten, provinsi, kode_putra: unit.kodePria, kode_putri: unit.kodeWanita }
}

/**
 * The outer picture is the one that came with the member's claim, while the inner one is the
 * award's badge. The status goes out as its word, unlike in the history, which sends a number.
 */
export const penghargaanOf = ({ id, member, ref, tanggal, foto, noSk, status }: Penghargaan & { id: number }) => ({
  id,
  anggota_id: member.id,
  penghargaan_id: ref.id,
  tanggal_terima: dateText(tanggal),
  image_url: foto,
  no_sk: noSk,
  status_approve: status,
  penghargaan: { ...ref, image_url: lencana(ref.name) },
})
