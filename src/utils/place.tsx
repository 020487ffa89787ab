import { createContext, type ReactNode, useContext, useLayoutEffect } from 'react'
import type { GestureResponderEvent } from 'react-native'
import { MessageUtils } from './message_utils'
import { Nav } from './navigation'
import { overlay } from './overlay'

/** Where something stands: its page or dialog, and behind a slash the part of it. */
export const Place = createContext('')

/** Whether it stands in a field, such as a button that takes out a picture: it changes what is being sent. */
export const InField = createContext(false)

/** By their page, the open tabs that are as good as pages. */
const openTabs = new Map<string, string>()

type Props = { name: string | number; isTab?: boolean; children: ReactNode }

/** One of several that follow each other on a page, such as a step. What is sent from a tab leaves the others free. */
export function Part({ name, isTab, children }: Props) {
  const page = useContext(Place)
  const place = `${page}/${name}`
  useLayoutEffect(() => {
    if (!isTab) return
    openTabs.set(page, place)
    return () => void openTabs.delete(page)
  }, [page, place, isTab])
  return <Place value={place}>{children}</Place>
}

/** The dialog or the page that somebody uses now. */
function topPlace() {
  const place = `${overlay.dialogs.at(-1)?.id ?? Nav.key()}`
  return openTabs.get(place) ?? place
}

/** All places, for what decides in whose name the others send. */
export const EVERYWHERE = ''

const underway = new Set<{ place: string }>()

/** Keeps what stands there as it is, until the answer is called. */
export function hold(place = topPlace()) {
  const held = { place }
  underway.add(held)
  return () => void underway.delete(held)
}

export const isUnderway = (place: string) =>
  [...underway].some((held) => [place, held.place].includes(EVERYWHERE) || `${place}/`.startsWith(`${held.place}/`))

/** Whether it may already be somebody else in whose name the back end takes what is sent. */
export const isTurning = () => [...underway].some(({ place }) => place === EVERYWHERE)

/** Whether something is being sent from there, which is told. A change would be lost, and a second tap sent twice. */
export function isHeld(place = topPlace()) {
  const is = isUnderway(place)
  // The overlay says it by itself.
  if (is && !overlay.loading) MessageUtils.general('Masih dikirim. Mohon tunggu sebentar')
  return is
}

/** The second tap of a double one comes as soon, and lands as near. Slow phones still show the page of before then. */
const SOON = 600
/** The page below and the next step of the open one are there at once: fast fingers go on with them. */
const AT_ONCE = 300
const NEAR = 30

const pageOf = (place: string) => place.split('/')[0]

let last = { place: '', at: 0, x: 0, y: 0, isWay: false }

/** Whether a tap was meant for this place: the second one of a quick double tap meets what the first has opened. */
export function isMeant(place: string, event: GestureResponderEvent, isWay = false) {
  // A key that chooses, such as in a menu, comes as the browser has it.
  const touch = (event.nativeEvent ?? event) as GestureResponderEvent['nativeEvent'] & Partial<PointerEvent>
  const { pageX: x, pageY: y, detail, pointerType } = touch
  // When the finger was there: a tap waits while a page opens. Phones have another name for it than browsers.
  const at = touch.timestamp ?? touch.timeStamp ?? 0
  // A menu opens right under the finger, and is there at once, too.
  const isMenu = overlay.dialogs.at(-1)?.place === 'free'
  const soon = isMenu || (isWay && last.isWay) || pageOf(place) === pageOf(last.place) ? AT_ONCE : SOON
  // What comes from a screen reader of a phone has no place on the screen, and is near nothing.
  const isNear = Math.abs(at - last.at) <= soon && Math.hypot(x - last.x, y - last.y) <= NEAR
  // Browsers count the clicks of a mouse, also those of somebody who goes on page after page, and those of keys as none.
  const isSecond = place !== last.place && isNear && (pointerType === 'mouse' ? Number(detail) > 1 : detail !== 0)
  last = { place: isSecond ? last.place : place, at, x, y, isWay: isSecond ? last.isWay : isWay }
  return !isSecond
}
