/*
 * Offers the channels as one shared Remote and makes a new Remote of locations for each call of
 * locationsOf().
 */
import { Remote } from '@/state/remote'
import { TransRepository } from '../services/trans_repository'

export class TransEntertainmentController {
  private readonly repository = new TransRepository()
  readonly wisata = new Remote(this.repository.getListWisata)

  locationsOf(channel: string) {
    return new Remote(() => this.repository.getListLocation(channel))
  }
}
