import { observer } from 'mobx-react-lite'
import { type ComponentProps, type ReactNode, useEffect, useRef, useState } from 'react'
import { View } from 'react-native'
import { CustomButtonOutline, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { PageBottom } from '@/components/frame/page'
import { UnsureError } from '@/services/repository/unanswered'
import { areValid } from '@/state/form'
import { type Action, isAllowed, runAction } from '@/state/run_action'
import { isOutdated, type Outcome, offer, outcomeOf, printOf, Seen, type Subject } from '@/state/seen'
import { refreshShown } from '@/state/shown'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { BottomBar } from './bottom_bar'

/** What can be done with a record by those in charge of it, such as approving it. */
export type Deed<T> = Pick<Action<unknown>, 'form' | 'permission' | 'confirm' | 'success' | 'failure'> &
  Pick<ComponentProps<typeof CustomButtonPrimary>, 'label' | 'isRed' | 'color'> & {
    isOutlined?: boolean
    /** One of several answers to one question: who has given it is not asked for the others on the same page. */
    isVerdict?: boolean
    /** Whether the state of the record and the role of the person allow it. */
    isOffered: (record: T) => boolean
    /** What of the record it decides on, where that is not the whole: its button stays for the rest. */
    part?: (record: T) => unknown
    /** Off, its button waits for something to be chosen. */
    isReady?: () => boolean
    /** What follows a success in place of loading again what is shown, such as leaving the page. */
    after?: () => unknown
    run?: (record: T, note: string) => Promise<unknown>
    /** In place of `run`: a sheet or a page for the deed. The record is loaded again once it has closed. */
    opens?: (record: T) => unknown
  }

type Props<T> = {
  /** The record as it is shown. It is loaded again after whatever was done with it. */
  data: Subject<T>
  deeds: Deed<T>[]
  /** What a decision changes, where the page can change more of the record. */
  stage?: (record: T) => unknown
}

/** Stands at the bottom of the page while something can be done. */
export const DeedBar = observer(function DeedBar<T>(props: Props<T>) {
  const styles = useStyles()
  const buttons = useDeeds(props)
  const { data } = props
  useEffect(() => offer(data), [data])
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

const idsIn = (record: unknown) => [record].flat().map((one) => (one as { id?: unknown } | null)?.id)

type Own = Outcome & { data: unknown; label: string; isVerdict?: boolean }

function useDeeds<T>({ data, deeds, stage = (record) => record }: Props<T>) {
  const styles = useStyles()
  /** Nothing is done twice while the new state of a record is on its way, also on a page that was opened again. */
  const [done, setDone] = useState(() => (isOutdated(data.value) ? data.value : undefined))
  /** An approval must not count for the next office of the same person, too. */
  const [own, setOwn] = useState<Own[]>([])
  const isBusy = useRef(false)
  /** What was written for a deed that failed, or that was put off. */
  const notes = useRef<Record<string, string>>({})
  const stageOf = (record: unknown) => printOf(record && stage(record as T))
  const isDone = ({ label, isVerdict }: Deed<T>) =>
    own.some(
      (deed) =>
        deed.data === data &&
        (deed.label === label || (deed.isVerdict && isVerdict)) &&
        (deed.isSure || stageOf(deed.record) !== stageOf(data.value)),
    )
  const isOpen = (deed: Deed<T>) =>
    data.value !== undefined && data.value !== done && !isDone(deed) && deed.isOffered(data.value)

  const open = async ({ form = [], permission, opens }: Deed<T>) => {
    if (!areValid([form].flat()) || !isAllowed(permission)) return
    await opens?.(data.value as T)
    if (isOutdated(data.value)) setDone(data.value)
    // Whoever goes on at once does not wait for it: a button that is there answers.
    data.reload()
  }
  const decide = async (deed: Deed<T>) => {
    // What was written about one member is not sent for the next.
    const note = [deed.label, ...idsIn(data.value)].join()
    const run = async (written: string) => {
      notes.current[note] = written
      try {
        await deed.run?.(data.value as T, written)
      } catch (error) {
        // A list starts over: further down it would still hold what may have been decided.
        const shown = data.reload()
        // Who waits for an answer in vain hears of that first: the record would not come any sooner.
        if (!(error instanceof UnsureError)) {
          // Most refusals mean that somebody else has decided, which the list below does not show yet.
          refreshShown()
          await shown
        }
        throw error
      }
      setDone(data.value)
      delete notes.current[note]
      if (deed.after) return
      data.reload()
      // The list that led here shows it, too.
      refreshShown()
    }
    const keep = (written: string) => {
      notes.current[note] = written
    }
    const confirm =
      typeof deed.confirm === 'object'
        ? { ...deed.confirm, written: notes.current[note], onWritten: keep }
        : deed.confirm
    const about = new Seen(data, deed.part)
    return runAction({ ...deed, about, confirm, isOpen: () => isOpen(deed) && deed.isReady?.() !== false, run })
  }
  const take = async (deed: Deed<T>) => {
    if (isBusy.current) return
    isBusy.current = true
    const before = outcomeOf(data)
    await (deed.opens ? open : decide)(deed).finally(() => {
      isBusy.current = false
    })
    const outcome = outcomeOf(data)
    if (outcome && outcome !== before && !deed.part)
      setOwn((known) => [...known, { ...outcome, data, label: deed.label, isVerdict: deed.isVerdict }])
  }

  const offered = deeds.filter(isOpen)
  if (!offered.length) return null
  return (
    <View style={styles.buttons}>
      {offered.map((deed) => {
        const { label, isRed, color, isOutlined, isReady } = deed
        const look = { label, isRed, onPressed: () => take(deed) }
        return (
          <View key={label} style={styles.button}>
            {isOutlined ? (
              <CustomButtonOutline {...look} />
            ) : (
              <CustomButtonPrimary {...look} color={color} enabled={isReady?.()} />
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
