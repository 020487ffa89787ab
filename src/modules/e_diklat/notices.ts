/*
 * Ties three kinds of e-diklat notice to the page that opens from them, each with a fixed title
 * above its own `judul`.
 */
import { record, text } from '@/state/record'
import { Nav } from '@/utils/navigation'
import { type Notices, notice } from '@/utils/notice'

const added = (title: string, open: (id: number) => unknown) =>
  notice({
    icon: 'menu-ediklat',
    model: record({ judul: text('') }),
    line: ({ judul }) => ({ title, text: judul }),
    // The routes are handed a number, so the key is converted first.
    open: (key) => open(Number(key)),
  })

export const eDiklatNotices = {
  NOTIFICATION_TMS_SESI: added('Ada Pertemuan Baru', (id) =>
    Nav.to('/detail-pertemuan-page', { from: 'pertemuan', id }),
  ),
  NOTIFICATION_TMS_TUGAS: added('Ada Tugas Baru', (id) => Nav.to('/detail-pertemuan-page', { from: 'tugas', id })),
  NOTIFICATION_TMS_UJIAN: added('Ada Ujian Baru', (id) => Nav.to('/ujian-e-diklat-page', { from: 'ujian', id })),
} satisfies Notices
