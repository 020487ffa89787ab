/*
 * A text field with a list of matching people below it. Each change of the text starts a new
 * search, and the list follows that search through loading, error, nothing found and results. A
 * tap on a person closes the list and hands the person to the caller; leaving the field closes it
 * a little later.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { Wheel } from '@/components/loading/wheel'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { CustomPhotoProfileUrl } from '@/components/widgets/custom_photo_profile_url'
import { Remote } from '@/state/remote'
import { useAnnounced } from '@/utils/announced'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { pause } from '@/utils/utility'
import { CustomTextField, type CustomTextFieldProps } from './custom_text_field'

export type Suggestion = {
  id: string | number
  name?: string
  photo_profile?: string
  /** Tells people of one name apart, such as a position. */
  text?: string
}
type Props = CustomTextFieldProps & {
  suggestionsCallback: (text: string) => Promise<Suggestion[]>
  onSelected: (person: Suggestion) => void
  /** Stands there where nobody matches. */
  empty?: string
}

/** A tap on a name leaves the field first. */
const CLOSES_IN = 250

/** A text that may be the name of somebody known: who matches it is offered below. */
export const CustomTextFieldSuggestion = observer(function CustomTextFieldSuggestion({
  suggestionsCallback,
  onSelected,
  empty = 'No Items Found!',
  ...rest
}: Props) {
  const [search, setSearch] = useState<Remote<Suggestion[]>>()
  const type = (text: string) => {
    // Each text has its own Remote, so a slow answer for "an" ends up in one that is no longer
    // shown once "ani" is typed. An empty text has none, which closes the list.
    const found = text ? new Remote(() => suggestionsCallback(text)) : undefined
    found?.start()
    setSearch(found)
  }
  // The text field is not changed here: whoever uses this writes the name into it in onSelected,
  // if it should stand there.
  const select = (person: Suggestion) => {
    setSearch(undefined)
    onSelected(person)
  }
  // The list has to outlive the blur by CLOSES_IN, or it would be gone before the tap on a name
  // arrives. Both handlers stand after the caller's props and take the place of an onChanged or
  // onLeave given there.
  return (
    <View>
      <CustomTextField {...rest} onChanged={type} onLeave={() => pause(CLOSES_IN).then(() => setSearch(undefined))} />
      {search && <Found search={search} empty={empty} onSelected={select} />}
    </View>
  )
})

type FoundProps = Pick<Props, 'onSelected' | 'empty'> & { search: Remote<Suggestion[]> }

const Found = observer(function Found({ search: { value, error }, empty, onSelected }: FoundProps) {
  const styles = useStyles()
  // Says what the list shows: the error, else the names, else the text for no match. While loading
  // there is nothing to say. It stands before the early returns, as hooks must run in the same
  // order each time.
  useAnnounced(error || (value?.map(({ name }) => name).join(', ') ?? '') || (value && empty))
  if (error) return <AppText style={styles.person}>Error: {error}</AppText>
  // No value yet means that the search is still running; an empty list is an answer and is handled
  // next.
  if (!value) return <Wheel aria-label="Memuat" style={styles.person} />
  if (!value.length) return empty && <AppText style={styles.person}>{empty}</AppText>
  return value.map((person) => (
    <CustomOnTap key={person.id} onTap={() => onSelected(person)} style={styles.person}>
      <CustomPhotoProfileUrl photoUrl={person.photo_profile} size={Sizes.size44} />
      <View style={styles.name}>
        <AppText numberOfLines={1} variant="bodyLarge" style={{ fontWeight: '500' }}>
          {person.name}
        </AppText>
        {person.text && (
          <AppText numberOfLines={1} color="inverseSurface">
            {person.text}
          </AppText>
        )}
      </View>
    </CustomOnTap>
  ))
})

const useStyles = themed(() => ({
  person: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizes.size10,
    paddingVertical: Sizes.size6,
    paddingHorizontal: Sizes.size12,
  },
  name: { flex: 1 },
}))
