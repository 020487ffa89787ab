import { absensiEndpoints } from './absensi'
import { anggota } from './anggota'
import { approval } from './approval'
import { atas } from './atas'
import { auth } from './auth'
import { catatan } from './catatan'
import { chat } from './chat'
import { cloud } from './cloud'
import { BackEnd } from './core'
import { desk } from './desk'
import { evaluasiGiat } from './evaluasi_giat'
import { explore } from './explore'
import { feed } from './feed'
import { files } from './files'
import { forum } from './forum'
import { galeriEndpoints } from './galeri'
import { vantrelGaruda } from './garuda'
import { giat } from './giat'
import { help } from './help'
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
import { profilTingkatan } from './profil_tingkatan'
import { references } from './references'
import { sfh } from './sfh'
import { skuSkk } from './sku_skk'
import { users } from './users'
import { World } from './world'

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
  files,
]

export function createSandbox() {
  const back = new BackEnd(new World())
  const remoteValues = cloud(back)
  const push = live(back)
  back.world.push = push
  desk(back, { push, remoteValues })
  for (const feature of features) feature(back)
  back.app.all('/api/*', (c) => c.json({ meta: { message: 'Data tidak ditemukan' } }, 404))
  return { back, push, remoteValues }
}
