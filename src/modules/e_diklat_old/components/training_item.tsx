/*
 * Draws the page of a single meeting, task or exam, and exports two helpers for such pages, a
 * counted list of people and a list of files. TrainingItem looks at whether the item has a materi:
 * without one it shows the facts and the person's own part, with one InTraining also loads the
 * training. Until that has loaded, the facts stand above the loading view; afterwards they move
 * above tabs with the other items of the subject. The module's row functions lead from those tabs
 * to the next item.
 */
import { observer } from 'mobx-react-lite'
import type { ComponentProps, ReactElement, ReactNode } from 'react'
import { View } from 'react-native'
import { Card } from '@/components/frame/card'
import { Page, PageBody } from '@/components/frame/page'
import { TabPages } from '@/components/frame/tab_pages'
import { AppText } from '@/components/label/app_text'
import { PagedListView } from '@/components/lists/paged_list_view'
import { RemoteView } from '@/components/loading/remote_view'
import { useLoaded } from '@/components/loading/use_loaded'
import { AttachmentCard } from '@/components/widgets/attachment_card'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import type { CountedList } from '@/state/counted_list'
import { useController } from '@/state/registry'
import { DateHelper } from '@/utils/date_helper'
import { nameOf } from '@/utils/file_names'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { EdiklatController, type Keikutsertaan } from '../controllers/ediklat_controller'
import {
  dayOf,
  endOf,
  hoursOf,
  type PertemuanModel,
  type TugasModel,
  timesOf,
  type UjianModel,
} from '../models/item_model'
import type { Materi, Total } from '../models/pelatihan_model'

/**
 * own may be called with nothing and later with the person's place, so it has to cope with both.
 * lists is not called before the training has loaded and can rely on a full record. Both are plain
 * calls made while drawing, some of them behind a condition, so they must not use hooks
 * themselves; the components they return may.
 */
type Props = {
  title: string
  item: { judul: string; materi?: Materi }
  /** What everybody reads of it. */
  children: ReactNode
  /** What there is for the person, whose place in the training is not known at first. */
  own?: (peserta?: number) => ReactNode
  /** More lists than those of the subject, for those who run the training or take part in it. */
  lists?: (mine: Keikutsertaan) => ComponentProps<typeof TabPages>['tabs']
}

/** A meeting, a task or an exam, and below it all others of its subject. */
export function TrainingItem({ item, ...rest }: Props) {
  // The split into two components keeps the hooks of InTraining from running without a materi,
  // which its controller needs. materi is passed beside the item because the check does not narrow
  // the type of item itself.
  const { materi } = item
  if (materi) return <InTraining {...rest} item={item} materi={materi} />
  return (
    <Page title={rest.title}>
      <PageBody>
        <Facts item={item}>{rest.children}</Facts>
        {rest.own?.()}
      </PageBody>
    </Page>
  )
}

const InTraining = observer(function InTraining({
  title,
  item,
  materi,
  children,
  own,
  lists,
}: Props & { materi: Materi }) {
  const styles = useStyles()
  const c = useController(EdiklatController, materi)
  // Reading value here lets the observer draw again once the training arrives. Until then the
  // early return below is taken, where RemoteView reports on the load and draws nothing for a
  // value, as that case belongs to the tabs.
  const { value: mine } = c.pelatihan
  // Must stay above the early return, since a hook has to run at every draw.
  useLoaded(c.pelatihan)
  // What the notice told of can be read, whatever becomes of the rest.
  if (!mine)
    return (
      <Page title={title}>
        <PageBody>
          <Facts item={item}>{children}</Facts>
          {own?.()}
          <RemoteView isPart data={c.pelatihan}>
            {() => null}
          </RemoteView>
        </PageBody>
      </Page>
    )
  // Extra lists come first, followed by the three that belong to the subject. What own returns
  // moves here from another parent, so React mounts it anew when the training arrives, and state
  // held inside it does not carry over. The attendance line is left out when the record has none.
  return (
    <Page title={title}>
      <TabPages
        above={
          <View style={styles.above}>
            <Facts item={item} training={mine.pelatihan.nama_pelatihan}>
              {children}
            </Facts>
            {mine.kehadiran && (
              <AppText>
                {`Kehadiran Anda: ${mine.kehadiran.total_kehadiran} dari ${mine.kehadiran.total_sesi} pertemuan`}
              </AppText>
            )}
            {own?.(mine.peserta)}
          </View>
        }
        tabs={[
          ...(lists?.(mine) ?? []),
          { label: 'Pertemuan', page: () => <PagedListView list={c.listPertemuan} row={pertemuanRow} /> },
          { label: 'Tugas', page: () => <PagedListView list={c.listTugas} row={tugasRow} /> },
          { label: 'Ujian', page: () => <PagedListView list={c.listUjian} row={ujianRow} /> },
        ]}
      />
    </Page>
  )
})

/**
 * Missing names are dropped before joining, so the bar appears only between two names: "A" and "B"
 * give "A | B", and "B" alone stays "B".
 */
function Facts({ item, training, children }: Pick<Props, 'item' | 'children'> & { training?: string }) {
  return (
    <Card>
      <AppText role="heading" variant="headlineLarge">
        {item.judul}
      </AppText>
      <AppText color="inverseSurface">{[training, item.materi?.nama].filter(Boolean).join(' | ')}</AppText>
      {children}
    </Card>
  )
}

/**
 * T ties the list to the row, so that a row receives the very kind of person the list holds. The
 * cast after the observer call gives the exported component this type parameter.
 */
type CountedProps<T extends { id: number }> = {
  people: CountedList<T, Total>
  unit: string
  row: (person: T) => ReactElement
}

/** A list of everybody, with how many they are. */
export const CountedPeople = observer(function CountedPeople<T extends { id: number }>(props: CountedProps<T>) {
  const { people, unit, row } = props
  // The counts may not be there yet, and the empty object lets total be undefined in that case.
  const { total } = people.counts ?? {}
  // No heading appears for an unknown total or for 0. The double negation matters: a bare 0 would
  // be passed on as the header, and React Native cannot draw a number outside a text. A total of
  // 12 with the unit "Peserta" gives "12 Peserta".
  const header = !!total && <AppText variant="headlineMedium">{`${total} ${unit}`}</AppText>
  return <PagedListView list={people.list} header={header} row={row} />
}) as <T extends { id: number }>(props: CountedProps<T>) => ReactElement

/** What came with an item, or was handed in. */
export const Files = ({ files }: { files: string[] }) =>
  files.map((file) => <AttachmentCard key={file} file={{ file, name: nameOf(file) }} />)

/**
 * This and the next two rows need nothing from a component, so they stand outside and remain the
 * same function at every draw. Meetings and tasks open the same page, and from tells it which of
 * the two the id belongs to.
 */
const pertemuanRow = (pertemuan: PertemuanModel) => (
  <Row
    title={pertemuan.judul}
    text={`${DateHelper.longDate(dayOf(pertemuan))} | ${hoursOf(pertemuan)}`}
    onTap={() => Nav.to('/detail-pertemuan-page', { from: 'pertemuan', id: pertemuan.id })}
  />
)
const tugasRow = (tugas: TugasModel) => (
  <Row
    title={tugas.judul}
    text={`Batas pengumpulan ${DateHelper.longDate(endOf(tugas))}`}
    onTap={() => Nav.to('/detail-pertemuan-page', { from: 'tugas', id: tugas.id })}
  />
)
/**
 * A meeting can be given to dayOf as it is, while an exam goes through timesOf first. Exams also
 * have a route of their own.
 */
const ujianRow = (ujian: UjianModel) => (
  <Row
    title={ujian.judul}
    text={DateHelper.longDate(dayOf(timesOf(ujian)))}
    onTap={() => Nav.to('/ujian-e-diklat-page', { from: 'ujian', id: ujian.id })}
  />
)

function Row({ title, text, onTap }: { title: string; text: string; onTap: () => void }) {
  return (
    <CustomOnTap onTap={onTap} style={useStyles().row}>
      <Card>
        <AppText variant="headlineMedium">{title}</AppText>
        <AppText color="inverseSurface">{text}</AppText>
      </Card>
    </CustomOnTap>
  )
}

/**
 * paddingBottom overrides padding for that one side, as the more specific property wins in React
 * Native whatever the order.
 */
const useStyles = themed(() => ({
  above: { gap: Sizes.size16, padding: Sizes.paddingHorizontalPage, paddingBottom: Sizes.size8 },
  row: { width: '100%' },
}))
