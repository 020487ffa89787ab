/*
 * Shows a row of comment icons and a post section for two different post keys, both with one
 * shared callback that raises a message when people are to be listed.
 */
import { AppText } from '@/components/label/app_text'
import { CommentIconsRow } from '@/posts/components/comment_icons_row'
import { PostSection } from '@/posts/components/post_section'
import { MessageUtils } from '@/utils/message_utils'

const tell = () => MessageUtils.general('Daftar orang')

export default {
  CommentIconsRow: () => <CommentIconsRow postKey="post2" onTapVoters={tell} />,
  PostSection: () => (
    <>
      <AppText>Di sini berita, kegiatan atau buku yang dibahas.</AppText>
      <PostSection postKey="post1" onTapAttendees={tell} />
    </>
  ),
}
