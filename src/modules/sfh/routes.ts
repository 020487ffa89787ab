/*
 * Maps each page name of the module to a view loaded through a dynamic import and to the shape of
 * its argument. Pages that can load by id take whole numbers or records of them; the certificate
 * and participant details are handed the complete model instead. Controllers navigate by these
 * names.
 */
import { record, required, text, whole } from '@/state/record'
import { given, page } from '@/utils/route'
import type { RekapAnggotaSfhModel, SertifikatSfhModel } from './models/sertifikat_sfh_model'

/**
 * Bare fields, not a record, so that the item page can spread them beside its own two ids.
 */
const modul = { kursusId: required(whole()), modulId: required(whole()) }

/**
 * HasilAkhirController also searches the opened pages for two of these names, so renaming a key
 * means changing the controllers as well. What `takes` describes reaches the view as `arg`.
 */
export const sfhRoutes = {
  '/menu-beranda-sfh-page': page(() => import('./views/menu_beranda_sfh_page')),
  '/menu-list-all-kursus-sfh': page(() => import('./views/menu_list_all_kursus_sfh_page')),
  '/menu-list-sertifikat-sfh': page(() => import('./views/menu_list_sertifikat_sfh_page')),
  '/detail-sertifikat-sfh': page(() => import('./views/detail_sertifikat_sfh_page'), {
    takes: given<SertifikatSfhModel>(),
  }),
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
  '/menu-list-kursus-sfh-page': page(() => import('./views/rekap/menu_list_kursus_sfh_page')),
  '/menu-rekap-anggota-sfh': page(() => import('./views/rekap/menu_rekap_anggota_sfh_page'), {
    key: 'get-items-sku',
    takes: record({ id: required(whole()), nama: text('') }),
  }),
  '/filter-rekap-sfh': page(() => import('./views/rekap/rekap_sfh_filter_page'), {
    key: 'get-items-sku',
    takes: required(whole()),
  }),
  '/detail-peserta-sfh': page(() => import('./views/rekap/menu_detail_rekap_anggota_sfh_page'), {
    key: 'get-items-sku',
    takes: given<RekapAnggotaSfhModel>(),
  }),
}
