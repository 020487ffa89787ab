import { observer } from 'mobx-react-lite'
import { type ReactElement, useEffect, useRef, useState } from 'react'
import { FlatList, View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { FailedNotice } from '@/components/loading/failed_notice'
import { Wheel } from '@/components/loading/wheel'
import { Icon } from '@/components/media/icon'
import { isByKey } from '@/platform/focus'
import { LISTBOX } from '@/platform/roles'
import { without } from '@/state/list_pages'
import { Remote } from '@/state/remote'
import { useAnnounced } from '@/utils/announced'
import { asSearched } from '@/utils/input_formatters'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { AppInput } from './app_input'
import { MenuRow } from './menu_row'
import { openPopup } from './popup'

export type Choice = { id: string | number; name?: string }
/** The choices, or the answer of the back end that brings them. */
export type Choices<T> = T[] | Remote<T[]>
type Source<T> = Pick<Remote<T[]>, 'value' | 'error' | 'reload'>

const MANY = 10

/** Asks for choices that are not here yet, as soon as their field is shown. */
export function useChoices<T>(choices: Choices<T>): Source<T> {
  useEffect(() => {
    if (choices instanceof Remote) choices.start()
  }, [choices])
  return choices instanceof Remote ? choices : { value: choices, error: '', reload: async () => {} }
}

type Props<T> = {
  /** The name of the field, for those who cannot see it beside the list. */
  label: string
  source: Source<T>
  isChosen: (item: T) => boolean
  onChoose: (item: T) => void
  /** Each choice has a box to tick. */
  isMultiple?: boolean
  /** Finds other choices. Without it, the search box leaves out those that do not match. */
  onSearch?: (keyword: string) => void
  empty?: string
}

export const ChoiceMenu = observer(function ChoiceMenu<T extends Choice>({
  label,
  source,
  onSearch,
  empty = 'Tidak ada data',
  ...row
}: Props<T>) {
  const styles = useStyles()
  const [keyword, setKeyword] = useState('')
  const { value: all, error, reload } = source
  const wanted = asSearched(keyword)
  const matching = onSearch ? all : all?.filter(({ name = '' }) => asSearched(name).includes(wanted))
  const search = (text: string) => {
    setKeyword(text)
    onSearch?.(text)
  }
  return (
    <>
      {(onSearch || row.isMultiple || (all && all.length > MANY)) && (
        <View style={styles.search}>
          <Icon name="search" size={Sizes.size20} color="surface" />
          <AppInput
            role="searchbox"
            aria-label="Pencarian"
            hint="Pencarian..."
            autoFocus={isByKey()}
            value={keyword}
            onChangeText={search}
          />
        </View>
      )}
      {error ? (
        <View style={styles.failure}>
          <FailedNotice isCompact error={error} onRetry={reload} />
        </View>
      ) : matching ? (
        <ChoiceList
          key={keyword}
          label={label}
          items={matching}
          chosenAt={keyword ? 0 : matching.findIndex(row.isChosen)}
          empty={empty}
          {...row}
        />
      ) : (
        <Wheel aria-label="Memuat" style={styles.spinner} />
      )}
    </>
  )
}) as <T extends Choice>(props: Props<T>) => ReactElement

/** Opens the choices under a field's view and answers the one that was taken. */
export const openChoiceMenu = <T extends Choice>(view: View | null, menu: Omit<Props<T>, 'onChoose'>) =>
  openPopup<T>(view, (close) => <ChoiceMenu {...menu} onChoose={close} />, true)

type RowProps<T> = Pick<Props<T>, 'isChosen' | 'onChoose' | 'isMultiple'> & { item: T }
type ListProps<T> = Omit<RowProps<T>, 'item'> & {
  label: string
  items: T[]
  /** Where the chosen one stands, which is to be seen first. */
  chosenAt: number
  empty: string
}

/** A list draws all rows above those that are seen first: with more than these, a phone would need seconds. */
const FAR = 600

/** The list's own `initialScrollIndex` would leave the rows above out of reach. */
function ChoiceList<T extends Choice>({ label, items, chosenAt, empty, ...row }: ListProps<T>) {
  const styles = useStyles()
  const list = useRef<FlatList<T>>(null)
  const [onTop] = useState(chosenAt < FAR ? undefined : items[chosenAt])
  const [first] = useState(onTop ? 0 : Math.max(0, chosenAt - 2))
  const isPlaced = useRef(false)
  const drawn = first + 10
  const place = (_: number, height: number) => {
    if (isPlaced.current || !first) return
    isPlaced.current = true
    const rowHeight = height / Math.min(items.length, drawn)
    list.current?.scrollToOffset({ offset: first * rowHeight, animated: false })
  }
  return (
    <FlatList
      ref={list}
      role={LISTBOX}
      aria-label={label}
      data={onTop ? [onTop, ...without([onTop], items)] : items}
      keyExtractor={({ id }) => `${id}`}
      renderItem={({ item }) => <ChoiceRow item={item} {...row} />}
      initialNumToRender={drawn}
      windowSize={5}
      onContentSizeChange={place}
      keyboardShouldPersistTaps="handled"
      ListEmptyComponent={<Nothing text={empty} />}
      style={styles.list}
    />
  )
}

function Nothing({ text }: { text: string }) {
  useAnnounced(text)
  return <AppText style={useStyles().notice}>{text}</AppText>
}

const ChoiceRow = observer(function ChoiceRow<T extends Choice>({ item, isChosen, onChoose, isMultiple }: RowProps<T>) {
  return (
    <MenuRow
      role="option"
      text={item.name}
      isCurrent={isChosen(item)}
      isMultiple={isMultiple}
      onTap={() => onChoose(item)}
    />
  )
}) as <T extends Choice>(props: RowProps<T>) => ReactElement

const useStyles = themed((colors) => ({
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizes.size12,
    paddingHorizontal: Sizes.size16,
    borderBottomWidth: 1,
    borderColor: colors.surfaceTint,
  },
  list: { flexGrow: 0, flexShrink: 1 },
  failure: { paddingHorizontal: Sizes.size16 },
  spinner: { padding: Sizes.size24 },
  notice: { textAlign: 'center', padding: Sizes.size24 },
}))
