import { record, required, whole } from '@/state/record'
import { page, soon } from '@/utils/route'

const modul = { kursusId: required(whole()), modulId: required(whole()) }

export const sfhRoutes = {
  '/menu-beranda-sfh-page': page(() => import('./views/menu_beranda_sfh_page')),
  '/menu-list-all-kursus-sfh': page(() => import('./views/menu_list_all_kursus_sfh_page')),
  '/menu-list-sertifikat-sfh': soon('MenuListSertifikatSfhPage'),
  '/detail-beranda-sfh': page(() => import('./views/detail_beranda_sfh_page'), { takes: required(whole()) }),
  '/sfh-modul-page': page(() => import('./views/detail-kursus/detail_kursus_page'), { takes: required(whole()) }),
  '/detail-modul-page': page(() => import('./views/detail-kursus/detail_modul_page'), { takes: record(modul) }),
  '/sub-materi-page': page(() => import('./views/detail-kursus/sub_materi_page'), {
    takes: record({ ...modul, materiId: required(whole()), subMateriId: required(whole()) }),
  }),
  '/hasil-akhir-page': page(() => import('./views/detail-kursus/hasil_akhir_page'), { takes: required(whole()) }),
  '/hasil-akhir-evaluasi': page(() => import('./views/detail-kursus/hasil_akhir_evaluasi_page'), {
    takes: required(whole()),
  }),
  '/menu-list-kursus-sfh-page': soon('MenuListKursusSfhPage'),
  '/menu-rekap-anggota-sfh': soon('MenuRekapAnggotaSfhPage'),
}
