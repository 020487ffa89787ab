/*
 * Lists and searches the organisations one level below a headquarters. For every kind but `Dolvek`
 * the header is loaded first, because the region by which the list is asked for is one of its
 * fields. `UnderLevel` then shows the list, and a tap opens the home of the lower kind.
 */
import { Page } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { ListSearch } from '@/components/lists/list_search'
import { PagedListView } from '@/components/lists/paged_list_view'
import { ProfileItem } from '@/components/lists/profile_item'
import { GugusType, gugus } from '@/constants/type/gugus_type'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import { HeaderController } from '../../controllers/header_controller'
import { TingkatanBawahController, type UpperType } from '../../controllers/tingkatan_bawah_controller'
import type { HeaderModel } from '../../models/header_model'

/**
 * `satisfies` checks each value against the fields of `HeaderModel`, and `as const` keeps the
 * exact names. For a Kwarcab the region is thus `header.kabupaten_id`.
 */
const regions = { Kwarda: 'propinsi_id', Kwarcab: 'kabupaten_id', Kwarran: 'kecamatan_id' } as const satisfies Partial<
  Record<GugusType, keyof HeaderModel>
>

/** From a headquarters down to the organisations below it. */
export default function UnderLevelPage({ arg: id, type }: { arg: string; type: UpperType }) {
  // Stays above the early return, though `Dolvek` has no use for the header: hooks must run in the
  // same order on each render.
  const { header } = useController(HeaderController, id)
  if (type === GugusType.Dolvek) return <UnderLevel type={type} />
  return (
    <RemotePage title={titleOf(type)} data={header}>
      {(header) => <UnderLevel type={type} region={header[regions[type]]} />}
    </RemotePage>
  )
}

const titleOf = (type: UpperType) => `Daftar ${gugus[type].lower.name}`

function UnderLevel({ type, region }: { type: UpperType; region?: number }) {
  // For `Dolvek` the region is undefined, and the list is asked for by the kind alone.
  const { list } = useController(TingkatanBawahController, type, region)
  // Label and route belong to the lower kind, not to `type`, which is the kind one comes from.
  const { name, type: lower } = gugus[type].lower
  return (
    <Page title={titleOf(type)}>
      <ListSearch isInstant showSearchButton onSubmitted={list.search} />
      <PagedListView
        list={list}
        isDivided
        skeleton={ShimmerLoaderUtils.loadingProfileTingkatanShimmer()}
        row={(item) => <ProfileItem item={item} label={name} onTap={() => Nav.to(gugus[lower].home, `${item.id}`)} />}
      />
    </Page>
  )
}
