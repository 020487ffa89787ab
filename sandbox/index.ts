/*
 * Builds one complete back end around a new world and registers each feature on it. The features
 * share nothing but that `back` object, through which they add their routes and reach the same
 * world. The caller gets the back end together with the two handles for pushing and for remote
 * values.
 */
import { absensiEndpoints } from './absensi'
import { anggota } from './anggota'
import { approval } from './approval'
import { atas } from './atas'
import { auth } from './auth'
import { catatan } from './catatan'
import { chat } from './chat'
import { cloud } from './cloud'
import { controlPanel } from './control_panel'
import { BackEnd } from './core'
import { diklat } from './diklat'
import { diklatLama } from './diklat_lama'
import { evaluasiGiat } from './evaluasi_giat'
import { explore } from './explore'
import { feed } from './feed'
import { files } from './files'
import { forum } from './forum'
import { galeriEndpoints } from './galeri'
import { game } from './game'
import { vantrelGaruda } from './garuda'
import { giat } from './giat'
import { help } from './help'
import { karyaBakti } from './karya_bakti'
import { kegiatanEndpoints } from './kegiatan'
import { kontenEndpoints } from './konten'
import { level } from './level'
import { live } from './live'
import { mejaBerita } from './meja_berita'
import { mutasiAnggota } from './mutasi'
import { notifikasi } from './notifikasi'
import { organisasi } from './organisasi'
import { parents } from './parents'
import { pencapaian } from './pencapaian'
import { pengurusEndpoints } from './pengurus'
import { pesertaGiat } from './peserta_giat'
import { pollingEndpoints } from './polling'
import { presensi } from './presensi'
import { profilTingkatan } from './profil_tingkatan'
import { references } from './references'
import { saldo } from './saldo'
import { sfh } from './sfh'
import { skuSkk } from './sku_skk'
import { surat } from './surat'
import { suratKeluar } from './surat_keluar'
import { tpod } from './tpod'
import { users } from './users'
import { voucher } from './voucher'
import { World } from './world'
import { zemka } from './zemka'

/**
 * Each entry is a function that takes the back end and registers its own endpoints. A new feature
 * does nothing until it stands in this list.
 */
const features = [
  atas,
  auth,
  users,
  parents,
  feed,
  explore,
  level,
  help,
  anggota,
  catatan,
  approval,
  kegiatanEndpoints,
  giat,
  pesertaGiat,
  evaluasiGiat,
  absensiEndpoints,
  mutasiAnggota,
  pencapaian,
  skuSkk,
  vantrelGaruda,
  notifikasi,
  kontenEndpoints,
  mejaBerita,
  pollingEndpoints,
  forum,
  chat,
  sfh,
  references,
  organisasi,
  profilTingkatan,
  pengurusEndpoints,
  galeriEndpoints,
  diklat,
  diklatLama,
  presensi,
  karyaBakti,
  game,
  saldo,
  voucher,
  surat,
  suratKeluar,
  zemka,
  tpod,
  files,
]

/**
 * Every call makes its own `World`, so two sandboxes do not share one.
 */
export function createSandbox() {
  const back = new BackEnd(new World())
  const remoteValues = cloud(back)
  const push = live(back)
  // Set before the features are registered, so that they find `push` on the world from the start.
  // The control panel needs both handles, which is why `cloud` and `live` come first.
  back.world.push = push
  controlPanel(back, { push, remoteValues })
  for (const feature of features) feature(back)
  // Must stay last. Hono tries handlers in the order they were registered, and this one answers
  // any method and path under `/api/`, so a route added to the app after it would not be reached.
  back.app.all('/api/*', (c) => c.json({ meta: { message: 'Data tidak ditemukan' } }, 404))
  return { back, push, remoteValues }
}
