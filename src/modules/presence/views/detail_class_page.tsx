/*
 * Shows one class with its meetings and lets those who manage meetings add another.
 * DetailClassController loads the class by id, and the meetings come inside that same answer, so a
 * single remote value feeds both the head and the list. Observing it makes the button and the rows
 * follow each reload.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { FloatingButton } from '@/components/buttons/floating_button'
import { SowcaseWidgetFunc } from '@/components/coachmark/sowcase_widget_func'
import { CenteredEmptyList } from '@/components/empty_state/empty_list'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { Skeleton } from '@/components/loading/skeleton'
import { RowList } from '@/platform/row_list'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import type { PageProps } from '@/utils/route'
import { Sizes } from '@/utils/sizes'
import { ClassHead } from '../components/class_item_card'
import { MeetItemCard } from '../components/meet_item_card'
import { OfUnit } from '../components/of_unit'
import { DetailClassController } from '../controllers/detail_class_controller'
import { managesMeetings } from '../controllers/hak_presensi'

const TITLE = 'Detail Kelas'

export default function DetailClassPage({ arg: id }: PageProps<'/detail-class-page'>) {
  // The unit is not passed on, as the id alone names the class; OfUnit still stands around the
  // page.
  return <OfUnit title={TITLE}>{() => <Detail id={id} />}</OfUnit>
}

/**
 * Defined outside the component, so that RowList receives the same separator on each render.
 */
const gap = () => <View style={{ height: Sizes.size16 }} />

const Detail = observer(function Detail({ id }: { id: number }) {
  const { detailClass } = useController(DetailClassController, id)
  // kelas without pertemuan is what the form takes as a new meeting.
  const add = () => Nav.to('/add-meet-page', { kelas: id, pertemuan: undefined })
  // Waits for the class to be loaded, so no meeting can be started from here for a class that
  // could not be shown. The right is checked at each render.
  const mayAdd = !!detailClass.value && managesMeetings()
  // The heading stays even when there are no meetings. The footer then takes the place of the
  // rows: a skeleton while isComing holds, the empty message otherwise. With one meeting or more
  // there is no footer.
  return (
    <Page title={TITLE} floating={mayAdd && <FloatingButton label="Tambah Pertemuan" icon="plus" onPressed={add} />}>
      <PageBody>
        <RemoteView data={detailClass}>
          {(kelas) => (
            <>
              <ClassHead kelas={kelas} />
              <SowcaseWidgetFunc targetKey="presensi/pertemuan">
                <AppText role="heading" variant="headlineLarge">
                  Pertemuan
                </AppText>
              </SowcaseWidgetFunc>
              <RowList
                list={detailClass}
                rows={kelas.pertemuan}
                keyOf={({ id }) => `${id}`}
                row={(meet) => <MeetItemCard meet={meet} />}
                separator={gap}
                footer={kelas.pertemuan.length ? undefined : <NoMeeting isComing={detailClass.isComing} />}
              />
            </>
          )}
        </RemoteView>
      </PageBody>
    </Page>
  )
})

/** The first one that was just planned is on its way. */
const NoMeeting = ({ isComing }: { isComing: boolean }) =>
  isComing ? <Skeleton count={1} /> : <CenteredEmptyList message="Belum ada pertemuan" />
