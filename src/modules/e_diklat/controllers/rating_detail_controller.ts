/*
 * Loads ratings at two levels: a paged list of participants with its counts, and the details of a
 * single participant. The kind of rating and the session go into each request, so the same two
 * controllers serve whichever Rating they are given.
 */
import { CountedList } from '@/state/counted_list'
import { Remote } from '@/state/remote'
import type { Counts, ParticipantModel } from '../models/participant_model'
import type { Rating } from '../models/rating_model'
import { EdiklatRepository } from '../services/e_diklat_repository'

/** Who has rated a session. */
export class RatingDetailController {
  private readonly repository = new EdiklatRepository()
  readonly people = new CountedList<ParticipantModel, Counts>((query) =>
    this.repository.getRatingListUser(this.rating, this.sesi, query),
  )

  constructor(
    private readonly rating: Rating,
    private readonly sesi: number,
  ) {}
}

/** How one participant has rated it. */
export class RatingUserDetailController {
  private readonly repository = new EdiklatRepository()
  /**
   * The loader reads the constructor's fields only when it runs, after they have been set.
   */
  readonly detail = new Remote(() => this.repository.getDetailRating(this.rating, this.sesi, this.peserta))

  constructor(
    private readonly rating: Rating,
    private readonly sesi: number,
    private readonly peserta: number,
  ) {}
}
