/*
 * Ties each path of the module to a screen and to the options that page() gets with it, such as
 * who it is for, the argument it takes, a permission key and fixed props. Screens are named by
 * import() inside a function, so listing a path here does not yet ask for its screen. Paths that
 * share a screen mostly differ in their fixed values, as '/profile-kwarda' and '/profile-gudep'
 * do. Screens open one another by these strings, for instance Nav.to('/form-gallery', arg), and
 * two forms name their path in PageProps, so a renamed path has to change there too.
 */
import { GugusType } from '@/constants/type/gugus_type'
import { record } from '@/state/record'
import { MapPoint } from '@/utils/map_point'
import { given, page, personal } from '@/utils/route'
import type { ListedType } from './controllers/tingkatan_list_controller'
import { BodyArg, bodyId, bodyType } from './models/body_arg'
import { GalleryModel } from './models/gallery_model'
import { MusdaData, mode } from './models/musda_data'
import { PeriodeModel } from './models/periode_model'
import { SekolahSekolahSarpas } from './models/profile_tingkatan_model'
import { SusunanPengurus } from './models/susunan_pengurus'

/**
 * Four list paths share this screen and take no argument. The fixed type is all it gets, and from
 * it come the title, the controller and the path that a tapped row opens.
 */
const list = () => import('./views/kwartir_list/profile_tingkatan_list_page')
/**
 * Of the seven paths with this screen, '/page-nasional' alone takes no id. It passes the type
 * Dolvek and nothing else to tell which organisation is meant.
 */
const home = () => import('./views/profile_nasional/profile_nasional_page')
/**
 * Seven types share this screen. '/profile-filter' and '/profile-gudep-data' look like part of the
 * family but load screens of their own.
 */
const profile = () => import('./views/profile_kwartir')
/**
 * Both member paths have the same options. The type inside BodyArg, not the path, decides whether
 * MemberPage shows the tabs of a unit or a single list.
 */
const members = () => import('./views/member/member_page')
/**
 * Registered for Dolvek, Kwarda, Kwarcab and Kwarran. Gudep has no such path here, so a caller
 * that picks the path by type has to leave it out.
 */
const underLevel = () => import('./views/under_level/under_level_page')
/**
 * The three board paths differ in their fixed title alone.
 */
const board = () => import('./views/user_management/user_management_page')
/**
 * Shared by the three board paths, so a change here moves them together.
 */
const READ_BOARD = 'get-gudep-susunan-pengurus-byid'

/**
 * An optional oldData decides what a form does: with it the facility and meeting forms edit that
 * entry, without it they add one. Where takes is bodyId the screen gets one plain string, so the
 * list page turns a row id of 12 into '12' before it navigates. BodyArg carries the type beside
 * the id, for screens that check permission or choose their content by type.
 */
export const profileTingkatanRoutes = {
  '/event-page': page(() => import('./views/event/event_page'), { for: 'guest', takes: BodyArg }),
  '/gudep-pangkalan-list': page(list, { for: 'everybody', fixed: { type: GugusType.Gudep } }),
  '/kwarcab-pangkalan-list': page(list, { for: 'everybody', fixed: { type: GugusType.Kwarcab } }),
  '/kwarran-pangkalan-list': page(list, { for: 'everybody', fixed: { type: GugusType.Kwarran } }),
  '/kwarda-pangkalan-list': page(list, { for: 'everybody', fixed: { type: GugusType.Kwarda } }),
  '/profile-filter': page(() => import('./views/kwartir_list/profile_filter_page'), {
    for: 'guest',
    takes: given<ListedType>(),
  }),
  '/profile-dolvek': page(profile, { for: 'guest', takes: bodyId, fixed: { type: GugusType.Dolvek } }),
  '/profile-kwarda': page(profile, { for: 'guest', takes: bodyId, fixed: { type: GugusType.Kwarda } }),
  '/profile-kwarcab': page(profile, { for: 'guest', takes: bodyId, fixed: { type: GugusType.Kwarcab } }),
  '/profile-kwarran': page(profile, { for: 'guest', takes: bodyId, fixed: { type: GugusType.Kwarran } }),
  '/profile-gudep': page(profile, { for: 'guest', takes: bodyId, fixed: { type: GugusType.Gudep } }),
  '/profile-organisasi': page(profile, { for: 'guest', takes: bodyId, fixed: { type: GugusType.Organisasi } }),
  '/profile-saka-sako': page(profile, { for: 'guest', takes: bodyId, fixed: { type: GugusType.Saka } }),
  '/page-nasional': page(home, { for: 'everybody', fixed: { type: GugusType.Dolvek } }),
  '/page-kwarda': page(home, { for: 'guest', takes: bodyId, fixed: { type: GugusType.Kwarda } }),
  '/page-kwarcab': page(home, { for: 'guest', takes: bodyId, fixed: { type: GugusType.Kwarcab } }),
  '/page-kwarran': page(home, { for: 'guest', takes: bodyId, fixed: { type: GugusType.Kwarran } }),
  '/profile-gudep-data': page(() => import('./views/profile_gudep/profile_gudep'), { takes: bodyId }),
  '/page-gudep': page(home, { for: 'guest', takes: bodyId, fixed: { type: GugusType.Gudep } }),
  '/page-saka-sako': page(home, { for: 'guest', takes: bodyId, fixed: { type: GugusType.Saka } }),
  '/organisasi-page': page(() => import('./views/organisasi/organisasi_page'), { for: 'guest' }),
  '/edit-gudep-profile': page(() => import('./views/profile_gudep/edit_gudep_profile_page'), { takes: bodyId }),
  '/edit-structure': page(() => import('./views/photo_profile/edit_profile_picture_page'), { takes: bodyId }),
  '/form-management-page': page(() => import('./views/user_management/form_user_management_page'), {
    takes: personal(
      record({ id: bodyId, type: bodyType, periode: PeriodeModel.optional(), oldData: SusunanPengurus.optional() }),
      'oldData',
    ),
  }),
  '/page-organisasi': page(home, { for: 'guest', takes: bodyId, fixed: { type: GugusType.Organisasi } }),
  '/edit-musyawarah': page(() => import('./views/musyawarah/edit_musyawarah_page'), {
    takes: personal(record({ idSekolah: bodyId, mode, oldData: MusdaData.optional() }), 'oldData'),
  }),
  '/edit-gudep-facility': page(() => import('./views/facility/edit_gudep_facility_page'), {
    takes: record({ idSekolah: bodyId, oldData: SekolahSekolahSarpas.optional() }),
  }),
  '/member-gudep-page': page(() => import('./views/member_gudep/member_gudep_page'), { takes: bodyId }),
  '/more-other-member': page(members, { takes: BodyArg }),
  '/more-organisasi-member': page(members, { takes: BodyArg }),
  '/view-other-management': page(board, { takes: BodyArg, key: READ_BOARD, fixed: { title: 'Susunan Andalan' } }),
  '/view-other-management-organisasi': page(board, {
    takes: BodyArg,
    key: READ_BOARD,
    fixed: { title: 'Susunan Pengurus' },
  }),
  '/view-other-management-saka-sako': page(board, {
    takes: BodyArg,
    key: READ_BOARD,
    fixed: { title: 'Susunan Anggota' },
  }),
  '/gallery-page': page(() => import('./views/gallery/gallery_page'), { for: 'guest', takes: BodyArg }),
  '/form-gallery': page(() => import('./views/gallery/form_gallery_page'), { takes: BodyArg }),
  '/under-level-dolvek-page': page(underLevel, {
    for: 'guest',
    takes: bodyId,
    fixed: { type: GugusType.Dolvek },
  }),
  '/under-level-kwarda-page': page(underLevel, {
    for: 'guest',
    takes: bodyId,
    fixed: { type: GugusType.Kwarda },
  }),
  '/under-level-kwarcab-page': page(underLevel, {
    for: 'guest',
    takes: bodyId,
    fixed: { type: GugusType.Kwarcab },
  }),
  '/under-level-kwarran-page': page(underLevel, {
    for: 'guest',
    takes: bodyId,
    fixed: { type: GugusType.Kwarran },
  }),
  '/detail-video-page': page(() => import('./views/gallery/detail_video_page'), {
    for: 'guest',
    key: 'get-gudep-video-index-byid',
    takes: GalleryModel,
  }),
  '/edit-maps-content': page(() => import('./views/location_tab/edit_location_content_page'), {
    takes: bodyId,
  }),
  '/choose-map': page(() => import('@/components/pages/choose_map_page'), {
    takes: MapPoint.optional(),
    fixed: { title: 'Pilih Peta', isInstant: true },
  }),
}
