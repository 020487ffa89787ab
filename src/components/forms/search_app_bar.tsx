import { BottomlessAppBar } from '@/components/appbars/bottomless_app_bar'
import { CustomSearch } from './custom_search'

/** The `appBar` of a page that begins with a search. */
export const SearchAppBar = ({ onSubmitted }: { onSubmitted: (text: string) => void }) => (
  <BottomlessAppBar>
    <CustomSearch autoFocus showSearchButton onSubmitted={onSubmitted} />
  </BottomlessAppBar>
)
