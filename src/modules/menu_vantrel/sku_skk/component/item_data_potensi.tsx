/*
 * Draws one member in a list as a row with name, NTA and level, which opens that member's page of
 * requirements when tapped.
 */
import { observer } from 'mobx-react-lite'
import { AppText } from '@/components/label/app_text'
import { MemberRow } from '@/components/lists/member_row'
import { Nav } from '@/utils/navigation'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import type { UserSkuListModel } from '../models/user_sku_list_model'

export const ItemDataPotensi = observer(function ItemDataPotensi({ item }: { item: UserSkuListModel }) {
  const { id, nama, nta_primer, profilePic, gol_vantrel } = item
  // The route takes its argument as text, hence the template around the numeric id. The navigation
  // is handed over as a callback, to go with the permission it needs.
  const open = () => PermissionsMenuUtils.definePermissions('get-items-sku', () => Nav.to('/skk-sku-page', `${id}`))
  return (
    <MemberRow name={nama} text={nta_primer} photo={profilePic} onTap={open}>
      <AppText color="surface" numberOfLines={1}>
        {gol_vantrel?.name}
      </AppText>
      <AppText variant="headlineMedium" color="primary">
        Lihat Detail
      </AppText>
    </MemberRow>
  )
})
