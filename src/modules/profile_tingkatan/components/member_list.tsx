/*
 * Lists the members of an organisation with a search field and, for two of the types, a menu of
 * periods. One controller holds the list, the keyword and the period, and also works out which
 * options a member's row offers. The header is loaded alongside, because those options depend on
 * the viewer's rights.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { ListSearch } from '@/components/lists/list_search'
import { MemberRow } from '@/components/lists/member_row'
import { PagedListView } from '@/components/lists/paged_list_view'
import { useLoaded } from '@/components/loading/use_loaded'
import { OptionMenu } from '@/components/submenu/option_menu'
import { GugusType } from '@/constants/type/gugus_type'
import { useController } from '@/state/registry'
import { useAnnouncedChange } from '@/utils/announced'
import { openMember } from '@/utils/open_member'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { AndalanController, type Anggota } from '../controllers/andalan_controller'
import { HeaderController } from '../controllers/header_controller'
import type { BodyArg } from '../models/body_arg'
import { MemberLabel } from './member_label'
import { PeriodeMenu } from './periode_menu'

/** The people of an organisation; a unit lists its young members apart. */
export const MemberList = observer(function MemberList({ id, type, isMuda = false }: BodyArg & { isMuda?: boolean }) {
  const { header } = useController(HeaderController, id)
  // `isMuda` goes to the controller, and the rows read it back from there to word their text.
  const c = useController(AndalanController, id, type, isMuda)
  // Tells whether the person may change anything here.
  useLoaded(header)
  return (
    <>
      <ListSearch
        isUnderTabs={type === GugusType.Gudep}
        isInstant
        showSearchButton
        initial={c.listMember.keyword}
        onSubmitted={c.listMember.search}
      />
      {(type === GugusType.Dolvek || type === GugusType.Organisasi) && (
        <PeriodeMenu chosen={c.periode} onChosen={c.choosePeriode} />
      )}
      <PagedListView
        isDivided
        list={c.listMember}
        skeleton={ShimmerLoaderUtils.loadingUserShimmer()}
        row={(member) => <MemberItem c={c} member={member} />}
      />
    </>
  )
})

const MemberItem = observer(function MemberItem({ c, member }: { c: AndalanController; member: Anggota }) {
  // The row opens the member with both ids, whichever of them is filled.
  const { anggotaId, name, photo, jabatan, gol_vantrel, userId, is_active, is_pengurus } = member
  const styles = useStyles()
  // With no options the menu is left out altogether, instead of opening empty.
  const options = c.optionsFor(member)
  const state = is_active ? 'Anggota Aktif' : 'Tidak Aktif'
  // The state is announced together with the name, so that somebody who hears it knows whose state
  // has changed; a dash stands in for a missing name.
  useAnnouncedChange(`${name || '-'}: ${state}`)
  // In the list of young members, a `gol_vantrel` of "A" and a `jabatan` of "B" give "A · B".
  // Elsewhere the same member shows "B", and without a `jabatan` the text falls back to "A". The
  // admin label needs `is_pengurus` to be exactly the number 1, so `true` would not bring it up.
  return (
    <MemberRow
      name={name}
      text={c.isMuda && jabatan ? `${gol_vantrel} · ${jabatan}` : (jabatan ?? gol_vantrel)}
      photo={photo}
      onTap={() => openMember({ userId, anggotaId })}
      end={options.length > 0 && <OptionMenu items={options} />}
    >
      <View style={styles.labels}>
        <MemberLabel text={state} isMuted={!is_active} />
        {is_pengurus === 1 && <MemberLabel text="Admin" />}
      </View>
    </MemberRow>
  )
})

const useStyles = themed(() => ({
  labels: { flexDirection: 'row', gap: Sizes.size6, paddingTop: Sizes.size2 },
}))
