/*
 * Holds three lists of the activities of one organisation, each with a request of its own.
 */
import { PagedList } from '@/state/paged_list'
import { KegiatanTingkatanRepository } from '../services/kegiatan_tingkatan_repository'

/**
 * Given to every list here, because their loaders take no page query: one request brings all there
 * is.
 */
const ALL = Number.POSITIVE_INFINITY

/** The activities of an organisation. */
export class EventController {
  private readonly repository = new KegiatanTingkatanRepository()
  readonly listJadwal = new PagedList(() => this.repository.getListKegiatan(this.id), ALL)
  readonly listBerlangsung = new PagedList(() => this.repository.getListKegiatanBerlangsung(this.id), ALL)
  readonly listRiwayat = new PagedList(() => this.repository.getListKegiatanRiwayat(this.id), ALL)

  constructor(private readonly id: string) {}
}
