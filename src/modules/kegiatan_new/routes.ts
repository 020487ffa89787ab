import { required, text } from '@/utils/record'
import { soon } from '@/utils/route'

export const kegiatanNewRoutes = {
  '/detail-kegiatan': soon('DetailKegiatanPage', { for: 'everybody', takes: required(text()) }),
  '/detail-kegiatan-revamp': soon('DetailKegiatanRevampPage'),
  '/ikuti-kegiatan-form': soon('IkutiKegiatanPage'),
  '/add-kegiatan-formulir': soon('AddFormulirPage'),
  '/list-rekap-peserta': soon('ListRekapPesertaPage'),
  '/detail-rekap-peserta': soon('DetailRekapPesertaPage'),
  '/maps-kegiatan': soon('MapsPage', { for: 'guest' }),
  '/realisasi-kegiatan': soon('RealisasiKegiatanPage'),
  '/peserta-kegiatan-list': soon('PesertaKegiatanPage'),
  '/detail-peserta-kegiatan': soon('DetailPesertaKegiatanPage'),
  '/absen-kegiatan': soon('AbsensiKegiatanPage'),
  '/search-kegiatan': soon('SearchKegiatan'),
}
