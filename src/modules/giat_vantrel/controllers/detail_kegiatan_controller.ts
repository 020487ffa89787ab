import { DirectoryAsset } from '@/constants/directory_asset'
import { posts } from '@/posts/controllers/posts_controller'
import { FeedModel } from '@/posts/models/feed_model'
import { orUnknown } from '@/services/repository/unanswered'
import { Remote } from '@/state/remote'
import { type Action, runAction } from '@/state/run_action'
import { refreshShown } from '@/state/shown'
import { Nav } from '@/utils/navigation'
import type { KegiatanModel } from '../models/kegiatan_model'
import { AllKegiatanRepository } from '../services/all_kegiatan_repository'
import { KegiatanRepository } from '../services/kegiatan_repository'

/** One event. */
export class DetailKegiatanController {
  private readonly repository = new AllKegiatanRepository()
  readonly kegiatan = new Remote(() =>
    this.repository.getDetailKegiatan(this.id).catch(orUnknown('Tidak dapat menampilkan detail kegiatan')),
  )

  constructor(private readonly id: number) {}

  hapus(kegiatan: KegiatanModel) {
    return deleteKegiatan(kegiatan, {
      after: Nav.back,
      success: { message: 'Kegiatan berhasil dihapus', image: DirectoryAsset.infoSuccess },
    })
  }
}

/** Its post goes with it, from every list. */
export const deleteKegiatan = (
  { id, feed_key }: KegiatanModel,
  { after, success }: Required<Pick<Action<unknown>, 'after' | 'success'>>,
) =>
  runAction({
    permission: 'delete-feed',
    confirm: { title: 'Apakah Anda yakin ingin menghapus kegiatan ini?', isRed: true },
    run: () => new KegiatanRepository().deleteKegiatan(id),
    after(result) {
      const post = FeedModel.find(feed_key)
      if (post) posts().refresh(post)
      after(result)
      refreshShown()
    },
    success,
    failure: 'Terjadi kesalahann',
  })
