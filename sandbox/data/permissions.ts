/** The words of a text, one by one, so that the type check knows them. */
type Words<T extends string> = T extends `${infer Line}\n${infer Rest}`
  ? Words<Line> | Words<Rest>
  : T extends `${infer Word} ${infer Rest}`
    ? Word | Words<Rest>
    : T

const keys = <T extends string>(text: T) => text.trim().split(/\s+/) as Exclude<Words<T>, ''>[]

/** What anybody may read, also without an account. */
const reader = keys(`
  get-article-detail get-article-list get-berita-id get-berita-index get-berita-rekomendasi get-video-id
  get-video-index get-recomended-user follow-user get-header-gudep-byid get-lokasi-kwartir get-organisasi-dolvek
  get-explore-gudep get-explore-kwarran get-explore-kwarcab get-explore-kwarda view-feed-list-comment
`)

const visitor = keys(`
  view-feed view-feed-detail view-feed-profile view-feed-user view-posting-kwartir
  view-user view-list-follower view-list-following view-user-list-blok view-user-list-mute
  get-search-list-user get-general-notification-index get-last-message post-last-message scan_qr_view
  change_password_update update-account delete-account get-kegiatan get-kegiatan-detil get-forum-list
  get-polling get-polling-detail get-polling-user get-polling-view get-deposit-detail post-deposit
  get-gudep-profile-byid get-gudep-susunan-pengurus-byid post-gudep-susunan-pengurus-byid get-galeri-gudep-byid
  get-gudep-video-index-byid
  get-tingkatan-list-muda get-tingkatan-list-dewasa view-kegiatan-kursus get-riwayat-mutasi get-items-sku
  get-multi-pangkalan-activity
`)

/** What every member does in the own name. */
const participant = keys(`
  create-feed-post create-feed-comment create-feed-repost update-feed delete-feed update-feed-like update-feed-share
  update-feed-mute update-feed-block update-profile get-privacy-profile update-kegiatan-follow post-kegiatan-byid
  post-polling create-forum update-forum delete-forum create-kegiatan-kursus update-kegiatan-kursus
  delete-kegiatan-kursus create-penghargaan update-penghargaan delete-penghargaan post-multi-pangkalan
  update-multi-pangkalan delete-multi-pangkalan get-multi-pangkalan-detail create-update-jawaban-game
  get-game-categories-index get-game-master-index get-game-ranking-index get-game-riwayat
  get-game-rekomendasi-category get-game-rekomendasi-soal update-game-rekomendasi-soal
  post-pengajuan-atas get-detail-tpod post-pengajuan-tpod
`)

const youngster = [
  ...keys(`
    post-ajukan-approve-sku post-ajukan-approve-kenaikan-tingkatan create-vantrel-garuda update-vantrel-garuda
  `),
  // The back end spells it with a blank.
  'detail-vantrel garuda' as const,
]

const adult = keys(`
  view-riwayat-tugas create-riwayat-tugas update-riwayat-tugas delete-riwayat-tugas post-absensi
  post-ajukan-approve-sku post-ajukan-approve-kenaikan-tingkatan
`)

/** The care for a body, its members and their achievements. The app also asks whose body it is. */
const officer = keys(`
  create-berita update-berita update-kegiatan post-galeri-gudep-byid delete-galeri-gudep-byid
  delete-gudep-video-byid post-gudep-struktur-organisasi-byid delete-gudep-struktur-organisasi-byid
  update-gudep-susunan-pengurus-byid update-profile-gudep-byid
  update-lokasi-gudep-byid post-sarpras-gudep-byid update-sarpras-gudep-byid post-user-ispengurus
  set-active-andalan get-data-potensi get-pencapaian get-vantrel-garuda approve-vantrel-garuda reject-vantrel-garuda
  approve-kegiatan-kursus reject-kegiatan-kursus approved-penghargaan rejected-penghargaan
  post-approve-multi-pangkalan post-reject-multi-pangkalan post-bulk-approve-kenaikan post-bulk-reject-kenaikan
  post-bulk-approve-skk post-bulk-reject-skk post-bulk-approve-sku post-bulk-reject-sku
`)

const letters = keys(`
  get-api-vadozarav-beranda get-api-vadozarav-get-surat-masuk get-api-vadozarav-get-surat-keluar
  get-api-vadozarav-detail-surat-masuk get-api-vadozarav-detail-surat-keluar
  get-api-vadozarav-get-list-disposisi-surat-masuk get-api-vadozarav-get-list-tanggapan-surat-masuk
  get-api-vadozarav-get-list-riwayat-surat-masuk get-api-vadozarav-get-list-riwayat-surat-keluar
  get-api-vadozarav-request-otp-surat-keluar post-api-vadozarav-approval_surat
  post-api-vadozarav-approve-surat-keluar post-api-vadozarav-tinjau-ulang-surat-keluar
  post-api-vadozarav-simpan-ditujukan-kepada post-api-vadozarav-simpan-disposisi
  api.vadozarav.get-nota api.vadozarav.list-riwayat-nota
`)

/** Who decide on awards. */
const heads = keys('reject-tpod')
const achievers = keys('post-approval-atas post-rejected-atas')
const member = [...reader, ...visitor, ...participant]

/** The permission keys of each kind of role. */
export const permissions = {
  guest: reader,
  parent: [...reader, ...visitor, ...keys('get-parent-user-switch-account post-parent-user-addchild')],
  young: [...member, ...youngster],
  adult: [...member, ...adult],
  officer,
  letters,
  heads,
  achievers,
  all: [...new Set([...member, ...youngster, ...adult, ...officer, ...letters, ...heads, ...achievers])],
}

declare global {
  /** What the app may ask for: a slip in a key would take a button from everybody. */
  type PermissionKey = (typeof permissions)[keyof typeof permissions][number]
}
