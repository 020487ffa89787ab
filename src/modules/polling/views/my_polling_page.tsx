/*
 * Lists the person's own polls, with a text for when there are none. The rows come page by page
 * from the controller's `myPolling`, apart from the list of everybody's polls.
 */
import { Page } from '@/components/frame/page'
import { PagedListView } from '@/components/lists/paged_list_view'
import { useController } from '@/state/registry'
import { MyItemPolling } from '../components/item_polling'
import { PollingController } from '../controllers/polling_controller'

export default function MyPollingPage() {
  const { myPolling } = useController(PollingController)
  return (
    <Page title="Polling Saya">
      <PagedListView
        list={myPolling}
        empty="Belum Terdapat Polling"
        row={(polling) => <MyItemPolling polling={polling} />}
      />
    </Page>
  )
}
