/*
 * Lets the viewer choose a part and shows its content, which the caller draws. There are two
 * loads, one inside the other: the outer view waits for the list of parts, the inner one for the
 * part shown. The cast at the end makes the component generic again, so that `children` receives
 * the type the requirements hold.
 */
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { CenteredEmptyList } from '@/components/empty_state/empty_list'
import { CustomDropdownSimple } from '@/components/forms/custom_dropdown_simple'
import { RemoteView } from '@/components/loading/remote_view'
import type { Requirements } from '../controllers/requirements'

type Props<T> = {
  requirements: Requirements<T>
  /** Where there is no part to choose from. */
  empty: string
  children: (shown: T) => ReactNode
}

/** The part that was chosen, under the field that leads to another one. */
export const RequirementsView = observer(function RequirementsView<T>({ requirements, empty, children }: Props<T>) {
  const { parts, shown, field, choose } = requirements
  // When the parts are loaded but none is shown, the empty message takes the place of both
  // dropdown and content.
  return (
    <RemoteView data={parts}>
      {() =>
        shown ? (
          <>
            <CustomDropdownSimple field={field} items={parts} isRequired={false} onChanged={choose} />
            <RemoteView data={shown}>{children}</RemoteView>
          </>
        ) : (
          <CenteredEmptyList message={empty} />
        )
      }
    </RemoteView>
  )
}) as <T>(props: Props<T>) => ReactNode
