/*
 * Ties the paths of this menu to their pages, with the argument a page takes and the conditions
 * for opening it where there are any. Each page is given as a function around a dynamic import, so
 * its module is loaded when that function is called and not together with this table. The paths
 * are repeated as plain text where pages navigate and in their PageProps, so a path has to be
 * renamed in all those places.
 */
import { required, text, whole } from '@/state/record'
import { page, personal, readsMembers } from '@/utils/route'
import { KegiatankursusModel } from './kegiatan_kursus/models/kegiatankursus_model'
import { FormMultiPangkalan } from './multi_pangkalan/models/multi_pangkalan_model'
import { PenghargaanModel } from './penghargaan/models/penghargaan_model'
import { RiwayatTugasModel } from './riwayat_tugas/models/riwayat_tugas_model'

/**
 * Shared by two paths, which open the same page under the same conditions.
 */
const profile = () => import('./profil_vantrel/views/new_profile_vantrel_page')

/**
 * `takes` describes the argument. Pages about a member take the id as text, so a caller with a
 * number has to convert it first, as ItemDataPotensi does with `${id}`. Forms take an optional
 * record: '/tambah-riwayat-tugas-page' edits the task it is given and starts a new one without it.
 * `required` marks pages that make no sense without their argument, such as
 * '/mutasi-detail-anggota'.
 */
export const menuVantrelRoutes = {
  '/home-vantrel-page': page(() => import('./home_vantrel/views/home_vantrel_page'), { takes: text() }),
  '/new-profile-vantrel-page': page(profile, { takes: text(), ownerOr: 'get-search-list-user' }),
  '/new-profile-vantrel-me-page': page(profile, { takes: text(), ownerOr: 'get-search-list-user' }),
  '/edit-biodata-page': page(() => import('./profil_vantrel/views/edit_biodata_page'), { key: 'update-profile' }),
  '/kegiatan-kursus-page': page(() => import('./kegiatan_kursus/views/kegiatan_kursus_page'), {
    key: 'view-kegiatan-kursus',
    takes: text(),
  }),
  '/edit-kegiatan-kursus-page': page(() => import('./kegiatan_kursus/views/tambah_kegiatan_kursus_page'), {
    takes: personal(KegiatankursusModel.optional()),
  }),
  '/riwayat-mutasi-page': page(() => import('./mutasi/views/riwayat_mutasi_page'), {
    key: 'get-riwayat-mutasi',
    takes: text(),
  }),
  '/riwayat-tugas-page': page(() => import('./riwayat_tugas/views/riwayat_tugas_page'), {
    key: 'view-riwayat-tugas',
    takes: text(),
  }),
  '/tambah-riwayat-tugas-page': page(() => import('./riwayat_tugas/views/form_riwayat_tugas_page'), {
    takes: personal(RiwayatTugasModel.optional()),
  }),
  '/tambah-penghargaan-kevantrelan-page': page(() => import('./penghargaan/views/form_penghargaan_page'), {
    takes: personal(PenghargaanModel.optional()),
  }),
  '/multi-pangkalan-form-page': page(() => import('./multi_pangkalan/views/add_pangkalan_page'), {
    takes: personal(FormMultiPangkalan, 'edited'),
  }),
  '/mutasi-daftar-pengajuan': page(() => import('./mutasi/views/daftar_pengajuan_mutasi_page'), {
    key: 'get-data-potensi',
  }),
  '/mutasi-filter-pengajuan': page(() => import('./mutasi/views/filter_daftar_pengajuan_page'), {
    key: 'get-data-potensi',
  }),
  '/mutasi-detail-anggota': page(() => import('./mutasi/views/detail_mutasi_anggota_page'), {
    takes: required(text()),
  }),
  '/mutasi-formulir': page(() => import('./mutasi/views/formulir_mutasi_page'), {
    key: 'get-riwayat-mutasi',
    takes: required(whole()),
    ownerOr: readsMembers,
  }),
  '/skk-sku-page': page(() => import('./sku_skk/views/skk_sku_page'), { takes: text(), ownerOr: readsMembers }),
  '/syarat-vantrel-garuda-page': page(() => import('./sku_skk/views/syarat_vantrel_garuda_page')),
  '/form-pengajuan-garuda-page': page(() => import('./vantrel_garuda_muda/views/form_pengajuan_garuda_page')),
  '/data-potensi-page': page(() => import('./sku_skk/views/data_potensi_page'), { key: 'get-data-potensi' }),
  '/data-potensi-filter-page': page(() => import('./sku_skk/views/data_potensi_filter_page'), {
    key: 'get-data-potensi',
  }),
}
