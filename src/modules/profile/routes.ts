/*
 * Maps the paths of the profile module to their pages, with the conditions and the argument of
 * each. A page sits behind a dynamic import, so its code is not pulled in when this table loads.
 * The paths are what the menus hand to Nav.to, and PageProps looks up a page's argument type by
 * the same path.
 */
import { text } from '@/state/record'
import { given, page } from '@/utils/route'
import { mayAssign } from './admin_regional/controllers/may_assign'
import type { Section } from './privasi/controllers/privasi_controller'
import type { Preview } from './sertifikat/controllers/sertifikat_controller'

/**
 * Section and Preview are imported as types only, so naming them here loads neither controller;
 * mayAssign is a real function and does load with the table. What `takes` declares has to fit what
 * callers pass: '/choose-privacy-page' gets a Section, '/detail-sertifikat' a Preview.
 */
export const profileRoutes = {
  '/profile-page': page(() => import('./views/profile_page'), { for: 'guest', key: 'view-user', takes: text() }),
  '/profile-empty': page(() => import('./views/empty_profile_page')),
  '/change-profile-page': page(() => import('./ubah_profil/views/change_profile_page')),
  '/change-password-page': page(() => import('./keamanan/views/change_password_page')),
  '/change-account-page': page(() => import('./keamanan/views/change_account_page')),
  '/delete-account-page': page(() => import('./keamanan/views/hapus_akun_page')),
  '/keamanan-page': page(() => import('./keamanan/views/keamanan_page')),
  '/info-page': page(() => import('./tentang/views/info_page'), { for: 'guest' }),
  '/pengguna-page': page(() => import('./pengguna/views/pengguna_page')),
  '/privasi-page': page(() => import('./privasi/views/privasi_page')),
  '/choose-privacy-page': page(() => import('./privasi/views/choose_privacy_page'), {
    key: 'get-privacy-profile',
    takes: given<Section>(),
  }),
  '/postingan-privasi-page': page(() => import('./privasi/views/postingan_privasi'), { key: 'get-privacy-profile' }),
  '/profil-vantrel-privasi-page': page(() => import('./privasi/views/profil_vantrel_privasi'), {
    key: 'get-privacy-profile',
  }),
  '/assign-admin-regional-page': page(() => import('./admin_regional/views/assign_admin_regional_page'), {
    onlyFor: mayAssign,
    takes: text(),
  }),
  '/faq-page': page(() => import('./faq/views/faq_page'), { for: 'guest' }),
  '/scan-sertifikat': page(() => import('./sertifikat/views/scan_sertifikat_page')),
  '/detail-sertifikat': page(() => import('./sertifikat/views/detail_sertifikat_page'), { takes: given<Preview>() }),
}
