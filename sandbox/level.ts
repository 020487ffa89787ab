import { type BackEnd, found } from './core'
import { dayText } from './shapes'
import type { Account } from './world'

/** What earns points each day. The first is claimed with a tap, the others by doing them. */
const activities = [
  ['record_buka_aplikasi', 'Membuka aplikasi Mervosa Dolvek', 5, '/index-page', 'Buka aplikasi setiap hari'],
  ['record_postingan', 'Membuat postingan', 10, '/tweet-compose', 'Bagikan cerita latihanmu'],
  ['record_share_post', 'Membagikan postingan', 10, '/index-page', 'Ajak teman membaca cerita yang bagus'],
  ['record_baca_berita', 'Membaca berita', 5, '/berita-page', 'Ikuti kabar kevantrelan'],
  ['record_mini_games', 'Bermain Mini Games', 15, '/game-dashboard-page', 'Asah pengetahuanmu'],
] as const
type Activity = (typeof activities)[number][0]

const achievements = [
  ['Pencerita', 'record_postingan', 5],
  ['Penyebar Kabar', 'record_share_post', 3],
  ['Rajin Hadir', 'record_buka_aplikasi', 7],
  ['Kutu Buku', 'record_baca_berita', 30],
  ['Cerdas Tangkas', 'record_mini_games', 20],
] as const

/** Gives the points of an activity, once a day. */
export function credit(account: Account, prefix: Activity) {
  const activity = found(activities.find(([name]) => name === prefix))
  const today = dayText(Date.now())
  if (account.activeOn[prefix] === today) return
  account.activeOn[prefix] = today
  account.poin += activity[2]
}

export function level(back: BackEnd) {
  back.on('GET', 'user-level/aktivitas-harian', ({ me }) =>
    activities.map(([prefix, nama, poin, route, deskripsi], index) => ({
      id: index + 1,
      nama,
      poin,
      deskripsi,
      prefix,
      gambar: `/api/files/lencana/${prefix}.svg`,
      icon: `/api/files/lencana/${prefix}.svg`,
      is_active: 1,
      is_front: 1,
      redirect_web: '',
      redirect_mobile: route,
      is_klaim: me.activeOn[prefix] === dayText(Date.now()) ? 1 : 0,
    })),
  )
  back.on('POST', 'user-level/klaim-aktivitas', ({ me, body }) => credit(me, body.prefix))
  back.on('GET', 'user-level/list-pencapaian', ({ me }) =>
    achievements.map(([nama, prefix, treshold], index) => {
      const done = Math.min(treshold, Math.floor(me.poin / (40 * (index + 1))))
      return {
        id: index + 1,
        nama,
        prefix,
        treshold,
        gambar: `/api/files/lencana/${nama.replace(' ', '_')}.svg`,
        poin: treshold * 5,
        deskripsi: `Lencana ${nama}`,
        is_active: 1,
        is_front: 1,
        jumlah_tercapai: done,
        is_tercapai: done === treshold ? 1 : 0,
        tanggal_tercapai: done === treshold ? new Date(back.world.startedAt).toISOString() : null,
      }
    }),
  )
}
