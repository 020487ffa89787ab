import { observer } from 'mobx-react-lite'
import { type ComponentProps, type ReactNode, useRef, useState } from 'react'
import { View } from 'react-native'
import { CustomButtonOutline, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { PageBottom } from '@/components/frame/page'
import { areValid } from '@/state/form'
import { useNotes } from '@/state/notes'
import { type Action, isAllowed, runAction } from '@/state/run_action'
import { mayBeDecided, Seen, type Subject } from '@/state/seen'
import { isHeld } from '@/utils/place'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { BottomBar } from './bottom_bar'

/** What can be done with a record by those in charge of it, such as approving it. */
export type Deed<T> = Pick<Action<unknown>, 'form' | 'permission' | 'confirm' | 'success' | 'failure'> &
  Pick<ComponentProps<typeof CustomButtonPrimary>, 'label' | 'isRed' | 'color'> & {
    isOutlined?: boolean
    /** Whether the state of the record and the role of the person allow it. */
    isOffered: (record: T) => boolean
    /** What it rests on, where that is less than the whole. Nothing: what others do stops it not, and `run` sends what is left. */
    part?: (record: T) => unknown
    /** The page has more of its kind: whoever decides on thirty does not wait after each. */
    isOneOfMany?: boolean
    /** Off, its button waits for something to be chosen. */
    isReady?: () => boolean
    /** What follows a success, such as leaving the page. */
    after?: () => unknown
    /** `now`: the record of right before it is sent. */
    run?: (shown: T, note: string, now: T) => Promise<unknown>
    /** In place of `run`: a sheet or a page for the deed. */
    opens?: (record: T) => unknown
  }

type Props<T> = {
  /** The record as it is shown. It is loaded again after whatever was done with it. */
  data: Subject<T>
  deeds: Deed<T>[]
}

/** Stands at the bottom of the page while something can be done. */
export const DeedBar = observer(function DeedBar<T>(props: Props<T>) {
  const styles = useStyles()
  const buttons = useDeeds(props)
  return (
    buttons && (
      <PageBottom>
        <BottomBar style={styles.bar}>{buttons}</BottomBar>
      </PageBottom>
    )
  )
}) as <T>(props: Props<T>) => ReactNode

/** The same within a row of a list. */
export const DeedButtons = observer(function DeedButtons<T>(props: Props<T>) {
  return useDeeds(props)
}) as <T>(props: Props<T>) => ReactNode

function useDeeds<T>({ data, deeds }: Props<T>) {
  const styles = useStyles()
  const isBusy = useRef(false)
  /** The record on which something was just done: its buttons come back with what has become of it. */
  const [done, setDone] = useState<{ value?: T }>({})
  const notes = useNotes()

  const open = async ({ form = [], permission, opens }: Deed<T>) => {
    if (areValid([form].flat()) && isAllowed(permission)) await opens?.(data.value as T)
  }
  const decide = (deed: Deed<T>) => {
    const shown = data.value as T
    const note = notes.on(deed.label, shown)
    const confirm =
      typeof deed.confirm === 'object' ? { ...deed.confirm, written: note.text, onWritten: note.keep } : deed.confirm
    const run = async (written: string) => {
      const { value } = data
      await deed.run?.(shown, written, value as T)
      note.drop()
      // Of what was ticked nothing is left to decide: the next ticks need not wait.
      if (deed.isOffered(shown) && deed.isReady?.() !== false) setDone({ value })
    }
    return runAction({ ...deed, about: new Seen(data, deed.part), confirm, run })
  }
  const take = async (deed: Deed<T>) => {
    if (isBusy.current) return void isHeld()
    isBusy.current = true
    await (deed.opens ? open : decide)(deed).finally(() => {
      isBusy.current = false
    })
    // Also what became of a lost answer decides on what is offered.
    setDone((done) => ({ ...done }))
  }

  const { value } = data
  const isDue = ({ part, isOffered }: Deed<T>) => isOffered(value as T) && !mayBeDecided(data, part)
  const offered = value === undefined || value === done.value ? [] : deeds.filter(isDue)
  if (!offered.length) return null
  return (
    <View style={styles.buttons}>
      {offered.map((deed) => {
        const { label, isRed, color, isOutlined, isOneOfMany, isReady } = deed
        // What shows the person's last change is on its way: buttons that went and came would move the page.
        const isWaiting = !isOneOfMany && !!data.isComing
        const look = { label, isRed, onPressed: () => take(deed) }
        return (
          <View key={label} style={styles.button}>
            {isOutlined && !isWaiting ? (
              <CustomButtonOutline {...look} />
            ) : (
              <CustomButtonPrimary {...look} color={color} enabled={!isWaiting && isReady?.() !== false} />
            )}
          </View>
        )
      })}
    </View>
  )
}

const useStyles = themed(() => ({
  bar: { paddingVertical: Sizes.size16, paddingHorizontal: Sizes.paddingHorizontalPage },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: Sizes.size16 },
  // Two side by side; a third one has a row of its own.
  button: { flexGrow: 1, flexBasis: '40%' },
}))
