import { KegiatanModel } from '@/modules/giat_vantrel/models/kegiatan_model'
import { Repository } from '@/services/repository/repository'

/** What an organisation has planned, holds now and has held. None of the lists has pages. */
export class KegiatanTingkatanRepository extends Repository {
  getListKegiatan = (id: string) => this.list(`tingkatan/kegiatan/id/${id}`, KegiatanModel)
  getListKegiatanBerlangsung = (id: string) => this.list(`tingkatan/kegiatan/berlangsung/id/${id}`, KegiatanModel)
  getListKegiatanRiwayat = (id: string) => this.list(`tingkatan/kegiatan/riwayat/id/${id}`, KegiatanModel)
}
