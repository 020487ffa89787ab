/*
 * Draws a form of several steps around a Wizard, which holds which step is open and how far the
 * person has come. The footer and the row of numbered circles only call the wizard's next, back
 * and open; its change then redraws the page with the view of the new step. A guard asks before an
 * unfinished form is left.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useRef } from 'react'
import { type Text, View } from 'react-native'
import { BottomNextBack } from '@/components/buttons/bottom_next_back'
import { LeaveGuard, unsent } from '@/components/frame/leave_guard'
import { Page, PageBody } from '@/components/frame/page'
import { AppText } from '@/components/label/app_text'
import { Icon } from '@/components/media/icon'
import { CustomOnTap } from '@/components/widgets/custom_on_tap'
import { readOn } from '@/platform/focus'
import type { Wizard } from '@/state/wizard'
import { Part } from '@/utils/place'
import { Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type Props = {
  title: string
  wizard: Wizard
  submitLabel?: string
  /** Whether the open step can be left for the next one, such as after a statement has been agreed to. */
  isReady?: boolean
  /** In place of the usual question: asks whoever leaves before the end, also where nothing is entered yet. */
  ask?: () => Promise<unknown>
}

export const WizardPage = observer(function WizardPage(props: Props) {
  const { title, wizard, submitLabel, isReady = true, ask } = props
  // next and back are handed on without the wizard, so they have to work without a receiver. The
  // same next serves for going on and for submitting.
  const { index, step, isLast, next, back } = wizard
  // The title of the step is also the key of the body: a new title mounts a new PageBody, which
  // starts unscrolled and without the local state of the step before. Neighbouring steps with
  // equal titles would share both.
  return (
    <Part name={step.title}>
      <Page
        title={title}
        footer={
          <BottomNextBack
            isBack={index > 0}
            isLast={isLast}
            onNext={next}
            onBack={back}
            onSubmit={isReady ? next : undefined}
            isDisableNext={!isReady}
            submitLabel={submitLabel}
          />
        }
      >
        <LeaveGuard isNeeded={() => (ask ? !wizard.isSent : wizard.isStarted)} question={unsent} ask={ask} />
        <StepBar wizard={wizard} />
        <PageBody key={step.title}>{step.view()}</PageBody>
      </Page>
    </Part>
  )
})

/** Only the open step shows its title: there may be six. */
const StepBar = observer(function StepBar({ wizard }: { wizard: Wizard }) {
  const styles = useStyles()
  const { steps, step, index, reached, open } = wizard
  const title = useRef<Text>(null)
  // Starts with the title of the first step, so that the effect, which also runs on mounting,
  // leaves the focus alone when the page opens.
  const read = useRef(step.title)
  useEffect(() => {
    if (read.current !== step.title) readOn(title.current)
    read.current = step.title
  }, [step.title])
  return (
    <View style={styles.bar}>
      <View role="list" style={styles.steps}>
        {steps.map(({ title }, place) => {
          // With index 1 and reached 2, the first and third circles show a check and can be
          // tapped, the second shows its number 2, and the fourth shows 4 and does nothing.
          const isOpen = place === index
          const isReached = place <= reached
          return (
            <View key={title} role="listitem" style={[styles.step, place > 0 && styles.further]}>
              {place > 0 && <View style={[styles.line, isReached && styles.reached]} />}
              <CustomOnTap
                isWay
                aria-label={`${place + 1}. ${title}`}
                aria-current={isOpen ? 'step' : undefined}
                onTap={isReached && !isOpen ? () => open(place) : undefined}
                style={styles.place}
              >
                <View style={[styles.circle, isReached && styles.reached]}>
                  {isReached && !isOpen ? (
                    <Icon name="check" color="white" size={Sizes.size16} />
                  ) : (
                    <AppText color={isOpen ? 'white' : 'surface'}>{place + 1}</AppText>
                  )}
                </View>
              </CustomOnTap>
            </View>
          )
        })}
      </View>
      <AppText ref={title} role="heading" variant="headlineLarge">
        {step.title}
      </AppText>
    </View>
  )
})

/**
 * The circle of 28 stands in a touch area of 44, which leaves 8 on either side. The row's margin
 * of -8 brings the outer circles back to the page's padding, and the line's -4 leaves a gap of 4
 * before each circle. Changing one of these sizes means changing the others.
 */
const useStyles = themed((colors) => ({
  bar: { gap: Sizes.size4, paddingHorizontal: Sizes.paddingHorizontalPage, paddingBottom: Sizes.size8 },
  steps: { flexDirection: 'row', marginHorizontal: -8 },
  step: { flexDirection: 'row', alignItems: 'center' },
  further: { flexGrow: 1 },
  line: { flexGrow: 1, height: 2, marginHorizontal: -4, backgroundColor: colors.surfaceTint },
  place: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  circle: {
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: colors.surfaceTint,
  },
  reached: { backgroundColor: colors.primary },
}))
