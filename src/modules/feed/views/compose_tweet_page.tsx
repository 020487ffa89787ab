/*
 * Shows the form for writing a post, a repost, an answer or a change, with the type deciding its
 * words and what it waits for. ComposeTweetController holds the text, pictures and sender; the
 * components here read them as observers and hand each input back to it. A new post shows its
 * Draft at once, while the other types first load the related post. LeaveGuard asks the controller
 * whether leaving would lose something.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useRef, useState } from 'react'
import { type TextInput, View } from 'react-native'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { AppInput } from '@/components/forms/app_input'
import { CustomDropdownOption } from '@/components/forms/custom_dropdown_option'
import { LeaveGuard } from '@/components/frame/leave_guard'
import { Page, PageBody } from '@/components/frame/page'
import { PageWait } from '@/components/frame/remote_page'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { Icon } from '@/components/media/icon'
import { CustomUploadImageIcon } from '@/components/upload/custom_upload_image_icon'
import { session } from '@/controllers/user_controller'
import type { PickedFile } from '@/platform/files'
import { ComposeTweetImage } from '@/posts/components/compose_tweet_image'
import { ComposeUserList } from '@/posts/components/compose_user_list'
import { SenderPhoto } from '@/posts/components/sender_photo'
import { useController } from '@/state/registry'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { ComposeRetweet } from '../components/compose_retweet'
import { ComposeTweetController } from '../controllers/compose_tweet_controller'
import { ComposeTypeTweet } from '../models/compose_type_tweet'

/**
 * Each type needs an entry here, as both the page and Draft look theirs up without a fallback. A
 * change has no hint because its field begins with the stored text.
 */
const texts = {
  [ComposeTypeTweet.Tweet]: { title: 'Buat Posting', send: 'Posting', hint: 'Apa yang ingin Anda posting?' },
  [ComposeTypeTweet.Retweet]: {
    title: 'Repost dengan komentar',
    send: 'Repost',
    hint: 'Tambahkan komentar Anda..',
  },
  [ComposeTypeTweet.Command]: { title: 'Buat Posting', send: 'Posting', hint: 'Tambahkan balasan Anda..' },
  [ComposeTypeTweet.EditTweet]: { title: 'Edit Postingan', send: 'Edit Postingan', hint: undefined },
}

/** The post that it is about, or for a new one a picture to begin with. */
type Props = { type: ComposeTypeTweet; arg?: string | PickedFile }

/** Where a post is written, repeated with words of one's own, answered or changed. */
export default observer(function ComposeTweetPage({ type, arg }: Props) {
  const styles = useStyles()
  // One argument serves two purposes: a string is the key of the related post, an object is a
  // picture. The key 'a1' gives ['a1'] and leaves picture undefined; no argument leaves both
  // undefined.
  const [key, picture] = typeof arg === 'object' ? [undefined, arg] : [arg]
  const c = useController(ComposeTweetController, type, key)
  // Pictures that the controller already holds win over the one passed in. The images are
  // deliberately not among the dependencies: otherwise removing the picture would run this again
  // and bring it back.
  useEffect(() => {
    if (picture && !c.images.length) c.uploadImage(picture)
  }, [c, picture])
  const { title, send } = texts[type]
  // Only a new post has nothing to load. For a change, loading also fills in the text, so Draft
  // has to wait for it. The send button stands outside this wait, but stays disabled while the
  // text is blank.
  const isNew = type === ComposeTypeTweet.Tweet
  return (
    <Page
      title={title}
      action={c.canChooseSender && <Sender c={c} />}
      footer={
        <View style={styles.footer}>
          <CustomUploadImageIcon
            isMultiple
            onPicked={c.uploadImage}
            trigger={
              <View style={styles.images}>
                <Icon name="image" color="primary" />
              </View>
            }
          />
          <CustomButtonPrimary label={send} width="auto" enabled={c.canSend} onPressed={c.send} />
        </View>
      }
    >
      <LeaveGuard isNeeded={() => c.isChanged} />
      {isNew ? (
        <Draft c={c} />
      ) : (
        <RemoteView data={c.related} skeleton={<PageWait />}>
          {() => <Draft c={c} />}
        </RemoteView>
      )}
    </Page>
  )
})

const Draft = observer(function Draft({ c }: { c: ComposeTweetController }) {
  const styles = useStyles()
  const { hint } = texts[c.type]
  // The text scrolls by itself once it fills the page, so that the cursor stays in sight above the keyboard.
  const [height, setHeight] = useState(0)
  const input = useRef<TextInput>(null)
  // Lets the mentions put the cursor back into this field. The ref is read at the time of the
  // call, so a call after the input has gone does nothing.
  useEffect(() => {
    c.mentions.focus = () => input.current?.focus()
  }, [c])
  // What has just come below a long text has to be seen, too.
  const isAlone = !c.images.length && !c.mentions.userList
  // The measured height of the body limits the input. At 600 with a page padding of 16, a text
  // that stands alone may grow to 568; with a picture or a list of users below it, to 300.
  return (
    <View style={styles.body} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
      <PageBody>
        <View style={styles.row}>
          <SenderPhoto isKwartir={c.isKwartir} />
          <AppInput
            multiline
            autoFocus
            ref={input}
            aria-label={hint ?? 'Isi postingan'}
            hint={hint}
            value={c.mentions.text}
            onChangeText={c.mentions.onDescriptionChanged}
            style={{ maxHeight: isAlone ? height - 2 * Sizes.paddingHorizontalPage : height / 2 }}
          />
        </View>
        <ComposeTweetImage images={c.images} onRemove={c.onCrossIconPressed} />
        <ComposeUserList mentions={c.mentions} />
        {c.quoted && <ComposeRetweet model={c.quoted} />}
      </PageBody>
    </View>
  )
})

/** In whose name the post is published. */
const Sender = observer(function Sender({ c }: { c: ComposeTweetController }) {
  const styles = useStyles()
  // This changes only the label. The code is the same for both kinds of organisation, so the
  // controller learns no more than personal or not.
  const isOfUnit = session().user?.hak_edit_tingkatan === 'pangkalan'
  const own = { code: 'PRIBADI', text: 'Pribadi' }
  const organisation = { code: 'KWARTIR', text: isOfUnit ? 'Gudep' : 'Kwartir' }
  const value = c.isKwartir ? organisation : own
  return (
    <CustomDropdownOption
      items={[own, organisation]}
      value={value}
      onChanged={({ code }) => c.chooseSender(code === organisation.code)}
      trigger={
        <View style={styles.sender}>
          <AppText variant="labelLarge" color="primary">
            {value.text}
          </AppText>
          <Icon name="down" size={Sizes.size16} color="primary" />
        </View>
      }
    />
  )
})

const useStyles = themed((colors) => ({
  body: { flex: 1 },
  row: { flexDirection: 'row', gap: Sizes.size12 },
  footer: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  images: { padding: Sizes.size12, borderWidth: 1, borderRadius: 15, borderColor: colors.primary },
  sender: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size4, minHeight: 44 },
}))
