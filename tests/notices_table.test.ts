// @vitest-environment jsdom
import { readdirSync, readFileSync } from 'node:fs'
import { expect, it, vi } from 'vitest'
import { BeritaCategory } from '@/constants/type/berita_type'
import { session } from '@/controllers/user_controller'
import { UserModel } from '@/models/user_model'
import { NotificationController } from '@/modules/notification/controllers/notification_controller'
import { OpenNotificationController } from '@/modules/notification/controllers/open_notification_controller'
import { NotificationModel } from '@/modules/notification/models/notification_model'
import { toldOf } from '@/modules/notification/notices'
import { FeedModel } from '@/posts/models/feed_model'
import { Controllers } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { openSandbox } from './sandbox'

/** Notes which pages are opened. */
async function watchPages() {
  // The sandbox has to be open before the spy is set and before any controller is made, so each
  // test that records pages awaits this first.
  await openSandbox()
  // Spying on a method that is already spied on gives back the same mock, so the reset drops calls
  // that an earlier row may have left. Without it the exact comparisons of to.mock.calls further
  // down could see pages of another row. The resolved promise stands in for real navigation, so no
  // page is drawn.
  return vi.spyOn(Nav, 'to').mockReset().mockResolvedValue()
}

/** A record with what any of the kinds reads. */
const model = {
  id: 7,
  key: '7',
  nama: 'Ayu',
  title: 'Bakti Sungai',
  description: 'Bawa sarung tangan',
  judul: 'Tali-temali',
  kegiatan: { name: 'Pionering' },
  gol_vantrel: { name: 'Penegak' },
  no_surat: '12/A',
  perihal_surat: 'Undangan',
  ringkasan_surat: 'Rapat kerja',
  klasifikasi_surat: 'Umum',
  asal_surat: 'Kwarcab',
  perihal_nota: 'Cuti',
}
/**
 * Here gol_vantrel is a plain word, while in the record above it is an object with a name. The two
 * differ on purpose: 'Pembina' in an expected line comes from the person, 'Penegak' from the
 * record.
 */
const guntur = { displayName: 'Guntur', gol_vantrel: 'Pembina' }
/**
 * Turns a kind into one comparable string. The defaults describe one new notice by Guntur about
 * the shared record, and whatever is in more is spread last, so a test can replace the key, the
 * record or the people without repeating the rest.
 */
const read = (type: string, more: object = {}) => {
  // Only the first notice is taken. The key is the number 7 here, while the pages are expected to
  // get the string '7', the form that the record's own key has.
  const [told] = toldOf(NotificationModel.fromJson({ type, key: 7, is_new: '1', model, listUser: [guntur], ...more }))
  // Without this, a kind that nobody has entered would fail on told.line() with a message that
  // does not name the kind.
  if (!told) throw new Error(`${type} is not told`)
  const { title, label, text, quote = [] } = told.line()
  // Parts that a kind leaves out are undefined or empty and are dropped, so no separator is left
  // dangling. A notice with two parts reads 'Guntur menyukai postingan Anda / Bawa sarung tangan'.
  return { told, line: [title, label, text, ...quote].filter(Boolean).join(' / ') }
}

/**
 * The news page takes an object where most others take the string '7', and its id is a number. The
 * category tells a request to be decided (ApprovalBerita) from an answer about one's own item
 * (MyBerita).
 */
const news = (category: BeritaCategory) => ({ id: 7, category })
/**
 * A course is asked for by 'seseorang', an activity below by '1 orang', so the two texts can't be
 * merged into one pattern.
 */
const asksCourse =
  'seseorang meminta persetujuan kegiatan kursus / Guntur meminta persetujuan kegiatan kursus Pionering.'
/**
 * Four kinds share this line, also the two that end in APPROVED and REJECTED. The shared record
 * has no status_approve, and the words follow that field and not the ending of the kind. The rows
 * with an answer stand in a later test.
 */
const asksActivity = '1 orang meminta persetujuan kegiatan / Guntur meminta persetujuan kegiatan Pionering.'
const asksAward = 'Permintaan persetujuan Penghargaan / Guntur meminta persetujuan Penghargaan Pionering.'
/**
 * Stands alone for the request, and the answers add 'diterima' or 'tidak diterima' to it.
 */
const asksUnit = 'Permintaan Persetujuan penambahan pangkalan'
/**
 * An incoming letter that has reached its destination is told in the same words as an outgoing one
 * that needs approval, yet the two rows lead to different pages. Matching words do not mean a
 * matching page.
 */
const asksLetter = 'Permintaan Persetujuan / Surat Keluar / Undangan / Rapat kerja'
const arrived = 'Surat Masuk Diterima dari Pembina / Surat Masuk / 12/A / Undangan'
/**
 * Both kinds of review use this line and lead to the page of outgoing letters, including the one
 * that has SURAT_MASUK in its name.
 */
const asksReview = 'Permintaan Tinjau Ulang / Surat Keluar / Umum / Undangan'

// Each row holds the kind, the joined text, the page and, if there is one, the argument for that
// page. Rows without a fourth entry expect the page to be opened with no argument at all, as with
// the answers about SKU and SKK. A new kind needs a row here to have both its words and its target
// checked.
it.each([
  ['NOTIFICATION_LIKE', 'Guntur menyukai postingan Anda / Bawa sarung tangan', '/feed-detail-page', '7'],
  ['NOTIFICATION_COMMENT', 'Guntur membalas postingan Anda / Bawa sarung tangan', '/feed-detail-page', '7'],
  ['NOTIFICATION_MENTION', 'Guntur menyebut Anda dalam postingan', '/feed-detail-page', '7'],
  ['NOTIFICATION_FOLLOW', 'Guntur mulai mengikuti Anda', '/profile-page', '7'],
  ['NOTIFICATION_MESSAGE', 'Guntur mengirim pesan baru', '/chat-page', '7'],
  [
    'NOTIFICATION_BERITA_REQUEST_APPROVE',
    'Permintaan persetujuan penerbitan berita / Bakti Sungai',
    '/detail-manage-berita-page',
    news(BeritaCategory.ApprovalBerita),
  ],
  [
    'REQUEST_BERITA_APPROVED',
    'Permintaan persetujuan penerbitan berita disetujui',
    '/detail-manage-berita-page',
    news(BeritaCategory.MyBerita),
  ],
  [
    'REQUEST_BERITA_REJECTED',
    'Permintaan persetujuan penerbitan berita ditolak',
    '/detail-manage-berita-page',
    news(BeritaCategory.MyBerita),
  ],
  ['NOTIFICATION_KEGIATAN', asksCourse, '/approval-kegiatan-kursus', '7'],
  ['NOTIFICATION_KEGIATAN_NEED_APPROVE', asksCourse, '/approval-kegiatan-kursus', '7'],
  ['NOTIFICATION_TWEET_KEGIATAN', asksActivity, '/approval-kegiatan', '7'],
  ['NOTIFICATION_TWEET_KEGIATAN_NEED_APPROVE', asksActivity, '/approval-kegiatan', '7'],
  ['NOTIFICATION_TWEET_KEGIATAN_APPROVED', asksActivity, '/approval-kegiatan', '7'],
  ['NOTIFICATION_TWEET_KEGIATAN_REJECTED', asksActivity, '/approval-kegiatan', '7'],
  ['NOTIFICATION_PENGHARGAAN', asksAward, '/approval-penghargaan', '7'],
  ['NOTIFICATION_PENGHARGAAN_NEED_APPROVE', asksAward, '/approval-penghargaan', '7'],
  [
    'NOTIFICATION_KEGIATAN_UPDATED',
    "Kegiatan 'Bakti Sungai' telah diperbarui / Bawa sarung tangan",
    '/detail-kegiatan',
    '7',
  ],
  ['NOTIFICATION_KEGIATAN_DELETED', 'Kegiatan telah dihapus / Bakti Sungai', '/detail-kegiatan', '7'],
  ['NOTIFICATION_ABSENSI_CHECKIN', 'Guntur berhasil melakukan presensi jam masuk untuk Anda', '/approval-absensi', '7'],
  [
    'NOTIFICATION_ABSENSI_CHECKOUT',
    'Guntur berhasil melakukan presensi jam keluar untuk Anda',
    '/approval-absensi',
    '7',
  ],
  ['NOTIFICATION_MULTI_PANGKALAN_NEED_APPROVE', asksUnit, '/approval-multi-pangkalan', '7'],
  ['NOTIFICATION_MULTI_PANGKALAN_APPROVED', `${asksUnit} diterima`, '/approval-multi-pangkalan', '7'],
  ['NOTIFICATION_MULTI_PANGKALAN_REJECTED', `${asksUnit} tidak diterima`, '/approval-multi-pangkalan', '7'],
  [
    'NOTIFICATION_PENGAJUAN_MUTASI_NEED_APPROVE',
    'Ayu / Permintaan Pengajuan Mutasi Anggota',
    '/mutasi-detail-anggota',
    '7',
  ],
  ['NOTIFICATION_SKU_NEED_APPROVE', 'Permintaan Persetujuan Pencapaian SKU', '/approval-sku', '7'],
  ['NOTIFICATION_SKK_NEED_APPROVE', 'Permintaan Persetujuan Pencapaian SKK', '/approval-skk', '7'],
  ['NOTIFICATION_KENAIKAN_SKU_NEED_APPROVE', 'Permintaan Persetujuan Kenaikan Tingkatan SKU', '/skk-sku-page', '7'],
  ['NOTIFICATION_SKU_KENAIKAN_APPROVED', 'Permintaan persetujuan kenaikan SKU diterima', '/skk-sku-page'],
  ['NOTIFICATION_SKU_KENAIKAN_REJECTED', 'Permintaan persetujuan kenaikan SKU ditolak', '/skk-sku-page'],
  ['NOTIFICATION_SKU_PENCAPAIAN_APPROVED', 'Permintaan persetujuan pencapaian SKU diterima', '/skk-sku-page'],
  ['NOTIFICATION_SKU_PENCAPAIAN_REJECTED', 'Permintaan persetujuan pencapaian SKU ditolak', '/skk-sku-page'],
  ['NOTIFICATION_SKK_PENCAPAIAN_APPROVED', 'Permintaan persetujuan pencapaian SKK diterima', '/skk-sku-page'],
  ['NOTIFICATION_SKK_PENCAPAIAN_REJECTED', 'Permintaan persetujuan pencapaian SKK ditolak', '/skk-sku-page'],
  [
    'NOTIFICATION_VANTREL_GARUDA_NEED_APPROVE',
    'Permintaan Persetujuan Vantrel Garuda',
    '/detail-vantrel-garuda',
    { anggota_id: 7 },
  ],
  ['NOTIFICATION_VANTREL_GARUDA_APPROVED', 'Permintaan persetujuan vantrel garuda (Penegak) diterima', '/skk-sku-page'],
  ['NOTIFICATION_VANTREL_GARUDA_REJECTED', 'Permintaan persetujuan vantrel garuda (Penegak) ditolak', '/skk-sku-page'],
  ['NOTIFICATION_TMS_SESI', 'Ada Pertemuan Baru / Tali-temali', '/detail-pertemuan-page', { from: 'pertemuan', id: 7 }],
  ['NOTIFICATION_TMS_TUGAS', 'Ada Tugas Baru / Tali-temali', '/detail-pertemuan-page', { from: 'tugas', id: 7 }],
  ['NOTIFICATION_TMS_UJIAN', 'Ada Ujian Baru / Tali-temali', '/ujian-e-diklat-page', { from: 'ujian', id: 7 }],
  ['NOTIFICATION_SURAT_MASUK_NEED_APPROVE', arrived, '/detail-surat-masuk-page', '7'],
  ['NOTIFICATION_SURAT_MASUK_NEED_APPROVE_KWARTIR', arrived, '/detail-surat-masuk-page', '7'],
  [
    'NOTIFICATION_SURAT_MASUK_DITERUSKAN',
    'Surat Masuk Diteruskan oleh Pembina / Surat Masuk / 12/A / Undangan',
    '/detail-surat-masuk-page',
    '7',
  ],
  [
    'NOTIFICATION_SURAT_MASUK_NEED_TANGGAPAN',
    'Permintaan Tanggapan / Surat Masuk / 12/A / Undangan',
    '/detail-surat-masuk-disposisi-page',
    '7',
  ],
  ['NOTIFICATION_SURAT_MASUK_SAMPAI_KWARTIR_TUJUAN', asksLetter, '/detail-surat-masuk-page', '7'],
  ['NOTIFICATION_SURAT_KELUAR_NEED_APPROVE', asksLetter, '/detail-surat-keluar-page', '7'],
  [
    'NOTIFICATION_SURAT_KELUAR_SELESAI',
    'Surat Keluar Telah Selesai di Pembina / Surat Keluar / Undangan / Rapat kerja',
    '/detail-surat-keluar-page',
    '7',
  ],
  ['NOTIFICATION_SURAT_KELUAR_NEED_TINJAU_ULANG', asksReview, '/detail-surat-keluar-page', '7'],
  ['NOTIFICATION_SURAT_MASUK_NEED_TINJAU_ULANG', asksReview, '/detail-surat-keluar-page', '7'],
  ['NOTIFICATION_NOTA_NEED_APPROVE', 'Permintaan Persetujuan / Nota / Cuti', '/detail-nota-page', '7'],
  ['NOTIFICATION_NOTA_NEED_TINJAU_ULANG', 'Permintaaan Tinjau Ulang / Nota / Cuti', '/detail-nota-page', '7'],
  ['NOTIFICATION_NOTA_DITERIMA', 'Nota Telah Diterima / Nota / Cuti', '/detail-nota-page', '7'],
  [
    'NOTIFICATION_TPOD_NEED_APPROVE',
    'Pengajuan Tanda Penghargaan Diterima / Diajukan oleh Guntur',
    '/detail-tpod-page',
    '7',
  ],
  [
    'NOTIFICATION_ATAS_NEED_APPROVE',
    'Permintaan persetujuan keanggotaan DEZE / Diajukan oleh Guntur',
    '/formulir-approval-atas-page',
    '7',
  ],
  ['NOTIFICATION_ATAS_APPROVED', 'Pengajuan keanggotaan DEZE diterima', '/formulir-approval-atas-page', '7'],
  ['NOTIFICATION_ATAS_REJECTED', 'Pengajuan keanggotaan DEZE tidak diterima', '/formulir-approval-atas-page', '7'],
])('%s says "%s" and leads to %s', async (kind, says, page, ...arg) => {
  const to = await watchPages()
  const { told, line } = read(kind)
  expect(line).toBe(says)
  // The result is checked on the next line without waiting, so open() has to ask for the page
  // before it returns.
  Controllers.put(NotificationController).open(told)
  // Comparing the whole list of calls proves that one page was opened, once, with exactly this
  // argument. A second call or a spare argument would fail.
  expect(to.mock.calls).toEqual([[page, ...arg]])
})

// A push brings no record, so the page must follow from the kind and the key. That can change the
// target: SURAT_MASUK_NEED_TANGGAPAN leads to the disposition page in the table above, but to the
// plain letter page here.
it.each([
  ['KEGIATAN_NEED_APPROVE', '/approval-kegiatan-kursus'],
  ['KENAIKAN_SKU_NEED_APPROVE', '/skk-sku-page'],
  ['SURAT_MASUK_NEED_TANGGAPAN', '/detail-surat-masuk-page'],
  ['SURAT_MASUK_SAMPAI_KWARTIR_TUJUAN', '/detail-surat-masuk-page'],
  ['ATAS_APPROVED', '/formulir-approval-atas-page'],
])('a push of %s, which has the key alone, leads to %s', async (kind, page) => {
  const to = await watchPages()
  // Making the controller is enough to open the page; nothing is called on it afterwards. The
  // table leaves out the prefix, which is put back here.
  Controllers.put(OpenNotificationController, '7', `NOTIFICATION_${kind}`)
  // Unlike a tap in the list, this may open the page later, so the check is repeated until the
  // call has come.
  await vi.waitFor(() => expect(to.mock.calls).toEqual([[page, '7']]))
})

it.each([
  ['NOTIFICATION_REPOST', '/feed-detail-page'],
  ['NOTIFICATION_KEGIATAN_UPDATED', '/detail-kegiatan'],
  ['NOTIFICATION_ATAS_APPROVED', '/formulir-approval-atas-page'],
])('opens from %s what came with it, whatever its key stands for', async (kind, page) => {
  const to = await watchPages()
  // The notice has the key 8 and its record the key '7'. The page must get '7', since the key of a
  // notice need not be that of the thing it tells of.
  Controllers.put(NotificationController).open(read(kind, { key: 8 }).told)
  expect(to).toHaveBeenCalledWith(page, '7')
})

it.each(['FOLLOW', 'MESSAGE', 'SKU_NEED_APPROVE', 'SKU_KENAIKAN_APPROVED', 'VANTREL_GARUDA_APPROVED'])(
  'tells of %s whatever comes as its record',
  (kind) => {
    // The inner model hides the shared record. A kind that reads a field of null would throw here,
    // and one that ends up without any words would give an empty string, which is not truthy. The
    // exact words don't matter.
    for (const model of [null, [], '7', 7]) expect(read(`NOTIFICATION_${kind}`, { model }).line).toBeTruthy()
  },
)

it('leaves the post that it tells of as the app knows it', () => {
  // The post has the same key as the shared record, and that record has no likeCount. If reading a
  // notice filled the known post from its record, the five likes would be lost.
  const post = FeedModel.fromJson({ key: '7', likeCount: 5, description: 'Bawa sarung tangan' })
  read('NOTIFICATION_LIKE')
  expect(post.likeCount).toBe(5)
})

/**
 * Written without the space that the profile below has at its end, so the two names are not equal
 * as plain strings.
 */
const budi = { displayName: 'Budi' }
// The expected texts leave out 'Permintaan persetujuan ', which is removed before the comparison.
// Whether the person who answered is named depends on the kind and the answer: a rejected award
// names Budi, while an approved one does not name Guntur.
it.each([
  // Budi reads what others ask and answer, and what was asked or answered by Budi.
  ['KEGIATAN', 'Rejected', guntur, 'kegiatan kursus ditolak / Kegiatan Kursus Pionering telah ditolak oleh Guntur'],
  ['KEGIATAN', 'Approved', budi, 'kegiatan kursus / Kegiatan Kursus Pionering telah disetujui'],
  ['TWEET_KEGIATAN', 'Approved', guntur, 'kegiatan diterima / Kegiatan Pionering telah disetujui oleh Guntur'],
  ['PENGHARGAAN', 'Approved', guntur, 'Penghargaan / Penghargaan Pionering telah disetujui'],
  ['PENGHARGAAN', 'Rejected', budi, 'Penghargaan ditolak / Penghargaan Pionering telah ditolak oleh Budi'],
])('tells of the answer to a request for %s: %s by %j', async (kind, status_approve, by, says) => {
  await openSandbox()
  // The profile is set after the sandbox has opened and before the notice is read, because read()
  // builds the words at once.
  session().profile.value = UserModel.fromJson({ displayName: 'Budi ' })
  const { line } = read(`NOTIFICATION_${kind}`, { model: { ...model, status_approve }, listUser: [by] })
  expect(line.replaceAll('Permintaan persetujuan ', '')).toBe(says)
})

// With nobody listed, the reader was the one who did it, so 'untuk Anda' is missing. Two people
// are both named. Of five, the first two are named and 5 - 2 = 3 are counted as others; repeated
// people are not merged, or the count would be lower.
it.each([
  [[], 'Anda berhasil melakukan presensi jam masuk'],
  [[guntur, budi], 'Guntur dan Budi berhasil melakukan presensi jam masuk untuk Anda'],
  [[guntur, budi, guntur, guntur, budi], 'Guntur, Budi dan 3 orang lainnya telah melakukan presensi Anda'],
])('tells that %j were there', (listUser, says) => {
  expect(read('NOTIFICATION_ABSENSI_CHECKIN', { listUser }).line).toBe(says)
})

it('tells apart what the same people did at different times', () => {
  // Kind, key, record and person are the same in both calls, so only the time can keep the ids
  // apart. Were the ids equal, the two messages could not be told from each other in a list.
  const idAt = (updated_at: string) => read('NOTIFICATION_MESSAGE', { updated_at }).told.id
  expect(idAt('1 Jan 10:05')).not.toBe(idAt('1 Jan 10:00'))
})

it("knows each feature's kinds", () => {
  // The paths are relative to src, such as 'posts/notices.ts', and the folder is found from the
  // directory in which the tests are started.
  const files = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter((file) => /\/notices\.ts$/.test(file))
  const table = readFileSync('src/modules/notification/notices.ts', 'utf8')
  // Cuts off '.ts' and looks for the rest as a quoted import: 'posts/notices.ts' has to occur in
  // the table as '@/posts/notices' in single quotes. The notification module's own files are
  // passed over, among them the table itself.
  const isMissing = (file: string) =>
    !file.startsWith('modules/notification/') && !table.includes(`'@/${file.slice(0, -3)}'`)
  // Comparing with an empty list makes a failure name the files that are not entered, and the
  // message says where they belong.
  expect(files.filter(isMissing), 'Enter them in src/modules/notification/notices.ts').toEqual([])
})
