import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { ActivityIndicator, View } from 'react-native'
import { AppText } from '@/components/app_text'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { CustomPhotoProfileUrl } from '@/components/widgets/custom_photo_profile_url'
import type { NameIdModel } from '@/models/name_id_model'
import { Remote } from '@/utils/remote'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { CustomTextField, type CustomTextFieldProps } from './custom_text_field'

type Props = CustomTextFieldProps & {
  suggestionsCallback: (text: string) => Promise<NameIdModel[]>
  onSelected: (person: NameIdModel) => void
}

/** A text that may be the name of somebody known: who matches it is offered below. */
export const CustomTextFieldSuggestion = observer(function CustomTextFieldSuggestion({
  suggestionsCallback,
  onSelected,
  ...rest
}: Props) {
  const [search, setSearch] = useState<Remote<NameIdModel[]>>()
  const type = (text: string) => {
    const found = text ? new Remote(() => suggestionsCallback(text)) : undefined
    found?.start()
    setSearch(found)
  }
  const select = (person: NameIdModel) => {
    setSearch(undefined)
    onSelected(person)
  }
  return (
    <View>
      <CustomTextField {...rest} onChanged={type} />
      {search && <Found search={search} onSelected={select} />}
    </View>
  )
})

type FoundProps = Pick<Props, 'onSelected'> & { search: Remote<NameIdModel[]> }

const Found = observer(function Found({ search: { value, error }, onSelected }: FoundProps) {
  const styles = useStyles()
  if (error) return <AppText style={styles.person}>Error: {error}</AppText>
  if (!value) return <ActivityIndicator aria-label="Memuat" style={styles.person} />
  if (!value.length) return <AppText style={styles.person}>No Items Found!</AppText>
  return value.map((person) => (
    <CustomOnTap key={person.id} onTap={() => onSelected(person)} style={styles.person}>
      <CustomPhotoProfileUrl photoUrl={person.photo_profile} size={Sizes.size44} />
      <AppText numberOfLines={1} variant="bodyLarge" style={styles.name}>
        {person.name}
      </AppText>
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
  name: { flex: 1, fontWeight: '500' },
}))
