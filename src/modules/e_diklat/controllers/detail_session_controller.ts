import { DirectoryAsset } from '@/constants/directory_asset'
import type { HeldFile } from '@/models/file_model'
import { filesToSend } from '@/services/repository/download'
import { orRepeat } from '@/services/repository/unanswered'
import type { Form } from '@/state/form'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { refreshShown } from '@/state/shown'
import { getTimeNow } from '@/utils/clock'
import { cprint } from '@/utils/utility'
import { type DetailSessionModel, statusByNow } from '../models/session_model'
import { EdiklatRepository } from '../services/e_diklat_repository'

/** One session of a training, which all pages about it share. */
export class DetailSessionController {
  private readonly repository = new EdiklatRepository()
  readonly detailSession = new Remote(() => this.getDetailSession())
  /** What the person has handed in for its task; null for nothing. */
  readonly detailAssignment = new Remote(() => this.repository.getDetailAssignment(this.id))

  /** The status just told to the back end: told again by the reload that follows, it might never end. */
  private told?: number = undefined

  constructor(private readonly id: number) {}

  /** Those who run a session keep its status up to date by looking at it. */
  private async getDetailSession(): Promise<DetailSessionModel> {
    const session = await this.repository.getDesailSession(this.id)
    const status = session.is_admin ? statusByNow(session, getTimeNow()) : session.status
    const { told } = this
    this.told = undefined
    if (status === session.status) return session
    if (status === told) return { ...session, status }
    try {
      await this.repository.updateStatusSession(this.id, status)
      this.told = status
    } catch (error) {
      cprint(error, { errorIn: 'getDetailSession' })
      return session
    }
    refreshShown()
    return { ...session, status }
  }

  updateStatusMeet({ status }: DetailSessionModel) {
    const { title, verb, done, next } = status === 0 ? begin : end
    return runAction({
      confirm: {
        title,
        subTitle: `Apakah yakin ingin ${verb} sesi?`,
        textButtonConfirm: done,
        textButtonCancel: 'Batal',
      },
      run: () => this.repository.updateStatusSession(this.id, next),
      after: refreshShown,
      success: { message: `Berhasil ${done} Sesi`, image: DirectoryAsset.infoSuccess },
    })
  }

  /** Takes the place of all that was handed in before. */
  onSendAssignment(form: Form<{ files: HeldFile[] }>, onSent: () => void) {
    return runAction({
      form,
      run: async () => this.repository.sendAssignment(this.id, await filesToSend(form.values.files)).catch(orRepeat),
      after() {
        onSent()
        refreshShown()
      },
      success: { message: 'Tugas Berhasil Dikirim', image: DirectoryAsset.infoSuccess },
      failure: ({ message }) => `Terjadi Kesalahan\n${message}`,
    })
  }
}

const begin = { title: 'Mulai Sesi', verb: 'memulai', done: 'Mulai', next: 1 }
const end = { title: 'Akhiri Sesi', verb: 'mengakhiri', done: 'Akhiri', next: 2 }
