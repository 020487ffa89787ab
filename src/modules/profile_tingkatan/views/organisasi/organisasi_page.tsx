/*
 * Shows a list of commissions in which each row opens in place to show the organisations under it.
 * `OrganisasiController` wraps one repository call in a `PagedList`; the page hands that list to
 * `PagedListView`, which gets a function that turns an item into an `OrganisasiListItem`. Whether
 * a row is open is state of that row alone, so several can be open at once. A tap on a child leads
 * to `/page-organisasi` with its id.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { Page } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { PagedListView } from '@/components/lists/paged_list_view'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { CustomPhotoProfileUrl } from '@/components/widgets/custom_photo_profile_url'
import { PagedList } from '@/state/paged_list'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import type { OrganisasiModel } from '../../models/organisasi_model'
import { OrganisasiRepository } from '../../services/organisasi_repository'

class OrganisasiController {
  /**
   * Has to stay above `listOrganisasi`: field initialisers run from top to bottom, and the next
   * one reads it.
   */
  private readonly repository = new OrganisasiRepository()
  readonly listOrganisasi = new PagedList(this.repository.getListKomisiDolvek)
}

/** The national commissions, and the organisations that belong to each. */
export default function OrganisasiPage() {
  const { listOrganisasi } = useController(OrganisasiController)
  return (
    <Page title="Organisasi">
      <PagedListView
        isDivided
        list={listOrganisasi}
        skeleton={ShimmerLoaderUtils.loadingRowsShimmer()}
        row={(organisasi) => <OrganisasiListItem organisasi={organisasi} />}
      />
    </Page>
  )
}

/**
 * The children come with the commission itself, so opening a row asks the server for nothing. An
 * empty `children` opens to nothing but a turned arrow.
 */
function OrganisasiListItem({ organisasi: { name, children } }: { organisasi: OrganisasiModel }) {
  const styles = useStyles()
  const [isOpen, setOpen] = useState(false)
  return (
    <View>
      <CustomOnTap aria-expanded={isOpen} onTap={() => setOpen(!isOpen)} style={styles.row}>
        <AppText variant="headlineMedium" style={styles.name}>
          {name}
        </AppText>
        <Icon name={isOpen ? 'up' : 'down'} size={Sizes.size20} />
      </CustomOnTap>
      {isOpen &&
        children.map(({ id, name, image_url }) => (
          <CustomOnTap key={id} onTap={() => Nav.to('/page-organisasi', `${id}`)} style={styles.row}>
            <CustomPhotoProfileUrl isOrganisation photoUrl={image_url} size={Sizes.size40} />
            <AppText style={styles.name}>{name}</AppText>
            <Icon name="next" size={Sizes.size20} />
          </CustomOnTap>
        ))}
    </View>
  )
}

/**
 * `name` takes the width that is left, which pushes the icon to the end of the row. Both kinds of
 * row share these styles.
 */
const useStyles = themed(() => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12, minHeight: Sizes.size56 },
  name: { flex: 1 },
}))
