import type { Deed } from '@/components/appbars/deed_bar'
import { DirectoryAsset } from '@/constants/directory_asset'
import { session } from '@/controllers/user_controller'
import type { RequestError } from '@/services/repository/request'
import { leftOf } from '@/state/seen'
import { holds } from '@/utils/permissions_utils'
import { isOnBoard } from './board'

type Answer<T> = Pick<
  Deed<T>,
  'label' | 'isRed' | 'permission' | 'isOffered' | 'isOneOfMany' | 'part' | 'run' | 'success'
> & {
  question: string
  /** What it is about, where the page has more of its kind. */
  about?: string
  /** Stands above the reason. */
  failure: string
}

/** A refusal has a reason, a back end in trouble has none. */
function reasonOf(error: Error) {
  const { status = 500, message } = error as RequestError
  return status < 500 ? message : 'Terjadi kesalahan saat menyimpan data, silahkan coba lagi'
}

/** An answer to a request. It shows wherever the request does, such as in the list that led to it. */
export const answer = <T>({ question, about, failure, ...deed }: Answer<T>): Deed<T> => ({
  ...deed,
  isOutlined: deed.label === 'Tolak',
  confirm: { title: question, subTitle: about, textButtonConfirm: 'Konfirmasi', textButtonCancel: 'Batal' },
  failure: (error) => ({
    message: failure,
    subTitle: reasonOf(error),
    image: DirectoryAsset.close,
    isPrimary: true,
  }),
})

export const done = (message: string) => ({ message, image: DirectoryAsset.infoSuccess })

type Claim<T> = Pick<Deed<T>, 'isOffered'> & {
  /** As it stands in the sentences about it. */
  name: string
  reject: Deed<T>['run']
  approve: Deed<T>['run']
  keys?: { reject: PermissionKey; approve: PermissionKey }
  consent?: string
}

/** The answers to what a member has done, or wants to do. */
export const claimed = <T>({ name, isOffered, reject, approve, keys, consent = 'Setujui' }: Claim<T>) => [
  answer({
    label: 'Tolak',
    permission: keys?.reject,
    isOffered,
    question: `Apakah Anda yakin untuk menolak ${name.toLowerCase()} ini?`,
    run: reject,
    success: `Berhasil Menolak ${name}`,
    failure: `Gagal Menolak ${name}`,
  }),
  answer({
    label: consent,
    permission: keys?.approve,
    isOffered,
    question: `Apakah Anda yakin untuk menyetujui ${name.toLowerCase()} ini?`,
    run: approve,
    success: { message: `Berhasil Setujui ${name}`, image: DirectoryAsset.success, isPrimary: true },
    failure: `Gagal Setujui ${name}`,
  }),
]

export type Item = {
  deskripsi_item: string
  pengajuan?: { id: number; status?: number; tanggal_persetujuan?: Date }
}

/** As one line. */
export const requirementOf = ({ deskripsi_item }: Item) => deskripsi_item.replace(/\s+/g, ' ')

/** Whether a member has sent it, and nobody has approved it since. */
export const isWaiting = ({ pengajuan }: Item) =>
  !!pengajuan && (!pengajuan.tanggal_persetujuan || pengajuan.status === 0)

type Achievements<T> = {
  name: 'SKU' | 'SKK'
  itemsOf: (request: T) => Item[]
  reject: (id: number) => Promise<unknown>
  approve: (ids: number[], anggotaId: number) => Promise<unknown>
}

/** The answers to what a member has sent for a level or for badges: to each by itself, and to all that waits. */
export function achieved<T extends { anggota: { id: number } }>({ name, itemsOf, reject, approve }: Achievements<T>) {
  const waiting = (request: T) => itemsOf(request).flatMap((item) => (isWaiting(item) ? (item.pengajuan ?? []) : []))
  const key = name.toLowerCase() as Lowercase<typeof name>
  /** The whole board may, and nobody on what is their own. */
  const mayDecide = (verb: 'approve' | 'reject', { anggota }: T) => {
    const { user } = session()
    if (user?.id === anggota.id) return false
    return holds(`post-bulk-${verb}-${key}`) || (!!user && isOnBoard(user))
  }
  const consent = {
    success: done(`Pencapaian ${name} berhasil disetujui`),
    failure: 'Gagal',
  }
  return {
    all: answer<T>({
      ...consent,
      label: 'Setujui Semua',
      isOffered: (request) => mayDecide('approve', request) && waiting(request).length > 0,
      question: `Apakah Anda yakin untuk menyetujui semua pencapaian ${name} ini?`,
      // What the member has sent since is for another time.
      part: () => undefined,
      run: (request, _, now) => {
        const left = leftOf(waiting(request), waiting(now), 'id')
        return approve(
          left.map(({ id }) => id),
          request.anggota.id,
        )
      },
    }),
    each(item: Item): Deed<T>[] {
      const { id = 0 } = item.pengajuan ?? {}
      const isOffered = (verb: 'approve' | 'reject') => (request: T) =>
        mayDecide(verb, request) && waiting(request).some((one) => one.id === id)
      const common = {
        about: requirementOf(item),
        isOneOfMany: true,
        // Refused, it has lost its number: that is no approval that is left to the back end.
        part: (request: T) => itemsOf(request).filter(({ pengajuan }) => pengajuan?.id === id),
      }
      return [
        answer({
          ...common,
          label: 'Tolak',
          isOffered: isOffered('reject'),
          question: `Apakah Anda yakin untuk menolak pencapaian ${name} ini?`,
          run: () => reject(id),
          success: done(`Pencapaian ${name} berhasil ditolak`),
          failure: 'Terjadi Kesalahan',
        }),
        answer({
          ...common,
          ...consent,
          label: 'Setujui',
          isOffered: isOffered('approve'),
          question: `Apakah Anda yakin untuk menyetujui pencapaian ${name} ini?`,
          run: (request) => approve([id], request.anggota.id),
        }),
      ]
    },
  }
}
