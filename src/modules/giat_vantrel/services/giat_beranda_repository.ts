import { Repository } from '@/services/repository/repository'
import { allPages, type PageQuery } from '@/state/list_pages'
import { GiatBerandaModel } from '../models/acara_model'
import { ListKegiatanModel } from '../models/list_kegiatan_model'
import {
  DetailGiatLevelModel,
  GiatLevelJadwalModel,
  NomorUrutModel,
  PesertaIdGiatModel,
  SesiMapGroupingModel,
} from '../models/sesi_giat_model'

/** Who is in no group does nothing. To leave the group out would ask for what all of them do. */
const kelompokOf = (noUrut?: number) => (noUrut === 0 ? 'null' : noUrut)

/** The events of the signed-in person, and what happens in them. */
export class GiatBerandaRepository extends Repository {
  getListKegiatanBeranda = ({ page, limit, keyword }: PageQuery) =>
    this.list('giat/list-beranda', GiatBerandaModel, {
      page,
      limit,
      sort_by_tanggal: 'desc',
      is_kegiatan_saya: 1,
      search: keyword,
    })
  /** Those of everybody. */
  getListKegiatan = ({ page, limit }: PageQuery) =>
    this.list('giat/list-kegiatan', ListKegiatanModel, { limit, page, sort_by_tanggal: 'desc' })
  getPesertaId = (acara: number) =>
    this.one(`giat/get-peserta-by-anggota-id/${acara}`, PesertaIdGiatModel, { search: '' })
  getNomorUrut = (acara: number) =>
    allPages(({ page, limit }) => this.list(`giat/kelola-nomor-urut/${acara}`, NomorUrutModel, { page, limit }))

  /** What a group does, on each day on which it does something. */
  getListMapGrouping = async (acara: number, noUrut: number | undefined, { page, limit, keyword }: PageQuery) => {
    const query = { nomor_urut_id: kelompokOf(noUrut), page, limit, search: keyword }
    const days = await this.list(`giat/sesi-group-mobile/${acara}`, SesiMapGroupingModel, query)
    return days.filter(({ giat }) => giat.length)
  }
  getGiatLevel = (giat: number) => this.one(`giat/detail-giat-level/${giat}`, DetailGiatLevelModel, { level: 1 })
}

export class JadwalKegiatanRepository extends Repository {
  /** What happens on one day ("yyyy-MM-dd"), to one group or to all. */
  getGiatLevel = (acara: number, tanggal: string, noUrut: number | undefined, { page, limit }: PageQuery) =>
    this.list(`giat/list-giat-level/${acara}`, GiatLevelJadwalModel, {
      tanggal,
      level: 1,
      no_urut: kelompokOf(noUrut),
      limit,
      page,
    })
}

export class RuangGiatRepository extends Repository {
  /** Follows an activity, or leaves it if it is followed. */
  ikutKegaiatan = (aktivitas: number, peserta: number, sesi: number) =>
    this.write(
      'post',
      'giat/ikuti-giat-peserta',
      { giat_rotasi_id: aktivitas, peserta_id: peserta, sesi_id: sesi },
      'Json',
    )
}
