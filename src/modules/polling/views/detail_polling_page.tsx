/*
 * Shows one poll with the count of each option and lets the person vote. The outer component gets
 * the controller for the key and hands its remote poll to the inner one, or shows a notice when
 * that is null. A tap on an option merely stores the choice in the controller; the vote goes out
 * with the button. Options and button both ask `canVote`, so they are switched off together after
 * a vote or at the end.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { CustomButtonPrimary } from '@/components/buttons/custom_buttons'
import { CenteredEmptyList } from '@/components/empty_state/empty_list'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import { cloud } from '@/platform/cloud/cloud'
import { CommentIconsRow } from '@/posts/components/comment_icons_row'
import { ThreadHeading } from '@/posts/components/thread_heading'
import { TrailingOptionTitled } from '@/posts/components/trailing_option_titled'
import { useController } from '@/state/registry'
import { Nav } from '@/utils/navigation'
import { PermissionsMenuUtils } from '@/utils/permissions_utils'
import { useNow } from '@/utils/session_time'
import { Sizes } from '@/utils/sizes'
import { WidgetForm } from '../components/widget_form'
import { DetailPollingController } from '../controllers/detail_polling_controller'
import { type PollingModel, votesFor } from '../models/polling_model'

/** A poll with the share of each option, and the person's own vote. */
export default observer(function DetailPollingPage({ arg: key }: { arg: string }) {
  const c = useController(DetailPollingController, key)
  // Just the author gets the menu. Before the poll has loaded, `isOwn` compares undefined with the
  // person's id and gives false, so no menu appears early.
  const menu = c.isOwn && <TrailingOptionTitled postKey={key} onEdit={c.edit} onDelete={c.delete} />
  return (
    <Page title="Detail Polling" action={menu}>
      <PageBody>
        <RemoteView data={c.polling}>
          {(polling) =>
            polling ? <Polling c={c} polling={polling} /> : <CenteredEmptyList message="Tidak Ada Polling" />
          }
        </RemoteView>
      </PageBody>
    </Page>
  )
})

/**
 * Needs an observer of its own: it reads the controller in its own render, which the outer
 * observer does not track.
 */
const Polling = observer(function Polling({ c, polling }: { c: DetailPollingController; polling: PollingModel }) {
  const { key, description, total_count, pertanyaan } = polling
  // The result is not used; the call is here to draw again as time passes. The end of a poll
  // depends on the clock, so without it the vote button could outlast the poll on an open page.
  useNow()
  const openVoters = () => PermissionsMenuUtils.definePermissions('view-feed-user', () => Nav.to('/polling-list', key))
  return (
    <>
      <ThreadHeading thread={polling} />
      <AppText variant="bodyLarge">{description}</AppText>
      <View style={{ gap: Sizes.size4 }}>
        <AppText role="heading" variant="headlineLarge">
          Statistik
        </AppText>
        <AppText color="inverseSurface">{`${total_count} Orang telah mengikuti polling ini`}</AppText>
      </View>
      <View role={c.canVote() ? 'radiogroup' : undefined} aria-label={pertanyaan} style={{ gap: Sizes.size12 }}>
        <AppText variant="headlineMedium">{pertanyaan}</AppText>
        {polling.polling.map((option) => (
          <WidgetForm
            key={option.key}
            text={option.answer}
            count={votesFor(option)}
            total={total_count}
            isChosen={c.isChosen(option)}
            onTap={c.canVote() ? () => c.choose(option) : undefined}
          />
        ))}
      </View>
      {c.canVote() && <CustomButtonPrimary label="Vote Polling" onPressed={c.submitVote} />}
      {cloud.user && <CommentIconsRow postKey={key} polling={polling} onTapVoters={openVoters} />}
    </>
  )
})
