/*
 * Builds the profile of an organisation out of sections, for which a table says who has them. The
 * page walks through `sections`, asks `isShown` about each and gives those that pass the same two
 * props. A section that is left out is never mounted, so its component does not run at all.
 */
import { type ComponentType, useEffect } from 'react'
import { Page, PageBody } from '@/components/frame/page'
import { GugusType } from '@/constants/type/gugus_type'
import { holds } from '@/utils/permissions_utils'
import { AddressKwartir } from '../components/address_kwartir'
import { HeaderKwartir } from '../components/header_kwartir'
import { MusdaMuscabList } from '../components/musda_muscab_list'
import { OrganizationStructure } from '../components/organization_structure'
import { SarprasList } from '../components/sarpras_list'
import { SkSakaSakoCard } from '../components/sk_saka_sako_card'
import { SubmenuKwartir } from '../components/submenu_kwartir'
import { periods } from '../controllers/periode_controller'

/**
 * The props of `part` are the same for all sections, which lets the page render them in one loop.
 */
type Section = {
  part: ComponentType<{ idSekolah: string; type: GugusType }>
  /** The kinds of organisation that have it. */
  types: GugusType[]
  /** The key that it takes. */
  permission?: PermissionKey
}

const { Organisasi, Kwarda, Kwarcab, Gudep, Saka } = GugusType
/**
 * A kind added to `GugusType` gets the sections with `all` or `allButOrganisasi` by itself, but
 * those that name their kinds have to be extended by hand.
 */
const all = Object.values(GugusType)
const allButOrganisasi = all.filter((type) => type !== Organisasi)

/** The profile from top to bottom. */
const sections: Record<string, Section> = {
  header: { part: HeaderKwartir, types: all, permission: 'get-header-gudep-byid' },
  submenu: { part: SubmenuKwartir, types: all },
  struktur: { part: OrganizationStructure, types: allButOrganisasi, permission: 'get-gudep-profile-byid' },
  alamat: { part: AddressKwartir, types: all, permission: 'get-lokasi-kwartir' },
  musyawarah: { part: MusdaMuscabList, types: [Kwarda, Kwarcab], permission: 'get-gudep-profile-byid' },
  sarpras: { part: SarprasList, types: [Gudep], permission: 'get-gudep-profile-byid' },
  sk: { part: SkSakaSakoCard, types: [Saka], permission: 'get-gudep-profile-byid' },
}

/**
 * Both the kind and the permission must fit; a section without a permission, such as `submenu`,
 * depends on the kind alone. A Kwarda can get header, submenu, struktur, alamat and musyawarah,
 * but neither sarpras nor sk, whatever permissions are held.
 */
const isShown = ({ types, permission }: Section, type: GugusType) =>
  types.includes(type) && (!permission || holds(permission))

/** Everything about one organisation of any kind. */
export default function ProfileKwartir({ arg: idSekolah, type }: { arg: string; type: GugusType }) {
  useEffect(() => {
    // The lists of people to which it leads ask for a period, but for those of a unit.
    if (type !== Gudep) periods().listPeriode.start()
  }, [type])
  // `Object.entries` keeps the order in which the keys were written, so moving a line in
  // `sections` moves the section on the page.
  return (
    <Page title={type === Organisasi ? 'Dolvek' : 'Profil Kwartir'}>
      <PageBody>
        {Object.entries(sections).map(
          ([name, section]) => isShown(section, type) && <section.part key={name} idSekolah={idSekolah} type={type} />,
        )}
      </PageBody>
    </Page>
  )
}
