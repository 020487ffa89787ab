import { Remote } from '@/state/remote'
import type { DetailSessionModel } from '../models/session_model'
import { EdiklatRepository } from '../services/e_diklat_repository'

/** The code with which participants say that they are there. It is made once. */
export class CreateQRController {
  private readonly repository = new EdiklatRepository()
  readonly urlQr: Remote<string>

  constructor({ id, url_qr }: DetailSessionModel) {
    this.urlQr = new Remote(() => this.getUrlQr(id), { known: url_qr || undefined })
  }

  /** Another trainer may have made it since the page was loaded: a second one would take its place. */
  private async getUrlQr(sesi: number) {
    const { getDesailSession, createQR } = this.repository
    const { url_qr } = await getDesailSession(sesi)
    if (url_qr) return url_qr
    await createQR(sesi)
    return (await getDesailSession(sesi)).url_qr
  }
}
