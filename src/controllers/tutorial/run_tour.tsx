import { when } from 'mobx'
import { type Mark, marks } from '@/components/coachmark/sowcase_widget_func'
import { StepBubble } from '@/components/coachmark/step_bubble'
import { isPageReady } from '@/components/loading/unready'
import { session } from '@/controllers/user_controller'
import { Lifetime } from '@/state/lifetime'
import { isPageFree, openDialog, overlay, type Rect, rectOf, screenView } from '@/utils/overlay'
import { Preferences } from '@/utils/preferences'
import { Sizes } from '@/utils/sizes'
import { pause } from '@/utils/utility'
import { type TourName, tours } from './tours'

const SETTLING = 100

/** Those that are not for everybody. */
const isFor: { [T in TourName]?: () => boolean } = {
  SkuSkk: () => session().user?.jenisAnggota === 'Muda' && Preferences.isShown('Explore'),
}

const marksOf = (targetKey: string) => [...marks].filter((mark) => mark.targetKey === targetKey)
const isThere = ([targetKey]: [string, unknown]) => marksOf(targetKey).length > 0

let newest = 0

/**
 * Explains one control after the other and passes over those that this person does not have. After a step that leads
 * to another page it waits for that page, without standing in anybody's way.
 */
export async function runTour(tour: TourName, kind?: string) {
  const turn = ++newest
  const { current: lifetime } = Lifetime
  if (isFor[tour]?.() === false) return
  let steps = Object.entries<[string, string]>(tours[tour])
  while (steps.length) {
    await when(() => isPageFree() && steps.some(isThere) && isPageReady())
    if (turn !== newest || lifetime.isOver) return
    const step = steps.find(isThere)
    const place = step && (await findPlace(marksOf(step[0])))
    if (!place || !isPageFree() || !marks.has(place.mark)) continue
    const { mark } = place
    const [title, description] = step[1]
    const others = steps.slice(steps.indexOf(step) + 1)
    const isLast = !mark.next.current && !others.some(isThere)
    const answer = await openDialog<'next' | 'left'>(
      (close) => (
        <StepBubble {...{ title, description, isLast, ...place }} isGone={() => !marks.has(mark)} onClose={close} />
      ),
      { place: 'free', isLeftByTap: false },
    )
    if (answer === 'left') continue
    if (!answer) break
    steps = others
    mark.next.current?.()
  }
  Preferences.addShown(tour, kind)
}

/** Where the control stands once it is in sight. Of several with one key, the first on the screen is meant. */
async function findPlace(found: Mark[]) {
  const screen = await rectOf(screenView.current)
  const places = await Promise.all(found.map(async (mark) => ({ mark, screen, rect: await rectOf(mark.view.current) })))
  const place = places.find(({ rect }) => rect.x >= 0 && rect.x + rect.width <= screen.width) ?? places[0]
  if (!place || isInSight(place)) return place
  const { view, reveal } = place.mark
  reveal(view.current, false)
  for (let before = Number.NaN; place.rect.y !== before; ) {
    before = place.rect.y
    await pause(SETTLING)
    place.rect = await rectOf(view.current)
  }
  return place
}

/** Between the bars of the page. */
function isInSight({ rect, screen }: { rect: Rect; screen: Rect }) {
  const bars = overlay.bottomBars.reduce((sum, { height }) => sum + height, 0)
  return rect.y >= Sizes.size80 && rect.y + rect.height <= screen.height - bars
}
