/*
 * Puts a search field on the explore page with a filter button at its end. Both work on the shared
 * explore controller: the button sets the kind, and submitting the field calls search.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomDropdownOption } from '@/components/forms/custom_dropdown_option'
import { CustomSearch } from '@/components/forms/custom_search'
import { Icon } from '@/components/media/icon'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { explore } from '../controllers/explore_controller'

/** Searches in the kind of things that is chosen at its end. */
export const CustomSearchExplore = observer(function CustomSearchExplore() {
  const styles = useStyles()
  // searchType is read here, not inside suffix, so that this observer follows a change of kind.
  // The two functions are taken off their object and must work without it.
  const { search, searchType, searchOptions, chooseSearchType } = explore()
  return (
    <CustomSearch
      opensResults
      onSubmitted={search}
      suffix={() => (
        <CustomDropdownOption
          label={`Cari di ${searchType.text}`}
          items={searchOptions}
          value={searchType}
          onChanged={chooseSearchType}
          trigger={
            <View style={styles.trigger}>
              <View style={styles.box}>
                <Icon name="filter" size={Sizes.size20} />
              </View>
            </View>
          }
        />
      )}
    />
  )
})

/**
 * The pressable square of 44 surrounds a smaller visible box; the negative margin shifts it
 * towards the edge.
 */
const useStyles = themed((colors) => ({
  trigger: { width: 44, height: 44, marginRight: -Sizes.size12, alignItems: 'center', justifyContent: 'center' },
  box: { padding: Sizes.size8, borderRadius: Sizes.radiusSmall, backgroundColor: colors.background },
}))
