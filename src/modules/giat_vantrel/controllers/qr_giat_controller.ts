import { Remote } from '@/utils/remote'
import { GiatPresensiRepository } from '../services/giat_presensi_repository'

/** The code with which participants say that they are there. It is made anew for whoever opens it, and then stays. */
export class QrGiatController {
  readonly qrCodeGiat: Remote<{ qr_code?: string }>

  constructor(aktivitas: number, sesi: number, noUrut: number) {
    const repository = new GiatPresensiRepository({ aktivitas, sesi, noUrut })
    const buat = async () => {
      await repository.createQr()
      return repository.qrCode()
    }
    this.qrCodeGiat = new Remote(buat, { isOnce: true })
  }
}
