/*
 * Shows a paged list of articles as cards with a skeleton and a text for the empty list. A tap
 * goes through the permission check 'get-berita-id', which is handed the opening of the article as
 * a callback.
 */
import { PagedListView } from '@/components/lists/paged_list_view'
import type { PagedList } from '@/state/paged_list'
import type { Nav } from '@/utils/navigation'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import type { BeritaModel } from '../models/berita_model'
import { BeritaCard } from './berita_card'

/**
 * The caller chooses whether an article is put on top of the page or takes its place.
 */
type Props = { list: PagedList<BeritaModel>; empty: string; open: typeof Nav.to | typeof Nav.replace }

export const BeritaList = ({ list, empty, open }: Props) => (
  <PagedListView
    isDivided
    list={list}
    empty={empty}
    skeleton={ShimmerLoaderUtils.loadingBeritaShimmer()}
    row={(berita) => (
      <BeritaCard
        berita={berita}
        onTap={() =>
          PermissionsMenuUtils.definePermissions('get-berita-id', () =>
            open('/detail-berita-page', berita.id_document_tweet),
          )
        }
      />
    )}
  />
)
