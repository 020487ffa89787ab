import { type ReactNode, useContext, useEffect, useRef, useState } from 'react'
import { View } from 'react-native'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { isByKey } from '@/platform/focus'
import { ScrollHostContext } from '@/platform/scroll_area'
import { withoutEmoji } from '@/utils/input_formatters'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { AppInput } from './app_input'

const PAUSE = 500

type Props = {
  hint?: string
  /** What was searched for before the field was there. */
  initial?: string
  /** Hears the search key, the "Cari" button and that the text was emptied. */
  onSubmitted: (text: string) => void
  /** Searches while the person types, too, after a pause. */
  isInstant?: boolean
  /** The length of that pause in milliseconds. */
  pause?: number
  /** Another page shows what was found: only a finished text counts, and the field starts anew. */
  opensResults?: boolean
  showSearchButton?: boolean
  /** Adds a filter button. */
  onFilter?: () => void
  /** Marks the filter button: the list does not show everything. */
  isFiltered?: boolean
  /** Stands at the end of the field, in place of the filter button. `finish` sends a text that was only typed. */
  suffix?: (finish: () => void) => ReactNode
  autoFocus?: boolean
}

export function CustomSearch({
  hint = 'Cari di sini...',
  initial = '',
  onSubmitted,
  isInstant,
  pause = PAUSE,
  opensResults,
  showSearchButton,
  onFilter,
  isFiltered = false,
  suffix,
  autoFocus,
}: Props) {
  const styles = useStyles()
  const host = useContext(ScrollHostContext)
  const field = useRef<View>(null)
  const [text, setText] = useState(initial)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  /** What was searched for last. */
  const sent = useRef(initial)
  useEffect(() => () => clearTimeout(timer.current), [])

  const search = (wanted = text) => {
    clearTimeout(timer.current)
    // Keyboards put a blank behind a word that they complete.
    sent.current = wanted.trim()
    onSubmitted(sent.current)
    if (opensResults) setText('')
  }
  const change = (typed: string) => {
    const wanted = withoutEmoji(typed)
    setText(wanted)
    if (opensResults) return
    clearTimeout(timer.current)
    if (!wanted) search('')
    else if (isInstant) timer.current = setTimeout(search, pause, wanted)
  }
  /** A filter narrows what the field says, also where the text was not sent. */
  const finish = () => {
    if (!opensResults && text.trim() !== sent.current) search()
  }
  const tellHost = (search: View | null) => {
    if (host) host.search = search
  }
  const openFilter = () => {
    finish()
    onFilter?.()
  }
  return (
    <View style={styles.row}>
      <View ref={field} style={styles.field}>
        <Icon name="search" size={Sizes.size20} />
        <AppInput
          role="searchbox"
          aria-label="Cari"
          hint={hint}
          enterKeyHint="search"
          // Whoever uses keys goes on from here; on a phone, its keyboard makes room for what is found.
          submitBehavior={isByKey() ? 'submit' : 'blurAndSubmit'}
          autoFocus={autoFocus}
          value={text}
          onChangeText={change}
          onSubmitEditing={() => search()}
          onFocus={() => tellHost(field.current)}
          onBlur={() => tellHost(null)}
        />
        {suffix?.(finish) ??
          (onFilter && (
            <CustomOnTap
              aria-label={isFiltered ? 'Saring, aktif' : 'Saring'}
              onTap={openFilter}
              hitSlop={8}
              style={styles.filter}
            >
              <Icon name="filter" size={Sizes.size20} color={isFiltered ? 'primary' : undefined} />
              {isFiltered && <View style={styles.filtered} />}
            </CustomOnTap>
          ))}
      </View>
      {showSearchButton && <CustomButtonPrimary label="Cari" width="auto" onPressed={() => search()} />}
    </View>
  )
}

const useStyles = themed((colors) => ({
  // The button is as high as the field.
  row: { flexGrow: 1, flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'stretch', gap: Sizes.size12 },
  field: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: Sizes.leastField,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizes.size12,
    minHeight: 52,
    paddingHorizontal: Sizes.size16,
    borderRadius: Sizes.radiusLarge,
    backgroundColor: colors.surfaceTint,
  },
  filtered: {
    position: 'absolute',
    top: 4,
    right: 4,
    width: 10,
    height: 10,
    borderRadius: 5,
    borderWidth: 2,
    borderColor: colors.background,
    backgroundColor: colors.primary,
  },
  filter: {
    padding: Sizes.size8,
    marginRight: -Sizes.size8,
    borderRadius: Sizes.radiusSmall,
    backgroundColor: colors.background,
  },
}))
