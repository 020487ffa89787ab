/*
 * Gathers the app's own pages and the route tables of the features into one object keyed by page
 * name, and lets the compiler work out names and arguments from it. The tables are spread one
 * after another, so where two hold the same name, the later one wins. The type of the finished
 * object is handed to the route module, and the check at the end goes through the names, comparing
 * each page's component with what its route gives it. The list of ways in is built from the
 * sign-in and registration tables, so a page added to either joins it as well.
 */
import type { ComponentType } from 'react'
import type { PreviewPdfModel } from '@/components/pages/preview_file_page'
import type { ProfileImageArg } from '@/components/pages/profile_image_view'
import type { PicturesArg } from '@/components/pages/tweet_image_detail_page'
import { absensiRoutes } from '@/modules/absensi/routes'
import { approvalRoutes } from '@/modules/approval/routes'
import { atasRoutes } from '@/modules/atas/routes'
import { authRoutes } from '@/modules/auth/routes'
import { beritaRoutes } from '@/modules/berita/routes'
import { beritaKwartirRoutes } from '@/modules/berita_kwartir/routes'
import { bukuSakuRoutes } from '@/modules/buku_saku/routes'
import { chatRoutes } from '@/modules/chat/routes'
import { eBuletinRoutes } from '@/modules/e_buletin/routes'
import { eDiklatRoutes } from '@/modules/e_diklat/routes'
import { eDiklatOldRoutes } from '@/modules/e_diklat_old/routes'
import { eLearningRoutes } from '@/modules/e_learning/routes'
import { exploreRoutes } from '@/modules/explore/routes'
import { feedRoutes } from '@/modules/feed/routes'
import { forumRoutes } from '@/modules/forum/routes'
import { gameRoutes } from '@/modules/game/routes'
import { giatVantrelRoutes } from '@/modules/giat_vantrel/routes'
// What the app starts with comes at once; a request of its own would cost half a second on a slow network.
import * as indexPage from '@/modules/index/views/index_page'
import { karyaBaktiRoutes } from '@/modules/karya_bakti/routes'
import { kegiatanNewRoutes } from '@/modules/kegiatan_new/routes'
import { levelActivityRoutes } from '@/modules/level_activity/routes'
import { menuVantrelRoutes } from '@/modules/menu_vantrel/routes'
import { tpodRoutes } from '@/modules/menu_vantrel/tpod/routes'
import { zemkaRoutes } from '@/modules/menu_vantrel/zemka/routes'
import { notificationRoutes } from '@/modules/notification/routes'
import { panduanRoutes } from '@/modules/panduan/routes'
import { parentUserRoutes } from '@/modules/parent_user/routes'
import { pencapaianRoutes } from '@/modules/pencapaian/routes'
import { peraturanRoutes } from '@/modules/peraturan/routes'
import { pollingRoutes } from '@/modules/polling/routes'
import { presenceRoutes } from '@/modules/presence/routes'
import { profileRoutes } from '@/modules/profile/routes'
import { profileTingkatanRoutes } from '@/modules/profile_tingkatan/routes'
import { registerRoutes } from '@/modules/register/routes'
import { rekomendasiSoalRoutes } from '@/modules/rekomendasi_soal/routes'
import { reportRoutes } from '@/modules/report/routes'
import { sakaSakoRoutes } from '@/modules/saka_sako/routes'
import { saldoRoutes } from '@/modules/saldo/routes'
import { searchUserRoutes } from '@/modules/search_user/routes'
import { sfhRoutes } from '@/modules/sfh/routes'
import * as splashPage from '@/modules/splash_screen/views/splash_page'
import { transEntertainmentRoutes } from '@/modules/trans_entertainment/routes'
import { userListRoutes } from '@/modules/user_list/routes'
import { notaRoutes } from '@/modules/vadozarav/nota/routes'
import { vadozaravRoutes } from '@/modules/vadozarav/routes'
import { suratKeluarRoutes } from '@/modules/vadozarav/surat_keluar/routes'
import { suratMasukRoutes } from '@/modules/vadozarav/surat_masuk/routes'
import { vantrelGarudaRoutes } from '@/modules/vantrel_garuda/routes'
import { text } from '@/state/record'
import type { OpenedPage } from '@/utils/navigation'
import { given, page, type Route, type RouteName } from '@/utils/route'

/** Pages for developers, which a real build leaves out. */
const developer =
  __DEV__ || process.env.EXPO_PUBLIC_GALLERY
    ? { '/gallery': page(() => import('@/gallery/gallery_page'), { for: 'everybody', takes: text() }) }
    : {}

/**
 * Three entries share this loader and differ only in their fixed source: '/preview-pdf-url-page'
 * has 'Url' where the asset page has 'Asset'. The import stands inside a function, so the module
 * is not asked for while the table is being built.
 */
const preview = () => import('@/components/pages/preview_file_page')

/**
 * Every page of the app by its name. The routes of a feature stand with the feature. To some, such as '/top-up-page',
 * no page leads: their addresses do.
 */
const pages = {
  '/splash-page': page(async () => splashPage, { for: 'everybody', takes: given<OpenedPage | undefined>() }),
  '/index-page': page(async () => indexPage, { for: 'guest' }),
  '/preview-pdf-asset-page': page(preview, {
    for: 'everybody',
    takes: given<PreviewPdfModel>(),
    fixed: { source: 'Asset' },
  }),
  '/preview-pdf-path-page': page(preview, {
    for: 'everybody',
    takes: given<PreviewPdfModel>(),
    fixed: { source: 'Path' },
  }),
  '/preview-pdf-url-page': page(preview, {
    for: 'everybody',
    takes: given<PreviewPdfModel>(),
    fixed: { source: 'Url' },
  }),
  '/profile-image-view': page(() => import('@/components/pages/profile_image_view'), {
    for: 'everybody',
    takes: given<ProfileImageArg>(),
  }),
  '/image-view-tweet': page(() => import('@/components/pages/tweet_image_detail_page'), {
    for: 'everybody',
    takes: given<PicturesArg>(),
  }),
  ...authRoutes,
  ...registerRoutes,
  ...parentUserRoutes,
  ...menuVantrelRoutes,
  ...zemkaRoutes,
  ...tpodRoutes,
  ...profileRoutes,
  ...reportRoutes,
  ...exploreRoutes,
  ...feedRoutes,
  ...profileTingkatanRoutes,
  ...sakaSakoRoutes,
  ...kegiatanNewRoutes,
  ...absensiRoutes,
  ...approvalRoutes,
  ...pencapaianRoutes,
  ...vantrelGarudaRoutes,
  ...eDiklatRoutes,
  ...eDiklatOldRoutes,
  ...giatVantrelRoutes,
  ...beritaRoutes,
  ...beritaKwartirRoutes,
  ...bukuSakuRoutes,
  ...eLearningRoutes,
  ...panduanRoutes,
  ...eBuletinRoutes,
  ...peraturanRoutes,
  ...notificationRoutes,
  ...userListRoutes,
  ...forumRoutes,
  ...pollingRoutes,
  ...searchUserRoutes,
  ...chatRoutes,
  ...gameRoutes,
  ...saldoRoutes,
  ...rekomendasiSoalRoutes,
  ...transEntertainmentRoutes,
  ...levelActivityRoutes,
  ...presenceRoutes,
  ...sfhRoutes,
  ...karyaBaktiRoutes,
  ...vadozaravRoutes,
  ...suratMasukRoutes,
  ...suratKeluarRoutes,
  ...notaRoutes,
  ...atasRoutes,
}

/**
 * A build without developer pages spreads an empty object here, yet the cast still lists
 * '/gallery' as a route, so that its name type-checks in every build. Looking it up in such a
 * build gives undefined. The developer table is spread last and would win over a feature's page of
 * the same name.
 */
export const routes = { ...pages, ...developer } as typeof pages & Required<typeof developer>

/** What leads to a session is over once there is one. */
export const waysIn: string[] = ['/splash-page', ...Object.keys({ ...authRoutes, ...registerRoutes })]

/**
 * Merges into the interface that the route module declares. It exists for the compiler alone and
 * adds nothing at runtime.
 */
declare module '@/utils/route' {
  interface Register {
    /**
     * Taken from the object itself, so each page keeps its own name and argument type. Annotating
     * the table with a wide type such as a record of strings would lose both, and the check below
     * would have nothing exact to compare.
     */
    routes: typeof routes
  }
}

/** The names of pages that do not take what their route gives them. */
type Misfit = {
  /**
   * A page whose component accepts the argument together with the props in F becomes never, any
   * other becomes its own name. Indexing by RouteName then joins the results into a union, where
   * never vanishes: if only '/image-view-tweet' did not fit, the type would be exactly that name.
   * A module without a default component also becomes never.
   */
  [N in RouteName]: (typeof routes)[N] extends Route<infer A, infer M, infer F>
    ? M extends { default: ComponentType<infer P> }
      ? { arg: A } & F extends P
        ? never
        : N
      : never
    : never
}[RouteName]
// Compiles only while no page is a misfit: one name left over makes this an array of that name,
// which never[] does not accept, and the error shows which page it is. The cast is needed, since a
// bare empty array would pass whatever the type held. At runtime an empty array is made and
// dropped.
void ([] as Misfit[] satisfies never[])
