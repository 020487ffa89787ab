/*
 * Keeps the daily activities and points of accounts and derives levels, rankings and achievements
 * from them. `credit` does the writing: it raises the day's count in `activeOn` and, within the
 * daily limit, the total in `poin`. The rest is worked out at each request: `recapOf` prices a
 * day's counts, `earnedOn` adds them up, and `timesOf` and the ranking build on that. Both sides
 * must apply the same daily limit, or the earnings taken off the total would not match what was
 * credited.
 */
import { type BackEnd, Envelope, found, Refusal } from './core'
import { levels } from './data/references'
import { dayText } from './shapes'
import type { Account, Level } from './world'

/** What earns points, and how often a day. The first is claimed with a tap, the others by doing them. */
const activities = [
  ['record_buka_aplikasi', 'Membuka aplikasi Mervosa Dolvek', 5, 1, '/index-page', 'Buka aplikasi setiap hari'],
  ['record_postingan', 'Membuat postingan', 10, 3, '/tweet-compose', 'Bagikan cerita latihanmu'],
  ['record_share_post', 'Membagikan postingan', 10, 3, '/index-page', 'Ajak teman membaca cerita yang bagus'],
  ['record_baca_berita', 'Membaca berita', 5, 5, '/berita-page', 'Ikuti kabar kevantrelan'],
  ['record_mini_games', 'Bermain Mini Games', 15, 3, '/game-dashboard-page', 'Asah pengetahuanmu'],
] as const
/**
 * The union of the literal names in the first column, which `as const` preserves. It keeps an
 * achievement from naming an activity that does not exist.
 */
type Activity = (typeof activities)[number][0]

/**
 * The place in this list counts: it gives an achievement its id and its date.
 */
const achievements: [nama: string, prefix: Activity, treshold: number, deskripsi: string][] = [
  ['Salam Pertama', 'record_buka_aplikasi', 1, 'membuka aplikasi untuk pertama kali'],
  ['Rajin Hadir', 'record_buka_aplikasi', 7, 'membuka aplikasi pada 7 hari'],
  ['Tak Pernah Absen', 'record_buka_aplikasi', 100, 'membuka aplikasi pada 100 hari'],
  ['Pencerita', 'record_postingan', 5, 'membuat 5 postingan'],
  ['Juru Cerita', 'record_postingan', 50, 'membuat 50 postingan'],
  ['Penyebar Kabar', 'record_share_post', 3, 'membagikan 3 postingan'],
  ['Corong Regu', 'record_share_post', 40, 'membagikan 40 postingan'],
  ['Ingin Tahu', 'record_baca_berita', 1, 'membaca berita pertama'],
  ['Pembaca Setia', 'record_baca_berita', 10, 'membaca 10 berita'],
  ['Kutu Buku', 'record_baca_berita', 30, 'membaca 30 berita'],
  ['Pemain Baru', 'record_mini_games', 1, 'menyelesaikan Mini Games pertama'],
  ['Cerdas Tangkas', 'record_mini_games', 20, 'menyelesaikan 20 Mini Games'],
]

/** Gives the points of an activity, a few times a day. */
export function credit(account: Account, prefix: Activity) {
  const [, , poin, most] = found(activities.find(([name]) => name === prefix))
  const today = dayText(Date.now())
  const done = account.activeOn[today]?.[prefix] ?? 0
  // Copies the day, or starts it if there is none, and counts the activity even beyond the limit.
  account.activeOn[today] = { ...account.activeOn[today], [prefix]: done + 1 }
  // `done` is the count from before. With a limit of 3, the third post finds 2 and earns 10
  // points; the fourth finds 3 and earns nothing.
  if (done < most) account.poin += poin
}

/** What somebody has done and earned on a day, today unless told. */
const recapOf = ({ activeOn }: Account, day = dayText(Date.now())) =>
  activities.flatMap(([prefix, nama, poin, treshold, redirect_mobile, deskripsi]) => {
    // Activities without a count that day are left out, so a day without any gives an empty list.
    const jumlah = activeOn[day]?.[prefix] ?? 0
    if (!jumlah) return []
    const icon = `/api/files/lencana/${prefix}.svg`
    // The same limit as in `credit`: 5 shares are shown as 5, but earn 3 * 10 = 30.
    const earned = Math.min(jumlah, treshold) * poin
    return { nama, gambar: null, icon, poin: earned, deskripsi, redirect_web: '', redirect_mobile, jumlah, treshold }
  })
const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0)
const earnedOn = (account: Account, day?: string) => sum(recapOf(account, day).map(({ poin }) => poin))

/** How often somebody has done something. What was before the sandbox began follows from the points of then. */
function timesOf(account: Account, prefix: Activity) {
  const days = Object.keys(account.activeOn)
  // What remains of the total once the points of all recorded days are taken off.
  const before = account.poin - sum(days.map((day) => earnedOn(account, day)))
  // Counts from 1, so that the division below never meets a zero.
  const place = activities.findIndex(([name]) => name === prefix) + 1
  // Later activities in the table get fewer earlier times for the same points. With 1200 points
  // from before, opening the app (place 1) gets 1200 / 40 = 30 times and sharing (place 3) 1200 /
  // 120 = 10. The recorded counts are added in full, beyond the daily limit, too.
  return Math.floor(before / (40 * place)) + sum(days.map((day) => account.activeOn[day]?.[prefix] ?? 0))
}

const LONGEST_RANKING = 100

export function level(back: BackEnd) {
  const { world } = back
  // Lists every activity, done or not. `is_klaim` turns to 1 with the first count of the day, even
  // if more points can still be earned.
  back.on('GET', 'user-level/aktivitas-harian', ({ me }) =>
    activities.map(([prefix, nama, poin, , route, deskripsi], index) => ({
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
      is_klaim: me.activeOn[dayText(Date.now())]?.[prefix] ? 1 : 0,
    })),
  )
  back.on('POST', 'user-level/klaim-aktivitas', ({ me, body }) => {
    if (body.prefix !== activities[0][0]) throw new Refusal(422, 'Poin aktivitas ini masuk saat dilakukan')
    // A second tap on the same day does nothing and gives no error. Without this test, each tap
    // would raise the count that `timesOf` takes as days of opening the app.
    if (!me.activeOn[dayText(Date.now())]?.[activities[0][0]]) credit(me, activities[0][0])
  })

  back.on('GET', 'user-level/ref-point', () => levels.map((band) => ({ ...band, is_active: 1 })))
  back.on('GET', 'user-level/progress-level', ({ me }) => {
    // Takes the last band whose minimum is reached, so `levels` must rise by `poin_min`. Below the
    // first band, the fields of the band stay undefined.
    const band = levels.findLast(({ poin_min }) => me.poin >= poin_min)
    return {
      nama: me.displayName,
      profile_picture: me.foto,
      poin: me.poin,
      max_poin: band?.poin_max,
      tingkat_level: band?.tingkat_level,
      min_poin: band?.poin_min,
    }
  })
  back.on('GET', 'user-level/capaian-harian', ({ me, query }) => {
    const recap = recapOf(me)
    // The limit shortens the list only; the total still covers the whole day.
    const data = query.limit ? recap.slice(0, Number(query.limit)) : recap
    return new Envelope({ meta: { message: 'Berhasil' }, total_poin_harian: earnedOn(me), data })
  })

  back.on('GET', 'user-level/list-peringkat', ({ me, query }) => {
    const { member } = me
    if (!member) return []
    // The app says `gudep` where `regionAt` knows the level as `pangkalan`. Without `get_by` there
    // is no region, and all members are ranked.
    const scope = query.get_by === 'gudep' ? 'pangkalan' : query.get_by
    const upper = scope ? world.regionAt(scope as Level, member.body) : undefined
    // Some years of points make a believable week.
    const weekOf = (account: Account) => Math.round((account.poin - earnedOn(account)) / 20) + earnedOn(account)
    // `filter` gives a new array, so the sort leaves `world.accounts` as it was. Somebody with
    // 2050 points, 50 of them from today, ranks with 2000 / 20 + 50 = 150.
    return world.accounts
      .filter((one) => one.member && (!upper || world.isWithin(one.member.body, upper)))
      .sort((one, other) => weekOf(other) - weekOf(one))
      .slice(0, LONGEST_RANKING)
      .map((account, index) => ({
        profile_picture: account.foto,
        nama: account.displayName,
        poin: weekOf(account),
        posisi: index + 1,
        akumulasi_poin: earnedOn(account),
        kwartir: account.member?.body.name,
        anggota_id: account.member?.id,
      }))
  })

  back.on('GET', 'user-level/list-pencapaian', ({ me }) =>
    achievements.map(([nama, prefix, treshold, deskripsi], index) => {
      // Capped at the threshold, so equality below means that it is reached: 12 posts against 5
      // give 5.
      const done = Math.min(treshold, timesOf(me, prefix))
      const picture = `/api/files/lencana/${nama.replaceAll(' ', '_')}.svg`
      // The date is made up from the place in the list, nine days further back for each: the third
      // achievement lies 18 days before the sandbox began.
      return {
        id: index + 1,
        nama,
        prefix,
        treshold,
        gambar: picture,
        icon: picture,
        poin: treshold * 5,
        deskripsi,
        is_active: 1,
        redirect_web: '',
        redirect_mobile: activities.find(([name]) => name === prefix)?.[4],
        is_front: 1,
        jumlah_tercapai: done,
        is_tercapai: done === treshold ? 1 : 0,
        tanggal_tercapai: done === treshold ? new Date(world.startedAt - index * 9 * 86_400_000).toISOString() : null,
      }
    }),
  )
}
