import { useRef, useState } from 'react'
import { Platform, type TextInput, View } from 'react-native'
import { AppInput } from '@/components/forms/app_input'
import { FontSize, Sizes } from '@/utils/sizes'
import { themed } from '@/utils/theme'

type Props = { jawaban: string; isDisabled: boolean; onSubmit: (answer: string) => void }

const isSame = (one = '', other = '') => one.toLowerCase() === other.toLowerCase()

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
  /** The given letter, from when the keyboard has passed over it until another one is typed. */
  const passed = useRef(given === 0 ? answer[0] : '')

  const beside = (index: number, step: 1 | -1) => (index + step === given ? index + 2 * step : index + step)
  const submit = (typed: string[]) => {
    if (!typed.every(Boolean)) return
    onSubmit(typed.join(''))
    // In the last box, the next letter would be judged at once.
    boxes.current[beside(-1, 1)]?.focus()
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
    if (next === given + 1) passed.current = answer[given]
    else if (!isSame(word.at(-1), passed.current)) passed.current = ''
    boxes.current[next]?.focus()
  }
  /** Keyboards offer whole words, and put a blank behind them. */
  const typeWord = (index: number, written: string[]) => {
    if (written.length >= answer.length) return type(0, ...written)
    const word = isTooMuch(index, written[0]) ? written.slice(1) : written
    if (!word.length) return
    const before = given - index
    const hasGiven = before < 0 || before >= word.length || word[before] === answer[given]
    const typed = hasGiven ? word : [...word.slice(0, before), '', ...word.slice(before)]
    type(index, ...typed, ...(answer[index + typed.length] === ' ' ? ' ' : ''))
  }
  /** Who types all of an answer types the given letter, too, and the blank that has come with a word. */
  const isTooMuch = (index: number, letter?: string) => {
    if (isSame(letter, answer[index])) return false
    const isAgain = isSame(letter, passed.current)
    if (isAgain) passed.current = ''
    return isAgain || letter === ' '
  }
  const change = (index: number, letter: string, text: string) => {
    // What is typed into a full box, before or behind its letter, takes the place of that.
    const word = text.length > 2 ? text.trim() : text
    const rest = word.replace(letter, '')
    const added = rest.trim() || rest
    // The next letter is meant for the box that was emptied.
    if (!added) put(index, '')
    else if (letter && left.current === index) typeWord(beside(index, 1), [...added])
    // Keyboards may also complete the letter to the whole answer.
    else typeWord(index, [...(added.length > 1 && word.length === answer.length ? word : added)])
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
          tabIndex={isDisabled ? -1 : undefined}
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
          onKeyPress={(press) => {
            const { key } = press.nativeEvent
            // Phones tell of the change as well, as of any other letter.
            const isSameAgain = Platform.OS === 'web' && key === letter
            if (isDisabled || index === given || (key !== 'Backspace' && !isSameAgain)) return
            press.preventDefault()
            if (isSameAgain) typeWord(index, [letter])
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
