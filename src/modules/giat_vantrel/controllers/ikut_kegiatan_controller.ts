import { CustomInfoDialog } from '@/components/dialogs/custom_info_dialog'
import { DirectoryAsset } from '@/constants/directory_asset'
import { session } from '@/controllers/user_controller'
import { posts } from '@/posts/controllers/posts_controller'
import { FeedModel } from '@/posts/models/feed_model'
import { RequestError } from '@/services/repository/request'
import { isUnanswered } from '@/services/repository/unanswered'
import { Controllers } from '@/state/registry'
import { Remote } from '@/state/remote'
import { type Action, runAction } from '@/state/run_action'
import { Seen } from '@/state/seen'
import { getTimeNow } from '@/utils/clock'
import { DateHelper, momentOf } from '@/utils/date_helper'
import { Nav } from '@/utils/navigation'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import type { KegiatanModel } from '../models/kegiatan_model'
import type { PostKegiatanModel } from '../models/post_kegiatan_model'
import { AllKegiatanRepository } from '../services/all_kegiatan_repository'
import { KegiatanRepository } from '../services/kegiatan_repository'
import { isPengelola } from './hak_kelola'

const KEY = 'update-kegiatan-follow'

/** Who takes part in the activity of a post, and who runs it. */
export class IkutKegiatanController {
  readonly post = new Remote(() => detailOf(this.feedKey))

  constructor(private readonly feedKey: string) {}

  get isDiikuti() {
    return !!this.post.value && isPeserta(this.post.value)
  }
  get isPelaksana() {
    return !!this.post.value && isPelaksana(this.post.value)
  }
  isBegun({ tanggal_kegiatan, tanggal_mulai = tanggal_kegiatan }: KegiatanModel) {
    return isPast(this.post.value?.waktu_mulai) ?? !(tanggal_mulai && today() < dayText(tanggal_mulai))
  }
  isEnded({ tanggal_kegiatan, tanggal_mulai = tanggal_kegiatan, tanggal_selesai = tanggal_mulai }: KegiatanModel) {
    return isPast(this.post.value?.waktu_selesai) ?? !(tanggal_selesai && today() <= dayText(tanggal_selesai))
  }

  ikuti(kegiatan: KegiatanModel) {
    const { feedKey, post } = this
    const subTitle = refusalOf(kegiatan)
    if (subTitle) return void CustomInfoDialog.show('Mohon Maaf', { image: DirectoryAsset.maaf, subTitle })
    const nothing = (pertanyaan: string[]) => {
      if (pertanyaan.length) throw new Error('Ada pertanyaan baru. Silakan ikuti lagi dan jawab dulu')
      return {}
    }
    if (!post.value?.formulir.length) return ikutiKegiatan(feedKey, nothing, { permission: KEY })
    PermissionsMenuUtils.definePermissions(KEY, () => Nav.to('/ikuti-kegiatan-form', { feedKey, userId: undefined }))
  }
  berhenti() {
    return runAction({
      permission: KEY,
      confirm: 'Apakah yakin ingin berhenti mengikuti kegiatan?',
      run: () => kirim(this.feedKey, false),
      success: 'Anda berhenti mengikuti kegiatan ini',
    })
  }
}

const postOf = async (feedKey: string) => FeedModel.find(feedKey) ?? (await posts().load(feedKey))

/** The back end wants to know whose post it is. */
export async function detailOf(feedKey: string) {
  const post = await postOf(feedKey)
  return new KegiatanRepository().getDetailKegiatan(feedKey, post?.userId)
}

/** What participants have answered, and are asked, is for those who run the activity. */
export async function untukPengelola(feedKey: string) {
  if (!(await isPengelolaOf(feedKey))) throw new Error('Mohon maaf Anda tidak mempunyai akses untuk menu ini')
}

/** Whether the signed-in person runs the activity of a post: for the body that holds it, or in its committee. */
export async function isPengelolaOf(feedKey: string) {
  await session().profile.certain()
  const post = await postOf(feedKey)
  if (post && isPengelola({ id_kwartir: post.penyelenggara || 0 })) return true
  const id = Number(post?.kegiatanId)
  const [detail, kegiatan] = await Promise.all([
    detailOf(feedKey),
    id ? new AllKegiatanRepository().getDetailKegiatan(id) : undefined,
  ])
  return isPelaksana(detail) || (!!kegiatan && isPengelola(kegiatan))
}

/** Takes part, with what the activity asks of everybody who does by now. */
export function ikutiKegiatan(
  feedKey: string,
  jawab: (pertanyaan: string[]) => Record<string, string>,
  { form, permission, after }: Pick<Action<unknown>, 'form' | 'permission' | 'after'>,
) {
  const post = postShown(feedKey)
  return runAction({
    form,
    permission,
    // It may have been moved since. With that, its questions come anew, too.
    about: post && new Seen(post, ({ waktu_mulai, waktu_selesai }) => `${waktu_mulai} ${waktu_selesai}`),
    confirm: 'Apakah Anda yakin ingin mengikuti kegiatan ini?',
    run: async () => {
      const { formulir } = post?.value ?? (await detailOf(feedKey))
      return kirim(feedKey, true, jawab(formulir))
    },
    after,
    success: 'Anda mengikuti kegiatan ini',
  })
}

/** As its page tells of it, where that is open. */
function postShown(feedKey: string) {
  if (!Controllers.isRegistered(IkutKegiatanController, feedKey)) return undefined
  const { post } = Controllers.find(IkutKegiatanController, feedKey)
  return post.value && post
}

/** Not every record of an activity names the body that holds it. */
const isPelaksana = ({ panitia, penyelenggara }: PostKegiatanModel) =>
  panitia.includes(`${session().user?.id}`) || isPengelola({ id_kwartir: penyelenggara || 0 })

const isPeserta = ({ attendList }: PostKegiatanModel) => attendList.includes(session().user?.userId ?? '')

/** An activity that somebody has deleted meanwhile is not one for which nobody can register here. */
async function checkIsThere(feedKey: string) {
  const load = () => posts().load(feedKey)
  if ((await load().catch(() => undefined)) === null) throw new RequestError('Kegiatan telah dihapus', 404)
}

/** Without an answer, the list of those who take part tells whether it was heard. */
async function kirim(feedKey: string, ikut: boolean, jawaban?: Record<string, string>) {
  try {
    await new KegiatanRepository().ikutiKegiatan(feedKey, ikut, jawaban)
  } catch (error) {
    if (error instanceof RequestError && error.status === 404) await checkIsThere(feedKey)
    const post = isUnanswered(error) && (await detailOf(feedKey).catch(() => undefined))
    if (!post || isPeserta(post) !== ikut) throw error
  }
  const shown = postShown(feedKey)
  if (shown?.value) shown.value = { ...shown.value, attendList: withMe(shown.value.attendList, ikut) }
  // It names the messages that reach this phone.
  session().getProfileMe()
}

function withMe(attendList: string[], ikut: boolean) {
  const me = session().user?.userId ?? ''
  const others = attendList.filter((id) => id !== me)
  return ikut ? [...others, me] : others
}

/** Each day begins and ends with that of western Indonesia. */
const today = () => DateHelper.serverTime(getTimeNow()).slice(0, 10)
const dayText = DateHelper.plainServerDate

/** Why nobody can register now. Both days count whole, and one that is not known refuses nobody. */
function refusalOf({ tanggal_mulai_daftar: first, tanggal_selesai_daftar: last }: KegiatanModel) {
  if (first && today() < dayText(first)) return 'Pendaftaran belum dibuka'
  if (last && today() > dayText(last)) return 'Pendaftaran sudah ditutup'
}

/** Not every post tells the hours: then the day counts. An activity without either cannot be joined any more. */
const isPast = (time = '') => (time ? !(momentOf(time) > getTimeNow()) : undefined)
