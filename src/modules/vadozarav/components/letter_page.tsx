/*
 * Frames one letter: a skeleton until it is loaded, then its actions, the caller's content and a
 * bar of deeds. `RemotePage` unwraps `letter` for `actions` and `children`, while `DeedBar` gets
 * the `Remote` itself.
 */
import type { ReactNode } from 'react'
import { type Deed, DeedBar } from '@/components/appbars/deed_bar'
import { CustomButtonAction } from '@/components/buttons/custom_buttons'
import { Page, PageBody } from '@/components/frame/page'
import { RemotePage } from '@/components/frame/remote_page'
import { Bars, Block, Skeleton } from '@/components/loading/skeleton'
import type { Remote } from '@/state/remote'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import { Sizes } from '@/utils/sizes'

type Props<T> = {
  /**
   * Given to the loading frame and to the loaded page alike, so the heading stays the same when
   * the letter arrives.
   */
  title: string
  letter: Remote<T>
  /**
   * Typed by the same `T` as the letter, so a deed can't be written for another model.
   */
  deeds: Deed<T>[]
  /** Beside "Riwayat". */
  actions?: (letter: T) => ReactNode
  /**
   * `open` isn't called by the button itself but handed to `definePermissions` along with
   * `permission`. Without `history` there is no button.
   */
  history?: { permission: PermissionKey; open: () => unknown }
  /** What stands on the page. */
  children: (letter: T) => ReactNode
}

/** One letter or memo, with what can be done with it. */
export const LetterPage = <T extends { posisi?: string }>({
  title,
  letter,
  deeds,
  actions,
  history,
  children,
}: Props<T>) => (
  <RemotePage
    title={title}
    data={letter}
    skeleton={
      <PageBody>
        <Skeleton count={1} block={{ height: Sizes.size76 }} />
        <Skeleton count={1}>
          <Bars widths={['70%', '80%', '60%', '75%', '65%', '70%']} />
        </Skeleton>
        <Skeleton count={1}>
          <Block style={{ height: Sizes.size160 }} />
        </Skeleton>
      </PageBody>
    }
  >
    {(value) => (
      <Page
        title={title}
        action={
          <>
            {actions?.(value)}
            {history && (
              <CustomButtonAction
                label="Riwayat"
                onPressed={() => PermissionsMenuUtils.definePermissions(history.permission, history.open)}
              />
            )}
          </>
        }
      >
        <PageBody>{children(value)}</PageBody>
        <DeedBar data={letter} deeds={deeds} />
      </Page>
    )}
  </RemotePage>
)
