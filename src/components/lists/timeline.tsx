/*
 * Draws the steps of a record as dots on a vertical line with texts beside them, and offers a page
 * that loads them first. TimelinePage hands its Remote to RemoteView, which calls back with the
 * list once there is a value; an empty list gives a message instead. Timeline does not sort: it
 * takes the first step as the latest, so the caller must supply that order.
 */
import { useEffect } from 'react'
import { View } from 'react-native'
import { CenteredEmptyList } from '@/components/empty_state/empty_list'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { RemoteView } from '@/components/loading/remote_view'
import type { Remote } from '@/state/remote'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

/** `date` as people read it. */
export type Step = { title: string; text?: string; date?: string; isRefused?: boolean }

/** What has happened to a record, the latest first. */
export function Timeline({ steps }: { steps: Step[] }) {
  const styles = useStyles()
  return (
    <View role="list">
      {steps.map(({ title, text, date, isRefused }, index) => {
        const isLatest = index === 0
        // Refusal outranks being the latest. The word also picks the dot's style, so each of the
        // three needs an entry of that name in useStyles.
        const color = isRefused ? 'error' : isLatest ? 'primary' : 'surface'
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: the same thing may have happened twice
          <View key={index} role="listitem" style={styles.step}>
            <View style={styles.rail}>
              <View style={[styles.dot, styles[color]]} />
              {index < steps.length - 1 && <View style={styles.line} />}
            </View>
            <View style={styles.texts}>
              <AppText variant="headlineMedium" color={isLatest || isRefused ? color : 'onSurface'}>
                {title}
              </AppText>
              {text && <AppText>{text}</AppText>}
              {date && <AppText color="surface">{date}</AppText>}
            </View>
          </View>
        )
      })}
    </View>
  )
}

type Props = { title: string; steps: Remote<Step[]>; empty?: string }

/** The page that "Riwayat" or "Status" of a record opens. */
export function TimelinePage({ title, steps, empty = 'Belum ada riwayat' }: Props) {
  // Whoever opens it again has done something meanwhile.
  useEffect(() => {
    // Without a value nothing is refreshed here, since RemoteView starts the first load. Depending
    // on `steps` alone keeps a newly arrived value from asking again.
    if (steps.value && !steps.isRecalled) steps.refresh()
  }, [steps])
  return (
    <Page title={title}>
      <PageBody>
        <RemoteView data={steps}>
          {(steps) => (steps.length ? <Timeline steps={steps} /> : <CenteredEmptyList message={empty} />)}
        </RemoteView>
      </PageBody>
    </Page>
  )
}

/**
 * The rail is as high as the texts beside it, and `line` fills what the dot leaves. The bottom
 * padding of `texts` therefore spaces the steps without breaking the line.
 */
const useStyles = themed((colors) => ({
  step: { flexDirection: 'row', gap: Sizes.size12 },
  rail: { alignItems: 'center' },
  dot: { width: Sizes.size14, height: Sizes.size14, marginTop: Sizes.size4, borderRadius: Sizes.size7 },
  line: { flex: 1, width: 2, marginTop: Sizes.size4, backgroundColor: colors.outline },
  texts: { flex: 1, gap: Sizes.size2, paddingBottom: Sizes.size20 },
  primary: { backgroundColor: colors.primary },
  surface: { backgroundColor: colors.outline },
  error: { backgroundColor: colors.error },
}))
