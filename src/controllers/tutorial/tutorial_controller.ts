import { session } from '@/controllers/user_controller'
import { Preferences } from '@/utils/preferences'
import { cprint } from '@/utils/utility'
import type { TourName } from './tours'

export const TutorialController = {
  /** Shows a person around a feature, once. `kind` keeps apart what has a tour for each of its kinds. */
  async startCoachMark(tour: TourName, kind?: string) {
    if (session().isGuest || Preferences.isShown(tour, kind)) return
    // Without a connection the tour waits until the page is opened again.
    const loaded = await import('./run_tour').catch((error) => cprint(error, { errorIn: 'startCoachMark' }))
    return loaded?.runTour(tour, kind)
  },
}
