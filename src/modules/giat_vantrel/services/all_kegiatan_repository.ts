import type { PickedFile } from '@/platform/files'
import { Repository } from '@/services/repository/repository'
import { orNothing, orRepeat, orUnknown } from '@/services/repository/unanswered'
import type { PageQuery } from '@/state/list_pages'
import { record, required, text, whole } from '@/state/record'
import { placesOf } from '@/utils/file_names'
import { filetoBase64 } from '@/utils/file_utils'
import { KegiatanModel, Lampiran } from '../models/kegiatan_model'
import { ListKegiatanModel } from '../models/list_kegiatan_model'

const GaleriKegiatanModel = record({ id: whole(), image: required(text()) })
/** A photo of a gallery: its address holds only for a while. */
export type FotoGaleri = { id: string; image: string }

/** Events as everybody sees them, and what their organisers add to them later. */
export class AllKegiatanRepository extends Repository {
  getListAllKegiatan = ({ page, limit, keyword }: PageQuery, tingkatan = '', isKegiatanSaya = false) =>
    this.list('giat/list-kegiatan', ListKegiatanModel, {
      tingkatan,
      page,
      limit,
      search: keyword,
      sort_by_tanggal: 'desc',
      is_kegiatan_saya: Number(isKegiatanSaya),
    })
  getDetailKegiatan = (id: number) => this.one(`giat/kegiatan/${id}`, KegiatanModel)

  async listGaleriKegiatan(id: number): Promise<FotoGaleri[]> {
    const photos = await this.list(`giat/galeri-kegiatan/${id}`, GaleriKegiatanModel)
    const places = placesOf(photos.map(({ id, image: address }) => ({ id, address })))
    return photos.map(({ image }, index) => ({ id: places[index] ?? image, image }))
  }
  /** The gallery as it shall be: photos that are not named here are gone. */
  async uploadGaleriKegiatan(id: number, photos: (PickedFile | FotoGaleri)[]) {
    const texts = await Promise.all(photos.map((photo) => ('image' in photo ? photo.image : filetoBase64(photo))))
    const photo_galeries = [...new Set(texts)]
    const values = { kegiatan_id: id, photo_galeries }
    return this.write('post', 'giat/upload-galeri-kegiatan', values, 'Json')
  }
  async uploadLaporanKegiatan(id: number, file: PickedFile) {
    const values = { kegiatan_id: id, file_laporan: await filetoBase64(file) }
    return this.write('post', 'giat/upload-laporan', values, 'Json').catch(orRepeat)
  }
  /** Nothing where the back end keeps no maps. */
  getPeta = (id: number) => this.list(`giat/peta-kegiatan/${id}`, Lampiran).catch(orNothing)
  async uploadPeta(id: number, file: PickedFile) {
    const values = { kegiatan_id: id, nama: file.name, file: await filetoBase64(file) }
    return this.write('post', 'giat/upload-peta', values, 'Json')
  }
  /** How it went: the day, the place, the money, the files and who came. */
  simpanRealisasi = (id: number, realisasi: Record<string, unknown>) =>
    this.write('post', `giat/realisasi-kegiatan/${id}`, realisasi, 'Json')
      .catch(orRepeat)
      .catch(orUnknown('Realisasi belum dapat disimpan lewat aplikasi'))
}
