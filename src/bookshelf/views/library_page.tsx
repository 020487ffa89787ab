/*
 * Shows the lists of one collection: a tab for each level if the collection has levels, otherwise
 * the single list "Semua". The controller is looked up by the collection's name and holds the list
 * of each level. What `collectionOf` returns supplies the title, the search page and the keys of
 * the tour.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { type CollectionName, collectionOf } from '@/bookshelf/collections'
import { LibraryList } from '@/bookshelf/components/library_list'
import { LibraryController, levels } from '@/bookshelf/controllers/library_controller'
import { IconButton } from '@/components/buttons/icon_button'
import { SowcaseWidgetFunc } from '@/components/coachmark/sowcase_widget_func'
import { Page } from '@/components/frame/page'
import { TabPages } from '@/components/frame/tab_pages'
import { TutorialController } from '@/controllers/tutorial/tutorial_controller'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'

/** One collection of the library, by the levels that it is for. */
export default observer(function LibraryPage({ collection: name }: { collection: CollectionName }) {
  const c = useController(LibraryController, name)
  const { title, hasLevels, search, tour, filterKey, searchKey } = collectionOf(name)
  // An effect runs after the page is drawn, so the tour does not start during rendering. It starts
  // again only if `tour` changes, and a collection without one skips it.
  useEffect(() => {
    if (tour) TutorialController.startCoachMark(tour)
  }, [tour])
  // A function, because each tab takes its page as a callback: a level's list is asked for when
  // that callback runs. `Nav.to` keeps this page beneath the opened item.
  const list = (level: (typeof levels)[number]) => <LibraryList name={name} list={c.lists.of(level)} open={Nav.to} />
  return (
    <Page
      title={title}
      action={
        <SowcaseWidgetFunc targetKey={searchKey}>
          <IconButton icon="search" label="Cari" onTap={() => Nav.to(search)} isAtEnd />
        </SowcaseWidgetFunc>
      }
    >
      {hasLevels ? (
        <TabPages tabs={levels.map((label) => ({ label, page: () => list(label) }))} targetKey={filterKey} />
      ) : (
        list('Semua')
      )}
    </Page>
  )
})
