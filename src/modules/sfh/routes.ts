import { soon } from '@/utils/route'

export const sfhRoutes = {
  '/menu-list-kursus-sfh-page': soon('MenuListKursusSfhPage'),
  '/menu-list-all-kursus-sfh': soon('MenuListAllKursusSfhPage'),
  '/menu-list-sertifikat-sfh': soon('MenuListSertifikatSfhPage'),
  '/detail-beranda-sfh': soon('DetailBerandaSfhPage'),
  '/menu-rekap-anggota-sfh': soon('MenuRekapAnggotaSfhPage'),
  '/menu-beranda-sfh-page': soon('MenuBerandaSfhPage'),
  '/sfh-modul-page': soon('DetailKursusPage'),
  '/detail-modul-page': soon('DetailModulPage'),
  '/sub-materi-page': soon('SubMateriPage'),
  '/hasil-akhir-page': soon('HasilAkhirPage'),
  '/hasil-akhir-evaluasi': soon('HasilAkhirEvaluasiPage'),
}
