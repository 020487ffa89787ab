import { Remote } from '@/state/remote'
import { EdiklatRepository } from '../services/e_diklat_repository'

/** The code with which participants say that they are there. It is made once. */
export class CreateQRController {
  private readonly repository = new EdiklatRepository()
  readonly urlQr = new Remote(() => this.getUrlQr())

  constructor(private readonly sesi: number) {}

  private async getUrlQr() {
    const { getDesailSession, createQR } = this.repository
    const { url_qr } = await getDesailSession(this.sesi)
    if (url_qr) return url_qr
    await createQR(this.sesi)
    return (await getDesailSession(this.sesi)).url_qr
  }
}
