/*
 * Draws a post's words through UrlText in one of two sizes, each with its own line height.
 */
import { UrlText } from '@/components/widgets/url_text'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/**
 * Without maxLines no limit is passed on, which is how callers show the whole text.
 */
type Props = { text?: string; maxLines?: number; isSmall?: boolean }

/** The words of a post. */
export function TweetText({ text, maxLines, isSmall = false }: Props) {
  const styles = useStyles()
  return (
    <UrlText
      text={text}
      maxLines={maxLines}
      variant={isSmall ? 'bodyMedium' : 'bodyLarge'}
      style={isSmall ? styles.small : styles.text}
    />
  )
}

const useStyles = themed(() => ({ text: { lineHeight: Sizes.size22 }, small: { lineHeight: Sizes.size18 } }))
