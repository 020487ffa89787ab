/*
 * Lets a person who has the permission write, answer or edit a comment on a post. The text lives
 * in the controller's `mentions`: each change goes to `onDescriptionChanged`, and while `userList`
 * is set, the heading and pictures give way to the people listed below the field. The same button
 * sends a new comment or saves an edited one through `onComment`. When comments are closed, the
 * field cannot be edited and the picture icon is gone.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useRef } from 'react'
import { ScrollView, type TextInput, View } from 'react-native'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { AppInput } from '@/components/forms/app_input'
import { WritingBar } from '@/components/forms/writing_bar'
import { LeaveGuard } from '@/components/frame/leave_guard'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { CustomUploadImageIcon } from '@/components/upload/custom_upload_image_icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { CustomPermissionWidget } from '@/components/widgets/custom_permission_widget'
import { useScreenSize } from '@/platform/screen'
import { useController } from '@/state/registry'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { FeedDetailController } from '../controllers/feed_detail_controller'
import { ComposeTweetImage } from './compose_tweet_image'
import { ComposeUserList } from './compose_user_list'

type Props = { postKey: string; autofocus?: boolean }

/** Where a comment on the post is written: the last piece of its page. */
export const CommentTextField = (props: Props) => (
  <CustomPermissionWidget accessName="create-feed-comment">
    <Field {...props} />
  </CustomPermissionWidget>
)

const Field = observer(function Field({ postKey, autofocus }: Props) {
  const c = useController(FeedDetailController, postKey)
  // Both limits follow the screen: at a height of 800 the input grows to 160 at most and the list
  // of people to 200, and beyond that they scroll.
  const { height } = useScreenSize()
  const input = useRef<TextInput>(null)
  // Gives `mentions` a way to put the cursor back in the input without knowing the view. The ref
  // is read at the time of the call, so a call with no input mounted does nothing.
  useEffect(() => {
    c.mentions.focus = () => input.current?.focus()
  }, [c])
  return (
    <WritingBar
      above={
        <>
          <LeaveGuard isNeeded={() => c.isWritten} />
          {/* Small phones have room for no more than the people above the keyboard. */}
          {!c.mentions.userList && (
            <>
              <Heading c={c} />
              <ComposeTweetImage images={c.images} onRemove={c.onCrossIconPressed} size={Sizes.size80} />
            </>
          )}
        </>
      }
      button={
        <CustomButtonPrimary
          label={c.editedComment ? 'Edit' : 'Kirim'}
          width="auto"
          enabled={c.canSend}
          onPressed={c.onComment}
        />
      }
      below={
        <ScrollView keyboardShouldPersistTaps="handled" style={{ flexGrow: 0, maxHeight: height * 0.25 }}>
          <ComposeUserList mentions={c.mentions} />
        </ScrollView>
      }
    >
      <AppInput
        isGrowing
        ref={input}
        aria-label="Kirim Komentar"
        hint={c.isClosed ? 'Komentar ditutup oleh penulis' : 'Kirim Komentar'}
        editable={!c.isClosed}
        autoFocus={autofocus}
        value={c.mentions.text}
        onChangeText={c.mentions.onDescriptionChanged}
        style={{ maxHeight: height * 0.2 }}
      />
      {!c.isClosed && <CustomUploadImageIcon onPicked={c.uploadImage} />}
    </WritingBar>
  )
})

/** Whom the comment answers, or that an old one is changed. */
const Heading = observer(function Heading({ c }: { c: FeedDetailController }) {
  const styles = useStyles()
  const { editedComment, answered, replyTo } = c
  // An edit shows the heading in any case. Otherwise it needs a `replyTo` of the kind 'tweet';
  // with no `replyTo` the comparison is with undefined, and nothing is drawn.
  if (!editedComment && replyTo?.tweetType !== 'tweet') return null
  // Editing goes before answering. Without `answered` there is nothing to cancel, so `end` is
  // falsy and the cross is left out while the name still shows.
  const end = editedComment ? c.endEdit : answered && c.endReply
  return (
    <View style={styles.heading}>
      <AppText numberOfLines={1} style={styles.grow}>
        {editedComment ? 'Edit' : 'Membalas '}
        {!editedComment && <AppText color="primary">{replyTo?.user?.userName}</AppText>}
      </AppText>
      {end && (
        <CustomOnTap aria-label={editedComment ? 'Batal edit' : 'Batal membalas'} onTap={end} hitSlop={Sizes.size12}>
          <Icon name="close" size={Sizes.size20} />
        </CustomOnTap>
      )}
    </View>
  )
})

const useStyles = themed(() => ({
  heading: { flexDirection: 'row', alignItems: 'center' },
  grow: { flex: 1 },
}))
