/*
 * Draws the items that are read, watched or listened to rather than answered. Each section takes
 * its content from the item alone and writes nothing back to a controller. Only the audio player
 * and the deck of cards have something that changes, namely the playback and the index of the card
 * on top.
 */
import { useIsFocused } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { AppText } from '@/components/label/app_text'
import { ProgressBar } from '@/components/label/progress_bar'
import { HtmlView } from '@/components/media/html_view'
import { Icon } from '@/components/media/icon'
import { VideoView } from '@/components/media/video_view'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { useAudio } from '@/platform/audio'
import { Appear } from '@/platform/motion'
import { useAnnouncedChange } from '@/utils/announced'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'
import { parseHtmlString } from '@/utils/utility'
import type { SubMateri } from '../../models/materi_model'
import { SoalHeaderSub } from './soal_header_sub'

type Props = { soal: SubMateri }

/** An article, with a video above it where there is one. */
export function VideoSection({ soal }: Props) {
  const styles = useStyles()
  // The video is left out when there is no link, and the article follows in either case.
  return (
    <>
      <SoalHeaderSub soal={soal} />
      {!!soal.link_video && (
        <View style={styles.video}>
          <VideoView isStarted address={soal.link_video} />
        </View>
      )}
      <HtmlView html={soal.soal} />
    </>
  )
}

/** Something to listen to. */
export function VoiceRecorderSection({ soal }: Props) {
  const styles = useStyles()
  const { isPlaying, position, duration, toggle } = useAudio(soal.link_audio)
  const isFocused = useIsFocused()
  // biome-ignore lint/correctness/useExhaustiveDependencies: nobody could stop it from the page on top
  useEffect(() => {
    // Stops the sound when another page covers this one. The test for isPlaying is needed because
    // toggle works both ways and would start a silent player. Nothing starts the sound again on
    // return; the member has to tap play.
    if (isPlaying && !isFocused) toggle()
  }, [isPlaying, isFocused])
  // Position and duration are cut to whole units for the bar, so 12.7 counts as 12 and small steps
  // in between do not change it.
  return (
    <>
      <View style={styles.player}>
        <CustomOnTap aria-label={isPlaying ? 'Hentikan' : 'Putar'} onTap={toggle} style={styles.play}>
          <Icon name={isPlaying ? 'stop' : 'play'} color="white" />
        </CustomOnTap>
        <View style={styles.grows}>
          <ProgressBar value={Math.floor(position)} max={Math.floor(duration)} label="Audio" />
        </View>
      </View>
      <SoalHeaderSub soal={soal} />
    </>
  )
}

/** A deck of cards to leaf through. */
export function FlipCardSection({ soal }: Props) {
  const styles = useStyles()
  const [index, setIndex] = useState(0)
  const { card } = soal
  // An empty deck has no card at 0, so the text falls back to an empty string.
  const text = card[index]?.text ?? ''
  // The count starts at 1 for the reader, but is held to the size of the deck: the first of three
  // cards reads 1 dari 3 Kartu, and an empty deck 0 dari 0 Kartu.
  const place = `${Math.min(index + 1, card.length)} dari ${card.length} Kartu`
  // A new card changes the page without moving the focus, so its place and its text, freed of
  // HTML, are passed on to be announced.
  useAnnouncedChange(`${place}. ${parseHtmlString(text)}`)
  // Keeps the index within the deck. On the last of three cards, a step forward gives the smaller
  // of 3 and 2, so it stays at 2. The outer Math.max covers a step back from 0 and also the empty
  // deck, where the upper limit is -1.
  const move = (steps: number) => setIndex(Math.max(0, Math.min(index + steps, card.length - 1)))
  // The card below is drawn first, so that the top one covers it, and is left out on the last
  // card. Using the index as the key mounts a new Appear for each card, which lets its entrance
  // run again.
  return (
    <>
      <SoalHeaderSub soal={soal} hasDescription={false} />
      <View style={styles.deck}>
        {index < card.length - 1 && <View style={[styles.card, styles.below]} />}
        <Appear key={index} isGrowing style={styles.card}>
          <HtmlView html={text} />
        </Appear>
      </View>
      <View style={styles.buttons}>
        <Action icon="back" label="Kartu sebelumnya" onTap={() => move(-1)} />
        <AppText variant="headlineMedium">{place}</AppText>
        <Action icon="next" label="Kartu berikutnya" onTap={() => move(1)} />
      </View>
    </>
  )
}

function Action({ icon, label, onTap }: { icon: 'back' | 'next'; label: string; onTap: () => void }) {
  return (
    <CustomOnTap aria-label={label} onTap={onTap} style={useStyles().action}>
      <Icon name={icon} color="primary" />
    </CustomOnTap>
  )
}

/**
 * The card below is taken out of the layout, so the deck gets its height from the top card. The
 * deck's bottom padding leaves the strip in which the lower edge shows. In the shadow, 33 is
 * hexadecimal alpha, 51 of 255 or 20 percent, and needs a black written with six digits.
 */
const useStyles = themed((colors) => ({
  video: { overflow: 'hidden', borderRadius: Sizes.radiusLarge },
  player: { flexDirection: 'row', alignItems: 'center', gap: Sizes.size12 },
  play: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: colors.primary,
  },
  grows: { flex: 1 },
  // The edge of the next card shows below the one on top.
  deck: { minHeight: Sizes.size240, paddingBottom: Sizes.size10 },
  card: {
    flexGrow: 1,
    justifyContent: 'center',
    padding: Sizes.size20,
    borderWidth: 1,
    borderRadius: Sizes.radiusMedium,
    borderColor: colors.outline,
    backgroundColor: colors.onBackground,
    boxShadow: `0 2px 6px ${colors.black}33`,
  },
  below: { position: 'absolute', left: Sizes.size10, right: Sizes.size10, top: Sizes.size20, bottom: 0 },
  buttons: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: Sizes.size12 },
  action: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: Sizes.radiusLarge,
    borderColor: colors.primary,
  },
}))
