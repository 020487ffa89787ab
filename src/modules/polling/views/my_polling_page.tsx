import { Page } from '@/components/page'
import { PagedListView } from '@/components/paged_list_view'
import { useController } from '@/utils/registry'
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
