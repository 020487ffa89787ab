import { BottomlessAppBar } from '@/components/appbars/bottomless_app_bar'
import { CustomSearch } from './custom_search'

type Props = { initial?: string; isInstant?: boolean; onSubmitted: (text: string) => void }

/** The `appBar` of a page that begins with a search. */
export const SearchAppBar = (props: Props) => (
  <BottomlessAppBar>
    <CustomSearch autoFocus showSearchButton {...props} />
  </BottomlessAppBar>
)
