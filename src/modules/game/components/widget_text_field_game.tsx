import { useRef, useState } from 'react'
import { type TextInput, View } from 'react-native'
import { AppInput } from '@/components/forms/app_input'
import { FontSize, Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type Props = { jawaban: string; isDisabled: boolean; onSubmit: (answer: string) => void }

/** The place of the letter that is given: the middle one. A single letter is to be found. */
export const givenIndex = ({ length }: ArrayLike<string>) => (length > 1 ? Math.round(length / 2) - 1 : -1)

/** A box for each letter of the answer. Typing in the last one sends it, and so does the keyboard. */
export function WidgetTextFieldGame({ jawaban, isDisabled, onSubmit }: Props) {
  const styles = useStyles()
  const [answer] = useState(() => [...jawaban])
  const given = givenIndex(answer)
  const [letters, setLetters] = useState(() => answer.map((letter, index) => (index === given ? letter : '')))
  const boxes = useRef<(TextInput | null)[]>([])

  const beside = (index: number, step: 1 | -1) => (index + step === given ? index + 2 * step : index + step)
  const submit = (typed: string[]) => {
    if (typed.every(Boolean)) onSubmit(typed.join(''))
  }
  const type = (index: number, text: string) => {
    // What is typed into a full box takes the place of its letter.
    const typed = letters.map((letter, place) => (place === index ? ([...text].at(-1) ?? '') : letter))
    setLetters(typed)
    const next = beside(index, text ? 1 : -1)
    if (next >= answer.length) submit(typed)
    else boxes.current[next]?.focus()
  }

  return (
    <View style={styles.boxes}>
      {letters.map((letter, index) => (
        <AppInput
          // biome-ignore lint/suspicious/noArrayIndexKey: letters have nothing but their place
          key={index}
          ref={(box) => {
            boxes.current[index] = box
          }}
          aria-label={`Huruf ${index + 1} dari ${answer.length}`}
          value={letter}
          readOnly={isDisabled || index === given}
          autoFocus={index === beside(-1, 1)}
          autoCapitalize="none"
          autoComplete="off"
          autoCorrect={false}
          selectTextOnFocus
          submitBehavior="submit"
          returnKeyType="done"
          // The key press has taken the same letter once more; an iPhone tells of it here, too.
          onChangeText={(text) => ![letter, letter + letter].includes(text) && type(index, text)}
          onKeyPress={(press) => {
            const { key } = press.nativeEvent
            if (key === 'Backspace' && !letter) boxes.current[beside(index, -1)]?.focus()
            // The letter that stands there already makes no change, but goes on to the next box as well.
            if (key !== letter) return
            press.preventDefault()
            type(index, letter)
          }}
          onSubmitEditing={() => submit(letters)}
          style={[styles.box, !!letter && styles.filled]}
        />
      ))}
    </View>
  )
}

const useStyles = themed((colors) => ({
  boxes: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: Sizes.size6 },
  box: {
    flex: 0,
    width: Sizes.size44,
    minWidth: Sizes.size44,
    paddingHorizontal: 0,
    borderRadius: Sizes.size8,
    color: colors.background,
    fontSize: FontSize.size18,
    fontWeight: '700',
    textAlign: 'center',
    backgroundColor: colors.onPrimary,
  },
  filled: { backgroundColor: colors.primary },
}))
