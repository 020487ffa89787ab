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
  /** The box that was filled last, until the next one has the keyboard: what comes in meanwhile is meant for that. */
  const left = useRef(-1)
  /** Whether the keyboard has just passed over the given letter. */
  const hasPassed = useRef(given === 0)

  const beside = (index: number, step: 1 | -1) => (index + step === given ? index + 2 * step : index + step)
  const submit = (typed: string[]) => {
    if (typed.every(Boolean)) onSubmit(typed.join(''))
  }
  const put = (index: number, ...word: string[]) => {
    const typed = letters.map((old, place) => (place === given ? old : (word[place - index] ?? old)))
    setLetters(typed)
    return typed
  }
  const type = (index: number, ...word: string[]) => {
    const typed = put(index, ...word)
    const next = beside(Math.min(index + word.length, answer.length) - 1, 1)
    if (next >= answer.length) return submit(typed)
    left.current = index
    hasPassed.current = next === given + 1
    boxes.current[next]?.focus()
  }
  /** Keyboards offer whole words, and put a blank behind them. */
  const typeWord = (index: number, word: string[]) => {
    if (word.length >= answer.length) return type(0, ...word)
    const before = given - index
    const hasGiven = before < 0 || before >= word.length || word[before] === answer[given]
    type(index, ...(hasGiven ? word : [...word.slice(0, before), '', ...word.slice(before)]))
  }
  /** Who types the whole word types the given letter, too: once, it is none for the box behind. */
  const isGivenAgain = (index: number, letter: string) => {
    const [typed, own, wanted] = [letter, answer[given], answer[index]].map((one) => one?.toLowerCase())
    const isAgain = hasPassed.current && index === given + 1 && typed === own && typed !== wanted
    hasPassed.current = false
    return isAgain
  }
  const change = (index: number, letter: string, text: string) => {
    // What is typed into a full box, before or behind its letter, takes the place of that.
    const word = text.length > 2 ? text.trim() : text
    const [typed, ...more] = word.replace(letter, '')
    if (typed && letter && left.current === index) typeWord(beside(index, 1), [typed, ...more])
    else if (more.length) typeWord(index, [...word.trim()])
    else if (typed && !letter && isGivenAgain(index, typed)) return
    else if (typed) type(index, typed)
    // The next letter is meant for the box that was emptied.
    else put(index, '')
  }
  const erase = (index: number) => {
    if (index < 0) return
    put(index, '')
    boxes.current[index]?.focus()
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
          submitBehavior="submit"
          returnKeyType="done"
          onFocus={() => {
            left.current = -1
          }}
          onChangeText={(text) => text !== letter && change(index, letter, text)}
          // Some keyboards send no keys, others a key and the change that it makes: both do the same.
          onKeyPress={(press) => {
            const { key } = press.nativeEvent
            if (isDisabled || index === given || (key !== 'Backspace' && key !== letter)) return
            press.preventDefault()
            if (key === letter) type(index, letter)
            else erase(letter ? index : beside(index, -1))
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
    borderRadius: Sizes.radiusSmall,
    color: colors.background,
    fontSize: FontSize.size18,
    fontWeight: '700',
    textAlign: 'center',
    backgroundColor: colors.onPrimary,
  },
  filled: { backgroundColor: colors.primary },
}))
