/*
 * Draws the page on which cards are scanned in a row: the camera, a bar with the last answer, and
 * the list with its save button. All state lives in ScannedCards; the page passes codes, removals
 * and saving to it and is redrawn when it changes. A new card stands in the list at once under its
 * number, and its row is filled in when the member is found.
 */
import { observer } from 'mobx-react-lite'
import { type ComponentProps, memo, type ReactElement, useEffect } from 'react'
import { View } from 'react-native'
import { IconButton } from '@/components/buttons/icon_button'
import { Page } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { MemberRow } from '@/components/lists/member_row'
import { Icon } from '@/components/media/icon'
import { RowList } from '@/platform/row_list'
import { useAnnounced } from '@/utils/announced'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { CustomButtonPrimary } from '../buttons/custom_buttons'
import { CenteredEmptyList } from '../empty_state/empty_list'
import { CardScanner } from './card_scanner'
import type { ScannedCard, ScannedCards } from './scanned_cards'
import type { ScannerProps } from './scanner_view'

/**
 * The bar needs only the answer, which does not depend on the type of the member, so the cards of
 * every page fit.
 */
type Answering = Pick<ScannedCards<unknown>, 'answer'>
type Props<M> = Pick<ScannerProps, 'hint' | 'denied'> & {
  title: string
  cards: ScannedCards<M>
  saveLabel: string
  /** Stands below while no card has been read. */
  empty?: string
  /** Who stands in a row under the camera. */
  row: (member: M, card: ScannedCard<M>) => ComponentProps<typeof MemberRow>
}

/** Reads one card after another. The camera stays on, and below it stands who has been read. */
export const ScanListPage = observer(function ScanListPage<M>({
  title,
  hint = 'Arahkan QR KTA untuk mulai memindai',
  denied,
  cards,
  saveLabel,
  empty = 'Belum ada Data',
  row,
}: Props<M>) {
  const styles = useStyles()
  // open returns the function that closes the list again, and the effect runs it when the page
  // goes or gets other cards. Before open has run, answers are not told and look-ups stop at once.
  // A caller has to keep the same cards object between renders, or each render would close and
  // reopen it.
  useEffect(() => cards.open(), [cards])
  // Counts cards still waiting for their member, too. They can be saved as well, since sending
  // first looks up whoever is unchecked.
  const count = cards.cards.length
  // scan, save and remove are passed on without their object but use it inside, so they have to be
  // bound to it.
  return (
    <Page title={title} footer={<CustomButtonPrimary label={saveLabel} enabled={count > 0} onPressed={cards.save} />}>
      <View style={styles.camera}>
        <CardScanner denied={denied} onScanned={cards.scan} />
      </View>
      <AnswerBar cards={cards} hint={hint} />
      <AppText role="heading" variant="headlineLarge" style={styles.heading}>
        Anggota Sudah Presensi ({count})
      </AppText>
      <RowList
        list={cards}
        rows={cards.cards}
        keyOf={({ id }) => id}
        row={(card) => <Card card={card} owner={cards.ownerOf(card)} row={row} onRemove={cards.remove} />}
        footer={count ? undefined : <CenteredEmptyList message={empty} />}
        style={styles.list}
      />
    </Page>
  )
}) as <M>(props: Props<M>) => ReactElement

type CardProps<M> = Pick<Props<M>, 'row'> & {
  card: ScannedCard<M>
  owner: string
  onRemove: (card: ScannedCard<M>) => void
}

/** Drawn again only when something is new about it: there may be hundreds. */
const Card = memo(function Card<M>({ card, owner, row, onRemove }: CardProps<M>) {
  // A found member puts a new object in the place of that one card and leaves the others as they
  // are, so only its row differs. A row function made anew whenever the caller renders would
  // redraw them all.
  const styles = useStyles()
  return (
    <View style={styles.row}>
      <View style={styles.member}>
        <MemberRow {...(card.member ? row(card.member, card) : { name: card.id, text: 'Menunggu data anggota' })} />
      </View>
      <IconButton icon="close" size={Sizes.size20} label={`Hapus ${owner}`} onTap={() => onRemove(card)} isAtEnd />
    </View>
  )
}) as <M>(props: CardProps<M>) => ReactElement

/**
 * Beside the three kinds of an answer, hint stands for having none yet.
 */
const signs = { hint: 'qr-code', success: 'check', noted: 'clock', failed: 'close' } as const

/** Says, and shows in its colour, what became of the last card. */
const AnswerBar = observer(function AnswerBar({ cards, hint }: { cards: Answering; hint: string }) {
  const styles = useStyles()
  // The answer is read here and not in the page, so a new one by itself redraws the bar and not
  // the list. Opening the page clears it, which brings the hint back.
  const { kind, text } = cards.answer ?? { kind: 'hint', text: hint }
  useAnnounced(text, true)
  return (
    <View role="alert" style={[styles.answer, styles[kind]]}>
      <Icon name={signs[kind]} color="pureWhite" />
      <AppText variant="headlineLarge" color="pureWhite" numberOfLines={2} style={styles.answerText}>
        {text}
      </AppText>
    </View>
  )
})

/**
 * The bar picks hint, success, noted or failed by the kind of its answer, so a further kind needs
 * an entry both here and in signs.
 */
const useStyles = themed((colors) => ({
  camera: { height: '40%', overflow: 'hidden' },
  answer: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizes.size12,
    minHeight: 56,
    paddingVertical: Sizes.size8,
    paddingHorizontal: Sizes.paddingHorizontalPage,
  },
  answerText: { flex: 1 },
  hint: { backgroundColor: colors.scanHint },
  success: { backgroundColor: colors.scanSuccess },
  noted: { backgroundColor: colors.scanNoted },
  failed: { backgroundColor: colors.scanFailed },
  heading: { padding: Sizes.paddingHorizontalPage, paddingBottom: Sizes.size8 },
  list: { paddingHorizontal: Sizes.paddingHorizontalPage, paddingBottom: Sizes.size20 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: Sizes.size8,
    borderBottomWidth: 1,
    borderColor: colors.surfaceTint,
  },
  member: { flex: 1 },
}))
