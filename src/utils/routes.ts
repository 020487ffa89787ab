/*
 * Ties each route name to a record that can load its screen, and derives from that one table the
 * types that callers and screens use for names and arguments. A row comes from `page`, or from
 * `soon`, which borrows `page` and adds the awaited name. Building the table creates no `Remote`:
 * each record holds a function that makes one at its first call and returns that same one
 * afterwards. The splash, index and welcome screens are the exception in loading, since their
 * modules are imported with this one and their loaders merely hand them over. Developer pages are
 * merged in last, and the types are read from the merged table.
 */
import type { ComponentType } from 'react'
import type { PreviewPdfModel } from '@/components/pages/preview_file_page'
import type { ProfileImageArg } from '@/components/pages/profile_image_view'
import { TypeListUser } from '@/constants/enum'
// What the app starts with comes at once; a request of its own would cost half a second on a slow network.
import * as welcomePage from '@/modules/auth/views/welcome_page'
import { ComposeTypeTweet } from '@/modules/feed/models/compose_type_tweet'
import * as indexPage from '@/modules/index/views/index_page'
import type { Section } from '@/modules/profile/privasi/controllers/privasi_controller'
import type { Preview } from '@/modules/profile/sertifikat/controllers/sertifikat_controller'
import type { ReportArg } from '@/modules/report/controllers/report_controller'
import * as splashPage from '@/modules/splash_screen/views/splash_page'
import type { OpenedPage } from './navigation'
import { Remote } from './remote'

/**
 * What a loaded screen file is taken to be. The component accepts `arg` as unknown because one
 * shape has to fit the screens of all routes, whatever each of them expects. `readArg` matters for
 * arguments that are more than plain data: JSON drops the methods of a class instance and turns a
 * `Date` into a string, so a screen that relies on either needs this export to rebuild its record.
 * A screen that takes nothing, or just a string, can do without it.
 */
type Module = {
  default: ComponentType<{ arg: unknown }>
  /** Makes a record again of an argument that came as JSON from the page's address. */
  readArg?: (json: unknown) => unknown
}
/**
 * One row of the table, with `A` as the type of the argument that the screen is opened with. `arg`
 * exists for the type checker alone: `page` never sets it, so reading it from a record gives
 * undefined. It must stay all the same, because it is the one member that mentions `A`; without it
 * `Page<string>` and `Page<undefined>` would have the same structure, and a caller's argument
 * could no longer be told from the row. The argument itself travels separately, as the `arg` prop
 * of the component.
 */
export type Page<A> = {
  /** `arg` is what callers pass. */
  arg?: A
  /** What the name of the route fixes; the page gets it beside the argument. */
  fixed?: object
  /**
   * A function rather than a `Remote`, so that a table of several hundred rows can be built at the
   * start without making a loader object for each. Repeated calls on one record give the same
   * `Remote`, so callers may ask again whenever they need it instead of storing the result. Its
   * type does not depend on `A`: from here on the argument is unknown to the compiler, and
   * `RouteArg` is what brings its type back.
   */
  module: () => Remote<Module>
  /** The page that is still to be built. */
  awaited?: string
}

/** A page is loaded when it is first opened; `React.lazy` would hide it for 300 ms more. */
function page<A = undefined>(load: () => Promise<unknown>, fixed?: object): Page<A> {
  // Belongs to one call of `page`, hence to one row, and stays undefined until that row is first
  // asked for its module. Two names for the same file therefore have a `Remote` each: '/sign-in'
  // and '/sign-in-back' both import sign_in_page but do not share this variable. The file itself
  // is still evaluated once, since the module system keeps what it has imported. Moving this
  // variable out of the function would make all rows return whichever screen was opened first.
  let loaded: Remote<Module> | undefined
  // Reaches `load` and `loaded` through the closure and never through `this`, so the function can
  // be copied from record to record. The table depends on that: `soon` spreads the record that
  // `page` returns, and `routes` spreads `pages` and `developer`. The copies carry the same
  // function and so lead to the same `Remote`. Rewritten as a method that keeps its state on the
  // record, it would lose this sharing.
  const module = () => {
    // The right side runs only while `loaded` is undefined. For '/faq-page' the first call makes
    // the `Remote` and stores it; the second finds it and makes nothing. A plain assignment would
    // give a new object at every call, and with it a new load for a screen that is already there.
    // The cast is needed because `load` is declared to return `Promise<unknown>`, which lets files
    // with differently typed components into one table. The price is that the compiler does not
    // notice a file without a default export; that shows when the screen is opened.
    loaded ??= new Remote(load as () => Promise<Module>)
    // Callers get the shared object itself, not a copy, so whatever state it holds is common to
    // everyone who opens this route. Nothing in this function replaces it later, not even after a
    // load that failed: the next call returns the same `Remote`, and any new attempt has to go
    // through that object.
    return loaded
  }
  // `arg` is left out on purpose, being a matter of types only. `fixed` is passed on as it came:
  // '/preview-pdf-url-page' gets `{ source: 'Url' }`, while '/faq-page' gets a `fixed` key that
  // holds undefined. Whoever reads it must allow for that; spreading undefined into an object is
  // harmless and adds nothing.
  return { module, fixed }
}

/** Every screen has its name here before it is built; `npm run routes` lists those that are awaited. */
const soon = (awaited: string): Page<unknown> => ({
  ...page(() => import('@/modules/index/views/not_available_page')),
  awaited,
})

/** Pages for developers, which a real build leaves out. */
const developer =
  __DEV__ || process.env.EXPO_PUBLIC_GALLERY
    ? { '/gallery': page<string | undefined>(() => import('@/gallery/gallery_page')) }
    : {}

/**
 * Deliberately without a type annotation: the compiler then keeps each name as a literal and each
 * row's own argument type. Declared as a `Record<string, Page<unknown>>`, the table would reduce
 * `RouteName` to string and `RouteArg` to unknown. The argument type is written by hand in each
 * row, because `page` cannot infer it from a loader of `Promise<unknown>`, so it has to be kept in
 * step with the screen; left out, it is undefined. Several names may share a file and differ in
 * `fixed`, as '/command-compose' and '/retweet-compose' do. Turning a `soon` row into a `page` row
 * narrows its argument from unknown, so its callers are checked from then on.
 */
const pages = {
  '/splash-page': page<OpenedPage | undefined>(async () => splashPage),
  '/index-page': page(async () => indexPage),
  '/preview-pdf-asset-page': page<PreviewPdfModel>(() => import('@/components/pages/preview_file_page'), {
    source: 'Asset',
  }),
  '/preview-pdf-path-page': page<PreviewPdfModel>(() => import('@/components/pages/preview_file_page'), {
    source: 'Path',
  }),
  '/preview-pdf-url-page': page<PreviewPdfModel>(() => import('@/components/pages/preview_file_page'), {
    source: 'Url',
  }),
  '/profile-image-view': page<ProfileImageArg>(() => import('@/components/pages/profile_image_view')),
  '/preview-pdf-flip-page': soon('PreviewFlipPage'),

  // Sign-in and registration
  '/welcome-page': page(async () => welcomePage),
  '/sign-in': page(() => import('@/modules/auth/views/sign_in_page')),
  '/sign-in-back': page(() => import('@/modules/auth/views/sign_in_page')),
  '/register-choose-role': page(() => import('@/modules/register/views/register_choose_role_page')),
  '/scan-kta': page(() => import('@/modules/register/views/scan_kta_page')),
  '/birth-date-page': page(() => import('@/modules/register/views/birth_date_page')),
  '/login-back-page': page(() => import('@/modules/register/views/login_back_page')),
  '/set-account-page': page(() => import('@/modules/register/views/set_account_page')),
  '/parent-set-account-page': page(() => import('@/modules/register/views/parent_set_account_page')),
  '/forgot-password': page<string | undefined>(() => import('@/modules/auth/views/forget_password_page')),
  '/switch-kta-page': page(() => import('@/modules/parent_user/views/switch_kta_page')),
  '/scan-add-kta': page(() => import('@/modules/parent_user/views/add_kta_page')),
  '/birth-date-add-kta-page': page(() => import('@/modules/parent_user/views/birth_date_add_kta_page')),
  '/resign-in': page(() => import('@/modules/auth/views/resign_in_page')),

  // Member home and member administration
  '/home-vantrel-page': soon('HomeVantrelPage'),
  '/new-profile-vantrel-page': soon('NewProfileVantrelPage'),
  '/new-profile-vantrel-me-page': soon('NewProfileVantrelPage'),
  '/edit-biodata-page': soon('EditBiodataPage'),
  '/kegiatan-kursus-page': soon('KegiatanKursusPage'),
  '/edit-kegiatan-kursus-page': soon('TambahKegiatanKursusPage'),
  '/riwayat-mutasi-page': soon('RiwayatMutasiPage'),
  '/riwayat-tugas-page': soon('RiwayatTugasPage'),
  '/tambah-riwayat-tugas-page': soon('FormRiwayatTugasPage'),
  '/tambah-penghargaan-kevantrelan-page': soon('FormPenghargaanPage'),
  '/multi-pangkalan-form-page': soon('AddPangkalanPage'),
  '/mutasi-daftar-pengajuan': soon('DaftarPengajuanMutasiPage'),
  '/mutasi-filter-pengajuan': soon('FilterDaftarPengajuanPage'),
  '/mutasi-detail-anggota': soon('DetailMutasiAnggotaPage'),
  '/mutasi-formulir': soon('FormulirMutasiPage'),

  // Own profile and account settings
  '/profile-page': page<string | undefined>(() => import('@/modules/profile/views/profile_page')),
  '/report': page<ReportArg>(() => import('@/modules/report/views/report_page')),
  '/profile-empty': page(() => import('@/modules/profile/views/empty_profile_page')),
  '/change-profile-page': page(() => import('@/modules/profile/ubah_profil/views/change_profile_page')),
  '/change-password-page': page(() => import('@/modules/profile/keamanan/views/change_password_page')),
  '/change-account-page': page(() => import('@/modules/profile/keamanan/views/change_account_page')),
  '/delete-account-page': page(() => import('@/modules/profile/keamanan/views/hapus_akun_page')),
  '/keamanan-page': page(() => import('@/modules/profile/keamanan/views/keamanan_page')),
  '/info-page': page(() => import('@/modules/profile/tentang/views/info_page')),
  '/pengguna-page': page(() => import('@/modules/profile/pengguna/views/pengguna_page')),
  '/privasi-page': page(() => import('@/modules/profile/privasi/views/privasi_page')),
  '/choose-privacy-page': page<Section>(() => import('@/modules/profile/privasi/views/choose_privacy_page')),
  '/postingan-privasi-page': page(() => import('@/modules/profile/privasi/views/postingan_privasi')),
  '/profil-vantrel-privasi-page': page(() => import('@/modules/profile/privasi/views/profil_vantrel_privasi')),
  '/assign-admin-regional-page': page<string | undefined>(
    () => import('@/modules/profile/admin_regional/views/assign_admin_regional_page'),
  ),
  '/faq-page': page(() => import('@/modules/profile/faq/views/faq_page')),
  '/scan-sertifikat': page(() => import('@/modules/profile/sertifikat/views/scan_sertifikat_page')),
  '/detail-sertifikat': page<Preview>(() => import('@/modules/profile/sertifikat/views/detail_sertifikat_page')),

  // Social feed and explore
  '/explore': page(() => import('@/modules/explore/views/explore_page')),
  '/tweet-compose': page(() => import('@/modules/feed/views/compose_tweet_page'), { type: ComposeTypeTweet.Tweet }),
  '/command-compose': page<string>(() => import('@/modules/feed/views/compose_tweet_page'), {
    type: ComposeTypeTweet.Command,
  }),
  '/retweet-compose': page<string>(() => import('@/modules/feed/views/compose_tweet_page'), {
    type: ComposeTypeTweet.Retweet,
  }),
  '/edit-compose': page<string>(() => import('@/modules/feed/views/compose_tweet_page'), {
    type: ComposeTypeTweet.EditTweet,
  }),
  '/feed-detail-page': page<string>(() => import('@/modules/feed/views/feed_detail_page')),
  '/feed-detail-comment-page': page<string>(() => import('@/modules/feed/views/feed_detail_page'), {
    focusComment: true,
  }),
  '/image-view-tweet': page<(string | undefined)[]>(() => import('@/components/pages/tweet_image_detail_page')),

  // Organisation profiles
  '/event-page': soon('EventPage'),
  '/gudep-pangkalan-list': soon('ProfileTingkatanListPage'),
  '/kwarcab-pangkalan-list': soon('ProfileTingkatanListPage'),
  '/kwarran-pangkalan-list': soon('ProfileTingkatanListPage'),
  '/kwarda-pangkalan-list': soon('ProfileTingkatanListPage'),
  '/profile-filter': soon('ProfileFilterPage'),
  '/profile-dolvek': soon('ProfileKwartir'),
  '/profile-kwarda': soon('ProfileKwartir'),
  '/profile-kwarcab': soon('ProfileKwartir'),
  '/profile-kwarran': soon('ProfileKwartir'),
  '/profile-gudep': soon('ProfileKwartir'),
  '/profile-organisasi': soon('ProfileKwartir'),
  '/profile-saka-sako': soon('ProfileKwartir'),
  '/page-nasional': soon('ProfileNasionalPage'),
  '/page-kwarda': soon('ProfileNasionalPage'),
  '/page-kwarcab': soon('ProfileNasionalPage'),
  '/page-kwarran': soon('ProfileNasionalPage'),
  '/profile-gudep-data': soon('ProfileGudep'),
  '/page-gudep': soon('ProfileNasionalPage'),
  '/page-saka-sako': soon('ProfileNasionalPage'),
  '/organisasi-page': soon('OrganisasiPage'),
  '/edit-gudep-profile': soon('EditGudepProfilePage'),
  '/edit-structure': soon('EditProfilePicturePage'),
  '/form-management-page': soon('FormUserManagementPage'),
  '/page-organisasi': soon('ProfileNasionalPage'),
  '/edit-musyawarah': soon('EditMusyawarahPage'),
  '/edit-gudep-facility': soon('EditGudepFacilityPage'),
  '/member-gudep-page': soon('MemberGudepPage'),
  '/more-other-member': soon('MemberPage'),
  '/more-organisasi-member': soon('MemberPage'),
  '/view-other-management': soon('UserManagementPage'),
  '/view-other-management-organisasi': soon('UserManagementPage'),
  '/view-other-management-saka-sako': soon('UserManagementPage'),
  '/gallery-page': soon('GalleryPage'),
  '/form-gallery': soon('FormGalleryPage'),
  '/under-level-dolvek-page': soon('UnderLevelPage'),
  '/under-level-kwarda-page': soon('UnderLevelPage'),
  '/under-level-kwarcab-page': soon('UnderLevelPage'),
  '/under-level-kwarran-page': soon('UnderLevelPage'),
  '/detail-video-page': soon('DetailVideoPage'),
  '/edit-maps-content': soon('EditLocationContentPage'),
  '/choose-map': soon('ChooseMapPage'),
  '/saka-sako-page': soon('SakaSakoPage'),
  '/filter-saka-sako-page': soon('FilterSakaSakoPage'),
  '/manage-saka-sako-page': soon('ManageSakaSakoPage'),
  '/add-saka-sako-page': soon('AddSakaSakoPage'),

  // Activities and approvals
  '/detail-kegiatan': soon('DetailKegiatanPage'),
  '/detail-kegiatan-revamp': soon('DetailKegiatanRevampPage'),
  '/ikuti-kegiatan-form': soon('IkutiKegiatanPage'),
  '/add-kegiatan-formulir': soon('AddFormulirPage'),
  '/list-rekap-peserta': soon('ListRekapPesertaPage'),
  '/detail-rekap-peserta': soon('DetailRekapPesertaPage'),
  '/maps-kegiatan': soon('MapsPage'),
  '/realisasi-kegiatan': soon('RealisasiKegiatanPage'),
  '/scan-absen-anggota': soon('ScanAbsenAnggotaPage'),
  '/approval-kegiatan-kursus': soon('ApprovalKegiatanKursusPage'),
  '/approval-penghargaan': soon('ApprovalPenghargaanPage'),
  '/approval-kegiatan': soon('ApprovalKegiatanPage'),
  '/peserta-kegiatan-list': soon('PesertaKegiatanPage'),
  '/detail-peserta-kegiatan': soon('DetailPesertaKegiatanPage'),
  '/absen-kegiatan': soon('AbsensiKegiatanPage'),
  '/approval-absensi': soon('ApprovalAbsensiPage'),
  '/approval-multi-pangkalan': soon('ApprovalMultiPangkalanPage'),
  '/approval-sku': soon('ApprovalSkuPage'),
  '/approval-skk': soon('ApprovalSkkPage'),
  '/search-kegiatan': soon('SearchKegiatan'),

  // Achievement tracking
  '/skk-sku-page': soon('SkkSkuPage'),
  '/pencapaian-page': soon('PencapaianPage'),
  '/vantrel-garuda': soon('VantrelGarudaPage'),
  '/detail-vantrel-garuda': soon('DetailVantrelGarudaPage'),
  '/status-vantrel-garuda': soon('StatusVantrelGarudaPage'),
  '/data-potensi-page': soon('DataPotensiPage'),
  '/data-potensi-filter-page': soon('DataPotensiFilterPage'),
  '/form-pengajuan-garuda-page': soon('FormPengajuanGarudaPage'),
  '/syarat-vantrel-garuda-page': soon('SyaratVantrelGarudaPage'),
  '/vantrel-garuda-filter': soon('FilterVantrelGarudaPage'),

  // E-training
  '/e-diklat-page': soon('EDiklatPage'),
  '/diklat-room-page': soon('DiklatRoomPage'),
  '/session-diklat-page': soon('SessionDetailPage'),
  '/assignment-detail-page': soon('AssignmentDetailPage'),
  '/assignment-user-detail-page': soon('AssignmentUserDetailPage'),
  '/exam-detail-page': soon('ExamDetailPage'),
  '/exam-user-detail-page': soon('ExamUserDetailPage'),
  '/exam-user-page': soon('ExamUserPage'),
  '/assesment-detail-page': soon('AssesmentDetailPage'),
  '/assesment-user-detail-page': soon('AssesmentUserDetailPage'),
  '/assesment-user-page': soon('AssesmentUserPage'),
  '/presence-detail-page': soon('PresenceDetailPage'),
  '/create-qr-page': soon('CreateQRPage'),
  '/scan-presence-page': soon('ScanPresencePage'),
  '/member-scan-presence-page': soon('MemberScanPresencePage'),
  '/eval-detail-page': soon('EvalDetailPage'),
  '/eval-user-detail-page': soon('EvalUserDetailPage'),
  '/eval-user-page': soon('EvalUserPage'),
  '/transkrip-page': soon('TranskripPage'),
  '/transkrip-detail-page': soon('TranskripDetailPage'),
  '/member-recap-page': soon('MemberRecapPage'),
  '/detail-member-recap-page': soon('DetailMemberRecapPage'),
  '/kontingen-filter-page': soon('KontingenFilterPage'),

  // Large events
  '/giat-vantrel-page': soon('GiatVantrelPage'),
  '/giat-kelola-list': soon('GiatKelolaPage'),
  '/giat-form-kelola': soon('GiatFormKelolaPage'),
  '/giat-jadwal': soon('JadwalGiatPage'),
  '/giat-ruang-giat': soon('RuangGiatPage'),
  '/giat-detail-aktivitas': soon('DetailAktivitasPage'),
  '/giat-evaluasi': soon('EvaluasiGiatPage'),
  '/giat-add-evaluasi': soon('EvaluasiAddPage'),
  '/giat-evaluasi-detail': soon('EvaluasiGiatDetail'),
  '/giat-bantuan': soon('GiatBantuanPage'),
  '/form-giat-bantuan-page': soon('FormGiatBantuanPage'),
  '/giat-presensi': soon('PresensiGiatPage'),
  '/giat-scan-presensi': soon('ScanGiatPresensiPage'),
  '/giat-peserta': soon('PesertaGiatPage'),
  '/giat-peserta-detail': soon('GiatPesertaDetailPage'),
  '/giat-peta': soon('GiatPetaPage'),
  '/giat-peta-tambah': soon('GiatTambahPeta'),
  '/giat-kegiatan': soon('KegiatanListPage'),
  '/giat-detail-kegiatan': soon('GiatDetailKegiatanPage'),
  '/giat-laporan-kegiatan': soon('GiatlaporanKegiatanPage'),
  '/giat-kegiatan-search': soon('KegiatanSearchPage'),
  '/giat-qr-view': soon('GiatQrView'),
  '/search-ruang-giat': soon('SearchRuangGiatPage'),
  '/giat-scan-mandiri': soon('GiatScanMandiriPage'),
  '/galeri-kegiatan-page': soon('GaleriKegiatanPage'),
  '/galeri-kegiatan-page-delete': soon('GaleriKegiatanDeletePage'),

  // News and reading library
  '/add-berita-page': soon('AddBeritaPage'),
  '/berita-page': soon('BeritaPage'),
  '/detail-berita-page': soon('DetailBeritaPage'),
  '/list-berita-nasional-page': soon('ListBeritaKwartirPage'),
  '/list-berita-kwarda-page': soon('ListBeritaKwartirPage'),
  '/list-berita-kwarcab-page': soon('ListBeritaKwartirPage'),
  '/list-berita-kwarran-page': soon('ListBeritaKwartirPage'),
  '/list-berita-gudep-page': soon('ListBeritaKwartirPage'),
  '/form-berita-page': soon('FormBeritaKwartirPage'),
  '/manage-berita-page': soon('ManageBeritaPage'),
  '/detail-manage-berita-page': soon('DetailManageBeritaPage'),
  '/filter-kwartir-berita-page': soon('FilterKwartirBeritaPage'),
  '/history-berita-page': soon('HistoryBeritaPage'),
  '/buku-saku-page': soon('BukuSakuPage'),
  '/detail-buku-saku-page': soon('DetailBukuSakuPage'),
  '/search-buku-saku-page': soon('SearchBukuSakuPage'),
  '/e-learning-page': soon('ELearningPage'),
  '/search-elearning-page': soon('SearchELearningPage'),
  '/detail-e-learning-page': soon('DetailELearningPage'),
  '/panduan-page': soon('PanduanPage'),
  '/detail-panduan-page': soon('DetailPanduanPage'),
  '/search-buku-panduan-page': soon('SearchBukuPanduanPage'),
  '/e-buletin-page': soon('EBuletinPage'),
  '/detail-e-buletin-page': soon('DetailEBuletinPage'),
  '/search-ebuletin-page': soon('SearchEbuletinPage'),
  '/search-berita-page': soon('SearchBeritaPage'),
  '/peraturan-page': soon('PeraturanPage'),

  // Notifications
  '/notification-page': soon('NotificationPage'),
  '/open-notification-page': soon('OpenNotificationPage'),
  '/open-deep-link-feed-page': page<string>(() => import('@/modules/notification/views/open_deep_link_page')),
  '/open-deep-link-games-page': soon('OpenDeepLinkPage'),

  // Polls, forum, chat and people
  '/pengguna-blok-list': page(() => import('@/modules/user_list/views/user_list_page'), { type: TypeListUser.Block }),
  '/pengguna-bisu-list': page(() => import('@/modules/user_list/views/user_list_page'), { type: TypeListUser.Mute }),
  '/uer-like-list': soon('UserLikeList'),
  '/uer-repost-list': soon('UserRepostList'),
  '/pengguna-follower-list': page<string>(() => import('@/modules/user_list/views/user_list_page'), {
    type: TypeListUser.Followers,
  }),
  '/pengguna-following-list': page<string>(() => import('@/modules/user_list/views/user_list_page'), {
    type: TypeListUser.Following,
  }),
  '/viewers-list': soon('ViewersListPage'),
  '/polling-list': soon('PollingListPage'),
  '/kegiatan-user-list': soon('KegiatanUserListPage'),
  '/kegiatan-user-list-revamp': soon('KegiatanRevampUserListPage'),
  '/forum': soon('ForumPage'),
  '/detail-forum': soon('DetailForumPage'),
  '/compose-forum': soon('ComposeForumPage'),
  '/list-kategori': soon('ListKategoriPage'),
  '/list-wilayah': soon('ListWilayahPage'),
  '/polling': soon('PollingPage'),
  '/detail-polling': soon('DetailPollingPage'),
  '/my-polling': soon('MyPollingPage'),
  '/add-polling': soon('AddPollingPage'),
  '/search-user': soon('SearchUserPage'),
  '/scan-user': soon('ScanUserPage'),
  '/chat-page': soon('ChatScreenPage'),
  '/user-chat-page': soon('ChatUserListPage'),
  '/user-chat-list': soon('UserChatList'),
  '/profile-unregist-page': soon('ProfileUnregistPage'),

  // Games, levels, points and wallet
  '/game-play-page': soon('GamePlayPage'),
  '/game-finish-page': soon('FinisGamePage'),
  '/list-kategori-game-page': soon('ListCategoriGamePage'),
  '/list-riwayat-game-page': soon('ListRiwayatGamePage'),
  '/menu-level-page': soon('MenuLevelKategoriPage'),
  '/riwayat-transaksi-page': soon('RiwayatTransaksiPage'),
  '/detail-transaksi-page': soon('DetailTransaksiPage'),
  '/top-up-page': soon('TopUpPage'),
  '/payment-page': soon('PaymentMethodePage'),
  '/game-dashboard-page': soon('DashboardGamePage'),
  '/index-game-page': soon('IndexGamePage'),
  '/game-tebak-kata-page': soon('GameTebakKataPage'),
  '/tukar-point-page': soon('TukarPointPage'),
  '/soal-rekomendasi-page': soon('SoalPage'),
  '/form-soal-rekomendasi-page': soon('FormBuatSoalPage'),
  '/detail-soal-page': soon('DetailSoalPage'),
  '/trans-entertainment': soon('TransEntertainmentPage'),
  '/detail-trans-entertainment': soon('DetailTransEntertainmentPage'),
  '/voucher-trans': soon('VoucherTransPage'),
  '/detail-voucher-trans': soon('DetailVoucherTransPage'),
  '/level-avticity-dashboard-page': soon('LevelActivityDashboardPage'),
  '/papan-peringkat-level-activity': soon('PapanPeringkatPage'),
  '/pencapaian-page-leveling': soon('PencapaianLevelingPage'),
  '/post-level-page': soon('PostLevelPage'),
  '/detail-image-page': soon('DetailImagePage'),
  '/rekap-poin-harian-page': soon('RekapPoinHarianPage'),
  '/pencapaian-anda-page': soon('PencapaianAndaPage'),
  '/detail-level-progress-page': soon('DetailLevelProgressPage'),

  // Classes, meetings and training records
  '/presence-page': soon('PresencePage'),
  '/class-room-page': soon('ClassRoomPage'),
  '/detail-class-page': soon('DetailClassPage'),
  '/detail-meet-page': soon('DetailMeetPage'),
  '/schedule-presence-page': soon('SchedulePresencePage'),
  '/list-presence-page': soon('ListPresencePage'),
  '/manage-class-page': soon('ManageClassPage'),
  '/add-class-page': soon('AddClassPage'),
  '/add-meet-page': soon('AddMeetPage'),
  '/scan-member-meet-page': soon('ScanMemberMeetPage'),

  // Safeguarding course and community service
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
  '/dashboard-kb-page': soon('DashboardKaryaBaktiPage'),
  '/filter-laporan-kb-page': soon('FilterLaporanKbPage'),
  '/detail-laporan-kb': soon('DetailLaporanKbPage'),

  // E-letters
  '/disposisi-page': soon('VadozaravPage'),
  '/add-surat-masuk-page': soon('AddSuratMasukPage'),
  '/surat-masuk-page': soon('SuratMasukPage'),
  '/detail-surat-masuk-page': soon('DetailSuratMasukPage'),
  '/teruskan-surat-masuk-page': soon('TeruskanSuratPage'),
  '/detail-surat-masuk-tanggapan-page': soon('DetailSuratMasukPage'),
  '/detail-surat-masuk-disposisi-page': soon('DetailSuratMasukPage'),
  '/lisr-disposisi-page': soon('ListVadozaravPage'),
  '/lampiran-page': soon('LampiranSuratPage'),
  '/lisr-tujuan-page': soon('ListTujuanPage'),
  '/riwayat-surat-masuk-page': soon('RiwayatSuratMasukPage'),
  '/tanggapan-disposisi-page': soon('TanggapanPage'),
  '/tanggapan-page': soon('TanggapanPage'),
  '/form-tanggapan-page': soon('FormTanggapanPage'),
  '/form-lampiran-page': soon('FormLampiranPage'),

  // E-letters
  '/add-surat-keluar-page': soon('AddSuratKeluarPage'),
  '/surat-keluar-page': soon('SuratKeluarPage'),
  '/detail-surat-keluar-page': soon('DetailSuratKeluarPage'),
  '/tinjau-ulang-page': soon('FilterTinjauUlangPage'),
  '/surat-kwarda-kwarcab-page': soon('SuratKwardaKwarcabPage'),
  '/detail-surat-kwarda-kwarcab-page': soon('DetailSuratKwardaKwarcabPage'),
  '/riwayat-surat-keluar-page': soon('RiwayatSuratKeluarPage'),
  '/nota-page': soon('NotaPage'),
  '/add-nota-page': soon('AddNotaPage'),
  '/nota-pimpinan-page': soon('NotaPimpinanPage'),
  '/nota-dinas-page': soon('NotaDinasPage'),
  '/detail-nota-page': soon('DetailNotaPage'),
  '/lisr-disposisi-nota-page': soon('ListDisposisiNotaPage'),
  '/list-tujuan-nota-page': soon('ListTujuanNotaPage'),
  '/riwayat-nota-page': soon('RiwayatNotaPage'),
  '/edit-nomor-nota-page': soon('EditNomorNotaPage'),

  // Award proposals
  '/zemka-main': soon('ZemkaMainPage'),
  '/detail-zemka-kwartir': soon('DetailZemkaKwartirPage'),
  '/berita-acara-zemka': soon('BeritaAcaraZemkaPage'),
  '/data-chech-member': soon('DataCheckMemberPage'),
  '/submit-member-form': soon('SubmitMemberFormPage'),
  '/scan-kta-zemka': soon('ScanKtaZemkaPage'),
  '/list-pengajuan-form': soon('ListPengajuanFormPage'),

  // Award application wizard
  '/pengajuan-penghargaan-page': soon('PengajuanPenghargaanPage'),
  '/approval-tpod-page': soon('ApprovalTpodPage'),
  '/form-pengajuan-penghargaan-page': soon('FormPengajuanPenghargaanPage'),
  '/detail-tpod-page': soon('DetailTpodPage'),
  '/riwayat-status-tpod': soon('RiwayatStatusTpodPage'),
  '/formulir-tpod-page': soon('FormulirTpodPage'),

  // Top achievers programme
  '/list-user-atas-page': soon('ListUserAtasPage'),
  '/agreement-atas': soon('AgreementAtasPage'),
  '/form-atas-page': soon('FormPengajuanAtasPage'),
  '/formulir-approval-atas-page': soon('FormulirApprovalAtasPage'),
  '/history-atas-page': soon('HistoryAtasPage'),
}

/**
 * `developer` is spread last, so a name that stood in both tables would open the developer page.
 * Its conditional type leaves '/gallery' possibly absent; `Required` takes that away, so that the
 * name is an ordinary `RouteName` with an argument of string or undefined. At run time the row
 * exists only in a development build or where EXPO_PUBLIC_GALLERY was set. That variable is text,
 * so any value but the empty one counts, '0' and 'false' included. Elsewhere looking up '/gallery'
 * gives undefined although the type promises a page.
 */
export const routes = { ...pages, ...developer } as typeof pages & Required<typeof developer>

/**
 * A union of the literal keys, taken from `routes` and not from `pages` so that '/gallery' belongs
 * to it. Adding a row is enough to make its name known, and renaming one turns each typed use of
 * the old name into a compile error. The union is gone at run time: a string that comes from
 * outside, such as an address, has to be looked up in `routes` before it may be treated as a name.
 */
export type RouteName = keyof typeof routes
/**
 * Reads the argument type back out of a row by matching it against `Page`. '/feed-detail-page'
 * gives string, '/faq-page' gives undefined, '/splash-page' gives `OpenedPage | undefined`, and a
 * row made by `soon` gives unknown, which accepts whatever a caller passes. The `never` branch is
 * there because a conditional type needs one; rows made by `page` or `soon` do not reach it.
 */
export type RouteArg<N extends RouteName> = (typeof routes)[N] extends Page<infer A> ? A : never
/**
 * For a screen to declare its props by its route name: with '/feed-detail-page' they are `{ arg:
 * string }`, and a changed row then shows up as a type error in the screen. `arg` is a required
 * prop even where its type is undefined. What `fixed` holds is not included, so a screen such as
 * compose_tweet_page has to declare `type` beside these props. Nothing here checks a value at run
 * time; the type is only as true as what the component is given.
 */
export type PageProps<N extends RouteName> = { arg: RouteArg<N> }
