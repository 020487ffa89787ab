/*
 * Lets somebody tick positions and save them, out of groups or out of a flat list. Both pickers
 * share `PickerFrame`, which handles loading, the empty message and the save button, and differ in
 * how they draw the rows. The choice is kept in the caller's `ticks`, so `onSave` needs no
 * argument.
 */
import { observer } from 'mobx-react-lite'
import { type ReactNode, useState } from 'react'
import { View } from 'react-native'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CenteredEmptyList } from '@/components/empty_state/empty_list'
import { TickRow } from '@/components/forms/tick_row'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import type { Remote } from '@/state/remote'
import type { Ticks } from '@/state/ticks'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { DitujukanModel, Tujuan } from '../models/letter_parts'

/**
 * The `id` is all that a tick needs, so one type of `Ticks` serves the positions in a group as
 * well as the targets.
 */
type Position = Pick<Tujuan, 'id'>
type Props<R> = {
  title: string
  /**
   * `R` is a whole group in `PositionPicker` and a single target in `TargetPicker`.
   */
  offered: Remote<R[]>
  ticks: Ticks<Position>
  onSave: () => unknown
}
type FrameProps<R> = Props<R> & { children: (offered: R[]) => ReactNode }

/**
 * The save button waits for `offered.value`. An empty array counts as a value, so the button also
 * stands below the message that there is no data. The cast at the end brings back the type
 * parameter, which `observer` doesn't keep.
 */
const PickerFrame = observer(function PickerFrame<R>({ title, offered, onSave, children }: FrameProps<R>) {
  return (
    <Page title={title} footer={offered.value && <CustomButtonPrimary label="Simpan" onPressed={onSave} />}>
      <PageBody>
        <RemoteView data={offered}>
          {(rows) => (rows.length ? children(rows) : <CenteredEmptyList message="Tidak ada data" />)}
        </RemoteView>
      </PageBody>
    </Page>
  )
}) as <R>(props: FrameProps<R>) => ReactNode

/** Chooses positions, which stand in groups that open. */
export const PositionPicker = (props: Props<DitujukanModel>) => (
  <PickerFrame {...props}>
    {(groups) =>
      groups.map((group, index) => <Group key={group.id_group ?? index} group={group} ticks={props.ticks} />)
    }
  </PickerFrame>
)

/** Chooses among the targets of a disposition. */
export const TargetPicker = (props: Props<Tujuan>) => (
  <PickerFrame {...props}>
    {(targets) => (
      <View>
        {targets.map((target) => (
          <TickRow key={target.id} ticks={props.ticks} row={target} title={target.name} />
        ))}
      </View>
    )}
  </PickerFrame>
)

function Group({ group, ticks }: { group: DitujukanModel; ticks: Ticks<Position> }) {
  const styles = useStyles()
  // Each group starts closed and opens independently of the others. Closing it removes its rows
  // but not their ticks, which live outside in `ticks`.
  const [isOpen, setOpen] = useState(false)
  return (
    <View>
      <CustomOnTap aria-expanded={isOpen} onTap={() => setOpen(!isOpen)} style={styles.heading}>
        <AppText variant="headlineMedium" color={isOpen ? 'primary' : undefined} style={styles.title}>
          {group.nama_group || '-'}
        </AppText>
        <Icon name={isOpen ? 'up' : 'down'} size={Sizes.size18} color="surface" />
      </CustomOnTap>
      {isOpen &&
        group.ditujukan.map((position) => (
          <TickRow key={position.id} ticks={ticks} row={position} title={position.nama} />
        ))}
    </View>
  )
}

/**
 * The title takes the free width, which puts the arrow at the end.
 */
const useStyles = themed(() => ({
  heading: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12, minHeight: 44 },
  title: { flex: 1 },
}))
