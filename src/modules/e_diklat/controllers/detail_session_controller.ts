import { DirectoryAsset } from '@/constants/directory_asset'
import type { HeldFile } from '@/models/file_model'
import { filesToSend } from '@/services/repository/download'
import { orRepeat, UnsureError } from '@/services/repository/unanswered'
import { type Form, isSame } from '@/state/form'
import { Lifetime } from '@/state/lifetime'
import { Remote } from '@/state/remote'
import { runAction } from '@/state/run_action'
import { Seen } from '@/state/seen'
import { refreshShown } from '@/state/shown'
import { getTimeNow, isTimeKnown } from '@/utils/clock'
import { cprint, pause } from '@/utils/utility'
import { type DetailSessionModel, statusByNow } from '../models/session_model'
import { EdiklatRepository } from '../services/e_diklat_repository'

const MINUTE = 60_000

/** One session of a training, which all pages about it share. */
export class DetailSessionController {
  private readonly repository = new EdiklatRepository()
  readonly detailSession = new Remote(() => this.getDetailSession())
  /** What the person has handed in for its task; null for nothing. */
  readonly detailAssignment = new Remote(() => this.repository.getDetailAssignment(this.id))

  /** The status just told to the back end: told again by the reload that follows, it might never end. */
  private told?: number = undefined
  /** Documents that may have arrived, though nobody said so, and when others were handed in before them. */
  private unsure?: { files: HeldFile[]; before?: Date } = undefined

  constructor(private readonly id: number) {}

  /** Those who run a session keep its status up to date by looking at it. */
  private async getDetailSession(): Promise<DetailSessionModel> {
    const session = await this.repository.getDesailSession(this.id)
    const status = session.is_admin && isTimeKnown() ? statusByNow(session, getTimeNow()) : session.status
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

  /** Its time may come, or be over, while the page is open. Those who take part wait for it to begin. */
  async onTime(now: Date) {
    const { value } = this.detailSession
    if (!value || statusByNow(value, now) === value.status) return
    if (!value.is_admin) {
      if (value.status !== 0) return
      // Thousands may wait by the same clock.
      await Lifetime.current.keep(pause(Math.random() * MINUTE))
    }
    await this.detailSession.refresh()
  }

  updateStatusMeet(session: DetailSessionModel) {
    const { title, verb, done, next } = session.status === 1 ? end : begin
    // The clock may have done the same since the page was loaded. An end is no second beginning.
    const stateOf = ({ status, tanggal, jam_mulai, jam_selesai }: DetailSessionModel) => ({
      next,
      status: status === next ? session.status : status,
      tanggal,
      jam_mulai,
      jam_selesai,
    })
    return runAction({
      about: new Seen(this.detailSession, stateOf, session),
      confirm: {
        title,
        subTitle: `Apakah yakin ingin ${verb} sesi?`,
        textButtonConfirm: done,
        textButtonCancel: 'Batal',
      },
      run: () => this.repository.updateStatusSession(this.id, next),
      after: () => {
        const { value } = this.detailSession
        if (value) this.detailSession.value = { ...value, status: next }
      },
      success: { message: `Berhasil ${done} Sesi`, image: DirectoryAsset.infoSuccess },
    })
  }

  /** Takes the place of all that was handed in before. */
  onSendAssignment(form: Form<{ files: HeldFile[] }>, onSent: () => void) {
    return runAction({
      form,
      run: () => this.sendAssignment(form.values.files),
      after: () => {
        // Until it is here, the page would ask for the task again.
        this.detailAssignment.value = undefined
        onSent()
      },
      success: { message: 'Tugas Berhasil Dikirim', image: DirectoryAsset.infoSuccess },
      failure: ({ message }) => `Terjadi Kesalahan\n${message}`,
    })
  }

  /** Sent once more, they would count as handed in only now. */
  private async sendAssignment(files: HeldFile[]) {
    const { repository, id, unsure } = this
    const own = unsure ? await repository.getDetailAssignment(id) : this.detailAssignment.value
    const before = own?.tanggal_pengumpulan
    this.unsure = undefined
    if (unsure && isSame(unsure.files, files) && !isSame(unsure.before, before)) return
    await repository.sendAssignment(id, await filesToSend(files)).catch((error) => {
      if (error instanceof UnsureError) this.unsure = { files, before }
      return orRepeat(error)
    })
  }
}

const begin = { title: 'Mulai Sesi', verb: 'memulai', done: 'Mulai', next: 1 }
const end = { title: 'Akhiri Sesi', verb: 'mengakhiri', done: 'Akhiri', next: 2 }
