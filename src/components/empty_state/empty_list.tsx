/*
 * Shows a notice in place of an empty list and also passes its title to `useAnnounced`, so that
 * the message does not depend on sight alone.
 */
import type { ComponentProps } from 'react'
import { View } from 'react-native'
import { useAnnounced } from '@/utils/announced'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { NotifyText } from '../label/notify_text'

/** Stands where a list has nothing to show. */
export function EmptyList(props: ComponentProps<typeof NotifyText>) {
  useAnnounced(props.title)
  return (
    <View style={useStyles().place}>
      <NotifyText {...props} />
    </View>
  )
}

/**
 * The short form for a plain message: it becomes the title, together with the image.
 */
export const CenteredEmptyList = ({ message }: { message: string }) => <EmptyList title={message} showImage />

const useStyles = themed(() => ({ place: { paddingHorizontal: Sizes.size24 } }))
