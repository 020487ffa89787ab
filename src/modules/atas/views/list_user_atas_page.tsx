import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CustomDropdownOption } from '@/components/forms/custom_dropdown_option'
import { CustomSearch } from '@/components/forms/custom_search'
import { Page } from '@/components/frame/page'
import { PagedListView } from '@/components/lists/paged_list_view'
import { Icon } from '@/components/media/icon'
import { PageFor } from '@/components/pages/page_for'
import { AtasType } from '@/constants/enum'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { listStatusOption } from '../constants/atas_constant'
import { AtasApprovalController, mayApplyForOthers, mayReview } from '../controllers/atas_approval_controller'
import { ItemUserAtas } from '../widgets/item_user_atas'

const TITLE = 'DEZE'

export default function ListUserAtasPage() {
  return (
    <PageFor title={TITLE} isOpen={mayReview}>
      {() => <Applications />}
    </PageFor>
  )
}

const Applications = observer(function Applications() {
  const styles = useStyles()
  const { listUserAtas, status, filter } = useController(AtasApprovalController)
  const apply = () => Nav.to('/agreement-atas', AtasType.ADMIN)
  const isFiltered = status?.code !== 'semua'
  return (
    <Page
      title={TITLE}
      footer={mayApplyForOthers() && <CustomButtonPrimary label="Ajukan Anggota" onPressed={apply} />}
    >
      <View style={styles.search}>
        <CustomSearch
          showSearchButton
          initial={listUserAtas.keyword}
          onSubmitted={listUserAtas.search}
          suffix={(finish) => (
            <CustomDropdownOption
              items={listStatusOption}
              value={status}
              onChanged={(chosen) => {
                finish()
                filter(chosen)
              }}
              label={isFiltered ? `Saring, ${status?.text}` : 'Saring'}
              trigger={<Icon name="filter" size={Sizes.size20} color={isFiltered ? 'primary' : undefined} />}
              style={styles.filter}
            />
          )}
        />
      </View>
      <PagedListView
        list={listUserAtas}
        isDivided
        skeleton={ShimmerLoaderUtils.loadingUserShimmer()}
        empty="Tidak Ada Data"
        row={(item) => <ItemUserAtas item={item} />}
      />
    </Page>
  )
})

const useStyles = themed((colors) => ({
  search: { flexDirection: 'row', paddingHorizontal: Sizes.paddingHorizontalPage },
  filter: {
    padding: Sizes.size8,
    marginRight: -Sizes.size8,
    borderRadius: Sizes.radiusSmall,
    backgroundColor: colors.background,
  },
}))
