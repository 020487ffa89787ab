/*
 * A choice field whose menu is filled by a search for the typed keyword. Each tap builds its own
 * source and keyword, so a menu starts with the empty keyword, which is loaded without a pause.
 * The chosen item goes into the field.
 */
import { observer } from 'mobx-react-lite'
import type { ReactElement } from 'react'
import { Remote } from '@/state/remote'
import { withoutEmoji } from '@/utils/input_formatters'
import { pause } from '@/utils/utility'
import { type Choice, openChoiceMenu } from './choice_menu'
import { PickerField, type PickerFieldProps } from './picker_field'

type Props<T> = PickerFieldProps<T | undefined> & { loadItems: (keyword: string) => Promise<T[]> }

/** Nobody waits for what is found for the first letters. */
const PAUSE = 500

/** One of more than a phone should load: the back end finds them while the person types. */
export const CustomDropdownSimpleAsync = observer(function CustomDropdownSimpleAsync<T extends Choice>({
  loadItems,
  ...rest
}: Props<T>) {
  const { field } = rest
  const choose = async (view: Parameters<typeof openChoiceMenu>[0]) => {
    let wanted = ''
    const source = new Remote(async () => {
      // The keyword is kept before the pause and compared after it. If "a" becomes "an" within 500
      // ms, the run for "a" ends with an empty list and never calls loadItems; only the run for
      // "an" does.
      const keyword = wanted
      if (keyword) await pause(PAUSE)
      return keyword === wanted ? loadItems(keyword) : []
    })
    const onSearch = (text: string) => {
      const keyword = withoutEmoji(text).trim()
      // A blank typed after the same word changes nothing, so it starts no new search.
      if (keyword === wanted) return
      wanted = keyword
      source.value = undefined
      source.reload()
    }
    source.start()
    const isChosen = ({ id }: T) => id === field.value?.id
    const chosen = await openChoiceMenu(view, {
      label: field.label,
      source,
      onSearch,
      isChosen,
      empty: 'No data found',
    })
    if (chosen) field.set(chosen)
  }
  return <PickerField {...rest} icon="down" text={field.value?.name} onTap={choose} />
}) as <T extends Choice>(props: Props<T>) => ReactElement
