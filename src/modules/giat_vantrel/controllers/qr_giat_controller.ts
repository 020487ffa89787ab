import { isUndecided } from '@/services/repository/unanswered'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { GiatPresensiRepository } from '../services/giat_presensi_repository'

/**
 * The code with which participants say that they are there. Others may show it at another gate, and who has read it
 * may still wait for a signal: a new one is made only where there is none, or when somebody asks for it.
 */
export class QrGiatController {
  private readonly repository: GiatPresensiRepository
  readonly qrCodeGiat = new Remote<{ qr_code?: string }>(() => this.getQr())

  constructor(aktivitas: number, sesi: number, noUrut: number) {
    this.repository = new GiatPresensiRepository({ aktivitas, sesi, noUrut })
  }

  creatQr() {
    return runAction({
      confirm: { title: 'Buat QR baru?', subTitle: 'QR yang sekarang bisa tidak berlaku lagi' },
      run: this.repository.createQr,
    })
  }

  private async getQr() {
    const { createQr, qrCode } = this.repository
    const kode = await qrCode().catch((error) => {
      if (isUndecided(error)) throw error
    })
    if (kode?.qr_code) return kode
    await createQr()
    return (await qrCode()) ?? {}
  }
}
