/*
 * Sends the response to one memo through a shared Tanggapan, giving it the call that sends and the
 * call that reads back what the memo holds.
 */
import { runAction } from '@/state/run_action'
import { Nav } from '@/utils/navigation'
import { office } from '../office'
import { VadozaravRepository } from '../services/vadozarav_repository'
import { Tanggapan } from './tanggapan'

/** A response to a finished memo. */
export class FormTanggapanController {
  private readonly repository = new VadozaravRepository()
  readonly tanggapan = new Tanggapan(
    (answer) => this.repository.tanggapiNota(this.id, answer, office().isKwartir),
    async () => {
      // The memo calls its notes catatans, while Tanggapan looks for notes.
      const { catatans: notes, can_tanggapan } = await this.repository.getDetailSuratNota(this.id)
      return { notes, can_tanggapan }
    },
  )

  constructor(private readonly id: string) {}

  approveNota() {
    // Taking send and told out is possible because both are arrow functions that keep their this.
    const { form, send, told } = this.tanggapan
    return runAction({
      form,
      run: send,
      after: Nav.back,
      success: () => told() ?? 'Nota Berhasil di setujui',
      failure: 'Nota gagal di setujui',
    })
  }
}
