import { DirectoryAsset } from '@/constants/directory_asset'
import { CountedList } from '@/state/counted_list'
import { runAction } from '@/state/run_action'
import { Seen } from '@/state/seen'
import type { PresenceCounts, PresenceListUserModel } from '../models/participant_model'
import { EdiklatRepository } from '../services/e_diklat_repository'

const asking = (subTitle: string) => ({
  title: 'Konfirmasi',
  subTitle,
  textButtonConfirm: 'Konfirmasi',
  textButtonCancel: 'Batal',
})

/**
 * Who is present in a session. After a lost answer nobody is told to try again: where the change was made, the same tap
 * would undo it.
 */
export class PresenceDetailController {
  private readonly repository = new EdiklatRepository()
  readonly people = new CountedList<PresenceListUserModel, PresenceCounts>((query) =>
    this.repository.getPresenceListUser(this.sesi, query),
  )

  constructor(private readonly sesi: number) {}

  presenceMember(peserta: PresenceListUserModel) {
    const isPresent = peserta.status === 1
    const status = isPresent ? 0 : 1
    const deed = isPresent ? 'menghapus kehadiran' : 'hadirkan'
    return runAction({
      confirm: asking(`Apakah yakin ingin ${deed} peserta ini?\n${peserta.nama}, ${peserta.kontingen}`),
      run: () => this.repository.presenceMember(this.sesi, status, peserta.id),
      after: () => this.people.list.replace({ ...peserta, status }),
      success: {
        message: isPresent ? 'Hapus Presensi Berhasil' : 'Presensi Berhasil',
        image: DirectoryAsset.infoSuccess,
      },
    })
  }

  /** Nobody of nobody is not everybody. */
  get isAllPresent() {
    const { total_hadir = 0, total_peserta = 0 } = this.people.counts ?? {}
    return total_peserta > 0 && total_hadir >= total_peserta
  }

  presenceAll() {
    const { isAllPresent, people } = this
    const { list } = people
    const { total_hadir = 0, total_peserta = 0 } = people.counts ?? {}
    const status = isAllPresent ? 0 : 1
    return runAction({
      // Who checks in meanwhile stays present; whom a colleague has taken out was not there. The first page counts all.
      about: new Seen(list, () => (people.counts?.total_hadir ?? 0) >= total_hadir, list.rows.slice(0, 1)),
      confirm: asking(
        isAllPresent
          ? 'Apakah yakin ingin menghapus kehadiran semua peserta?'
          : 'Apakah yakin ingin hadirkan semua peserta?',
      ),
      run: () => this.repository.presenceAll(this.sesi, status),
      after: () => {
        list.rows = list.rows.map((peserta) => ({ ...peserta, status }))
        people.counts = { total_peserta, total_hadir: status * total_peserta }
      },
      success: {
        message: isAllPresent ? 'Presensi Berhasil Dihapus' : 'Presensi Berhasil',
        image: DirectoryAsset.infoSuccess,
      },
    })
  }
}
