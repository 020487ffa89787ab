/*
 * Lists the board of an organisation, with ways to add, edit and delete its members. The
 * controller holds the list and the chosen period; the page passes both on and sends adding and
 * editing to the same form page. Being an observer, it renders again when the period changes, so
 * the menu and the next visit to the form get the new one.
 */
import { observer } from 'mobx-react-lite'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { Page } from '@/components/frame/page'
import { PagedListView } from '@/components/lists/paged_list_view'
import { GugusType } from '@/constants/type/gugus_type'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { ManagementItem } from '../../components/management_item'
import { PeriodeMenu } from '../../components/periode_menu'
import { PermissionAccessKwartir } from '../../components/permission_access_kwartir'
import { UserManagementController } from '../../controllers/user_management_controller'
import type { BodyArg } from '../../models/body_arg'
import type { SusunanPengurus } from '../../models/susunan_pengurus'

/** The board of an organisation. */
export default observer(function UserManagementPage({ arg, title }: { arg: BodyArg; title: string }) {
  const { id, type } = arg
  const c = useController(UserManagementController, id)
  // The menu of periods appears for two kinds only; for the others the page offers no way to
  // change `periode`.
  const { periode, listSusunanPengurus, choosePeriode, deleteSusunanPengurus } = c
  // Called without an argument, it opens the form for a new member. The button therefore wraps it
  // in a function of its own: handed over directly, it could take whatever the press passes along
  // for `oldData`.
  const edit = (oldData?: SusunanPengurus) => Nav.to('/form-management-page', { ...arg, periode, oldData })
  return (
    <Page
      title={title}
      action={
        <PermissionAccessKwartir accessName="post-gudep-susunan-pengurus-byid" idSekolah={id} type={type}>
          <CustomButtonAction label="Tambah" icon="plus" onPressed={() => edit()} />
        </PermissionAccessKwartir>
      }
    >
      {(type === GugusType.Dolvek || type === GugusType.Organisasi) && (
        <PeriodeMenu chosen={periode} onChosen={choosePeriode} />
      )}
      <PagedListView
        isDivided
        list={listSusunanPengurus}
        empty={`${title} Kosong`}
        skeleton={ShimmerLoaderUtils.loadingUserShimmer()}
        row={(pengurus) => (
          <ManagementItem
            body={arg}
            pengurus={pengurus}
            onEdit={() => edit(pengurus)}
            onDelete={() => deleteSusunanPengurus(pengurus)}
          />
        )}
      />
    </Page>
  )
})
