import type { Deed } from '@/components/appbars/deed_bar'
import { DirectoryAsset } from '@/constants/directory_asset'
import { Controllers } from '@/utils/registry'
import { Remote } from '@/utils/remote'
import { refreshShown } from '@/utils/shown'
import type { DetailDataMutasiModel } from '../models/detail_data_mutasi_model'
import { RiwayatMutasiRepository } from '../services/riwayat_mutasi_repository'
import { PengajuanMutasiController } from './pengajuan_mutasi_controller'

/** The request to transfer one member. */
export class DetailMutasiController {
  private readonly riwayatMutasiRepository = new RiwayatMutasiRepository()
  readonly pengajuan = new Remote(() => this.riwayatMutasiRepository.getDetailMutasiNew(this.id))

  constructor(private readonly id: string) {}

  decisions(): Deed<DetailDataMutasiModel>[] {
    const decision = (verb: string, status: 1 | 2) => ({
      isOffered: ({ status_approve }: DetailDataMutasiModel) => status_approve === 0,
      confirm: {
        title: 'Konfirmasi',
        subTitle: `Apakah Anda yakin ingin ${verb} pengajuan mutasi ini?`,
        textButtonCancel: 'Batal',
      },
      run: ({ id }: DetailDataMutasiModel) => this.riwayatMutasiRepository.approvalMutasi(id, status),
      after: () => {
        if (Controllers.isRegistered(PengajuanMutasiController))
          Controllers.find(PengajuanMutasiController).showDecision(Number(this.id), status)
        refreshShown()
      },
    })
    return [
      {
        ...decision('menolak', 2),
        label: 'Tolak',
        isRed: true,
        success: { message: 'Pengajuan mutasi telah ditolak', image: DirectoryAsset.infoFailed },
      },
      {
        ...decision('menyetujui', 1),
        label: 'Setujui',
        color: 'secondary',
        success: { message: 'Pengajuan mutasi berhasil disetujui', image: DirectoryAsset.infoSuccess },
      },
    ]
  }
}
