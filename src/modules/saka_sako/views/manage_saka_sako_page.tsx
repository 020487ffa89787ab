/*
 * Lists the units that a manager looks after and leads to adding, changing and deleting them. The
 * search box and the basis dropdown both work on the controller's one list. Adding and changing
 * open the same form address, without and with an id, while deleting goes through the controller,
 * which asks first.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { FloatingButton } from '@/components/buttons/floating_button'
import { SowcaseWidgetFunc } from '@/components/coachmark/sowcase_widget_func'
import { CustomDropdownFilter } from '@/components/forms/custom_dropdown_option'
import { CustomSearch } from '@/components/forms/custom_search'
import { Page } from '@/components/frame/page'
import { PagedListView } from '@/components/lists/paged_list_view'
import { BodyItem } from '@/components/lists/profile_item'
import { EditDeleteOption } from '@/components/submenu/edit_delete_option'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { Sizes } from '@/utils/sizes'
import { ManagersOnly } from '../components/managers_only'
import { basisOptions, ManageSakaSakoController } from '../controllers/manage_saka_sako_controller'
import type { SakaSakoModel } from '../models/saka_sako_model'

/**
 * Used for the gate and for the page behind it, so both show the same title.
 */
const TITLE = 'SAKA / SAKO'

export default function ManageSakaSakoPage() {
  return <ManagersOnly title={TITLE}>{() => <ManageSakaSako />}</ManagersOnly>
}

/**
 * An observer, since `basis` and the first row are read during render: the dropdown has to follow
 * a choice, and the coachmark has to follow the row that comes first.
 */
const ManageSakaSako = observer(function ManageSakaSako() {
  const c = useController(ManageSakaSakoController)
  const { list, basis } = c
  // The dropdown counts as filtered once the chosen option has a code. In the list just the first
  // row carries the coachmark key; it is found by identity with `list.rows[0]`, so the key occurs
  // once however many rows there are.
  return (
    <Page
      title={TITLE}
      floating={
        <SowcaseWidgetFunc targetKey="saka-sako/tambah">
          <FloatingButton label="Tambah" icon="plus" onPressed={() => Nav.to('/add-saka-sako-page')} />
        </SowcaseWidgetFunc>
      }
    >
      <SowcaseWidgetFunc
        targetKey="saka-sako/kelola-cari"
        style={{ flexDirection: 'row', paddingHorizontal: Sizes.paddingHorizontalPage }}
      >
        <CustomSearch
          onSubmitted={list.search}
          suffix={(finish) => (
            <CustomDropdownFilter
              label="Saring"
              items={basisOptions}
              value={basis}
              onChanged={(chosen) => {
                // Comes from the search box and runs first, so its work is started before `choose`
                // renews the list.
                finish()
                c.choose(chosen)
              }}
              isFiltered={!!basis?.code}
            />
          )}
        />
      </SowcaseWidgetFunc>
      <PagedListView
        list={list}
        isDivided
        skeleton={ShimmerLoaderUtils.loadingProfileTingkatanShimmer()}
        empty="Belum ada data"
        row={(item) => (
          <SowcaseWidgetFunc targetKey={item === list.rows[0] ? 'saka-sako/kelola-data' : undefined}>
            <ManageSakaSakoCard item={item} c={c} />
          </SowcaseWidgetFunc>
        )}
      />
    </Page>
  )
})

/**
 * Two ids are in use and must not be swapped. A tap opens the unit's page with `sekolah_id` as
 * text, while the edit form takes the unit's own `id` as a number, the same one that the
 * controller deletes by.
 */
const ManageSakaSakoCard = ({ item, c }: { item: SakaSakoModel; c: ManageSakaSakoController }) => (
  <BodyItem
    name={item.name}
    rows={[
      ['Tingkatan', item.tingkatan],
      ['SAKA / SAKO', item.basis.toUpperCase()],
    ]}
    onTap={() => Nav.to('/page-saka-sako', `${item.sekolah_id}`)}
    end={
      <View>
        <EditDeleteOption
          onEdit={() => Nav.to('/add-saka-sako-page', item.id)}
          onDelete={() => c.onDeleteSakaSako(item)}
        />
      </View>
    }
  />
)
