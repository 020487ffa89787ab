import { session } from '@/controllers/user_controller'
import { alsoAs, record, text } from '@/state/record'
import { Nav } from '@/utils/navigation'
import { type Notices, namesOf, notice } from '@/utils/notice'
import { holds } from '@/utils/permissions_utils'
import { UserApproval } from './model/approval_user_model'

const Bernama = record({ name: text('') })
/** A request of any kind: each names its subject in a field of its own. */
const Permintaan = record({
  statusApprove: alsoAs(text(''), 'status_approve'),
  user_approval: UserApproval.optional(),
  title: text(''),
  kegiatan: Bernama.optional(),
  penghargaan: Bernama.optional(),
})

/** How an answer reads in a title and in a sentence. */
const answers: Record<string, [string, string]> = {
  Approved: ['diterima', 'disetujui'],
  Rejected: ['ditolak', 'ditolak'],
}

type Asked = {
  icon: Notices[string]['icon']
  what: string
  /** The same where a sentence speaks of the answer. */
  answered?: string
  someone: string
  /** Whether it is the reader that is named, or whoever else did it. */
  isReaderNamed?: boolean
  open: (key: string) => unknown
}

/** A request or the answer to it: its record tells which. */
const asked = ({ icon, what, answered = what, someone, isReaderNamed = false, open }: Asked) =>
  notice({
    icon,
    model: Permintaan,
    line({ statusApprove, user_approval, title, kegiatan, penghargaan }, { users }) {
      const subject = kegiatan?.name ?? penghargaan?.name ?? title
      const asker = namesOf(users.slice(0, 1))
      const decider = user_approval?.displayName || asker
      // Some names end with a blank.
      const isNamed = (name: string) => (name.trim() === session().user?.displayName.trim()) === isReaderNamed
      const [outcome, verb] = answers[statusApprove] ?? []
      if (!outcome)
        return {
          title: `${isNamed(asker) ? `${someone} meminta` : 'Permintaan'} persetujuan ${what}`,
          text: `${asker} meminta persetujuan ${what} ${subject}.`,
        }
      return {
        title: `Permintaan persetujuan ${what}${isNamed(asker) ? ` ${outcome}` : ''}`,
        text: `Permintaan persetujuan ${answered} ${subject} telah ${verb}${isNamed(decider) ? ` oleh ${decider}` : ''}`,
      }
    },
    open,
  })

const kursus = asked({
  icon: 'menu-absensi',
  what: 'kegiatan kursus',
  answered: 'Kegiatan Kursus',
  someone: 'seseorang',
  open: (key) => Nav.to('/approval-kegiatan-kursus', key),
})
const kegiatan = asked({
  icon: 'menu-event',
  what: 'kegiatan',
  answered: 'Kegiatan',
  someone: '1 orang',
  open: (key) => Nav.to('/approval-kegiatan', key),
})
const penghargaan = asked({
  icon: 'menu-penghargaan',
  what: 'Penghargaan',
  someone: '1 orang',
  isReaderNamed: true,
  open: (key) => Nav.to('/approval-penghargaan', key),
})

const pangkalan = (title: string) =>
  notice({
    icon: 'notice-unit',
    model: record({ multi_pangkalan_id: text() }),
    line: () => ({ title }),
    // Parents have no such key: they find what is about their children in the list.
    open: (key, request) =>
      (request || holds('get-multi-pangkalan-detail')) &&
      Nav.to('/approval-multi-pangkalan', request?.multi_pangkalan_id ?? key),
  })

/** Parents read of it, and leave the rest to those who look after the unit. */
const unlessParent = (open: () => unknown) => session().isParent || open()

const absensi = (when: string) =>
  notice({
    icon: 'scan',
    model: record({ id: text() }),
    line(_, { users }) {
      if (!users.length) return { title: `Anda berhasil melakukan presensi ${when}` }
      const names = namesOf(users)
      return {
        title:
          users.length > 2
            ? `${names} telah melakukan presensi Anda`
            : `${names} berhasil melakukan presensi ${when} untuk Anda`,
      }
    },
    open: (key, absen) => unlessParent(() => Nav.to('/approval-absensi', absen?.id ?? key)),
  })

export const approvalNotices = {
  NOTIFICATION_KEGIATAN: notice({
    ...kursus,
    // A push has said it all: only the list leads to what was asked.
    open: (key, answer) => (answer ? kursus.open?.(key) : Nav.backTo('/index-page')),
  }),
  NOTIFICATION_KEGIATAN_NEED_APPROVE: kursus,
  NOTIFICATION_TWEET_KEGIATAN: kegiatan,
  NOTIFICATION_TWEET_KEGIATAN_NEED_APPROVE: kegiatan,
  NOTIFICATION_TWEET_KEGIATAN_APPROVED: kegiatan,
  NOTIFICATION_TWEET_KEGIATAN_REJECTED: kegiatan,
  NOTIFICATION_PENGHARGAAN: penghargaan,
  NOTIFICATION_PENGHARGAAN_NEED_APPROVE: penghargaan,
  NOTIFICATION_MULTI_PANGKALAN_NEED_APPROVE: pangkalan('Permintaan Persetujuan penambahan pangkalan'),
  NOTIFICATION_MULTI_PANGKALAN_APPROVED: pangkalan('Permintaan Persetujuan penambahan pangkalan diterima'),
  NOTIFICATION_MULTI_PANGKALAN_REJECTED: pangkalan('Permintaan Persetujuan penambahan pangkalan tidak diterima'),
  NOTIFICATION_ABSENSI_CHECKIN: absensi('jam masuk'),
  NOTIFICATION_ABSENSI_CHECKOUT: absensi('jam keluar'),
  NOTIFICATION_SKU_NEED_APPROVE: notice({
    icon: 'menu-pencapaian',
    line: () => ({ title: 'Permintaan Persetujuan Pencapaian SKU' }),
    open: (key) => unlessParent(() => Nav.to('/approval-sku', key)),
  }),
  NOTIFICATION_SKK_NEED_APPROVE: notice({
    icon: 'menu-pencapaian',
    line: () => ({ title: 'Permintaan Persetujuan Pencapaian SKK' }),
    open: (key) => unlessParent(() => Nav.to('/approval-skk', key)),
  }),
} satisfies Notices
