import { observer } from 'mobx-react-lite'
import { type ReactNode, useId } from 'react'
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { CustomPhotoProfileUrl } from '@/components/widgets/custom_photo_profile_url'
import type { Ticks } from '@/state/ticks'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type Row = { id: string | number }
type TickProps = { isTicked: boolean; title: string; text?: string; onTap: () => void; children?: ReactNode }

/** A line with a box at its end, such as a statement to agree with. */
export function Tick({ isTicked, title, text, onTap, children }: TickProps) {
  const styles = useStyles()
  const textId = useId()
  return (
    <CustomOnTap
      role="checkbox"
      aria-checked={isTicked}
      aria-label={title}
      accessibilityHint={text}
      // Browsers know no hints.
      aria-describedby={text && textId}
      onTap={onTap}
      style={styles.row}
    >
      {children}
      <View style={styles.text}>
        <AppText variant="bodyLarge">{title}</AppText>
        {text && (
          <AppText id={textId} color="surface">
            {text}
          </AppText>
        )}
      </View>
      <Icon name={isTicked ? 'ticked' : 'unticked'} color={isTicked ? 'primary' : 'surface'} />
    </CustomOnTap>
  )
}

type RowProps<T> = {
  ticks: Ticks<T & Row>
  row: T & Row
  title: string
  text?: string
  /** A person's photo; "" for one who has none. */
  photo?: string
  /** For a row that cannot be ticked: says why. */
  onRefused?: () => void
  /** Hears that it was ticked, or taken out again. */
  onTicked?: () => void
}

/** One row of a list to choose from. */
export const TickRow = observer(function TickRow<T>({ ticks, row, photo, onRefused, onTicked, ...texts }: RowProps<T>) {
  const isTicked = ticks.has(row)
  const toggle = () => {
    ticks.toggle(row)
    onTicked?.()
  }
  return (
    <Tick {...texts} isTicked={isTicked} onTap={isTicked ? toggle : (onRefused ?? toggle)}>
      {photo !== undefined && <CustomPhotoProfileUrl photoUrl={photo} size={Sizes.size40} />}
    </Tick>
  )
}) as <T>(props: RowProps<T>) => ReactNode

type AllProps<T> = {
  ticks: Ticks<T & Row>
  /** How many rows there are, also on pages that are not loaded. */
  total: number
  label?: string
  text?: string
}

/** Stands above the rows: ticks all of them, and counts those that are ticked. */
export const TickAll = observer(function TickAll<T>({ ticks, total, label = 'Semua', text }: AllProps<T>) {
  const count = ticks.countIn(total)
  const isTicked = total > 0 && count === total
  return (
    <Tick
      title={label}
      text={text ?? `${count} dipilih dari ${total}`}
      isTicked={isTicked}
      onTap={() => total > 0 && ticks.setAll(!isTicked)}
    />
  )
}) as <T>(props: AllProps<T>) => ReactNode

const useStyles = themed(() => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizes.size12,
    minHeight: 44,
    paddingVertical: Sizes.size4,
  },
  text: { flex: 1, gap: Sizes.size2 },
}))
