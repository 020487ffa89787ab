import { observer } from 'mobx-react-lite'
import { type ReactNode, useEffect } from 'react'
import { View } from 'react-native'
import { CustomButtonOutline, CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { Page, PageBody } from '@/components/frame/page'
import type { Filter } from '@/state/filter'
import { Nav } from '@/utils/navigation'
import { Sizes } from '@/utils/sizes'

type Props<V extends Record<string, unknown>> = {
  filter: Filter<V>
  title?: string
  applyLabel?: string
  /** Off, something has to be chosen first. */
  isReady?: boolean
  hasReset?: boolean
  /** Closes the sheet in which the filter stands. Without it, the filter is a page. */
  onClose?: () => void
  /** The fields. */
  children: ReactNode
}

export const FilterFrame = observer(function FilterFrame<V extends Record<string, unknown>>({
  filter,
  title = 'Filter',
  applyLabel = 'Terapkan',
  isReady,
  hasReset,
  onClose,
  children,
}: Props<V>) {
  // Also for those who just go back: the list never shows something else than the filter says.
  useEffect(() => filter.apply, [filter])
  const apply = () => {
    filter.apply()
    if (onClose) onClose()
    else Nav.back()
  }
  const buttons = (
    <>
      {hasReset && <CustomButtonOutline isRed label="Reset" onPressed={filter.reset} />}
      <CustomButtonPrimary label={applyLabel} enabled={isReady} onPressed={apply} />
    </>
  )
  if (!onClose)
    return (
      <Page title={title} footer={buttons}>
        <PageBody>{children}</PageBody>
      </Page>
    )
  return (
    <>
      {children}
      <View style={{ flexDirection: 'row', gap: Sizes.size16 }}>{buttons}</View>
    </>
  )
}) as <V extends Record<string, unknown>>(props: Props<V>) => ReactNode
