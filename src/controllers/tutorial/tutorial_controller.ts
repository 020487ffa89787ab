import { session } from '@/controllers/user_controller'
import { Preferences } from '@/utils/preferences'
import type { TourName } from './tours'

export const TutorialController = {
  /** Shows a person around a feature, once. `kind` keeps apart what has a tour for each of its kinds. */
  async startCoachMark(tour: TourName, kind?: string) {
    if (session().isGuest || Preferences.isShown(tour, kind)) return
    const { runTour } = await import('./run_tour')
    return runTour(tour, kind)
  },
}
