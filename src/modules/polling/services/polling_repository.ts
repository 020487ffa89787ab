import type { PickedFile } from '@/platform/files'
import { Repository } from '@/services/repository/repository'
import type { PageQuery } from '@/state/list_pages'
import { joinOptions, PollingModel } from '../models/polling_model'

export type WrittenPolling = {
  title: string
  description: string
  /** Such as "2 hour" or "30 day" from now on. Without it, the end stays where it is. */
  waktu_selesai?: string
  /** Stay as they are once somebody has voted. */
  question?: { pertanyaan: string; options: string[] }
  images: PickedFile[]
}

/** The pictures take the place of all that the poll had. */
const fieldsOf = ({ question, images, waktu_selesai, ...texts }: WrittenPolling) => ({
  ...texts,
  ...(waktu_selesai && { waktu_selesai }),
  ...(question && { pertanyaan: question.pertanyaan, answer: joinOptions(question.options) }),
  'imagePath[]': images,
})

export class PollingRepository extends Repository {
  getListPolling = ({ page, limit }: PageQuery) => this.list('polling', PollingModel, { page, limit })
  getListMyPolling = ({ page, limit }: PageQuery) => this.list('polling/mypolling', PollingModel, { page, limit })
  async getDetaillPolling(key: string) {
    const [polling] = await this.list(`polling/detail/${encodeURIComponent(key)}`, PollingModel)
    return polling ?? null
  }

  postPolling = (polling: WrittenPolling) => this.write('post', 'polling', fieldsOf(polling))
  editPolling = (key: string, polling: WrittenPolling) =>
    this.write('post', `polling/${encodeURIComponent(key)}`, { ...fieldsOf(polling), _method: 'PUT' })
  postPilihPolling = (keyPertanyaan: string, answerKey: string) =>
    this.write('post', 'polling/answer', { keyPertanyaan, answerKey })
}
