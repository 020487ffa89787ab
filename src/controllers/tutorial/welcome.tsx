import { AktivitasHarianDialog } from '@/components/coachmark/aktivitas_harian_dialog'
import { AnnouncementDialog } from '@/components/coachmark/announcement_dialog'
import { session } from '@/controllers/user_controller'
import type { AktivitasHarianModel } from '@/models/aktivitas_harian_model'
import { cloud } from '@/platform/cloud/cloud'
import { isTyping } from '@/platform/typing'
import { Nav } from '@/utils/navigation'
import { isTouched, openDialog, overlay } from '@/utils/overlay'
import { Pages } from '@/utils/page_table'
import { Preferences } from '@/utils/preferences'
import { pause } from '@/utils/utility'
import { TutorialController } from './tutorial_controller'

const BREATH = 1000

/** Who has been greeted since the start. A parent turns between the children often. */
const greeted = new Set<string>()
const isFirst = (whose = '') => !greeted.has(whose) && !!greeted.add(whose)

/** What a session begins with: announcements for new people, the day's activities, and for new people the way around. */
export async function welcome(openTab: (tab: 'feed' | 'explore') => void, openedTab: () => number) {
  const isNew = !Preferences.isShown('Explore')
  if (isNew && session().isGuest) return
  const isHome = () => Nav.opened().at(-1)?.name === '/index-page'
  if (!isHome()) return
  const tab = openedTab()
  /** Whoever has opened something by now came for that, and is left alone: there is another start. */
  const isLookingAround = async () => {
    while (isTouched()) await pause(BREATH)
    return isHome() && openedTab() === tab && !overlay.dialogs.length && !overlay.loading && !isTyping()
  }
  const { isParent } = session()
  if (isParent && !isFirst(Preferences.getActor())) return
  // They are the same for each child.
  if (isNew && (!isParent || isFirst(cloud.user?.uid))) await showAnnouncements(isLookingAround)
  const { aktivitasHarian } = session()
  await aktivitasHarian.reload()
  await pause(BREATH)
  const isDue = Preferences.getPopUpLevel() !== undefined && !!aktivitasHarian.value?.length
  if (!isDue || !(await isLookingAround())) return
  const chosen = await openDialog<AktivitasHarianModel>((close) => <AktivitasHarianDialog onClose={close} />, {
    isLeftByTap: true,
  })
  if (chosen) return chosen.prefix === 'record_share_post' ? openTab('feed') : open(chosen.redirect_mobile)
  await pause(BREATH)
  if (Preferences.isShown('Explore') || !(await isLookingAround())) return
  openTab('explore')
  TutorialController.startCoachMark('Explore')
}

async function showAnnouncements(isLookingAround: () => Promise<boolean>) {
  const { coachMark } = session()
  await coachMark.reload()
  const announcements = coachMark.value?.filter(({ is_active }) => is_active !== 0) ?? []
  if (!announcements.length || !(await isLookingAround())) return
  await openDialog((close) => <AnnouncementDialog announcements={announcements} onClose={close} />, {
    isLeftByTap: true,
  })
}

/** The back end names the page, maybe one that this version of the app does not have. */
function open(page = '') {
  if (Pages.has(page)) Nav.to(page)
}
