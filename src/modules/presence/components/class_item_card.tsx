/*
 * Draws a class as a card in a list, as a card to manage and as the head of its own page, and
 * opens a sheet with its meetings. Both cards share one frame; the list card and the head share
 * the foot with the schedule button. That foot keeps the current class in an observable box, which
 * the sheet reads. The function behind the button shows the sheet, waits for the id of a meeting,
 * opens that meeting and shows the sheet again afterwards.
 */
import { type IObservableValue, observable } from 'mobx'
import { observer } from 'mobx-react-lite'
import { type ReactNode, useEffect, useState } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { CenteredEmptyList } from '@/components/empty_state/empty_list'
import { Card } from '@/components/frame/card'
import { About } from '@/components/label/about'
import { AppText } from '@/components/label/app_text'
import { IconText } from '@/components/label/icon_text'
import { EditDeleteOption } from '@/components/submenu/edit_delete_option'
import { showCustomBottomSheet } from '@/components/widgets/custom_bottom_sheet'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { session } from '@/controllers/user_controller'
import { RowList } from '@/platform/row_list'
import { DateHelper } from '@/utils/date_helper'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { ClassModel } from '../models/class_model'
import { type Pertemuan, spanIn } from '../models/meet_model'
import { hoursOf } from './meet_facts'

/**
 * The member count is left out because just the managing card prints it; the other cards can do
 * without.
 */
type Kelas = Omit<ClassModel, 'total_anggota'>

type CardProps = {
  /**
   * The frame needs no more than these two, so it takes `Kelas` as well as the full model.
   */
  kelas: Pick<ClassModel, 'id' | 'nama'>
  /** Beside the name. */
  action?: ReactNode
  children: ReactNode
}

function ClassCard({ kelas: { id, nama }, action, children }: CardProps) {
  const styles = useStyles()
  const open = () => Nav.to('/detail-class-page', id)
  // The outer area takes no focus of its own, so that the name and the action inside stay separate
  // controls for keyboards and screen readers. A tap elsewhere on the card still opens the class.
  return (
    <CustomOnTap role="article" accessible={false} tabIndex={-1} onTap={open}>
      <Card>
        <View style={styles.head}>
          <CustomOnTap onTap={open} style={styles.text}>
            <AppText variant="headlineMedium">{nama || '-'}</AppText>
          </CustomOnTap>
          <About value={nama}>{action}</About>
        </View>
        {children}
      </Card>
    </CustomOnTap>
  )
}

function Meetings({ kelas }: { kelas: Kelas }) {
  const styles = useStyles()
  // The sheet may stand open while a meeting is changed.
  const [latest] = useState(() => observable.box(kelas, { deep: false }))
  // The box is made once, with the class of the first render. This step puts each later class into
  // it, and the sheet, which got the box and not the class, draws again. Without it an open sheet
  // would keep showing the old meetings.
  useEffect(() => latest.set(kelas), [latest, kelas])
  return (
    <View style={styles.foot}>
      <AppText style={styles.text}>{kelas.total_pertemuan} Pertemuan</AppText>
      <About value={kelas.nama}>
        <CustomButtonAction label="Lihat Jadwal" icon="calendar" onPressed={() => onShowScheduleClass(latest)} />
      </About>
    </View>
  )
}

/** A class, and the way to its meetings. */
export const ClassItemCard = ({ kelas }: { kelas: Kelas }) => (
  <ClassCard kelas={kelas}>
    <Meetings kelas={kelas} />
  </ClassCard>
)

/** The same at the top of its own page, with the unit to which it belongs. */
export const ClassHead = observer(function ClassHead({ kelas }: { kelas: Kelas }) {
  // The name of the unit comes from the session and not from the class. Reading it inside an
  // observer lets the head follow a change there; without a user the text is empty.
  return (
    <Card>
      <AppText role="heading" variant="headlineLarge">
        {kelas.nama || '-'}
      </AppText>
      <IconText icon="building" text={session().user?.pangkalan ?? ''} />
      <Meetings kelas={kelas} />
    </Card>
  )
})

/** A class, for those who put them together. */
export const ManagedClassCard = ({ kelas, onDelete }: { kelas: ClassModel; onDelete: (kelas: ClassModel) => void }) => (
  <ClassCard
    kelas={kelas}
    action={<EditDeleteOption onEdit={() => Nav.to('/add-class-page', kelas.id)} onDelete={() => onDelete(kelas)} />}
  >
    <View style={useStyles().foot}>
      <IconText icon="person" text={`${kelas.total_anggota} Anggota`} />
    </View>
  </ClassCard>
)

type Latest = IObservableValue<Kelas>

/** The way back from a meeting leads to the sheet again. */
async function onShowScheduleClass(latest: Latest) {
  // The rows get `close` as their tap handler, so the promise yields the id of the meeting that
  // was tapped.
  const id = await showCustomBottomSheet<number>((close) => <Schedule latest={latest} onTap={close} />, {
    title: 'Jadwal Pertemuan',
    isList: true,
  })
  // Without an id there is nothing to open and the round ends; an id of 0 would count as none.
  if (!id) return
  // Has to be taken before the navigation, while the page below the sheet is still the current
  // one.
  const page = Nav.key()
  await Nav.to('/detail-meet-page', id)
  // The sheet comes back just when the current page is the one it was opened from. If the key was
  // "a" before and is "b" now, the person has gone elsewhere and the round ends.
  if (Nav.key() === page) onShowScheduleClass(latest)
}

type ScheduleProps = { latest: Latest; onTap: (id: number) => void }

/**
 * Reads the box in its own render and so has to be an observer, or an open sheet would not notice
 * a changed class.
 */
const Schedule = observer(function Schedule({ latest, onTap }: ScheduleProps) {
  // Goes into the padding of the list, so that the last row can be scrolled clear of the bottom
  // edge of the screen.
  const { bottom } = useSafeAreaInsets()
  const { nama, pertemuan } = latest.get()
  return (
    <>
      <AppText variant="headlineMedium">{nama}</AppText>
      <RowList
        list={latest}
        rows={pertemuan}
        keyOf={({ id }) => `${id}`}
        row={(meet) => <Meeting meet={meet} onTap={onTap} />}
        footer={pertemuan.length ? undefined : <CenteredEmptyList message="Belum ada jadwal pertemuan" />}
        style={{ paddingBottom: bottom + Sizes.size20 }}
      />
    </>
  )
})

function Meeting({ meet, onTap }: Pick<ScheduleProps, 'onTap'> & { meet: Pertemuan }) {
  const styles = useStyles()
  // Where no span can be formed, `start` is undefined and `hoursOf` gives "-"; the empty object
  // keeps the destructuring from throwing.
  const { start } = spanIn(meet) ?? {}
  return (
    <CustomOnTap onTap={() => onTap(meet.id)} style={styles.meeting}>
      <View style={styles.text}>
        <IconText icon="calendar" text={`${DateHelper.weekday(start)}, ${hoursOf(meet)}`} />
      </View>
      <AppText color="inverseSurface">{DateHelper.simpleDate(start)}</AppText>
    </CustomOnTap>
  )
}

/**
 * The minimum of 44 leaves rows and foot high enough to tap, and the negative margin takes back
 * part of the space under the foot.
 */
const useStyles = themed((colors) => ({
  text: { flex: 1 },
  head: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    marginBottom: -Sizes.size8,
    borderTopWidth: 1,
    borderColor: colors.surfaceTint,
  },
  meeting: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size8, minHeight: 44 },
}))
