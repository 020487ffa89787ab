/*
 * Opens, shows, deletes and reports an event. bukaKegiatan notes a provisional record under the id
 * and then navigates; the controller of the page picks it up, or builds one from a post, and gives
 * it to the Remote as what is known while the full record loads. Deleting runs through
 * deleteKegiatan, which needs no controller and so also serves other callers.
 */
import { reportOption } from '@/components/submenu/person_options'
import { DirectoryAsset } from '@/constants/directory_asset'
import { posts } from '@/posts/controllers/posts_controller'
import { FeedModel } from '@/posts/models/feed_model'
import { orUnknown } from '@/services/repository/unanswered'
import { KnownRecords } from '@/state/known_records'
import { Remote } from '@/state/remote'
import { type Action, runAction } from '@/state/run_action'
import { Seen } from '@/state/seen'
import { Nav } from '@/utils/navigation'
import { KegiatanModel } from '../models/kegiatan_model'
import type { ListKegiatanModel } from '../models/list_kegiatan_model'
import { AllKegiatanRepository } from '../services/all_kegiatan_repository'
import { KegiatanRepository } from '../services/kegiatan_repository'

/** What a row of a list shows of an event. */
export type DariDaftar = Pick<ListKegiatanModel, 'id' | 'nama' | 'foto_kegiatan' | 'bidang_kegiatan'> &
  Partial<Pick<ListKegiatanModel, 'tanggal_kegiatan' | 'lokasi'>>
/**
 * It lives in the module, not in a controller, because it is written before the controller of the
 * page looks into it.
 */
const tapped = new KnownRecords<KegiatanModel>()

/** Its page begins with what the row shows. */
export function bukaKegiatan(baris: DariDaftar) {
  const { id, nama, foto_kegiatan, bidang_kegiatan, tanggal_kegiatan, lokasi = '-' } = baris
  // The row's values are laid over a model made by fromJson, which supplies the fields that a row
  // lacks. This has to come before the navigation, or the page would find nothing under the id.
  tapped.note(id, {
    ...KegiatanModel.fromJson({ id, is_published: true }),
    nama,
    foto_kegiatan: foto_kegiatan ? [foto_kegiatan] : [],
    bidang_kegiatan,
    tanggal_kegiatan,
    lokasi,
  })
  return Nav.to('/giat-detail-kegiatan', id)
}

/** What a post tells of its activity. Older posts hold all of it themselves. */
export function kegiatanIn(post: FeedModel) {
  // "-6.2,106.8" gives "-6.2" and "106.8". Without a comma the longitude is undefined.
  const [latitude, longitude] = post.lokasiKegiatan.split(',')
  // An id that is missing or no number gives NaN, which becomes 0 here.
  const id = Number(post.kegiatanId) || 0
  return KegiatanModel.fromJson({
    id,
    nama: post.title,
    deskripsi_kegiatan: post.descriptionKegiatan,
    tingkatan_kegiatan: post.jenisKegiatan?.name,
    foto_kegiatan: post.imagePath,
    lokasi: post.lokasiDetail || undefined,
    latitude,
    longitude,
    id_kwartir: post.penyelenggara || undefined,
    feed_key: post.key,
    is_published: true,
  })
}

export class DetailKegiatanController {
  private readonly repository = new AllKegiatanRepository()
  readonly kegiatan: Remote<KegiatanModel>

  constructor(id: number) {
    const load = () => this.repository.getDetailKegiatan(id).catch(orUnknown('Tidak dapat menampilkan detail kegiatan'))
    const post = FeedModel.ofKegiatan(id)
    // A tapped row goes before a post, which is converted only if no row was noted. With neither,
    // nothing is known until the load answers.
    this.kegiatan = new Remote(load, { known: tapped.find(id) ?? (post && kegiatanIn(post)) })
  }

  hapus(kegiatan: KegiatanModel, after: () => void = Nav.back) {
    // A list or a post tells less of it than its record.
    const isWhole = !this.kegiatan.isRecalled
    // As long as only a row or a post is here, just the name stands for what the person has seen.
    // Fields that were merely filled in could differ from the record though nobody has changed
    // them.
    return deleteKegiatan(kegiatan, {
      about: isWhole ? this.kegiatan : new Seen(this.kegiatan, ({ nama }: KegiatanModel) => nama),
      after,
      success: { message: 'Kegiatan berhasil dihapus', image: DirectoryAsset.infoSuccess },
    })
  }

  /** Of a list, nobody knows who has published what: to ask for each would count as having seen it. */
  laporkan({ feed_key }: KegiatanModel) {
    // The author is known only from the post, so it is loaded first and its user handed on to the
    // report. A post without a user ends in the error.
    return runAction({
      async run() {
        const post = await posts().load(feed_key)
        if (!post?.user) throw new Error('Postingan tidak tersedia')
        return post.user
      },
      after: (user) => reportOption(user).run(),
    })
  }
}

/** Its post goes with it, from every list. */
export const deleteKegiatan = (
  { id, nama, feed_key }: KegiatanModel,
  { about, after, success }: Required<Pick<Action<unknown>, 'about' | 'after' | 'success'>>,
) =>
  runAction({
    about,
    permission: 'delete-feed',
    confirm: { title: 'Apakah Anda yakin ingin menghapus kegiatan ini?', subTitle: nama, isRed: true },
    run: () => new KegiatanRepository().deleteKegiatan(id),
    after(result) {
      // The event is already deleted at this point. Its post is refreshed before the caller's own
      // step, which may leave the page; if no post is found under the key, there is nothing to
      // refresh.
      const post = FeedModel.find(feed_key)
      if (post) posts().refresh(post)
      after(result)
    },
    success,
    failure: 'Terjadi kesalahann',
  })
