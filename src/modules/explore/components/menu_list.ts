/*
 * Holds the entries of two menus: the short set of tiles on the explore tab and the long list
 * behind the tile "Semua". An entry carries its texts, icon, permission name and the function that
 * runs on a tap, mostly a plain navigation. Entries that stand in both menus are declared once as
 * constants and placed in each array. Session and roles are read inside functions and not while
 * the module loads, so an entry follows whoever is signed in at that moment.
 */
import type { MenuData } from '@/components/submenu/menu_data'
import { DirectoryAsset } from '@/constants/directory_asset'
import { AtasType } from '@/constants/enum'
import { session } from '@/controllers/user_controller'
import { loadPage } from '@/platform/page_code'
import { runAction } from '@/state/run_action'
import { LoadingUtils } from '@/utils/loader'
import { MessageUtils } from '@/utils/message_utils'
import { Nav } from '@/utils/navigation'
import { showKwartirMenu } from './kwartir_menu_list'
import { showMenu } from './menu_sheet'

/**
 * One matching role is enough, and the names must match exactly, capitals included. With the roles
 * ['anggota muda'], hasRole('admin gudep', 'anggota muda') is true and hasRole('admin aplikasi')
 * is false. A call without names gives false.
 */
const hasRole = (...names: string[]) => names.some((name) => session().roleNames.includes(name))

/** Few need it: it does not come with the first page. */
const openKaryaBakti = () =>
  runAction({
    isReading: true,
    // The import stands inside the function, so the module is asked for at the tap. Its exports
    // are what the next step receives, which is why KaryaBakti is taken out of the argument there
    // and not imported at the top.
    run: () => loadPage(() => import('@/modules/karya_bakti/components/karya_bakti')),
    after: ({ KaryaBakti }) => KaryaBakti.verifikasiSfh(),
  })

/** Leads to the applications, the own one, or a new one. */
async function openAtas() {
  // Any one of the three admin marks leads to the list at once, without a reload. Everybody else
  // has the profile loaded again first, so that an application made since the last load counts.
  // The error is tested before the id is read: after a failed load a missing id would look like
  // "no application" and open the agreement. With the id 12 the approval form opens for 12; with
  // null, undefined or 0 the agreement opens for AtasType.INDEPENDENT.
  const { profile, isAdminRegionalAtas, isAdminNasionalAtas, user } = session()
  if (isAdminRegionalAtas || isAdminNasionalAtas || user?.is_admin) return Nav.to('/list-user-atas-page')
  await LoadingUtils.during(profile.reload)
  if (profile.error) return MessageUtils.failed(profile.error)
  const application = profile.value?.id_pengajuan_atas
  return application
    ? Nav.to('/formulir-approval-atas-page', application)
    : Nav.to('/agreement-atas', AtasType.INDEPENDENT)
}

/**
 * Carries no permission of its own. The tiles use it as it stands, while the long menu adds one on
 * a copy, so a permission written here would change the tile too.
 */
const kwartir: MenuData = {
  title: 'Kwartir',
  subtitle: 'Data kwartir di seluruh indonesia',
  icon: DirectoryAsset.menuKwartir,
  onTap: showKwartirMenu,
  targetKey: 'explore/kwartir',
}
/**
 * The same object stands in both menus, so an edit shows in both. The subtitle appears only in the
 * sheet, and the coachmark key is used only by the tile.
 */
const berita: MenuData = {
  title: 'Berita',
  subtitle: 'Informasi mengenai kevantrelan diseluruh indonesia',
  icon: DirectoryAsset.menuNews,
  permission: 'get-berita-index',
  onTap: () => Nav.to('/berita-page'),
  targetKey: 'explore/berita',
}
const kegiatan: MenuData = {
  title: 'Kegiatan',
  subtitle: 'Mengikuti aktivitas kegiatan vantrel terjadwal',
  icon: DirectoryAsset.menuEvent,
  permission: 'get-kegiatan',
  onTap: () => Nav.to('/giat-kegiatan'),
  targetKey: 'explore/kegiatan',
}
/**
 * The key get-article-list also stands on Panduan, E-Buletin, Tanda Penghargaan and Presensi, and
 * in the search options of the explore controller. Whoever gains or loses it is affected in all of
 * these places.
 */
const bukuSaku: MenuData = {
  title: 'Buku Saku',
  subtitle: 'Akses buku saku vantrel hanya dengan satu genggaman',
  icon: DirectoryAsset.menuBukuSaku,
  permission: 'get-article-list',
  onTap: () => Nav.to('/buku-saku-page'),
}
const panduan: MenuData = {
  title: 'Panduan',
  subtitle: 'Memahami tentang vantrel lebih mudah dan cepat',
  icon: DirectoryAsset.menuPanduan,
  permission: 'get-article-list',
  onTap: () => Nav.to('/panduan-page'),
}
const buletin: MenuData = {
  title: 'E-Buletin',
  subtitle: 'Akses buletin terbaru dimana saja',
  icon: DirectoryAsset.menuBuletin,
  permission: 'get-article-list',
  onTap: () => Nav.to('/e-buletin-page'),
}

/**
 * The order here is the order in the sheet. Titles must stay unique within the list, because the
 * sheet uses them as React keys. Spreading kwartir makes a new object, so the permission added
 * here leaves the shared constant untouched.
 */
const allMenu: MenuData[] = [
  { ...kwartir, permission: 'get-explore-gudep' },
  {
    title: 'Karya Bakti',
    subtitle: 'Kegiatan pendidikan kevantrelan',
    icon: DirectoryAsset.menuKaryaBakti,
    permission: 'get-explore-gudep',
    // A function and not a plain value: the role is looked up when the entry is tested. Computed
    // here directly, it would keep the answer from the moment the module loaded, whoever signs in
    // later.
    isFor: () => !hasRole('admin aplikasi'),
    onTap: openKaryaBakti,
  },
  {
    title: 'Tanda Penghargaan',
    subtitle: 'Kelola tanda penghargaan',
    icon: DirectoryAsset.menuPenghargaan,
    permission: 'get-article-list',
    onTap: () => Nav.to('/zemka-main'),
  },
  {
    title: 'Pengajuan Penghargaan',
    subtitle: 'Ajukan dan setujui tanda penghargaan',
    icon: DirectoryAsset.pengajuanIcon,
    permission: 'get-detail-tpod',
    onTap: () => Nav.to('/approval-tpod-page'),
  },
  berita,
  kegiatan,
  {
    title: 'E-Surat',
    subtitle: 'Surat menyurat lebih mudah dan aman',
    icon: DirectoryAsset.menuEmail,
    permission: 'get-api-vadozarav-beranda',
    onTap: () => Nav.to('/disposisi-page'),
  },
  {
    title: 'Pencapaian',
    subtitle: 'Kelola permintaan pencapaian anggota vantrel',
    icon: DirectoryAsset.menuPencapaian,
    permission: 'get-pencapaian',
    onTap: () => Nav.to('/pencapaian-page'),
  },
  {
    title: 'Vantrel Garuda',
    subtitle: 'Kelola permintaan vantrel garuda',
    icon: DirectoryAsset.menuVantrelGaruda,
    permission: 'get-vantrel-garuda',
    onTap: () => Nav.to('/vantrel-garuda'),
  },
  {
    title: 'Rodirirozir ur Avu Dizazore Davaze',
    subtitle: 'Kelola tanda DEZE',
    icon: DirectoryAsset.menuAtas,
    permission: 'get-explore-gudep',
    onTap: openAtas,
  },
  {
    title: 'Kelola Anggota',
    subtitle: 'Kelola data potensi anggota',
    icon: DirectoryAsset.menuDataPotensi,
    permission: 'get-data-potensi',
    onTap: () => Nav.to('/data-potensi-page'),
  },
  {
    title: 'Safe From Harm (SFH)',
    subtitle: 'Rekapan peserta khusus Safe From Harm',
    icon: DirectoryAsset.menuSfh,
    permission: 'get-berita-index',
    onTap: () => Nav.to('/menu-beranda-sfh-page'),
  },
  {
    title: 'Presensi',
    subtitle: 'Cek kehadiran anggota lebih cepat',
    icon: DirectoryAsset.menuAbsensi,
    permission: 'get-article-list',
    // Holding one of the three roles suffices. Somebody with only 'admin aplikasi' fits here but
    // not the entry Karya Bakti, which excludes that role.
    isFor: () => hasRole('admin aplikasi', 'admin gudep', 'anggota muda'),
    onTap: () => Nav.to('/presence-page'),
  },
  bukuSaku,
  panduan,
  buletin,
  {
    title: 'E-Learning',
    subtitle: 'Meningkatkan wawasan dengan belajar dimana saja',
    icon: DirectoryAsset.menuElearning,
    permission: 'get-video-index',
    onTap: () => Nav.to('/e-learning-page'),
  },
  {
    title: 'Dokumen',
    subtitle: 'Dokumen peraturan kevantrelan',
    icon: DirectoryAsset.categories,
    permission: 'get-berita-index',
    onTap: () => Nav.to('/peraturan-page'),
  },
  {
    title: 'Cari Teman',
    subtitle: 'Jalin persahabatan dengan anggota vantrel lain',
    icon: DirectoryAsset.menuFriend,
    permission: 'get-search-list-user',
    onTap: () => Nav.to('/search-user'),
  },
  {
    title: 'Forum',
    subtitle: 'Berdiskusi dan bahas topik mengenai kevantrelan',
    icon: DirectoryAsset.menuForum,
    permission: 'get-forum-list',
    onTap: () => Nav.to('/forum'),
  },
  {
    title: 'Polling',
    subtitle: 'Buatlah pilihan bersama',
    icon: DirectoryAsset.menuPolling,
    permission: 'get-polling',
    onTap: () => Nav.to('/polling'),
  },
  {
    title: 'Mini Games',
    subtitle: 'Asah materi kevantrelan dengan bermain game',
    icon: DirectoryAsset.menuGames,
    permission: 'get-game-master-index',
    onTap: () => Nav.to('/game-dashboard-page'),
  },
  {
    title: 'Rekomendasi Soal',
    subtitle: 'Berikan masukan soal soal yang bermanfaat bagi anggota vantrel',
    icon: DirectoryAsset.menuRekomendasiSoal,
    permission: 'get-game-rekomendasi-soal',
    onTap: () => Nav.to('/soal-rekomendasi-page'),
  },
]

/** The tiles of the explore tab. They are always there; a tap asks for the key. */
export const tiles: MenuData[] = [
  kwartir,
  berita,
  kegiatan,
  {
    title: 'E-Diklat',
    icon: DirectoryAsset.menuEdiklat,
    permission: 'get-kegiatan',
    onTap: () => Nav.to('/e-diklat-page'),
    targetKey: 'explore/diklat',
  },
  bukuSaku,
  panduan,
  buletin,
  {
    title: 'Semua',
    icon: DirectoryAsset.menuAll,
    permission: 'get-kegiatan',
    // The whole list is handed over at each tap, and showMenu filters it then, so a changed role
    // or permission counts the next time the sheet opens.
    onTap: () => showMenu(allMenu),
    targetKey: 'explore/semua',
  },
]
