/*
 * Loads one transfer request and offers the two decisions on it, to refuse or to approve. Each
 * decision asks for confirmation, sends its status through the repository and then reports with
 * the text of the back end.
 */
import type { Deed } from '@/components/appbars/deed_bar'
import { DirectoryAsset } from '@/constants/directory_asset'
import { Remote } from '@/state/remote'
import type { InfoOptions } from '@/utils/dialog_utils'
import { SoundUtils } from '@/utils/sound_utils'
import type { DetailDataMutasiModel } from '../models/detail_data_mutasi_model'
import { RiwayatMutasiRepository } from '../services/riwayat_mutasi_repository'

/** The request to transfer one member. */
export class DetailMutasiController {
  private readonly riwayatMutasiRepository = new RiwayatMutasiRepository()
  /**
   * The id is read inside the function, when the loader is called, so this initialiser does not
   * depend on the constructor having stored it yet.
   */
  readonly pengajuan = new Remote(() => this.riwayatMutasiRepository.getDetailMutasiNew(this.id))

  constructor(private readonly id: string) {}

  decisions(): Deed<DetailDataMutasiModel>[] {
    const decision = (verb: string, state: string, status: 1 | 2) => {
      // run changes this very object, which is also returned as success; a copy would keep the
      // first text.
      const success: InfoOptions = { message: `Pengajuan mutasi telah ${state}` }
      return {
        // A status that is missing is not 0 either, so no decision is offered then.
        isOffered: ({ status_approve }: DetailDataMutasiModel) => status_approve === 0,
        confirm: {
          title: 'Konfirmasi',
          subTitle: `Apakah Anda yakin ingin ${verb} pengajuan mutasi ini?`,
          textButtonCancel: 'Batal',
        },
        run: async ({ id }: DetailDataMutasiModel) => {
          // An empty or absent answer leaves the default text in place.
          success.message = (await this.riwayatMutasiRepository.approvalMutasi(id, status)) || success.message
          // The picture follows the final text: 'Pengajuan mutasi telah ditolak' matches and gets
          // infoFailed.
          success.image = /ditolak/i.test(success.message) ? DirectoryAsset.infoFailed : DirectoryAsset.infoSuccess
        },
        after: () => SoundUtils.alertSuccess(),
        success,
      }
    }
    return [
      { ...decision('menolak', 'ditolak', 2), label: 'Tolak', isRed: true },
      { ...decision('menyetujui', 'disetujui', 1), label: 'Setujui', color: 'secondary' },
    ]
  }
}
