/*
 * Maps the paths of the event module to the views that they open and the arguments that they take.
 * Each view sits behind import() in a function, so its module is loaded when that function runs
 * and not together with this table. The argument shapes are the same records that repositories and
 * views use, so a change to Acara, PresensiGiat or PesertaGiat also changes what these paths
 * accept. Two entries wrap theirs in personal: the form for an emergency contact and the detail of
 * a participant.
 */
import { flag, record, required, text, whole } from '@/state/record'
import { page, personal } from '@/utils/route'
import { mayOrganise } from './controllers/hak_kelola'
import { Acara } from './models/acara_model'
import { GiatBantuanModel } from './models/giat_bantuan_model'
import { PesertaGiat, PesertaGiatByKontingen } from './models/peserta_giat_model'
import { PresensiGiat, PresensiMandiri } from './models/presensi_giat_model'

/**
 * Required here, so a path that takes it needs a number. The form for adding an evaluation uses a
 * plain whole() instead, because it may be opened without one.
 */
const id = required(whole())
/** "umum" for what somebody thinks of all of an event, "giat-vantrel" for what happens in it. */
const evaluasi = { acara: Acara, type: required(text()) }

/**
 * Some paths share a view: /giat-detail-kegiatan and /detail-kegiatan-revamp open the same one, as
 * do /giat-ruang-giat and /search-ruang-giat, and the second of each pair fixes a title.
 * /detail-kegiatan takes text, since notices open it with the key of a post, while the other two
 * detail paths take a whole number. Both searches carry the key get-kegiatan but open different
 * views. Where onlyFor is set it is mayOrganise, where for is set it is guest, and no entry has
 * both.
 */
export const giatVantrelRoutes = {
  '/giat-vantrel-page': page(() => import('./views/giat_vantrel_page'), { takes: whole() }),
  '/giat-kelola-list': page(() => import('./views/kelola_giat/giat_kelola_list_page')),
  '/giat-form-kelola': page(() => import('./views/kelola_giat/giat_form_kelola_page'), {
    onlyFor: mayOrganise,
    takes: whole(),
  }),
  '/giat-jadwal': page(() => import('./views/jadwal_giat/jadwal_giat_page'), { takes: Acara }),
  '/giat-ruang-giat': page(() => import('./views/ruang_giat/ruang_giat_page'), { takes: Acara }),
  '/giat-detail-aktivitas': page(() => import('./views/ruang_giat/detail_aktivitas_page'), {
    takes: record({ acara: Acara, giat: id, aktivitas: id }),
  }),
  '/giat-evaluasi': page(() => import('./views/evaluasi_giat/evaluasi_giat_page'), { takes: record(evaluasi) }),
  '/giat-add-evaluasi': page(() => import('./views/evaluasi_giat/evaluasi_add_page'), {
    takes: record({ ...evaluasi, id: whole() }),
  }),
  '/giat-evaluasi-detail': page(() => import('./views/evaluasi_giat/evaluasi_giat_detail_page'), {
    takes: record({ ...evaluasi, id }),
  }),
  '/giat-bantuan': page(() => import('./views/bantuan_giat/giat_bantuan_page'), { takes: Acara }),
  '/form-giat-bantuan-page': page(() => import('./views/bantuan_giat/form_giat_bantuan_page'), {
    takes: personal(record({ acara: Acara, bantuan: GiatBantuanModel.optional() }), 'bantuan'),
  }),
  '/giat-presensi': page(() => import('./views/presensi_giat/presensi_giat_page'), { takes: PresensiGiat }),
  '/giat-scan-presensi': page(() => import('./views/presensi_giat/scan_giat_presensi_page'), { takes: PresensiGiat }),
  '/giat-peserta': page(() => import('./views/peserta_giat/giat_peserta_page'), { takes: Acara }),
  '/giat-peserta-kontingen': page(() => import('./views/peserta_giat/giat_peserta_kontingen_page'), {
    takes: record({ acara: Acara, kontingen: PesertaGiat }),
  }),
  '/giat-peserta-detail': page(() => import('./views/peserta_giat/giat_peserta_detail_page'), {
    takes: personal(PesertaGiatByKontingen),
  }),
  '/giat-peta': page(() => import('./views/peta_giat/giat_peta_page'), { takes: whole() }),
  '/giat-peta-tambah': page(() => import('./views/peta_giat/giat_tambah_peta_page'), {
    onlyFor: mayOrganise,
    takes: id,
  }),
  '/giat-kegiatan': page(() => import('./views/kegiatan_list_page'), { for: 'guest' }),
  '/giat-detail-kegiatan': page(() => import('./views/giat_detail_kegiatan_page'), { for: 'guest', takes: id }),
  '/detail-kegiatan': page(() => import('./views/detail_kegiatan_page'), { for: 'guest', takes: required(text()) }),
  '/detail-kegiatan-revamp': page(() => import('./views/giat_detail_kegiatan_page'), {
    for: 'guest',
    takes: id,
    fixed: { title: 'Kegiatan' },
  }),
  '/giat-laporan-kegiatan': page(() => import('./views/giat_laporan_kegiatan_page'), {
    onlyFor: mayOrganise,
    takes: record({ id, isEdit: flag(false) }),
  }),
  '/giat-kegiatan-search': page(() => import('./views/kegiatan_search_page'), { for: 'guest', key: 'get-kegiatan' }),
  '/search-kegiatan': page(() => import('./views/search_kegiatan_page'), { for: 'guest', key: 'get-kegiatan' }),
  '/giat-qr-view': page(() => import('./views/presensi_giat/giat_qr_view'), { takes: PresensiGiat }),
  '/search-ruang-giat': page(() => import('./views/ruang_giat/ruang_giat_page'), {
    takes: Acara,
    fixed: { title: 'Cari Kegiatan' },
  }),
  '/giat-scan-mandiri': page(() => import('./views/presensi_giat/giat_scan_mandiri_page'), {
    takes: PresensiMandiri,
  }),
  '/galeri-kegiatan-page': page(() => import('./views/galeri_kegiatan_page'), { onlyFor: mayOrganise, takes: id }),
  '/galeri-kegiatan-page-delete': page(() => import('./views/galeri_kegiatan_delete_page'), {
    onlyFor: mayOrganise,
    takes: id,
  }),
}
