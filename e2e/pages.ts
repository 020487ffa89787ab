/*
 * Builds the list of pages that checks can open, each with its argument and the account that opens
 * it. The names come from readRoutes, less the awaited ones and the splash page. Arguments are
 * looked up in args, where the type ties each value to its route; a page that is not there gets
 * undefined. The account comes from openers or else is the first of budi, nasional and ortu who
 * holds the key of the page: budi if it needs none, an empty string if nobody fits. All this
 * happens once, when the module is loaded.
 */
import { BeritaCategory } from '@/constants/type/berita_type'
import { GugusType } from '@/constants/type/gugus_type'
import type { RouteArg, RouteName } from '@/utils/routes'
import { garuda } from '../sandbox/data/garuda'
import { World } from '../sandbox/world'
import { readRoutes } from '../scripts/route_table'

/**
 * Keys and ids that are looked up in this world follow the data of the sandbox by themselves.
 * Those written out in args, such as '960001', 'berita1' or 'post1', do not, and have to be
 * changed by hand along with the data.
 */
const world = new World()
/**
 * The first post serves the pages that need some post but no special kind. In a world without
 * posts it would be undefined, hence the post?.key in args, which then hands undefined to the
 * page.
 */
const [post] = world.posts
/**
 * Gives the key of the first post of a kind, such as 'polling', and passes over authors who have
 * locked their feed, so that a lock does not decide whether the page can be shown. Without such a
 * post the result is undefined and not an error.
 */
const keyOf = (kind: string) =>
  world.posts.find(({ tweetType, author }) => tweetType === kind && !author.locks.is_profile_feed_locked)?.key
/**
 * Gives the id of the first region of a level as text, which is what the routes take. For a level
 * that no region has, the template gives the word "undefined" and raises no error, so the level
 * must be spelt as it is in the data.
 */
const idOf = (level: string) => `${world.regions.find((region) => region.level === level)?.id}`
/**
 * One event shared by the giat pages that take the whole object, so that they all speak of the
 * same one. Pages that want only its number are given 1 directly, which has to stay equal to the
 * id here.
 */
const acara = { id: 1, nama: 'Perkemahan Akbar', tingkatan: 'Kwarda', isAdmin: true }
/**
 * Here acara is the name of the event and not the object. The pages for presence and scanning take
 * this as it stands, /giat-scan-mandiri adds a peserta to it, and /giat-detail-aktivitas picks out
 * giat and aktivitas but passes the whole event beside them.
 */
const presensi = { acara: acara.nama, giat: 1001, aktivitas: 10_011, sesi: 1001, noUrut: 101 }
/** That of `gudep`, who may edit it, with an application that waits there. */
const unit = `${world.accountOf('gudep')?.member?.body.id}`
/**
 * The member in the first row that garuda() gives for this world. Both vantrel-garuda pages are
 * opened for this member, and openers sends gudep to them. Should the list be empty, this is the
 * word "undefined".
 */
const applicant = `${garuda(world).rows[0]?.member.id}`
/**
 * The member behind the account menunggu, for /approval-skk and /approval-sku. Neither page stands
 * in openers, so they are opened by the first of the three people who holds their key.
 */
const waiting = `${world.accountOf('menunggu')?.member?.id}`

/** What the checks open a page with that cannot do without. */
export const args: { [N in RouteName]?: RouteArg<N> } = {
  '/preview-pdf-asset-page': { path: 'assets/pdf/zemka.pdf' },
  '/preview-pdf-path-page': { path: 'file:///surat.pdf' },
  '/preview-pdf-url-page': { path: 'http://sandbox/surat.pdf' },
  '/profile-image-view': { type: 'User', image: 'http://sandbox/1.png' },
  '/image-view-tweet': { images: ['http://sandbox/1.png'] },
  '/command-compose': post?.key,
  '/retweet-compose': post?.key,
  '/edit-compose': post?.key,
  '/feed-detail-page': post?.key,
  '/feed-detail-comment-page': post?.key,
  '/open-deep-link-feed-page': post?.key,
  '/report': { userId: 'dewasa', userName: 'Dewi' },
  '/choose-privacy-page': 'address',
  '/detail-sertifikat': { sertifikat: {}, code: '1' },
  '/profile-filter': GugusType.Gudep,
  '/under-level-dolvek-page': idOf('dolvek'),
  '/under-level-kwarda-page': idOf('kwarda'),
  '/under-level-kwarcab-page': idOf('kwarcab'),
  '/under-level-kwarran-page': idOf('kwarran'),
  '/edit-maps-content': unit,
  '/page-kwarda': idOf('kwarda'),
  '/page-kwarcab': idOf('kwarcab'),
  '/page-kwarran': idOf('kwarran'),
  '/page-gudep': unit,
  '/page-saka-sako': '960001',
  '/page-organisasi': '970001',
  '/profile-dolvek': idOf('dolvek'),
  '/profile-kwarda': idOf('kwarda'),
  '/profile-kwarcab': idOf('kwarcab'),
  '/profile-kwarran': idOf('kwarran'),
  '/profile-gudep': unit,
  '/profile-saka-sako': '960001',
  '/profile-organisasi': '970001',
  '/profile-gudep-data': unit,
  '/edit-gudep-profile': unit,
  '/edit-structure': unit,
  '/edit-gudep-facility': { idSekolah: unit, oldData: undefined },
  '/member-gudep-page': unit,
  '/more-other-member': { id: idOf('kwarda'), type: GugusType.Kwarda },
  '/more-organisasi-member': { id: '970001', type: GugusType.Organisasi },
  '/event-page': { id: unit, type: GugusType.Gudep },
  '/view-other-management': { id: idOf('kwarda'), type: GugusType.Kwarda },
  '/view-other-management-organisasi': { id: '970001', type: GugusType.Organisasi },
  '/view-other-management-saka-sako': { id: '960001', type: GugusType.Saka },
  '/form-management-page': {
    id: idOf('kwarda'),
    type: GugusType.Kwarda,
    periode: { id: 3, nama: '2023 - 2028', is_active: 1 },
    oldData: undefined,
  },
  '/edit-musyawarah': { idSekolah: idOf('kwarda'), mode: 'musda', oldData: undefined },
  '/gallery-page': { id: unit, type: GugusType.Gudep },
  '/form-gallery': { id: unit, type: GugusType.Gudep },
  '/detail-video-page': {
    id: 1,
    judul: 'Hari pertama',
    description: '',
    url: 'https://youtu.be/vantrel1000',
    event_judul: 'Perkemahan Akbar',
    created_at: '',
  },
  '/open-deep-link-games-page': '1',
  '/open-notification-page': { key: 'dewasa', type: 'NOTIFICATION_FOLLOW' },
  '/chat-page': 'gudep',
  '/uer-like-list': post?.key,
  '/uer-repost-list': post?.key,
  '/viewers-list': post?.key,
  '/polling-list': keyOf('polling'),
  '/kegiatan-user-list': '1',
  '/kegiatan-user-list-revamp': '1',
  '/profile-unregist-page': '101',
  '/detail-berita-page': 'berita1',
  '/detail-manage-berita-page': { id: 1, category: BeritaCategory.RekapBerita },
  '/history-berita-page': 1,
  '/detail-forum': keyOf('thread_forum'),
  '/detail-polling': keyOf('polling'),
  '/detail-buku-saku-page': 'konten1',
  '/detail-panduan-page': 'konten2',
  '/detail-e-learning-page': 'konten3',
  '/detail-e-buletin-page': 'konten5',
  '/giat-detail-kegiatan': 1,
  '/detail-kegiatan-revamp': 1,
  '/detail-kegiatan': post?.key,
  '/giat-laporan-kegiatan': { id: 1, isEdit: false },
  '/galeri-kegiatan-page': 1,
  '/galeri-kegiatan-page-delete': 1,
  '/giat-peta-tambah': 1,
  '/realisasi-kegiatan': 1,
  '/ikuti-kegiatan-form': { feedKey: 'post1', userId: undefined },
  '/add-kegiatan-formulir': post?.key,
  '/peserta-kegiatan-list': post?.key,
  '/list-rekap-peserta': post?.key,
  '/detail-peserta-kegiatan': { feedKey: 'post1', userId: 'budi' },
  '/detail-rekap-peserta': { feedKey: 'post1', userId: 'budi' },
  '/absen-kegiatan': post?.key,
  '/approval-absensi': '1',
  '/approval-kegiatan': '1',
  '/approval-kegiatan-kursus': '1',
  '/approval-multi-pangkalan': '3',
  '/approval-penghargaan': '1',
  '/approval-skk': waiting,
  '/approval-sku': waiting,
  '/assign-admin-regional-page': 'dewasa',
  '/detail-vantrel-garuda': applicant,
  '/status-vantrel-garuda': applicant,
  '/giat-jadwal': acara,
  '/giat-ruang-giat': acara,
  '/search-ruang-giat': acara,
  '/giat-detail-aktivitas': { acara, giat: presensi.giat, aktivitas: presensi.aktivitas },
  '/giat-presensi': presensi,
  '/giat-scan-presensi': presensi,
  '/giat-qr-view': presensi,
  '/giat-scan-mandiri': { ...presensi, peserta: 1 },
  '/multi-pangkalan-form-page': { anggotaId: 101, edited: undefined },
  '/mutasi-detail-anggota': '3',
  '/mutasi-formulir': 101,
  '/giat-evaluasi': { acara, type: 'umum' },
  '/giat-add-evaluasi': { acara, type: 'umum', id: undefined },
  '/giat-evaluasi-detail': { acara, type: 'umum', id: 1 },
  '/giat-bantuan': acara,
  '/form-giat-bantuan-page': { acara: 1, bantuan: undefined },
  '/giat-peserta': acara,
  '/giat-peserta-kontingen': { acara: 1, kontingen: { id: 101, kontingen: 'Kwarcab Kota Bandung', total: 4 } },
  '/giat-peserta-detail': {
    id: 100_001,
    nama: 'Budi Santoso',
    nta: '-',
    kategori_peserta: 'Peserta',
    nomor_urut: undefined,
    golongan_vantrel: undefined,
    tempat_lahir: 'Bandung',
    tanggal_lahir: '2010-05-17',
    jenis_kelamin: 'L',
    status_bayar: 1,
  },
}

/** Who opens a page that looks at more than keys, such as whose unit it is. */
const openers: { [N in RouteName]?: string } = {
  '/edit-gudep-profile': 'gudep',
  '/edit-structure': 'gudep',
  '/edit-gudep-facility': 'gudep',
  '/edit-maps-content': 'gudep',
  '/edit-musyawarah': 'kwarda',
  '/form-gallery': 'gudep',
  '/form-management-page': 'kwarda',
  '/giat-qr-view': 'nasional',
  '/list-rekap-peserta': 'nasional',
  '/peserta-kegiatan-list': 'nasional',
  '/detail-rekap-peserta': 'nasional',
  '/detail-peserta-kegiatan': 'nasional',
  '/detail-vantrel-garuda': 'gudep',
  '/status-vantrel-garuda': 'gudep',
  '/form-pengajuan-garuda-page': 'kakak',
  '/mutasi-detail-anggota': 'gudep',
  '/manage-saka-sako-page': 'nasional',
  '/add-saka-sako-page': 'nasional',
}

/** Of the others, the first who holds the key of a page. */
const people = ['budi', 'nasional', 'ortu'].map((uid) => ({ uid, keys: world.keysOf(world.accountOf(uid) as never) }))

/** Every page that is built, with who may open it and what it is given. */
export const pages = readRoutes()
  .filter(({ name, awaited }) => !awaited && name !== '/splash-page')
  .map(({ name, key }) => ({
    name: name as RouteName,
    arg: args[name as RouteName],
    uid: openers[name as RouteName] ?? people.find(({ keys }) => !key || keys.includes(key))?.uid ?? '',
  }))
