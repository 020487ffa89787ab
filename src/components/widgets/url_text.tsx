import type { ComponentProps } from 'react'
import { Text, type TextStyle } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { session } from '@/controllers/user_controller'
import { RequestError } from '@/services/repository/request'
import { explained } from '@/services/repository/unanswered'
import { partsOf, type TextPart } from '@/utils/linked_text'
import { LoadingUtils } from '@/utils/loader'
import { MessageUtils } from '@/utils/message_utils'
import { Nav } from '@/utils/navigation'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import { useTheme } from '@/utils/theme'
import { launchURL } from '@/utils/utility'

type Props = Omit<ComponentProps<typeof AppText>, 'children' | 'numberOfLines'> & {
  text?: string
  maxLines?: number
  /** Where the colour of links would be lost on what stands behind. */
  linkStyle?: TextStyle
}

/** What people write, with its mentions and web addresses as links. */
export function UrlText({ text, maxLines, linkStyle, ...rest }: Props) {
  const style = [{ color: useTheme().colors.link }, linkStyle]
  if (!text) return null
  const link = ({ text, kind }: TextPart, index: number) => {
    if (!kind) return text
    const open = actions[kind]
    return (
      <Text key={index} role={open && 'link'} style={style} onPress={open && (() => open(text))}>
        {text}
      </Text>
    )
  }
  return (
    <AppText numberOfLines={maxLines} {...rest}>
      {partsOf(text).map(link)}
    </AppText>
  )
}

const openMention = (userName: string) =>
  PermissionsMenuUtils.definePermissions('view-user', async () => {
    try {
      const { userId } = await LoadingUtils.during(() => session().searchUserByUsername(userName))
      Nav.to('/profile-page', userId)
    } catch (error) {
      const isMissing = error instanceof RequestError && error.status === 404
      MessageUtils.general(isMissing ? 'Mohon maaf, Akun tidak tersedia' : explained(error).message)
    }
  })

/** A subject has no page of its own. */
const actions = { mention: openMention, tag: undefined, address: launchURL }
