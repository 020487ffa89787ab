/*
 * Joins a paged list of events to the row that ItemKegiatanGiat draws, with dividers and a
 * skeleton for loading. The caller owns the list and can decide what stands in its place when it
 * is empty.
 */
import type { ComponentProps } from 'react'
import { PagedListView } from '@/components/lists/paged_list_view'
import type { PagedList } from '@/state/paged_list'
import { ShimmerLoaderUtils } from '@/utils/shimmer_loader_utils'
import type { ListKegiatanModel } from '../models/list_kegiatan_model'
import { ItemKegiatanGiat } from './item_kegiatan_giat'

type Props = { list: PagedList<ListKegiatanModel>; empty?: ComponentProps<typeof PagedListView>['empty'] }

export const KegiatanListView = (props: Props) => (
  <PagedListView
    {...props}
    isDivided
    skeleton={ShimmerLoaderUtils.loadingBeritaShimmer()}
    row={(kegiatan) => <ItemKegiatanGiat kegiatan={kegiatan} />}
  />
)
